/** Keys under which a heard word, in everyday spelling, meets a word of the Mushaf (data-ar). */
import { apart } from '../runtime/fold'
import { norm } from '../runtime/text'

const NO_LETTER = /[^\u0621-\u064A]/g

/** Remembers what was made of each key: a word is held against many others, heard ones and those of the passage. */
export function remembered<T>(make: (key: string) => T) {
  const known = new Map<string, T>()
  return (key: string) => {
    if (!known.has(key)) known.set(key, make(key))
    return known.get(key)!
  }
}

const single = (key: string) => key.replace(/(.)\1+/g, '$1')

/** The key of a heard text. A drawn-out letter counts once, a doubled one stays doubled. */
export const hzKey = (text: string) =>
  norm(text.replaceAll('\uFDF2', 'الله').replaceAll('\u06CC', 'ي').replaceAll('\u06A9', 'ك'))
    .replace(NO_LETTER, '')
    .replace(/(.)\1{2,}/g, '$1')

/** A word without the small alef on a final ى, which everyday spelling never writes. */
const hzEndY = (word: string) => word.replace(/ى\u0670([\u064B-\u0653\u06E1]*)$/, 'ى$1')

const mushafKey = (word: string) => hzKey(word.replaceAll('\u06E7', 'ي')).replaceAll('ءا', 'ا')

/** The key of a Mushaf word as it sounds: the small alef is an alef. */
export const hzKeyU = (word: string) =>
  mushafKey(
    hzEndY(word)
      .replace(/ص[\u064E\u064F\u06E1]?\u06DC/g, 'س')
      .replace(/[وىي]?\u0670/g, 'ا'),
  )

/** The key of a Mushaf word without its small alef. */
export const hzKeyU0 = (word: string) => mushafKey(hzEndY(word))

/** The key of a heard text without any hamza or its seat. */
export const hzHc = remembered(text =>
  single(
    text
      .replace(/[\u0640ءأإئؤ]/g, '')
      .replace(/[آى]/g, 'ا')
      .replaceAll('ة', 'ت')
      .replace(NO_LETTER, '')
      .replace(/^ا/, '')
      .replace(/ه$/, 'ت')
      .replace(/وا$/, 'و'),
  ),
)

/** The hamza-free key of a Mushaf word, its silent letters left out; `small` reads the small alef. */
export const hzHu = (word: string, small: boolean) =>
  hzHc(
    hzEndY(word)
      .replace(/ا[\u06DF\u0652]|ي\u0655/g, '')
      .replaceAll('ٱ', 'ا')
      .replaceAll('\u06E7', 'ي')
      .replaceAll('\u0670', small ? 'ا' : ''),
  )

/** A key without alef and hamza. */
export const hzBare = remembered(key => single(key.replace(/[اء]/g, '')))

/** A key in which letters that sound alike are one. */
export const hzPh = remembered(key =>
  single(
    key
      .replace(/[ذظض]/g, 'ز')
      .replace(/[ثص]/g, 'س')
      .replaceAll('ط', 'ت')
      .replaceAll('ح', 'ه')
      .replaceAll('ق', 'ك')
      .replace(/[عءا]/g, ''),
  ),
)

/** How alike two keys are, from 0 to 1. */
export function hzSim(x: string, y: string) {
  if (!x || !y) return 0
  return x === y ? 1 : 1 - apart(x, y) / Math.max(x.length, y.length)
}
