/**
 * The user's own khatma: which pages are read, the daily plan, and today's portion of it. It goes on with the first page
 * unread, wherever that lies, and the next one begins by its button only.
 */
import { DAY, dayKey, now } from '../runtime/days'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { EN } from '../runtime/translation/lang'
import { juzObject } from '../runtime/translation/suras'
import { NUMW, RUB } from './ayat'
import { Q } from './model'
import { PAGES } from './reader/state'

export type Unit = 'page' | 'rub' | 'hizb' | 'juz'
/** The pages of the day with key `k`. */
type Portion = { k: string; from: number; to: number }
/**
 * `n` units a day, and a reminder at `t`. Only a plan that the user saved has `set`. The portion before the day's is kept:
 * a day may turn out to be a good one only when its Isha is told of on the next.
 */
export type Plan = { u: Unit; n: number; t: string; on: boolean; set?: 1; day?: Portion; last?: Portion }
/** Pages read, the plan, and how many khatmas were completed before this one. */
export type Khatma = { r: Record<number, 1>; p: Plan | null; c: number; migrated?: 1 }

/** The forms of each unit's name (data-ar), and the amounts a day that the plan's editor offers. */
export const MK_U: Record<Unit, { name: string; one: string; two: string; few: string; amounts: number[] }> =
  {
    page: { name: 'صفحة', one: 'صفحة واحدة', two: 'صفحتان', few: 'صفحات', amounts: [1, 2, 4, 5, 10, 20] },
    rub: { name: 'ربع', one: 'ربع واحد', two: 'ربعان', few: 'أرباع', amounts: [1, 2, 4, 8] },
    hizb: { name: 'حزب', one: 'حزب واحد', two: 'حزبان', few: 'أحزاب', amounts: [1, 2, 4] },
    juz: { name: 'جزء', one: 'جزء واحد', two: 'جزءان', few: 'أجزاء', amounts: [1, 2, 3] },
  }

const MK_EN: Record<Unit, [one: string, many: string]> = {
  page: ['page', 'pages'],
  rub: ['quarter', 'quarters'],
  hizb: ['hizb', 'hizbs'],
  juz: ['juz', 'juz'],
}

/** The time that a new plan's reminder has. */
export const REMINDER = '20:30'

/** A night's reading belongs to its evening until four o'clock. */
const evening = () => dayKey(new Date(+now() - DAY / 6))

const span = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i)
const ALL = span(1, PAGES)

function soundPlan(kept: Partial<Plan> | null | undefined): Plan | null {
  const { u, n, t, on, set, day, last } = kept ?? {}
  if (!u || !Object.hasOwn(MK_U, u) || !n || !ALL.includes(n)) return null
  const holds = (one?: Portion) => one && ALL.includes(one.from) && ALL.includes(one.to) && one.from <= one.to
  return {
    u,
    n,
    t: typeof t === 'string' ? t : REMINDER,
    on: on !== false,
    ...(set && { set: 1 }),
    ...(holds(day) && { day }),
    ...(holds(last) && { last }),
  }
}

/** The user's own khatma: the pages read, and its plan. */
export function mkGet(): Khatma {
  const { r, p, c, migrated } = store.get<Partial<Khatma> | null>('myKh', null) ?? {}
  return {
    r: Object.fromEntries(ALL.filter(n => r?.[n] === 1).map(n => [n, 1])),
    p: soundPlan(p),
    c: Number.isInteger(c) && c! > 0 ? c! : 0,
    ...(migrated && { migrated: 1 }),
  }
}

export const mkPut = (khatma: Khatma) => store.set('myKh', khatma)

/** How many pages of the khatma are read. */
export const mkCount = (khatma: Khatma) => Object.keys(khatma.r).length

/** The first page not yet read, with which the khatma goes on; 0 when all are. */
export const mkFirst = ({ r }: Khatma) => ALL.find(n => !r[n]) ?? 0

/** How much of the khatma is read, in whole percent. Only the last page makes a hundred. */
export const mkPercent = (khatma = mkGet()) =>
  mkFirst(khatma) ? Math.min(99, Math.round((mkCount(khatma) / PAGES) * 100)) : 100

/** The next khatma begins, with the same plan. Tells whether that was kept. */
export function mkAnew() {
  const { p, c, ...others } = mkGet()
  return keep('myKh', { ...others, r: {}, p: p && { ...p, day: undefined }, c: c + 1 })
}

/** How many of these pages are not yet read. */
const unread = (khatma: Khatma, from: number, to: number) => span(from, to).filter(n => !khatma.r[n]).length

const JUZ_START = [
  1, 22, 42, 62, 82, 102, 121, 142, 162, 182, 201, 222, 242, 262, 282, 302, 322, 342, 362, 382, 402, 422, 442,
  462, 482, 502, 522, 542, 562, 582,
]

/** The first page of each juz. */
const mkJuzStart = () => Q?.juz.map(([, first]) => first) ?? JUZ_START

/** The first and last page of a juz. */
export function mkJuzRange(juz: number): [from: number, to: number] {
  const starts = mkJuzStart()
  return [starts[juz - 1], (starts[juz] ?? PAGES + 1) - 1]
}

