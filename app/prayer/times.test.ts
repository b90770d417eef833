import { CalculationParameters, Coordinates, PrayerTimes } from 'adhan'
import { expect, test } from 'vitest'
import { seed } from '../../tests/stand-in'
import { CITIES } from './cities/cities'
import type { City, Point } from './cities/geo'
import { chooseCity } from './city'
import { tableFor } from './tables'
import { followTables, hanafi, type Key, prAdj, prSummary, SIX, timesFor } from './times'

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

/** Each of the six within a minute, on the city's clock. */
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
  // UAE Awqaf
  ['دبي', '2018-03-01', '05:25 06:39 12:34 15:54 18:24 19:38'],
  ['دبي', '2018-09-01', '04:40 05:56 12:22 15:51 18:41 19:57'],
  // Diyanet
  ['أنقرة', '2019-01-15', '06:33 08:02 13:03 15:32 17:54 19:17'],
  ['أنقرة', '2019-07-15', '03:35 05:25 13:00 16:56 20:24 22:06'],
  // MUIS
  ['سنغافورة', '2020-01-08', '05:48 07:10 13:13 16:37 19:14 20:28'],
  ['سنغافورة', '2020-07-15', '05:43 07:06 13:12 16:36 19:17 20:31'],
  // Jamia Uloom-ul-Islamia Banuri Town
  ['كراتشي', '2026-10-15', '05:14 06:30 - 16:28 18:05 19:21'],
  ['كراتشي', '2026-10-21', '05:16 06:33 - 16:23 18:00 19:16'],
  // Dhaka permanent calendar
  ['دكا', '2026-01-01', '05:22 06:41 12:06 15:46 17:27 18:45'],
  ['دكا', '2026-06-15', '03:44 05:10 12:03 16:38 18:50 20:17'],
  // Egyptian General Authority of Survey
  ['القاهرة', '2025-09-01', '05:02 06:32 12:55 16:29 19:17 20:37'],
  ['القاهرة', '2025-09-25', '05:18 06:45 12:47 16:12 18:48 20:05'],
  ['أسوان', '2026-11-01', '04:31 05:54 11:32 14:45 17:09 18:24'],
  ['أسوان', '2026-11-25', '04:44 06:10 11:35 14:39 17:00 18:18'],
  // Diyanet
  ['إسطنبول', '2026-02-19', '06:22 07:47 13:23 16:20 18:49 20:09'],
  ['إسطنبول', '2026-03-15', '05:45 07:09 13:18 16:38 19:17 20:36'],
  ['إزمير', '2026-02-19', '06:29 07:51 13:30 16:31 19:00 20:16'],
  ['إزمير', '2026-03-15', '05:55 07:16 13:25 16:47 19:25 20:41'],
  ['ديار بكر', '2026-02-19', '05:37 06:58 12:38 15:40 18:08 19:24'],
  ['ديار بكر', '2026-03-15', '05:03 06:24 12:33 15:55 18:33 19:48'],
  // Ministry of Religious Affairs, Algeria
  ['الجزائر', '2020-12-01', '06:11 07:43 12:37 15:14 17:35 18:59'],
  ['الجزائر', '2021-06-01', '03:42 05:31 12:46 16:37 20:05 21:43'],
  ['وهران', '2020-12-01', '06:25 07:56 12:52 15:32 17:53 19:16'],
  ['وهران', '2021-06-01', '04:03 05:49 13:01 16:50 20:18 21:54'],
  ['قسنطينة', '2020-12-01', '05:57 07:28 12:23 15:01 17:22 18:46'],
  ['قسنطينة', '2021-06-01', '03:31 05:18 12:32 16:23 19:50 21:28'],
  // Sunni Endowment Diwan, Iraq
  ['بغداد', '2026-12-21', '05:33 07:01 12:06 14:44 17:02 18:23'],
  ['بغداد', '2026-06-10', '03:10 04:51 12:07 15:49 19:15 20:47'],
  // islom.uz, Uzbekistan
  ['طشقند', '2026-11-04', '05:37 06:58 12:07 15:33 17:19 18:35'],
  ['طشقند', '2026-11-27', '06:01 07:25 12:11 15:15 17:00 18:20'],
  // Government of Yemen, Aden
  ['عدن', '2026-11-01', '04:48 05:53 11:46 15:04 17:34 18:42'],
  ['عدن', '2026-11-30', '04:57 06:05 11:51 15:06 17:32 18:43'],
  // JAKIM, zone WLY01
  ['كوالالمبور', '2026-10-15', '05:50 06:57 13:02 16:18 19:02 20:11'],
  ['كوالالمبور', '2026-10-19', '05:49 06:56 13:01 16:18 19:01 20:11'],
  // DUM RF (dumrf.ru), rebuilt
  ['موسكو', '2026-10-01', '04:27 06:27 12:24 15:18 18:10 19:47'],
  ['موسكو', '2026-11-22', '06:04 08:14 12:21 13:52 16:17 18:05'],
  // INM (meteo.tn), Tunisia
  ['تونس', '2026-01-01', '05:59 07:32 12:30 14:55 17:16 18:47'],
  ['تونس', '2026-06-15', '03:07 04:59 12:27 16:11 19:43 21:33'],
  ['سوسة', '2026-01-01', '05:56 07:27 12:28 14:56 17:17 18:47'],
  ['سوسة', '2026-06-15', '03:11 05:00 12:25 16:07 19:38 21:25'],
  ['القيروان', '2026-01-01', '05:57 07:28 12:30 14:59 17:21 18:50'],
  ['القيروان', '2026-06-15', '03:13 05:02 12:27 16:09 19:41 21:28'],
  ['صفاقس', '2026-01-01', '05:53 07:23 12:27 14:58 17:20 18:48'],
  ['صفاقس', '2026-06-15', '03:16 05:02 12:24 16:04 19:35 21:19'],
  // CERFI, Seminary of Imams, Dakar
  ['داكار', '2026-11-01', '05:50 - 12:55 16:14 18:43 19:43'],
  ['داكار', '2026-11-25', '06:00 - 12:58 16:14 18:39 19:39'],
  // Ministry of Awqaf, Jordan
  ['عمّان', '2026-01-01', '06:09 07:30 12:40 15:25 17:50 19:10'],
  ['عمّان', '2026-06-21', '03:50 05:24 12:38 16:19 19:53 21:26'],
  // Muftiate of Kazakhstan (muftyat.kz)
  ['شيمكنت', '2026-12-12', '06:17 07:38 12:18 15:11 16:52 18:13'],
  ['شيمكنت', '2026-12-27', '06:25 07:47 12:25 15:17 16:58 18:20'],
  // Ministry of Endowments, Oman (mara.gov.om)
  ['صلالة', '2026-02-13', '05:38 06:51 12:43 16:02 18:30 19:38'],
  ['صلالة', '2026-05-31', '04:29 05:49 12:26 15:47 18:58 20:14'],
  ['مسقط', '2028-12-23', '05:25 06:46 12:11 15:11 17:31 18:47'],
  ['مسقط', '2028-12-31', '05:28 06:49 12:15 15:16 17:36 18:51'],
  // Dar al-Fatwa, Lebanon
  ['بيروت', '2026-12-28', '05:04 06:42 11:39 14:18 16:41 18:03'],
  ['بيروت', '2026-06-21', '03:31 05:27 12:39 16:24 19:56 21:33'],
  // Al-Aqsa perpetual timetable
  ['القدس', '2026-01-01', '05:12 06:36 11:42 14:27 16:52 18:13'],
  ['القدس', '2026-06-15', '03:53 05:30 12:39 16:19 19:52 21:25'],
  // Qatar Calendar House, perpetual
  ['الدوحة', '2026-01-01', '04:57 06:20 11:37 14:36 16:57 18:27'],
  ['الدوحة', '2026-06-15', '03:13 04:43 11:34 14:57 18:27 19:57'],
  // Supreme Council for Islamic Affairs, Bahrain
  ['المنامة', '2027-05-12', '03:27 04:52 11:35 15:03 18:16 19:40'],
  ['المنامة', '2027-06-03', '03:15 04:44 11:37 15:02 18:27 19:55'],
  // Muftiate of Kyrgyzstan
  ['بيشكك', '2026-11-11', '06:10 07:48 12:46 16:02 17:50 19:09'],
  ['بيشكك', '2026-11-27', '06:27 08:07 12:49 15:50 17:37 18:59'],
  // Ministry of Islamic Affairs, Mauritania
  ['نواكشوط', '2025-03-01', '06:04 07:22 13:16 16:38 19:13 20:20'],
  ['نواكشوط', '2025-03-25', '05:45 07:03 13:10 16:33 19:19 20:26'],
  // Executive of the Muslims of Belgium
  ['بروكسل', '2026-12-17', '06:38 08:38 12:39 14:22 16:39 18:39'],
  ['بروكسل', '2026-12-29', '06:43 08:43 12:45 14:29 16:46 18:46'],
  // Islamic Community of Bosnia (vaktija.ba)
  ['سراييفو', '2026-01-01', '05:31 07:15 11:51 14:01 16:25 17:57'],
  ['سراييفو', '2026-06-15', '02:27 04:56 12:48 16:54 20:36 22:42'],
  ['توزلا', '2026-01-01', '05:32 07:16 11:50 13:58 16:22 17:54'],
  ['توزلا', '2026-06-15', '02:23 04:52 12:47 16:56 20:38 22:44'],
  // All Ceylon Jamiyyathul Ulama
  ['كولومبو', '2026-01-01', '05:00 06:22 12:15 15:37 18:07 19:21'],
  ['كولومبو', '2026-06-15', '04:31 05:56 12:12 15:40 18:28 19:44'],
  // Male table (namaadhu), Maldives
  ['ماليه', '2026-12-03', '04:40 05:57 12:00 15:20 17:54 19:11'],
  ['ماليه', '2026-12-27', '04:52 06:08 12:11 15:31 18:05 19:23'],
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
])('%s on %s, to the minute', (name, date, times) => meets({ ...cityOf(name), c: '' }, date, times))

