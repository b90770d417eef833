/** The corners that a year of ordinary days does not reach. */
import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { TIMES } from '../adhkar/counts'
import { KH_EN } from '../layers/en/tables/khushu'
import { CITIES } from '../prayer/cities/cities'
import { city, setCity } from '../prayer/clock'
import { turnExcuse } from '../prayer/excuse'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import { goodDays, goodStreak } from './goals'
import { hvDays, hvLine } from './harvest'
import { khItem, khStart, khWeek } from './khushu'
import { weekCard } from './stats'
import { prayStreak } from './streaks'
import { lastDays } from './sums'
import { KH } from './texts/khushu'
import { saveReports, weekPhrase, weekReport, weekStart } from './week'

const FIVE = { fajr: true, dhuhr: true, asr: true, maghrib: true, isha: true }
const prayAll = (days: string[]) => seed(Object.fromEntries(days.map(day => [`prayed:${day}`, FIVE])))
const at = (time: string) => vi.setSystemTime(new Date(time))

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Berlin')
  vi.useFakeTimers({ now: new Date('2026-03-04T12:00') })
  seed({ city2: 5, cityZone: 'Europe/Berlin' })
})

test('the prayer streak waits for today, and stops at 400', () => {
  prayAll(lastDays(5))
  expect(prayStreak()).toBe(5)
  seed({ 'prayed:2026-03-04': { ...FIVE, isha: false, sunrise: true } })
  expect(prayStreak()).toBe(4)
  // until Fajr its Isha may still be marked
  at('2026-03-05T00:30')
  expect(prayStreak()).toBe(4)
  prayAll(lastDays(900))
  expect(prayStreak()).toBe(400)
})

test('in London on Jakarta’s clock the week and the row of days turn at London’s midnight', () => {
  const riyadh = city
  vi.stubEnv('TZ', 'Asia/Jakarta')
  setCity(CITIES.find(({ n }) => n === 'لندن')!, 38)
  // there it is Friday, half past five in the afternoon
  at('2026-02-28T00:30')
  prayAll(['2026-02-25', '2026-02-26'])
  expect([dayKey(weekStart()), prayStreak()]).toEqual(['2026-02-21', 2])
  setCity(riyadh, 5)
})

test('a good day takes three goals, stays when they are undone, and pushes the 401st out', () => {
  const before = lastDays(401).slice(0, 400)
  seed({
    goodDays: before,
    'prayed:2026-03-04': FIVE,
    'dz:2026-03-04:masa': { ...TIMES.masa },
  })
  seed({ wirdPages: 3, readDays: { '2026-03-04': [1, 2] } })
  expect([goodStreak(), goodDays()]).toEqual([400, before])
  seed({ wirdPages: 2 })
  goodStreak()
  store.drop('prayed:2026-03-04')
  expect([goodStreak(), goodDays()]).toEqual([400, lastDays(400)])
})

test('an Isha that is marked after midnight completes the day that is over', () => {
  const { isha: _, ...four } = FIVE
  seed({
    'prayed:2026-03-03': four,
    'dz:2026-03-03:sabah': { ...TIMES.sabah },
    'dz:2026-03-03:masa': { ...TIMES.masa },
  })
  at('2026-03-04T00:30')
  expect(goodStreak()).toBe(0)
  seed({ 'prayed:2026-03-03': FIVE })
  expect([goodStreak(), goodDays()]).toEqual([1, ['2026-03-03']])
})

test.each([1, 2])(
  'so it does where the third thing was a portion of two pages, of which %i were read',
  pages => {
    seed({
      myKh: {
        r: { 1: 1, ...(pages === 2 && { 2: 1 }) },
        p: { u: 'page', n: 2, set: 1, day: { k: '2026-03-04', from: 1, to: 2 } },
      },
      'dz:2026-03-04:masa': { ...TIMES.masa },
      wirdPages: 21,
    })
    at('2026-03-05T08:00')
    seed({ 'prayed:2026-03-04': FIVE })
    goodStreak()
    expect(goodDays()).toEqual(pages === 2 ? ['2026-03-04'] : [])
  },
)

test.each([
  [2, 1, 0, 'صلاتان من 35 · صفحة واحدة من القرآن · والقادم أجمل بإذن الله'],
  [11, 0, 3, '11 صلاة من 35 · بداية جديدة مع القرآن · 3 أيام طيبة'],
  [0, 10, 7, 'أبدأ أسبوعي مع الصلاة · 10 صفحات من القرآن · 7 أيام طيبة'],
])('the picture of a week with %i prayers, %i pages and %i good days', (p, pg, g, text) => {
  expect(weekCard(p, pg, g)).toEqual({
    text: `رحلتي هذا الأسبوع: ${text}`,
    ref: 'زرقين · 4 مارس',
    quran: false,
    dir: 'rtl',
  })
})

test.each([
  ['en', 'My week: 1 of 35 prayers · 1 page of Quran · 1 good day'],
  ['fr', 'Ma semaine : 1 prière sur 35 · 1 page de Coran · 1 bonne journée'],
  ['ur', 'میرا ہفتہ: 35 میں سے 1 نماز · قرآن کا 1 صفحہ · 1 اچھا دن'],
])('on the week’s picture one is no plural, in %s', async (lang, text) => {
  vi.resetModules()
  seed({ lang })
  expect((await import('./stats')).weekCard(1, 1, 1).text).toBe(text)
})

