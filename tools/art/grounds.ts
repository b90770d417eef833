/**
 * The twenty grounds of the share pictures, as a story (`sn-`) and as a post (`sp-`). Words stand over the middle,
 * so each sky is plainly light or plainly dark there, and what there is to see keeps to the foot and the edges.
 */
import { readFileSync } from 'node:fs'
import { SITE } from '../../app/runtime/hosts'
import {
  aside,
  cypresses,
  ears,
  flowers,
  grass,
  lavender,
  palms,
  pines,
  rows,
  tree,
  wheat,
  wisps,
} from './landscape/growth'
import {
  bank,
  beach,
  cloudSea,
  dunes,
  field,
  hills,
  island,
  knoll,
  mountains,
  oasis,
  ranges,
} from './landscape/lands'
import { type Land, type Landscape, paint, type View } from './landscape/paint'
import { moon, stars } from './nature'
import { rise } from './noise'
import { down, glow, put, rect, type Scene, type Size, through } from './pen'

/**
 * One row of the scene table. `paint` takes the whole row as a `Landscape`; the fields added here
 * are read in this file instead, `stars` and `moon` when the layers are stacked in `scene`, `low`
 * when `grounds` picks the horizon of the post.
 */
interface Ground extends Landscape {
  /**
   * How many stars to scatter, from 60 at dusk to 2600 in the night sky. Left out or 0, no star
   * layer is drawn at all.
   */
  stars?: number
  /** A crescent so far from the middle, near the top. */
  moon?: number
  /** In a post the horizon lies lower, or the land or its glow would reach a long text's reference. */
  low?: boolean
}

/**
 * Wraps a land so that its surface swells along the `rows` pattern. The rest of the land is copied
 * unchanged, and the land passed in is not altered.
 */
const inRows = (land: Land): Land => ({
  ...land,
  // The root turns the pattern into rounded ridges, and the 0.02 keeps its slope finite where
  // `rows` gives 0: there the ground gains 0.2 × √0.02, about 0.03. The last factor takes the
  // ridges away with depth, between z 22 and z 30, so the far ground keeps the height of the
  // wrapped land.
  height: (x, z) => land.height(x, z) + 0.2 * Math.sqrt(rows(x, z) + 0.02) * (1 - rise(22, 30, z)),
})

/**
 * Leaf and trunk colours for `palms` in the daylight scenes: the oasis, the shore and the island.
 * The night and sunset scenes pass darker pairs of their own, so a change here leaves those
 * silhouettes alone. The tuple type matters, since a bare array literal would widen to `string[]`
 * and lose its length of two.
 */
const GREEN: [string, string] = ['#1c3c2c', '#94b858']
const BARK: [string, string] = ['#4c382c', '#c0a078']

