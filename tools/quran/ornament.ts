/**
 * The ornament of the Mushaf: vines, rosettes, a braid and the fields they frame, drawn with rule and compass.
 * Colours are of middle brightness: the night look turns light into dark and keeps the hue. Their digits come in
 * pairs because the pages are packed in steps of 17.
 */
import { Path2D, type SKRSContext2D } from '@napi-rs/canvas'

export const GREEN = '#449988'
export const DEEP = '#227766'
export const GOLD = '#ccaa44'
export const PALE = '#ffeebb'
export const BLUE = '#4477aa'
export const WHITE = '#ffffff'

export type Point = [x: number, y: number]

export const onCircle = (x: number, y: number, radius: number, turn: number): Point => [
  x + radius * Math.cos(turn * 2 * Math.PI),
  y + radius * Math.sin(turn * 2 * Math.PI),
]

export function polygon(points: Point[]): Path2D {
  const path = new Path2D()
  points.forEach(([x, y], i) => {
    if (i) path.lineTo(x, y)
    else path.moveTo(x, y)
  })
  path.closePath()
  return path
}

export const star = (x: number, y: number, points: number, outer: number, inner: number, turn = 0) =>
  polygon(
    Array.from({ length: points * 2 }, (_, i) =>
      onCircle(x, y, i % 2 ? inner : outer, turn + i / points / 2),
    ),
  )

/** Strokes a path from the widest line to the narrowest. */
export function rim(context: SKRSContext2D, path: Path2D, lines: [colour: string, width: number][]) {
  context.lineJoin = 'miter'
  for (const [colour, width] of lines) {
    context.strokeStyle = colour
    context.lineWidth = width
    context.stroke(path)
  }
}

/** A leaf that leaves the stem at its root and bends to one side; `bend` 1 or -1. */
function leaf(
  context: SKRSContext2D,
  [x, y]: Point,
  turn: number,
  length: number,
  bend: number,
  fill: string,
) {
  context.save()
  context.translate(x, y)
  context.rotate(turn)
  context.scale(length, length * bend)
  context.beginPath()
  context.moveTo(0, 0)
  context.bezierCurveTo(0.2, -0.26, 0.62, -0.34, 1, 0.04)
  context.bezierCurveTo(0.84, -0.08, 0.68, -0.1, 0.56, -0.01)
  context.bezierCurveTo(0.58, 0.1, 0.66, 0.16, 0.76, 0.17)
  context.bezierCurveTo(0.5, 0.25, 0.18, 0.16, 0, 0)
  context.fillStyle = fill
  context.fill()
  context.restore()
}

export function rosette(
  context: SKRSContext2D,
  [x, y]: Point,
  radius: number,
  petals: number,
  fill: string,
  heart: string,
) {
  const wide = 2.9 / petals
  context.fillStyle = fill
  for (let i = 0; i < petals; i++) {
    context.save()
    context.translate(x, y)
    context.rotate(((i + 0.5) / petals) * 2 * Math.PI)
    context.beginPath()
    context.moveTo(0, 0)
    context.bezierCurveTo(radius * 0.3, -radius * wide, radius * 0.9, -radius * wide, radius, 0)
    context.bezierCurveTo(radius * 0.9, radius * wide, radius * 0.3, radius * wide, 0, 0)
    context.fill()
    context.restore()
  }
  context.beginPath()
  context.arc(x, y, radius * 0.3, 0, 2 * Math.PI)
  context.fillStyle = heart
  context.fill()
}

type Vine = { stem: string; leaf: string; flower: string; heart: string }

