/** What the duas are made of. */
import type { Entry } from './entry'

/** A vowelled text with its source line, and perhaps meanings of its own. */
export type TextDua = { x: string; r: string; t?: Entry['t'] }

/** Ayah `qa` of surah `qs`. `who` is the prophet who prays it, or two joined by " و". */
export type QuranDua = { qs: number; qa: number; who?: string }

export type Dua = TextDua | QuranDua

/** A dua for a man (`m`) and for a woman (`f`), each with "{n}" once where the name goes. */
export type NamedDua = { m: string; f: string; r: string }