// biome-ignore format: a table of scenes
const GROUNDS: Ground[] = [
  { // snowy peaks
    sky: { tints: ['#ffe6d2', '#f8dcdc', '#dcdcf2', '#bccdf0', '#8fb0e6'], sun: [0.7, 0.04, '#fff0d8', 0.6], clouds: ['#fff4ee', '#d0cdea', 0.5] },
    land: mountains(3.2, 26, 0.125, '#6f6a86', '#f4f4fc', 0.9), light: ['#ffe9dc', '#8fa0d8', 1, 0.42], sight: 150, mist: ['#eeeafa', 1, 0.1], low: true,
    growth: [pines('#2c5058', 20, 17_000, 0.22, aside)],
  },
  { // misty forest
    sky: { tints: ['#a4c4b8', '#7da69f', '#477575', '#244a52', '#12303c'], sun: [-0.25, 0.1, '#e8f0d0', 0.35], clouds: ['#6f9c98', '#2a5058', 0.5] },
    land: ranges(4, 0.085, 0.05, '#1f4038'), light: ['#cfe6c8', '#5f8c8c', -1, 0.6], sight: 34, mist: ['#b4d4cc', 0.8, 0.42], low: true,
    growth: [pines('#1c4238', 34, 80_000)],
  },
  { // above the clouds
    sky: { tints: ['#ffe9c4', '#ffdcc4', '#f4d2dc', '#d2c8ee', '#a4aee6'], sun: [0.24, 0.035, '#fff4d0', 0.95, 0.022], clouds: ['#fff0e0', '#dcc4e0', 0.5] },
    land: cloudSea(2), light: ['#fff0de', '#b8a4d8', 0.8, 0.45], sight: 50,
    growth: [wisps],
  },
  { // ears of wheat
    sky: { tints: ['#f8c070', '#d88c4c', '#8c5240', '#4c3038', '#281c2c'], sun: [0.02, 0.012, '#ffd890', 0.9, 0.026], clouds: ['#c8845a', '#482c38', 0.5] },
    land: field(30, '#c89048', hills(2, 0.6, '#705040', '#805838')), light: ['#f0b070', '#70484a', 0.4, 0.3], sight: 26, low: true,
    growth: [ears('#ffd488', '#502c1c')],
  },
  { // misty hills
    sky: { tints: ['#fdeadc', '#f8e0dc', '#ecdcea', '#dcd6ee', '#c0c2e8'], sun: [-0.26, 0.11, '#fff6e4', 0.8, 0.02], clouds: ['#fff4ee', '#d8cee6', 0.42] },
    land: ranges(9, 0.085, 0.07, '#605c94'), light: ['#c8b4d4', '#9c98cc', -1, 0.4], sight: 24, mist: ['#f4e4ec', 0.6, 0.16],
  },
  { // the tree on the hill
    sky: { tints: ['#f8cc9c', '#b4a0a4', '#50709c', '#26407c', '#121c4c'], sun: [-0.3, 0, '#ffd0a0', 0.6], clouds: ['#8c94b8', '#283c74', 0.42] },
    land: knoll(0.22, hills(5, 1, '#48704c', '#5c8050')), light: ['#c8a890', '#3c5080', -1, 0.25], sight: 44, stars: 150, moon: -0.24, low: true,
    growth: [grass('#587c50', 0.05, 7), tree(0.22, 0.185, '#406048')],
  },
  { // the meadow
    sky: { tints: ['#f6f6e8', '#e4f0f0', '#cce4f4', '#aed2f2', '#78b0ea'], sun: [-0.7, 0.3, '#fffbe8', 0.4], clouds: ['#ffffff', '#c4d4ea', 0.66] },
    land: field(15, '#86b050', mountains(7.7, 44, 0.075, '#7c8c98', '#58885c', 4.6)), light: ['#fff8dc', '#7898ac', -1, 0.8], sight: 90,
    growth: [grass('#98c456', 0.085, 15, 260_000), flowers('#ffffff', '#ffd84c', '#ffffff', '#f090b4')],
  },
  { // the field of wheat
    sky: { tints: ['#fff0c4', '#fdecd0', '#eeeadc', '#cfe0e4', '#98c0dc'], sun: [0.3, 0.09, '#fff6d0', 0.8], clouds: ['#fffaee', '#d4d0d4', 0.68] },
    land: field(24, '#e6b85c', hills(8, 1.1, '#88985c', '#b8a860')), light: ['#fff4d4', '#a0806c', 1, 0.7], sight: 70,
    growth: [cypresses(27, 44), wheat('#ffd470', 22)],
  },
  { // the oasis
    sky: { tints: ['#fdecd0', '#f6ecd8', '#dcece4', '#bce0e0', '#84c4d4'], sun: [0.7, 0.2, '#fff8e0', 0.5], clouds: ['#fffcf4', '#d0e0e0', 0.4] },
    land: oasis(-0.03, 5.6, dunes(1.3, 0.12, '#f8c890')), light: ['#fff8e4', '#d0a8ac', 1, 0.7], sight: 70, water: ['#38b0b8', 0.012],
    growth: [grass('#6c9848', 0.1, 9, 120_000, spot => spot.y < 0.045), palms(GREEN, BARK, [-0.2, 8, 0.17, 0.08], [0.21, 8, 0.14, -0.06], [-0.29, 7.6, 0.24, 0.04], [0.3, 7.4, 0.22, -0.1], [-0.37, 7, 0.29, -0.07], [0.38, 6.8, 0.27, 0.06])],
  },
  { // the hills
    sky: { tints: ['#fff2cc', '#fcf0d4', '#eef0dc', '#dae8dc', '#b0d0d4'], sun: [-0.3, 0.1, '#fffad8', 0.9], clouds: ['#fffcec', '#d4dcd4', 0.52] },
    land: hills(3.4, 1.25, '#5c9848', '#b8c858'), light: ['#fff6c8', '#4c7c8c', -1, 0.3], sight: 44, mist: ['#f8f4d8', 0.4, 0.05],
    growth: [cypresses(7, 30)],
  },
  { // mountains at sunset
    sky: { tints: ['#ffb070', '#e8786c', '#8c4478', '#48306c', '#201c4c'], sun: [0.2, 0.085, '#ffc888', 0.75, 0.022], clouds: ['#e8807c', '#4c2c68', 0.58] },
    land: ranges(14, 0.1, 0.17, '#382450'), light: ['#c87078', '#68509c', 1, 0.25], sight: 52, mist: ['#b05880', 0.8, 0.07], low: true,
  },
  { // lavender
    sky: { tints: ['#ffc8a0', '#e094a8', '#8c5ca4', '#503c88', '#2c2460'], sun: [0.06, 0.03, '#ffd8b0', 0.8, 0.02], clouds: ['#e098bc', '#54408c', 0.54] },
    land: inRows(field(28, '#48346c', hills(6, 0.9, '#483c68', '#584470'))), light: ['#ffd8e0', '#6858a0', 0.3, 0.6], sight: 60, low: true,
    growth: [lavender(28)],
  },
  { // stars over the oasis
    sky: { tints: ['#7c88b0', '#46608c', '#1e3868', '#101e48', '#080e28'], sun: [0.1, 0, '#f0d0b0', 0.3] },
    land: oasis(0.04, 5.8, dunes(4.6, 0.115, '#d0b8a8')), light: ['#7c8cc0', '#242c58', -1, 0.4], sight: 80, water: ['#10244c', 0.008], stars: 1300, moon: 0.25,
    growth: [grass('#486058', 0.11, 9, 120_000, spot => spot.y < 0.045), palms(['#080e24', '#1c2c50'], ['#080e24', '#1c2c50'], [-0.24, 7.8, 0.19, 0.08], [0.27, 8, 0.2, 0.07], [-0.33, 7, 0.28, -0.06], [0.36, 7.2, 0.3, -0.08])],
  },
  { // the palm on the shore
    sky: { tints: ['#fdf4e4', '#e8f4f0', '#cdeaf2', '#acdaf0', '#70bce8'], sun: [-0.7, 0.3, '#ffffff', 0.4], clouds: ['#ffffff', '#c4dcec', 0.6] },
    land: beach(), light: ['#fffaec', '#c0c0d0', -1, 1], sight: 120, water: ['#1490b8', 0.03, '#58e0d0'],
    growth: [palms(GREEN, BARK, [0.34, 4.1, 0.35, -0.12])],
  },
  { // the mountain lake
    sky: { tints: ['#b8a8bc', '#7c8cb4', '#44649c', '#24407c', '#122454'], sun: [-0.7, 0, '#ffc8a8', 0.4], clouds: ['#b098b8', '#2c447c', 0.48] },
    land: mountains(11.4, 24, 0.095, '#70687c', '#24403c', 1.9), light: ['#ffc0a0', '#5870ac', -1, 0.34], sight: 170, mist: ['#8498c0', 0.3, 0.03], water: ['#10305c', 0.006], stars: 60, low: true,
  },
  { // dunes at sunset
    sky: { tints: ['#ffbc74', '#e0805c', '#8c4458', '#502c50', '#281c3c'], sun: [-0.24, 0.055, '#ffd090', 0.85, 0.024], clouds: ['#d8785c', '#502c4c', 0.46] },
    land: dunes(7.15, 0.125, '#f8b078'), light: ['#f8a878', '#643858', -1, 0.17], sight: 70,
  },
  { // the island
    sky: { tints: ['#ffe8d0', '#fce0d8', '#e8e0e8', '#c8e0ea', '#94c8dc'], sun: [-0.28, 0.07, '#fff4d8', 0.85, 0.02], clouds: ['#fff6ee', '#d4d0e0', 0.58] },
    land: island(0.14, 11), light: ['#fff0d8', '#7890a8', -1, 0.55], sight: 90, water: ['#3ca0b4', 0.016, '#78dcd0'],
    growth: [palms(GREEN, BARK, [-0.03, 10, 0.085, -0.16], [0.01, 9.8, 0.11, -0.05], [0.28, 9.8, 0.1, 0.12], [0.32, 10, 0.075, 0.18])],
  },
  { // palms at sunset
    sky: { tints: ['#ffac58', '#e86848', '#902c4c', '#4c1c44', '#200f30'], sun: [0.02, 0.038, '#ffc070', 0.9, 0.03], clouds: ['#e86050', '#481838', 0.62] },
    land: bank(mountains(5, 70, 0.012, '#301830', '#301830')), light: ['#703040', '#402040', 0.2, 0.3], sight: 190, water: ['#381438', 0.024],
    growth: [grass('#402030', 0.13, 6, 60_000), palms(['#180a1c', '#381428'], ['#180a1c', '#381428'], [-0.32, 3.9, 0.29, 0.2], [0.33, 3.9, 0.31, -0.2], [-0.39, 4, 0.44, -0.03], [0.4, 4, 0.46, 0.02])],
  },
  { // the night sky
    sky: { tints: ['#6c5c90', '#3c3c78', '#1c2050', '#101438', '#080a20'], sun: [0.2, 0, '#e0a890', 0.4], milkyWay: true },
    land: mountains(17.3, 30, 0.07, '#484868', '#60688c', 2.4), light: ['#8488c0', '#282c5c', -1, 0.4], sight: 150, mist: ['#4c5088', 0.8, 0.09], stars: 2600,
    growth: [pines('#0c1024', 20, 17_000, 0.24, aside)],
  },
  { // the light
    sky: { tints: ['#fff0cc', '#fce0a8', '#f2cc98', '#e4b88c', '#b88c78'], sun: [0.14, 1.1, '#fffbe8', 1], clouds: ['#fff0d0', '#b89488', 0.74], rays: 0.85 },
    land: ranges(21, 0.06, 0.06, '#8c6448'), light: ['#ffe0a8', '#a88078', 0.5, 0.8], sight: 26, mist: ['#ffecc4', 0.5, 0.12],
  },
]

