/** The prayer tab: what comes next, today's times with their marks, and the tools around prayer. */
import type { ViewKey } from '../runtime/keys'
import './screen.css'
import { type Choice, ONWARD, row, segment, sheetHead } from '../runtime/controls'
import { now } from '../runtime/days'
import { I, type Icon, ic } from '../runtime/icons'
import { GN, udhr } from '../runtime/profile'
import { redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { keep, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc } from '../runtime/text'
import { prSheet } from './advanced'
import { askCity } from './cities/ask'
import { cityName } from './cities/geo'
import {
  type Call,
  cdText,
  city,
  cityDay,
  cityMoment,
  countdown,
  doubtful,
  FARD,
  fmt,
  listed,
  nameOn,
  nextPrayer,
  night,
  otherClock,
  PRAYERS,
  type Prayer,
  prayed,
  prayerName,
} from './clock'
import { udhrCard } from './excuse'
import { dropQuestion, missed, qadaAdd } from './missed'
import { qiblaLine } from './qibla'
import { LAST_THIRD, RAWATIB, sayingHTML, TWELVE } from './sayings'
import { skyArt, skyPeriod } from './sky'
import { hanafi, ownMethod } from './times'
import { hasTimetable, prName } from './whose'

/** What is to be known of the city whose times these are. */
const placeNote = () => (otherClock() && !doubtful() ? ' · <span>بتوقيت المدينة</span>' : '')

function nextCard() {
  const { p, at, day } = nextPrayer()
  const { white, style } = skyArt()
  const left = doubtful() ? '' : `<span id="prCount">⏳ بعد ${cdText(countdown(at))}</span>`
  const next = doubtful()
    ? '<button type="button" class="nextname" id="prCity">اختر مدينتك</button>'
    : `<b class="nextname">${prayerName(p, day)}</b><time>${fmt(at)}</time>`
  return `<div class="nextcard ${white ? 'inkw' : 'inkd'}" style="${style}">
    <div class="nexttop">
      <span>الصلاة القادمة</span>
      ${left}
      <span class="nextplace">${ic(I.pin)}<span>${esc(cityName(city))}</span>${placeNote()}</span>
    </div>
    <div class="nextend">${next}</div>
  </div>`
}

/** The prayer whose mark was just changed: its button plays its part once more after the redraw. */
let pressed: string | undefined

function check({ p, at, day }: Call) {
  const done = !!prayed(day)[p.k]
  const lost = !done && missed(day)[p.k]
  return `<button type="button" class="check${lost ? ' lost' : ''}${p.k === pressed ? ' just' : ''}" data-pray="${p.k}" data-day="${day}"
    aria-pressed="${done}" aria-label="${lost ? `فاتتك ${p.n}` : `صلّيت ${p.n}`}"${at > now() ? ' disabled' : ''}>${lost ? '✗' : '✓'}</button>`
}

function timesCard() {
  const next = nextPrayer().p.k
  const timeRow = (p: Prayer) => `<div class="row${p.k === next ? ' now' : ''}${p.nf ? ' nf' : ''}">
    <span class="t-${p.c}">${ic(I[p.i])}</span>
    <b class="grow">${nameOn(p, listed(p).day)}</b>
    <time>${fmt(listed(p).at)}</time>
    ${p.nf ? '<span class="nocheck"></span>' : check(listed(p))}
  </div>`
  return `<div class="list prtimes">${PRAYERS.map(timeRow).join('')}
    <p class="ref">علّم على الصلاة بعد أن تصلّيها، ويُفعَّل زرها حين يدخل وقتها. لا يرى هذا أحد غيرك.</p>
  </div>`
}

/** The tile without a view opens the sheet of the sunnah prayers. */
type Tool = [icon: Icon, tint: string, title: string, line: string, view?: ViewKey, arg?: string]

const inPrayer = (): Tool[] => [
  ['compass', 't-sun', 'اتجاه القبلة', qiblaLine(), 'qibla'],
  ['pin', 't-leaf', 'المساجد القريبة', 'أقرب مسجد إليك ومسافته', 'mosques'],
  ['mosque', 't-leaf', 'وضع الصلاة', 'يعدّ معك الركعات خطوة بخطوة', 'salahmode'],
  ['heart', 't-moon', 'الخشوع في الصلاة', 'ذكر جديد كل أسبوع لركوعك وسجودك', 'khushu'],
]
const SUNNAH: Tool[] = [
  ['rays', '', 'السنن الرواتب', 'قبل كل فريضة وبعدها'],
  ['list', 't-sun', 'قضاء الفوائت', 'سجّل ما فاتك واقضه بالتدريج', 'qada'],
  ['star', 't-moon', 'صلوات خاصة', 'الجنازة والعيد والكسوف وغيرها', 'special'],
  ['hands', '', 'أذكار بعد الصلاة', 'بعد كل صلاة مكتوبة', 'adhkarCat', 'salah'],
]
const LEARN: Tool[] = [
  ['mosque', 't-sun', 'تعلّم الصلاة', 'الوضوء والصلاة خطوة بخطوة', 'learnsalah'],
  ['hands', 't-moon', 'الاستخارة', 'كيفيتها ودعاؤها', 'istikhara'],
]

function tile([icon, tint, title, line, view, arg]: Tool) {
  const inside = `<span class="ico ${tint}">${ic(I[icon])}</span><span><b>${title}</b><small>${line}</small></span>`
  return view
    ? goBtn(view, inside, 'card', arg)
    : `<button type="button" class="card" id="rawBtn">${inside}</button>`
}

const grid = (tools: Tool[]) => `<div class="grid prtools">${tools.map(tile).join('')}</div>`

function nightCard() {
  const { mid, third, fajr } = night()
  const line = now() >= third ? 'أنت الآن في الثلث الأخير من الليل' : `يبدأ الثلث الأخير ${fmt(third)}`
  const column = (name: string, at: Date) => `<div><small>${name}</small><time>${fmt(at)}</time></div>`
  return `<div class="card nightcard">
    <b>${line}</b>
    <div class="thirds">${column('منتصف الليل', mid)}${column('الثلث الأخير', third)}${column('ينتهي بالفجر', fajr)}</div>
    <p>${sayingHTML(LAST_THIRD)}</p>
  </div>`
}

const TABS: [key: string, name: string, icon: Icon, inside: () => string][] = [
  ['in', 'في صلاتك', 'mosque', () => grid(inPrayer())],
  ['sn', 'السنن والقضاء', 'list', () => grid(SUNNAH)],
  ['lr', 'تعلّم', 'book', () => grid(LEARN)],
  ['qy', 'قيام الليل', 'star', nightCard],
]

function tabs() {
  const filled = TABS.map(([k, name, icon, draw]) => ({ k, name, icon, inside: draw() }))
  const open = (filled.find(({ k }) => k === store.get('prTab', 'in')) ?? filled[0]).k
  const names = filled.map(({ k, name, icon }): Choice => [k, `${ic(I[icon])}<span>${name}</span>`])
  return `${segment('part', open, names, { class: 'prtabs', id: 'prTabs' })}
  ${filled.map(({ k, inside }) => `<div data-panel="${k}"${k === open ? '' : ' hidden'}>${inside}</div>`).join('')}`
}

function openTab(key: string) {
  store.set('prTab', key)
  for (const button of $$('[data-part]'))
    button.setAttribute('aria-pressed', String(button.dataset.part === key))
  for (const panel of $$('[data-panel]')) panel.hidden = panel.dataset.panel !== key
}

function method() {
  const rule = hanafi() ? `${prName()}، والعصر على المذهب الحنفي` : prName()
  const likeMosque =
    ownMethod() || hasTimetable(city)
      ? 'تُحسب المواقيت على جهازك، وقد تختلف دقيقة أو دقيقتين عن مسجدك.'
      : 'ليس عندنا تقويم رسمي لبلد مدينتك، فقارن المواقيت بمسجدك.'
  return `<div class="list"><button type="button" class="row" id="prHow">
    <span class="ref grow"><span>طريقة الحساب: ${rule}.</span> <span>${likeMosque}</span></span>${ONWARD}</button></div>`
}

function rawatibSheet() {
  openSheet(`${sheetHead('السنن الرواتب', '')}
    <p>${sayingHTML(TWELVE)}</p>
    <div class="list">${RAWATIB.map(([title, line]) => row({ title, line })).join('')}</div>
    <button type="button" class="btn wide" data-close>تمام</button>`)
}

function togglePrayed(key: string, day: string) {
  const marks = { ...prayed(day), [key]: !prayed(day)[key] }
  if (!keep(`prayed:${day}`, marks)) return
  const owed = missed(day)[key]
  if (owed) qadaAdd(key, marks[key] ? -1 : 1)
  if (marks[key]) {
    dropQuestion(key, day)
    if (owed) toast(GN('تقبّل الله قضاءك', 'تقبّل الله قضاءكِ'))
    else if (FARD.every(p => marks[p.k]))
      toast(GN('ما شاء الله، صلّيت الخمس ✨', 'ما شاء الله، صلّيتِ الخمس ✨'))
    else toast(GN('تقبّل الله منك', 'تقبّل الله منكِ'))
  }
  pressed = key
  redraw('prayer')
  pressed = undefined
}

/** What the drawn screen depends on besides the store: the day, and where in it we are. */
const moment = () =>
  `${cityDay()} ${+nextPrayer().at} ${skyPeriod()} ${now() >= night().third} ${cityMoment()}`

export const prayer: View = {
  root: 'in-prayer',
  moment,
  render: () => `${udhr() ? udhrCard() : ''}
      <div class="prtop">${nextCard()}${timesCard()}</div>
      ${tabs()}
      ${method()}`,
  after: () => {
    $('#rawBtn')!.addEventListener('click', rawatibSheet)
    $('#prCity')?.addEventListener('click', () => askCity())
    $('#prHow')!.addEventListener('click', () => prSheet('a'))
    for (const button of $$('[data-pray]'))
      button.addEventListener('click', () => togglePrayed(button.dataset.pray!, button.dataset.day!))
    for (const button of $$('[data-part]'))
      button.addEventListener('click', () => openTab(button.dataset.part!))
  },
}
