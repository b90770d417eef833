/** How a list is searched by name: of surahs, cities, reciters, prophets. */
import { apart, fold, heard, slips, tight, words } from './fold'

/** Each language's word for "surah", as folded, before the name or behind it (data-ar). */
const SURAH = /^(?:سوره|سورت|sur(?:ah?|at(?:ul?)?|e)|sourate|সুরা)(?=[\s-])|(?<=\s)(?:suresi|surah?|sure)$/g
/** The article, in Arabic and as other letters write it. */
const ARTICLE = /^\s*(?:ال(?=..)|[ae](?:[dlnrstz]|[dst]h|ch|sy)[\s-]|আ[ক-হ][\s-])/

/** "Written, whole, read, in Turkish": what readers put behind a surah's name, to get its text (data-ar). */
const WHOLE =
  /\s(?:مكتوب|كامل)ه?(?=\s|$)|(?:\s(?:oku|turkce|okunusu|arapca|meali|latin|arab|artinya|full|english|bangla|ترجمه|مكمل|বাংলা|উচারন|অর্থসহ|অর্থ))+$/g

/** A name without the word for surah and without its article. */
export const bareName = (name: string) =>
  tight(fold(name).trimEnd().replace(WHOLE, '').trim().replace(SURAH, '').replace(ARTICLE, ''))

/** What an entry of a list is found by. `names` holds each as folded, with its article and without, between blanks. */
export type Key = { names: string; text: string; words?: string[]; sounds?: string[] }

/** Each of `more` finds the entry too, but doesn't name it. */
export const keyOf = (names: string[], ...more: string[]): Key => ({
  names: ` ${[...new Set([...names.map(tight), ...names.map(bareName)])].join(' ')} `,
  text: [...names, ...more].map(tight).join(' '),
  words: names.flatMap(words).filter(word => word.length > 3),
})

/** How well an entry answers, the best first. The last is only spelt nearly so, and nobody is to choose it unseen. */
export const [EXACT, BARE, BEGINS, HOLDS, NEAR, NONE] = [0, 1, 2, 3, 4, 5]

const soundsOf = (key: Key) =>
  (key.sounds ??= [...new Set([...key.names.trim().split(' '), ...(key.words ?? [])].map(heard))])

/** So many names are read within a few milliseconds. */
const AT_ONCE = 500

/** Reads the names while nobody waits, so that whoever mistypes one finds them read. */
export const readAhead = (keys: () => Key[]) =>
  void requestIdleCallback(() => {
    const unread = keys().filter(({ sounds }) => !sounds)
    unread.slice(0, AT_ONCE).map(soundsOf)
    if (unread.length > AT_ONCE) readAhead(keys)
  })

/** The rank of each entry. For want of any that holds the words, those count that hold each, or are spelt nearly so. */
export function ranks(keys: Key[], typed: string): number[] {
  const [whole, bare] = [tight(typed), bareName(typed)]
  if (!whole) return keys.map(() => HOLDS)
  const core = bare || whole
  const [begins, beginsBare] = [` ${whole}`, ` ${core}`]
  const [is, isBare] = [`${begins} `, `${beginsBare} `]
  const found = keys.map(({ names, text }) => {
    if (!text.includes(core)) return NONE
    if (names.includes(is)) return EXACT
    if (names.includes(isBare)) return BARE
    return names.includes(begins) || names.includes(beginsBare) ? BEGINS : HOLDS
  })
  if (found.some(rank => rank < NONE)) return found
  const each = words(typed)
  const apartly = keys.map(({ text }) => (each.every(word => text.includes(word)) ? HOLDS : NONE))
  return apartly.includes(HOLDS) ? apartly : nearest(keys, heard(core))
}

function nearest(keys: Key[], sound: string) {
  let least = slips(sound.length)
  const far = keys.map(key => {
    let distance = Number.POSITIVE_INFINITY
    for (const one of soundsOf(key))
      if (Math.abs(one.length - sound.length) <= least) distance = Math.min(distance, apart(one, sound))
    least = Math.min(least, distance)
    return distance
  })
  return far.map(distance => (distance === least ? NEAR : NONE))
}

/** The best of these ranks. */
export const bestOf = (rank: number[]) => rank.reduce((a, b) => Math.min(a, b), NONE)

/** The number of the only entry that fits. */
export function onlyOne<T>(all: T[], fits: (one: T, i: number) => boolean): number | undefined {
  const first = all.findIndex(fits)
  return first >= 0 && first === all.findLastIndex(fits) ? first : undefined
}

/** Of these ranks the one that Enter takes: the best of those named, or the only one. */
function meantOf(rank: number[]) {
  const best = bestOf(rank)
  return onlyOne(rank, one => one < NEAR && (one === best || best >= BEGINS))
}

/** The entries that answer, the best first, and the one that is meant. */
export function sought<T>(all: T[], keys: Key[], typed: string): { found: T[]; meant?: T } {
  const rank = ranks(keys, typed)
  const order = all.map((_, i) => i).filter(i => rank[i] < NONE)
  const meant = meantOf(rank)
  return {
    found: order.sort((a, b) => rank[a] - rank[b]).map(i => all[i]),
    meant: meant === undefined ? undefined : all[meant],
  }
}
