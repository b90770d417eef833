/** Sets a line: gives every word its place, its lengthened join and its width, so that the ink fills the line. */
import { Path2D, type SKRSContext2D } from '@napi-rs/canvas'
import { bottomOf, type Edge, EM, endsOf, outline, ROW, shapeWord, TOP, topOf, type Word } from './shape'

/** In font units from the line's left. `long` is what the word's join has grown by. */
export type Placed = { word: Word; x: number; width: number; stretch: number; long: number }

/** The white between two words as the eye sees it, and the least distance of their ink. */
const GAP = 0.36 * EM
const NEAR = 0.15 * EM
/** No word reaches over or under its neighbour: an upright strip of this width always parts them. */
const CLEAR = 0.09 * EM
/** White beyond this width counts no further. */
const FAR = 0.5 * EM
const BODY = [Math.floor((TOP - 0.75 * EM) / ROW), Math.floor((TOP + 0.2 * EM) / ROW)]

/** How open most lines come out. */
export const USUAL = 1

type Pair = { touch: number; white: number; clear: number }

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
  const clear = endsOf(right.edge)[0] + left.width - endsOf(left.edge)[1]
  return { touch, white: white / (BODY[1] - BODY[0]), clear }
}

/** An end mark stays round, and never grows. */
const scaleOf = (word: Word, stretch: number) => (word.sign ? Math.min(1, stretch) : stretch)

/** The ease at which each of a line's lengthened joins begins to grow: there are never more of them. */
const LENGTHEN = [0.3, 1.2, 2.8]

/** The words that bear a lengthened join best, apart from each other where the line allows it. */
function lengthened(words: Word[]) {
  const chosen: number[] = []
  const worth = (i: number) => words[i].supple - 4 * chosen.filter(at => Math.abs(at - i) === 1).length
  const able = words.flatMap((word, i) => (word.supple ? [i] : []))
  while (able.length && chosen.length < LENGTHEN.length)
    chosen.push(able.sort((a, b) => worth(b) - worth(a) || b - a).shift()!)
  return chosen
}

/**
 * At ease 0 the words stand as the font gives them. Above it the line opens: by its gaps, by a broader hand, and
 * by a few long joins. Below it gaps close, then letters narrow.
 */
function spread(words: Word[], pairs: Pair[], chosen: number[], ease: number) {
  const stretch = ease < 0 ? 1 + ease * 0.05 : 1 + Math.min(0.14, ease * 0.032)
  const gap = ease < 0 ? Math.max(0.75, 1 + ease * 0.12) : 1 + ease * 0.16
  const gaps = pairs.map(({ touch, white, clear }) =>
    Math.max(
      gap * GAP - (white + touch) * 0.3 * stretch,
      gap * NEAR - touch * stretch,
      CLEAR - clear * stretch,
    ),
  )
  const longs = words.map((_, i) =>
    chosen.includes(i) ? Math.max(0, ease - LENGTHEN[chosen.indexOf(i)]) * 0.33 * EM : 0,
  )
  const widths = words.map((word, i) => word.width * scaleOf(word, stretch) + longs[i])
  const sum = (all: number[]) => all.reduce((a, b) => a + b, 0)
  return { stretch, gaps, longs, widths, total: sum(gaps) + sum(widths) }
}

/** The letters' own ink, without marks that stand out over them. */
const bodyOf = ({ edge }: Word) =>
  endsOf({ left: edge.left.subarray(...BODY), right: edge.right.subarray(...BODY) })

