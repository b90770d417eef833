/**
 * A hand that shakes presses twice where it means one press, and so does whoever double-clicks everything. The second
 * press isn't meant for what the first has brought, taken away or turned round. The browser's own count of clicks
 * doesn't tell: to it a press that lands a few pixels further is a first one.
 */

import { nameOf } from './controls'

/** How soon, in ms, and how near, in px, the next press counts as the same one. */
const SOON = 500
const NEAR = 20

const STATES = ['aria-pressed', 'aria-checked', 'aria-expanded']

/** The control that was pressed. A ring that counts (`data-said`) is none: its card counts as well. */
const control = ({ target }: Event) =>
  (target as Element).closest(
    ':is(button, a[href], input, select, textarea, summary, [role="button"]):not([data-said])',
  )

/** The app itself, or what lies over it. */
const layer = ({ target }: Event) => (target as Element).closest('body > *')

/** Whether a control is on or off, open or closed. The players' buttons tell by their class. */
const state = (it: Element) =>
  `${STATES.map(name => it.getAttribute(name))} ${it.matches('.on, [open] > summary')}`

/** What a control is, so that it is known again when it was drawn anew. */
function traits(it: Element) {
  const data = it.getAttributeNames().filter(name => name.startsWith('data-'))
  const kind = it.localName + (it.id && `#${CSS.escape(it.id)}`) + data.map(name => `[${name}]`).join('')
  const alike = [...document.querySelectorAll(kind)].map(nameOf)
  const name = nameOf(it)
  const row = [...data.map(name => it.getAttribute(name)), ...titles(it)].join()
  return { kind, count: alike.length, row, name: alike.filter(other => other === name).length === 1 && name }
}

const titles = (it: Element) => (it.ariaDescribedByElements ?? []).map(title => title.textContent)

/** "Next" leads somewhere else each time and is still "next"; but one of many "delete" is that of its row alone. */
const isSame = (was: ReturnType<typeof traits>, now: ReturnType<typeof traits>) =>
  was.kind === now.kind &&
  was.count === now.count &&
  (now.count === 1 || was.row === now.row || (!!now.name && was.name === now.name))

type Press = {
  x: number
  y: number
  at: number
  view?: string
  layer: Element | null
  on: Element | null
  byKey: boolean
  state?: string
  traits?: ReturnType<typeof traits>
  second?: () => void
}

let last: Press | undefined
let dropping = false

/** Whether a second press falls on what the first was for. One that fell beside every control has missed, or counts. */
function meant(e: Event, { on, ...was }: Press) {
  if (was.second || layer(e) !== was.layer || document.body.dataset.v !== was.view) return false
  const it = control(e)
  if (!on) return true
  return !!it && state(it) === was.state && (it === on || isSame(was.traits!, traits(it)))
}

function drop(e: Event) {
  e.stopImmediatePropagation()
  // or a fold would open, and a field take the keys
  e.preventDefault()
}

const isNear = (e: MouseEvent, { x, y }: Press) => Math.hypot(e.clientX - x, e.clientY - y) <= NEAR

/** Whoever needs more time than we give has told the system, which then counts two. */
const isSecond = (e: MouseEvent, press: Press) =>
  isNear(e, press) && (e.detail > 1 || e.timeStamp - press.at < SOON)

/** A hand that went elsewhere and came back means its press. */
function move(e: MouseEvent) {
  if (last && !last.byKey && !isNear(e, last)) last = undefined
}

/** Whether a key that presses has gone down and pressed nothing yet: a screen reader presses without one. */
let struck = false

/** A hand that has struck another key in between means its press as well. */
function strike({ key }: KeyboardEvent) {
  struck = key === 'Enter' || key === ' '
  if (!struck && last?.byKey) last = undefined
}

function down(e: MouseEvent) {
  struck = false
  dropping = !!last && !last.byKey && isSecond(e, last) && !meant(e, last)
  if (dropping) drop(e)
}

function click(e: MouseEvent) {
  const byKey = !e.detail
  if (byKey) {
    // one that presses through a field counts too: what gets the focus back isn't pressed by its second strike
    if (!struck) return
    struck = false
    dropping = !!last?.byKey && e.timeStamp - last.at < SOON && !meant(e, last)
  }
  if (dropping) {
    drop(e)
    if (last?.second) {
      last.second()
      secondHalf()
    }
    // a hand that goes on shaking hasn't come back to press anew; of what stays in each view, as the back arrow does,
    // every other press counts
    if (last) Object.assign(last, { at: e.timeStamp, view: document.body.dataset.v })
    return
  }
  const on = control(e)
  last = {
    ...{ x: e.clientX, y: e.clientY, at: e.timeStamp },
    ...{ view: document.body.dataset.v, layer: layer(e), on, byKey },
    ...(on && { state: state(on), traits: traits(on) }),
  }
}

/** Should a second press follow at once the one that is being heard, it does `act`, or nothing, wherever it lands. */
export function secondHalf(act = () => {}) {
  if (last) last.second = act
}

/** How far a question is still on its way up when it is drawn. */
const RISING = 40

/** Whether something that has just come lies where the pointer has pressed last, or as near as a hand slips. */
export function atHand(it: Element) {
  const { left, right, top, bottom } = it.getBoundingClientRect()
  const { x, y } = last?.byKey === false ? last : { x: -1, y: -1 }
  return x > left - NEAR && x < right + NEAR && y > top - RISING - NEAR && y < bottom + NEAR
}

export function start() {
  addEventListener('mousemove', move, true)
  addEventListener('mousedown', down, true)
  addEventListener('keydown', strike, true)
  addEventListener('click', click, true)
}
