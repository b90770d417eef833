/**
 * The forms that views and sheets are written with, and the way to wire them. Their look is in kit.css.
 *
 * What lands in an attribute (`Attrs`, a choice's value, a switch's label) is plain text and is escaped here.
 * What stands between tags is `Markup` and goes in as it is: pass the user's own words through `own`.
 */
import { I, type Icon, ic } from './icons'
import type { ViewKey } from './keys'
import { $, esc } from './text'

export type Markup = string

/** `{ id: 'rAuto', 'data-go': view }`. One that is undefined is left out; a `class` adds to the form's own. */
type Attrs = { [name: string]: string | number | boolean | undefined; 'data-go'?: ViewKey }

function attributes(kind: string, { class: more, ...rest }: Attrs) {
  const all = Object.entries({ class: more ? `${kind} ${more}` : kind, ...rest })
  return all.flatMap(([name, value]) => (value === undefined ? [] : `${name}="${esc(value)}"`)).join(' ')
}

/** Words that the user wrote: escaped, never translated, and running in their own direction. */
export const own = (text: string): Markup => `<bdi data-ar>${esc(text)}</bdi>`

/** An icon of `I` on its tinted square; the tints are those of kit.css: `sun`, `rose` … */
export const ico = (icon: Icon, tint = '') => `<span class="ico${tint && ` t-${tint}`}">${ic(I[icon])}</span>`

/** A title over its small line, taking the room that is left. */
export const caption = (title: Markup, line: Markup = '') =>
  `<span class="grow"><b>${title}</b>${line && `<small>${line}</small>`}</span>`

type Row = {
  icon?: Icon
  tint?: string
  title: Markup
  line?: Markup
  /** What follows the caption: a control, a count. */
  end?: Markup
}

const inside = ({ icon, tint, title, line, end = '' }: Row) =>
  (icon ? ico(icon, tint) : '') + caption(title, line) + end

/** A row of a `.list` that tells something or holds a control. */
export const row = (parts: Row, attrs: Attrs = {}) =>
  `<div ${attributes('row', attrs)}>${inside(parts)}</div>`

/** The sign that a press leads onward. */
export const ONWARD = '<span class="end onward" aria-hidden="true">‹</span>'

/** The same row as one button. Unless it has an `end` of its own, it points onward. */
export const rowButton = (parts: Row, attrs: Attrs) =>
  `<button type="button" ${attributes('row', attrs)}>${inside({ end: ONWARD, ...parts })}</button>`

export type Choice = readonly [value: string | number | boolean, name: Markup, ...rest: unknown[]]

/**
 * The choice of one among a few. Each button carries its value in `data-<key>`; values are compared as text.
 * Answer a press with a redraw, or with `pressOnly`.
 */
export function segment(key: string, chosen: unknown, choices: readonly Choice[], attrs: Attrs = {}) {
  const buttons = choices.map(
    ([value, name]) =>
      `<button type="button" data-${key}="${esc(value)}" aria-pressed="${String(value) === String(chosen)}">${name}</button>`,
  )
  return `<div ${attributes('seg', { role: 'group', ...attrs })}>${buttons.join('')}</div>`
}

/** A segment under its heading, which also names it. */
export const titledSegment = (title: string, key: string, chosen: unknown, choices: readonly Choice[]) =>
  `<h3>${title}</h3>${segment(key, chosen, choices, { 'aria-label': title })}`

/** A switch. The label is what a screen reader calls it. */
export const toggle = (label: string, on: boolean, attrs: Attrs) =>
  `<button type="button" ${attributes('sw', { role: 'switch', 'aria-label': label, 'aria-checked': on, ...attrs })}></button>`

/** How far something has come. */
export const progressBar = (done: number, of = 100): Markup =>
  `<span class="progress"><i style="width:${Math.min(100, (100 * done) / of)}%"></i></span>`

/** The first line of a card or a list: its title, and beside it a count or a date. */
export const cardHead = (title: Markup, aside: Markup = '') =>
  `<div class="cardhead"><b>${title}</b>${aside && `<small>${aside}</small>`}</div>`

/** What a view shows until its texts are there. */
export const LOADING: Markup = '<p class="ref center">جاري التحميل…</p>'

const CLOSE = '<button type="button" class="link" data-close>إغلاق</button>'

