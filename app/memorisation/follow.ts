/** Follows a recitation word by word: moves the pointer, records mistakes, and finds the reciter again. */
import type { Seg } from '../asr/stretch'
import { hzAlign, type Step } from './align'
import { hzBare, hzSim } from './letters'
import {
  type Heard,
  HZ_OPEN,
  heard,
  hzBefore,
  hzLetter,
  hzM,
  hzOpenAt,
  hzPhEq,
  hzSame,
  type Kind,
  sameBare,
  surely,
} from './match'
import { HZ, type Mistake, type Moment } from './passage'

/** Who shows the recitation. */
export type Watcher = {
  /** the pointer has moved past word j */
  passed: (j: number) => void
  /** some words were said */
  said: () => void
  /** a word was said amiss; the pointer is past it, unless it is still to be said */
  amiss: (mistake: Mistake) => void
  /** a word never came, and was passed over */
  gaveUp: () => void
  /** mistakes were taken back */
  revised: () => void
}

let watcher: Watcher | undefined
export const watch = (next: Watcher) => (watcher = next)

/** How far ahead a reciter is looked for. */
const REACH = 80

/** Whether the passage has been recited to its end. */
export const hzDone = () => HZ.i >= HZ.W.length

const expected = () => HZ.W[HZ.i]
const plain = () => HZ.mode === 'plain'

/** The moment of a word heard now. Without its measured time, recognition is taken to be 0.8 s behind. */
function hzWhen(seg?: Seg): Moment | null {
  const r = HZ.rec.length - 1
  if (r < 0) return null
  if (seg && seg[0] > 0) return { r, t: seg[0], d: seg[1] }
  return { r, t: Math.max(0, (Date.now() - HZ.rec[r].t0) / 1000 - 0.8), d: 0 }
}

function pass() {
  HZ.i++
  watcher?.passed(HZ.i - 1)
}

/** The next k words were said, the last of them at this moment. */
function hzHit(k: number, at = hzWhen()) {
  for (let left = k; left > 0 && !hzDone(); left--) {
    expected().at = left === 1 ? at : hzWhen()
    pass()
  }
  watcher?.said()
}

/** A mistake at the expected word, which is passed unless the reciter has mended it. */
function hzMiss(kind: Kind, h?: Heard, note = '') {
  if (hzDone()) return
  const unheard = kind === 'skip' || kind === 'faint'
  if (unheard && HZ.E.some(({ i }) => i === HZ.i)) return pass()
  const mistake = { i: HZ.i, heard: h?.raw ?? '', note, kind, at: hzWhen(h?.seg) }
  HZ.E.push(mistake)
  if (!unheard) expected().at = mistake.at
  if (kind !== 'fixed') pass()
  if (!unheard) watcher?.amiss(mistake)
}

const isNear = ({ x }: Heard) =>
  hzSim(x, expected().k) >= 0.45 || hzSim(hzBare(x), hzBare(expected().k)) >= 0.5

/** The first place from `from` on, within reach, where the passage has these three words. */
function findThree(words: Heard[], from: number) {
  for (let j = from; j <= Math.min(HZ.i + REACH, HZ.W.length - 3); j++)
    if (words.every((h, k) => hzSame(h, HZ.W[j + k]))) return j
}

function goOnFrom(j: number, moments: (Moment | null)[]) {
  while (HZ.i < j) hzMiss('skip')
  for (const at of moments) hzHit(1, at)
}

/** Three wrong words that stand a little further on: the reciter left something out and went on from there. */
function hzJumpBack() {
  const last = HZ.E.slice(-3)
  const justNow = ({ i, kind }: Mistake, k: number) =>
    i === HZ.i - 3 + k && kind !== 'skip' && kind !== 'faint'
  if (last.length < 3 || !last.every(justNow)) return false
  const words = last.map(mistake => heard(mistake.heard))
  const j = findThree(words, HZ.i - 2)
  if (j === undefined) return false
  HZ.E.length -= 3
  HZ.i -= 3
  HZ.wrn = 0
  const moments = last.map(({ at }) => at)
  goOnFrom(j, moments)
  watcher?.revised()
  return true
}

/** When nothing moves: looks ahead for the last three heard words. */
function hzJump() {
  const j = HZ.hist.length === 3 ? findThree(HZ.hist, HZ.i + 1) : undefined
  if (j === undefined) return false
  const moments = HZ.hist.splice(0).map(({ seg }) => hzWhen(seg))
  goOnFrom(j, moments)
  return true
}

/** An extra word just before the right one was a slip, unless it opens a surah or repeats what was said. */
const wasSlip = (h: Heard, next?: Step) =>
  !!next?.kind.startsWith('hit') && !HZ_OPEN.has(h.x) && !hzBefore(HZ.W, h, HZ.i)

