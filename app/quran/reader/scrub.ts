/** A slider through all the pages. */

import './sheets.css'
import { enterPresses, onPress, sheetHead } from '../../runtime/controls'
import { closeSheet, openSheet } from '../../runtime/sheet'
import { $ } from '../../runtime/text'
import { JUZ_N } from '../../runtime/translation/suras'
import { juzOfPage, pageSurah } from '../ayat'
import { Q, sName } from '../model'
import { goTo } from './reader'
import { PAGES, page } from './state'

/** The sheet with the slider over all pages. */
export function rdScrub() {
  openSheet(
    `${sheetHead('انتقل بسرعة')}<div class="scrub"><b id="scrubPage"></b>
    <input type="range" id="scrub" dir="rtl" min="1" max="${PAGES}" value="${page}" aria-label="الصفحة">
    <div dir="rtl"><button type="button" class="step" id="scrubDown" aria-label="الصفحة السابقة">−</button>
      <small id="scrubPlace" dir="auto"></small>
      <button type="button" class="step" id="scrubUp" aria-label="الصفحة التالية">+</button></div></div>
    <button type="button" class="btn wide" id="scrubGo">اذهب إلى الصفحة</button>`,
    'in-rsheet',
  )
  const slider = $<HTMLInputElement>('#scrub')!
  const move = (by: number) => {
    slider.valueAsNumber += by
    const p = slider.valueAsNumber
    $('#scrubPage')!.textContent = `صفحة ${p}`
    $('#scrubPlace')!.textContent = Q ? `سورة ${sName(pageSurah(p))} · الجزء ${JUZ_N[juzOfPage(p) - 1]}` : ''
  }
  move(0)
  slider.addEventListener('input', () => move(0))
  slider.focus()
  enterPresses('#scrub', '#scrubGo')
  onPress('#sheet', {
    '#scrubDown': () => move(-1),
    '#scrubUp': () => move(1),
    '#scrubGo': () => {
      const p = slider.valueAsNumber
      if (p === page) closeSheet()
      else void goTo(p, Math.sign(p - page))
    },
  })
}
