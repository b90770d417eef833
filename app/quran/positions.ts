/**
 * The places that a reader keeps in the Mushaf at once.
 *
 * - A page that he stays on for twelve seconds is read, and marked in the khatma.
 * - One that he only looks up isn't read before a minute has passed, or he goes on from there.
 * - A reading's place goes along when it was opened by its name. Whatever else is opened is read for the khatma, whose
 *   own place goes along when the pages go on from it.
 */
import { type Markup, own } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { keep } from '../runtime/sheet'
import { record, store } from '../runtime/store'
import { mkCount, mkFirst, mkGet, mkSeen, mkToday } from './khatma'
import { isPage, PAGES, page, readerOpen } from './reader/state'

/** A reading's key, its name, and the page at which it began. */
export type Position = { k: string; n: string; p: number }

/** The four readings that everyone has. */
const POS_DEF: Position[] = [
  { k: 'khatma', n: 'الختمة', p: 1 },
  { k: 'hifz', n: 'الحفظ', p: 1 },
  { k: 'review', n: 'المراجعة', p: 1 },
  { k: 'qiyam', n: 'القيام', p: 582 },
]

/** The user's own readings. */
function myPos(): Position[] {
  const kept = store.get<unknown>('myPos', [])
  return (Array.isArray(kept) ? kept : [])
    .filter(one => typeof one?.k === 'string' && typeof one.n === 'string')
    .map(({ k, n, p }) => ({ k, n, p: isPage(p) ? p : 1 }))
}

/** All readings, the user's own last. */
export const posList = () => [...POS_DEF, ...myPos()]

/** What a reading is called on a screen. */
export function readingName(key: string): Markup {
  const reading = posList().find(({ k }) => k === key)
  return !reading || POS_DEF.includes(reading) ? (reading?.n ?? '') : own(reading.n)
}

/** The places of all readings that have begun. */
const places = () => record<number>('positions', (_, p) => isPage(p))

const placesWith = (key: string, p: number) => ({ ...places(), [key]: p })

/** Where each reading stands, or is to begin. */
export function positions(): Record<string, number> {
  return { free: 1, ...Object.fromEntries(posList().map(({ k, p }) => [k, p])), ...places() }
}

/** Has a reading begin at a page, and tells whether that was kept. */
export function moveReading(key: string, p: number) {
  const mine = myPos()
  if (mine.some(({ k }) => k === key))
    store.set(
      'myPos',
      mine.map(one => (one.k === key ? { ...one, p } : one)),
    )
  return keep('positions', placesWith(key, p))
}

/** Pages were marked by hand, or their marks taken off: the khatma goes on with the first that is unread. */
export function toFirstUnread() {
  // whatever is opened next is no turn of the page
  open.shown = []
  return moveReading('khatma', mkFirst(mkGet()) || PAGES)
}

type Opened = {
  /** the reading's key, and the page at which it was opened */
  k: string
  p: number
  /** its place goes along with the pages */
  along?: boolean
  /** the pages that were only looked up so far; missing where none is */
  lookedUp?: number[]
  /** the pages shown last */
  shown?: number[]
}

/** What was opened last. */
let open: Opened = { k: 'khatma', p: 1 }

/** The reading for which the pages on show are read; the khatma when the kept one no longer exists. */
export const activePos = () => (posList().some(({ k }) => k === open.k) ? open.k : 'khatma')

export function setActive(k: string) {
  open = { k, p: 1 }
  store.set('activePos', k)
}

/** The page that was read last, and the reading for which it counted. */
export function lastRead(): { p: number; k: string } {
  const { p, k } = store.get<{ p?: unknown; k?: unknown } | null>('lastRead', null) ?? {}
  const key = posList().find(one => one.k === k)?.k ?? 'khatma'
  return { p: isPage(p) ? p : positions()[key], k: key }
}

/** Adds a reading of the user's own, and tells its key. */
export function posAdd(n: string, p: number) {
  const k = `u${Date.now().toString(36)}`
  keep('myPos', [...myPos(), { k, n, p }])
  return k
}

/** Removes a reading of the user's own. */
export function posDel(key: string) {
  const { [key]: _, ...others } = places()
  store.set(
    'myPos',
    myPos().filter(({ k }) => k !== key),
  )
  store.set('positions', others)
  if (open.k === key) setActive('khatma')
}

/** The pages that the reader showed long enough to be read, by day. */
export const readDays = () => record<number[]>('readDays', (_, pages) => Array.isArray(pages))

