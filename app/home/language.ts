/** The choice of the app's language. Names stand in their own script, whatever the page's. */

import './language.css'
import { onPress, sheetHead } from '../runtime/controls'
import { closeSheet, openSheet } from '../runtime/sheet'
import { LANG, LANGS, setLang } from '../runtime/translation/lang'

/** The way out of a language one can't read, so it is never translated (data-ar). */
export const LANGUAGE = 'اللغة · Language'

export const langName = () => LANGS[LANG][0]

const languageHTML = (code: string, name: string) =>
  `<button type="button" class="row" data-lang="${code}" aria-pressed="${code === LANG}">
    <bdi lang="${code}">${name}</bdi>${code === LANG ? '<span aria-hidden="true">✓</span>' : ''}</button>`

/** `before` runs once another language is chosen, before the page loads again in it. */
export function langSheet(before?: () => void) {
  const rows = Object.entries(LANGS).map(([code, [name]]) => languageHTML(code, name))
  openSheet(
    `<div class="languages">${sheetHead(`<span data-ar>${LANGUAGE}</span>`)}
    <div class="list" data-ar>${rows.join('')}</div></div>`,
    'in-language',
  )
  onPress('#sheet', {
    '[data-lang]': row => {
      if (row.dataset.lang === LANG) return closeSheet()
      before?.()
      setLang(row.dataset.lang!)
    },
  })
}
