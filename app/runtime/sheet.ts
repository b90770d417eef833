/** The bottom sheet, the short note and the passing notice. */
import { tellApart } from './controls'
import { keepFocus, tabWithin, takeFocus } from './focus'
import { layer, layerShown, navGuard } from './guard'
import { I, ic } from './icons'
import { full, refused, store } from './store'
import { $, $$, esc } from './text'

/**
 * The class that a screen's style sheet nests under; several, where it has several sheets. Written there as
 * `:where(.in-qibla) { … }`, it adds no weight: the kit's pressed and disabled looks still win over a plain rule.
 */
export type Root = `in-${string}`

let giveFocusBack: (() => void) | undefined
let title = ''

const question = () => $<HTMLDialogElement>('.question[open]')

/** A question that is still open is answered with no. */
export const withdrawQuestion = () => question()?.close()

/** A sheet opened over another takes its place; the focus goes back to what opened the first. */
export function openSheet(markup: string, root?: Root) {
  withdrawQuestion()
  navGuard()
  document.body.classList.remove('wdopen')
  const sheet = $('#sheet')!
  const refocus = keepFocus(sheet)
  sheet.className = root ?? ''
  sheet.innerHTML = `<div class="grab"></div>${markup}`
  tellApart(sheet)
  const head = $$('#sheet :is(h2, h3, b)').slice(0, 1)
  const other = title !== (title = head[0]?.textContent ?? '')
  sheet.ariaLabelledByElements = head
  sheet.hidden = false
  $('#scrim')!.hidden = false
  sheet.scrollTop = 0
  giveFocusBack ??= takeFocus(sheet)
  refocus()
  const at = document.activeElement!
  if (!sheet.contains(at)) sheet.focus({ preventScroll: true })
  // "next" has the focus again, and tells what it has brought
  else if (other && at !== sheet) at.ariaDescribedByElements = head
}

export function closeSheet() {
  withdrawQuestion()
  const sheet = $('#sheet')!
  sheet.hidden = true
  $('#scrim')!.hidden = true
  document.body.classList.remove('wdopen')
  giveFocusBack?.()
  giveFocusBack = undefined
}

/** The sheet leaves before the next one rises. */
export function closeThen(next: () => void) {
  closeSheet()
  setTimeout(next, 250)
}

/** A question counts as a sheet: what lies under either keeps still. */
export const sheetOpen = () => !$('#sheet')!.hidden || !!question()

const closeTop = () => (question() ? withdrawQuestion() : closeSheet())

/** Heard before anyone else, so that Escape closes the sheet and not also what lies under it. */
function keys(e: KeyboardEvent) {
  if (!sheetOpen() || e.isComposing || $('.cheer.in')) return
  const asked = question()
  if (asked) tabWithin(asked, e)
  else tabWithin($('#sheet')!, e, $('#toast')!)
  if (e.key !== 'Escape') return
  e.stopPropagation()
  closeTop()
}

let toastTimer: ReturnType<typeof setTimeout>

export function toast(message: string, stay = 2800) {
  const note = $('#toast')!
  note.textContent = message
  note.hidden = false
  clearTimeout(toastTimer)
  toastTimer = setTimeout(() => (note.hidden = true), stay)
}

export const NO_ROOM = 'تعذّر الحفظ، فمساحة التخزين ممتلئة'
export const NO_STORE = 'متصفحك يمنع زرقين من الحفظ، فلن يبقى شيء بعد إغلاقه'

let told = 0

/** Says that the store is full. The app notes something at every turn of a page: once a minute is enough. */
function tellFull() {
  if (Math.abs(Date.now() - told) < 60_000) return
  told = Date.now()
  toast(refused() ? NO_STORE : NO_ROOM)
}

/** Stores something that the user made or chose, and says so every time the store has no room for it. */
export function keep(key: string, value: unknown) {
  told = 0
  return store.set(key, value)
}

/**
 * A notice at the top of the page; a `.go` button in the caller's markup also closes it, and without `close` it can
 * only be answered. They stand one under the other. Of those that pass by themselves only one shows: a second is
 * dropped, and nothing comes back. So it is with one that the welcome or the tour would hide. It slides in `after` ms
 * and leaves `stay` ms later, but not from under the pointer or the keyboard.
 */
export function noteBox(
  title: string,
  subtitle = '',
  button = '',
  { after = 300, stay = 9700, close = true, kind = 'passing' } = {},
) {
  if (kind === 'passing' && ($('.notebox.passing') || layerShown('onboarding'))) return undefined
  const box = document.createElement('div')
  box.className = `notebox ${kind}`
  box.setAttribute('role', 'status')
  box.innerHTML = `<span class="ico">${ic(I.bell)}</span>
    <div class="grow"><b>${esc(title)}</b>${subtitle && `<small>${esc(subtitle)}</small>`}</div>
    ${button}${close ? '<button type="button" class="x" aria-label="إغلاق">✕</button>' : ''}`
  const out = () => {
    box.classList.remove('in')
    setTimeout(() => box.remove(), 400)
  }
  box.addEventListener('click', e => {
    if ((e.target as Element).closest('.x, .go')) out()
  })
  // a notice leaves soon, so the keys come to it first
  $('.app')!.before(box)
  setTimeout(() => box.classList.add('in'), after)
  const leave = () => (box.matches(':hover, :focus-within') ? void setTimeout(leave, 2000) : out())
  if (Number.isFinite(stay)) setTimeout(leave, after + stay)
  return box
}

export function start() {
  $('#scrim')!.addEventListener('click', closeSheet)
  addEventListener('keydown', keys, true)
  layer('sheet', { shown: sheetOpen, close: closeTop })
  full.tell = tellFull
}
