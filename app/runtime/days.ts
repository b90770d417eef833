/** The clock and the calendar. Nothing here touches the page when it is imported. */
import { store } from './store'
import { pad } from './text'

/** A day that no change of the clocks makes longer or shorter, in milliseconds. */
export const DAY = 86_400_000

export const now = () => new Date()

/** 2026-03-09: the device's calendar day. */
export const dayKey = (date = now()) =>
  `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`

/** The same clock time, n calendar days later. */
export function addDay(date: Date, n: number) {
  const moved = new Date(date)
  moved.setDate(moved.getDate() + n)
  return moved
}

/** Noon of the day with this key: no change of the clocks reaches it. */
export const noonOf = (key: string) => new Date(`${key}T12:00`)

export const isFriday = (key: string) => noonOf(key).getDay() === 5

/** Whether a stored value is the key of a day. */
export const isDayKey = (key: unknown): key is string =>
  typeof key === 'string' && /^\d/.test(key) && dayKey(noonOf(key)) === key

/** A counter from 0 to n - 1 that steps at 00:00 UTC, the same for every user. */
export const dayIdx = (n: number) => Math.floor(Date.now() / DAY) % n

/** The device's calendar day as a moment in UTC: a kept formatter would miss a change of the device's zone. */
export const utcDay = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate())

/** The day of the local year, from 0. */
export const yearDay = (date = now()) => (utcDay(date) - Date.UTC(date.getFullYear(), 0, 1)) / DAY

/** The user's own correction of the Hijri calendar, in days. */
export const hijriAdj = () => Number(store.get('hijriAdj', 0)) || 0

/** What is said beside a date that hangs on that correction. */
export const BY_CORRECTION = 'وفق تعديلك للتاريخ الهجري'

export const hijriDate = (date: Date) => addDay(date, hijriAdj())

let formatter: Intl.DateTimeFormat | undefined

/** The Umm al-Qura date, or nothing where the platform lacks that calendar. */
export function hijriOf(date: Date) {
  try {
    formatter ??= new Intl.DateTimeFormat('en-u-ca-islamic-umalqura-nu-latn', {
      day: 'numeric',
      month: 'numeric',
      year: 'numeric',
      timeZone: 'UTC',
    })
    const part = Object.fromEntries(
      formatter.formatToParts(utcDay(hijriDate(date))).map(p => [p.type, +p.value]),
    )
    return part.day && part.month && part.year ? { d: part.day, m: part.month, y: part.year } : undefined
  } catch {
    return undefined
  }
}

export const hijriParts = (date = now()) => hijriOf(date) ?? { d: 1, m: 1, y: 1448 }
