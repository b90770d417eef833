/** Finds the breaths in a recitation, what to recognise next, and which of the heard words are settled. */
import { type HeardWord, SR } from './qasr'
import { MEMORY, newTape, qmRms, type Tape } from './tape'

/** Start and length of a word, in seconds. */
export type Seg = [start: number, length: number]

export type Hearing = Tape & {
  /** the accepted words with their times, and the start of the last one */
  txt: string[]
  segs: Seg[]
  tc: number
  /** the words of the latest pass that are not settled yet */
  tail: HeardWord[]
  /** all words of the latest pass over a long stretch */
  prev: HeardWord[]
}

/** The samples `from` up to `to` are to be recognised; `e` is the newest sample and `thr` what counts as quiet. */
type Pass = { kind: 'closed' | 'long' | 'short'; from: number; to: number; e: number; thr: number }

/** Loudness is measured in frames of 20 ms; 18 quiet ones make a pause. */
const FRAME = 320
const PAUSE = 18
const QUIET = 0.004

export const newHearing = (tape = newTape()): Hearing => ({
  ...tape,
  txt: [],
  segs: [],
  tc: 0,
  tail: [],
  prev: [],
})

const frameAt = (tape: Tape, start: number) => qmRms(tape, start, start + FRAME)

/** The loudest moment from just before a word's start to shortly after it. */
function qmLoud(tape: Tape, t: number) {
  let loudest = 0
  for (let at = Math.floor((t - 0.1) * SR); at < Math.floor((t + 0.45) * SR); at += FRAME)
    loudest = Math.max(loudest, frameAt(tape, at))
  return loudest
}

/** What counts as quiet: above the room's noise, and well below the voice. */
export function qmThr(tape: Tape, end: number) {
  const from = Math.max(tape.first, end - MEMORY)
  const length = Math.floor((end - from) / FRAME)
  if (!length) return QUIET
  const levels = Float32Array.from({ length }, (_, i) => frameAt(tape, from + i * FRAME)).sort()
  return Math.max(QUIET, 2.5 * levels[Math.floor(length * 0.1)], 0.25 * levels[Math.floor(length * 0.5)])
}

/** The middle of each pause in a span. */
export function qmPauses(tape: Tape, from: number, to: number, thr: number) {
  const points: number[] = []
  let run = 0
  const endRun = (at: number) => {
    if (run >= PAUSE) points.push(at - (run * FRAME) / 2)
    run = 0
  }
  for (let at = from; at + FRAME <= to; at += FRAME) {
    if (frameAt(tape, at) < thr) run++
    else endRun(at)
  }
  endRun(to)
  return points
}

/** What is worth recognising now. A stretch too short to hold a word is dropped on the way. */
export function nextPass(hearing: Hearing): Pass | undefined {
  const { n: e, seg: from } = hearing
  const thr = qmThr(hearing, e)
  const close = qmPauses(hearing, from, e - 0.2 * SR, thr).findLast(point => point - from > 0.3 * SR)
  if (close === undefined) {
    if (e - from > 4 * SR) return { kind: 'long', from, to: e, e, thr }
    if (e - from > 0.7 * SR && qmRms(hearing, from, e) >= thr) return { kind: 'short', from, to: e, e, thr }
  } else if (close - from > 0.5 * SR) return { kind: 'closed', from, to: close, e, thr }
  else hearing.seg = close
}

/** A stretch without a breath begins anew at the quietest moment just before the last accepted word. */
function cutBack(hearing: Hearing) {
  let best = { at: 0, level: Number.POSITIVE_INFINITY }
  const end = Math.floor((hearing.tc - 0.02) * SR)
  for (let at = Math.floor((hearing.tc - 0.6) * SR); at + FRAME <= end; at += FRAME / 2) {
    const level = frameAt(hearing, at)
    if (level < best.level) best = { at, level }
  }
  hearing.seg = Math.max(hearing.seg, best.at)
}

/** The words that stand out of the noise, timed from the listening's start. One that is spelled as two becomes two. */
function audible(tape: Tape, { from, to, thr }: Pass, heard: HeardWord[]) {
  const words = heard
    .map(({ w, t }) => ({ w, t: from / SR + t }))
    .filter(({ t }) => qmLoud(tape, t) >= 1.2 * thr)
  return words.flatMap(({ w, t }, i) => {
    const length = (words[i + 1]?.t ?? to / SR) - t
    return w.split(' ').map((part, k, parts) => ({ w: part, t: t + (k * length) / parts.length }))
  })
}

/** Takes in what a pass has heard: all of a closed stretch, and of a long one what two passes agree on. */
export function settle(hearing: Hearing, pass: Pass, heard: HeardWord[]) {
  const words = audible(hearing, pass, heard)
  const now = pass.e / SR
  const heardBefore = ({ w, t }: HeardWord) =>
    hearing.prev.some(old => old.w === w && Math.abs(old.t - t) < 0.35)
  const isSettled = (word: HeardWord) =>
    pass.kind === 'closed' || (pass.kind === 'long' && word.t < now - 1.2 && heardBefore(word))

  if (pass.kind === 'long' && pass.to - pass.from > 8 * SR) cutBack(hearing)
  hearing.tail = []
  for (const [i, word] of words.entries()) {
    // handed on before, or an echo of such a word
    if (word.t <= hearing.tc + 0.12) continue
    if (isSettled(word)) {
      hearing.txt.push(word.w)
      hearing.segs.push([word.t, Math.max(0.3, (words[i + 1]?.t ?? now) - word.t)])
      hearing.tc = word.t
    } else hearing.tail.push(word)
  }
  if (pass.kind === 'long') hearing.prev = words
  if (pass.kind === 'closed') {
    hearing.seg = Math.max(hearing.first, pass.to)
    hearing.prev = []
  }
}

export type Transcript = { text: string; segs: Seg[] }

/**
 * All accepted words, and of the pending ones the next few. None is left out between them: who follows the
 * text counts its words, and would miss one that slips in before those it has taken.
 */
export function transcript({ txt, segs, tail }: Hearing, pending = tail.length): Transcript {
  const next = tail.slice(0, pending)
  return {
    text: txt.concat(next.map(({ w }) => w)).join(' '),
    segs: segs.concat(next.map(({ t }): Seg => [t, 0.5])),
  }
}
