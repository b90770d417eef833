/** The two opening pages: the text in a round field, ornament around it. */
import { createCanvas } from '@napi-rs/canvas'
import type { Line, Word } from './layout'
import { drawLine, setLine } from './line'
import { EM } from './shape'

export const WIDTH = 1418
export const HEIGHT = 2281
const SIZE = 84

/** Where each line stands, and each ayah on it: the reader finds ayat on these two pages by the same boxes. */
type Field = [top: number, bottom: number, ayat: [ayah: number, left: number, right: number][]][]
export const FIELDS: Record<number, Field> = {
  1: [
    [678, 849, [[1, 355, 1065]]],
    [854, 1011, [[2, 213, 1202]]],
    [
      1016,
      1184,
      [
        [3, 767, 1344],
        [4, 76, 767],
      ],
    ],
    [
      1189,
      1346,
      [
        [5, 327, 1349],
        [6, 71, 327],
      ],
    ],
    [
      1351,
      1523,
      [
        [6, 676, 1314],
        [7, 101, 676],
      ],
    ],
    [1528, 1696, [[7, 228, 1192]]],
    [1701, 1843, [[7, 426, 994]]],
  ],
  2: [
    [
      845,
      1008,
      [
        [1, 1024, 1202],
        [2, 217, 1024],
      ],
    ],
    [
      1013,
      1186,
      [
        [2, 1027, 1334],
        [3, 80, 1027],
      ],
    ],
    [
      1191,
      1348,
      [
        [3, 683, 1349],
        [4, 65, 683],
      ],
    ],
    [1353, 1521, [[4, 90, 1329]]],
    [1521, 1688, [[5, 222, 1192]]],
    [1693, 1840, [[5, 420, 999]]],
  ],
}

export function drawOpening(page: number, lines: Line[], basmala: Word[]) {
  const canvas = createCanvas(WIDTH, HEIGHT)
  const context = canvas.getContext('2d')
  context.fillStyle = '#fff'
  context.fillRect(0, 0, WIDTH, HEIGHT)
  context.fillStyle = '#000'
  const put = (words: Word[], left: number, right: number, baseline: number, centred = false) => {
    const placed = setLine(
      words.map(([, , text]) => text),
      ((right - left) * EM) / SIZE,
      centred,
    )
    drawLine(context, placed, left, baseline, SIZE)
  }
  const texts = lines.flatMap(([, content]) => (typeof content === 'object' ? [content] : []))
  FIELDS[page].forEach(([top, , ayat], i) => {
    for (const [ayah, left, right] of ayat)
      put(
        texts[i].filter(word => word[1] === ayah),
        left + 8,
        right - 8,
        top + 108,
      )
  })
  if (page === 2) put(basmala, 355, 1065, 678 + 108, true)
  return canvas
}
