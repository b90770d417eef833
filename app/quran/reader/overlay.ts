/**
 * Boxes over the page pictures. They lie in the box of the pages and are placed by layout, which knows
 * no transforms: so they slide, zoom and grow with the page, and can be drawn in mid-motion.
 */
import { lineSpans, pageRows, type Span } from './lines'
import { P12, SPACE } from './opening'
import { el } from './state'

export type Box = { left: number; top: number; width: number; height: number }
/** A picture's place in the box of the pages. */
export type Area = { x: number; y: number; w: number; h: number }

/** A picture is shown whole and centred in its element. */
function fitted(img: HTMLImageElement, box: Box): Box {
  const k = Math.min(box.width / img.naturalWidth, box.height / img.naturalHeight) || 1
  const width = img.naturalWidth * k
  const height = img.naturalHeight * k
  return { left: box.left + (box.width - width) / 2, top: box.top + (box.height - height) / 2, width, height }
}

/** Where a picture is drawn on the screen at this moment. */
export const drawnRect = (img: HTMLImageElement) => fitted(img, img.getBoundingClientRect())

export function areaOf(img: HTMLImageElement): Area {
  const at = img.closest<HTMLElement>('.pgnbw') ?? img
  const box = { left: at.offsetLeft, top: at.offsetTop, width: img.offsetWidth, height: img.offsetHeight }
  const { left, top, width, height } = fitted(img, box)
  return { x: left, y: top, w: width, h: height }
}

const ready = (img: HTMLImageElement) => img.complete && img.naturalWidth > 0 && !img.closest('[hidden]')

/** The pictures on show, the right one first. */
export const pictures = () => [el.main(), el.second()].filter(ready)

/** With the neighbours that wait beside them. */
export const allPictures = () => [...el.pages().querySelectorAll('img')].filter(ready)

/** The words' stretches on each of a page's fifteen lines. */
export const spansOf = (p: number): Span[][] => pageRows(p).map(row => (row.t === 'x' ? lineSpans(row) : []))

/** The pictures of fifteen lines, with what is needed to draw on them. */
export const sheets = (among = pictures()) =>
  among
    .map(img => ({ img, p: Number(img.dataset.p) }))
    .filter(({ p }) => p > 2)
    .map(({ img, p }) => ({ p, D: areaOf(img), lines: spansOf(p) }))

/** The box of a stretch of a line. */
export const lineBox = (D: Area, line: number, a: number, b: number, widen: number): Box => ({
  left: D.x + D.w * (1 - b) - widen,
  top: D.y + (line * D.h) / 15,
  width: D.w * (b - a) + 2 * widen,
  height: D.h / 15,
})

export function place(cls: string, box: Box, colour = '') {
  const mark = document.createElement('div')
  mark.className = cls
  for (const key of ['left', 'top', 'width', 'height'] as const) mark.style[key] = `${box[key]}px`
  if (colour) mark.style.background = colour
  el.pages().append(mark)
  return mark
}

export function wipe(selector: string) {
  for (const box of el.pages().querySelectorAll(selector)) box.remove()
}

/** One box for each line that holds words of the ayah. */
export const ayahBoxes = (D: Area, lines: Span[][], s: number, a: number): Box[] =>
  lines.flatMap((spans, i) => {
    const own = spans.filter(({ w }) => w[0] === s && w[1] === a)
    return own.length ? [lineBox(D, i, own[0].a, own.at(-1)!.b, 3)] : []
  })

function openingBoxes(D: Area, p: number, s: number, a: number): Box[] {
  const [kx, ky] = [D.w / SPACE.w, D.h / SPACE.h]
  return P12[p]
    .filter(part => p === s && part.ayah === a)
    .map(({ top, bottom, left, right }) => ({
      left: D.x + left * kx - 3,
      top: D.y + top * ky,
      width: (right - left) * kx + 6,
      height: (bottom - top) * ky,
    }))
}

let lit: { s: number; a: number } | undefined

export function paintLit() {
  wipe('.ahl')
  if (!lit) return
  for (const img of pictures()) {
    const p = Number(img.dataset.p)
    const D = areaOf(img)
    const boxes = p <= 2 ? openingBoxes(D, p, lit.s, lit.a) : ayahBoxes(D, spansOf(p), lit.s, lit.a)
    for (const box of boxes) place('ahl', box)
  }
}

/** Lights an ayah on the pictures, also on one still to come. The answer puts out this light and no later one. */
export function markAyah(s: number, a: number) {
  const mine = { s, a }
  lit = mine
  paintLit()
  return () => lit === mine && clearHl()
}

export function clearHl() {
  lit = undefined
  wipe('.ahl')
}
