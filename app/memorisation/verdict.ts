/**
 * What there is to say of a recitation, once it is known which heard words are which of the passage. When unsure:
 * nothing.
 */
import { apart } from '../runtime/fold'
import { begins, REACH, type Step } from './align'
import { HZ_OPEN, isBeside } from './beside'
import { hzBare, hzSim } from './letters'
import {
  type Heard,
  hzBefore,
  hzLetter,
  hzM,
  hzPhEq,
  isPhrase,
  isQuranic,
  isSameAyah,
  type Keyed,
  type Kind,
  surely,
} from './match'
import { isPassed, type Mistake, type Mode, type PassageWord } from './passage'

/** The heard words, and the steps that they make through the passage. */
export type Reading = { W: PassageWord[]; mode: Mode; heard: Heard[]; steps: Step[] }
/**
 * The word with which the reciter last began elsewhere, the one that is to be said next, and the mistakes between them.
 */
export type Found = {
  begun: number
  i: number
  mistakes: Mistake[]
  /** the latest word amiss that was said right after all */
  caughtUp: number
}
type Verdict = { kind: Kind; note?: string }

export const isLeftOut = ({ a, na }: Step) => na === a
export const isAside = ({ j, nj }: Step) => nj === j
/** One heard word is one word of the passage, and not heard with its neighbour or in pieces. */
export const isOneForOne = ({ a, na, j, nj }: Step) => na - a === 1 && nj - j === 1
/** What was heard at this step is no part of the passage, and nobody's mistake. */
export const isAllowed = ({ W, heard }: Reading, { a, na, j }: Step) => isBeside(W, j, heard.slice(a, na))

/** How many letters were heard, in their order, that are not of this word. */
function foreignLetters(x: string, k: string) {
  let common = new Array<number>(k.length + 1).fill(0)
  for (const letter of x) {
    const next = [0]
    for (let i = 1; i <= k.length; i++)
      next.push(letter === k[i - 1] ? common[i - 1] + 1 : Math.max(common[i], next[i - 1]))
    common = next
  }
  return x.length - common[k.length]
}

/**
 * One word was heard for another. An ear gets letters wrong, but seldom three in one word, and seldom makes another word
 * of the Quran of them.
 */
function verdictOn(h: Heard, w: Keyed, mode: Mode): Verdict | undefined {
  const plain = mode === 'plain'
  if (surely(h, w)) return
  if (hzPhEq(h, w)) return plain ? undefined : { kind: 'letter', note: hzLetter(h, w) }
  const unlike = Math.max(hzSim(h.x, w.k), hzSim(hzBare(h.x), hzBare(w.k))) < 0.5
  const foreign = unlike ? foreignLetters(h.x, w.k) : 0
  if (foreign > 2 || (foreign > 1 && isQuranic(h) && apart(h.x, w.k) > 2)) return { kind: 'wrong' }
  if (isQuranic(h)) return { kind: 'other' }
  if (unlike) return { kind: 'faint' }
  if (!plain && !hzM(h, w)) return { kind: 'near' }
}

/** Whether a word that is none of the passage was a slip, as word j is said after it. */
const wasSlip = (h: Heard, W: PassageWord[], j: number) =>
  isQuranic(h) && !HZ_OPEN.has(h.x) && !begins(h.x, W[j]) && !hzBefore(W, h, j)

/** Whether step n and the next one follow the passage word for word. */
export function goesOn({ W, heard, steps }: Reading, n: number, isSaid = surely) {
  const isSure = (step: Step) =>
    !isLeftOut(step) && !isAside(step) && (!isOneForOne(step) || isSaid(heard[step.a], W[step.j]))
  const [one, next] = [steps[n], steps[n + 1]]
  return !!one && !!next && one.nj === next.j && isSure(one) && isSure(next)
}

/** Whether a heard word is this one for an ear that gets letters wrong. */
const loosely = (h: Heard, w: Keyed) => !verdictOn(h, w, 'plain')

/** The last step with which three words of the passage followed one another. Talk in the room seldom comes so far. */
export const lastRecited = (reading: Reading) =>
  reading.steps.findLastIndex((_, n) => [n - 2, n - 1].every(k => goesOn(reading, k, loosely)))

/** Whether step n and one next to it follow the passage word for word. */
const isInPlace = (reading: Reading, n: number) =>
  goesOn(reading, n - 1, loosely) || goesOn(reading, n, loosely)

/** Whether the reciter, from step n on, goes on from the last right word as some other ayah does. */
function goesAstray(reading: Reading, n: number) {
  const { heard, steps } = reading
  if (!isInPlace(reading, n - 1) || isInPlace(reading, n)) return false
  if (isAllowed(reading, steps[n])) return false
  const saidTo = (end: number) => heard.slice(steps[n - 1].a, steps[end - 1].na)
  const isOfAnAyah = (words: Heard[]) => words.length > 2 && isPhrase(words.map(({ x }) => x).join(' '))
  const back = steps.findIndex((_, k) => k > n && isInPlace(reading, k))
  // the last word may be the first with which he comes back
  if (back < 0) return [steps.length, steps.length - 1].some(end => isOfAnAyah(saidTo(end)))
  // who goes on at that very word was not away: somebody else spoke
  if (steps[back].j === steps[n].j) return false
  // an ear gets some of the words wrong, but talk seldom has three in a row that are of an ayah
  return saidTo(back).some((_, k, words) => isOfAnAyah(words.slice(k, k + 3)))
}

