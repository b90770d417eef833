/** The saved recitations: the newest twenty, each with its mistakes and the times of its words. */

import { sName } from '../quran/model'
import { DAY, dayKey } from '../runtime/days'
import { record, store } from '../runtime/store'
import { numberOr, storedList } from '../runtime/stored'
import { within } from '../runtime/text'
import { HZ_KIND, hzReal, type Kind, type Moment } from './match'
import { choiceOf, isPassed, type Mode, passedOf, type Recitation } from './passage'

/** The place of a recording in `recs`, and start and length in seconds; 0 where there is none. */
export type WordTime = [r: number, t: number, d: number] | 0

export type Saved = {
  id: string
  /** when it was first saved */
  at: number
  /** the ayat of the first word recited and of the last */
  s: number
  a: number
  ls: number
  la: number
  mode: Mode
  /** its words, and how many of them were recited, all in a row */
  n: number
  i: number
  E: [word: number, kind: Kind, heard: string, note: string, at: WordTime][]
  /** the mistakes that count */
  err: number
  /** the addresses of its recordings, good until the app closes, and when each began */
  recs: string[]
  at0: number[]
  /** up to the last word recited */
  wt: WordTime[]
  /** the choice that it was built from; `choiceOf` reads it */
  st: unknown
}

const HZS_MAX = 20

/** After how many days a recitation is deleted; 0 is never. */
export const HZ_KEEP = [
  [7, 'أسبوع'],
  [30, 'شهر'],
  [90, '٣ شهور'],
  [0, 'أبدًا'],
] as const

/** The chosen one of those periods. */
export const hzKeep = () => HZ_KEEP.find(([days]) => days === store.get<unknown>('hzKeep', 30))?.[0] ?? 30

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])
const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
const whole = (value: unknown, least: number, most: number) =>
  within(least, Math.floor(numberOr(value)), most)

const timeOf = (value: unknown): WordTime =>
  Array.isArray(value) ? [numberOr(value[0]), numberOr(value[1]), numberOr(value[2])] : 0

function mistakeOf(kept: unknown): Saved['E'] {
  const [word, kind, heard, note, at] = listOf(kept)
  if (typeof kind !== 'string' || !Object.hasOwn(HZ_KIND, kind)) return []
  return [[numberOr(word, -1), kind as Kind, textOf(heard), textOf(note), timeOf(at)]]
}

function savedOf(kept: unknown): Saved[] {
  const one = (kept ?? {}) as Record<keyof Saved, unknown>
  if (typeof one.id !== 'string') return []
  const count = (value: unknown) => whole(value, 0, 100_000)
  return [
    {
      id: one.id,
      at: whole(one.at, 0, 8.64e15),
      s: whole(one.s, 1, 114),
      a: whole(one.a, 1, 286),
      ls: whole(one.ls, 1, 114),
      la: whole(one.la, 1, 286),
      mode: one.mode === 'tajweed' ? 'tajweed' : 'plain',
      n: count(one.n),
      i: count(one.i),
      E: listOf(one.E).flatMap(mistakeOf),
      err: count(one.err),
      recs: listOf(one.recs).map(textOf),
      at0: listOf(one.at0).map(time => numberOr(time)),
      wt: listOf(one.wt).map(timeOf),
      st: one.st,
    },
  ]
}

/** The saved recitations, the newest first. */
export const hzSess = () => storedList('hzSess').flatMap(savedOf)

/** By day, how many recitations began, and how many words they had: the list above forgets, and a year doesn't. */
type ByDay = Record<string, [recitations: number, words: number]>

const DAYS_KEPT = 400

function addTo(days: ByDay, at: number, recitations: number, words: number) {
  const day = dayKey(new Date(at))
  const [n, all] = days[day] ?? [0, 0]
  return { ...days, [day]: [n + recitations, all + words] } as ByDay
}

/** The sums by day. Until they have a record of their own, they are those of the list. */
export const hzByDay = (): ByDay =>
  store.get('hzByDay', null)
    ? record('hzByDay', (_, sums) => Array.isArray(sums) && sums.length === 2 && sums.every(Number.isFinite))
    : hzSess().reduce<ByDay>((days, { at, i }) => addTo(days, at, 1, i), {})

