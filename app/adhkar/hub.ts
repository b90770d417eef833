/** The adhkar's tab: the ways to the tasbih and the duas, and every group on its picture. */
import './dhikr.css'
import './hub.css'
import { ART2 } from '../runtime/art'
import { caption, ico, ONWARD, rowButton } from '../runtime/controls'
import { I, type Icon, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { type Key, keyOf, NONE, ranks } from '../runtime/names'
import type { View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { soughtBy } from '../runtime/sought'
import { $, $$ } from '../runtime/text'
import { tl } from '../runtime/translation/translate'
import { ADHKAR, type Category } from './adhkar'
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

/** What a group is called, and each of its adhkar. */
const wordsFor = (id: string, { l }: Category) =>
  [`adhkarCat ${id}`, ...l.map((_, i) => `adhkarCat ${id} ${i}`)].map(thing => soughtBy(thing).words)

let keys: Key[] | undefined
const groupKeys = () =>
  (keys ??= Object.entries(ADHKAR).map(([id, group]) =>
    keyOf([group.n, tl(group.n)], group.s, tl(group.s), ...wordsFor(id, group)),
  ))

/** A group is found by its Arabic, by what the reader sees of it, and by what people call it. */
function filter(typed: string) {
  const found = ranks(groupKeys(), typed)
  for (const [i, row] of $$('.groups .row').entries()) row.hidden = found[i] === NONE
}

export const adhkar: View = {
  root: 'in-dhikr in-adhkar',
  render: () => `<div class="findbox">${ic(I.search)}
      <input type="search" id="dzFind" aria-controls="dzGroups" placeholder="ابحث في الأذكار" aria-label="ابحث في الأذكار" autocomplete="off"></div>
    ${goBtn('tasbih', `${ico('tasbih')}${caption('المسبحة', 'عدّاد للتسبيح بأهداف ودورات')}${ONWARD}`, 'row card tint beads')}
    <div class="keygrid">${TILES.map(tile).join('')}</div>
    <div class="groups" id="dzGroups">${Object.entries(ADHKAR).map(group).join('')}</div>`,
  after() {
    const field = $<HTMLInputElement>('#dzFind')!
    field.addEventListener('input', () => filter(field.value))
  },
}
