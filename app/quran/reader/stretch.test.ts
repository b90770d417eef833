import { expect, test } from 'vitest'
import { filledHeight, stretch } from './stretch'

test.each([
  ['3 % taller is left alone', 1.03, 0],
  ['a fifth taller', 1.2, 1800],
  ['never beyond 1.7', 3, 2550],
])('the height of a filled page: %s', (_, taller, height) =>
  expect(filledHeight(1000, 1500, 1.5 * taller)).toBe(height),
)

const [W, H, TALL] = [240, 1500, 2100]

/** Fifteen lines of 100 rows, each with a bar of ink on rows 35 to 64, and what else is asked for. */
function filled(...marks: [x: number, from: number, to: number][]) {
  const data = new Uint8ClampedArray(W * H * 4).fill(255)
  const ink = (x0: number, x1: number, from: number, to: number) => {
    for (let y = from; y <= to; y++) for (let x = x0; x <= x1; x++) data.set([0, 0, 0], 4 * (y * W + x))
  }
  for (let line = 0; line < 15; line++) ink(10, 229, line * 100 + 35, line * 100 + 64)
  for (const [x, from, to] of marks) ink(x, x + 1, from, to)
  const out = stretch({ data, width: W, height: H }, TALL)
  return (x: number) => Array.from({ length: TALL }, (_, y) => y).filter(y => !out[4 * (y * W + x)])
}

const rows = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i)
const BARS = rows(0, 14).flatMap(line => rows(line * 140 + 55, line * 140 + 84))

test('every line keeps its size, in the middle of its own fifteenth', () => {
  expect(filled()(100)).toEqual(BARS)
})

// The first line moves down by 20 rows, the second by 60; the border between them is row 100.
test.each<[string, [number, number, number][], number[]]>([
  ['a tail that hangs over the border stays whole', [[50, 65, 112]], rows(85, 132)],
  ['a tall letter that rises over it stays whole', [[50, 88, 134]], rows(148, 194)],
  [
    'a kasra beyond the border goes with the tail above it',
    [
      [50, 65, 96],
      [50, 106, 109],
    ],
    [...rows(85, 116), ...rows(126, 129)],
  ],
  [
    'a fatha before the border goes with the letter under it',
    [
      [50, 91, 94],
      [50, 104, 134],
    ],
    [...rows(151, 154), ...rows(164, 194)],
  ],
])('%s', (_, marks, expected) => {
  expect(filled(...marks)(50).filter(y => !BARS.includes(y))).toEqual(expected)
})
