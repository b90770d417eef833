/** The page that shows the phone's widget, drawn live. */
import './widget.css'
import { cityName } from '../prayer/cities/geo'
import {
  cdText,
  city,
  cityDay,
  cityMoment,
  countdown,
  FARD,
  fmt,
  hijri,
  nextPrayer,
  PRAYERS,
  type Prayer,
  prayerName,
  T,
} from '../prayer/clock'
import type { Times } from '../prayer/times'
import { ART2 } from '../runtime/art'
import { noonOf, now } from '../runtime/days'
import { JOINS } from '../runtime/lettering'
import { cur, type View } from '../runtime/router'
import { $, $$, esc, within } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { wGuide } from './widget-guide'

type Next = ReturnType<typeof nextPrayer>

/** Kashidas after the last letter that can carry them, the first and last letter left alone. */
function wKash(name: string, kashidas: number) {
  const letters = [...name]
  const at = letters.findLastIndex((letter, i) => i > 0 && i < letters.length - 1 && JOINS.includes(letter))
  if (at < 0) return name
  return letters.slice(0, at + 1).join('') + 'ـ'.repeat(kashidas) + letters.slice(at + 1).join('')
}

function wName(p: Prayer, kashidas: number) {
  return EN || p.k === 'maghrib' ? prayerName(p) : wKash(p.n, kashidas)
}

/** The sky of the widget, by the next prayer. */
function wSky({ p, at }: Next) {
  if (p.k === 'fajr') return at.getTime() - now().getTime() > 90 * 60_000 ? 'isha' : 'fajr'
  return p.k
}

const skyStyle = (next: Next) =>
  `background-image:linear-gradient(#1a142875,#1a142894 50%,#1a1428e6),url(${ART2(`wsky-${wSky(next)}`)})`

const GOLD = '#F2C48D'

/** The day's half circle: part 0 is Fajr at its right end, 1 is Isha at its left. */
const C = { x: 153, y: 146, r: 106.8 }
const point = (part: number, r = C.r) => {
  const angle = Math.PI * part
  return { x: C.x + r * Math.cos(angle), y: C.y - r * Math.sin(angle) }
}

function arc(part: number, style: string) {
  const steps = Math.max(2, Math.round(72 * part))
  const points = Array.from({ length: steps + 1 }, (_, i) => {
    const { x, y } = point((part * i) / steps)
    return `${x.toFixed(1)},${y.toFixed(1)}`
  })
  return `<polyline points="${points.join(' ')}" fill="none" ${style}/>`
}

function label(p: Prayer, part: number, on: boolean) {
  const ends = p.k === 'fajr' || p.k === 'isha'
  const at = point(part, ends ? C.r : 122.8)
  const cos = Math.cos(Math.PI * part)
  const anchor = ends || Math.abs(cos) < 0.3 ? 'middle' : cos > 0 ? 'start' : 'end'
  return `<text x="${at.x.toFixed(1)}" y="${(at.y + (ends ? 17 : 4)).toFixed(1)}" text-anchor="${anchor}" direction="ltr" opacity="${on ? 1 : 0.8}">${p.n}</text>`
}

function arcHTML(T: Times, next: Next) {
  const length = Math.max(1, +T.isha - +T.fajr)
  const part = (at: Date) => within(0, (+at - +T.fajr) / length, 1)
  const current = next.p.k === 'fajr' ? 0 : part(now())
  const coming = FARD.indexOf(next.p)
  const disc = (at: number, r: number, style: string) => {
    const { x, y } = point(at)
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${r}" ${style}/>`
  }
  const stops = FARD.map((p, i) => {
    const at = part(T[p.k])
    const fill = i < coming ? GOLD : i === coming ? '#fff' : '#ffffff99'
    const ring = i === coming ? disc(at, 5.5, 'fill="none" stroke="#fff" stroke-width="1.5"') : ''
    return disc(at, 3, `fill="${fill}"`) + ring + label(p, at, i === coming)
  })
  return `<svg viewBox="0 0 306 150" aria-hidden="true">
    ${arc(1, 'stroke="#ffffff59" stroke-width="2" stroke-dasharray="2 4"')}
    ${current ? arc(current, `stroke="${GOLD}" stroke-width="3" stroke-linecap="round"`) : ''}
    ${disc(current, 7, `fill="${GOLD}"`)}${stops.join('')}</svg>`
}

