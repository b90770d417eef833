/** Days in a row. */
import { FARD, nightDay, prayed } from '../prayer/clock'
import { addDay, dayKey, noonOf } from '../runtime/days'

/** How many of the five obligatory prayers are marked on this day. */
export function fardCount(day: string) {
  const log = prayed(day)
  return FARD.filter(p => log[p.k]).length
}

export const allFive = (day: string) => fardCount(day) === FARD.length

/** The run that ends today, or yesterday: an unfinished today neither counts nor breaks it. */
export function streak(holds: (day: string) => boolean, today = dayKey()) {
  const last = addDay(noonOf(today), holds(today) ? 0 : -1)
  let run = 0
  while (run < 400 && holds(dayKey(addDay(last, -run)))) run++
  return run
}

/** Days in a row with all five prayers marked, 400 at most. Isha may still be marked until Fajr. */
export const prayStreak = () => streak(allFive, nightDay())
