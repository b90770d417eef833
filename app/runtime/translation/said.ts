/**
 * What stands under words to say for readers of the other languages: the words in their own letters, and the meaning.
 */
import { esc, nk } from '../text'
import { LANG } from './lang'
import { ALOUD, EN_M } from './tables'

/** The meaning whose opening fits the longest part of the text. */
export function meaningOf(text: string) {
  const words = nk(text)
  let best = ['', '']
  for (const entry of EN_M) if (entry[0].length > best[0].length && words.startsWith(entry[0])) best = entry
  return best[1]
}

/** Recited words in the reader's own letters, by their text or as "1:7"; nothing for one who reads Arabic ones. */
export const lettersOf = (words: string) => (ALOUD[words] ?? ALOUD[nk(words)])?.[LANG] ?? ''

export const lettersHTML = (letters: string) =>
  letters && `<span class="enmean aloud" data-ar>${letters}</span>`

export function saidHTML(words: string) {
  const meaning = meaningOf(words)
  return lettersHTML(lettersOf(words)) + (meaning && `<span class="enmean">${esc(meaning)}</span>`)
}
