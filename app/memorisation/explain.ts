/** An ayah's meaning for the quiz and for the child: from at-Tafsir al-Muyassar, or the reader's translation. */
import type { Ayah } from '../quran/ayat'
import { creditOf } from '../quran/edition'
import { loadTafsir } from '../quran/tafsir'
import { explained, tongue } from '../quran/tafsir-choice'
import { hasFile } from '../runtime/files'
import { esc } from '../runtime/text'
import { EN, QTR } from '../runtime/translation/lang'

export const MUYASSAR = 'muyassar'

/** The key of the tafsir, which is there only once it was fetched; and of the translation, which Arabic lacks. */
export const tafsirKey = async () => ((await hasFile(`tafsir-${MUYASSAR}.json`)) ? MUYASSAR : undefined)
export const translationKey = EN ? QTR[0] : undefined

/** The meaning with its source under it. */
export async function meaningHTML(key: string, [surah, ayah]: Ayah) {
  const file = await loadTafsir(key)
  if (!file) return '<p class="ref">تعذّر تحميل التفسير</p>'
  const isTafsir = key === MUYASSAR
  const text = isTafsir ? explained(file, surah, ayah).text : (file[`${surah}:${ayah}`] ?? '')
  const source = isTafsir
    ? `<span>التفسير الميسر</span> ${await creditOf(`tafsir-${key}.json`)}`
    : `<bdi data-ar>${QTR[1]}</bdi>`
  return `<p class="meaning" lang="${tongue(key)}" dir="auto" data-ar>${esc(text)}</p><p class="ref">${source}</p>`
}
