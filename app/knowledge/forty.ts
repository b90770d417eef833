/** The forty hadith: their file, and what of one goes on a picture. */
import { loadList } from '../runtime/load'
import { LANG, type Lang } from '../runtime/translation/lang'

type ByLanguage<T> = Partial<Record<Lang, T>>

/** A record of `velmor.json`. */
export type Hadith = {
  n: number
  /** heading */
  h: ByLanguage<string>
  /** narrator, text and source, in Arabic */
  rawi: string
  ar: string
  src: string
  /** meaning, explanation and lessons */
  tr: ByLanguage<string>
  sh: ByLanguage<string>
  b: ByLanguage<string[]>
}

/** The collection, once it has been read. */
export let velmorList: Hadith[] | undefined

/** Reads the collection; one that can't be had is asked for again the next time. */
export const velmorLoad = async () => (velmorList ??= (await loadList<Hadith>('velmor.json')) ?? undefined)

/** A field in the reader's language, else in English, else in Arabic. */
export const worded = <T>(field: ByLanguage<T> | undefined) => field?.[LANG] ?? field?.en ?? field?.ar

const LONGEST = 420

/** The end of a saying, of a sentence, of a clause: a cut after any word can leave a negation without its exception. */
const ENDS = [/^.+»/s, /^.+(?=[.؟] )/s, /^.+(?=[،؛])/s, /^.+(?= )/s]

function shortened(text: string) {
  const fits = text.slice(0, LONGEST + 1)
  return `${ENDS.flatMap(end => end.exec(fits) ?? [])[0]}…`
}

/** A hadith without the narrator's words before its first saying. Where they tell that Allah speaks, they stay. */
const saidIn = (told: string) => (/^[^«]*تَبَارَكَ/.test(told) ? told : told.replace(/^[^«]*(?=«)/, ''))

/** The text for a picture, in guillemets. Of one that is too long the sayings come first, and show that they go on. */
export function sharedText(arabic: string) {
  const told = arabic.replace(/^[^«"]*?(?:قال|يقول)[^:]*:\s*/, '')
  const fitting = told.length > LONGEST ? saidIn(told) : told
  const text = fitting.length > LONGEST ? shortened(fitting) : fitting
  if (!told.includes('«')) return `«${text}»`
  return text.lastIndexOf('«') > text.lastIndexOf('»') ? `${text}»` : text
}
