/** The sheet in which a surah is chosen to listen to. */
import './picker.css'
import { juzOfPage } from '../quran/ayat'
import { readNames, surahsCalled } from '../quran/called'
import { Q, sName } from '../quran/model'
import { type Choice, caption, onPress, segment, sheetHead } from '../runtime/controls'
import { keepFocus } from '../runtime/focus'
import { I, ic } from '../runtime/icons'
import { refresh } from '../runtime/router'
import { closeSheet, keep, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, nOf } from '../runtime/text'
import { JUZ_N } from '../runtime/translation/suras'
import { ON_PHONES } from './options'
import { akFav, akHeard, akSur, firstPage } from './reached'
import { AK, akGo } from './wholequran'

/** Adds a surah to the favourites, or takes it out. */
export function akFavToggle(surah: number) {
  const before = akFav()
  const added = !before.includes(surah)
  if (!keep('akFav', added ? [...before, surah] : before.filter(other => other !== surah))) return
  toast(added ? `أُضيفت سورة ${sName(surah)} إلى المفضلة` : `أُزيلت سورة ${sName(surah)} من المفضلة`)
  refresh('audiokhatma')
}

const FILTERS: Choice[] = [
  ['all', 'كل السور'],
  ['amma', 'جزء عمّ'],
  ['fav', 'المفضلة'],
  ['kept', 'المحفوظة'],
]

function storedFilter() {
  const filter = String(store.get<unknown>('akFlt', 'all'))
  return /^(amma|fav|kept|j([1-9]|[12]\d|30))$/.test(filter) ? filter : 'all'
}

function passes(surah: number, filter: string) {
  if (filter === 'all') return true
  if (filter === 'amma') return surah >= 78
  if (filter === 'fav') return akFav().includes(surah)
  // only a phone keeps surahs, whatever a backup from one says
  if (filter === 'kept') return false
  const juz = Number(filter.slice(1))
  const last = surah === 114 ? 604 : Math.max(firstPage(surah), firstPage(surah + 1) - 1)
  return juzOfPage(firstPage(surah)) <= juz && juzOfPage(last) >= juz
}

/** The surahs that a name or a number finds, the one that is named first. */
const surahsFound = (filter: string, query: string) =>
  surahsCalled(query)
    .found.filter(surah => passes(surah, filter))
    .map(surah => Q!.surahs[surah - 1])

/** Why the list is empty: only a search can have named a surah that there is not. */
function noneLine(query: string) {
  if (query.trim()) return 'لا توجد سورة بهذا الاسم.'
  return storedFilter() === 'kept' ? ON_PHONES : 'اضغط النجمة بجانب أي سورة لتظهر هنا'
}

function rowsHTML(query: string) {
  const [current, loved, heard] = [akSur(), akFav(), akHeard()]
  const rows = surahsFound(storedFilter(), query).map(([surah, , ayat, page]) => {
    const line = [
      nOf(ayat, 'آية'),
      `الجزء ${JUZ_N[juzOfPage(page) - 1]}`,
      ...(heard[surah] ? ['سمعتها ✓'] : []),
    ]
    const tag = surah === current ? `<span class="badge">${AK.on ? 'يُتلى الآن' : 'وقفت هنا'}</span>` : ''
    const star = loved.includes(surah)
    return `<div class="pickrow"><button type="button" class="row" id="akRow${surah}" data-surah="${surah}" aria-pressed="${surah === current}">
        <span class="number">${surah}</span>${caption(`سورة ${sName(surah)}`, line.join(' · '))}${tag}</button>
      <button type="button" class="round star${star ? ' on' : ''}" data-star="${surah}" aria-label="المفضلة" aria-describedby="akRow${surah}" aria-pressed="${star}">${ic('@fav')}</button></div>`
  })
  return rows.join('') || `<p class="ref none">${noneLine(query)}</p>`
}

function drawRows() {
  const list = $('#akRows')!
  const refocus = keepFocus(list)
  list.innerHTML = rowsHTML($<HTMLInputElement>('#akQuery')!.value)
  refocus()
  onPress(list, {
    '[data-surah]': row => {
      closeSheet()
      akGo(Number(row.dataset.surah))
    },
    '[data-star]': star => {
      akFavToggle(Number(star.dataset.star))
      drawRows()
    },
  })
}

/** The rows anew, and without a search the present surah in their middle. */
function search() {
  drawRows()
  const list = $('#akRows')!
  const row = $<HTMLInputElement>('#akQuery')!.value.trim() ? null : $('#akRows .row[aria-pressed="true"]')
  list.scrollTop = row ? row.offsetTop + (row.offsetHeight - list.clientHeight) / 2 : 0
}

function filterBy(filter: string) {
  store.set('akFlt', filter)
  for (const button of $$('#sheet [data-filter]'))
    button.ariaPressed = String(button.dataset.filter === filter)
  $<HTMLSelectElement>('#akJuz')!.value = filter.startsWith('j') ? filter : 'all'
  search()
}

/** Opens the list of surahs. */
export function akList() {
  const filter = storedFilter()
  const ajza = JUZ_N.map(
    (name, i) =>
      `<option value="j${i + 1}"${filter === `j${i + 1}` ? ' selected' : ''}>الجزء ${name}</option>`,
  )
  openSheet(
    `${sheetHead('اختر السورة')}
    <label class="findbox">${ic(I.search)}<input type="search" id="akQuery" aria-controls="akRows" placeholder="اكتب اسم السورة أو رقمها، مثلًا: الكهف" aria-label="ابحث عن سورة" autocomplete="off"></label>
    <div class="filters">${segment('filter', filter, FILTERS)}
      <select class="field" id="akJuz" aria-label="اختر الجزء"><option value="all">جزء…</option>${ajza.join('')}</select></div>
    <div id="akRows" class="picklist"></div>`,
    'in-picker',
  )
  const juz = $<HTMLSelectElement>('#akJuz')!
  juz.addEventListener('change', () => filterBy(juz.value))
  $('#akQuery')!.addEventListener('input', search)
  onPress('#sheet', { '[data-filter]': button => filterBy(button.dataset.filter!) })
  search()
  readNames()
}
