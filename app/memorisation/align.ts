/**
 * The likeliest way in which some heard words are words of the passage. A reciter says the next word, starts over from
 * further back, leaves something out, or says a word that isn't there; an ear errs in letters, and in where a word
 * ends. Each costs as much as it is unlikely, and the cheapest way through all that was heard is taken.
 */
import { isAround, isPious } from './beside'
import { hzBare, hzSim } from './letters'
import { type Heard, hzBackTo, hzHead, hzHeads, hzM, hzOk, hzPhEq, surely } from './match'
import type { PassageWord } from './passage'

/** The heard words from `a` up to `na` are the words from `j` up to `nj`: none of them, where those were left out. */
export type Step = { a: number; na: number; j: number; nj: number }

/** `j` is the word to be said next, and `top` the first that has not been said yet. */
type Place = { W: PassageWord[]; j: number; top: number }

type Cell = { j: number; top: number; cost: number; step?: Step; from?: Cell }

/** Found with simulated reciters. `npm run reciters`, before and after, tells what a change does. */
const COST = {
  /** the word itself, one that sounds like it, one nearly like it; then by how much it differs */
  same: 0,
  sound: 0.1,
  near: 0.2,
  unlike: 1.6,
  /** heard with its neighbour, or in pieces */
  joined: 0.1,
  /** left out: opening letters, a short word, a long one */
  letters: 0.05,
  short: 0.7,
  word: 1.1,
  /** a heard word that isn't there; less behind another, or before he has begun: who speaks to somebody says several */
  extra: 1.65,
  talk: 0.8,
  /** what is said between ayat, and the same within one */
  between: 0.05,
  within: 0.45,
  /** the beginning of the next word */
  begun: 0.3,
  /** going back to what was said, and going on from further ahead, or from quite another place */
  again: 1.2,
  ahead: 3,
  far: 4,
  /** saying the ayah that has just ended once more, as one does who learns it */
  learning: 0.7,
}

/** How far ahead a reciter is looked for at every word; beyond that only where an ayah begins. */
export const REACH = 80
/** What costs so much more than the best way is not followed. */
const HOPELESS = 5
/** Ways that differ by no more are equally likely. */
const DOUBT = 0.11

/** How unlike a heard word and a word of the passage are, as a cost. */
function unlikeness(h: Heard, w: PassageWord) {
  if (surely(h, w)) return COST.same
  if (hzPhEq(h, w)) return COST.sound
  if (hzM(h, w)) return COST.near
  const alike = Math.max(hzSim(h.x, w.k), hzSim(hzBare(h.x), hzBare(w.k)))
  return Math.min(COST.unlike, 2 * (1 - alike))
}

/** How many heard words may be how many words of the passage; none yet, where they only begin the next. */
const SHAPES = [
  [2, 0],
  [3, 0],
  [1, 2],
  [1, 3],
  [2, 1],
  [3, 1],
  [4, 1],
]

/** What is less alike than this is not the same. */
const LIKE = 0.6
/** How like two keys are; 0 where their lengths already tell that it's less than that. */
const likeness = (x: string, y: string) =>
  Math.min(x.length, y.length) < LIKE * Math.max(x.length, y.length) ? 0 : hzSim(x, y)

/**
 * What it costs that these heard words together are so many words; nothing, unless that is more likely than one by one.
 */
function joinedCost(heard: Heard[], words: PassageWord[], count: number) {
  const x = heard.map(h => h.x).join('')
  const [w] = words
  if (!count) return begins(x, w) ? COST.begun : undefined
  if (words.length < count) return
  if (w.mq && count === 1) return hzOk(x, w.mq) ? COST.joined : undefined
  const alike = Math.max(
    likeness(x, words.map(({ k }) => k).join('')),
    likeness(x, words.map(({ k0 }) => k0).join('')),
  )
  if (alike < LIKE) return
  const oneAlone = heard.some(h => words.some(({ k }) => hzSim(h.x, k) >= alike))
  return oneAlone ? undefined : COST.joined + 2 * (1 - alike)
}

/** Whether these letters are the beginning of a word. */
export const begins = (x: string, w?: PassageWord) =>
  x.length > 1 && [w?.k, w?.k0, w?.mq].some(key => key !== x && key?.startsWith(x))

/** What a heard word costs that is no word of the passage. */
function extraCost(h: Heard, W: PassageWord[], { j, top, step }: Cell) {
  if (!h.x) return COST.between
  if (begins(h.x, W[j]) && !surely(h, W[j])) return COST.begun
  const isOneMore = step?.j === j && step.na - step.a === 1
  return !top || isOneMore ? COST.talk : COST.extra
}

function leftOutCost({ mq, k }: PassageWord) {
  if (mq) return COST.letters
  return k.length > 2 ? COST.word : COST.short
}

/** The best way to each place once some words have been heard. */
export type Row = Map<number, Cell>

/**
 * The steps that use up all heard words, from this place on. `rows` has those of an earlier reading of the first ones.
 */
