/**
 * The places a reader keeps in the Mushaf at once; one of them, the active reading, receives the pages being read.
 *
 * A reading moves only to a page that was stayed on, when reading goes on from its place, or when it is chosen for the
 * page on show. What the reader jumps to (from the index, a search, a mark) is read beside it until the pages lead back
 * to its place.
 */
import { type Markup, own } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { keep } from '../runtime/sheet'
import { record, store } from '../runtime/store'
import { ayPage, titleSurah } from './ayat'
import { mkDayMark, mkFirst, mkGet, mkNext, mkSeen, mkToday } from './khatma'
import { Q } from './model'
import { PAGES, page, readerOpen } from './reader/state'
import { isPage, leave, stand, standing } from './standing'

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

/** What a reading is called on a screen. */
export function readingName(key: string): Markup {
  const reading = posList().find(({ k }) => k === key)
  return !reading || POS_DEF.includes(reading) ? (reading?.n ?? '') : own(reading.n)
}

export function positions(): Record<string, number> {
  const readings = [{ k: 'free', p: 1 }, ...posList()]
  const pages = Object.fromEntries(readings.map(({ k, p }) => [k, standing(k)?.p ?? (isPage(p) ? p : 1)]))
  // with nothing unread from its place on comes what was left out, and after the last page the next khatma; whoever only
  // ever marked pages by hand is at the first that he didn't, too
  const first = mkFirst(mkGet())
  const ended = first ? !mkFirst(mkGet(), pages.khatma) : pages.khatma >= PAGES - 1
  if (ended || !standing('khatma')) pages.khatma = first || 1
  return pages
}

/** Has a reading begin at a page, and tells whether that was kept. */
export const moveReading = (key: string, page: number) => keep(`at:${key}`, { p: page, from: page })

/** Pages of the khatma are marked by hand, or their marks taken off: its place goes along. */
export function byHand<T>(mark: () => T) {
  const before = mkGet().r
  // a finished one stands at its end, though the first page is what comes next
  const from = mkFirst(mkGet()) ? positions().khatma : PAGES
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
  return { p: standing(kept.k) ? known[kept.k] : kept.p, k: kept.k }
}

/** Adds a reading of the user's own, and tells its key. */
export function posAdd(name: string, page: number) {
  const k = `u${Date.now().toString(36)}`
  keep('myPos', [...myPos(), { k, n: name, p: page }])
  stand(k, { p: page })
  return k
}

/** Removes a reading of the user's own. */
export function posDel(key: string) {
  store.set(
    'myPos',
    myPos().filter(({ k }) => k !== key),
  )
  leave(key)
  if (store.get('activePos', 'khatma') === key) setActive('khatma')
}

/**
 * Whoever began with the first page once read in a reading without a name, which no screen lists. That is the khatma.
 */
export function start() {
  chosen = ''
  const free = standing('free')
  if (!free || (standing('khatma')?.p ?? 1) > 1) return
  stand('khatma', free)
  leave('free')
  if (store.get<unknown>('activePos', '') === 'free') setActive('khatma')
  if (lastRead().k === 'free') store.set('lastRead', { p: free.p, k: 'khatma' })
}

/** The furthest page that the khatma has reached since it began. */
export const khatmaMax = () => {
  const kept = store.get<unknown>('khatmaMax', 1)
  return isPage(kept) ? kept : 1
}

/** Pages that were stayed on, by day, in whichever reading; and what was read as the day's portion elsewhere. */
export const readDays = () => record<number[]>('readDays', (_, pages) => Array.isArray(pages))

/**
 * How the pages on show belong to the active reading: they are its place, once they are stayed on; or they count for it
 * while its place stays, as a page that was left out and is made up for; or they are read beside it.
 */
let belonging: 'place' | 'counted' | 'beside' = 'beside'
/** Whether the reader is in the active reading for certain: it was asked for, or its pages were stayed on. */
let held = false
/** The page at which the active reading was last asked for, and the one to which the last jump led. */
let asked = 0
let landed = 0
/** The pages last drawn. */
let drawn: number[] = []

/**
 * A reading of the user's own that was sought while another is the active one, as al-Kahf on Friday by whoever reads his
 * khatma every day. It goes along with the pages, and the active one stays where it is.
 */
let along: string | undefined

/** The reading for which the pages on show count. */
export const countedFor = () => (belonging === 'beside' ? along : activePos())

/** Makes a reading the active one, which the reader then opens at this page. */
export function askFor(key: string, page: number) {
  setActive(key)
  asked = page
}

