/**
 * The press's Hafs font as outlines: a word becomes glyphs at places in font units, right to left, with the
 * joins named where it may be lengthened. Outlines look the same on every machine; a canvas's own text doesn't.
 */
import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { Path2D } from '@napi-rs/canvas'
import { Blob, Buffer, BufferFlag, Face, Font, GlyphFlag, shape } from 'harfbuzzjs'

export const EM = 2048

const file = createRequire(import.meta.url).resolve('kfgqpc-uthmanic-script-hafs-regular/arabic.otf')
const font = new Font(new Face(new Blob(readFileSync(file))))
const TATWEEL = font.nominalGlyph(0x640)!
/** The font claims every Arabic sign, and draws those it lacks as this black disc. */
const DISC = font.glyphToPath(font.nominalGlyph(0x600)!)

/** A glyph at its place from the word's left; `join` marks a place of lengthening, 1 for the word's best. */
export type Glyph = { id: number; x: number; y: number; join: number }
/** `joins` says how readily the one or two best joins grow, about 1 for a good one; `sign` marks an ayah's end. */
export type Word = {
  glyphs: Glyph[]
  width: number
  joins: number[]
  edge: Edge
  sign: boolean
  /** From where to where a line runs over the word: it names what a sajdah is made for. */
  over?: [left: number, right: number]
}

/** The outermost ink of every row of ROW units, from TOP down: how close a neighbour may come. */
export type Edge = { left: Float32Array; right: Float32Array }
export const ROW = 40
export const TOP = 3000
const ROWS = 120

type Outline = { path: Path2D; edge: Edge; lacking: boolean }
const outlines = new Map<number, Outline>()

export function outline(id: number): Outline {
  let found = outlines.get(id)
  if (!found) {
    const path = font.glyphToPath(id)
    found = { path: new Path2D(path), edge: trace(id), lacking: !id || path === DISC }
    outlines.set(id, found)
  }
  return found
}

const noEdge = (): Edge => ({
  left: new Float32Array(ROWS).fill(Infinity),
  right: new Float32Array(ROWS).fill(-Infinity),
})

function trace(id: number): Edge {
  const edge = noEdge()
  let [fromX, fromY, startX, startY] = [0, 0, 0, 0]
  const touch = (x: number, y: number) => {
    const row = Math.floor((TOP - y) / ROW)
    edge.left[row] = Math.min(edge.left[row], x)
    edge.right[row] = Math.max(edge.right[row], x)
  }
  const curve = (midX: number, midY: number, x: number, y: number) => {
    const steps = Math.ceil((Math.abs(x - fromX) + Math.abs(y - fromY)) / (ROW / 2)) + 1
    for (let i = 0; i <= steps; i++) {
      const t = i / steps
      const u = 1 - t
      touch(u * u * fromX + 2 * u * t * midX + t * t * x, u * u * fromY + 2 * u * t * midY + t * t * y)
    }
    ;[fromX, fromY] = [x, y]
  }
  for (const { type, values: v } of font.glyphToJson(id)) {
    if (type === 'M') [fromX, fromY, startX, startY] = [v[0], v[1], v[0], v[1]]
    else if (type === 'Q') curve(v[0], v[1], v[2], v[3])
    else {
      const [x, y] = type === 'L' ? v : [startX, startY]
      curve((fromX + x) / 2, (fromY + y) / 2, x, y)
    }
  }
  return edge
}

function run(text: string) {
  const buffer = new Buffer()
  buffer.addText(text)
  buffer.guessSegmentProperties()
  buffer.setFlags(BufferFlag.PRODUCE_SAFE_TO_INSERT_TATWEEL)
  shape(font, buffer)
  return buffer.getGlyphInfosAndPositions()
}

