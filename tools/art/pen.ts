/** What every drawing needs: chance that repeats itself, colours, paints, light and soft edges. */

export interface Size {
  w: number
  h: number
}
export interface Scene extends Size {
  draw: (size: Size) => string
  /** The JPEG's quality, 0 to 100. */
  quality?: number
  /** For a large picture: packed by the slower coder, which saves a quarter. */
  tight?: boolean
  grain?: number
}
export type Stop = [at: number, colour: string, opacity?: number]

let defs: string[] = []
/** Keeps a definition for the picture being drawn and tells how to refer to it. */
export function define(markup: (id: string) => string) {
  const id = `d${defs.length}`
  defs.push(markup(id))
  return `url(#${id})`
}
export function takeDefs() {
  const all = `<defs>${defs.join('')}</defs>`
  defs = []
  return all
}

/** Numbers from 0 to 1, the same for the same seed. */
export function chance(seed: number) {
  let state = seed * 2654435761
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
export const times = <T>(count: number, make: (i: number) => T) =>
  Array.from({ length: count }, (_, i) => make(i))
export const draw = (count: number, make: (i: number) => string) => times(count, make).join('')
/** One decimal is enough for pixels; small shapes that are scaled later keep four. */
export const n1 = (value: number) => (Math.abs(value) < 2 ? value.toFixed(4) : value.toFixed(1))

export type Colour = [number, number, number]
export const colour = (hex: string) => [1, 3, 5].map(i => Number.parseInt(hex.slice(i, i + 2), 16)) as Colour
export const hex = (parts: number[]) =>
  `#${parts.map(part => Math.round(part).toString(16).padStart(2, '0')).join('')}`
export const blend = (a: Colour, b: Colour, t: number): Colour => [
  a[0] + (b[0] - a[0]) * t,
  a[1] + (b[1] - a[1]) * t,
  a[2] + (b[2] - a[2]) * t,
]
export const mix = (a: string, b: string, t: number) => hex(blend(colour(a), colour(b), t))

const stops = (list: Stop[]) =>
  list
    .map(
      ([at, colour, opacity = 1]) =>
        `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('')
/** A paint from top to bottom of the shape; `across` from left to right. */
export const down = (...list: Stop[]) =>
  define(id => `<linearGradient id="${id}" x2="0" y2="1">${stops(list)}</linearGradient>`)
export const across = (...list: Stop[]) =>
  define(id => `<linearGradient id="${id}">${stops(list)}</linearGradient>`)
export const slant = (...list: Stop[]) =>
  define(id => `<linearGradient id="${id}" x2="1" y2="1">${stops(list)}</linearGradient>`)
export const round = (...list: Stop[]) =>
  define(id => `<radialGradient id="${id}">${stops(list)}</radialGradient>`)
/** A ball lit from the upper left. */
export const ball = (...list: Stop[]) =>
  define(id => `<radialGradient id="${id}" cx=".36" cy=".3" r=".75">${stops(list)}</radialGradient>`)

export const rect = (x: number, y: number, w: number, h: number, fill: string, more = '') =>
  `<rect x="${n1(x)}" y="${n1(y)}" width="${n1(w)}" height="${n1(h)}" fill="${fill}" ${more}/>`
export const disc = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${n1(x)}" cy="${n1(y)}" r="${n1(r)}" fill="${fill}" ${more}/>`
export const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`
export const line = (d: string, colour: string, width: number, more = '') =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${n1(width)}" stroke-linecap="round" ${more}/>`
export const put = (x: number, y: number, inner: string, scale: number | string = 1, more = '') =>
  `<g transform="translate(${n1(x)} ${n1(y)}) scale(${scale})" ${more}>${inner}</g>`

/** Light that thins out from a point. */
export const glow = (x: number, y: number, rx: number, colour: string, strength = 1, ry = rx) =>
  `<ellipse cx="${n1(x)}" cy="${n1(y)}" rx="${n1(rx)}" ry="${n1(ry)}" fill="${round(
    [0, colour, strength],
    [0.15, colour, strength * 0.68],
    [0.35, colour, strength * 0.33],
    [0.6, colour, strength * 0.11],
    [1, colour, 0],
  )}"/>`

const blurs = (id: string, x: number, y: number) =>
  `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${x} ${y}"/></filter>`
export const soft = (inner: string, x: number, y = x, more = '') =>
  `<g filter="${define(id => blurs(id, x, y))}" ${more}>${inner}</g>`

/** Shows `inner` only where the paint is white. */
export const through = (paint: string, { w, h }: Size, inner: string) =>
  `<g mask="${define(id => `<mask id="${id}" maskUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">${rect(0, 0, w, h, paint)}</mask>`)}">${inner}</g>`
export const clip = (d: string, inner: string) =>
  `<g clip-path="${define(id => `<clipPath id="${id}"><path d="${d}"/></clipPath>`)}">${inner}</g>`

/** The paper's grain, which also keeps long gradients from showing steps. */
export const grain = ({ w, h }: Size, strength = 0.05) =>
  `<rect width="${w}" height="${h}" opacity="${strength}" style="mix-blend-mode:overlay" filter="${define(
    id =>
      `<filter id="${id}" x="0" y="0" width="1" height="1"><feTurbulence type="fractalNoise" baseFrequency=".8" numOctaves="2"/><feColorMatrix values="2.4 0 0 0 -.7 2.4 0 0 0 -.7 2.4 0 0 0 -.7 0 0 0 0 1"/></filter>`,
  )}"/>`
