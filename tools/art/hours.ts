/** The five hours of the sky: a city by the water, open land, a full screen. The place stays, the light moves on. */
import { mosque, type Stone, town } from './buildings'
import {
  clouds,
  galaxy,
  glitter,
  hills,
  mist,
  moon,
  palm,
  range,
  reeds,
  sky,
  stars,
  sun,
  water,
} from './nature'
import { down, draw, glow, mix, put, rect, type Scene, type Size, type Stop } from './pen'

/**
 * The paints of one hour. `city`, `screen` and `land` take their colours from here and hold no
 * case for a particular hour, so a new hour needs a complete set, `stars` excepted.
 */
export interface Hour {
  /**
   * Stops run from 0 at the top to about 0.8, close to where `city` and `screen` set their
   * horizon. What lies lower is covered by water or land.
   */
  sky: Stop[]
  /**
   * The strength is a base value: `above` multiplies it by 0.8 for the upper layer of clouds and
   * by 1 for the lower.
   */
  cloud: [lit: string, shade: string, strength: number]
  /**
   * The colour of distance. Shapes farther away are mixed more strongly towards it, from `near` at
   * 0 to pure haze at 1.
   */
  haze: string
  /** The darkest shape in front. */
  near: string
  /**
   * A stone with a `lamp` has lit windows, and `faded` lets haze take those at 0.4 of the usual
   * rate. At a haze of 0.42 the walls are mixed by 0.42 but the lit gaps by about 0.17, so the
   * lights still carry from afar.
   */
  stone: Stone
  /**
   * The third number is opacity. It is low at the far edge and high towards the viewer, so the
   * reflection is clear near the shore and sinks into the water's own colour in front.
   */
  water: Stop[]
  /** Sun or moon with its light. */
  light: (x: number, y: number, r: number) => string
  /**
   * The colour of the glitter that lies on the water beneath the light.
   */
  spark: string
  stars?: number
}

// biome-ignore format: a table of paints
const HOURS: Record<string, Hour> = {
  fajr: {
    sky: [[0, '#1b1642'], [0.35, '#332c66'], [0.58, '#5a4a8b'], [0.72, '#94699a'], [0.8, '#cf8f9c']],
    cloud: ['#b58bb4', '#463a78', 0.5],
    haze: '#8a6a9c', near: '#17113a', spark: '#f2c9b0', stars: 130,
    stone: { lit: '#7a5f97', mid: '#473a72', dark: '#2a2252', gap: '#f6cf9a', lamp: 0.5, foot: '#6f568c' },
    water: [[0, '#3a2f6b', 0.25], [1, '#17123a', 0.85]],
    // No disc here, just a flat glow 22 radii wide and 8 high. In `city`, at a height of 576, the
    // radius is about 20, which makes it roughly 444 by 161 to each side, and `LIGHT` centres it
    // on the horizon.
    light: (x, y, r) => glow(x, y, r * 22, '#f2b79a', 0.55, r * 8),
  },
  dhuhr: {
    sky: [[0, '#a9b7e6'], [0.4, '#ccd1f0'], [0.7, '#efeaf4'], [0.8, '#fbf1e4']],
    cloud: ['#ffffff', '#c6c4e6', 1],
    haze: '#ebe5f0', near: '#9a8fc0', spark: '#ffffff',
    stone: { lit: '#fffaf0', mid: '#ebe0e4', dark: '#b3a6cc', gap: '#8f83b4', foot: '#f3ecee' },
    water: [[0, '#dfe0f4', 0.35], [1, '#b9c2e8', 0.7]],
    light: (x, y, r) => sun(x, y, r, '#fffdf4', '#fff6dc', 0.9),
  },
  asr: {
    sky: [[0, '#e5bfb8'], [0.4, '#f4d2b6'], [0.7, '#fbe0b6'], [0.8, '#fdecc9']],
    cloud: ['#fff3d8', '#dfab9c', 0.85],
    haze: '#f6d7b0', near: '#b08070', spark: '#fffaf0',
    stone: { lit: '#fff0cf', mid: '#e6bd98', dark: '#bd8d80', gap: '#a87866', foot: '#f3d5ae' },
    water: [[0, '#f6d9b4', 0.3], [1, '#dba994', 0.65]],
    light: (x, y, r) => sun(x, y, r, '#fffbea', '#ffe9b0', 1),
  },
  maghrib: {
    sky: [[0, '#2b1f4e'], [0.32, '#533468'], [0.56, '#8d4a72'], [0.72, '#b85a69'], [0.8, '#e08a6a']],
    cloud: ['#f0917c', '#5d3567', 0.75],
    haze: '#9a4f69', near: '#24133a', spark: '#ffc793',
    stone: { lit: '#a3526a', mid: '#5d325c', dark: '#341e47', gap: '#ffcf94', lamp: 0.5, foot: '#7d4163' },
    water: [[0, '#5d2f5c', 0.25], [1, '#25143d', 0.85]],
    light: (x, y, r) => sun(x, y, r, '#ffe3ae', '#ff9d62', 0.8),
  },
  isha: {
    sky: [[0, '#0f0d2e'], [0.4, '#1d1b4a'], [0.68, '#2e3a66'], [0.8, '#4a4a7c']],
    cloud: ['#5b5f98', '#1d1b48', 0.4],
    haze: '#3d4174', near: '#0c0a26', spark: '#e9dfd0', stars: 320,
    stone: { lit: '#5c5d96', mid: '#303162', dark: '#191840', gap: '#ffd28c', lamp: 0.75, foot: '#383b6b' },
    water: [[0, '#1d1b4a', 0.2], [1, '#0d0b2a', 0.85]],
    light: (x, y, r) => moon(x, y, r * 0.9),
  },
}

