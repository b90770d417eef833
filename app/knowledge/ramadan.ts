/** Ramadan in numbers: its days, and the pages that finish the Quran in them. */
import { findHijri, hijriDays } from '../prayer/hijri'
import { mkCount, mkGet } from '../quran/khatma'
import { positions } from '../quran/positions'
import { PAGES } from '../quran/reader/state'
import { addDay, DAY, now, utcDay } from '../runtime/days'

/** The Ramadan that is running, else the next; nothing where the platform lacks the calendar. */
export function ramadanMonth(today = now()) {
  const start = findHijri(9, 1, addDay(today, -29))
  if (!start) return
  const days: Date[] = []
  for (const { date, m } of hijriDays(start)) {
    if (m !== 9) break
    days.push(date)
  }
  // by the calendar, not by the clock, which may be put back in between
  return { start, days, left: (utcDay(start) - utcDay(today)) / DAY }
}

/** In Ramadan, what is left of the khatma over what is left of the month; else the whole over thirty days. */
export function ramadanPlan(today = now()) {
  const month = ramadanMonth(today)
  const running = !!month && month.left <= 0
  const days = running ? month.days.length + month.left : 30
  const left = Math.min(PAGES - positions().khatma, PAGES - mkCount(mkGet()))
  const pages = running ? left : PAGES
  const daily = Math.ceil(pages / days)
  return { running, days, pages, daily, eachPrayer: Math.max(1, Math.round(daily / 5)) }
}
