/** What the app's search finds among all that it knows, and in which order. */
import { apart, heard, phraseOf, slips, tight, words } from '../../runtime/fold'
import { bareName } from '../../runtime/names'
import type { Findable } from '../../runtime/sections'
import { soughtBy } from '../../runtime/sought'
import { EN } from '../../runtime/translation/lang'
import { DOT } from '../../runtime/translation/tables'
import { enTx, tl } from '../../runtime/translation/translate'
import { forms, joins, stem, telling } from './stems'

export type Entry = Findable & {
  /** its titles, Arabic and as the reader sees them: bare, as they sound, and by their telling stems */
  names: string[]
  sounds: string[]
  says: string[][]
  /** all its text, folded, to find a phrase in; so is what of it is recited */
  key: string
  recited: string[]
}

/** What a word counts: in a title or among the search words, in the occasion of a text, and in the text. */
const [NAMING, OCCASION, TEXT] = [10, 8, 3]

/** The places of the entries that have a word, each followed by what the word counts there. */
type Places = number[]

/** Entries that came together, and the words that they are found by, also in their order. */
export type Part = {
  entries: Entry[]
  places: Map<string, Places>
  order: string[]
  /** those that name something, by how they sound */
  heard: Map<string, string[]>
}

/** A text as the page will hold it, cut at its tags. */
const pieces = (text: string) =>
  text
    .split(/<[^>]*>/)
    .map(piece => piece.trim())
    .filter(Boolean)

function gathered<T>(all: T[], by: (one: T) => string) {
  const groups = new Map<string, T[]>()
  for (const one of all) {
    const group = groups.get(by(one))
    if (group) group.push(one)
    else groups.set(by(one), [one])
  }
  return groups
}

/** A title in Arabic, in English and as the reader sees it. */
const inAll = (title: string) => (EN ? [...new Set([title, enTx(title), tl(title)])] : [title])

export const newPart = (): Part => ({ entries: [], places: new Map(), order: [], heard: new Map() })

/**
 * Reads further entries into a part, which is then to be put in order. Outside Arabic an entry is also found by what
 * the reader sees of it, and by its English.
 */
export function readInto({ entries, places }: Part, found: Findable[]) {
  for (const source of found) {
    const i = entries.length
    const said = pieces(source.text ?? '')
    const text = said.join(' ')
    const known = soughtBy(source.thing)
    const { words: more = '', recited = [] } = source
    const titles = [source.title, ...(source.also ?? [])].flatMap(inAll)
    const shown = EN ? said.map(tl).join(' ') : text
    const add = (from: string, counts: number) => {
      for (const word of words(from))
        for (const form of forms(word)) {
          const others = places.get(form)
          if (!others) places.set(form, [i, counts])
          // what names comes before the text
          else if (others.at(-2) !== i) others.push(i, counts)
        }
    }
    for (const title of titles) add(title, source.within ? TEXT : NAMING)
    add(known.words, source.within ? OCCASION : NAMING)
    add(more, source.within ? TEXT : NAMING)
    add(recited.join(' '), TEXT)
    for (const when of inAll(source.when ?? '')) add(when, OCCASION)
    add(text, TEXT)
    if (EN) add(shown, TEXT)
    // "Ar-Rahman · The Most Merciful" is called by either
    const called = source.within ? [] : titles.flatMap(title => [title, ...title.split(DOT)])
    const names = [...new Set([...called, ...known.also].flatMap(name => [bareName(name), tight(name)]))]
    entries.push({
      ...source,
      text: shown,
      names,
      sounds: names.map(heard),
      says: [...called.map(name => telling(name)), ...known.also.map(phrase => telling(phrase, joins))].map(
        ({ core }) => core.map(stem),
      ),
      key: phraseOf([...titles, text, shown, known.words, more, ...recited].join(' ')),
      recited: recited.map(phraseOf),
    })
  }
}

export function putInOrder(part: Part) {
  part.order = [...part.places.keys()].sort()
  const names = (word: string) =>
    word.length > (word < '\u0250' ? 3 : 2) &&
    part.places.get(word)!.some((counts, i) => i % 2 && counts > TEXT)
  part.heard = gathered(part.order.filter(names), heard)
  return part
}

export function partOf(found: Findable[]) {
  const part = newPart()
  readInto(part, found)
  return putInOrder(part)
}