/** The bright hours, deeper: for pictures that carry white words. */
// biome-ignore format: a table of paints
const DEEP: Record<string, Partial<Hour>> = {
  dhuhr: {
    sky: [[0, '#27366f'], [0.4, '#3f4f92'], [0.65, '#6470ad'], [0.78, '#9a9cc8']],
    cloud: ['#b9bede', '#5c69a8', 0.6],
    haze: '#8f94c4', near: '#2b2f63',
    stone: { lit: '#fff6ea', mid: '#c9c3dd', dark: '#7f7db0', gap: '#4d5190', foot: '#a9a9d0' },
    water: [[0, '#5863a2', 0.35], [1, '#263368', 0.85]],
  },
  asr: {
    sky: [[0, '#4b3a63'], [0.35, '#77507a'], [0.6, '#ab6f76'], [0.78, '#e0a377']],
    cloud: ['#e5a983', '#74506f', 0.65],
    haze: '#b57a74', near: '#3b2747',
    stone: { lit: '#ffcb94', mid: '#b9786f', dark: '#6a4559', gap: '#4e3450', foot: '#b87d74' },
    water: [[0, '#8e5d6c', 0.3], [1, '#3d2849', 0.85]],
  },
}
/**
 * The merge is shallow: a field in `DEEP` replaces the whole field, so a `stone` there must be
 * complete. Fields it lacks, such as `light` and `spark`, stay as they are, and hours without a
 * deep version come back unchanged. An unknown name raises no error here; it yields an object
 * without paints that fails later, when something is drawn.
 */
export const hour = (name: string, deep = true): Hour => ({ ...HOURS[name], ...(deep && DEEP[name]) })

/** A stone as it looks through so much air. */
const faded = (stone: Stone, haze: string, t: number): Stone => ({
  ...stone,
  lit: mix(stone.lit, haze, t),
  mid: mix(stone.mid, haze, t),
  dark: mix(stone.dark, haze, t),
  gap: mix(stone.gap, haze, t * (stone.lamp ? 0.4 : 1)),
  foot: haze,
})

/**
 * `horizon` is in pixels. The cloud paints are split off in the parameter list, so the `hour` in
 * this body has no `cloud` field, and it hides the function of the same name.
 */
