/** The search box and the cards of the ayat it finds, as the view and the reader's sheet both draw them. */
import './hits.css'
import { caption, ONWARD } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { $ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { AR_RE } from '../runtime/translation/translate'
import { gIdx } from './ayat'
import { ayahCalled, isName, surahsCalled } from './called'
import { type Hit, isWord, snippet } from './match'
import { Q, sName } from './model'
import { folded } from './spelling'

export const LOADING = 'جاري التحميل…'
export const NOTHING = 'لا توجد نتائج. جرّب كلمة أخرى.'
const IN_ARABIC = 'البحث في النص العربي للقرآن، فاكتب الكلمة بالعربية.'

/** Readers of other languages are told which text is searched, unless they type in its letters. */
export const hintHTML = (hint: string, typed = '') =>
  !EN || AR_RE.test(typed) ? hint : `<span>${hint}</span> <span>${IN_ARABIC}</span>`

export const form = (id: string, placeholder: string, hint: string) => `<div class="findbox">${ic(I.search)}
  <input type="search" id="${id}" placeholder="${placeholder}" aria-label="ابحث في المصحف" autocomplete="off"></div>
  <p class="ref hitinfo" id="${id}Info" role="status">${hint}</p><div id="${id}Hits"></div>`

/** The elements of the `form` with this id. */
export const parts = (id: string) => ({
  box: $<HTMLInputElement>(`#${id}`)!,
  info: $(`#${id}Info`)!,
  list: $(`#${id}Hits`)!,
})

/** The ayah whose place was typed, or else what the search finds; nothing for less than two letters. */
export function hitsOf(typed: string, search: (typed: string) => Hit[]): Hit[] | undefined {
  const called = ayahCalled(typed)
  if (called) return [{ row: gIdx(...called) - 1, rank: 1, at: -1, length: 0 }]
  return folded(typed).length < 2 ? undefined : search(typed)
}

/** The surah that was named: its name need not stand in the text. Whoever seeks a word is led to none that sounds like it. */
export function surahCard(typed: string, line: (surah: number) => string, attrs: (surah: number) => string) {
  const { meant } = typed.trim() ? surahsCalled(typed) : {}
  if (!meant || (isWord(typed) && !isName(typed, meant))) return []
  const title = caption(`سورة ${Q!.surahs[meant - 1][1]}`, line(meant))
  return [
    `<button type="button" class="card row" ${attrs(meant)}><span class="ico">${meant}</span>${title}${ONWARD}</button>`,
  ]
}

export function card(hit: Hit, action: string) {
  const [surah, ayah, page] = Q!.search[hit.row]
  const [before, found, after] = snippet(hit)
  return `<button type="button" class="card hit" ${action}><small>سورة ${sName(surah)} · الآية ${ayah} · صفحة ${page}</small>
    <span class="tx">${before}${found && `<mark>${found}</mark>`}${after}</span></button>`
}

/** The least height of a card with its margin, and about what stands above the first. */
const [CARD, ABOVE] = [88, 200]

/** What is in view at once; the rest when the typing pauses. */
export function paint(list: HTMLElement, cards: string[]) {
  const inView = Math.max(1, Math.ceil((innerHeight - ABOVE) / CARD))
  list.innerHTML = cards.slice(0, inView).join('')
  if (cards.length <= inView) return
  const first = list.firstChild
  setTimeout(() => {
    if (list.firstChild === first)
      list.insertAdjacentHTML('beforeend', `<div class="morehits">${cards.slice(inView).join('')}</div>`)
  }, 200)
}
