/** Which phrase of the book of difficult words explains a word of an ayah. */
import { norm } from '../runtime/text'

/** A hamza sits on this letter or that, as the spelling has it (data-ar). */
const letters = (text: string) => norm(text.replace(/[ؤئ]/g, 'ء')).replace(/[^\u0621-\u064A]/g, '')

/** What all spellings of a word share: long vowels and hamzas are written in several ways. */
const bones = (text: string) => letters(text).replace(/[اويء]/g, '')

/** The particles that cling to a word (data-ar); the book may have one where the ayah hasn't, and vice versa. */
const BEFORE = '[وف]?[بلكس]?(?:ال|ل)?'
/** The endings of the word's form (data-ar). */
const FORMS = '[اته]|وا'
/** The pronouns that tell whose it is (data-ar). */
const OWNERS = 'ها|هم|هن|كم'

/** Particles and pronouns by their letters and short vowels (data-ar). */
const SMALL = new Set(
  `لَا مَا مِن مِنَ مَن مَنِ فِي عَن عَنِ عَلَى عَلَيَ إِلَى إِلَيَ إِلَا أَن أَنِ أَنَ أَنَمَا إِن إِنِ إِنَ إِنَمَا لَم لَن لَو أَو أَم قَد قَدِ هَل بِمَا
  لِمَا مِمَا عَمَا هُوَ هِيَ هُم هُمُ أَنتُم أَنتُمُ نَحنُ هَذَا هَذِهِ ذَلِكَ تِلكَ أُولَئِكَ ٱلَذِي ٱلَذِينَ ٱلَتِي`.split(/\s+/),
)
const WITH_PRONOUN = /^(?:بِ|لَ|فِي|مِن|عَن|عَلَي|إِلَي|إِنَ|أَنَ)[هكن][مان\u064E-\u0650]*$/

function isSmall(word: string) {
  const plain = word.replace(/[^\u0621-\u063A\u0641-\u0650\u0671]/g, '')
  return [plain, plain.replace(/^أَ|^[وف]َ/, '')].some(form => SMALL.has(form) || WITH_PRONOUN.test(form))
}

/** `more` counts the letters that its words have over the phrase: what clings to them, before it begins. */
type Place = { line: number; from: number; to: number; more: number; rivals: number }

/** Where a phrase stands in the ayah: its letters, from the start of a word to the end of one. */
function placesOf(words: string[], phrase: string, line: number): Place[] {
  const text = ` ${words.join(' ')} `
  const spelt = [...phrase].join(' ?')
  const found = text.matchAll(
    new RegExp(
      phrase.length < 3
        ? `(?<= )${spelt}(?= )`
        : `(?<= )${BEFORE}${phrase.length > 4 ? spelt.replace(/^[وفبل]/, '$&?') : spelt}(?= )`,
      'g',
    ),
  )
  return [...(phrase ? found : [])].map(({ index, 0: all }, _, { length }) => {
    const from = text.slice(1, index).split(' ').length - 1
    const own = all.split(' ')
    return { line, from, to: from + own.length, more: own.join('').length - phrase.length, rivals: length }
  })
}

const VOWELS = [/[\u064E\u064B\u0657]/, /[\u064F\u064C\u065E]/, /[\u0650\u064D\u0656]/, /[\u0652\u06E1]/]

/** The vowels of the first letters, which tell words of the same letters apart; -1 where none is written. */
const onset = (text: string, letters: number) =>
  (text.match(/[\u0621-\u064A\u0671][^\u0621-\u064A\u0671\s]*/g) ?? [])
    .slice(0, letters)
    .map(letter => VOWELS.findIndex(vowel => vowel.test(letter)))

function soundsLike(word: string, phrase: string, letters = 2, before = 0) {
  const other = onset(phrase, letters)
  return onset(word, before + letters)
    .slice(before)
    .every((vowel, i) => Math.min(vowel, other[i] ?? -1) < 0 || vowel === other[i])
}

/** Whether one is the other with what clings to it. */
const akin = (a: string, b: string, endings: string) =>
  Math.min(a.length, b.length) > 2 &&
  [
    [a, b],
    [b, a],
  ].some(([short, long]) => new RegExp(`^${BEFORE}[يت]?${short}(?:${endings})?$`).test(long))

/** Whether a phrase is of this ayah at all: none of its longer words would stand in another. */
export function standsIn(everyday: string[], phrase: string) {
  const own = phrase.split(/\s+/).map(bones)
  const telling = [3, 2].map(size => own.filter(word => word.length >= size)).find(words => words.length)
  // the book at times joins two words
  const ayah = everyday.map(bones).join('')
  return !telling || telling.some(word => ayah.includes(word))
}

/**
 * The place among the book's phrases of the one that explains a word, or -1. `words` is the ayah as the Mushaf has
 * it; `everyday` are the same words as they are written today, which is how the book writes them.
 */
export function explaining(words: string[], everyday: string[], phrases: string[], index: number) {
  const [full, printed, bare, keys] = [
    everyday.map(letters),
    words.map(letters),
    everyday.map(bones),
    phrases.map(letters),
  ]
  const small = isSmall(words[index])
  const places = keys.map((key, line) => {
    const found = [placesOf(full, key, line), placesOf(printed, key, line)]
    // fewer than three of them would also be another word's
    if (bones(key).length > 2) found.push(placesOf(bare, bones(key), line))
    const sounding = found.map(places =>
      places.filter(({ from, more }) => more < 0 || soundsLike(words[from], phrases[line], 2, more)),
    )
    const all = [...sounding, ...found].find(places => places.length) ?? []
    // a phrase that the book explains twice is explained in the ayah's order
    const twins = keys.flatMap((other, i) => (other === key ? [i] : []))
    return all.filter((_, nth) => twins[Math.min(nth, twins.length - 1)] === line)
  })
  const [best] = places
    .flat()
    .filter(({ from, to }) => from <= index && index < to)
    // a phrase is about its other words
    .filter(({ from, to }) => !small || words.slice(from, to).every(isSmall))
    // first the phrase as it stands there, then the one that stands nowhere else, then the shortest
    .sort((a, b) => +!b.more - +!a.more || a.rivals - b.rivals || a.to - a.from - (b.to - b.from))
  if (best || small) return best?.line ?? -1
  // a single word may stand here in another form, and a phrase that is nowhere whole is taken word by word
  const word = full[index]
  return phrases.findIndex((phrase, line) => {
    const own = phrase.split(/\s+/).map(letters).filter(Boolean)
    if (!places[line].length) return own.some(other => akin(word, other, `${FORMS}|${OWNERS}`))
    // another form of the word, with the same owner and the same vowels
    return (
      own.length === 1 &&
      own[0] !== word &&
      akin(word, own[0], FORMS) &&
      soundsLike(words[index], phrase, Math.min(3, word.length - 1))
    )
  })
}
