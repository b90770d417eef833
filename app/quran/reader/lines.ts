/** The words on each line of a page, and their spans as guessed from letters and pinned to measured ink. */
import { type Layout, type Line, quranFile, type Word } from '../model'

export type { Word }

type Marks = {
  m: [surah: number, ayah: number, x: number, y: number, half: number][]
  e: ([start: number, end: number] | null)[]
}

export type Row =
  | { t: 'e' | 'b' }
  | { t: 'h'; s: number }
  /** `ex` ink ends, `mk` measured ayah marks from the right, both as parts of the picture's width */
  | { t: 'x'; w: Word[]; ex?: [number, number] | null; mk?: Marks['m'] }

export type Span = { w: Word; a: number; b: number }

/** The lines and words of every page; null until they have come. */
export let LAY: Layout | null = null
/** For each page the true boxes of its words, as `boxes.ts` reads them. */
export let INK: Uint8Array[] | null = null
let MKS: Record<string, Marks | undefined> | null = null

const optional = <T>(file: string, read: (answer: Response) => Promise<T>) =>
  fetch(`mushaf/${file}`)
    .then(answer => (answer.ok ? read(answer) : null))
    .catch(() => null)

/** The file's bytes by page; nothing unless it has two for every word of this layout. */
function byPage(layout: Layout, bytes: ArrayBuffer | null) {
  const all = new Uint8Array(bytes ?? new ArrayBuffer())
  let at = 0
  const pages = layout.map(lines => {
    const count = lines.reduce((sum, [, words]) => sum + (Array.isArray(words) ? words.length : 0), 0)
    return all.subarray(at, (at += 2 * count))
  })
  return at === all.length ? pages : null
}

async function load() {
  const [layout, bytes] = await Promise.all([
    quranFile<Layout>('layout.json'),
    optional('words.bin', answer => answer.arrayBuffer()),
  ])
  INK = byPage(layout, bytes)
  if (!INK) MKS = await optional('marks.json', answer => answer.json())
  LAY = layout
}

let loading: Promise<void> | undefined

/** Brings the layout and the places of its words; a failure is forgotten, so that a later call asks again. */
export function layLoad(): Promise<void> {
  loading ??= load().catch(() => {
    loading = undefined
  })
  return loading
}

function rowOf(line: Line | undefined): Row {
  if (!line) return { t: 'e' }
  if (line[1] === 'h') return { t: 'h', s: line[2] as number }
  return line[1] === 'b' ? { t: 'b' } : { t: 'x', w: line[1] }
}

/** The page's lines as printed; none while the layout is missing. */
export function pageRows0(p: number): Row[] {
  const lines = LAY?.[p - 1]
  if (!lines) return []
  const count = p <= 2 ? lines[lines.length - 1][0] : 15
  return Array.from({ length: count }, (_, i) => rowOf(lines.find(([n]) => n === i + 1)))
}

export function pageRows(p: number): Row[] {
  const measured = MKS?.[p]
  return pageRows0(p).map((row, i) => {
    if (row.t !== 'x' || !measured) return row
    const mk = measured.m
      .filter(([, , , y]) => Math.min(14, Math.floor(y * 15)) === i)
      .sort((a, b) => b[2] - a[2])
    return { ...row, ex: measured.e[i], mk }
  })
}

/** How wide a word is, by its letters. */
export const wWeight = ([, , text, end]: Word) =>
  end ? 1.6 : Math.max(1, [...text.replace(/[\u064B-\u0670\u06D6-\u06ED\u08F3\u0640]/g, '')].length)

const GAP = 0.5

/** The words of a line with their stretch of it, as parts of the picture's width from its right edge. */
export function lineSpans(row: Extract<Row, { t: 'x' }>): Span[] {
  const weights = row.w.map(wWeight)
  const total = weights.reduce((sum, w) => sum + w, 0) + GAP * (row.w.length - 1)
  let x = 0
  const spans = row.w.map((w, i) => {
    const span = { w, a: x / total, b: (x + weights[i]) / total }
    x += weights[i] + GAP
    return span
  })
  if (!row.ex) return spans

  const ends = spans.filter(span => span.w[3])
  const marks = row.mk?.length === ends.length ? row.mk : []
  const points = [
    [0, 1 - row.ex[1]],
    ...ends.slice(0, marks.length).map(({ a, b }, i) => [(a + b) / 2, 1 - marks[i][2]]),
    [1, 1 - row.ex[0]],
  ].sort((p, q) => p[0] - q[0])
  const place = (v: number) => {
    const found = points.findIndex((point, i) => i > 0 && point[0] >= v)
    const [from, to] = points.slice((found < 0 ? points.length - 1 : found) - 1)
    return to[0] === from[0] ? from[1] : from[1] + ((v - from[0]) / (to[0] - from[0])) * (to[1] - from[1])
  }
  return spans.map(({ w, a, b }) => {
    const mark = w[3] ? marks[ends.findIndex(end => end.w === w)] : undefined
    return mark ? { w, a: 1 - mark[2] - mark[4], b: 1 - mark[2] + mark[4] } : { w, a: place(a), b: place(b) }
  })
}
