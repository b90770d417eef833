/** The choice of the app's language. Names stand in their own script, whatever the page's. */
import { I, ic } from '../runtime/icons'
import { closeSheet, openSheet } from '../runtime/sheet'
import { $$ } from '../runtime/text'
import { LANG, LANGS, setLang } from '../runtime/translation/lang'

export const langName = () => LANGS[LANG][0]

/** `before` runs once another language is chosen, before the page loads again in it. */
export function langSheet(before?: () => void) {
  const rows = Object.entries(LANGS).map(
    ([
      code,
      [name],
    ]) => `<button type="button" class="row" data-lang="${code}" lang="${code}" aria-pressed="${code === LANG}">
      <span class="grow">${name}</span>${code === LANG ? '<span class="tick">✓</span>' : ''}</button>`,
  )
  openSheet(`<div data-ar><div class="sheethead"><b>${ic(I.globe)} اللغة · Language</b></div>
    <div class="list">${rows.join('')}</div></div>`)
  for (const row of $$('#sheet [data-lang]'))
    row.addEventListener('click', () => {
      if (row.dataset.lang === LANG) return closeSheet()
      before?.()
      setLang(row.dataset.lang!)
    })
}
