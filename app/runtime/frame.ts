/** The tabs, the bar's buttons, links between views and every way back. */
import { oncePerKey, tellFound } from './controls'
import { closeLayer, layerShown, navGuard, topLayer } from './guard'
import type { ViewKey } from './keys'
import { fitTitle } from './lettering'
import {
  cur,
  fetchView,
  followMoment,
  isView,
  onScreen,
  RD_BACK,
  redraw,
  setReturn,
  show,
  stack,
  whenReleased,
} from './router'
import { closeSheet } from './sheet'
import { $, $$ } from './text'
import { isDark, setMode } from './theme'

export function back() {
  const ticket = RD_BACK
  setReturn(undefined)
  if (ticket?.v === cur) {
    show(stack.pop() ?? 'mushaf', undefined, false)
    ticket.go()
  } else if (!onScreen?.back?.()) show(stack.pop() ?? 'today', undefined, false)
}

/** The platform's back key took our history entry: close what is on top, else go back a view. */
function stepBack() {
  const top = topLayer()
  if (top === 'onboarding') return
  if (top) closeLayer(top)
  else if (cur !== 'today') back()
  else return
  if (top === 'article' || cur !== 'today' || layerShown('reader') || layerShown('sheet')) navGuard()
}

function follow(e: MouseEvent) {
  const target = e.target as Element
  const link = target.closest<HTMLElement>('[data-go]')
  if (link) {
    e.preventDefault()
    const { go, arg } = link.dataset
    if (isView(go)) void show(go, arg)
  }
  if (target.closest('[data-back]')) back()
  if (target.closest('[data-close]')) closeSheet()
}

/** A view is fetched while the pointer is still on its way to press. */
function foresee(e: PointerEvent) {
  const { go } = (e.target as Element).closest<HTMLElement>('[data-go]')?.dataset ?? {}
  // the press itself asks again, and tells of a failure
  if (isView(go)) fetchView(go).catch(() => {})
}

/** A sign without words says its name under the pointer, for as long as that rests there. */
function nameSign(e: PointerEvent) {
  const sign = (e.target as Element).closest<HTMLElement>('button, a, [role=img]')
  if (!sign?.ariaLabel || sign.title || /\p{L}/u.test(sign.textContent)) return
  sign.title = sign.ariaLabel
  sign.addEventListener('pointerleave', () => sign.removeAttribute('title'), { once: true })
}

let followed = 0

function followClock() {
  followed = Date.now()
  followMoment()
}

/**
 * A press that comes before the clock has run, as after a night's sleep, is not meant for what stood there yesterday.
 */
const catchUp = () => Math.abs(Date.now() - followed) > 1500 && followClock()

/** Escape leaves a view as it leaves what lies over it. */
function keys(e: KeyboardEvent) {
  const busy = e.defaultPrevented || e.isComposing || topLayer() || $('.cheer, .tour')
  if (e.key !== 'Escape' || busy || (e.target as Element).closest('input, textarea, select')) return
  if (!$('#barBack')!.hidden) back()
}

export function start() {
  for (const tab of $$('.tab')) tab.addEventListener('click', () => show(tab.dataset.tab as ViewKey))
  $('#barBack')!.addEventListener('click', back)
  $('#barNight')!.addEventListener('click', () => {
    setMode(isDark() ? 'light' : 'dark')
    redraw('settings')
  })
  document.addEventListener('pointerover', foresee)
  document.addEventListener('pointerover', nameSign)
  document.addEventListener('click', follow)
  setInterval(whenReleased, 1000, followClock)
  for (const event of ['pointerdown', 'keydown']) addEventListener(event, catchUp, true)
  document.addEventListener('keydown', keys)
  oncePerKey()
  tellFound()
  // the router keeps each view's scroll itself
  history.scrollRestoration = 'manual'
  addEventListener('popstate', stepBack)
  addEventListener('resize', fitTitle)
  document.fonts.addEventListener('loadingdone', fitTitle)
}
