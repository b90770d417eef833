/** How much dhikr was said, in all and by day, whichever screen it was counted on. */
import { newBadge } from '../runtime/badge'
import { addDay, dayKey, now } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedList, storedNumber, storedRecord } from '../runtime/stored'

const KEEP = 400

/** Day key: dhikr said that day. */
export const dzByDay = () => storedRecord('dzByDay')
/** The days with any dhikr, oldest first. */
export const dzDays = () => storedList('dzDays').filter(day => typeof day === 'string')

export function countDhikr(n = 1) {
  const today = dayKey()
  store.set('dzTotal', storedNumber('dzTotal') + n)

  const days = dzDays()
  if (!days.includes(today)) store.set('dzDays', [...days, today].slice(-KEEP))

  const byDay = dzByDay()
  byDay[today] = numberOr(byDay[today]) + n
  const keys = Object.keys(byDay).sort()
  if (keys.length > KEEP + 20) for (const key of keys.slice(0, -KEEP)) delete byDay[key]
  store.set('dzByDay', byDay)
}

/** Days in a row with dhikr, up to today, or up to yesterday while today has none yet. */
export function dzStreak() {
  const days = new Set(dzDays())
  let day = now()
  if (!days.has(dayKey(day))) day = addDay(day, -1)
  let streak = 0
  for (; days.has(dayKey(day)); day = addDay(day, -1)) streak++
  return streak
}

/** The palms planted so far: one for each saying of the glorification that is promised one. */
export const palms = () => Math.max(0, Math.floor(storedNumber('palms')))

export function plantPalm() {
  const planted = palms() + 1
  if (store.set('palms', planted) && planted === 1) newBadge('palm', 'وسام جديد: أول غرسة 🌴')
}
