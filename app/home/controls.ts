/** The forms that the groups of the settings are made of. */
import { I, type Icon, ic } from '../runtime/icons'
import { store } from '../runtime/store'

/** `wire` gets the group's own element, so that it never hears a control of another screen. */
export type Group = { title: string; icon: Icon; html: () => string; wire?: (body: HTMLElement) => void }

export function onPress(within: Element, selector: string, act: (control: HTMLElement) => void) {
  for (const control of within.querySelectorAll<HTMLElement>(selector))
    control.addEventListener('click', () => act(control))
}

/** One of a few; `name` is the data attribute that carries each button's value. */
export const segment = (name: string, chosen: unknown, choices: [value: unknown, label: string][]) =>
  `<div class="seg">${choices
    .map(
      ([value, label]) =>
        `<button type="button" data-${name}="${value}" aria-pressed="${String(value) === String(chosen)}">${label}</button>`,
    )
    .join('')}</div>`

/** A segment over a number in the store; the screen stores the press and draws itself again. */
export const numberSegment = (key: string, fallback: number, choices: [value: number, label: string][]) =>
  `<div data-key="${key}">${segment('value', store.get<unknown>(key, fallback), choices)}</div>`

export const toggle = (attribute: string, label: string, on: boolean) =>
  `<button type="button" class="sw" role="switch" ${attribute} aria-label="${label}" aria-checked="${on}"></button>`

export const badge = (icon: Icon, tint = '') =>
  `<span class="ico${tint && ` t-${tint}`}">${ic(I[icon])}</span>`

export const caption = (title: string, line = '') =>
  `<span class="grow"><b>${title}</b>${line && `<small>${line}</small>`}</span>`

/** A caption with its control: beside it where there is room, else under it. */
export const setting = (title: string, line: string, control: string) =>
  `<div class="row setting">${caption(title, line)}${control}</div>`

/** A row that leads to a sheet or a view. */
export const lead = (attribute: string, icon: Icon, title: string, line: string) =>
  `<button type="button" class="row" ${attribute}>${badge(icon)}${caption(title, line)}<span class="end">‹</span></button>`
