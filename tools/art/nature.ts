/** Sky and land: stars, moon, sun, clouds, mist, hills, water, palms. */
import {
  chance,
  clip,
  define,
  disc,
  down,
  draw,
  glow,
  line,
  n1,
  put,
  rect,
  type Size,
  type Stop,
  shape,
  soft,
  through,
  times,
} from './pen'

export const sky = ({ w, h }: Size, ...list: Stop[]) => rect(0, 0, w, h, down(...list))

/**
 * Each star takes three numbers in a fixed order, so an added or moved call of `random` changes
 * the whole sky. The powers crowd stars towards the top and keep most of them faint; about one in
 * six is bright enough for a halo. The fade falls from 1 at the top to 0.75 at half the depth and
 * 0 at its end.
 */
export function stars({ w }: Size, depth: number, count: number, seed = 1, size = 1) {
  const random = chance(seed)
  return draw(count, () => {
    const [x, y, bright] = [random() * w, random() ** 1.3 * depth, random() ** 3]
    const r = size * (0.45 + bright * 1.2)
    const fade = 1 - (y / depth) ** 2
    const halo = bright > 0.55 ? glow(x, y, r * 7, '#dfe2ff', 0.35 * fade) : ''
    return halo + disc(x, y, r, '#fffaf0', `opacity="${((0.3 + bright * 0.7) * fade).toFixed(2)}"`)
  })
}

/** The band of the Milky Way, rising from left to right. */
export function galaxy({ w, h }: Size, seed = 1) {
  const random = chance(seed)
  // Three chances added up gather around 0 and never leave -1.5 to 1.5, so the dust is dense along
  // the axis and thin at its edges.
  const bell = () => random() + random() + random() - 1.5
  const dust = draw(700, () =>
    disc(
      random() * 2 - 1,
      bell() * 0.2,
      0.0007 + random() ** 6 * 0.0017,
      '#fff6ea',
      `opacity="${(0.25 + random() * 0.6).toFixed(2)}"`,
    ),
  )
  // One unit inside the group is half the picture's width, so sizes of dust and glow follow the
  // picture.
  return `<g transform="translate(${w * 0.62} ${h * 0.3}) rotate(-32) scale(${w * 0.5})">
    ${glow(0, 0, 1.1, '#8e86d6', 0.3, 0.2)}${glow(0.1, 0.02, 0.7, '#e6b6c8', 0.2, 0.07)}${dust}</g>`
}

/** A young moon on its back; `turn` in degrees, `night` hides the stars behind it. */
export function moon(x: number, y: number, r: number, turn = -38, colour = '#fff3d8', night = '#2a2a5c') {
  // Both arcs join the same two horns, the outer of radius 1 and the inner of .863. The inner
  // radius must stay above .842, half the distance between the horns, or SVG would enlarge it to
  // fit. Before the turn the crescent is thickest at the bottom.
  const lit = 'M-.842-.54A1 1 0 1 0 .842-.54A.863 .863 0 1 1-.842-.54Z'
  // The dark disc is a little smaller than the moon, so that it leaves no rim around the lit edge.
  return `${disc(x, y, r * 0.98, night, 'opacity=".8"')}${glow(x, y, r * 7, colour, 0.3)}${glow(x, y, r * 2.2, colour, 0.22)}
    <g transform="translate(${n1(x)} ${n1(y)}) rotate(${turn}) scale(${r})">${shape(lit, colour)}</g>`
}

export const sun = (x: number, y: number, r: number, colour: string, light: string, strength = 0.8) =>
  glow(x, y, r * 14, light, strength * 0.55, r * 9) +
  glow(x, y, r * 4.5, light, strength) +
  disc(
    x,
    y,
    r,
    colour,
    `filter="${define(id => `<filter id="${id}"><feGaussianBlur stdDeviation="${r * 0.05}"/></filter>`)}"`,
  )

