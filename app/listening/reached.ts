/** Where whole-Quran listening stands, and how much has been heard. It lasts from one day to the next. */

import { pageSurah } from '../quran/ayat'
import { Q } from '../quran/model'
import { dayKey } from '../runtime/days'
import { record, store } from '../runtime/store'
import { storedList, storedNumber } from '../runtime/stored'
import { within } from '../runtime/text'
import { akRec, isReciter } from './reciters'

export const isSurah = (value: unknown): value is number =>
  Number.isInteger(value) && (value as number) >= 1 && (value as number) <= 114

/** The page that listening has reached. */
export const akPage = () => within(1, Math.round(storedNumber('akPage', 1)), 604)

/** The surah that sounds here; 0 when none does. Another tab shares the store, though not the player. */
let here = 0

/** The surah that listening has reached. */
export function akSur() {
  const surah = here || storedNumber('akS')
  return isSurah(surah) ? surah : pageSurah(akPage())
}

/** Takes up the place in the store, whoever has moved it. What sounds then has it, wherever another tab goes. */
export const takeUp = () => (here = akSur())

/** A tab that falls silent leaves the place to others. */
export const layDown = () => (here = 0)

/** Whether a stored value is a second of a recording: none lasts a day. */
const isSecond = (value: number) => Number.isFinite(value) && value >= 0 && value < 86_400

/** The second reached in the surah. It counts in the recording of the last of `akSeconds`. */
export function akSecond() {
  const second = Math.floor(storedNumber('akT'))
  return isSecond(second) ? second : 0
}

/** Who has recited of this surah, and up to which second of his recording; the latest stands last. */
export function akSeconds(): [reciter: string, second: number][] {
  const all = Object.entries(record<number>('akBy', (key, second) => isReciter(key) && isSecond(second)))
  const second = akSecond()
  // a store that doesn't tell whose the second is
  return !second || Math.floor(all.at(-1)?.[1] ?? 0) === second ? all : [[akRec(), second]]
}

/** Keeps the second that a reciter has reached, and forgets those of the reciters `behind`. */
export function keepSecond(reciter: string, second: number, behind: string[] = []) {
  const surah = akSur()
  // another tab may have left the seconds of another surah
  const others = storedNumber('akS') === surah ? akSeconds() : []
  const kept = others.filter(([other]) => other !== reciter && !behind.includes(other))
  store.set('akS', surah)
  store.set('akT', Math.floor(second))
  store.set('akBy', Object.fromEntries([...kept, [reciter, second]]))
}

export const firstPage = (surah: number) => Q?.surahs[surah - 1]?.[3] ?? (surah > 114 ? 604 : 1)

/** What makes up the place. */
const PLACE = ['akS', 'akT', 'akBy', 'akPage']

type Place = {
  place: unknown[]
  /** The wird that the place lies in, where that was left for another. */
  before?: Aside
}
type Aside = Place & { first: number; last: number }

function asAside(stored: unknown): Aside | undefined {
  const aside = (stored ?? {}) as Partial<Aside>
  return isSurah(aside.first) && isSurah(aside.last) && Array.isArray(aside.place)
    ? (aside as Aside)
    : undefined
}

/** The wird that is being heard, and the place that waits for its end. */
const aside = () => asAside(store.get<unknown>('akAside', null))

/** The last surah of the wird that was begun; 0 when there is none. */
export const wirdEnd = () => aside()?.last ?? 0

/** The place without its part in the wird that begins with this surah: that begins anew. */
function outside(first: number, { place, before }: Place): Place {
  const wird = asAside(before)
  if (!wird) return { place }
  const further = outside(first, wird)
  return wird.first === first
    ? further
    : { place, before: { first: wird.first, last: wird.last, ...further } }
}

/**
 * Leaves the place: for a wird until that has ended, else for good. A wird that was hardly begun is no place to come
 * back to.
 */
export function leavePlace(first: number, last: number) {
  if (!last) return store.drop('akAside')
  const wird = aside()
  const begun = !wird || akSur() !== wird.first || akSecond() >= 60
  const left = begun ? { place: PLACE.map(key => store.get(key, null)), before: wird } : wird
  if (isSurah(left.place[0])) store.set('akAside', { first, last, ...outside(first, left) })
}

/** Back to where the wird began; false when there is no such place. */
export function comeBack() {
  const wird = aside()
  if (!wird) return false
  store.set('akAside', asAside(wird.before))
  for (const [i, key] of PLACE.entries()) store.set(key, wird.place[i] ?? undefined)
  return true
}

/** Puts the place at a surah's beginning. A single step out of a wird may be a slip, and doesn't end it yet. */
export function placeAt(surah: number) {
  const wird = aside()
  if (wird && (surah < wird.first - 1 || surah > wird.last + 1)) store.drop('akAside')
  store.set('akS', surah)
  store.set('akT', 0)
  store.drop('akBy')
  store.set('akPage', firstPage(surah))
  if (here) here = surah
}

/** The surahs that were heard to their end. */
export const akHeard = () =>
  record<unknown>('akHeard', key => isSurah(Number(key)) && key === String(Number(key)))

export function markHeard(surah: number) {
  const heard = akHeard()
  if (!heard[surah]) store.set('akHeard', { ...heard, [surah]: 1 })
}

/** Seconds listened, by day. */
export const akMin = () => record<number>('akMin', (_, seconds) => Number.isFinite(seconds) && seconds >= 0)

export function addListened(seconds: number) {
  const days = akMin()
  store.set('akMin', { ...days, [dayKey()]: (days[dayKey()] ?? 0) + seconds })
}

/** The favourite surahs, in the order they were added. */
export const akFav = () => [...new Set(storedList('akFav').filter(isSurah))]
