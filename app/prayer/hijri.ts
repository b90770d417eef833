/** Looking for a Hijri date among the coming days, and writing the date that is found. */
import { addDay, hijriOf, now, utcDay } from '../runtime/days'
import { dated, LOC } from '../runtime/translation/lang'

/** The Hijri months, from Muharram. */
export const HMONTHS = [
  ...['محرم', 'صفر', 'ربيع الأول', 'ربيع الآخر', 'جمادى الأولى', 'جمادى الآخرة'],
  ...['رجب', 'شعبان', 'رمضان', 'شوال', 'ذو القعدة', 'ذو الحجة'],
]

/**
 * The 400 days that begin with `from`, each at its time of day and with its Hijri date: enough to meet
 * every date of the year. None where the platform lacks the calendar.
 */
export function* hijriDays(from = now()) {
  for (let ahead = 0; ahead < 400; ahead++) {
    const date = addDay(from, ahead)
    const hijri = hijriOf(date)
    if (!hijri) return
    yield { date, ahead, ...hijri }
  }
}

/** The first day, from `from` on, that bears this Hijri month and day. */
export function findHijri(month: number, day: number, from = now()) {
  for (const { date, m, d } of hijriDays(from)) if (m === month && d === day) return date
}

/** Kept, since it is slow to make; in UTC, since the device's zone may change. */
let format: Intl.DateTimeFormat | undefined

/** A Gregorian date with its weekday: "Friday, March 20". */
export const gfmt = (date: Date) =>
  dated(
    (format ??= new Intl.DateTimeFormat(LOC, {
      weekday: 'long',
      day: 'numeric',
      month: 'long',
      timeZone: 'UTC',
    })).format(utcDay(date)),
  )
