import { expect, test } from 'vitest'
import { seed } from '../../tests/stand-in'
import { CITIES } from './cities/cities'
import type { City } from './cities/geo'
import { chooseCity } from './city'
import { dirName, qiblaBearing, qiblaLine } from './qibla'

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

test.each([
  ['the listed Makkah', CITIES[3], 'أنت في مكة المكرمة'],
  [
    '3 km from the Kaaba, known to a street',
    { lat: 21.4225, lng: 39.855, gps: 1, rough: 80 },
    '270° ناحية الغرب',
  ],
  ['the same, known to a town', { lat: 21.4225, lng: 39.855, gps: 1, rough: 5000 }, 'موقعك معروف بالتقريب'],
  [
    'a position kept before anybody asked how rough it is',
    { lat: 21.4225, lng: 39.855, gps: 1 },
    'موقعك معروف بالتقريب',
  ],
  [
    'Riyadh, known to a town',
    { lat: 24.7136, lng: 46.6753, gps: 1, rough: 14_000 },
    '244° ناحية الجنوب الغربي',
  ],
])('a direction is told where the position can bear it: %s', (_, place, line) => {
  at(place.lat, place.lng, place)
  expect(qiblaLine()).toBe(line)
})

test('who has chosen no city is shown no other’s way: from Jeddah it leads east, from Riyadh south-west', () => {
  seed({ city2: null })
  expect(qiblaLine()).toBe('اختر مدينتك')
})
