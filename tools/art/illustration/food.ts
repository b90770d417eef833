/** Food and drink, and what holds them. */
import { down, draw, line, put, shape } from '../pen'
import { BRASS, LIME, WOOD } from './lights'
import type { Paint, Thing } from './place'
import { block, curved, halo, outline, oval, turned } from './strokes'

/**
 * It returns a body and a halo, so it cannot be placed with a cast to string as `table` does with
 * its bread.
 */
export const cup: Thing = ({ tone }) => {
  const gold = tone(BRASS)
  return [
    shape('M-36-96H36C36-62 22-50 6-44V-18Q8-6 26 0H-26Q-8-6-6-18V-44C-22-50-36-62-36-96Z', curved(gold)) +
      oval(0, -96, 36, 5, gold.dark) +
      line('M-33-80Q0-72 33-80', gold.dark, 3, 'stroke-dasharray=".1 7"'),
    halo(12, -72, 90, 0.3),
  ]
}

/**
 * The rim is at -44 and the foot at 0; `heaped` and `basin` place what they hold by that rim.
 */
const bowl = (paint: Paint, colour: string) =>
  shape('M-70-44H70C64-14 40-6 24-4V0H-24V-4C-40-6-64-14-70-44Z', curved(paint.tone(colour))) +
  line('M-64-32Q0-22 64-32', paint.tone(colour).dark, 2.4, 'stroke-dasharray=".1 7" opacity=".6"')
/**
 * Rows of 3, 5, 7 and 9 pieces go from the top down, so lower ones overlap those above. The bowl
 * comes last and hides the bottom of the lowest row, which lies at -45 to -41. Adding `row` to `i`
 * shifts the colours from row to row.
 */
const heaped =
  (rx: number, ry: number, ...colours: string[]): Thing =>
  paint =>
    draw(4, row =>
      draw(3 + row * 2, i =>
        turned(
          (i - 1 - row) * 14.5,
          -72 + row * 9 + paint.random() * 4,
          paint.random() * 90 - 45,
          oval(0, 0, rx, ry, curved(paint.tone(colours[(i + row) % colours.length]))),
        ),
      ),
    ) + bowl(paint, '#d9a468')
export const dates = heaped(11, 6, '#8a4428', '#a85a2c')
export const fruit = heaped(10, 9.5, '#e0504a', '#8a52a0', '#f0b048', '#a0c060')
/**
 * Odd pebbles lie 10 lower than even ones, which breaks up the line.
 */
export const pebbles: Thing = paint =>
  draw(7, i =>
    turned(
      (i - 3) * 34 + paint.random() * 10,
      -8 + (i % 2) * 10,
      paint.random() * 40 - 20,
      oval(0, 0, 14, 10, curved(paint.tone('#d9c9c0'))),
    ),
  )
/**
 * The two ovals cover the bowl's straight rim and turn it into a round one with water inside.
 */
export const basin: Thing = paint => [
  bowl(paint, BRASS) +
    oval(0, -44, 70, 11, paint.tone(BRASS).lit) +
    oval(0, -43.4, 64, 8, down([0, '#8fc9e0'], [1, '#e6f6f6'])),
  halo(0, -44, 150, 0.3),
]
/**
 * Loaves are stacked from the bottom up, 19 apart, tilted by -4, 1 and 6 degrees.
 */
export const bread: Thing = ({ tone }) => {
  const crust = tone('#f0b870')
  return draw(3, i =>
    turned(
      i * 6 - 6,
      -14 - i * 19,
      i * 5 - 4,
      oval(0, 0, 62, 16, down([0, crust.lit], [1, crust.dark])) +
        line('M-28-8l10 6M-4-10l10 6M20-9l10 6', crust.mid, 2),
    ),
  )
}
export const table: Thing = paint => {
  const wood = paint.tone(WOOD)
  // The foot of all three is -42, the top of the board: it stands at -34 and is 8 thick. A change
  // to the board must move them too.
  const laid = [
    put(-56, -42, bread(paint) as string, 0.42),
    put(4, -42, fruit(paint) as string, 0.52),
    put(66, -42, dates(paint) as string, 0.34),
  ]
  return (
    block(-76, 0, 9, 36, wood) +
    block(76, 0, 9, 36, wood) +
    block(0, -34, 200, 8, wood, 0) +
    shape('M-44-42H44L40-16L0-8L-40-16Z', down([0, paint.tone(LIME).lit], [1, paint.tone(LIME).mid])) +
    laid.join('')
  )
}
/**
 * The strap and the seam are painted over the filled outline.
 */
export const waterskin: Thing = ({ tone }) => {
  const hide = tone('#a06a48')
  return (
    shape(
      outline(
        '-58 -10, -62 -40, -66 -58, -50 -54, -10 -64, 26 -62, 44 -76, 58 -92, 68 -82, 56 -62, 56 -28, 34 -2, -20 0',
      ),
      curved(hide),
    ) +
    line('M44-80L60-66', tone(LIME).lit, 3) +
    line('M-56-54Q-10-20 50-70', hide.dark, 2)
  )
}
