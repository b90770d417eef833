/** The small window: what the main process tells, drawn again every second where it changed. */
import type { MiniState, Status } from '../../bridge/messages'
import { oncePerKey } from '../runtime/controls'
import { addDay, dayKey, noonOf } from '../runtime/days'
import { keepFocus } from '../runtime/focus'
import { ic } from '../runtime/icons'
import * as presses from '../runtime/presses'
import { $, esc } from '../runtime/text'
import { gregorian, hijri, ramadan, weekday } from './calendar'
import { clauses, clockText, countdown, DHIKR, HOUR, MINUTE, nextOf, prevOf } from './next'
import { showPlayer, startPlayer } from './player'
import { changeOf, modes, settingsPanel, showSettings } from './settings'
import { dropUnread } from './unread'

const RING = 276.5

const WEEK: [string, string][] = [
  ['fajr', 'الفجر'],
  ['dhuhr', 'الظهر'],
  ['asr', 'العصر'],
  ['maghrib', 'المغرب'],
  ['isha', 'العشاء'],
]

const SAID: Record<Status, string> = {
  done: 'صليت',
  pause: 'وقفة بلا تأكيد',
  due: 'وقفة بلا تأكيد',
  later: 'أجّلتها',
  skip: 'تخطّيت الوقفة',
}

const DOORS: [string, string, string][] = [
  ['mushaf', 'المصحف', 'quran'],
  ['adhkar', 'الأذكار', 'dua'],
  ['radio', 'الإذاعة', 'radio'],
  ['tasbih', 'السبحة', 'tasbih'],
  ['qibla', 'القبلة', 'compass'],
  ['prayer', 'المواقيت', 'clock'],
]

const desk = window.desk!
let state: MiniState | undefined
let count = 0
let countDay = dayKey()
let phrase = Math.floor(Date.now() / HOUR) % DHIKR.length

const drawn = new Map<string, string>()

/** Touches the page only where something changed. An empty part is not shown. */
function put(id: string, markup: string) {
  if (drawn.get(id) === markup) return
  drawn.set(id, markup)
  const part = $(`#${id}`)!
  const refocus = keepFocus(part)
  part.innerHTML = markup
  refocus()
  part.hidden = !markup
}

const icon = (name: string) => ic(`@${name}`)
const isToday = (at: number) => dayKey(new Date(at)) === dayKey()

/** Today as the user counts the Hijri calendar. */
const hijriDay = ({ sched }: MiniState) => addDay(new Date(), sched?.hijriAdj ?? 0)

const dates = (state: MiniState, city = state.sched?.city) => `
  <div><b>${hijri(hijriDay(state))}</b><small>${gregorian(new Date())}${city ? ` · ${esc(city)}` : ''}</small></div>
  <button type="button" class="round" data-go="" title="افتح التطبيق كاملًا" aria-label="افتح التطبيق كاملًا">${icon('open')}</button>
  <button type="button" class="round" data-panel="open" title="الإعدادات" aria-label="الإعدادات">${icon('gear')}</button>`

function nextCard({ sched }: MiniState, now: number) {
  const next = nextOf(sched?.list, now)
  const prev = prevOf(sched?.list, now)
  const span = next && prev ? next.at - prev.at : 6 * HOUR
  const filled = next ? Math.min(1, Math.max(0, 1 - (next.at - now) / span)) : 0
  showSky(next?.k)
  const words = next
    ? `<small>الصلاة القادمة</small><b>${esc(next.n)}</b><span>${isToday(next.at) ? '' : 'غدًا '}${clockText(next.at)}</span>`
    : '<button type="button" data-go=""><b>افتح التطبيق</b><span>لحساب مواقيت مدينتك</span></button>'
  return `<div class="ring">
      <svg viewBox="0 0 100 100" aria-hidden="true"><circle cx="50" cy="50" r="44"/><circle class="arc" cx="50" cy="50" r="44" style="stroke-dashoffset:${(RING * (1 - filled)).toFixed(1)}"/></svg>
      <b>${next ? countdown(next.at - now) : '--:--'}</b><small>متبقٍّ</small>
    </div>
    <div class="words">${words}</div>`
}

let sky: string | undefined

function showSky(key: string | undefined) {
  if (sky === key) return
  sky = key
  const picture = new Image()
  picture.onload = () => {
    if (sky !== key) return
    $('#sky')!.style.backgroundImage = `url("${picture.src}")`
    $('#sky')!.className = 'on'
  }
  $('#sky')!.className = ''
  if (key) picture.src = `bg/${key}.jpg`
}

const updateCard = ({ update }: MiniState) =>
  update
    ? `<span>نسخة جديدة ${esc(update.v)} متاحة</span><button type="button" data-ask="mini:update">نزّلها</button>`
    : ''

function waitingCard({ thread }: MiniState, now: number) {
  if (!thread) return ''
  const minutes = Math.floor((now - thread.start) / MINUTE)
  return `<span>لم تصلِّ ${esc(thread.n)} بعد${minutes > 0 ? ` · منذ ${minutes} د` : ''}</span>
    <button type="button" data-ask="mini:prayed">صليت</button>`
}

/** The six times of the first day that the page reported. */
function times({ sched }: MiniState, now: number) {
  const next = nextOf(sched?.list, now)
  return (sched?.list ?? [])
    .filter((p, _, [first]) => p.day === first.day)
    .map(p => {
      const look = p === next ? 'now' : p.at <= now ? 'past' : ''
      return `<div class="${look}"><small>${esc(p.n)}</small><b>${clockText(p.at).replace(/\s*[صم]$/, '')}</b></div>`
    })
    .join('')
}