/** Puts a recitation first, in place of its earlier state. */
function hzSessPut(saved: Saved) {
  const [all, days] = [hzSess(), hzByDay()]
  const before = all.find(({ id }) => id === saved.id)
  if (!store.set('hzSess', [saved, ...all.filter(one => one !== before)].slice(0, HZS_MAX))) return false
  const sums = addTo(days, saved.at, before ? 0 : 1, saved.i - (before?.i ?? 0))
  store.set('hzByDay', Object.fromEntries(Object.entries(sums).sort().slice(-DAYS_KEPT)))
  return true
}

/** Deletes the recitations with these ids, and frees their sound. */
export function hzSessDel(ids: string[]) {
  const all = hzSess()
  const left = all.filter(({ id }) => !ids.includes(id))
  if (left.length === all.length || !store.set('hzSess', left)) return
  for (const { recs } of all.filter(one => !left.includes(one))) recs.forEach(URL.revokeObjectURL)
}

/** What is deleted when recitations are kept for so many days; 0 is forever. */
export const hzOlder = (days: number) =>
  days ? hzSess().flatMap(({ id, at }) => (at < Date.now() - days * DAY ? id : [])) : []

/** Deletes what is older than the chosen period. */
export const hzPrune = () => hzSessDel(hzOlder(hzKeep()))

function savedForm({ sid, sat, W, i, E, rec, s, a, r, l, mode }: Recitation): Saved {
  // a recording that has no address must not shift those behind it
  const playable = rec.filter(({ url }) => url)
  const order = [...playable, ...rec.filter(({ url }) => !url)]
  const time = (at?: Moment | null): WordTime =>
    at ? [order.indexOf(rec[at.r]), +at.t.toFixed(2), +at.d.toFixed(2)] : 0
  const passed = passedOf({ W, i })
  return {
    id: sid,
    at: sat,
    s: passed[0].s,
    a: passed[0].a,
    ls: W[i - 1].s,
    la: W[i - 1].a,
    mode,
    n: W.length,
    i: passed.length,
    E: E.map(mistake => [mistake.i, mistake.kind, mistake.heard, mistake.note, time(mistake.at)]),
    err: E.filter(hzReal).length,
    recs: playable.map(({ url }) => url!),
    at0: rec.map(({ t0 }) => t0),
    wt: W.slice(0, i).map(word => time(word.at)),
    st: { s, a, r, l: l ?? null },
  }
}

/** Saves a recitation once a word of it is said, and tells whether it was kept. */
export function hzSave(recitation: Recitation) {
  if (!recitation.i) return false
  if (passedOf(recitation).length >= 10) store.set('hifzDone', true)
  recitation.sat ||= Date.now()
  recitation.sid ||= `s${recitation.sat.toString(36)}`
  return hzSessPut(savedForm(recitation))
}

/** A recording has got its address: the saved recitation gets it too, unless it has been deleted. */
export function hzRecorded(recitation: Recitation) {
  if (hzSess().some(({ id }) => id === recitation.sid)) hzSave(recitation)
}

/** The passage of a saved recitation in words. */
export function hzSessRef({ s, a, ls, la }: Saved) {
  if (s !== ls) return `من سورة ${sName(s)} إلى سورة ${sName(ls)}`
  return a === la ? `سورة ${sName(s)} · الآية ${a}` : `سورة ${sName(s)} · الآيات ${a}–${la}`
}

/** Whether each word of a plan's day was said today, in this sitting or an earlier one. */
export function saidToday({ sid, l, W }: Recitation) {
  const earlier = hzSess().filter(
    ({ id, at, st }) =>
      id !== sid && dayKey(new Date(at)) === dayKey() && String(choiceOf(st).l) === String(l),
  )
  return W.every(
    (word, n) => isPassed(word) || earlier.some(({ wt, i }) => wt.length - i <= n && n < wt.length),
  )
}
