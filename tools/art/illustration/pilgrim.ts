/** What a pilgrim wears and uses, and the sign for what he must leave. */
import { disc, down, draw, line, mix, put, rect, shape } from '../pen'
import { BRASS } from './lights'
import type { Thing } from './place'
import { curved, outline, oval, turned } from './strokes'

/** The two white cloths of ihram, folded. */
export const ihram: Thing = ({ tone }) => {
  const { lit, mid } = tone('#ffffff')
  // Heights grow upwards as negative y, so a fold fills the 30 units above `y`. The second lies at
  // -29, not -30, and overlaps the first by one unit so that no gap shows between them.
  const fold = (y: number, w: number) =>
    rect(-w, y - 30, w * 2, 30, down([0, mix(lit, '#ffffff', 0.6)], [0.6, lit], [1, mid]), 'rx="14"') +
    line(`M${-w + 16} ${y - 14}H${w - 2}`, mid, 1.4) +
    line(`M${-w + 30} ${y - 28}v26M${-w + 36} ${y - 28}v26`, mid, 1.2, 'opacity=".5"')
  return (
    fold(0, 84) +
    fold(-29, 78) +
    shape('M6-60H58Q66-40 62-12H14Q16-40 6-60Z', down([0, '#ffffff'], [1, mix(lit, mid, 0.3)])) +
    line(
      draw(13, i => `M${15 + i * 3.8} -12v7`),
      lit,
      1.2,
    )
  )
}
export const sandals: Thing = ({ tone }) => {
  const hide = tone('#b9804f')
  const sole = outline('-58 -8, -44 -17, -6 -16, 34 -21, 60 -13, 46 -2, 0 -3, -40 0')
  // The dark sole lies 4 units lower and is drawn first, so its uncovered edge reads as thickness.
  const one =
    put(0, 4, shape(sole, hide.dark)) +
    shape(sole, hide.lit) +
    line('M10-3Q16-36 30-19M-22-3Q-20-40-8-17M-20-22Q-52-34-54-9M-16-25L18-23', hide.dark, 5)
  return put(22, -20, one, 0.92) + one
}
export const scissors: Thing = ({ tone }) => {
  const [steel, gold] = [tone('#eef0f8'), tone(BRASS)]
  // `s` is 1 or -1 and mirrors both the blade and the turn about the pivot at (0, -46). With `s` =
  // 1 the tip swings about 15 to the right and the finger ring about 12 to the left, so the two
  // halves cross.
  const half = (s: number) =>
    turned(
      0,
      -46,
      s * 16,
      shape(`M-3 14L${s * -4} -10L0-54Q${s * 6} -24 3 14Z`, curved(steel)) +
        line('M0 12V24', gold.mid, 4) +
        oval(s * -3, 35, 8, 11, 'none', `stroke="${gold.lit}" stroke-width="3.4"`),
    )
  return half(1) + half(-1) + disc(0, -46, 2.4, gold.dark)
}
export const comb: Thing = ({ tone }) => {
  const wood = tone('#d09a62')
  // Nineteen teeth 7 apart run evenly from -63 to 63. They start at -40 and the back reaches down
  // to -36, so it must be drawn after them to hide their ends.
  return (
    line(
      draw(19, i => `M${-63 + i * 7} -40V-2`),
      wood.mid,
      3.6,
    ) + shape('M-66-36V-52Q0-84 66-52V-36Z', down([0, wood.lit], [1, wood.mid]))
  )
}
export const flask: Thing = ({ tone }) => {
  const [glass, gold] = [tone('#d070a0'), tone(BRASS)]
  // The collar spans -72 to -65 and covers the neck's raw top at -68, so it has to follow the
  // glass.
  return (
    shape('M-14 0C-40-18-34-46-7-56V-68H7V-56C34-46 40-18 14 0Z', curved(glass)) +
    line('M16-44Q26-32 20-18', '#fff', 2.4, 'opacity=".5"') +
    rect(-10, -72, 20, 7, curved(gold), 'rx="2"') +
    shape('M0-72C-14-80-6-90 0-100C6-90 14-80 0-72Z', curved(gold))
  )
}
/** A ring with a stroke through it, to lay over what is forbidden. */
export const forbidden: Thing = () =>
  oval(0, -50, 50, 50, 'none', 'stroke="#c4566e" stroke-width="4.4"') + line('M-35-85L35-15', '#c4566e', 4.4)
/** A pale disc on which a thing stands out. */
export const roundel: Thing = () => disc(0, -50, 50, down([0, '#fff6e8'], [1, '#e6cfd0']), 'opacity=".92"')
