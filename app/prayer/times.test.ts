import { beforeEach, expect, test, vi } from 'vitest'
import { CITIES, type City } from './cities/cities'
import { prSummary, SIX, timesFor } from './times'

const kept = new Map<string, string>()
vi.stubGlobal('localStorage', { getItem: (key: string) => kept.get(key) ?? null })
const set = (settings: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(settings)) kept.set(`app4:${key}`, JSON.stringify(value))
}
beforeEach(() => kept.clear())

const day = (n: number) => new Date(2026, 0, 1 + n, 12)

test('every listed city has its six times in order, the polar ones on every day', () => {
  const wrong: string[] = []
  CITIES.forEach((city, i) => {
    const step = Math.abs(city.lat) > 60 ? 1 : 7
    for (let n = i % step; n < 365; n += step) {
      const times = timesFor(day(n), city)
      if (!SIX.every((key, k) => times[key] > (k ? times[SIX[k - 1]] : 0))) wrong.push(`${city.n} ${n}`)
    }
  })
  expect(wrong).toEqual([])
})

/** From another ephemeris, with the angles and minutes that each authority names. */
test.each([
  ['مكة المكرمة', '05:17 06:33 12:31 15:54 18:29 19:59'],
  ['أنقرة', '05:37 07:00 13:04 16:21 18:58 20:15'],
  ['دبي', '05:16 06:30 12:32 15:56 18:29 19:43'],
  ['الدوحة', '04:32 05:48 11:44 15:08 17:41 19:11'],
  ['الكويت', '04:44 06:03 11:58 15:21 17:54 19:10'],
  ['سنغافورة', '05:55 07:12 13:16 16:24 19:18 20:27'],
  ['طهران', '04:58 06:21 12:14 15:35 18:26 19:13'],
])('%s on 11 March 2027, to the minute', (name, times) => {
  const city = CITIES.find(({ n }) => n === name)!
  const all = timesFor(new Date(2027, 2, 11, 12), city)
  times.split(' ').forEach((time, i) => {
    const shown = all[SIX[i]].toLocaleTimeString('en-GB', { timeZone: city.tz })
    const [h, m] = shown.split(':')
    const [hour, minute] = time.split(':')
    expect(Math.abs((+h - +hour) * 60 + +m - +minute), `${SIX[i]} ${shown}`).toBeLessThanOrEqual(1)
  })
})

test('noon falls on the day that was asked for, everywhere and at both ends of the date line', () => {
  const wrong = CITIES.filter(({ lng }, i) => Math.abs(lng) > 150 || i % 9 === 0).flatMap(city =>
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
  set({ hijriAdj: 1 })
  expect(gap(shaban)).toBe(120)
  set({ prRamIsha: 'off' })
  expect(gap(ramadan)).toBe(90)
})

test('the user’s settings', () => {
  const plain = timesFor(day(80), place('Morocco'))
  const changed = (
    settings: Record<string, unknown>,
    key: 'fajr' | 'dhuhr' | 'asr' | 'maghrib' | 'isha',
    at = 24.7,
  ) => {
    kept.clear()
    const before = timesFor(day(170), place('Morocco', at))
    set(settings)
    return minutes(before[key], timesFor(day(170), place('Morocco', at))[key])
  }
  set({ prMethod: 'custom', prCustom: { f: 19, i: 17 } })
  const angles = timesFor(day(80), place('Morocco'))
  expect(SIX.map(key => minutes(angles[key], plain[key]))).toEqual([0, 0, 5, 0, 5, 0])

  expect(changed({ prAdj: { maghrib: 2, fajr: 'x' } }, 'maghrib')).toBe(2)
  expect(changed({ prAsr: 'hanafi' }, 'asr')).toBeGreaterThan(50)
  expect(changed({ prHL: 'seventh' }, 'isha', 48)).toBeLessThan(0)
  expect(changed({ prHL: 'seventh' }, 'isha', 48.01)).toBe(0)
  expect(changed({ prMethod: 'unknown' }, 'fajr')).toBe(0)

  set({ prMethod: 'custom', prCustom: { im: 90 } })
  const custom = timesFor(day(80), place('Morocco'))
  expect(minutes(custom.maghrib, custom.isha)).toBe(90)
})

test('the summary names what differs from the automatic choice', () => {
  expect(prSummary()).toBe('تلقائي · أم القرى (مكة المكرمة)')
  set({ prAsr: 'hanafi', prAdj: { fajr: -1 } })
  expect(prSummary()).toBe('تلقائي · أم القرى (مكة المكرمة) · العصر على المذهب الحنفي · مع ضبط يدوي')
  set({ prMethod: 'Egyptian', prAsr: 'shafi', prAdj: { fajr: 0 } })
  expect(prSummary()).toBe('الهيئة المصرية العامة للمساحة')
})
