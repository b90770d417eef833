/** The adhkar's tab: the ways to the tasbih and the duas, and every group on its picture. */
import './dhikr.css'
import './hub.css'
import { ART2 } from '../runtime/art'
import { caption, ico, ONWARD, rowButton } from '../runtime/controls'
import { fold } from '../runtime/fold'
import { I, type Icon, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import type { View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { $, $$ } from '../runtime/text'
import { tl } from '../runtime/translation/translate'
import { ADHKAR, type Category, type CategoryId } from './adhkar'
import { tintOf } from './body'

const TILES: [view: ViewKey, icon: Icon, tint: string, title: string, line: string][] = [
  ['duas', 'hands', 'sun', 'الأدعية', 'من القرآن والسنة، ودعواتك أنت'],
  ['loved', 'heart', 'rose', 'ادعُ لمن فقدت', 'تذكير كل يوم بالدعاء'],
  ['mydhikr', 'star', 'moon', 'أذكاري', 'أذكارك بالعدد الذي تختاره'],
  ['forothers', 'people', 'leaf', 'لنفسك ولمن تحب', 'لك ولأحبابك بأسمائهم'],
]

const tile = ([view, icon, tint, title, line]: (typeof TILES)[number]) =>
  goBtn(view, `${ico(icon)}<b>${title}</b><small>${line}</small>`, `card key t-${tint}`)

const group = ([id, { n, s, i, c }]: [string, Category]) =>
  rowButton(
    {
      icon: i,
      tint: tintOf(c),
      title: n,
      line: s,
      end: `<img src="${ART2(`dz-${id}`)}" alt="" decoding="async">${ONWARD}`,
    },
    { class: 'card', 'data-go': 'adhkarCat', 'data-arg': id },
  )

/** A group is found by its Arabic, with or without marks, and by what the reader sees of it. */
function filter(typed: string) {
  for (const row of $$('.groups .row')) {
    const { n, s } = ADHKAR[row.dataset.arg as CategoryId]
    row.hidden = !fold(`${n} ${s}\n${tl(n)} ${tl(s)}`).includes(fold(typed.trim()))
  }
}

export const adhkar: View = {
  root: 'in-dhikr in-adhkar',
  render: () => `<div class="findbox">${ic(I.search)}
      <input type="search" id="dzFind" placeholder="ابحث في الأذكار" aria-label="ابحث في الأذكار" autocomplete="off"></div>
    ${goBtn('tasbih', `${ico('tasbih')}${caption('المسبحة', 'عدّاد للتسبيح بأهداف ودورات')}${ONWARD}`, 'row card tint beads')}
    <div class="keygrid">${TILES.map(tile).join('')}</div>
    <div class="groups">${Object.entries(ADHKAR).map(group).join('')}</div>`,
  after() {
    const field = $<HTMLInputElement>('#dzFind')!
    field.addEventListener('input', () => filter(field.value))
  },
}