/** A reading of the user's own that still stands on the first page. It begins with what is opened next. */
const isNew = (key: string) => positions()[key] === 1 && myPos().some(({ k }) => k === key)

/** Whether the khatma stands on one of these pages, or goes on with it. */
const atKhatma = (pages: number[]) => pages.some(p => Math.abs(p - positions().khatma) <= 2)

/** The reader jumps to a page: of the reading that was opened by its name, or else for the khatma. */
export function jumpedTo(p: number, name?: string) {
  const active = activePos()
  // the khatma is read on when the reader was closed in between; any other reading ends with it
  if (!name && (readerOpen() || active === 'khatma')) {
    const steps = Math.min(...(open.shown ?? []).map(one => Math.abs(one - p)))
    const hasBegun = active === 'khatma' || positions()[active] > 1
    // the page on show is no jump, nor is the next one
    if (steps < (hasBegun ? 2 : 1)) return
    // a reading that still stands on the first page begins where the reader goes
    if (!hasBegun) name = active
  }
  const k = name ?? (isNew(active) ? active : 'khatma')
  const isNext = p === mkFirst(mkGet())
  setActive(k)
  open = {
    k,
    p,
    along: k !== 'khatma' || atKhatma([p]) || (!!name && isNext),
    // who opens a reading, or the khatma's next page, looks nothing up
    lookedUp: name || isNext ? undefined : [],
  }
}

/** The page on show is chosen for a reading. Tells how that is taken back. */
export function chooseFor(key: string) {
  const records = ['positions', 'myPos', 'activePos', 'lastRead'].map(
    name => [name, store.get<unknown>(name, undefined)] as const,
  )
  const before = open
  jumpedTo(page, key)
  moveReading(key, page)
  store.set('lastRead', { p: page, k: key })
  const chosen = open
  return () => {
    for (const [name, value] of records) store.set(name, value)
    if (open === chosen) open = before
  }
}

/** Whatever is read is marked in the khatma, and counts for the day. */
function count(pages: number[]) {
  mkSeen(pages)
  const days = readDays()
  const today = days[dayKey()] ?? []
  const more = pages.filter(p => !today.includes(p))
  if (more.length) store.set('readDays', { ...days, [dayKey()]: [...today, ...more] })
}

/** These pages are read: in the khatma, on this day, and for the reading that was opened. */
function read(shown: number[]) {
  if (!readerOpen()) return
  const { k, p, lookedUp = [] } = open
  // whoever goes on from a page that he looked up has read it, too
  const pages = [...lookedUp.filter(one => one < shown[0]), ...shown]
  open.along ||= atKhatma(pages)
  // what faces the end of the day's portion is only looked up: else it would be in no day's portion
  const faces = shown[0] === mkToday()?.to && shown.length > 1
  count(faces ? pages.slice(0, -1) : pages)
  open.lookedUp = faces ? shown.slice(1) : undefined
  if (isNew(k)) moveReading(k, p)
  if (open.along) store.set('positions', placesWith(k, page))
  store.set('lastRead', { p: page, k })
}

/** After how many ms on a page it is read, and after how many if he may only be looking it up. */
const STAY = 12_000
const LOOK_UP = 60_000
let staying: ReturnType<typeof setTimeout>

/** He has stayed on these pages. They are read, unless he may only be looking them up. */
function stayedOn(shown: number[]) {
  const { p, lookedUp } = open
  const looksUp = lookedUp && shown.some(one => one === p || lookedUp.includes(one))
  if (!looksUp) return read(shown)
  if (!readerOpen()) return
  open.lookedUp = shown
  staying = setTimeout(read, LOOK_UP - STAY, shown)
}

/** A page is being drawn, and with it the one that faces it. */
export function pagesSeen(shown: number[]) {
  open.shown = shown
  clearTimeout(staying)
  staying = setTimeout(stayedOn, STAY, shown)
}

/** A place that was kept without a reading's name (`free`) is the khatma's. */
function nameFree() {
  const { free, ...named } = places()
  if (free) store.set('positions', (named.khatma ?? 1) === 1 ? { ...named, khatma: free } : named)
}

export function start() {
  nameFree()
  // a khatma without a place goes on after the pages that were marked by hand
  if (!places().khatma && mkCount(mkGet())) toFirstUnread()
  open = { k: store.get('activePos', 'khatma'), p: 1 }
}
