/** The adhkar's groups. A banner shows the middle half of the height, so that is where things stand. */
import { arcade, dome, minaret, type Stone, town } from './buildings'
import { city, type Hour, hour, land } from './hours'
import { clouds, glitter, hills, mist, moon, palm, range, sky, stars, sun, water } from './nature'
import {
  across,
  ball,
  chance,
  clip,
  down,
  draw,
  glow,
  line,
  mix,
  put,
  rect,
  type Scene,
  type Size,
  type Stop,
  shape,
  soft,
  through,
} from './pen'
import { archway, lantern, room, star8 } from './things'

const band = (draw: Scene['draw']): Scene => ({ w: 1200, h: 320, draw })

const skyOf = (top: string, middle: string, low: string): Stop[] => [
  [0, top],
  [0.38, middle],
  [0.66, low],
]

const bird = (x: number, y: number, size: number, colour: string) =>
  put(x, y, shape('M-10-3Q-4-7 0 0Q4-8 11-5Q4-4 0 3Q-4-3-10-3Z', colour), size)

const ring = (x: number, y: number, rx: number, ry: number, colour: string, width: number, opacity: number) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="none" stroke="${colour}" stroke-width="${width}" opacity="${opacity}"/>`

/** First light on a lake, and birds setting out. */
function waking(size: Size) {
  const dawn = {
    ...hour('fajr'),
    sky: skyOf('#3f4a8f', '#a58bbd', '#ffcfa8'),
    haze: '#d3a3b4',
    near: '#352c63',
    stars: 0,
    light: (x: number, y: number) => sun(x, y, 24, '#fff6dc', '#ffc48f', 1),
  }
  const flock = [
    [668, 128, 1.5],
    [706, 110, 1.15],
    [730, 138, 1],
    [764, 116, 0.8],
    [792, 131, 0.65],
  ]
  return (
    land(size, dawn, { seed: 11, light: [0.5, 0.13], lake: true }) +
    flock.map(([x, y, scale]) => bird(x, y, scale, '#43356f')).join('')
  )
}

/** A boat on a dark sea, where the clouds open. */
function distress(size: Size) {
  const boat = [
    shape('M-36-9H40Q30 4 18 4H-22Q-32 2-36-9Z', '#1d1b42'),
    shape('M-30-14Q-8-58 26-78Q14-44 22-14Z', across([0, '#c9b6c6'], [1, '#fff3dc'])),
    line('M2-9V-52M-34-12L28-81', '#1d1b42', 1.6),
  ].join('')
  const behind = [
    sky(size, ...skyOf('#171a40', '#38437a', '#8b8fb8')),
    glow(620, 96, 330, '#ffe9c0', 0.95, 170),
    clouds(size, {
      from: -110,
      to: 170,
      lit: '#9a9bc8',
      shade: '#171a40',
      cover: 0.6,
      seed: 14,
      grain: [0.004, 0.012],
    }),
    glow(620, 92, 120, '#fff3d8', 0.9, 50),
    soft(
      draw(5, i =>
        shape(
          `M${596 + i * 11} 88h7L${500 + i * 62} 210h-34Z`,
          down([0, '#fff3d8', 0.6], [1, '#fff3d8', 0.12]),
        ),
      ),
      4,
    ),
  ].join('')
  return [
    water(
      size,
      200,
      behind,
      [
        [0, '#2c3670', 0.5],
        [1, '#12153a', 0.9],
      ],
      7,
    ),
    glitter(610, 202, 130, 110, '#ffeccb'),
    glow(596, 226, 60, '#12153a', 0.9, 9),
    put(594, 218, boat),
  ].join('')
}

/** One drop over still water. */
function forgiveness(size: Size) {
  const drop = 'M0-42C8-24 24-8 24 10A24 24 0 0 1-24 10C-24-8-8-24 0-42Z'
  return [
    sky(size, [0, '#8fb9cf'], [0.36, '#d9e6e0'], [0.52, '#79b0ba'], [1, '#22527a']),
    mist(size, 120, 120, '#f3eee4', 0.7),
    glow(600, 150, 380, '#fff3dc', 0.6, 150),
    soft(
      draw(8, i =>
        ring(600, 214 + i * 2, 26 + i ** 1.6 * 21, 4 + i ** 1.5 * 3.6, '#1f5573', 5, 0.42 - i * 0.04),
      ),
      2,
    ),
    soft(
      draw(8, i =>
        ring(600, 211 + i * 2, 26 + i ** 1.6 * 21, 4 + i ** 1.5 * 3.6, '#ffffff', 2.4, 0.9 - i * 0.1),
      ),
      0.7,
    ),
    put(
      600,
      146,
      shape(drop, ball([0, '#ffffff'], [0.45, '#9fd2dc'], [1, '#2f6f94'])) +
        glow(4, 22, 16, '#ffffff', 0.8, 9) +
        line('M-15 10Q-16-2-8-14', '#ffffff', 3, 'opacity=".85"'),
    ),
  ].join('')
}

/** The green dome by night. */
function blessings(size: Size) {
  const white: Stone = { lit: '#fff0cf', mid: '#c9b2a8', dark: '#6a5f86', gap: '#ffd28c', lamp: 0.7 }
  const green: Stone = { lit: '#6fd0a0', mid: '#23835f', dark: '#11473f', gap: '#0d3530' }
  return [
    sky(size, [0, '#12173f'], [0.5, '#27406b'], [0.85, '#6b7a94']),
    stars(size, 230, 170, 7, 0.8),
    moon(790, 118, 15),
    glow(600, 230, 420, '#ffdca4', 0.55, 170),
    put(420, 270, minaret(150, white, 'slim', 0.03)),
    put(850, 270, minaret(124, white, 'slim', 0.03)),
    put(672, 262, minaret(188, white, 'cairo', 0.042)),
    put(506, 236, dome(24, white, 'round', 0.4)),
    put(590, 226, rect(-46, 0, 92, 30, white.mid) + dome(44, green, 'keel', 0.4)),
    put(600, 322, arcade(1240, 88, white, 22)),
    rect(0, 230, size.w, 90, down([0, '#12173f', 0], [1, '#12173f', 0.6])),
    draw(8, i =>
      palm(
        [60, 150, 260, 330, 930, 1000, 1090, 1160][i],
        324,
        150 + ((i * 37) % 50),
        '#10203a',
        i % 2 ? 0.07 : -0.06,
        i,
      ),
    ),
  ].join('')
}

/** A grove of palms, row behind row. */
function grove(size: Size) {
  const random = chance(9)
  const row = (y: number, tall: number, count: number, air: number) => {
    const colour = mix('#143f3c', '#e9e3b4', air)
    const trees = draw(count, i => {
      const x = ((i + random() * 0.8) / count) * size.w
      const clearing = Math.abs(x - 600) < tall * 0.55
      return clearing
        ? ''
        : palm(x, y + 6, tall * (0.75 + random() * 0.35), colour, random() * 0.2 - 0.1, i + count)
    })
    return (
      trees +
      hills(size, range(count, y, 14, 400, 0.3), colour) +
      mist(size, y + 8, 50, '#f3ecc0', air * 0.7, count)
    )
  }
  return [
    sky(size, ...skyOf('#7fb7b4', '#d5e2bd', '#ffeab4')),
    sun(600, 158, 20, '#fffdf0', '#fff0b8', 1),
    row(208, 46, 40, 0.68),
    row(230, 92, 20, 0.42),
    row(276, 164, 10, 0.08),
  ].join('')
}

/** One town, from day into night. */
function dayAndNight(size: Size) {
  const at = (time: Hour, light: number) => city(size, time, 33, [light, 0.3], 0.5, 0.085, 0.7)
  const dusk = through(across([0.25, '#000'], [0.48, '#fff']), size, at(hour('maghrib'), 2))
  const night = through(across([0.5, '#000'], [0.7, '#fff']), size, at(hour('isha'), 0.72))
  return at(hour('asr', false), 0.24) + dusk + night
}

/** A road through the dunes, and an aeroplane above it. */
function journey(size: Size) {
  const road =
    'M612 190C560 198 560 204 612 214C690 230 640 262 470 320H700C780 262 740 226 636 211C580 202 580 198 616 190Z'
  const plane =
    'M22 0Q18-3 6-2L-6-18H-11L-4-2H-15L-20-8H-23L-21 0L-23 8H-20L-15 2H-4L-11 18H-6L6 2Q18 3 22 0Z'
  const dune = (seed: number, y: number, tall: number, lit: string, dark: string) =>
    hills(size, range(seed, y, tall, 330, 0.22), down([0, lit], [0.7, dark]))
  return [
    sky(size, ...skyOf('#5f6fb0', '#d9a8b0', '#ffd9a4')),
    clouds(size, {
      from: 20,
      to: 190,
      lit: '#ffe3c4',
      shade: '#b98aa6',
      strength: 0.6,
      seed: 6,
      grain: [0.002, 0.016],
    }),
    sun(420, 160, 17, '#fffbea', '#ffdf9f', 1),
    hills(size, range(21, 182, 60, 260, 0.5), '#c9939a'),
    dune(5, 188, 6, '#f0be94', '#c98672'),
    shape(road, down([0, '#a87a80'], [1, '#4a3252'])),
    line('M600 207C660 216 760 236 585 320', '#ffe9c4', 1.8, 'stroke-dasharray="7 9" opacity=".8"'),
    shape('M0 186Q150 170 300 206T540 250Q470 280 380 320H0Z', down([0, '#e8ab84'], [1, '#8f5563'])),
    shape('M1200 176Q1040 170 930 208T760 250Q770 290 750 320H1200Z', down([0, '#dd9c7c'], [1, '#7d4a60'])),
    palm(820, 240, 92, '#4e3450', -0.08, 3),
    palm(846, 236, 68, '#4e3450', 0.09, 4),
    shape('M470 146L676 112V115Z', across([0, '#ffffff', 0], [1, '#ffffff', 0.9])),
    `<g transform="translate(700 110) rotate(-9) scale(.9 .62)">${shape(plane, '#fffaf0')}</g>`,
  ].join('')
}

/** A minaret's crown above the town, and the call going out from it. */
function call(size: Size) {
  const { stone, haze } = hour('asr')
  return [
    sky(size, [0, '#3b2f66'], [0.45, '#b0687a'], [0.8, '#f8be8a']),
    clouds(size, {
      from: 30,
      to: 260,
      lit: '#ffc59c',
      shade: '#7d4f7a',
      strength: 0.6,
      seed: 17,
      grain: [0.002, 0.014],
    }),
    glow(600, 170, 300, '#ffe3ae', 0.8, 200),
    draw(6, i => ring(600, 165, 52 + i * 44, 52 + i * 44, '#fff0cf', 1.6, 0.55 - i * 0.09)),
    put(-10, 262, town(1220, 30, { ...stone, foot: haze }, 8, 0.07), 1, 'opacity=".7"'),
    rect(0, 261, size.w, 59, haze),
    put(-20, 322, town(1240, 64, hour('maghrib').stone, 3, 0)),
    put(600, 470, minaret(388, stone, 'cairo', 0.05)),
    bird(722, 126, 1.1, '#4e3450'),
    bird(752, 144, 0.8, '#4e3450'),
  ].join('')
}

/** Rain on green hills. */
function rain(size: Size) {
  const random = chance(4)
  const shower = {
    ...hour('dhuhr'),
    sky: skyOf('#34486b', '#6f8fa6', '#d3e0d5'),
    cloud: ['#b9c9d6', '#2f4162', 1] as [string, string, number],
    haze: '#b4cdc8',
    near: '#17463f',
    light: (x: number, y: number) => glow(x, y, 320, '#fff6dc', 0.75, 130),
  }
  const palms: [number, number][] = [
    [0.45, 0.5],
    [0.48, 0.38],
    [0.56, 0.44],
  ]
  const streaks = draw(520, () => {
    const near = random() ** 2
    const long = 10 + near * 26
    const from = `M${random() * 1240} ${random() * 340 - 20}`
    return line(
      `${from}l${-long * 0.22} ${long}`,
      '#f0f8ff',
      0.6 + near * 0.8,
      `opacity="${0.2 + near * 0.35}"`,
    )
  })
  return land(size, shower, { seed: 27, light: [0.52, 0.12], palms }) + streaks
}

/** The niche of a mosque, between its lamps. */
function niche(size: Size) {
  const bay = (x: number) =>
    shape(archway(x, 262, 104, 168), '#d9ab7c', 'opacity=".5"') +
    shape(archway(x, 262, 92, 158), down([0, '#16303f'], [1, '#2c5560'])) +
    line(`M${x} 104V140`, '#c99a6b', 1.2) +
    put(x, 204, lantern(), 0.32)
  const inside = archway(600, 262, 112, 166)
  const stars8 = draw(35, i =>
    put(540 + (i % 5) * 30, 96 + Math.floor(i / 5) * 30, line(star8(15), '#a8683f', 1, 'opacity=".45"')),
  )
  return [
    rect(0, 0, size.w, 262, down([0, '#1a3447'], [1, '#3f6a6c'])),
    glow(600, 190, 420, '#ffdca4', 0.5, 220),
    ...[-3, -2, -1, 1, 2, 3].map(i => bay(600 + i * 150 + Math.sign(i) * 26)),
    rect(512, 62, 176, 200, '#1d4652', 'stroke="#e8b878" stroke-width="2"'),
    shape(archway(600, 262, 138, 186), down([0, '#ffe9b8'], [1, '#b98556'])),
    shape(archway(600, 262, 124, 176), '#1d4652'),
    shape(inside, across([0, '#b9774c'], [0.5, '#ffe6b0'], [1, '#b9774c'])),
    clip(inside, stars8 + glow(600, 170, 70, '#fffaf0', 0.8)),
    rect(0, 262, size.w, 58, down([0, '#8a3d55'], [1, '#3d1c3d'])),
    draw(3, i => rect(0, 268 + i * i * 7 + i * 8, size.w, 1.5 + i, '#f2c48d', 'opacity=".5"')),
    glow(600, 270, 220, '#ffdca4', 0.5, 40),
  ].join('')
}

/** A lamp that burns in a window through the night. */
const vigil = (size: Size) =>
  room(size, {
    wall: ['#171440', '#3d3970'],
    table: ['#54457a', '#171338'],
    light: '#f6c9a0',
    edge: 232,
    at: [300, 600, 900],
    wide: 170,
    high: 176,
    view: inner => city(inner, hour('isha'), 41, [0.75, 0.36], 0.25, 0.085, 0.8),
  }) +
  glow(600, 180, 190, '#ffb66b', 0.6) +
  put(600, 236, lantern(), 0.7)

export const adhkar: Record<string, Scene> = {
  'dz-wake': band(waking),
  'dz-karb': band(distress),
  'dz-istighfar': band(forgiveness),
  'dz-salawat': band(blessings),
  'dz-baqiyat': band(grove),
  'dz-daily': band(dayAndNight),
  'dz-travel': band(journey),
  'dz-adhan': band(call),
  'dz-rain': band(rain),
  'dz-salat': band(niche),
  'dz-musiba': band(vigil),
}