function above(size: Size, { cloud: [lit, shade, strength], ...hour }: Hour, horizon: number, seed: number) {
  // `from` and `to` are shares of the horizon's height. The seed is shifted by the grain, by 5 for
  // the upper layer and 13 for the lower, so the two do not repeat the same clouds.
  const layer = (from: number, to: number, grain: [number, number], weight: number) =>
    clouds(size, {
      from: horizon * from,
      to: horizon * to,
      lit,
      shade,
      strength: strength * weight,
      seed: seed + grain[1] * 1e3,
      grain,
      cover: 0.46,
    })
  // The stars go in before the clouds so that clouds can cover them. The upper layer begins above
  // the picture's edge and the lower one ends just past the horizon, so neither shows a border:
  // with the horizon at 443 they span −133 to 377 and 200 to 466.
  return [
    sky(size, ...hour.sky),
    hour.stars ? stars(size, horizon * 0.85, hour.stars, seed, size.w / 1500) : '',
    layer(-0.3, 0.85, [0.0013, 0.005], 0.8),
    layer(0.45, 1.05, [0.0016, 0.013], 1),
  ].join('')
}

/** The great mosque with its quarter and quay; `u` is the radius of its dome. */
function quarter(hour: Hour, u: number, long = 8) {
  // Positions and sizes are in dome radii, so the whole quarter scales with `u`. The row across
  // the full width is hazed by 0.42 and reads as farther off; the two at 0.14 stand nearer and
  // leave a gap from −3.3 to 2.7 for the mosque.
  const houses = (x: number, width: number, size: number, t: number, seed: number) =>
    put(x * u, 0, town(width * u, size * u, faded(hour.stone, hour.haze, t), seed, 0.04))
  const green = mix(hour.near, hour.haze, 0.25)
  // Painted from back to front. The palms have their feet at 0 and the quay reaches from 0.07
  // above that line to 0.03 below it, so it must come after them to hide where they end.
  return [
    houses(-long, long * 2, 0.62, 0.42, 4),
    houses(-long + 0.6, long - 3.9, 0.56, 0.14, 7),
    houses(2.7, long - 3.6, 0.56, 0.14, 9),
    mosque(u, hour.stone),
    draw(6, i =>
      palm(
        [-4.1, -3.5, -2.3, 2.05, 3.1, 3.7][i] * u,
        0,
        u * [1.5, 1.15, 0.95, 1.05, 1.6, 1.2][i],
        green,
        i % 2 ? 0.08 : -0.06,
        i + 2,
      ),
    ),
    rect(-long * u, -u * 0.07, long * 2 * u, u * 0.1, mix(hour.stone.dark, hour.haze, 0.15)),
    rect(-long * u, -u * 0.07, long * 2 * u, u * 0.02, hour.stone.lit, 'opacity=".6"'),
  ].join('')
}

/** The far shore: hills in haze and the town below them. */
const shore = (size: Size, hour: Hour, y: number, unit: number) =>
  [
    hills(size, range(3, y - unit, unit * 2.2, unit * 8, 0.5), mix(hour.near, hour.haze, 0.8)),
    mist(size, y - unit * 0.3, unit * 2.2, hour.haze, 0.8),
    put(-20, y + 2, town(size.w + 40, unit * 0.62, faded(hour.stone, hour.haze, 0.62), 6, 0.06)),
    mist(size, y, unit * 1.5, hour.haze, 0.75, 4),
  ].join('')

/**
 * Places are shares of the picture: `lx` and `x` of the width, `u`, `up` and `horizon` of the
 * height, with `up` counted from the horizon upwards. `cloud` is the seed of the clouds, so
 * pictures of the same hour can have different skies.
 */
