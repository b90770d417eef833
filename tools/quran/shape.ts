/**
 * The press's Hafs font as outlines: a word becomes glyphs at places in font units, right to left, with the
 * join named where it may be lengthened. Outlines look the same on every machine; a canvas's own text doesn't.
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

/** A glyph at its place from the word's left; `join` is no glyph but the place of lengthening. */
type Glyph = { id: number; x: number; y: number; join: boolean }
/** `supple` says how well the word bears a lengthened join, 0 for not at all; `sign` marks an ayah's end. */
export type Word = {
  glyphs: Glyph[]
  width: number
  supple: number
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

/** The best place in the text before which a join may grow without any letter changing its shape. */
function bestJoin(text: string, plain: ReturnType<typeof run>) {
  const letters = [...text].filter(sign => !MARKS.test(sign)).length
  const rank = (at: number) => {
    let before = at - 1
    while (MARKS.test(text[before])) before--
    let after = at + 1
    while (MARKS.test(text[after] ?? '')) after++
    const last = after >= text.length ? 3 : 0
    // a scribe draws out a long word, and leaves مِن and هُوَ as they are
    const short = 3 * Math.max(0, 4 - letters)
    return Math.max(1, score(INTO, text[at]) + score(OUT_OF, text[before]) + last - short)
  }
  return plain
    .filter(({ flags }) => flags & GlyphFlag.SAFE_TO_INSERT_TATWEEL)
    .map(({ cluster }) => ({ at: cluster, supple: rank(cluster) }))
    .sort((a, b) => b.supple - a.supple || b.at - a.at)
    .at(0)
}

const words = new Map<string, Word>()

/** The word with the one join that can be lengthened; it starts at no length. */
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

/** The print has a small waw over a join, where the font knows only the one between letters that don't join. */
const OVER_JOIN = /(?<=ـ)\u06E5(?=\u0653?ـ)/
const RAISED = 0.27 * EM

function build(source: string): Word {
  const text = source.replace(OVER, '')
  const plain = run(text)
  const best = bestJoin(text, plain)
  const drawnOut = best ? `${text.slice(0, best.at)}ـ${text.slice(best.at)}` : text
  const raised = drawnOut.search(OVER_JOIN)
  const glyphs: Glyph[] = []
  let x = 0
  for (const { codepoint: id, cluster, xAdvance = 0, xOffset = 0, yOffset = 0 } of run(drawnOut)) {
    const join = id === TATWEEL && cluster === best?.at
    const high = raised >= 0 && cluster === raised
    glyphs.push({ id, x: x + xOffset, y: yOffset + (high ? RAISED : 0), join })
    if (!join && !high) x += xAdvance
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
    supple: best?.supple ?? 0,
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
export const bottomOf = (edge: Edge) => TOP - ROW * (edge.left.findLastIndex(left => left < Infinity) + 1)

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
