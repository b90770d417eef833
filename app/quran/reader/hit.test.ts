/** The maker of the pictures knows where the words stand, and the pictures show it: the reader must agree. */
import { readFileSync } from 'node:fs'
import sharp from 'sharp'
import { expect, test, vi } from 'vitest'
import { withFiles } from '../../../tests/stand-in'
import { openingWords, SIZES, setOpening } from '../../../tools/quran/opening'
import { LINE, setPage, WIDTH } from '../../../tools/quran/page'
import { bottomOf, EM, topOf } from '../../../tools/quran/shape'
import type { Layout, Word } from '../model'
import { hitAt } from './hit'
import { lineSpans } from './lines'
import { SPACE } from './opening'

const file = (name: string) => readFileSync(`app/public/${name}`)
const layout: Layout = JSON.parse(String(file('layout.json')))
const basmala = (layout[0][1][1] as Word[]).slice(0, 4)
const PAGES = Array.from({ length: 604 }, (_, i) => i + 1)

/** The reader's boxes once it has loaded the shipped files, or with another file in place of the true boxes. */
async function loaded(words = new Response(file('mushaf/words.bin'))) {
  withFiles({ 'mushaf/words.bin': words })
  vi.resetModules()
  await (await import('./lines')).layLoad()
  return (await import('./boxes')).pageBoxes
}

const nameOf = (box?: { s: number; a: number; word?: number }) =>
  box && `${box.s}:${box.a}:${box.word ?? 'end'}`

/** Every word of a page by its name, with the edges of its ink as it was drawn, in parts of the picture. */
function drawn(p: number) {
  const lines = layout[p - 1]
  const all = lines.flatMap(([, words]) => (Array.isArray(words) ? words : []))
  const heights =
    p > 2
      ? []
      : setOpening(p, lines, basmala).flatMap(({ ayah, placed, baseline }) =>
          (ayah ? placed : []).map(({ word: { edge } }) =>
            [topOf(edge), bottomOf(edge)].map(y => (baseline - (y * SIZES[p]) / EM) / SPACE.h),
          ),
        )
  const set =
    p > 2
      ? setPage(p, lines, basmala).flatMap(({ line, words }) =>
          words.map(one => ({ ...one, ys: [(line - 0.999) / 15, (line - 0.001) / 15] })),
        )
      : openingWords(p, lines, basmala)
          .flat()
          .map((one, i) => ({ ...one, ys: heights[i] }))
  return set.map(({ word, left, right, ys }) => {
    const [s, a, , end] = word
    const place = end ? undefined : all.filter(w => w[0] === s && w[1] === a).indexOf(word)
    return { name: nameOf({ s, a, word: place }), xs: [left / WIDTH, right / WIDTH], ys }
  })
}

test('on all 604 pages the four corners of every word give that word', async () => {
  const pageBoxes = await loaded()
  const wrong = PAGES.flatMap(p => {
    const lines = pageBoxes(p)
    return drawn(p)
      .filter(({ name, xs, ys }) => xs.some(x => ys.some(y => nameOf(hitAt(p, lines, x, y)) !== name)))
      .map(({ name }) => name)
  })
  expect(wrong).toEqual([])
}, 120_000)

/** How many pixels of ink each column of a line holds, and whether any touches the line's first or last row. */
function inkOf(grey: Buffer, line: number) {
  const columns = new Uint8Array(WIDTH)
  const band = grey.subarray(line * LINE * WIDTH, (line + 1) * LINE * WIDTH)
  for (let at = 0; at < band.length; at++) if (band[at] < 255) columns[at % columns.length]++
  const touches = [band.subarray(0, WIDTH), band.subarray(-WIDTH)].some(row => row.some(value => value < 255))
  return { columns, touches }
}

test('in the pictures every line keeps to its fifteenth, and all its ink to the boxes of its words', async () => {
  const pageBoxes = await loaded()
  const index: number[][] = JSON.parse(String(file('mushaf/index.json')))
  const wrong = new Set<string>()
  for (const p of PAGES.slice(2)) {
    const [pack, offset, length] = index[p - 1]
    const bytes = file(`mushaf/pack${String(pack).padStart(3, '0')}.webp`).subarray(offset, offset + length)
    const grey = await sharp(bytes).extractChannel(0).raw().toBuffer()
    const lines = pageBoxes(p)
    for (const [n, words] of layout[p - 1]) {
      const { columns, touches } = inkOf(grey, n - 1)
      if (touches || columns[0] || columns[WIDTH - 1]) wrong.add(`${p}:${n} is cut`)
      if (!Array.isArray(words)) continue
      for (const box of lines.shift()!) {
        const [left, right] = [box.left, box.right].map(x => Math.round(x * WIDTH))
        const own = columns.subarray(left, right)
        if (!own.subarray(0, 8).some(Boolean) || !own.subarray(-8).some(Boolean))
          wrong.add(`${nameOf(box)} has too wide a box`)
        own.fill(0)
      }
      // the line over the words of a sajdah runs on between them
      const over = words.some(([, , text]) => text.includes('\u06E4')) ? 4 : 0
      if (columns.some(ink => ink > over)) wrong.add(`${p}:${n} has ink outside the boxes`)
    }
  }
  expect([...wrong]).toEqual([])
}, 240_000)

test.each([
  ['missing', () => new Response('', { status: 404 })],
  ['cut short', () => new Response(file('mushaf/words.bin').subarray(2))],
])(
  'with the boxes %s, the middle of a word gives its ayah always and nearly always the word',
  async (_, words) => {
    const pageBoxes = await loaded(words())
    const found = PAGES.filter(p => p < 3 || p % 10 === 0).flatMap(p =>
      drawn(p).map(({ name, xs, ys }) => [
        name!,
        nameOf(hitAt(p, pageBoxes(p), (xs[0] + xs[1]) / 2, (ys[0] + ys[1]) / 2))!,
      ]),
    )
    expect(found.filter(([real, hit]) => real.split(':', 2).join() !== hit.split(':', 2).join())).toEqual([])
    expect(found.filter(([real, hit]) => real === hit).length / found.length).toBeGreaterThan(0.95)
  },
  60_000,
)

test.each([
  ['a title band', 293, 9.5 / 15],
  ['the basmala line', 293, 10.5 / 15],
  ['under the last line', 3, 1.01],
  ['the ornament over the first line', 1, 550 / SPACE.h],
  ['the basmala of the second page', 2, 780 / SPACE.h],
])('nothing is found on %s', async (_, p, y) => expect(hitAt(p, (await loaded())(p), 0.5, y)).toBeUndefined())

test('without the layout an opening page still gives the ayah, and another page nothing', async () => {
  vi.resetModules()
  const { pageBoxes } = await import('./boxes')
  expect([1, 3].map(p => nameOf(hitAt(p, pageBoxes(p), 0.3, 0.48)))).toEqual(['1:4:end', undefined])
})

test('spans follow the letters, between the ends of the ink where those are known', () => {
  const w = [3, 5, 1, 4].map((n): Word => [1, 1, 'بَ'.repeat(n), 0])
  expect(lineSpans({ t: 'x', w })[0]).toMatchObject({ a: 0, b: 3 / 14.5 })
  // a mark that no word of the line answers is left out
  const [first] = lineSpans({ t: 'x', w, ex: [0.03, 0.97], mk: [[1, 1, 0.9, 0, 0.02]] })
  expect([first.a, first.b]).toEqual([expect.closeTo(0.03), expect.closeTo(0.03 + (0.94 * 3) / 14.5)])
})