export function city(
  size: Size,
  hour: Hour,
  cloud: number,
  [lx, up]: [number, number],
  x = 0.512,
  u = 0.068,
  horizon = 0.77,
) {
  const { w, h } = size
  const y = h * horizon
  // What stands above the water, from back to front. The light comes before the shore so that
  // hills can hide a low sun: at maghrib it is 0.04 × 576, about 23 pixels, above the horizon with
  // a radius of 20.
  const behind = [
    above(size, hour, y, cloud),
    hour.light(w * lx, y - h * up, h * 0.035),
    shore(size, hour, y, h * 0.075),
    put(w * x, y + 2, quarter(hour, h * u)),
  ].join('')
  // `behind` is handed to `water`, which draws it along with its reflection; adding it here as
  // well would paint it twice. The glitter comes last, at the same x as the light.
  return water(size, y, behind, hour.water, h * 0.018) + glitter(w * lx, y + 3, h * 0.14, h * 0.2, hour.spark)
}

/** A full screen: the mosque on one side, palms on the other, quiet in the middle. */
function screen(size: Size, hour: Hour, cloud: number, up: number) {
  const { w, h } = size
  const y = h * 0.8
  const behind = [
    above(size, hour, y, cloud),
    hour.light(w * 0.76, y - h * up, h * 0.022),
    shore(size, hour, y, h * 0.045),
    put(w * 0.165, y + 3, quarter(hour, h * 0.056)),
  ].join('')
  // A function from x to the height of the ground line, based on the bottom edge of the picture.
  const bank = range(25, h, h * 0.05, w * 0.3, 0.35)
  // Lifts the bank on the right for the palms. The lift begins at 62% of the width and reaches
  // 0.38^1.5 × 1600 × 0.42, about 157 pixels, at the right edge; it is subtracted because y grows
  // downwards. Without the clamp at 0, the fractional power of a negative number would give NaN on
  // the left.
  const front = (x: number) => bank(x) - Math.max(0, x / w - 0.62) ** 1.5 * h * 0.42
  // The bank is painted last. It covers the palms' feet, which are set 8 pixels below its edge, so
  // that they seem to grow out of it.
  return [
    water(size, y, behind, hour.water, h * 0.011),
    glitter(w * 0.76, y + 4, h * 0.1, h * 0.16, hour.spark),
    draw(3, i =>
      palm(
        w * [0.845, 0.895, 0.945][i],
        front(w * [0.845, 0.895, 0.945][i]) + 8,
        h * [0.3, 0.42, 0.34][i],
        hour.near,
        [-0.1, -0.05, 0.09][i],
        i + 5,
      ),
    ),
    reeds(front, w * 0.66, w * 0.24, h * 0.07, hour.near),
    hills(size, front, hour.near),
  ].join('')
}

interface Land {
  seed: number
  /**
   * Shares of width and height, with `up` measured from the horizon: 0 sets the light right on it.
   */
  light: [x: number, up: number]
  /** How broken the hills are. */
  rough?: number
  /**
   * Decides more than the water: the horizon is lower, reeds grow on the near bank, and the third
   * ridge and the foremost hill are left out.
   */
  lake?: boolean
  /**
   * Shares of width and height. The foot is not given, since `land` finds it on the ground line at
   * that x.
   */
  palms?: [x: number, height: number][]
  /**
   * An extra layer, painted over the clouds but behind the light and the hills.
   */
  more?: (size: Size) => string
}
export function land(
  size: Size,
  hour: Hour,
  { seed, light: [lx, up], rough = 0.45, lake, palms = [], more }: Land,
) {
  const { w, h } = size
  const y = h * (lake ? 0.66 : 0.62)
  const layer = (t: number) => mix(hour.near, hour.haze, t)
  // `at` is the distance below the horizon as a share of the height. Each ridge ends in a band of
  // mist, against which the next and darker one stands out; a smaller `t` means less haze and so a
  // nearer ridge.
  const ridge = (i: number, at: number, tall: number, t: number) =>
    hills(size, range(seed + i, y + h * at, h * tall, h * (0.95 - i * 0.05), rough), layer(t)) +
    mist(size, y + h * (at + 0.05), h * 0.17, hour.haze, 0.75, seed + i)
  const back = [
    above(size, hour, y, seed),
    more?.(size) ?? '',
    hour.light(w * lx, y - h * up, h * 0.04),
    ridge(0, -0.05, 0.26, 0.82),
  ]
  // The palms, the reeds and the hill in front share this one line, so whatever grows there stays
  // on the ground when its seed or height changes.
  const front = range(seed + 4, h * (lake ? 0.89 : 0.85), h * 0.1, h * 1.4, 0.3)
  // With a lake, the scene so far is joined into a single string, because `water` has to draw and
  // mirror it as a whole. Without one, the layers are simply stacked and a third ridge fills the
  // place of the water.
  const middle = lake
    ? water(size, y, [...back, ridge(1, 0, 0.12, 0.62)].join(''), hour.water, h * 0.016) +
      glitter(w * lx, y + 3, h * 0.16, h * 0.26, hour.spark)
    : [...back, ridge(1, 0.02, 0.17, 0.62), ridge(2, 0.1, 0.13, 0.4)].join('')
  return [
    middle,
    ...palms.map(([x, tall], i) =>
      palm(w * x, front(w * x) + 4, h * tall, layer(0.1), [-0.1, 0.05, 0.13, -0.05][i % 4], i + seed),
    ),
    lake ? reeds(front, w * 0.36, w * 0.2, h * 0.13, layer(0.1), seed) : '',
    hills(size, front, down([0, layer(0.24)], [1, layer(0.05)])),
    lake
      ? ''
      : hills(size, range(seed + 8, h * 0.965, h * 0.09, h, 0.35), down([0, layer(0.12)], [1, layer(0)])),
  ].join('')
}

