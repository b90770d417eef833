/** The five goals of a day, and the days on which three of them were met. */
import { adDone } from '../adhkar/counts'
import { nightDay } from '../prayer/clock'
import { mkDayDone, mkToday } from '../quran/khatma'
import { readDays } from '../quran/positions'
import { dayKey } from '../runtime/days'
import { udhr } from '../runtime/profile'
import { store } from '../runtime/store'
import { storedList, storedNumber } from '../runtime/stored'
import { allFive, streak } from './streaks'

const GOOD = 3
const KEEP = 400

/** Whether each goal is met today. */
const dayGoals = {
  prayers: () => !!udhr() || allFive(dayKey()),
  morning: () => adDone('sabah'),
  // after midnight those are still last evening's
  evening: () => nightDay() === dayKey() && adDone('masa'),
  portion() {
    const due = mkToday()
    return (!!due && mkDayDone(due)) || (readDays()[dayKey()]?.length ?? 0) >= storedNumber('wirdPages', 2)
  },
  deed: () => store.get<unknown>(`deed:${dayKey()}`, false) === true,
}

/** The days that were recorded as good, oldest first. */
export const goodDays = () => storedList('goodDays').filter(day => typeof day === 'string')

function goodToday() {
  // the portion stands in a record of every day ever read: it is looked up only when it decides
  const { portion, ...others } = dayGoals
  const met = Object.values(others).filter(goal => goal()).length
  return met >= GOOD || (met === GOOD - 1 && portion())
}

/** Records today once it is good. It stays so, whatever is undone later. */
export function recordGoodDay() {
  const days = goodDays()
  if (!days.includes(dayKey()) && goodToday()) store.set('goodDays', [...days, dayKey()].slice(-KEEP))
}

/** Good days in a row, with today recorded first. */
export function goodStreak() {
  recordGoodDay()
  const days = new Set(goodDays())
  return streak(day => days.has(day))
}
