import { createCanvas } from '@napi-rs/canvas'
import { expect, test } from 'vitest'
import { drawBand } from './band'
import { makeLayout, type Word } from './layout'
import { inkOf } from './line'
import { SIZES, setOpening } from './opening'
import { drawPage, LINE, marksOf, setPage, WIDTH } from './page'
import { EM, shapeWord, topOf } from './shape'
import { readText } from './text'

const text = readText()
const layout = makeLayout(text)
const basmala = (layout[0][1][1] as Word[]).slice(0, 4)
const surahs = text.map(({ name, ayat }, i): [number, string, number, number, number] => [
  i + 1,
  name,
  ayat.length,
  1,
  1,
])
const PAGES = [3, 77, 106, 145, 293, 552, 565, 586, 602, 604]

test.each(PAGES)('page %i: each end mark lies in its own line and on its own word', page => {
  const set = setPage(page, layout[page - 1], basmala)
  const { m, e } = marksOf(set)
  const found = set.flatMap(({ line, words }) =>
    m
      .filter(([, , , y]) => Math.floor(y * 15) === line - 1)
      .sort((a, b) => b[2] - a[2])
      .map(([surah, ayah, x, , half], i) => {
        const { word, left, right } = words.filter(({ word }) => word[3])[i]
        expect([x - half, x + half].map(at => at * WIDTH)).toEqual([
          expect.closeTo(left, 0),
          expect.closeTo(right, 0),
        ])
        return [surah, ayah, word[0], word[1]]
      }),
  )
  expect(found).toEqual(
    layout[page - 1].flatMap(([, words]) =>
      typeof words === 'object' ? words.filter(([, , , end]) => end).map(([s, a]) => [s, a, s, a]) : [],
    ),
  )
  for (const { line, words } of set.filter(({ words }) => words.length)) {
    const [start, end] = e[line - 1]
    expect([start, end]).toEqual([expect.closeTo(1 - end, 1), expect.closeTo(1 - start, 1)])
    expect(start).toBeGreaterThan(0)
    for (const [i, { left, right }] of words.entries()) {
      expect(left).toBeLessThan(right)
      if (i) expect(left).toBeLessThan(words[i - 1].left)
    }
  }
})

test.each(PAGES)('page %i: white between the lines, and letters in each', page => {
  const canvas = drawPage(layout[page - 1], setPage(page, layout[page - 1], basmala), surahs)
  const pixels = canvas.data()
  const ink = (row: number) =>
    pixels.subarray(row * WIDTH * 4, (row + 1) * WIDTH * 4).some(value => value < 230)
  for (let line = 0; line < 15; line++) {
    const rows = Array.from({ length: LINE }, (_, i) => ink(line * LINE + i))
    expect(rows.indexOf(true), `line ${line + 1}`).toBeGreaterThan(0)
    expect(rows.lastIndexOf(true), `line ${line + 1}`).toBeLessThan(LINE - 1)
  }
})

test.each([1, 2])('opening page %i: every ayah within the box by which the reader finds it', page => {
  const scale = SIZES[page] / EM
  for (const { ayah, placed, left, baseline, box } of setOpening(page, layout[page - 1], basmala)) {
    const name = `ayah ${ayah}`
    expect(left + inkOf(placed.at(-1)!)[0] * scale, name).toBeGreaterThan(box[0])
    expect(left + inkOf(placed[0])[1] * scale, name).toBeLessThan(box[2])
    expect(baseline, name).toBeLessThan(box[3])
    for (const { word } of placed) expect(baseline - topOf(word.edge) * scale, name).toBeGreaterThan(box[1])
  }
})

test('no line has more than three lengthened joins, the loosest neither', () => {
  const counts = [145, 191].flatMap(page =>
    setPage(page, layout[page - 1], basmala).map(({ placed }) => placed.filter(({ long }) => long).length),
  )
  expect(Math.max(...counts)).toBe(3)
})

test("no surah's name touches the rim of its band", () => {
  const context = createCanvas(WIDTH, LINE).getContext('2d')
  const touching = surahs.filter(([, name]) => {
    context.fillStyle = '#fff'
    context.fillRect(0, 0, WIDTH, LINE)
    drawBand(context, name, 0)
    // the first and the last white row of the field
    return [34, 117].some(row => context.getImageData(460, row, 500, 1).data.some(value => value < 255))
  })
  expect(touching).toEqual([])
})

test('a sign that the font only pretends to have stops the build', () => {
  const word = text[1].ayat[40].find(word => word.endsWith('\u0650\u06E2'))!
  expect(() => shapeWord(word)).not.toThrow()
  expect(() => shapeWord(word.replace('\u06E2', '\u06ED'))).toThrow('cannot set')
})
