/** The page reader: its parts come together here. */
import '../../runtime/drawn-more'
import './reader.css'
import './pages.css'
import './typed.css'
import { layer } from '../../runtime/guard'
import { sheetOpen } from '../../runtime/sheet'
import { rdAutoSet } from './autoturn'
import { ayahSheet } from './ayah'
import { wireBars } from './bars'
import { wireGestures } from './gestures'
import { LAY, layLoad } from './lines'
import { start as startLook, useText, wideSet, zoomChanged } from './look'
import { afterClosing, afterDrawing, rAwake, start as startFollow } from './meanwhile'
import { buildNeighbours, fillSwap } from './neighbours'
import { markAyah } from './overlay'
import { paintAyc } from './paint'
import { built, closed, closeReader, drawn, opened, renderPage, turn } from './reader'
import { wirePress } from './select'
import { forgetPage, wireText, writePage } from './spoken'
import { el, readerOpen } from './state'
import { ayahOptions, start as startTafsir, turnTafsir } from './tafsir-sheet'
import { lpTipMaybe } from './tip'
import { toggleBars } from './toggle'
import { fitMushaf } from './typed'

export { openReader } from './reader'

/** What lies over the pages follows their pictures and their size; the pictures follow a size that has settled. */
function wirePictures() {
  el.pages().addEventListener('load', paintAyc, true)
  let settling: ReturnType<typeof setTimeout>
  const sizes = new ResizeObserver(() => {
    if (useText()) fitMushaf()
    paintAyc()
    if (useText()) return
    clearTimeout(settling)
    settling = setTimeout(fillSwap, 350)
  })
  sizes.observe(el.pages())
  sizes.observe(el.text())
}

/** The layout is large, and is fetched behind the first page, not before it. */
function paintWithLayout() {
  paintAyc()
  if (!LAY) void layLoad().then(paintAyc)
}

const STEPS: Record<string, 1 | -1 | undefined> = { ArrowLeft: 1, ArrowRight: -1 }
const SCROLLING = ['ArrowDown', 'ArrowUp', 'PageDown', 'PageUp', 'Home', 'End']

function keys(e: KeyboardEvent) {
  const typing = (e.target as Element).closest?.('input, textarea, select')
  if (!readerOpen() || typing || e.altKey || e.ctrlKey || e.metaKey) return
  const step = STEPS[e.key]
  // a sheet keeps its keys, but the tafsir turns with its page
  if (sheetOpen()) return step && turnTafsir(step)
  // The browser scrolls what has the focus: a page taller than the window must get it first.
  if (SCROLLING.includes(e.key)) (useText() ? el.text() : el.stage()).focus({ preventScroll: true })
  if (step) turn(step)
  else if (e.key === 'Escape') closeReader()
  else if (e.key === 'Enter' && (e.target as Element).matches('body, #reader, #stage, #mp')) toggleBars()
  else return
  e.preventDefault()
}

let resized: ReturnType<typeof setTimeout>

function resize() {
  if (!readerOpen()) return
  wideSet()
  clearTimeout(resized)
  resized = setTimeout(() => readerOpen() && !useText() && void renderPage(), 350)
}

export function start() {
  el.reader().classList.add('in-reader', 'in-pages', 'in-typed')
  built.push(buildNeighbours, wirePictures, wirePress, wireGestures, wireBars, wireText)
  drawn.push(afterDrawing, writePage, paintWithLayout, () => void fillSwap())
  zoomChanged.push(() => void fillSwap())
  opened.push(() => void rAwake(), lpTipMaybe)
  closed.push(afterClosing, forgetPage, () => rdAutoSet(0))
  ayahOptions.open = (surah, ayah) => {
    markAyah(surah, ayah)
    ayahSheet(surah, ayah)
  }
  layer('reader', { shown: readerOpen, close: closeReader })
  document.addEventListener('keydown', keys)
  startLook()
  addEventListener('resize', resize)
  startFollow()
  startTafsir()
  setTimeout(() => void layLoad(), 8000)
}
