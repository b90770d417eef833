/** The calendar: this month with its Hijri days, a converter, and the coming occasions. */
import './calendar.css'
import { gfmt, HMONTHS } from '../prayer/hijri'
import { onPress, row, segment } from '../runtime/controls'
import { dayKey, hijriOf, hijriParts, now } from '../runtime/days'
import { unasked, type View } from '../runtime/router'
import { $, nOf, pressOnly } from '../runtime/text'
import { EN, LOC } from '../runtime/translation/lang'
import { gregorianOf, type Occasion, occasions } from './dates'

const WEEK = ['سبت', 'أحد', 'اثنين', 'ثلاثاء', 'أربعاء', 'خميس', 'جمعة']

const upTo = (last: number) => Array.from({ length: last }, (_, i) => i + 1)

function monthHTML(today: Date) {
  const dayOf = (n: number) => new Date(today.getFullYear(), today.getMonth(), n)
  const last = new Date(today.getFullYear(), today.getMonth() + 1, 0).getDate()
  const cell = (n: number) => {
    const [mark, said] =
      n === today.getDate() ? ['aria-current="date"', '<span class="unseen">اليوم</span>'] : ['', '']
    return `<td class="day" ${mark}>${said}<b>${n}</b><small>${hijriOf(dayOf(n))?.d ?? ''}</small></td>`
  }
  const cells = [...Array((dayOf(1).getDay() + 1) % 7).fill('<td></td>'), ...upTo(last).map(cell)]
  const weeks = upTo(Math.ceil(cells.length / 7)).map(
    n => `<tr>${cells.slice(7 * n - 7, 7 * n).join('')}</tr>`,
  )
  const hijri = hijriOf(today)
  return `<div class="card">
    <div class="monthhead"><b>${today.toLocaleDateString(LOC, { month: 'long', year: 'numeric' })}</b>
      ${hijri ? `<span>${HMONTHS[hijri.m - 1]} ${hijri.y} هـ</span>` : ''}</div>
    <table class="days"><thead><tr>${WEEK.map(name => `<th scope="col">${name}</th>`).join('')}</tr></thead>
      <tbody>${weeks.join('')}</tbody></table>
    <p class="ref center">الرقم الكبير ميلادي، والصغير هجري.</p></div>`
}

const options = (names: (string | number)[], chosen: number) =>
  names
    .map((name, i) => `<option value="${i + 1}" ${i + 1 === chosen ? 'selected' : ''}>${name}</option>`)
    .join('')

function converterHTML(today: Date) {
  const { d, m, y } = hijriParts(today)
  const ways = [
    ['g', 'من ميلادي إلى هجري'],
    ['h', 'من هجري إلى ميلادي'],
  ] as const
  // in the other languages the one word for a day would read "today"
  return `<div class="card" id="cv">${segment('from', 'g', ways)}
    <div id="cvG"><input type="date" class="field" id="cvDate" aria-label="التاريخ" max="9999-12-31" value="${dayKey(today)}"></div>
    <div id="cvH" hidden>
      <label><span>${EN ? 'يوم الشهر' : 'اليوم'}</span><select class="field" id="cvDay">${options(upTo(30), d)}</select></label>
      <label><span>الشهر</span><select class="field" id="cvMonth">${options(HMONTHS, m)}</select></label>
      <label><span>السنة</span><input type="number" class="field" id="cvYear" min="1356" max="1500" value="${y}"></label></div>
    <p id="cvRes" role="status"></p></div>`
}

const field = (id: string) => $<HTMLInputElement>(id)!.value

const answer = (date: Date, written: string) =>
  `<small>${date.toLocaleDateString(LOC, { weekday: 'long' })}</small><b>${written}</b>`

function toHijri() {
  const date = new Date(`${field('#cvDate')}T12:00`)
  // a year that is still being typed lies before the Hijrah
  const hijri = date.getFullYear() > 622 && hijriOf(date)
  return hijri ? answer(date, `${hijri.d} ${HMONTHS[hijri.m - 1]} ${hijri.y} هـ`) : ''
}

function toGregorian() {
  const year = Number(field('#cvYear'))
  if (!Number.isInteger(year) || year < 1356 || year > 1500) return 'اكتب سنة هجرية بين 1356 و1500'
  if (!hijriOf(now())) return ''
  const date = gregorianOf(year, Number(field('#cvMonth')), Number(field('#cvDay')))
  if (!date) return 'هذا اليوم غير موجود في هذا الشهر، فالشهر الهجري 29 أو 30 يومًا'
  const written = date.toLocaleDateString(LOC, { day: 'numeric', month: 'long', year: 'numeric' })
  return answer(date, EN ? written : `${written} م`)
}

/** The converter, once the user has set something in it. */
let inUse: Element | undefined

function convert() {
  $('#cvRes')!.innerHTML = $('#cvH')!.hidden ? toHijri() : toGregorian()
}

function turn(button: HTMLElement) {
  pressOnly(button)
  $('#cvG')!.hidden = button.dataset.from !== 'g'
  $('#cvH')!.hidden = button.dataset.from !== 'h'
  convert()
}

const occasionHTML = ({ name, m, d, date, ahead }: Occasion) =>
  row({
    title: name,
    line: `<span>${gfmt(date)}</span> · <span>${ahead ? `بعد ${nOf(ahead, 'يوم', true)}` : 'اليوم'}</span>`,
    end: `<span class="badge">${d} ${HMONTHS[m - 1]}</span>`,
  })

export const calendar: View = {
  root: 'in-calendar',
  title: () => 'التقويم الهجري',
  moment: dayKey,
  render() {
    const coming = occasions().map(occasionHTML).join('')
    return `${monthHTML(now())}<h2 class="sec">محوّل التاريخ</h2>${converterHTML(now())}
      ${coming && `<h2 class="sec">المناسبات القادمة</h2><div class="list">${coming}</div>`}`
  },
  after() {
    const converter = $('#cv')!
    // the next day takes no date out of the user's hands
    if (unasked && inUse) return converter.replaceWith(inUse)
    inUse = undefined
    for (const event of ['click', 'input']) converter.addEventListener(event, () => (inUse = converter))
    onPress(converter, { '[data-from]': turn })
    for (const event of ['input', 'change']) converter.addEventListener(event, convert)
    convert()
  },
}