/** Stars all but fade where the words stand: among letters they would be read as dots. */
function starry({ w, h, horizon }: View, count: number, seed: number) {
  // A mask from top to bottom: white shows the stars in full, #1c1c1c lets through about a ninth
  // (28 of 255). In a story 2304 high the stars dim from 276 down to 530 and stay faint until
  // 1613.
  const quiet = down([0.12, '#fff'], [0.23, '#1c1c1c'], [0.7, '#1c1c1c'], [0.74, '#fff'])
  // The stars stop short of the horizon by 0.13 of the width, because this layer goes over the
  // finished landscape and would otherwise dot the mountains. In a story the horizon is at 1797,
  // so they end near 1629. Their size follows the width: 1.13 for a story, 0.94 for a post.
  return through(quiet, { w, h }, stars({ w, h }, horizon - w * 0.13, count, seed, w / 1150))
}

/**
 * Puts the picture into the markup as base64, so that nothing has to be loaded when the scene is
 * rendered. The path is relative to the working directory, so the script must be started from the
 * folder that holds `app`; a missing file throws.
 */
const png = (file: string, x: number, y: number, width: number, height: number) =>
  `<image x="${x}" y="${y}" width="${width}" height="${height}" href="data:image/png;base64,${readFileSync(`app/public/brand/${file}.png`, 'base64')}"/>`

