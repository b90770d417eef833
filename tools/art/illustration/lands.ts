/** Mountains, which rise from a foot at `y`, and grounds, which reach from `y` to the picture's edge. */

import { type Field, rise, swell } from '../noise'
import { clip, down, draw, line, mix, n1, put, rect, shape, soft, times } from '../pen'
import { type Layer, type Stage, U } from './compose'
import { ROCK, SAND, tone } from './lights'
import { crags, type Relief, relief } from './relief'
import { mottled, shaken } from './strokes'

const DEPTH = 620

function rising(stage: Stage, y: number, tall: number, colour: string, height: Field) {
  const air = 0.62 * (1 - rise(54, 88, y))
  return relief(stage, {
    colour,
    height,
    slice: t => ({ y: y * U + 8 - t * 56, z: t * DEPTH, scale: 1 }),
    air: (t, at) => Math.min(1, air * (0.55 + t * 0.6) + (1 - rise(0, tall * U * 0.7, at)) * air * 0.8),
    solid: at => rise(0, 26, at),
  })
}
const beyond = ({ w, h, light }: Stage, y: number) =>
  rect(0, y * U - 12, w, h, down([0, light.haze], [0.5, light.fill]))
const hump = (z: number) => Math.sin((Math.PI * Math.max(0, z)) / DEPTH)

/** A range across the picture; it sinks towards `pass` where one is given. */
export const peaks =
  (y: number, tall: number, pass?: number, colour = ROCK): Layer =>
  stage => {
    const [rock, broad] = [crags(stage.seed), swell(stage.seed + 1)]
    const wide = 200 + tall * 11
    const gap = (x: number) =>
      pass === undefined ? 1 : 0.04 + 1.1 * rise(30, 720, Math.abs(x - ((pass - 50) * stage.w) / 100))
    const height: Field = (x, z) =>
      tall *
      U *
      hump(z) *
      gap(x) *
      (0.25 + rock(x / wide, z / wide) * 0.8) *
      (0.9 + broad(x / 700, 0.5) * 0.3)
    return beyond(stage, y) + rising(stage, y, tall, colour, height)
  }

/** Rounded hills across the picture. */
export const downs =
  (y: number, tall: number, colour = '#a8b088'): Layer =>
  stage => {
    const [broad, rock] = [swell(stage.seed), crags(stage.seed, 4)]
    const height: Field = (x, z) =>
      tall *
      U *
      hump(z) *
      (0.46 + broad(x / 520, 7.5) * 0.3 + broad(x / 380, z / 260) * 0.3 + rock(x / 300, z / 300) * 0.1)
    return beyond(stage, y) + rising(stage, y, tall, colour, height)
  }

/** One mountain with its summit at `x`. */
export const mount =
  (x: number, y: number, tall: number, wide = tall * 1.5, colour = ROCK): Layer =>
  stage => {
    const [rock, broad] = [crags(stage.seed, 6, 0.44), swell(stage.seed + 1)]
    const middle = ((x - 50) * stage.w) / 100
    const height: Field = (across, z) => {
      const [u, v] = [(across - middle) / (wide * U * 1.3), (z / DEPTH - 0.5) * 2.02]
      const far = Math.sqrt(u * u + v * v + 0.001)
      if (far >= 1) return 0
      const cone = 1 - far
      // Spurs run down from the summit, and shoulders break the slope.
      const spurs = (0.45 - Math.abs(broad((u / far) * 1.7 + far * 1.5, (v / far) * 1.7))) * far * cone * 0.6
      const grain = 130 + tall * 4.6
      const ribs = Math.min(cone * 1.8, 1.1 - cone * 0.85) * 0.55
      return Math.max(0, tall * U * (cone ** 1.9 * 0.97 + spurs + ribs * rock(across / grain, z / grain)))
    }
    return rising(stage, y, tall, colour, height)
  }

/** A table of rock with sheer sides. */
export const cliff =
  (x: number, y: number, tall: number, wide: number, colour = '#e3a37e'): Layer =>
  stage => {
    const [rock, broad] = [crags(stage.seed, 5), swell(stage.seed + 1)]
    const middle = ((x - 50) * stage.w) / 100
    const height: Field = (across, z) => {
      const inside = 1 - Math.hypot((across - middle) / (wide * U), (z / DEPTH - 0.5) * 2.2)
      if (inside < -0.2) return 0
      const edge = inside + (rock(across / 190, z / 190) - 0.5) * 0.3
      const steps = rise(0, 0.26, edge) * 0.2 + rise(0.17, 0.33, edge) * 0.5 + rise(0.33, 0.62, edge) * 0.3
      return tall * U * steps * (0.95 + broad(across / 260, z / 260) * 0.14)
    }
    return rising(stage, y, tall, colour, height)
  }