interface Clouds {
  /**
   * Both heights are pixels from the top, with `from` the upper one.
   */
  from: number
  to: number
  /**
   * Both colours need six hex digits, since they are cut into pairs; a short or named colour
   * breaks the numbers.
   */
  lit: string
  shade: string
  /** Smaller numbers draw larger clouds. */
  grain?: [x: number, y: number]
  /**
   * Cloud shows where the noise exceeds 1 - `cover`.
   */
  cover?: number
  /**
   * The steepness of the edge: at 4 with a cover of 0.5, noise of 0.5 is clear and 0.75 is already
   * opaque.
   */
  crisp?: number
  strength?: number
  seed?: number
  /** Where the light comes from, in pixels. */
  light?: [x: number, y: number]
}
/** Clouds between two heights, bright on the side of the light. */
export function clouds(size: Size, c: Clouds) {
  const { w, h } = size
  const { grain = [0.0016, 0.006], cover = 0.5, crisp = 4, strength = 1, seed = 1, light = [6, -10] } = c
  const part = (colour: string, i: number) => Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16) / 255
  // Each channel becomes shade + relief * (lit - shade): ff over 80 gives the factors 0.498 and
  // 0.502. If both colours are equal, as for mist, the relief drops out.
  const tint = [0, 1, 2]
    .map(i => `0 0 0 ${(part(c.lit, i) - part(c.shade, i)).toFixed(3)} ${part(c.shade, i).toFixed(3)}`)
    .join(' ')
  // The noise moves into alpha, and a blurred copy shifted away from the light is subtracted from
  // it. Slopes that face the light come out above .55, the value of flat places, and the others
  // below. The last matrix cuts the cloud's shape from the same noise. The sRGB setting matters
  // because the tints are computed from plain hex values, while filters work in linear light by
  // default.
  const filter = define(
    id => `<filter id="${id}" x="-.1" y="-.1" width="1.2" height="1.2" color-interpolation-filters="sRGB">
      <feTurbulence type="fractalNoise" baseFrequency="${grain.join(' ')}" numOctaves="6" seed="${seed}"/>
      <feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 1 0 0 0 0" result="n"/>
      <feGaussianBlur stdDeviation="3"/><feOffset dx="${-light[0]}" dy="${-light[1]}" result="o"/>
      <feComposite in="n" in2="o" operator="arithmetic" k2="4" k3="-4" k4=".55"/>
      <feColorMatrix values="${tint} 0 0 0 0 1" result="c"/>
      <feColorMatrix in="n" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 ${crisp} ${(-crisp * (1 - cover)).toFixed(2)}"/>
      <feComposite in="c" operator="in"/></filter>`,
  )
  // Gradient stops are shares of the height: clouds from 100 to 300 in a picture of 1000 fade in
  // from 0.1 to 0.18 and out from 0.23 to 0.3.
  const [top, end] = [c.from / h, c.to / h]
  const band = down(
    [top, '#000'],
    [top + (end - top) * 0.4, '#fff'],
    [top + (end - top) * 0.65, '#fff'],
    [end, '#000'],
  )
  return through(band, size, `<rect width="${w}" height="${h}" filter="${filter}" opacity="${strength}"/>`)
}

/** A veil of mist lying at a height. */
export const mist = (size: Size, y: number, height: number, colour: string, strength = 0.6, seed = 3) =>
  clouds(size, {
    from: y - height / 2,
    to: y + height / 2,
    lit: colour,
    shade: colour,
    grain: [0.0011, 0.009],
    cover: 0.72,
    crisp: 2.2,
    strength,
    seed,
  })

/**
 * A smooth curve through 512 random knots, one to a unit. The mask 511 wraps the index, also below
 * 0, and works only while the number of knots is a power of two.
 */
