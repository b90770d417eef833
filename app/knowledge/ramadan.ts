/** Ramadan in numbers: its days, and the pages that finish the Quran in them. */
import { cityDay } from '../prayer/clock'
import { findHijri, hijriDays } from '../prayer/hijri'
import { mkCount, mkGet } from '../quran/khatma'
import { positions } from '../quran/positions'
import { PAGES } from '../quran/reader/state'
import { addDay, DAY, noonOf, utcDay } from '../runtime/days'

/** The largest daily portion, which is the Quran in a week: more, as late in the month, nobody could keep up. */
export const MOST_DAILY = 87

/**
 * The Ramadan that is running, else the next; nothing where the platform lacks the calendar. One of 29 days is still
 * shown on the day of Eid, when it no longer runs.
 */
export function ramadanMonth(today = noonOf(cityDay())) {
  const start = findHijri(9, 1, addDay(today, -29))
  if (!start) return
  const days: Date[] = []
  for (const { date, m } of hijriDays(start)) {
    if (m !== 9) break
    days.push(date)
  }
  // by the calendar, not by the clock, which may be put back in between
  const left = (utcDay(start) - utcDay(today)) / DAY
  return { start, days, left, running: left <= 0 && -left < days.length }
}

/** The pages of the khatma that are read; for whoever has none marked, those up to its place. */
function pagesDone() {
  const { khatma } = positions()
  return mkCount(mkGet()) || (khatma > 1 ? khatma : 0)
}

/**
 * In Ramadan, what is left of the khatma over what is left of the month; else the whole over thirty days. So it is too
 * in the last days for whoever has most of it before him: he has finished one and begun the next, or never began.
 */
export function ramadanPlan(today = noonOf(cityDay())) {
  const month = ramadanMonth(today)
  const left = PAGES - pagesDone()
  const daysLeft = month?.running ? month.days.length + month.left : 0
  const running = daysLeft > 0 && (left <= 0.75 * PAGES || left <= daysLeft * MOST_DAILY)
  const [days, pages] = running ? [daysLeft, left] : [30, PAGES]
  const daily = Math.ceil(pages / days)
  return { running, days, pages, daily, eachPrayer: Math.max(1, Math.round(daily / 5)) }
}
