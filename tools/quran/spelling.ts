/** The recogniser writes a word as the Mushaf's bare letters. This table leads from there to everyday spelling. */
import { norm } from '../../app/runtime/text'
import { plain } from './plain'
import type { Surah } from './text'

/** A word as the model writes it. */
export const skeleton = (word: string) => norm(word).replace(/[^\u0621-\u064A]/g, '')

/** Letters that are an everyday word themselves stay as they are; of several spellings the commonest is taken. */
export function makeSpelling(surahs: Surah[]) {
  const words = surahs.flatMap(({ ayat }) => ayat.flat()).map(word => [skeleton(word), plain([word])])
  const everyday = new Set(words.map(([, spelled]) => norm(spelled)))
  const differing = words.filter(([letters]) => !everyday.has(letters))
  const table: Record<string, string> = {}
  const counts = new Map<string, number>()
  const count = (letters: string, spelled?: string) => counts.get(`${letters}:${spelled}`) ?? 0
  for (const [letters, spelled] of differing) {
    counts.set(`${letters}:${spelled}`, count(letters, spelled) + 1)
    if (count(letters, spelled) > count(letters, table[letters])) table[letters] = spelled
  }
  return table
}
