/** Weak spots: an ayah with a mistake comes back tomorrow, and ever later each time it is recited cleanly. */
import type { Ayah } from '../quran/ayat'
import { addDay, now } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'
import { hzReal } from './match'
import { hzOpen, passedOf, type Recitation } from './passage'
import { count, isSurah } from './single'

/** All its mistakes, clean recitations since the last one, the interval in days, when it is due, when it changed. */
type Spot = { e: number; c: number; iv: number; due: number; t: number }

/** By ayah, the real mistakes of one recitation. */
type Tally = Record<string, number>

type Recited = Pick<Recitation, 'sid' | 'W' | 'i' | 'E'>

const TALLIES_KEPT = 40
const LONGEST = 60

const entries = (kept: unknown) => Object.entries<unknown>(Object(kept))

function spotOf(kept: unknown): Spot {
  const { e, c, iv, due, t } = Object(kept)
  return { e: count(e), c: count(c), iv: count(iv), due: +new Date(numberOr(due)) || 0, t: numberOr(t) }
}

const isAyahKey = (key: string) => /^\d+:[1-9]\d*$/.test(key) && isSurah(Number.parseInt(key, 10))

/** The record: `a` the spots by "2:255", `d` the last tally of each recent recitation by its id. */
export function hzWk(): { a: Record<string, Spot>; d: Record<string, Tally> } {
  const { a, d } = storedRecord('hzWk')
  return {
    a: Object.fromEntries(entries(a).flatMap(([key, spot]) => (isAyahKey(key) ? [[key, spotOf(spot)]] : []))),
    d: Object.fromEntries(entries(d).map(([id, tally]) => [id, Object(tally)])),
  }
}

/** An ayah with another word of the Quran in it, which the user is asked to look at, is neither weak nor clean. */
function tallyOf({ W, i, E }: Recited) {
  const tally: Tally = {}
  for (const { s, a, end } of passedOf({ W, i })) if (end) tally[`${s}:${a}`] = 0
  for (const mistake of E) {
    const word = W[mistake.i]
    if (!word) continue
    const key = `${word.s}:${word.a}`
    if (hzReal(mistake)) tally[key] = (tally[key] ?? 0) + 1
    else if (mistake.kind === 'other' && !tally[key]) delete tally[key]
  }
  return tally
}

/** An interval counts calendar days: when the clocks go back, 24 hours after half past midnight can still be today. */
const dueIn = (iv: number) => ({ iv, due: +addDay(now(), iv), t: Date.now() })

/** Counts a recitation's mistakes after every save. One that is saved again as it grows counts only for what is new. */
export function hzWkNote(recitation: Recited) {
  if (!recitation.sid || !recitation.i) return
  const { a: spots, d: tallies } = hzWk()
  const before = tallies[recitation.sid] ?? {}
  const tally = tallyOf(recitation)
  for (const [key, mistakes] of Object.entries(tally)) {
    const spot: Spot | undefined = spots[key]
    const fresh = mistakes - count(before[key])
    if (fresh > 0) spots[key] = { e: (spot?.e ?? 0) + fresh, c: 0, ...dueIn(1) }
    else if (spot && !(key in before))
      spots[key] = { e: spot.e, c: spot.c + 1, ...dueIn(Math.min(LONGEST, 2 * (spot.iv || 1))) }
  }
  const recent = Object.entries({ ...tallies, [recitation.sid]: tally }).slice(-TALLIES_KEPT)
  store.set('hzWk', { a: spots, d: Object.fromEntries(recent) })
}

export type Weak = Spot & { s: number; a: number; strong: boolean }

/** Every spot, in the order of the Mushaf. */
export const hzWkList = () =>
  Object.entries(hzWk().a)
    .map(([key, spot]): Weak => {
      const [s, a] = key.split(':').map(Number)
      return { s, a, strong: spot.c >= 3 && spot.iv >= 8, ...spot }
    })
    .sort((x, y) => x.s - y.s || x.a - y.a)

/** The last moment of today. */
export const hzDayEnd = () => now().setHours(23, 59, 59, 999)

/** The spots to recite today, in the order of the Mushaf. */
export const hzWkDue = () => hzWkList().filter(({ strong, due }) => !strong && due <= hzDayEnd())

/** Opens these ayat as one passage to recite. */
export function hzWkGo(list: Ayah[]) {
  if (list.length) hzOpen({ s: list[0][0], a: list[0][1], r: 'weak', l: list })
}
