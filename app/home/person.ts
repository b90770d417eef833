/** The name and the gender, as the welcome and the settings ask for them. */

import { EN } from '../runtime/translation/lang'
import './person.css'
import { caption, onPress, segment } from '../runtime/controls'
import { NAME_LENGTH, type Profile, profile, setProfile } from '../runtime/profile'
import { esc, pressOnly } from '../runtime/text'

export const personHTML = (title: string, note: string, placeholder: string) => `<div class="person">
  <label>${caption(title, note)}<input class="field" name="name" maxlength="${NAME_LENGTH}" autocomplete="given-name"
    spellcheck="false" placeholder="${placeholder}" value="${esc(profile().name)}"></label>
  ${segment('g', profile().g, [
    // the Arabic word is also that for a dhikr, and a text has one translation
    ['m', EN ? 'رجل' : 'ذكر'],
    ['f', 'أنثى'],
  ])}</div>`

const field = (within: HTMLElement) => within.querySelector<HTMLInputElement>('.person input')!

export const saveName = (within: HTMLElement) => setProfile({ name: field(within).value.trim() })

export function personWire(within: HTMLElement) {
  field(within).addEventListener('input', () => saveName(within))
  onPress(within, {
    '[data-g]': button => {
      setProfile({ g: button.dataset.g as Profile['g'] })
      pressOnly(button)
    },
  })
}
