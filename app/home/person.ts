/** The choice of gender, as the welcome and the settings show it. */
import { profile, setProfile } from '../runtime/profile'

export const genderHTML = () => `<div class="seg gender">
  <button type="button" data-g="m" aria-pressed="${profile().g === 'm'}">ذكر</button>
  <button type="button" data-g="f" aria-pressed="${profile().g === 'f'}">أنثى</button></div>`

export function genderWire(within: HTMLElement) {
  const buttons = within.querySelectorAll<HTMLElement>('.gender [data-g]')
  for (const button of buttons)
    button.addEventListener('click', () => {
      setProfile({ g: button.dataset.g as 'm' | 'f' })
      for (const each of buttons) each.setAttribute('aria-pressed', String(each === button))
    })
}
