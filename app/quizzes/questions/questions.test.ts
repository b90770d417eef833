/*
 * Holds every question bank to one form and checks some answers against the Quran text itself. The
 * banks are joined into one list of rows, while true-or-false statements and story questions stay
 * apart because their shape differs. The first tests look at counts, repeated texts, notes and
 * markup, and at whether the length or size of an option gives the right one away. The later ones
 * read the Quran and its English meaning from JSON, compare quoted ayat with them, and work out
 * answers such as the longest surah anew. Throughout, the first option of a question is taken as
 * the right one.
 */
import { readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import type { Quran } from '../../quran/model'
import { RUB } from '../../quran/tables'
import { norm } from '../../runtime/text'
import { SURA_EN } from '../../runtime/translation/suras'
import { BAQARAH_ROWS } from './baqarah'
import { IBADAT_ROWS } from './ibadat'
import { PROPHETS_ROWS } from './prophets'
import { QURAN_ROWS } from './quran'
import { SAHABA_ROWS } from './sahaba'
import { SEERAH_ROWS } from './seerah'
import { PROPHET_QUIZ } from './stories'
import { TAJWEED_ROWS } from './tajweed'
import { TRUTH_ROWS } from './truth'

/**
 * The order matters: the test of completeness lists its expected row counts in this same order.
 */
const BANKS = [QURAN_ROWS, PROPHETS_ROWS, SAHABA_ROWS, SEERAH_ROWS, IBADAT_ROWS, BAQARAH_ROWS, TAJWEED_ROWS]
const ROWS = BANKS.flat()
/**
 * Story questions are bare tuples of text, options and perhaps a note, with no Arabic and English
 * pair. Tests that compare the languages therefore leave them out, and the tests of form take them
 * as a case of their own.
 */
const STORY_QUESTIONS = PROPHET_QUIZ.flatMap(({ l }) => l)

/**
 * The path is relative to the working directory, so the tests must be started from the directory
 * that holds app. The type is only asserted: JSON.parse does not check the data against it.
 */
const Q: Quran = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))
/**
 * Keyed by surah and ayah number joined with a colon, so 112:1 is the first ayah of Al-Ikhlas.
 */
const MEANING: Record<string, string> = JSON.parse(readFileSync('app/public/tafsir-sahih.json', 'utf8'))

/**
 * Gives back the repeats but not the first occurrence: a, b, a yields one a, and a text standing
 * three times is returned twice. An empty result means that all texts differ.
 */
const twice = (texts: string[]) => texts.filter((text, i) => texts.indexOf(text) !== i)
/**
 * Returns the first capture group of each match, so a pattern needs a group, and also the g flag,
 * without which matchAll throws.
 */
const quoted = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(match => match[1])

test('the banks are complete', () => {
  // Adding or removing a row means changing the number here, which guards against rows lost by
  // accident. The seven banks come to 235 rows.
  expect(BANKS.map(rows => rows.length)).toEqual([32, 31, 21, 30, 28, 33, 60])
  // The flag 1 comes first, so the expected result is 19 true statements, then 14 false ones.
  expect([1, 0].map(flag => TRUTH_ROWS.filter(row => row.truth === flag).length)).toEqual([19, 14])
})

test('no question stands twice, since seen counts go by its text, but for one that two stories share', () => {
  // Arabic and English texts go into one pool, and a row and a statement alike start with their
  // text, so the one destructuring below serves both.
  const bothLanguages = [...ROWS, ...TRUTH_ROWS].flatMap(({ ar, en }) => [ar, en])
  // Texts are compared after norm, so two that differ only in what norm evens out count as the
  // same question. The expected list holds the shared story question once; a third use of it would
  // add a second entry and fail.
  expect(twice([...bothLanguages, ...STORY_QUESTIONS].map(([text]) => norm(text)))).toEqual([
    norm('من النبي الذي ذُكر مع اليسع وذي الكفل في آية واحدة؟'),
  ])
})

test.each(['ar', 'en'] as const)('only tajweed has notes, in the same places: %s', lang => {
  // A note is the optional third element of a question. Positions are counted from 1, and because
  // the same list is expected for both languages, a note present in only one of them fails.
  const noted = TAJWEED_ROWS.flatMap((row, i) => (row[lang][2] ? [i + 1] : []))
  // Inserting or moving a tajweed row shifts the positions of all noted rows after it, so this
  // list must be updated along with the bank.
  expect(noted).toEqual([1, 4, 8, 9, 13, 16, 20, 24, 29, 31, 33, 39, 43, 52, 55])
  // Counts the notes in all banks and stories together. The total can equal that of tajweed alone
  // only if no other bank and no story has one.
  expect([...ROWS.map(row => row[lang]), ...STORY_QUESTIONS].filter(([, , note]) => note)).toHaveLength(
    noted.length,
  )
})

