/** What the app's search finds among all that it knows, and in which order. */
import { apart, fold, heard, slips, tight, words } from '../runtime/fold'
import { bareName } from '../runtime/names'
import type { Findable } from '../runtime/sections'
import { EN } from '../runtime/translation/lang'
import { DOT } from '../runtime/translation/tables'
import { enTx, tl } from '../runtime/translation/translate'
import { forms, stem, telling } from './stems'

export type Entry = Findable & {
  /** its titles, Arabic and as the reader sees them: bare, as they sound, and by their telling stems */
  names: string[]
  sounds: string[]
  says: string[][]
  /** all its text, folded, to find a phrase in */
  key: string
}

/** What a word counts: in a title or among the search words, and in the text. */
const [NAMING, TEXT] = [10, 3]

/** By its place among the entries, what a word counts there. */
type Places = Map<number, number>

/** Entries that came together, and the words that they are found by, also in their order. */
export type Part = {
  entries: Entry[]
  found: Map<string, Places>
  order: string[]
  /** those that name something, by how they sound */
  heard: Map<string, string[]>
}

const plain = (text: string) => text.replace(/<[^>]*>/g, '')

function gathered<T>(all: T[], by: (one: T) => string) {
  const groups = new Map<string, T[]>()
  for (const one of all) {
    const group = groups.get(by(one))
    if (group) group.push(one)
    else groups.set(by(one), [one])
  }
  return groups
}

/** In Arabic, in English and as the reader sees it. */
const inAll = (title: string) => (EN ? [...new Set([title, enTx(title), tl(title)])] : [title])

/** Outside Arabic an entry is also found by what the reader sees of it, and by its English. */
export function partOf(found: Findable[]): Part {
  const byWord: Part['found'] = new Map()
  const entries = found.map((source, i): Entry => {
    const text = plain(source.text ?? '')
    const titles = [source.title, ...(source.also ?? [])].flatMap(inAll)
    const shown = EN ? tl(text) : text
    const add = (from: string, counts: number) => {
      for (const word of words(from))
        for (const form of forms(word)) {
          const places = byWord.get(form) ?? new Map<number, number>()
          if (!places.size) byWord.set(form, places)
          places.set(i, Math.max(counts, places.get(i) ?? 0))
        }
    }
    for (const title of titles) add(title, source.within ? TEXT : NAMING)
    add(source.words ?? '', source.within ? TEXT : NAMING)
    add(text, TEXT)
    if (EN) add(shown, TEXT)
    // "Ar-Rahman · The Most Merciful" is called by either
    const called = source.within ? [] : titles.flatMap(title => [title, ...title.split(DOT)])
    const names = [...new Set(called.flatMap(name => [bareName(name), tight(name)]))]
    return {
      ...source,
      text: shown,
      names,
      sounds: names.map(heard),
      says: called.map(name => telling(name).core.map(stem)),
      key: fold([...titles, text, shown, source.words ?? ''].join(' ')),
    }
  })
  const order = [...byWord.keys()].sort()
  const naming = order.filter(word => word.length > 3 && Math.max(...byWord.get(word)!.values()) === NAMING)
  return { entries, found: byWord, order, heard: gathered(naming, heard) }
}

type Found = Map<Entry, number>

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

/** The least that a word's beginning has to have to stand for it. */
const rootOf = (word: string) => (/[a-z]/.test(word) ? 4 : 3)

/** The entries that have a word in one of its forms, one that begins so, or one that it begins with. */
function having(parts: Part[], typed: string): Found {
  const score: Found = new Map()
  const sound = heard(typed)
  for (const { entries, found, order, heard: sounds } of parts) {
    const add = (word: string, worth: number) => {
      for (const [i, counts] of found.get(word) ?? [])
        score.set(entries[i], Math.max(worth * counts, score.get(entries[i]) ?? 0))
    }
    const ways = forms(typed)
    for (const way of ways) add(way, 1)
    for (const word of sounds.get(sound) ?? []) add(word, 0.9)
    for (const way of ways.slice(0, 2)) {
      for (let i = placeOf(order, way); order[i]?.startsWith(way); i++) add(order[i], 0.8)
      for (let length = rootOf(way); length < way.length; length++) add(way.slice(0, length), 0.7)
    }
  }
  return score
}

