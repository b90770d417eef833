import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { FURTHER } from '../../runtime/translation/lang'
import { isMethod } from '../methods'
import { CITIES, CITY_EN, cityGroups, gpsPlace, methodHere } from './cities'
import { kmBetween } from './geo'
import { CC_M, TZ_CC } from './zones'

test('a stored number always means the same place', () => {
  const places = CITIES.slice(0, 1348).map(({ lat, lng }) => `${lat.toFixed(1)} ${lng.toFixed(1)}`)
  expect(createHash('md5').update(places.join()).digest('hex')).toBe('12423911d76ada022db173d4b5735bcd')
  expect(CITIES[3]).toMatchObject({ n: 'مكة المكرمة', lat: 21.4225, lng: 39.8262 })
  expect(CITIES[5]).toMatchObject({ n: 'الرياض', tz: 'Asia/Riyadh', m: 'UmmAlQura' })
})

test('every place has a known method and a clock that fits its longitude', () => {
  const january = new Date('2026-01-15T12:00Z')
  const odd = CITIES.filter(({ tz, lng, m }) => {
    const local = new Date(`${january.toLocaleString('sv', { timeZone: tz })}Z`)
    const ahead = (+local - +january) / 3_600_000 - lng / 15
    return !isMethod(m) || Math.abs(((ahead + 36) % 24) - 12) > 3
  })
  expect(odd.map(({ n, tz }) => `${n} ${tz}`)).toEqual([])
})

test('a country has one method', () => {
  const odd = CITIES.filter(({ tz, m }) => m !== (CC_M.get(TZ_CC.get(tz!)!) ?? 'MuslimWorldLeague'))
  expect(odd.map(({ n, m }) => `${n} ${m}`)).toEqual([])
})

test('a position is named after the nearest city', () => {
  vi.stubEnv('TZ', 'Asia/Riyadh')
  const riyadh = CITIES[5]
  const north = (km: number) => gpsPlace(riyadh.lat + km / 111.19, riyadh.lng)
  expect(gpsPlace(riyadh.lat, riyadh.lng)).toEqual({ ...riyadh, gps: 1, km: 0 })
  expect(north(39.9)).toMatchObject({ n: 'الرياض', km: 40 })
  expect(north(40.1)).toMatchObject({ n: 'قرب الرياض', tz: 'Asia/Riyadh', m: 'UmmAlQura' })
  const ocean = gpsPlace(-50, -120)
  expect(ocean).toMatchObject({ n: 'موقعي الحالي', c: '' })
  expect(ocean.tz).toBeUndefined()
  expect(kmBetween(CITIES[3], riyadh)).toBeCloseTo(790, -1)
})

