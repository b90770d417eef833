/** The forms that the reader's sheets are built from. */
import { I, type Icon, ic } from '../../runtime/icons'
import { closeSheet } from '../../runtime/sheet'
import { $, $$, esc } from '../../runtime/text'

export const sheetHead = (title: string) =>
  `<div class="sheethead"><b>${title}</b><button type="button" class="link" data-close>إغلاق</button></div>`

/** A row that opens something (with an id), or one that holds a control. */
export function oRow(icon: Icon, title: string, line = '', control = '', id = '') {
  const inner = `<span class="ico">${ic(I[icon])}</span><span class="grow"><b>${title}</b>${line && `<small>${line}</small>`}</span>${control || '<span class="end">‹</span>'}`
  return id
    ? `<button type="button" class="row" id="${id}">${inner}</button>`
    : `<div class="row">${inner}</div>`
}

export const oSw = (id: string, on: boolean, label: string) =>
  `<button type="button" class="sw" role="switch" id="${id}" aria-label="${label}" aria-checked="${on}"></button>`

/** One of a few choices, each with its value and the markup of its name. */
export const segment = (id: string, label: string, choices: [unknown, string][], chosen: unknown) =>
  `<div class="seg" id="${id}" role="group" aria-label="${label}">${choices
    .map(
      ([value, name]) =>
        `<button type="button" data-value="${esc(value)}" aria-pressed="${String(value) === String(chosen)}">${name}</button>`,
    )
    .join('')}</div>`

/** A tile; one that can be on or off is told which. */
export const rtTile = (id: string, name: string, icon: Icon, on?: boolean) =>
  `<button type="button" class="rt" id="${id}"${on === undefined ? '' : ` aria-pressed="${on}"`}>${ic(I[icon])}<span>${name}</span></button>`

/** What the buttons of the open sheet do, by selector. */
export function onPress(actions: Record<string, (button: HTMLElement) => unknown>) {
  for (const [selector, action] of Object.entries(actions))
    for (const button of $$(`#sheet ${selector}`)) button.addEventListener('click', () => action(button))
}

/** Enter in a field of the open sheet presses this button. */
export function enterPresses(field: string, button: string) {
  $(`#sheet ${field}`)?.addEventListener('keydown', e => {
    if (e.key !== 'Enter') return
    // or the same key would press the button that gets the focus back, and open a sheet again
    e.preventDefault()
    $(`#sheet ${button}`)!.click()
  })
}

/** The sheet leaves before the next one rises. */
export function closeThen(next: () => void) {
  closeSheet()
  setTimeout(next, 250)
}
