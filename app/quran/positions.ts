/** The places a reader keeps in the Mushaf at once; one of them receives the pages being read. */
import { dayKey } from '../runtime/days'
import { keep } from '../runtime/sheet'
import { record, store } from '../runtime/store'
import { mkSeen } from './khatma'

export type Position = { k: string; n: string; p: number }

/** The four readings that everyone has. */
export const POS_DEF: Position[] = [
  { k: 'khatma', n: 'الختمة', p: 1 },
  { k: 'hifz', n: 'الحفظ', p: 1 },
  { k: 'review', n: 'المراجعة', p: 1 },
  { k: 'qiyam', n: 'القيام', p: 582 },
]

export const isPage = (p: unknown): p is number =>
  Number.isInteger(p) && (p as number) >= 1 && (p as number) <= 604

/** The user's own readings. */
function myPos(): Position[] {
  const kept = store.get<unknown>('myPos', [])
  return Array.isArray(kept)
    ? kept.filter(one => typeof one?.k === 'string' && typeof one.n === 'string')
    : []
}

/** All readings, the user's own last. */
export const posList = () => [...POS_DEF, ...myPos()]

const keptPages = () => record<number>('positions', (_, p) => isPage(p))

export function positions(): Record<string, number> {
  return {
    free: 1,
    ...Object.fromEntries(posList().map(({ k, p }) => [k, isPage(p) ? p : 1])),
    ...keptPages(),
  }
}

/** The reading that counts; the khatma when the kept one no longer exists. */
export function activePos(): string {
  const kept = store.get<string>('activePos', 'khatma')
  return kept === 'free' || posList().some(({ k }) => k === kept) ? kept : 'khatma'
}
export const setActive = (key: string) => store.set('activePos', key)

export function lastRead(): { p: number; k: string } {
  const kept = store.get<{ p?: unknown; k?: unknown } | null>('lastRead', null)
  const known = positions()
  return isPage(kept?.p) && typeof kept.k === 'string' && Object.hasOwn(known, kept.k)
    ? { p: kept.p, k: kept.k }
    : { p: known.free, k: 'free' }
}

/** Adds a reading of the user's own, and tells its key. */
export function posAdd(name: string, page: number) {
  const k = `u${Date.now().toString(36)}`
  keep('myPos', [...myPos(), { k, n: name, p: page }])
  store.set('positions', { ...keptPages(), [k]: page })
  return k
}

/** Removes a reading of the user's own. */
export function posDel(key: string) {
  const { [key]: _, ...others } = keptPages()
  store.set(
    'myPos',
    myPos().filter(({ k }) => k !== key),
  )
  store.set('positions', others)
  if (store.get('activePos', 'khatma') === key) setActive('khatma')
}

/** The furthest page that the khatma has reached. */
export const khatmaMax = () => {
  const kept = store.get<unknown>('khatmaMax', 1)
  return isPage(kept) ? kept : 1
}

/** Pages shown in the reader, by day. */
export const readDays = () => record<number[]>('readDays', (_, pages) => Array.isArray(pages))

/** The page on which the last jump landed, for as long as the reader has not turned past it; else 0. */
let landed = 0

/** The reader jumps to a page. That may be a look-up, so the khatma follows only on a turn onward from it. */
export function jumpedTo(page: number) {
  landed = page
}

/** A page is being drawn: it counts for the active reading, and with it the one that faces it. */
export function savePos(page: number, shown = [page]) {
  const active = activePos()
  if (shown[0] > landed || shown.includes(positions().khatma)) landed = 0
  mkSeen(...shown)
  store.set('lastRead', { p: page, k: active })
  if (active !== 'khatma' || !landed) store.set('positions', { ...keptPages(), [active]: page })
  if (active === 'khatma' && !landed) store.set('khatmaMax', Math.max(khatmaMax(), ...shown))
  const days = readDays()
  const today = days[dayKey()] ?? []
  const fresh = shown.filter(p => !today.includes(p))
  if (fresh.length) store.set('readDays', { ...days, [dayKey()]: [...today, ...fresh] })
}
