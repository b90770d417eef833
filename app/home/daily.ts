/** The daily card: an ayah and a dua of the day, one tab at a time. */
import { ayahText, ayPage } from '../quran/ayat'
import { qTr } from '../quran/meaning'
import { Q, sName } from '../quran/model'
import { dayIdx } from '../runtime/days'
import { redraw } from '../runtime/router'
import { store } from '../runtime/store'
import { $$ } from '../runtime/text'

type Ref = [surah: number, ayah: number]

const refs = (text: string) => text.split(' ').map(ref => ref.split(':').map(Number) as Ref)

const DAY_AYAT = refs('2:152 2:186 13:28 94:5 39:53 65:3 2:286 3:139 29:69 40:60 20:114 33:41 73:20 14:7')
const DUA_DAY = refs(
  '2:128 2:201 2:286 3:8 3:16 3:147 3:193 3:194 7:23 14:40 14:41 3:9 17:80 20:25 23:118 25:74 26:83 60:5 71:28',
)

const TABS: [key: string, name: string, list: Ref[]][] = [
  ['a', 'آية اليوم', DAY_AYAT],
  ['d', 'دعاء اليوم', DUA_DAY],
]

function ayah([s, a]: Ref) {
  if (!Q) return '<p class="q">…</p>'
  return `<p class="q">﴿${ayahText(s, a)}﴾</p>${qTr(s, a)}
    <div class="dref"><span class="ref">سورة ${sName(s)} · الآية ${a}</span>
    <button type="button" class="link" data-open="${ayPage(s, a)}">افتح في المصحف ‹</button></div>`
}

export function dailyCard() {
  const stored = store.get('dailyTab2', 'a')
  const [current, , list] = TABS.find(([key]) => key === stored) ?? TABS[0]
  const tabs = TABS.map(
    ([key, name]) =>
      `<button type="button" data-dtab="${key}" aria-pressed="${key === current}">${name}</button>`,
  )
  return `<div class="card dailyc"><div class="seg dtabs">${tabs.join('')}</div>${ayah(list[dayIdx(list.length)])}</div>`
}

export function dailyWire() {
  for (const tab of $$('.dtabs [data-dtab]'))
    tab.addEventListener('click', () => {
      store.set('dailyTab2', tab.dataset.dtab)
      redraw('today')
    })
}