/** How many juz of the khatma are read whole. */
export const mkJuzDoneN = (khatma = mkGet()) =>
  span(1, 30).filter(juz => !unread(khatma, ...mkJuzRange(juz))).length

/** The page of each of the 240 quarters, four to a hizb; none before the Quran is there. */
export const mkRub = () => (Q ? RUB.map(n => Q!.search[n - 1][2]) : [])

/** The pages on which the units begin. */
function mkStarts(unit: Unit) {
  if (unit === 'page') return ALL
  if (unit === 'juz') return mkJuzStart()
  return [...new Set(mkRub().filter((_, quarter) => unit === 'rub' || quarter % 4 === 0))]
}

/** An amount of a plan's unit, in words. */
export function mkAmt(unit: Unit, n: number) {
  if (EN) return `${n} ${MK_EN[unit][n === 1 ? 0 : 1]}`
  const { name, one, two, few } = MK_U[unit]
  return n === 1 ? one : NUMW(n, name, few, two)
}

/** Today's portion, from the first page unread at the day's first asking on. It stays so, however much is read. */
export function mkToday(): Portion | null {
  const khatma = mkGet()
  const plan = khatma.p
  if (!plan || !Q) return null
  const k = evening()
  if (plan.day?.k === k) return plan.day
  const from = mkFirst(khatma)
  if (!from) return null
  const starts = mkStarts(plan.u)
  const next = starts.findLastIndex(start => start <= from) + plan.n
  if (plan.day) plan.last = plan.day
  plan.day = { k, from, to: (starts[next] ?? PAGES + 1) - 1 }
  mkPut(khatma)
  return plan.day
}

/** The portion of today, or of the day before it. */
export function mkPortionOf(day: string) {
  mkToday()
  const { day: latest, last } = mkGet().p ?? {}
  return [latest, last].find(portion => portion?.k === day)
}

/** Whether every page of the day's portion is read. */
export const mkDayDone = ({ from, to }: Portion) => !unread(mkGet(), from, to)

/** The days that the plan still needs; 0 without one. */
export function mkDaysLeft(khatma: Khatma) {
  if (!khatma.p) return 0
  const starts = mkStarts(khatma.p.u)
  const left = starts.filter((start, i) => unread(khatma, start, (starts[i + 1] ?? PAGES + 1) - 1))
  return Math.ceil(left.length / khatma.p.n)
}

const tellJuz = (juz: number) => toast(`أتممت الجزء ${EN ? juz : juzObject(juz)}، تقبّل الله منك 🤍`)

/** Marks pages read or unread, and tells whether that was kept. */
function markPages(from: number, to: number, on: boolean) {
  const khatma = mkGet()
  for (const n of span(from, to))
    if (on) khatma.r[n] = 1
    else delete khatma.r[n]
  return keep('myKh', khatma)
}

/** Marks a page read or unread, and unless quiet tells of a completed juz or khatma. */
export function mkMark(p: number, on: boolean, quiet = false) {
  const before = mkCount(mkGet())
  if (!markPages(p, p, on) || quiet || !on) return
  const khatma = mkGet()
  const juz = mkJuzStart().filter(start => start <= p).length
  if (before < PAGES && mkCount(khatma) === PAGES) toast('ما شاء الله، ختمت القرآن الكريم 🤍')
  else if (!unread(khatma, ...mkJuzRange(juz))) tellJuz(juz)
}

/** Marks a whole juz read or unread. */
export function mkMarkJuz(juz: number, on: boolean) {
  if (markPages(...mkJuzRange(juz), on) && on) tellJuz(juz)
}

/** Pages that were read are marked. */
export function mkSeen(pages: number[]) {
  const { r } = mkGet()
  for (const p of pages) if (!r[p]) mkMark(p, true)
}

/** Marks the whole of today's portion as read. Tells how that is taken back, or nothing when it wasn't kept. */
export function mkDayMark() {
  const portion = mkToday()
  const { r } = mkGet()
  if (!portion || !markPages(portion.from, portion.to, true)) return undefined
  return () => {
    for (const p of span(portion.from, portion.to)) if (!r[p]) mkMark(p, false)
  }
}

/** Gives the khatma a plan or takes it away, and tells whether that was kept. The day's portion stays while the amount does. */
export function mkPlan(p: Plan | null) {
  const khatma = mkGet()
  const { u, n, day, last } = khatma.p ?? {}
  const plan = p && { ...p, day: p.u === u && p.n === n ? day : undefined, last }
  // a stored count of pages a day becomes a plan only where there never was one
  return keep('myKh', { ...khatma, p: plan, migrated: 1 })
}

/** So many pages a day become the plan. Tells the amount, or nothing when that wasn't kept. */
export const mkDaily = (n: number) =>
  mkPlan({ t: REMINDER, on: true, ...mkGet().p, u: 'page', n, set: 1 }) ? mkAmt('page', n) : ''

/** A store with a count of pages a day, and with no plan, gets one of so many pages, once. */
export function start() {
  const n = Number(store.get('wirdPages', 0))
  if (!n) return
  const khatma = mkGet()
  if (khatma.p || khatma.migrated) return
  mkPut({ ...khatma, p: { u: 'page', n, t: REMINDER, on: true }, migrated: 1 })
}