/** A word that stands nowhere is taken for the nearest that names something. */
function nearly(parts: Part[], typed: string): Found {
  const sound = heard(typed)
  let least = slips(sound.length)
  let nearest = new Set<string>()
  for (const [other, written] of parts.flatMap(part => [...part.heard])) {
    if (Math.abs(other.length - sound.length) > least) continue
    const distance = apart(sound, other)
    if (distance > least) continue
    if (distance < least) nearest = new Set()
    least = distance
    for (const word of written) nearest.add(word)
  }
  const score: Found = new Map()
  for (const { entries, found } of parts)
    for (const word of nearest)
      for (const [i, counts] of found.get(word) ?? [])
        score.set(entries[i], Math.max(0.8 * counts, score.get(entries[i]) ?? 0))
  return score
}

/** What an entry has to be called for the words to name it: just that, or that to begin with. */
const [NAMED, SAYS, OPENS] = [1000, 900, 500]

function naming(typed: string) {
  const [whole, bare] = [tight(typed), bareName(typed)]
  const sound = heard(bare)
  const core = telling(typed).core.map(stem)
  return ({ names, sounds, says }: Entry) => {
    if (names.includes(bare)) return NAMED
    if (sound.length > 2 && sounds.includes(sound)) return SAYS + 1
    if (says.some(title => title.length === core.length && core.every(word => title.includes(word))))
      return SAYS
    return names.some(name => name.startsWith(bare) || name.startsWith(whole)) ? OPENS : 0
  }
}

/** The least share of what the best entry has, in words or in worth, that another must have. */
const SHARE = 0.7

type Hit = { entry: Entry; named: number; worth: number }

/** Where a hit leads. */
const pageOf = ({ entry: { view, arg } }: Hit) => `${view} ${arg}`

/** All that answers; what answers alike keeps its order. */
function hitsFor(parts: Part[], typed: string): Hit[] {
  const all = parts.flatMap(({ entries }) => entries)
  const { core, kind } = telling(typed)
  const phrase = fold(typed).trim()
  const worth: Found = new Map()
  const words: Found = new Map()
  for (const word of core) {
    let found = having(parts, word)
    if (!found.size) found = nearly(parts, word)
    // what is rare tells more
    const weight = Math.log(1 + all.length / found.size)
    for (const [entry, counts] of found) {
      worth.set(entry, (worth.get(entry) ?? 0) + weight * counts)
      words.set(entry, (words.get(entry) ?? 0) + weight)
    }
  }
  for (const word of kind)
    for (const [entry, counts] of having(parts, word))
      if (worth.has(entry)) worth.set(entry, worth.get(entry)! + counts / 4)
  const [mostWords, mostWorth] = [words, worth].map(of => Math.max(0, ...of.values()) * SHARE)
  const name = naming(typed)
  const hits = all.flatMap(entry => {
    const hit = { entry, named: name(entry), worth: worth.get(entry) ?? 0 }
    const answers = hit.worth && (words.get(entry)! >= mostWords || hit.worth >= mostWorth)
    return hit.named || answers || entry.key.includes(phrase) ? [hit] : []
  })
  // its texts lead to the same page
  const pages = new Set(hits.filter(({ named }) => named > OPENS).map(pageOf))
  const once = new Map(
    hits.map(hit => [`${pageOf(hit)} ${hit.entry.title} ${hit.entry.text?.slice(0, 40)}`, hit]),
  )
  return [...once.values()].filter(hit => !(hit.entry.within && pages.has(pageOf(hit))))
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
