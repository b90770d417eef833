/** Chance that changes smoothly over a plane, and the sums of it that look like clouds and rock. */
import { chance } from './pen'

export const clamp = (t: number) => Math.max(0, Math.min(1, t))

/** 0 before `from`, 1 behind `to`, and gently between. */
export function rise(from: number, to: number, value: number) {
  const t = clamp((value - from) / (to - from))
  return t * t * (3 - 2 * t)
}

export type Field = (x: number, z: number) => number

interface Numbers {
  from: (values: ArrayLike<number>, make: (value: number) => number) => ArrayLike<number>
}

/** About -1 to 1, with one rise to a unit; it repeats itself after 2 ** `bits` units. */
export function swell(seed: number, bits = 6, numbers: Numbers = Array): Field {
  const random = chance(seed)
  const turns = numbers.from({ length: 4 ** bits }, () => random() * 2 * Math.PI)
  const [cos, sin] = [Math.cos, Math.sin].map(wave => numbers.from(turns, wave))
  const last = 2 ** bits - 1
  const corner = (i: number, k: number, u: number, v: number) => {
    const at = ((i & last) << bits) | (k & last)
    return cos[at] * u + sin[at] * v
  }
  return (x, z) => {
    const i = Math.floor(x)
    const k = Math.floor(z)
    const u = x - i
    const v = z - k
    const s = u * u * u * (u * (u * 6 - 15) + 10)
    const t = v * v * v * (v * (v * 6 - 15) + 10)
    const near = corner(i, k, u, v) * (1 - s) + corner(i + 1, k, u - 1, v) * s
    const far = corner(i, k + 1, u, v - 1) * (1 - s) + corner(i + 1, k + 1, u - 1, v - 1) * s
    return 1.5 * (near + (far - near) * t)
  }
}

export const noise = swell(7, 8, Float32Array)

/** Ever finer layers, each shaped and given the share `rough` of the one before. */
const layered =
  (shape: (value: number) => number) =>
  (x: number, z: number, layers: number, rough = 0.5) => {
    let sum = 0
    for (let i = 0, share = 1; i < layers; i++, share *= rough) {
      sum += shape(noise(x, z)) * share
      const turned = x * 1.62 + z * 1.21 + 5.3
      z = z * 1.62 - x * 1.21 + 1.7
      x = turned
    }
    return sum
  }

export const drift = layered(value => value)
/** Round tops with creases between them. */
export const billow = layered(value => Math.sqrt(Math.abs(value) + 0.08))

/** Crests that branch into finer ones, and are smooth in the valleys; about 0 to 1. */
export function ridges(x: number, z: number, layers: number, rough = 0.48) {
  let sum = 0
  for (let i = 0, share = 0.58, weight = 1; i < layers; i++, share *= rough) {
    const crest = (1 - Math.abs(noise(x, z))) ** 2
    sum += crest * share * weight
    weight = clamp(0.25 + crest * weight * 1.1)
    const turned = x * 1.62 + z * 1.21 + 5.3
    z = z * 1.62 - x * 1.21 + 1.7
    x = turned
  }
  return sum
}
