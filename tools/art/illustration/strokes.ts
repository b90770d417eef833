/** The few strokes that all things are made of. */
import type { Stone } from '../buildings'
import { across, define, disc, down, draw, glow, mix, n1, rect, shape, times } from '../pen'
import { FLAME } from './lights'

/**
 * Spaces and commas separate alike, so the commas in the point lists only help the reader. "0 0, 3
 * 3" with size 2 gives [[0, 0], [3, 3]]; the text must hold a whole number of groups.
 */
const groups = (text: string, size: number) => {
  const numbers = text
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  return times(numbers.length / size, i => numbers.slice(i * size, (i + 1) * size))
}

/** A soft closed outline through "x y, x y, …". */
export function outline(points: string) {
  const all = groups(points, 2)
  // Indices wrap round, so -1 is the last point and the curve closes without a corner.
  const at = (i: number) => all[(i + all.length) % all.length]
  // The handle lies a sixth of the way from the previous point to the next, added or taken away by
  // `sign`. With neighbours at (0, 0) and (12, 6) it is (2, 1) off its point, and since both
  // curves there use the same line they join smoothly.
  const handle = (i: number, sign: number) =>
    at(i).map((v, a) => n1(v + (sign * (at(i + 1)[a] - at(i - 1)[a])) / 6))
  return `M${at(0)}${draw(all.length, i => `C${handle(i, 1)} ${handle(i + 1, -1)} ${at(i + 1)}`)}Z`
}

/** A leg or a bough through joints "x y radius, …". */
export const limb = (joints: string, fill: string) =>
  groups(joints, 3)
    .map(([x, y, r], i, all) => {
      // The last joint has no next one, so it gets a sliver 0.01 long and in effect only its disc
      // shows.
      const [x2, y2, r2] = all[i + 1] ?? [x, y + 0.01, r]
      const turn = Math.atan2(y2 - y, x2 - x)
      // The unit vector square to the limb. The corners run along one side and back along the
      // other, each end offset by its own radius, which gives the taper.
      const [c, s] = [-Math.sin(turn), Math.cos(turn)]
      const corners = [
        x + c * r,
        y + s * r,
        x2 + c * r2,
        y2 + s * r2,
        x2 - c * r2,
        y2 - s * r2,
        x - c * r,
        y - s * r,
      ]
      // The disc rounds the joint and fills the wedge that would open where two stretches meet at
      // an angle.
      return disc(x, y, r, fill) + shape(`M${corners.map(n1).join(' ')}Z`, fill)
    })
    .join('')

export const oval = (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="${n1(x)}" cy="${n1(y)}" rx="${n1(rx)}" ry="${n1(ry)}" fill="${fill}" ${more}/>`
/**
 * The inner drawing is scaled, then turned, then moved, so its own origin is the pivot and lands
 * on (x, y).
 */
export const turned = (x: number, y: number, degrees: number, inner: string, scale = 1) =>
  `<g transform="translate(${n1(x)} ${n1(y)}) rotate(${n1(degrees)}) scale(${n1(scale)})">${inner}</g>`

/**
 * The brightest band sits at 0.78 rather than at the right edge, which makes a flat shape look
 * round and lit from the right.
 */
export const curved = ({ lit, mid, dark }: Stone) =>
  across([0, dark], [0.4, mid], [0.78, lit], [1, mix(lit, mid, 0.6)])
export const upright = ({ lit, mid, dark }: Stone) =>
  down([0, mix(mid, lit, 0.35)], [1, mix(mid, dark, 0.45)])

/** A box with its foot's middle at (x, y); `side` is the share of its lit face. */
export const block = (x: number, y: number, w: number, h: number, stone: Stone, side = 0.28) =>
  rect(x - w / 2, y - h, w, h, upright(stone)) +
  rect(x + w / 2 - w * side, y - h, w * side, h, down([0, stone.lit], [1, mix(stone.lit, stone.mid, 0.5)])) +
  rect(x - w / 2, y - h, w, Math.min(1, h * 0.06), stone.lit, 'opacity=".7"')

/** Rows of laid stones, each a little different. */
export const masonry = (
  left: number,
  w: number,
  rows: number,
  high: number,
  stone: Stone,
  random: () => number,
) =>
  draw(rows, row => {
    // Stones are about 1.9 times as wide as high: a width of 100 and a height of 10 give five.
    const count = Math.max(1, Math.round(w / high / 1.9))
    // Odd rows shift by half a stone and take one more. In that example their joints fall at 0,
    // 10, 30, 50, 70, 90 and 100, as the clamp cuts the end stones to the wall.
    const joint = (i: number) => Math.min(w, Math.max(0, ((i - (row % 2) / 2) * w) / count))
    return draw(count + (row % 2), i => {
      const fill = mix(stone.mid, random() < 0.6 ? stone.lit : stone.dark, random() * 0.42)
      const more = `rx="${n1(high * 0.12)}" stroke="${stone.dark}" stroke-width="${n1(high * 0.07)}"`
      return rect(left + joint(i), -(row + 1) * high, joint(i + 1) - joint(i), high, fill, more)
    })
  })

/**
 * The flame is drawn 100 high with its foot at the origin, so `h` / 100 makes it `h` high.
 */
export const tongue = (x: number, y: number, h: number) =>
  turned(
    x,
    y,
    0,
    shape(
      'M0 0C-26-6-24-42-4-66C2-76 4-88 2-100C30-62 32-8 0 0Z',
      down([0, '#ff9a4d'], [0.55, '#ffd98a'], [1, '#fffbe6']),
    ),
    h / 100,
  )
export const halo = (x: number, y: number, r: number, strength = 0.7) =>
  glow(x, y, r, FLAME, strength) + glow(x, y, r * 0.3, '#ffe9b8', strength * 0.8)

/** `inner`, shaken by so many pixels. */
export const shaken = (inner: string, grain: string, by: number, seed: number, blur = '0') =>
  `<g filter="${define(
    id => `<filter id="${id}" x="-.1" y="-.25" width="1.2" height="1.5" color-interpolation-filters="sRGB">
      <feTurbulence type="fractalNoise" baseFrequency="${grain}" numOctaves="4" seed="${seed}"/>
      <feDisplacementMap in="SourceGraphic" scale="${by}" xChannelSelector="R" yChannelSelector="G"/>
      <feGaussianBlur stdDeviation="${blur}"/></filter>`,
  )}">${inner}</g>`

/** `inner` with the blotches of weathered stone. */
export const mottled = (inner: string, grain: number, seed: number) =>
  `<g filter="${define(
    id => `<filter id="${id}" color-interpolation-filters="sRGB">
      <feTurbulence type="fractalNoise" baseFrequency="${grain} ${grain * 2}" numOctaves="4" seed="${seed}"/>
      <feColorMatrix values=".8 0 0 0 .4 .8 0 0 0 .4 .7 0 0 0 .46 0 0 0 0 1"/>
      <feComposite in2="SourceGraphic" operator="arithmetic" k1="1.2"/><feComposite in2="SourceGraphic" operator="in"/></filter>`,
  )}">${inner}</g>`