const dhikrCard = () => `
  <h2>ذكر${count ? '<small>اليوم</small>' : ''}</h2>
  <p>${clauses(DHIKR[phrase])}</p>
  <div class="count"><button type="button" data-dhikr="zero">صفر</button><button type="button" data-dhikr="one" aria-label="المس للعدّ: ${count}"><b>${count}</b></button><button type="button" data-dhikr="other">ذكر آخر</button></div>`

function weekCard({ log, sched }: MiniState) {
  const today = noonOf(sched?.list[0]?.day ?? dayKey())
  const days = [-6, -5, -4, -3, -2, -1, 0].map(n => addDay(today, n))
  const statusOf = (day: Date, k: string) => (log[dayKey(day)] as Record<string, Status> | undefined)?.[k]
  const all = days.flatMap(day => WEEK.map(([k]) => statusOf(day, k))).filter(Boolean)
  const done = all.filter(status => status === 'done').length
  const head = days.map((day, i) => (i === 6 ? '<th class="today">اليوم' : `<th>${weekday(day)}`)).join('')
  const dot = (status?: Status) =>
    status && SAID[status]
      ? `<i class="${status}" role="img" aria-label="${SAID[status]}"></i>`
      : '<i class=""></i>'
  const row = ([k, name]: [string, string]) =>
    `<tr><th>${name}${days.map(day => `<td>${dot(statusOf(day, k))}`).join('')}`
  const rest = (['later', 'skip'] as const).filter(status => all.includes(status))
  return `<h2 tabindex="-1">صلواتك هذا الأسبوع${all.length ? `<small>${done} من ${all.length}</small>` : ''}</h2>
    <table><tr><td>${head}${WEEK.map(row).join('')}</table>
    <p class="legend"><i class="done"></i>صليت<i class="pause"></i>وقفة بلا تأكيد${rest.map(status => `<i class="${status}"></i>${SAID[status]}`).join('')}</p>`
}

const doors = DOORS.map(
  ([view, name, picture]) =>
    `<button type="button" data-go="${view}">${icon(picture)}<span>${name}</span></button>`,
).join('')

let ramadanDay = ''
let ramadanLine = ''

function footLine(state: MiniState) {
  const today = hijriDay(state)
  if (ramadanDay !== dayKey(today)) {
    ramadanDay = dayKey(today)
    ramadanLine = ramadan(today)
  }
  return [ramadanLine, state.snooze ? '<b>التنبيهات متوقفة ساعة</b>' : ''].filter(Boolean).join(' · ')
}

function paint() {
  if (!state) return
  const now = Date.now()
  if (countDay !== dayKey()) {
    countDay = dayKey()
    count = 0
  }
  put('dates', dates(state))
  put('next', nextCard(state, now))
  put('update', updateCard(state))
  put('waiting', waitingCard(state, now))
  put('times', times(state, now))
  put('dhikr', state.thread ? '' : dhikrCard())
  put('week', weekCard(state))
  put('doors', doors)
  put('line', footLine(state))
}

function take(fresh: MiniState) {
  state = fresh
  put('modes', modes())
  put('settings', settingsPanel(fresh))
  showSettings(fresh)
  count = Math.max(count, fresh.tasbih)
  paint()
}

const loadPlayer = async () => {
  const answer = await desk.invoke('mini:media', 'state')
  if (answer !== true) showPlayer(answer.media, answer.lists)
}

function keepCount(value: number) {
  count = value
  void desk.invoke('mini:count', count)
  paint()
}

function panel(open: boolean) {
  const aside = $('#settings')!
  aside.classList.toggle('open', open)
  aside.inert = !open
  $('main')!.inert = open
  $(`[data-panel=${open ? 'close' : 'open'}]`)?.focus({ preventScroll: true })
}

document.addEventListener('click', async event => {
  const target = event.target as Element
  const button = target.closest('button')
  const data = button?.dataset
  if (data?.go !== undefined) void desk.invoke('mini:go', data.go)
  else if (data?.panel) panel(data.panel === 'open')
  else if (data?.set) take(await desk.invoke('mini:set', changeOf(button!)))
  else if (data?.ask === 'mini:prayed') {
    take(await desk.invoke('mini:prayed'))
    // the pressed button is gone; the week shows what it did
    $('#week h2')!.focus({ preventScroll: true })
  } else if (data?.ask === 'mini:update' || data?.ask === 'mini:quit') void desk.invoke(data.ask)
  else if (data?.dhikr === 'zero') keepCount(0)
  else if (data?.dhikr === 'other') {
    phrase = (phrase + 1) % DHIKR.length
    paint()
  } else if (target.closest('#dhikr')) keepCount(count + 1)
})

document.addEventListener('keydown', event => {
  if (event.key === 'Escape') void desk.invoke('mini:hide')
})

// the window comes over the strip, on which the second press of a double click is still to fall
dropUnread()
presses.start()
oncePerKey()
desk.on('mini:refresh', fresh => {
  take(fresh)
  void loadPlayer()
})
desk.on('mini:media', media => showPlayer(media))
startPlayer()
void desk.invoke('mini:state').then(take)
void loadPlayer()
setInterval(() => {
  if (!document.hidden) paint()
}, 1000)
