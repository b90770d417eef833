/** Spaced review: each surah known by heart comes due again after growing gaps. */
import { addDay, dayKey, isDayKey, noonOf } from '../runtime/days'
import { keep } from '../runtime/sheet'
import { record } from '../runtime/store'

/** The gaps in days; a surah's level is its place in them. */
const REV_GAPS = [1, 3, 7, 14, 30, 60]

type Entry = { lvl: number; next: string }

/** The schedule by surah. Numbers as keys keep themselves in ascending order. */
export const revList = () =>
  record<Entry>(
    'hifzRev',
    (surah, entry) =>
      /^[1-9]\d*$/.test(surah) &&
      +surah <= 114 &&
      REV_GAPS.some((_, level) => level === entry?.lvl) &&
      isDayKey(entry.next),
  )

/** The surahs that are due today or were missed. */
export const revDue = () =>
  Object.entries(revList())
    .filter(([, { next }]) => next <= dayKey())
    .map(([surah]) => Number(surah))

/** The key of the day n calendar days later. */
const addDays = (key: string, n: number) => dayKey(addDay(noonOf(key), n))

/** Stores a surah's entry. Without one the surah is off the list. */
export const revPut = (surah: number, entry?: Entry) => keep('hifzRev', { ...revList(), [surah]: entry })

/** Puts a surah on a level. Its gap counts from today, however late the review came. Tells whether that was kept. */
export const revSet = (surah: number, lvl: number) =>
  revPut(surah, { lvl, next: addDays(dayKey(), REV_GAPS[lvl]) })

/** A new surah is due tomorrow; one that is listed keeps its level and day. */
export function revAdd(surah: number) {
  if (!revList()[surah]) revSet(surah, 0)
}

/** A good review. Gives the days to the next one, or nothing when the store refused it. */
export function revRaise(surah: number) {
  const level = Math.min(revList()[surah].lvl + 1, REV_GAPS.length - 1)
  return revSet(surah, level) ? REV_GAPS[level] : undefined
}
