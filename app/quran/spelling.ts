/** One word of the Quran is written in several ways: as the Mushaf has it, and as people type it. */
import { fold, plainLetters } from '../runtime/fold'
import { norm } from '../runtime/text'

export const SMALL_ALEF = '\u0670'

/**
 * Without what comes along when an ayah is copied: its place, pause marks, its number, the signs of other fonts, and
 * all that a text sets around it.
 */
const bare = (text: string) =>
  plainLetters(text)
    .replace(/[[(][^[\]()]*[\d٠-٩][\])]/g, '')
    .replace(/[\u064B-\u065F\u06D6-\u06ED\u0640\u08F0-\u08F3\u200C-\u200F٠-٩]/g, '')
    .replace(/[^\p{L}\p{N}\u0670]+/gu, ' ')
    .trim()

/** The query as the everyday text is folded. */
export const folded = (typed: string) => fold(bare(typed))

/**
 * The Mushaf's letters, folded, with the small alef that tells كِتَٰب from كُتِبَ (data-ar).
 * It has the same words as the everyday text, one for one.
 */
export const printed = (text: string) =>
  norm(bare(text).replaceAll(SMALL_ALEF, '\0'))
    .replaceAll('\0', SMALL_ALEF)
    .replace(/ه\u0670(?=انتم)/g, '$& ')

/** Other common spellings, and what our everyday text has for each, before hamza is folded (data-ar). */
const RESPELT: [RegExp, string][] = [
  [/سموات/g, 'سماوات'],
  [/(?<=(?:^| |[وبل])ش)ي?ئ(?= |$)/g, 'يء'],
  [/[ءئ]و/g, 'ؤو'],
  [/داوود/g, 'داود'],
  [/(?<=(?:^| )[أا]و) (?=لا|لم|لو|ليس|من|كلما|عجب|[أا]من|[آا]با)/g, ''],
  [/ها(?=[أا]نتم)/g, 'ها '],
  [/(?<=(?:^| )و?يحي|حسرت)ا(?= |$)/g, 'ى'],
  [/(?<=(?:^| )واد)ي(?= |$)/g, ''],
  [/(?<=^| )أإن(?= |$)/g, 'أئن'],
  [/(?<=و[أا])ن ل(?=و استقاموا)/g, 'ل'],
  [/يا ?[اأ]بن [أا]م(?= لا)/g, 'يبنؤم'],
  [/(?<=ا)ؤو/g, 'ءو'],
]

/** The folded query, and its other everyday spelling where it has one. */
export function spellings(typed: string) {
  const other = RESPELT.reduce((text, [from, to]) => text.replace(from, to), bare(typed))
  return [...new Set([folded(typed), fold(other)])]
}

/** People type the calling يا as a word of its own (data-ar); the Mushaf joins it to the next. */
export const joinYa = (typed: string) => bare(typed).replace(/(?<=(?:^| )و?يا) /g, '')
