/** What the calendar's page reckons: the coming occasions, and the day that bears a Hijri date. */
import { hijriDays } from '../prayer/hijri'
import { DAY, hijriOf, now } from '../runtime/days'

const EVENTS: [month: number, day: number, name: string][] = [
  [1, 1, 'رأس السنة الهجرية'],
  [1, 10, 'يوم عاشوراء'],
  [9, 1, 'أول رمضان'],
  [10, 1, 'عيد الفطر'],
  [12, 9, 'يوم عرفة'],
  [12, 10, 'عيد الأضحى'],
]

export type Occasion = { name: string; m: number; d: number; date: Date; ahead: number }

/** Each of `EVENTS` once, the nearest first; `ahead` counts the days until it. */
export function occasions(today = now()) {
  const found: Occasion[] = []
  for (const day of hijriDays(today)) {
    const name = EVENTS.find(([m, d]) => m === day.m && d === day.d)?.[2]
    if (name && found.push({ name, ...day }) === EVENTS.length) break
  }
  return found
}

/** Noon of the day with this Hijri date, looked for around its place by the mean month. */
export function gregorianOf(y: number, m: number, d: number) {
  const days = (y - 1) * 354.367 + (m - 1) * 29.53 + (d - 1)
  const guess = new Date(Date.UTC(622, 6, 16) + days * DAY)
  for (let off = -45; off <= 45; off++) {
    const date = new Date(guess.getUTCFullYear(), guess.getUTCMonth(), guess.getUTCDate() + off, 12)
    const hijri = hijriOf(date)
    if (hijri?.y === y && hijri.m === m && hijri.d === d) return date
  }
}
