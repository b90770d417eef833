/** Everything but the five hours: one small scene for each picture. */
import { dome, minaret } from './buildings'
import { city, hour, land } from './hours'
import { clouds, glitter, hills, mist, moon, palm, range, sky, stars, sun, water } from './nature'
import {
  clip,
  disc,
  down,
  draw,
  glow,
  line,
  mix,
  put,
  rect,
  round,
  type Scene,
  type Size,
  shape,
  slant,
  soft,
  times,
} from './pen'
import {
  archway,
  beads,
  bound,
  cup,
  GOLD,
  hourglass,
  inkwell,
  lantern,
  mushaf,
  pile,
  radio,
  room,
  rug,
  star8,
} from './things'

type Draw = Scene['draw']

// biome-ignore format: a table of paints
const ROOMS = {
  dawn: { wall: ['#2a2257', '#6a5596'], table: ['#7a629c', '#2c2258'], light: '#f6c3b0', hour: 'fajr' },
  noon: { wall: ['#8d83bd', '#cbbfdc'], table: ['#d8cce2', '#9a8cc0'], light: '#fff3dc', hour: 'dhuhr' },
  gold: { wall: ['#6a4a60', '#b98072'], table: ['#c98f78', '#6b4250'], light: '#ffdca4', hour: 'asr' },
  dusk: { wall: ['#241a48', '#5a3a6b'], table: ['#6b4470', '#2a1840'], light: '#ffb98a', hour: 'maghrib' },
  night: { wall: ['#171440', '#3d3970'], table: ['#46417a', '#171338'], light: '#c6c4f0', hour: 'isha' },
} satisfies Record<string, { wall: [string, string]; table: [string, string]; light: string; hour: string }>

/** A table before arched windows. Sizes in parts of the height; `at` are places across. */
export function still(
  size: Size,
  name: keyof typeof ROOMS,
  things: string,
  { at = [0.5], wide = 0.7, high = 0.66, edge = 0.72, x = 0.5 } = {},
) {
  // The hour is taken out under another name because hour is also the imported function, called
  // just below. What remains, the wall, table and light, goes to the room as it is.
  const { hour: time, ...look } = ROOMS[name]
  // The view is a function because the room decides the size of what lies behind its windows. The
  // shift of 0.14 is in parts of the height and is turned into a part of the width: 0.056 on a
  // band of 1200 by 480, 0.14 on a square.
  const view = (inner: Size) =>
    city(inner, hour(time), 41, [x + (0.14 * size.h) / size.w, 0.34], x, 0.085, 0.8)
  // Here parts become units: places across count from the width, all other sizes from the height.
  // On a band the default edge of 0.72 is 345.6, while a place of 0.5 is 600. The things are
  // appended after the room and so stand in front of it.
  return (
    room(size, {
      ...look,
      edge: size.h * edge,
      at: at.map(x => x * size.w),
      wide: size.h * wide,
      high: size.h * high,
      view,
    }) + things
  )
}
/** Puts a thing of 200 units at its place; `scale` is its size in parts of the height. */
export const at = ({ w, h }: Size, x: number, y: number, scale: number, thing: string) =>
  put(w * x, h * y, thing, (scale * h) / 200)

/**
 * Large squares get the lower quality: 1024 gives 68, while 432 and below give 82.
 */
export const square = (w: number, draw: Draw): Scene => ({ w, h: w, draw, quality: w > 1000 ? 68 : 82 })
/** For a band that shows its middle, and for a small square that does too. */
export const band = (draw: Draw): Scene => ({ w: 1200, h: 480, draw })
/**
 * Five places 0.21 apart, which is 252 units on a band, where the width of 0.42 comes to 201.6.
 * Scenes that need another edge or height spread this first and then override, so the order inside
 * their braces matters.
 */
const ARCADE = { at: [0.08, 0.29, 0.5, 0.71, 0.92], wide: 0.42, high: 0.46, edge: 0.5 }

const ROSE: [string, string, string] = ['#ffd3cf', '#e08a9a', '#6a3452']
const RUG: [string, string, string] = ['#5b4a8b', '#7a3358', '#f2c48d']

/**
 * The sign is a path in the units of the 136 square, around its middle at 68. It is drawn twice: a
 * blurred dark copy, moved by 1 and 4, lies under the light one and lifts it off the star. The
 * larger, paler star forms a rim around the smaller.
 */