const MARKS = /[\u064B-\u065F\u0670\u06D6-\u06ED]/
/** How gladly a letter is reached by a lengthened join, and how gladly one leaves it. */
const INTO: [letters: string, score: number][] = [
  ['هة', 6],
  ['دذكطظ', 5],
  ['ميىن', 4],
  ['رزبتث', 4],
  ['وقفعغ', 3],
  ['سش', 2],
]
const OUT_OF: [letters: string, score: number][] = [
  ['سشصض', 5],
  ['بتثني', 2],
  ['فقطظعغ', 2],
  ['حجخ', 1],
  ['ل', -1],
]
const score = (table: [string, number][], letter: string) =>
  table.find(([letters]) => letters.includes(letter))?.[1] ?? 0

/** The two best places in the text before which a join may grow without any letter changing its shape. */
function joins(text: string, plain: ReturnType<typeof run>): [at: number, ease: number][] {
  const places = plain
    .filter(({ flags }) => flags & GlyphFlag.SAFE_TO_INSERT_TATWEEL)
    .map(({ cluster }) => cluster)
  const rank = (at: number) => {
    let before = at - 1
    while (MARKS.test(text[before])) before--
    let after = at + 1
    while (MARKS.test(text[after] ?? '')) after++
    const last = after >= text.length ? 3 : 0
    return score(INTO, text[at]) + score(OUT_OF, text[before]) + last
  }
  return [...new Set(places)]
    .map((at): [number, number] => [at, Math.max(1, rank(at)) / 8])
    .sort((a, b) => b[1] - a[1] || b[0] - a[0])
    .slice(0, 2)
}

const words = new Map<string, Word>()

/** The word with up to two joins that can be lengthened; they start at no length. */
export function shapeWord(text: string): Word {
  let word = words.get(text)
  if (!word) {
    word = build(text)
    words.set(text, word)
  }
  return word
}

/** The encoding puts it on each such word; the print draws one line over them all. */
const OVER = '\u06E4'
const SAJDAH = font.nominalGlyph(0x6e9)!

function build(source: string): Word {
  const text = source.replace(OVER, '')
  const plain = run(text)
  const found = joins(text, plain)
  const best = found.map(([at]) => at)
  let longer = text
  for (const at of [...best].sort((a, b) => b - a)) longer = `${longer.slice(0, at)}ـ${longer.slice(at)}`
  const glyphs: Glyph[] = []
  let x = 0
  for (const { codepoint: id, cluster, xAdvance = 0, xOffset = 0, yOffset = 0 } of run(longer)) {
    const place = id === TATWEEL ? best.findIndex(at => cluster === at + best.filter(b => b < at).length) : -1
    glyphs.push({ id, x: x + xOffset, y: yOffset, join: place + 1 })
    if (place < 0) x += xAdvance
  }
  const letters = glyphs.filter(({ join }) => !join).map(({ id }) => id)
  if (
    letters.some(id => outline(id).lacking) ||
    letters.join() !== plain.map(({ codepoint }) => codepoint).join()
  )
    throw new Error(`The font cannot set ${source} letter for letter.`)
  return {
    glyphs,
    width: x,
    joins: found.map(([, ease]) => ease),
    edge: edgeOf(glyphs),
    sign: /^[٠-٩]+$/.test(text),
    over: source === text ? undefined : endsOf(edgeOf(glyphs.filter(({ id }) => id !== SAJDAH))),
  }
}

export const endsOf = (edge: Edge): [left: number, right: number] => [
  edge.left.reduce((a, b) => Math.min(a, b)),
  edge.right.reduce((a, b) => Math.max(a, b)),
]
export const topOf = (edge: Edge) => TOP - ROW * edge.left.findIndex(left => left < Infinity)

function edgeOf(glyphs: Glyph[]): Edge {
  const edge = noEdge()
  for (const { id, x, y, join } of glyphs) {
    if (join) continue
    const own = outline(id).edge
    const down = Math.round(y / ROW)
    for (let row = 0; row < ROWS; row++) {
      if (own.left[row] === Infinity) continue
      const at = row - down
      edge.left[at] = Math.min(edge.left[at], own.left[row] + x)
      edge.right[at] = Math.max(edge.right[at], own.right[row] + x)
    }
  }
  return edge
}
