/** The five hours of the sky: as a city by the water, as open land, and as a full screen. */
import { mosque, type Stone, town } from './buildings'
import { clouds, glitter, hills, mist, moon, palm, range, sky, stars, sun, water } from './nature'
import { glow, mix, put, type Scene, type Size, type Stop } from './pen'

interface Hour {
  sky: Stop[]
  cloud: [lit: string, shade: string, strength: number]
  haze: string
  /** The darkest shape in front. */
  near: string
  stone: Stone
  water: Stop[]
  /** Sun or moon and its light; x and height above the horizon in parts of the picture. */
  light: (x: number, y: number, r: number) => string
  spark: string
  stars?: number
}

const HOURS: Record<string, Hour> = {
  fajr: {
    sky: [
      [0, '#1b1642'],
      [0.35, '#332c66'],
      [0.58, '#5a4a8b'],
      [0.72, '#94699a'],
      [0.8, '#cf8f9c'],
    ],
    cloud: ['#b58bb4', '#463a78', 0.5],
    haze: '#8a6a9c',
    near: '#17113a',
    stone: { lit: '#5d4a86', mid: '#43366e', dark: '#2b2354', gap: '#f6cf9a', lamp: 0.5, foot: '#7b5f94' },
    water: [
      [0, '#3a2f6b', 0.25],
      [1, '#17123a', 0.85],
    ],
    light: (x, y, r) => glow(x, y, r * 22, '#f2b79a', 0.55, r * 8),
    spark: '#f2c9b0',
    stars: 130,
  },
  dhuhr: {
    sky: [
      [0, '#b9c3ea'],
      [0.4, '#d3d6f1'],
      [0.7, '#efeaf4'],
      [0.8, '#fbf1e4'],
    ],
    cloud: ['#ffffff', '#cfcbe8', 0.95],
    haze: '#efe9f2',
    near: '#a79cc6',
    stone: { lit: '#fffaf0', mid: '#efe6e6', dark: '#c3b7d6', gap: '#a79cc6', foot: '#f3ecee' },
    water: [
      [0, '#dfe0f4', 0.35],
      [1, '#c2c9ea', 0.7],
    ],
    light: (x, y, r) => sun(x, y, r, '#fffdf4', '#fff6dc', 0.9),
    spark: '#ffffff',
  },
  asr: {
    sky: [
      [0, '#e9c9bf'],
      [0.4, '#f5d8bd'],
      [0.7, '#fbe3bd'],
      [0.8, '#fdecc9'],
    ],
    cloud: ['#fff3d8', '#e2b5a4', 0.8],
    haze: '#f8dcb6',
    near: '#b98a72',
    stone: { lit: '#ffeccb', mid: '#eac6a0', dark: '#c79a86', gap: '#b5836c', foot: '#f3d5ae' },
    water: [
      [0, '#f6d9b4', 0.3],
      [1, '#dfb49c', 0.65],
    ],
    light: (x, y, r) => sun(x, y, r, '#fffbea', '#ffe9b0', 1),
    spark: '#fffaf0',
  },
  maghrib: {
    sky: [
      [0, '#2b1f4e'],
      [0.32, '#533468'],
      [0.56, '#8d4a72'],
      [0.72, '#c9646b'],
      [0.8, '#f0a070'],
    ],
    cloud: ['#f0917c', '#5d3567', 0.75],
    haze: '#a9566d',
    near: '#24133a',
    stone: { lit: '#7d3f62', mid: '#57305a', dark: '#351f48', gap: '#ffcf94', lamp: 0.5, foot: '#8d4867' },
    water: [
      [0, '#5d2f5c', 0.25],
      [1, '#25143d', 0.85],
    ],
    light: (x, y, r) => sun(x, y, r, '#ffe3ae', '#ff9d62', 0.8),
    spark: '#ffc793',
  },
  isha: {
    sky: [
      [0, '#0f0d2e'],
      [0.4, '#1d1b4a'],
      [0.68, '#2e3a66'],
      [0.8, '#4a4a7c'],
    ],
    cloud: ['#5b5f98', '#1d1b48', 0.4],
    haze: '#3d4174',
    near: '#0c0a26',
    stone: { lit: '#46467c', mid: '#2c2c5c', dark: '#191840', gap: '#ffd28c', lamp: 0.75, foot: '#3c3f70' },
    water: [
      [0, '#1d1b4a', 0.2],
      [1, '#0d0b2a', 0.85],
    ],
    light: (x, y, r) => moon(x, y, r * 0.9),
    spark: '#e9dfd0',
    stars: 320,
  },
}

