/** The zakat calculator. */
import './zakat.css'
import type { View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'
import { $, esc } from '../runtime/text'
import { LOC } from '../runtime/translation/lang'
import { noteHTML, topicHTML } from './lessons'
import { unread, type Wealth, zakatOf } from './nisab'
import { FITR, ZAKAT_FITR, ZAKAT_SCHOOLS, ZAKAT_WEALTH } from './texts/seasons'

const FIELDS: [key: keyof Wealth, label: string, hint: string][] = [
  ['cash', 'المال الذي معك (نقدًا وفي البنك)', '0'],
  ['gold', 'الذهب الذي تملكه (بالجرام، عيار 24)', '0'],
  ['price', 'سعر جرام الذهب عيار 24 اليوم', 'مثلاً 400'],
]

function fieldsHTML() {
  const kept = storedRecord('zakat')
  const fields = FIELDS.map(([key, label, hint]) => {
    const value = typeof kept[key] === 'string' ? esc(kept[key]) : ''
    return `<label><span>${label}</span>
      <input class="field" name="${key}" dir="ltr" inputmode="decimal" autocomplete="off" maxlength="24" placeholder="${hint}" value="${value}"></label>`
  })
  return fields.join('')
}

const figure = (amount: number, decimals: number) =>
  `<b dir="ltr">${amount.toLocaleString(LOC, { maximumFractionDigits: decimals })}</b>`

function resultHTML(wealth: Wealth) {
  if (unread(wealth)) return '<p class="ref">اكتب كل مبلغ رقمًا واحدًا لنحسب الزكاة.</p>'
  const zakat = zakatOf(wealth)
  if (!zakat) return '<p class="ref">اكتب سعر جرام الذهب لنحسب النصاب.</p>'
  const { total, nisab, due } = zakat
  const verdict =
    due === undefined
      ? '<p class="verdict">لم يبلغ مالك النصاب بعد، فلا زكاة مال عليك الآن.</p>'
      : `<p class="verdict due"><span>الزكاة الواجبة</span>${figure(due, 2)}</p>
        <p class="ref">إذا مرّ عام هجري كامل منذ بلغ مالك النصاب، أو منذ أسلمت إن كان إسلامك بعد ذلك.</p>`
  return `<p><span>إجمالي مالك</span>${figure(total, 3)}</p>
    <p><span>النصاب (85 جرامًا من الذهب)</span>${figure(nisab, 3)}</p>${verdict}`
}

function reckon() {
  const typed = (key: keyof Wealth) => $<HTMLInputElement>(`#zkForm [name="${key}"]`)!.value
  const wealth = { cash: typed('cash'), gold: typed('gold'), price: typed('price') }
  keep('zakat', wealth)
  $('#zkRes')!.innerHTML = resultHTML(wealth)
}

export const zakat: View = {
  root: 'in-lessons in-zakat',
  title: () => 'حاسبة الزكاة',
  render: () => `<div class="card" id="zkForm">${fieldsHTML()}</div>
    <div class="card tint" id="zkRes" role="status"></div>
    ${noteHTML(ZAKAT_SCHOOLS)}
    ${noteHTML('تجب الزكاة إذا بلغ المال النصاب (قيمة 85 جرامًا من الذهب)، ومرّ عليه عام هجري كامل. والنسبة 2.5%. وإن كانت حالتك مختلفة فاسأل أهل العلم.')}
    ${noteHTML(ZAKAT_WEALTH)}
    ${topicHTML(FITR, ZAKAT_FITR)}`,
  after() {
    $('#zkForm')!.addEventListener('input', reckon)
    reckon()
  },
}