/** The drop and the wordmark at the foot: violet on light ground, else in ivory over a shade. */
function marks({ w, h, pen }: View) {
  // The height on which the lockup's origin rests, near the foot: 2207 in a story, 1293 in a post.
  // The patch measured next is centred on the same line.
  const y = h * 0.958
  // Reads back the painted ground just where the lockup will stand, a patch 16% of the width by
  // 4%. The canvas holds the landscape alone, so stars, moon and shade have no part in the
  // measurement.
  const { data } = pen.getImageData(w * 0.42, y - w * 0.02, w * 0.16, w * 0.04)
  // Pixels come as four numbers in the order red, green, blue, alpha, so index 1 picks green and 2
  // picks blue. Dividing by a quarter of the length gives the mean per pixel, from 0 to 255.
  const [green, blue] = [1, 2].map(
    of => data.reduce((sum, part, i) => sum + (i % 4 === of ? part : 0), 0) / (data.length / 4),
  )
  // Both limits must be passed. A golden ground like #e6b85c has green 184 but blue 92, so it
  // counts as dark and gets the light marks with their shade, although it is fairly bright.
  const pale = green > 165 && blue > 115
  // The address is shown without its scheme. Its position is in the lockup's own units, centred on
  // x 0, and is scaled together with the two images.
  const link = `<text y="52" text-anchor="middle" font-family="Plex" font-size="17" fill="${pale ? '#2e2240' : '#f7f6f2'}" opacity=".8">${SITE.replace(/^https?:\/\//, '')}</text>`
  // Wordmark and mark are laid out round a common origin, so that one `put` can place and scale
  // them. Their boxes overlap between x 34 and 44, with the mark on top. The wordmark has a light
  // variant; the mark is the same on both grounds.
  const lockup =
    png(pale ? 'wordmark' : 'wordmark-light', -92, -38, 136, 72) + png('mark', 34, -24, 37, 46) + link
  // A strip along the foot, clear at its top and 30% dark at the bottom edge. It is used on
  // grounds that are not pale, together with a glow whose strength grows with the measured green:
  // the brighter the ground, the more it has to be darkened to carry ivory. Both go beneath the
  // lockup.
  const shade = rect(0, h - w * 0.24, w, w * 0.24, down([0, '#120c24', 0], [1, '#120c24', 0.3]))
  return (
    (pale ? '' : shade + glow(w / 2, h, w * 0.9, '#120c24', 0.6 * rise(70, 160, green), w * 0.3)) +
    put(w / 2, y, lockup, w / 1300)
  )
}

