import { afterEach, expect, test, vi } from 'vitest'
import type { Desk, Prayer, Schedule } from '../../bridge/messages'
import { seed } from '../../tests/stand-in'

vi.mock('../listening', () => ({ fetchRemote: () => new Promise(() => {}) }))
vi.stubGlobal('document', { addEventListener() {} })

const { CITIES } = await import('../prayer/cities/cities')
const { retime, setCity } = await import('../prayer/clock')
const { deskBridge } = await import('./desktop')

afterEach(() => {
  vi.useRealTimers()
})

const nextOf = (list: Prayer[]) => list.find(({ k, at }) => k !== 'sunrise' && at > Date.now())

let sent: Schedule[] = []

/** What the page reports at that moment, on a computer that keeps this zone. */
function reported(zone: string, moment: number | string, city: string) {
  vi.stubEnv('TZ', zone)
  vi.useFakeTimers({ toFake: ['Date', 'setInterval'], now: new Date(moment) })
  const index = CITIES.findIndex(({ n }) => n === city)
  setCity(CITIES[index], index)
  sent = []
  const desk = { send: (_: string, value: Schedule) => sent.push(value), on() {} }
  deskBridge(desk as unknown as Desk)
  return sent[0]
}

test.each([
  ['Pacific/Honolulu', 'أوكلاند'],
  ['America/Los_Angeles', 'سيدني'],
  ['Pacific/Auckland', 'نيويورك'],
  ['Asia/Riyadh', 'الرياض'],
])('%s always knows the next prayer of %s', (zone, city) => {
  const start = Date.parse('2026-01-10T00:00Z')
  for (let hour = 0; hour < 48; hour++) {
    const { list } = reported(zone, start + hour * 3_600_000, city)
    expect(nextOf(list)!.at - Date.now(), new Date().toString()).toBeLessThan(11 * 3_600_000)
    expect(list).toHaveLength(12)
  }
})

test('an evening that begins after midnight stays its day’s, and is still called', () => {
  const { list } = reported('Europe/Oslo', '2026-06-01T00:10+02:00', 'ترومسو')
  const [maghrib, isha] = list.slice(4)
  expect([maghrib.day, isha.day]).toEqual(['2026-05-31', '2026-05-31'])
  expect(nextOf(list)).toBe(maghrib)
  const later = reported('Europe/Oslo', isha.at + 60_000, 'ترومسو')
  expect(later.list[5]).toEqual(isha)
  expect(reported('Europe/Oslo', isha.at + 11 * 60_000, 'ترومسو').list[0].day).toBe('2026-06-01')
})

test('in her days of excuse the program hears of them, and has all prayers', () => {
  const excused = () => {
    const { list, excused } = reported('Asia/Riyadh', '2026-01-10T10:00Z', 'الرياض')
    return [excused, list.filter(({ fard }) => fard).length]
  }
  expect(excused()).toEqual([false, 10])
  seed({ profile: { g: 'f' }, udhr: { since: '2026-01-08' } })
  expect(excused()).toEqual([true, 10])
})

test('on a Friday the program’s windows speak of Jumu’ah', () => {
  const { list } = reported('Asia/Riyadh', '2026-03-05T20:00Z', 'الرياض')
  expect(list.filter(({ k }) => k === 'dhuhr').map(({ n }) => n)).toEqual(['الظهر', 'الجمعة'])
})

test('the city bears a note where the computer keeps another clock', () => {
  expect(reported('Asia/Riyadh', '2026-01-10T09:00Z', 'الرياض').city).toBe('الرياض')
  expect(reported('Europe/London', '2026-01-10T09:00Z', 'الرياض').city).toBe('الرياض، بتوقيت جهازك')
})

test('while he is asked for his city no window tells another’s times, nor is he called by them', () => {
  const asked = { city: 'اختر مدينتك', list: [] }
  reported('Asia/Riyadh', '2026-03-03T10:00Z', 'الرياض')
  // he has landed, and can't be found
  vi.stubEnv('TZ', 'Europe/Istanbul')
  retime()
  expect(sent.at(-1)).toMatchObject(asked)
  expect(reported('Europe/Istanbul', '2026-03-03T10:00Z', 'إسطنبول').list).toHaveLength(12)
  seed({ city2: null })
  retime()
  expect(sent.at(-1)).toMatchObject(asked)
})
