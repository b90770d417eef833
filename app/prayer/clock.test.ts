import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { addDay, dayKey } from '../runtime/days'
import { CITIES } from './cities/cities'
import {
  cdText,
  cityDay,
  countdown,
  FARD,
  hijri,
  listed,
  nextPrayer,
  night,
  nightDay,
  prevPrayer,
  retimed,
  setCity,
  T,
} from './clock'
import { timesFor } from './times'

afterEach(() => {
  vi.useRealTimers()
})

const MINUTE = 60_000
const city = (name: string) => CITIES.findIndex(({ n }) => n === name)

/** Every call to prayer of the days around this one. */
const calls = (index: number, around: Date) =>
  [-3, -2, -1, 0, 1, 2, 3, 4, 5].flatMap(n => {
    const times = timesFor(addDay(around, n), CITIES[index])
    return FARD.map(p => ({ k: p.k, at: +times[p.k] }))
  })

/** Two days and nights in steps of seven minutes. */
test.each([
  ['Riyadh', 'الرياض', 'Asia/Riyadh', '2026-02-16T21:00Z'],
  ['London as summer time begins', 'لندن', 'Europe/London', '2026-03-28T06:00Z'],
  ['New York as it ends', 'نيويورك', 'America/New_York', '2026-10-31T10:00Z'],
  ['Isha after midnight', 'زيورخ', 'Europe/Zurich', '2026-06-20T12:00Z'],
  ['the device far west of the city', 'الرياض', 'America/Los_Angeles', '2026-01-10T00:00Z'],
  ['the device far east of the city', 'لندن', 'Pacific/Auckland', '2026-01-10T00:00Z'],
])('what comes next, all day and night: %s', (_, name, zone, start) => {
  vi.stubEnv('TZ', zone)
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(start) })
  const index = city(name)
  setCity(CITIES[index], index)
  const truth = calls(index, new Date())
  for (let t = +new Date(start); t < +new Date(start) + 48 * 60 * MINUTE; t += 7 * MINUTE) {
    vi.setSystemTime(t)
    const next = truth.find(({ at }) => at > t)!
    const { p, at } = nextPrayer()
    expect([new Date(t), p.k, +at]).toEqual([new Date(t), next.k, next.at])
    expect(+prevPrayer().at).toBe(truth.findLast(call => call.at <= t)!.at)
    const { mid, third, fajr } = night()
    expect(+fajr).toBe(truth.find(call => call.k === 'fajr' && call.at > t)!.at)
    expect(mid < third && third < fajr).toBe(true)
  }
})

test.each([
  ['Pacific/Kiritimati', 'هونولولو'],
  ['Pacific/Pago_Pago', 'أوكلاند'],
  ['America/New_York', 'الرياض'],
])('by the device’s date too, while the city is in doubt: %s', (zone, name) => {
  vi.stubEnv('TZ', zone)
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-01-10T00:00Z') })
  const index = city(name)
  setCity(CITIES[index], index)
  seed({ city2: null })
  const truth = calls(index, new Date())
  for (let hour = 0; hour < 48; hour++) {
    const t = Date.parse('2026-01-10T00:00Z') + hour * 60 * MINUTE
    vi.setSystemTime(t)
    expect([+prevPrayer().at, +nextPrayer().at]).toEqual([
      truth.findLast(({ at }) => at <= t)!.at,
      truth.find(({ at }) => at > t)!.at,
    ])
    expect([cityDay(), nightDay()]).toEqual([dayKey(), dayKey()])
    for (const p of FARD) expect(listed(p).day <= dayKey()).toBe(true)
  }
})

test('another city counts at once, and a call is over the moment it comes', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-01T08:00Z') })
  const told: Date[] = []
  retimed.push(() => told.push(T.asr))
  for (const name of ['الرياض', 'جاكرتا', 'داكار']) {
    const index = city(name)
    setCity(CITIES[index], index)
    expect(T).toEqual(timesFor(new Date(), CITIES[index]))
    expect(told.at(-1)).toBe(T.asr)
    const { at } = nextPrayer()
    vi.setSystemTime(at)
    expect(+prevPrayer().at).toBe(+at)
    expect(+nextPrayer().at).toBeGreaterThan(+at)
    vi.setSystemTime('2026-05-01T08:00Z')
  }
})

test('with another country’s clock the day is still the city’s', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  const london = city('لندن')
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-01-07T12:00Z') })
  setCity(CITIES[london], london)
  const row = (k: string) => {
    const { at, day } = listed(FARD.find(p => p.k === k)!)
    return [day, at <= new Date()]
  }
  // in Jakarta it is Thursday
  vi.setSystemTime('2026-01-07T17:10Z')
  expect([row('asr'), row('isha')]).toEqual([
    ['2026-01-07', true],
    ['2026-01-07', false],
  ])
  expect(hijri(new Date())).toMatch(/^الخميس/)
  // past midnight tonight's Isha can still be marked
  vi.setSystemTime('2026-01-08T00:30Z')
  expect([row('asr'), row('isha')]).toEqual([
    ['2026-01-08', false],
    ['2026-01-07', true],
  ])
  vi.setSystemTime('2026-01-08T07:00Z')
  expect(row('isha')).toEqual(['2026-01-08', false])
})

test('in Tromsø’s June an Asr that lasts past midnight can be marked to its end', () => {
  vi.stubEnv('TZ', 'Europe/Oslo')
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-06-10T00:10+02:00') })
  const index = city('ترومسو')
  setCity(CITIES[index], index)
  const { p, day } = prevPrayer()
  expect([p.k, day, listed(p).day]).toEqual(['asr', '2027-06-09', '2027-06-09'])
})

test('in Glasgow’s June a Maghrib whose Isha came before midnight can be marked after it', () => {
  vi.stubEnv('TZ', 'Europe/London')
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-06-15T00:10+01:00') })
  const index = city('غلاسكو')
  setCity(CITIES[index], index)
  const rows = FARD.map(p => listed(p)).filter(({ at }) => at <= new Date())
  expect(rows.map(({ p, day }) => `${p.k} ${day}`)).toEqual([
    'asr 2026-06-14',
    'maghrib 2026-06-14',
    'isha 2026-06-14',
  ])
})

test('the time left', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: 0 })
  for (const [seconds, text] of [
    [-5, '0:00:00'],
    [3909.9, '1:05:09'],
    [26 * 3600 + 5, '26:00:05'],
  ] as const)
    expect(cdText(countdown(new Date(seconds * 1000)))).toBe(text)
})
