/** Domes, minarets and old towns, built from their true proportions. Each stands with its foot at the origin. */
import { across, chance, disc, down, draw, line, mix, n1, put, rect, shape, soft } from './pen'

/**
 * The paints of one building. A lamp of 0 or none gives flat windows; any other value is also the
 * opacity of their glow. Without foot a wall keeps mid all the way down.
 */
export interface Stone {
  lit: string
  mid: string
  dark: string
  /** What shows in windows and doors. */
  gap: string
  /** A lamp behind the window, by night. */
  lamp?: number
  /** Where walls fade into haze at their foot. */
  foot?: string
}

/**
 * A pointed arch standing on y with its middle at x. The sides are straight for 62% of the height,
 * then two curves meet in the tip: for w 10 and h 20 at the origin they run up to -12.4 and meet
 * at -20.
 */
const arch = (x: number, y: number, w: number, h: number) =>
  `M${n1(x - w / 2)} ${n1(y)}V${n1(y - h * 0.62)}Q${n1(x - w / 2)} ${n1(y - h * 0.86)} ${n1(x)} ${n1(y - h)}Q${n1(x + w / 2)} ${n1(y - h * 0.86)} ${n1(x + w / 2)} ${n1(y - h * 0.62)}V${n1(y)}Z`

function windows(d: string, stone: Stone, size: number) {
  if (!stone.lamp) return shape(d, stone.gap)
  // The blurred copy goes underneath as a halo and the sharp one on top, so the openings keep a
  // clear outline while light spills around them.
  return (
    soft(shape(d, stone.gap, `opacity="${stone.lamp}"`), size) +
    shape(d, down([0, mix(stone.gap, '#d9785a', 0.5)], [0.7, stone.gap]))
  )
}

/** A crescent on its stem, open upward. */
const finial = (y: number, size: number, colour: string) =>
  `${rect(-size * 0.05, y - size * 1.5, size * 0.1, size * 1.5, colour)}${disc(0, y - size * 0.25, size * 0.17, colour)}${disc(0, y - size * 0.62, size * 0.11, colour)}
  <path transform="translate(0 ${n1(y - size * 1.72)}) scale(${size * 0.36})" d="M-.7-.72A1 1 0 1 0 .7-.72A.82 .82 0 1 1-.7-.72Z" fill="${colour}"/>`

/**
 * Here k narrows the outline without lowering it, so k = 1 is the dome itself and smaller values
 * give ribs that all meet at its tip. The keel swells slightly past its foot before it closes; the
 * round one starts upright.
 */
const DOMES = {
  keel: (k: number, r: number, h: number) =>
    `M${-k * r} 0C${-k * r * 1.1} ${-h * 0.42} ${-k * r * 0.66} ${-h * 0.74} 0 ${-h}C${k * r * 0.66} ${-h * 0.74} ${k * r * 1.1} ${-h * 0.42} ${k * r} 0Z`,
  round: (k: number, r: number, h: number) =>
    `M${-k * r} 0C${-k * r} ${-h * 0.62} ${-k * r * 0.58} ${-h * 0.97} 0 ${-h}C${k * r * 0.58} ${-h * 0.97} ${k * r} ${-h * 0.62} ${k * r} 0Z`,
}

/** Everything round catches the light from the right. */
const rounded = (stone: Stone) =>
  across([0, stone.dark], [0.42, stone.mid], [0.74, stone.lit], [1, stone.mid])

/** A dome on its drum; `r` is its radius. */
export function dome(r: number, stone: Stone, kind: keyof typeof DOMES = 'keel', drum = 0.42) {
  const face = rounded(stone)
  const h = r * (kind === 'keel' ? 1.36 : 0.98)
  const [high, wide] = [r * drum, r * 0.96]
  const ribs = draw(5, i => `<path d="${DOMES[kind](0.18 + i * 0.17, r, h)}"/>`)
  // Angles around the drum, seen from the front: the sine gives the place and the cosine the
  // narrowing. A slit at 62 degrees sits at 0.88 of the half width and is 0.47 as wide as one
  // facing us.
  const slits = [-62, -38, -13, 13, 38, 62]
    .map(a => [Math.sin((a * Math.PI) / 180) * wide, Math.cos((a * Math.PI) / 180)])
    .map(([x, c]) => arch(x, -high * 0.18, r * 0.13 * c, high * 0.62))
    .join('')
  // The drum stands on the origin and reaches one unit below it, to overlap what carries it. The
  // dome is drawn from its own foot in a group lifted to the drum's top, and the finial starts
  // slightly inside the tip so that no gap shows.
  return `${rect(-wide, -high, wide * 2, high + 1, face)}${windows(slits, stone, r * 0.08)}
    ${rect(-r * 1.02, -high - r * 0.05, r * 2.04, r * 0.07, face)}
    <g transform="translate(0 ${n1(-high - r * 0.04)})">${shape(DOMES[kind](1, r, h), face)}
    <g fill="none" stroke="${stone.dark}" stroke-width="${r * 0.011}" opacity=".3">${ribs}</g>${finial(-h + r * 0.03, r * 0.3, stone.dark)}</g>`
}

