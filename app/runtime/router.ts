/** Views by key, and the one function that shows them. */
import { appName, logoHTML } from './brand'
import { tellApart } from './controls'
import { fillDrafts, noteDrafts } from './drafts'
import { arrive, keepFocus, keepPlace } from './focus'
import { navGuard } from './guard'
import type { ViewKey } from './keys'
import { fancy, fitTitle, isFancy } from './lettering'
import { bring } from './load'
import { secondHalf } from './presses'
import { closeSheet, type Root } from './sheet'
import { $, $$ } from './text'
import { tl } from './translation/translate'
import { enEl } from './translation/watch'

export type View = {
  root?: Root
  title?: () => string
  /** The argument comes from the caller of `show`, or as text from the pressed element. */
  // biome-ignore lint/suspicious/noExplicitAny: each view knows its own argument
  render: (arg?: any) => string
  // biome-ignore lint/suspicious/noExplicitAny: each view knows its own argument
  after?: (arg?: any) => void
  tab?: 'mushaf' | 'prayer' | 'adhkar'
  /** A step back inside the view; true when there was one. */
  back?: () => boolean
  /** Its own timers and listeners: once, before its first drawing. */
  start?: () => void
  /** What the drawing depends on besides the store, such as the day: once it has changed, the view is drawn anew. */
  moment?: () => string
}

/** A view, or the function that brings it: `zakat: async () => (await import('./zakat')).zakat`. */
export type Views = Partial<Record<ViewKey, View | (() => Promise<View>)>>

export const VIEWS: Views = Object.create(null)
/** Whether a text names a view: one from an element, the address or the desktop program. */
export const isView = (key: unknown): key is ViewKey => typeof key === 'string' && key in VIEWS

export const TABS: ViewKey[] = ['today', 'library', 'mushaf', 'prayer', 'adhkar']

const TITLES: Partial<Record<ViewKey, string>> = {
  adhkar: 'الأذكار',
  prayer: 'الصلاة',
  tasbih: 'المسبحة',
  mushaf: 'المصحف',
}

/** The key of the view on screen. */
export let cur: ViewKey = 'today'
export const stack: ViewKey[] = []
/** Where each view was scrolled to when it was left. */
const SCR = new Map<ViewKey, number>()
/** Gives the focus to the control that led away from a view. */
const LED = new Map<ViewKey, () => void>()

/** The one ticket back to the page reader: the view opened from it, and how to return. */
export let RD_BACK: { v: ViewKey; go: () => void } | undefined
export const setReturn = (ticket: typeof RD_BACK) => (RD_BACK = ticket)

const shows: ((next: ViewKey, cur: ViewKey) => void)[] = []
/** Called at every show of a known view, redraws included, before anything is drawn. */
export const onShow = (step: (next: ViewKey, cur: ViewKey) => void) => shows.push(step)

const hooks = new Map<ViewKey, (() => void)[]>()
/** A step after each drawing of a view, also of one registered later. */
export const afterHook = (key: ViewKey, step: () => void) => hooks.set(key, [...(hooks.get(key) ?? []), step])

/** Takes a step, and tells whether it went through. One that fails is reported and stops nothing else. */
export function attempt(what: string, step: () => void) {
  try {
    step()
    return true
  } catch (error) {
    console.error(what, error)
    return false
  }
}

const coming: Partial<Record<ViewKey, Promise<View | undefined>>> = {}

/** What all views that are brought share, and the first does without. */
export const shared: (() => Promise<unknown>)[] = [() => import('./drawn-more')]

async function fetched(key: ViewKey) {
  const entry = VIEWS[key]
  if (typeof entry !== 'function') return entry
  const [view] = await Promise.all([entry(), ...shared.map(load => load())])
  return (VIEWS[key] = view)
}

/** Has the view at hand from now on, without showing it. */
export const fetchView = (key: ViewKey) => (coming[key] ??= fetched(key).finally(() => delete coming[key]))

/** The view on screen. */
export let onScreen: View | undefined
const started = new WeakSet<View>()
let asked = 0
/** The moment of the present drawing. */
let drawnAt: string | undefined

/**
 * A view that is at hand is drawn at once. Another is waited for, and drawn unless a later one was asked for. Answers
 * when that is done.
 */
export async function show(key: ViewKey, arg?: unknown, push = true) {
  const entry = VIEWS[key]
  if (!entry) return
  const turn = ++asked
  // until the view is there, the button that asked for it would take a double click as two
  if (typeof entry === 'function') secondHalf()
  const view = typeof entry === 'function' ? await bring(fetchView(key)) : entry
  if (view && turn === asked) draw(key, view, arg, push)
}

