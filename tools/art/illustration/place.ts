/** Puts things on the stage, with the light on their edge and their shadow or their image in the water. */
import type { Stone } from '../buildings'
import { chance, clip, define, n1, put, times } from '../pen'
import { type Layer, SCREEN, type Stage, U } from './compose'
import { tone } from './lights'

export interface Paint {
  tone: (colour: string) => Stone
  random: () => number
}
/** About 100 units high, its foot at the origin, lit from the right. What shines is given apart. */
export type Thing = (paint: Paint) => string | [body: string, shine: string]
type Footing = 'ground' | 'water' | 'marble' | 'air'

const filter = (steps: string) =>
  define(id => `<filter id="${id}" y="-.2" height="1.4" color-interpolation-filters="sRGB">${steps}</filter>`)

function rimmed(stage: Stage, body: string, size: number) {
  const edge = (by: number, blur: number, strength: number, name: string) =>
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${blur}"/><feOffset dx="${-stage.side * by}" dy="${by * 0.8}"/>
    <feComposite in="SourceAlpha" operator="out" result="edge"/>
    <feFlood flood-color="${stage.light.key}" flood-opacity="${strength}"/><feComposite in2="edge" operator="in" result="${name}"/>`
  const wide = Math.min(size * 0.3, 9)
  const steps = `${edge(Math.min(0.6 + size * 0.04, 2), 0.4, 0.42, 'rim')}${edge(wide, wide * 0.7, 0.12, 'wash')}
    <feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="wash"/><feMergeNode in="rim"/></feMerge>`
  return `<g filter="${filter(steps)}">${body}</g>`
}

/** The farther back on the ground, the more air lies before a thing. */
const airAt = (y: number) => Math.min(1, Math.max(0, (80 - y) / 18)) * 0.26

function stand(stage: Stage, thing: Thing, footing: Footing, spots: number[][]) {
  const { light, side, w } = stage
  const drawn = spots.map(([across, y, size], i) => {
    const air = footing === 'air' ? 0.08 : airAt(y)
    const made = thing({ tone: colour => tone(light, colour, air), random: chance(stage.seed + i * 31) })
    const [body, shine] = typeof made === 'string' ? [made, ''] : made
    const [x, k] = [(across * w) / 100, (size * U) / 100]
    const here = (inner: string) => put(x, y * U, inner, `${k * side} ${Math.abs(k)}`)
    const lean = Math.max(-1.3, Math.min(1.3, (stage.sun.x - x) / 420))
    const laid = footing === 'ground' ? `1 0 ${n1(lean * 0.7)} -.16` : '1 0 0 -.8'
    const cast = `<g transform="translate(0 ${y * U - 4}) matrix(${laid} 0 0) translate(0 ${-y * U})">${here(body)}</g>`
    const contact = `<g transform="translate(0 ${y * U + 4}) scale(1 .5) translate(0 ${-y * U})">${here(clip('M-400-9H400V9H-400Z', body))}</g>`
    return { body: here(body), shine: here(shine), cast: contact + cast }
  })
  const all = (part: 'body' | 'shine' | 'cast') => drawn.map(one => one[part]).join('')
  const below = {
    ground: `<feFlood flood-color="${light.near}"/><feComposite in2="SourceAlpha" operator="in"/><feGaussianBlur stdDeviation="2.6 1.6"/>`,
    marble:
      '<feGaussianBlur stdDeviation="3 7"/><feComponentTransfer><feFuncA type="linear" slope=".6"/></feComponentTransfer>',
    water: `<feTurbulence type="fractalNoise" baseFrequency=".004 .09" numOctaves="2"/>
      <feDisplacementMap in="SourceGraphic" scale="34" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation="2 1"/>`,
  }
  return [
    footing === 'air' ? '' : `<g opacity=".45" filter="${filter(below[footing])}">${all('cast')}</g>`,
    rimmed(stage, all('body'), Math.abs(spots[0][2])),
    `<g ${SCREEN}>${all('shine')}</g>`,
  ].join('')
}

const placing =
  (footing: Footing) =>
  (thing: Thing, ...spots: number[]): Layer =>
  stage =>
    stand(
      stage,
      thing,
      footing,
      times(spots.length / 3, i => spots.slice(i * 3, i * 3 + 3)),
    )
/** Each takes x, y and size, once for every copy. Things face the light; a negative size turns one away. */
export const at = placing('ground')
export const afloat = placing('water')
export const onMarble = placing('marble')
export const aloft = placing('air')

/** Many of a thing between two corners, the far ones smaller; `size` is that of the nearest. */
export const many =
  (
    thing: Thing,
    count: number,
    left: number,
    top: number,
    right: number,
    foot: number,
    size: number,
  ): Layer =>
  stage => {
    const random = chance(stage.seed)
    const spots = times(count, i => {
      const y = top + (foot - top) * random()
      const far = Math.max(0.3, 1 - (foot - y) / Math.max(8, foot - 56))
      return [left + ((right - left) * (i + random())) / count, y, size * far * (0.78 + random() * 0.3)]
    })
    return stand(
      stage,
      thing,
      foot > 98 ? 'air' : 'ground',
      spots.sort((a, b) => a[1] - b[1]),
    )
  }