/**
 * Describes a picture without painting it: the costly work waits until `draw` is called. `horizon`
 * is a share of the height, and `seed` goes to both the landscape and the stars, so the two stay
 * tied to the same row.
 */
function scene(ground: Ground, seed: number, size: Size, horizon: number): Scene {
  return {
    ...size,
    quality: 80,
    grain: 0.03,
    // Stacks the layers from back to front: landscape, stars, moon, marks. The moon's offset
    // counts from the middle, so 0.25 puts it at three quarters of the width. An offset of exactly
    // 0 reads as no moon, so a centred one would need a different test.
    draw({ w, h }) {
      // The horizon is rounded to a whole pixel row: 2304 × 0.78 = 1797.12 becomes 1797. The
      // canvas is painted at the outer `size` but shown at the `w` and `h` given to `draw`, so the
      // two must agree or the picture is stretched.
      const view = paint(ground, size, Math.round(h * horizon), seed)
      return [
        `<image width="${w}" height="${h}" href="${view.pen.canvas.toDataURL('image/png')}"/>`,
        ground.stars ? starry(view, ground.stars, seed) : '',
        ground.moon
          ? moon((ground.moon + 0.5) * w, h * 0.125, w * 0.028, -38, '#fff3d8', ground.sky.tints[4])
          : '',
        marks(view),
      ].join('')
    },
  }
}

/** A story's picture is also a wallpaper, 2532 high: it is drawn larger than a story needs. */
export const grounds: Record<string, Scene> = Object.fromEntries(
  GROUNDS.flatMap((ground, i) => {
    // Number and seed both come from the place in the table. A row put in the middle renames the
    // scenes after it and changes their random shapes too, so new scenes belong at the end.
    const n = String(i + 1).padStart(2, '0')
    // Story and post share ground and seed but are painted separately for their own shape, not
    // cropped from one another. In a post 1350 high, `low` moves the horizon from 1080 down to
    // 1134.
    return [
      [`sn-${n}`, scene(ground, i + 1, { w: 1296, h: 2304 }, 0.78)],
      [`sp-${n}`, scene(ground, i + 1, { w: 1080, h: 1350 }, ground.low ? 0.84 : 0.8)],
    ]
  }),
)
