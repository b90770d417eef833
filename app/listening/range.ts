/** What the listening sheet has chosen: a kind of range from an ayah on, or any ayah to any ayah, and the repeats. */

import { type Ayah, gAy, gIdx, LAST, RANGES, type RangeKind, rangeList } from '../quran/ayat'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'
import { within } from '../runtime/text'
import { among, TIMES } from './repeats'

export type Kind = RangeKind | 'word' | 'custom'

export const KINDS: [Kind, string][] = [
  ['word', 'كلمة واحدة'],
  ...RANGES.slice(0, 2),
  ['pages', 'عدد صفحات'],
  ['custom', 'من آية إلى آية'],
  ...RANGES.slice(2),
]
export const PAGE_COUNTS = [2, 3, 4, 5, 10]

export type Stretch = {
  kind: Kind
  start: Ayah
  word: number
  pages: number
  /** Running numbers of the first and the last ayah. */
  custom: [number, number]
  rep: number
  all: number
}

const isAyahNumber = (n: unknown): n is number =>
  Number.isInteger(n) && (n as number) >= 1 && (n as number) <= LAST

/** The stored range if it touches the page, else from the start to the page's end. */
export function customOn(page: Ayah[], start: Ayah): [number, number] {
  const [from, to] = storedList('lsCu')
  const [first, last] = [gIdx(...page[0]), gIdx(...page.at(-1)!)]
  const fits = isAyahNumber(from) && isAyahNumber(to) && from <= to && to >= first && from <= last
  return fits ? [from, to] : [gIdx(...start), last]
}

export const storedStretch = (page: Ayah[], start: Ayah): Stretch => ({
  kind: KINDS.find(([kind]) => kind === store.get<unknown>('lsRange', null))?.[0] ?? 'page',
  start,
  word: 0,
  pages: among(PAGE_COUNTS, store.get('lsPages', 2), 2),
  custom: customOn(page, start),
  rep: among(TIMES, store.get('lsRep', 1), 1),
  all: among(TIMES, store.get('lsAll', 1), 1),
})

export function storeStretch({ kind, rep, all, pages, custom }: Stretch) {
  store.set('lsRange', kind)
  store.set('lsRep', rep)
  store.set('lsAll', all)
  store.set('lsPages', pages)
  if (kind === 'custom') store.set('lsCu', custom)
}

export function ayatOf({ kind, start, pages, custom: [from, to] }: Stretch): Ayah[] {
  if (kind === 'custom') return Array.from({ length: to - from + 1 }, (_, i) => gAy(from + i))
  return rangeList(...start, kind === 'word' ? 'one' : kind, pages)
}

/** Moves one end of a range, 0 or 1; the other gives way. */
export function movedEnd([from, to]: [number, number], end: number, place: number): [number, number] {
  const n = within(1, place, LAST)
  return end ? [Math.min(from, n), n] : [n, Math.max(to, n)]
}

/** Whether the range as a whole can be repeated. */
export const isRange = (kind: Kind) => kind !== 'word' && kind !== 'one'

/** How often it is played; empty for once. */
export function repeatsLine({ kind, rep, all }: Stretch) {
  if (kind === 'word' && rep !== 1) return rep ? `${rep} مرات` : '∞ دائمًا'
  const each = rep > 2 ? `كل آية ${rep} مرات` : rep ? 'كل آية مرتين' : 'كل آية دائمًا'
  const whole = all > 2 ? `المدى ${all} مرات` : all ? 'المدى مرتين' : 'المدى دائمًا'
  return [rep !== 1 && each, all !== 1 && isRange(kind) && whole].filter(Boolean).join('، ')
}
