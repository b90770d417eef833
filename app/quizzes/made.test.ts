/** The questions that are made from the Quran's text, held against the Quran. */
import { beforeAll, expect, test } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { MADANI } from '../quran/ayat'
import { Q, surahAyat } from '../quran/model'
import type { Question } from '../runtime/quizbanks'
import { norm } from '../runtime/text'
import { completeRound, orderRound, whichRound } from './ayah-rounds'
import { surahQs } from './surah-questions'

// `Q` is empty until this has run, so the tests read it inside their bodies and may use `Q!`
// there.
beforeAll(() => withQuran())

/**
 * Takes off what the screen adds to the text: tags, the ellipsis of a shortened ayah and the sign
 * of a quarter.
 */
const bare = (markup: string) => markup.replace(/<[^>]*>|[…۞]/g, '').trim()
/**
 * Removing a sign between two words leaves two spaces, so the runs are squeezed into one. Both
 * sides of a comparison must go through this, or equal texts would differ in their marks or
 * spacing.
 */
const folded = (text: string) => norm(bare(text)).replace(/\s+/g, ' ')
/**
 * Written in folded form already, because it is compared with folded options.
 */
const BASMALA = 'بسم الله الرحمن الرحيم'
/**
 * `Array.from` calls `draw` with a value and an index. A function passed in directly receives
 * these too, so one with optional parameters needs an arrow function around it.
 */
const times = <T>(n: number, draw: () => T) => Array.from({ length: n }, draw)

/** Whether an option answers the question, worked out from what the screen shows. */
function answers(surah: number, ayat: string[], [question]: Question): (option: string) => boolean {
  // The row is read by position, and surahs count from 1 while the array counts from 0.
  const [, , count, page, juz] = Q!.surahs[surah - 1]
  // A question that quotes no ayah gives an empty text here, and one that names no ayah gives
  // `NaN` below. That does no harm, because only the rules for questions that do quote or name one
  // use them.
  const shown = folded(/﴿(.*)﴾/.exec(question)?.[1] ?? '')
  const ayah = Number(/الآية (\d+)/.exec(question)?.[1])
  // Options show an ayah by its first seven words, so the real one is cut to the same length; a
  // shorter ayah stays whole.
  const opens = (number: number) => (option: string) =>
    ayat[number - 1].split(' ').slice(0, 7).join(' ') === option
  const is = (value: unknown) => (option: string) => option === norm(String(value))
  // Each rule pairs a phrase from the question with a check of a folded option. The checks are
  // functions, so one that looks up an ayah by its number does so only if its rule is chosen.
  const rules: [string, (option: string) => boolean][] = [
    // whoever knows a twin of the ayah isn't wrong, though its number is another
    ['الناقصة', option => ayat.includes(shown.replace('⬚⬚⬚', option))],
    ['تليها', option => ayat[ayah - 1].endsWith(shown) && opens(ayah + 1)(option)],
    ['قبلها', option => ayat[ayah - 1].startsWith(shown) && opens(ayah - 1)(option)],
    ['رقم هذه', option => ayat[Number(option) - 1].split(' ').slice(0, 16).join(' ') === shown],
    // to whoever recites a surah, its basmala comes first
    ['أول آية', option => opens(1)(option) || option === BASMALA],
    ['آخر آية', opens(count)],
    ['كم عدد', is(count)],
    ['ترتيب', is(surah)],
    ['مكية أم', is(MADANI.includes(surah) ? 'مدنية' : 'مكية')],
    ['أي جزء', is(juz)],
    ['أي صفحة', is(page)],
  ]
  // The first phrase found in the question wins, so a new phrase must not also occur in questions
  // meant for a later rule. A question that no rule knows throws here, which means that a new kind
  // of question needs its rule before the test can pass.
  return rules.find(([words]) => question.includes(words))![1]
}

test('every surah gives a test, in which the first option is right and no other, nor two alike', () => {
  for (const [surah] of Q!.surahs) {
    const ayat = surahAyat(surah).map(([, text]) => folded(text))
    // these four repeat an ayah within three places
    const draws = [26, 55, 77, 109].includes(surah) ? 150 : 12
    // The questions are drawn by chance, so one set proves little, and each surah is tried many
    // times.
    for (const set of times(draws, () => surahQs(surah, 10))) {
      // A surah of four ayat or fewer has too little text to fill a test of ten, so six questions
      // are enough there.
      expect(set.length, `surah ${surah}`).toBeGreaterThanOrEqual(ayat.length > 4 ? 10 : 6)
      // The number is taken out first, so two questions that differ in nothing but the ayah's
      // number count as the same one asked twice.
      const asked = set.map(([question]) => question.replace(/الآية \d+/, ''))
      expect(new Set(asked).size, `surah ${surah} asks twice`).toBe(set.length)
      for (const question of set) {
        const options = question[1].map(folded)
        const right = options.filter(answers(surah, ayat, question))
        // Three things fail a question: not exactly one option that answers it, a right one that
        // isn't first, and two options that read alike once folded. The message carries the whole
        // question, since a draw by chance can't easily be repeated.
        if (right.length !== 1 || right[0] !== options[0] || new Set(options).size < options.length)
          expect.fail(`surah ${surah}: ${question.join(' | ')}`)
      }
    }
  }
})

test.each([false, true])('an ayah to complete has one right word of four (al-Baqarah only: %s)', only => {
  // Holds the ayat of all surahs, not just the one being asked about, because a wrong word may
  // complete an ayah somewhere else.
  const everyAyah = new Set(Q!.surahs.flatMap(([surah]) => surahAyat(surah).map(([, text]) => folded(text))))
  for (const { surah, words, hidden, options } of times(1500, () => completeRound(only))) {
    // The first word of an ayah is never the hidden one. The right option must be the hidden word
    // exactly as written, not only alike after folding.
    expect(hidden > 0 && options[0] === words[hidden] && (!only || surah === 2)).toBe(true)
    // An option that folds to nothing is dropped before counting, so a lone sign among the four
    // leaves three and fails.
    expect(new Set(options.map(folded).filter(Boolean)).size).toBe(4)
    // `with` gives a copy with the option in the gap and leaves `words` as it was for the next
    // option.
    const filled = (option: string) => folded(words.with(hidden, option).join(' '))
    // No wrong option may turn the words into an ayah that stands anywhere in the Quran, for
    // whoever chose it would be right as well.
    expect(options.slice(1).filter(option => everyAyah.has(filled(option)))).toEqual([])
  }
})

test('no other surah that holds the ayah is offered', () => {
  // This ayah is chosen because the same words stand in six surahs, so five others would be right
  // answers too.
  const promise = Q!.search.find(([surah, ayah]) => surah === 10 && ayah === 48)
  // The first option is the right one and is cut off; what remains from 400 rounds are the surahs
  // offered as wrong.
  const offered = new Set(times(400, () => whichRound(promise).options.slice(1)).flat())
  expect([10, 21, 27, 34, 36, 67].filter(surah => offered.has(surah))).toEqual([])
  // Leaving out the six still leaves 108 of the 114 surahs. Expecting more than 100 of them shows
  // that the twins are missing by rule, and not because the draw keeps to a few surahs.
  expect(offered.size).toBeGreaterThan(100)
})

test("the sign of a quarter's start is no word to order", () => {
  // A word that is only the sign folds to an empty string, which `every` counts as false, so the
  // round holding it stays in the list and is printed on failure.
  expect(times(1500, orderRound).filter(({ words }) => !words.every(folded))).toEqual([])
})
