/** data-ar: what the app's search makes of words: their stems, and which of them tell what is meant. */
import { words } from '../../runtime/fold'
import type { ViewKey } from '../../runtime/keys'
import { SOUGHT, soughtBy } from '../../runtime/sought'
import { LANG } from '../../runtime/translation/lang'

/** Bengali joins "of", "in" and "to" to the word: "of the Hajj" is হজের. */
const CASES = /(?<=..)(?:\u09C7\u09B0|(?<=[\u09BE-\u09C7])র|দের|(?<=...)(?:\u09C7|তে|কে))$/

/**
 * The stem of a folded word. The order of the steps counts. Al-Bukhari keeps his first letter, or every text of his
 * would answer to "istikhara".
 */
export const stem = (word: string) =>
  word
    .replace(/^(?:وال|بال|فال|كال|لل|ال)(?=.{3})/, '')
    .replace(/^(?!بخاري)[وفب](?=.{4})/, '')
    .replace(/(?:ات|ون|ين|ان|ه|ي)$/, '')
    .replace(/^ا(?=.{3})/, '')
    .replace(CASES, '')

const known = new Map<string, string[]>()

/** The forms in which a word meets another: itself, without its article or a joined letter, and its stem. */
export function forms(word: string) {
  let all = known.get(word)
  if (!all) {
    const bare = word.replace(/^(?:[وفبك]?ال|لل)(?=..)/, '')
    const alone = bare.replace(/^[وفبل](?=...)/, '')
    const ways = /[\u0621-\u064A]/.test(word)
      ? [word, bare, alone, stem(word), stem(alone)]
      : [word, word.replace(/(?<=...)s$/, ''), stem(word)]
    const least = /\p{Script=Bengali}/u.test(word) ? 2 : 3
    known.set(word, (all = [...new Set(ways)].filter(way => way.length >= least || way === word)))
  }
  return all
}

let little: { all: Set<string>; typed: Set<string> } | undefined

/**
 * Words that ask or join, and name nothing. What is little in Arabic or English may be a word of the reader's own,
 * where he types it: Turkish "iş" and French "or".
 */
function littleWords() {
  if (!little) {
    const { little: own = '', ...things } = SOUGHT[LANG] ?? {}
    const naming = new Set(words(Object.values(things).join(' ')))
    const all = words(soughtBy('little').words)
    little = { all: new Set(all), typed: new Set([...words(own), ...all.filter(word => !naming.has(word))]) }
  }
  return little
}

const isLittle = (word: string) => littleWords().typed.has(word)
/** Whether a word of our own phrases names nothing: those are in all three languages. */
export const joins = (word: string) => littleWords().all.has(word)

/** Words that say what kind of thing is meant, not which one, and the pages that have such things. */
export const KINDS: Record<string, ViewKey[]> = {
  dua: ['adhkarCat', 'duas', 'forothers'],
  surah: ['mushaf'],
  prophet: ['prophets', 'seerah'],
  hadith: ['velmor', 'hadith'],
  prayer: [],
}

let kinds: Map<string, ViewKey[]> | undefined

function kindOf(word: string) {
  kinds ??= new Map(
    Object.entries(KINDS).flatMap(([kind, pages]) =>
      words(soughtBy(`kind ${kind}`).words)
        .flatMap(forms)
        .map(form => [form, pages]),
    ),
  )
  // an amount or a year names no page by itself
  return /^\d+$/.test(word) ? [] : (kinds.get(word) ?? kinds.get(stem(word)))
}

/** The words that say which one is meant, and those that say only its kind. Where none tells, all of them do. */
export function telling(
  text: string,
  joining = isLittle,
): { core: string[]; kind: string[]; pages: ViewKey[] } {
  const all = words(text)
  const said = all.filter(word => /..|\d/.test(word) && !joining(word))
  const core = said.filter(word => !kindOf(word))
  const pages = said.flatMap(word => kindOf(word) ?? [])
  // a number beside other words is no kind either: by itself it would find a surah
  if (core.length) return { core, kind: said.filter(word => kindOf(word) && !/^\d+$/.test(word)), pages }
  return { core: said.length ? said : all, kind: [], pages }
}
