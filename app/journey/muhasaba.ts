/** The user's own reckoning: this week day by day, today's habits, and the reports of the weeks before. */
import './muhasaba.css'
import { pls } from '../memorisation/plans'
import { hp } from '../memorisation/single'
import { cityDay, FARD, type Prayer, prayed, T } from '../prayer/clock'
import { gfmt } from '../prayer/hijri'
import { missed, qadaAdd } from '../prayer/missed'
import { FORGOT } from '../prayer/sayings'
import { ART2 } from '../runtime/art'
import { cardHead, type Markup, onPress, progressBar, row, sheetHead } from '../runtime/controls'
import { addDay, noonOf, now } from '../runtime/days'
import { GN } from '../runtime/profile'
import { redraw, type View } from '../runtime/router'
import { keep, openSheet, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedRecord } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { TT } from '../runtime/translation/lang'
import { banner, footnote, weekday } from './figures'
import {
  type DayStats,
  HABITS,
  habits,
  habitsTicked,
  type Report,
  saveReports,
  weekDays,
  weekPhrase,
  weekReport,
  weekStart,
} from './week'

type Line = [name: string, cell: (day: DayStats) => Markup]

/** The letter of a prayer that was made up (data-ar: the dictionary knows it as a point of the compass). */
const MADE_UP = `<i class="late t-sun" data-ar>${TT({ ar: 'ق', en: 'M', fr: 'R', id: 'Q', tr: 'K', ur: 'ق', bn: 'কা' })}</i>`

function prayerCell({ k, n }: Prayer, day: string) {
  const lost = missed(day)[k]
  if (prayed(day)[k]) return lost ? MADE_UP : '<i class="done t-leaf">✓</i>'
  if (lost)
    return `<button type="button" class="lost t-danger" data-day="${day}" data-owed="${k}" aria-label="فاتتك ${n}">✗</button>`
  const toCome = day > cityDay() || (day === cityDay() && now() < T[k])
  return toCome ? '' : '<i>·</i>'
}

const shown = (value: number, text: Markup = String(value)) =>
  value ? `<i class="done t-leaf">${text}</i>` : ''

/** In how many prayers of a day the user recited, partly or fully. */
const recitedIn = (record: string) =>
  Object.values(storedRecord(record)).filter(state => state === 'p' || state === 'f').length

function lines(memorising: boolean) {
  const all = FARD.map((p): Line => [p.n, ({ day }) => prayerCell(p, day)])
  all.push(['الأذكار', ({ dz }) => shown(dz, dz > 1 ? `✓${dz}` : '✓')])
  if (memorising)
    all.push(
      ['آيات جديدة', ({ ayat }) => shown(ayat)],
      ['المراجعة', ({ rv }) => shown(rv, '✓')],
      ['التثبيت', ({ th }) => shown(th, '✓')],
    )
  if (store.get('khOptHifz', false))
    all.push(['الحفظ في الفروض', ({ day }) => shown(recitedIn(`khHifz:${day}`))])
  if (store.get('khOptRev', false))
    all.push(['المراجعة في السنن', ({ day }) => shown(recitedIn(`khRev:${day}`))])
  all.push(['محاسبة النفس', ({ hb }) => shown(hb, `${hb}<small>/${HABITS.length}</small>`)])
  return all
}

const fact = (sign: string, text: string) => `<li>${sign && `<i aria-hidden="true">${sign}</i> `}${text}</li>`

function weekTableHTML() {
  const days = weekDays(weekStart())
  const week = weekReport(weekStart(), days)
  const { best, pr, due, dz, ayat, rv } = week
  const memorising = !!hp() || pls().length > 0
  const crown = (day: string) => (day === best ? 'class="best"' : '')
  const head = ({ day }: DayStats) =>
    `<th scope="col" ${crown(day)} ${day === cityDay() ? 'aria-current="date"' : ''} data-ar>${weekday(day)}</th>`
  const line = ([name, cell]: Line) =>
    `<tr><th scope="row">${name}</th>${days.map(one => `<td ${crown(one.day)}>${cell(one)}</td>`).join('')}</tr>`
  return `<div class="card weektable">${cardHead('جدول هذا الأسبوع', 'من السبت إلى الجمعة')}
    <table><thead><tr><td></td>${days.map(head).join('')}</tr></thead><tbody>${lines(memorising).map(line).join('')}</tbody></table>
    <ul class="legend"><li><i class="done t-leaf">✓</i>أنجزت</li><li>${MADE_UP}<span>قضيتها</span></li>
      <li><i class="lost t-danger">✗</i>فاتتك، اضغط حين تقضيها</li><li><i class="best"></i>أفضل يوم 👑</li></ul>
    <ul class="facts">${due ? fact('🕌', `${pr} من ${due} صلاة`) : ''}${fact('📿', `الأذكار ${dz} أيام`)}
      ${memorising ? fact('📖', `حفظت ${ayat} آية`) + fact('🔁', `راجعت ${rv} أيام`) : ''}</ul>
    <p class="phrase">${weekPhrase(week)}</p></div>`
}

