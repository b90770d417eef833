/**
 * Paints a landscape as an eye at height 1 sees it, looking along z: the point (x, y, z) shows at u = x / z,
 * v = (y - 1) / z. Water lies at height 0.
 */
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas'
import { clamp, drift, noise, rise } from '../noise'
import { blend, type Colour, chance, colour, type Size } from '../pen'
import { type Sky, skyOf } from './sky'

export interface Land {
  height: (x: number, z: number) => number
  /** The colour in white light; `level` is 1 on flat ground and 0 on a wall. */
  tint: (x: number, y: number, z: number, level: number) => Colour
  /** Light goes into it and throws no hard shadow. */
  soft?: boolean
}

export interface Landscape {
  sky: Sky
  land: Land
  /** The sun's light and the sky's, and from how far to the right and how high the first comes. */
  light: [key: string, fill: string, side: number, high: number]
  /** The distance at which the air has taken most of a colour. */
  sight: number
  mist?: [colour: string, height: number, thick: number]
  /** With a colour for the shallows, it is a shore with surf. */
  water?: [deep: string, waves: number, shallow?: string]
  growth?: Growth[]
}

/** A place on the land that the eye sees. */
export interface Spot {
  px: number
  py: number
  x: number
  y: number
  z: number
  /** Pixels to a unit at its distance. */
  scale: number
  /** A colour as it looks here, with so much of the sun on it, so far above the ground. */
  seen: (tint: Colour, sun: number, above?: number) => string
}

export interface View extends Size {
  pen: SKRSContext2D
  horizon: number
  random: () => number
  /** What a pixel shows, if that is land. */
  spot: (px: number, py: number) => Spot | undefined
}
export type Growth = (view: View) => void

type Air = (u: number, v: number) => Colour

const [NEAR, FAR, SLICES] = [1.1, 200, 2600]

/** For each pixel the distance of the land that it shows, or 0; and how much of the skyline's pixels it covers. */
function survey({ w, h }: Size, horizon: number, height: Land['height']) {
  const depth = new Float32Array(w * h)
  const covers = new Float32Array(w * h)
  const step = (FAR / NEAR) ** (1 / SLICES)
  for (let px = 0; px < w; px++) {
    const u = (px + 0.5) / w - 0.5
    let reached = h
    let before = h
    for (let z = NEAR; z < FAR; z *= step) {
      const row = horizon - ((height(u * z, z) - 1) / z) * w
      for (let py = Math.ceil(reached) - 1; py >= Math.max(0, Math.floor(row)) && row < reached; py--) {
        const at = py * w + px
        const share = Math.min(py + 1, reached) - Math.max(py, row)
        if (covers[at] < 0.5) depth[at] = z / step ** clamp((py + 0.5 - row) / (before - row || 1))
        covers[at] += share
      }
      reached = Math.min(reached, row)
      before = row
    }
  }
  return { depth, covers }
}

function lighting({ land, light, sight, mist }: Landscape, air: Air) {
  const [key, fill] = [colour(light[0]), colour(light[1])]
  const [lx, ly, lz] = [light[2], light[3], 0.12].map(part => part / Math.hypot(light[2], light[3], 0.12))
  const fog = colour(mist?.[0] ?? '#ffffff')

  /** How much of the sun reaches a point. */
  function open(x: number, y: number, z: number) {
    let least = 1
    for (let i = 0, far = z * 0.012; i < 9 && least > 0; i++, far *= 1.55)
      least = Math.min(least, 0.75 + (7 * (y + ly * far - land.height(x + lx * far, z + lz * far))) / far)
    return rise(0, 1, least)
  }

  function throughAir(own: Colour, x: number, y: number, z: number) {
    const far = air(x / z, Math.max(0.012, ((y - 1) / z) * 0.7))
    const hazed = blend(own, far, 1 - Math.exp(-z / sight))
    if (!mist) return hazed
    const ceiling = mist[1] * (1 + 0.5 * drift(x / 5 / mist[1], z / 9 / mist[1] + y * 0.3, 4))
    const veil =
      1 - Math.exp(-z * rise(2, 16, z) * mist[2] * Math.exp((-2 * Math.max(0, y)) / Math.max(0.1, ceiling)))
    return blend(hazed, blend(fog, far, 0.35), veil)
  }

  const lit = (tint: Colour, sun: number, sky: number) =>
    tint.map((part, i) => (part * (fill[i] * sky * (1 - sun) + key[i] * sun)) / 255) as Colour

  function ground(x: number, z: number, pixel: number) {
    const y = land.height(x, z)
    const e = pixel * z * 1.2
    const [dx, dz] = [(land.height(x + e, z) - y) / e, (land.height(x, z + e) - y) / e]
    const level = 1 / Math.hypot(1, dx, dz)
    const facing = (ly - dx * lx - dz * lz) * level
    const sun = land.soft ? rise(-0.5, 1, facing) : rise(-0.02, 0.5 + ly * 0.5, facing)
    const reaching = sun && sun * (land.soft ? 0.6 + 0.4 * open(x, y, z) : open(x, y, z))
    const sky = 0.8 + 0.2 * level + 0.1 * Math.min(0, facing)
    return throughAir(lit(land.tint(x, y, z, level), reaching, sky), x, y, z)
  }
  return { ground, lit, open, throughAir }
}

