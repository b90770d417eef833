/** The user's own adhkar, each with its times a day. */
import './dhikr.css'
import './mydhikr.css'
import { countDhikr } from '../prayer/tally'
import { ico, onPress, own } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { takeOut } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { dayWith, numberOr, storedList } from '../runtime/stored'
import { $, $$, pressOnly, vib, within } from '../runtime/text'
import { type Counts, storedCounts } from './counts'
import { focusRing, paintRing, pulse, ringHTML } from './ring'
import { MYD_SUGG } from './texts/forothers'

/** The text, and the times a day. */
type Dhikr = { t: string; c: number }

const CHIPS = [1, 3, 7, 10, 33, 100]
const USUAL = 33

let editing = false
let chosen = USUAL

const inRange = (times: number) => within(1, Math.round(times), 10_000)

const myDhikr = () =>
  (storedList('myDhikr') as (Partial<Dhikr> | null)[]).flatMap(one =>
    typeof one?.t === 'string' ? { t: one.t, c: inRange(numberOr(one.c, USUAL)) } : [],
  )

const todayKey = () => `mydz:${dayKey()}`

const daily = (c: number) => `${c} ${c === 2 ? 'مرتان' : c >= 3 && c <= 10 ? 'مرات' : 'مرة'} كل يوم`

const summary = (list: Dhikr[], counts: Counts) =>
  `أتممت اليوم ${list.filter(({ c }, i) => (counts[i] ?? 0) >= c).length} من ${list.length}`

const cardHTML = ({ t, c }: Dhikr, i: number, said = 0) =>
  `<div class="card own ${said >= c ? 'done' : ''}" data-say="${i}">
    <div class="grow" id="mydWords${i}"><span class="tx">${own(t)}</span><span class="ref">${daily(c)}</span></div>${ringHTML(said, c, `mydWords${i}`)}</div>`

const editHTML = (i: number) =>
  `<div class="edit"><button type="button" class="link" data-zero="${i}" aria-describedby="mydWords${i}">صفّر عدّاد اليوم</button>
    <button type="button" class="link drop" data-drop="${i}" aria-describedby="mydWords${i}">احذف</button></div>`

function listHTML() {
  const list = myDhikr()
  if (!list.length)
    return `<div class="card nothing">${ico('star', 'moon')}<b>لم تضف أذكارك بعد</b>
      <p>اكتب الذكر الذي اعتدت أن تقوله، واختر عدد مرّاته، أو اختر من الأذكار الواردة في الأسفل.</p></div>`
  const counts = storedCounts(todayKey())
  return `<div class="tally"><b id="mydDone">${summary(list, counts)}</b>
      <button type="button" class="link" id="mydEdit">${editing ? 'تم' : 'تعديل'}</button></div>
    ${list.map((one, i) => cardHTML(one, i, counts[i]) + (editing ? editHTML(i) : '')).join('')}`
}

const chip = (times: number) =>
  `<button type="button" class="chip" data-times="${times}" aria-pressed="${times === chosen}">${times}</button>`

const suggestion = ({ t, c }: Dhikr, i: number) =>
  `<button type="button" class="row" data-take="${i}"><span class="grow"><span class="tx" lang="ar">${t}</span><small>${c} مرة</small></span><span class="step">+</span></button>`

const render = () =>
  `<p class="lead">أذكارك التي تداوم عليها، بالعدد الذي تختاره. اضغط على الذكر كلما قلته، ويبدأ العدّ من جديد كل يوم.</p>
  ${listHTML()}
  <h2 class="sec">أضف ذكرًا</h2>
  <div class="card writing"><label for="mydText">الذكر</label>
    <textarea class="field" id="mydText" data-draft="myDhikr" rows="2" placeholder="اكتب الذكر كما تقوله"></textarea>
    <label for="mydTimes">كم مرة في اليوم؟</label>
    <div class="times"><div class="chips">${CHIPS.map(chip).join('')}</div>
      <input class="field" id="mydTimes" data-draft="myDhikrTimes" type="number" min="1" max="10000" placeholder="عدد آخر"></div>
    <button type="button" class="btn wide" id="mydAdd">أضف إلى أذكاري</button></div>
  <h2 class="sec">من الأذكار الواردة</h2>
  <div class="list">${MYD_SUGG.map(suggestion).join('')}</div>`

function say(card: HTMLElement) {
  const i = Number(card.dataset.say)
  const list = myDhikr()
  const counts = storedCounts(todayKey())
  const said = (counts[i] ?? 0) + 1
  if (!list[i]) return
  if (said > list[i].c) return toast('أتممت هذا الذكر اليوم، تقبّل الله منك')
  counts[i] = said
  const kept = keep(todayKey(), counts)
  countDhikr()
  vib(10)
  if (kept && said === list[i].c) toast('أتممت الذكر، تقبّل الله منك')
  for (const [at, one] of $$('[data-say]').entries()) paintRing(one, counts[at] ?? 0, list[at].c)
  pulse(card)
  focusRing(card)
  $('#mydDone')!.textContent = summary(list, counts)
}

function keepDhikr(dhikr: Dhikr) {
  const kept = keep('myDhikr', [...myDhikr(), dhikr])
  if (kept) toast('أُضيف إلى أذكارك')
  return kept
}

function addTyped() {
  const [text, times] = [$<HTMLTextAreaElement>('#mydText')!, $<HTMLInputElement>('#mydTimes')!]
  const t = text.value.trim()
  if (!t) return toast('اكتب الذكر أولًا')
  if (!keepDhikr({ t, c: inRange(Number(times.value) || chosen) })) return
  text.value = times.value = ''
  chosen = USUAL
  redraw()
}

/** The user's adhkar, each with today's count, which is stored by its place. */
function counted() {
  const counts = storedCounts(todayKey())
  return myDhikr().map((dhikr, i) => ({ dhikr, said: counts[i] }))
}

function keepCounted(list: ReturnType<typeof counted>) {
  const adhkar = list.map(({ dhikr }) => dhikr)
  return keep('myDhikr', adhkar) && store.set(todayKey(), { ...list.map(({ said }) => said) })
}

function after() {
  const number = $<HTMLInputElement>('#mydTimes')!
  number.addEventListener('input', () => {
    for (const one of $$('[data-times]')) one.ariaPressed = 'false'
  })
  onPress('#main', {
    '[data-say]': say,
    '#mydAdd': addTyped,
    '#mydEdit': () => {
      editing = !editing
      redraw()
    },
    '[data-zero]': ({ dataset }) => {
      keep(todayKey(), { ...storedCounts(todayKey()), [dataset.zero!]: undefined })
      redraw()
    },
    '[data-drop]': ({ dataset }) => takeOut('حُذف الذكر', Number(dataset.drop), counted, keepCounted),
    '[data-times]': button => {
      chosen = Number(button.dataset.times)
      number.value = ''
      pressOnly(button)
    },
    '[data-take]': ({ dataset }) => {
      const offered = MYD_SUGG[Number(dataset.take)]
      if (myDhikr().some(({ t }) => t.normalize() === offered.t.normalize())) toast('هذا الذكر في أذكارك')
      else if (keepDhikr(offered)) redraw()
    },
  })
}

export const mydhikr: View = {
  root: 'in-dhikr in-mydhikr',
  tab: 'adhkar',
  title: () => 'أذكاري',
  moment: dayWith('myDhikr'),
  render,
  after,
}