/** A running vine: half circles up and down, from each a tendril that winds inward to a flower. */
export function vine(
  context: SKRSContext2D,
  left: number,
  middle: number,
  radius: number,
  turns: number,
  colours: Vine,
) {
  for (let i = 0; i < turns; i++) {
    const x = left + radius * (2 * i + 1)
    const way = i % 2 ? -1 : 1
    const point = (t: number): Point => {
      // half a turn on the circle, then inward
      const shrink = t < 0.5 ? 1 : 1 - 0.72 * ((t - 0.5) / 0.95) ** 1.2
      const turn = Math.PI + way * t * 2 * Math.PI
      return [x + radius * shrink * Math.cos(turn), middle + radius * shrink * Math.sin(turn)]
    }
    context.strokeStyle = colours.stem
    context.lineCap = 'round'
    context.lineJoin = 'round'
    context.lineWidth = radius * 0.07
    context.beginPath()
    for (let t = 0; t < 1.41; t += 0.01) context.lineTo(...point(t))
    context.stroke()
    const grow = (t: number, lean: number, length: number) => {
      const [ax, ay] = point(t)
      const [bx, by] = point(t + 0.01)
      leaf(
        context,
        [ax, ay],
        Math.atan2(by - ay, bx - ax) + lean * way,
        radius * length,
        lean * way > 0 ? -1 : 1,
        colours.leaf,
      )
    }
    grow(0.13, -0.4, 0.62)
    grow(0.4, -0.55, 0.5)
    grow(0.3, 0.45, 0.55)
    grow(0.6, 0.5, 0.5)
    grow(0.7, -0.45, 0.62)
    grow(0.9, -0.5, 0.5)
    grow(1.06, 0.6, 0.34)
    rosette(context, [x, middle], radius * 0.36, 8, colours.flower, colours.heart)
  }
}

/** A field with a point at both ends, for a name. */
export function cartouche(x: number, y: number, width: number, height: number): Path2D {
  const path = new Path2D()
  const side = width / 2 - height * 0.72
  const half = height / 2
  const end = (way: 1 | -1, down: 1 | -1, back: boolean) => {
    const at = (dx: number, dy: number): Point => [x + way * (side + dx * height), y + down * dy * height]
    const points = [
      at(0, 0.5),
      at(0.02, 0.3),
      at(0.14, 0.24),
      at(0.26, 0.26),
      at(0.46, 0.3),
      at(0.5, 0.07),
      at(0.72, 0),
    ]
    if (back) points.reverse()
    path.bezierCurveTo(...points[1], ...points[2], ...points[3])
    path.bezierCurveTo(...points[4], ...points[5], ...points[6])
  }
  path.moveTo(x - side, y - half)
  path.lineTo(x + side, y - half)
  end(1, -1, false)
  end(1, 1, true)
  path.lineTo(x - side, y + half)
  end(-1, 1, false)
  end(-1, -1, true)
  path.closePath()
  return path
}

/** Two cords wound round each other from one point to another, over and under in turn. */
export function braid(
  context: SKRSContext2D,
  [x1, y1]: Point,
  [x2, y2]: Point,
  width: number,
  cords: [string, string],
  line: string,
) {
  const length = Math.hypot(x2 - x1, y2 - y1)
  const count = Math.round(length / (width * 1.25))
  const half = length / count
  const thick = width * 0.26
  const piece = (from: number, to: number, cord: 0 | 1) => {
    const height = (width / 2 - thick) * (cord ? -1 : 1)
    // the cord itself a little longer than its edges, or the cut would show
    for (const [colour, wide, more] of [
      [line, thick * 1.6, 0],
      [cords[cord], thick, 1],
    ] as const) {
      context.strokeStyle = colour
      context.lineWidth = wide
      context.beginPath()
      for (let i = 0; i <= 24; i++) {
        const x = from - more + ((to - from + 2 * more) * i) / 24
        context.lineTo(x, height * Math.sin((x / half) * Math.PI))
      }
      context.stroke()
    }
  }
  context.save()
  context.translate(x1, y1)
  context.rotate(Math.atan2(y2 - y1, x2 - x1))
  context.lineCap = 'butt'
  for (let i = 0; i < count; i++) for (const cord of [0, 1] as const) piece(i * half, (i + 1) * half, cord)
  for (let i = 0; i <= count; i++)
    piece(Math.max(0, (i - 0.3) * half), Math.min(length, (i + 0.3) * half), i % 2 ? 0 : 1)
  context.restore()
}

/** A round field with a scalloped edge. */
export function scallops(x: number, y: number, wide: number, high: number, lobes: number, depth: number) {
  const path = new Path2D()
  const steps = lobes * 16
  for (let i = 0; i < steps; i++) {
    const turn = (i / steps) * 2 * Math.PI
    const out = depth * Math.abs(Math.sin((turn * lobes) / 2))
    path.lineTo(x + (wide + out) * Math.sin(turn), y - (high + out) * Math.cos(turn))
  }
  path.closePath()
  return path
}
