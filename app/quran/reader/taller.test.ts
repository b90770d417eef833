import { expect, test } from 'vitest'
import { filledHeight, stretch } from './taller'
import type { Page } from './webp'

test.each([
  ['3 % taller is left alone', 1.03, 0],
  ['a fifth taller', 1.2, 1800],
  ['never beyond 1.7', 3, 2550],
])('the height of a filled page: %s', (_, taller, height) =>
  expect(filledHeight(1000, 1500, 1.5 * taller)).toBe(height),
)

const [W, H, TALL] = [240, 1500, 2100]
const PAPER = 255
const page = (width: number, data: Uint8Array<ArrayBuffer>): Page => ({
  data,
  width,
  height: H,
  row: width,
  bits: 8,
  colours: new Uint32Array(),
  paper: PAPER,
})

/** Fifteen lines of 100 rows, each with a bar of ink on rows 35 to 64, and what else is asked for. */
function filled(...marks: [x: number, from: number, to: number][]) {
  const data = new Uint8Array(W * H).fill(PAPER)
  const ink = (x0: number, x1: number, from: number, to: number) => {
    for (let y = from; y <= to; y++) for (let x = x0; x <= x1; x++) data[y * W + x] = 0
  }
  for (let line = 0; line < 15; line++) ink(10, 229, line * 100 + 35, line * 100 + 64)
  for (const [x, from, to] of marks) ink(x, x + 1, from, to)
  const out = stretch(page(W, data), TALL).data
  return (x: number) => Array.from({ length: TALL }, (_, y) => y).filter(y => !out[y * W + x])
}

const rows = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i)
const BARS = rows(0, 14).flatMap(line => rows(line * 140 + 55, line * 140 + 84))

test('every line keeps its size, in the middle of its own fifteenth', () => {
  expect(filled()(100)).toEqual(BARS)
})

// The first line moves down by 20 rows, the second by 60; the border between them is row 100.
test.each<[string, [number, number, number][], number[]]>([
  [
    'a low kasra stays with its line, however near the ink of the next one comes',
    [
      [50, 94, 98],
      [50, 101, 134],
    ],
    [...rows(114, 118), ...rows(161, 194)],
  ],
  [
    'a high pause sign stays with its line, under a tail from the one above',
    [
      [50, 65, 98],
      [50, 101, 106],
    ],
    [...rows(85, 118), ...rows(161, 166)],
  ],
])('%s', (_, marks, expected) => {
  expect(filled(...marks)(50).filter(y => !BARS.includes(y))).toEqual(expected)
})

test.each([1561, 1873, 2549, 2550])(
  'at a height of %i every row lands once, in the band of its line',
  tall => {
    const data = Uint8Array.from({ length: H }, (_, i) => Math.floor(i / 100))
    const lines = [...stretch(page(1, data), tall).data]
    const kept = lines.flatMap((line, y) =>
      line === PAPER ? [] : [line - Math.floor((15 * (y + 0.5)) / tall)],
    )
    expect(kept).toEqual(Array(H).fill(0))
  },
)
