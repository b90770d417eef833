/** The page reader: its parts come together here. */
import './reader.css'
import { layer } from '../../runtime/guard'
import { rFindSheet } from '../search'
import { openTafsir } from '../tafsir'
import { wireBars } from './bars'
import { lpTipMaybe } from './facts'
import { afterDrawing, rAwake, start as startFollow } from './follow'
import { wireGestures } from './gestures'
import { layLoad } from './lines'
import { start as startLook, useText } from './look'
import { buildNeighbours, syncNeighbours } from './neighbours'
import { paintLater } from './paint'
import {
  built,
  closed,
  closeReader,
  drawn,
  opened,
  openPosition,
  openReader,
  renderPage,
  turn,
} from './reader'
import { wirePress } from './select'
import { el, readerOpen } from './state'
import { fitMushaf } from './typed'

function wirePictures() {
  for (const img of [el.main(), el.second()]) img.addEventListener('load', () => paintLater(40))
  new ResizeObserver(() => paintLater(60)).observe(el.pages())
}

function keys(e: KeyboardEvent) {
  const typing = (e.target as Element).closest?.('input, textarea, select')
  if (!readerOpen() || typing || e.altKey || e.ctrlKey || e.metaKey) return
  if (e.key === 'ArrowLeft') turn(1)
  else if (e.key === 'ArrowRight') turn(-1)
  else if (e.key === 'Escape') closeReader()
  else return
  e.preventDefault()
}

let resized: ReturnType<typeof setTimeout>

function resize() {
  if (!readerOpen()) return
  clearTimeout(resized)
  if (useText()) fitMushaf()
  else resized = setTimeout(() => readerOpen() && void renderPage(), 350)
}

/** Any element of the app may carry a page, or one of the reader's places. */
function press(e: MouseEvent) {
  const target = e.target as Element
  const open = target.closest<HTMLElement>('[data-open]')?.dataset.open
  const place = target.closest<HTMLElement>('[data-pos]')?.dataset.pos
  if (open) openReader(open)
  else if (place) openPosition(place)
}

export function start() {
  built.push(buildNeighbours, wirePictures, wirePress, wireGestures, () =>
    wireBars({ tafsir: () => openTafsir(), find: rFindSheet }),
  )
  drawn.push(
    afterDrawing,
    () => paintLater(400),
    () => void syncNeighbours(),
  )
  opened.push(() => void rAwake(), lpTipMaybe)
  closed.push(() => void rAwake())
  layer('reader', { shown: readerOpen, close: closeReader })
  document.addEventListener('keydown', keys)
  document.addEventListener('click', press)
  addEventListener('resize', resize)
  startLook()
  startFollow()
  setTimeout(() => void layLoad(), 8000)
}
