/** The prayer strip: what comes next and when. A press opens the small window, a drag moves the strip. */
import type { MiniState } from '../../bridge/messages'
import { $ } from '../runtime/text'
import { leftText, MINUTE, nextOf } from './next'

/** A hand that presses trembles this much. */
const STILL = 4

const desk = window.desk!
const pill = $('.pill')!
let state: MiniState | undefined

/** While the user is asked for his city there is nothing else to tell. */
function paint() {
  const next = nextOf(state?.sched?.list, Date.now())
  const left = next && next.at - Date.now()
  $('.pill b')!.textContent = next?.n ?? (state?.sched?.city || 'زرقين')
  $('.pill span')!.textContent = left ? `بعد ${leftText(left)}` : ''
  pill.classList.toggle('soon', !!left && Math.round(left / MINUTE) <= 10)
}

async function load() {
  state = await desk.invoke('mini:state')
  paint()
}

let from: { x: number; y: number } | undefined
let moved = false
let pressedAt = 0

pill.onpointerdown = event => {
  from = { x: event.screenX, y: event.screenY }
  moved = false
  pressedAt = Date.now()
  pill.setPointerCapture(event.pointerId)
}
pill.onpointermove = event => {
  if (!from) return
  const dx = event.screenX - from.x
  const dy = event.screenY - from.y
  if (!moved && Math.abs(dx) + Math.abs(dy) < STILL) return
  moved = true
  from = { x: event.screenX, y: event.screenY }
  void desk.invoke('pill:move', { dx, dy })
}
pill.onpointerup = () => {
  if (from) void (moved ? desk.invoke('pill:moved') : desk.invoke('pill:click', Date.now() - pressedAt))
  from = undefined
}
pill.onpointercancel = pill.onpointerup

void load()
setInterval(load, 20_000)
// The first schedule comes a moment after the strip.
setInterval(() => (state?.sched ? paint() : load()), 5000)
