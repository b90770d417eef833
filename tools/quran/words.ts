/**
 * Where the published texts count words otherwise than the recordings and word meanings do.
 * The app finds both by a word's place in its ayah, so there must be 77,429 of them. A difference that
 * is not on these lists stops the build.
 */
export const WORDS = 77_429

/** Two words in both texts, one in the recordings: the place of the first. They stay apart by a fixed blank. */
export const JOIN: Record<string, number> = {
  '2:181': 3,
  '8:6': 4,
  '13:37': 8,
  '37:130': 3,
}

/** Run together in the text source alone: the place of the word, and how many letters its first part has. */
export const SPLIT: Record<string, [place: number, letters: number]> = {
  '15:7': [1, 2],
  '27:20': [4, 2],
  '36:22': [1, 3],
  '37:164': [1, 3],
  '41:47': [25, 2],
}

/** The source of the lines forgot this ayah's end mark. It stands behind the last word. */
export const NO_MARK = ['13:37']

const LETTER = /[\u0621-\u064A\u0671]/

export function splitWord(word: string, letters: number): [string, string] {
  let at = 0
  for (let seen = 0; at < word.length; at++) if (LETTER.test(word[at]) && seen++ === letters) break
  return [word.slice(0, at), word.slice(at)]
}

/** The bare letters, to compare two spellings of one word: no marks, no tatweel, hamza without its seat. */
export const letters = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u064B-\u065F\u0670\u06D6-\u06ED\u0640\s]/g, '')
    .replaceAll('ٱ', 'ا')
    .replaceAll('ى', 'ي')
