import { existsSync, readFileSync } from 'node:fs'
import { describe, expect, test, vi } from 'vitest'
import { unvowelled } from '../../../tests/vowelled'
import { MEANINGS, PASSAGE_MEANINGS } from '../../layers/en/tables/meanings'
import { NAMES99_EN } from '../../layers/en/tables/names'
import { loadLayers, loadTexts } from '../../layers/load'
import { enMean } from '../../quran/meaning'
import { esc, nk } from '../../runtime/text'
import { setMeanings } from '../../runtime/translation/tables'
import { AR_RE, enTx } from '../../runtime/translation/translate'
import { ADHKAR } from '../adhkar'
import { N99, NAMES99 } from './names99'
import { RUQYAH_DUAS } from './ruqyah'
import { DZ_VIRT } from './virtues'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))
setMeanings(MEANINGS, PASSAGE_MEANINGS)

const json = (path: string) => JSON.parse(readFileSync(`app/${path}`, 'utf8'))
const groups = Object.values(ADHKAR)
const entries = groups.flatMap(group => group.l)
const texts = [...new Set([...entries, ...RUQYAH_DUAS].flatMap(entry => ('x' in entry ? entry.x : [])))]
const virtues = [...new Set(Object.values(DZ_VIRT).flatMap(group => Object.values(group)))] as string[]

/** How an entry begins and ends. */
function ends(entry: (typeof entries)[number]) {
  if (!('x' in entry)) return 'sura' in entry ? `${entry.sura}` : `${entry.qs}:${entry.qa}`
  const words = nk(entry.x).split(' ')
  return words.length < 5 ? words.join(' ') : `${words.slice(0, 3).join(' ')} … ${words.at(-1)}`
}

// Favourites and the day's counts know a dhikr by its place: a new one goes to the end of its group.
test('every dhikr keeps its place', () => {
  const known: Partial<Record<keyof typeof ADHKAR, string[]>> = {
    sabah: [
      '2:255',
      '112',
      '113',
      '114',
      'أصبحنا وأصبح الملك … القبر',
      'اللهم بك أصبحنا … النشور',
      'اللهم أنت ربي … أنت',
      'اللهم إني أصبحت … ورسولك',
      'اللهم ما أصبح … الشكر',
      'اللهم عافني في … أنت',
      'حسبي الله لا … العظيم',
      'اللهم إني أسألك … تحتي',
      'اللهم عالم الغيب … وشركه',
      'بسم الله الذي … العليم',
      'رضيت بالله ربا … نبيا',
      'يا حي يا … عين',
      'اللهم فاطر السموات … مسلم',
      'أصبحنا على فطرة … المشركين',
      'سبحان الله وبحمده … كلماته',
      'اللهم إني أسألك … متقبلا',
      'لا إله إلا … قدير',
      'سبحان الله وبحمده',
      'أستغفر الله وأتوب إليه',
      'اللهم صل على … محمد',
    ],
    masa: [
      '2:255',
      '112',
      '113',
      '114',
      'أمسينا وأمسى الملك … القبر',
      'اللهم بك أمسينا … المصير',
      'اللهم أنت ربي … أنت',
      'اللهم إني أمسيت … ورسولك',
      'اللهم ما أمسى … الشكر',
      'اللهم عافني في … أنت',
      'حسبي الله لا … العظيم',
      'اللهم إني أسألك … تحتي',
      'اللهم عالم الغيب … وشركه',
      'بسم الله الذي … العليم',
      'رضيت بالله ربا … نبيا',
      'يا حي يا … عين',
      'اللهم فاطر السموات … مسلم',
      'أمسينا على فطرة … المشركين',
      'أعوذ بكلمات الله … خلق',
      'لا إله إلا … قدير',
      'سبحان الله وبحمده',
      'أستغفر الله وأتوب إليه',
      'اللهم صل على … محمد',
    ],
    nawm: [
      '112',
      '113',
      '114',
      '2:255',
      '2:285',
      'باسمك رب وضعت … الصالحين',
      'اللهم قني عذابك … عبادك',
      'اللهم خلقت نفسي … العافية',
      'اللهم رب السموات … الفقر',
      'الحمد لله الذي … مؤوي',
      '109',
      'باسمك اللهم أموت وأحيا',
      'سبحان الله',
      'الحمد لله',
      'الله أكبر',
      'اللهم أسلمت نفسي … أرسلت',
      '67',
      '32',
    ],
    wake: ['الحمد لله الذي … النشور', 'لا إله إلا … لي', 'الحمد لله الذي … بذكره'],
    salah: [
      'أستغفر الله',
      'اللهم أنت السلام … والإكرام',
      'لا إله إلا … الجد',
      'سبحان الله',
      'الحمد لله',
      'الله أكبر',
      'لا إله إلا … قدير',
      '2:255',
      '112',
      '113',
      '114',
      'اللهم أعني على … عبادتك',
    ],
    karb: [
      'لا إله إلا … الكريم',
      'لا إله إلا … الظالمين',
      'اللهم رحمتك أرجو … أنت',
      'الله الله ربي … شيئا',
      'يا حي يا … أستغيث',
      'اللهم إني أعوذ … الرجال',
      'اللهم إني عبدك … همي',
      'حسبنا الله ونعم الوكيل',
    ],
    istighfar: ['أستغفر الله وأتوب إليه', 'اللهم أنت ربي … أنت', 'رب اغفر لي … الرحيم'],
    salawat: ['اللهم صل على … مجيد'],
    baqiyat: [
      'سبحان الله وبحمده',
      'سبحان الله والحمد … أكبر',
      'لا حول ولا … بالله',
      'سبحان الله العظيم وبحمده',
      'لا إله إلا … قدير',
    ],
    daily: [
      'بسم الله توكلت … بالله',
      'اللهم إني أعوذ … والخبائث',
      'غفرانك',
      'أشهد أن لا … ورسوله',
      'اللهم افتح لي … رحمتك',
      'اللهم إني أسألك … فضلك',
      'بسم الله',
      'الحمد لله الذي … قوة',
      'الحمد لله الذي … قوة',
      'اللهم إني أعوذ … والخبائث',
      'غفرانك',
      'بسم الله',
      'أشهد أن لا … ورسوله',
      'الحمد لله الذي … قوة',
      'الحمد لله',
    ],
    travel: ['الله أكبر الله … والأهل', 'آيبون تائبون عابدون … حامدون', 'أعوذ بكلمات الله … خلق'],
    adhan: ['قل مثل ما … بالله', 'اللهم رب هذه … وعدته'],
    rain: ['اللهم صيبا نافعا', 'مطرنا بفضل الله ورحمته', 'سبحان الذي يسبح … خيفته'],
    salat: [
      'سبحانك اللهم وبحمدك … غيرك',
      'سبحان ربي العظيم',
      'سمع الله لمن … الحمد',
      'سبحان ربي الأعلى',
      'رب اغفر لي … لي',
      'التحيات لله والصلوات … ورسوله',
      'اللهم صل على … مجيد',
      'اللهم إني أعوذ … الدجال',
      'اللهم اهدني فيمن … وتعاليت',
      'سبحان الملك القدوس',
    ],
    musiba: [
      'إنا لله وإنا … منها',
      'أعوذ بالله وقدرته … وأحاذر',
      'لا بأس طهور … الله',
      'أسأل الله العظيم … يشفيك',
      'الحمد لله الذي … تفضيلا',
      'إن لله ما … ولتحتسب',
    ],
  }
  for (const [id, places] of Object.entries(known))
    expect(ADHKAR[id as keyof typeof ADHKAR].l.map(ends).slice(0, places.length)).toEqual(places)
  expect(entries.filter(entry => entry.palm)).toEqual([ADHKAR.baqiyat.l[3]])
})

