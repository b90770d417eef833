/** Meanings under Arabic texts, for readers of the other languages. */
import { cur, refresh } from '../runtime/router'
import { esc } from '../runtime/text'
import { EN, LANG, type Lang, QTR } from '../runtime/translation/lang'
import { saidHTML } from '../runtime/translation/said'
import { EN_QM } from '../runtime/translation/tables'
import { loadTafsir, type Tafsir } from './tafsir'

/** The published translation in the reader's language; null in Arabic and until it is there. */
export let SAHIH: Tafsir | null = null

/** A dhikr or dua (`x`), one ayah of the Quran (`qs`, `qa`) or a whole surah (`sura`). */
type Item = { x?: string; qs?: number; qa?: number; sura?: number; t?: Partial<Record<Lang, string>> }

/** The line of meaning under a dhikr or passage; nothing in Arabic. */
export function enMean({ x, qs, qa, sura, t }: Item) {
  if (!EN) return ''
  if (t) return `<span class="enmean" data-ar dir="auto">${esc(t[LANG] ?? t.en ?? '')}</span>`
  if (x) return saidHTML(x)
  const meaning = !SAHIH && EN_QM[sura ? `s${sura}` : `${qs}:${qa}`]
  return meaning ? `<span class="enmean">${esc(meaning)}</span>` : ''
}

/** The published translation of one ayah. */
export const qTr = (surah: number, ayah: number) =>
  SAHIH
    ? `<span class="enmean">${esc(SAHIH[`${surah}:${ayah}`] ?? '')}<small> (${esc(QTR[1])})</small></span>`
    : ''

/** The views that show ayat with their meaning. */
const QUOTING = [
  'adhkarCat',
  'duas',
  'ruqyah',
  'today',
  'loved',
  'tadabbur',
  'khushu',
  'moodv',
  'women',
  'tajweed',
]

const SECOND = 1000

/** While the translation can't be had, it is asked for again and again, like the Quran itself. */
export async function start(wait = 2 * SECOND) {
  if (!EN) return
  SAHIH = await loadTafsir(QTR[0])
  if (!SAHIH) setTimeout(start, wait, Math.min(2 * wait, 60 * SECOND))
  else if (QUOTING.includes(cur)) refresh()
}
