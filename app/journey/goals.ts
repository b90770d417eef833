/**
 * The five goals of a day, and the days on which three of them were met. No screen lists the goals, and none ticks the
 * day's good deed (`deed:`), so only a store that brings one along has it.
 */
import { adDoneOn } from '../adhkar/counts'
import { mkDayDone, mkPortionOf } from '../quran/khatma'
import { readDays } from '../quran/positions'
import { addDay, dayKey, now } from '../runtime/days'
import { udhr } from '../runtime/profile'
import { store } from '../runtime/store'
import { storedList, storedNumber } from '../runtime/stored'
import { allFive, streak } from './streaks'

const GOOD = 3
const KEEP = 400

function portionRead(day: string) {
  const due = mkPortionOf(day)
  return (!!due && mkDayDone(due)) || (readDays()[day]?.length ?? 0) >= storedNumber('wirdPages', 2)
}

function isGood(day: string) {
  const since = udhr()?.since
  const excused = !!since && since <= day
  const deed = store.get<unknown>(`deed:${day}`, false) === true
  const met = [excused || allFive(day), adDoneOn(day, 'sabah'), adDoneOn(day, 'masa'), deed].filter(Boolean)
  // the portion stands in a record of every day ever read: it is looked up only when it decides
  return met.length >= GOOD || (met.length === GOOD - 1 && portionRead(day))
}

/** The days that were recorded as good, oldest first. */
export const goodDays = () => storedList('goodDays').filter(day => typeof day === 'string')

/**
 * Records today once it is good, and yesterday, whose Isha may be prayed after midnight or told of in the morning.
 * They stay so, whatever is undone later.
 */
export function recordGoodDay() {
  const days = goodDays()
  const fresh = [dayKey(addDay(now(), -1)), dayKey()].filter(day => !days.includes(day) && isGood(day))
  if (fresh.length) store.set('goodDays', [...days, ...fresh].sort().slice(-KEEP))
}

/** Good days in a row, with today recorded first. */
export function goodStreak() {
  recordGoodDay()
  const days = new Set(goodDays())
  return streak(day => days.has(day))
}
