/** Measures of the pictures on screen, for everything that is drawn over them. */
import { lineSpans, pageRows, type Span } from './lines'
import { useText, zNone } from './look'
import { P12, SPACE } from './opening'
import { el } from './state'

export type Box = { left: number; top: number; width: number; height: number }

/** Where a picture is really drawn inside its element, which shows it whole and centred. */
export function drawnRect(img: HTMLImageElement): Box {
  const box = img.getBoundingClientRect()
  const k = Math.min(box.width / img.naturalWidth, box.height / img.naturalHeight) || 1
  const width = img.naturalWidth * k
  const height = img.naturalHeight * k
  return { left: box.left + (box.width - width) / 2, top: box.top + (box.height - height) / 2, width, height }
}

const ready = (img: HTMLImageElement | null): img is HTMLImageElement =>
  !!img && !img.hidden && img.complete && img.naturalWidth > 0

/** The pictures that show whole pages now, the right one first. */
export const pictures = () => (useText() || el.pane().hidden ? [] : [el.main(), el.second()].filter(ready))

/** The words' stretches on each of a page's fifteen lines. */
export const spansOf = (p: number): Span[][] => pageRows(p).map(row => (row.t === 'x' ? lineSpans(row) : []))

/** The box of a stretch of a line, in the pane's own place. */
export function lineBox(D: Box, line: number, a: number, b: number, widen: number): Box {
  const P = el.pane().getBoundingClientRect()
  return {
    left: D.left - P.left + D.width * (1 - b) - widen,
    top: D.top - P.top + (line * D.height) / 15,
    width: D.width * (b - a) + 2 * widen,
    height: D.height / 15,
  }
}

export function place(cls: string, box: Box, colour = '') {
  const mark = document.createElement('div')
  mark.className = cls
  for (const key of ['left', 'top', 'width', 'height'] as const) mark.style[key] = `${box[key]}px`
  if (colour) mark.style.background = colour
  el.pane().append(mark)
  return mark
}

/** Boxes of an ayah on pages 1 and 2. */
function boxes12(D: Box, p: number, a: number): Box[] {
  const P = el.pane().getBoundingClientRect()
  const [kx, ky] = [D.width / SPACE.w, D.height / SPACE.h]
  return (P12[p]?.L ?? []).flatMap(([top, bottom, segments]) =>
    segments
      .filter(([ayah]) => ayah === a)
      .map(([, left, right]) => ({
        left: D.left - P.left + left * kx - 3,
        top: D.top - P.top + top * ky,
        width: (right - left) * kx + 6,
        height: (bottom - top) * ky,
      })),
  )
}

/** One box for each line that holds words of the ayah. */
export function ayahBoxes(img: HTMLImageElement, s: number, a: number): Box[] {
  const p = Number(img.dataset.p)
  const D = drawnRect(img)
  if (p <= 2) return P12[p]?.s === s ? boxes12(D, p, a) : []
  return spansOf(p).flatMap((spans, i) => {
    const own = spans.filter(({ w }) => w[0] === s && w[1] === a)
    return own.length
      ? [lineBox(D, i, Math.min(...own.map(span => span.a)), Math.max(...own.map(span => span.b)), 3)]
      : []
  })
}

export function clearHl() {
  for (const box of el.pane().querySelectorAll('.ahl')) box.remove()
}

/** Lights an ayah on a picture. */
export function markAyah(img: HTMLImageElement, s: number, a: number) {
  clearHl()
  zNone(() => {
    for (const box of ayahBoxes(img, s, a)) place('ahl', box)
  })
}