// The stories come with no statements, since the true-or-false texts are already covered by the
// two language cases.
describe.each([
  ['Arabic', ROWS.map(row => row.ar), TRUTH_ROWS.map(row => row.ar)],
  ['English', ROWS.map(row => row.en), TRUTH_ROWS.map(row => row.en)],
  ['the stories', STORY_QUESTIONS, []],
])('the form in %s', (_, questions, statements) => {
  test('four options, no two alike', () => {
    // Options are lowercased after norm, so two that differ only in capitals count as alike.
    const read = (option: string) => norm(option).toLowerCase()
    expect(questions.filter(([, all]) => all.length !== 4 || twice(all.map(read)).length)).toEqual([])
  })

  test('texts are fit to insert as markup, with Latin digits', () => {
    // Flattening two levels reaches the options, which lie one array deeper than the question
    // text, and takes in notes and facts as well.
    const texts = [...questions, ...statements].flat(2)
    // Rejects blank texts, angle brackets, Arabic-Indic digits, and an ampersand with anything but
    // whitespace after it. "Al-Falaq & An-Nas" passes, because an ampersand before a space cannot
    // begin a character reference, while a written entity would fail.
    expect(texts.filter(text => !text?.trim() || /[<>٠-٩]|&\S/.test(text))).toEqual([])
  })

  // Lengths are measured after norm, so what it strips or folds does not count towards them.
  const lengths = (options: string[]) => options.map(option => norm(option).length)

  test('no right option stands out by its length', () => {
    const standsOut = questions.filter(([, options]) => {
      const [right, ...wrong] = lengths(options)
      // The margin is a share plus two characters, so that short options are not judged too
      // strictly. With wrong options of 8, 10 and 12 characters, the right one may have from 4 (8
      // × 0.75 − 2) to 17 (12 × 1.25 + 2).
      return right > Math.max(...wrong) * 1.25 + 2 || right < Math.min(...wrong) * 0.75 - 2
    })
    expect(standsOut).toEqual([])
  })

  // Plays a reader who knows nothing and picks the longest option each time, then one who picks
  // the shortest. The test above looks at single questions; this one finds a slight lean across a
  // whole bank that no single question shows.
  test.each([Math.max, Math.min])('always choosing by length (%o) does little better than chance', pick => {
    const chances = questions.map(([, options]) => {
      const all = lengths(options)
      // If several options share the extreme length, the reader must guess among them, so the
      // right one earns only its part. Lengths 5, 5, 4, 3 with the first option right give 1/2 for
      // the longest and 0 for the shortest; four equal lengths give 1/4.
      return all[0] === pick(...all) ? 1 / all.filter(length => length === all[0]).length : 0
    })
    // Blind guessing among four options scores 0.25, so the limit leaves a little room above that.
    expect(chances.reduce((sum, chance) => sum + chance) / chances.length).toBeLessThan(0.32)
  })
})

test('among four numbers the right one is as often the smallest as the largest, or between them', () => {
  // Arabic alone is enough for the rows, because the next test holds the numbers of both languages
  // equal. An option without a digit becomes NaN, and one such option drops the whole question
  // from the count.
  const numbers = [...ROWS.map(({ ar }) => ar), ...STORY_QUESTIONS]
    .map(([, options]) => options.map(option => Number(option.match(/\d[\d.]*/)?.[0])))
    .filter(values => !values.some(Number.isNaN))
  // The place is how many wrong values are smaller than the right one: 0 is the smallest, 3 the
  // largest. For 950, 850, 900, 1000 two are smaller, so the place is 2; for 7, 8, 9, 10 it is 0.
  const places = numbers.map(([right, ...wrong]) => wrong.filter(value => value < right).length)
  const shares = [0, 1, 2, 3].map(place => places.filter(one => one === place).length / places.length)
  // With too few numeric questions the shares would mean little, and with none they would be NaN.
  expect(numbers.length).toBeGreaterThan(40)
  // An even spread gives each place 0.25. The two bounds keep every place near it, so that neither
  // the middle numbers nor the extremes become a good guess.
  expect(Math.max(...shares)).toBeLessThan(0.32)
  expect(Math.min(...shares)).toBeGreaterThan(0.18)
})

test('numbers among the options are the same in both languages, in the same order', () => {
  // A match must end in a digit, so a full stop after a number is left out while a decimal point
  // inside it stays. Several numbers in one option are joined by commas, and an option without any
  // gives undefined.
  const numbers = (option: string) => option.match(/[\d.]*\d/g)?.join()
  // Options are compared by position, which also catches a translation whose options stand in
  // another order. Those whose Arabic has no digits are skipped.
  const differ = ROWS.filter(({ ar, en }) =>
    ar[1].some((option, i) => numbers(option) && numbers(option) !== numbers(en[1][i])),
  )
  expect(differ).toEqual([])
})

