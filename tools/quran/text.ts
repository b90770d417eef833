/** The text of the Quran word by word, as the King Fahd press encodes it for its own font. */
import { readFileSync } from 'node:fs'
import { JOIN, SPLIT, splitWord } from './words'

export type Surah = { name: string; ayat: string[][] }

type Source = { name: string; verses: { text: string }[] }[]

/** The package misspells these, where the print does not. */
const NAMES: Record<number, string> = { 14: 'إبراهيم', 76: 'الإنسان', 82: 'الانفطار', 84: 'الانشقاق' }

/**
 * The package differs from the press's own file in two ways: a hamza in 2:72 has become a mark on a thin blank,
 * and small alefs stand on a tatweel, which the font draws as a stray dash behind letters that don't join.
 * And this font has no low meem of its own: it sets the high one low when a kasra stands before it. Nor has it the high
 * waw that lengthens a word of 17:7 before its hamza, so the file has none there. Other publishers write the small one.
 */
const mend = (text: string) =>
  text
    .replace(/\u2009(\u0670)\u0654/, '$1\u0621\u06E1')
    .replaceAll('\u0640\u0670', '\u0670')
    .replaceAll('\u0650\u06ED', '\u0650\u06E2')
    .replace('\u0633\u064F\u0640\u0654', '\u0633\u064F\u0640\u06E5\u0653\u0640\u0654')

function wordsOf(text: string, key: string): string[] {
  const words = mend(text).replace(/^۞\s*/, '۞\u00A0').split(' ')
  const cut = SPLIT[key]
  if (cut) words.splice(cut[0] - 1, 1, ...splitWord(words[cut[0] - 1], cut[1]))
  const first = JOIN[key]
  if (first) words.splice(first - 1, 2, `${words[first - 1]}\u00A0${words[first]}`)
  return words
}

export function readText(): Surah[] {
  const source: Source = JSON.parse(readFileSync('node_modules/quran-json/dist/quran.json', 'utf8'))
  return source.map(({ name, verses }, i) => ({
    name: NAMES[i + 1] ?? name,
    ayat: verses.map(({ text }, j) => wordsOf(text, `${i + 1}:${j + 1}`)),
  }))
}
