/**
 * The places a reader keeps in the Mushaf at once; one of them, the active reading, receives the pages being read.
 *
 * A reading moves only when reading goes on from its place, or when it is chosen for the page on show. What the reader
 * jumps to (from the index, a search, a mark) is read beside it until the pages lead back to its place.
 */
import { dayKey } from '../runtime/days'
import { keep } from '../runtime/sheet'
import { record, store } from '../runtime/store'
import { isPage, keptPages, mkAnew, mkFirst, mkGet, mkJuzRange, mkSeen } from './khatma'
import { PAGES } from './reader/state'

export type Position = { k: string; n: string; p: number }

/** The four readings that everyone has. */
export const POS_DEF: Position[] = [
  { k: 'khatma', n: 'الختمة', p: 1 },
  { k: 'hifz', n: 'الحفظ', p: 1 },
  { k: 'review', n: 'المراجعة', p: 1 },
  { k: 'qiyam', n: 'القيام', p: 582 },
]

/** The user's own readings. */
function myPos(): Position[] {
  const kept = store.get<unknown>('myPos', [])
  return Array.isArray(kept)
    ? kept.filter(one => typeof one?.k === 'string' && typeof one.n === 'string')
    : []
}

/** All readings, the user's own last. */
export const posList = () => [...POS_DEF, ...myPos()]

export function positions(): Record<string, number> {
  const pages = {
    free: 1,
    ...Object.fromEntries(posList().map(({ k, p }) => [k, isPage(p) ? p : 1])),
    ...keptPages(),
  } as Record<string, number>
  // after the last page comes what was left out, and then the first page of the next khatma
  if (pages.khatma >= mkJuzRange(30)[0] && !mkFirst(mkGet(), pages.khatma))
    pages.khatma = mkFirst(mkGet()) || 1
  return pages
}

/** Puts a reading on a page, and tells whether that was kept. */
export const moveReading = (key: string, page: number) => keep('positions', { ...keptPages(), [key]: page })

/** Pages of the khatma are marked by hand, or their marks taken off: its place goes along. */
export function byHand<T>(mark: () => T) {
  const before = mkGet().r
  const from = positions().khatma
  const next = () => mkFirst(mkGet(), from) || PAGES
  const ahead = next()
  const result = mark()
  const { r } = mkGet()
  let place = next() > ahead ? next() : from
  while (before[place - 1] && !r[place - 1]) place--
  if (place !== from) moveReading('khatma', place)
  return result
}

/** What was chosen in this window: another one may be open in another reading. */
let chosen = ''

/** The reading that counts; the khatma when the kept one no longer exists. */
export function activePos(): string {
  const kept = chosen || store.get<string>('activePos', 'khatma')
  return kept === 'free' || posList().some(({ k }) => k === kept) ? kept : 'khatma'
}
export function setActive(key: string) {
  chosen = key
  store.set('activePos', key)
}

