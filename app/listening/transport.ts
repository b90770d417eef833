/** The buttons that every player has. */
import './transport.css'
import { ic } from '../runtime/icons'

/** The class that a screen with these buttons takes beside its own. */
export const TRANSPORT = 'in-transport'

type Sign = 'prev' | 'next' | 'halt' | 'down' | 'slider'

export const key = (id: string, sign: Sign, label: string) =>
  `<button type="button" class="round key ${sign}" id="${id}" aria-label="${label}" title="${label}">${ic(`@${sign}`)}</button>`

/** Its sign follows the class `on`, and `busy` draws a turning ring round it. */
export const playKey = (label: string, attrs: string) =>
  `<button type="button" class="playkey" aria-label="${label}" ${attrs}>${ic('@state')}</button>`

export function paintKey(button: HTMLElement, on: boolean, busy: boolean) {
  button.classList.toggle('on', on)
  button.classList.toggle('busy', on && busy)
}
