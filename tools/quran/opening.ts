/** The two opening pages: the text in a round field, ornament around it. */
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas'
import type { Quran } from '../../app/quran/model'
import { BOXES } from '../../app/quran/reader/opening'
import { toAI } from '../../app/runtime/text'
import type { Line, Word } from './layout'
import { boxOf, drawLine, type Placed, setLine, USUAL } from './line'
import { BLUE, braid, cartouche, DEEP, GOLD, GREEN, PALE, rim, scallops, star, vine, WHITE } from './ornament'
import type { SetWord } from './page'
import { EM } from './shape'
import { weave } from './weave'

const WIDTH = 1418
const HEIGHT = 2281

export const SIZES: Record<number, number> = { 1: 90, 2: 84 }
const BASELINE = 108
const EDGE = 12
const BORDER = 30
const MIDDLE = WIDTH / 2
const FIELD = { y: 1261, wide: 724, high: 690 }

function drawFrame(context: SKRSContext2D) {
  const inner = EDGE + BORDER
  const area = { left: inner, top: inner, right: WIDTH - inner, bottom: HEIGHT - inner }
  context.save()
  context.beginPath()
  context.rect(area.left, area.top, area.right - area.left, area.bottom - area.top)
  context.clip()
  weave(context, area, [MIDDLE, FIELD.y], 62, {
    ground: GREEN,
    star: BLUE,
    small: GOLD,
    strap: PALE,
    line: GOLD,
    flower: PALE,
  })
  const field = scallops(MIDDLE, FIELD.y, FIELD.wide, FIELD.high, 48, 13)
  context.fillStyle = WHITE
  context.fill(field)
  rim(context, field, [
    [DEEP, 30],
    [PALE, 22],
    [GOLD, 6],
  ])
  context.restore()

  context.fillStyle = DEEP
  for (const [x, y, width, height] of [
    [EDGE, EDGE, WIDTH - 2 * EDGE, BORDER],
    [EDGE, HEIGHT - EDGE - BORDER, WIDTH - 2 * EDGE, BORDER],
    [EDGE, EDGE, BORDER, HEIGHT - 2 * EDGE],
    [WIDTH - EDGE - BORDER, EDGE, BORDER, HEIGHT - 2 * EDGE],
  ])
    context.fillRect(x, y, width, height)
  const [low, right, bottom] = [EDGE + BORDER / 2, WIDTH - EDGE - BORDER / 2, HEIGHT - EDGE - BORDER / 2]
  for (const y of [low, bottom]) braid(context, [inner, y], [WIDTH - inner, y], 22, [PALE, GOLD], DEEP)
  for (const x of [low, right]) braid(context, [x, inner], [x, HEIGHT - inner], 22, [PALE, GOLD], DEEP)
  context.strokeStyle = GOLD
  context.lineWidth = 3
  context.strokeRect(EDGE, EDGE, WIDTH - 2 * EDGE, HEIGHT - 2 * EDGE)
  context.strokeRect(inner, inner, WIDTH - 2 * inner, HEIGHT - 2 * inner)
  for (const x of [low, right])
    for (const y of [low, bottom]) {
      context.fillStyle = GOLD
      context.fill(star(x, y, 8, 14, 8))
    }
}

function drawPanel(context: SKRSContext2D, y: number, height: number, words: string[], size: number) {
  const [left, right] = [EDGE + BORDER, WIDTH - EDGE - BORDER]
  context.fillStyle = GREEN
  context.fillRect(left, y - height / 2, right - left, height)
  for (const way of [1, -1]) {
    context.save()
    context.translate(MIDDLE, y)
    context.scale(way, 1)
    const turns = height > 180 ? 2 : 3
    const radius = (right - MIDDLE - 392) / turns / 2
    vine(context, right - MIDDLE - 14 - turns * 2 * radius, 0, radius, turns, {
      stem: PALE,
      leaf: PALE,
      flower: GOLD,
      heart: WHITE,
    })
    context.restore()
  }
  for (const edge of [y - height / 2, y + height / 2]) {
    context.fillStyle = DEEP
    context.fillRect(left, edge - 7, right - left, 14)
    context.fillStyle = GOLD
    context.fillRect(left, edge - 4, right - left, 8)
  }
  const field = cartouche(MIDDLE, y, 710, height - 44)
  context.fillStyle = WHITE
  context.fill(field)
  rim(context, field, [
    [DEEP, 14],
    [GOLD, 8],
  ])
  context.fillStyle = '#000'
  drawLine(context, setLine(words, (WIDTH * EM) / size, 0), 0, y + size * 0.2, size)
}

type Stretch = {
  ayah: number
  words: Word[]
  placed: Placed[]
  left: number
  baseline: number
  box: number[]
}

/** The ayat of each line in their boxes [left, top, right, bottom]; the basmala of page 2 is ayah 0. */
export function setOpening(page: number, lines: Line[], basmala: Word[]): Stretch[] {
  const set = (ayah: number, words: Word[], box: number[], from = 0, to = 0): Stretch => {
    const left = box[0] + from
    const texts = words.map(([, , text]) => text)
    const placed = setLine(texts, ((box[2] - to - left) * EM) / SIZES[page], ayah ? undefined : USUAL)
    return { ayah, words, placed, left, baseline: box[1] + BASELINE, box }
  }
  const texts = lines.flatMap(([, content]) => (typeof content === 'object' ? [content] : []))
  const ayat = BOXES[page].flatMap(([top, bottom, ...row], i) => {
    const [start, end] = [row.at(-2), row[2]]
    return Array.from({ length: row.length / 3 }, (_, j) => {
      const [ayah, left, right] = row.slice(j * 3)
      const words = texts[i].filter(word => word[1] === ayah)
      // between two ayat each gives half the gap
      return set(ayah, words, [left, top, right, bottom], left === start ? 8 : 20, right === end ? 8 : 20)
    })
  })
  return page === 1 ? ayat : [set(0, basmala, [355, 678, 1065, 840]), ...ayat]
}

/** The text lines with the true box of every word, in pixels. */
export function openingWords(page: number, lines: Line[], basmala: Word[]): SetWord[][] {
  const rows = new Map<number, SetWord[]>()
  for (const { ayah, words, placed, left: start, baseline } of setOpening(page, lines, basmala)) {
    if (!ayah) continue
    const boxes = placed.map((each, i) => {
      const [left, right] = boxOf(each).map(x => start + (x * SIZES[page]) / EM)
      return { word: words[i], left, right }
    })
    rows.set(baseline, [...(rows.get(baseline) ?? []), ...boxes])
  }
  return [...rows.values()]
}

export function drawOpening(
  page: number,
  lines: Line[],
  basmala: Word[],
  [, name, ayat]: Quran['surahs'][number],
) {
  const canvas = createCanvas(WIDTH, HEIGHT)
  const context = canvas.getContext('2d')
  context.fillStyle = WHITE
  context.fillRect(0, 0, WIDTH, HEIGHT)
  drawFrame(context)
  drawPanel(context, EDGE + BORDER + 100, 200, ['سورة', name], 118)
  drawPanel(context, HEIGHT - EDGE - BORDER - 70, 140, ['وآياتها', toAI(ayat)], 80)
  context.fillStyle = '#000'
  for (const { placed, left, baseline } of setOpening(page, lines, basmala))
    drawLine(context, placed, left, baseline, SIZES[page])
  return canvas
}
