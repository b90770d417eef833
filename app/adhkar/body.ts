/** The words of a dhikr or passage as they are set on a card, with their meaning. Their look is in dhikr.css. */

import { type QuranItem, quranItem } from '../quran/item'
import { enMean } from '../quran/meaning'
import { Q } from '../quran/model'
import type { Markup } from '../runtime/controls'
import { LOADING } from '../runtime/controls'
import { esc } from '../runtime/text'
import type { Category, Entry } from './entry'

/** The kit's tint for a group's colour. */
export const tintOf = (colour: Category['c']) => (colour === 'sea' ? 'leaf' : colour)

/** Surah, first and last ayah. Those of a whole surah are known only once the Quran is there. */
export function spanOf(item: QuranItem): [surah: number, first: number, last: number] | undefined {
  if ('qs' in item) return [item.qs, item.qa, item.qb ?? item.qa]
  return Q ? [item.sura, 1, Q.surahs[item.sura - 1][2]] : undefined
}

/** "No" and "but" stay on the line of what they deny or except, and the last word is never alone on its own. */
const unbroken = (text: Markup) =>
  text.replace(/(ل[\u064E\u0651]+ا|إِلَهَ) /g, '$1\u00A0').replace(/ (?=[\u0600-\u06FF]+$)/, '\u00A0')

export const arabic = (text: Markup) => `<p class="tx" lang="ar">${unbroken(text)}</p>`

export function entryBody(entry: Pick<Entry, 't'> & ({ x: string } | QuranItem)) {
  const words = 'x' in entry ? arabic(esc(entry.x)) : Q ? quranItem(entry) : LOADING
  return words + enMean(entry)
}
