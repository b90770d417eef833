/** Finds words in the Quran, typed without vowel marks. */
import { norm } from '../runtime/text'
import { Q } from './model'

/** 1 the word itself · 2 a word that begins with it · 3 its letters inside a word · 4 a near spelling */
export type Rank = 1 | 2 | 3 | 4
/** `row` is the ayah's place in `Q.search`; `at` is where the query stands in its text, -1 for a near spelling. */
export type Hit = { row: number; rank: Rank; at: number }

/** What may stand before a word and leave it the same word (data-ar). */
const PREFIXES = '|و|ف|ب|ل|ك|ال|وال|فال|بال|كال|لل|ولل|وب|ول|فل|فب|وك'

const withoutAlef = (text: string) => text.replace(/[اء]/g, '')
const withoutBlanks = (text: string) => text.replace(/\s+/g, '')
const withoutHamza = (text: string) => text.replace(/ءا|اء/g, 'ا').replace(/ء/g, '')

let folded: string[] | undefined
let loose: { words: string[]; skeleton: string[]; hamza: string[] } | undefined

/** Every ayah, folded once. The everyday spelling has no marks, so each letter keeps its place. */
export const normIdx = () => (folded ??= Q!.search.map(([, , , text]) => norm(text)))

/** Every ayah in the forms that near spellings are compared in. */
export function nearIdx() {
  if (!loose) {
    const words = normIdx().map(withoutAlef)
    loose = { words, skeleton: words.map(withoutBlanks), hamza: normIdx().map(withoutHamza) }
  }
  return loose
}

/** People type the calling يا as a word of its own (data-ar); the Mushaf joins it to the next. */
export const joinYa = (q: string) => q.replace(/(?<=(?:^| )و?يا) /g, '')

/** Every ayah that holds the folded query, in the Mushaf's order. */
export function plainHits(q: string) {
  const hits: Hit[] = []
  normIdx().forEach((text, row) => {
    const at = text.indexOf(q)
    if (at >= 0) hits.push({ row, rank: 3, at })
  })
  return hits
}

/** Tells of a row whether it differs from the query in alef and hamza alone. One word never matches across two. */
function nearTest(q: string, phrase: boolean) {
  const { words, skeleton, hamza } = nearIdx()
  const spelt = q.replace(/وه(?= |$)/g, 'ه')
  const qs = withoutBlanks(withoutAlef(spelt))
  const qa = withoutHamza(spelt)
  const bones = phrase ? skeleton : words
  const byHamza = phrase ? qa.length >= 2 : qa.length >= 3 && qa !== q
  return (row: number) => (qs.length >= 3 && bones[row].includes(qs)) || (byHamza && hamza[row].includes(qa))
}

/** The closest first, and within a rank in the Mushaf's order. */
export function rankedHits(q: string) {
  const phrase = q.includes(' ')
  const near = nearTest(q, phrase)
  const literal = q.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
  const opening = `(?:^| )(?:${phrase ? '' : PREFIXES})${literal}`
  const ways: [Rank, RegExp][] = [[1, new RegExp(`${opening}(?= |$)`)]]
  if (!phrase) ways.push([2, new RegExp(opening)])

  function hitIn(text: string, row: number): Hit | undefined {
    const at = text.indexOf(q)
    if (at < 0) return near(row) ? { row, rank: 4, at } : undefined
    for (const [rank, pattern] of ways) {
      const found = pattern.exec(text)
      if (found) return { row, rank, at: found.index + found[0].length - q.length }
    }
    return { row, rank: 3, at }
  }

  return normIdx()
    .map(hitIn)
    .filter(hit => !!hit)
    .sort((a, b) => a.rank - b.rank)
}

/** The words around a hit: before it, the hit itself, after it. No word of the Quran is cut in two. */
export function snippet({ row, at }: Hit, length: number): [before: string, found: string, after: string] {
  const text = Q!.search[row][3]
  const upTo = (from: number, most: number) =>
    text.length <= from + most
      ? text.slice(from)
      : `${text.slice(from, text.lastIndexOf(' ', from + most))} …`
  if (at < 0) return [upTo(0, 110), '', '']
  const before = at > 40 ? `… ${text.slice(text.indexOf(' ', at - 41) + 1, at)}` : text.slice(0, at)
  return [before, text.slice(at, at + length), upTo(at + length, 60)]
}
