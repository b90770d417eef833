/** Land as a field of heights, lit from the side and painted pixel by pixel from front to back. */
import { createCanvas } from '@napi-rs/canvas'
import { type Field, rise, swell } from '../noise'
import { colour } from '../pen'
import type { Stage } from './compose'
import { tone } from './lights'

/** Sharp crests that branch into finer ones, about 0 to 1. */
export function crags(seed: number, octaves = 6, rough = 0.47): Field {
  const noise = swell(seed)
  return (x, z) => {
    let sum = 0
    let share = 0.56
    let weight = 1
    for (let i = 0; i < octaves; i++, share *= rough) {
      const crest = (1 - Math.abs(noise(x, z))) ** 2
      sum += crest * share * weight
      weight = Math.min(1, 0.3 + crest * weight)
      const turned = x * 1.7 + z * 1.15 + 5.3
      z = z * 1.7 - x * 1.15 + 1.7
      x = turned
    }
    return sum
  }
}

export interface Relief {
  colour: string
  height: Field
  /** The slice at `t`, 0 in front to 1 behind: its foot in the picture, its depth and its scale. */
  slice: (t: number) => { y: number; z: number; scale: number }
  /** How much haze lies before a point. */
  air: (t: number, height: number) => number
  /** How much of the light reaches a place of the picture. */
  daylight?: (x: number, y: number) => number
  /** How white a point is, for foam. */
  foam?: (x: number, z: number, height: number) => number
  /** How much of it shows, for land that rises out of other land. */
  solid?: (height: number) => number
}

const SLICES = 480
/** How far a shadow falls for each step across. */
const FALL = 0.5

export function relief({ w, h, light, side }: Stage, land: Relief) {
  const canvas = createCanvas(w, h)
  const image = canvas.getContext('2d').createImageData(w, h)
  const { data } = image
  const stone = tone(light, land.colour)
  const [lit, mid, dark, haze, key] = [stone.lit, stone.mid, stone.dark, light.haze, light.key].map(colour)
  const reached = new Float32Array(w).fill(h)
  let before = new Float32Array(w)
  for (let j = -1; j < SLICES; j++) {
    const t = j / SLICES
    const { y, z, scale } = land.slice(t)
    const step = z - land.slice(t - 1 / SLICES).z
    const row = before.map((_, x) => land.height((x - w / 2) / scale, z))
    let shadow = -1e9
    for (let n = 0; n < w && j >= 0; n++) {
      const x = side > 0 ? w - 1 - n : n
      shadow = Math.max(shadow - FALL / scale, row[x])
      const top = y - row[x] * scale
      if (top >= reached[x]) continue
      const dx = ((row[Math.min(w - 1, x + 1)] - row[Math.max(0, x - 1)]) / 2) * scale
      const dz = (row[x] - before[x]) / step
      const facing = (0.42 - dx * side * 0.9 - dz * 0.1) / Math.sqrt(1 + dx * dx + dz * dz)
      const cast = 1 - rise(0, 14, shadow - row[x]) * 0.9
      const sunny = Math.min(1, rise(0.05, 0.8, facing) * cast * (land.daylight?.(x, top) ?? 1))
      const open = 0.3 + 0.7 * rise(-0.9, 0.4, facing)
      const white = land.foam?.((x - w / 2) / scale, z, row[x]) ?? 0
      const air = land.air(t, row[x])
      const solid = (land.solid?.(row[x]) ?? 1) * 255
      const colour = [0, 1, 2].map(c => {
        const shade = dark[c] + (mid[c] - dark[c]) * open * 0.8
        const own = shade + (lit[c] - shade) * sunny
        return (own + (key[c] - own) * white) * (1 - air) + haze[c] * air
      })
      for (let py = Math.max(0, Math.floor(top)); py < reached[x]; py++) {
        const at = (py * w + x) * 4
        const share = ((Math.min(py + 1, reached[x]) - Math.max(py, top)) * solid) / 255
        const had = data[at + 3] / 255
        for (let c = 0; c < 3; c++) data[at + c] = (data[at + c] * had + colour[c] * share) / (had + share)
        data[at + 3] = Math.ceil((had + share) * 255)
      }
      reached[x] = top
    }
    before = row
  }
  canvas.getContext('2d').putImageData(image, 0, 0)
  return `<image width="${w}" height="${h}" href="${canvas.toDataURL('image/png')}"/>`
}
