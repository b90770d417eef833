/**
 * Follows a recitation. The latest heard words are read anew with each that follows: what seemed a mistake may prove to
 * be the beginning of a repetition, or half a word. So a word is judged only when two more have been heard.
 */
import type { Seg } from '../asr/stretch'
import { begins, hzAlign, type Row, type Step } from './align'
import { type Heard, heard, hzM, hzPhEq, type Moment, surely } from './match'
import { HZ, type Mistake } from './passage'
import {
  atLast,
  type Found,
  goesOn,
  isAllowed,
  isAside,
  isLeftOut,
  isOneForOne,
  judge,
  lastRecited,
  type Reading,
} from './verdict'

/** Who shows the recitation. */
export type Watcher = {
  /** word j has been passed, or is seen differently now */
  passed: (j: number) => void
  /** some words were said */
  said: () => void
  /** three words of the passage followed one another, if only again */
  recites: () => void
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

const NOTHING: Found = { begun: 0, i: 0, caughtUp: -1, mistakes: [] }

const nothingHeard = () => ({
  of: HZ.W,
  /** the latest heard words, which are read anew with each that follows */
  buf: [] as Heard[],
  /** from here on the recogniser may change them; before them, `used` words of its text are dealt with */
  open: 0,
  used: 0,
  rows: [] as Row[],
  /** whether the last of them are no try at the next word */
  placed: true,
  /** where the reciter stood before them, and what was found until then */
  from: 0,
  firm: NOTHING,
  /** how many of them had been heard when the passage was last recited, and what was found until then */
  upTo: 0,
  recited: NOTHING,
  /** how often a stretch has ended without progress, and at which word */
  stk: 0,
  stkI: -1,
})
let state = nothingHeard()

/** What was heard of the recitation on screen, and how far it is judged for good. A new one has words of its own. */
export const hzEar = () => (state.of === HZ.W ? state : (state = nothingHeard()))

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
  const [h, w] = [hzEar().buf[step.a], HZ.W[step.j]]
  if (!isOneForOne(step) || surely(h, w)) return true
  return plain() && !w.mq && !begins(h.x, w) && (hzPhEq(h, w) || hzM(h, w))
}

/**
 * How many steps are certain: those that have two words behind them, and the next words as far as they are surely said.
 */
function certain(reading: Reading) {
  const { heard, steps } = reading
  let count = steps.findLastIndex(({ na }) => na <= heard.length - 2) + 1
  let { begun, i } = judge(reading, count, hzEar().firm)
  // what lies before his beginning was not said yet, though it lies behind
  const isSaid = ({ j, nj }: Step) => j >= begun && nj <= i
  while (steps[count] && (isSaid(steps[count]) || (steps[count].j === i && isNext(steps[count]))))
    i = Math.max(i, steps[count++].nj)
  return count
}

/** Each word keeps the moment when it was first said. */
function keepMoments(steps: Step[]) {
  const { buf, firm } = hzEar()
  let top = firm.i
  for (const { na, j, nj } of steps) {
    for (let k = Math.max(j, top); k < nj; k++) HZ.W[k].at = buf[na - 1]?.at
    top = Math.max(top, nj)
  }
}

/** Three words in a row that aren't there are said to somebody, and no try at the next word. */
const isTalk = (steps: Step[]) => steps.length > 2 && steps.slice(-3).every(isAside)

/** Whether the last heard words are no try at word i: they lie behind it, or beside the passage. */
function isPlaced(reading: Reading, i: number) {
  const last = reading.steps.at(-1)
  if (!last || isTalk(reading.steps)) return true
  return isAside(last) ? isAllowed(reading, last) : last.nj <= i
}

/** How far the recogniser has come: its last words may still change, he has taken a breath, or nothing more follows. */
export type Until = 'now' | 'breath' | 'end'

/** Reads the latest words anew. At the end all of them are judged, as at a breath after the passage's last word. */
function read(until: Until) {
  const { W, mode } = HZ
  const ear = hzEar()
  const { buf: heard, from, firm } = ear
  const steps = hzAlign(heard, { W, j: from, top: firm.i }, ear.rows)
  const reading = { W, mode, heard, steps }
  const atEnd = until === 'end' || (until === 'breath' && steps.at(-1)?.nj === W.length)
  const count = atEnd ? steps.length : certain(reading)
  keepMoments(steps.slice(0, count))
  const found = atLast(reading, judge(reading, count, firm))
  for (const word of W.slice(found.begun, found.i)) word.at ??= null
  ear.placed = isPlaced(reading, found.i)
  show(found)
  const recited = lastRecited(reading)
  if (steps[recited]?.na > ear.upTo) {
    ear.recited = judge(reading, recited + 1, firm)
    ear.upTo = steps[recited].na
    watcher?.recites()
  }
  if (heard.length > RECENT) letGo(reading)
}