/** Ground in perspective, from its far edge at `y`. */
export function lying(stage: Stage, y: number, colour: string, height: Field, foam?: Relief['foam']) {
  const [far, front] = [0.14, stage.h + 110]
  const air = 0.72 * (1 - rise(58, 90, y))
  const slice = (t: number) => {
    const scale = far ** t
    return { y: y * U + ((front - y * U) * (scale - far)) / (1 - far), z: 700 / scale, scale }
  }
  const patches = swell(stage.seed + 5)
  // The light lies in a pool under its source, crossed by the shadows of clouds, and leaves the front dark.
  const daylight = (x: number, at: number) =>
    (1.75 - rise(0, 1300, Math.abs(x - stage.sun.x)) * 0.8) *
    (1 - rise(stage.h * 0.76, stage.h * 1.04, at) * 0.75) *
    (1 + patches(x / 620, 2600 / Math.max(60, at - y * U + 170) / 2) * 0.5)
  // The ground sinks at the very front, where its cut edge would show.
  const sunk: Field = (x, z) => height(x, z) * rise(640, 860, z)
  return relief(stage, { colour, height: sunk, foam, slice, daylight, air: t => air * t ** 2.4 })
}

export const dunes =
  (y: number, tall = 14, colour = SAND): Layer =>
  stage => {
    const noise = swell(stage.seed)
    return lying(stage, y, colour, (x, z) => {
      const bend = noise(x / 900, z / 620) * 0.62 + noise(x / 300 + 9, z / 230) * 0.09
      const wave = Math.sin(Math.PI * (x / 950 + (z / 1300) * stage.side + bend))
      const crest = 1 - Math.sqrt(wave * wave + 0.002 * (z / 900) ** 2)
      const ripples = Math.sin(x / 5 + z / 9 + noise(x / 60, z / 40) * 5) * 0.28 * (1 - rise(700, 1500, z))
      return tall * U * crest * (0.85 + noise(x / 800 + 20, z / 700) * 0.6) + ripples
    })
  }

/** Level, stony ground. */
export const plain =
  (y: number, colour = '#dcae88'): Layer =>
  stage => {
    const noise = swell(stage.seed)
    return lying(stage, y, colour, (x, z) => {
      const stones = Math.max(0, noise(x / 26, z / 20) * noise(x / 170 + 7, z / 120) - 0.24) * 26
      return (
        18 + noise(x / 620, z / 330) * 36 + noise(x / 130, z / 50) * 3.4 + noise(x / 17, z / 9) * 0.6 + stones
      )
    })
  }

export const meadow =
  (y: number, colour = '#86b06a'): Layer =>
  stage => {
    const noise = swell(stage.seed)
    const height: Field = (x, z) =>
      36 + noise(x / 700, z / 620) * 100 + noise(x / 150, z / 70) * 3.5 + noise(x / 5, z / 5) * 0.9
    return lying(stage, y, colour, height)
  }

/** A strip that winds from (x, y) to the front at `to`: the bed of a road or a stream. */
export function winding({ w, h }: Stage, x: number, y: number, to: number, wide: number) {
  const edge = (sign: number) =>
    times(61, i => {
      const t = i / 60
      const near = t ** 1.9
      const middle =
        ((x + (to - x) * near) * w) / 100 + Math.sin(t * 9.4) * (14 + near * 150) * Math.min(1, t * 5)
      return `${n1(middle + sign * (2 + near * wide * U))} ${n1(y * U + near * (h + 10 - y * U))}`
    })
  return `M${[...edge(-1), ...edge(1).reverse()].join('L')}Z`
}

export const road =
  (x: number, y: number, to = 50): Layer =>
  stage => {
    const { lit, mid } = tone(stage.light, '#fff0d8')
    const paint = down([0, lit, 0.9], [0.5, mix(lit, mid, 0.3), 0.7], [1, mid, 0.6])
    return soft(shape(winding(stage, x, y, to, 15), paint), 3, 1)
  }

/** A ditch dug across the ground, nearer on the left. */
export const trench =
  (y: number): Layer =>
  ({ w, light, seed }) => {
    const { lit, mid } = tone(light, SAND)
    const [far, near] = [
      `M-60 ${y * U}Q${w / 2} ${y * U - 70} ${w + 60} ${y * U - 90}`,
      `${w + 60} ${y * U - 50}Q${w / 2} ${y * U + 20} -60 ${y * U + 170}`,
    ]
    const wall = draw(12, i => put(0, i * 9, line(far, mix(mid, light.near, Math.min(1, 0.25 + i / 8)), 12)))
    const ditch = shape(`${far}L${near}Z`, light.near) + clip(`${far}L${near}Z`, wall)
    return mottled(
      shaken(line(far, lit, 12) + ditch + line(`M${near}`, mix(mid, lit, 0.5), 18), '.025', 26, seed),
      0.03,
      seed,
    )
  }