function draw(key: ViewKey, view: View, arg: unknown, push: boolean, keepSheet = false) {
  if (!started.has(view)) attempt(`start ${key}`, () => view.start?.())
  started.add(view)
  if (RD_BACK && RD_BACK.v !== key) RD_BACK = undefined
  for (const step of shows) attempt('onShow', () => step(key, cur))
  if (onScreen) noteDrafts()
  if (!keepSheet) closeSheet()
  // asking for the scroll or setting it lays the page out: the first view needs neither
  const from = onScreen ? scrollY : 0
  SCR.set(cur, from)
  const main = $('#main')!
  const first = !onScreen
  const again = key === cur
  const refocus = again ? keepPlace(main) : undefined
  if (!again) {
    LED.set(cur, keepFocus(main))
    // how many the last view's search has found
    $('#found')!.textContent = ''
  }
  const isTab = TABS.includes(key)
  if (isTab) stack.length = 0
  else if (push && key !== cur) stack.push(cur)
  cur = key
  onScreen = view
  barButtons(isTab)
  if (key !== 'today') navGuard()

  const section = document.createElement('section')
  section.className = view.root ? `view ${view.root}` : 'view'
  const drawn = attempt(`view ${key}`, () => (section.innerHTML = view.render(arg)))
  drawnAt = view.moment?.()
  // fitting the title measures the page, which is quick while that still shows the last view
  if (!attempt(`title ${key}`, () => setTitle(view.title?.() ?? TITLES[key] ?? appName))) setTitle(appName)
  main.replaceChildren(section)
  document.body.dataset.v = key
  if (drawn && attempt(`after ${key}`, () => view.after?.(arg)))
    for (const step of hooks.get(key) ?? []) attempt(`hook ${key}`, step)
  fillDrafts()
  levelHeadings(section)
  tellApart(section)
  if (refocus) refocus()
  else if (!first) arrive(main, push ? undefined : LED.get(key))

  lightTab(view.tab ?? key)
  const top = push ? 0 : (SCR.get(key) ?? 0)
  if (top !== from) scrollTo(0, top)
  if (top) requestAnimationFrame(() => cur === key && scrollTo(0, top))
}

/** Draws the view again in place, if it is still the one on screen. */
export const redraw = (key = cur) => {
  if (onScreen && key === cur) draw(key, onScreen, undefined, false)
}

/**
 * Draws once no button of the view is held down: it would be gone before it is pressed. One that stays so for three
 * seconds was left by a menu or a drag that took the pointer with it.
 */
export function whenReleased(draws: () => void, since = Date.now()) {
  if ($('#main :active') && Date.now() - since < 3000) setTimeout(whenReleased, 50, draws, since)
  else draws()
}

/** A redraw that the user did not ask for: an open sheet, and what is being typed in it, stays. */
export const refresh = (key = cur) => {
  const redraws = () => {
    if (onScreen && key === cur) draw(key, onScreen, undefined, false, true)
  }
  if (onScreen) whenReleased(redraws)
}

const ASK_AGAIN = 5000
const awaited = new Set<ViewKey>()

/** Draws a view anew once its file is there. While the view is on screen, one that can't be had is asked for again. */
export async function awaitFile(key: ViewKey, load: () => Promise<unknown>) {
  if (awaited.has(key)) return
  awaited.add(key)
  while (cur === key && !(await load())) await new Promise(done => setTimeout(done, ASK_AGAIN))
  awaited.delete(key)
  refresh(key)
}

/** Whether the clock draws, and not the user. */
export let unasked = false

/** A window left open for days stays true: it is drawn anew as soon as its moment has passed. */
export function followMoment() {
  if (!onScreen?.moment || onScreen.moment() === drawnAt) return
  unasked = true
  draw(cur, onScreen, undefined, false, true)
  unasked = false
}

/** Small headings that stand straight under the view's title are the next level below it. */
function levelHeadings(section: Element) {
  for (const heading of section.querySelectorAll('h2, h3')) {
    if (heading.matches('h2')) return
    heading.ariaLevel = '2'
  }
}

function barButtons(isTab: boolean) {
  $('#barBack')!.hidden = isTab
  const night = $('#barNight')!
  const group = $(isTab ? '.barstart' : '.barend')!
  if (night.parentElement !== group) group[isTab ? 'append' : 'prepend'](night)
}

function setTitle(title: string) {
  const bar = $('#barTitle')!
  if (title === appName) bar.innerHTML = `<span class="blk">${logoHTML()}</span>`
  else if (isFancy(title)) bar.innerHTML = fancy(title)
  else bar.textContent = title
  enEl(bar)
  fitTitle()
  document.title = title === appName ? tl(appName) : `${tl(title)} · ${tl(appName)}`
}

function lightTab(tab: ViewKey) {
  let lit: string = tab
  if (tab === 'adhkarCat' || tab === 'tasbih') lit = 'adhkar'
  else if (tab === 'settings') lit = ''
  else if (!TABS.includes(tab)) lit = 'library'
  for (const button of $$('.tab'))
    button.setAttribute('aria-current', button.dataset.tab === lit ? 'page' : 'false')
}
