/** The lights that a scene can stand in, and what each makes of a colour. */
import type { Stone } from '../buildings'
import { colour, hex, mix } from '../pen'

export interface Light {
  /** From the zenith down to the horizon. */
  sky: [string, string, string, string]
  cloud: [lit: string, shade: string, cover: number]
  /** What falls on the lit side, what fills the other, and the deepest shadow. */
  key: string
  fill: string
  near: string
  haze: string
  /** What stands at the place of the light; without one there is only its glow. */
  body?: 'sun' | 'crescent' | 'moon'
  stars?: number
  /** How brightly windows burn. */
  lamp?: number
}

// biome-ignore format: a table of paints
export const LIGHTS = {
  dawn: { sky: ['#1f1a4e', '#4b3f85', '#b0789f', '#fbc5a0'], cloud: ['#f3b0a8', '#54468a', 0.44], key: '#f7bba8', fill: '#6a5aa6', near: '#1a143e', haze: '#a87fa8', stars: 90, lamp: 0.5 },
  sunrise: { sky: ['#5a58a8', '#a786bd', '#f4b4a6', '#ffe4ae'], cloud: ['#ffe0bd', '#9474ae', 0.47], key: '#ffd9ab', fill: '#9078b8', near: '#2e2054', haze: '#e9b3ac', body: 'sun' },
  morning: { sky: ['#3f68b4', '#7fa0d8', '#cfd3ea', '#ffeccf'], cloud: ['#fffaf0', '#a3a9d8', 0.47], key: '#fff1d4', fill: '#979bd0', near: '#2b2f5e', haze: '#d6d0e2', body: 'sun' },
  noon: { sky: ['#4f93b8', '#93c0d0', '#e6e2d0', '#fdebc4'], cloud: ['#ffffff', '#bcc6d6', 0.38], key: '#fff4d8', fill: '#b3a0b8', near: '#4a3552', haze: '#efdcc4', body: 'sun' },
  gold: { sky: ['#6b5490', '#c4858a', '#f5b680', '#ffe6a6'], cloud: ['#ffe2a8', '#a56c84', 0.46], key: '#ffd48f', fill: '#a8708e', near: '#38203f', haze: '#eaac88', body: 'sun' },
  dusk: { sky: ['#261c50', '#623a75', '#c95c72', '#ffab6e'], cloud: ['#ff9f80', '#5d3570', 0.48], key: '#ffa878', fill: '#77488a', near: '#20113a', haze: '#b05d7a', body: 'sun', lamp: 0.5 },
  ember: { sky: ['#1e1030', '#54203f', '#b0413f', '#f7924e'], cloud: ['#f0754e', '#3a1836', 0.58], key: '#ff9358', fill: '#6e3358', near: '#190b22', haze: '#963f48', lamp: 0.4 },
  twilight: { sky: ['#141a4a', '#28447f', '#5f86a8', '#f3cba0'], cloud: ['#d9b4b0', '#2f4078', 0.42], key: '#f3c4b4', fill: '#4f5cb4', near: '#101536', haze: '#6a80a8', body: 'crescent', stars: 130, lamp: 0.7 },
  night: { sky: ['#0c0b2a', '#1b1a4e', '#34357a', '#6a5a9e'], cloud: ['#6d6cb0', '#1d1b4c', 0.38], key: '#b0a6ff', fill: '#4644a8', near: '#0b0926', haze: '#46448a', body: 'crescent', stars: 420, lamp: 0.8 },
  stars: { sky: ['#090a26', '#171c4e', '#2c3c7a', '#7a6aa4'], cloud: ['#5b68a8', '#181c4a', 0.3], key: '#a5b0ff', fill: '#3f48a8', near: '#090a24', haze: '#434c8c', stars: 620, lamp: 0.85 },
  moon: { sky: ['#08182e', '#12365a', '#2a6482', '#6aa5ac'], cloud: ['#9cc6d0', '#16385a', 0.44], key: '#aee2f0', fill: '#3064a0', near: '#071428', haze: '#3f7590', body: 'moon', stars: 200, lamp: 0.8 },
  jade: { sky: ['#14454f', '#3a8078', '#a9c79a', '#fdeeb4'], cloud: ['#fbf0c0', '#4c8a80', 0.44], key: '#fff0b4', fill: '#579490', near: '#0c2a32', haze: '#a3c4a2', body: 'sun' },
  storm: { sky: ['#12152e', '#272f55', '#4c5a7e', '#a3a9b4'], cloud: ['#8590b0', '#171b3a', 0.68], key: '#c9d6e2', fill: '#4a5884', near: '#0c1028', haze: '#596788', lamp: 0.7 },
  dust: { sky: ['#4a2f48', '#93594f', '#d6935e', '#f3c884'], cloud: ['#eeb578', '#6a3f48', 0.6], key: '#fbcb8c', fill: '#96605e', near: '#331b2c', haze: '#cf9468' },
} satisfies Record<string, Light>

function under(tint: string, light: string) {
  const by = colour(light)
  return hex(colour(tint).map((part, i) => (part * by[i]) / 255))
}

/** A colour's three sides in this light, seen through so much `air`, 0 to 1. */
export function tone(light: Light, tint: string, air = 0): Stone {
  const lit = mix(under(tint, light.key), light.key, 0.14)
  const dark = mix(under(tint, light.fill), light.near, 0.5)
  const mid = mix(mix(under(tint, light.fill), light.fill, 0.12), lit, 0.3)
  const far = (side: string) => mix(side, light.haze, air)
  return {
    lit: far(lit),
    mid: far(mid),
    dark: far(dark),
    foot: far(mix(mid, dark, 0.45)),
    gap: light.lamp ? '#ffd08a' : far(light.near),
    lamp: light.lamp,
  }
}

export const SAND = '#f0c596'
export const ROCK = '#c79a86'
export const CLAY = '#e6bd98'
export const LIME = '#fbeedd'
export const WOOD = '#b07a52'
export const LEAF = '#5c9a62'
export const BRASS = '#ffcf70'
export const FLAME = '#ffb765'
