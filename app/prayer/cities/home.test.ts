import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../../tests/stand-in'
import { DAY } from '../../runtime/days'
import { chooseCity } from '../city'
import { CITIES, gpsPlace } from './cities'
import { keepHome, liveHere, travelsHere } from './home'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const cityOf = (name: string) => CITIES.find(({ n }) => n === name)!
const [jakarta, makkah, istanbul, sofia] = ['جاكرتا', 'مكة المكرمة', 'إسطنبول', 'صوفيا'].map(cityOf)

/** Chosen from the list. */
function choose(place: (typeof CITIES)[number]) {
  keepHome(place)
  chooseCity(place, CITIES.indexOf(place))
}
/** Found there by a check, which moves the city to the position. */
function found(place: (typeof CITIES)[number], chosen = false) {
  const travels = travelsHere(place, chosen)
  if (!chosen) chooseCity(gpsPlace(place.lat, place.lng), -1)
  return travels
}

test('looking at another city’s times makes no traveller, not even before he chose his own', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  choose(makkah)
  expect(found(jakarta)).toBe(false)
  localStorage.clear()
  choose(jakarta)
  choose(makkah)
  expect(found(jakarta)).toBe(false)
  choose(makkah)
  expect(found(jakarta)).toBe(false)
  // first found on a journey
  localStorage.clear()
  choose(makkah)
  choose(jakarta)
  vi.stubEnv('TZ', 'Europe/Istanbul')
  expect([found(istanbul), found(jakarta)]).toEqual([true, false])
})

test('a city chosen on the way is no home, and coming home ends the journey', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  choose(jakarta)
  vi.stubEnv('TZ', 'Europe/Istanbul')
  choose(istanbul)
  expect([found(istanbul, true), found(sofia), found(jakarta)]).toEqual([true, true, false])
})

test('whose town isn’t in the list lives there, and not in the next city, which he chose', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  const [delhi, mumbai] = ['نيودلهي', 'مومباي'].map(cityOf)
  const saharanpur = { ...delhi, lat: 29.97, lng: 77.55 }
  choose(delhi)
  expect([found(saharanpur), found(mumbai), found(saharanpur)]).toEqual([false, true, false])
  // nor is he a traveller in Delhi, if that was home and he was first found on the way
  expect(found(delhi)).toBe(false)
})

test('who was always found in his city, before a home was kept, is at home there', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  const surabaya = cityOf('سورابايا')
  chooseCity(jakarta, CITIES.indexOf(jakarta))
  seed({ geoOK: true, cityZone: '' })
  expect([found(surabaya), found(jakarta), found(surabaya)]).toEqual([true, false, true])
})

test.each([
  ['in the city that he chose', true, 0, false],
  ['after weeks in one place', false, 19, false],
  ['but not on the first days of a journey', false, 2, true],
])('a city only looked at was kept as his home: it goes %s', (_, chosen, days, travels) => {
  seed({ city2: -1, homeLoc: { lat: makkah.lat, lng: makkah.lng }, travel: { at: Date.now() - days * DAY } })
  chooseCity(gpsPlace(jakarta.lat, jakarta.lng), -1)
  expect(travelsHere(jakarta, chosen)).toBe(travels)
  // it may have been his home after all, and this a long journey from there
  expect([travelsHere(makkah, false), travelsHere(istanbul, false)]).toEqual([false, true])
})

test('whoever stays for weeks in one place has moved there, and is at home in both', () => {
  vi.useFakeTimers({ now: new Date('2026-09-01T08:00Z') })
  const [sylhet, johor, kuala] = ['سيلهت', 'جوهور باهرو', 'كوالالمبور'].map(cityOf)
  const after = (days: number, place: typeof johor) => {
    vi.setSystemTime(Date.now() + days * DAY)
    return found(place)
  }
  choose(sylhet)
  expect([after(0, sylhet), after(3, kuala), after(10, johor), after(17, johor)]).toEqual([
    false,
    true,
    true,
    true,
  ])
  expect([after(2, johor), after(30, kuala), after(2, johor), after(90, sylhet)]).toEqual([
    false,
    true,
    false,
    false,
  ])
})

test('a small town far from the city that was chosen is no journey, though he was first found on one', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  const [delhi, mumbai] = ['نيودلهي', 'مومباي'].map(cityOf)
  choose(delhi)
  expect([found(mumbai), found({ ...delhi, lat: delhi.lat + 1 })]).toEqual([false, false])
})

test('who was found at home stays at home there, however long the journey', () => {
  liveHere(jakarta)
  seed({ travel: { at: Date.now() - 90 * DAY } })
  expect([travelsHere(makkah, false), travelsHere(makkah, true), travelsHere(jakarta, false)]).toEqual([
    true,
    true,
    false,
  ])
})
