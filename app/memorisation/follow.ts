/**
 * Follows a recitation. The latest heard words are read anew with each that follows: what seemed a mistake may prove to
 * be the beginning of a repetition, or half a word. So a word is judged only when two more have been heard.
 */
import type { Seg } from '../asr/stretch'
import { begins, hzAlign, type Step } from './align'
import { HZ_OPEN, heard, hzM, hzPhEq, isBeside, surely } from './match'
import { HZ, type Mistake, type Moment } from './passage'
import { type Found, goesOn, isAside, isLeftOut, isOneForOne, judge, type Reading } from './verdict'

/** Who shows the recitation. */
export type Watcher = {
  /** word j has been passed, or is seen differently now */
  passed: (j: number) => void
  /** some words were said */
  said: () => void
  /** a word was said amiss */
  amiss: (mistake: Mistake) => void
  /** a word never came, and was passed over */
  gaveUp: () => void
  /** mistakes were taken back */
  revised: () => void
}

let watcher: Watcher | undefined
export const watch = (next: Watcher) => (watcher = next)

/** How many heard words are read anew. */
const RECENT = 30

/** Whether the passage has been recited to its end. */
export const hzDone = () => HZ.i >= HZ.W.length

const plain = () => HZ.mode === 'plain'

/** The moment of a word heard now. Without its measured time, recognition is taken to be 0.8 s behind. */
function hzWhen(seg?: Seg): Moment | null {
  const r = HZ.rec.length - 1
  if (r < 0) return null
  if (seg && seg[0] > 0) return { r, t: seg[0], d: seg[1] }
  return { r, t: Math.max(0, (Date.now() - HZ.rec[r].t0) / 1000 - 0.8), d: 0 }
}

/** Whether a step leads to the next word as surely as is needed to show it before more is heard. */
function isNext(step: Step) {
  if (isLeftOut(step) || isAside(step)) return false
  const [h, w] = [HZ.buf[step.a], HZ.W[step.j]]
  if (!isOneForOne(step) || surely(h, w)) return true
  return plain() && !w.mq && !begins(h.x, w) && (hzPhEq(h, w) || hzM(h, w))
}

/** How many steps are certain: those that have two words behind them, and the next words as far as they are surely said. */
function certain(reading: Reading) {
  const { steps } = reading
  let count = steps.findLastIndex(({ na }) => na <= HZ.buf.length - 2) + 1
  let { begun, i } = judge(reading, count, HZ.firm)
  // what lies before his beginning was not said yet, though it lies behind
  const isSaid = ({ j, nj }: Step) => j >= begun && nj <= i
  while (steps[count] && (isSaid(steps[count]) || (steps[count].j === i && isNext(steps[count]))))
    i = Math.max(i, steps[count++].nj)
  return count
}

/** Each word keeps the moment when it was first said. */
function keepMoments(steps: Step[]) {
  let top = HZ.firm.i
  for (const { na, j, nj } of steps) {
    for (let k = Math.max(j, top); k < nj; k++) HZ.W[k].at = HZ.buf[na - 1]?.at
    top = Math.max(top, nj)
  }
}

/** Whether what is no part of the passage is said by every reciter. */
function isExpected({ a, na, j }: Step) {
  const words = HZ.buf.slice(a, na)
  return isBeside(HZ.W, j, words) || words.every(({ x }) => HZ_OPEN.has(x))
}

/** Reads the latest words anew. At the end all of them are judged. */
function read(atEnd: boolean) {
  const { W, mode, buf: heard, from, firm } = HZ
  const steps = hzAlign(heard, { W, mode, j: from, top: firm.i }, HZ.rows)
  const reading = { W, mode, heard, steps }
  const count = atEnd ? steps.length : certain(reading)
  const found = judge(reading, count, firm)
  keepMoments(steps.slice(0, count))
  for (const word of W.slice(found.begun, found.i)) word.at ??= null
  const last = steps.at(-1)
  HZ.placed = !last || (isAside(last) ? isExpected(last) : last.nj <= found.i)
  show(found)
  if (heard.length <= RECENT) return

  // the older half is done with, up to where the reciter was right: a slip shows by what stood before it
  const half = steps.findLastIndex(({ na }) => na <= RECENT / 2)
  const right = steps.findLastIndex((_, n) => n <= half && goesOn(reading, n + 1))
  if (right < 0 && heard.length < 2 * RECENT) return
  const done = right < 0 ? half : right
  HZ.firm = judge(reading, done + 1, firm)
  start(steps[done].nj, steps[done].na)
}

