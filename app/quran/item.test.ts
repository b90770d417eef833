import { expect, test, vi } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { ayahText } from './ayat'
import { quranItem } from './item'

vi.mock('./meaning', () => ({ SAHIH: { '2:255': 'the <Throne>' } }))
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
    `${ayahText(2, 255)}\u00A0٢٥٥255\u00A0the &lt;Throne&gt; (Sahih International)`,
  )
})
