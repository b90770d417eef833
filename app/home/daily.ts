/** The daily card: an ayah, a hadith, a dua and a question of the day, one tab at a time. */
import { selectedHadith } from '../knowledge/swap'
import { withTexts } from '../layers/load'
import { pageAttr, quoted } from '../quran/ayat'
import { qTr } from '../quran/meaning'
import { Q, sName } from '../quran/model'
import { inLanguage, loadReflections, type Run, todaysReflection } from '../quran/reflections'
import { type Choice, segment } from '../runtime/controls'
import { dayIdx } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { bring } from '../runtime/load'
import { redraw } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { sharing } from '../runtime/sharing'
import { store } from '../runtime/store'
import { $, $$, esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'

const refs = (text: string) => text.split(' ').map(ref => ref.split(':').map(Number) as Run)

const DAY_AYAT = refs('2:152 2:186 13:28 94:5 39:53 65:3 2:286 3:139 29:69 40:60 20:114 33:41 73:20 14:7')
const DUA_DAY = refs(
  '2:128 2:201 2:286 3:8 3:16 3:147 3:193 3:194 7:23 14:40 14:41 3:9 17:80 20:25 23:118 25:74 26:83 60:5 71:28',
)

const ofToday = <T>(list: T[]) => list[dayIdx(list.length)]

function ayah([s, a]: Run, link = '') {
  if (!Q) return '<p class="ref center">…</p>'
  const text = quoted(s, a)
  return `<p class="q ${text.length > 280 ? 'long' : ''}">﴿${text}﴾</p>${qTr(s, a)}
    <div class="dref"><span class="ref">سورة ${sName(s)} · الآية ${a}</span>${link}</div>`
}

const designButton = (of: string) =>
  `<button type="button" class="btn soft" data-dsh="${of}">${ic(I.image)}<span>صمّم صورة</span></button>`

const dsh = ([s, a]: Run) => (Q ? designButton(`ay:${s}:${a}`) : '')

const actions = (buttons: string) => buttons && `<div class="two dacts">${buttons}</div>`

/** Today's verse to reflect on. Until its list has come, the ayah of the day stands in. */
function verse() {
  const reflection = todaysReflection()
  const run = reflection?.a ?? ofToday(DAY_AYAT)
  const text = ayah(
    run,
    `<button type="button" class="link" ${pageAttr(run[0], run[1])}>افتح في المصحف ‹</button>`,
  )
  if (!reflection || !Q) return text + actions(dsh(run))
  const question = inLanguage(reflection.q)
  return `${text}${question && `<p class="tdbq" dir="auto" data-ar>${ic(I.quote)}<span>${esc(question)}</span></p>`}
    ${actions(goBtn('tadabbur', 'تدبّرها ‹', 'btn soft') + dsh(run))}`
}

const dua = () => ayah(ofToday(DUA_DAY)) + actions(dsh(ofToday(DUA_DAY)))

/** The selected hadith, once their tab has been shown. */
let selected: [text: string, source: string][] | undefined

function hadith() {
  if (!selected) return '<p class="hadith">…</p>'
  const [text, source] = ofToday(selected)
  return `<p class="${EN ? 'hadith' : 'hadith tx'}">${text}</p>
    <p class="ref center">${source}</p>${actions(designButton('hd'))}`
}

const TABS = [
  { key: 'a', name: 'آية اليوم', body: verse },
  { key: 'h', name: 'حديث اليوم', body: hadith },
  { key: 'd', name: 'دعاء اليوم', body: dua },
  { key: 'q', name: 'سؤال اليوم', body: () => '<div id="qod"></div>' },
]

export function dailyCard() {
  const stored = store.get('dailyTab2', 'a')
  const current = TABS.find(({ key }) => key === stored) ?? TABS[0]
  const tabs = TABS.map(({ key, name }): Choice => [key, name])
  return `<div class="card dailyc">${segment('dtab', current.key, tabs, { class: 'dtabs' })}<div id="dayBody">${current.body()}</div></div>`
}

/** Puts the verse to reflect on into the card when its list arrives. */
async function tdbHome() {
  if (todaysReflection() || !(await loadReflections())) return
  if ($('[data-dtab="a"][aria-pressed="true"]')) $('#dayBody')!.innerHTML = verse()
}

/** The hadith come after the first paint, and only for their own tab. */
async function bringHadith() {
  const tabShown = () => $('[data-dtab="h"][aria-pressed="true"]')
  if (selected || !tabShown()) return
  selected = await bring(withTexts(selectedHadith()))
  if (tabShown()) $('#dayBody')!.innerHTML = hadith()
}

function design(of: string) {
  const [kind, surah, number] = of.split(':')
  if (kind === 'ay') return sharing.shareAyah(+surah, +number)
  const [text, source] = ofToday(selected!)
  sharing.shareCard({ text: tl(text), ref: tl(source), quran: false }, 'صمّم صورة للحديث', 'zarqen-hadith')
}

/** The questions come after the first paint, and only for their own tab. */
async function question() {
  const box = $('#qod')
  if (box) (await bring(withTexts(import('../quizzes/daily-question'))))?.askOfToday(box)
}

export function dailyWire() {
  for (const tab of $$('.dtabs [data-dtab]'))
    tab.addEventListener('click', () => {
      store.set('dailyTab2', tab.dataset.dtab)
      redraw('today')
    })
  $('#dayBody')!.addEventListener('click', e => {
    const key = (e.target as Element).closest<HTMLElement>('[data-dsh]')?.dataset.dsh
    if (key) design(key)
  })
  void tdbHome()
  void bringHadith()
  void question()
}
