/**
 * The ornament of the Mushaf: a woven star pattern, a braid, rosettes and leaves, drawn with rule and compass.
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

type Point = [x: number, y: number]

const onCircle = (x: number, y: number, radius: number, turn: number): Point => [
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

const meet = (a: Point, u: Point, b: Point, v: Point): Point => {
  const t = ((b[0] - a[0]) * v[1] - (b[1] - a[1]) * v[0]) / (u[0] * v[1] - u[1] * v[0])
  return [a[0] + u[0] * t, a[1] + u[1] * t]
}

/**
 * Octagons and squares side by side; from the middle of each edge two straps leave at one angle and meet their
 * neighbours. Every strap runs over one crossing and under the next.
 */
export function weave(
  context: SKRSContext2D,
  area: { left: number; top: number; right: number; bottom: number },
  origin: Point,
  edge: number,
  colours: { ground: string; star: string; small: string; strap: string; line: string; flower: string },
  strap = edge * 0.11,
) {
  const pitch = edge * (1 + Math.SQRT2)
  const angle = (64 / 360) * 2 * Math.PI
  context.fillStyle = colours.ground
  context.fillRect(area.left, area.top, area.right - area.left, area.bottom - area.top)

  const bands: Point[][] = []
  const crossings: [Point, Point][] = []
  const flowers: Point[] = []
  const tile = (x: number, y: number, sides: number, turn: number, fill: string) => {
    const radius = edge / 2 / Math.sin(Math.PI / sides)
    const corners = Array.from({ length: sides }, (_, i) => onCircle(x, y, radius, turn + i / sides))
    const middles = corners.map((corner, i): { at: Point; along: Point; into: Point } => {
      const next = corners[(i + 1) % sides]
      const along: Point = [(next[0] - corner[0]) / edge, (next[1] - corner[1]) / edge]
      return {
        at: [(corner[0] + next[0]) / 2, (corner[1] + next[1]) / 2],
        along,
        into: [-along[1], along[0]],
      }
    })
    const shape: Point[] = []
    middles.forEach(({ at, along, into }, i) => {
      const next = middles[(i + 1) % sides]
      const out: Point = [
        Math.cos(angle) * along[0] + Math.sin(angle) * into[0],
        Math.cos(angle) * along[1] + Math.sin(angle) * into[1],
      ]
      const back: Point = [
        -Math.cos(angle) * next.along[0] + Math.sin(angle) * next.into[0],
        -Math.cos(angle) * next.along[1] + Math.sin(angle) * next.into[1],
      ]
      const corner = meet(at, out, next.at, back)
      bands.push([at, corner, next.at])
      crossings.push([at, out])
      shape.push(at, corner)
    })
    context.fillStyle = fill
    context.fill(polygon(shape))
    if (sides === 8) flowers.push([x, y])
  }
  const first = (from: number, start: number) => start + Math.floor((from - start) / pitch) * pitch
  for (let y = first(area.top, origin[1]) - pitch; y < area.bottom + pitch; y += pitch)
    for (let x = first(area.left, origin[0]) - pitch; x < area.right + pitch; x += pitch) {
      tile(x, y, 8, 1 / 16, colours.star)
      tile(x + pitch / 2, y + pitch / 2, 4, 0, colours.small)
    }

  context.lineJoin = 'miter'
  const stroke = (points: Point[], colour: string, width: number) => {
    context.strokeStyle = colour
    context.lineWidth = width
    context.beginPath()
    for (const [x, y] of points) context.lineTo(x, y)
    context.stroke()
  }
  context.lineCap = 'round'
  for (const points of bands) stroke(points, colours.line, strap * 1.7)
  for (const points of bands) stroke(points, colours.strap, strap)
  context.lineCap = 'butt'
  for (const [[x, y], [dx, dy]] of crossings) {
    const over: Point[] = [
      [x - dx * strap * 1.1, y - dy * strap * 1.1],
      [x + dx * strap * 1.1, y + dy * strap * 1.1],
    ]
    stroke(over, colours.line, strap * 1.7)
    // a little longer than its edges, or the cut would show
    stroke(
      [...over].map(([px, py], i) => [px + (i - 0.5) * 3 * dx, py + (i - 0.5) * 3 * dy]),
      colours.strap,
      strap,
    )
  }
  for (const at of flowers) rosette(context, at, edge * 0.42, 8, colours.flower, colours.line)
}

/** A leaf that leaves the stem at its root and bends to one side; `bend` 1 or -1. */
export function leaf(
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

export type Vine = { stem: string; leaf: string; flower: string; heart: string }

/** A running vine: half circles up and down, from each a tendril that winds inward to a flower. */
export function vine(
  context: SKRSContext2D,
  left: number,
  middle: number,
  radius: number,
  turns: number,
  colours: Vine,
  up = 1,
) {
  for (let i = 0; i < turns; i++) {
    const x = left + radius * (2 * i + 1)
    const way = i % 2 ? -up : up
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
  colours: { cords: [string, string]; line: string; eye?: string },
) {
  const length = Math.hypot(x2 - x1, y2 - y1)
  const half = length / Math.max(1, Math.round(length / (width * 1.25)))
  const thick = width * 0.26
  context.save()
  context.translate(x1, y1)
  context.rotate(Math.atan2(y2 - y1, x2 - x1))
  const cord = (from: number, to: number, side: number, colour: string, line: boolean) => {
    for (const [stroke, wide] of line
      ? ([
          [colours.line, thick * 1.6],
          [colour, thick],
        ] as const)
      : ([[colour, thick]] as const)) {
      context.strokeStyle = stroke
      context.lineWidth = wide
      context.beginPath()
      // the cord a little longer than its edges, or the cut would show
      const more = stroke === colour ? 1 : 0
      for (let i = 0; i <= 24; i++) {
        const x = from - more + ((to - from + 2 * more) * i) / 24
        context.lineTo(x, side * (width / 2 - thick) * Math.sin((x / half) * Math.PI))
      }
      context.stroke()
    }
  }
  context.lineCap = 'butt'
  const count = Math.round(length / half)
  for (const i of Array(count).keys())
    for (const side of [1, -1]) cord(i * half, (i + 1) * half, side, colours.cords[side > 0 ? 0 : 1], true)
  for (const i of Array(count + 1).keys()) {
    const side = i % 2 ? 1 : -1
    cord(
      Math.max(0, (i - 0.3) * half),
      Math.min(length, (i + 0.3) * half),
      side,
      colours.cords[side > 0 ? 0 : 1],
      true,
    )
  }
  if (colours.eye)
    for (const i of Array(count).keys()) {
      context.beginPath()
      context.arc((i + 0.5) * half, 0, width * 0.11, 0, 2 * Math.PI)
      context.fillStyle = colours.eye
      context.fill()
    }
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
