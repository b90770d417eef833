/** The index of surahs and juz at the foot of the Mushaf tab. */
import { gAy, MADANI, RUB } from '../quran/ayat'
import { partCalled, readNames, surahsCalled } from '../quran/called'
import { Q, type Quran, sName } from '../quran/model'
import { caption, enterTakes, segment } from '../runtime/controls'
import { fold } from '../runtime/fold'
import { $, $$, nOf } from '../runtime/text'

const row = (page: number, n: number, title: string, line: string, more = '') =>
  `<button type="button" class="row" data-open="${page}" ${more}><span class="ico">${n}</span>${caption(title, line)}</button>`

/** The surahs that were asked for, the one that was named before the others. */
function surahRows({ surahs }: Quran, typed: string) {
  const { found, meant } = surahsCalled(typed)
  return found.map(surah => {
    const [n, name, ayat, page] = surahs[surah - 1]
    const facts = [MADANI.includes(n) ? 'مدنية' : 'مكية', nOf(ayat, 'آية'), `صفحة ${page}`]
    return row(
      page,
      n,
      `سورة ${name}`,
      facts.join(' · '),
      `data-surah="${n}" ${n === meant ? 'data-meant' : ''}`,
    )
  })
}

/** The juz, hizb or page that was called: "جزء عم", "page 50". */
function partRows({ search }: Quran, typed: string) {
  const part = partCalled(typed)
  if (!part) return []
  const [surah, ayah, page] = search[part.first - 1]
  const begins = `data-surah="${surah}" data-ayah="${ayah}" data-meant`
  return [row(page, part.n, part.title, part.line, begins)]
}

/** A juz is found by its number, or by the surah with which its first page begins. */
function juzRows({ juz, pages }: Quran, typed: string) {
  const number = Number(fold(typed))
  const { found } = surahsCalled(typed)
  return juz.flatMap(([n, page]) => {
    const [surah] = pages[page - 1][0]
    const fits = number ? n === number : found.includes(surah)
    const [s, a] = gAy(RUB[(n - 1) * 8])
    const line = `يبدأ بسورة ${sName(surah)} · صفحة ${page}`
    return fits ? row(page, n, `الجزء ${n}`, line, `data-surah="${s}" data-ayah="${a}"`) : []
  })
}

export const contents = () => `<h2 class="sec">الفهرس</h2><div class="card mindex">
  <header><input class="field" type="search" id="mIdxQ" aria-controls="mIdx" placeholder="اسم السورة أو رقمها أو رقم الجزء" aria-label="ابحث في الفهرس" autocomplete="off">
  ${segment('midx', 's', Object.entries({ s: 'السور', j: 'الأجزاء' }))}</header>
  <div id="mIdx"><p class="ref center">جاري تحميل الفهرس…</p></div></div>`

/** `sought` comes from a search elsewhere. */
export function wireContents(sought = '') {
  let rows = surahRows
  const field = $<HTMLInputElement>('#mIdxQ')!
  const list = $('#mIdx')!
  const fill = () => {
    if (!Q) return
    const named = partRows(Q, field.value)
    const found = named.length ? named : rows(Q, field.value)
    // a number is a surah's, and may be a juz's
    if (rows === surahRows && Number(fold(field.value))) found.push(...juzRows(Q, field.value))
    list.innerHTML = found.join('') || '<p class="ref center">لا نتائج</p>'
    list.scrollTop = 0
  }
  field.addEventListener('input', fill)
  enterTakes(field, '#mIdx')
  for (const button of $$('[data-midx]'))
    button.addEventListener('click', () => {
      rows = button.dataset.midx === 'j' ? juzRows : surahRows
      for (const each of $$('[data-midx]')) each.setAttribute('aria-pressed', String(each === button))
      fill()
    })
  readNames()
  field.value = sought
  fill()
  if (!sought) return
  field.focus({ preventScroll: true })
  requestAnimationFrame(() => field.closest('.mindex')!.scrollIntoView({ block: 'center' }))
}
