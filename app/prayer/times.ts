/** The six times of a day, from the city and the user's settings. */

import { CalculationMethod, CalculationParameters, Coordinates, PrayerTimes } from 'adhan'
import { addDay, DAY, dayKey, hijriOf } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'
import { within } from '../runtime/text'
import type { City } from './cities/place'
import { city } from './city'
import { METHOD_N, PR_CUSTOM, PR_LIST } from './methods'

/** The keys of a day's six times, in their order. */
export const SIX = ['fajr', 'sunrise', 'dhuhr', 'asr', 'maghrib', 'isha'] as const
export type Key = (typeof SIX)[number]
export type Times = Record<Key, Date>

const HIGH_LATITUDE = {
  middle: 'middleofthenight',
  seventh: 'seventhofthenight',
  angle: 'twilightangle',
} as const

/** The method in force: the user's choice, else the one that the city's authority publishes. */
export function prMethod(place = city) {
  const chosen = store.get<string>('prMethod', 'auto')
  return chosen === 'custom' || PR_LIST.includes(chosen) ? chosen : place.m
}

export const hanafi = () => store.get<string>('prAsr', 'shafi') === 'hanafi'

/** The user's own method: Fajr angle, Isha angle, Isha minutes after Maghrib (0: the angle counts). */
export function prCust() {
  const { f, i, im } = storedRecord('prCustom')
  return { f: numberOr(f, 18), i: numberOr(i, 17), im: within(0, numberOr(im), 150) }
}

/** The user's minutes for one of the six times. */
export const prAdj = (key: Key) => within(-30, Number(storedRecord('prAdj')[key]) || 0, 30)

/** Month of the Hijri year; 0 where the platform lacks the calendar. */
const hMonth = (date: Date) => hijriOf(date)?.m ?? 0

function methodParams(method: string) {
  if (method === 'custom') {
    const { f, i, im } = prCust()
    return new CalculationParameters(null, f, im ? 0 : i, im)
  }
  if (Object.hasOwn(CalculationMethod, method))
    return CalculationMethod[method as keyof typeof CalculationMethod]()
  const [fajr, isha = 0, interval = 0, minutes] = PR_CUSTOM[method] ?? [18, 17]
  const params = new CalculationParameters(null, fajr, isha, interval)
  Object.assign(params.methodAdjustments, minutes)
  return params
}

/** The calculator's parameters for that day and place, with the user's settings. */
function prParams(date: Date, place = city) {
  const method = prMethod(place)
  const params = methodParams(method)
  if (hanafi()) params.madhab = 'hanafi'

  const rule = store.get<string>('prHL', 'auto')
  const far = Math.abs(place.lat)
  if (Object.hasOwn(HIGH_LATITUDE, rule))
    params.highLatitudeRule = HIGH_LATITUDE[rule as keyof typeof HIGH_LATITUDE]
  else if (far > 48) params.highLatitudeRule = HIGH_LATITUDE.seventh
  if (far > 60) params.polarCircleResolution = 'AqrabYaum'

  const ramadanRule = method === 'UmmAlQura' && store.get<string>('prRamIsha', 'auto') === 'auto'
  if (ramadanRule && params.ishaInterval === 90 && hMonth(date) === 9) params.ishaInterval = 120

  for (const key of SIX) params.adjustments[key] = prAdj(key)
  return params
}

function reckon(date: Date, place: City, params = prParams(date, place)): Times {
  const day = new PrayerTimes(new Coordinates(place.lat, place.lng), date, params)
  return Object.fromEntries(SIX.map(key => [key, day[key]])) as Times
}

/** Near the date line the sun's day may bear another date than the city's calendar. */
function onDate(date: Date, place: City) {
  const times = reckon(date, place)
  if (Math.abs(place.lng) < 165) return times
  const noon = times.dhuhr.toLocaleDateString('sv', { timeZone: place.tz })
  const off = Math.round((Date.parse(dayKey(date)) - Date.parse(noon)) / DAY)
  return off ? reckon(addDay(date, off), place) : times
}

const inOrder = (times: Times) => SIX.every((key, i) => !i || times[key] > times[SIX[i - 1]])

/** Around the polar night the sun is too low for Asr: then the nearest day counts that has all six. */
function nearestDay(date: Date, place: City) {
  const params = prParams(date, place)
  params.polarCircleResolution = 'Unresolved'
  for (let n = 1; n < 183; n++)
    for (const way of [n, -n]) {
      const times = reckon(addDay(date, way), place, params)
      if (!inOrder(times)) continue
      for (const key of SIX) times[key] = new Date(+times[key] - way * DAY)
      return times
    }
}

/** The day is that of `date` on the device's calendar. */
export function timesFor(date: Date, place = city): Times {
  try {
    const times = onDate(date, place)
    const polar = Math.abs(place.lat) > 60 && !inOrder(times)
    return (polar && nearestDay(date, place)) || times
  } catch {
    const at = (h: number, m: number) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), h, m)
    return {
      fajr: at(4, 48),
      sunrise: at(6, 14),
      dhuhr: at(11, 40),
      asr: at(14, 49),
      maghrib: at(17, 8),
      isha: at(18, 27),
    }
  }
}

/** How the times are computed, in a line. */
export const prSummary = () =>
  [
    store.get<string>('prMethod', 'auto') === 'auto' && 'تلقائي',
    METHOD_N[prMethod()],
    hanafi() && 'العصر على المذهب الحنفي',
    SIX.some(prAdj) && 'مع ضبط يدوي',
  ]
    .filter(Boolean)
    .join(' · ')
