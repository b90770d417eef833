/** How a page is shown: one or two pages, wide or typed; its size; light or night. */
import { keep } from '../../runtime/sheet'
import { record, store } from '../../runtime/store'
import { within } from '../../runtime/text'
import { isDark, onTheme, wear } from '../../runtime/theme'
import { el, nightHours, page, readerOpen, ZM } from './state'

/** The writing sizes; from the second on the page is typed, since a larger picture would only blur. */
export const ZLV: [size: number, name: string][] = [
  [1, 'عادي'],
  [1.35, 'كبير'],
  [2.1, 'الأكبر'],
]

/** The size that the user chose. A store may have 1.7, which isn't on offer: the next smaller size counts. */
export function writingSize() {
  const size = Number(store.get<unknown>('rdZoom', 1))
  return Math.abs(size - 1.7) < 0.01 ? 1.35 : size >= 1 && size <= 3 ? size : 1
}

const on = (key: string, fallback: boolean) => store.get<unknown>(key, fallback) === true

export type Layout = 'one' | 'two' | 'wide' | 'text'
/** The layout that the user chose. */
const rLayout = (): Layout =>
  on('mushafText', false) ? 'text' : on('wideRead', true) ? 'wide' : on('spread', true) ? 'two' : 'one'

export function setLayout(layout: Layout) {
  keep('spread', layout === 'two')
  store.set('wideRead', layout === 'wide')
  store.set('mushafText', layout === 'text')
}

export const useText = () => on('mushafText', false) || writingSize() > 1.01

/** What the bars and the margins take of the window's height. */
const AROUND = 132
const SHAPE = 2281 / 1418

/** Whether the window is so low that a whole page would stand there in small writing. */
const isLow = () => innerWidth > innerHeight && innerHeight <= 560

/** How much larger than usual the system and the window show everything. */
let enlarged = 1

/** What is usual on a screen, known by its dots, is the least that the system has shown there. */
function measure() {
  // a browser's panel beside the page narrows it, and leaves its height
  const inside = Math.max(innerWidth / outerWidth, innerHeight / outerHeight)
  const system = Math.max(1, Math.round(4 * devicePixelRatio * inside) / 4) || 1
  const dots = Math.round(screen.width * system)
  const usual = record<number>('rdUsual', (_, scale) => scale > 0)
  if (!(usual[dots] <= system)) store.set('rdUsual', { ...usual, [dots]: system })
  enlarged = devicePixelRatio / Math.min(system, usual[dots] ?? system)
}

/** Whether a whole page would be small, or smaller than it is meant to be: then one fills the width, and scrolls. */
const isTight = () => isLow() || enlarged > 1.05

/** Whether two pages face each other: they are wanted, as pictures, and have room. A tall window shows one larger. */
export const spreadOn = () =>
  on('spread', true) &&
  !useText() &&
  innerWidth >= 700 &&
  innerWidth > innerHeight &&
  (rLayout() === 'two' || !isTight())

/** The layout that is on show, for the settings. */
export const layoutShown = () => (useText() ? 'text' : spreadOn() ? 'two' : rLayout())

/** The facing pages on show, the right one first; pages 1 and 2 stand alone. */
export function pagesShown(): number[] {
  if (!spreadOn() || page <= 2) return [page]
  const right = page % 2 ? page : page - 1
  return [right, right + 1]
}

/** A page as wide as the window, where a whole one would be too small. */
export const wideNow = () => on('wideRead', true) && readerOpen() && isTight() && pagesShown().length === 1

/**
 * Tells the style what it needs of the window: whether a page fills its width, and how large a pixel of its screen is.
 * In an enlarged window with room enough a page is as much larger as all else.
 */
export function wideSet() {
  el.reader().classList.toggle('wide', wideNow())
  const most = isLow() ? '100cqw' : `${(innerHeight * enlarged - AROUND) / SHAPE}px`
  el.reader().style.setProperty('--most', most)
  el.reader().style.setProperty('--grown', String(enlarged))
  el.pane().style.setProperty('--dot', `${1 / devicePixelRatio}px`)
}

/** How far the ornamented frame reaches outside a page; the opening pages carry their own. */
export const frameOut = () => (on('rFrm', false) && page > 2 ? 29 : 0)

/** The width of a quarter mark, and the gap between a page and its neighbours in which the marks stand. */
export const rubWidth = () => Math.round(within(36, 0.11 * innerWidth, 50))
export const gap = () => Math.max(rubWidth() + 18, Math.round(0.34 * innerWidth)) + 2 * frameOut()

function autoNightNow() {
  const { fajr, maghrib } = nightHours.of()
  const now = new Date()
  return now >= maghrib || now < fajr
}

/** Whether the page is shown in its night look. */
export function rNight(): boolean {
  if (on('mAuto', false)) return autoNightNow()
  const chosen = store.get<unknown>('mNight', null)
  return typeof chosen === 'boolean' ? chosen : isDark()
}

/** Light, night, or by the hours of the day. */
export type Ground = 'app' | 'night' | 'auto'
/** The ground that the user chose for the page. */
export const rBg = (): Ground => (on('mAuto', false) ? 'auto' : rNight() ? 'night' : 'app')

/** Stores the page's ground and shows it. */
export function rBgSet(ground: Ground) {
  keep('mAuto', ground === 'auto')
  if (ground !== 'auto') keep('mNight', ground === 'night')
  rNightSet()
}

export const toggleNight = () => rBgSet(rNight() ? 'app' : 'night')

/** Steps that follow a change of the page's look. */
export const lookChanged: (() => void)[] = []

/** Gives the reader the light or night look that holds now. */
export function rNightSet() {
  const night = rNight()
  wear(night)
  el.reader().classList.toggle('mnight', night)
  el.reader().classList.toggle('mlight', !night)
  for (const step of lookChanged) step()
}

/** Gives the page greys in place of colours, and an ornamented frame, where the user wants them. */
export function rDecoSet() {
  el.reader().classList.toggle('nocol', on('rNoCol', false))
  el.reader().classList.toggle('frm', on('rFrm', false))
}

/** Steps that follow when the page leaves its normal size, and when it returns to it. */
export const zoomChanged: (() => void)[] = []

/** The magnified page never leaves an edge of the stage. */
export function zApply() {
  const zoomed = ZM.s > 1
  const pane = el.pane()
  if (zoomed) {
    ZM.x = within(pane.clientWidth * (1 - ZM.s), ZM.x, 0)
    ZM.y = within(pane.clientHeight * (1 - ZM.s), ZM.y, 0)
  }
  pane.style.transform = zoomed ? `translate(${ZM.x}px, ${ZM.y}px) scale(${ZM.s})` : ''
  if (zoomed === el.reader().classList.contains('zoomed')) return
  el.reader().classList.toggle('zoomed', zoomed)
  for (const step of zoomChanged) step()
}

/** Ends the magnification. */
export function zReset() {
  Object.assign(ZM, { s: 1, x: 0, y: 0 })
  zApply()
}

export function start() {
  measure()
  addEventListener('resize', measure)
  onTheme(() => readerOpen() && rNightSet())
  setInterval(() => {
    if (readerOpen() && on('mAuto', false) && el.reader().classList.contains('mnight') !== rNight())
      rNightSet()
  }, 60_000)
}
