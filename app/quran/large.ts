/** One surah as flowing text, at the size that the reader's eyes need. */
import './large.css'
import { LOADING } from '../runtime/controls'
import { redraw, type View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, within } from '../runtime/text'
import { numbered, surahOpening } from './item'
import { Q, surahAyat, whenQuran } from './model'

/** The surah, and the text's size in pixels. */
function setting() {
  const { s, fs } = store.get<{ s?: unknown; fs?: unknown } | null>('bigq', null) ?? {}
  return { s: within(1, Math.round(Number(s)) || 1, 114), fs: within(20, Math.round(Number(fs)) || 30, 64) }
}

function render() {
  if (!Q) return LOADING
  const { s, fs } = setting()
  const options = Q.surahs.map(
    ([n, name]) => `<option value="${n}" ${n === s ? 'selected' : ''}>${n}. سورة ${name}</option>`,
  )
  const ayat = surahAyat(s).map(([ayah, text]) => numbered(text, ayah))
  return `<div class="card bigbar"><select class="field" id="bigSura" aria-label="السورة">${options.join('')}</select>
      <div class="stepper"><button type="button" class="step" data-size="-4" aria-label="تصغير الخط" dir="ltr">A−</button><output id="bigSize">${fs}</output>
      <button type="button" class="step" data-size="4" aria-label="تكبير الخط" dir="ltr">A+</button></div></div>
    <div class="card bigtext" id="bigText" style="font-size:${fs}px" dir="rtl" data-ar>${surahOpening(s, Q.surahs[s - 1][1])}<p class="q">${ayat.join(' ')}</p></div>
    <div class="two"><button type="button" class="btn soft" data-sura="${s - 1}" ${s === 1 ? 'disabled' : ''}>السورة السابقة</button>
      <button type="button" class="btn soft" data-sura="${s + 1}" ${s === 114 ? 'disabled' : ''}>السورة التالية</button></div>`
}

function resize(by: number) {
  const { s, fs: before } = setting()
  const fs = within(20, before + by, 64)
  keep('bigq', { s, fs })
  $('#bigText')!.style.fontSize = `${fs}px`
  $('#bigSize')!.textContent = String(fs)
}

function turnTo(s: number) {
  keep('bigq', { ...setting(), s })
  scrollTo(0, 0)
  redraw('bigq')
}

function after() {
  if (!whenQuran('bigq')) return
  const select = $<HTMLSelectElement>('#bigSura')!
  select.addEventListener('change', () => turnTo(+select.value))
  for (const button of $$('#main [data-size]'))
    button.addEventListener('click', () => resize(+button.dataset.size!))
  for (const button of $$('#main [data-sura]')) {
    button.addEventListener('click', () => turnTo(+button.dataset.sura!))
    // "next" has the focus again, and tells what it has brought
    button.ariaDescribedByElements = [$('#bigText .suraname')!]
  }
}

export const bigq: View = { root: 'in-bigq', title: () => 'المصحف بخط كبير', tab: 'mushaf', render, after }
