/** The index of surahs and juz at the foot of the Mushaf tab. */
import { MADANI } from '../quran/ayat'
import { Q, type Quran, sName } from '../quran/model'
import { caption, segment } from '../runtime/controls'
import { $, $$, nOf } from '../runtime/text'
import { SURA_EN } from '../runtime/translation/suras'
import { tl } from '../runtime/translation/translate'

/** Lighter than the search's folding: a hamza keeps its seat. */
const fold = (text: string) =>
  text
    .replace(/[\u064B-\u0652\u0670]/g, '')
    .replace(/[أإآٱ]/g, 'ا')
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
    .trim()
    .toLowerCase()

/** A name without the word for surah before it, and without blanks, hyphens and apostrophes. */
const nameKey = (text: string) =>
  fold(text)
    .replace(/^(سوره|surah?|surat|sourate)(?![^\s-])/, '')
    .replace(/[\s\p{Pd}'‘’]/gu, '')

const row = (page: number, n: number, title: string, line: string, more = '') =>
  `<button type="button" class="row" data-open="${page}" ${more}><span class="ico">${n}</span>${caption(title, line)}</button>`

/** Whether the entry with this number, which this surah names, is asked for. */
type Fits = (n: number, surah: number) => boolean

const surahRows = ({ surahs }: Quran, fits: Fits) =>
  surahs
    .filter(([n]) => fits(n, n))
    .map(([n, name, ayat, page]) => {
      const facts = [MADANI.includes(n) ? 'مدنية' : 'مكية', nOf(ayat, 'آية'), `صفحة ${page}`]
      return row(page, n, `سورة ${name}`, facts.join(' · '), `data-surah="${n}"`)
    })

const juzRows = ({ juz, pages }: Quran, fits: Fits) =>
  juz.flatMap(([n, page]) => {
    const [surah] = pages[page - 1][0]
    return fits(n, surah) ? row(page, n, `الجزء ${n}`, `يبدأ بسورة ${sName(surah)} · صفحة ${page}`) : []
  })

/** A number finds its entry; a name is found in Arabic and in Latin letters. */
function fitting({ surahs }: Quran, typed: string): Fits {
  const query = nameKey(typed)
  if (/^\d+$/.test(query)) return n => n === Number(query)
  return (_, surah) =>
    [surahs[surah - 1][1], SURA_EN[surah - 1], tl(SURA_EN[surah - 1])].some(name =>
      nameKey(name).includes(query),
    )
}

export const contents = () => `<h2 class="sec">الفهرس</h2><div class="card mindex">
  <header><input class="field" type="search" id="mIdxQ" placeholder="اسم السورة أو رقمها أو رقم الجزء" aria-label="ابحث في الفهرس" autocomplete="off">
  ${segment('midx', 's', Object.entries({ s: 'السور', j: 'الأجزاء' }))}</header>
  <div id="mIdx"><p class="ref center">جاري تحميل الفهرس…</p></div></div>`

export function wireContents() {
  let rows = surahRows
  const field = $<HTMLInputElement>('#mIdxQ')!
  const list = $('#mIdx')!
  const fill = () => {
    if (!Q) return
    list.innerHTML = rows(Q, fitting(Q, field.value)).join('') || '<p class="ref center">لا نتائج</p>'
    list.scrollTop = 0
  }
  field.addEventListener('input', fill)
  for (const button of $$('[data-midx]'))
    button.addEventListener('click', () => {
      rows = button.dataset.midx === 'j' ? juzRows : surahRows
      for (const each of $$('[data-midx]')) each.setAttribute('aria-pressed', String(each === button))
      fill()
    })
  fill()
}
