/** The Mushaf tab: the way into the reader and into every Quran section. */
import './mushaf.css'
import { isSurah } from '../listening/reached'
import { akRec, recKey } from '../listening/reciters'
import { RECITERS } from '../listening/voices'
import { plDue, pls } from '../memorisation/plans'
import { hpRef } from '../memorisation/portions'
import { hzSess } from '../memorisation/saved'
import { hzWkDue } from '../memorisation/weak'
import { mkCount, mkDayDone, mkGet, mkJuzDoneN, mkPercent, mkToday } from '../quran/khatma'
import { Q, sName, whenQuran } from '../quran/model'
import { goLastRead } from '../quran/open'
import {
  lastRead,
  type Position,
  posAdd,
  posDel,
  positions,
  posList,
  readingName,
  setActive,
} from '../quran/positions'
import { ART2 } from '../runtime/art'
import {
  type Choice,
  enterPresses,
  ONWARD,
  progressBar,
  row,
  rowButton,
  segment,
  sheetHead,
} from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { I, type Icon, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { ask } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { closeSheet, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc } from '../runtime/text'
import { contents, wireContents } from './contents'
import { whoseReading } from './reading'

type Tile = [label: string, icon: Icon, view: ViewKey, counted?: () => unknown[]]

const PANELS: { key: string; name: string; icon: Icon; tiles: Tile[] }[] = [
  {
    key: 'h',
    name: 'الحفظ',
    icon: 'brain',
    tiles: [
      ['التسميع', 'brain', 'hifz'],
      ['تسميعاتي', 'wave', 'hzSessions', hzSess],
      ['مواضع ضعفي', 'bookmark', 'hzWeak', hzWkDue],
      ['المتشابهات', 'scroll', 'mutash'],
      ['مراجعة الحفظ', 'check', 'review'],
      ['اختبر حفظك', 'award', 'hquiz'],
      ['علّم ابنك القرآن', 'wave', 'teachq'],
    ],
  },
  {
    key: 'r',
    name: 'القراءة والفهم',
    icon: 'book',
    tiles: [
      ['التفسير', 'quote', 'tafsirv'],
      ['التجويد', 'sparkle', 'tajweed'],
      ['البحث في القرآن', 'search', 'search'],
      ['تدبّراتي', 'pen', 'notes'],
    ],
  },
  {
    key: 'l',
    name: 'الاستماع',
    icon: 'wave',
    tiles: [
      ['إذاعة القرآن الكريم', 'radio', 'radio'],
      ['استمع إلى القرآن', 'wave', 'audiokhatma'],
      ['القرّاء', 'wave', 'reciters'],
    ],
  },
]

function pageLine(page: number) {
  const surah = Q?.pages[page - 1]?.[0][0]
  return surah ? `صفحة ${page} · سورة ${sName(surah)}` : `صفحة ${page}`
}

function listenLine() {
  const surah = store.get<unknown>('akS', 1)
  const from = Q && isSurah(surah) && surah > 1 ? `كمّل من سورة ${sName(surah)}` : 'القرآن كاملًا'
  return `${from} · ${RECITERS[akRec()].n}`
}

function hero() {
  const { p } = lastRead()
  const [title, line] =
    p > 1 ? ['كمّل القراءة', `<span>${pageLine(p)}</span>${whoseReading()}`] : ['افتح المصحف', 'من الفاتحة']
  return `<div class="mhero"><div style="background-image:url(${ART2('home-quran')})">
    ${rowButton({ icon: 'book', title, line }, { id: 'mOpen' })}</div>
    ${rowButton({ icon: 'headphones', title: 'استمع للقرآن', line: listenLine() }, { id: 'mListen', 'data-go': 'audiokhatma' })}</div>`
}

function khatmaRow() {
  const read = mkPercent()
  return `<button type="button" class="card mkhatma" data-pos="khatma"><span class="row"><span class="ico">${ic(I.bookmark)}</span>
    <span class="grow"><b>كمّل ختمتك</b><small>${pageLine(positions().khatma)} · أتممت ${read}٪</small>
    ${progressBar(mkCount(mkGet()), 604)}</span>${ONWARD}</span></button>`
}

function planLine() {
  if (!mkGet().p) return 'ضع خطة ختم بالصفحات أو الأرباع أو الأحزاب أو الأجزاء، ونذكّرك بوردك كل يوم'
  const portion = mkToday()
  return portion && !mkDayDone(portion)
    ? `وردك اليوم من صفحة ${portion.from} إلى ${portion.to}`
    : 'أتممت ورد اليوم، تقبّل الله منك'
}

const RING = 2 * Math.PI * 26

function mkMushafCard() {
  const khatma = mkGet()
  const read = mkCount(khatma) / 604
  return goBtn(
    'mykh',
    `<span class="row"><span class="mring"><svg viewBox="0 0 60 60" aria-hidden="true"><circle cx="30" cy="30" r="26"/>
      <circle cx="30" cy="30" r="26" stroke-dasharray="${RING.toFixed(1)}" stroke-dashoffset="${(RING * (1 - read)).toFixed(1)}"/></svg><b>${mkPercent(khatma)}٪</b></span>
    <span class="grow"><b>ختمتي</b><small>${planLine()}</small><small><span>الأجزاء المكتملة</span> <bdi dir="ltr">${mkJuzDoneN(khatma)} / 30</bdi></small>
    <span class="link">${khatma.p ? 'افتح ختمتي ‹' : 'ضع خطتك ‹'}</span></span></span>`,
    'card mkhatma',
  )
}

function plansLine() {
  if (!Q || !pls().length) return 'اصنع خطة بجدول أيام وموعد ختام'
  const [first, ...more] = plDue()
  if (!first) return 'لا ورد عليك اليوم، ما شاء الله'
  return more.length
    ? `ورد اليوم: ${hpRef(first.c)} · وأوراد أخرى (${more.length})`
    : `ورد اليوم: ${hpRef(first.c)}`
}

const plansRow = () =>
  `<div class="list">${rowButton({ icon: 'pen', title: 'خطط الحفظ والمراجعة', line: plansLine() }, { 'data-go': 'plans' })}</div>`

function tile([label, icon, view, counted]: Tile) {
  const count = counted?.().length
  const badge = count ? `<span class="badge">${count}</span>` : ''
  return goBtn(view, `<span class="ico">${ic(I[icon])}</span><b>${label}</b>${badge}`, 'card')
}

function panels() {
  const stored = store.get<unknown>('mTab', 'h')
  const current = PANELS.find(panel => panel.key === stored) ?? PANELS[0]
  const tabs = PANELS.map(({ key, name, icon }): Choice => [key, `${ic(I[icon])} ${name}`])
  const bodies = PANELS.map(({ key, tiles }) => {
    const grid = tiles.map(tile)
    const above = key === 'h' ? plansRow() : key === 'r' ? khatmaRow() + mkMushafCard() : ''
    const below = key === 'l' ? `<p class="ref center">القارئ الحالي: ${RECITERS[recKey()].n}</p>` : ''
    return `<div data-mpanel="${key}" ${key === current.key ? '' : 'hidden'}>${above}<div class="grid mtiles">${grid.join('')}</div>${below}</div>`
  })
  return segment('mtab', current.key, tabs, { class: 'mtabs' }) + bodies.join('')
}

function reading({ k, p: from }: Position, page: number) {
  const mine = k.startsWith('u')
  const remove = mine
    ? `<button type="button" class="round" data-pdel="${esc(k)}" aria-label="حذف">×</button>`
    : ''
  // one that comes back, as al-Kahf each Friday, begins anew; the memorisation does not
  const again =
    (mine || from > 1) && from < page
      ? ` <button type="button" class="link" data-pos="${esc(k)}" data-open="${from}">من أولها</button>`
      : ''
  const end = `${remove}<button type="button" class="badge mpill">كمّل</button>`
  return row(
    { icon: 'bookmark', title: readingName(k), line: `<span>${pageLine(page)}</span>${again}`, end },
    { class: 'mreading', 'data-pos': k },
  )
}

function readings() {
  const pages = positions()
  const rows = posList()
    .filter(({ k }) => k !== 'khatma')
    .map(position => reading(position, pages[position.k]))
  return `<h2 class="sec">قراءاتي</h2><p class="sub">قراءات غير الختمة، تحفظ كل واحدة صفحتها</p>
    <div class="list">${rows.join('')}</div><button type="button" class="link" id="posNew">+ أضف قراءة</button>`
}

/** Asks for the name of a new reading. */
function posName(then: (name: string) => void) {
  openSheet(`${sheetHead('قراءة جديدة')}
    <p class="ref">سمّها باسمٍ يذكّرك بها، مثل: سورة الكهف، أو ورد البقرة</p>
    <div class="writing"><input class="field" id="posN" maxlength="30" placeholder="اسم القراءة" autocomplete="off">
    <button type="button" class="btn wide" id="posOk">احفظ</button></div>`)
  const field = $<HTMLInputElement>('#posN')!
  const save = () => {
    const name = field.value.trim()
    if (!name) return field.focus()
    closeSheet()
    then(name)
  }
  setTimeout(() => field.focus(), 60)
  enterPresses('#posN', '#posOk')
  $('#posOk')!.addEventListener('click', save)
}

export const mushaf: View = {
  root: 'in-mushaf',
  title: () => 'المصحف الشريف',
  moment: () => dayKey() + planLine(),
  render: () => hero() + panels() + readings() + contents(),
  after(sought?: string) {
    $('#mOpen')!.addEventListener('click', goLastRead)
    for (const tab of $$('[data-mtab]'))
      tab.addEventListener('click', () => {
        store.set('mTab', tab.dataset.mtab)
        for (const each of $$('[data-mtab]')) each.setAttribute('aria-pressed', String(each === tab))
        for (const panel of $$('[data-mpanel]')) panel.hidden = panel.dataset.mpanel !== tab.dataset.mtab
      })
    for (const mark of $$('[data-pdel]'))
      mark.addEventListener('click', async e => {
        e.stopPropagation()
        if (!(await ask('حذف هذه القراءة؟', 'حذف'))) return
        posDel(mark.dataset.pdel!)
        redraw('mushaf')
      })
    $('#posNew')!.addEventListener('click', () =>
      posName(name => {
        setActive(posAdd(name, 1))
        redraw('mushaf')
      }),
    )
    wireContents(sought)
    whenQuran('mushaf')
  },
}