const noise = (seed: number) => {
  const random = chance(seed)
  const knots = times(512, random)
  return (x: number) => {
    const [i, t] = [Math.floor(x), x - Math.floor(x)]
    const s = t * t * (3 - 2 * t)
    return knots[i & 511] * (1 - s) + knots[(i + 1) & 511] * s
  }
}
/** The height of a range of hills at x. `rough` 0.3 gives dunes, 0.55 mountains. */
export function range(seed: number, y: number, height: number, width: number, rough = 0.45) {
  const at = noise(seed)
  return (x: number) => {
    let [sum, share, step] = [0, 1, 1 / width]
    // Seven layers, each finer and weaker than the one before. The shift by 37 knots keeps them
    // from lining up at x = 0. With `rough` 0.45 the line strays at most about 0.91 of `height`
    // from `y`.
    for (let i = 0; i < 7; i++, share *= rough, step *= 2.1) sum += (at(x * step + i * 37) - 0.5) * share
    return y - sum * height
  }
}
export function hills({ w, h }: Size, top: (x: number) => number, fill: string, more = '') {
  // One point every 3 pixels, and one more so that the line reaches the right edge: a width of 100
  // takes 35 points, up to 102.
  const points = times(Math.ceil(w / 3) + 1, i => `${i * 3} ${n1(top(i * 3))}`)
  return shape(`M0 ${h}L${points.join('L')}L${w + 3} ${h}Z`, fill, more)
}

/** Everything drawn so far, mirrored below `y` in moving water. */
export function water(size: Size, y: number, behind: string, tint: Stop[], wave = 14, seed = 5) {
  const { w, h } = size
  // Low frequency across and high frequency down draw the ripples out sideways. Displacement is
  // half the scale either way, so a point moves by up to `wave` pixels.
  const ripple = define(
    id => `<filter id="${id}" x="0" y="0" width="1" height="1">
      <feTurbulence type="fractalNoise" baseFrequency=".0035 .07" numOctaves="3" seed="${seed}" result="t"/>
      <feDisplacementMap in="SourceGraphic" in2="t" scale="${wave * 2}" xChannelSelector="R" yChannelSelector="G"/>
      <feGaussianBlur stdDeviation="1.6 .5"/></filter>`,
  )
  // The flip puts what stands 40 above `y` 40 below it. The empty rectangle stretches the group's
  // box, from which the filter takes its region, over the whole picture. `behind` goes in twice,
  // so its markup doubles.
  return `${behind}${clip(
    `M0 ${y}H${w}V${h}H0Z`,
    `<g filter="${ripple}"><rect width="${w}" height="${h}" fill="none"/><g transform="translate(0 ${2 * y}) scale(1 -1)">${behind}</g></g>
     ${rect(0, y, w, h - y, down(...tint))}`,
  )}`
}

/** Light broken into flakes on water, under a sun or moon at x. */
export function glitter(x: number, y: number, width: number, depth: number, colour: string, seed = 2) {
  const random = chance(seed)
  return soft(
    draw(Math.round(depth * 0.9), () => {
      // The power draws flakes towards the far edge of the water, where they are thin, bright and
      // close to x; nearer ones spread out and fade.
      const t = random() ** 1.4
      const spread = width * (0.25 + t * 0.75)
      const [at, long] = [x + (random() + random() - 1) * spread, 3 + random() * width * 0.16 * (0.4 + t)]
      return `<ellipse cx="${n1(at)}" cy="${n1(y + t * depth)}" rx="${n1(long)}" ry="${n1(0.5 + t * 1.1)}" fill="${colour}" opacity="${((1 - t) * 0.5 + 0.1).toFixed(2)}"/>`
    }),
    0.7,
    0.3,
  )
}

