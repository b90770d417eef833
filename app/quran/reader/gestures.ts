/** What a touch or a tap on the stage means. */

import { secondHalf } from '../../runtime/presses'
import { ayahSheet } from './ayah'
import { useText, zReset } from './look'
import { renderPage, turn } from './reader'
import { cancelPress, pressEnded, select, under } from './select'
import { el, loadSeq, page, setPage, ZM } from './state'
import { land, swipeEnd, swipeMove, swipeStart } from './swipe'
import { toggleBars } from './toggle'
import { wordTap } from './word'
import { panStart, pinchStart, zoomEnd, zooming, zoomMove } from './zoom'

/** The part of the width, on either side, where a tap turns the page. */
const EDGE = 0.12

function touchStart(e: TouchEvent) {
  if (e.touches.length === 2) {
    // two fingers turn no page
    cancelPress()
    land()
    if (!useText()) pinchStart(e)
  } else if (ZM.s > 1) panStart(e)
  else {
    ZM.moved = false
    swipeStart(e)
  }
}

/** 1 on the strip that turns onward, -1 on the one that turns back. */
function stripAt(e: MouseEvent) {
  if (ZM.s > 1) return 0
  const { left, width } = el.stage().getBoundingClientRect()
  const x = (e.clientX - left) / width
  return x < EDGE ? 1 : x > 1 - EDGE ? -1 : 0
}

function tapTyped(typed: HTMLElement) {
  if (typed.matches('.ae')) ayahSheet(Number(typed.dataset.s), Number(typed.dataset.a))
  else wordTap(typed)
  secondHalf()
}

/**
 * One click turns the page at its edge, and moves the bars elsewhere. A second one undoes that, and takes the word on
 * which the first fell; beside the text it turns on.
 */
function tapPage(e: MouseEvent) {
  const spot = under(e)
  const strip = stripAt(e)
  const [from, { scrollTop }] = [page, el.stage()]
  if (strip) turn(strip)
  else toggleBars()
  if (strip && !spot) return
  secondHalf(() => {
    if (strip) {
      setPage(from)
      void renderPage()
      el.stage().scrollTop = scrollTop
    } else toggleBars()
    if (ZM.s > 1) zReset()
    else if (spot) void select({ ...spot, seq: loadSeq })
  })
}

function tap(e: MouseEvent) {
  const moved = ZM.moved
  ZM.moved = false
  if (pressEnded() || moved) return
  const typed = (e.target as Element).closest<HTMLElement>('#mp .w, #mp .ae')
  if (typed) tapTyped(typed)
  else tapPage(e)
}

export function wireGestures() {
  const stage = el.stage()
  stage.addEventListener('touchstart', touchStart, { passive: true })
  stage.addEventListener('touchmove', e => (zooming() ? zoomMove(e) : swipeMove(e)), { passive: false })
  for (const end of ['touchend', 'touchcancel'] as const)
    stage.addEventListener(end, e => (zooming() ? zoomEnd(e) : swipeEnd(e)))
  stage.addEventListener('click', tap)
}
