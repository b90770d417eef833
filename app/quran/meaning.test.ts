import { expect, test, vi } from 'vitest'
import { withFiles } from '../../tests/stand-in'
import { setMeanings } from '../runtime/translation/tables'
import { enMean, qTr, start } from './meaning'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))
const fetched = withFiles({ 'tafsir-sahih.json': { '2:255': 'Allah - there is "no deity"' } })

test('meanings under Arabic texts, in another language', async () => {
  setMeanings(
    [
      ['سبحان الله،', 'short'],
      ['سبحان الله وبحمده', 'long'],
      ['سبحان الله وبحمده', 'later'],
    ],
    { '2:255': 'the Throne', s112: 'Sincerity' },
  )
  const cases: [Parameters<typeof enMean>[0], string | RegExp][] = [
    [{ x: 'سُبْحَانَ اللهِ وَبِحَمْدِهِ عَدَدَ خَلْقِهِ' }, '<span class="enmean">long</span>'],
    [{ x: 'سُبْحَانَ اللهِ' }, '<span class="enmean">short</span>'],
    [{ x: 'غير ذلك' }, ''],
    [{ qs: 2, qa: 255 }, '<span class="enmean">the Throne</span>'],
    [{ sura: 112 }, '<span class="enmean">Sincerity</span>'],
    [
      { x: 'سبحان الله', t: { en: 'own <b>' } },
      '<span class="enmean" data-ar dir="auto">own &lt;b&gt;</span>',
    ],
  ]
  for (const [item, markup] of cases) expect(enMean(item)).toBe(markup)
  expect(qTr(2, 255)).toBe('')

  vi.useFakeTimers()
  fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'))
  await start()
  expect(qTr(2, 255)).toBe('')
  await vi.advanceTimersByTimeAsync(2000)
  expect(enMean({ qs: 2, qa: 255 })).toBe('')
  expect(qTr(2, 255)).toBe(
    '<span class="enmean">Allah - there is &quot;no deity&quot;<small> (Sahih International)</small></span>',
  )
})
