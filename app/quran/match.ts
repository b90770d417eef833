/** Finds words in the Quran, typed without vowel marks or copied from the Mushaf. */
import { norm } from '../runtime/text'
import { Q } from './model'
import { type Hit, nearbyHits, type Rank, readText } from './nearby'
import { folded, joinYa, printed, SMALL_ALEF, spellings } from './spelling'

/** One way to look for the query in an ayah. */
type Finder = (row: number) => Hit | undefined

/** What may stand before a word and leave it the same word (data-ar). */
const PREFIXES = '|و|ف|ب|ل|ك|ال|وال|فال|بال|كال|لل|ولل|وب|ول|فل|فب|وك'

const withoutAlef = (text: string) => text.replace(/[اء]/g, '')
const withoutBlanks = (text: string) => text.replace(/\s+/g, '')
const withoutHamza = (text: string) => text.replace(/ءا|اء/g, 'ا').replace(/ء/g, '')
const literal = (text: string) => text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')

function once<T>(make: () => T) {
  let made: T | undefined
  return () => (made ??= make())
}

/** Every ayah, folded once. The everyday spelling has no marks, so each letter keeps its place. */
export const normIdx = once(() => Q!.search.map(([, , , text]) => norm(text)))
/** Every ayah in the Mushaf's own letters. */
export const printIdx = once(() => Q!.pages.flat().map(([, , , , text]) => printed(text)))

const wordBones = once(() => normIdx().map(withoutAlef))
const skeletons = once(() => wordBones().map(withoutBlanks))
const hamzaForms = once(() => normIdx().map(withoutHamza))
const wordsInRow = once(() => readText(normIdx()))

/** Folds the text while the first word is being typed, one form in each idle moment. */
export function prepare(
  forms: (() => unknown)[] = [normIdx, printIdx, wordBones, hamzaForms, skeletons, wordsInRow],
) {
  if (!Q || !forms.length) return
  requestIdleCallback(() => {
    forms[0]()
    prepare(forms.slice(1))
  })
}

/** The words with nothing before or behind them. */
const itself = (q: string) => new RegExp(`(?:^| )${literal(q)}(?= |$)`)

export function isWord(typed: string) {
  const word = itself(folded(typed))
  return normIdx().some(text => word.test(text))
}

/** The letters wherever they stand. */
const holding =
  (texts: string[], q: string): Finder =>
  row => {
    const at = texts[row].indexOf(q)
    return at < 0 ? undefined : { row, rank: 3, at, length: q.length }
  }

/** The letters where they are most nearly a word of their own. */
function ranking(texts: string[], q: string): Finder {
  const phrase = q.includes(' ')
  const opening = `(?:^| )(?:${PREFIXES})${literal(q)}`
  const ways: [Rank, RegExp, joined?: 1][] = [[1, itself(q)]]
  if (!phrase) ways.push([1, new RegExp(`${opening}(?= |$)`), 1], [2, new RegExp(opening)])
  const holds = holding(texts, q)
  return row => {
    const hit = holds(row)
    if (!hit) return
    for (const [rank, pattern, joined] of ways) {
      const found = pattern.exec(texts[row])
      if (found) return { ...hit, rank, joined, at: found.index + found[0].length - q.length }
    }
    return hit
  }
}

/** Carries what was found in the Mushaf's letters over to the same words of the everyday text. */
const inEveryday =
  (find: Finder): Finder =>
  row => {
    const hit = find(row)
    if (!hit) return
    const wordsUpTo = (end: number) => printIdx()[row].slice(0, end).split(' ').length
    const words = normIdx()[row].split(' ')
    const end = words.slice(0, wordsUpTo(hit.at + hit.length)).join(' ').length
    const { length } = words.slice(wordsUpTo(hit.at) - 1, wordsUpTo(hit.at + hit.length)).join(' ')
    return { ...hit, at: end - length, length }
  }

/** Whole words of the Mushaf that fit this pattern. */
function asPrinted(pattern: string): Finder {
  const [anywhere, whole] = [new RegExp(pattern), new RegExp(`(?<=^| )${pattern}(?= |$)`)]
  const texts = printIdx()
  return inEveryday(row => {
    const found = anywhere.test(texts[row]) && whole.exec(texts[row])
    return found ? { row, rank: 4, at: found.index, length: found[0].length } : undefined
  })
}