/** The reading that was last read in, and its place; the khatma before there was any. */
export function lastRead(): { p: number; k: string } {
  const kept = store.get<{ p?: unknown; k?: unknown } | null>('lastRead', null)
  const known = positions()
  if (!isPage(kept?.p) || typeof kept.k !== 'string' || !Object.hasOwn(known, kept.k))
    return { p: known.khatma, k: 'khatma' }
  return { p: Object.hasOwn(keptPages(), kept.k) ? known[kept.k] : kept.p, k: kept.k }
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

/** Whoever began with the first page once read in a reading without a name, which no screen lists. That is the khatma. */
export function start() {
  chosen = ''
  const { free, khatma = 1, ...others } = keptPages()
  if (!free || khatma > 1) return
  store.set('positions', { ...others, khatma: free })
  if (store.get<unknown>('activePos', '') === 'free') setActive('khatma')
  if (lastRead().k === 'free') store.set('lastRead', { p: free, k: 'khatma' })
}

/** The furthest page that the khatma has reached since it began. */
export const khatmaMax = () => {
  const kept = store.get<unknown>('khatmaMax', 1)
  return isPage(kept) ? kept : 1
}

/** Pages shown in the reader, by day. */
export const readDays = () => record<number[]>('readDays', (_, pages) => Array.isArray(pages))

/**
 * How the pages on show belong to the active reading: they are its place; or they count for it while its place stays,
 * as a page that was left out and is made up for; or they are read beside it.
 */
let belonging: 'place' | 'counted' | 'beside' = 'beside'
/** The page at which the active reading was last asked for. */
let asked = 0
/** Where the last jump led to. */
let landed = 0

/** The reading for which the pages on show count. */
export const countedFor = () => (belonging === 'beside' ? undefined : activePos())

/** Makes a reading the active one, which the reader then opens at this page. */
export function askFor(key: string, page: number) {
  setActive(key)
  asked = page
}

/** The reader jumps to a page. */
export function jumpedTo(page: number) {
  if (page !== asked) asked = 0
  belonging = asked ? 'counted' : 'beside'
  landed = page
}

/** Whether these pages are where the reading stands, or where it goes on. */
function leadsBack(key: string, place: number, shown: number[]) {
  if (shown.includes(place)) return true
  // a reading that stands on the first page has no place of its own yet, and takes this one
  if (key !== 'khatma') return place === 1
  const next = mkFirst(mkGet(), place)
  const { khatma: kept } = keptPages()
  const ended = kept === PAGES || (kept === PAGES - 1 && khatmaMax() === PAGES)
  return shown.includes(next) || ((place === 1 || ended || !next) && shown[0] <= 2)
}

const isTurn = (place: number, shown: number[]) => shown.some(p => Math.abs(p - place) <= 2)

function belongs(key: string, place: number, shown: number[]): typeof belonging {
  if (leadsBack(key, place, shown)) return 'place'
  if (belonging === 'place') return isTurn(place, shown) ? 'place' : 'beside'
  const newGround = key === 'khatma' && shown[0] > asked && shown.some(p => !mkGet().r[p])
  return belonging === 'counted' && newGround ? 'place' : belonging
}

/** The khatma has come to these pages. */
function khatmaAt(shown: number[]) {
  const last = shown.at(-1)!
  const anew = khatmaMax() === PAGES && shown[0] <= 2
  store.set('khatmaMax', anew ? last : Math.max(khatmaMax(), last))
}

/** A page is being drawn, and with it the one that faces it: the active reading follows if they belong to it. */
export function readingAt(page: number, shown = [page]) {
  const key = activePos()
  const place = positions()[key]
  const turned = belonging === 'place' && !shown.includes(place)
  belonging = belongs(key, place, shown)
  if (belonging === 'place') {
    store.set('positions', { ...keptPages(), [key]: page })
    if (key === 'khatma') khatmaAt(shown)
    // who reads on in a finished khatma is in the next one
    if (key === 'khatma' && turned && !mkFirst(mkGet())) mkAnew()
  }
  const begun = Object.hasOwn(keptPages(), key)
  if (begun && belonging !== 'beside') store.set('lastRead', { p: positions()[key], k: key })
  // whoever has no place yet, and reads on from the index, goes on from there
  if (!begun && (asked || !shown.includes(landed)))
    store.set('lastRead', { p: shown.includes(PAGES) ? 1 : page, k: key })
}

/** These pages are on show: they count for the day, and for the khatma if it is there and they are stayed on. */
export function pagesSeen(shown: number[]) {
  mkSeen(countedFor() === 'khatma' ? shown : [], () => moveReading('khatma', PAGES))
  const days = readDays()
  const today = days[dayKey()] ?? []
  const fresh = shown.filter(p => !today.includes(p))
  if (fresh.length) store.set('readDays', { ...days, [dayKey()]: [...today, ...fresh] })
}
