/** The dates of the small window, and how far Ramadan is. */
import { utcDay } from '../runtime/days'
import { nOf } from '../runtime/text'
import { DAY } from './next'

const UMM_AL_QURA = '-u-ca-islamic-umalqura-nu-latn'

const format = (locale: string, parts: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat(locale, { ...parts, timeZone: 'UTC' })

const date = format('ar-EG-u-nu-latn', { weekday: 'long', day: 'numeric', month: 'long' })
const shortDay = format('ar-EG-u-nu-latn', { weekday: 'short' })

export const gregorian = (day: Date) => date.format(utcDay(day))

/** "أحد" for "الأحد". */
export const weekday = (day: Date) => shortDay.format(utcDay(day)).replace(/^ال/, '')

/** Writes Hijri dates; nothing where the system lacks the calendar. */
function calendar(locale: string, month: 'long' | 'numeric') {
  const hijri = format(locale + UMM_AL_QURA, { day: 'numeric', month, year: 'numeric' })
  return hijri.resolvedOptions().calendar === 'islamic-umalqura' ? hijri : undefined
}

const written = calendar('ar-SA', 'long')
const counted = calendar('en', 'numeric')

export const hijri = (day: Date) => written?.format(utcDay(day)) ?? ''

function monthDay(day: number) {
  const part = Object.fromEntries(counted!.formatToParts(day).map(({ type, value }) => [type, +value]))
  return { month: part.month, day: part.day }
}

export function ramadan(today: Date) {
  if (!counted) return ''
  const now = monthDay(utcDay(today))
  if (now.month === 9) return `رمضان مبارك · <b>اليوم ${now.day}</b>`
  for (let i = 1; i < 400; i++) {
    const then = monthDay(utcDay(today) + i * DAY)
    if (then.month === 9 && then.day === 1) return `رمضان بعد <b>${nOf(i, 'يوم', true)}</b> بإذن الله`
  }
  return ''
}
