/** How often each dhikr was said, and which of a group are shown. It knows no text: today's screen asks here. */
import { type Call, doubtful, nightDay, prevPrayer } from '../prayer/clock'
import { DAY, dayKey, now } from '../runtime/days'
import { daily } from '../runtime/passed'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { numberOr, storedList, storedNumber, storedRecord } from '../runtime/stored'
import type { CategoryId } from './adhkar'

/** The `c` of every entry of `ADHKAR`. */
export const TIMES: Record<CategoryId, number[]> = {
  sabah: [1, 3, 3, 3, 1, 1, 1, 4, 1, 3, 7, 1, 1, 3, 3, 1, 1, 1, 3, 1, 100, 100, 100, 10],
  masa: [1, 3, 3, 3, 1, 1, 1, 4, 1, 3, 7, 1, 1, 3, 3, 1, 1, 1, 3, 100, 100, 100, 10],
  nawm: [3, 3, 3, 1, 1, 1, 3, 1, 1, 1, 1, 1, 33, 33, 34, 1, 1, 1],
  wake: [1, 1, 1],
  salah: [3, 1, 1, 33, 33, 33, 1, 1, 1, 1, 1, 1],
  karb: [1, 1, 1, 1, 1, 1, 1, 1],
  istighfar: [100, 1, 100],
  salawat: [10],
  baqiyat: [100, 100, 100, 100, 10],
  daily: [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1],
  travel: [1, 1, 1],
  adhan: [1, 1],
  rain: [1, 1, 1],
  salat: [1, 3, 1, 3, 1, 1, 1, 1, 1, 3],
  musiba: [1, 7, 1, 7, 1, 1],
}

/** The entries that a beginner takes up first, the short ones before the long. */
const DZ_BEG: Partial<Record<CategoryId, number[]>> = {
  sabah: [21, 14, 13, 6, 1, 2, 3, 0, 18, 20, 22, 4, 5, 11, 12, 15, 16, 17, 19, 8, 9, 10, 7],
  masa: [20, 14, 13, 18, 6, 1, 2, 3, 0, 19, 21, 4, 5, 11, 12, 15, 16, 17, 8, 9, 10, 7],
  nawm: [11, 3, 4, 15, 0, 1, 2, 12, 13, 14, 10, 16, 5, 6, 7, 8, 9, 17],
  wake: [0, 1],
  salah: [0, 1, 7, 3, 4, 5, 6, 2, 8, 9, 10],
}

/** Times said, by the entry's index. */
export type Counts = Record<number, number | undefined>

/** A day's counts as they stand under this key. */
export function storedCounts(key: string): Counts {
  const kept = Object.entries(storedRecord(key)).map(([i, said]) => [i, Math.floor(numberOr(said))] as const)
  return Object.fromEntries(kept.filter(([, said]) => said > 0))
}

/** The adhkar after prayer that are being said: when last, and after which prayer. */
let inHand: { said: number; after: Call } | undefined
const PAUSE = 3 * 60_000

/** The prayer whose adhkar are said: the last one, but a round that is in hand when the next comes in isn't torn. */
const after = () => (inHand && Math.abs(+now() - inHand.said) < PAUSE ? inHand.after : prevPrayer())

/** The day that a group is said for now. */
function dayOf(group: CategoryId) {
  if (group === 'salah') return after().day
  return group === 'nawm' || group === 'masa' ? nightDay() : dayKey()
}

const adKey = (group: CategoryId) => `dz:${dayOf(group)}:${group}`

/**
 * Groups that are said more than once a day. The record knows only the day, so beside it is kept when the first of
 * its counts was made.
 */
const SINCE: Partial<Record<CategoryId, string>> = { salah: 'dzSalah', nawm: 'dzNawm' }

/** When the present round of such a group began. Who slept after Fajr, or at noon, sleeps again at night. */
function begun(group: CategoryId) {
  if (group === 'salah') return +after().at
  return doubtful() ? 0 : +prevPrayer(['fajr', 'asr']).at
}

/** What a group's counts hold for. When it changes, all of it is to be said anew. */
export const adRound = (group: CategoryId) => adKey(group) + (SINCE[group] ? ` ${begun(group)}` : '')

function outdated(group: CategoryId) {
  const since = SINCE[group]
  return !!since && storedNumber(since) < begun(group)
}

/** A group's counts for now. */
export function adCnt(group: CategoryId) {
  if (outdated(group)) return {}
  return storedCounts(adKey(group))
}

export function adKeep(group: CategoryId, counts: Counts) {
  if (outdated(group)) store.set(SINCE[group]!, +now())
  if (group === 'salah') inHand = { said: +now(), after: after() }
  return keep(adKey(group), counts)
}

export const start = () => void daily.push('dz:', 'mydz:')

/** Whether the user reads all the adhkar or walks the beginner's path; empty until they have said. */
export function dzLevel() {
  const level = store.get<unknown>('dzLevel', '')
  return level === 'full' || level === 'begin' ? level : ''
}

/** Midnight of the day on which a group's path began. It begins with the first asking. */
function dzStart(group: CategoryId) {
  const kept = storedNumber(`dzBegStart:${group}`)
  if (kept > 0) return kept
  const midnight = now().setHours(0, 0, 0, 0)
  store.set(`dzBegStart:${group}`, midnight)
  return midnight
}

/** Whole days on a group's path; none for a clock that was set back. */
export const dzDay = (group: CategoryId) => Math.max(0, Math.floor((+now() - dzStart(group)) / DAY))

/** The week of a group's path, from 0. */
export const dzWeek = (group: CategoryId) => Math.floor(dzDay(group) / 7)

/** All entries of a group, in the order in which a beginner takes them up. */
export const dzOrder = (group: CategoryId) => [...new Set([...(DZ_BEG[group] ?? []), ...TIMES[group].keys()])]

/** Whether all of a group is shown: what is said within the prayer a beginner, too, needs today. */
export const isWhole = (group: CategoryId) => group === 'salat' || dzLevel() !== 'begin'

/** The entries of a group that are shown today, in their order on the screen. */
export const adIdx = (group: CategoryId) =>
  !isWhole(group) ? dzOrder(group).slice(0, dzWeek(group) + 1) : [...TIMES[group].keys()]

/** The shown entries that are still to be said. */
export const adLeft = (group: CategoryId, counts = adCnt(group)) =>
  adIdx(group).filter(i => (counts[i] ?? 0) < TIMES[group][i])

/** Whether all that is shown of a group has been said. */
export const adDone = (group: CategoryId) => !adLeft(group).length

/** Whether all that is shown of a group was said on that day, if it is said once a day. */
export const adDoneOn = (day: string, group: 'sabah' | 'masa') =>
  !adLeft(group, storedCounts(`dz:${day}:${group}`)).length

/** The groups finished on a day, in the order of their finishing. */
export const dzDone = (day = dayKey()) => storedList(`dzDone:${day}`).filter(id => typeof id === 'string')

/** Enters a group among its day's finished ones, and tells whether it stands there now. */
export function dzRecord(group: CategoryId) {
  const day = dayOf(group)
  const done = dzDone(day)
  return done.includes(group) || store.set(`dzDone:${day}`, [...done, group])
}
