/** Everything drawn over the page pictures, redrawn together. */
import { type Span, wordsOn } from './lines'
import { moving, useText, zNone } from './look'
import { drawnRect, lineBox, pictures, place, spansOf } from './overlay'
import { paintRub } from './quarters'
import { AKM, akmAll, aycAll, colourOf, NAMED_COLOUR, rMarks, wdcAll } from './records'
import { barsSettle, el, readerOpen } from './state'

/** How far the ornamented frame reaches outside a page. */
const FRAME = 29

let timer: ReturnType<typeof setTimeout>

/** One repaint, later; a new request takes the place of the last. */
export function paintLater(ms: number) {
  clearTimeout(timer)
  timer = setTimeout(paintAyc, ms)
}

const STEPS = [frmPaint, paintAyat, paintWords, paintMarks, paintRub]

export function paintAyc() {
  if (!readerOpen()) return
  if (moving()) return paintLater(Math.max(120, barsSettle() + 10))
  for (const tint of el.pane().querySelectorAll('.aycm')) tint.remove()
  for (const step of STEPS) {
    try {
      zNone(step)
    } catch (error) {
      console.error(step.name, error)
    }
  }
}

const framed = () => {
  const { classList } = el.reader()
  return classList.contains('frm') && !classList.contains('p12') && !useText() && !el.pane().hidden
}

export const frameOut = () => (framed() ? FRAME : 0)

/** A frame around each picture in the pages box; it moves with the page. */
export function frmPaint() {
  const box = el.pages()
  for (const frame of box.querySelectorAll('.mfrm')) frame.remove()
  if (!framed()) return
  const G = box.getBoundingClientRect()
  for (const img of box.querySelectorAll('img')) {
    if (img.hidden || !img.naturalWidth || img.closest('[hidden]')) continue
    const D = drawnRect(img)
    const frame = document.createElement('div')
    frame.className = 'mfrm'
    Object.assign(frame.style, {
      left: `${D.left - G.left - FRAME}px`,
      top: `${D.top - G.top - FRAME}px`,
      width: `${D.width + 2 * FRAME}px`,
      height: `${D.height + 2 * FRAME}px`,
    })
    box.append(frame)
  }
}

/** The pictures above page 2, with what is needed to draw on their lines. */
const sheets = () =>
  pictures()
    .filter(img => Number(img.dataset.p) > 2)
    .map(img => {
      const p = Number(img.dataset.p)
      return { p, D: drawnRect(img), lines: spansOf(p) }
    })

const reach = (spans: Span[]) =>
  [Math.min(...spans.map(span => span.a)), Math.max(...spans.map(span => span.b))] as const

function paintAyat() {
  const colours = aycAll()
  if (!Object.keys(colours).length) return
  for (const { D, lines } of sheets())
    lines.forEach((spans, i) => {
      const coloured = Object.groupBy(spans, ({ w }) => `${w[0]}:${w[1]}`)
      for (const [key, own] of Object.entries(coloured))
        if (key in colours) place('aycm', lineBox(D, i, ...reach(own!), 3), colourOf(colours[key]))
    })
}

function paintWords() {
  const colours = Object.entries(wdcAll())
  if (!colours.length) return
  for (const { p, D, lines } of sheets()) {
    const wanted = new Map(
      colours.map(([key, colour]) => {
        const [s, a, i] = key.split(':').map(Number)
        return [wordsOn(p, s, a)[i], colour] as const
      }),
    )
    lines.forEach((spans, i) => {
      for (const { w, a, b } of spans) {
        const colour = wanted.get(w)
        if (colour === undefined) continue
        const box = lineBox(D, i, a, b, 2)
        place(
          'aycm wdcm',
          { ...box, top: box.top + 0.08 * box.height, height: 0.84 * box.height },
          colourOf(colour),
        )
      }
    })
  }
}

/** A small ribbon in the colour of its mark. */
export const RIB = (colour: string) =>
  `<svg class="rib" viewBox="0 0 24 24" width="22" height="22" aria-hidden="true"><path d="M6 3h12v18l-6-4.5L6 21z" fill="${colour}"/></svg>`

function paintMarks() {
  const fixed = akmAll()
  for (const { p, D, lines } of sheets()) {
    const marks = [
      ...AKM.flatMap(([key, , , colour]) => (fixed[key] ? [{ ...fixed[key], colour }] : [])),
      ...rMarks().flatMap(({ p: on, s, a }) => (on === p && s && a ? [{ s, a, colour: NAMED_COLOUR }] : [])),
    ]
    for (const { s, a, colour } of marks) {
      const line = lines.findIndex(spans => spans.some(({ w }) => w[0] === s && w[1] === a))
      if (line < 0) continue
      const first = lines[line].find(({ w }) => w[0] === s && w[1] === a)!
      const at = lineBox(D, line, first.a, first.b, 0)
      const width = Math.max(14, 0.42 * at.height)
      const ribbon = place('aycm akmm', {
        left: at.left + at.width / 2 - width / 2,
        top: at.top - 0.22 * at.height,
        width,
        height: Math.max(18, 0.5 * at.height),
      })
      ribbon.innerHTML = RIB(colour)
    }
  }
}
