/** The Beautiful Names, one at a time. */
import './dhikr.css'
import './names99.css'
import { NAMES99_EN } from '../layers/en/tables/names'
import { onPress, progressBar } from '../runtime/controls'
import { dayIdx } from '../runtime/days'
import type { View } from '../runtime/router'
import { keep, openSheet } from '../runtime/sheet'
import { storedList } from '../runtime/stored'
import { $, esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { lettersHTML, lettersOf } from '../runtime/translation/said'
import { tl } from '../runtime/translation/translate'
import { N99, NAMES_HADITH, NAMES99 } from './texts/names99'

/** The Names whose sheet was opened, in that order. */
const learned = () => [...new Set(storedList('n99Seen'))].filter(i => typeof i === 'number' && i in NAMES99)

const arabicName = (i: number) => `<b class="name" lang="ar" data-ar>${NAMES99[i]}</b>`

/** The Name in the reader's letters, and on the next line what it means. */
const lines = (i: number) => esc(tl(NAMES99_EN[i])).replace(' · ', '<br>')
const englishName = (i: number) => (EN ? `<small class="n99en">${lines(i)}</small>` : '')

function render() {
  const seen = learned()
  const today = dayIdx(99)
  const grid = NAMES99.map(
    (_, i) =>
      `<button type="button" class="card n99i ${seen.includes(i) ? 'tint' : ''}" data-name="${i}"><i>${i + 1}</i>${arabicName(i)}${englishName(i)}</button>`,
  )
  return `<p class="card tint hadith">${NAMES_HADITH}</p>
    <button type="button" class="card n99day" data-name="${today}"><small>اسم اليوم</small>
      ${EN ? `<b>${lines(today)}</b>` : arabicName(today)}<span>${N99[today][0]}</span>
      <span class="link">اقرأ معناه وكيف تدعو به ‹</span></button>
    <div class="learned"><span class="ref">تعلّمت <b>${seen.length}</b> من 99 · اضغط على أي اسم</span>
      ${progressBar(seen.length, 99)}</div>
    <div class="n99">${grid.join('')}</div>
    <p class="ref">الترتيب هنا على رواية الترمذي، وقد اختلف العلماء في تعيين الأسماء التسعة والتسعين. وما لم يُذكر مصدره من الأدعية فهو من الدعاء العام، وليس بحديث.</p>`
}

/**
 * Outside Arabic the call is translated as a whole, so its own words stand under it. A hadith's are said as they are.
 */
function wordsHTML(call: string) {
  const words = EN ? [...call.matchAll(/«([^»]*)»/g)] : []
  if (!words.length) return ''
  const label = /رواه|متفق/.test(call) ? 'وتُقال بالعربية:' : 'بالعربية:'
  return `<p class="ref">${label}</p>${words.map(([, x]) => `<p class="tx">${x}</p>${lettersHTML(lettersOf(x))}`).join('')}`
}

function openName(i: number) {
  const seen = learned()
  if (seen.includes(i) || keep('n99Seen', [...seen, i])) $(`.n99i[data-name="${i}"]`)?.classList.add('tint')
  const [meaning, call, mark] = N99[i]
  openSheet(
    `<header><span class="ref">${i + 1} من 99</span>${arabicName(i)}${englishName(i)}</header>
    <div class="about"><section><h3>معناه</h3><p>${meaning}</p></section>
      <section><h3>ادعُ الله به</h3><p class="call">${call}</p>${wordsHTML(call)}</section><section><h3>أثره في حياتك</h3><p>${mark}</p></section></div>
    <div class="two"><button type="button" class="btn soft" id="n99Prev" ${i === 0 ? 'disabled' : ''}>السابق</button>
      <button type="button" class="btn" id="n99Next" ${i === 98 ? 'disabled' : ''}>التالي</button></div>`,
    'in-names',
  )
  onPress('#sheet', { '#n99Prev': () => openName(i - 1), '#n99Next': () => openName(i + 1) })
}

export const names99: View = {
  root: 'in-dhikr in-names',
  title: () => 'أسماء الله الحسنى',
  moment: () => String(dayIdx(99)),
  render,
  after: () => onPress('#main', { '[data-name]': ({ dataset }) => openName(Number(dataset.name)) }),
}
