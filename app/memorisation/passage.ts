/** What is to be recited: the stored choice, its words with their places, and how far the recitation has come. */
import { type Ayah, ayahText, ayPage, rangeList } from '../quran/ayat'
import { LAY, layLoad } from '../quran/reader/lines'
import { show } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { numberOr } from '../runtime/stored'
import { type Keyed, type Kind, keyed, type Moment } from './match'
import { HZJ, tjLoad } from './tajweed'

const KINDS = ['one', 'page', 'rub', 'hizb', 'juz', 'surah', 'plan', 'weak'] as const

/** The store's `hz`: from an ayah to the end of a range, or for "plan" and "weak" the ayat of `l`. */
export type Choice = {
  s: number
  a: number
  r: (typeof KINDS)[number]
  l?: Ayah[] | null
  /** the plan and its day, until that is done */
  plan?: { id: string; d: number }
}

export type Mode = 'plain' | 'tajweed'

/** A page, a line among those that hold words, and the place in that line, ayah marks counted. */
type Place = { p: number; li: number; wi: number }

/** A word has no place while the layout is missing. */
export type PassageWord = Keyed &
  Partial<Place> & {
    s: number
    a: number
    /** the last of its ayah */
    end: boolean
    /** its codes of tajweed */
    tj: string
    /** when it was said; null where that is not known, and nothing before he came by it */
    at?: Moment | null
  }

/** Whether the reciter came by this word: he may begin elsewhere. */
export const isPassed = ({ at }: PassageWord) => at !== undefined

/** The words that were recited, of those before word i. */
export const passedOf = ({ W, i }: { W: PassageWord[]; i: number }) => W.slice(0, i).filter(isPassed)

/** `i` is the word's index in the passage. */
export type Mistake = { i: number; heard: string; note: string; kind: Kind; at: Moment | null }

/** The user's voice: `t0` is when the recording began. It has its address once it has ended. */
export type Recording = { t0: number; url: string | null }

const fresh = (choice: Choice, mode: Mode, W: PassageWord[]) => ({
  ...choice,
  mode,
  /** the words in order, and the index of the one that is expected */
  W,
  i: 0,
  /** the word with which he began, there or elsewhere */
  begun: 0,
  /** the mistakes, as they were made */
  E: [] as Mistake[],
  rec: [] as Recording[],
  /** the rules that the user marked as said wrong: "12:q" */
  TM: new Set<string>(),
  /** the page on show */
  pg: W[0] ? ayPage(W[0].s, W[0].a) : 0,
  /** id and time of the saved record; empty until it is first saved */
  sid: '',
  sat: 0,
})

/**
 * The recitation on screen; `on` while it listens. `hzBuild` begins it anew, and from then on each part has one writer:
 * `session.ts` has `on` and `rec`, `follow.ts` `i`, `begun`, `E` and when each word was said, `covered.ts` `pg`,
 * `mistakes.ts` `TM`, and `saved.ts` `sid` and `sat`.
 */
export const HZ = { ...fresh({ s: 1, a: 1, r: 'surah' }, 'plain', []), on: false }
export type Recitation = typeof HZ

const isAyah = (pair: unknown): pair is Ayah =>
  Array.isArray(pair) && Number.isInteger(pair[0]) && Number.isInteger(pair[1]) && !!ayPage(pair[0], pair[1])

/** A stored choice as far as it is in form, without its plan. Needs the Quran. */
export function choiceOf(kept: unknown): Choice {
  const { s, a, r, l } = (kept ?? {}) as Record<string, unknown>
  const [surah, ayah] = [
    [s, numberOr(a, 1)],
    [s, 1],
  ].find(isAyah) ?? [1, 1]
  const kind = KINDS.find(known => known === r) ?? 'surah'
  const list = isList(kind) && Array.isArray(l) ? l.filter(isAyah) : []
  return { s: surah, a: ayah, r: kind, l: list.length ? list : null }
}

/** Whether a choice of this kind names its ayat one by one. */
export const isList = (kind: Choice['r']) => kind === 'plan' || kind === 'weak'

/** Opens the memorisation screen on a range, a plan's day or some weak ayat. */
export function hzOpen(choice: Choice) {
  if (keep('hz', choice)) void show('hifz')
}

/** The words of each ayah with their places, by surah × 1000 + ayah. */
type Index = Map<number, (Place & { t: string })[]>
let HZIX: Index | undefined

/** The index of all words; nothing while the layout is missing. */
function hzIndex() {
  if (HZIX || !LAY) return HZIX
  const index: Index = new Map()
  LAY.forEach((lines, page) => {
    const texts = lines.flatMap(([, words]) => (Array.isArray(words) ? [words] : []))
    texts.forEach((words, li) => {
      words.forEach(([s, a, t, isMark], wi) => {
        const key = s * 1000 + a
        if (!index.has(key)) index.set(key, [])
        if (!isMark) index.get(key)!.push({ p: page + 1, li, wi, t })
      })
    })
  })
  return (HZIX = index)
}

function wordsOf([s, a]: Ayah): PassageWord[] {
  // a fixed blank holds together what the layout counts as one word
  const unplaced = () =>
    ayahText(s, a)
      .split(' ')
      .map(t => ({ t }))
  const words = hzIndex()?.get(s * 1000 + a) ?? unplaced()
  const codes = HZJ?.[`${s}:${a}`] ?? []
  return words.map(({ t, ...place }, i) => ({
    ...keyed(t, i === 0),
    ...place,
    s,
    a,
    end: i === words.length - 1,
    tj: codes[i] ?? '',
  }))
}

/** The words of a choice. Nothing is changed. */
export function hzWords({ s, a, r, l }: Choice) {
  const ayat = isList(r) ? (l ?? [[s, a] as Ayah]) : rangeList(s, a, r)
  return ayat.flatMap(wordsOf)
}

/** A new recitation of what the store says. */
export function hzBuild() {
  const choice = choiceOf(store.get<unknown>('hz', null))
  const mode = store.get<unknown>('hzMode', 'plain') === 'tajweed' ? 'tajweed' : 'plain'
  Object.assign(HZ, fresh(choice, mode, hzWords(choice)))
}

let loading: Promise<void> | undefined

/** Brings the layout and the tajweed codes, once; without the layout the next call asks again. */
export const hzData = () =>
  (loading ??= Promise.all([layLoad(), tjLoad()]).then(() => {
    if (!LAY) loading = undefined
  }))
