/** The hadith page: the forty by their headings, and the selected ones in full. */
import './hadith.css'
import { isFav, starIco, toggleFav } from '../quran/favs'
import { LOADING, ONWARD, onPress, segment } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { awaitFile, redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { sharing } from '../runtime/sharing'
import { store } from '../runtime/store'
import { esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import { type Hadith, velmorList, velmorLoad, worded } from './forty'
import { FORTY_INTRO, HADITH40, HD_SH } from './texts/hadith'

const TABS = [
  ['n', 'الأربعون حديثًا'],
  ['m', 'أحاديث مختارة'],
] as const

const tab = () => (store.get<unknown>('hdTab', 'n') === 'm' ? 'm' : 'n')

const fortyRow = ({ n, h }: Hadith) =>
  goBtn(
    'velmor',
    `<span class="num t-bronze">${n}</span><b class="grow" data-ar>${esc(worded(h) ?? '')}</b>${ONWARD}`,
    'row',
    String(n),
  )

const fortyHTML = () =>
  velmorList
    ? `<p class="lead">${FORTY_INTRO}</p><div class="list">${velmorList.map(fortyRow).join('')}</div>`
    : LOADING

function selectedHTML([text, source]: [string, string], i: number) {
  const starred = isFav(`hd:${i + 1}`)
  return `<div class="card selected"><div class="tools"><span class="num t-bronze">${i + 1}</span>
      <button type="button" class="round" data-star="${i + 1}" aria-label="مفضلة" aria-pressed="${starred}">${starIco(starred)}</button>
      <button type="button" class="round" data-picture="${i + 1}" aria-label="صمّم صورة">${ic(I.image)}</button></div>
    <p class="${EN ? 'hadith' : 'hadith tx'}">${text}</p><p class="ref">${source}</p>
    <details><summary><span class="grow">الشرح والفائدة</span><span class="end turn">‹</span></summary><p>${HD_SH[i]}</p></details></div>`
}

function star(button: HTMLElement) {
  const n = Number(button.dataset.star)
  const [t, r] = HADITH40[n - 1]
  const starred = toggleFav({ id: `hd:${n}`, k: 'hadith', t, r })
  button.ariaPressed = String(starred)
  button.innerHTML = starIco(starred)
}

export const hadith: View = {
  root: 'in-hadith',
  title: () => 'الأحاديث',
  /** The search names the tab that holds its hit. */
  render(asked?: string) {
    if (asked === 'm') store.set('hdTab', asked)
    return segment('hdtab', tab(), TABS) + (tab() === 'm' ? HADITH40.map(selectedHTML).join('') : fortyHTML())
  },
  after() {
    onPress('#main', {
      '[data-hdtab]': button => {
        store.set('hdTab', button.dataset.hdtab)
        redraw('hadith')
      },
      '[data-star]': star,
      '[data-picture]': ({ dataset }) => {
        const [text, source] = HADITH40[Number(dataset.picture) - 1]
        sharing.shareText(tl(text), source, false)
      },
    })
    if (tab() === 'n' && !velmorList) void awaitFile('hadith', velmorLoad)
  },
}