/** Forgets the first heard words: the reciter stands at this place after them. */
function start(from: number, heard: number) {
  HZ.from = from
  HZ.rows = []
  HZ.buf.splice(0, heard)
  HZ.used += Math.max(0, heard - HZ.open)
  HZ.open = Math.max(0, HZ.open - heard)
}

const isSame = (one: Mistake) => (other: Mistake) => one.i === other.i && one.kind === other.kind

/** Takes over what was found, and tells of what is new. */
function show({ begun, i, mistakes }: Found) {
  const [before, known] = [HZ.i, HZ.E]
  HZ.begun = begun
  HZ.i = i
  HZ.E = mistakes
  const fresh = mistakes.filter(mistake => !known.some(isSame(mistake)))
  const takenBack = i < before || known.some(mistake => !mistakes.some(isSame(mistake)))
  const late = fresh.filter(mistake => mistake.i < before)
  if (takenBack) watcher?.revised()
  else for (const mistake of late) watcher?.passed(mistake.i)
  for (let j = before; j < i; j++) watcher?.passed(j)
  if (i > before) watcher?.said()
  for (const mistake of fresh) if (mistake.heard) watcher?.amiss(mistake)
}

/**
 * The end of a stretch. In plain reading, when two have ended at the same word, the last words are judged without what
 * follows, and if that leads no further the word is passed over.
 */
function endStretch() {
  const { i, buf } = HZ
  // before the first word he may have begun elsewhere
  if (!i || hzDone() || !buf.length || HZ.placed) return
  HZ.stk = HZ.stkI === i ? HZ.stk + 1 : 1
  HZ.stkI = i
  if (!plain() || HZ.stk < 2) return
  HZ.stk = 0
  read(true)
  if (HZ.i > i) return
  const faint: Mistake = { i, heard: '', note: '', kind: 'faint', at: null }
  HZ.firm = { ...HZ.firm, i: i + 1, begun: HZ.begun, mistakes: HZ.W[i].mq ? HZ.E : [...HZ.E, faint] }
  start(i + 1, buf.length)
  read(false)
  watcher?.gaveUp()
}

/** Judges all that was heard, as nothing more will follow. */
export function hzFlush() {
  if (!hzDone()) read(true)
}

/** What the recogniser says next begins a new text. */
export function hzNewText() {
  HZ.open = HZ.buf.length
  HZ.used = 0
}

/**
 * Takes all that the recogniser has heard so far, and gives its words. `fin` is false while the last ones may change,
 * 2 when they are final but more will follow, and true at the very end. `segs` has a time for each word.
 */
export function hzText(text: string, fin: boolean | 2, segs: Seg[] = []) {
  if (!HZ.on) return []
  const words = text.match(/\S+/g) ?? []
  if (hzDone()) return words
  // at its end a recogniser may have nothing to say
  const before = words.length ? HZ.buf.splice(HZ.open) : []
  for (let n = HZ.used; n < words.length; n++) {
    const seg = segs.length === words.length ? segs[n] : undefined
    let h = before[n - HZ.used]
    if (h?.raw !== words[n]) {
      h = heard(words[n])
      HZ.rows.length = Math.min(HZ.rows.length, HZ.buf.length + 1)
    }
    if (seg || !h.at) h.at = hzWhen(seg)
    HZ.buf.push(h)
  }
  HZ.rows.length = Math.min(HZ.rows.length, HZ.buf.length + 1)
  read(fin === true)
  if (fin) endStretch()
  if (fin === true) hzNewText()
  return words
}
