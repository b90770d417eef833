/** The words of an ayah: as the Mushaf divides it, and as others do. */
import { norm } from '../runtime/text'
import { quoted } from './ayat'

/** An ayah's words without the signs of a quarter and a sajdah, which the page sets together with a word. */
export const wordsOf = (s: number, a: number) =>
  quoted(s, a)
    .replace(/\s*\u06E9/, '')
    .split(' ')
    .filter(Boolean)

/** The letters that every printed spelling of a word has; some write a hamza as a mere sign. */
const size = (text: string) => norm(text).replace(/[^\u0627-\u064A]/g, '').length

/**
 * The places of a service's words that stand for one of ours. It writes a few pairs of words as one, and a few
 * words as two: there the letters tell which are meant.
 */
export function theirPlaces(ours: string[], index: number, theirs: string[]) {
  if (theirs.length === ours.length) return [index]
  const from = size(ours.slice(0, index).join(''))
  const to = from + size(ours[index])
  let end = 0
  return theirs.flatMap((word, place) => {
    const start = end
    end += size(word)
    return start < to && end > from ? [place] : []
  })
}