test('whoever presses the row that names his own country’s table keeps its times, all year', () => {
  const countries = new Map(CITIES.map(city => [city.c, city]))
  const named = [...countries.values()].filter(city => tableFor(city) && !tableFor(city)!.by)
  expect(named).toHaveLength(20)
  for (const city of named)
    for (let n = 0; n < 365; n++) {
      seed({ prMethod: 'auto' })
      const automatic = timesFor(day(n), city)
      seed({ prMethod: city.m })
      expect(timesFor(day(n), city), `${city.n} ${n}`).toEqual(automatic)
    }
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
  const [beirut, karachi, sanaa] = ['بيروت', 'كراتشي', 'صنعاء'].map(cityOf)
  const at = (city: City, settings: Record<string, unknown>) => {
    localStorage.clear()
    seed(settings)
    const times = timesFor(day(100), city)
    return SIX.map(key => times[key].toLocaleTimeString('en-GB', { timeZone: city.tz }).slice(0, 5)).join(' ')
  }
  const league = at({ ...beirut, c: '' }, {})
  expect(at(beirut, {})).not.toBe(league)
  expect(at(beirut, { prMethod: 'MuslimWorldLeague' })).toBe(league)
  expect(at(sanaa, {})).toBe(at({ ...sanaa, c: '' }, {}))

  const asr = (settings: Record<string, unknown>, city = karachi) => at(city, settings).split(' ')[3]
  expect(asr({})).toBe(asr({ prAsr: 'hanafi' }))
  expect(asr({})).toBe(asr({ prMethod: 'Egyptian', prAsr: 'hanafi' }))
  expect(asr({ prAsr: 'shafi' }) < asr({})).toBe(true)
  expect(asr({}, cityOf('إسطنبول'))).toBe(asr({ prAsr: 'shafi' }, cityOf('إسطنبول')))
})