/** The place in the order at which a word stands or would stand. */
function placeOf(order: string[], word: string) {
  let [from, to] = [0, order.length]
  while (from < to) {
    const middle = (from + to) >> 1
    if (order[middle] < word) from = middle + 1
    else to = middle
  }
  return from
}

/** So many letters of a word's beginning are enough to find it. Bengali writes all of "Fajr" with three. */
const rootOf = (word: string) => (word < '\u0900' ? 4 : 3)

/** What words count in each entry, all parts in a row. */
function tally(parts: Part[]) {
  const worth = new Float64Array(parts.reduce((sum, { entries }) => sum + entries.length, 0))
  const add = (places: Places = [], share: number, from: number) => {
    for (let p = 0; p < places.length; p += 2)
      worth[from + places[p]] = Math.max(worth[from + places[p]], share * places[p + 1])
  }
  return { worth, add }
}

/**
 * Finds a word in one of its forms, or one that begins so; where none of them names anything, also one that it begins
 * with. `spread` is how many entries have the word itself, if any has.
 */
function having(parts: Part[], typed: string) {
  const { worth, add } = tally(parts)
  const [sound, ways] = [heard(typed), forms(typed)]
  // two letters that are a word begin no other: Turkish "iş" (data-ar)
  const isShort = (way: string) => way.length < 3 && parts.some(({ places }) => places.has(way))
  const begun = ways.slice(0, 2).filter(way => !isShort(way))
  const inEach = (look: (part: Part, from: number) => void) => {
    let from = 0
    for (const part of parts) {
      look(part, from)
      from += part.entries.length
    }
  }
  const met = () => worth.filter(Boolean).length
  inEach(({ places }, from) => {
    for (const way of ways) add(places.get(way), 1, from)
  })
  const itself = met()
  inEach(({ entries, places, order }, from) => {
    // all entries of a part are of one kind
    if (itself && typed.length < 4 && entries[0]?.whole) return
    for (const way of begun)
      for (let i = placeOf(order, way); order[i]?.startsWith(way); i++) add(places.get(order[i]), 0.8, from)
  })
  const named = worth.some(counts => counts > TEXT)
  // what names a thing in one part stands in the texts of another
  const alike = new Set(parts.flatMap(part => part.heard.get(sound) ?? []))
  inEach(({ places }, from) => {
    for (const word of alike) add(places.get(word), 0.9, from)
    if (named) return
    for (const way of ways.slice(0, 2))
      for (let length = rootOf(way); length < way.length; length++)
        add(places.get(way.slice(0, length)), 0.7, from)
  })
  return { found: worth, spread: itself || met() }
}

/** A word that stands nowhere is taken for the nearest that names something, and begins alike: hands slip later. */
function nearly(parts: Part[], typed: string) {
  const sound = heard(typed)
  let least = slips(sound.length)
  let nearest: string[] = []
  for (const part of parts)
    for (const [other, written] of part.heard) {
      if (other[0] !== sound[0] || Math.abs(other.length - sound.length) > least) continue
      const distance = apart(sound, other)
      if (distance > least) continue
      nearest = distance < least ? written : [...nearest, ...written]
      least = distance
    }
  const { worth, add } = tally(parts)
  let from = 0
  for (const { entries, places } of parts) {
    for (const word of nearest) add(places.get(word), 0.8, from)
    from += entries.length
  }
  return { found: worth, spread: worth.filter(Boolean).length }
}

/** How much a word tells that was guessed, or that only stands in texts, beside those that name something. */
const [GUESSED, TOLD] = [0.4, 0.5]

function has(parts: Part[], word: string) {
  const known = having(parts, word)
  if (!known.spread) return { ...nearly(parts, word), sure: GUESSED }
  return { ...known, sure: known.found.some(counts => counts > TEXT) ? 1 : TOLD }
}

/**
 * What an entry has to be called for the words to name it: just that, with its article or without, or that to begin
 * with.
 */
const [EXACT, NAMED, SAYS, OPENS] = [1200, 1000, 900, 500]

function naming(typed: string) {
  const [whole, bare] = [tight(typed), bareName(typed)]
  const sound = heard(bare)
  const { core: said, pages } = telling(typed)
  const core = said.map(stem)
  return ({ view, names, sounds, says }: Entry) => {
    if (names.includes(whole)) return EXACT
    // "Surah Friday" is no name of the day
    if (pages.includes('mushaf') && view !== 'mushaf') return 0
    if (names.includes(bare)) return NAMED
    if (sound.length > 2 && sounds.includes(sound)) return SAYS + 1
    if (says.some(title => title.length === core.length && core.every(word => title.includes(word))))
      return SAYS
    return names.some(name => name.startsWith(bare) || name.startsWith(whole)) ? OPENS : 0
  }
}

