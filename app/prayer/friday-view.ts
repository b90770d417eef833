/** Friday's page: its sunnahs, the count of salawat, the hour of dua. */
import './friday-view.css'
import { ONWARD, row } from '../runtime/controls'
import { dayKey, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { redraw, type View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { storedNumber } from '../runtime/stored'
import { $, $$, esc, vib } from '../runtime/text'
import { saidHTML } from '../runtime/translation/said'
import { cityName } from './cities/geo'
import { city, fmt, T } from './clock'
import { doneCount, friDone, HOUR, KAHF_PAGE, setDone } from './friday'
import { BEST_DAY, FRIDAY, SALAWAT, sayingHTML } from './sayings'
import { countDhikr } from './tally'

const salawat = () => storedNumber(`friSal:${dayKey()}`)

const sunnah = ({ k, n, i, why }: (typeof FRIDAY)[number]) =>
  row({
    icon: i,
    title: n,
    line: why.map(sayingHTML).join('<br>'),
    end: `<button type="button" class="check" data-fri="${k}" aria-pressed="${!!friDone()[k]}" aria-label="${n}">✓</button>`,
  })

export const friday: View = {
  root: 'in-friday',
  title: () => 'يوم الجمعة',
  moment: () => dayKey() + +T.maghrib,
  render: () => {
    const count = doneCount()
    const from = new Date(+T.maghrib - HOUR)
    return `<div class="friband">
        <h2>${now().getDay() === 5 ? 'جمعة مباركة 🤍' : 'استعد ليوم الجمعة'}</h2>
        <p>${sayingHTML(BEST_DAY)}</p>
      </div>
      <div class="list sunan">
        <div class="sunanhead"><b>سنن يوم الجمعة</b><span>${count} من ${FRIDAY.length}</span>
          <progress aria-label="سنن يوم الجمعة" max="${FRIDAY.length}" value="${count}"></progress></div>
        ${FRIDAY.map(sunnah).join('')}
      </div>
      <button type="button" class="list" data-open="${KAHF_PAGE}"><span class="row">
        <span class="ico">${ic(I.book)}</span>
        <span class="grow"><b>افتح سورة الكهف</b><small>صفحة ${KAHF_PAGE} في المصحف</small></span>
        ${ONWARD}
      </span></button>
      <div class="card salawat">
        <b>الصلاة على النبي ﷺ</b>
        <p class="tx">${SALAWAT}</p>${saidHTML(SALAWAT)}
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
        setDone(key, !friDone()[key])
        redraw('friday')
      })
    const counter = $('#friSal')!
    counter.addEventListener('click', () => {
      keep(`friSal:${dayKey()}`, salawat() + 1)
      countDhikr(1)
      vib(10)
      counter.textContent = String(salawat())
    })
  },
}
