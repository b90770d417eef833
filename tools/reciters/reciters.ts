/** What reciters do: each way to recite a page, with its mistakes if it has any. */
import { below, type Chance, oneOf } from './chance'
import type * as App from './follower'
import type { Word } from './follower'
import { PEOPLE, TELEVISION } from './talk'

/** A spoken word, the silence after it in seconds, and which word of the page ought to be expected then. */
export type Said = { word: string; pause: number; next: number }
/** The page's words `from` to `to` were said amiss or left out; from `said[after]` on the reciter is right again. */
export type Slip = { from: number; to: number; after: number }
export type Recitation = { said: Said[]; slips: Slip[] }

/** `letters` has each word's bare letters, `since` how many words of its ayah come before it. */
type Page = { words: Word[]; letters: string[]; since: number[]; app: typeof App; chance: Chance }
/** What is said before or in place of a word, with which word it goes on, and what of the page was said amiss. */
type Turn = { says: Said[]; goOn: number; amiss?: [from: number, to: number]; breathFirst?: boolean }

const ISTIADHA = 'أعوذ بالله من الشيطان الرجيم'
const BASMALA = 'بسم الله الرحمن الرحيم'
const NAMES = 'عليم حكيم رحيم غفور قدير خبير بصير سميع حليم عزيز حميد شهيد'.split(' ')

const breath = (chance: Chance) => 0.5 + 0.7 * chance()
const endOf = (words: Word[], i: number) => words.findIndex(({ end }, k) => k >= i && end)

/** From the first word to the last, with a breath after each ayah and within the long ones. */
function faultless({ words, chance }: Page): Said[] {
  let sinceBreath = 0
  return words.map(({ w, end }, i) => {
    const rests = end || ++sinceBreath > 9 + below(chance, 5)
    if (rests) sinceBreath = 0
    return { word: w, pause: rests ? breath(chance) : 0, next: i + 1 }
  })
}

/** Words that are said while the page stands at `next`, and a silence. */
const aside = (spoken: string[], next: number, pause = 0): Said[] =>
  spoken.map((word, k) => ({ word, pause: k === spoken.length - 1 ? pause : 0, next }))

const again = ({ letters }: Page, from: number, to: number) => aside(letters.slice(from, to), to)

/** Up to `most` words that fit, well apart and away from the page's ends. */
function places({ words, chance }: Page, most: number, fits: (i: number) => boolean) {
  const open = words.flatMap((_, i) => (i >= 8 && i < words.length - 12 && fits(i) ? i : []))
  const found: number[] = []
  while (open.length && found.length < most) {
    const [i] = open.splice(below(chance, open.length), 1)
    if (found.every(other => Math.abs(other - i) >= 18)) found.push(i)
  }
  return found
}

/** Faultless, but for a turn at some words that fit. A page without any is of no use. */
function turning(page: Page, most: number, fits: (i: number) => boolean, turn: (i: number) => Turn) {
  const at = places(page, most, fits)
  if (!at.length) return
  const right = faultless(page)
  const said: Said[] = []
  const slips: Slip[] = []
  for (let i = 0; i < right.length; i++) {
    if (at.includes(i)) {
      const { says, goOn, amiss, breathFirst } = turn(i)
      if (breathFirst) said.at(-1)!.pause ||= breath(page.chance)
      said.push(...says)
      if (amiss) slips.push({ from: amiss[0], to: amiss[1], after: said.length })
      i = goOn
    }
    said.push(right[i])
  }
  return { said, slips }
}

/** Takes a breath and goes back. Where, and how far, hangs on how many words of the ayah were said since its head. */
function goingBack(
  page: Page,
  most: number,
  fits: (since: number) => boolean,
  back: (since: number) => number,
) {
  const turn = (i: number) => ({ says: again(page, i - back(page.since[i]), i), goOn: i, breathFirst: true })
  return turning(page, most, i => fits(page.since[i]), turn)
}

type Instead = (word: string, i: number) => string[]

/** Says something else for a word that fits, or nothing. */
function spoiling(page: Page, fits: (word: string) => boolean, instead: Instead) {
  const turn = (i: number): Turn => {
    const says = aside(instead(page.letters[i], i), i + 1)
    return { says, goOn: i + 1, amiss: [i, i] }
  }
  return turning(page, 3, i => fits(page.letters[i]), turn)
}

/** A word of the Quran that is like none of those around word i. */
function foreign({ letters, app, chance }: Page, i: number) {
  const withoutAlef = (word: string) => [...word.replace(/[اء]/g, '')]
  for (;;) {
    const { w } = oneOf(chance, app.ayah(1 + below(chance, 114), 3))
    const own = withoutAlef(app.letters(w))
    const isLike = (word: string) => own.filter(letter => withoutAlef(word).includes(letter)).length > 1
    if (own.length >= 4 && !letters.slice(i - 1, i + 3).some(isLike)) return w
  }
}

const nameIn = (letters: string) => NAMES.find(name => [name, `ال${name}`, `${name}ا`].includes(letters))

/** The last two words of an ayah: two divine names change places, or a single one is said as another. */
function otherName({ letters, chance }: Page, i: number): Turn {
  const [first, last] = letters.slice(i, i + 2)
  if (nameIn(first)) return { says: aside([last, first], i + 2), goOn: i + 2, amiss: [i, i + 1] }
  const name = nameIn(last)!
  const others = NAMES.filter(one => one !== name)
  const says = aside([first, last.replace(name, oneOf(chance, others))], i + 2)
  return { says, goOn: i + 2, amiss: [i + 1, i + 1] }
}

