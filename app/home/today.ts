/** The first screen: who, when, the next prayer, and the way to everything else. */

import { recordGoodDay } from '../journey/goals'
import { mkHomeCard, wirePortion } from '../journey/portion'
import { onPlayback } from '../listening/players'
import { askCity } from '../prayer/cities/ask'
import { cityName } from '../prayer/cities/geo'
import {
  cdText,
  city,
  cityDay,
  cityMoment,
  countdown,
  doubtful,
  fmt,
  hijri,
  listed,
  nameOn,
  nextPrayer,
  otherClock,
  PRAYERS,
  prayerName,
} from '../prayer/clock'
import { udhrCard } from '../prayer/excuse'
import { friCard } from '../prayer/friday'
import { preNote } from '../prayer/prenote'
import { skyArt } from '../prayer/sky'
import { mkToday } from '../quran/khatma'
import { whenQuran } from '../quran/model'
import { dayIdx, dayKey, hijriDate, noonOf, now, utcDay } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { pname, udhr } from '../runtime/profile'
import { followMoment, unasked, type View } from '../runtime/router'
import { goAttr } from '../runtime/sections'
import { $, esc } from '../runtime/text'
import { onTheme } from '../runtime/theme'
import { dated, EN, hfix, LOC, RTL } from '../runtime/translation/lang'
import { dailyCard, dailyWire } from './daily'
import { discoverHTML, exploreCard, hwBanner } from './discover'
import { dmComing } from './message'
import { momentsHTML } from './moments'
import { eveNote, nudgeNote } from './nudges'
import { findBar } from './pins'
import { hListenPaint, readingHTML, readingWire } from './reading'

/** Today's times stand open under the next prayer; lasts while the app runs. */
let mpOpen = false

const DATE_PARTS: Intl.DateTimeFormatOptions[] = [
  { weekday: 'long' },
  { day: 'numeric', month: 'long' },
  { calendar: 'islamic-umalqura', day: 'numeric', month: 'long', year: 'numeric' },
]
/** Kept, since they are slow to make; in UTC, since the device's zone may change. */
let formats: Intl.DateTimeFormat[] | undefined

function homeDate(date: Date) {
  try {
    formats ??= DATE_PARTS.map(part => new Intl.DateTimeFormat(LOC, { ...part, timeZone: 'UTC' }))
    const [weekday, day, islamic] = [date, date, hijriDate(date)].map((one, i) =>
      formats![i].format(utcDay(one)),
    )
    return `<span>${dated(`${weekday} ${day}`)}</span>&nbsp;· <span>${dated(hfix(islamic))}</span>`
  } catch {
    return hijri(date)
  }
}

function greeting() {
  const name = pname()
  const hello = name
    ? `أهلًا<span class="hn" data-ar dir="${RTL ? 'rtl' : 'ltr'}">${EN ? (RTL ? '، ' : ', ') : ' '}<bdi>${esc(name)}</bdi></span>`
    : 'أهلًا بك'
  return `<div class="hello-row"><p class="hello">${hello}</p><p class="ref hdate" data-ar>${homeDate(noonOf(cityDay()))}</p>
    <button type="button" class="chip citychip" id="homeCity" title="غيّر المدينة">${ic(I.pin)}<span>${esc(cityName(city))}${doubtful() ? '<small>اختر مدينتك</small>' : ''}</span></button></div>`
}

function mpTimesHTML() {
  const next = nextPrayer().p.k
  const cells = PRAYERS.map(p => {
    const { at, day } = listed(p)
    const state = p.k === next ? 'on' : at < now() ? 'past' : ''
    return `<span class="${state}"><i>${nameOn(p, day)}</i><b>${fmt(at)}</b></span>`
  })
  return `<div class="mptimes" aria-hidden="${!mpOpen}">${cells.join('')}</div>`
}

/** What is to be known of the time that the card shows. */
function clockNote() {
  if (doubtful()) return '<small class="mpclock">لا أذان حتى تختار مدينتك</small>'
  return otherClock() ? '<small class="mpclock">بتوقيت المدينة</small>' : ''
}

function prayerCard() {
  const { p, at, day } = nextPrayer()
  const { white, style } = skyArt()
  const left = doubtful() ? '' : `<span class="pill" id="tdCount">بعد ${cdText(countdown(at))}</span>`
  const next = doubtful()
    ? '<b class="pn">اختر مدينتك</b>'
    : `<b class="pn">${prayerName(p, day)}</b><b class="tmb">${fmt(at)}</b>`
  return `<div class="mprayer ${white ? 'inkw' : ''} ${mpOpen ? 'mpopen' : ''}" style="${style}" ${goAttr('prayer')}>
    <div class="mptop"><span id="tdNext">الصلاة القادمة</span>${left}</div>
    <button type="button" class="mpnext" aria-labelledby="tdNext tdPrayer">
      <span class="mpmain" id="tdPrayer">${next}${clockNote()}</span></button>
    <button type="button" class="mpall" aria-expanded="${mpOpen}"><span>مواقيت اليوم كلها</span>${ic('<path d="m6 9 6 6 6-6"/>')}</button>
    ${mpTimesHTML()}</div>`
}

/** The line opens today's times; the rest of the card opens the prayer screen, but its question is answered at once. */
function wireTimes() {
  if (doubtful())
    $('.mpnext')!.addEventListener('click', e => {
      e.stopPropagation()
      void askCity()
    })
  const [card, line, times] = [$('.mprayer')!, $('.mpall')!, $('.mptimes')!]
  line.addEventListener('click', e => {
    e.stopPropagation()
    mpOpen = !mpOpen
    card.classList.toggle('mpopen', mpOpen)
    line.setAttribute('aria-expanded', String(mpOpen))
    times.setAttribute('aria-hidden', String(!mpOpen))
  })
}

/** All on the screen that the passing of time changes, but the countdown. */
const moment = () =>
  [
    dayKey(),
    cityDay(),
    dayIdx(2),
    +nextPrayer().at,
    cityMoment(),
    skyArt().style,
    friCard(),
    momentsHTML(1),
    mkToday()?.k,
  ].join()

/** Whether the clock draws while nobody looks: a note that comes once a day would pass unseen. */
const unseen = () => unasked && (!document.hasFocus() || document.body.classList.contains('reading'))

export const today: View = {
  moment,
  render() {
    return [
      greeting(),
      findBar('ابحث في التطبيق: أذكار، أدعية، قصص، أقسام…'),
      prayerCard(),
      friCard(),
      udhr() ? udhrCard() : '',
      `<div class="moments">${momentsHTML(1)}${mkHomeCard()}</div>`,
      readingHTML(),
      discoverHTML(),
      exploreCard(),
      hwBanner(),
      dailyCard(),
    ].join('')
  },
  after() {
    wireTimes()
    whenQuran('today')
    $('#homeCity')!.addEventListener('click', () => askCity())
    readingWire()
    dailyWire()
    wirePortion()
    recordGoodDay()
    if (unseen() || dmComing()) return
    preNote()
    nudgeNote()
    eveNote()
  },
}

export function start() {
  onTheme(followMoment)
  onPlayback.push(hListenPaint)
}