/** An ayah that differs from the query in alef and hamza alone. One word never matches across two. */
function near(q: string): Finder {
  const phrase = q.includes(' ')
  const spelt = q.replace(/وه(?= |$)/g, 'ه')
  const qs = withoutBlanks(withoutAlef(spelt))
  const qa = withoutHamza(spelt)
  const [bones, hamza] = [phrase ? skeletons() : wordBones(), hamzaForms()]
  const byHamza = phrase ? qa.length >= 2 : qa.length >= 3 && qa !== q
  return row =>
    (qs.length >= 3 && bones[row].includes(qs)) || (byHamza && hamza[row].includes(qa))
      ? { row, rank: 4, at: -1, length: 0 }
      : undefined
}

/** All hits in the Mushaf's order. In each ayah the first finder that finds something counts. */
function hitsOf(finders: Finder[]) {
  const hits: Hit[] = []
  for (let row = 0; row < Q!.search.length; row++) {
    let hit: Hit | undefined
    for (const find of finders) hit ??= find(row)
    if (hit) hits.push(hit)
  }
  return hits
}

/** What has a small alef was copied from the Mushaf, and is sought there: without it, it may be another word. */
function copiedHits(typed: string, way: typeof holding) {
  const hits = typed.includes(SMALL_ALEF) ? hitsOf([inEveryday(way(printIdx(), printed(typed)))]) : []
  return hits.length ? hits : undefined
}

const everyday = (typed: string, way: typeof holding) => spellings(typed).map(q => way(normIdx(), q))

/** The Mushaf's letters, typed without their small alefs. */
const looselyPrinted = (q: string) =>
  asPrinted([...q].map(letter => `${literal(letter)}${SMALL_ALEF}?`).join(''))

/**
 * Every ayah that holds the query in one of its spellings; near ones only for want of any. First those with the very
 * words, or يس would be lost among ليس; and each rank in the Mushaf's order.
 */
export function plainHits(typed: string) {
  const copied = copiedHits(typed, holding)
  if (copied) return copied
  const q = folded(joinYa(typed))
  const word = itself(q)
  const hits = hitsOf(everyday(joinYa(typed), holding)).map((hit): Hit => {
    const found = word.exec(normIdx()[hit.row])
    return found ? { ...hit, rank: 1, at: found.index + found[0].length - q.length, length: q.length } : hit
  })
  const byRow = new Map(hits.map(hit => [hit.row, hit]))
  // an everyday word is not taken for another that has lost its small alef
  const known = hits.some(({ rank }) => rank === 1)
  const all = hitsOf([row => byRow.get(row), known ? asPrinted(literal(q)) : looselyPrinted(q)])
  return all.length ? all.sort((a, b) => a.rank - b.rank) : withNearby(hitsOf([near(q)]), q)
}

/**
 * For want of any ayah that holds the phrase, the passages that share most of its words come first. A word is taken for
 * a slip of the hand when it has no near spelling either.
 */
function withNearby(hits: Hit[], q: string) {
  if (hits.length && !q.includes(' ')) return hits
  const nearby = nearbyHits(q, wordsInRow())
  const rows = new Set(nearby.map(({ row }) => row))
  return [...nearby, ...hits.filter(({ row }) => !rows.has(row))]
}

/** The closest first, the very word before one with a particle, and else in the Mushaf's order. */
export function rankedHits(typed: string) {
  const q = folded(typed)
  const hits = copiedHits(typed, ranking) ?? hitsOf([...everyday(typed, ranking), looselyPrinted(q), near(q)])
  const nowhere = ({ at }: Hit) => +(at < 0)
  hits.sort((a, b) => a.rank - b.rank || (a.joined ?? 0) - (b.joined ?? 0) || nowhere(a) - nowhere(b))
  return hits[0]?.rank < 4 ? hits : withNearby(hits, folded(joinYa(typed)))
}

/** The words around a hit: before it, the hit itself, after it. No word of the Quran is cut in two. */
export function snippet({ row, at, length }: Hit): [before: string, found: string, after: string] {
  const text = Q!.search[row][3]
  const upTo = (from: number, most: number) =>
    text.length <= from + most
      ? text.slice(from)
      : `${text.slice(from, text.lastIndexOf(' ', from + most))} …`
  if (at < 0) return [upTo(0, 110), '', '']
  const before = at > 40 ? `… ${text.slice(text.indexOf(' ', at - 41) + 1, at)}` : text.slice(0, at)
  return [before, text.slice(at, at + length), upTo(at + length, 60)]
}