/** Fills the width, or stands in its middle with the given ease. */
export function setLine(texts: string[], width: number, centred?: number): Placed[] {
  const words = texts.map(shapeWord)
  const pairs = words.slice(1).map((word, i) => between(words[i], word))
  const chosen = lengthened(words)
  // the ink ends at the margin, not the blank that letters bring along
  const [before, after] = [words[0].width - bodyOf(words[0])[1], bodyOf(words.at(-1)!)[0]]
  let ease = centred ?? 0
  if (centred === undefined) {
    let [low, high] = [-6, 40]
    for (let i = 0; i < 40; i++) {
      ease = (low + high) / 2
      const { total, stretch } = spread(words, pairs, chosen, ease)
      if (total - (before + after) * stretch < width) low = ease
      else high = ease
    }
  }
  const { stretch, gaps, longs, widths, total } = spread(words, pairs, chosen, ease)
  let x = (width + total + (before - after) * stretch) / 2
  return words.map((word, i) => {
    x -= widths[i]
    const placed = { word, x, width: widths[i], stretch: scaleOf(word, stretch), long: longs[i] }
    x -= gaps[i] ?? 0
    return placed
  })
}

/** The stroke of a join reaches this far into the letters at both its ends, and is as thick as theirs. */
const LAP = 59
const THICK = 157

/** A long join as a pen draws it: it sinks from the right, swells at its lowest, and rises into the next letter. */
function joinPath(long: number) {
  const sag = Math.min(0.075 * EM, Math.max(0, long - 0.2 * EM) * 0.085)
  const low = 0.36 * long
  const path = new Path2D()
  path.moveTo(-LAP / 2, 0)
  path.lineTo(0, 0)
  path.bezierCurveTo(0.3 * low, 0, 0.35 * low, -sag, low, -sag)
  path.bezierCurveTo(0.7 * long, -sag, 0.8 * long, 0, long, 0)
  path.lineTo(long + LAP / 2, 0)
  path.lineTo(long + LAP / 2, THICK)
  path.lineTo(long, THICK)
  const top = THICK - 0.85 * sag
  path.bezierCurveTo(0.85 * long, THICK, 0.8 * long, top, low, top)
  path.bezierCurveTo(0.35 * low, top, 0.3 * low, THICK, 0, THICK)
  path.lineTo(-LAP / 2, THICK)
  path.closePath()
  return path
}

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
  for (const { word, x, stretch, long } of line) {
    const high = word.sign ? stretch : 1
    const base = baseline - (1 - high) * SIGN_MIDDLE * scale
    let grown = 0
    context.lineWidth = word.sign ? INK / 2 : INK
    for (const glyph of word.glyphs) {
      if (glyph.join && !long) continue
      const at = left + (x + glyph.x * stretch + grown) * scale
      const wide = glyph.join ? scale : scale * stretch
      context.setTransform(wide, 0, 0, -scale * high, at, base - glyph.y * scale * high)
      const path = glyph.join ? joinPath(long) : outline(glyph.id).path
      context.fill(path)
      context.stroke(path)
      if (glyph.join) grown = long
    }
  }
  context.resetTransform()
  drawOver(context, line, left, baseline, scale)
}

/** A few words around a middle, at the given size or as much smaller as keeps their ink within the height. */
export function drawName(
  context: SKRSContext2D,
  texts: string[],
  [x, y]: [number, number],
  height: number,
  largest: number,
) {
  const line = setLine(texts, 0, 0)
  const top = Math.max(...line.map(({ word }) => topOf(word.edge)))
  const bottom = Math.min(...line.map(({ word }) => bottomOf(word.edge)))
  const scale = Math.min(largest / EM, height / (top - bottom))
  drawLine(context, line, x, y + ((top + bottom) / 2) * scale, scale * EM)
}

/** Where the letters of a word begin and end, in font units of its line. */
export const inkOf = ({ word, x, width, stretch }: Placed, ends = bodyOf(word)): [number, number] => [
  x + ends[0] * stretch,
  x + width + (ends[1] - word.width) * stretch,
]

/** Where all of a word's ink begins and ends, with its tails and marks. */
export function boxOf(placed: Placed): [number, number] {
  const [left, right] = inkOf(placed, endsOf(placed.word.edge))
  return [left - INK / 2, right + INK / 2]
}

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