/** A stone as it looks through so much air. */
const faded = (stone: Stone, haze: string, t: number): Stone => ({
  ...stone,
  lit: mix(stone.lit, haze, t),
  mid: mix(stone.mid, haze, t),
  dark: mix(stone.dark, haze, t),
  gap: mix(stone.gap, haze, t * (stone.lamp ? 0.4 : 1)),
  foot: haze,
})

function above(size: Size, hour: Hour, horizon: number, seed: number) {
  const [lit, shade, strength] = hour.cloud
  return [
    sky(size, ...hour.sky),
    hour.stars ? stars(size, horizon * 0.85, hour.stars, seed, size.w / 1500) : '',
    clouds(size, {
      from: -horizon * 0.3,
      to: horizon * 0.85,
      lit,
      shade,
      strength: strength * 0.8,
      seed,
      grain: [0.0013, 0.005],
      cover: 0.46,
    }),
    clouds(size, {
      from: horizon * 0.45,
      to: horizon * 1.05,
      lit,
      shade,
      strength,
      seed: seed + 9,
      grain: [0.0016, 0.013],
      cover: 0.47,
    }),
  ].join('')
}

/** A mosque and its town across the water. */
function city(size: Size, hour: Hour, seed: number, lightAt: [x: number, up: number]) {
  const { w, h } = size
  const y = h * 0.77
  const u = h * 0.072
  const far = faded(hour.stone, hour.haze, 0.6)
  const behind = [
    above(size, hour, y, seed),
    hour.light(w * lightAt[0], y - h * lightAt[1], h * 0.035),
    hills(size, range(seed + 2, y - h * 0.07, h * 0.13, w * 0.3, 0.5), mix(hour.near, hour.haze, 0.78)),
    mist(size, y - h * 0.02, h * 0.16, hour.haze, 0.8, seed),
    put(-20, y + 2, town(w + 40, h * 0.05, far, seed + 3, 0.07)),
    mist(size, y, h * 0.12, hour.haze, 0.7, seed + 1),
    put(w * 0.44, y + 2, mosque(u, hour.stone, seed % 2 ? 'cairo' : 'slim', seed % 2 ? 'keel' : 'round')),
    put(w * 0.25, y + 2, town(w * 0.4, h * 0.045, faded(hour.stone, hour.haze, 0.2), seed + 5, 0)),
  ].join('')
  return (
    water(size, y, behind, hour.water, h * 0.02, seed) +
    glitter(w * lightAt[0], y + 2, h * 0.14, h * 0.22, hour.spark, seed)
  )
}

/** Open land with palms. */
function land(size: Size, hour: Hour, seed: number, lightAt: [x: number, up: number]) {
  const { w, h } = size
  const y = h * 0.72
  const layer = (t: number) => mix(hour.near, hour.haze, t)
  const front = range(seed + 4, h * 0.86, h * 0.1, w * 0.5, 0.3)
  const palms = [0.3, 0.335, 0.36, 0.42].map((x, i) =>
    palm(
      w * x,
      front(w * x) + 4,
      h * [0.34, 0.42, 0.28, 0.2][i],
      layer(0.12),
      [-0.09, 0.06, 0.12, -0.05][i],
      i + seed,
    ),
  )
  return [
    above(size, hour, y, seed),
    hour.light(w * lightAt[0], y - h * lightAt[1], h * 0.04),
    hills(size, range(seed, y - h * 0.06, h * 0.24, w * 0.32, 0.5), layer(0.8)),
    mist(size, y - h * 0.02, h * 0.18, hour.haze, 0.8, seed),
    hills(size, range(seed + 1, y, h * 0.16, w * 0.36, 0.46), layer(0.6)),
    mist(size, y + h * 0.06, h * 0.16, hour.haze, 0.8, seed + 1),
    hills(size, range(seed + 2, y + h * 0.07, h * 0.12, w * 0.4, 0.4), layer(0.38)),
    mist(size, y + h * 0.13, h * 0.12, hour.haze, 0.5, seed + 2),
    ...palms,
    hills(size, front, layer(0.12)),
  ].join('')
}