/** A date palm of height 1 with its foot at the origin. */
function palmShape(seed: number, colour: string, lean: number) {
  const random = chance(seed)
  // The trunk ends at 0.72 of the height, and the fronds spring from there. Up is negative, as in
  // SVG.
  const [tx, ty] = [lean, -0.72]
  const trunk = shape(
    `M-.022 0Q${lean * 0.2 - 0.013}-.4 ${tx - 0.011} ${ty}H${tx + 0.011}Q${lean * 0.2 + 0.015}-.4 .022 0Z`,
    colour,
  )
  const frond = (angle: number, long: number) => {
    const [dx, dy] = [Math.cos(angle), -Math.sin(angle)]
    // A level frond sags most, while a steep one is pushed sideways instead, so that it bends over
    // too. `dx || 1` gives an exactly upright frond a side.
    const droop = long * (0.22 + 0.42 * Math.abs(dx) + random() * 0.12)
    const side = Math.sign(dx || 1) * (1 - Math.abs(dx)) * long * 0.6
    // The point at share t of the frond. The droop grows late, so the frond leaves the crown
    // almost straight. t must not be negative, as the broken power would give NaN; the leaves ask
    // for 0.08 at the least.
    const at = (t: number) =>
      [tx + dx * long * t + side * t * t, ty + dy * long * t + droop * t ** 2.4] as const
    const leaves = times(34, i => {
      const t = 0.12 + (i / 34) * 0.88
      const [[x, y], [bx, by]] = [at(t), at(t - 0.04)]
      const along = Math.atan2(y - by, x - bx)
      // Leaves are short at the base, longest further out, and taper towards the tip.
      const size = 0.082 * Math.min(1, 0.35 + t * 1.6) * (1.06 - t) ** 0.6 * (0.85 + random() * 0.3)
      const open = 0.85 - t * 0.5
      return [open, -open]
        .map(turn => [x + Math.cos(along + turn) * size, y + Math.sin(along + turn) * size + size * 0.22])
        .map(([ex, ey]) => `M${x.toFixed(3)} ${y.toFixed(3)}L${ex.toFixed(3)} ${ey.toFixed(3)}`)
        .join('')
    }).join('')
    const rib = times(9, i =>
      at(i / 8)
        .map(value => value.toFixed(3))
        .join(' '),
    ).join('L')
    return `<path d="${leaves}" stroke-width=".0032"/><path d="M${rib}" stroke-width=".0055"/>`
  }
  // The fan runs from 0.62 radians below level on the right, over the top, to as much below level
  // on the left.
  const crown = draw(14, i =>
    frond(-0.62 + (i / 13) * (Math.PI + 1.24) + (random() - 0.5) * 0.24, 0.25 + random() * 0.09),
  )
  return `${trunk}<g fill="none" stroke="${colour}" stroke-linecap="round">${crown}</g>`
}
export const palm = (x: number, y: number, height: number, colour: string, lean = 0.08, seed = 1) =>
  put(x, y, palmShape(seed, colour, lean), height)

export const rays = (x: number, y: number, long: number, colour: string, strength: number, seed = 1) => {
  const random = chance(seed)
  return soft(
    draw(9, i => {
      // The nine beams point upwards, from 0.08 to 0.92 of a half turn before the random shift.
      const [a, wide] = [Math.PI * (0.08 + i * 0.105) + random() * 0.12, 0.025 + random() * 0.05]
      const end = (b: number) => `${n1(x + Math.cos(b) * long)} ${n1(y - Math.sin(b) * long)}`
      return shape(
        `M${x} ${y}L${end(a - wide)}L${end(a + wide)}Z`,
        colour,
        `opacity="${(strength * random()).toFixed(3)}"`,
      )
    }),
    long / 60,
  )
}

/** Reeds along a bank whose height is `foot`. */
export const reeds = (
  foot: (x: number) => number,
  x: number,
  width: number,
  height: number,
  colour: string,
  seed = 1,
) => {
  const random = chance(seed)
  return draw(Math.round(width / 7), () => {
    // The mean of two chances crowds the reeds in the middle, where the sine also makes them
    // tallest; it brings them down to nothing at both ends.
    const t = (random() + random()) / 2
    const [at, tall] = [x + t * width, height * Math.sin(t * Math.PI) * (0.4 + random() * 0.6)]
    const lean = (random() - 0.4) * tall * 0.6
    // The stalk starts 4 pixels below the bank, so that no gap shows at its foot.
    return line(
      `M${n1(at)} ${n1(foot(at) + 4)}q${n1(lean * 0.2)} ${n1(-tall * 0.6)} ${n1(lean)} ${n1(-tall)}`,
      colour,
      height / 34,
    )
  })
}