test('where an ayah is quoted, the English quotes its published meaning', () => {
  const ayat = Q.pages.flat()
  const pairs = [...ROWS, ...TRUTH_ROWS].flatMap(({ ar, en }) => {
    // The optional quotation mark before » stays outside the captured words, so a meaning that
    // ends in the closing mark of direct speech is compared without it.
    const meanings = quoted(en.flat().join(), /«(.*?)"?»/g)
    // The first Arabic quotation is paired with the first English one, the second with the second,
    // and so on. Other words in « » must therefore not stand before the meaning of an ayah in the
    // same row. A row without ﴿ ﴾ gives no pairs, whatever its English quotes.
    return quoted(ar.flat().join(), /﴿(.*?)﴾/g).map((words, i) => [words, meanings[i]])
  })
  // Both halves must be found in one and the same ayah. The Arabic is compared without norm, so
  // each vowel mark must match the Quran text exactly. A quotation with no English partner has an
  // undefined meaning, which includes reads as the word "undefined", so the pair ends up among the
  // wrong ones.
  const wrong = pairs.filter(
    ([words, meaning]) =>
      !ayat.some(([s, a, , , text]) => text.includes(words) && MEANING[`${s}:${a}`].includes(meaning)),
  )
  // Guards against a pattern that stops matching, since an empty list of pairs would otherwise
  // pass.
  expect(pairs.length).toBeGreaterThan(10)
  expect(wrong).toEqual([])
})

test('the vowelled examples of tajweed are words of the Quran, and the same in both languages', () => {
  // The whole text becomes one line with single spaces and a space at either end. Examples are
  // searched with a space on both sides, so they match whole words only, and the outer spaces let
  // the very first and last word match too.
  const quran = ` ${Q.pages.flatMap(page => page.map(ayah => norm(ayah[4]).replace(/\s+/g, ' '))).join(' ')} `
  for (const row of TAJWEED_ROWS) {
    // Takes only quotations that hold at least one Arabic vowel mark, so plain terms in « » are
    // passed over.
    const [ar, en] = [row.ar, row.en].map(one => quoted(one.flat().join(), /«([^»]*[\u064B-\u0653][^»]*)»/g))
    expect(en).toEqual(ar)
    expect(ar.filter(words => !quran.includes(` ${norm(words)} `))).toEqual([])
  }
})

describe('answers that the Quran itself gives', () => {
  // The text is put through norm once here, and holding does the same with the words it looks for,
  // so the two sides are comparable.
  const AYAT = Q.search.map(([surah, ayah, page, text]) => ({ surah, ayah, page, text: norm(text) }))
  type Ayah = (typeof AYAT)[number]
  const SURAHS = Q.surahs.map(([surah]) => surah)

  const ayatOf = (surah: number) => AYAT.filter(ayah => ayah.surah === surah)
  // Finds the words as a substring, so they also match inside a longer word.
  const holding = (words: string) => AYAT.filter(ayah => ayah.text.includes(norm(words)))
  // The set reduces many ayat of one surah to a single number, so a refrain repeated through a
  // surah still yields one answer.
  const surahsOf = (ayat: Ayah[]) => [...new Set(ayat.map(ayah => ayah.surah))]
  const letters = (surah: number) => ayatOf(surah).reduce((sum, ayah) => sum + ayah.text.length, 0)
  // Sorts a copy from largest to smallest and takes the first. The sort is stable, so on a tie the
  // earlier item wins; a negated size finds the smallest instead.
  const most = <T>(list: T[], size: (one: T) => number) => list.toSorted((a, b) => size(b) - size(a))[0]
  // RUB has eight entries to a juz, each the position of an ayah counted from 1, hence the 1 taken
  // off for the array index. Juz 30 reads entry 29 × 8 = 232.
  const opensJuz = (juz: number) => AYAT[RUB[(juz - 1) * 8] - 1].surah
  // Takes the last juz that starts on or before the page of the ayah, which relies on the list
  // being in ascending order. If juz began on pages 1, 22 and 42, page 30 would fall in the
  // second.
  const juzOf = ({ page }: Ayah) => Q.juz.findLast(([, first]) => first <= page)![0]

  // Demands exactly one item before handing it over, so an answer that fits two surahs, or none,
  // fails instead of being picked at random.
  function only<T>(list: T[]) {
    expect(list).toHaveLength(1)
    return list[0]
  }
  // Finds a row by a part of its English question, with capitals as written. Rewording the
  // question, or adding another with the same words in any bank, breaks the lookup.
  const asked = (words: string) => only(ROWS.filter(row => row.en[0].includes(words)))

  // Each case pairs words from a question with the surah numbers worked out from the data. The
  // basmalah is sought after the first ayah only, since Al-Fatihah opens with it. For the surah
  // after Al-Kahf, indexOf gives 17, and adding 2 gives number 19, Maryam. The search for the name
  // of Allah leaves off the first alif, so that it also finds the form joined to the preposition
  // li.
  test.each<[string, number[]]>([
    ['the longest surah', [most(SURAHS, letters)]],
    ['the shortest surah', [most(SURAHS, surah => -letters(surah))]],
    ['the whole basmalah', surahsOf(holding('بسم الله الرحمن الرحيم').filter(({ ayah }) => ayah > 1))],
    ['holds Ayat al-Kursi', surahsOf(holding('وسع كرسيه'))],
    ['opens which surah', surahsOf(holding('قل هو الله أحد'))],
    ['comes last', SURAHS.slice(-1)],
    ['the thirtieth juz', [opensJuz(30)]],
    ['the twenty-ninth juz', [opensJuz(29)]],
    ['in every one of its ayat', SURAHS.filter(n => ayatOf(n).every(({ text }) => text.includes('لله')))],
    ['Which surah repeats', surahsOf(holding('فبأي آلاء ربكما'))],
    ['follows Al-Kahf', [SURA_EN.indexOf('Al-Kahf') + 2]],
    ['Dhul-Qarnayn', surahsOf(holding('القرنين'))],
    ['Qarun and his treasures', surahsOf(holding('قارون').filter(({ text }) => text.includes('الكنوز')))],
  ])('the surah: %s', (words, surahs) => {
    const { ar, en } = asked(words)
    const surah = only(surahs)
    // Surah numbers start at 1 and both lists at 0, hence the subtraction. The first option is
    // checked in each language, so a wrong order in either one fails.
    expect([norm(ar[1][0]), en[1][0]]).toEqual([norm(Q.surahs[surah - 1][1]), SURA_EN[surah - 1]])
  })

  // The expected numbers are derived, not typed in: 240 entries in RUB divided by 4 give 60 hizbs.
  // Where words are searched, each match contributes its ayah number, and a second match would
  // make the answer ambiguous and fail.
  test.each<[string, number[]]>([
    ['How many surahs', [SURAHS.length]],
    ['How many juz', [Q.juz.length]],
    ['How many hizbs', [RUB.length / 4]],
    ['ayat are there in Surah Al-Fatihah', [ayatOf(1).length]],
    ['ayat are there in Surah Al-Baqarah', [ayatOf(2).length]],
    ['the place of Surah Al-Baqarah', [SURA_EN.indexOf('Al-Baqarah') + 1]],
    ['number of Ayat al-Kursi', holding('وسع كرسيه').map(({ ayah }) => ayah)],
    ['number of the ayah of debt', holding('تداينتم بدين').map(({ ayah }) => ayah)],
    ['no compulsion', holding('لا إكراه في الدين').map(({ ayah }) => ayah)],
    ['does Surah Al-Baqarah end', [juzOf(ayatOf(2).at(-1)!)]],
  ])('the number: %s', (words, numbers) => {
    // The whole option is compared, so the right answer must be the bare number in Latin digits,
    // without a unit.
    expect(asked(words).ar[1][0]).toBe(String(only(numbers)))
  })

  test('the longest ayah', () => {
    // Compares the objects themselves, which works because both helpers return entries of AYAT and
    // not copies.
    expect(most(AYAT, ({ text }) => text.length)).toBe(only(holding('تداينتم بدين')))
    expect(asked('The longest ayah').en[1][0]).toBe('Debt')
  })

  test('the prophet named most often', () => {
    const [, names] = asked('named most often').ar
    // The names are reversed so that the right one comes last. As a tie goes to the earlier name,
    // it wins only by standing in strictly more ayat than each of the others.
    expect(most(names.toReversed(), name => holding(name).length)).toBe(names[0])
  })

  // Other surahs, such as As-Sajdah and Al-Fajr, have thirty ayat as well, so the question has one
  // answer only among the options it offers. None of those may be added as a wrong option.
  test('of the surahs offered, only the right one has thirty ayat', () => {
    const [, names] = asked('surah of thirty ayat').en
    expect(names.filter(name => ayatOf(SURA_EN.indexOf(name) + 1).length === 30)).toEqual([names[0]])
  })

  // The place stands both as a number, checked against the list of surahs, and as a word, sought
  // in the fact shown after the answer. The two must be changed together.
  test.each([
    ['named after the bee', 'An-Nahl', 16, 'sixteenth'],
    ['named after Luqman', 'Luqman', 31, 'thirty-first'],
  ])('the place of the surah %s', (words, name, place, ordinal) => {
    expect(SURA_EN[place - 1]).toBe(name)
    expect(only(TRUTH_ROWS.filter(row => row.en[0].includes(words))).en[1]).toContain(ordinal)
  })
})