/** The first line of a sheet: its title and a link that closes it, or `end` in the link's place. */
export const sheetHead = (title: Markup, end: Markup = CLOSE) =>
  `<div class="sheethead"><b>${title}</b>${end}</div>`

/**
 * What the controls inside an element do, by selector: `onPress('#sheet', { '#save': save })`.
 * It wires those that are there now, so call it after each drawing; a selector may find none.
 */
export function onPress(
  within: Element | string,
  actions: Record<string, (control: HTMLElement, press: MouseEvent) => unknown>,
) {
  const root = typeof within === 'string' ? $(within)! : within
  for (const [selector, act] of Object.entries(actions))
    for (const control of root.querySelectorAll<HTMLElement>(selector))
      control.addEventListener('click', press => act(control, press))
}

/**
 * A key that is held down presses once, not thirty times a second: it would count on, or delete row after row.
 * Heard before a question keeps its keys to itself, or whoever presses slowly would answer it with what asked it.
 */
export const oncePerKey = () =>
  document.addEventListener(
    'keydown',
    e => {
      if (e.repeat && e.key === 'Enter' && (e.target as Element).closest('button, summary'))
        e.preventDefault()
    },
    true,
  )

/** Enter in a field of the open sheet presses this button. */
export function enterPresses(field: string, button: string) {
  $(`#sheet ${field}`)?.addEventListener('keydown', e => {
    if (e.key !== 'Enter') return
    // or the same key would press the button that gets the focus back, and open a sheet again
    e.preventDefault()
    $(`#sheet ${button}`)!.click()
  })
}

/** What a screen reader calls a control. */
export const nameOf = (one: Element) => one.ariaLabel ?? one.textContent!.trim()

/** "5 days", "6 days", "every day" of what? A row of choices is told with the title that stands before it. */
function nameChoices(root: Element) {
  for (const choices of root.querySelectorAll('.seg[role=group]:not([aria-label])')) {
    let before = choices.previousElementSibling
    while (before?.matches('.seg')) before = before.previousElementSibling
    const title = before?.matches('h2, h3, p, b, span') && (before.querySelector('b') ?? before)
    if (title) choices.ariaLabelledByElements = [title]
  }
}

/**
 * "Delete", "Delete", "Delete": where several buttons have one name, each is told with the title of what it belongs to.
 * That is the most that holds it alone.
 */
export function tellApart(root: Element) {
  nameChoices(root)
  const buttons = [...root.querySelectorAll('button:not([aria-describedby])')]
  for (const alike of Map.groupBy(buttons, nameOf).values()) {
    if (alike.length < 2) continue
    const held = new Map<Element, number>()
    for (const one of alike)
      for (let box = one.parentElement!; box !== root; box = box.parentElement!)
        held.set(box, (held.get(box) ?? 0) + 1)
    for (const one of alike) {
      let own = one
      while (held.get(own.parentElement!) === 1) own = own.parentElement!
      const title = [...own.querySelectorAll('b, h2, h3, .q')].find(it => !one.contains(it) && it.textContent)
      // a choice is told with its row already
      const row = one.closest('[role=group]')?.ariaLabelledByElements?.[0]
      if (title && title !== row) one.ariaDescribedByElements = [title]
    }
  }
}

/** A search whose field names its list by `aria-controls` tells how many are left to whoever doesn't see it shrink. */
export function tellFound() {
  let later: ReturnType<typeof setTimeout>
  document.addEventListener('input', e => {
    const field = e.target as Element
    const list = field.getAttribute('aria-controls')
    if (!list) return
    clearTimeout(later)
    later = setTimeout(() => {
      // who took one at once has left the search
      if (!field.checkVisibility()) return
      const rows = [...document.querySelectorAll(`#${list} button.row`)]
      const left = rows.filter(row => row.checkVisibility()).length
      $('#found')!.textContent = left ? `النتائج: ${left}` : 'لا نتائج'
    }, 600)
  })
}

/** Enter in a search presses the entry that was named, which bears `data-meant`, or else goes to the first found. */
export function enterTakes(field: HTMLInputElement, list: string) {
  field.addEventListener('keydown', e => {
    if (e.key !== 'Enter' || e.isComposing) return
    e.preventDefault()
    const named = $(`${list} [data-meant]`)
    if (named) named.click()
    else [...$(list)!.querySelectorAll('button')].find(entry => entry.checkVisibility())?.focus()
  })
}