test.each<[string, string, number, number, string, string, string?]>([
  ['Penang', 'Asia/Kuala_Lumpur', 5.4141, 100.3288, 'JAKIM', 'Asia/Kuala_Lumpur'],
  ['Amritsar', 'Asia/Kolkata', 31.634, 74.8723, 'Karachi', 'Asia/Kolkata'],
  ['Indianapolis', 'America/Indianapolis', 39.7684, -86.158, 'NorthAmerica', 'America/Indianapolis'],
  ['Kırklareli', 'Europe/Istanbul', 41.7351, 27.2252, 'Turkey', 'Europe/Istanbul', 'قرب أدرنة'],
  ['Ruili', 'Asia/Shanghai', 24.01, 97.85, 'MuslimWorldLeague', 'Asia/Shanghai', 'قرب ماندالاي'],
  ['Ahvaz', 'Asia/Tehran', 31.3183, 48.6706, 'Tehran', 'Asia/Tehran'],
  ['Egypt’s Rafah', 'Africa/Cairo', 31.28, 34.24, 'Egyptian', 'Africa/Cairo', 'الشيخ زويد'],
  ['Friedrichshafen', 'Europe/Berlin', 47.65, 9.48, 'MuslimWorldLeague', 'Europe/Berlin', 'كونستانس'],
  [
    'Brussels on a Windows that was set up in France',
    'Europe/Paris',
    50.87,
    4.4,
    'MuslimWorldLeague',
    'Europe/Brussels',
    'بروكسل',
  ],
  [
    'Johor Bahru on Singapore’s zone',
    'Asia/Singapore',
    1.46,
    103.76,
    'JAKIM',
    'Asia/Singapore',
    'جوهور باهرو',
  ],
  ['Singapore’s Woodlands', 'Asia/Singapore', 1.437, 103.786, 'Singapore', 'Asia/Singapore', 'سنغافورة'],
  ['Kuwait on Riyadh’s zone', 'Asia/Riyadh', 29.37, 47.98, 'Kuwait', 'Asia/Kuwait', 'الكويت'],
  ['Jerusalem on Hebron’s zone', 'Asia/Hebron', 31.78, 35.23, 'MuslimWorldLeague', 'Asia/Hebron', 'القدس'],
  ['a visitor to London', 'Asia/Riyadh', 51.5, -0.12, 'MoonsightingCommittee', 'Europe/London', 'لندن'],
  [
    'a visitor to a village near Delhi',
    'Europe/London',
    29.97,
    77.55,
    'Karachi',
    'Asia/Kolkata',
    'قرب نيودلهي',
  ],
  ['a visitor to Chicago', 'America/New_York', 41.88, -87.63, 'NorthAmerica', 'America/Chicago', 'شيكاغو'],
  ['a zone of no country', 'UTC', 41.05, 29.01, 'Turkey', 'Europe/Istanbul', 'إسطنبول'],
])('the clock and method of the user’s side of a border: %s', (_, zone, lat, lng, method, clock, name) => {
  vi.stubEnv('TZ', zone)
  const { n, m, tz } = gpsPlace(lat, lng)
  const time = (timeZone?: string) => new Date('2026-07-01T12:00Z').toLocaleString('sv', { timeZone })
  expect([m, time(tz), n]).toEqual([method, time(clock), name ?? n])
})

test('far from every city the device’s zone tells the method', () => {
  const resolved = vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions')
  for (const [timeZone, method] of [
    ['Europe/London', 'MoonsightingCommittee'],
    ['Europe/Lisbon', 'MuslimWorldLeague'],
    ['Asia/Calcutta', 'Karachi'],
    ['Asia/Kolkata', 'Karachi'],
    ['US/Eastern', 'NorthAmerica'],
    ['Asia/Saigon', 'MuslimWorldLeague'],
    ['UTC', 'MuslimWorldLeague'],
    ['America/Nowhere_Yet', 'NorthAmerica'],
    ['Europe/Kazan', 'Russia'],
  ]) {
    resolved.mockReturnValue({ timeZone } as Intl.ResolvedDateTimeFormatOptions)
    expect([timeZone, methodHere()]).toEqual([timeZone, method])
  }
  resolved.mockRestore()
})

test('the list opens with the Arab countries, and each city stands in its own once', () => {
  const groups = cityGroups()
  expect(groups.slice(0, 3).map(([country]) => country)).toEqual(['مصر', 'السعودية', 'الإمارات'])
  expect(groups.flatMap(([, cities]) => cities).sort((a, b) => a - b)).toEqual([...CITIES.keys()])
  expect(CITY_EN.get('حيدر آباد')).toBe('Hyderabad Pakistan')
})

test('a country’s towns have names of their own in every language', () => {
  const read = (file: string) => JSON.parse(readFileSync(`app/layers/${file}.json`, 'utf8'))
  const english = read('en/start/places')
  for (const lang of FURTHER) {
    const names = { ...read(`${lang}/start/places`), ...read(`${lang}/cities`) }
    const shown = CITIES.map(({ n, c, english: en }) => {
      const name = en || english[n]
      return `${c}: ${names[name] ?? name}`
    })
    expect([lang, shown.filter((name, i) => shown.indexOf(name) < i)]).toEqual([lang, []])
  }
})
