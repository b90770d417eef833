/** The papers of the certificates. The words keep to x 160–1040 and y 130–690; the ornament stays outside. */
import { define, disc, draw, glow, line, n1, put, rect, round, type Scene, shape, slant, times } from './pen'

const [W, H] = [1200, 800]

const gold = (dark: boolean) =>
  define(id => {
    const tints = dark ? ['#b98f4a', '#f6e0a8', '#c39a52'] : ['#a07c38', '#dcc080', '#a8843e']
    const stops = draw(9, i => `<stop offset="${i / 8}" stop-color="${tints[i % 2 ? 1 : i % 4]}"/>`)
    return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x2="${W}" y2="${H}">${stops}</linearGradient>`
  })

/** A star of so many points, between two radii. */
const star = (points: number, outer: number, inner: number) =>
  `M${times(points * 2, i => {
    const [turn, r] = [(i * Math.PI) / points, i % 2 ? inner : outer]
    return `${n1(Math.sin(turn) * r)} ${n1(Math.cos(turn) * r)}`
  }).join('L')}Z`

/** The old pattern of stars and crosses, as a paint. */
const lattice = (cell: number, tint: string, width: number, x = 0, y = 0) =>
  define(id => {
    const one = [0.5, 0.27].map(r => line(star(8, cell * r, cell * r * 0.765), tint, width)).join('')
    return `<pattern id="${id}" x="${x}" y="${y}" width="${cell}" height="${cell}" patternUnits="userSpaceOnUse">${put(cell / 2, cell / 2, one + disc(0, 0, cell * 0.05, tint))}</pattern>`
  })

/** A sunburst of sixteen petals, as at the head of a manuscript. */
function rosette(r: number, tint: string, ground: string) {
  const petals = (from: number, to: number, wide: number, turn: number, fill: string) =>
    draw(16, i =>
      shape(
        `M0 ${from * r}Q${wide * r} ${(to * 0.72 + from * 0.28) * r} 0 ${to * r}Q${-wide * r} ${(to * 0.72 + from * 0.28) * r} 0 ${from * r}Z`,
        fill,
        `stroke="${tint}" stroke-width="1.1" transform="rotate(${i * 22.5 + turn})"`,
      ),
    )
  return [
    petals(0.4, 1, 0.3, 0, ground),
    petals(0.74, 0.92, 0.07, 0, tint),
    petals(0.3, 0.76, 0.24, 11.25, ground),
    petals(0.56, 0.69, 0.05, 11.25, tint),
    disc(0, 0, r * 0.5, ground, `stroke="${tint}" stroke-width="2"`),
    line(star(16, r * 0.47, r * 0.37) + star(8, r * 0.36, r * 0.275), tint, 1.1),
    shape(star(8, r * 0.2, r * 0.12), tint),
  ].join('')
}

const corners = (inset: number, inner: string) =>
  draw(4, i => put(i % 2 ? W - inset : inset, i > 1 ? H - inset : inset, inner))

const box = (inset: number) => `M${inset} ${inset}H${W - inset}V${H - inset}H${inset}Z`

/** A frame whose corners curve inward. */
function notched(inset: number, r: number) {
  const [left, top, right, foot] = [inset, inset, W - inset, H - inset]
  const bow = (x: number, y: number) => `A${r} ${r} 0 0 0 ${x} ${y}`
  return `M${left + r} ${top}H${right - r}${bow(right, top + r)}V${foot - r}${bow(right - r, foot)}H${left + r}${bow(left, foot - r)}V${top + r}${bow(left + r, top)}Z`
}

const sheet = (middle: string, edge: string) =>
  rect(-W * 0.2, -H * 0.2, W * 1.4, H * 1.4, round([0.2, middle], [1, edge]))

/** A band of stars all round, with a rosette on each corner. */
function banded(middle: string, edge: string, band: string, dark: boolean) {
  const tint = dark ? '#dcbb78' : '#b08d48'
  const paint = gold(dark)
  const between = (fill: string) => shape(box(20) + box(60), fill, 'fill-rule="evenodd"')
  return [
    sheet(middle, edge),
    shape(box(60), lattice(120, tint, 1, 0, 40), 'opacity=".07"'),
    glow(W / 2, H / 2, 760, middle, 1, 520),
    between(band) + between(lattice(40, tint, 1, 20, 20)),
    line(box(19) + box(61), paint, 2.6) + line(box(12) + notched(70, 34), paint, 1),
    corners(56, rosette(46, tint, band)),
    put(W / 2, 62, rosette(46, tint, band)),
  ].join('')
}

function marble() {
  const veins = (grain: string, seed: number, tint: string, thin: number, strength: number) =>
    `<rect x="-400" y="-500" width="2000" height="1800" opacity="${strength}" transform="rotate(-28 600 400)" filter="${define(
      id => `<filter id="${id}" color-interpolation-filters="sRGB"><feTurbulence type="turbulence" baseFrequency="${grain}" numOctaves="1" seed="${seed}"/>
        <feColorMatrix values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 ${-thin} 0 0 0 1" result="vein"/>
        <feTurbulence type="fractalNoise" baseFrequency=".011" numOctaves="6" seed="${seed}"/>
        <feDisplacementMap in="vein" scale="110" xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation=".7" result="bent"/>
        <feFlood flood-color="${tint}"/><feComposite in2="bent" operator="in"/></filter>`,
    )}"/>`
  const paint = gold(false)
  return [
    rect(0, 0, W, H, slant([0, '#f7f5f3'], [1, '#ece8e8'])),
    veins('.0016 .004', 3, '#a9a4b4', 7, 0.36) +
      veins('.003 .007', 8, '#8c8798', 48, 0.3) +
      veins('.003 .006', 12, '#c09c50', 130, 0.8),
    shape(notched(62, 40), '#fdfcfa', 'opacity=".95"'),
    line(notched(62, 40), paint, 3) + line(notched(72, 42), paint, 1),
    corners(
      62,
      shape(star(8, 22, 16.8), '#b8954e') +
        line(star(8, 15, 11.5), '#fdfcfa', 1.2) +
        disc(0, 0, 3.5, '#fdfcfa'),
    ),
  ].join('')
}