/** Half widths of a minaret from its foot (0) to its tip (1), in parts of its shaft. */
// biome-ignore format: a table
const SHAFTS: Record<'cairo' | 'slim', [at: number, half: number][]> = {
  cairo: [
    [0, 1.12], [0.33, 1.12], [0.333, 1.24], [0.345, 1.24], [0.348, 0.94], [0.55, 0.88], [0.565, 1.02],
    [0.578, 1.2], [0.59, 1.4], [0.618, 1.4], [0.618, 0.72], [0.75, 0.68], [0.762, 0.84], [0.774, 1.04],
    [0.798, 1.04], [0.798, 0.48], [0.862, 0.45], [0.868, 0.64], [0.876, 0.64], [0.88, 0.42], [0.9, 0.5],
    [0.925, 0.5], [0.95, 0.3], [0.972, 0.1], [1, 0.05],
  ],
  slim: [
    [0, 1.5], [0.13, 1.45], [0.17, 0.92], [0.44, 0.84], [0.452, 1], [0.466, 1.34], [0.49, 1.34], [0.49, 0.8],
    [0.645, 0.74], [0.657, 0.9], [0.67, 1.2], [0.692, 1.2], [0.692, 0.7], [0.8, 0.66], [0.804, 0.78],
    [0.812, 0.78], [0.85, 0.6], [0.93, 0.24], [0.985, 0.05], [1, 0.04],
  ],
}
export function minaret(height: number, stone: Stone, kind: keyof typeof SHAFTS = 'cairo', width = 0.035) {
  // The unit for the table's half widths. At a height of 1000 and the default width it is 35, so
  // the cairo foot of 1.12 reaches 39.2 to each side.
  const half = height * width
  const face = rounded(stone)
  const point = (sign: number, [at, k]: [number, number], more = 0) =>
    `${n1(sign * k * half)} ${n1(-at * height - more)}`
  // Each neighbouring pair in the table becomes one four-sided piece. Since slice drops the first
  // entry, index i in the full table is the entry just below top. The extra 0.4 at the upper edge
  // overlaps the next piece and hides hairline seams.
  const parts = SHAFTS[kind].slice(1).map((top, i) => {
    const foot = SHAFTS[kind][i]
    return shape(`M${point(-1, foot)}L${point(-1, top, 0.4)}L${point(1, top, 0.4)}L${point(1, foot)}Z`, face)
  })
  const slits = (kind === 'cairo' ? [0.2, 0.44, 0.655, 0.81] : [0.28, 0.52, 0.715])
    .map((at, i) => arch(0, -at * height, half * (0.42 - i * 0.06), height * 0.05))
    .join('')
  // A balcony is where the table repeats a height with a smaller width, as cairo does at 0.618 and
  // 0.798. Both entries must keep exactly the same height, or its rail and posts vanish. For the
  // last entry the first test fails before the next one is read.
  const balconies = SHAFTS[kind].filter(([at, k], i, all) => all[i + 1]?.[0] === at && all[i + 1][1] < k)
  // The wide part below the step is the parapet, so the posts run down from its rim, not up.
  const posts = balconies.flatMap(([at, k]) =>
    [-0.9, -0.6, -0.2, 0.2, 0.6, 0.9].map(x => `M${point(x, [at, k])}v${n1(height * 0.018)}`),
  )
  return [
    ...parts,
    windows(slits, stone, half * 0.3),
    line(posts.join(''), stone.dark, half * 0.1, 'opacity=".55"'),
    line(
      balconies.map(at => `M${point(-1, at)}L${point(1, at)}`).join(''),
      stone.lit,
      half * 0.14,
      'opacity=".8"',
    ),
    finial(-height * 0.985, half * 1.15, stone.dark),
  ].join('')
}

const wallPaint = (stone: Stone) => down([0, stone.mid], [1, stone.foot ?? stone.mid])

