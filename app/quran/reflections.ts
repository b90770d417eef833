/** The list of verses to reflect on, and which of them is today's. */
import { now, yearDay } from '../runtime/days'
import { loadList } from '../runtime/load'
import { LANG, type Lang } from '../runtime/translation/lang'

export type Run = [surah: number, first: number, last?: number]
export type Texts = Partial<Record<Lang, string>>
/** The ayat, the reflection, a question for the reader, and a step to take. */
export type Reflection = { a: Run; r?: Texts; q?: Texts; s?: Texts }

export const inLanguage = (texts?: Texts) => texts?.[LANG] || texts?.en || texts?.ar || ''

/** Today's place in a list of this length: the same on every device, one further at local midnight. */
const dayIndex = (length: number, date = now()) => (yearDay(date) + 1 + date.getFullYear() * 366) % length

let reflections: Reflection[] = []

/** Loads the list, and tells whether it is there. */
export async function loadReflections() {
  reflections = (await loadList<Reflection>('tadabbur.json')) ?? []
  return reflections.length > 0
}

/** Today's verse to reflect on; nothing until the list has come. */
export const todaysReflection = (): Reflection | undefined => reflections[dayIndex(reflections.length)]
