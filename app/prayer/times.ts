/** The six times of a day, from the city and the user's settings. */

import { CalculationMethod, CalculationParameters, Coordinates, PrayerTimes } from 'adhan'
import { addDay, DAY, dayKey, hijriOf } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'
import { within } from '../runtime/text'
import type { City, Point } from './cities/geo'
import { city } from './city'
import { METHOD_N, PR_CUSTOM, PR_LIST } from './methods'
import { asrDelay } from './sun'
import { type Table, tableFor, whoseTimes } from './tables'

/** The keys of a day's six times, in their order. */
export const SIX = ['fajr', 'sunrise', 'dhuhr', 'asr', 'maghrib', 'isha'] as const
export type Key = (typeof SIX)[number]
export type Times = Record<Key, Date>
type Sun = Record<Key | 'sunset', number>

const MINUTE = 60_000

const HIGH_LATITUDE = {
  middle: 'middleofthenight',
  seventh: 'seventhofthenight',
  angle: 'twilightangle',
} as const

/** The method that the user chose. */
function ownMethod() {
  const chosen = store.get<string>('prMethod', 'auto')
  return chosen === 'custom' || PR_LIST.includes(chosen) ? chosen : undefined
}

/** The method in force: the user's choice, else that of the city's country. */
export const prMethod = (place = city) => ownMethod() ?? place.m

/** The timetable in force. It gives way to a method that the user chose, unless that one bears its name. */
function prTable(place = city) {
  const method = ownMethod()
  return !method || METHOD_N[method] === whoseTimes(place) ? tableFor(place) : undefined
}

/** Whether Asr is the later one: his own school's, and until he has one the country's. */
export function hanafi(place = city) {
  const school = store.get<string>('prAsr', '')
  return school === 'hanafi' || (school !== 'shafi' && !!tableFor(place)?.hanafi)
}

/** The user's own method: Fajr angle, Isha angle, Isha minutes after Maghrib (0: the angle counts). */
export function prCust() {
  const { f, i, im } = storedRecord('prCustom')
  return { f: numberOr(f, 18), i: numberOr(i, 17), im: within(0, numberOr(im), 150) }
}

/** The user's minutes for one of the six times. */
export const prAdj = (key: Key) => within(-30, Number(storedRecord('prAdj')[key]) || 0, 30)

/** Month of the Hijri year; 0 where the platform lacks the calendar. */
const hMonth = (date: Date) => hijriOf(date)?.m ?? 0

function methodParams(method: string, table: Table | undefined) {
  if (method === 'custom') {
    const { f, i, im } = prCust()
    return new CalculationParameters(null, f, im ? 0 : i, im)
  }
  if (!table?.own && Object.hasOwn(CalculationMethod, method))
    return CalculationMethod[method as keyof typeof CalculationMethod]()
  const [fajr, isha = 0, interval = 0, minutes] = table?.own ?? PR_CUSTOM[method] ?? [18, 17]
  const params = new CalculationParameters(null, fajr, isha, interval)
  Object.assign(params.methodAdjustments, minutes)
  return params
}

/** How that day is reckoned there, by the user's settings. */
function rulesFor(date: Date, place: City) {
  const method = prMethod(place)
  const table = prTable(place)
  const params = methodParams(method, table)
  if (hanafi(place)) params.madhab = 'hanafi'

  const rule = store.get<string>('prHL', 'auto')
  const far = Math.abs(place.lat)
  if (Object.hasOwn(HIGH_LATITUDE, rule))
    params.highLatitudeRule = HIGH_LATITUDE[rule as keyof typeof HIGH_LATITUDE]
  // a seventh of the night would put off a table's Fajr long before its angle fails
  else if (far > 48) params.highLatitudeRule = HIGH_LATITUDE[table?.own ? 'angle' : 'seventh']
  if (far > 60) params.polarCircleResolution = 'AqrabYaum'

  const ramadanRule = method === 'UmmAlQura' && store.get<string>('prRamIsha', 'auto') === 'auto'
  if (ramadanRule && params.ishaInterval === 90 && hMonth(date) === 9) params.ishaInterval = 120

  const up = table?.up ?? params.rounding === 'up'
  params.rounding = 'none'
  return { params, table, up }
}
type Rules = ReturnType<typeof rulesFor>

/** The day's times to the second. */
function secondsAt({ lat, lng }: Point, date: Date, { params, table }: Rules) {
  const day = new PrayerTimes(new Coordinates(lat, lng), date, params)
  const times = Object.fromEntries([...SIX, 'sunset' as const].map(key => [key, +day[key]])) as Sun
  // only there: who chose a method keeps its times
  if (table) times.asr += asrDelay(date, day.asr, lat, params.madhab === 'hanafi' ? 2 : 1)
  return times
}

