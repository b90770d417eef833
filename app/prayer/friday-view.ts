/** Friday's page: its sunnahs, the count of salawat, the hour of dua. */
import './friday-view.css'
import { cardHead, ONWARD, progressBar, row } from '../runtime/controls'
import { addDay, isFriday, noonOf, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { isF } from '../runtime/profile'
import { redraw, type View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { storedNumber } from '../runtime/stored'
import { $, $$, esc, vib } from '../runtime/text'
import { saidHTML } from '../runtime/translation/said'
import { cityName } from './cities/geo'
import { city, cityDay, cityMoment, fmt, T } from './clock'
import { doneCount, friDay, friDone, HOUR, KAHF_PAGE, setDone, TO_KAHF } from './friday'
import { BEST_DAY, FRIDAY, SALAWAT, type Saying, sayingHTML } from './sayings'
import { countDhikr } from './tally'
import { timesFor } from './times'

/** What the Friday prayer is, for one who hasn't been to it. */
const JUMUAH =
  'الجمعة ركعتان خلف إمام بعد الخطبة، وتُغني عن الظهر. وهي واجبة على الرجال المقيمين، إلا لعذر. ومن صلّى في بيته، رجلًا كان أو امرأة، صلّى الظهر أربعًا. ومن لم يدرك مع الإمام ركعة أتمّها ظهرًا أربعًا، وعند الحنفية ركعتين.'

/** For a woman: she isn't bound to go, and wears no perfume among men. */
const FRIDAY_HERS: Partial<Record<string, { n: string; why?: Saying[] }>> = {
  tib: {
    n: 'السواك وأحسن الثياب',
    why: [['«الغسل يوم الجمعة واجب على كل محتلم، وأن يستنّ»', 'رواه البخاري']],
  },
  early: { n: 'التبكير للصلاة إن ذهبتِ إليها' },
  khutba: { n: 'الإنصات للخطبة إن حضرتِها' },
}

const salawat = () => storedNumber(`friSal:${friDay()}`)

/** The last hour of this Friday, or of the coming one. */
function duaHour() {
  const today = noonOf(cityDay())
  const wait = (12 - today.getDay()) % 7 || (now() < T.maghrib ? 0 : 7)
  const { maghrib } = timesFor(addDay(today, wait))
  return `<b>${wait ? 'ساعة الإجابة يوم الجمعة' : 'ساعة الإجابة اليوم'}</b>
    <span>آخر ساعة قبل المغرب: من ${fmt(new Date(+maghrib - HOUR))} إلى ${fmt(maghrib)} في ${esc(cityName(city))}</span>`
}

function sunnah(each: (typeof FRIDAY)[number]) {
  const { k, n, i, why } = { ...each, ...(isF() && FRIDAY_HERS[each.k]) }
  return row({
    icon: i,
    title: n,
    line: why.map(sayingHTML).join('<br>'),
    end: `<button type="button" class="check" data-fri="${k}" aria-pressed="${!!friDone()[k]}" aria-label="${n}">✓</button>`,
  })
}

export const friday: View = {
  root: 'in-friday',
  title: () => 'يوم الجمعة',
  moment: () => `${cityDay()} ${now() < T.maghrib} ${cityMoment()}`,
  render: () => {
    const count = doneCount()
    return `<div class="friband">
        <h2>${isFriday(cityDay()) ? 'جمعة مباركة 🤍' : 'استعد ليوم الجمعة'}</h2>
        <p>${sayingHTML(BEST_DAY)}</p>
      </div>
      <p class="ref jumuah">${JUMUAH}</p>
      <div class="list sunan">
        <header class="t-leaf">${cardHead('سنن يوم الجمعة', `${count} من ${FRIDAY.length}`)}
          ${progressBar(count, FRIDAY.length)}</header>
        ${FRIDAY.map(sunnah).join('')}
      </div>
      <button type="button" class="list" ${TO_KAHF}><span class="row">
        <span class="ico">${ic(I.book)}</span>
        <span class="grow"><b>افتح سورة الكهف</b><small>صفحة ${KAHF_PAGE} في المصحف</small></span>
        ${ONWARD}
      </span></button>
      <div class="card salawat">
        <b>الصلاة على النبي ﷺ</b>
        <p class="tx">${SALAWAT}</p>${saidHTML(SALAWAT)}
        <button type="button" id="friSal" aria-describedby="friSalHow"><span aria-live="polite">${salawat()}</span></button>
        <small id="friSalHow">اضغط كلما صلّيت على النبي ﷺ</small>
      </div>
      <div class="card tint t-sun duahour">
        <span class="ico">${ic(I.hands)}</span>
        <span class="grow">${duaHour()}</span>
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
      keep(`friSal:${friDay()}`, salawat() + 1)
      countDhikr(1)
      vib(10)
      counter.firstElementChild!.textContent = String(salawat())
    })
  },
}