/** Lays the water over the land below it, with the image of all that stands behind. */
function flood(
  vista: Landscape,
  size: Size,
  horizon: number,
  air: Air,
  pixels: Uint8ClampedArray,
  depth: Float32Array,
) {
  const { w, h } = size
  const [deepTint, waves, shallowTint] = vista.water!
  const [deep, shallow] = [colour(deepTint), colour(shallowTint ?? deepTint)]
  const [sunU, , sunTint, , disc] = vista.sky.sun
  const read = (px: number, py: number): Colour => {
    const at = (Math.max(0, Math.round(py)) * w + px) * 4
    return [pixels[at], pixels[at + 1], pixels[at + 2]]
  }
  for (let px = 0; px < w; px++) {
    const u = (px + 0.5) / w - 0.5
    // an image hangs from the foot of its thing: the nearest is laid last
    const mirror = Array.from({ length: h }, (_, py) => air(u, Math.max(0, py - horizon) / w))
    const wet = (py: number) =>
      py >= horizon && !(depth[py * w + px] > 0 && depth[py * w + px] * (py + 0.5 - horizon) < w)
    for (let py = 0; py < h; py++) {
      const z = depth[py * w + px]
      if (!z || wet(py)) continue
      const image = Math.round(2 * (horizon + w / z) - py)
      mirror.fill(read(px, py), Math.min(h, Math.floor(horizon + w / z)), Math.min(h, image + 1))
    }
    for (let py = horizon; py < h; py++) {
      if (!wet(py)) continue
      const z = w / (py + 0.5 - horizon)
      const x = u * z
      const tilt =
        drift(x * 1.3, z * 3.4, 4, 0.62) * (1 - rise(14, 50, z)) +
        noise(u * 26, py * 0.42) * rise(6, 30, z) * 0.7
      const row = (by: number) =>
        Math.min(h - 1, Math.max(horizon, Math.round(py + (tilt + by) * waves * (0.25 + 2.4 / z) * w)))
      const image = blend(blend(mirror[row(-0.16)], mirror[row(0.16)], 0.5), mirror[row(0)], 0.34)
      let seen = blend(image, deep, clamp((shallowTint ? 0.34 : 0.1) + 1.7 / z + tilt * waves * 2.4) * 0.86)
      const path = Math.exp(-(((u - sunU) / (0.022 + 0.2 / z)) ** 2)) * (disc ? 1 : 0)
      seen = blend(
        seen,
        blend(colour(sunTint), [255, 253, 240], path * 0.5),
        path * rise(-0.35, 0.6, noise(x * 7, z * 11) * 0.6 + tilt) * (1 - 2 / z),
      )
      const below = -vista.land.height(x, z)
      const bed = depth[py * w + px] ? read(px, py) : seen
      if (shallowTint) {
        const lap = below + drift(x * 2.2, z * 2.2, 5, 0.6) * 0.016
        const lace = 1 - rise(0, 0.42, Math.abs(drift(x * 9, z * 9, 3)))
        const foam =
          1 -
          rise(0.006, 0.02, lap) +
          lace * 0.7 * (1 - rise(0, 0.07, lap)) +
          Math.exp(-(((lap - 0.1) / 0.007) ** 2)) * (0.4 + lace * 0.5)
        seen = blend(blend(seen, shallow, 0.8 * Math.exp(-below * 2.6)), bed, 0.8 * Math.exp(-below * 16))
        seen = blend(seen, [255, 253, 248], clamp(foam) * 0.9)
      }
      pixels.set(blend(bed, seen, rise(0, 0.004, below + (z > 12 ? 1 : 0))), (py * w + px) * 4)
      depth[py * w + px] = 0
    }
  }
}

/** The vista on a canvas, with its horizon at this row. */
export function paint(vista: Landscape, size: Size, horizon: number, seed: number): View {
  const { w, h } = size
  const sky = skyOf(vista.sky, horizon / w, seed)
  const { ground, lit, open, throughAir } = lighting(vista, sky.air)
  const { depth, covers } = survey(size, horizon, vista.land.height)
  const pen = createCanvas(w, h).getContext('2d')
  const image = pen.createImageData(w, h)
  image.data.fill(255)
  for (let py = 0; py < h; py++)
    for (let px = 0; px < w; px++) {
      const at = py * w + px
      const [u, v, z] = [(px + 0.5) / w - 0.5, (horizon - py) / w, depth[at]]
      const land = z ? ground(u * z, z, 1 / w) : undefined
      const above = land && covers[at] > 0.99 ? land : sky.at(u, Math.max(0, v))
      image.data.set(land ? blend(above, land, clamp(covers[at])) : above, at * 4)
    }
  if (vista.water) flood(vista, size, horizon, sky.air, image.data, depth)
  pen.putImageData(image, 0, 0)

  function spot(px: number, py: number): Spot | undefined {
    const z = depth[Math.min(h - 1, Math.floor(py)) * w + Math.min(w - 1, Math.max(0, Math.floor(px)))]
    if (!z) return undefined
    const x = (px / w - 0.5) * z
    const y = vista.land.height(x, z)
    const reaching = 0.35 + 0.65 * open(x, y, z)
    const seen: Spot['seen'] = (tint, sun, above = 0) =>
      `rgb(${throughAir(lit(tint, sun * reaching, 0.9), x, y + above, z).map(part => Math.round(part))})`
    return { px, py, x, y, z, scale: w / z, seen }
  }
  const view = { w, h, pen, horizon, random: chance(seed), spot }
  for (const grow of vista.growth ?? []) grow(view)
  return view
}
