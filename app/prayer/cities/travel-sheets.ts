/** The question whether the times may follow the user, and the traveller's prayer. */
import './travel-sheets.css'
import { sheetHead } from '../../runtime/controls'
import { I, ic } from '../../runtime/icons'
import { closeSheet, openSheet } from '../../runtime/sheet'
import { $ } from '../../runtime/text'
import { sayingHTML, TRAVEL } from '../sayings'

export function askSheet(allowed: () => void) {
  openSheet(
    `<div class="geoask"><span class="ico">${ic(I.pin)}</span>
    <h2>خلّي مواقيت الصلاة تتظبط لوحدها</h2>
    <p>لو سمحت للتطبيق بموقعك، المواقيت والأذان يتغيروا وحدهم كلما سافرت أو رجعت، من غير ما تغيّر مدينتك بنفسك. موقعك لا يخرج من جهازك.</p>
    <button type="button" class="btn wide" id="geoYes">اسمح بالموقع</button>
    <button type="button" class="link" data-close>مش دلوقتي</button></div>`,
    'in-travel',
  )
  $('#geoYes')!.addEventListener('click', () => {
    closeSheet()
    allowed()
  })
}

export function travelSheet() {
  const { opening, rulings, saying } = TRAVEL
  openSheet(
    `${sheetHead('صلاة المسافر')}
    <p>${opening}</p>
    <ul class="rulings">${rulings.map(([lead, text]) => `<li><b>${lead}</b> ${text}</li>`).join('')}</ul>
    <p>${sayingHTML(saying)}</p>`,
    'in-travel',
  )
}
