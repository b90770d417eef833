import { expect, test } from 'vitest'
import { CITIES } from './cities/cities'
import type { City } from './cities/geo'
import { chooseCity } from './city'
import { atKaaba, dirName, qiblaBearing, qiblaLine } from './qibla'

const at = (lat: number, lng: number, more = {}) =>
  chooseCity({ n: 'هنا', c: '', lat, lng, m: 'MuslimWorldLeague', ...more } as City, -1)

test.each([
  ['Cairo', 30.0444, 31.2357, 136.1, 'ناحية الجنوب الشرقي'],
  ['London', 51.5074, -0.1278, 119, 'ناحية الجنوب الشرقي'],
  ['New York', 40.7128, -74.006, 58.5, 'ناحية الشمال الشرقي'],
  ['Jakarta', -6.2088, 106.8456, 295.2, 'ناحية الشمال الغربي'],
  ['south of the Kaaba', -10, 39.8262, 0, 'ناحية الشمال'],
])('the way from %s', (_, lat, lng, bearing, name) => {
  at(lat, lng)
  expect(qiblaBearing()).toBeCloseTo(bearing, 0)
  expect(dirName(qiblaBearing())).toBe(name)
})

test('eight directions, each 45 degrees wide', () => {
  expect([0, 22.4, 22.5, 337.4, 337.5].map(dirName)).toEqual([
    'ناحية الشمال',
    'ناحية الشمال',
    'ناحية الشمال الشرقي',
    'ناحية الشمال الغربي',
    'ناحية الشمال',
  ])
})

test('the listed Makkah has no direction, a position there has', () => {
  const makkah = CITIES.find(city => city.n === 'مكة المكرمة')!
  chooseCity(makkah, 3)
  expect([atKaaba(), qiblaLine()]).toEqual([true, 'أنت في مكة المكرمة'])
  at(21.4225, 39.83, { gps: 1 })
  expect([atKaaba(), qiblaLine()]).toEqual([false, '270° ناحية الغرب'])
})
