/** What people search by, in Arabic, in English and in the reader's language: `layers/<lang>/search.json`. */
import type { Lang } from './translation/lang'
import type { Texts } from './translation/tables'

export const SOUGHT: Partial<Record<Lang, Texts>> = {}

/** What a thing is found by beside its title. Behind each "|" stands a phrase that says it as a title would. */
export function soughtBy(thing = ''): { words: string; also: string[] } {
  const all = Object.values(SOUGHT).map(table => (table[thing] ?? '').split(' | '))
  return { words: all.map(([words]) => words).join(' '), also: all.flatMap(([, ...phrases]) => phrases) }
}