function act({ kind, a, na }: Step, next?: Step) {
  const h = HZ.buf[a]
  switch (kind) {
    case 'hit':
    case 'hitn':
      return hzHit(1, hzWhen(HZ.buf[na - 1].seg))
    case 'hit2':
      return hzHit(2, hzWhen(h.seg))
    case 'skipq':
      return hzHit(1)
    case 'faint':
      hzMiss('faint')
      return hzHit(1, hzWhen(h.seg))
    case 'skip':
      return hzMiss('skip')
    case 'wrong':
      return hzMiss(isNear(h) ? 'near' : 'wrong', h)
    case 'letter':
      return hzMiss('letter', h, hzLetter(h, expected()))
    case 'extra':
      if (wasSlip(h, next)) hzMiss('fixed', h)
  }
}

/** Judges the first `count` waiting words, in the light of all that wait. */
function hzCommit(count: number) {
  const steps = hzAlign(HZ.buf, HZ)
  let used = 0
  for (let n = 0; n < steps.length && used < count && !hzDone(); n++) {
    act(steps[n], steps[n + 1])
    used = steps[n].na
    HZ.wrn = steps[n].kind === 'wrong' ? HZ.wrn + 1 : 0
    if (HZ.wrn >= 3 && hzJumpBack()) break
  }
  HZ.buf.splice(0, used)
}

function isExpected(h: Heard) {
  const w = expected()
  return surely(h, w) || (plain() && !w.mq && (hzPhEq(h, w) || hzM(h, w)))
}

/** Takes one heard word. A doubtful one waits for the two that follow it. */
function hzFeed(h: Heard) {
  if (hzDone() || !h.x) return
  HZ.hist = [...HZ.hist.slice(-2), h]
  if (!HZ.buf.length && isExpected(h)) return hzHit(1, hzWhen(h.seg))
  HZ.buf.push(h)
  if (HZ.buf.length < 3) return
  hzCommit(HZ.buf.length - 2)
  // once the reciter is found again nothing needs to wait, or the page would trail behind to the end
  const inStep = HZ.buf.every((word, k) => HZ.W[HZ.i + k] && surely(word, HZ.W[HZ.i + k]))
  if (inStep) hzCommit(HZ.buf.length)
}

/** Judges all waiting words but those that may be the beginning of the expected one. */
function hzFlush0() {
  if (!HZ.buf.length || hzDone()) return void (HZ.buf = [])
  const { k, mq } = expected()
  const begins = (count: number) => {
    const x = HZ.buf.slice(-count).reduce((all, h) => all + h.x, '')
    return x.length >= 2 && [k, mq].some(key => key !== x && key?.startsWith(x))
  }
  const held = [3, 2, 1].find(count => count <= HZ.buf.length && begins(count)) ?? 0
  const waiting = HZ.buf.slice(HZ.buf.length - held)
  hzCommit(HZ.buf.length - held)
  HZ.buf = waiting
}

/** The end of a stretch. In plain reading, a word at which two of them ended is passed over. */
export function hzFlush() {
  if (!hzDone() && HZ.buf.some(({ x }) => !(HZ_OPEN.has(x) && hzOpenAt(HZ.W, HZ.i)))) {
    HZ.stk = HZ.stkI === HZ.i ? HZ.stk + 1 : 1
    HZ.stkI = HZ.i
  }
  hzFlush0()
  if (!plain() || HZ.stk < 2 || HZ.stkI !== HZ.i || hzDone()) return
  HZ.stk = 0
  if (hzJump()) return
  if (expected().mq) hzHit(1)
  else hzMiss('faint')
  watcher?.gaveUp()
}

/** Sure enough to be taken while the recogniser may still change its mind. */
function isExactly(h: Heard) {
  const w = expected()
  return h.x === w.k || h.x === w.k0 || sameBare(h.x, w.k) || (plain() && !w.mq && hzM(h, w))
}

/**
 * Takes all that the recogniser has heard so far, and gives its words. `fin` is false while the last two may change,
 * 2 when they are final but more will follow, and true at the very end. `segs` has a time for each word.
 */
export function hzText(text: string, fin: boolean | 2, segs: Seg[] = []) {
  if (!HZ.on) return []
  const words = text.match(/\S+/g) ?? []
  const next = () => heard(words[HZ.used], segs.length === words.length ? segs[HZ.used] : undefined)
  for (; HZ.used < words.length - (fin ? 0 : 2); HZ.used++) hzFeed(next())
  for (; HZ.used < words.length && !hzDone() && !HZ.buf.length && isExactly(next()); HZ.used++) hzFeed(next())
  if (fin) hzFlush()
  if (fin === true) HZ.used = 0
  return words
}
