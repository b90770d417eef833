/** Which reciter is chosen, the favourites and the recent ones, and the order in which all are offered. */
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'
import { DEFAULT_RECITER, DL_ORDER, EA_PART, REC_RANK, RECITERS, type Reciter } from './voices'

export const isReciter = (key: unknown): key is string => typeof key === 'string' && key in RECITERS

/** The reciter who reads ayah by ayah. One who lacks some ayat gives way to the first, in the store too. */
export function recKey() {
  const key = store.get<unknown>('reciter', null)
  if (!isReciter(key)) return DEFAULT_RECITER
  if (!EA_PART[key]) return key
  store.set('reciter', DEFAULT_RECITER)
  return DEFAULT_RECITER
}

/** Makes a reciter the one who reads ayah by ayah, and the most recent. Tells whether he is. */
export function recSet(key: string) {
  if (!isReciter(key) || EA_PART[key] || !keep('reciter', key)) return false
  store.set('recRecent', [key, ...storedList('recRecent').filter(other => other !== key)].slice(0, 6))
  return true
}

/** The reciter of whole surahs. */
export function akRec() {
  const key = store.get<unknown>('akRec', null)
  return isReciter(key) ? key : recKey()
}

const storedReciters = (name: string) => [...new Set(storedList(name).filter(isReciter))]

/** Up to three who were chosen before the present one. */
export const recRecent = () =>
  storedReciters('recRecent')
    .filter(key => key !== recKey() && !EA_PART[key])
    .slice(0, 3)

/** The favourite reciters, the newest first. */
export const recFavs = () => storedReciters('recFav')

/** Adds a reciter to the favourites, or takes him out. */
export function recFavToggle(key: string) {
  const before = storedList('recFav')
  const added = !before.includes(key)
  if (keep('recFav', added ? [key, ...before] : before.filter(other => other !== key)))
    toast(added ? 'أُضيف إلى المفضّلين' : 'أُزيل من المفضّلين')
}

/** A reciter's place in every list. */
function recRank(key: string) {
  if (REC_RANK.includes(key)) return REC_RANK.indexOf(key)
  return DL_ORDER.includes(key) ? 500 + DL_ORDER.indexOf(key) : 800
}

/** Sorts reciters by rank, then by name. */
export const recSort = <T extends [key: string, reciter: Reciter]>(entries: T[]) =>
  entries.toSorted(([a, one], [b, other]) => recRank(a) - recRank(b) || one.n.localeCompare(other.n, 'ar'))

/** Those who can read ayah by ayah, in the table's order. */
export const ayahReciters = () => Object.entries(RECITERS).filter(([key]) => !EA_PART[key])

/** A reciter's country; the two mosques count as theirs. */
export function recLand(key: string) {
  const place = RECITERS[key]?.s.split(' · ').at(-1) ?? ''
  return place.includes('الحرم') ? 'السعودية' : place
}

/** The name where no style line tells a reciter's two recordings apart. */
export const fullName = (key: string) => (key.endsWith('_mj') ? `${RECITERS[key].n} · مجوّد` : RECITERS[key].n)
