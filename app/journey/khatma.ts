/** The user's own khatma: how far it is, today's portion, the plan, and the thirty juz. */
import './khatma.css'
import { pageSurah } from '../quran/ayat'
import { ayahRange as span } from '../quran/item'
import {
  type Khatma,
  MK_U,
  mkAmt,
  mkAnew,
  mkCount,
  mkDaysLeft,
  mkFirst,
  mkGet,
  mkMark,
  mkMarkJuz,
  mkPlan,
  mkToday,
  type Plan,
  REMINDER,
  type Unit,
} from '../quran/khatma'
import { Q, sName, whenQuran } from '../quran/model'
import { toFirstUnread } from '../quran/positions'
import { cardHead, LOADING, onPress, progressBar, rowButton, segment, toggle } from '../runtime/controls'
import { cur, redraw, type View } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { $, $$, esc, nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { figure, footnote } from './figures'
import { juzPages, juzTiles, mkJuzSheet } from './juz'
import { wirePortion } from './portion'

const UNITS: Record<Unit, [button: string, line: string]> = {
  page: ['بالصفحات', 'عدد الصفحات كل يوم'],
  rub: ['بالأرباع', 'عدد الأرباع كل يوم'],
  hizb: ['بالأحزاب', 'عدد الأحزاب كل يوم'],
  juz: ['بالأجزاء', 'عدد الأجزاء كل يوم'],
}

const FIRST_PLAN: Plan = { u: 'page', n: 4, t: REMINDER, on: true }

/** Whether the user asked for the editor, or put it off; and what was chosen in it so far. */
let editing = false
let later = false
let draft: Partial<Plan> = {}

const editorOpen = ({ p }: Khatma) => editing || (!p && !later)

/** The plan as the editor shows it. */
function drafted(): Plan {
  const base = mkGet().p ?? FIRST_PLAN
  const { u = base.u, t = base.t, on = base.on } = draft
  return { u, n: draft.n ?? (u === base.u ? base.n : MK_U[u].amounts[0]), t, on }
}

const english = (n: number, noun: string) => `${n} ${noun}${n === 1 ? '' : 's'}`

function timesBefore(count: number) {
  const times = EN ? english(count, 'time') : (['مرة واحدة', 'مرتين'][count - 1] ?? `${count} مرات`)
  return `<p>ختمتَ القرآن ${times} من قبل، ما شاء الله</p>`
}

function summary(khatma: Khatma) {
  const next = mkFirst(khatma)
  const read = mkCount(khatma)
  const onward = next
    ? `<button type="button" class="btn" data-pos="khatma" data-open="${next}">كمّل من صفحة ${next} · سورة ${sName(pageSurah(next))}</button>`
    : '<p>ما شاء الله، ختمت القرآن الكريم 🤍</p><button type="button" class="btn" id="mkAnew">ابدأ ختمة جديدة</button>'
  return `<div class="card tint sofar">${khatma.c ? timesBefore(khatma.c) : ''}
    ${figure(`<bdi dir="ltr">${read} / 604</bdi>`, 'صفحة قرأتها')}${progressBar(read, 604)}${onward}</div>`
}

function todayCard({ r, p }: Khatma) {
  const portion = mkToday()
  if (!portion || !p) return ''
  const pages = span(portion.from, portion.to)
  const read = pages.filter(page => r[page]).length
  const rest =
    read === pages.length
      ? '<p class="over">أتممت وردك اليوم، تقبّل الله منك 🤍</p>'
      : `<div class="two"><button type="button" class="btn" data-mkread>اقرأ وردك</button>
        <button type="button" class="btn soft" data-mkdone>✓ قرأت وردي</button></div>`
  return `<div class="card t-leaf" id="mkToday">${cardHead('وردك اليوم', mkAmt(p.u, p.n))}
    <p>من صفحة ${portion.from} إلى ${portion.to}</p>${progressBar(read, pages.length)}${rest}
    <button type="button" class="link center" id="mkEdit">تعديل الخطة</button></div>`
}

function editor(khatma: Khatma) {
  const plan = drafted()
  const { u, n } = plan
  const days = mkDaysLeft({ ...khatma, p: plan })
  const units = Object.entries(UNITS).map(([unit, [name]]) => [unit, name] as const)
  const own = khatma.p?.u === u ? [khatma.p.n] : []
  const offered = [...new Set([...MK_U[u].amounts, ...own])].sort((a, b) => a - b)
  const amounts = offered.map(amount => [amount, String(amount)] as const)
  const other = khatma.p
    ? '<button type="button" class="btn soft t-rose" id="mkDrop">احذف الخطة</button>'
    : '<button type="button" class="btn soft" id="mkLater">لاحقًا</button>'
  return `<div class="card" id="mkPlan">${cardHead(khatma.p ? 'تعديل خطة الختم' : 'اصنع خطة لختمتك')}
    <p class="sub">كم تقرأ كل يوم؟</p>${segment('unit', u, units)}${segment('amount', n, amounts)}
    <div class="pace"><b>${UNITS[u][1]}: ${mkAmt(u, n)}</b>
      ${days ? `<p>بهذا الورد تختم في نحو ${EN ? english(days, 'day') : nOf(days, 'يوم')}، بإذن الله.</p>` : ''}</div>
    <div class="remind"><span class="grow"><b>ذكّرني بوردي كل يوم</b><small class="phone">على الهاتف فقط</small></span>
      <input class="field" type="time" id="mkTime" value="${esc(plan.t)}" aria-label="وقت التذكير">
      ${toggle('ذكّرني بوردي كل يوم', plan.on, { id: 'mkOn' })}</div>
    <div class="two"><button type="button" class="btn" id="mkSave">احفظ الخطة</button>${other}</div></div>`
}

const tiles = ({ r }: Khatma) =>
  juzTiles(juz => {
    const pages = juzPages(juz)
    const read = pages.filter(page => r[page]).length
    const done = read === pages.length
    return { done, below: done ? '<small>تمّ</small>' : progressBar(read, pages.length) }
  })

/** Draws the screen again, under whichever of its two keys it is shown; the focus goes to this control. */
function redrawAt(control: string) {
  redraw()
  $(control)?.focus({ preventScroll: true })
}

function setPlan(p: Plan | null) {
  if (!mkPlan(p)) return
  if (p) toast('حُفظت خطتك، أعانك الله')
  editing = false
  draft = {}
  redrawAt('#mkEdit, #mkSave')
}

function anew() {
  if (mkAnew()) toFirstUnread()
  redraw()
}

function choose(change: Partial<Plan>) {
  Object.assign(draft, change)
  redraw()
}

function wireEditor() {
  const time = $<HTMLInputElement>('#mkTime')!
  time.addEventListener('input', () => (draft.t = time.value))
  for (const button of $$('[data-amount]'))
    button.ariaLabel = mkAmt(drafted().u, Number(button.dataset.amount))
  onPress('#mkPlan', {
    '[data-unit]': ({ dataset }) => choose({ u: dataset.unit as Unit, n: undefined }),
    '[data-amount]': ({ dataset }) => choose({ u: drafted().u, n: Number(dataset.amount) }),
    '#mkOn': button => {
      draft.on = !drafted().on
      button.ariaChecked = String(draft.on)
    },
    '#mkSave': () => setPlan({ ...drafted(), t: time.value || REMINDER, set: 1 }),
    '#mkDrop': () => setPlan(null),
    '#mkLater': () => {
      later = true
      editing = false
      redraw()
    },
  })
}

const juzSheet = (juz: number) =>
  mkJuzSheet(juz, {
    read: () => mkGet().r,
    markPage(page, on) {
      mkMark(page, on)
      toFirstUnread()
    },
    markAll(on) {
      mkMarkJuz(juz, on)
      toFirstUnread()
    },
  })

export const mykh: View = {
  root: 'in-figures in-juz in-khatma',
  title: () => 'ختمتي',
  tab: 'mushaf',
  moment: () => JSON.stringify(mkToday()),
  render() {
    if (!Q) return LOADING
    const khatma = mkGet()
    const family = rowButton({ icon: 'people', title: 'الختمة الجماعية' }, { 'data-go': 'khatma' })
    return `${summary(khatma)}${editorOpen(khatma) ? editor(khatma) : todayCard(khatma)}
      <h2 class="sec">أجزاء القرآن</h2><p class="sub">اضغط على الجزء لتعلّم صفحاته</p>${tiles(khatma)}
      ${footnote('الصفحة التي تبقى عليها في المصحف تُعلَّم وحدها، وتستطيع أن تعلّم أي صفحة بنفسك.')}
      <div class="list">${family}</div>`
  },
  after() {
    if (!whenQuran(cur)) return
    wirePortion()
    if ($('#mkPlan')) wireEditor()
    onPress('#main', {
      '#mkAnew': anew,
      '#mkEdit': () => {
        editing = true
        redrawAt('[data-unit][aria-pressed="true"]')
      },
      '[data-juz]': ({ dataset }) => juzSheet(Number(dataset.juz)),
    })
  },
}