const mark = (colour: string, sign: string): Scene =>
  square(136, ({ w }) =>
    [
      rect(0, 0, w, w, slant([0, mix(colour, '#ffffff', 0.28)], [1, mix(colour, '#1d1442', 0.4)])),
      put(68, 68, shape(star8(56), mix(colour, '#ffffff', 0.2), 'opacity=".6"') + shape(star8(47), colour)),
      soft(line(sign, '#1d1442', 11, 'opacity=".4" transform="translate(1 4)"'), 2),
      line(sign, '#fff9ec', 11, 'stroke-linejoin="round"'),
    ].join(''),
  )

/** Part of a circle's upper half, from its right end; with 1 it is the whole half. */
const arc = (x: number, y: number, r: number, part: number) =>
  `M${times(40, i => [x + Math.cos((Math.PI * part * i) / 39) * r, y - Math.sin((Math.PI * part * i) / 39) * r].map(v => v.toFixed(1)).join(' ')).join('L')}`
/**
 * The place is the middle of the text across and its baseline down, so larger figures grow upward.
 * The last argument goes into the tag as written and must be whole attributes.
 */
const figures = (x: number, y: number, size: number, text: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" font-family="Plex" fill="#fff" text-anchor="middle" ${more}>${text}</text>`

/** A tile of a phone's screen: the day's way from dawn to night, or a count. */
function tile(w: number, h: number, name: string, inner: string, r = 30) {
  // A rounded outline used three times: for the shadow, as the clip and as the rim. The radius
  // must not pass half the shorter side, or the straight edges would run backwards; the smallest
  // tile here is 165, well above twice 30.
  const frame = `M${r} 0H${w - r}Q${w} 0 ${w} ${r}V${h - r}Q${w} ${h} ${w - r} ${h}H${r}Q0 ${h} 0 ${h - r}V${r}Q0 0 ${r} 0Z`
  // The shadow and the rim stay outside the clip: inside it the shadow would be cut away and the
  // rim would lose its outer half. The dark veil grows toward the foot and lies over the city but
  // under the tile's own contents.
  return [
    soft(shape(frame, '#0d0826', 'opacity=".5" transform="translate(0 10)"'), 12),
    clip(
      frame,
      city({ w, h }, hour(name), 33, [0.62, 0.3], 0.5, 0.07) +
        rect(0, 0, w, h, down([0, '#1a1428', 0.1], [1, '#1a1428', 0.5])) +
        inner,
    ),
    `<path d="${frame}" fill="none" stroke="#fff" stroke-opacity=".3" stroke-width="1.5"/>`,
  ].join('')
}
function dayTile(w: number, h: number, name: string, left = '') {
  // The arch is a half circle standing on y, and now is how much of it has passed. Part 0 is the
  // right end and part 1 the left, so the day runs from right to left.
  const [x, y, r, now] = [w / 2, h * 0.78, w * 0.33, 0.66]
  // Angles turn from the right end over the top. For a tile of 416 by 236 the circle has its
  // middle at 208, 184 and a radius of 137, so the part 0.66 lands near 142, 64, a little left of
  // the top.
  const point = (part: number) =>
    [x + Math.cos(Math.PI * part) * r, y - Math.sin(Math.PI * part) * r] as const
  // The first three dots, up to 0.58, lie before now at 0.66 and are gold; the rest are still to
  // come and stay white. The 3 is tied to now by hand, so moving now past a dot means changing it
  // too.
  const dots = [0, 0.36, 0.58, 0.84, 1].map((part, i) =>
    disc(...point(part), w * 0.013, i < 3 ? GOLD[0] : '#fff'),
  )
  // The dotted whole arc lies under the solid part already passed, and the dots, the glow and the
  // present point go over both. An empty left adds nothing, so the small tile shows the arc
  // without figures.
  return tile(
    w,
    h,
    name,
    [
      line(arc(x, y, r, 1), '#fff', w * 0.009, `opacity=".6" stroke-dasharray="1 ${w * 0.022}"`),
      line(arc(x, y, r, now), '#f2c48d', w * 0.015),
      ...dots,
      glow(...point(now), w * 0.1, GOLD[0], 0.8),
      disc(...point(now), w * 0.032, GOLD[0]),
      left && figures(x, y - r * 0.12, w * 0.15, left, 'font-weight="600"'),
    ].join(''),
  )
}
function countTile(w: number, name: string, count = '') {
  // Beads on a ring, from the top and clockwise, since the angle starts a quarter turn back and y
  // grows downward. The first 24 of 33 are gold and 9 are pale. The text in count does not steer
  // this, so another number needs another limit here.
  const ring = draw(33, i => {
    const a = (i / 33) * Math.PI * 2 - Math.PI / 2
    return disc(
      w / 2 + Math.cos(a) * w * 0.32,
      w / 2 + Math.sin(a) * w * 0.32,
      w * 0.021,
      i < 24 ? GOLD[0] : '#ffffff',
      i < 24 ? '' : 'opacity=".45"',
    )
  })
  return tile(w, w, name, ring + (count && figures(w / 2, w * 0.585, w * 0.24, count, 'font-weight="600"')))
}
/**
 * One rounded square in place of an app's icon. The corner is a quarter of the size, so 82 gives
 * 20.5, and the paint runs from a paler tint to the full colour.
 */
const app = (x: number, y: number, size: number, colour: string) =>
  rect(
    x,
    y,
    size,
    size,
    slant([0, mix(colour, '#ffffff', 0.45)], [1, colour]),
    `rx="${size * 0.25}" opacity=".9"`,
  )

/**
 * The drop's lower part is a half circle of radius 42 around 50, 78, so it ends at y 120. Scaled
 * by 2.16 and moved to 84, 50 in the cheer picture, its middle falls on 192, half of 384.
 */
const DROP = 'M50 2C62 20 92 46 92 78A42 42 0 0 1 8 78C8 46 38 20 50 2Z'
/**
 * Its foot at 124 lies below the drop's lowest point on purpose of the clip: the drop cuts it, and
 * the dome's base follows the curve.
 */
const DOME = 'M22 124V98C22 82 40 78 50 62C60 78 78 82 78 98V124Z'

export const cards: Record<string, Scene> = {
  'home-quran': band(size => still(size, 'dawn', at(size, 0.5, 0.32, 0.58, mushaf()), ARCADE)),
  'np-quran': square(1024, size =>
    still(size, 'night', at(size, 0.5, 0.46, 0.58, mushaf()) + at(size, 0.15, 0.86, 0.32, lantern())),
  ),
  'np-radio': square(1024, size => still(size, 'dusk', at(size, 0.49, 0.85, 0.52, radio()))),
  'radio-banner': band(size =>
    still(size, 'dusk', at(size, 0.5, 0.76, 0.42, radio()), { ...ARCADE, edge: 0.62, high: 0.56 }),
  ),
  cheer: square(384, size =>
    [
      rect(0, 0, 384, 384, round([0, '#8a68ac'], [0.55, '#45327a'], [1, '#1d1442'])),
      stars(size, 620, 70, 4, 1.1),
      glow(192, 210, 200, '#ffc9a0', 0.85),
      `<g transform="translate(84 50) scale(2.16)">
        ${shape(DROP, slant([0, '#a796e0'], [0.5, '#f09aa8'], [1, '#ffd79f']))}
        ${clip(DROP, glow(50, 122, 66, '#fff1cf', 1) + soft(line(DROP, '#fff', 5, 'opacity=".5"'), 2.4) + soft(shape(DOME, '#fff8e6'), 2) + shape(DOME, '#fffaf0'))}
        ${shape('M54.5 49.6A6.4 6.4 0 1 1 54.5 38.4A5 5 0 1 0 54.5 49.6Z', '#fffaf0')}${rect(49.15, 53, 1.7, 8, '#fffaf0')}</g>`,
    ].join(''),
  ),

  'world-quran': band(size =>
    still(
      size,
      'night',
      [
        at(size, 0.5, 0.31, 0.5, mushaf()),
        at(size, 0.3, 0.56, 0.3, lantern()),
        at(size, 0.7, 0.56, 0.3, lantern()),
      ].join(''),
      ARCADE,
    ),
  ),
  'world-prayer': band(size => city(size, hour('fajr'), 12, [0.6, 0], 0.5, 0.095, 0.6)),
  'world-dhikr': band(size =>
    still(
      size,
      'dusk',
      [at(size, 0.53, 0.5, 0.4, beads(ROSE, 9)), at(size, 0.37, 0.5, 0.34, lantern())].join(''),
      { ...ARCADE, edge: 0.4, high: 0.37 },
    ),
  ),
  'world-seasons': band(size => {
    // biome-ignore format: a table of paints
    const green = {
      ...hour('isha'), haze: '#3f7f78', near: '#0d2a30', cloud: ['#6fae9f', '#174650', 0.5] as [string, string, number],
      sky: [[0, '#0e2836'], [0.4, '#1b4c54'], [0.62, '#4f9486']] as [number, string][],
      stone: { lit: '#6fb0a0', mid: '#2f6a66', dark: '#143c42', gap: '#ffd9a0', lamp: 0.6, foot: '#3f7f78' },
      water: [[0, '#1f5a5c', 0.3], [1, '#0d2a30', 0.9]] as [number, string, number][],
    }
    const lamps = [0.1, 0.25, 0.385, 0.615, 0.75, 0.9].map((x, i) => {
      // The foot and the size of each lantern, in parts of the height, matched by index to the
      // places above; a new place needs an entry in both lists. The cord ends at y - s, the top of
      // a 200-unit thing at that scale: for the first, 0.55 - 0.34 is 0.21, or 101 units down.
      const [y, s] = [[0.55, 0.4, 0.5, 0.46, 0.58, 0.42][i], [0.34, 0.27, 0.3, 0.29, 0.35, 0.27][i]]
      return (
        line(`M${size.w * x} 0V${size.h * (y - s)}`, '#d9b48a', 1.4, 'opacity=".7"') +
        at(size, x, y, s, lantern())
      )
    })
    // The lanterns come after the city and hang in front of it. Their places leave the stretch
    // from 0.385 to 0.615 open, so the middle of the band stays free.
    return city(size, green, 16, [0.53, 0.4], 0.5, 0.06, 0.62) + lamps.join('')
  }),
  'world-knowledge': band(size =>
    still(
      size,
      'gold',
      [
        at(size, 0.43, 0.58, 0.3, pile(['#5b4a8b', '#a8435c', '#2e3a66', '#b98048'], 3)),
        at(size, 0.43, 0.385, 0.26, mushaf(false)),
        at(size, 0.545, 0.57, 0.3, inkwell()),
        at(size, 0.63, 0.56, 0.36, lantern()),
      ].join(''),
      ARCADE,
    ),
  ),
  'world-journey': band(size => {
    const { w, h } = size
    // One closed shape: down the left side, along the foot, and back up the right. It is 0.4% of
    // the width at the far end, about 5 units, and 12% at the foot, 144 units, which gives the
    // path its depth.
    const way = `M${w * 0.5} ${h * 0.47}C${w * 0.47} ${h * 0.5} ${w * 0.57} ${h * 0.52} ${w * 0.54} ${h * 0.6}S${w * 0.4} ${h * 0.72} ${w * 0.45} ${h}H${w * 0.57}C${w * 0.47} ${h * 0.78} ${w * 0.61} ${h * 0.7} ${w * 0.565} ${h * 0.57}C${w * 0.55} ${h * 0.51} ${w * 0.49} ${h * 0.5} ${w * 0.504} ${h * 0.47}Z`
    // Kept in a name because it is used twice: as the outline of the near hill, and to ask how
    // high that hill is where a palm stands.
    const crest = range(31, h * 0.56, 44, 420, 0.4)
    // Far to near, with mist between the ridges so that each one pales at its foot. The palms are
    // rooted 3 units below the crest and painted before its hill, which hides their lower ends.
    // The path comes last, over the hill.
    return [
      sky(size, [0, '#3a2a66'], [0.28, '#8a649f'], [0.46, '#f0b3a6'], [0.55, '#fbd9a8']),
      clouds(size, { from: -60, to: h * 0.48, lit: '#ffd3b8', shade: '#7a5596', strength: 0.8, seed: 15 }),
      sun(w * 0.503, h * 0.36, 20, '#fff6dc', '#ffd49a', 0.9),
      hills(size, range(2, h * 0.45, 90, 340, 0.5), '#c79aae'),
      mist(size, h * 0.47, 90, '#f6cbb4', 0.85),
      hills(size, range(3, h * 0.5, 50, 380, 0.4), '#9a74a0'),
      mist(size, h * 0.55, 70, '#d9a6b4', 0.7),
      ...[0.3, 0.325, 0.36, 0.66, 0.69].map((x, i) =>
        palm(w * x, crest(w * x) + 3, [130, 170, 105, 150, 110][i], '#4d376d', i % 2 ? 0.07 : -0.08, i + 3),
      ),
      hills(size, crest, down([0, '#71508a'], [1, '#33244f'])),
      soft(shape(way, down([0, '#ffe3bb'], [1, '#a97a98'])), 0.8),
    ].join('')
  }),

  'wg-box': square(432, size =>
    [
      rect(0, 0, 432, 432, slant([0, '#b3a3e6'], [0.5, '#8268a6'], [1, '#3f2f6c'])),
      glow(110, 70, 300, '#ffe3cc', 0.6),
      at(
        size,
        0.125,
        0.115,
        0.415,
        `<g transform="rotate(-6 170 170)">${dayTile(350, 212, 'maghrib')}${put(0, 232, countTile(165, 'fajr'))}${put(185, 232, countTile(165, 'isha'))}</g>`,
      ),
    ].join(''),
  ),
  'wg-home': {
    w: 480,
    h: 640,
    // Only the background follows size; all the rest is placed in units of 480 by 640 and must be
    // moved by hand if that changes. The wide tile fills 32 to 448, an equal margin on both sides.
    // The four upper apps form two columns and two rows: the last, i = 3, stands at 362, 444.
    draw: size =>
      [
        land(size, hour('fajr'), { seed: 52, light: [0.5, 0.02] }),
        figures(74, 42, 21, '5:02', 'font-weight="600"'),
        rect(392, 27, 40, 17, 'none', 'rx="5" stroke="#fff" stroke-width="2"') +
          rect(396, 31, 26, 9, '#fff', 'rx="2"'),
        put(32, 72, dayTile(416, 236, 'maghrib', '1:14')),
        put(32, 336, countTile(194, 'isha', '24')),
        ...['#8e7cc3', '#e08a9a', '#f2c48d', '#6f8fc9'].map((colour, i) =>
          app(256 + (i % 2) * 106, 340 + Math.floor(i / 2) * 104, 82, colour),
        ),
        ...['#5b4a8b', '#c4566e', '#3f8f6e', '#b98048'].map((colour, i) =>
          app(40 + i * 106, 556, 82, colour),
        ),
      ].join(''),
  },
  'wg-lock': {
    w: 480,
    h: 640,
    // The same day and count as on the home screen, drawn plainly in white. The time, the 1:14,
    // the part 0.66 and the 24 of 33 are written out again here, so a change there has to be
    // repeated. The ring uses sine across and minus cosine down, which also starts at the top and
    // runs clockwise.
    draw: size =>
      [
        land(size, hour('isha'), {
          seed: 15,
          light: [0.8, 0.53],
          rough: 0.3,
          palms: [
            [0.24, 0.22],
            [0.32, 0.29],
          ],
        }),
        figures(240, 216, 118, '5:02', 'font-weight="500"'),
        rect(62, 252, 220, 96, '#fff', 'opacity=".16" rx="24"'),
        line(arc(172, 330, 56, 1), '#fff', 3, 'opacity=".6" stroke-dasharray="1 8"') +
          line(arc(172, 330, 56, 0.66), '#fff', 5),
        figures(172, 329, 28, '1:14', 'font-weight="600"'),
        disc(366, 300, 48, '#fff', 'opacity=".16"'),
        draw(33, i =>
          disc(
            366 + Math.sin((i / 33) * 6.283) * 38,
            300 - Math.cos((i / 33) * 6.283) * 38,
            2.5,
            '#fff',
            i < 24 ? '' : 'opacity=".4"',
          ),
        ),
        figures(366, 311, 31, '24', 'font-weight="600"'),
      ].join(''),
  },
  'wq-d01': { w: 640, h: 1120, draw: size => land(size, hour('fajr'), { seed: 52, light: [0.5, 0.02] }) },

  'dz-sabah': band(size =>
    land(
      size,
      {
        ...hour('asr', false),
        sky: [
          [0, '#a99bd6'],
          [0.4, '#e0b4c4'],
          [0.66, '#fbd9b0'],
        ],
        haze: '#f3c9b8',
        near: '#7a5f9a',
      },
      {
        seed: 62,
        light: [0.51, 0.1],
        palms: [
          [0.42, 0.4],
          [0.45, 0.28],
        ],
      },
    ),
  ),
  'dz-masa': band(size => city(size, hour('maghrib'), 64, [0.57, 0.1], 0.5, 0.075, 0.7)),
  'dz-nawm': band(size =>
    [
      sky(size, [0, '#0f0d2e'], [0.6, '#2e3a66'], [1, '#5b4a8b']),
      stars(size, 420, 260, 5, 0.9),
      moon(600, 215, 80, -32),
      clouds(size, {
        from: 220,
        to: 640,
        lit: '#a9a2dc',
        shade: '#2b2a5c',
        cover: 0.6,
        seed: 8,
        grain: [0.004, 0.011],
      }),
    ].join(''),
  ),
  'dz-salah': band(size =>
    still(size, 'gold', at(size, 0.5, 0.84, 0.6, rug(RUG, 100)), { ...ARCADE, edge: 0.46, high: 0.43 }),
  ),

  'q-quran': square(256, size => still(size, 'dawn', at(size, 0.5, 0.44, 0.7, mushaf()))),
  'q-prophets': square(256, size => {
    // Drawn around its own origin, with y 0 as the waterline: the hull goes from -28 down to 22.
    // Each plank line is 6 units shorter at both ends than the one above, to follow the narrowing
    // hull.
    const ark = [
      shape('M-78-28H78C70 6 50 20 34 22H-34C-50 20-70 6-78-28Z', down([0, '#c98a6b'], [1, '#5d3348'])),
      draw(3, i => line(`M${-74 + i * 6} ${-16 + i * 11}H${74 - i * 6}`, '#4a2740', 1.2, 'opacity=".5"')),
      rect(-44, -54, 88, 26, down([0, '#e0a878'], [1, '#8b5a58'])),
      shape('M-54-52L-34-74H34L54-52Z', '#6b3f52'),
      shape('M-30-32V-46H-18V-32ZM-6-32V-46H6V-32ZM18-32V-46H30V-32Z', '#ffe0a8'),
    ].join('')
    // The sky is gathered into one string because it is handed to the water as an argument and not
    // painted here directly.
    const back = [
      sky(size, [0, '#3a3470'], [0.45, '#a87fae'], [0.68, '#f8c9a0']),
      clouds(size, {
        from: -20,
        to: 170,
        lit: '#ffd3b8',
        shade: '#5d4b86',
        strength: 0.9,
        seed: 5,
        grain: [0.008, 0.02],
      }),
      glow(128, 165, 130, '#ffe3b0', 0.8),
    ].join('')
    // The water begins at 172 and the ark is put at the same height, so the two numbers must move
    // together. The ark comes after the water, and the glitter after the ark, over the place below
    // its hull.
    return (
      water(
        size,
        172,
        back,
        [
          [0, '#7a5a8f', 0.3],
          [1, '#2a2259', 0.9],
        ],
        5,
      ) +
      put(128, 172, ark) +
      glitter(128, 196, 80, 56, '#ffe6c4')
    )
  }),
  'q-seerah': square(256, size => {
    // Neither stone has a lamp, so the windows of the dome and the minaret are painted flat in the
    // gap colour, without a halo, as suits a day scene.
    const green = { lit: '#8fd0a8', mid: '#3f8f6e', dark: '#1d5148', gap: '#ffe6b0' }
    const white = { lit: '#fff6e4', mid: '#e0cfd8', dark: '#9a86b4', gap: '#6b5a94', foot: '#cdbbd0' }
    // The minaret's foot is at 262, below the picture's edge, and the dome's at 214. The wall is
    // painted after them from 206 down and covers both, so they seem to rise from behind it.
    return [
      sky(size, [0, '#7f8fd0'], [0.6, '#d9cdea'], [1, '#fbe6d2']),
      clouds(size, {
        from: 0,
        to: 220,
        lit: '#ffffff',
        shade: '#b7b0dc',
        strength: 0.9,
        seed: 4,
        grain: [0.007, 0.016],
      }),
      put(206, 262, minaret(230, white, 'cairo', 0.05)),
      put(112, 214, dome(74, green, 'keel', 0.34)),
      rect(0, 206, 256, 50, down([0, white.lit], [1, white.mid])),
      rect(0, 212, 256, 2, white.dark, 'opacity=".4"'),
    ].join('')
  }),
  'q-sahaba': square(256, size => {
    // Used both as the filled tent and as the clip for its stripes, which run the full 256 across
    // and are trimmed to the cloth. The three poles start at its peaks, 84, 130 and 174, and the
    // ropes at its shoulders; move these along with it.
    const cloth = 'M14 216L46 172Q70 164 84 134Q112 168 130 138Q150 168 174 140Q190 166 212 176L242 216Z'
    return [
      sky(size, [0, '#141238'], [0.6, '#3b3a72'], [0.8, '#8a6498']),
      stars(size, 180, 130, 6, 1),
      hills(size, range(4, 180, 40, 220, 0.35), '#4a3f78'),
      palm(214, 200, 130, '#241b4c', -0.08, 2),
      glow(128, 196, 130, '#ffb66b', 0.6),
      line('M84 134V122M130 138V124M174 140V128', '#e6b27c', 3) +
        line('M46 172L4 214M212 176L252 212', '#e6b27c', 1, 'opacity=".7"'),
      shape(cloth, down([0, '#a8656c'], [1, '#4b2a4c'])),
      clip(
        cloth,
        draw(5, i =>
          line(`M0 ${172 + i * 10}Q128 ${160 + i * 11} 256 ${172 + i * 10}`, '#f2c48d', 1.6, 'opacity=".45"'),
        ),
      ),
      shape('M104 216Q118 190 130 170Q142 190 156 216Z', down([0, '#ffcf8a'], [1, '#fff0c4'])),
      hills(size, range(7, 222, 14, 260, 0.3), '#2a2152'),
    ].join('')
  }),
  'q-ibadat': square(256, size =>
    still(size, 'dusk', at(size, 0.5, 0.97, 0.84, rug(RUG, 104)), { edge: 0.58, high: 0.52, wide: 0.56 }),
  ),
  'q-baqarah': square(256, size => still(size, 'noon', at(size, 0.5, 0.93, 0.82, bound()))),
  'q-tf': square(256, ({ w, h }) => {
    // A frame and a smaller opening on the same floor line at 214. The difference leaves 8 units
    // of frame on each side and 12 above. What is inside may be larger than the opening, since the
    // clip trims it.
    const door = (x: number, inside: string) =>
      shape(archway(x, 214, 98, 172), '#8e76b4') + clip(archway(x, 214, 82, 160), inside)
    // Five upright joints, 19 apart from 146 to 222, so the middle one falls on 184, the axis of
    // the closed door.
    const boards = draw(5, i => line(`M${146 + i * 19} 40V214`, '#1d1442', 2, 'opacity=".5"'))
    // The open door's glow lies behind its frame. The light on the floor comes last: it starts as
    // wide as the opening, 31 to 113, and spreads to 6 and 138 at the lower edge while it fades.
    return [
      rect(0, 0, w, h, down([0, '#3a2c68'], [1, '#7a5f9f'])),
      rect(0, 214, w, 42, '#35265f'),
      glow(72, 150, 120, '#ffd08a', 0.7),
      door(
        184,
        rect(140, 40, 90, 180, down([0, '#5d3a5c'], [1, '#3a2048'])) +
          boards +
          line('M143 84H225M143 168H225', GOLD[2], 5) +
          disc(214, 130, 4.5, GOLD[1]),
      ),
      door(72, rect(30, 40, 90, 180, down([0, '#ffe0b0'], [1, '#fff8e2']))),
      shape('M31 214H113L138 256H6Z', down([0, '#fff0c8', 0.9], [1, '#ffd08a', 0.25])),
    ].join('')
  }),
  'empty-reminders': square(360, size =>
    still(size, 'dawn', at(size, 0.42, 0.86, 0.56, hourglass()) + at(size, 0.68, 0.84, 0.36, lantern())),
  ),
  'q-speed': square(256, size => still(size, 'dusk', at(size, 0.5, 0.93, 0.88, hourglass()))),
  'q-trophy': square(
    360,
    size =>
      rect(0, 0, 360, 360, round([0, '#8a68ac'], [1, '#2a1c55'])) +
      stars(size, 560, 60, 9, 1) +
      at(size, 0.5, 0.87, 0.86, cup()),
  ),
  'q-correct': mark('#3f8f6e', 'M46 70L62 86L92 53'),
  'q-wrong': mark('#c4566e', 'M52 52L84 84M84 52L52 84'),
}
