/** One finger drags the page sideways: it springs back, or glides out while its neighbour glides in. */
import { gap, pagesShown, spreadOn, useText } from './look'
import { neighbour, placeNeighbours } from './neighbours'
import { turn } from './reader'
import { el, loadSeq, PAGES, page, readerOpen } from './state'

let swipe: { x: number; samples: [time: number, x: number][] } | undefined
/** What ends the movement that follows a swipe: once, by its timer or by the next touch. */
let landing: { timer: ReturnType<typeof setTimeout>; step?: () => void } | undefined

/** Header and footer travel with the pictures. */
const mover = () => (useText() ? el.text() : el.leaf())

function move(x: number, transition = '') {
  const { style } = mover()
  style.transition = transition
  style.transform = x ? `translateX(${x}px)` : ''
}

/** Puts the page back in its place at once. */
export function land() {
  const last = landing
  swipe = landing = undefined
  clearTimeout(last?.timer)
  el.stage().classList.remove('drag')
  move(0)
  last?.step?.()
}

function travel(to: number, ms: number, curve: string, step?: () => void) {
  void mover().offsetWidth
  move(to, `transform ${ms}ms cubic-bezier(${curve})`)
  landing = { timer: setTimeout(land, ms + 10), step }
}

export function swipeStart({ touches: [{ clientX: x }], timeStamp }: TouchEvent) {
  land()
  swipe = { x, samples: [[timeStamp, x]] }
  placeNeighbours()
}

export function swipeMove({ touches: [{ clientX: x }], timeStamp }: TouchEvent) {
  if (!swipe) return
  swipe.samples.push([timeStamp, x])
  while (swipe.samples.length > 2 && timeStamp - swipe.samples[0][0] > 90) swipe.samples.shift()
  const dx = x - swipe.x
  const atEnd = dx > 0 ? pagesShown().includes(PAGES) : page === 1
  el.stage().classList.add('drag')
  move(atEnd ? dx / 4 : dx)
}

/** Whether a swipe turns the page: far enough, or quick enough, and not flicked back. */
function swipeTurns(dx: number, speed: number, width: number) {
  const along = speed * Math.sign(dx)
  return along > -0.2 && (Math.abs(dx) > Math.min(110, 0.28 * width) || (Math.abs(dx) > 16 && along > 0.3))
}

export function swipeEnd({ changedTouches: [{ clientX: x }], timeStamp, type }: TouchEvent) {
  if (!swipe) return
  const dx = x - swipe.x
  const [time, first] = swipe.samples[0]
  swipe = undefined
  const speed = timeStamp - time > 4 ? (x - first) / (timeStamp - time) : 0
  const direction = dx > 0 ? 1 : -1
  const turns = type === 'touchend' && swipeTurns(dx, speed, innerWidth)
  const next = page + direction
  if (turns && !useText() && !spreadOn() && next >= 1 && next <= PAGES)
    glide(dx, speed * direction, direction)
  else if (turns && turn(direction)) land()
  else travel(0, 300, '.25,.8,.3,1')
}

/** The page leaves at the finger's own speed. */
function glide(dx: number, speed: number, direction: 1 | -1) {
  const way = el.pages().offsetWidth + gap()
  const rest = Math.max(1, way - Math.abs(dx))
  const v = Math.max(0.35, speed)
  const ms = Math.round(Math.max(240, Math.min(460, (1.7 * rest) / v)))
  const slope = Math.min(1, (0.3 * v * ms) / rest).toFixed(3)
  const seq = loadSeq
  travel(direction * way, ms, `.3,${slope},.3,1`, () => {
    if (seq !== loadSeq || !readerOpen()) return
    const { img } = neighbour(direction)
    const url = img.getAttribute('src')
    if (url) {
      el.main().src = url
      el.main().dataset.p = img.dataset.p
    }
    turn(direction, false)
  })
}
