/** The true place of every word, packed for the reader: two bytes a word, in the order of the layout. */
import type { SetWord } from './page'

/** Pixels to one step of the file. */
const STEP = 2

/** From the picture's right edge on, line by line: the white before each word, then its width. */
export function packBoxes(lines: SetWord[][], width: number): number[] {
  return lines.flatMap(words => {
    let at = 0
    return words.flatMap(({ word, left, right }) => {
      const [from, to] = [Math.floor((width - right) / STEP), Math.ceil((width - left) / STEP)]
      const steps = [from - at, to - from]
      if (steps.some(n => n < 0 || n > 255))
        throw new Error(`No box for ${word[2]} in ${word[0]}:${word[1]}.`)
      at = to
      return steps
    })
  })
}
