/** Searching the Quran: ranked in a sheet over the reader, plain in a view of its own. */
import './text.css'
import { sheetHead } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { openSheet } from '../runtime/sheet'
import { $, nOf } from '../runtime/text'
import { type Hit, plainHits, prepare, type Rank, rankedHits, snippet } from './match'
import { Q, qReady, sName } from './model'
import { rGoAyah } from './reader/place'
import { folded } from './spelling'

const RANKS: Record<Rank, string> = {
  1: 'الكلمة نفسها',
  2: 'كلمات تبدأ بها',
  3: 'كلمات فيها هذه الحروف',
  4: 'كتابة قريبة',
}
const SHEET_HINT = 'في المصحف كله، ولا يلزم كتابة التشكيل. اضغط على أي نتيجة تنتقل إلى صفحتها.'
const VIEW_HINT = 'البحث في المصحف كله، ولا يلزم كتابة التشكيل.'
const LOADING = 'جاري التحميل…'
const NOTHING = 'لا توجد نتائج. جرّب كلمة أخرى.'

const form = (id: string, placeholder: string, hint: string) => `<div class="findbox">${ic(I.search)}
  <input type="search" id="${id}" placeholder="${placeholder}" aria-label="ابحث في المصحف" autocomplete="off"></div>
  <p class="ref hitinfo" id="${id}Info" role="status">${hint}</p><div id="${id}Hits"></div>`

const parts = (id: string) => ({
  box: $<HTMLInputElement>(`#${id}`)!,
  info: $(`#${id}Info`)!,
  list: $(`#${id}Hits`)!,
})

function card(hit: Hit, action: string) {
  const [surah, ayah, page] = Q!.search[hit.row]
  const [before, found, after] = snippet(hit)
  return `<button type="button" class="card hit" ${action}><small>سورة ${sName(surah)} · الآية ${ayah} · صفحة ${page}</small>
    <span class="tx">${before}${found && `<mark>${found}</mark>`}${after}</span></button>`
}

function rankedCards(hits: Hit[]) {
  const headed = hits[0]?.rank !== hits.at(-1)?.rank
  const heading = ({ rank }: Hit, i: number) =>
    headed && rank !== hits[i - 1]?.rank ? `<h3>${RANKS[rank]}</h3>` : ''
  return hits.map((hit, i) => heading(hit, i) + card(hit, `data-row="${hit.row}"`))
}

/** The least height of a card with its margin, and about what stands above the first. */
const [CARD, ABOVE] = [88, 200]

/** What is in view at once; the rest when the typing pauses. */
function paint(list: HTMLElement, cards: string[]) {
  const inView = Math.max(1, Math.ceil((innerHeight - ABOVE) / CARD))
  list.innerHTML = cards.slice(0, inView).join('')
  if (cards.length <= inView) return
  const first = list.firstChild
  setTimeout(() => {
    if (list.firstChild === first)
      list.insertAdjacentHTML('beforeend', `<div class="morehits">${cards.slice(inView).join('')}</div>`)
  }, 200)
}

export function rFindSheet() {
  openSheet(`${sheetHead('ابحث في المصحف')}
    ${form('rFind', 'اكتب كلمة، مثلًا: الصبر', SHEET_HINT)}`)
  const { box, info, list } = parts('rFind')

  function run() {
    if (!list.isConnected) return
    const q = folded(box.value)
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const hits = q.length < 2 ? [] : rankedHits(box.value)
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > 60) info.textContent = `وجدنا ${count}، الأقرب أولًا، وهذه أول 60 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}، الأقرب أولًا`
    else info.textContent = q.length < 2 ? SHEET_HINT : NOTHING
    paint(list, rankedCards(hits.slice(0, 60)))
  }

  let typing: ReturnType<typeof setTimeout>
  box.addEventListener('input', () => {
    clearTimeout(typing)
    typing = setTimeout(run, 180)
  })
  box.addEventListener('keydown', e => e.key === 'Enter' && box.blur())
  list.addEventListener('click', e => {
    const row = (e.target as Element).closest<HTMLElement>('[data-row]')?.dataset.row
    if (!row) return
    const [surah, ayah, page] = Q!.search[+row]
    void rGoAyah(page, surah, ayah)
  })
  box.focus()
  // once the sheet has risen, so that the first search finds the text folded
  setTimeout(() => prepare(), 250)
}

/** `SEARCHQ` is a query handed over by the app-wide search. A later showing has none. */
function after(SEARCHQ = '') {
  const { box, info, list } = parts('qFind')

  function run() {
    const q = folded(box.value)
    if (!Q) {
      info.textContent = LOADING
      return
    }
    const hits = q.length < 2 ? [] : plainHits(box.value)
    const count = nOf(hits.length, 'آية', true)
    if (hits.length > 40) info.textContent = `وجدنا ${count}، وهذه أول 40 منها`
    else if (hits.length) info.textContent = `وجدنا ${count}`
    else info.textContent = q.length < 2 ? VIEW_HINT : NOTHING
    const cards = hits.slice(0, 40).map(hit => card(hit, `data-open="${Q!.search[hit.row][2]}"`))
    paint(list, cards)
  }

  box.value = SEARCHQ
  box.addEventListener('input', run)
  box.focus()
  if (SEARCHQ) run()
  if (Q) prepare()
  else void qReady.then(run)
}

export const search: View = {
  title: () => 'البحث في القرآن',
  tab: 'mushaf',
  render: () => form('qFind', 'اكتب كلمة، مثلاً: الصبر', VIEW_HINT),
  after,
}
