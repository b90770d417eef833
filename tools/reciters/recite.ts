/** Recitations of one page after the other, and what the app makes of each. */
import { below, chanceOf } from './chance'
import type * as App from './follower'
import type { Mark, Reading } from './follower'
import { HEARING, type Hearing, type Step } from './hearing'
import { type Recitation, recitationBy, type Slip } from './reciters'

export type Run = { app: typeof App; pages: number; seed: string }
/** Who recites, how it is heard, and the share of letters that are heard wrong. */
export type Setting = { reciter: string; hearing: Hearing; wrong: number }
export type HeardPage = Recitation & { page: number; steps: Step[] }

export type Outcome = {
  reading: Reading
  page: number
  words: number
  /** the marks that count, on words that were said right */
  blamed: Mark[]
  /** the mistakes, and those of them that don't count */
  slips: Slip[]
  unnoticed: Slip[]
  /** for each mistake the words until the page stands at the reciter's place again; Infinity for never */
  found: number[]
  /** whether it stands elsewhere at the end */
  lost: boolean
  praised: boolean
  error?: string
}

const PAGES = 604

/** All pages in the order that the seed gives. */
function pagesOf(seed: string) {
  const chance = chanceOf(seed)
  const left = Array.from({ length: PAGES }, (_, i) => i + 1)
  return Array.from({ length: PAGES }, () => left.splice(below(chance, left.length), 1)[0])
}

/** So many pages, or all that have a place for what the reciter does. What is heard does not depend on the follower. */
export function* heardPages({ app, pages, seed }: Run, setting: Setting): Generator<HeardPage> {
  const { reciter, hearing, wrong } = setting
  let left = pages
  for (const page of pagesOf(seed)) {
    if (!left) return
    const name = `${seed} ${reciter} ${page}`
    const recitation = recitationBy(reciter, app, app.begin(page, 'plain'), chanceOf(name))
    if (!recitation) continue
    left--
    const { said } = recitation
    const steps = HEARING[hearing]({ app, said, wrong, chance: chanceOf(`${name} ${hearing} ${wrong}`) })
    yield { ...recitation, page, steps }
  }
}

type Trail = { next: number; at: number }[]

/** The page may wait for the two words that follow a doubtful one. */
const inStep = ({ next, at }: Trail[number]) => next - at <= 4 && at - next <= 2

function wordsUntilFound(trail: Trail, { said, slips }: Recitation) {
  return slips.flatMap(({ from, after }) => {
    const right = said[after]?.next
    const start = trail.findIndex(({ next }) => next >= right && next > from)
    if (start < 0) return []
    const back = trail.findIndex((_, k) => k >= start && trail.slice(k, k + 3).every(inStep))
    return back < 0 ? Number.POSITIVE_INFINITY : trail[back].next - right + 1
  })
}

/** A mistake may be laid to the word before or after it. */
const isDue = ({ i }: Mark, { from, to }: Slip) => i >= from - 1 && i <= to + 1

type Watcher = (step: Step) => void

/** Lets the app follow what was heard. */
export function follow(app: typeof App, heard: HeardPage, reading: Reading, watch?: Watcher): Outcome {
  const { page, slips, steps } = heard
  const words = app.begin(page, reading).length
  const trail: Trail = []
  let error: string | undefined
  try {
    for (const step of steps) {
      if (app.done()) break
      if (step.heard) app.hear(step.heard, step.until)
      trail.push({ next: step.next, at: app.expected() })
      watch?.(step)
    }
  } catch (thrown) {
    error = String((thrown as Error)?.stack ?? thrown)
  }
  const counting = app.marks().filter(({ counts }) => counts)
  const last = trail.at(-1)
  return {
    reading,
    page,
    words,
    blamed: counting.filter(mark => !slips.some(slip => isDue(mark, slip))),
    slips,
    unnoticed: slips.filter(slip => !counting.some(mark => isDue(mark, slip))),
    found: wordsUntilFound(trail, heard),
    lost: !!last && Math.abs(last.next - last.at) > 5,
    praised: app.praised(),
    error,
  }
}
