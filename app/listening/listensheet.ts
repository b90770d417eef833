/** The reader's listening sheet: who recites, from where to where, and how often. */
import './sheets.css'
import { type Ayah, ayLabel, ayPage, gAy, gIdx } from '../quran/ayat'
import { nameShown, Q } from '../quran/model'
import { jumpedTo } from '../quran/positions'
import { LAY, layLoad } from '../quran/reader/lines'
import { pagesShown } from '../quran/reader/look'
import { firstOn } from '../quran/reader/reader'
import { wordSheet } from '../quran/reader/word'
import { wordsOf } from '../quran/words'
import { type Choice, onPress, segment, sheetHead, titledSegment } from '../runtime/controls'
import { closeSheet, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc, within } from '../runtime/text'
import { PL, playList, stopAudio } from './ayahplayer'
import { recPicker, recPickHTML } from './picker'
import {
  ayatOf,
  customOn,
  isRange,
  KINDS,
  type Kind,
  movedEnd,
  PAGE_COUNTS,
  repeatsLine,
  type Stretch,
  storedStretch,
  storeStretch,
} from './range'
import { recSet } from './reciters'
import { timesChoices } from './repeats'
import { WREC, wdRec } from './wordaudio'

/** The choices of the open sheet, with its page and the lines that are unfolded. They are stored only at the start. */
let chosen: Stretch & { page: number; startOpen?: boolean; repeatsOpen?: boolean }

const ayatOn = (page: number) => Q!.pages[page - 1].map(([surah, ayah]): Ayah => [surah, ayah])

const chips = (name: string, pressed: unknown, choices: readonly Choice[], kind = '') =>
  `<div class="chips ${kind}">${choices
    .map(
      ([value, label]) =>
        `<button type="button" class="chip" data-${name}="${value}" aria-pressed="${value === pressed}">${label}</button>`,
    )
    .join('')}</div>`

/** One line that tells a choice, and opens to change it. */
const lsFold = (id: string, title: string, value: string, open = false) =>
  `<button type="button" class="foldline" id="${id}" aria-expanded="${open}"><b>${title}</b><span class="grow">${value}</span><span class="end turn">‹</span></button>`

function pagesHTML() {
  const counts = PAGE_COUNTS.map((n): Choice => [n, n === 2 ? 'صفحتان' : `${n} صفحات`])
  return titledSegment('هذه الصفحة وما بعدها', 'pages', chosen.pages, counts)
}

function endHTML(label: string, end: number) {
  const [surah, ayah] = gAy(chosen.custom[end])
  const surahs = Q!.surahs.map(
    ([n]) => `<option value="${n}"${n === surah ? ' selected' : ''} data-ar>${n} · ${nameShown(n)}</option>`,
  )
  return `<div class="bound" data-end="${end}" role="group" aria-label="${label}"><b>${label}</b>
    <select class="field" id="lsS${end}" aria-label="السورة">${surahs.join('')}</select>
    <span><button type="button" class="step" data-by="-1" aria-label="الآية السابقة">−</button>
    <input class="field" id="lsA${end}" type="number" min="1" max="${Q!.surahs[surah - 1][2]}" value="${ayah}" aria-label="رقم الآية">
    <button type="button" class="step" data-by="1" aria-label="الآية التالية">+</button></span></div>`
}

function startHTML() {
  const { kind, start, page, startOpen } = chosen
  if (kind === 'custom') return endHTML('من', 0) + endHTML('إلى', 1)
  const ayat = ayatOn(page).map((ayah): Choice => [gIdx(...ayah), ayLabel(ayah)])
  const choice = chips('from', gIdx(...start), ayat)
  if (kind === 'word') return `<h3>الآية</h3>${choice}${wordHTML()}`
  return (
    lsFold('lsStart', 'ابدأ من', ayLabel(start), startOpen) +
    (startOpen ? `<h3>ابدأ من الآية</h3>${choice}` : '')
  )
}

function wordHTML() {
  const words = wordsOf(...chosen.start).map((word, i): Choice => [i, `<span class="q">${esc(word)}</span>`])
  return `<h3>الكلمة</h3>${chips('word', chosen.word, words, 'words')}<h3>صوت الكلمة</h3>${chips('voice', wdRec(), WREC)}`
}

function repeatsHTML() {
  const { kind, rep, all, repeatsOpen } = chosen
  const line = lsFold('lsRepeats', 'التكرار', repeatsLine(chosen) || 'بدون', repeatsOpen)
  if (!repeatsOpen) return line
  return `${line}${titledSegment(kind === 'word' ? 'كرّر الكلمة' : 'كرّر كل آية', 'rep', rep, timesChoices('1 مرة'))}
    ${isRange(kind) ? titledSegment('ثم كرّر المدى كله', 'all', all, timesChoices('لا')) : ''}`
}

function summary() {
  const { kind, start, word } = chosen
  if (kind === 'word') return wordsOf(...start).length ? `الآية ${start[1]} · الكلمة ${word + 1}` : ''
  const ayat = ayatOf(chosen)
  const count = ayat.length >= 3 && ayat.length <= 10 ? `${ayat.length} آيات` : `${ayat.length} آية`
  // the last time's are kept, and their own line may lie out of sight
  const repeats = repeatsLine(chosen)
  return `<span>من ${ayLabel(ayat[0])} إلى ${ayLabel(ayat.at(-1)!)}</span> · <span>${count}</span>${repeats && ` · <span>${repeats}</span>`}`
}

