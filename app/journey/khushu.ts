/** Presence in the prayer: a dhikr for each week, and what else the user may take into the prayer. */
import './khushu.css'
import { KH_EN } from '../layers/en/tables/khushu'
import { FARD, nightDay } from '../prayer/clock'
import { ayahText } from '../quran/ayat'
import { qTr, SAHIH } from '../quran/meaning'
import { Q, whenQuran } from '../quran/model'
import { cheer } from '../runtime/cheer'
import { caption, onPress, row, rowButton, segment, toggle } from '../runtime/controls'
import { addDay, DAY, dayKey, now, utcDay } from '../runtime/days'
import { GN } from '../runtime/profile'
import { redraw, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber, storedRecord } from '../runtime/stored'
import { $, esc, nOf, pressOnly, vib } from '../runtime/text'
import { EN, QTR } from '../runtime/translation/lang'
import { lettersHTML, lettersOf } from '../runtime/translation/said'
import { banner, dayDots, footnote } from './figures'
import { daysFrom } from './sums'
import { type Dhikr, KH, KH_POS } from './texts/khushu'
import { khSaid } from './week'

/** The sunnah prayers in which a review can be recited. */
const SUNAN = [
  ['fajr', 'سنة الفجر'],
  ['dhuhrB', 'سنة الظهر القبلية'],
  ['dhuhrA', 'سنة الظهر البعدية'],
  ['maghrib', 'سنة المغرب'],
  ['isha', 'سنة العشاء'],
  ['witr', 'الوتر'],
] as const

/** How much was recited in a prayer: nothing, a part, all. */
const KH_ST = [
  ['', '<span role="img" aria-label="لا">—</span>'],
  ['p', 'جزئيًا'],
  ['f', 'كاملًا'],
] as const

/** The switches, each with its state for a new user. */
const SWITCHES = { khOptHifz: false, khOptRev: false, missAsk: true }
type Switch = keyof typeof SWITCHES
const isOn = (key: Switch) => !!store.get(key, SWITCHES[key])

/** Midnight of the day on which the weeks began. They begin with the first asking. */
export function khStart() {
  const kept = storedNumber('khStart')
  if (kept > 0 && kept < 8e15) return kept
  const midnight = now().setHours(0, 0, 0, 0)
  store.set('khStart', midnight)
  return midnight
}

const firstNoon = () => new Date(khStart() + DAY / 2)

/** Whole weeks since the start, by the calendar; none for a clock that was set back. */
export const khWeek = () => Math.max(0, Math.floor((utcDay(now()) - utcDay(firstNoon())) / DAY / 7))

/** The dhikr of a week. */
export const khItem = (week: number) => KH[week % KH.length]

const meaning = (dhikr: Dhikr) =>
  EN ? `<span class="enmean">${esc(KH_EN[KH.indexOf(dhikr)][0])}</span>` : ''

/** A dhikr's text with its meaning; an ayah waits for the Quran. */
function khText(dhikr: Dhikr) {
  if ('x' in dhikr) return `<p class="tx">${dhikr.x}</p>${lettersHTML(lettersOf(dhikr.x))}${meaning(dhikr)}`
  return Q ? `<p class="q">${esc(ayahText(dhikr.qs, dhikr.qa))}</p>${qTr(dhikr.qs, dhikr.qa)}` : ''
}

const virtue = (dhikr: Dhikr) => (EN ? KH_EN[KH.indexOf(dhikr)][1] : dhikr.f)

function opening() {
  if (!Q) return '<div class="card tint opening"></div>'
  const meaning =
    SAHIH &&
    `<span class="enmean" data-ar>${esc(SAHIH['23:1'])}<br>${esc(SAHIH['23:2'])} <small>(${esc(QTR[1])})</small></span>`
  return `<div class="card tint opening"><p class="q">﴿${esc(ayahText(23, 1))} \u06DD ${esc(ayahText(23, 2))}﴾</p>
    ${meaning ?? ''}<p class="ref">سورة المؤمنون · 1-2</p></div>`
}

function weekCard(week: number) {
  const dhikr = khItem(week)
  const said = khSaid()
  const [kind, label] = said[dayKey()]
    ? ['soft t-leaf', '✓ قلته اليوم في صلاتي']
    : ['', 'قلته اليوم في صلاتي']
  return `<div class="card dhikr" id="khNow">
    <header><span class="badge">${KH_POS[dhikr.p]}</span><span class="ref">الأسبوع ${week + 1}</span></header>
    ${khText(dhikr)}<p class="ref">${dhikr.r}</p>
    ${dhikr.f ? `<p class="virtue t-sun">✨<b>فضله:</b> ${virtue(dhikr)}</p>` : ''}
    ${dayDots(daysFrom(addDay(firstNoon(), week * 7), 7), day => said[day])}
    <button type="button" class="btn wide ${kind}" id="khSay">${label}</button>
    ${footnote('قُله في كل صلاة هذا الأسبوع حتى تحفظه ويصير جزءًا من صلاتك، وفي الأسبوع القادم ذكر جديد.')}</div>`
}

