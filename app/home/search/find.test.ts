import { expect, test, vi } from 'vitest'
import { withQuran } from '../../../tests/stand-in'
import { loadTexts } from '../../layers/load'
import { everyHit, isAyah, snip } from './find'

test('a long vowelled text is cut around the words that were sought', () => {
  const text = `${'كَلِمَةٌ  أُولَى\n'.repeat(8)}فِي السَّفَرِ ${'كَلِمَةٌ أُخْرَى '.repeat(8)}`
  const cut = snip(text, 'السفر')
  expect(cut).toMatch(/^…(كَلِمَةٌ|أُولَى) .*فِي السَّفَرِ كَلِمَةٌ .*(كَلِمَةٌ|أُخْرَى)…$/)
  expect([cut.length <= 92, cut.indexOf('السَّفَرِ') > 20]).toEqual([true, true])
  expect(snip(text, 'مطر')).toMatch(/^كَلِمَةٌ أُولَى .*(كَلِمَةٌ|أُولَى)…$/)
  expect(snip('نص  قصير', 'قصير')).toBe('نص قصير')
})

test('a remembered ayah leads to the Quran first, and whatever is called so to itself', async () => {
  vi.stubGlobal('requestIdleCallback', (read: () => void) => setTimeout(read))
  await Promise.all([withQuran(), loadTexts()])
  const all = await everyHit()
  const titles = all.filter(({ within }) => !within).map(({ title }) => title)
  expect(titles.length).toBeGreaterThan(500)
  expect(titles.filter(title => isAyah(title, all))).toEqual([])
  // they stand in the Quran, too
  const sought = ['عيسى ابن مريم', 'صيام ثلاثة أيام', 'بعد صلاة العشاء', 'ليلة القدر', 'دعاء مريض', 'الصَّبْر']
  expect(sought.filter(words => isAyah(words, all))).toEqual([])
  // the Quran has them only alike
  const dhikr = ['الحمد لله الذي أحيانا', 'أستغفر الله وأتوب إليه', 'من حسن إسلام المرء']
  expect(dhikr.filter(words => isAyah(words, all))).toEqual([])
  // the last as a keyboard for Urdu writes it
  const remembered = [
    'إن مع العسر يسرا',
    'وبشر الصابرين الذين',
    'فاذكروني اذكركم',
    'ذلك الكتاب لا ريب فيه',
    'واعتصموا بحبل اللہ',
  ]
  expect(remembered.filter(words => !isAyah(words, all))).toEqual([])
})
