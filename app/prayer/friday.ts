/** Friday: what is done of its sunnahs, and its card on the home screen from Thursday's Maghrib on. */

import { ONWARD } from '../runtime/controls'
import './friday.css'
import { addDay, dayKey, noonOf, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { isF } from '../runtime/profile'
import { afterHook } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { keep } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'
import { $ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { cityDay, doubtful, fmt } from './clock'
import { BEST_DAY, FRIDAY, sayingHTML } from './sayings'
import { timesFor } from './times'

export const HOUR = 3_600_000
/** The page on which Surat al-Kahf begins. */
export const KAHF_PAGE = 293
/** The attributes of an element that opens it, also before the Quran has come. */
export const TO_KAHF = `data-open="${KAHF_PAGE}" data-surah="18"`

/** The day whose list is ticked: on its night, from Thursday's Maghrib on, it is already Friday's. */
export const friDay = () => (friWindow()?.fri === false ? dayKey(addDay(noonOf(cityDay()), 1)) : cityDay())

/** The sunnahs of Friday that are ticked, by key. */
export const friDone = () => storedRecord(`fri:${friDay()}`)
export const setDone = (key: string, value: boolean) =>
  keep(`fri:${friDay()}`, { ...friDone(), [key]: value })
export const doneCount = () => FRIDAY.filter(({ k }) => friDone()[k]).length

/** From Thursday's Maghrib to Friday's in the city; nothing on other days. */
function friWindow() {
  const n = now()
  const day = noonOf(cityDay())
  const times = timesFor(day)
  const evening = n >= times.maghrib
  if (day.getDay() === 5 && !evening) return { fri: true, n, T: times }
  if (day.getDay() === 4 && evening) return { fri: false, n, T: times }
  return null
}

/** Friday's card on today; nothing outside Friday's window. */
export function friCard() {
  const open = friWindow()
  if (!open) return ''
  const { fri, n, T } = open
  const hourStart = new Date(+T.maghrib - HOUR)
  const known = !doubtful()
  const duaNow = fri && known && n >= hourStart
  let hint = sayingHTML(BEST_DAY)
  if (fri && known && n < T.dhuhr) hint = `صلاة الجمعة ${fmt(T.dhuhr)}${isF() ? '' : ' · بكّر إليها'}`
  else if (duaNow) hint = 'الآن ساعة الإجابة، فأكثر من الدعاء'
  const kahf = !!friDone().kahf
  const hour = EN && known ? `ساعة الإجابة ${fmt(hourStart)}` : 'ساعة الإجابة'
  const dua = duaNow ? 'ادعُ الآن' : hour
  const head = `<b class="friname grow">${fri ? 'جمعـــة مبـاركة' : 'ليلـــة الجمعة'}</b>
    ${fri ? `<span class="badge">${doneCount()}/${FRIDAY.length}</span>` : ''}${ONWARD}<small>${hint}</small>`
  return `<div class="card fricard">
    ${goBtn('friday', head, 'frihead')}
    <div class="friacts">
      <button type="button" data-frikahf ${TO_KAHF} aria-pressed="${kahf}">${ic(I.book)}<span><span>الكهف</span>${kahf ? ' ✓' : ''}</span></button>
      ${goBtn('friday', `${ic(I.nabawi)}<span>الصلاة على النبي</span>`)}
      ${goBtn('friday', `${ic(I.hands)}<span>${dua}</span>`, duaNow ? 'on' : '')}
    </div>
  </div>`
}

/** The card's button opens the reader by its `data-open`; here it only ticks the sunnah. */
const kahfHook = () => $('[data-frikahf]')?.addEventListener('click', () => setDone('kahf', true))

export const start = () => afterHook('today', kahfHook)
