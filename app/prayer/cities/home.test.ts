import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../../tests/stand-in'
import { DAY } from '../../runtime/days'
import { store } from '../../runtime/store'
import { retime, setCity } from '../clock'
import { hanafi } from '../times'
import { CITIES, gpsPlace } from './cities'
import { keepHome, keepTown, liveHere, start, travelsHere } from './home'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

const cityOf = (name: string) => CITIES.find(({ n }) => n === name)!
const [jakarta, makkah, istanbul, sofia, delhi, mumbai, karachi, dubai] = [
  ...['جاكرتا', 'مكة المكرمة', 'إسطنبول', 'صوفيا'],
  ...['نيودلهي', 'مومباي', 'كراتشي', 'دبي'],
].map(cityOf)

/** Chosen from the list. */
function choose(place: (typeof CITIES)[number]) {
  keepHome(place)
  setCity(place, CITIES.indexOf(place))
}
/** Found there by a check, which moves the city to the position. */
function found(place: (typeof CITIES)[number]) {
  const travels = travelsHere(place)
  setCity(gpsPlace(place.lat, place.lng), -1)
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
  expect([found(istanbul), found(sofia), found(jakarta)]).toEqual([true, true, false])
})

test('whose town isn’t in the list lives there, and not in the next city, which he chose', () => {
  vi.stubEnv('TZ', 'Asia/Kolkata')
  const saharanpur = { ...delhi, lat: 29.97, lng: 77.55 }
  choose(delhi)
  // first found on a journey
  expect([found(mumbai), found(saharanpur)]).toEqual([true, false])
  expect([found(mumbai), found(saharanpur)]).toEqual([true, false])
  // nor is he a traveller in Delhi, if that was home and he was first found on the way
  expect(found(delhi)).toBe(false)
})

test('who took a town that the list lacks lives there, and is on a journey in the next city', () => {
  vi.stubEnv('TZ', 'Europe/London')
  const [london, coventry] = [
    cityOf('لندن'),
    { ...cityOf('لندن'), lat: 52.407, lng: -1.512, gps: 1 as const },
  ]
  keepTown(coventry)
  expect([found(london), found(coventry), found(london)]).toEqual([true, false, true])
  // home again where no position can be had, he takes his town from the list
  keepTown(coventry)
  expect(store.get('travel', null)).toBeNull()
  // nor does he move by looking at another one's times
  keepTown({ ...coventry, lat: 53.8 })
  expect(found(london)).toBe(true)
})

test('who was always found in his city, before a home was kept, is at home there', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  const surabaya = cityOf('سورابايا')
  setCity(jakarta, CITIES.indexOf(jakarta))
  seed({ geoOK: true, cityZone: '' })
  expect([found(surabaya), found(jakarta), found(surabaya)]).toEqual([true, false, true])
})

test('however long a journey lasts, only his word makes its place a home, and the first one stays his', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-05-10T08:00Z') })
  vi.stubEnv('TZ', 'Asia/Jakarta')
  const after = (days: number, place: typeof jakarta) => {
    vi.setSystemTime(Date.now() + days * DAY)
    return found(place)
  }
  choose(jakarta)
  expect([after(0, jakarta), after(1, makkah), after(40, makkah)]).toEqual([false, true, true])
  expect([after(1, jakarta), after(240, makkah)]).toEqual([false, true])
  liveHere(makkah)
  expect([after(1, makkah), after(1, jakarta), after(1, istanbul)]).toEqual([false, false, true])
})

const school = () => store.get('prAsr', '')

test('who lives where the later Asr is prayed takes it along, until he chooses the other', () => {
  start()
  vi.stubEnv('TZ', 'Asia/Karachi')
  // only looked at
  choose(makkah)
  expect([school(), hanafi()]).toEqual(['', false])
  choose(karachi)
  expect([school(), hanafi()]).toEqual(['hanafi', true])
  for (const place of [dubai, cityOf('لندن'), makkah]) {
    choose(place)
    expect(hanafi()).toBe(true)
  }
  seed({ prAsr: 'shafi' })
  choose(karachi)
  expect(hanafi()).toBe(false)
})

test('who lives in Dubai has Karachi’s Asr in Karachi, and takes it along once he says that he lives there', () => {
  start()
  vi.stubEnv('TZ', 'Asia/Dubai')
  choose(dubai)
  const asr = [dubai, karachi, dubai].map(place => found(place) && hanafi())
  found(karachi)
  liveHere(karachi)
  retime()
  found(dubai)
  expect([...asr, hanafi()]).toEqual([false, true, false, true])
})

test.each<[string, Record<string, unknown>, typeof karachi, boolean]>([
  ['at home', {}, karachi, true],
  ['on a journey', {}, dubai, false],
  ['after a move to Karachi', { homeLoc: { lat: dubai.lat, lng: dubai.lng, seen: true } }, karachi, true],
  ['having chosen the other', { prAsr: 'shafi' }, karachi, false],
])('whoever upgrades %s has the Asr of the day before', (_, kept, place, later) => {
  setCity(place, CITIES.indexOf(place))
  localStorage.clear()
  seed({ city2: 0, homeLoc: { lat: karachi.lat, lng: karachi.lng, zone: 'Asia/Karachi' }, ...kept })
  start()
  expect(hanafi()).toBe(later)
})
