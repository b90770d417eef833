/** Meanings under Arabic texts, for readers of the other languages. */
import { cur, redraw } from '../runtime/router'
import { esc, nk } from '../runtime/text'
import { EN, LANG, type Lang, QTR } from '../runtime/translation/lang'
import { loadTafsir, type Tafsir } from './tafsir'

/** The published translation in the reader's language; null in Arabic and until it is there. */
export let SAHIH: Tafsir | null = null

/** A dhikr or dua (`x`), one ayah of the Quran (`qs`, `qa`) or a whole surah (`sura`). */
type Item = { x?: string; qs?: number; qa?: number; sura?: number; t?: Partial<Record<Lang, string>> }

/** English meanings of adhkar and duas by their opening words. Their own folder fills the list. */
export const EN_M: [opening: string, meaning: string][] = []
/** Of recited passages, by "2:255" or "s112", for as long as the translation is not there. */
export const EN_QM: Record<string, string | undefined> = {}

export function addMeanings(texts: typeof EN_M, passages: typeof EN_QM) {
  EN_M.push(...texts.map(([opening, meaning]): [string, string] => [nk(opening), meaning]))
  Object.assign(EN_QM, passages)
}

/** The meaning whose opening fits the longest part of the text. */
function byOpening(text: string) {
  const words = nk(text)
  let best = ['', '']
  for (const entry of EN_M) if (entry[0].length > best[0].length && words.startsWith(entry[0])) best = entry
  return best[1]
}

export function enMean({ x, qs, qa, sura, t }: Item) {
  if (!EN) return ''
  if (t) return `<span class="enmean" data-ar dir="auto">${esc(t[LANG] ?? t.en ?? '')}</span>`
  const inQuran = sura ? `s${sura}` : qs && `${qs}:${qa}`
  const meaning = inQuran ? !SAHIH && EN_QM[inQuran] : x && byOpening(x)
  return meaning ? `<span class="enmean">${esc(meaning)}</span>` : ''
}

/** The published translation of one ayah. */
export const qTr = (surah: number, ayah: number) =>
  SAHIH
    ? `<span class="enmean">${esc(SAHIH[`${surah}:${ayah}`] ?? '')}<small> (${esc(QTR[1])})</small></span>`
    : ''

export async function start() {
  if (!EN) return
  SAHIH = await loadTafsir(QTR[0])
  if (SAHIH && ['adhkarCat', 'duas', 'ruqyah', 'today', 'loved'].includes(cur)) redraw()
}
