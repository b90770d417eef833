/** The search box and the cards of the ayat it finds, as the view and the reader's sheet both draw them. */
import './hits.css'
import { caption, ONWARD } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { $ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { AR_RE } from '../runtime/translation/translate'
import { gIdx } from './ayat'
import { ayahCalled, isName, partCalled, surahsCalled } from './called'
import { isWord, snippet } from './match'
import { Q, sName } from './model'
import type { Hit, Rank } from './nearby'
import { folded } from './spelling'

export const LOADING = 'جاري التحميل…'
export const NOTHING = 'لا توجد نتائج. جرّب كلمة أخرى.'
const RANKS: Record<Rank, string> = {
  1: 'الكلمة نفسها',
  2: 'كلمات تبدأ بها',
  3: 'كلمات فيها هذه الحروف',
  4: 'كتابة قريبة',
}
const IN_ARABIC = 'البحث في النص العربي للقرآن، فاكتب الكلمة بالعربية.'

/** Who types in other letters, or may be about to, is told which text is searched. */
export const hintHTML = (hint: string, typed = '') =>
  AR_RE.test(typed) || (!EN && !/\p{L}/u.test(typed))
    ? hint
    : `<span>${hint}</span> <span>${IN_ARABIC}</span>`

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
  if (partCalled(typed)) return []
  if (called) return [{ row: gIdx(...called) - 1, rank: 1, at: -1, length: 0 }]
  return folded(typed).length < 2 ? undefined : search(typed)
}

const leading = (n: number, title: string, line: string, attrs: string) =>
  `<button type="button" class="card row" ${attrs}><span class="ico">${n}</span>${caption(title, line)}${ONWARD}</button>`

/** The juz, hizb or page that was named. */
export function partCard(typed: string) {
  const part = partCalled(typed)
  return part ? [leading(part.n, part.title, part.line, `data-row="${part.first - 1}"`)] : []
}

/**
 * The surah that was named: its name need not stand in the text. Whoever seeks a word is led to none that sounds like
 * it.
 */
export function surahCard(typed: string, line: (surah: number) => string, attrs: (surah: number) => string) {
  const { meant } = typed.trim() && !partCalled(typed) ? surahsCalled(typed) : {}
  if (!meant || (isWord(typed) && !isName(typed, meant))) return []
  return [leading(meant, `سورة ${Q!.surahs[meant - 1][1]}`, line(meant), attrs(meant))]
}

function card(hit: Hit) {
  const [surah, ayah, page] = Q!.search[hit.row]
  const [before, found, after] = snippet(hit)
  return `<button type="button" class="card hit" data-row="${hit.row}"><small>سورة ${sName(surah)} · الآية ${ayah} · صفحة ${page}</small>
    <span class="tx">${before}${found && `<mark>${found}</mark>`}${after}</span></button>`
}

/** Cards under the headings of their ranks, where the first `most` have more than one, or none but near ones. */
function ranked(hits: Hit[], most: number) {
  const headed = hits[0]?.rank === 4 || hits[0]?.rank !== hits.slice(0, most).at(-1)?.rank
  const heading = ({ rank }: Hit, i: number) =>
    (headed || i >= most) && rank !== hits[i - 1]?.rank ? `<h3>${RANKS[rank]}</h3>` : ''
  return (hit: Hit, i: number) => heading(hit, i) + card(hit)
}

/** The least height of a card with its margin, and about what stands above the first. */
const [CARD, ABOVE] = [88, 200]

/**
 * What is in view at once, and the rest of the first `most` when the typing pauses. At their foot a button brings as
 * many more, and `further` is called.
 */
export function paint(list: HTMLElement, named: string[], hits: Hit[], most: number, further: () => void) {
  const draw = ranked(hits, most)
  const cards = (from: number, upTo: number) =>
    hits
      .slice(from, upTo)
      .map((hit, i) => draw(hit, from + i))
      .join('')
  const inView = Math.max(1, Math.ceil((innerHeight - ABOVE) / CARD) - named.length)
  list.innerHTML = named.join('') + cards(0, Math.min(inView, most))
  const first = list.firstChild
  const add = (from: number, upTo: number) => {
    list.insertAdjacentHTML('beforeend', `<div class="morehits">${cards(from, upTo)}</div>`)
    const added = list.lastElementChild!
    if (hits.length <= upTo) return added
    list.insertAdjacentHTML('beforeend', '<button type="button" class="btn soft wide">المزيد</button>')
    const button = list.lastElementChild!
    button.addEventListener('click', () => {
      button.remove()
      add(upTo, upTo + most)
        .querySelector<HTMLElement>('.hit')
        ?.focus({ preventScroll: true })
      further()
    })
    return added
  }
  if (hits.length > inView) setTimeout(() => list.firstChild === first && add(inView, most), 200)
}
