/** The list of plans, one plan with its day table, and the sheet of a day. */
import './planner.css'
import { type Ayah, ayPage, pageAttr } from '../quran/ayat'
import { Q, whenQuran } from '../quran/model'
import { cheer } from '../runtime/cheer'
import { caption, ico, LOADING, ONWARD, onPress, progressBar, sheetHead } from '../runtime/controls'
import { utcDay } from '../runtime/days'
import { back } from '../runtime/frame'
import { I, ic } from '../runtime/icons'
import { ask } from '../runtime/question'
import { redraw, show, stack, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { closeSheet, openSheet } from '../runtime/sheet'
import { dayWith } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { LOC } from '../runtime/translation/lang'
import { endDay, hpQ, nothingCard, picture } from './forms'
import { hzOpen } from './passage'
import {
  type Day,
  isToday,
  type Plan,
  plAmt,
  plDays,
  plFind,
  plMark,
  plName,
  pls,
  plsSave,
  plUnmark,
  plWeek,
} from './plans'
import { hpRef } from './portions'
import { cheerMemorised, cheerReviewed, FINISHED, HADITH, LOGGED } from './praise'

/** How many coming days the table shows. */
const AHEAD = 60

let dates: Intl.DateTimeFormat | undefined
/** A day's date in short. The formatter is kept: a table can have thousands of days. */
const plDate = (date: Date) =>
  (dates ??= new Intl.DateTimeFormat(LOC, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    timeZone: 'UTC',
  })).format(utcDay(date))

/** The page on which a portion begins. */
const plPg = (portion: Ayah[]) => ayPage(...portion[0])

/** How far a plan has come. */
function standing(plan: Plan) {
  const days = plDays(plan)
  const done = days.filter(day => day.done)
  const left = days.filter(day => !day.done)
  return {
    days,
    done,
    left,
    percent: days.length ? Math.round((done.length / days.length) * 100) : 0,
    count: `${done.length} من ${nOf(days.length, 'يوم')}`,
    end: left.length ? endDay(left.at(-1)!.date) : '',
  }
}

const tint = ({ t }: Plan) => (t === 'r' ? 't-leaf' : 't-accent')

function planCard(plan: Plan) {
  const { left, percent, count, end } = standing(plan)
  const [next] = left
  const coming = () =>
    `${
      isToday(next)
        ? `<span class="next now">ورد اليوم: ${hpRef(next.c)}</span>`
        : `<span class="next">الورد القادم ${plDate(next.date)}: ${hpRef(next.c)}</span>`
    }<span class="ref">${count} · تختم بإذن الله ${end}</span>`
  return goBtn(
    'plan',
    `<span class="headline"><span class="badge">${plan.t === 'r' ? 'مراجعة' : 'حفظ'}</span>
      ${caption(plName(plan))}<b class="percent">${percent}٪</b></span>
    ${progressBar(percent)}${next ? coming() : `<span class="next">${FINISHED}</span>`}`,
    `card plan ${tint(plan)}`,
    plan.id,
  )
}

function planList() {
  const all = pls()
  const group = (title: string, kind: Plan['t']) => {
    const cards = all.filter(({ t }) => t === kind).map(planCard)
    return cards.length ? `<h2 class="sec">${title}</h2>${cards.join('')}` : ''
  }
  const none = nothingCard(
    picture('stage-seed'),
    'لا توجد خطط بعد',
    'ابدأ بخطة حفظ لسورة أو جزء، أو خطة مراجعة لما تحفظه. ويمكنك أن تصنع أكثر من خطة لمواضع مختلفة.',
  )
  return `<p class="lead">اصنع خطة لكل ما تحفظه أو تراجعه، من أي موضع في المصحف. لكل خطة جدول أيامها وموعد ختامها، ومن كل يوم تفتح وردك في المصحف أو تسمّعه.</p>
    <div class="two makers">${goBtn('planNew', `${ic(I.pen)} خطة حفظ`, 'btn', 'h')}
      ${goBtn('planNew', `${ic(I.book)} خطة مراجعة`, 'btn soft', 'r')}</div>
    ${group('خطط الحفظ', 'h') + group('خطط المراجعة', 'r') || none}
    <div class="links">${goBtn('hquiz', 'اختبر حفظك ‹', 'link')}${goBtn('muhasaba', 'جدول المحاسبة ‹', 'link')}</div>`
}

export const plans: View = {
  root: 'in-planning in-plans',
  title: () => 'خطط الحفظ والمراجعة',
  tab: 'mushaf',
  moment: dayWith('plans'),
  render: () => (Q ? planList() : LOADING),
  after: () => whenQuran('plans'),
}

function celebrate({ t, loop }: Plan, finished: boolean) {
  if (!finished) return t === 'h' ? cheerMemorised(LOGGED) : cheerReviewed(LOGGED)
  if (t === 'h')
    return cheer({ title: 'ما شاء الله! أتممت خطة الحفظ 🎉', body: HADITH.finished, small: LOGGED })
  const small = loop ? 'تبدأ الدورة التالية من الغد بإذن الله' : LOGGED
  return cheer({ title: 'ما شاء الله! أتممت المراجعة 🎉', body: HADITH.reviewed, small })
}

