/** The first screen: who, when, the next prayer, and the way to everything else. */
import { citySheet } from '../prayer/cities/citysheet'
import { cdText, city, countdown, fmt, hijri, nextPrayer, PRAYERS, prayerName, T } from '../prayer/clock'
import { udhrCard } from '../prayer/excuse'
import { friCard } from '../prayer/friday'
import { preNote } from '../prayer/prenote'
import { skyArt } from '../prayer/sky'
import { whenQuran } from '../quran/model'
import { hijriDate, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { pname, udhr } from '../runtime/profile'
import type { View } from '../runtime/router'
import { $, esc } from '../runtime/text'
import { EN, hfix, LOC } from '../runtime/translation/lang'
import { dailyCard, dailyWire } from './daily'
import { discoverHTML, exploreCard } from './discover'
import { findBar } from './find'
import { momentsHTML } from './moments'
import { eveNote, nudgeNote } from './nudges'
import { readingHTML, readingWire } from './reading'
import { hwBanner } from './widget'

/** Today's times stand open under the next prayer; lasts while the app runs. */
let timesOpen = false

/** Weekday, day and month, and the Hijri date. */
export function homeDate(date: Date) {
  try {
    const part = (options: Intl.DateTimeFormatOptions, locale = LOC, day = date) =>
      new Intl.DateTimeFormat(locale, options).format(day)
    const islamic = part(
      { day: 'numeric', month: 'long', year: 'numeric' },
      LOC.replace('-u-', '-u-ca-islamic-umalqura-'),
      hijriDate(date),
    )
    return `<span>${part({ weekday: 'long' })} ${part({ day: 'numeric', month: 'long' })}</span> · <span>${hfix(islamic)}</span>`
  } catch {
    return hijri(date)
  }
}

function greeting() {
  const name = pname()
  const hello = name ? `أهلًا<span class="hn" data-ar>${EN ? ', ' : ' '}${esc(name)}</span>` : 'أهلًا بك'
  return `<div class="hello-row"><div class="grow"><p class="hello">${hello}</p>
    <p class="ref hdate" data-ar>${homeDate(now())}</p></div>
    <button type="button" class="chip citychip" id="homeCity" aria-label="غيّر المدينة">${ic(I.pin)}<span>${esc(city.n)}</span></button></div>`
}

function timesHTML() {
  const next = nextPrayer().p.k
  const cells = PRAYERS.map(p => {
    const state = p.k === next ? 'on' : T[p.k] < now() ? 'past' : ''
    return `<span class="${state}"><i>${p.n}</i><b>${fmt(T[p.k])}</b></span>`
  })
  return `<span class="mptimes" aria-hidden="${!timesOpen}">${cells.join('')}</span>`
}

function prayerCard() {
  const { p, at } = nextPrayer()
  const { white, style } = skyArt()
  const friday = p.k === 'dhuhr' && at.getDay() === 5
  const name = friday ? 'الجمعة' : prayerName(p)
  return `<div class="mprayer skyc art ${white ? 'inkw' : ''} ${timesOpen ? 'mpopen' : ''}" style="${style}" role="button" tabindex="0" data-go="prayer">
    <span class="mptop"><span>الصلاة القادمة</span><span class="pill" id="tdCount">بعد ${cdText(countdown(at))}</span></span>
    <span class="mpmain"><b class="pn">${name}</b><b class="tmb">${fmt(at)}</b></span>
    <button type="button" class="mpall" aria-expanded="${timesOpen}"><span>مواقيت اليوم كلها</span> <svg class="i mpchev" viewBox="0 0 24 24" aria-hidden="true"><path d="m6 9 6 6 6-6"/></svg></button>
    ${timesHTML()}</div>`
}

/** The line opens today's times; the rest of the card opens the prayer screen. */
function wireTimes() {
  const card = $('.mprayer')!
  const line = $('.mpall')!
  line.addEventListener('click', e => {
    e.stopPropagation()
    timesOpen = !timesOpen
    card.classList.toggle('mpopen', timesOpen)
    line.setAttribute('aria-expanded', String(timesOpen))
    $('.mptimes')!.setAttribute('aria-hidden', String(!timesOpen))
  })
  card.addEventListener('keydown', e => {
    if (e.target === card && (e.key === 'Enter' || e.key === ' ')) {
      e.preventDefault()
      card.click()
    }
  })
}

export const today: View = {
  render:
    () => `${greeting()}${findBar('ابحث في التطبيق: أذكار، أدعية، قصص، أقسام…')}${prayerCard()}${friCard()}
    ${udhr() ? udhrCard() : ''}<div class="moments">${momentsHTML(1)}</div>${readingHTML()}
    ${discoverHTML()}${exploreCard()}${hwBanner()}${dailyCard()}`,
  after() {
    wireTimes()
    whenQuran('today')
    $('#homeCity')!.addEventListener('click', () => citySheet())
    readingWire()
    dailyWire()
    preNote()
    nudgeNote()
    eveNote()
  },
}
