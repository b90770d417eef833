/** The six times of a day, from the city and the user's settings. */

import { CalculationMethod, CalculationParameters, Coordinates, PrayerTimes } from 'adhan'
import { addDay, DAY, dayKey, hijriOf } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'
import { within } from '../runtime/text'
import type { City } from './cities/geo'
import { city } from './city'
import { isAngle, isMethod, PR_CUSTOM, type Twilights } from './methods'
import { asrDelay, depthAtNight } from './sun'
import { type Spot, type Table, tableFor, tablesFor, whoseTable } from './tables'

/** The keys of a day's six times, in their order. */
export const SIX = ['fajr', 'sunrise', 'dhuhr', 'asr', 'maghrib', 'isha'] as const
export type Key = (typeof SIX)[number]
export type Times = Record<Key, Date>
type Sun = Record<Key | 'sunset', number>

export const MINUTE = 60_000

const HIGH_LATITUDE = {
  middle: 'middleofthenight',
  seventh: 'seventhofthenight',
  angle: 'twilightangle',
} as const

export function ownMethod() {
  const chosen = store.get<string>('prMethod', 'auto')
  return chosen === 'custom' || isMethod(chosen) ? chosen : undefined
}

/** The method in force: the user's choice, else that of the city's country. */
export const prMethod = (place = city) => ownMethod() ?? place.m

/** The timetable in force. To a method that the user chose it gives way, unless one of the place's is that method's. */
export function prTable(place = city) {
  const method = ownMethod()
  return method ? tablesFor(place).find(({ by = place.m }) => by === method) : tableFor(place)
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

/** Where the user's minutes are kept, by which he fits a country's timetable to his mosque: no other is moved by them. */
export const minutesKey = (key: Key) => `${key} ${city.c || city.land} ${whoseTable(city)}`

/** The user's minutes for one of the six times. Those that name no timetable count beside each. */
export function prAdj(key: Key) {
  const kept = storedRecord('prAdj')
  return within(-30, Number(kept[minutesKey(key)] ?? kept[key]) || 0, 30)
}

/** Month of the Hijri year; 0 where the platform lacks the calendar. */
const hMonth = (date: Date) => hijriOf(date)?.m ?? 0

function twilights([fajr, isha]: Twilights) {
  // the sun's rim is 5/6 of a degree below its middle, so there it rises
  const params = new CalculationParameters(null, isAngle(fajr) ? fajr : 5 / 6)
  if (!isAngle(fajr)) params.methodAdjustments.fajr = -fajr
  params[isAngle(isha) ? 'ishaAngle' : 'ishaInterval'] = isha
  return params
}

function methodParams(method: string, table: Table | undefined) {
  if (method === 'custom') {
    const { f, i, im } = prCust()
    return new CalculationParameters(null, f, im ? 0 : i, im)
  }
  const named = Object.hasOwn(CalculationMethod, method) && (method as keyof typeof CalculationMethod)
  const own = table?.sun ? undefined : PR_CUSTOM[method]
  const sun = table?.sun ?? own?.sun
  const params = named && !sun ? CalculationMethod[named]() : twilights(sun ?? [18, 17])
  const { methodAdjustments } = params
  for (const [i, key] of SIX.entries())
    methodAdjustments[key] += (own?.add?.[i] ?? 0) + (table?.add?.[i] ?? 0)
  // Isha's minutes count from the call to Maghrib, not from sunset
  if (params.ishaInterval) methodAdjustments.isha += methodAdjustments.maghrib
  return params
}

/** How that day is reckoned there, by the user's settings. */
export function rulesFor(date: Date, place: City, table = prTable(place)) {
  const method = prMethod(place)
  const params = methodParams(method, table)
  if (hanafi(place)) params.madhab = 'hanafi'

  const rule = store.get<string>('prHL', 'auto')
  const far = Math.abs(place.lat)
  if (Object.hasOwn(HIGH_LATITUDE, rule))
    params.highLatitudeRule = HIGH_LATITUDE[rule as keyof typeof HIGH_LATITUDE]
  else if (table?.night) {
    const [fajr, isha] = table.night
    params.nightPortions = () => ({ fajr, isha })
  }
  // a seventh of the night would put Fajr after dawn long before the sun fails to reach its angle
  else if (far > 48) params.highLatitudeRule = HIGH_LATITUDE.angle
  if (far > 60) params.polarCircleResolution = 'AqrabYaum'
  // where the sun only just sinks as far, the calculator errs by an hour: a little more, and the night's share counts
  if (Math.abs(depthAtNight(date, place.lat) - params.ishaAngle) < 0.2) params.ishaAngle += 0.3

  const ramadanRule = method === 'UmmAlQura' && store.get<string>('prRamIsha', 'auto') === 'auto'
  if (ramadanRule && params.ishaInterval === 90 && hMonth(date) === 9) params.ishaInterval = 120

  const up = table?.up ?? params.rounding === 'up'
  params.rounding = 'none'
  return { params, table, up }
}
type Rules = ReturnType<typeof rulesFor>

/** The day's times to the second. */
function secondsAt([lat, lng]: Spot, date: Date, { params, table }: Rules) {
  const day = new PrayerTimes(new Coordinates(lat, lng), date, params)
  const times = Object.fromEntries([...SIX, 'sunset' as const].map(key => [key, +day[key]])) as Sun
  // only by a table: whoever chose a method keeps its times
  if (table) times.asr += asrDelay(date, day.asr, lat, params.madhab === 'hanafi' ? 2 : 1)
  return times
}

/** The sun rises and sets where the town lies; the rest follows as in the town whose table it goes by. */
function movedTo(town: Sun, from: Sun): Sun {
  const morning = town.sunrise - from.sunrise
  const evening = town.sunset - from.sunset
  return { ...town, fajr: from.fajr + morning, asr: from.asr + evening, isha: from.isha + evening }
}

export function reckon(date: Date, place: City, rules = rulesFor(date, place)): Times {
  const { at = [place.lat, place.lng], from } = rules.table ?? {}
  const here = secondsAt(at, date, rules)
  const sun = from ? movedTo(here, secondsAt(from, date, rules)) : here
  const minute = (key: Key) => (rules.up ? Math.floor(sun[key] / MINUTE) + 1 : Math.round(sun[key] / MINUTE))
  // no fast is broken before the sun has set: Maghrib waits a minute, and with it an Isha that counts from there
  const tooEarly = minute('maghrib') * MINUTE < sun.sunset
  const waits = (key: Key) =>
    tooEarly && (key === 'maghrib' || (key === 'isha' && rules.params.ishaInterval > 0))
  return Object.fromEntries(
    SIX.map(key => [key, new Date((minute(key) + Number(waits(key)) + prAdj(key)) * MINUTE)]),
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

/** The day is that of `date` on the device's calendar. Should the reckoning fail, every day has the same times. */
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

/** Marks the user's settings as made beside a timetable, not beside a bare method. */
export const TABLED = 'prAdjTable'
export const besideTables = () => store.set(TABLED, true)
export const besideMethods = () =>
  !store.get(TABLED, false) && ['prAdj', 'prMethod'].some(key => store.get<unknown>(key, undefined))