function habitsHTML() {
  const day = cityDay()
  const ticks = habits(day)
  const count = habitsTicked(day)
  const habit = (title: string, i: number) =>
    row({
      title,
      end: `<button type="button" class="check" data-habit="${i}" aria-pressed="${!!ticks[i]}" aria-label="${title}">✓</button>`,
    })
  return `<div class="list habits t-leaf"><header>${cardHead(
    'اليوم',
    `<span data-ar>${weekday(day, 'long')}</span> · <span>${count} من ${HABITS.length}</span>`,
  )}
    ${progressBar(count, HABITS.length)}</header>${HABITS.map(habit).join('')}</div>
    ${footnote('هذا بينك وبين الله، ولا يراه أحد غيرك.')}`
}

function reportCard(report: Report, top: boolean) {
  const { start, pct, pr, due, miss, dz, ayat, rv, th, best } = report
  const facts = [
    due > 0 && fact('🕌', `${pr}/${due}`),
    miss > 0 && fact('', `فاتتك ${miss}`),
    fact('📿', nOf(dz, 'يوم')),
    ayat > 0 && fact('📖', `${ayat} آية`),
    rv > 0 && fact('🔁', `${rv}`),
    th > 0 && fact('💪', `${th}`),
    best && fact('', `<span>أفضل يوم:</span> <span data-ar>${weekday(best, 'long')}</span>`),
  ]
  return `<div class="card report ${top ? 'tint t-bronze' : ''}">
    ${top ? `<img class="medal" src="${ART2('best-week')}" alt="">` : ''}
    <header><b data-ar><span>${gfmt(noonOf(start))} –</span> <span>${gfmt(addDay(noonOf(start), 6))}</span></b>
      <span class="badge">${top ? '🏆 أفضل أسبوع' : `${pct}%`}</span></header>
    ${progressBar(pct, 100)}<ul class="facts">${facts.filter(Boolean).join('')}</ul><p class="phrase">${weekPhrase(report)}</p></div>`
}

function reportsHTML() {
  const reports = saveReports()
  const top = reports.find(({ pct }) => reports.every(other => other.pct <= pct))
  const body = top
    ? banner('week-report') + reports.map(report => reportCard(report, report === top)).join('')
    : '<p class="sub">في نهاية كل أسبوع يُحفظ هنا تقرير كامل عن صلواتك وأذكارك وحفظك.</p>'
  return `<h2 class="sec">تقاريري الأسبوعية</h2>${body}`
}

function tick(habit: string) {
  const ticks = habits(cityDay())
  keep(`habits:${cityDay()}`, { ...ticks, [habit]: !ticks[habit] })
  redraw('muhasaba')
}

function makeUpSheet(day: string, { k, n }: Prayer) {
  openSheet(`${sheetHead(`هل قضيت صلاة ${n}؟`, '')}<p class="ref">${FORGOT}</p>
    <div class="two"><button type="button" class="btn" id="madeUp">نعم، قضيتها</button>
    <button type="button" class="btn soft" data-close>ليس بعد</button></div>`)
  onPress('#sheet', {
    '#madeUp': () => {
      if (!keep(`prayed:${day}`, { ...prayed(day), [k]: true })) return
      qadaAdd(k, -1)
      toast(GN('تقبّل الله قضاءك', 'تقبّل الله قضاءكِ'))
      redraw('muhasaba')
    },
  })
}

export const muhasaba: View = {
  root: 'in-figures in-muhasaba',
  title: () => 'محاسبة النفس',
  moment: () => `${cityDay()} ${+T.fajr}`,
  render: () => banner('muhasaba-hero') + weekTableHTML() + habitsHTML() + reportsHTML(),
  after: () =>
    onPress('#main', {
      '[data-habit]': ({ dataset }) => tick(dataset.habit!),
      '[data-owed]': ({ dataset }) => makeUpSheet(dataset.day!, FARD.find(p => p.k === dataset.owed)!),
    }),
}