/** The page on show is chosen for a reading. Tells how that is taken back. */
export function chooseFor(key: string) {
  const before = { at: standing(key), active: activePos(), last: store.get('lastRead', undefined) }
  const was = { belonging, held, landed }
  setActive(key)
  moveReading(key, page)
  store.set('lastRead', { p: page, k: key })
  belonging = 'place'
  held = true
  return () => {
    if (before.at) stand(key, before.at)
    // another reading may have been opened since
    if (activePos() !== key) return
    setActive(before.active)
    store.set('lastRead', before.last)
    // else the page on show, stayed on, would take the place along once more
    const same = landed === was.landed
    belonging = same ? was.belonging : 'beside'
    held = same && was.held
  }
}

/** The reader jumps to a page. One that is on show already, as when an ayah of it is sought, is no jump. */
export function jumpedTo(page: number) {
  if (page !== asked && readerOpen() && drawn.includes(page)) return
  held = page === asked
  asked = 0
  // of the khatma a single page may be asked for, to make up for it; in a finished one there is nothing to make up for
  const single = mkFirst(mkGet()) ? 'counted' : 'beside'
  belonging = !held ? 'beside' : activePos() === 'khatma' ? single : 'place'
  landed = page
  along = undefined
  drawn = [page]
}

const khatmaEnded = () => {
  const place = standing('khatma')?.p
  return place === PAGES || (place === PAGES - 1 && khatmaMax() === PAGES)
}

/**
 * Where a reading that comes back is at its first page again, as al-Kahf is each Friday: at the end of its surah, or of
 * the Quran, it begins anew; halfway through the surah it does so when it is read on from there. One that has gone on
 * to other surahs stays where it is.
 */
function comesBack(key: string, at: number[]) {
  const { p, from = 0 } = standing(key) ?? { p: 0 }
  if (!Q || !at.includes(from)) return
  const surah = titleSurah(from)
  const end = ayPage(surah, Q.surahs[surah - 1][2])
  if (p >= PAGES - 1 || (p >= end - 1 && p <= end + 2)) return 'place'
  return p < end ? 'counted' : undefined
}

/** Whether these pages are where a reading stands, or where it goes on or begins again. */
function leadsBack(key: string, place: number, shown: number[]) {
  if (shown.includes(place)) return 'place'
  // whoever sought one of two facing pages is on that one
  const at = shown.includes(landed) ? [landed] : shown
  // a child had left the reader open far on
  const { was = PAGES } = standing(key) ?? {}
  const onward = [was, was + 1, was + 2, key === 'khatma' && mkFirst(mkGet(), was)]
  if (at.some(p => onward.includes(p) && p < place)) return 'place'
  if (key !== 'khatma') {
    if (place > 1) return comesBack(key, at)
    // a reading that stands on the first page has no place of its own yet, and takes this one, if it isn't the khatma's
    return at.includes(landed) && landed === mkNext(mkGet()) ? undefined : 'place'
  }
  const next = mkFirst(mkGet(), place)
  const anew = (place === 1 || khatmaEnded() || !next) && shown[0] <= 2
  return anew || at.includes(next) ? 'place' : undefined
}

const isTurn = (before: number[], shown: number[]) =>
  shown.some(p => before.some(other => Math.abs(p - other) <= 2))

function belongs(key: string, place: number, shown: number[]): typeof belonging {
  const led = leadsBack(key, place, shown)
  if (led === 'place' || !isTurn(drawn, shown)) return led ?? 'beside'
  if (belonging === 'place') return held || isTurn([place], shown) ? 'place' : 'beside'
  const newGround = shown[0] > landed && (key !== 'khatma' || shown.some(p => !mkGet().r[p]))
  return belonging === 'counted' && newGround ? 'place' : (led ?? belonging)
}

/** The khatma has come to these pages. */
function khatmaAt(shown: number[]) {
  const last = shown.at(-1)!
  const anew = khatmaMax() === PAGES && shown[0] <= 2
  store.set('khatmaMax', anew ? last : Math.max(khatmaMax(), last))
}

