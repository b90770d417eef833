/** Where an ayah stands: its running number, page, quarter, hizb and juz, and the ranges that start at it. */
import { Q, sName, splitNum } from './model'
import { RUB } from './tables'

export { MADANI, RUB, SAJ } from './tables'

export type Ayah = [surah: number, ayah: number]
export type RangeKind = 'one' | 'page' | 'pages' | 'rub' | 'hizb' | 'juz' | 'surah' | 'all'

/** The running number of the Quran's last ayah. */
export const LAST = 6236

/** The stretches that can be chosen from an ayah on, with their names. */
export const RANGES: [RangeKind, string][] = [
  ['one', 'آية واحدة'],
  ['page', 'الصفحة'],
  ['rub', 'الربع'],
  ['hizb', 'الحزب'],
  ['juz', 'الجزء'],
  ['surah', 'السورة'],
  ['all', 'حتى آخر المصحف'],
]

/** The quarters of a hizb. */
export const QN = ['الربع الأول', 'الربع الثاني', 'الربع الثالث', 'الربع الرابع']

/** How many ayat stand before each surah, and behind the last surah all of them. */
let before: number[] | undefined

function counts() {
  if (!before) {
    before = [0]
    for (const [, , ayat] of Q!.surahs) before.push(before.at(-1)! + ayat)
  }
  return before
}

/** The running number of an ayah over the whole Quran, 1 to 6236. */
export const gIdx = (surah: number, ayah: number) => counts()[surah - 1] + ayah

/** The ayah of a running number. */
export function gAy(n: number): Ayah {
  const found = counts().findIndex((upTo, surah) => surah > 0 && upTo >= n)
  const surah = found < 0 ? 114 : found
  return [surah, n - counts()[surah - 1]]
}

/** The page of an ayah; 0 when there is no such ayah, or no Quran yet. */
export function ayPage(surah: number, ayah: number) {
  const known = Q?.surahs[surah - 1]
  return known && ayah >= 1 && ayah <= known[2] ? Q!.search[gIdx(surah, ayah) - 1][2] : 0
}

/** The attributes of an element that opens the ayah's page, where the bar then names its surah. */
export const pageAttr = (surah: number, ayah: number) =>
  `data-open="${ayPage(surah, ayah)}" data-surah="${surah}"`

/** The ayah's text without its number. */
export function ayahText(surah: number, ayah: number) {
  const found = Q?.pages[ayPage(surah, ayah) - 1]?.find(([s, a]) => s === surah && a === ayah)
  return found ? splitNum(found[4])[0] : ''
}

/** The same for quoting: the sign of a quarter's start belongs to the Mushaf's page. */
export const quoted = (surah: number, ayah: number) => ayahText(surah, ayah).replace(/^\u06DE\s*/, '')

/** "البقرة 255" */
export const ayLabel = ([surah, ayah]: readonly [number, number, ...unknown[]]) => `${sName(surah)} ${ayah}`

/** The surah that a page opens with. */
export const pageSurah = (page: number) => Q?.pages[page - 1][0][0] ?? 1

export const juzOfPage = (page: number) => Q?.juz.findLast(([, first]) => first <= page)?.[0] ?? 1

/** The quarter that holds the ayah with this running number, 0 to 239. */
export const quarterOf = (n: number) => RUB.findLastIndex(first => first <= n)

/** The running number of the last ayah before a quarter. */
const endBefore = (quarter: number) => (RUB[quarter] ?? LAST + 1) - 1

function pageEnd(page: number) {
  const [surah, ayah] = Q!.pages[Math.min(page, 604) - 1].at(-1)!
  return gIdx(surah, ayah)
}

/** The running number of the last ayah of a range. `pages` counts for the kind of that name. */
export function rangeEnd(surah: number, ayah: number, kind: RangeKind, pages = 2): number {
  const n = gIdx(surah, ayah)
  const quarter = quarterOf(n)
  switch (kind) {
    case 'surah':
      return counts()[surah]
    case 'all':
      return LAST
    case 'page':
      return pageEnd(ayPage(surah, ayah))
    case 'pages':
      return pageEnd(ayPage(surah, ayah) + pages - 1)
    case 'rub':
      return endBefore(quarter + 1)
    case 'hizb':
      return endBefore((Math.floor(quarter / 4) + 1) * 4)
    case 'juz':
      return endBefore((Math.floor(quarter / 8) + 1) * 8)
    default:
      return n
  }
}

export function rangeList(surah: number, ayah: number, kind: RangeKind, pages?: number): Ayah[] {
  const first = gIdx(surah, ayah)
  const length = rangeEnd(surah, ayah, kind, pages) - first + 1
  return Array.from({ length }, (_, i) => gAy(first + i))
}

/** What the line over a page tells. */
export function pgInfo(page: number) {
  const ayat = Q!.pages[page - 1]
  const [surah, ayah] = ayat[0]
  const j = juzOfPage(page)
  // a page on which a juz begins is told by that juz, and so by its hizb, also when it opens with the last one's end
  const q = Math.max(quarterOf(gIdx(surah, ayah)), 8 * (j - 1))
  return {
    s: surah,
    f: ayat[0],
    l: ayat.at(-1)!,
    j,
    /** The quarter, 0 to 239; its hizb; its place in the hizb from 0; its place in the juz from 1. */
    q,
    h: Math.floor(q / 4) + 1,
    qh: q % 4,
    qj: (q % 8) + 1,
  }
}

/** A count with its noun, which the caller gives in its three forms. */
export function NUMW(n: number, one: string, few: string, two: string) {
  if (n === 2) return two
  return `${n} ${n >= 3 && n <= 10 ? few : one}`
}
