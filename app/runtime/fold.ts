/** How a search reads letters: one way for every search of the app, in all its languages (data-ar). */
import { norm } from './text'
import { LANG, type Lang } from './translation/lang'

/** Letters that are written in several ways, and the one that a search takes each for. */
const SAME: Record<string, string> = {
  ...{ ی: 'ي', ے: 'ي', ک: 'ك', ہ: 'ه', ھ: 'ه', ۃ: 'ه', ۂ: 'ه', ە: 'ه', ں: 'ن' },
  ...{ ı: 'i', œ: 'oe', æ: 'ae', ß: 'ss' },
  // Bengali spells what comes from Arabic now with one letter, now with its neighbour
  ...{ ঈ: 'ই', ঊ: 'উ', ণ: 'ন', শ: 'স', ষ: 'স' },
  ...{ '\u0981': '', '\u09C0': '\u09BF', '\u09C2': '\u09C1' },
}
const WRITTEN = new RegExp(`[${Object.keys(SAME).join('')}]`, 'g')
/** One letter for each that is written in several ways: كتاب for the Urdu کتاب. */
export const plainLetters = (text: string) => text.replace(WRITTEN, letter => SAME[letter])

const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹০১২৩৪৫৬৭৮৯'

/** A text without case, vowel marks, accents and apostrophes, its letters and digits of one kind. */
export const fold = (text: string) =>
  plainLetters(
    norm(text.toLowerCase())
      .normalize('NFD')
      .replace(/[\u0300-\u036F\u0654'’‘ʼʿʾ`\u200B-\u200F]/g, ''),
  )
    .replace(/(?<!\u09CD)য(?!\u09BC)/g, 'জ')
    .replace(/(\p{Script=Bengali})\u09CD\1/gu, '$1')
    .replace(/[٠-٩۰-۹০-৯]/g, digit => String(DIGITS.indexOf(digit) % 10))
    .replace(/[\u00A0\u202F]/g, ' ')
    .replace(/\p{Pd}/gu, '-')

const NO_LETTER = /[^\p{L}\p{M}\p{N}]+/gu

/** A text as one phrase, whatever stands between its words. */
export const phraseOf = (text: string) => fold(text).replace(NO_LETTER, ' ').trim()

/** The folded words of a text. French joins its small words to the next: "l’heure" is "heure". */
export const words = (text: string) =>
  fold(text.replace(/(?<![\p{L}\p{M}])(?:[cdjlmnst]|qu)['’](?=\p{L})/giu, ''))
    .replace(/عبد(?=ال)/g, 'عبد ')
    .split(NO_LETTER)
    .filter(Boolean)

/** Folded, and without blanks, hyphens and all that is no letter or digit. */
export const tight = (text: string) => fold(text).replace(NO_LETTER, '')

/** Letters that people take for one another when they write Arabic words by ear, in each script. */
type Heard = [RegExp, string][]
/** What only readers of one language write so: "Yassine" and "Yacine", "baqoroh" and "romadhon". */
const OWN: Partial<Record<Lang, Heard>> = {
  fr: [
    [/c(?=[eiy])/g, 's'],
    [/(?<=..[b-df-hj-np-tv-z])e$/, ''],
  ],
  id: [[/o/g, 'a']],
}
const LATIN: Heard = [
  ...(OWN[LANG] ?? []),
  [/que$/, 'k'],
  [/[dt]z|dh|z/g, 'd'],
  [/ts|th/g, 't'],
  [/s[hy]|ch/g, 's'],
  [/([gk])h/g, '$1'],
  [/o[ou]?/g, 'u'],
  [/ee|y/g, 'i'],
  [/e/g, 'a'],
  [/q/g, 'k'],
  [/w/g, 'v'],
  [/c/g, 'j'],
  [/(?<=..)h$/g, ''],
]
const ARABIC: Heard = [
  [/[ذظض]/g, 'ز'],
  [/[ثص]/g, 'س'],
  [/ط/g, 'ت'],
  [/(?<=..)ه$/g, ''],
]
/**
 * Folded, its long o is two signs. A b or y under another letter is silent. What is heard as "a" may also stand
 * unwritten: রহমান and রাহমান.
 */
const BENGALI: Heard = [
  [/\u09CDব/g, ''],
  [/[\u09CD\u09BCয]/g, ''],
  [/(?<=..)হ$/g, ''],
  [/ছ/g, 'স'],
  [/থ/g, 'ত'],
  [/\u09C7\u09BE|[ও\u09C1]/g, 'উ'],
  [/[এ\u09C7\u09BF]/g, 'ই'],
  [/আ/g, '\u09BE'],
  [/(?<=.)\u09BE(?=.)/g, ''],
]

const byEar = (word: string) => (word < '\u0250' ? LATIN : word < '\u0900' ? ARABIC : BENGALI)

/** A folded word as it sounds: "yaseen" and "yasin", "kibla" and "qiblah" are one. */
export const heard = (word: string) =>
  byEar(word)
    .reduce((text, [from, to]) => text.replace(from, to), word)
    .replace(/(.)\1+/gu, '$1')

/** How many letters have to be changed, added or left out to make one word the other. */
export function apart(a: string, b: string) {
  const row = [0]
  for (let j = 1; j <= b.length; j++) row[j] = j
  for (let i = 1; i <= a.length; i++) {
    let diagonal = row[0]
    row[0] = i
    for (let j = 1; j <= b.length; j++) {
      const changed = diagonal + (a[i - 1] === b[j - 1] ? 0 : 1)
      diagonal = row[j]
      row[j] = Math.min(changed, row[j] + 1, row[j - 1] + 1)
    }
  }
  return row[b.length]
}

/** How many slips of the hand a word of this length may have. */
export const slips = (length: number) => (length < 4 ? 0 : length < 8 ? 1 : 2)
