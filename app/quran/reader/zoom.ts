/** Two fingers magnify the page, and one then moves it; a strong pull at its edge turns it. */
import { within } from '../../runtime/text'
import { zApply, zReset } from './look'
import { turn } from './reader'
import { el, ZM } from './state'

type Point = { x: number; y: number }

/** What two fingers do, and what one does. Each begins from the zoom as it then stood. */
let pinch: { from: typeof ZM; distance: number; middle: Point } | undefined
let pan: { from: typeof ZM; at: Point; dx: number; left?: boolean; right?: boolean } | undefined

function points({ touches }: TouchEvent): Point[] {
  const { left, top } = el.stage().getBoundingClientRect()
  return [...touches].map(touch => ({ x: touch.clientX - left, y: touch.clientY - top }))
}

const between = ([a, b]: Point[]) => ({
  distance: Math.hypot(a.x - b.x, a.y - b.y) || 1,
  middle: { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 },
})

export const zooming = () => !!(pinch ?? pan)

export function pinchStart(e: TouchEvent) {
  pinch = { from: { ...ZM }, ...between(points(e)) }
  pan = undefined
  ZM.moved = true
}

export function panStart(e: TouchEvent) {
  const right = ZM.x <= el.pane().clientWidth * (1 - ZM.s) + 1
  pan = { from: { ...ZM }, at: points(e)[0], dx: 0, left: ZM.x >= -1, right }
  ZM.moved = false
}

export function zoomMove(e: TouchEvent) {
  if (e.cancelable) e.preventDefault()
  if (pinch && e.touches.length > 1) {
    const { from, middle } = pinch
    const now = between(points(e))
    ZM.s = within(1, (from.s * now.distance) / pinch.distance, 4)
    ZM.x = now.middle.x - ((middle.x - from.x) / from.s) * ZM.s
    ZM.y = now.middle.y - ((middle.y - from.y) / from.s) * ZM.s
  } else if (pan) {
    const [{ x, y }] = points(e)
    const [dx, dy] = [x - pan.at.x, y - pan.at.y]
    if (Math.abs(dx) + Math.abs(dy) > 6) ZM.moved = true
    pan.dx = dx
    ZM.x = pan.from.x + dx
    ZM.y = pan.from.y + dy
  }
  zApply()
}

export function zoomEnd(e: TouchEvent) {
  if (pinch && e.touches.length < 2) {
    pinch = undefined
    if (ZM.s < 1.08) zReset()
    else if (e.touches.length) pan = { from: { ...ZM }, at: points(e)[0], dx: 0 }
  } else if (pan && !e.touches.length) {
    const { left, right, dx } = pan
    pan = undefined
    if (e.type === 'touchcancel') return
    if (left && dx > 70) turn(1)
    else if (right && dx < -70) turn(-1)
  }
}
