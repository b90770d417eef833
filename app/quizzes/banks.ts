/** The questions by category, in the reader's language. Every language but Arabic begins from the English. */

import type { Icon } from '../runtime/icons'
import type { Question } from '../runtime/quizbanks'
import { EN } from '../runtime/translation/lang'
import { BAQARAH_ROWS } from './questions/baqarah'
import { IBADAT_ROWS } from './questions/ibadat'
import { PROPHETS_ROWS } from './questions/prophets'
import { QURAN_ROWS } from './questions/quran'
import type { QuestionRow } from './questions/rows'
import { SAHABA_ROWS } from './questions/sahaba'
import { SEERAH_ROWS } from './questions/seerah'
import { PROPHET_QUIZ } from './questions/stories'
import { TAJWEED_ROWS } from './questions/tajweed'
import { TRUTH_ROWS } from './questions/truth'

/** A title and its questions. A hidden category stands neither in the menu's list nor in the general pool. */
type Category = { n: string; l: Question[]; hide?: boolean }

const lang = EN ? 'en' : 'ar'

const category = (ar: string, en: string, rows: QuestionRow[]): Category => ({
  n: EN ? en : ar,
  l: rows.map(row => row[lang]),
})

/** The categories, in the order of every walk over them; `pr0` to `pr23` follow the stories (data-ar). */
export const QUIZ_BANK: Record<string, Category> = {
  quran: category('القرآن', 'The Quran', QURAN_ROWS),
  prophets: category('الأنبياء', 'The Prophets', PROPHETS_ROWS),
  sahaba: category('الصحابة', 'The Companions', SAHABA_ROWS),
  seerah: category('السيرة', 'The Seerah', SEERAH_ROWS),
  ibadat: category('العبادات', 'Worship', IBADAT_ROWS),
  baqarah: { ...category('سورة البقرة', 'Surah Al-Baqarah', BAQARAH_ROWS), hide: true },
  ...Object.fromEntries(PROPHET_QUIZ.map((story, i) => [`pr${i}`, { ...story, hide: true }])),
  tajweed: category('التجويد', 'Tajweed', TAJWEED_ROWS),
}

/** The general pool: the mixed quiz and the one-minute challenge draw from it. */
export const QUIZ_ALL = Object.values(QUIZ_BANK).flatMap(({ l, hide }) => (hide ? [] : l))

/** The statements of "true or false". */
export const TF_BANK = TRUTH_ROWS.map(
  ({ truth, [lang]: [statement, fact] }) => [statement, truth, fact] as const,
)

/** The icon of a category's card, and its tint. */
export const CAT_ICO: Record<string, [icon: Icon, tint: string]> = {
  quran: ['book', ''],
  prophets: ['people', 'sun'],
  seerah: ['scroll', 'rose'],
  sahaba: ['star', 'moon'],
  ibadat: ['mosque', 'leaf'],
  tajweed: ['pen', 'leaf'],
}
