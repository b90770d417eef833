import { readFileSync } from 'node:fs'
import { CalculationParameters, Coordinates, PrayerTimes } from 'adhan'
import { expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { DAY } from '../runtime/days'
import { CITIES } from './cities/cities'
import type { City } from './cities/geo'
import { chooseCity } from './city'
import { followTables } from './clock'
import { isMethod } from './methods'
import { tableFor, whoseTable } from './tables'
import { hanafi, prAdj, prTable, SIX, timesFor } from './times'
import { prSummary } from './whose'

const day = (n: number) => new Date(2026, 0, 1 + n, 12)

test('every listed city has six times in order on every day of a year', () => {
  const year = Array.from({ length: 365 }, (_, n) => day(n))
  const wrong: string[] = []
  for (const city of CITIES) {
    let last = 0
    for (const date of year) {
      const times = timesFor(date, city)
      for (const key of SIX) {
        if (!(+times[key] > last)) wrong.push(`${city.n} ${date.toDateString()} ${key}`)
        last = +times[key]
      }
    }
  }
  expect(wrong).toEqual([])
}, 120_000)

test('on the day when the sun only just sinks as far as the angle, Isha is where its neighbours are', () => {
  const wrong: string[] = []
  for (const m of ['MuslimWorldLeague', 'MoonsightingCommittee'])
    for (let lat = 49; lat < 60; lat += 0.02) {
      const isha = Array.from({ length: 60 }, (_, n) => +timesFor(day(180 + n), place(m, lat)).isha)
      for (let n = 1; n < 59; n++)
        if (isha[n] - isha[n - 1] < DAY - 40 * 60_000) wrong.push(`${m} ${lat.toFixed(1)} ${180 + n}`)
    }
  expect(wrong).toEqual([])
})

const cityOf = (name: string) => CITIES.find(({ n }) => n === name)!

/** By how many minutes the app's six times come after these, on the city's clock; nothing where none is given. */
function after(city: City, date: string, times: string) {
  const all = timesFor(new Date(`${date}T12:00`), city)
  const clock = (time: string) => +time.slice(0, 2) * 60 + +time.slice(3, 5)
  return times.split(' ').map((time, i) => {
    const shown = all[SIX[i]].toLocaleTimeString('en-GB', { timeZone: city.tz })
    return time === '-' ? undefined : ((clock(shown) - clock(time) + 2160) % 1440) - 720
  })
}

/** The days of `published.txt`, and whether more than the fast is to be kept. */
function published() {
  const [, near, careful] = readFileSync('app/prayer/published.txt', 'utf8').split(/\n\n(?=#)/)
  return [near, careful].flatMap((part, i) =>
    part.split('\n').flatMap(line => {
      const city = cityOf(/[\u0600-\u06ff ]+$/.exec(line)?.[0].trim() ?? '')
      const [, lat = city?.lat, lng = city?.lng] = /(-?\d+\.\d+),(-?\d+\.\d+)/.exec(line) ?? []
      const place = { ...city, lat: Number(lat), lng: Number(lng) }
      const days = [...line.matchAll(/(\d{4}-\d\d-\d\d)((?: (?:\d\d:\d\d|-)){6})/g)]
      return days.map(([, date, times]) => ({ line, place, date, times: times.trim(), near: !i }))
    }),
  )
}

test('nobody eats after his town’s Fajr, or breaks his fast before its Maghrib', () => {
  const days = published()
  expect(new Set(days.map(({ line }) => line)).size).toBe(177)
  const off = days.flatMap(({ place, date, times, near }) => {
    const minutes = after(place, date, times)
    const [fajr = 0, , , , maghrib = 0] = minutes
    const fits = fajr <= 1 && maghrib >= -1 && (!near || minutes.every(n => Math.abs(n ?? 0) <= 2))
    return fits ? [] : [`${place.n} ${date} ${minutes}`]
  })
  expect(off).toEqual([])
})

/**
 * Not the authorities' tables: the sun's place by Astronomy Engine 2.1.19 (Don Cross, MIT), at each method's
 * angles and minutes. London's twilights follow a seasonal rule and no angle.
 */
test.each([
  ['مكة المكرمة', '2027-02-15', '05:34 06:52 12:35 15:52 18:18 20:18'],
  ['مكة المكرمة', '2027-06-21', '04:11 05:39 12:22 15:42 19:06 20:36'],
  ['مكة المكرمة', '2027-09-23', '04:53 06:10 12:13 15:38 18:16 19:46'],
  ['أنقرة', '2027-02-15', '06:11 07:35 13:08 16:03 18:31 19:50'],
  ['أنقرة', '2027-06-21', '03:17 05:13 12:55 16:53 20:28 22:15'],
  ['أنقرة', '2027-09-23', '05:06 06:30 12:46 16:10 18:52 20:10'],
  ['لندن', '2027-02-15', '- 07:15 12:20 14:45 17:18 -'],
  ['لندن', '2027-06-21', '- 04:43 13:07 17:25 21:24 -'],
  ['لندن', '2027-09-23', '- 06:48 12:58 16:10 19:00 -'],
  ['دبي', '2027-02-15', '05:36 06:51 12:36 15:51 18:16 19:31'],
  ['دبي', '2027-06-21', '03:59 05:26 12:24 15:46 19:15 20:43'],
  ['دبي', '2027-09-23', '04:51 06:05 12:14 15:41 18:18 19:32'],
  ['الدوحة', '2027-02-15', '04:52 06:09 11:48 15:02 17:27 18:57'],
  ['الدوحة', '2027-06-21', '03:15 04:44 11:36 14:58 18:27 19:57'],
  ['الدوحة', '2027-09-23', '04:06 05:23 11:26 14:52 17:30 19:00'],
  ['الكويت', '2027-02-15', '05:08 06:28 12:02 15:13 17:37 18:55'],
  ['الكويت', '2027-06-21', '03:13 04:49 11:50 15:24 18:51 20:23'],
  ['الكويت', '2027-09-23', '04:17 05:37 11:41 15:07 17:44 19:01'],
  ['سنغافورة', '2027-02-15', '05:58 07:17 13:20 16:38 19:21 20:32'],
  ['سنغافورة', '2027-06-21', '05:37 07:01 13:08 16:33 19:13 20:28'],
  ['سنغافورة', '2027-09-23', '05:38 06:54 12:59 16:00 19:01 20:10'],
  ['طهران', '2027-02-15', '05:27 06:52 12:18 15:21 18:04 18:52'],
  ['طهران', '2027-06-21', '03:02 04:49 12:06 15:55 19:45 20:44'],
  ['طهران', '2027-09-23', '04:29 05:53 11:57 15:23 18:18 19:06'],
])('%s on %s, to the minute', (name, date, times) => {
  for (const minutes of after({ ...cityOf(name), c: '' }, date, times))
    expect(Math.abs(minutes ?? 0)).toBeLessThanOrEqual(1)
})

test('whoever presses the row that names his own country’s table keeps its times, all year', () => {
  const places = new Map(CITIES.map(city => [`${city.c} ${whoseTable(city)}`, city]))
  const named = [...places.values()].filter(city => tableFor(city) && isMethod(whoseTable(city)))
  expect(named.length).toBeGreaterThan(20)
  for (const city of named)
    for (let n = 0; n < 365; n += 5) {
      seed({ prMethod: 'auto' })
      const automatic = timesFor(day(n), city)
      seed({ prMethod: whoseTable(city) })
      expect(timesFor(day(n), city), `${city.n} ${n}`).toEqual(automatic)
    }
})

test('whoever chose his country’s method keeps its table where his region has one of its own', () => {
  const [kazan, moscow] = ['قازان', 'موسكو'].map(cityOf)
  expect(prTable(kazan)).not.toBe(prTable(moscow))
  seed({ prMethod: 'Russia' })
  expect(prTable(kazan)).toBe(prTable(moscow))
})

test('no call to Maghrib before the sun has set', () => {
  const early: string[] = []
  const bare = new CalculationParameters(null, 18, 17)
  bare.rounding = 'none'
  // further north a day without a sunset borrows another's, and near the date line the dates differ
  for (const city of CITIES.filter(({ lat, lng }) => Math.abs(lat) < 60 && Math.abs(lng) < 165))
    for (let n = 0; n < 365; n += 17) {
      const { sunset } = new PrayerTimes(new Coordinates(city.lat, city.lng), day(n), bare)
      for (const prMethod of ['auto', 'custom']) {
        seed({ prMethod })
        if (timesFor(day(n), city).maghrib < sunset)
          early.push(`${city.n} ${day(n).toDateString()} ${prMethod}`)
      }
    }
  expect(early).toEqual([])
})

test('Kerala has the earlier Asr, as its calendars, and the rest of India the later', () => {
  const asr = (place: City) =>
    timesFor(new Date('2025-03-02T12:00'), place).asr.toLocaleTimeString('en-GB', {
      timeZone: 'Asia/Kolkata',
    })
  // Timeline Daily, “Ramadan 2025 Prayer Timetable In Kerala”: 15:56
  expect(asr(cityOf('كوتشي'))).toBe('15:57:00')
  const near = (lat: number, lng: number) => hanafi({ ...cityOf('كوتشي'), lat, lng })
  // Kasaragod, Kalpetta, Palakkad, Munnar, Parassala; Madikeri, Coimbatore, Theni, Nagercoil, Srinagar
  const inside = [
    near(12.5, 74.99),
    near(11.61, 76.08),
    near(10.77, 76.65),
    near(10.09, 77.06),
    near(8.34, 77.15),
  ]
  const outside = [
    near(12.42, 75.74),
    near(11.02, 76.96),
    near(10.01, 77.48),
    near(8.18, 77.43),
    near(34.09, 74.8),
  ]
  expect([inside, outside]).toEqual([Array(5).fill(false), Array(5).fill(true)])
})

test('a country’s table gives way to what the user chose', () => {
  const [beirut, karachi, nairobi] = ['بيروت', 'كراتشي', 'نيروبي'].map(cityOf)
  const at = (city: City, settings: Record<string, unknown>) => {
    localStorage.clear()
    seed(settings)
    const times = timesFor(day(100), city)
    return SIX.map(key => times[key].toLocaleTimeString('en-GB', { timeZone: city.tz }).slice(0, 5)).join(' ')
  }
  const league = at({ ...beirut, c: '' }, {})
  expect(at(beirut, {})).not.toBe(league)
  expect(at(beirut, { prMethod: 'MuslimWorldLeague' })).toBe(league)
  expect(at(nairobi, {})).toBe(at({ ...nairobi, c: '' }, {}))

  const asr = (settings: Record<string, unknown>, city = karachi) => at(city, settings).split(' ')[3]
  expect(asr({})).toBe(asr({ prAsr: 'hanafi' }))
  expect(asr({})).toBe(asr({ prMethod: 'Egyptian', prAsr: 'hanafi' }))
  expect(asr({ prAsr: 'shafi' }) < asr({})).toBe(true)
  expect(asr({}, cityOf('إسطنبول'))).toBe(asr({ prAsr: 'shafi' }, cityOf('إسطنبول')))
})

/** What timetables leave of the minutes that a user had set beside the bare method. */
async function minutesLeft(name: string, store: Record<string, unknown>) {
  localStorage.clear()
  const index = CITIES.findIndex(({ n }) => n === name)
  chooseCity(CITIES[index], index)
  seed(store)
  const left: string[] = []
  for (let start = 0; start < 2; start++) {
    await followTables()
    left.push(SIX.flatMap(key => (prAdj(key) ? `${key} ${prAdj(key)}` : [])).join())
  }
  chooseCity(CITIES[5], 5)
  expect(left[1], 'no store is moved twice').toBe(left[0])
  return left[0]
}

test.each<[string, Record<string, number>, string, Record<string, unknown>?]>([
  ['الجزائر', { maghrib: 4, isha: 1 }, 'isha 1'],
  ['عمّان', { sunrise: -6, fajr: 1 }, 'fajr 1'],
  ['أوسلو', { maghrib: 3 }, ''],
  ['عمّان', { maghrib: 3 }, 'maghrib 3', { prMethod: 'Egyptian' }],
])('minutes set by hand in %s, %o, leave %o beside the timetable', async (name, prAdj, left, store = {}) =>
  expect(await minutesLeft(name, { prMethod: 'auto', prAdj, ...store })).toBe(left),
)

test.each(['إسطنبول', 'باريس', 'برمنغهام'])(
  'minutes set by hand in %s count beside that timetable alone',
  async name => {
    const home = cityOf(name)
    chooseCity(home, 0)
    seed({ prAdj: { maghrib: -7 } })
    await followTables()
    const moved = CITIES.filter((city, i) => {
      chooseCity(city, i)
      return prAdj('maghrib')
    })
    const table = (city: City) => `${city.c} ${whoseTable(city)}`
    expect(moved).toEqual(CITIES.filter(city => table(city) === table(home)))
    chooseCity(CITIES[5], 5)
  },
)

test('a store that is first opened on a journey keeps the minutes of home', async () => {
  seed({ travel: { at: 1 }, prAdj: { maghrib: -7 } })
  for (const place of [{ ...cityOf('جدة'), gps: 1 as const }, cityOf('إسطنبول')]) {
    chooseCity(place, 0)
    await followTables()
  }
  expect(prAdj('maghrib')).toBe(-7)
  chooseCity(CITIES[5], 5)
})

test('a summer’s nights, reckoned anew, leave no minutes that put Fajr after dawn in Ramadan', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  for (const month of [1, 5, 9]) {
    vi.setSystemTime(new Date(2027, month, 15))
    expect(await minutesLeft('باريس', { prAdj: { fajr: 2 } })).toBe('fajr 2')
    expect(await minutesLeft('دبلن', { prAdj: { fajr: 10 } })).toBe('')
  }
  vi.useRealTimers()
})

test('beside a bare method the earlier Asr stays only where it was chosen', async () => {
  const index = CITIES.findIndex(({ n }) => n === 'كراتشي')
  chooseCity(CITIES[index], index)
  const asr = async (old: Record<string, unknown>) => {
    localStorage.clear()
    seed(old)
    await followTables()
    return [hanafi(), prAdj('asr')]
  }
  expect(await asr({ prAsr: 'shafi' })).toEqual([false, 0])
  // as the way back to the original settings left it
  expect(await asr({ prAsr: 'shafi', prMethod: 'auto', prHL: 'auto', prRamIsha: 'auto', prAdj: {} })).toEqual(
    [true, 0],
  )
  expect(await asr({ prAdj: { asr: 30 } })).toEqual([true, 0])
  expect(await asr({ prAsr: 'hanafi', prAdj: { asr: 2 } })).toEqual([true, 2])
  // a method that he chose has the earlier one
  expect(await asr({ prMethod: 'MuslimWorldLeague' })).toEqual([false, 0])
  chooseCity(CITIES[5], 5)
})

test('noon falls on the day that was asked for, everywhere and at both ends of the date line', () => {
  const far = CITIES.filter(({ lng }, i) => Math.abs(lng) > 150 || i % 9 === 0)
  const kiritimati = { ...place('MuslimWorldLeague', 1.87), lng: -157.4, tz: 'Pacific/Kiritimati' }
  const wrong = [...far, kiritimati].flatMap(city =>
    [10, 40, 305, 330]
      .map(day)
      .filter(date => {
        const noon = timesFor(date, city).dhuhr.toLocaleDateString('sv', { timeZone: city.tz })
        return noon !== date.toLocaleDateString('sv')
      })
      .map(date => `${city.n} ${date.toDateString()}`),
  )
  expect(wrong).toEqual([])
})

const minutes = (a: Date, b: Date) => Math.round((+b - +a) / 60_000)
const place = (m: string, lat = 24.7): City => ({ n: '', c: '', lat, lng: 46.7, m })
/** The last day of Shaban and the first of Ramadan, 1447. */
const [shaban, ramadan] = [new Date(2026, 1, 17, 12), new Date(2026, 1, 18, 12)]

test('Isha under Umm al-Qura comes two hours after Maghrib in Ramadan', () => {
  const gap = (date: Date, m = 'UmmAlQura') => {
    const { maghrib, isha } = timesFor(date, place(m))
    return minutes(maghrib, isha)
  }
  expect([gap(shaban), gap(ramadan), gap(ramadan, 'Gulf'), gap(ramadan, 'Qatar')]).toEqual([90, 120, 90, 90])
  seed({ hijriAdj: 1 })
  expect(gap(shaban)).toBe(120)
  seed({ prRamIsha: 'off' })
  expect(gap(ramadan)).toBe(90)
})

test('the user’s settings', () => {
  const plain = timesFor(day(80), place('Morocco'))
  const changed = (
    settings: Record<string, unknown>,
    key: 'fajr' | 'dhuhr' | 'asr' | 'maghrib' | 'isha',
    at = 24.7,
  ) => {
    localStorage.clear()
    const before = timesFor(day(170), place('Morocco', at))
    seed(settings)
    return minutes(before[key], timesFor(day(170), place('Morocco', at))[key])
  }
  seed({ prMethod: 'custom', prCustom: { f: 19, i: 17 } })
  const angles = timesFor(day(80), place('Morocco'))
  expect(SIX.map(key => minutes(angles[key], plain[key]))).toEqual([0, -4, 5, 0, 4, 0])

  expect(changed({ prAdj: { maghrib: 2, fajr: 'x' } }, 'maghrib')).toBe(2)
  expect(changed({ prAsr: 'hanafi' }, 'asr')).toBeGreaterThan(50)
  expect(changed({ prHL: 'seventh' }, 'isha', 48)).toBeLessThan(0)
  expect(changed({ prHL: 'angle' }, 'isha', 48.01)).toBe(0)
  expect(changed({ prMethod: 'unknown' }, 'fajr')).toBe(0)

  seed({ prMethod: 'custom', prCustom: { im: 90 } })
  const custom = timesFor(day(80), place('Morocco'))
  expect(minutes(custom.maghrib, custom.isha)).toBe(90)
})

test('the summary names what differs from the automatic choice', () => {
  expect(prSummary()).toBe('تلقائي · أم القرى (مكة المكرمة)')
  seed({ prAsr: 'hanafi', prAdj: { fajr: -1 } })
  expect(prSummary()).toBe('تلقائي · أم القرى (مكة المكرمة) · العصر على المذهب الحنفي · مع ضبط يدوي')
  seed({ prMethod: 'Egyptian', prAsr: 'shafi', prAdj: { fajr: 0 } })
  expect(prSummary()).toBe('الهيئة المصرية العامة للمساحة')
})
