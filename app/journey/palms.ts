/** Draws the garden from its count alone: each palm has a seed of its own, so a new one moves no other. */
import { RTL } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'

type Pen = CanvasRenderingContext2D
type Chance = () => number

const MOST = 600

/** Numbers from 0 to below 1, the same for the same seed: mulberry32. */
function rng(seed: number): Chance {
  let state = seed | 0
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32
  }
}

/** A named colour of the theme, as it holds at this element. */
const cssv = (name: string, at: Element) => getComputedStyle(at).getPropertyValue(name).trim()

/** How large the palms are drawn: the more there are, the smaller. */
export const gardenZoom = (n: number) => (n <= 24 ? 1 : Math.max(0.3, Math.sqrt(24 / n)))

const PAINTS = ['sky1', 'sky2', 'dune1', 'dune2', 'trunk', 'leaf', 'frond', 'dates', 'words'] as const
type Paints = Record<(typeof PAINTS)[number], string>

/**
 * A palm of size s with its foot at (x, y). The order of its draws fixes its shape: lean, then each frond's angle and
 * length.
 */
function drawPalm(pen: Pen, x: number, y: number, s: number, next: Chance, paints: Paints) {
  const lean = (next() - 0.5) * 30 * s
  const [cx, cy] = [x + lean, y - 70 * s]
  pen.strokeStyle = paints.trunk
  pen.lineWidth = 6 * s
  pen.lineCap = 'round'
  pen.beginPath()
  pen.moveTo(x, y)
  pen.quadraticCurveTo(x + 0.2 * lean, y - 35 * s, cx, cy)
  pen.stroke()
  for (let k = 0; k < 8; k++) {
    const angle = Math.PI * (1 + k / 7) + (next() - 0.5) * 0.2
    const long = (34 + 12 * next()) * s
    const [dx, dy] = [Math.cos(angle) * long, Math.sin(angle) * long]
    // on the left a frond is mirrored, or its tip would curl up
    const droop = dx < 0 ? -1 : 1
    const at = (out: number, side: number) =>
      [cx + dx * out - dy * side * droop, cy + dy * out + dx * side * droop] as const
    pen.fillStyle = k % 2 ? paints.leaf : paints.frond
    pen.beginPath()
    pen.moveTo(cx, cy)
    pen.quadraticCurveTo(...at(0.5, -0.28), ...at(1, 0.32))
    pen.quadraticCurveTo(...at(0.5, -0.02), cx, cy)
    pen.fill()
  }
  pen.fillStyle = paints.dates
  for (let k = 0; k < 4; k++) {
    pen.beginPath()
    pen.arc(cx + (k - 1.5) * 3 * s, cy + (5 + (k % 2) * 2) * s, 2.2 * s, 0, 2 * Math.PI)
    pen.fill()
  }
}

function drawLand(pen: Pen, w: number, h: number, paints: Paints) {
  const sky = pen.createLinearGradient(0, 0, 0, h)
  sky.addColorStop(0, paints.sky1)
  sky.addColorStop(1, paints.sky2)
  pen.fillStyle = sky
  pen.fillRect(0, 0, w, h)
  pen.fillStyle = 'rgba(255,226,150,.85)'
  pen.beginPath()
  pen.arc(0.18 * w, 0.24 * h, 20, 0, 2 * Math.PI)
  pen.fill()
  const dune = (paint: string, crest: string) => {
    pen.fillStyle = paint
    pen.fill(new Path2D(`${crest}V${h}H0Z`))
  }
  const hz = h / 2
  dune(paints.dune1, `M0 ${hz}C${[0.3 * w, hz - 25, 0.6 * w, hz + 15, w, hz - 10]}`)
  dune(paints.dune2, `M0 ${0.82 * h}C${[0.35 * w, 0.74 * h, 0.7 * w, 0.9 * h, w, 0.8 * h]}`)
}

/** What is drawn on a canvas is translated before. */
function invite(pen: Pen, w: number, h: number, paints: Paints) {
  const line = tl('سبّح «سبحان الله العظيم وبحمده» وازرع أول نخلة')
  const font = (size: number) => `${size}px "IBM Plex Sans Arabic", sans-serif`
  Object.assign(pen, {
    font: font(15),
    fillStyle: paints.words,
    textAlign: 'center',
    direction: RTL ? 'rtl' : 'ltr',
  })
  pen.font = font(15 * Math.min(1, (w - 24) / pen.measureText(line).width))
  pen.fillText(line, w / 2, 0.75 * h)
}

type Palm = { x: number; y: number; size: number; next: Chance }

/** The palms of a garden, in the order in which they were planted. */
const grove = (count: number, w: number, h: number, zoom: number) =>
  Array.from({ length: Math.min(count, MOST) }, (_, i): Palm => {
    const next = rng(i * 977 + 13)
    const depth = next()
    const x = 12 + next() * (w - 24)
    return { x, y: h / 2 + 8 + depth * (h / 2 - 14), size: (0.45 + 0.7 * depth) * zoom, next }
  })

/** Paints the land and these palms, the farthest first, in the colours that hold at `place`. */
function paint(canvas: HTMLCanvasElement, [w, h]: number[], palms: Palm[], place: Element) {
  const paints = Object.fromEntries(PAINTS.map(name => [name, cssv(`--g-${name}`, place)])) as Paints
  const pen = canvas.getContext('2d')!
  pen.save()
  pen.scale(canvas.width / w, canvas.height / h)
  drawLand(pen, w, h, paints)
  if (!palms.length) invite(pen, w, h, paints)
  for (const { x, y, size, next } of palms.toSorted((one, other) => one.y - other.y))
    drawPalm(pen, x, y, size, next, paints)
  pen.restore()
}

const sizeOf = (canvas: HTMLCanvasElement) => [canvas.clientWidth || 380, Number(canvas.dataset.height)]

export function drawGarden(canvas: HTMLCanvasElement, count: number, zoom = gardenZoom(count)) {
  // the height attribute is rewritten below, in the screen's own pixels
  canvas.dataset.height ??= String(canvas.height)
  const [w, h] = sizeOf(canvas)
  const ratio = (devicePixelRatio || 1) * (canvas.currentCSSZoom || 1)
  canvas.width = Math.round(w * ratio)
  canvas.height = Math.round(h * ratio)
  canvas.style.height = `${h}px`
  paint(canvas, [w, h], grove(count, w, h, zoom), canvas)
}

/** How far a palm of size 1 reaches to either side of its foot. */
const REACH = 66

/**
 * Adds the last palm to a garden that shows all others at this zoom. Only its own column changes: it is painted
 * on a surface of its own, with the palms that reach into it, and copied.
 */
export function drawNewest(canvas: HTMLCanvasElement, count: number, zoom: number) {
  if (count > MOST) return
  const [w, h] = sizeOf(canvas)
  const palms = grove(count, w, h, zoom)
  const { x, size } = palms.at(-1)!
  const near = palms.filter(palm => Math.abs(palm.x - x) < REACH * (palm.size + size) + 1)
  const surface = canvas.cloneNode() as HTMLCanvasElement
  paint(surface, [w, h], near, canvas)
  const at = (reach: number) => ((x + reach * size) * canvas.width) / w
  const [left, right] = [Math.floor(at(-REACH)), Math.ceil(at(REACH))]
  const column = [left, 0, right - left, canvas.height] as const
  canvas.getContext('2d')!.drawImage(surface, ...column, ...column)
}
