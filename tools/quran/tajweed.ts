/**
 * The rules of tajweed in every word, by Hafs, read off the marks of the print: it leaves a consonant bare
 * where it is hidden or merged, and sets a wave over a lengthened vowel. An ayah is read in one breath, with
 * a stop at its end. A rule that spans two words stands on the first. The codes are those of the app's `TJ`.
 */
import type { Layout } from '../../app/quran/model'

const FATHA = '\u064E'
const DAMMA = '\u064F'
const KASRA = '\u0650'
const SHADDA = '\u0651'
/** The press's font draws the usual sukun as the small zero of a silent letter, and has its own for the sukun. */
const ZERO = '\u0652'
const SUKUN = '\u06E1'
const WAVE = '\u0653'
const SMALL_ALIF = '\u0670'
/** The sign over an alif that is said only at a stop. */
const OBLONG = '\u06E0'

const SMALL_VOWELS = `${SMALL_ALIF}\u06E5\u06E6`
const HAMZAS = 'ءأإؤئ'
const BOUNCED = 'قطبجد'
/** Both forms of each tanwin, and a vowel with the small mim. */
const TANWIN = /[\u064B-\u064D\u0656\u0657\u065E]|[\u064E-\u0650]\u06E2/
const VOWEL = /[\u064B-\u0650\u0656\u0657\u065C\u065E]/

/** Pairs of a bare letter and the one it merges into: of one place in the mouth, and of near ones. */
const ALIKE = ['تد', 'تط', 'دت', 'طت', 'ثذ', 'ذظ', 'بم']
const NEAR = ['لر', 'قك']

/** The opening letters that carry a wave, as they are said. Hafs keeps the nun of نٓ clear. */
const NAMES: Record<string, string> = {
  ل: `لَا${WAVE}م`,
  م: `مِي${WAVE}م`,
  س: `سِي${WAVE}ن`,
  ع: `عَي${WAVE}ن`,
  ص: `صَا${WAVE}د${SUKUN}`,
  ق: `قَا${WAVE}ف${SUKUN}`,
  ك: `كَا${WAVE}ف${SUKUN}`,
  ن: `نُو${WAVE}ن${SUKUN}`,
}

type Letter = { is: string; marks: string; word: number }

/** Each sound as a letter of its own. */
const spelledOut = (word: string) =>
  word
    .replace(/([لمسعصقكن])\u0653/g, (_, letter) => NAMES[letter])
    .replaceAll(`أ${WAVE}`, `ء${FATHA}ا`)
    .replaceAll('ـ\u06E7', '\u06E6')
    .replaceAll('ـ\u06E8', 'ن')
    .replace(/[ـيو\u0670]([\u064B-\u0652\u0656\u0657\u065E]*)[\u0654\u0655]/g, 'ء$1')

const lettersOf = (words: string[]) =>
  words.flatMap((text, word) =>
    [...spelledOut(text).matchAll(/([ء-غف-يٱ\u0670\u06E5\u06E6])([^ء-غف-يٱ\u0670\u06E5\u06E6]*)/g)].map(
      ([, is, marks]): Letter => ({ is, marks, word }),
    ),
  )

const has = (letter: Letter | undefined, mark: string) => !!letter?.marks.includes(mark)
const isBare = ({ marks }: Letter) => !VOWEL.test(marks) && !marks.includes(SUKUN) && !marks.includes(SHADDA)

/** A nun without a vowel, or a tanwin, before this letter. */
function nunRule({ is }: Letter) {
  if (is === 'ب') return 'b'
  if ('ينمو'.includes(is)) return 'd'
  if ('لر'.includes(is)) return 'D'
  return 'تثجدذزسشصضطظفقك'.includes(is) ? 'k' : ''
}

/** What becomes of the letter at this place when it meets the next one. */
function meeting(said: Letter[], at: number) {
  const letter = said[at]
  // the alif behind a tanwin is said only at a stop
  if (TANWIN.test(letter.marks)) {
    const next = said.find(({ word }) => word > letter.word)
    return next ? nunRule(next) : ''
  }
  const next = said[at + 1]
  if (!next || !isBare(letter)) return ''
  if (letter.is === 'ن') return nunRule(next)
  if (letter.is === 'م') return { ب: 'K', م: 'S' }[next.is] ?? ''
  if (isArticle(said, at) && has(next, SHADDA)) return isAllah(said, at) ? '' : 's'
  if (ALIKE.includes(letter.is + next.is)) return 'j'
  return NEAR.includes(letter.is + next.is) ? 'r' : ''
}

