/** A page that fills a tall window: when it is wanted, and the worker that makes it away from the turn. */
import { store } from '../../runtime/store'
import { spreadOn, useText, wideNow } from './look'
import { SPACE } from './opening'
import { barsShown, el, page } from './state'
import { filledHeight } from './stretch'

const mFillOn = () => store.get<unknown>('mFill', true) !== false

/** The last aspect with the bars hidden and shown. */
const ASP: [hidden: number, shown: number] = [0, 0]

/** Height by width that page p is to fill; 0 leaves the picture as it is. */
export function fillAspect(p: number) {
  if (!mFillOn() || p <= 2 || spreadOn() || useText() || wideNow()) return 0
  const { clientWidth: w, clientHeight: h } = el.pages()
  if (w < 50 || h < 50) return 0
  return (ASP[Number(barsShown())] = filledHeight(SPACE.w, SPACE.h, h / w) ? h / w : 0)
}

/** What a toggle of the bars will ask for, as far as it is known. */
export const otherAspect = () => (mFillOn() ? ASP[Number(!barsShown())] : 0)

type Job = { p: number; plain: Blob; aspect: number; wanted: () => boolean; done: (picture: Blob) => void }

const waiting: Job[] = []
let worker: Worker | undefined
let busy = false

/** Of those that wait, the page nearest to the reader comes first. */
function next() {
  if (busy) return
  const job = waiting.sort((a, b) => Math.abs(a.p - page) - Math.abs(b.p - page)).shift()
  if (!job) return
  const end = (filled?: Blob) => {
    busy = false
    job.done(filled ?? job.plain)
    next()
  }
  if (!job.wanted()) return end()
  busy = true
  worker ??= new Worker(new URL('./filler.ts', import.meta.url), { type: 'module' })
  worker.onmessage = ({ data }) => end(data)
  worker.onerror = () => {
    worker?.terminate()
    worker = undefined
    end()
  }
  worker.postMessage([job.plain, job.aspect])
}

/** The filled picture; the plain one when that fails, or when nobody wants it any more by its turn. */
export const fillPage = (job: Omit<Job, 'done'>) =>
  new Promise<Blob>(done => {
    waiting.push({ ...job, done })
    next()
  })
