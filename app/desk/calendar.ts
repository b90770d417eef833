/** The dates of the small window, and how far Ramadan is. */
import { DAY } from './next'

const UMM_AL_QURA = '-u-ca-islamic-umalqura-nu-latn'

const date = new Intl.DateTimeFormat('ar-EG-u-nu-latn', { weekday: 'long', day: 'numeric', month: 'long' })
const shortDay = new Intl.DateTimeFormat('ar-EG-u-nu-latn', { weekday: 'short' })

export const gregorian = (day: Date) => date.format(day)

/** "أحد" for "الأحد". */
export const weekday = (day: Date) => shortDay.format(day).replace(/^ال/, '')

/** Both are empty where the system lacks the calendar. */
function calendar(locale: string, month: 'long' | 'numeric') {
  const format = new Intl.DateTimeFormat(locale + UMM_AL_QURA, { day: 'numeric', month, year: 'numeric' })
  return format.resolvedOptions().calendar === 'islamic-umalqura' ? format : undefined
}

const written = calendar('ar-SA', 'long')
const counted = calendar('en', 'numeric')

export const hijri = (day: Date) => written?.format(day) ?? ''

function monthDay(day: Date) {
  const part = Object.fromEntries(counted!.formatToParts(day).map(({ type, value }) => [type, +value]))
  return { month: part.month, day: part.day }
}

export function ramadan(today: Date) {
  if (!counted) return ''
  const now = monthDay(today)
  if (now.month === 9) return `رمضان مبارك · <b>اليوم ${now.day}</b>`
  const noon = new Date(today).setHours(12, 0, 0, 0)
  for (let i = 1; i < 400; i++) {
    const then = monthDay(new Date(noon + i * DAY))
    if (then.month === 9 && then.day === 1) return `رمضان بعد <b>${i} يومًا</b> بإذن الله`
  }
  return ''
}
