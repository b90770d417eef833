/**
 * A woven star pattern: octagons and squares side by side; from the middle of each edge two straps leave at one
 * angle and meet their neighbours. Every strap runs over one crossing and under the next.
 */
import type { SKRSContext2D } from '@napi-rs/canvas'
import { onCircle, type Point, polygon, rosette } from './ornament'

type Area = { left: number; top: number; right: number; bottom: number }
type Colours = { ground: string; star: string; small: string; strap: string; line: string; flower: string }
/** From the middle of an edge by a corner to the middle of the next edge. */
type Strap = [from: Point, corner: Point, to: Point]

const ANGLE = (64 / 360) * 2 * Math.PI

function strapsOf(x: number, y: number, edge: number, sides: number, turn: number): Strap[] {
  const half = Math.PI / sides
  const middle = edge / 2 / Math.tan(half)
  const corner = (middle * Math.cos(ANGLE)) / Math.cos(ANGLE - half)
  return Array.from({ length: sides }, (_, i) => [
    onCircle(x, y, middle, turn + (i + 0.5) / sides),
    onCircle(x, y, corner, turn + (i + 1) / sides),
    onCircle(x, y, middle, turn + (i + 1.5) / sides),
  ])
}

/** Fills the area, with a star's heart at the origin. */
export function weave(context: SKRSContext2D, area: Area, [x0, y0]: Point, edge: number, colours: Colours) {
  const pitch = edge * (1 + Math.SQRT2)
  const straps: Strap[] = []
  const stars: Point[] = []
  const tile = (shape: Strap[], fill: string) => {
    context.fillStyle = fill
    context.fill(polygon(shape.flat()))
    straps.push(...shape)
  }
  context.fillStyle = colours.ground
  context.fillRect(area.left, area.top, area.right - area.left, area.bottom - area.top)
  const first = (from: number, start: number) => start + (Math.floor((from - start) / pitch) - 1) * pitch
  for (let y = first(area.top, y0); y < area.bottom + pitch; y += pitch)
    for (let x = first(area.left, x0); x < area.right + pitch; x += pitch) {
      stars.push([x, y])
      tile(strapsOf(x, y, edge, 8, 1 / 16), colours.star)
      tile(strapsOf(x + pitch / 2, y + pitch / 2, edge, 4, 0), colours.small)
    }
  drawStraps(context, straps, edge * 0.11, colours)
  for (const at of stars) rosette(context, at, edge * 0.42, 8, colours.flower, colours.line)
}

function drawStraps(context: SKRSContext2D, straps: Strap[], width: number, { strap, line }: Colours) {
  const stroke = (points: Point[], colour: string, wide: number) => {
    context.strokeStyle = colour
    context.lineWidth = wide
    context.beginPath()
    for (const point of points) context.lineTo(...point)
    context.stroke()
  }
  context.lineJoin = 'miter'
  context.lineCap = 'round'
  for (const points of straps) stroke(points, line, width * 1.7)
  for (const points of straps) stroke(points, strap, width)

  // a strap lies on top where it begins
  context.lineCap = 'butt'
  for (const [[x, y], corner] of straps) {
    const long = Math.hypot(corner[0] - x, corner[1] - y)
    const [dx, dy] = [(corner[0] - x) / long, (corner[1] - y) / long]
    const over = (reach: number): Point[] => [
      [x - dx * reach, y - dy * reach],
      [x + dx * reach, y + dy * reach],
    ]
    stroke(over(width * 1.1), line, width * 1.7)
    // a little longer than its edges, or the cut would show
    stroke(over(width * 1.1 + 1.5), strap, width)
  }
}