/** A wall with a row of pointed arches and a fringe along its top. */
export function arcade(w: number, h: number, stone: Stone, bays: number) {
  const bay = w / bays
  // The wall is centred on the origin, hence the half bay. With w 100 and 4 bays a bay is 25, and
  // the first door is 12.5 wide with its middle at -37.5.
  const doors = draw(bays, i => arch(-w / 2 + bay * (i + 0.5), 0, bay * 0.5, h * 0.66))
  const fringe = draw(bays * 4, i => {
    const x = -w / 2 + (w / bays / 4) * i
    return `M${n1(x)} ${n1(-h)}l${n1(bay / 8)} ${n1(-bay * 0.13)}l${n1(bay / 8)} ${n1(bay * 0.13)}Z`
  })
  const frames = draw(bays, i =>
    rect(-w / 2 + bay * (i + 0.17), -h * 0.8, bay * 0.66, h * 0.8, stone.dark, 'opacity=".16"'),
  )
  return `${shape(fringe, stone.mid)}${rect(-w / 2, -h, w, h, wallPaint(stone))}${frames}${rect(-w / 2, -h * 0.92, w, h * 0.025, stone.lit, 'opacity=".55"')}${windows(doors, stone, h * 0.05)}`
}

/** A great mosque; `u` is the radius of its dome. */
export function mosque(
  u: number,
  stone: Stone,
  kind: keyof typeof SHAFTS = 'cairo',
  arches: keyof typeof DOMES = 'keel',
) {
  const tower = (x: number, tall: number) =>
    put(x * u, 0, minaret(tall * u, stone, kind, kind === 'slim' ? 0.021 : 0.034))
  const small = (x: number, y: number, r: number) => put(x * u, -y * u, dome(r * u, stone, arches, 0.3))
  // Painted from back to front, in dome radii. The towers and small domes come first so that the
  // arcade hides their feet; the upper wall reaches 1.42 and so covers the foot of the great drum,
  // which stands at 1.35. The gate block and its door come last, in front of the arcade.
  return [
    tower(-2.9, 5.1),
    tower(2.05, 5.9),
    small(-1.55, 1, 0.42),
    small(1.5, 1, 0.42),
    put(0, -1.35 * u, dome(u, stone, arches)),
    rect(-1.3 * u, -1.42 * u, 2.6 * u, 0.7 * u, wallPaint(stone)),
    put(-0.35 * u, 0, arcade(5.6 * u, 1.02 * u, stone, 13)),
    rect(-0.62 * u, -1.3 * u, 1.24 * u, 1.3 * u, wallPaint(stone)),
    windows(arch(0, 0, 0.72 * u, 1.08 * u), stone, 0.08 * u),
  ].join('')
}

/** An old quarter: flat roofs, small windows, here and there a dome or a minaret. */
export function town(width: number, scale: number, stone: Stone, seed = 1, towers = 0.1) {
  // All chance in the town comes from this one source, in the order of the calls. Adding, dropping
  // or moving a call changes each house after it.
  const random = chance(seed)
  const parts: string[] = []
  for (let x = 0; x < width; ) {
    const [w, h] = [scale * (0.55 + random() * 0.9), scale * (0.5 + random() * 0.75)]
    const kind = random()
    // One draw decides the roof: with towers at 0.1, below 0.1 is a minaret, from there to 0.22 a
    // dome, the rest stay flat. Both are pushed before the walls, which then cover their feet.
    if (kind < towers)
      parts.push(put(x + w / 2, 0, minaret(scale * (2.6 + random() * 1.3), stone, 'cairo', 0.036)))
    else if (kind < towers * 2.2) parts.push(put(x + w / 2, -h * 0.9, dome(w * 0.36, stone, 'keel', 0.3)))
    const side = w * (0.18 + random() * 0.25)
    parts.push(
      rect(x, -h, w, h, wallPaint(stone)),
      rect(x, -h, side, h, down([0, stone.dark, 0.55], [1, stone.dark, 0.1])),
      rect(x + side, -h, w - side, scale * 0.035, stone.lit, 'opacity=".6"'),
    )
    // From none to four windows, kept to the lit part of the front, right of the shaded side.
    const holes = draw(Math.floor(random() * 5), () =>
      arch(
        x + side + (w - side) * (0.15 + random() * 0.7),
        -h * (0.2 + random() * 0.45),
        scale * 0.055,
        scale * 0.13,
      ),
    )
    if (holes) parts.push(windows(holes, stone, scale * 0.05))
    // A step of 72 to 102% of the width, so most houses overlap the one before. Scale must be
    // above zero, or x would never reach width. The last house may stick out past it.
    x += w * (0.72 + random() * 0.3)
  }
  return parts.join('')
}