test.each<[string, Record<string, number>, string?]>([
  ['الجزائر', { maghrib: 4, isha: 1 }],
  ['عمّان', { sunrise: -6, fajr: 1 }],
  // minutes that met no table then stay as they are when they come to one
  ['أوسلو', { maghrib: 3 }],
  ['عمّان', { maghrib: 3 }, 'Egyptian'],
  // the row of his own country had brought its bare angles
  ['الجزائر', { maghrib: 4 }, 'Algeria'],
])(
  'minutes set in %s before the table counted keep the time that the user saw',
  (name, own, prMethod = 'auto') => {
    const at = (place: string) => {
      const index = CITIES.findIndex(({ n }) => n === place)
      chooseCity(CITIES[index], index)
    }
    at(name)
    seed({ prMethod, prAdjTable: prMethod !== 'auto' })
    const plain = timesFor(new Date(), { ...cityOf(name), c: '' })
    seed({ prAdj: own })
    for (let start = 0; start < 2; start++) {
      followTables()
      for (const [key, n] of Object.entries(own) as [Key, number][])
        expect(Math.abs(minutes(plain[key], timesFor(new Date())[key]) - n), key).toBeLessThanOrEqual(1)
    }
    const kept = SIX.map(prAdj)
    at('مسقط')
    seed({ prMethod: 'auto' })
    followTables()
    expect(SIX.map(prAdj)).toEqual(kept)
    at('الرياض')
  },
)

test('only an Asr that was chosen before the tables came stays the earlier one', () => {
  const index = CITIES.findIndex(({ n }) => n === 'كراتشي')
  chooseCity(CITIES[index], index)
  const asr = (old: Record<string, unknown>) => {
    localStorage.clear()
    seed(old)
    followTables()
    return [hanafi(), prAdj('asr')]
  }
  expect(asr({ prAsr: 'shafi' })).toEqual([false, 0])
  // as the way back to the original settings left it
  expect(asr({ prAsr: 'shafi', prMethod: 'auto', prHL: 'auto', prRamIsha: 'auto', prAdj: {} })).toEqual([
    true,
    0,
  ])
  expect(asr({ prAdj: { asr: 30 } })).toEqual([true, 0])
  expect(asr({ prAsr: 'hanafi', prAdj: { asr: 2 } })).toEqual([true, 2])
  // a method that he chose had brought the earlier one
  expect(asr({ prMethod: 'MuslimWorldLeague', prAdjTable: true })).toEqual([false, 0])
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
