/** The search box and the cards of the ayat it finds, as the view and the reader's sheet both draw them. */
import './hits.css'
import { I, ic } from '../runtime/icons'
import { $ } from '../runtime/text'
import { type Hit, snippet } from './match'
import { Q, sName } from './model'

export const LOADING = 'جاري التحميل…'
export const NOTHING = 'لا توجد نتائج. جرّب كلمة أخرى.'

export const form = (id: string, placeholder: string, hint: string) => `<div class="findbox">${ic(I.search)}
  <input type="search" id="${id}" placeholder="${placeholder}" aria-label="ابحث في المصحف" autocomplete="off"></div>
  <p class="ref hitinfo" id="${id}Info" role="status">${hint}</p><div id="${id}Hits"></div>`

/** The elements of the `form` with this id. */
export const parts = (id: string) => ({
  box: $<HTMLInputElement>(`#${id}`)!,
  info: $(`#${id}Info`)!,
  list: $(`#${id}Hits`)!,
})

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
