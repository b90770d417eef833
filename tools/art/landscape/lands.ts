/** The shapes of the land. The eye is at height 1; the nearest ground in sight is 2 away, the mountains 30 to 100. */
import { billow, clamp, drift, noise, ridges, rise } from '../noise'
import { blend, colour } from '../pen'
import type { Land } from './paint'

const SNOW = colour('#ffffff')

/** Ranges from the distance `from` on, that rise so many widths over the horizon. Snow lies above `snow`. */
export function mountains(
  seed: number,
  from: number,
  tall: number,
  rock: string,
  foot: string,
  snow = 99,
): Land {
  const [stone, green] = [colour(rock), colour(foot)]
  return {
    height(x, z) {
      const near = rise(from * 0.4, from * 1.25, z + Math.abs(x) * 0.9) * (1 - rise(from * 2.6, from * 4, z))
      const saddle = 0.72 + 0.5 * rise(0.02, 0.42, Math.abs(x / z))
      const scale = from * 0.46
      const rock = near && 0.16 + ridges(x / scale + seed, z / scale + seed * 3.1, 9)
      const floor = drift(x * 0.5, z * 0.6, 4, 0.36) * 0.17 - 0.3
      return floor + near * saddle * (1 + tall * Math.min(z, from * 2)) * rock
    },
    tint(x, y, z, level) {
      const patch = drift(x * 1.1, z * 1.1, 4, 0.65)
      const bare = blend(green, stone, rise(0.8, 2.6, y + patch))
      return blend(
        bare,
        SNOW,
        rise(0, 0.7, y - snow + patch * 0.9) * rise(0.5, 0.68, level + patch * 0.12 + y * 0.008),
      )
    },
  }
}

/** Ridge behind ridge, from the foreground to the horizon. */
export function ranges(seed: number, tall: number, rough: number, tint: string): Land {
  const own = colour(tint)
  return {
    height(x, z) {
      const along = Math.log(z) * 2.5 + noise((x / z) * 1.6 + seed, Math.log(z) * 1.3) * 0.5
      const crest = (1 - Math.abs(Math.sin(along * Math.PI * 0.92))) ** 1.2
      const line =
        0.75 +
        0.62 * drift((x / z) * 2.6 + seed * 3, Math.log(z) * 2.9, 2) +
        rough * drift((x / z) * 13, Math.log(z) * 13, 6, 0.5)
      return (0.3 + tall * z ** 0.94) * (0.12 + crest * line) * (1 - rise(110, 160, z))
    },
    tint: () => own,
  }
}

/** Round hills in patches of two colours. */
export function hills(seed: number, tall: number, one: string, other: string): Land {
  const [first, second] = [colour(one), colour(other)]
  return {
    height(x, z) {
      const far = Math.log(z + 2)
      return (
        tall * (0.25 + z * 0.045) * (0.55 + drift((x / (z + 2)) * 2.3 + seed, far * 2.6 + seed * 2, 3, 0.3))
      )
    },
    tint: (x, _, z) =>
      blend(
        first,
        second,
        clamp(
          0.5 + drift((x / (z + 2)) * 4 + 9, Math.log(z) * 6, 3) * 0.7 + drift(x * 12, z * 7, 3, 0.7) * 0.14,
        ),
      ),
  }
}

/** One hill near by, with its top at u. */
export function knoll(u: number, behind: Land): Land {
  return {
    ...behind,
    height: (x, z) =>
      behind.height(x, z) * rise(7, 16, z) +
      0.78 * Math.exp(-(((x - u * 5) / 2.4) ** 2 + ((z - 5) / 1.9) ** 2)),
  }
}

/** A plain that reaches to the distance `edge`, and other land behind it. */
export function field(edge: number, tint: string, behind: Land): Land {
  const own = colour(tint)
  return {
    height: (x, z) =>
      Math.max(0, behind.height(x, z)) * rise(edge, edge * 2, z) + 0.1 * noise(x / 5 + 3, z / 5),
    tint: (x, y, z, level) => blend(own, behind.tint(x, y, z, level), rise(edge, edge * 1.25, z)),
  }
}

