/** Sets a line: gives every word its place, its lengthened joins and its width, so that the ink fills the line. */
import type { SKRSContext2D } from '@napi-rs/canvas'
import { type Edge, EM, endsOf, outline, ROW, shapeWord, TOP, topOf, type Word } from './shape'

/** In font units from the line's left. `joins` are the lengths of the word's two joins. */
export type Placed = { word: Word; x: number; width: number; stretch: number; joins: [number, number] }

/** The white between two words as the eye sees it, and the least distance of their ink. */
const GAP = 0.36 * EM
const NEAR = 0.15 * EM
/** White beyond this width counts no further. */
const FAR = 0.5 * EM
const BODY = [Math.floor((TOP - 0.75 * EM) / ROW), Math.floor((TOP + 0.2 * EM) / ROW)]

/** How open most lines come out. */
export const USUAL = 1

type Pair = { touch: number; white: number }

/** How much white the shapes of two neighbours add to the gap between their boxes. */
function between(right: Word, left: Word): Pair {
  let touch = FAR
  let white = 0
  const from = (edge: Edge, row: number) => Math.min(edge.left[row - 1], edge.left[row], edge.left[row + 1])
  for (let row = 2; row < right.edge.left.length - 2; row++) {
    const here = from(right.edge, row) + left.width - left.edge.right[row]
    touch = Math.min(touch, here)
    if (row >= BODY[0] && row < BODY[1]) white += Math.max(0, Math.min(here, FAR))
  }
  return { touch, white: white / (BODY[1] - BODY[0]) }
}

/** An end mark stays round, and never grows. */
const scaleOf = (word: Word, stretch: number) => (word.sign ? Math.min(1, stretch) : stretch)

/**
 * At ease 0 the words stand as the font gives them. Above it the line opens: first by gaps and by a breath of
 * width, then by longer joins. Below it gaps close, then letters narrow.
 */
function spread(words: Word[], pairs: Pair[], ease: number) {
  const open = Math.max(0, ease)
  const stretch = ease < 0 ? 1 + ease * 0.05 : 1 + Math.min(0.03, open * 0.02)
  const gap = ease < 0 ? Math.max(0.75, 1 + ease * 0.12) : 1 + Math.min(open, 3) * 0.13 + open * 0.04
  const gaps = pairs.map(({ touch, white }) =>
    Math.max(gap * GAP - (white + touch) * 0.3 * stretch, gap * NEAR - touch * stretch),
  )
  const joins = words.map(({ joins: [first = 0, second = 0] }): [number, number] => [
    Math.min(open * 0.14 * first, 0.5 + open * 0.04) * EM,
    Math.max(0, Math.min((open - 3) * 0.1 * second, 0.4)) * EM,
  ])
  const widths = words.map((word, i) => word.width * scaleOf(word, stretch) + joins[i][0] + joins[i][1])
  const sum = (all: number[]) => all.reduce((a, b) => a + b, 0)
  return { stretch, gaps, joins, widths, total: sum(gaps) + sum(widths) }
}

/** The letters' own ink, without marks that stand out over them. */
const bodyOf = ({ edge }: Word) =>
  endsOf({ left: edge.left.subarray(...BODY), right: edge.right.subarray(...BODY) })

/** Fills the width, or stands in its middle with the given ease. */
export function setLine(texts: string[], width: number, centred?: number): Placed[] {
  const words = texts.map(shapeWord)
  const pairs = words.slice(1).map((word, i) => between(words[i], word))
  // the ink ends at the margin, not the blank that letters bring along
  const [before, after] = [words[0].width - bodyOf(words[0])[1], bodyOf(words.at(-1)!)[0]]
  let ease = centred ?? 0
  if (centred === undefined) {
    let [low, high] = [-6, 40]
    for (let i = 0; i < 40; i++) {
      ease = (low + high) / 2
      const { total, stretch } = spread(words, pairs, ease)
      if (total - (before + after) * stretch < width) low = ease
      else high = ease
    }
  }
  const { stretch, gaps, joins, widths, total } = spread(words, pairs, ease)
  let x = (width + total + (before - after) * stretch) / 2
  return words.map((word, i) => {
    x -= widths[i]
    const placed = { word, x, width: widths[i], stretch: scaleOf(word, stretch), joins: joins[i] }
    x -= gaps[i] ?? 0
    return placed
  })
}

/** The bar of a join reaches this far into the letters at both its ends. */
const LAP = 59
const BAR = 650
const SIGN_MIDDLE = 494
/** Ink spreads on paper: letters as thin as the outlines alone would pale on a small screen. */
const INK = 0.013 * EM

export function drawLine(
  context: SKRSContext2D,
  line: Placed[],
  left: number,
  baseline: number,
  size: number,
) {
  const scale = size / EM
  context.strokeStyle = context.fillStyle
  context.lineJoin = 'round'
  for (const { word, x, stretch, joins } of line) {
    const high = word.sign ? stretch : 1
    const base = baseline - (1 - high) * SIGN_MIDDLE * scale
    let grown = 0
    context.lineWidth = word.sign ? INK / 2 : INK
    for (const glyph of word.glyphs) {
      const at = x + glyph.x * stretch + grown
      if (glyph.join) {
        const long = joins[glyph.join - 1]
        if (!long) continue
        const wide = (long + 2 * LAP) / (BAR + 2 * LAP)
        context.setTransform(scale * wide, 0, 0, -scale, left + (at - LAP + LAP * wide) * scale, base)
        grown += long
      } else
        context.setTransform(
          scale * stretch,
          0,
          0,
          -scale * high,
          left + at * scale,
          base - glyph.y * scale * high,
        )
      context.fill(outline(glyph.id).path)
      context.stroke(outline(glyph.id).path)
    }
  }
  context.resetTransform()
  drawOver(context, line, left, baseline, scale)
}

/** Where the letters of a word begin and end, in font units of its line. */
export const inkOf = ({ word, x, width, stretch }: Placed, ends = bodyOf(word)): [number, number] => [
  x + ends[0] * stretch,
  x + width + (ends[1] - word.width) * stretch,
]

/** One line over neighbouring words that carry it, clear of their marks. */
function drawOver(context: SKRSContext2D, line: Placed[], left: number, baseline: number, scale: number) {
  for (let i = 0; i < line.length; i++) {
    if (!line[i].word.over) continue
    const first = i
    while (line[i + 1]?.word.over) i++
    const words = line.slice(first, i + 1)
    const [from] = inkOf(line[i], line[i].word.over)
    const [, to] = inkOf(line[first], line[first].word.over)
    const height = Math.max(...words.map(({ word }) => topOf(word.edge))) + 0.1 * EM
    context.fillRect(left + from * scale, baseline - height * scale, (to - from) * scale, 0.03 * EM * scale)
  }
}
