/**
 * A page fitted to its box, filled to its height and reduced to its pixels: which fit is wanted, and the workers that
 * make it away from the turn.
 */
import { store } from '../../runtime/store'
import { pagesShown, spreadOn, useText, wideNow } from './look'
import { SPACE } from './opening'
import { barsShown, el, ZM } from './state'
import { filledHeight } from './taller'

const mFillOn = () => store.get<unknown>('mFill', true) !== false

/** Height by width to fill, and the width in pixels of the screen to reduce to. A 0 leaves that as it is. */
export type Fit = { aspect: number; width: number }
export const PLAIN: Fit = { aspect: 0, width: 0 }

/** A side of a box as laid out: with its fractions, whatever the zoom or a movement makes of it. */
const length = (box: Element, side: 'width' | 'height') => Number.parseFloat(getComputedStyle(box)[side]) || 0

/** Height by width that page p is to fill; 0 leaves the picture as it is. */
function fillAspect(p: number) {
  if (!mFillOn() || p <= 2 || spreadOn() || wideNow()) return 0
  const [w, h] = [length(el.pages(), 'width'), length(el.pages(), 'height')]
  return w >= 50 && h >= 50 && filledHeight(SPACE.w, SPACE.h, h / w) ? h / w : 0
}

/** A magnified page needs all its pixels. */
function reducedWidth() {
  const width = Math.round(length(el.main(), 'width') * devicePixelRatio)
  return ZM.s > 1 || width < 50 || width >= SPACE.w ? 0 : width
}

/** The last fit of a page of fifteen lines, with the bars hidden and shown. */
const LAST: [hidden?: Fit, shown?: Fit] = []

/** How page p is to be shown now. */
export function fitOf(p: number): Fit {
  if (useText()) return PLAIN
  const fit = { aspect: fillAspect(p), width: reducedWidth() }
  if (p > 2 && ZM.s === 1) LAST[Number(barsShown())] = fit
  return fit
}

/** What a toggle of the bars will ask for, as far as it is known. */
export const otherFit = () => LAST[Number(!barsShown())]

type Job = {
  p: number
  plain: ArrayBuffer
  fit: Fit
  wanted: () => boolean
  done: (picture?: Blob) => void
}

const waiting: Job[] = []
/** Two workers, since two pages stand side by side. */
const crew: { worker?: Worker; busy?: boolean }[] = [{}, {}]

/** Gives a free worker the next page: of those that wait, the pages on show come first, then the nearest. */
function next() {
  const free = crew.find(({ busy }) => !busy)
  if (!free) return
  const middle = (pagesShown()[0] + pagesShown().at(-1)!) / 2
  const job = waiting.sort((a, b) => Math.abs(a.p - middle) - Math.abs(b.p - middle)).shift()
  if (!job) return
  const end = (picture?: Blob) => {
    free.busy = false
    job.done(picture)
    next()
  }
  if (!job.wanted()) return end()
  free.busy = true
  free.worker ??= new Worker(new URL('./filler.ts', import.meta.url), { type: 'module' })
  free.worker.onmessage = ({ data }) => end(data)
  free.worker.onerror = () => {
    free.worker?.terminate()
    free.worker = undefined
    end()
  }
  free.worker.postMessage([job.plain, job.fit])
}

/** The fitted picture; nothing when that fails, or when nobody wants it any more by its turn. */
export const fillPage = (job: Omit<Job, 'done'>) =>
  new Promise<Blob | undefined>(done => {
    waiting.push({ ...job, done })
    next()
  })