/** Words stand at both ends of a card: what there is to see stands between them. */
// biome-ignore format: a table
const LANDS: Record<string, Land> = {
  fajr: { seed: 11, light: [0.56, 0], rough: 0.5, lake: true, palms: [[0.43, 0.36], [0.455, 0.48]] },
  dhuhr: { seed: 12, light: [0.565, 0.34], palms: [[0.43, 0.3], [0.455, 0.4], [0.475, 0.28], [0.51, 0.18]] },
  asr: { seed: 13, light: [0.56, 0.24], rough: 0.34, palms: [[0.42, 0.34], [0.445, 0.26], [0.59, 0.17]] },
  maghrib: { seed: 19, light: [0.553, 0.012], rough: 0.42, lake: true, palms: [[0.435, 0.46], [0.465, 0.34]] },
  isha: { seed: 15, light: [0.45, 0.31], rough: 0.3, palms: [[0.535, 0.28], [0.56, 0.38]], more: galaxy },
}
/**
 * Where the light stands in the pictures with the mosque. `city` uses both numbers, while `screen`
 * takes the height alone and keeps its own x. `land` ignores this table, as its light is in
 * `LANDS`.
 */
const LIGHT: Record<string, [x: number, up: number]> = {
  fajr: [0.59, 0],
  dhuhr: [0.525, 0.49],
  asr: [0.528, 0.34],
  maghrib: [0.6, 0.04],
  isha: [0.524, 0.46],
}

/**
 * Four pictures for each hour: the two wide cards use the plain paints, the square and the full
 * screen the deep ones. A new hour needs a row in `LANDS` and in `LIGHT`, or drawing it throws.
 * The cloud seeds, `LANDS` aside, follow the order of `HOURS`, so an hour put in the middle
 * changes the skies after it.
 */
export const hours: Record<string, Scene> = Object.fromEntries(
  Object.keys(HOURS).flatMap((name, i): [string, Scene][] => [
    [`sky-${name}`, { w: 1536, h: 576, draw: size => land(size, hour(name, false), LANDS[name]) }],
    [`prayer-${name}`, { w: 1536, h: 576, draw: size => city(size, hour(name, false), i + 1, LIGHT[name]) }],
    [
      `wsky-${name}`,
      { w: 800, h: 800, draw: size => city(size, hour(name), i + 31, LIGHT[name], 0.5, 0.06) },
    ],
    [
      `bg/${name}`,
      { w: 2560, h: 1600, quality: 77, draw: size => screen(size, hour(name), i + 21, LIGHT[name][1]) },
    ],
  ]),
)