/** The older half is done with, up to where the reciter was right: a slip shows by what stood before it. */
function letGo(reading: Reading) {
  const { heard, steps } = reading
  const ear = hzEar()
  const half = steps.findLastIndex(({ na }) => na <= RECENT / 2)
  const right = steps.findLastIndex((_, n) => n <= half && goesOn(reading, n + 1))
  if (right < 0 && heard.length < 2 * RECENT) return
  const done = right < 0 ? half : right
  ear.firm = judge(reading, done + 1, ear.firm)
  start(steps[done].nj, steps[done].na)
}

/** Forgets the first heard words: the reciter stands at this place after them. */
function start(from: number, heard: number) {
  const ear = hzEar()
  ear.from = from
  ear.rows = []
  ear.buf.splice(0, heard)
  ear.used += Math.max(0, heard - ear.open)
  ear.open = Math.max(0, ear.open - heard)
  ear.upTo -= heard
}

/** Takes back what was heard since the passage was last recited, and whatever this text still brings: others talked. */
export function hzUnhear() {
  const ear = hzEar()
  const { i } = (ear.firm = ear.recited)
  for (const word of HZ.W.slice(i, HZ.i)) delete word.at
  start(i, ear.buf.length)
  ear.used = Number.POSITIVE_INFINITY
  read('now')
}

const isSame = (one: Mistake) => (other: Mistake) => one.i === other.i && one.kind === other.kind

/** Takes over what was found, and tells of what is new. */
function show({ begun, i, mistakes }: Found) {
  const [before, known] = [HZ.i, HZ.E]
  const wentBack = i < before || begun < HZ.begun
  HZ.begun = begun
  HZ.i = i
  HZ.E = mistakes
  const fresh = mistakes.filter(mistake => !known.some(isSame(mistake)))
  const takenBack = wentBack || known.some(mistake => !mistakes.some(isSame(mistake)))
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
  const { i } = HZ
  const ear = hzEar()
  // before the first word he may have begun elsewhere
  if (!i || hzDone() || !ear.buf.length || ear.placed) return
  ear.stk = ear.stkI === i ? ear.stk + 1 : 1
  ear.stkI = i
  if (!plain() || ear.stk < 2) return
  ear.stk = 0
  read('end')
  if (HZ.i > i) return
  const faint: Mistake = { i, heard: '', note: '', kind: 'faint', at: null }
  ear.firm = { ...ear.firm, i: i + 1, begun: HZ.begun, mistakes: HZ.W[i].mq ? HZ.E : [...HZ.E, faint] }
  start(i + 1, ear.buf.length)
  read('now')
  watcher?.gaveUp()
}

/** Judges all that was heard, as nothing more will follow. */
export function hzFlush() {
  if (!hzDone()) read('end')
}

/** What the recogniser says next begins a new text. */
export function hzNewText() {
  const ear = hzEar()
  ear.open = ear.buf.length
  ear.used = 0
}

/** Takes all that the recogniser has heard so far, and gives its words. `segs` has a time for each. */
export function hzText(text: string, until: Until, segs: Seg[] = []) {
  if (!HZ.on) return []
  const words = text.match(/\S+/g) ?? []
  if (hzDone()) return words
  // at its end a recogniser may have nothing to say
  const ear = hzEar()
  const before = words.length ? ear.buf.splice(ear.open) : []
  for (let n = ear.used; n < words.length; n++) {
    const seg = segs.length === words.length ? segs[n] : undefined
    let h = before[n - ear.used]
    if (h?.raw !== words[n]) {
      h = { ...heard(words[n]), first: !n }
      ear.rows.length = Math.min(ear.rows.length, ear.buf.length + 1)
    }
    if (seg || !h.at) h.at = hzWhen(seg)
    ear.buf.push(h)
  }
  ear.rows.length = Math.min(ear.rows.length, ear.buf.length + 1)
  read(until)
  if (until !== 'now') endStretch()
  if (until === 'end') hzNewText()
  return words
}
