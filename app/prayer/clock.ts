/** The prayer clock: today's times, what comes next and how long until then. */

import { addDay, DAY, dayKey, hijriDate, isFriday, noonOf, now, utcDay } from '../runtime/days'
import type { Icon } from '../runtime/icons'
import { store } from '../runtime/store'
import { storedRecord } from '../runtime/stored'
import { $, esc, pad } from '../runtime/text'
import { dated, EN, hfix, LOC, LRI, RTL } from '../runtime/translation/lang'
import { type City, deviceZone } from './cities/geo'
import { chooseCity, city, cityChosen, cityIndex, loadCity, onJourney, zoneChanged } from './city'
import { besideMethods, type Key, type Times, timesFor } from './times'

export { city }

export type Prayer = {
  k: Key
  n: string
  /** icon and tint */
  i: Icon
  c: string
  /** sunrise is a time, not a prayer */
  nf?: 1
}

export const PRAYERS: Prayer[] = [
  { k: 'fajr', n: 'الفجر', i: 'fajr', c: 'sun' },
  { k: 'sunrise', n: 'الشروق', i: 'sunrise', c: 'sun', nf: 1 },
  { k: 'dhuhr', n: 'الظهر', i: 'sun', c: 'sun' },
  { k: 'asr', n: 'العصر', i: 'asr', c: 'sun' },
  { k: 'maghrib', n: 'المغرب', i: 'sunset', c: 'rose' },
  { k: 'isha', n: 'العشاء', i: 'moonstar', c: 'moon' },
]
/** The five obligatory prayers. */
export const FARD = PRAYERS.filter(p => !p.nf)

/** `day` is the date in the city of the day whose prayer it is: a late Isha falls on the next. */
export type Call = { p: Prayer; at: Date; day: string }

const dates = new Map<string, Intl.DateTimeFormat>()

/**
 * The user's date: that of his city, since the device may keep the clock of another country, where it is tomorrow.
 * While the city is in doubt it is the device's.
 */
export function cityDay(date = now()) {
  const { tz } = city
  const own = dayKey(date)
  if (!tz) return own
  try {
    const format = dates.get(tz) ?? new Intl.DateTimeFormat('sv', { timeZone: tz })
    dates.set(tz, format)
    const there = format.format(date)
    return there === own || doubtful() ? own : there
  } catch {
    return own
  }
}

/** The six times of the city's day, from `start` on; replaced whole. */
export let T: Times
let reckoned = ''
let calls: Call[] | undefined

/** The day in both calendars, since Isha's time may depend on Ramadan. */
const today = () => `${cityDay()} ${dayKey(hijriDate(noonOf(cityDay())))}`

/** Called after today's times were replaced. */
export const retimed: (() => void)[] = []

/** Reckons today's times anew, after every change of a setting that they depend on. */
export function retime() {
  reckoned = today()
  T = timesFor(noonOf(cityDay()))
  calls = undefined
  for (const hear of retimed) hear()
}

/** Keeps the city for his return to its zone. At those of other zones than the device's he only looks. */
export function keepHere() {
  if (!ownZone()) return
  store.set('cityIn', { ...storedRecord('cityIn'), [deviceZone()]: { ...city, index: cityIndex() } })
}

export function setCity(chosen: City, index: number) {
  chooseCity(chosen, index)
  keepHere()
  retime()
}

function followDay() {
  if (reckoned !== today()) retime()
}

/** The obligatory prayers of five days, in order: by the device's date it may be yesterday in the city, or tomorrow. */
function around() {
  followDay()
  calls ??= [-2, -1, 0, 1, 2].flatMap(n => {
    const date = addDay(noonOf(cityDay()), n)
    const times = n ? timesFor(date) : T
    return FARD.map(p => ({ p, at: times[p.k], day: dayKey(date) }))
  })
  return calls
}

export function nextPrayer(): Call {
  const moment = now()
  return around().find(({ at }) => at > moment)!
}

/** The prayer whose time began last, of all or of these. */
export function prevPrayer(of = FARD.map(({ k }) => k)): Call {
  const moment = now()
  return around().findLast(({ p, at }) => at <= moment && of.includes(p.k))!
}

/**
 * The day that a worshipper is in: it ends with its night, at Fajr. What belongs to an evening, such as the adhkar
 * before sleep, is kept under this key; what belongs to a date, under `dayKey`. While the city is in doubt nobody knows
 * when that is, and the date counts.
 */
export const nightDay = () => (doubtful() ? dayKey() : prevPrayer().day)

/**
 * The time that a list of today's times shows for this prayer. Until Fajr those of last night keep their rows, so that
 * they can be marked: whichever still had its time in the day's last three hours. In a summer that isn't Isha alone.
 */
export function listed(p: Prayer): Call {
  const day = cityDay()
  const all = around()
  const last = all.findLastIndex(call => call.p === p && call.day < day)
  const tonight = now() < T.fajr && cityDay(new Date(+all[last + 1].at + DAY / 8)) >= day
  return tonight ? all[last] : { p, at: T[p.k], day }
}