/** The sun rises and sets where the town lies; the rest follows as in the town whose table it goes by. */
function movedTo(town: Sun, centre: Sun): Sun {
  const morning = town.sunrise - centre.sunrise
  const evening = town.sunset - centre.sunset
  return { ...town, fajr: centre.fajr + morning, asr: centre.asr + evening, isha: centre.isha + evening }
}

function reckon(date: Date, place: City, rules = rulesFor(date, place)): Times {
  const { params, table, up } = rules
  const here = secondsAt(table?.at ?? place, date, rules)
  const sun = table?.centre ? movedTo(here, secondsAt(table.centre, date, rules)) : here
  const minute = (key: Key) => (up ? Math.floor(sun[key] / MINUTE) + 1 : Math.round(sun[key] / MINUTE))
  // no fast is broken before the sun has set
  const early = minute('maghrib') * MINUTE < sun.sunset
  const late = (key: Key) => early && (key === 'maghrib' || (key === 'isha' && params.ishaInterval > 0))
  return Object.fromEntries(
    SIX.map(key => [key, new Date((minute(key) + Number(late(key)) + prAdj(key)) * MINUTE)]),
  ) as Times
}

/** Near the date line the sun's day may bear another date than the city's calendar. */
function onDate(date: Date, place: City) {
  const times = reckon(date, place)
  // the line's widest bend, to the east, has Kiribati's clocks on the other side of Hawaii
  if (place.lng > -145 && place.lng < 165) return times
  const noon = times.dhuhr.toLocaleDateString('sv', { timeZone: place.tz })
  const off = Math.round((Date.parse(dayKey(date)) - Date.parse(noon)) / DAY)
  return off ? reckon(addDay(date, off), place) : times
}

const inOrder = (times: Times) => SIX.every((key, i) => !i || times[key] > times[SIX[i - 1]])

/**
 * Around the polar night the sun is too low for Asr: then the nearest day counts that has all six, but its
 * evening never begins before this day's.
 */
function nearestDay(date: Date, place: City, sunset: Date) {
  const rules = rulesFor(date, place)
  rules.params.polarCircleResolution = 'Unresolved'
  for (let n = 1; n < 183; n++)
    for (const way of [n, -n]) {
      const times = reckon(addDay(date, way), place, rules)
      if (!inOrder(times)) continue
      for (const key of SIX) times[key] = new Date(+times[key] - way * DAY)
      const wait = Math.max(0, +sunset - +times.maghrib)
      for (const key of ['maghrib', 'isha'] as const) times[key] = new Date(+times[key] + wait)
      return times
    }
}

/** The day is that of `date` on the device's calendar. */
export function timesFor(date: Date, place = city): Times {
  try {
    const times = onDate(date, place)
    const polar = Math.abs(place.lat) > 60 && !inOrder(times)
    return (polar && nearestDay(date, place, times.maghrib)) || times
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

/** What the user's choices stand beside: the countries' tables (true), for the method of their name too (2). */
const TABLED = 'prAdjTable'
export const besideTables = () => store.set(TABLED, 2)

/**
 * Looks once at what was chosen before a table counted. Minutes that made up for what it now adds are moved, so
 * that the user goes on seeing the time that he chose.
 */
export function followTables() {
  const known = store.get<unknown>(TABLED, false)
  if (known === 2 || (known && !ownMethod())) return
  // a chosen method brought the earlier Asr with it
  if (ownMethod() && !store.get('prAsr', '')) store.set('prAsr', 'shafi')
  // the way back to the original settings left the earlier Asr behind, which nobody had chosen
  const reset = ['prMethod', 'prHL', 'prRamIsha'].every(key => store.get<string>(key, '') === 'auto')
  if (reset && store.get<string>('prAsr', '') === 'shafi') store.drop('prAsr')

  const minutes = SIX.filter(prAdj)
  if (!minutes.length || !besideTables() || !prTable()) return
  const before = { ...city, c: '', land: '' }
  const [plain, times] = [before, city].map(place => timesFor(new Date(), place))
  const own = storedRecord('prAdj')
  for (const key of minutes) {
    const added = Math.round((+times[key] - +plain[key]) / MINUTE)
    if (Math.abs(added) < 2) continue
    // what is left beside the table may be a minute of rounding: then the table is what the user was after
    const rest = prAdj(key) - added
    own[key] = Math.abs(rest) > 1 ? rest : 0
  }
  // minutes towards the later Asr have no use once it has come
  if (hanafi() !== hanafi(before)) own.asr = 0
  if (!store.set('prAdj', own)) store.drop(TABLED)
}

/** Whose times these are. */
export const prName = () => METHOD_N[ownMethod() ?? ''] ?? whoseTimes(city)

/** How the times are computed, in a line. */
export const prSummary = () =>
  [
    store.get<string>('prMethod', 'auto') === 'auto' && 'تلقائي',
    prName(),
    hanafi() && 'العصر على المذهب الحنفي',
    SIX.some(prAdj) && 'مع ضبط يدوي',
  ]
    .filter(Boolean)
    .join(' · ')