/** Where an ayah and a similar one part, the reciter goes on with the other: for some words, or to its end. */
function astray(page: Page, comesBack: boolean) {
  const { words, letters, since, app, chance } = page
  const ways = words.flatMap(({ s, a }, head) => {
    const end = endOf(words, head)
    if (head < 8 || since[head] || end > words.length - 10) return []
    return app.similar(s, a).flatMap(([s, a, length, here, there]) => {
      const at = head + here + length
      const other = app.ayah(s, a).slice(there + length)
      const parts = at <= end && other.length > 1 && app.letters(other[0].w) !== letters[at]
      return parts && other.length < 25 ? { head, at, end, other: other.map(({ w }) => w) } : []
    })
  })
  if (!ways.length) return
  const { head, at, end, other } = oneOf(chance, ways)
  const told = comesBack ? other.slice(0, 3 + below(chance, 5)) : other
  const says = aside(told, at, 1.5)
  const turn: Turn = comesBack
    ? { says: [...says, ...again(page, head, at)], goOn: at, amiss: [at, Math.min(at + told.length, end)] }
    : { says, goOn: end + 1, amiss: [at, end] }
  const isThere = (i: number) => i === at
  return turning(page, 1, isThere, () => turn)
}

/**
 * Sentences that are spoken in the room, each of some five seconds. The model knows only the Quran, and takes half of
 * their words for the Quran's word that is most like them.
 */
function talk({ app, chance }: Page, speech: string[], sentences: number, next: number) {
  const hear = (word: string) => (chance() < 0.5 ? app.likest(word) : word)
  const spoken = Array.from({ length: sentences }, () => oneOf(chance, speech).split(' '))
  return spoken.flatMap(words => aside(words.map(hear), next, breath(chance)))
}

/** Speaks to somebody, and goes on where he stood. */
function answering(page: Page, sentences: number) {
  const turn = (i: number) => ({ says: talk(page, PEOPLE, sentences, i), goOn: i, breathFirst: true })
  return turning(page, 1, anywhere, turn)
}

const anywhere = () => true
const nothing = () => []
const toHead = (since: number) => since

export const RECITERS: Record<string, (page: Page) => Recitation | undefined> = {
  'no mistake': page => ({ said: faultless(page), slips: [] }),
  'words again after each breath': page => {
    const said = faultless(page).flatMap(one => {
      const back = one.pause && page.since[one.next] ? 1 + below(page.chance, 3) : 0
      return [one, ...again(page, one.next - back, one.next)]
    })
    return { said, slips: [] }
  },
  'a phrase again': page => goingBack(page, 2, anywhere, () => 4 + below(page.chance, 4)),
  'the ayah again, after 4 to 20 words': page =>
    goingBack(page, 2, since => since >= 4 && since <= 20, toHead),
  'the ayah again, after 42 or more': page => goingBack(page, 1, since => since >= 42, toHead),
  "isti'adha and basmala first": page => {
    const { s, a } = page.words[0]
    const basmala = s !== 1 && s !== 9 && (a === 1 || page.chance() < 0.5)
    const opening = [ISTIADHA, ...(basmala ? [BASMALA] : [])].flatMap(text => aside(text.split(' '), 0, 0.7))
    return { said: [...opening, ...faultless(page)], slips: [] }
  },
  'long pauses': page => {
    const said = faultless(page)
    for (const i of places(page, 3, anywhere)) said[i].pause = 3 + 7 * page.chance()
    return { said, slips: [] }
  },
  'half a word, then the whole': page => {
    const half = (word: string) => word.slice(0, Math.ceil(word.length / 2))
    const turn = (i: number) => ({ says: aside([half(page.letters[i])], i, 0.3 * page.chance()), goOn: i })
    return turning(page, 3, i => page.letters[i].length >= 5, turn)
  },
  'left out a word': page => spoiling(page, word => word.length > 2, nothing),
  'left out a short word': page => spoiling(page, word => word.length <= 2, nothing),
  'left out an ayah': page => {
    const end = (i: number) => endOf(page.words, i)
    const turn = (i: number): Turn => ({ says: [], goOn: end(i) + 1, amiss: [i, end(i)] })
    return turning(page, 1, i => !page.since[i] && end(i) < page.words.length - 8, turn)
  },
  'another word': page => spoiling(page, anywhere, (_, i) => [foreign(page, i)]),
  'a like word': page => {
    const like = (word: string) => [(word[0] === 'ي' ? 'ت' : 'ي') + word.slice(1)]
    return spoiling(page, word => /^[يت].{3}/.test(word), like)
  },
  "another divine name at an ayah's end": page => {
    const ends = (i: number) => page.words[i + 1].end && !!nameIn(page.letters[i + 1])
    return turning(page, 1, ends, i => otherName(page, i))
  },
  'into a similar ayah and back': page => astray(page, true),
  'into a similar ayah, to its end': page => astray(page, false),
  'answers somebody for ten seconds': page => answering(page, 2),
  'talks for a minute': page => answering(page, 12),
  'talks, then presses stop': page => {
    const [i] = places(page, 1, anywhere)
    if (i) return { said: [...faultless(page).slice(0, i), ...talk(page, PEOPLE, 3, i)], slips: [] }
  },
  'a television, quietly': page => {
    const isHeard = ({ pause }: Said) => pause && page.chance() < 0.3
    const beside = (one: Said) => (isHeard(one) ? talk(page, TELEVISION, 1, one.next) : [])
    return { said: faultless(page).flatMap(one => [one, ...beside(one)]), slips: [] }
  },
}

/** How one of them recites these words; nothing, if the page has no place for what this one does. */
export function recitationBy(reciter: string, app: typeof App, words: Word[], chance: Chance) {
  const letters = words.map(({ w }) => app.letters(w))
  const since = words.map((_, i) => i - 1 - words.findLastIndex(({ end }, k) => k < i && end))
  return RECITERS[reciter]({ words, letters, since, app, chance })
}