/** By day a full screen is deeper than a card: white words stand in its middle. */
const DEEP: Record<string, Partial<Hour>> = {
  dhuhr: {
    sky: [
      [0, '#27366f'],
      [0.4, '#3f4f92'],
      [0.65, '#6470ad'],
      [0.78, '#9a9cc8'],
    ],
    cloud: ['#b9bede', '#5c69a8', 0.6],
    haze: '#8f94c4',
    near: '#2b2f63',
    stone: { lit: '#f3ecea', mid: '#c9c3dd', dark: '#8784b5', gap: '#4d5190', foot: '#9fa0cb' },
    water: [
      [0, '#5863a2', 0.35],
      [1, '#263368', 0.85],
    ],
  },
  asr: {
    sky: [
      [0, '#4b3a63'],
      [0.35, '#77507a'],
      [0.6, '#ab6f76'],
      [0.78, '#e0a377'],
    ],
    cloud: ['#e5a983', '#74506f', 0.65],
    haze: '#b57a74',
    near: '#3b2747',
    stone: { lit: '#f0b988', mid: '#b9786f', dark: '#70495f', gap: '#4e3450', foot: '#b87d74' },
    water: [
      [0, '#8e5d6c', 0.3],
      [1, '#3d2849', 0.85],
    ],
  },
}

/** A full screen: the mosque on one side, palms on the other, quiet in the middle. */
function screen(size: Size, hour: Hour, seed: number, up: number) {
  const { w, h } = size
  const y = h * 0.8
  const behind = [
    above(size, hour, y, seed),
    hour.light(w * 0.76, y - h * up, h * 0.022),
    hills(size, range(seed + 2, y - h * 0.05, h * 0.12, w * 0.25, 0.5), mix(hour.near, hour.haze, 0.8)),
    mist(size, y - h * 0.02, h * 0.12, hour.haze, 0.8, seed),
    hills(size, range(seed + 7, y - h * 0.01, h * 0.07, w * 0.3, 0.5), mix(hour.near, hour.haze, 0.62)),
    put(-20, y + 2, town(w + 40, h * 0.026, faded(hour.stone, hour.haze, 0.6), seed + 3, 0.05)),
    mist(size, y, h * 0.08, hour.haze, 0.8, seed + 1),
    put(
      w * 0.16,
      y + 3,
      mosque(h * 0.058, hour.stone, seed % 2 ? 'cairo' : 'slim', seed % 2 ? 'keel' : 'round'),
    ),
    put(-30, y + 3, town(w * 0.36, h * 0.036, faded(hour.stone, hour.haze, 0.15), seed + 5, 0)),
  ].join('')
  const bank = range(seed + 4, h * 1.0, h * 0.05, w * 0.3, 0.35)
  const shore = (x: number) => bank(x) - Math.max(0, x / w - 0.62) ** 1.5 * h * 0.42
  const palms = [0.845, 0.895, 0.94].map((x, i) =>
    palm(w * x, shore(w * x) + 6, h * [0.3, 0.42, 0.34][i], hour.near, [-0.1, -0.05, 0.09][i], i + seed),
  )
  return [
    water(size, y, behind, hour.water, h * 0.012, seed),
    glitter(w * 0.76, y + 3, h * 0.1, h * 0.16, hour.spark, seed),
    ...palms,
    hills(size, shore, hour.near),
  ].join('')
}

const LIGHT: Record<string, [x: number, up: number]> = {
  fajr: [0.56, 0],
  dhuhr: [0.66, 0.62],
  asr: [0.62, 0.3],
  maghrib: [0.6, 0.05],
  isha: [0.62, 0.5],
}

export const hours: Record<string, Scene> = Object.fromEntries(
  Object.entries(HOURS).flatMap(([name, hour], i): [string, Scene][] => [
    [`sky-${name}`, { w: 1536, h: 576, draw: size => land(size, hour, i + 11, LIGHT[name]) }],
    [`prayer-${name}`, { w: 1536, h: 576, draw: size => city(size, hour, i + 1, LIGHT[name]) }],
    [
      `wsky-${name}`,
      { w: 800, h: 800, draw: size => city(size, { ...hour, ...DEEP[name] }, i + 31, LIGHT[name]) },
    ],
    [
      `bg/${name}`,
      {
        w: 2560,
        h: 1600,
        quality: 80,
        draw: size => screen(size, { ...hour, ...DEEP[name] }, i + 21, LIGHT[name][1]),
      },
    ],
  ]),
)
