/** The prophets' stories: their file, their names and pictures, and the ayat that their texts call for. */
import { quoted } from '../quran/ayat'
import { ayahRange, meaningOf, numbered } from '../quran/item'
import { Q, sName } from '../quran/model'
import { ART2 } from '../runtime/art'
import { loadList } from '../runtime/load'
import { esc, pad } from '../runtime/text'
import { EN, FR, L2, LANG, type Lang } from '../runtime/translation/lang'
import { PROPHETS, type Story } from './texts/prophets'

/** The place of the last prophet, ﷺ, whose whole life the Seerah tells. */
export const SEAL = 24

/** The story files that were asked for, by language; null for one that can't be had. */
export const PRX: Partial<Record<Lang, Story[] | null>> = {}

/** Loads the stories once. A further language without a file of its own reads the English. */
export async function prxLoad(lang = LANG) {
  if (PRX[lang] !== undefined) return PRX[lang]
  const own = await loadList<Story>(`prophets-${lang}.json`)
  return (PRX[lang] = own ?? (L2 ? await loadList<Story>('prophets-en.json') : null))
}

/** Whether the story file has yet to come, or to fail. */
export const prxPending = () => PRX[LANG] === undefined

/** A prophet's story in the reader's language, once its file is there. */
export const styX = (i: number): Story | undefined => PRX[LANG]?.[i]

/** A prophet's name as plain text. */
export const PR_NAME = (i: number) => styX(i)?.name || PROPHETS[i][0]
/** The same as markup. */
export const prName = (i: number) => esc(PR_NAME(i))

/** The salutation of a prophet. */
function prSal(i: number) {
  if (i === SEAL) return 'ﷺ'
  if (!EN) return 'عليه السلام'
  return FR ? 'paix sur lui' : 'peace be upon him'
}

/** The salutation under a name, unless the name has it already. */
export const styS = (i: number) => (PR_NAME(i).includes('ﷺ') ? '' : prSal(i))

/** The picture of prophet `i` (`pr`), of the Seerah's part `i` (`srg`), or the Seerah's cover. */
export function bkImg(kind: 'pr' | 'srg' | 'sr', i = 0, address = ART2) {
  if (kind === 'pr') return address(`prophet-${pad(i + 1)}`)
  return address(kind === 'srg' ? `seerah-${i}` : 'seerah-cover')
}

/** A story's cover. */
export const styCov = (i: number, address = ART2) => bkImg(i === SEAL ? 'sr' : 'pr', i, address)

/** The style that shows, in a 16:9 box, picture `k` of the `n` that a sheet holds from top to bottom. */
export function sheetBg(sheet: string, k: number, n: number) {
  const down = n > 1 ? ((k / (n - 1)) * 100).toFixed(4) : 0
  return `background-image:url(art/ch/${sheet}.webp);background-size:auto ${n * 100}%;background-position:50% ${down}%`
}

/** The same for chapter `k` of a story's `n`. */
export const styChBg = (i: number, k: number, n: number) => sheetBg(`pr${pad(i + 1)}`, k, n)

function quoteHTML(surah: number, first: number, last: number) {
  if (!Q || first > last || last > (Q.surahs[surah - 1]?.[2] ?? 0)) return ''
  const ayat = ayahRange(first, last)
  const meanings = meaningOf(surah, ayat)
  const meaning = meanings && `<span class="meant" dir="auto" data-ar>${meanings}</span>`
  const place = first === last ? `الآية ${first}` : `الآيات ${first}-${last}`
  return `<span class="ayat"><span class="q" dir="rtl">${ayat.map(ayah => numbered(quoted(surah, ayah), ayah)).join(' ')}</span>${meaning}<small>سورة ${sName(surah)} · ${place}</small></span>`
}

/** A story's text as markup, each `{{q:S:A-B}}` as its ayat. The sentence's own stop goes with the mark. */
export const withQ = (text: string) =>
  esc(text).replace(/\{\{q:(\d+):(\d+)(?:-(\d+))?\}\}(?: *[.،؛,۔।])?/g, (_, surah, first, last = first) =>
    quoteHTML(+surah, +first, +last),
  )