test.each([
  ['of the whole week', '2026-02-21T00:10', '2026-02-28T09:00', 33, 0], // 14 of 112 - 2 × 35
  ['from Monday to Thursday noon', '2026-02-23T21:00', '2026-02-26T12:40', 18, 18], // 14 of 112 - 2 × 17
  ['of the week before', '2026-02-14T12:00', '2026-02-20T12:00', 13, 35], // 14 of 112
])(
  'the prayers of her days of excuse, %s, are no part of its share, nor is it judged',
  (_, begun, ended, pct, due) => {
    seed({ profile: { g: 'f' } })
    for (const turn of [begun, ended]) {
      at(`${turn}+03:00`)
      turnExcuse()
    }
    at('2026-03-04T12:00')
    for (const day of lastDays(12)) seed({ [`dzDone:${day}`]: ['sabah'], [`habits:${day}`]: { 1: true } })
    const [report] = saveReports()
    expect(report).toMatchObject({ start: '2026-02-21', pct, due })
    expect(weekPhrase(report)).toMatch(due < 35 ? /^عبادتكِ لا تتوقف$/ : /^لا بأس/)
  },
)

test('while they last no prayer is due, and the week’s picture is silent about all', () => {
  seed({ profile: { g: 'f' } })
  at('2026-03-02T09:00')
  turnExcuse()
  expect(weekReport(weekStart())).toMatchObject({ due: 9 })
  expect(weekCard(9, 2, 0, 9).text).toBe('رحلتي هذا الأسبوع: صفحتان من القرآن · والقادم أجمل بإذن الله')
})

test('a perfect week has 100 percent and its first day is the best; an empty one has no best day', () => {
  const days = lastDays(12).slice(0, 7)
  prayAll(days)
  for (const day of days)
    seed({
      [`dzDone:${day}`]: ['sabah', 'masa'],
      [`hpLog:${day}`]: { n: 5, r: 1, t: 1 },
      [`habits:${day}`]: { 1: true, 7: true },
    })
  seed({ khSaid: Object.fromEntries(days.map(day => [day, 1])) })
  const friday = new Date('2026-02-27T23:59')
  expect(weekReport(weekStart(friday))).toMatchObject({
    start: '2026-02-21',
    score: 112,
    pct: 100,
    best: '2026-02-21',
  })
  expect(weekReport(weekStart())).toMatchObject({ start: '2026-02-28', score: 0, best: null })
  expect([85, 84, 60, 59, 30, 29].map(pct => [...weekPhrase({ pct, due: 35 })].at(-1)).join('')).toBe(
    '🌟💪💪🌱🌱🤍',
  )
})

test('only the eight weeks before this one become reports, none that is empty, and none twice', () => {
  prayAll(lastDays(100).filter(day => day < '2026-02-14' || day > '2026-02-20'))
  const reports = saveReports()
  expect(reports.map(({ start }) => start.slice(5)).join(' ')).toBe(
    '02-21 02-07 01-31 01-24 01-17 01-10 01-03',
  )
  store.drop('prayed:2026-02-22')
  expect(saveReports()).toEqual(reports)
  // a record that doesn't tell how many were due
  seed({ weekReports: { '2026-02-21': { start: '2026-02-21', pr: 30, pct: 60 } } })
  expect(saveReports()[0]).toMatchObject({ pr: 30, due: 35 })
})

test('Friday’s night belongs to its week, and so does the Isha that is told of in the morning', () => {
  prayAll(lastDays(30).filter(day => day < '2026-02-27'))
  const newest = () => saveReports()[0]
  const { isha: _, ...four } = FIVE
  seed({ 'prayed:2026-02-27': four })
  at('2026-02-28T00:30')
  expect(newest()).toMatchObject({ start: '2026-02-21', pr: 34, hb: 0 })
  seed({ 'habits:2026-02-27': { 1: true } })
  at('2026-02-28T09:00')
  expect(newest()).toMatchObject({ pr: 34, hb: 1 })
  seed({ 'prayed:2026-02-27': FIVE })
  at('2026-03-01T09:00')
  expect(newest()).toMatchObject({ start: '2026-02-21', pr: 35, hb: 1 })
})

test.each([
  ['2026-10-20T09:00', 0],
  ['2026-10-26T23:30', 0], // 168 hours are over, since the clocks went back
  ['2026-10-27T00:01', 1],
  ['2027-03-09T08:00', 20],
  ['2026-09-01T12:00', 0], // the clock was set back
])('khushu begun on 20 October is on %s in week %i', (time, week) => {
  at('2026-10-20T21:00')
  expect(khStart()).toBe(+new Date('2026-10-20T00:00'))
  at(time)
  expect([khWeek(), khItem(khWeek())]).toEqual([week, KH[week % 20]])
})

test('each dhikr of khushu has its meaning, and its virtue in both languages or in none', () => {
  expect(KH_EN.map(([meaning, virtue]) => [!!meaning, !!virtue])).toEqual(
    KH.map(one => ['x' in one, !!one.f]),
  )
})

test.each([
  ['2026-06-16', 0, 1448, 1],
  ['2026-06-15', 0, 1447, 355],
  ['2026-06-15', 1, 1448, 1],
])('on %s, with the calendar moved by %i, the harvest of %i has %i days', (day, hijriAdj, y, n) => {
  at(`${day}T00:10`)
  seed({ hijriAdj })
  const year = hvDays()
  expect([year.y, year.days.length, year.days.at(-1)]).toEqual([y, n, dayKey()])
})

test.each([
  [{ pr: 0, full: 0 }, 'سنتك تبدأ الآن'],
  [{ pr: 30, full: 6 }, 'سنة عامرة'],
  [{ pr: 45, full: 5 }, 'خطوات ثابتة'],
])('the verdict on day 10 with %o', (prayers, opening) => {
  expect(hvLine({ ...prayers, pg: 0, dd: 0, n: 10 })).toContain(opening)
})
