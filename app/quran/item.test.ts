import { expect, test, vi } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { ayahText } from './ayat'
import { meant, quranItem } from './item'

// one text for two ayat, as the Turkish translation has it; and an ayah that is said twice
const [TWO, EASE] = vi.hoisted(() => ['Rab ve hükümran', 'bir kolaylık vardır'])
vi.mock('./meaning', () => ({
  SAHIH: { '2:255': 'the <Throne>', '114:1': TWO, '114:2': TWO, '114:3': 'İlah', '94:5': EASE, '94:6': EASE },
}))
await withQuran()

test.each([
  [{ sura: 1 }, true, 1, 7],
  [{ sura: 9 }, true, 0, 129],
  [{ sura: 112 }, true, 1, 4],
  [{ qs: 2, qa: 255 }, false, 0, 1],
  [{ qs: 2, qa: 285, qb: 286 }, false, 0, 2],
])('%j: heading %s, %i basmala, %i ayat', (item, heading, basmalas, ayat) => {
  const markup = quranItem(item)
  const times = (text: string) => markup.split(text).length - 1
  expect([markup.startsWith('<h3'), times(ayahText(1, 1)), times('ayno')]).toEqual([heading, basmalas, ayat])
})

test('the ayah, its number in the Mushaf’s digits, then its meaning', () => {
  expect(quranItem({ qs: 2, qa: 255 }).replace(/<.*?>/g, '')).toBe(
    `${ayahText(2, 255)}\u00A0٢٥٥the &lt;Throne&gt; (Sahih International)`,
  )
})

test('a meaning that several ayat share stands once, with the numbers of all; what God says twice stays twice', () => {
  expect(meant(114, [1, 2, 3])).toEqual([
    { numbers: '1–2', text: TWO },
    { numbers: '3', text: 'İlah' },
  ])
  expect(meant(94, [5, 6]).map(({ numbers }) => numbers)).toEqual(['5', '6'])
})
