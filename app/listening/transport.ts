/** The buttons that every player has. A screen with them takes the root `in-transport` beside its own. */
import './transport.css'
import { I, ic } from '../runtime/icons'

/** What a player says while it waits for the line. */
export const WAITING = 'بانتظار الاتصال بالإنترنت…'

type Sign = 'prev' | 'next' | 'halt' | 'down' | 'slider'

export const key = (id: string, sign: Sign, label: string) =>
  `<button type="button" class="round key ${sign}" id="${id}" aria-label="${label}" title="${label}">${ic(`@${sign}`)}</button>`

/** The button that plays. Its sign follows the class `on`, and `busy` draws a turning ring round it. */
export const playKey = (label: string, attrs: string) =>
  `<button type="button" class="playkey" aria-label="${label}" ${attrs}>${ic('@state')}</button>`

export function paintKey(button: HTMLElement, on: boolean, busy: boolean) {
  button.classList.toggle('on', on)
  button.classList.toggle('busy', on && busy)
}

/** The sign of a smaller button, with the same ring. */
export const stateSign = (on: boolean, busy: boolean) =>
  `<span class="sign${on && busy ? ' busy' : ''}">${ic(on ? I.pause : I.play)}</span>`
