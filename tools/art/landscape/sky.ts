/**
 * The sky of a landscape, pixel by pixel. Places are in widths of the picture: u from its middle, v up from the
 * horizon.
 */
import { clamp, drift, rise } from '../noise'
import { blend, type Colour, colour } from '../pen'

/** Light added to light, which never passes white. */
const shine = (a: Colour, b: Colour, t: number): Colour => [
  a[0] + ((255 - a[0]) * b[0] * t) / 255,
  a[1] + ((255 - a[1]) * b[1] * t) / 255,
  a[2] + ((255 - a[2]) * b[2] * t) / 255,
]

export interface Sky {
  /** From the horizon to the top. */
  tints: [string, string, string, string, string]
  /** Where the light stands, its colour and the strength of its glow; with a radius it is a disc. */
  sun: [u: number, v: number, colour: string, glow: number, radius?: number]
  clouds?: [lit: string, shade: string, cover: number]
  /** How strong the beams are that spread from the light. */
  rays?: number
  milkyWay?: boolean
}

/** Most of the change lies low, beneath the words. */
const HEIGHTS = [0, 0.07, 0.22, 0.55, 1]

function tintAt(tints: Colour[], share: number) {
  const i = Math.max(
    1,
    HEIGHTS.findIndex(height => height >= clamp(share)),
  )
  return blend(tints[i - 1], tints[i], (clamp(share) - HEIGHTS[i - 1]) / (HEIGHTS[i] - HEIGHTS[i - 1]))
}

/** `top` is the height of the picture's upper edge. */
export function skyOf({ tints, sun, clouds, rays, milkyWay }: Sky, top: number, seed: number) {
  const stops = tints.map(colour)
  const [su, sv, sunTint, glow, radius] = sun
  const light = colour(sunTint)
  const [lit, shade] = [colour(clouds?.[0] ?? sunTint), colour(clouds?.[1] ?? sunTint)]
  const sunV = sv > 1 ? top + sv - 1 : sv

  /** The sky without its clouds, which is also the colour of far air. */
  function air(u: number, v: number) {
    // three heights averaged, so that no edge shows where the tints meet
    const at = (k: number) => tintAt(stops, (v * k) / top)
    const clear = blend(blend(at(0.8), at(1.2), 0.5), at(1), 0.34)
    const far = Math.hypot((u - su) * (sv > 1 ? 1 : 0.55), v - sunV)
    const wide = sv > 1 ? 0.5 : 0.11
    return shine(clear, light, glow * (0.6 * Math.exp(-far / wide) + 0.4 * Math.exp(-far / (wide * 0.25))))
  }

  /** A ceiling seen in perspective. It thins out over the middle, where the words stand. */
  function clouded(behind: Colour, u: number, v: number) {
    const depth = 1 / (v * 0.4 + 0.17)
    const [x, z] = [u * depth * 0.62 + seed * 7.3 + v * 0.5, depth * 3.3 + seed + u * 0.35 * v]
    const bend = drift(x * 1.3, z * 0.9, 4) * 0.2
    const calm = rise(0.08, 0.3, v / top) * (1 - rise(0.6, 0.9, v / top))
    const thick = drift(x + bend, z - bend, 8, 0.62) + clouds![2] - 0.45 - calm * 0.16
    if (thick < 0) return behind
    const facing = drift(x + bend, z - bend, 6, 0.58) - drift(x + bend + su * 0.1, z - bend + 0.08, 6, 0.58)
    const glowing = blend(lit, light, 0.75 * Math.exp((-v / top) * 5))
    const body = blend(blend(shade, behind, 0.45), glowing, clamp(0.8 + facing * 1.5 - thick * 0.4))
    return blend(behind, body, rise(0, 0.95, thick) * rise(0, 0.06, v) * (0.85 - calm * 0.66))
  }

  function dusted(behind: Colour, u: number, v: number) {
    const across = (u - 0.22 + (v / top) * 0.5) / 0.17 + drift(u * 2, v * 2, 2) * 0.25
    const band = Math.exp(-(across ** 2)) * (0.62 + 0.4 * drift(u * 7, v * 7, 6, 0.62))
    const rift = Math.exp(-((across * 2.6 + drift(u * 6 + 9, v * 6, 5, 0.62) * 1.3) ** 2))
    const tint = blend([110, 112, 210], [240, 186, 190], clamp(band - (v / top) * 0.3))
    return shine(behind, tint, clamp(band * (1 - rift * 0.72)) * 0.4 * rise(0, 0.25, v))
  }

  function at(u: number, v: number) {
    let seen = air(u, v)
    const far = Math.hypot(u - su, v - sunV)
    if (milkyWay) seen = dusted(seen, u, v)
    if (radius) seen = blend(seen, [255, 253, 240], 1 - rise(radius * 0.9, radius * 1.12, far))
    if (clouds) seen = blend(clouded(seen, u, v), seen, radius ? Math.exp(-far / 0.06) : 0)
    if (!rays) return seen
    const turn = Math.atan2(u - su, Math.abs(v - sunV))
    const beam = rise(-0.7, 1.2, drift(turn * 5, seed + far * 0.3, 3, 0.55))
    return shine(seen, light, rays * beam * Math.exp(-far / (sv > 1 ? 1.1 : 0.3)))
  }
  return { air, at }
}
