/** Friday: its page, and its card on the home screen from Thursday's Maghrib on. */

import { dayKey, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { afterHook, redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { store } from '../runtime/store'
import { storedNumber, storedRecord } from '../runtime/stored'
import { $, $$, esc, vib } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { cityName } from './cities/place'
import { city, fmt, T } from './clock'
import { BEST_DAY, FRIDAY, sayingHTML } from './sayings'
import { countDhikr } from './tally'
import { timesFor } from './times'

const HOUR = 3_600_000
/** Surat al-Kahf begins here. */
const KAHF_PAGE = 293

const done = () => storedRecord(`fri:${dayKey()}`)
const setDone = (key: string, value: boolean) => store.set(`fri:${dayKey()}`, { ...done(), [key]: value })
const doneCount = () => FRIDAY.filter(({ k }) => done()[k]).length

const salawat = () => storedNumber(`friSal:${dayKey()}`)

/** From Thursday's Maghrib to Friday's, with that day's times; nothing on other days. */
export function friWindow() {
  const n = now()
  const times = timesFor(n)
  const evening = n >= times.maghrib
  if (n.getDay() === 5 && !evening) return { fri: true, n, T: times }
  if (n.getDay() === 4 && evening) return { fri: false, n, T: times }
  return null
}

export function friCard() {
  const open = friWindow()
  if (!open) return ''
  const { fri, n, T } = open
  const hourStart = new Date(+T.maghrib - HOUR)
  const duaNow = fri && n >= hourStart
  let hint = sayingHTML(BEST_DAY)
  if (fri && n < T.dhuhr) hint = `صلاة الجمعة ${fmt(T.dhuhr)} · بكّر إليها`
  else if (duaNow) hint = 'الآن ساعة الإجابة، فأكثر من الدعاء'
  const kahf = !!done().kahf
  const dua = duaNow ? 'ادعُ الآن' : `ساعة الإجابة${EN ? ` ${fmt(hourStart)}` : ''}`
  const head = `<b class="friname grow">${fri ? 'جمعـــة مبـاركة' : 'ليلـــة الجمعة'}</b>
    ${fri ? `<span class="badge">${doneCount()}/${FRIDAY.length}</span>` : ''}<span class="end">‹</span><small>${hint}</small>`
  return `<div class="card fricard">
    ${goBtn('friday', head, 'frihead')}
    <div class="friacts">
      <button type="button" data-frikahf data-open="${KAHF_PAGE}" aria-pressed="${kahf}">${ic(I.book)}<span><span>الكهف</span>${kahf ? ' ✓' : ''}</span></button>
      ${goBtn('friday', `${ic(I.nabawi)}<span>الصلاة على النبي</span>`)}
      ${goBtn('friday', `${ic(I.hands)}<span>${dua}</span>`, duaNow ? 'on' : '')}
    </div>
  </div>`
}

/** The card's button opens the reader by its `data-open`; here it only ticks the sunnah. */
const kahfHook = () => $('[data-frikahf]')?.addEventListener('click', () => setDone('kahf', true))

const row = ({ k, n, i, why }: (typeof FRIDAY)[number]) => `<div class="row">
  <span class="ico">${ic(I[i])}</span>
  <span class="grow"><b>${n}</b><small>${why.map(sayingHTML).join('<br>')}</small></span>
  <button type="button" class="check" data-fri="${k}" aria-pressed="${!!done()[k]}" aria-label="${n}">✓</button>
</div>`

export const friday: View = {
  title: () => 'يوم الجمعة',
  render: () => {
    const count = doneCount()
    const from = new Date(+T.maghrib - HOUR)
    return `<div class="friband">
        <h2>${now().getDay() === 5 ? 'جمعة مباركة 🤍' : 'استعد ليوم الجمعة'}</h2>
        <p>${sayingHTML(BEST_DAY)}</p>
      </div>
      <div class="list sunan">
        <div class="sunanhead"><b>سنن يوم الجمعة</b><span>${count} من ${FRIDAY.length}</span>
          <progress max="${FRIDAY.length}" value="${count}"></progress></div>
        ${FRIDAY.map(row).join('')}
      </div>
      <button type="button" class="list" data-open="${KAHF_PAGE}"><span class="row">
        <span class="ico">${ic(I.book)}</span>
        <span class="grow"><b>افتح سورة الكهف</b><small>صفحة ${KAHF_PAGE} في المصحف</small></span>
        <span class="end">‹</span>
      </span></button>
      <div class="card salawat">
        <b>الصلاة على النبي ﷺ</b>
        <p class="tx">اللَّهُمَّ صَلِّ وَسَلِّمْ عَلَى نَبِيِّنَا مُحَمَّدٍ</p>
        <button type="button" id="friSal" aria-describedby="friSalHow">${salawat()}</button>
        <small id="friSalHow">اضغط كلما صلّيت على النبي ﷺ</small>
      </div>
      <div class="card tint t-sun duahour">
        <span class="ico">${ic(I.hands)}</span>
        <span class="grow"><b>ساعة الإجابة اليوم</b>
        <span>آخر ساعة قبل المغرب: من ${fmt(from)} إلى ${fmt(T.maghrib)} في ${esc(cityName(city))}</span></span>
      </div>`
  },
  after: () => {
    for (const button of $$('[data-fri]'))
      button.addEventListener('click', () => {
        const key = button.dataset.fri!
        setDone(key, !done()[key])
        redraw('friday')
      })
    const counter = $('#friSal')!
    counter.addEventListener('click', () => {
      store.set(`friSal:${dayKey()}`, salawat() + 1)
      countDhikr(1)
      vib(10)
      counter.textContent = String(salawat())
    })
  },
}

export const start = () => afterHook('today', kahfHook)
