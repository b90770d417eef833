/** The cheapest way to read some heard words as the next words of the passage. */
import { hzBare, hzSim } from './letters'
import { type Heard, HZ_OPEN, hzBefore, hzEq, hzM, hzOpenAt, hzPhEq, hzSplit, surely } from './match'
import type { Mode, PassageWord } from './passage'

/**
 * hit: said · hit2: two words heard as one · hitn: one heard in pieces · letter: said with another letter ·
 * wrong · faint: a short word lost before a said one · skip · skipq: opening letters not heard · extra: not of here.
 */
type StepKind = 'hit' | 'hit2' | 'hitn' | 'letter' | 'wrong' | 'faint' | 'skip' | 'skipq' | 'extra'

/** It uses the heard words from `a` up to `na`. */
export type Step = { kind: StepKind; a: number; na: number }

type Move = [kind: StepKind, cost: number, heard: number, words: number]
type Place = { W: PassageWord[]; i: number; mode: Mode }
type Cell = { cost: number; step?: Step; from?: Cell }

/** How many words more than were heard the passage is looked into. */
const AHEAD = 7

function oneForOne(h: Heard, w: PassageWord, plain: boolean): Move {
  if (surely(h, w)) return ['hit', -0.25, 1, 1]
  if (hzPhEq(h, w)) return plain ? ['hit', 0.05, 1, 1] : ['letter', 0.3, 1, 1]
  if (hzM(h, w)) return ['hit', 0.15, 1, 1]
  if (Math.max(hzSim(h.x, w.k), hzSim(hzBare(h.x), hzBare(w.k))) < 0.5) return ['wrong', 1, 1, 1]
  return plain ? ['hit', 0.3, 1, 1] : ['wrong', 0.8, 1, 1]
}

function joined(words: Heard[]): Heard {
  const x = words.map(word => word.x).join('')
  return { raw: x, x }
}

/** What can happen at heard word `a` and passage word `j`, before `end`. Of two equally cheap ways the earlier stands. */
function* moves(heard: Heard[], a: number, { W, mode }: Place, j: number, end: number): Generator<Move> {
  const h: Heard | undefined = heard[a]
  const [w, next] = [j, j + 1].map(at => (at < end ? W[at] : undefined))
  if (h && w) {
    yield oneForOne(h, w, mode === 'plain')
    if (next && (hzEq(h.x, w.k + next.k) || hzEq(h.x, w.k0 + next.k0))) yield ['hit2', -0.5, 1, 2]
    if (next && w.k.length <= 2 && hzM(h, next)) yield ['faint', 0.5, 1, 2]
    const pieces = hzSplit(heard, a, w)
    if (pieces) yield ['hitn', -0.25, pieces, 1]
  }
  if (w) yield w.mq && mode === 'plain' ? ['skipq', 0.05, 0, 1] : ['skip', 0.9, 0, 1]
  if (!h) return
  // a word that was heard in pieces is said again
  const again = [2, 3].find(n => a + n <= heard.length && hzBefore(W, joined(heard.slice(a, a + n)), j))
  if (again) yield ['extra', 0.45, again, 0]
  if (HZ_OPEN.has(h.x) && hzOpenAt(W, j)) yield ['extra', 0.05, 1, 0]
  else yield ['extra', hzBefore(W, h, j) ? 0.45 : 1.2, 1, 0]
}

/** The steps that use up all heard words from the expected word on. A tie goes to the way that gets further. */
export function hzAlign(heard: Heard[], place: Place): Step[] {
  const K = Math.min(place.W.length - place.i, heard.length + AHEAD)
  const table = Array.from({ length: heard.length + 1 }, (): (Cell | undefined)[] => [])
  table[0][0] = { cost: 0 }
  for (let a = 0; a <= heard.length; a++)
    for (let b = 0; b <= K; b++) {
      const from = table[a][b]
      if (!from) continue
      for (const [kind, price, used, words] of moves(heard, a, place, place.i + b, place.i + K)) {
        const cost = from.cost + price
        if (cost < (table[a + used][b + words]?.cost ?? Number.POSITIVE_INFINITY))
          table[a + used][b + words] = { cost, step: { kind, a, na: a + used }, from }
      }
    }

  let best: Cell | undefined
  for (const cell of table[heard.length]) if (cell && (!best || cell.cost <= best.cost + 1e-9)) best = cell
  const steps: Step[] = []
  for (let cell = best; cell?.step; cell = cell.from) steps.unshift(cell.step)
  return steps
}