/** Of two pages that face each other, either can be listened to. */
function facingHTML() {
  const pages = pagesShown().map((p): Choice => [p, `صفحة ${p}`])
  return pages.length > 1
    ? segment('page', chosen.page, pages, { dir: 'rtl', 'aria-label': 'على أي صفحة؟' })
    : ''
}

const isOpen = () => !!$('#sheet:not([hidden]) #lsGo')

function draw() {
  const { kind, page } = chosen
  const scrolled = isOpen() ? $('#sheet')!.scrollTop : 0
  openSheet(
    `${sheetHead(`الاستماع · صفحة ${page}`)}${facingHTML()}
    ${kind === 'word' ? '' : `<h3>القارئ</h3>${recPickHTML()}`}
    <h3>المدى</h3>${chips('kind', kind, KINDS)}${kind === 'pages' ? pagesHTML() : ''}${startHTML()}${repeatsHTML()}
    <div class="launch"><p class="ref" id="lsSum" role="status">${summary()}</p>
    <button type="button" class="btn wide" id="lsGo">${PL ? 'شغّل بهذه الاختيارات' : 'ابدأ التلاوة'}</button></div>`,
    'in-listen',
  )
  $('#sheet')!.scrollTop = scrolled
  wire()
}

function choose(change: Partial<typeof chosen>) {
  Object.assign(chosen, change)
  draw()
}

function turnTo(page: number) {
  const start = firstOn(page)
  choose({ page, start, word: 0, custom: customOn(ayatOn(page), start) })
}

/** Moves an end of the range. The fields stay: a new drawing would swallow the press that has just left one of them. */
function moveEnd(end: number, place: number) {
  chosen.custom = movedEnd(chosen.custom, end, place)
  chosen.custom.map(gAy).forEach(([surah, ayah], i) => {
    $<HTMLSelectElement>(`#lsS${i}`)!.value = String(surah)
    Object.assign($(`#lsA${i}`)!, { max: Q!.surahs[surah - 1][2], value: ayah })
  })
  $('#lsSum')!.innerHTML = summary()
}

function wireEnd(row: HTMLElement, end: number) {
  const [list, field] = [row.querySelector('select')!, row.querySelector('input')!]
  const typed = () => within(1, Math.round(Number(field.value)) || 1, Number(field.max))
  list.addEventListener('change', () => moveEnd(end, gIdx(Number(list.value), 1)))
  field.addEventListener('change', () => moveEnd(end, gIdx(Number(list.value), typed())))
  onPress(row, { '[data-by]': step => moveEnd(end, chosen.custom[end] + Number(step.dataset.by)) })
}

function wire() {
  $$('#sheet [data-end]').forEach(wireEnd)
  onPress('#sheet', {
    '[data-page]': ({ dataset }) => turnTo(Number(dataset.page)),
    '#recBtn': () => recPicker(() => lsOpen(chosen.start)),
    '[data-recent]': ({ dataset }) => {
      recSet(dataset.recent!)
      draw()
    },
    '[data-kind]': ({ dataset }) => choose({ kind: dataset.kind as Kind }),
    '[data-pages]': ({ dataset }) => choose({ pages: Number(dataset.pages) }),
    '[data-from]': ({ dataset }) => choose({ start: gAy(Number(dataset.from)), word: 0 }),
    '[data-word]': ({ dataset }) => choose({ word: Number(dataset.word) }),
    '[data-voice]': ({ dataset }) => {
      store.set('wdRec', dataset.voice)
      draw()
    },
    '[data-rep]': ({ dataset }) => choose({ rep: Number(dataset.rep) }),
    '[data-all]': ({ dataset }) => choose({ all: Number(dataset.all) }),
    '#lsStart': () => choose({ startOpen: !chosen.startOpen }),
    '#lsRepeats': () => choose({ repeatsOpen: !chosen.repeatsOpen }),
    '.foldline': ({ id }) => $(`#${id}[aria-expanded="true"]`)?.scrollIntoView({ behavior: 'smooth' }),
    '#lsGo': begin,
  })
}

function begin() {
  const { kind, start, word, rep, all } = chosen
  storeStretch(chosen)
  closeSheet()
  if (kind !== 'word') {
    const ayat = ayatOf(chosen)
    // what is heard elsewhere takes no reading's place with it
    jumpedTo(ayPage(...ayat[0]))
    return playList(ayat, kind === 'one' ? 1 : all, rep)
  }
  stopAudio()
  wordSheet(...start, word, rep || 5)
}

/** Opens the sheet at this ayah, else at the one that plays, if it is on show; else at the surah that the bar names. */
export function lsOpen(from = PL?.list[PL.i]) {
  if (!Q) return
  const onShow = from && pagesShown().includes(ayPage(...from))
  const start = onShow ? from : firstOn()
  const page = ayPage(...start)
  chosen = { ...storedStretch(ayatOn(page), start), page }
  draw()
  if (!LAY) void layLoad().then(() => isOpen() && draw())
}
