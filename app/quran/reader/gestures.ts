/** Swipe, pinch, drag and tap on the stage, and the bars that a tap shows or hides. */
import { closeSheet } from '../../runtime/sheet'
import { store } from '../../runtime/store'
import { fillAspect } from './fill'
import { pagesShown, useText, wideNow, zApply, zClamp, zReset } from './look'
import { gap, neighbour, placeNeighbours, syncNeighbours } from './neighbours'
import { clearHl } from './overlay'
import { paintAyc, paintLater } from './paint'
import { pageURL, urlDone, urlKey } from './pictures'
import { renderPage, turn } from './reader'
import { cancelPress, choose, pressEnded } from './select'
import { barsMove, el, loadSeq, PAGES, page, readerOpen, setPage, ZM } from './state'
import { tapWord } from './tapword'

type Point = { x: number; y: number }
type Pinch = { d: number; m: Point; s: number; x: number; y: number }
type Pan = { p: Point; x: number; y: number; left: boolean; right: boolean; dx: number }

let pinch: Pinch | undefined
let pan: Pan | undefined
let swipe: { x: number; samples: [time: number, x: number][]; frame: number } | undefined
let landing: { timer: ReturnType<typeof setTimeout>; run: () => void } | undefined

const onStage = (touch: Touch): Point => {
  const box = el.stage().getBoundingClientRect()
  return { x: touch.clientX - box.left, y: touch.clientY - box.top }
}

const mover = () => (useText() ? el.text() : el.pages())

/** Header and footer travel with the pictures. */
function move(x: number, transition = '') {
  const along = useText() ? [] : ['#pimgHead', '#pimgNo'].map(id => el.pane().querySelector<HTMLElement>(id)!)
  for (const { style } of [mover(), ...along]) {
    style.transition = transition
    style.transform = x ? `translateX(${x}px)` : ''
  }
}

function pinchOf([a, b]: Point[]): Pinch {
  const m = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 }
  return { d: Math.hypot(a.x - b.x, a.y - b.y) || 1, m, s: ZM.s, x: ZM.x, y: ZM.y }
}

function panFrom(touch: Touch): Pan {
  const width = el.pane().clientWidth
  return {
    p: onStage(touch),
    x: ZM.x,
    y: ZM.y,
    left: ZM.x >= -1,
    right: ZM.x <= width * (1 - ZM.s) + 1,
    dx: 0,
  }
}

function touchStart(e: TouchEvent) {
  if (e.touches.length === 2 && !useText()) {
    if (swipe) cancelAnimationFrame(swipe.frame)
    swipe = undefined
    cancelPress()
    mover().classList.remove('drag')
    move(0)
    pinch = pinchOf([...e.touches].map(onStage))
    ZM.moved = true
  } else if (ZM.s > 1) {
    pan = panFrom(e.touches[0])
    ZM.moved = false
  } else {
    land()
    ZM.moved = false
    const x = e.touches[0].clientX
    swipe = { x, samples: [[performance.now(), x]], frame: 0 }
    placeNeighbours()
  }
}

function touchMove(e: TouchEvent) {
  if (pinch && e.touches.length > 1) {
    e.preventDefault()
    const now = pinchOf([...e.touches].map(onStage))
    ZM.s = Math.min(4, Math.max(1, (pinch.s * now.d) / pinch.d))
    ZM.x = now.m.x - ((pinch.m.x - pinch.x) / pinch.s) * ZM.s
    ZM.y = now.m.y - ((pinch.m.y - pinch.y) / pinch.s) * ZM.s
    zClamp()
    zApply()
  } else if (pan && ZM.s > 1) {
    e.preventDefault()
    const p = onStage(e.touches[0])
    const [dx, dy] = [p.x - pan.p.x, p.y - pan.p.y]
    if (Math.abs(dx) + Math.abs(dy) > 6) {
      ZM.moved = true
      cancelPress()
    }
    pan.dx = dx
    ZM.x = pan.x + dx
    ZM.y = pan.y + dy
    zClamp()
    zApply()
  } else if (swipe) {
    const x = e.touches[0].clientX
    const now = performance.now()
    swipe.samples.push([now, x])
    while (swipe.samples.length > 2 && now - swipe.samples[0][0] > 90) swipe.samples.shift()
    const dx = x - swipe.x
    const end = (dx > 0 && page === PAGES) || (dx < 0 && page === 1)
    mover().classList.add('drag')
    cancelAnimationFrame(swipe.frame)
    swipe.frame = requestAnimationFrame(() => move(end ? dx / 4 : dx))
  }
}

function touchEnd(e: TouchEvent) {
  if (pinch) {
    if (e.touches.length > 1) return
    pinch = undefined
    if (ZM.s < 1.08) zReset()
    else if (e.touches.length) pan = { ...panFrom(e.touches[0]), left: false, right: false }
  } else if (pan) {
    if (e.touches.length) return
    const { left, right, dx } = pan
    pan = undefined
    if (left && dx > 70) turn(1)
    else if (right && dx < -70) turn(-1)
  } else if (swipe) endSwipe(e.changedTouches[0].clientX)
}

/** Whether a swipe turns the page: far enough, or quick enough, and not flicked back. */
export const swipeTurns = (dx: number, speed: number, width: number) => {
  const along = speed * Math.sign(dx)
  return along > -0.2 && (Math.abs(dx) > Math.min(110, 0.28 * width) || (Math.abs(dx) > 16 && along > 0.3))
}