/** Great rosettes that rise from the corners. */
function violet() {
  const paint = gold(true)
  return [
    sheet('#4c3578', '#231540'),
    rect(0, 0, W, H, lattice(80, '#d9ccf2', 1), 'opacity=".1"'),
    glow(W / 2, H / 2, 900, '#4c3578', 1, 600),
    line(box(34), paint, 2.4) + line(box(44), paint, 1),
    corners(0, rosette(188, '#d4b272', '#2c1b50')),
    put(
      W / 2,
      39,
      shape(star(8, 24, 18.4), '#2c1b50', 'stroke="#d4b272" stroke-width="2"') +
        shape(star(8, 12, 7), '#d4b272'),
    ),
  ].join('')
}

const plain = (middle: string, edge: string, dark: boolean) => {
  const paint = gold(dark)
  const stud = shape(star(8, 14, 10.7), dark ? '#dcbb78' : '#b08d48')
  return (
    sheet(middle, edge) +
    line(notched(40, 28), paint, 3) +
    line(notched(50, 30), paint, 1) +
    corners(40, stud)
  )
}

const paper = (draw: () => string): Scene => ({ w: W, h: H, quality: 86, grain: 0.03, draw })

export const papers: Record<string, Scene> = {
  'cert-lux-light': paper(() => banded('#fffcf4', '#f1e6cc', '#f8f0da', false)),
  'cert-lux-dark': paper(() => banded('#1f2b58', '#0c1230', '#111a3e', true)),
  'cert-tpl-marble': paper(marble),
  'cert-tpl-violet': paper(violet),
  'cert-light-v2': paper(() => plain('#fdfbf6', '#eee6f0', false)),
  'cert-dark-v2': paper(() => plain('#33305e', '#1b1636', true)),
}
