/** A page of the Mushaf from the third on: fifteen lines, each in its own fifteenth of the picture. */
import { createCanvas } from '@napi-rs/canvas'
import type { Quran } from '../../app/quran/model'
import { drawBand } from './band'
import type { Line, Word } from './layout'
import { boxOf, drawLine, type Placed, setLine, USUAL } from './line'
import { EM } from './shape'

export const WIDTH = 1418
export const LINE = 152
const MARGIN = 28
const SIZE = 76
/** With this baseline the tallest and the deepest line both stay within their fifteenth. */
const BASELINE = 99

/** Short lines that the print sets in the middle, most of them a surah's last. */
const CENTRED = new Set(
  (
    '49:15 76:14 106:5 207:14 248:15 255:2 366:14 410:15 417:14 427:15 440:3 482:15 498:14 599:9 600:9 600:15 ' +
    '601:4 602:5 602:11 602:15 603:10 603:15 604:4 604:9 604:14 604:15'
  ).split(' '),
)

export type SetWord = { word: Word; left: number; right: number }
type SetLine = { line: number; placed: Placed[]; words: SetWord[] }

/** The text lines of a page with the true box of every word, in pixels. Draws nothing. */
export function setPage(page: number, lines: Line[], basmala: Word[]): SetLine[] {
  const set: SetLine[] = []
  for (const [line, content] of lines) {
    if (content === 'h') continue
    const words = content === 'b' ? basmala : content
    const centred = content === 'b' || CENTRED.has(`${page}:${line}`)
    const scale = SIZE / EM
    const placed = setLine(
      words.map(([, , text]) => text),
      (WIDTH - 2 * MARGIN) / scale,
      centred ? USUAL : undefined,
    )
    const boxes = placed.map((each, i) => {
      const [left, right] = boxOf(each)
      return { word: words[i], left: MARGIN + left * scale, right: MARGIN + right * scale }
    })
    set.push({ line, placed, words: content === 'b' ? [] : boxes })
  }
  return set
}

export type Marks = {
  m: [surah: number, ayah: number, x: number, y: number, half: number][]
  e: [start: number, end: number][]
}

/**
 * What the reader guesses the words' places by, should their boxes be missing: the end marks and the ink's two ends, as
 * fractions.
 */
export function marksOf(set: SetLine[]): Marks {
  const share = (pixels: number, whole: number) => Math.round((pixels / whole) * 1e4) / 1e4
  const marks: Marks = { m: [], e: Array.from({ length: 15 }, () => [0, 1]) }
  for (const { line, words } of set) {
    if (!words.length) continue
    marks.e[line - 1] = [share(words.at(-1)!.left, WIDTH), share(words[0].right, WIDTH)]
    for (const { word, left, right } of words) {
      if (!word[3]) continue
      const middle = share((line - 1) * LINE + BASELINE - 0.24 * SIZE, 15 * LINE)
      marks.m.push([
        word[0],
        word[1],
        share((left + right) / 2, WIDTH),
        middle,
        share((right - left) / 2, WIDTH),
      ])
    }
  }
  return marks
}

export function drawPage(lines: Line[], set: SetLine[], surahs: Quran['surahs']) {
  const canvas = createCanvas(WIDTH, 15 * LINE)
  const context = canvas.getContext('2d')
  context.fillStyle = '#fff'
  context.fillRect(0, 0, canvas.width, canvas.height)
  for (const [line, kind, surah] of lines)
    if (kind === 'h') drawBand(context, surahs[surah! - 1][1], (line - 1) * LINE)
  context.fillStyle = '#000'
  for (const { line, placed } of set) drawLine(context, placed, MARGIN, (line - 1) * LINE + BASELINE, SIZE)
  return canvas
}
