/**
 * Lines that carry a number, a name or a date: the Arabic with slots, and its English.
 * Slots: [n] digits · [d] digits and points · [x] any text · [one|two] one of these words.
 * In the English, $1 is the first slot as it stands and ⟦1⟧ the first slot translated; where that
 * isn't enough, a function receives the slots. The order of the lines means nothing.
 */
import type { LineRow } from '../../runtime/translation/rules'
import { enSura } from '../../runtime/translation/suras'

/** Tried before a text is cut at its " · ": only for lines that must stay whole. */
export const whole: LineRow[] = [
  // runtime
  // quran
  // prayer
  // listening
  // adhkar
  // memorisation
  // knowledge
  // journey
  // quizzes
  // home
]

export const lines: LineRow[] = [
  // runtime
  ['سورة [x]', name => `Surah ${enSura(name)}`],

  // quran
  ['سورة [x] · الآية [n]', (name, n) => `Surah ${enSura(name)} · Ayah ${n}`],

  // prayer

  // listening

  // adhkar

  // memorisation

  // knowledge

  // journey

  // quizzes

  // home
]
