/** What every plan measures with: lists of ayat, their size in pages, their names; and the day's log of the work. */
import { type Ayah, ayPage } from '../quran/ayat'
import { Q } from '../quran/model'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'

/** So many ayat (`a`) or pages (`p`). */
export type Amount = { u: 'a' | 'p'; v: number }

/** Every ayah of the surahs from one to the other, also backwards; each surah from its beginning. */
export function hpSeq(from: number, to: number) {
  const step = from > to ? -1 : 1
  const ayat: Ayah[] = []
  for (let surah = from; surah !== to + step; surah += step)
    for (let ayah = 1; ayah <= Q!.surahs[surah - 1][2]; ayah++) ayat.push([surah, ayah])
  return ayat
}

/** The ayat of a page weigh 1 together. */
const weight = ([surah, ayah]: Ayah) => 1 / Q!.pages[ayPage(surah, ayah) - 1].length

/** The size of a list in pages. Rounded far behind the point, so that fifteen fifteenths are one page and no more. */
export const pagesOf = (list: Ayah[]) => +list.reduce((sum, ayah) => sum + weight(ayah), 0).toFixed(6)

/** A portion this close to its size is full. */
const NEARLY = 0.02

/** The portion that begins at a position: whole ayat, and one at least unless the list has ended. */
export function hpChunk(list: Ayah[], pos: number, { u, v }: Amount) {
  if (u === 'a') return list.slice(pos, pos + v)
  let end = pos
  for (let pages = 0; end < list.length && pages < v - NEARLY; end++) pages += weight(list[end])
  return list.slice(pos, end)
}

/** How many days of work a list takes. */
export const hpDaysNeeded = (list: Ayah[], { u, v }: Amount) =>
  Math.ceil((u === 'a' ? list.length : pagesOf(list)) / v)

/** A surah's name, in Arabic for all languages: the lines that hold it are translated with their names. */
export const suraName = (surah: number) => Q?.surahs[surah - 1][1] ?? String(surah)

/** Names a list by its ends: "سورة النبأ · الآيات 1–3". */
export function hpRef(list: Ayah[]) {
  if (!list.length) return ''
  const [[s, a], [t, b]] = [list[0], list.at(-1)!]
  if (s !== t) return `من سورة ${suraName(s)} ${a} إلى سورة ${suraName(t)} ${b}`
  return a === b ? `سورة ${suraName(s)} · الآية ${a}` : `سورة ${suraName(s)} · الآيات ${a}–${b}`
}

type DayLog = {
  /** new ayat */
  n: number
  /** the first and last ayah of the single plan's portion */
  f?: Ayah
  l?: Ayah
  /** 1 after a review; 1 after the consolidation */
  r: number
  t: number
  /** the most right answers in a quiz */
  q: number
}

const ayahOr = (value: unknown): Ayah | undefined =>
  Array.isArray(value) && value.every(Number.isInteger) && ayPage(value[0], value[1])
    ? [value[0], value[1]]
    : undefined

/** What was done for memorisation on the day with this key. */
export function hpLog(day = dayKey()): DayLog {
  const { n, f, l, r, t, q } = storedRecord(`hpLog:${day}`)
  return { n: numberOr(n), f: ayahOr(f), l: ayahOr(l), r: numberOr(r), t: numberOr(t), q: numberOr(q) }
}

/** Merges these fields into today's log. */
export function hpLogSet(fields: Partial<DayLog>) {
  const key = `hpLog:${dayKey()}`
  return store.set(key, { ...storedRecord(key), ...fields })
}
