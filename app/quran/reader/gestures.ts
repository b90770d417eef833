/** What a touch or a tap on the stage means. */

import { ayahSheet } from './ayah'
import { useText } from './look'
import { turn } from './reader'
import { cancelPress, pressEnded } from './select'
import { el, ZM } from './state'
import { land, swipeEnd, swipeMove, swipeStart } from './swipe'
import { toggleBars } from './toggle'
import { wordTap } from './word'
import { panStart, pinchStart, zoomEnd, zooming, zoomMove } from './zoom'

/** The part of the width, on either side, where a tap turns the page. */
const EDGE = 0.12

function touchStart(e: TouchEvent) {
  if (e.touches.length === 2 && !useText()) {
    cancelPress()
    land()
    pinchStart(e)
  } else if (ZM.s > 1) panStart(e)
  else {
    ZM.moved = false
    swipeStart(e)
  }
}

/** A typed word opens its sheet at the first click; the second of a double click would close it, or press in it. */
let wordClicked = false

function dropSecondClick(e: MouseEvent) {
  if (wordClicked && e.detail === 2) {
    e.preventDefault()
    e.stopPropagation()
  }
  if (e.type === 'click') wordClicked = false
}

function tap(e: MouseEvent) {
  const moved = ZM.moved
  ZM.moved = false
  if (pressEnded() || moved) return
  const typed = (e.target as Element).closest<HTMLElement>('#mp .w, #mp .ae')
  if (typed) {
    wordClicked = true
    if (typed.matches('.ae')) ayahSheet(Number(typed.dataset.s), Number(typed.dataset.a))
    else wordTap(typed)
    return
  }
  const { left, width } = el.stage().getBoundingClientRect()
  const x = (e.clientX - left) / width
  if (ZM.s > 1 || (x >= EDGE && x <= 1 - EDGE)) toggleBars()
  else turn(x < EDGE ? 1 : -1)
}

export function wireGestures() {
  const stage = el.stage()
  stage.addEventListener('touchstart', touchStart, { passive: true })
  stage.addEventListener('touchmove', e => (zooming() ? zoomMove(e) : swipeMove(e)), { passive: false })
  for (const end of ['touchend', 'touchcancel'] as const)
    stage.addEventListener(end, e => (zooming() ? zoomEnd(e) : swipeEnd(e)))
  stage.addEventListener('click', tap)
  for (const type of ['mousedown', 'click'] as const) addEventListener(type, dropSecondClick, true)
}