/** The lam of "ال", also where its alif is left out or lengthened: لِلنَّاسِ, ءَآلذَّكَرَيۡنِ. */
function isArticle(said: Letter[], at: number) {
  return said[at].is === 'ل' && said[at + 1].word === said[at].word && said[at - 1]?.word === said[at].word
}

/** The Name is one word: its lam is not counted as the article's. */
function isAllah(said: Letter[], at: number) {
  const rest = said.slice(at).filter(({ word }) => word === said[at].word)
  return /^للهم?$/.test(rest.map(({ is }) => is).join(''))
}

function isLongVowel(said: Letter[], at: number) {
  const { is } = said[at]
  if (SMALL_VOWELS.includes(is) || is === 'ا') return true
  if (!isBare(said[at])) return false
  return is === 'ى' || (is === 'و' && has(said[at - 1], DAMMA)) || (is === 'ي' && has(said[at - 1], KASRA))
}

/** "يا" of calling and "ها" of pointing are words of their own, though written onto the next. */
function isJoinedParticle(said: Letter[], at: number) {
  const before = said.slice(0, at).filter(({ word }) => word === said[at].word)
  return said[at].is === SMALL_ALIF && /^[وفأ]?[يه]$/.test(before.map(({ is }) => is).join(''))
}

/** The last letter that is heard at the stop. */
const stopOf = (said: Letter[]) => said.findLastIndex(({ is }) => !'\u06E5\u06E6'.includes(is))

function lengthening(said: Letter[], at: number) {
  const [letter, next] = [said[at], said[at + 1]]
  if (has(letter, WAVE) && next) {
    if (next.word !== letter.word) return 'p'
    if (HAMZAS.includes(next.is)) return isJoinedParticle(said, at) ? 'p' : 'o'
    return 'l'
  }
  const soft = 'وي'.includes(letter.is) && has(letter, SUKUN) && has(said[at - 1], FATHA)
  if (at === stopOf(said) - 1 && !isLongVowel(said, at + 1) && (soft || isLongVowel(said, at))) return 'p'
  return SMALL_VOWELS.includes(letter.is) && at <= stopOf(said) ? 'n' : ''
}

function rulesAt(said: Letter[], at: number) {
  const letter = said[at]
  const before = said.findLastIndex(({ word }, i) => i < at && word < letter.word)
  const opensWord = before === at - 1
  // a shadda that opens a word comes from the word before, which has the rule
  const nasal = 'نم'.includes(letter.is) && has(letter, SHADDA) && !opensWord
  const bounced = BOUNCED.includes(letter.is) && (has(letter, SUKUN) || at === stopOf(said))
  const joining = letter.is === 'ٱ' && at > 0
  return (
    meeting(said, at) +
    lengthening(said, at) +
    (nasal ? 'g' : '') +
    (bounced ? 'q' : '') +
    (joining ? 'w' : '')
  )
}

/** For each word of an ayah its codes, in ascending order. */
function tajweedOf(words: string[]) {
  const letters = lettersOf(words)
  const isSilent = (letter: Letter) => has(letter, ZERO) || (has(letter, OBLONG) && letter !== letters.at(-1))
  const said = letters.filter(letter => !isSilent(letter))
  const codes = words.map(() => '')
  for (const letter of letters)
    codes[letter.word] += isSilent(letter) ? 'x' : rulesAt(said, said.indexOf(letter))
  return codes.map(all => [...new Set(all)].sort().join(''))
}

/** By "2:255", the codes of the ayah's words as the pages have them. */
export function makeTajweed(layout: Layout) {
  const ayat: Record<string, string[]> = {}
  for (const [, words] of layout.flat())
    if (Array.isArray(words))
      for (const [surah, ayah, text, isMark] of words)
        if (!isMark) (ayat[`${surah}:${ayah}`] ??= []).push(text)
  return Object.fromEntries(Object.entries(ayat).map(([key, words]) => [key, tajweedOf(words)]))
}
