/** The sections tab: six groups, each opening in a sheet. */
import './hub.css'
import { doubtful, fmt, nextPrayer } from '../prayer/clock'
import { Q, sName } from '../quran/model'
import { activePos, lastRead, positions } from '../quran/positions'
import { ART2 } from '../runtime/art'
import { ONWARD } from '../runtime/controls'
import { I, type Icon, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { cur, type View } from '../runtime/router'
import { goBtn, SEC, type Section, secCount, WORLDS, type World, worldTitle } from '../runtime/sections'
import { closeSheet, openSheet, sheetOpen } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'
import { $, $$ } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { findBar, mySecs, pill, sections, sectionsOf, tile } from './pins'

const WIMG: Record<string, string> = {
  q: 'world-quran',
  p: 'world-prayer',
  d: 'world-dhikr',
  s: 'world-seasons',
  k: 'world-knowledge',
  m: 'world-journey',
}

/** The group's main section, with the line on its wide card. */
const WMAIN: Record<string, [key: ViewKey, line: string]> = {
  q: ['mushaf', ''],
  p: ['prayer', ''],
  d: ['adhkar', 'ابدأ بأذكار وقتك'],
  s: ['friday', 'سننه وساعة الإجابة'],
  k: ['prophets', '25 نبيًا من القرآن والسنة'],
  m: ['stats', 'صلواتك وقراءتك هذا الأسبوع'],
}

/** The group to open again when the user comes back from one of its sections. */
let reopen = ''

/** Two groups have an icon of their own; the others take their first section's. */
const ICON: Record<string, Icon | undefined> = { s: 'calendar', p: 'mosque' }

const groupBtn = (
  w: World,
  i: number,
) => `<button type="button" class="card world t-${w.c}" style="--turn:${i}"
  data-world="${w.id}" role="tab" aria-selected="${w.id === selected()}">
  <span class="ico">${ic(I[ICON[w.id] ?? w.l[0][3]])}</span><span class="grow"><b>${w.s}</b><small>${w.d}</small></span>
  <span class="wcount">${secCount(w.l.length)}<span aria-hidden="true">‹</span></span></button>`

const selected = () => {
  const id = store.get<unknown>('libWorld', 'q')
  return WORLDS.some(w => w.id === id) ? id : 'q'
}

/** Where the active reading stands. */
function readingLine() {
  const [active, last] = [activePos(), lastRead()]
  const page = last.k === active ? last.p : positions()[active]
  const surah = Q?.pages[page - 1]?.[0][0]
  if (!surah) return ''
  return EN ? `Surah ${sName(surah)} · p. ${page}` : `سورة ${sName(surah)} ص ${page}`
}

/** The group's wide card: the next prayer, the reading position, or the section's own line. */
function mainCard({ k, n, i, w }: Section) {
  const next = nextPrayer()
  const when = doubtful() ? 'اختر مدينتك' : `<span>${next.p.n}</span> ${fmt(next.at)}`
  const [title, line] = w === 'p' ? ['الصلاة القادمة', when] : [n, w === 'q' ? readingLine() : WMAIN[w][1]]
  return goBtn(
    k,
    `<span class="ico">${ic(I[i])}</span><span class="grow"><b>${title}</b>${line && `<small>${line}</small>`}</span>${ONWARD}`,
    'card worldmain',
  )
}

function wPanel(w: World) {
  const main = SEC[WMAIN[w.id][0]]!
  const tiles = sectionsOf(w).filter(s => s !== main)
  return `<div class="worldblock t-${w.c}">
    <div class="worldart" style="background-image:url(${ART2(WIMG[w.id])})" aria-hidden="true"></div>
    <h2>${worldTitle(w)}</h2><p>${w.dl}</p>
    <p class="ref">أقسام ${w.s} · ${secCount(tiles.length)}</p>
    ${mainCard(main)}<div class="keygrid">${tiles.map(tile).join('')}</div></div>`
}

function openWorld(id: string) {
  const world = WORLDS.find(w => w.id === id)
  if (!world) return
  store.set('libWorld', id)
  store.set('libTapped', true)
  $('.worlds')?.classList.remove('glow')
  for (const button of $$('#main .world'))
    button.setAttribute('aria-selected', String(button.dataset.world === id))
  openSheet(
    `<button type="button" class="round sheetx" data-close aria-label="إغلاق">✕</button>${wPanel(world)}`,
    'in-hub',
  )
}

/** A finger pulls the group's sheet down from its top; beyond 110 px it closes. */
function pull() {
  const sheet = $('#sheet')!
  let from: number | undefined
  const by = (e: TouchEvent) => Math.max(0, e.changedTouches[0].clientY - (from ?? 0))
  sheet.addEventListener(
    'touchstart',
    e =>
      (from = sheet.scrollTop === 0 && sheet.querySelector('.worldblock') ? e.touches[0].clientY : undefined),
    { passive: true },
  )
  sheet.addEventListener(
    'touchmove',
    e => {
      if (from !== undefined) sheet.style.translate = `0 ${by(e)}px`
    },
    { passive: true },
  )
  sheet.addEventListener('touchend', e => {
    if (from !== undefined && by(e) > 110) closeSheet()
    sheet.style.translate = ''
  })
  sheet.addEventListener('touchcancel', () => (sheet.style.translate = ''))
}

function mySecsHTML() {
  const pins = sections(mySecs())
  const favourites = storedList('favs').length > 0
  if (!pins.length && !favourites)
    return goBtn(
      'mysecs',
      `${ic(I.star)}<span class="grow">ثبّت أقسامك المفضلة هنا</span><span>‹</span>`,
      'pinhint',
    )
  return `<div class="pinhead"><h3>أقسامي</h3>${goBtn('mysecs', pins.length ? 'تعديل' : '＋ أضف', 'link')}</div>
    <div class="pills">${favourites ? goBtn('favs', `${ic(I.star)}<span>مفضلتي</span>`, 'secpill t-sun') : ''}${pins.map(pill).join('')}</div>`
}

export const library: View = {
  root: 'in-hub',
  start,
  title: () => 'الأقسام',
  render: () => `${findBar('ابحث في الأقسام: التجويد، الرقية…')}${mySecsHTML()}
    <div class="worlds glow" role="tablist" aria-label="مجموعات الأقسام">${WORLDS.map(groupBtn).join('')}</div>`,
  after() {
    for (const button of $$('#main .world'))
      button.addEventListener('click', () => openWorld(button.dataset.world!))
    const again = reopen
    reopen = ''
    if (again) setTimeout(() => cur === 'library' && !sheetOpen() && openWorld(again), 60)
  },
}

function start() {
  pull()
  document.addEventListener(
    'click',
    e => {
      const target = e.target as Element
      if (target.closest('.tab')) reopen = ''
      else if (cur === 'library' && target.closest('#sheet .worldblock [data-go]'))
        reopen = String(store.get<unknown>('libWorld', ''))
    },
    true,
  )
}