/** Opening letters that weren't heard count as said, but for tajweed. */
const isMissed = ({ mq }: PassageWord, mode: Mode) => !mq || mode === 'tajweed'

/**
 * Whether the `count` words that are missing at step n may have been said all the same: up to three before the recogniser
 * had begun to listen; one too softly, if it is short, or in one with a neighbour, if those were not heard apart.
 */
function maybeSaid(reading: Reading, n: number, count: number) {
  const { W, heard, steps } = reading
  const { a, nj } = steps[n]
  const isClear = (step?: Step) => !step || isOneForOne(step) || (isAside(step) && isAllowed(reading, step))
  if (heard[a]?.first) return count <= 3
  if (count > 1 || !isLeftOut(steps[n])) return false
  return W[nj - 1].k.length <= 2 || !isClear(steps[n - 1]) || !isClear(steps[n + 1])
}

/** Whether step n was a slip: a single word that is none of the passage, and right after it the one that was due. */
function isMended({ W, heard, steps }: Reading, n: number) {
  const [before, { a, na, j }, next] = [steps[n - 1], steps[n], steps[n + 1]]
  const isAlone = na - a === 1 && !(before && isAside(before))
  return isAlone && next?.j === j && next.nj > j && wasSlip(heard[a], W, j)
}

/** Judges the first `count` steps, after what was found before them. */
export function judge(reading: Reading, count: number, before: Found): Found {
  const { W, mode, heard, steps } = reading
  let { begun, i, caughtUp, mistakes } = before

  const add = (i: number, { kind, note = '' }: Verdict, h?: Heard) => {
    mistakes = [...mistakes, { i, heard: h?.raw ?? '', note, kind, at: h?.at ?? null }]
  }

  function leaveOut(to: number, n: number) {
    const kind = maybeSaid(reading, n, to - i) ? 'faint' : 'skip'
    for (; i < to; i++) if (isMissed(W[i], mode)) add(i, { kind })
  }

  /** He may begin at any ayah, and go on from quite another place: that is one slip, however much lies between. */
  function findPlace(j: number, n: number) {
    const isFar = i > 0 && j > i + REACH
    const beginsElsewhere = i ? j < begun && goesOn(reading, n) : !isSameAyah(W[j], W[0])
    if (isFar) add(i, { kind: 'skip' })
    if (isFar || beginsElsewhere) i = begun = j
  }

  /**
   * Whoever goes back for what he left out or said amiss has made one mistake, and not one with each of its words. What
   * was only a remark has been put right: it may have been half the word, before a breath. What wasn't heard well is
   * heard now.
   */
  function catchUp(j: number) {
    mistakes = mistakes
      .filter(one => one.i !== j || one.kind !== 'faint')
      .map(one => (one.i === j && one.kind === 'other' ? { ...one, kind: 'fixed' } : one))
    const isAmiss = ({ i, kind }: Mistake) => i === j && (kind === 'skip' || kind === 'wrong')
    if (!mistakes.some(isAmiss)) return
    if (caughtUp === j - 1) mistakes = mistakes.filter(one => !isAmiss(one))
    caughtUp = j
  }

  /** A word that sounds nearly right is a remark on its letter, until the ear has heard the same of it again. */
  function hearAgain(h: Heard, j: number) {
    const known = mistakes.find(one => one.i === j && one.kind === 'letter' && one.heard === h.raw)
    mistakes = mistakes.map(one => (one === known ? { ...one, kind: 'near' } : one))
  }

  /** He says words of the passage, perhaps for the second time. */
  function say(n: number, astray: boolean) {
    const { a, j, nj } = steps[n]
    findPlace(j, n)
    leaveOut(j, n)
    const verdict = verdictOn(heard[a], W[j], mode)
    const amiss = isOneForOne(steps[n]) ? verdict : undefined
    if (!amiss) for (let k = j; k < Math.min(i, nj); k++) catchUp(k)
    if (j < i && verdict?.kind === 'near') hearAgain(heard[a], j)
    if (j >= i && amiss && !astray) add(j, amiss.kind === 'near' ? { kind: 'letter' } : amiss, heard[a])
    i = Math.max(i, nj)
  }

  for (const [n, step] of steps.slice(0, count).entries()) {
    const { a, j, nj } = step
    if (isLeftOut(step)) {
      leaveOut(nj, n)
      continue
    }
    // that is one mistake, at the word that was due
    const astray = goesAstray(reading, n)
    if (astray && W[i]) add(i, { kind: 'wrong' }, heard[a])
    if (!isAside(step)) say(n, astray)
    else if (!astray && i && j === i && isMended(reading, n)) add(j, { kind: 'fixed' }, heard[a])
  }
  return { begun, i, caughtUp, mistakes }
}

/**
 * Who has come to the last word has recited the passage, if he began in its first surah and near its first word. What he
 * left out is shown only now: he might have gone back for it.
 */
export function atLast({ W, mode }: Pick<Reading, 'W' | 'mode'>, found: Found): Found {
  const { begun, i, mistakes } = found
  if (i < W.length || begun > REACH || W[begun].s !== W[0].s) return found
  const leftOut = W.slice(0, begun).flatMap((word, i): Mistake[] =>
    isPassed(word) || !isMissed(word, mode) ? [] : [{ i, heard: '', note: '', kind: 'skip', at: null }],
  )
  return { ...found, begun: 0, mistakes: [...mistakes, ...leftOut] }
}
