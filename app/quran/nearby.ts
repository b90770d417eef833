/**
 * Finds a passage as people remember it: over an ayah's end, with a word left out, with one letter or particle too many
 * or too few. For want of any ayah that holds the very words.
 */

/** 1 the word itself · 2 a word that begins with it · 3 its letters inside a word · 4 a near spelling */
export type Rank = 1 | 2 | 3 | 4
/**
 * `row` is the ayah's place in `Q.search`; `at` and `length` are what was found in its text, -1 and 0 for no one place.
 * `joined` is a word with a particle before it.
 */
export type Hit = { row: number; rank: Rank; at: number; length: number; joined?: 1 }

/** Every word of the Quran in a row, and where each ayah begins in it. */
type Text = {
  words: string[]
  rows: number[]
  begins: number[]
  places: Map<string, number[]>
  /** what each typed word was taken for: with the next key only the last one is another */
  known: Map<string, Set<string>>
}

export function readText(ayat: string[]): Text {
  const text: Text = { words: [], rows: [], begins: [], places: new Map(), known: new Map() }
  for (const [row, ayah] of ayat.entries()) {
    text.begins.push(text.words.length)
    for (const word of ayah.split(' ')) {
      const places = text.places.get(word)
      if (places) places.push(text.words.length)
      else text.places.set(word, [text.words.length])
      text.words.push(word)
      text.rows.push(row)
    }
  }
  return text
}

/** A word without what people hear but don't all write (data-ar). */
const bones = (word: string) => word.replace(/[اء]/g, '')
const alone = (word: string) => word.replace(/^[وف](?=..)/, '')

/** One letter changed, added or left out, or two in each other's place. */
function slipped(a: string, b: string) {
  if (Math.abs(a.length - b.length) > 1) return false
  let i = 0
  while (i < a.length && a[i] === b[i]) i++
  const [rest, other] = [a.slice(i), b.slice(i)]
  const swapped = rest[0] === other[1] && rest[1] === other[0] && rest.slice(2) === other.slice(2)
  if (a.length === b.length) return swapped || rest.slice(1) === other.slice(1)
  return a.length > b.length ? rest.slice(1) === other : rest === other.slice(1)
}

/** The words of the Quran that may be meant by a typed one. In a short word each letter counts. */
function meant(typed: string, { places, known }: Text) {
  const before = known.get(typed)
  if (before) return before
  const [bare, frame] = [alone(typed), bones(typed)]
  const ways = [...places.keys()].filter(
    word =>
      word === typed ||
      alone(word) === bare ||
      (frame.length > 1 && bones(word) === frame) ||
      (typed.length > 3 && slipped(typed, word)),
  )
  const words = new Set(ways)
  known.set(typed, words)
  return words
}

/** The share of the typed words that a passage must have, in their order. */
const SHARE = 0.7
/** So many words may stand between them that nobody typed. */
const LEFT_OUT = 2
/** The rarest words tell where to look. One of them may be wrong. */
const TELLING = 2

type Found = { first: number; last: number; count: number; exact: number }

/** Takes the typed words one after the other, each at its next place from here on. */
function follow(from: number, typed: string[], ways: Set<string>[], { words }: Text): Found {
  const found: Found = { first: -1, last: -1, count: 0, exact: 0 }
  let at = from
  for (const [i, way] of ways.entries()) {
    const next = [0, 1, LEFT_OUT].find(step => way.has(words[at + step]))
    if (next === undefined) {
      // a word that isn't there may stand for one that is
      if (found.count) at++
      continue
    }
    at += next
    if (!found.count) found.first = at
    found.last = at
    found.count++
    if (words[at] === typed[i]) found.exact++
    at++
  }
  return found
}

/** Wherever a word stands that was typed with a slip. Of several the most common one comes first. */
function slippedHits(typed: string, text: Text): Hit[] {
  const places = [...meant(typed, text)].map(word => text.places.get(word)!)
  const rows = new Map<number, Hit>()
  for (const at of places.sort((a, b) => b.length - a.length).flat())
    if (!rows.has(text.rows[at])) rows.set(text.rows[at], hitOf({ first: at, last: at }, text))
  return [...rows.values()]
}

export function nearbyHits(q: string, text: Text): Hit[] {
  const typed = q.split(' ').filter(Boolean).slice(0, 30)
  if (typed.length < 2) return typed.flatMap(word => slippedHits(word, text))
  const ways = typed.map(word => meant(word, text))
  const placesOf = (way: Set<string>) => [...way].flatMap(word => text.places.get(word)!)
  const anchors = ways
    .map((way, i) => ({ i, places: placesOf(way) }))
    .filter(({ places }) => places.length)
    .sort((a, b) => a.places.length - b.places.length)
    .slice(0, TELLING)
  const best = new Map<number, Found>()
  const least = Math.max(2, Math.ceil(typed.length * SHARE))
  for (const { i, places } of anchors)
    for (const place of places)
      for (let from = Math.max(0, place - i - LEFT_OUT); from <= place - i + 1; from++) {
        const found = follow(from, typed, ways, text)
        const known = best.get(found.first)
        if (found.count >= least && !(known && worth(known) >= worth(found))) best.set(found.first, found)
      }
  const all = [...best.values()].sort((a, b) => worth(b) - worth(a) || a.first - b.first)
  const rows = new Map<number, Hit>()
  for (const found of all) {
    const row = text.rows[found.first]
    if (!rows.has(row)) rows.set(row, hitOf(found, text))
  }
  return [...rows.values()]
}

/** What a find is worth: by how many words it has, how few lie between them, and how many stand as they were typed. */
const worth = ({ first, last, count, exact }: Found) => count * 10 - (last - first + 1 - count) * 2 + exact

/** Marks what stands in the ayah in which the passage begins. */
function hitOf({ first, last }: Pick<Found, 'first' | 'last'>, { words, rows, begins }: Text): Hit {
  const row = rows[first]
  const end = row + 1 < begins.length ? Math.min(last + 1, begins[row + 1]) : last + 1
  const before = words.slice(begins[row], first).join(' ')
  const { length } = words.slice(first, end).join(' ')
  return { row, rank: 4, at: before ? before.length + 1 : 0, length }
}