/** The night that is current or coming, from Maghrib to Fajr. */
export function night() {
  const moment = now()
  const all = around()
  const end = all.findIndex(({ p, at }) => p.k === 'fajr' && at > moment)
  const fajr = all[end].at
  const maghrib = all[end - 2].at
  const part = (share: number) => new Date(+maghrib + (+fajr - +maghrib) * share)
  return { mid: part(1 / 2), third: part(2 / 3), fajr }
}

export function countdown(at: Date) {
  const left = Math.max(0, Math.floor((+at - +now()) / 1000))
  return { h: Math.floor(left / 3600), m: Math.floor(left / 60) % 60, s: left % 60 }
}

/** 1:05:09 */
export const cdText = (c: ReturnType<typeof countdown>) => `${c.h}:${pad(c.m)}:${pad(c.s)}`

/** The prayer marks of that day. */
export const prayed = (day = dayKey()) => storedRecord(`prayed:${day}`)

const formats = new Map<string, Intl.DateTimeFormat>()

export function hourFormat(whole: boolean, zone: string | undefined) {
  const key = `${whole} ${zone ?? now().getTimezoneOffset()}`
  let format = formats.get(key)
  if (!format) {
    const form: Intl.DateTimeFormatOptions = whole
      ? { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' }
      : { hour: 'numeric', minute: '2-digit' }
    const make = (timeZone?: string) => new Intl.DateTimeFormat(whole ? 'en-GB' : LOC, { ...form, timeZone })
    try {
      format = make(zone)
    } catch {
      format = make()
    }
    formats.set(key, format)
  }
  return format
}

export const clock24 = () => store.get<unknown>('clock24', false) === true

/** Whether the city's clocks show another hour than the device's. */
export const otherClock = ({ tz }: { tz?: string } = city) =>
  hourFormat(true, tz).format(now()) !== hourFormat(true, undefined).format(now())

/** Whether the device keeps the city's own zone. */
export const ownZone = () =>
  !!city.tz && hourFormat(true, city.tz).resolvedOptions().timeZone === deviceZone()

/**
 * Whether these may be another city's times than his: he has chosen none, or the device was given another zone since.
 * Then the app asks for his city, and until he has answered it calls him to nothing, and goes by the device's date.
 */
export const doubtful = () => !cityChosen() || (zoneChanged() && !ownZone())

/** For the `moment` of a view with the city's times or its qibla: whose they are, and whether he is asked for his city. */
export const cityMoment = () => JSON.stringify([city, otherClock(), doubtful(), onJourney()])

/** The clock time in the city, in the user's 12- or 24-hour form. */
export const fmt0 = (date: Date) => hourFormat(clock24(), city.tz).format(date)

/** The clock time as it is shown inside a text. */
export const fmt = (date: Date) => LRI(fmt0(date))

let weekdays: Intl.DateTimeFormat | undefined
let hijriDates: Intl.DateTimeFormat | undefined

/** Weekday and Hijri date, as the language writes them; empty where the platform lacks the calendar. */
export function hijri(date: Date) {
  try {
    weekdays ??= new Intl.DateTimeFormat(LOC, { weekday: 'long', timeZone: 'UTC' })
    hijriDates ??= new Intl.DateTimeFormat(LOC.replace('-u-', '-u-ca-islamic-umalqura-'), {
      day: 'numeric',
      month: 'long',
      year: 'numeric',
      timeZone: 'UTC',
    })
    const day = dated(hfix(hijriDates.format(utcDay(hijriDate(date)))))
    return weekdays.format(utcDay(date)) + (RTL ? '، ' : ', ') + day
  } catch {
    return ''
  }
}

const STRETCHED: Record<Key, string> = {
  fajr: 'الفجـــر',
  sunrise: '<span class="swash">الشروق</span>',
  dhuhr: 'الظهـــر',
  asr: 'العصـــر',
  maghrib: '<span class="swash">المغرب</span>\u200c',
  isha: 'العشـــاء',
}

/** The noon prayer of a Friday has a name of its own. */
export const nameOn = ({ k, n }: Pick<Prayer, 'k' | 'n'>, day: string) =>
  k === 'dhuhr' && isFriday(day) ? 'الجمعة' : n

/** The name for big headings, as markup. */
export function prayerName(p: Pick<Prayer, 'k' | 'n'>, day?: string) {
  const name = day ? nameOn(p, day) : p.n
  return EN || name !== p.n ? esc(name) : `<span class="fx">${STRETCHED[p.k]}</span>`
}

function tick() {
  followDay()
  if (document.hidden) return
  const home = $('#tdCount')
  const screen = $('#prCount')
  if (!home && !screen) return
  const left = cdText(countdown(nextPrayer().at))
  if (home) home.textContent = `بعد ${left}`
  if (screen) screen.textContent = `⏳ بعد ${left}`
}

/** Fits minutes that were set beside a bare method to the tables, before any time is shown. They were set at home. */
export async function followTables() {
  if (besideMethods() && !onJourney()) (await import('./before')).followTables()
}

export function start() {
  retime()
  setInterval(tick, 1000)
  document.addEventListener('visibilitychange', tick)
  // another tab has changed the city, or how its times are reckoned
  addEventListener('storage', ({ key }) => {
    if (/:(city2|cityGPS|pr[A-Z]\w+)$/.test(key ?? '')) void loadCity().then(retime, () => {})
  })
}
