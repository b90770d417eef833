import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { addDay, dayKey, hijriOf } from '../runtime/days'
import { gregorianOf, occasions } from './dates'
import { ramadanMonth, ramadanPlan } from './ramadan'

afterEach(() => {
  vi.unstubAllEnvs()
  vi.restoreAllMocks()
})

const listed = (today: Date) =>
  occasions(today).map(({ m, d, date, ahead }) => [`${d}/${m}`, dayKey(date), ahead])

// Berlin's clocks go back on 25 October and forward on 28 March; Santiago's skip midnight
test.each(['Europe/Berlin', 'America/Santiago'].flatMap(zone => [-1, 0, 1].map(by => [zone, by] as const)))(
  'the occasions are counted in whole days over the end of a year and of summer time: %s, %i',
  (zone, hijriAdj) => {
    vi.stubEnv('TZ', zone)
    seed({ hijriAdj })
    const moved = (day: string, ahead: number) => [
      dayKey(addDay(new Date(`${day}T12:00`), -hijriAdj)),
      ahead - hijriAdj,
    ]
    for (const time of ['00:10', '23:50']) {
      const today = new Date(`2026-10-20T${time}`)
      expect(listed(today)).toEqual([
        ['1/9', ...moved('2027-02-08', 111)],
        ['1/10', ...moved('2027-03-09', 140)],
        ['9/12', ...moved('2027-05-15', 207)],
        ['10/12', ...moved('2027-05-16', 208)],
        ['1/1', ...moved('2027-06-06', 229)],
        ['10/1', ...moved('2027-06-15', 238)],
      ])
      expect(ramadanMonth(today)?.left).toBe(111 - hijriAdj)
    }
  },
)

test("today's occasion comes first, and once", () => {
  const found = listed(new Date('2026-03-20T18:00'))
  expect([found[0], found.length]).toEqual([['1/10', '2026-03-20', 0], 6])
})

test.each([-1, 0, 1])('a date turned to Hijri and back is the same, from 1356 to 1500: %i', hijriAdj => {
  seed({ hijriAdj })
  for (let date = new Date('1937-03-16T12:00'); date.getFullYear() < 2078; date = addDay(date, 211)) {
    const { y, m, d } = hijriOf(date)!
    expect(gregorianOf(y, m, d)).toEqual(date)
  }
})

test('the thirtieth of a month of 29 days is no day', () => expect(gregorianOf(1448, 9, 30)).toBeUndefined())

test.each([
  ['on its last day', '2026-03-19', '2026-02-18', 30, -29, true],
  ['once it is over', '2026-03-20', '2027-02-08', 29, 325, false],
  ['on Eid after 29 days', '2027-03-09', '2027-02-08', 29, -29, false],
  ['the day after', '2027-03-10', '2028-01-28', 29, 324, false],
])('which Ramadan is shown %s', (_, today, start, length, left, running) => {
  const month = ramadanMonth(new Date(`${today}T09:00`))!
  expect([dayKey(month.start), month.days.length, month.left, month.running]).toEqual([
    start,
    length,
    left,
    running,
  ])
})

test.each([-1, 0, 1])('around eight Ramadans each day has a plan that ends with the month: %i', hijriAdj => {
  seed({ hijriAdj, positions: { khatma: 560 } })
  const wrong: unknown[] = []
  for (let date = new Date('2026-02-10T20:00'); date.getFullYear() < 2034; date = addDay(date, 1)) {
    const { m, d } = hijriOf(date)!
    if (m < 8 || m > 10) continue
    const { running, days, pages, daily } = ramadanPlan(date)
    const ends = hijriOf(addDay(date, days))
    const right =
      m === 9 ? running && pages === 44 && ends?.m === 10 && ends.d === 1 : !running && daily === 21
    if (!right) wrong.push([dayKey(date), d, m, days, pages, daily])
  }
  expect(wrong).toEqual([])
})

test.each([
  ['before Ramadan', '2026-01-10', 200, { days: 30, pages: 604, daily: 21, eachPrayer: 4 }],
  ['on its tenth day', '2026-02-27', 200, { days: 21, pages: 404, daily: 20, eachPrayer: 4 }],
  // Ramadan 1448 has 29 days
  ['on the last day of 29', '2027-03-08', 574, { running: true, days: 1, daily: 30 }],
  ['with the khatma at its end', '2026-02-27', 604, { daily: 0, eachPrayer: 1 }],
  ['before the first page', '2026-02-18', 1, { running: true, days: 30, pages: 604, daily: 21 }],
  ['on its last day, half way', '2027-03-08', 302, { running: true, days: 1, daily: 302 }],
  ['on its last day, with the next khatma begun', '2027-03-08', 3, { running: false, pages: 604, daily: 21 }],
])('the plan %s', (_, today, khatma, plan) => {
  seed({ positions: { khatma } })
  expect(ramadanPlan(new Date(`${today}T09:00`))).toMatchObject(plan)
})

test('who has finished his khatma has nothing left to read in Ramadan, and who left out two pages has two', () => {
  const all = Array.from({ length: 604 }, (_, i) => [i + 1, 1])
  for (const left of [0, 2]) {
    seed({ positions: { khatma: 604 }, myKh: { r: Object.fromEntries(all.slice(left)) } })
    expect(ramadanPlan(new Date('2026-02-27T09:00')).pages).toBe(left)
  }
})

test('without a Hijri calendar no date is made up', () => {
  vi.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts').mockReturnValue([])
  expect([occasions(), ramadanMonth(), gregorianOf(1448, 1, 1)]).toEqual([[], undefined, undefined])
})
