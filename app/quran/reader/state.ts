/** What all parts of the page reader share: the page on show, its zoom, and the layer's elements. */
import { $, within } from '../../runtime/text'

export const PAGES = 604

export const isPage = (p: unknown): p is number => Number.isInteger(p) && Number(p) >= 1 && Number(p) <= PAGES

/** The current page, 1 to 604. */
export let page = 1
/** Direction of the next turn's animation: 1 forward, -1 back, 0 none. */
export let turnDir = 0
/** Raised by every drawing; one that finds it changed after waiting gives up. */
export let loadSeq = 0

export const clampPage = (p: unknown) => within(1, Math.round(Number(p)) || 1, PAGES)

export function setPage(p: number, direction = 0) {
  page = clampPage(p)
  turnDir = direction
}

export const nextLoad = () => ++loadSeq

/** Size and place of a magnified page. */
export const ZM = { s: 1, x: 0, y: 0, moved: false }

/** The day's fajr and maghrib, which the start fills in from the prayer clock. */
export const nightHours = {} as { of: () => { fajr: Date; maghrib: Date } }

/** The reader's elements. */
export const el = {
  reader: () => $('#reader')!,
  stage: () => $('#stage')!,
  /** the picture pane; in it the leaf, which is header, footer and the box of the pages */
  pane: () => $('#pimg')!,
  leaf: () => $('#leaf')!,
  pages: () => $('#pgs')!,
  text: () => $('#mp')!,
  main: () => $<HTMLImageElement>('#pageImg')!,
  second: () => $<HTMLImageElement>('#pageImg2')!,
}

export const barsShown = () => el.reader().classList.contains('ui')

/** The reader's markup exists from its first opening on. */
export const readerOpen = () => !el.reader().hidden && !!$('#stage')
