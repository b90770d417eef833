/** Everything drawn over the page pictures, redrawn together. */
import { Q } from '../model'
import { ayahBoxes, wordBox } from './boxes'
import { frameOut } from './look'
import { allPictures, areaOf, boxOn, margin, paintLit, place, sheets, wipe } from './overlay'
import { paintRub } from './quarters'
import { paintRecited } from './recited'
import { AKM, akmAll, aycAll, colourOf, NAMED_COLOUR, rMarks, wdcAll } from './records'
import { readerOpen } from './state'

type Sheets = ReturnType<typeof sheets>

const STEPS = [frmPaint, paintAyat, paintWords, paintMarks, paintRub, paintLit, paintRecited]

/** Paints anew what lies over the pages: colours, marks and frame. */
export function paintAyc() {
  if (!readerOpen()) return
  wipe('.aycm, .mfrm')
  const shown = sheets()
  for (const step of STEPS) {
    try {
      step(shown)
    } catch (error) {
      console.error(step.name, error)
    }
  }
}

function frmPaint() {
  const out = frameOut()
  if (!out) return
  for (const img of allPictures().filter(img => Number(img.dataset.p) > 2)) {
    const { x, y, w, h } = areaOf(img)
    place(img.matches('.pgnb') ? 'mfrm beside' : 'mfrm', {
      left: x - out,
      top: y - out,
      width: w + 2 * out,
      height: h + 2 * out,
    })
  }
}

function paintAyat(shown: Sheets) {
  const colours = aycAll()
  for (const { p, D, lines } of shown)
    for (const [s, a] of Q?.pages[p - 1] ?? []) {
      const colour = colours[`${s}:${a}`]
      if (colour === undefined) continue
      for (const box of ayahBoxes(lines, s, a)) place('aycm', boxOn(D, box, margin(D, 3)), colourOf(colour))
    }
}

function paintWords(shown: Sheets) {
  const colours = wdcAll()
  for (const { D, lines } of shown)
    for (const one of lines.flat()) {
      const colour = colours[`${one.s}:${one.a}:${one.word}`]
      if (colour === undefined) continue
      const box = boxOn(D, one, margin(D, 2))
      place(
        'aycm wdcm',
        { ...box, top: box.top + 0.08 * box.height, height: 0.84 * box.height },
        colourOf(colour),
      )
    }
}

/** A small ribbon in the colour of its mark. */
export const RIB = (colour: string) =>
  `<svg class="rib" viewBox="0 0 24 24" width="22" height="22" aria-hidden="true"><path d="M6 3h12v18l-6-4.5L6 21z" fill="${colour}"/></svg>`

function paintMarks(shown: Sheets) {
  const fixed = akmAll()
  for (const { p, D, lines } of shown) {
    const marks = [
      ...AKM.flatMap(([key, , , colour]) => (fixed[key] ? [{ ...fixed[key], colour }] : [])),
      ...rMarks().flatMap(({ p: on, s, a }) => (on === p && s && a ? [{ s, a, colour: NAMED_COLOUR }] : [])),
    ]
    for (const { s, a, colour } of marks) {
      const first = wordBox(lines, s, a, 0)
      if (!first) continue
      const at = boxOn(D, first)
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
