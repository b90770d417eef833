/** What the day records add up to over a stretch of days, and how a number of them is said. */
import { dzDays } from '../prayer/tally'
import { readDays } from '../quran/positions'
import { addDay, dayKey, noonOf } from '../runtime/days'
import { LANG } from '../runtime/translation/lang'
import { goodDays } from './goals'
import { fardCount } from './streaks'

export const sum = (numbers: number[]) => numbers.reduce((all, n) => all + n, 0)

/** A number with its noun, as the reader's language counts: French has "0 jour". */
export const counted = (n: number, one: string, other: string) =>
  `${n} ${new Intl.PluralRules(LANG).select(n) === 'one' ? one : other}`

/** The keys of `count` calendar days, from this one on. */
export const daysFrom = (first: Date, count: number) =>
  Array.from({ length: count }, (_, i) => dayKey(addDay(first, i)))

/** The keys of the `count` days that end with today. */
export const lastDays = (count: number) => daysFrom(addDay(noonOf(dayKey()), 1 - count), count)

/** How many pages were read on these days; one that was read on two of them counts twice. */
export function pagesOn(days: string[]) {
  const read = readDays()
  return sum(days.map(day => read[day]?.length ?? 0))
}

function among(days: string[], recorded: string[]) {
  const all = new Set(recorded)
  return days.filter(day => all.has(day)).length
}

export const dhikrDaysOn = (days: string[]) => among(days, dzDays())

/** Prayers marked (`pr`, and `each` day's), days with all five, pages, good days, days with dhikr. */
export function sums(days: string[]) {
  const each = days.map(fardCount)
  return {
    each,
    pr: sum(each),
    full: each.filter(marked => marked === 5).length,
    pg: pagesOn(days),
    gd: among(days, goodDays()),
    dd: dhikrDaysOn(days),
  }
}