/** The least share of what the best entry has, in words or in worth, that another must have. */
const SHARE = 0.7

/** How much more an entry is worth that is of the kind which was named, or whose title of several words was said. */
const [KIN, AMONG] = [2, 2]

type Hit = { entry: Entry; named: number; worth: number }

const pageOf = ({ entry: { view, arg } }: Hit) => `${view} ${arg}`

/** All that answers; what answers alike keeps its order. */
function hitsFor(parts: Part[], typed: string): Hit[] {
  const all = parts.flatMap(({ entries }) => entries)
  const { core, kind, pages: ofKind } = telling(typed)
  const asked = core.map(word => has(parts, word))
  // "prayer tme", "prayer in a spaceship": where what tells names nothing, its kind is all that is left
  if (!asked.some(({ spread, sure }) => spread && sure > TOLD))
    asked.push(...kind.map(word => has(parts, word)))
  const phrase = phraseOf(typed)
  const worth = new Float64Array(all.length)
  const covered = new Float64Array(all.length)
  for (const { found, spread, sure } of asked) {
    // what is rare tells more
    const weight = sure * Math.log(1 + all.length / spread)
    found.forEach((counts, i) => {
      if (!counts) return
      worth[i] += weight * counts
      covered[i] += weight
    })
  }
  // who types words as they stand means that text, if they begin what is recited, or three of them tell
  const holds = all.map(entry => !!phrase && entry.key.includes(phrase))
  if (phrase.includes(' ')) {
    const weight = Math.log(1 + all.length / holds.filter(Boolean).length)
    holds.forEach((held, i) => {
      const isMeant = core.length > 2 || all[i].recited.some(text => text.startsWith(phrase))
      if (held) worth[i] += weight * (isMeant ? NAMING : TEXT)
    })
  }
  for (const word of kind)
    having(parts, word).found.forEach((counts, i) => {
      if (worth[i]) worth[i] += counts / 4
    })
  // how many words of a title were said among the rest, if all were: "is my prayer valid if I forgot a rakah"
  const stems = core.map(stem)
  const among = all.map(({ says }) =>
    Math.max(0, ...says.map(title => (title.every(word => stems.includes(word)) ? title.length : 0))),
  )
  all.forEach(({ view }, i) => {
    if (ofKind.includes(view)) worth[i] *= KIN
    if (among[i] > 1) worth[i] = AMONG * Math.max(worth[i], NAMING * among[i])
  })
  const enough = [covered, worth].map(of => of.reduce((a, b) => Math.max(a, b), 0) * SHARE)
  const name = naming(typed)
  const hits = all.flatMap((entry, i) => {
    const hit = { entry, named: name(entry), worth: worth[i] }
    const answers = hit.worth && (among[i] || covered[i] >= enough[0] || hit.worth >= enough[1])
    const begins = !entry.whole && (hit.named || holds[i])
    return hit.named > OPENS || answers || begins ? [hit] : []
  })
  // a page that is named itself stands for the texts on it
  const pages = new Set(hits.filter(({ named }) => named > OPENS).map(pageOf))
  const once = new Map(
    hits.map(hit => [`${pageOf(hit)} ${hit.entry.title} ${hit.entry.text?.slice(0, 40)}`, hit]),
  )
  return [...once.values()].filter(hit => hit.named || !(hit.entry.within && pages.has(pageOf(hit))))
}

/** What answers, under its headings, the best first in both. A title that only begins so moves no heading. */
export function seek(parts: Part[], typed: string): Map<string, Entry[]> {
  const groups = gathered(hitsFor(parts, typed), ({ entry }) => entry.group)
  const best = (hits: Hit[]) =>
    Math.max(...hits.map(({ named, worth }) => worth + (named > OPENS ? named : 0)))
  const order = [...groups].map(([group, hits]) => ({ group, hits, best: best(hits) }))
  return new Map(
    order
      .sort((a, b) => b.best - a.best)
      .map(({ group, hits }) => [
        group,
        hits.sort((a, b) => b.named + b.worth - a.named - a.worth).map(({ entry }) => entry),
      ]),
  )
}