test('every group has its picture', () => {
  const pictures = Object.keys(ADHKAR).map(id => `app/public/art/v2/dz-${id}.jpg`)
  expect(pictures.filter(file => !existsSync(file))).toEqual([])
})

test('a virtue that the morning and the evening share stands under the same dhikr in both', () => {
  const under = (id: 'sabah' | 'masa') =>
    Object.entries(DZ_VIRT[id]!).flatMap(([at, virtue]) => (at === '18' ? [] : [[virtue, ADHKAR[id].l[+at]]]))
  expect(under('masa')).toEqual(under('sabah'))
  expect(virtues).toHaveLength(20)
})

test('no letter of a dhikr or of a quoted virtue lacks its vowel', () => {
  const quoted = virtues.flatMap(virtue => virtue.match(/«.*?»/g)!)
  expect(unvowelled([...texts, ...quoted].map(text => text.replace(/﴿.*﴾/, '')))).toEqual([])
})

describe('in English', () => {
  test.each([
    ['sabah', 'أصبح', 'morning'],
    ['masa', 'أمس', 'evening'],
  ] as const)('%s names its own time of day first', (id, arabic, english) => {
    for (const at of [4, 5, 7, 17]) {
      const { x } = ADHKAR[id].l[at] as { x: string }
      expect(nk(x).match(/أصبح|أمس/)?.[0]).toBe(arabic)
      expect(enMean({ x }).match(/morning|evening/)?.[0]).toBe(english)
    }
  })

  test('a passage opens with the published translation of its first ayah', () => {
    const published = json('public/tafsir-sahih.json')
    for (const entry of entries) {
      if ('x' in entry) continue
      const first = 'sura' in entry ? `${entry.sura}:1` : `${entry.qs}:${entry.qa}`
      expect(enMean(entry)).toContain(`>${esc(published[first])}`)
    }
  })

  // `npm run texts` passes over vowelled texts, and virtues are mostly that.
  test('no name, source line or virtue stays Arabic', async () => {
    await loadLayers()
    await loadTexts()
    const sources = [...entries, ...RUQYAH_DUAS].map(entry => entry.r)
    const all = [...groups.flatMap(({ n, s }) => [n, s]), ...sources, ...virtues]
    expect(all.filter(text => AR_RE.test(enTx(text)))).toEqual([])
  })

  test('the 99 Names match row for row, and quote the same ayat', () => {
    expect([new Set(NAMES99).size, N99.length, new Set(NAMES99_EN).size]).toEqual([99, 99, 99])
    const table: Record<string, string> = json('layers/en/texts.json')
    const english = N99.flat().map(text => table[text])
    expect(new Set(english).size).toBe(297)
    const arabicIn = (text: string) => text.match(/[\u0600-\u06FF﴿].*[\u0600-\u06FF﴾]/)?.[0]
    expect(english.map(arabicIn)).toEqual(N99.flat().map(text => text.match(/﴿.*﴾/)?.[0]))
  })
})
