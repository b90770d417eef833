/** Mushaf text for screens outside the reader: a whole surah or some of its ayat, with their meaning. */
import { esc, norm, toAI } from '../runtime/text'
import { QTR } from '../runtime/translation/lang'
import { lettersHTML, lettersOf } from '../runtime/translation/said'
import { type Ayah, ayahText } from './ayat'
import { SAHIH } from './meaning'
import { Q, sName } from './model'

/** A whole surah, or the ayat `qa` to `qb` of surah `qs`. */
export type QuranItem = { sura: number } | { qs: number; qa: number; qb?: number }

export const ayahRange = (first: number, last = first) =>
  Array.from({ length: last - first + 1 }, (_, i) => first + i)

/** Where some ayat stand, in Arabic: "سورة البقرة · الآية 255". */
export function ayatPlace(surah: number, first: number, last = first) {
  const name = Q!.surahs[surah - 1][1]
  return last > first ? `سورة ${name} · الآيات ${first}–${last}` : `سورة ${name} · الآية ${first}`
}

/** Some ayat as plain text. Where there are several, each is followed by its number. */
export const ayatText = (surah: number, first: number, last = first) =>
  ayahRange(first, last)
    .map(ayah => ayahText(surah, ayah) + (first < last ? ` ﴿${ayah}﴾` : ''))
    .join(' ')

/** An ayah with its number in ornate brackets, which never opens a line. */
export const numbered = (text: string, ayah: number) =>
  `${esc(text)}\u00A0<span class="ayno">﴿${ayah}﴾</span>`

/** An ayah that ends in its number, as in the Mushaf: the Quran's own face draws it in its ornament. */
export const ended = (text: string, ayah: number) =>
  `${esc(text)}\u00A0<span class="ayno rosette">${toAI(ayah)}</span>`

/** The surah's name and the basmala, which al-Fatihah has as its first ayah and at-Tawbah not at all. */
export const surahOpening = (surah: number, name: string) =>
  `<h3 class="suraname">سورة ${name}</h3>${surah === 1 || surah === 9 ? '' : `<p class="q basmala">${ayahText(1, 1)}</p>`}`

/** An ayah that says again what the one before it said, as in ash-Sharh. */
const saidAgain = (surah: number, ayah: number) =>
  norm(ayahText(surah, ayah - 1)).includes(norm(ayahText(surah, ayah)))

/**
 * What ayat in a row mean, each text with the numbers of its ayat. The Turkish translation puts several into one
 * sentence, and has it under each of them.
 */
export function meant(surah: number, ayat: number[]) {
  const all: { numbers: string; text: string }[] = []
  let first = 0
  for (const ayah of ayat) {
    const text = SAHIH?.[`${surah}:${ayah}`]
    if (!text) continue
    const before = all.at(-1)
    if (before?.text === text && !saidAgain(surah, ayah)) before.numbers = `${first}–${ayah}`
    else all.push({ numbers: `${(first = ayah)}`, text })
  }
  return all
}

/** Among several each begins with its number, since some published meanings lack their last sign. */
const inTurn = (ayat: { numbers: unknown; text: string }[]) =>
  ayat.map(({ numbers, text }) => (ayat.length > 1 ? `<b>${numbers}</b>\u00A0` : '') + text).join(' ')

/** What these ayat mean, in the reader's language. */
export const meaningOf = (surah: number, ayat: number[]) =>
  inTurn(meant(surah, ayat).map(({ numbers, text }) => ({ numbers, text: esc(text) })))

function meanings(surah: number, ayat: number[]) {
  if (!SAHIH) return ''
  return `<span class="enmean" data-ar>${meaningOf(surah, ayat)} <small>(${esc(QTR[1])})</small></span>`
}

/** Some ayat in the reader's own letters; nothing unless all are known. */
export function letters(ayat: Ayah[]) {
  const each = ayat.map(([surah, ayah]) => ({ numbers: ayah, text: lettersOf(`${surah}:${ayah}`) }))
  return each.every(({ text }) => text) ? lettersHTML(inTurn(each)) : ''
}

/** A short surah to learn: each ayah on a line of its own, then what they mean. Needs the Quran. */
export function surahLines(surah: number) {
  const ayat = ayahRange(1, Q!.surahs[surah - 1][2])
  const line = (text: string, letters: string) => `<p class="q">${text}</p>${lettersHTML(letters)}`
  const opening = surah === 1 ? '' : line(esc(ayahText(1, 1)), lettersOf('1:1'))
  const lines = ayat.map(ayah => line(numbered(ayahText(surah, ayah), ayah), lettersOf(`${surah}:${ayah}`)))
  return opening + lines.join('') + meanings(surah, ayat)
}

/** Needs the Quran. */
export function quranItem(item: QuranItem) {
  const whole = 'sura' in item
  const surah = whole ? item.sura : item.qs
  const ayat = whole ? ayahRange(1, Q!.surahs[surah - 1][2]) : ayahRange(item.qa, item.qb)
  const text = ayat.map(ayah => ended(ayahText(surah, ayah), ayah))
  return `${whole ? surahOpening(surah, sName(surah)) : ''}<p class="q">${text.join(' ')}</p>${letters(ayat.map(ayah => [surah, ayah]))}${meanings(surah, ayat)}`
}
