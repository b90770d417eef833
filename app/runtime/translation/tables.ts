/** What the page's texts are translated with. A table is there before its texts are drawn. */
import { nk } from '../text'
import type { Lang } from './lang'
import { type Line, type LineRow, makeLines } from './rules'

/** A text and its translation: Arabic to English, or English to a further language. */
export type Texts = Record<string, string>

/** What stands between the parts of a text, which are translated one by one. */
export const DOT = ' · '

const empty = (): Texts => Object.create(null)

/** The English dictionary, by the Arabic text. */
export const EN_D = empty()
/** English lines tried before a text is cut into its parts, and after. */
export let EN_R0: Line[] = []
/** The English lines that are tried after the cut. */
export let EN_R: Line[] = []

/** English meanings of what is recited, by its opening words. */
export let EN_M: [opening: string, meaning: string][] = []
/** English meanings of recited passages, by "2:255" or "s112", until the published translation is there. */
export let EN_QM: Record<string, string | undefined> = {}

/**
 * What is recited in the reader's own letters, by its folded text or "1:7"; nothing where the page's script is Arabic.
 */
export let ALOUD: Record<string, Partial<Record<Lang, string>> | undefined> = {}

/** The further languages, over the English. */
export const L2D: Partial<Record<Lang, Texts>> = {}
/** Each further language's lines that hold a " · " themselves, tried before a text is cut there. */
export const L2R0: Partial<Record<Lang, Line[]>> = {}
/** Each further language's other lines: texts with a part that changes. */
export const L2R: Partial<Record<Lang, Line[]>> = {}
export const AMOUNTS: Partial<Record<Lang, Texts>> = {}

/** Tables come with the start, and after the first view. */
export function addTable(lang: Lang, ...texts: Texts[]) {
  Object.assign(lang === 'en' ? EN_D : (L2D[lang] ??= empty()), ...texts)
}

export type Rules = { whole?: LineRow[]; lines?: LineRow[] }

export function addEnglishLines({ whole = [], lines = [] }: Rules) {
  EN_R0 = makeLines(whole, EN_R0)
  EN_R = makeLines(lines, EN_R)
}

export function addLines(lang: Lang, rows: LineRow[]) {
  const whole = rows.filter(([key]) => key.includes(DOT))
  const lines = rows.filter(row => !whole.includes(row))
  L2R0[lang] = makeLines(whole, L2R0[lang])
  L2R[lang] = makeLines(lines, L2R[lang])
}

export function setMeanings(texts: typeof EN_M, passages: typeof EN_QM, letters: typeof ALOUD = {}) {
  EN_M = texts.map(([opening, meaning]) => [nk(opening), meaning])
  EN_QM = passages
  ALOUD = letters
}