/** The pages on show were stayed on: if they belong to the active reading, that is where it stands. */
function savePos(shown: number[]) {
  const key = activePos()
  if (belonging === 'place') {
    const before = standing(key)
    const { p, from, was } = before ?? { p: 1 }
    const leafed = before && page > p + 4
    // the first page is a beginning only for whoever reads on from it
    const begun = p > 1 || (from === 1 && page === 2)
    stand(key, {
      p: page,
      from: begun ? from : page,
      was: leafed ? (was ?? p) : page === p ? was : undefined,
    })
    if (key === 'khatma') khatmaAt(shown)
  }
  const begun = !!standing(key)
  if (begun && belonging !== 'beside') store.set('lastRead', { p: positions()[key], k: key })
  // whoever has no place yet, and reads on from the index, goes on from there
  if (!begun && (held || !shown.includes(landed)))
    store.set('lastRead', { p: shown.includes(PAGES) ? 1 : page, k: key })
  held = belonging !== 'beside'
}

/** How long a page is looked at before it counts as read. The two opening ones are short, and known by heart. */
const stay = (first: number) => (first <= 2 ? 6_000 : 12_000)

let staying: ReturnType<typeof setTimeout>

function countToday(shown: number[]) {
  const days = readDays()
  const today = days[dayKey()] ?? []
  const more = shown.filter(p => !today.includes(p))
  if (more.length) store.set('readDays', { ...days, [dayKey()]: [...today, ...more] })
}

/** The day's portion was read, from a printed Mushaf perhaps: what of it wasn't on show counts for today, too. */
export function markPortion() {
  const before = mkGet().r
  const marked = byHand(mkDayMark)
  const pages = Object.keys(mkGet().r).map(Number)
  if (marked) countToday(pages.filter(p => !before[p]))
  return marked
}

/**
 * The khatma's pages were stayed on. Where two days meet, it opens at a page that was read on the first, or that faces
 * one: each counts once, or a khatma in thirty days would be complete on the 26th.
 */
function readOn(shown: number[]) {
  const fresh = mkSeen(shown)
  const today = readDays()[dayKey()] ?? []
  const again = !fresh.length && !shown.some(p => p === landed || today.includes(p))
  countToday(again ? shown : fresh)
  if (mkFirst(mkGet())) return
  // its last page is read, whichever that was
  moveReading('khatma', PAGES)
  belonging = 'beside'
}

/** Whether this page, that was sought, is where a reading goes on or begins again. */
function goesOn(key: string) {
  const { p } = standing(key) ?? { p: 1 }
  // whoever seeks the next surah looks that up
  const next = landed === p + 1 && titleSurah(landed) === titleSurah(p)
  return p > 1 && (landed === p || next || comesBack(key, [landed]) === 'place')
}

function goAlong(shown: number[]) {
  const beside = belonging === 'beside'
  const sought = beside && shown.includes(landed)
  if (sought) along ??= myPos().find(({ k }) => k !== activePos() && goesOn(k))?.k
  const at = along && standing(along)
  // what leads on into the khatma's pages is read in both, until its surah ends
  const goes = at && (beside || comesBack(along!, [at.from ?? 0]) === 'counted')
  if (goes && (sought || isTurn([at.p], shown))) stand(along!, { ...at, p: page })
}

function stayedOn(shown: number[]) {
  if (!readerOpen() || !shown.includes(page)) return
  const beside = belonging === 'beside'
  // after a finished khatma whoever reads on from al-Fatihah begins the next
  const anew = beside && !along && landed === 1 && khatmaEnded() && shown.includes(3)
  const seen = anew ? [1, 2, ...shown] : shown
  // whoever comes to where the khatma goes on is in it, though he last read in another reading, which may even begin
  // there; but the first two pages are looked up by many, and lead to it only who reads on from al-Fatihah, or where it
  // was set to the first, or its portion begins there
  const due =
    landed > 2
      ? beside || (!held && comesBack(activePos(), [landed]))
      : beside && ((landed === 1 && shown[0] > 2) || [standing('khatma')?.p, mkToday()?.from].includes(1))
  if (due && leadsBack('khatma', positions().khatma, seen)) {
    if (activePos() !== 'khatma') setActive('khatma')
    belonging = 'place'
  }
  goAlong(seen)
  const inKhatma = countedFor() === 'khatma'
  // the day's portion begins before what is read today
  if (inKhatma) mkToday()
  savePos(seen)
  if (inKhatma) readOn(seen)
  else countToday(seen)
}

/** A page is being drawn, and with it the one that faces it. Both count as read once they are stayed on. */
export function pagesSeen(shown: number[]) {
  const key = activePos()
  belonging = belongs(key, positions()[key], shown)
  held &&= belonging !== 'beside'
  drawn = shown
  clearTimeout(staying)
  staying = setTimeout(() => stayedOn(shown), stay(shown[0]))
}