/** Whether the user has the past weeks unfolded: a redraw leaves them so. */
let pastOpen = false

const earlierFold = (week: number) => `<details class="fold" id="khPast" ${pastOpen ? 'open' : ''}>
  <summary>${caption('ما تعلّمته من قبل')}<small>${EN ? `${week} adhkar` : nOf(week, 'ذكر')}</small></summary>
  <div>${pastOpen ? earlier(week) : ''}</div></details>`

/** One for each past week, so they are drawn only when the fold opens. */
function earlier(weeks: number) {
  const entry = (dhikr: Dhikr) =>
    `<div class="dhikr"><span class="badge">${KH_POS[dhikr.p]}</span>${khText(dhikr)}<p class="ref">${dhikr.r}</p></div>`
  return Array.from({ length: weeks }, (_, i) => entry(khItem(weeks - 1 - i))).join('')
}

/** A row for each prayer, with today's state from the record of this name; a witr after midnight is the evening's. */
function khRows(prayers: readonly (readonly [key: string, name: string])[], record: string) {
  const states = storedRecord(`${record}:${nightDay()}`)
  const choice = (key: string, name: string) =>
    segment('state', states[key] ?? '', KH_ST, {
      'data-record': record,
      'data-prayer': key,
      'aria-label': name,
    })
  return prayers
    .map(([key, name]) => row({ title: name, end: choice(key, name) }, { class: 'recited' }))
    .join('')
}

const option = (key: Switch, title: string, line: string, label: string, whenOn = () => '') =>
  `<div class="list">${row({ title, line, end: toggle(label, isOn(key), { 'data-switch': key }) })}${isOn(key) ? whenOn() : ''}</div>`

const options = () =>
  [
    option(
      'khOptHifz',
      'أقرأ حفظي الجديد في الفروض الخمسة',
      'يثبت الحفظ حين تقرؤه في صلاتك',
      'الحفظ في الفروض',
      () =>
        khRows(
          FARD.map(({ k, n }) => [k, n]),
          'khHifz',
        ),
    ),
    option(
      'khOptRev',
      'أقرأ مراجعتي في السنن والرواتب',
      'تراجع ما حفظته في صلاة النافلة',
      'المراجعة في السنن',
      () => khRows(SUNAN, 'khRev') + goBtn('review', '<span class="link">افتح مراجعة الحفظ ‹</span>', 'row'),
    ),
    option(
      'missAsk',
      'اسألني عن الصلاة التي لم أعلّم عليها',
      'إشعار بعد خروج وقتها: هل صلّيتها؟ وما فاتك يُعلَّم بالأحمر',
      'سؤال عن الصلاة الفائتة',
    ),
  ].join('')

function say() {
  const said = khSaid()
  if (said[dayKey()] || !keep('khSaid', { ...said, [dayKey()]: 1 })) return
  const worth = virtue(khItem(khWeek()))
  redraw('khushu')
  cheer({
    title: GN('بارك الله في صلاتك', 'بارك الله في صلاتكِ'),
    body: worth ? `<b>فضل هذا الذكر</b><br>${worth}` : 'ذكر يزيد صلاتك خشوعًا، فثبّته معك هذا الأسبوع.',
    small: 'سُجّل لك في جدول المحاسبة 🌟',
  })
}

function flip(key: Switch) {
  keep(key, !isOn(key))
  redraw('khushu')
}

function recite(button: HTMLElement) {
  const { record, prayer } = button.parentElement!.dataset
  const { state } = button.dataset
  const key = `${record}:${nightDay()}`
  if (!keep(key, { ...storedRecord(key), [prayer!]: state })) return
  vib(10)
  pressOnly(button)
  if (state === 'f') toast(GN('ما شاء الله، تقبّل الله منك', 'ما شاء الله، تقبّل الله منكِ'))
}

export const khushu: View = {
  root: 'in-figures in-khushu',
  title: () => 'الخشوع في الصلاة',
  moment: () => dayKey() + nightDay(),
  render() {
    const week = khWeek()
    const table = rowButton(
      { icon: 'calendar', title: 'جدول المحاسبة الأسبوعي', line: 'صلواتك وأذكارك وإنجازاتك في 7 أيام' },
      { 'data-go': 'muhasaba' },
    )
    return `${banner('khushu-hero')}${opening()}
      <h2 class="sec">ذكر هذا الأسبوع</h2>${weekCard(week)}${week ? earlierFold(week) : ''}
      <h2 class="sec">اختيارات تزيد خشوعك</h2>${options()}<div class="list">${table}</div>`
  },
  after() {
    whenQuran('khushu')
    $<HTMLDetailsElement>('#khPast')?.addEventListener('toggle', ({ currentTarget }) => {
      pastOpen = (currentTarget as HTMLDetailsElement).open
      $('#khPast > div')!.innerHTML ||= earlier(khWeek())
    })
    onPress('#main', {
      '#khSay': say,
      '[data-switch]': ({ dataset }) => flip(dataset.switch as Switch),
      '[data-state]': recite,
    })
  },
}
