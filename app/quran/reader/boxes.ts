/**
 * The box of every word on the page pictures, for whatever touches, tints, follows or hides words. They are
 * the true ones, which hold all of a word's ink and none of another's; guessed ones stand in when the pictures
 * came without theirs. They are there once `layLoad` has ended.
 */
import { INK, LAY, lineSpans, pageRows, type Row, type Span, type Word, wWeight } from './lines'
import { P12, SPACE } from './opening'

/** The edges are parts of the picture from its top left corner, also when it is filled; the height is the line's. */
export type WordBox = {
  s: number
  a: number
  /** The word's place in its ayah, from 0; the ayah's end mark has none. */
  word?: number
  left: number
  right: number
  top: number
  bottom: number
}

type Words = Extract<Row, { t: 'x' }>

/** A step of the file as a part of the picture's width. */
const STEP = 2 / SPACE.w

/** Two bytes a word, from the right: the white before it, and its width. */
function trueSpans(words: Word[], bytes: Uint8Array): Span[] {
  let at = 0
  return words.map((w, i) => ({ w, a: (at += bytes[2 * i]) * STEP, b: (at += bytes[2 * i + 1]) * STEP }))
}

/** On an opening page the words of an ayah share its stretch of the line by their letters. */
const openingSpans = (p: number, line: number, words: Word[]): Span[] =>
  P12[p]
    .filter(part => part.line === line)
    .flatMap(({ ayah, left, right }) => {
      const own = words.filter(w => w[1] === ayah)
      const unit = (right - left) / SPACE.w / own.reduce((sum, w) => sum + wWeight(w), 0)
      let at = 1 - right / SPACE.w
      return own.map(w => ({ w, a: at, b: (at += wWeight(w) * unit) }))
    })

function band(p: number, row: number, line: number) {
  if (p > 2) return { top: row / 15, bottom: (row + 1) / 15 }
  const { top, bottom } = P12[p].find(part => part.line === line)!
  return { top: top / SPACE.h, bottom: bottom / SPACE.h }
}

/** Without the layout the opening pages still know their ayat, though not their words. */
function openingAyat(p: number) {
  const lines: WordBox[][] = []
  for (const { line, ayah, left, right } of P12[p]) {
    lines[line] ??= []
    lines[line].push({ s: p, a: ayah, left: left / SPACE.w, right: right / SPACE.w, ...band(p, line, line) })
  }
  return lines
}

/** The lines of a page that hold words, from the top, each with its boxes from the right. */
export function pageBoxes(p: number): WordBox[][] {
  if (!LAY) return p > 2 ? [] : openingAyat(p)
  let bytes = INK?.[p - 1]
  let place = 0
  const rows = pageRows(p)
  return rows
    .filter((row): row is Words => row.t === 'x')
    .map((row, line) => {
      const spans = bytes ? trueSpans(row.w, bytes) : p > 2 ? lineSpans(row) : openingSpans(p, line, row.w)
      bytes = bytes?.subarray(2 * row.w.length)
      const height = band(p, rows.indexOf(row), line)
      return spans.map(({ w: [s, a, , end], a: from, b: to }) => {
        const word = end ? undefined : place
        place = end ? 0 : place + 1
        return { s, a, word, left: 1 - to, right: 1 - from, ...height }
      })
    })
}

/** One box for each line that holds words of the ayah, from its first word there to its last. */
export const ayahBoxes = (lines: WordBox[][], s: number, a: number): WordBox[] =>
  lines.flatMap(boxes => {
    const own = boxes.filter(box => box.s === s && box.a === a)
    return own.length ? [{ ...own[0], left: own.at(-1)!.left }] : []
  })

export const wordBox = (lines: WordBox[][], s: number, a: number, word: number) =>
  lines.flat().find(box => box.s === s && box.a === a && box.word === word)
