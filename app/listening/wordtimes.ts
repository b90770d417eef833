/** Where a single word can be heard: in a file of its own, or at its place in a reciter's recording of the ayah. */
import { theirPlaces } from '../quran/words'
import { VERSE_AUDIO, VERSES, WORD_AUDIO } from '../runtime/hosts'
import { wordUrl } from './sources'

/** Start and end in ms; word k of the ayah, counted from 0, stands at k + 1. */
type WordTimes = ([start: number, end: number] | undefined)[]

type Verse = {
  words: { char_type_name: string; text_uthmani?: string; audio_url?: string | null }[]
  /** A segment is the words from one place up to another, then its start and end. */
  audio: { url: string; segments: (number | string)[][] }
}

const verses = new Map<string, Verse>()

/** Keeps only what `read` could make sense of. */
async function fromVerse<T>(query: string, patience: number, read: (verse: Verse) => T) {
  const address = `${VERSES}/api/v4/verses/by_key/${query}`
  const verse: Verse =
    verses.get(query) ??
    (await (await fetch(address, { signal: AbortSignal.timeout(patience) })).json()).verse
  const found = read(verse)
  verses.set(query, verse)
  return found
}

/**
 * A recitation's recording of the ayah, and the times of its `count` words. It fails where the words are counted
 * otherwise.
 */
export const wdSeg = (id: number, surah: number, ayah: number, count: number) =>
  fromVerse(`${surah}:${ayah}?audio=${id}`, 15_000, ({ audio }) => {
    const segments = audio.segments.map(segment => segment.map(Number))
    if (Math.max(...segments.map(([, last]) => last)) !== count) throw new Error('other words')
    const tm: WordTimes = []
    for (const [before, place, start, end] of segments)
      if (place === before + 1 && end > start) tm[place] ??= [start, end]
    return { u: new URL(audio.url, VERSE_AUDIO).href, tm }
  })

/**
 * The word spoken alone. The files' numbers count the pause marks too, so the word's place serves only when the service
 * can't tell.
 */
export const plainAddress = (surah: number, ayah: number, index: number, words: string[]) =>
  fromVerse(`${surah}:${ayah}?words=true&word_fields=text_uthmani`, 5000, verse => {
    const spoken = verse.words.filter(word => word.char_type_name === 'word')
    const [place] = theirPlaces(
      words,
      index,
      spoken.map(word => word.text_uthmani ?? ''),
    )
    const file = spoken[place]?.audio_url
    if (!file) throw new Error('no such word')
    return new URL(file, WORD_AUDIO).href
  }).catch(() => wordUrl(surah, ayah, index + 1))

const bare = (word = '') => word.replace(/[\u06D6-\u06DC\u06DE\u06E9\u0640\s]/g, '')

/** Whether recitation runs one word into the next. */
export function wLink(first?: string, second?: string) {
  const [a, b] = [bare(first), bare(second)]
  if (!a || !b) return false
  // an alef that is passed over; an open tanween, or the small meem of iqlab
  if (b.startsWith('\u0671') || /[\u0656\u0657\u065E\u06E2\u06ED]/.test(a.slice(-4))) return true
  const [, letter, marks] = /([\u0621-\u064A\u0671])([\u064B-\u065F\u0670\u06DF-\u06ED]*)$/.exec(a) ?? []
  // a last consonant with neither vowel nor sukun
  return !!letter && !/[\u0627\u0648\u0649\u064A]/.test(letter) && !/[\u064B-\u0652\u06E1]/.test(marks)
}

/** The first and last word to play for word i: a neighbour comes along when it is joined and no gap is heard. */
export function wdSpan(words: string[], tm: WordTimes, i: number) {
  const joined = (k: number) =>
    wLink(words[k], words[k + 1]) && (tm[k + 2]?.[0] ?? Infinity) - (tm[k + 1]?.[1] ?? -Infinity) < 150
  return [joined(i - 1) ? i - 1 : i, joined(i) ? i + 1 : i]
}
