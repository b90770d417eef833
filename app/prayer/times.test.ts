import { expect, test } from 'vitest'
import { seed } from '../../tests/stand-in'
import { CITIES } from './cities/cities'
import type { City, Point } from './cities/place'
import { prSummary, SIX, timesFor } from './times'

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

const cityOf = (name: string) => CITIES.find(({ n }) => n === name)!

/** Each of the six within a minute, on the city's own method and clock. */
function meets(city: City, date: string, times: string) {
  const all = timesFor(new Date(`${date}T12:00`), city)
  const clock = (time: string) => +time.slice(0, 2) * 60 + +time.slice(3, 5)
  times.split(' ').forEach((time, i) => {
    const shown = all[SIX[i]].toLocaleTimeString('en-GB', { timeZone: city.tz })
    if (time !== '-')
      expect(Math.abs(clock(shown) - clock(time)), `${SIX[i]} ${shown}`).toBeLessThanOrEqual(1)
  })
}

test.each<[string, string, string, Point?]>([
  // Kemenag
  ['جاكرتا', '2026-01-08', '04:23 05:42 12:03 15:28 18:16 19:31'],
  ['جاكرتا', '2026-07-16', '04:45 06:02 12:02 15:24 17:56 19:09'],
  // JAKIM, zone MLK01: the table is for a point near Malacca
  ['كوالالمبور', '2026-01-08', '06:05 07:19 13:20 16:43 19:19 20:33', { lat: 2.3833, lng: 101.9833 }],
  ['كوالالمبور', '2026-07-16', '05:57 07:10 13:20 16:44 19:26 20:40', { lat: 2.3833, lng: 101.9833 }],
  // Ministry of Habous
  ['فاس', '2020-01-08', '06:52 08:21 13:32 16:08 18:33 19:51'],
  ['فاس', '2020-07-15', '04:32 06:15 13:31 17:11 20:38 22:06'],
  ['مراكش', '2020-01-29', '06:58 08:22 13:50 16:42 19:09 20:22'],
  ['مراكش', '2020-07-15', '04:54 06:33 13:43 17:18 20:44 22:08'],
  ['طنجة', '2020-01-08', '06:57 08:30 13:35 16:08 18:31 19:52'],
  ['طنجة', '2020-07-15', '04:26 06:15 13:34 17:18 20:44 22:17'],
  ['الدار البيضاء', '2020-01-08', '07:02 08:32 13:42 16:20 18:43 20:02'],
  ['الدار البيضاء', '2020-07-15', '04:45 06:28 13:42 17:21 20:46 22:15'],
  ['الرباط', '2020-01-08', '06:59 08:30 13:39 16:16 18:38 19:58'],
  ['الرباط', '2020-07-15', '04:39 06:24 13:38 17:18 20:43 22:13'],
  // Umm al-Qura calendar
  ['مكة المكرمة', '2016-03-05', '05:22 06:37 12:33 15:55 18:27 19:57'],
  ['مكة المكرمة', '2016-09-04', '04:48 06:04 12:20 15:45 18:34 20:04'],
  // Qatar Ministry of Awqaf
  ['الدوحة', '2016-03-01', '04:41 05:57 11:46 15:07 17:37 19:07'],
  ['الدوحة', '2016-09-01', '03:56 05:14 11:34 15:03 17:54 19:24'],
  // UAE Awqaf
  ['دبي', '2018-03-01', '05:25 06:39 12:34 15:54 18:24 19:38'],
  ['دبي', '2018-09-01', '04:40 05:56 12:22 15:51 18:41 19:57'],
  // Diyanet
  ['أنقرة', '2019-01-15', '06:33 08:02 13:03 15:32 17:54 19:17'],
  ['أنقرة', '2019-07-15', '03:35 05:25 13:00 16:56 20:24 22:06'],
  // MUIS
  ['سنغافورة', '2020-01-08', '05:48 07:10 13:13 16:37 19:14 20:28'],
  ['سنغافورة', '2020-07-15', '05:43 07:06 13:12 16:36 19:17 20:31'],
])('%s on %s, as its authority published it', (name, date, times, point) =>
  meets({ ...cityOf(name), ...point }, date, times),
)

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
])('%s on %s, to the minute', (name, date, times) => meets(cityOf(name), date, times))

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
  expect(SIX.map(key => minutes(angles[key], plain[key]))).toEqual([0, -4, 5, 0, 5, 0])

  expect(changed({ prAdj: { maghrib: 2, fajr: 'x' } }, 'maghrib')).toBe(2)
  expect(changed({ prAsr: 'hanafi' }, 'asr')).toBeGreaterThan(50)
  expect(changed({ prHL: 'seventh' }, 'isha', 48)).toBeLessThan(0)
  expect(changed({ prHL: 'seventh' }, 'isha', 48.01)).toBe(0)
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