function endSwipe(x: number) {
  const { x: from, samples, frame } = swipe!
  swipe = undefined
  cancelAnimationFrame(frame)
  const dx = x - from
  const [time, first] = samples[0]
  const elapsed = performance.now() - time
  const speed = elapsed > 4 ? (x - first) / elapsed : 0
  const direction = dx > 0 ? 1 : -1
  const next = page + direction
  const turns = dx !== 0 && swipeTurns(dx, speed, innerWidth)
  const alone = !useText() && pagesShown().length === 1
  if (turns && alone && next >= 1 && next <= PAGES) return glide(dx, speed * direction, direction)
  move(dx)
  void mover().offsetWidth
  move(0, 'transform .3s cubic-bezier(.25,.8,.3,1)')
  setTimeout(() => mover().classList.remove('drag'), 320)
  if (turns && !alone) turn(direction)
}

/** The page leaves at the finger's own speed and its neighbour takes its place. */
function glide(dx: number, speed: number, direction: 1 | -1) {
  const way = (el.main().offsetWidth || innerWidth) + gap()
  const rest = Math.max(1, way - Math.abs(dx))
  const v = Math.max(0.35, speed)
  const ms = Math.round(Math.max(240, Math.min(460, (1.7 * rest) / v)))
  const slope = Math.min(1, (0.3 * v * ms) / rest).toFixed(3)
  move(dx)
  void mover().offsetWidth
  move(direction * way, `transform ${ms}ms cubic-bezier(.3,${slope},.3,1)`)
  landing = { timer: setTimeout(land, ms + 10), run: () => arrive(direction, way) }
}

function land() {
  if (!landing) return
  const { timer, run } = landing
  landing = undefined
  clearTimeout(timer)
  run()
}

function arrive(direction: 1 | -1, way: number) {
  const incoming = neighbour(direction)
  const url = incoming?.img.getAttribute('src')
  if (incoming && url) {
    el.main().src = url
    el.main().dataset.p = String(page + direction)
    el.pane().querySelector('#pimgHead')!.innerHTML = incoming.head.innerHTML
  }
  for (const mark of el.pages().querySelectorAll<HTMLElement>('.rubk, .mfrm'))
    mark.style.left = `${Number.parseFloat(mark.style.left) + direction * way}px`
  mover().classList.remove('drag')
  move(0)
  setPage(page + direction)
  closeSheet()
  void renderPage()
}

function tap(e: MouseEvent) {
  if (pressEnded()) return
  if (ZM.moved) {
    ZM.moved = false
    return
  }
  const target = e.target as HTMLElement
  const typed = target.closest<HTMLElement>('#mp .w, #mp .ae')
  if (typed) {
    const [s, a] = [Number(typed.dataset.s), Number(typed.dataset.a)]
    if (typed.matches('.ae')) choose.ayah?.(s, a)
    else tapWord(typed, s, a)
    return
  }
  if (ZM.s > 1) return void el.reader().classList.toggle('ui')
  const { left, width } = el.stage().getBoundingClientRect()
  const x = (e.clientX - left) / width
  if (x < 0.12) turn(1)
  else if (x > 0.88) turn(-1)
  else toggleBars()
}

/** Shows or hides the bars; the page grows or shrinks from its old place to its new one. */
export function toggleBars() {
  const { classList } = el.reader()
  if (classList.contains('ui') && store.get<boolean>('rdPin', false)) return
  const main = el.main()
  const still = matchMedia('(prefers-reduced-motion: reduce)').matches
  const calm = ZM.s > 1 || still || useText() || wideNow() || el.pane().hidden
  const A = main.getBoundingClientRect()
  classList.toggle('ui')
  clearHl()
  if (calm || !A.height) return paintLater(60)
  takeReady(main)
  const B = main.getBoundingClientRect()
  if (!B.height) return
  placeNeighbours()
  paintAyc()
  barsMove()
  const pane = el.pane()
  const P = pane.getBoundingClientRect()
  pane.style.transition = 'none'
  pane.style.transformOrigin = `${B.left - P.left}px ${B.top - P.top}px`
  pane.style.transform = `translate(${A.left - B.left}px, ${A.top - B.top}px) scale(${A.height / B.height})`
  void pane.offsetWidth
  pane.style.transition = 'transform .24s cubic-bezier(.25,.8,.3,1)'
  pane.style.transform = ''
  setTimeout(() => Object.assign(pane.style, { transition: '', transformOrigin: '' }), 270)
  paintLater(320)
  void swapFilling()
}

/** The other fitting of the page, at once when it is ready. */
function takeReady(main: HTMLImageElement) {
  const url = urlDone.get(urlKey(page, fillAspect(page)))
  if (url && main.dataset.p === String(page)) main.src = url
}

async function swapFilling() {
  const seq = loadSeq
  const main = el.main()
  if (pagesShown().length === 1 && !el.pane().hidden) {
    const url = await pageURL(page).catch(() => undefined)
    if (url && seq === loadSeq && main.getAttribute('src') !== url) {
      main.src = url
      paintLater(60)
    }
  }
  if (readerOpen()) await syncNeighbours()
}

export function wireGestures() {
  const stage = el.stage()
  stage.addEventListener('touchstart', touchStart, { passive: true })
  stage.addEventListener('touchmove', touchMove, { passive: false })
  stage.addEventListener('touchend', touchEnd)
  stage.addEventListener('click', tap)
}