/** The sheet of a day: read its portion, recite it, mark it. */
function plSheet(plan: Plan, { i, c, date, done }: Day) {
  const mark = done
    ? '<button type="button" class="link" id="plUndo">إلغاء علامة الإتمام</button>'
    : `<button type="button" class="btn" id="plDone">${plan.t === 'h' ? 'حفظت هذا الورد ✓' : 'راجعت هذا الورد ✓'}</button>`
  openSheet(
    `${sheetHead(`اليوم ${i + 1} · ${plDate(date)}`)}
    <p class="ref">${hpRef(c)} · الصفحة ${plPg(c)}</p>${hpQ(c, 12)}
    <div class="actions">
      <button type="button" class="btn soft" data-close ${pageAttr(...c[0])}>${ic(I.book)} اقرأ الورد في المصحف</button>
      <button type="button" class="btn soft" id="plRecite">${ic(I.mic)} سمّع الورد من حفظك</button>${mark}</div>`,
    'in-planning',
  )
  onPress('#sheet', {
    '#plRecite': () => {
      closeSheet()
      hzOpen({ s: c[0][0], a: c[0][1], r: 'plan', l: c, plan: { id: plan.id, d: i } })
    },
    '#plDone': () => {
      const marked = plMark(plan.id, i)
      redraw('plan')
      if (marked) celebrate(plan, marked.finished)
    },
    '#plUndo': () => {
      plUnmark(plan.id, i)
      redraw('plan')
    },
  })
}

const dayRow = (day: Day, now: boolean) =>
  `<button type="button" class="row" data-day="${day.i}"><span class="ico ${day.done ? 't-leaf' : ''}">${day.done ? '✓' : day.i + 1}</span>
    ${caption(hpRef(day.c), `${plDate(day.date)} · <span>الصفحة ${plPg(day.c)}</span>`)}
    ${now ? '<span class="badge">اليوم</span>' : ONWARD}</button>`

const nextCard = (day: Day) => `<div class="card tint upcoming" data-day="${day.i}">
  <small>${isToday(day) ? 'ورد اليوم' : `الورد القادم · ${plDate(day.date)}`}</small><b>${hpRef(day.c)}</b>
  ${hpQ(day.c, 6)}<button type="button" class="btn wide" id="plOpen">افتح الورد</button></div>`

function planPage(plan: Plan) {
  const { days, done, left, percent, count, end } = standing(plan)
  const kind = plan.t === 'r' ? 'خطة مراجعة' : 'خطة حفظ'
  const folded = () =>
    `<details class="fold"><summary>${ico('check', 'leaf')}${caption(`${nOf(done.length, 'يوم')} أتممتها`)}</summary>
      ${done.map(day => dayRow(day, false)).join('')}</details>`
  const rows = left.slice(0, AHEAD).map((day, i) => dayRow(day, i === 0 && isToday(day)))
  return `<div class="card plan ${tint(plan)}">
      <div class="headline"><span class="badge">${plan.cycle > 1 ? `${kind} · الدورة ${plan.cycle}` : kind}</span>
        <span class="grow"></span><b class="percent">${percent}٪</b></div>${progressBar(percent)}
      <b class="next">${left.length ? `تختم بإذن الله ${end}` : FINISHED}</b>
      <span class="ref">${count} · ${plAmt(plan)} ${plWeek(plan)}</span></div>
    ${left.length ? nextCard(left[0]) : ''}
    <h2 class="sec">جدول الأيام</h2><p class="sub">${nOf(days.length, 'يوم')}</p>
    ${done.length ? folded() : ''}
    ${rows.length ? `<div class="list">${rows.join('')}</div>` : ''}
    ${left.length > AHEAD ? `<p class="lead center">وبعدها ${nOf(left.length - AHEAD, 'يوم')}، حتى ${end}</p>` : ''}
    <div class="links">${goBtn('planNew', 'تعديل الخطة', 'link', plan.id)}
      <button type="button" class="link danger" id="plDelete">حذف الخطة</button></div>`
}

/** The id of the plan on show. */
let plCur: unknown

function openDay(index: number) {
  const plan = plFind(plCur)
  const day = plan && plDays(plan)[index]
  if (day) plSheet(plan, day)
}

async function remove() {
  const question = `حذف «${plName(plFind(plCur)!)}»؟
    <span class="ref">يُحذف جدول الأيام وما أتممته فيه، ويبقى ما سُجّل في جدول المحاسبة.</span>`
  if (!(await ask(question, 'احذف الخطة')) || !plsSave(pls().filter(({ id }) => id !== plCur))) return
  if (stack.at(-1) === 'plans') back()
  else void show('plans', undefined, false)
}

export const plan: View = {
  root: 'in-planning in-plans',
  tab: 'mushaf',
  moment: dayWith('plans'),
  title() {
    const shown = Q && plFind(plCur)
    return shown ? plName(shown) : 'الخطة'
  },
  render(id?: string) {
    plCur = id ?? plCur
    if (!Q) return LOADING
    const shown = plFind(plCur)
    return shown
      ? planPage(shown)
      : nothingCard(ico('calendar'), 'لم نجد هذه الخطة.', '', goBtn('plans', 'خططي', 'btn'))
  },
  after() {
    whenQuran('plan')
    onPress('#main', { '[data-day]': row => openDay(Number(row.dataset.day)), '#plDelete': remove })
  },
}
