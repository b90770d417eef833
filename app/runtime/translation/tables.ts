/** What the page's texts are translated with. Filled once, before anything is drawn. */
import type { Lang } from './lang'
import { type Line, type LineRow, makeLines } from './rules'

/** A text and its translation: Arabic to English, or English to a further language. */
export type Texts = Record<string, string>

const empty = (): Texts => Object.create(null)

export const EN_D = empty()
/** English lines tried before a text is cut into its parts, and after. */
export let EN_R0: Line[] = []
export let EN_R: Line[] = []

/** The further languages, over the English. */
export const L2D: Partial<Record<Lang, Texts>> = {}
export const L2R: Partial<Record<Lang, Line[]>> = {}
export const AMOUNTS: Partial<Record<Lang, Texts>> = {}

export function setEnglish(texts: Texts[], whole: LineRow[], lines: LineRow[]) {
  Object.assign(EN_D, ...texts)
  EN_R0 = makeLines(whole)
  EN_R = makeLines(lines)
}

export function setTables(lang: Lang, texts: Texts[], lines: LineRow[], amounts: Texts) {
  L2D[lang] = Object.assign(empty(), ...texts)
  L2R[lang] = makeLines(lines)
  AMOUNTS[lang] = amounts
}

/** For names that stand in a data file and not in the tables. */
export const addEnglish = (texts: Texts) => Object.assign(EN_D, texts)