export function dunes(seed: number, tall: number, sand: string): Land {
  const own = colour(sand)
  return {
    height(x, z) {
      const [a, b] = [(x / (z + 5)) * 4.4, Math.log(z + 5) * 4.4]
      const bend = noise(a * 0.8 + seed, b * 1.15) * 0.6 + noise(a * 2.4, b * 2.9 + seed) * 0.09
      const crest = 1 - Math.hypot(0.03, Math.sin(Math.PI * (a * 0.72 + b * 0.62 + bend + seed)))
      const ripples = Math.sin(x * 75 + z * 42 + noise(x * 4, z * 4) * 5) * 0.0011 * (1 - rise(2, 6.5, z))
      return 0.05 + tall * (z + 5) ** 0.8 * crest * (0.8 + 0.55 * noise(a * 0.7 + 20, b * 0.8)) + ripples
    },
    tint: () => own,
  }
}

/** A pool in other land, its middle so far ahead, with a green bank. */
export function oasis(u: number, far: number, around: Land): Land {
  const green = colour('#6f8a48')
  const from = (x: number, z: number) =>
    Math.hypot((x - u * far) / (far * 0.4), (z - far) / (far * 0.34)) + drift(x * 0.9, z * 0.9, 4) * 0.12
  return {
    height: (x, z) =>
      0.07 * Math.min(1, (from(x, z) - 1) * 3) + around.height(x, z) * rise(1.1, 3, from(x, z)),
    tint: (x, y, z, level) =>
      blend(green, around.tint(x, y, z, level), rise(1, 1.42, from(x, z) + noise(x * 7, z * 7) * 0.14)),
  }
}

export function cloudSea(seed: number): Land {
  const hollow = colour('#b4a8dc')
  return {
    height(x, z) {
      const [a, b] = [(x / (z + 7)) * 6 + seed, Math.log(z + 7) * 7]
      return (z + 7) * 0.058 * (billow(a, b, 4, 0.42) - 0.98 + 0.5 * noise(a * 0.5, b * 0.5)) - 0.1
    },
    tint: (_, y, z) => blend(hollow, SNOW, rise(-0.045, 0.008, y / (z + 7))),
    soft: true,
  }
}

/** Sand that runs into the sea at a slant. */
export function beach(): Land {
  const [dry, wet] = [colour('#fbe9cc'), colour('#d6bd9c')]
  return {
    height: (x, z) =>
      Math.max(-2, (4.7 - z + x * 1.15 + noise(x * 0.7, z * 0.7) * 0.7) * 0.085) +
      noise(x * 5, z * 5) * 0.003,
    tint: (x, y, z) => blend(wet, dry, rise(0.005, 0.05, y) * (0.93 + noise(x * 90, z * 60) * 0.12)),
  }
}

/** An island at u, so far out. */
export function island(u: number, far: number): Land {
  const [sand, green, rock] = ['#fdeed2', '#4f8a55', '#9c8a7c'].map(colour)
  return {
    height(x, z) {
      const from =
        Math.hypot((x - u * far) / (far * 0.25), (z - far) / (far * 0.2)) + drift(x * 0.4, z * 0.4, 3) * 0.14
      const hill =
        rise(0.85, 0, from) *
        (0.3 + ridges(x * 0.35 + 4, z * 0.35, 4) * 0.75 + billow(x * 5, z * 5, 2) * 0.07)
      return Math.max(-1, (1 - from) * 0.4) + hill * far * 0.06
    },
    tint: (x, y, z, level) =>
      blend(sand, blend(rock, green, rise(0.4, 0.6, level + noise(x * 3, z * 3) * 0.2)), rise(0.08, 0.14, y)),
  }
}

/** A low bank across the foreground, and water between it and the land behind. */
export function bank(behind: Land): Land {
  return {
    ...behind,
    height: (x, z) =>
      Math.max(
        behind.height(x, z),
        Math.min(0.25, (3.5 - z + x * x * 0.5 + drift(x, z, 4) * 0.4) * 0.1) * (1 - rise(6, 9, z)) -
          rise(6, 9, z),
      ),
  }
}
