/** Breaking a text into lines that fill a space evenly, and never leave it. */

/** The width of a text at a size. */
type Measure = (text: string, size: number) => number

export type Room = {
  /** The size to begin with, and a line's height in sizes. */
  size: number
  leading: number
  /** The width of a line, and the most it may grow to for a very long text. */
  width: number
  widest: number
  height: number
  /** How large a text of a few words may grow, which would look lost at `size`. */
  largest?: number
}

/** Below this size a text takes the margins before it shrinks further. */
const SMALL = 26
const SMALLEST = 8
const FEW_LINES = 3

/** The direction of a text's first letter; digits and signs have none. */
export const dirOf = (text: string) => (/^\P{L}*(?!\p{Script=Arabic})\p{L}/u.test(text) ? 'ltr' : 'rtl')

function wrap(words: string[], fits: (line: string) => boolean) {
  const lines: string[] = []
  for (const word of words) {
    const longer = `${lines.at(-1)} ${word}`
    if (lines.length && fits(longer)) lines[lines.length - 1] = longer
    else lines.push(word)
  }
  return lines
}

export function fitText(words: string[], room: Room, measure: Measure) {
  let { size, width } = room
  const at = (limit: number) => wrap(words, line => measure(line, size) <= limit)
  let lines = at(width)
  while (lines.length <= FEW_LINES && size < (room.largest ?? 0)) {
    size += 1
    const larger = at(width)
    if (larger.length > FEW_LINES || larger.some(line => measure(line, size) > width)) {
      size -= 1
      break
    }
    lines = larger
  }
  while (lines.length * size * room.leading > room.height && size > SMALLEST) {
    if (size > SMALL) size -= 3
    else if (width < room.widest) width = Math.min(room.widest, width + 80)
    else size -= 1
    lines = at(width)
  }
  // narrower, as long as that costs no line: the last one is then no lone word
  for (let step = 1; step <= 12 && lines.length > 1; step++) {
    const narrower = at(width * (1 - 0.04 * step))
    if (narrower.length !== lines.length) break
    lines = narrower
  }
  return { size, lines }
}
