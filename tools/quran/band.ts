/** The band that carries a surah's name. */
import type { SKRSContext2D } from '@napi-rs/canvas'
import { drawLine, setLine } from './line'
import { EM } from './shape'

const WIDTH = 1418

export function drawBand(context: SKRSContext2D, name: string, top: number) {
  context.strokeStyle = '#3f9d86'
  context.lineWidth = 5
  context.strokeRect(30, top + 14, WIDTH - 60, 124)
  context.lineWidth = 2
  context.strokeRect(38, top + 22, WIDTH - 76, 108)
  context.fillStyle = '#2f7d6b'
  drawLine(context, setLine(['سورة', ...name.split(' ')], (WIDTH * EM) / 72, true), 0, top + 92, 72)
}
