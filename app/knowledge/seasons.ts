/** Ramadan's page, and the recommended fasts. */
import './seasons.css'
import { cityName } from '../prayer/cities/geo'
import { city, cityDay, cityMoment, doubtful, fmt } from '../prayer/clock'
import { findHijri, gfmt } from '../prayer/hijri'
import { timesFor } from '../prayer/times'
import { mkDaily, mkGet, mkPut } from '../quran/khatma'
import { onPress, rowButton } from '../runtime/controls'
import { BY_CORRECTION, dayKey, hijriAdj, hijriParts } from '../runtime/days'
import { toastUndo } from '../runtime/question'
import type { View } from '../runtime/router'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { esc, nOf } from '../runtime/text'
import { EN, LOC } from '../runtime/translation/lang'
import { duaHTML, fold, noteHTML, proofHTML } from './lessons'
import { MOST_DAILY, ramadanMonth, ramadanPlan } from './ramadan'
import { FASTING, FASTS, type Fast, FITR, RAMADAN_DUAS, RAMADAN_FAST, ZAKAT_FITR } from './texts/seasons'

const fastingHTML = () => fold(FASTING, RAMADAN_FAST.how + proofHTML(RAMADAN_FAST.hadith))

function planHTML() {
  const { running, days, pages, daily, eachPrayer } = ramadanPlan()
  const due = EN ? `بقي ${days} يومًا و${pages} صفحة` : `بقي ${nOf(days, 'يوم')} و${nOf(pages, 'صفحة')}`
  const left = pages ? due : 'ما شاء الله، ختمت القرآن الكريم 🤍'
  return `<div class="card plan">
    <div class="grow"><h3>خطة ختم القرآن في رمضان</h3><p class="ref">${running ? left : 'ختمة كاملة في 30 يومًا'}</p></div>
    <div class="two"><p><b>${daily}</b><small>صفحة في اليوم</small></p>
      <p><b>${eachPrayer}</b><small>صفحات بعد كل صلاة</small></p></div>
    <button type="button" class="btn soft" id="ramPlan" value="${daily}" ${daily && daily <= MOST_DAILY ? '' : 'disabled'}>اجعلها وردي اليومي</button></div>`
}

function takePlan(button: HTMLElement) {
  const pages = Number((button as HTMLButtonElement).value)
  const before = store.get<unknown>('wirdPages', undefined)
  const { p } = mkGet()
  const amount = keep('wirdPages', pages) && mkDaily(pages)
  if (!amount) return
  const undo = () => {
    store.set('wirdPages', before)
    mkPut({ ...mkGet(), p })
  }
  toastUndo(`صار وردك اليومي: ${amount}`, p ? undo : undefined)
}

function headHTML({ start, left, running }: NonNullable<ReturnType<typeof ramadanMonth>>) {
  const coming = EN ? `بقي ${left} يومًا على رمضان` : `بقي ${nOf(left, 'يوم')} على رمضان`
  const greeting = running ? 'رمضان كريم 🌙' : 'عيد الفطر مبارك 🌙'
  const starts = hijriAdj()
    ? `يبدأ ${gfmt(start)} (وفق تعديلك للتاريخ الهجري، وقد تغيّر الرؤية الموعد يومًا)`
    : `يبدأ ${gfmt(start)} (وفق تقويم أم القرى، وقد تغيّر الرؤية الموعد يومًا)`
  return `<div class="month"><p><span>رمضان ${hijriParts(start).y} هـ · ${esc(cityName(city))}</span>${doubtful() ? ' · <span>اختر مدينتك</span>' : ''}</p>
    <h2>${left > 0 ? coming : greeting}</h2>
    <p>${starts}</p></div>`
}

function timetableHTML(days: Date[]) {
  const short = new Intl.DateTimeFormat(LOC, { day: 'numeric', month: 'short' })
  const rows = days.map((date, i) => {
    const { fajr, maghrib } = timesFor(date)
    return `<tr ${dayKey(date) === cityDay() ? 'aria-current="date"' : ''}>
      <td>${i + 1}</td><td>${short.format(date)}</td><td>${fmt(fajr)}</td><td>${fmt(maghrib)}</td></tr>`
  })
  // in the other languages the one word would read "today"
  return `<div class="list"><table>
    <thead><tr><th>${EN ? 'يوم الشهر' : 'اليوم'}</th><th>التاريخ</th><th>الفجر (الإمساك)</th><th>المغرب (الإفطار)</th></tr></thead>
    <tbody>${rows.join('')}</tbody></table></div>`
}

export const ramadan: View = {
  root: 'in-lessons in-seasons',
  title: () => 'رمضان',
  moment: () => cityDay() + cityMoment(),
  render() {
    const month = ramadanMonth()
    if (!month) return planHTML() + noteHTML('تعذّر حساب مواعيد رمضان.')
    const khatma = { icon: 'book', title: 'ختمة رمضان', line: '20 صفحة في اليوم وتختم في 30 يومًا' } as const
    return `${planHTML()}${headHTML(month)}${timetableHTML(month.days)}${fastingHTML()}${fold(FITR, `<p>${ZAKAT_FITR}</p>`)}
      <h2 class="sec">أدعية رمضان</h2>${RAMADAN_DUAS.map(duaHTML).join('')}
      <div class="list">${rowButton(khatma, { 'data-go': 'wird' })}</div>`
  },
  after: () => onPress('#main', { '#ramPlan': takePlan }),
}

/** What stands beside a day that hangs on the user's own correction of the calendar. */
const corrected = () => (hijriAdj() ? ` · <span>${BY_CORRECTION}</span>` : '')

function fastHTML([name, timing, evidence, hijri]: Fast) {
  const date = hijri && findHijri(...hijri)
  return `<div class="card topic fast"><h3>${name}</h3>
    <span class="ref"><span>${timing}</span>${date ? ` · <span>${gfmt(date)}</span>${corrected()}` : ''}</span>${proofHTML(evidence)}</div>`
}

export const fasting: View = {
  root: 'in-lessons in-seasons',
  title: () => 'الصيام المسنون',
  moment: dayKey,
  render: () => fastingHTML() + FASTS.map(fastHTML).join(''),
}