export function hzAlign(heard: Heard[], place: Place, rows: Row[] = []): Step[] {
  while (rows.length <= heard.length) rows.push(nextRow(heard, place, rows))
  const steps: Step[] = []
  for (let cell: Cell | undefined = cheapest(rows[heard.length]); cell?.step; cell = cell.from) {
    const [step, next] = [cell.step, steps[0]]
    const bothLeftOut = next?.na === next?.a && step.na === step.a
    if (next && bothLeftOut) next.j = step.j
    else steps.unshift({ ...step })
  }
  return steps
}

function nextRow(heard: Heard[], { W, ...place }: Place, rows: Row[]): Row {
  const row: Row = new Map()
  const na = rows.length
  let least = Number.POSITIVE_INFINITY

  /** From a cell on, the next words of the passage are those heard from `a` to here. */
  function reach(from: Cell, a: number, words: number, price: number, j = from.j) {
    const [cost, nj] = [from.cost + price, j + words]
    if (cost > least + HOPELESS || cost >= (row.get(nj)?.cost ?? Number.POSITIVE_INFINITY)) return
    row.set(nj, { j: nj, top: Math.max(from.top, nj), cost, step: { a, na, j, nj }, from })
    least = Math.min(least, cost)
  }

  const h = heard[na - 1]
  const cellsBefore = (n: number) => rows[na - n]?.values() ?? []

  /** He says the next word, or one that isn't there. */
  function goOn() {
    for (const cell of cellsBefore(1)) {
      if (W[cell.j]) reach(cell, na - 1, 1, unlikeness(h, W[cell.j]))
      reach(cell, na - 1, 0, extraCost(h, W, cell))
    }
  }

  /** The ear has run words together, or heard one in pieces. */
  function mishear() {
    for (const [n, words] of SHAPES)
      for (const cell of cellsBefore(n)) {
        const next = W.slice(cell.j, cell.j + Math.max(1, words))
        const cost = next.length ? joinedCost(heard.slice(na - n, na), next, words) : undefined
        if (cost !== undefined) reach(cell, na - n, words, cost)
      }
  }

  /** He says what belongs between ayat, or leads into one from the ayah before it; also into his own, once more. */
  function leadIn() {
    for (const n of [1, 2, 3, 4]) {
      if (n > na) break
      const words = heard.slice(na - n, na)
      const pious = isPious(W, words)
      for (const cell of cellsBefore(n))
        if (pious || isAround(W, cell.j, words))
          reach(cell, na - n, 0, !cell.j || W[cell.j - 1].end ? COST.between : COST.within)
    }
    for (const n of [2, 3]) {
      if (n > na) break
      const from = leftFrom(rows[na - n])
      const head = hzHead(W, from.j)
      if (from.j && isAround(W, head, heard.slice(na - n, na))) reach(from, na - n, 0, COST.again, head)
    }
  }

  /** He starts over, or goes on from elsewhere: near by from any word, else where an ayah begins. */
  function move() {
    const from = leftFrom(rows[na - 1])
    const head = hzHead(W, from.j)
    if (from.j && W[from.j - 1].end && surely(h, W[head])) reach(from, na - 1, 1, COST.learning, head)
    const [first, end] = [hzBackTo(W, place.top), Math.min(W.length, from.top + REACH)]
    const isFar = (j: number) => (from.top ? j < first || j >= end : j !== from.j)
    for (const j of hzHeads(W))
      if (isFar(j) && surely(h, W[j]))
        reach(from, na - 1, 1, from.top && j > from.top ? COST.far : COST.again, j)
    for (let j = first; j < end; j++)
      if (j === from.j) continue
      else if (surely(h, W[j])) reach(from, na - 1, 1, j <= from.top ? COST.again : COST.ahead, j)
      else if (j < from.top && likeness(h.x, W[j].k) > LIKE)
        reach(from, na - 1, 1, COST.again + unlikeness(h, W[j]), j)
  }

  if (na) for (const hear of [goOn, mishear, leadIn, move]) hear()
  else row.set(place.j, { ...place, cost: (least = 0) })
  // what is added on the way is gone on from in its turn
  for (const j of [...row.keys()].sort((a, b) => a - b))
    for (let cell = row.get(j); cell && W[cell.j]; ) {
      reach(cell, na, 1, leftOutCost(W[cell.j]))
      const next: Cell | undefined = row.get(cell.j + 1)
      cell = next?.from === cell ? next : undefined
    }
  return row
}

/** The cheapest cell; of equally cheap ones that which is furthest on. */
const cheapest = (row: Row) =>
  [...row.values()].reduce((best, cell) => ((cell.cost - best.cost || best.j - cell.j) < 0 ? cell : best))

/**
 * Where he was before he is found elsewhere: a last word or two that fit nowhere were not said there. An ayah that
 * returns is as likely further back, and he was not there.
 */
function leftFrom(row: Row) {
  const best = cheapest(row)
  const near = [...row.values()].filter(({ j, cost }) => j >= best.j - 3 && cost <= best.cost + DOUBT)
  return near.reduce((least, cell) => (cell.j < least.j ? cell : least))
}