function widgetHTML(next: Next) {
  const coming = PRAYERS.indexOf(next.p)
  const rows = PRAYERS.map(
    (p, i) => `<p class="${i === coming ? 'on' : i < coming ? 'past' : ''}">
      <span class="wn" data-n="${p.n}">${p.n}</span><b>${fmt(T[p.k])}</b></p>`,
  )
  const date = hijri(noonOf(cityDay())).replace(/^.*?[،,] /, '')
  return `<div class="wbig" style="${skyStyle(next)}">
    <div class="whead"><b>${esc(cityName(city))}</b><span data-ar>${date}</span></div>
    <div class="warc">${arcHTML(T, next)}<div class="wmid"><small>الصلاة القادمة</small><b>${wName(next.p, 3)}</b></div></div>
    <p class="wcd"><span>بعد</span> <b data-until="${+next.at}">${cdText(countdown(next.at))}</b></p>
    <div class="wtab">${rows.join('')}</div></div>`
}

/** The medium size, as the guide's phone shows it. */
const smallHTML = (next: Next) => `<div class="wsmall" style="${skyStyle(next)}"><small>الصلاة القادمة</small>
  <p><b>${wName(next.p, 3)}</b><span>${fmt(next.at)}</span></p>
  <div>${FARD.map(p => `<span class="${p === next.p ? 'on' : ''}">${p.n}</span>`).join('')}</div></div>`

/** In Arabic the names of the table are drawn out to one width. All lengths are written first, and laid out at once. */
function justify() {
  const names = $$('#main .wn')
  const lengths = Array.from({ length: 11 }, (_, kashidas) => kashidas)
  for (const name of names)
    name.innerHTML = lengths.map(length => `<span>${wKash(name.dataset.n!, length)}</span>`).join(' ')
  const width = (text: Element) => text.getBoundingClientRect().width
  const widest = Math.max(...names.map(name => width(name.firstElementChild!)))
  const fitting = names.map(({ children }) => [...children].findLast(text => width(text) <= widest + 0.5)!)
  for (const [i, name] of names.entries()) name.textContent = fitting[i].textContent
}

let timer: ReturnType<typeof setInterval>

function tick() {
  if (cur !== 'widget') return clearInterval(timer)
  for (const left of $$('[data-until]')) left.textContent = cdText(countdown(new Date(+left.dataset.until!)))
}

export const widget: View = {
  root: 'in-widget',
  title: () => 'الويدجت',
  moment: () => `${cityDay()} ${+nextPrayer().at} ${cityMoment()}`,
  render:
    () => `<p class="ref center wlead">مواقيت الصلاة والذكر على شاشة جوالك، دون أن تفتح التطبيق. هذا شكلها، وتحته طريقة إضافتها خطوة خطوة.</p>
    ${widgetHTML(nextPrayer())}<p class="ref center">الحجم الكبير · وهناك صغير ومتوسط</p>${wGuide(smallHTML(nextPrayer()))}
    <p class="ref center wlead">تعمل الأداة دون إنترنت، ويحفظ التطبيق مواقيت ثلاثة أيام قادمة، فافتحه مرة كل يومين لتبقى المواقيت محدّثة. وإن ظهرت الأداة فارغة فافتح التطبيق مرة ثم ارجع إليها.</p>`,
  after() {
    clearInterval(timer)
    timer = setInterval(tick, 1000)
    if (EN) return
    justify()
    void document.fonts.ready.then(() => $('.wbig') && justify())
  },
}
