import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { deviceZone } from '../prayer/cities/geo'
import { ADHKAR } from './adhkar'
import { adCnt, adDone, adIdx, adKeep, dzDone, dzOrder, dzRecord, TIMES } from './counts'

const at = (time: string) => vi.setSystemTime(new Date(time))

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-05T21:00') })
  seed({ city2: 5, cityZone: deviceZone() })
})

test("the counts that are known without the texts are the table's", () => {
  const table = Object.entries(ADHKAR).map(([id, { l }]) => [id, l.map(entry => entry.c)])
  expect(Object.entries(TIMES)).toEqual(table)
})

test("the beginner's order ends with what its list leaves out", () => {
  expect([dzOrder('sabah').length, dzOrder('sabah').at(-1), dzOrder('rain')]).toEqual([24, 23, [0, 1, 2]])
})

test.each([
  ['2026-01-11T23:59', [21]],
  ['2026-01-12T00:00', [21, 14]],
  ['2026-01-26T08:00', [21, 14, 13, 6]],
  ['2025-11-01T08:00', [21]],
])('a path begun on 5 January shows on %s the entries %j', (time, shown) => {
  seed({ dzLevel: 'begin' })
  adIdx('sabah')
  at(time)
  expect(adIdx('sabah')).toEqual(shown)
})

test('what is said within the prayer is whole for a beginner from the first day', () => {
  seed({ dzLevel: 'begin' })
  expect([adIdx('salat').length, adIdx('salah').length]).toEqual([TIMES.salat.length, 1])
})

test('a group is done when what is shown of it was said today', () => {
  seed({ 'dz:2026-01-05:sabah': { 21: 100 }, 'dz:2026-01-05:rain': { 0: 1, 1: 1, 2: '1' } })
  expect([adDone('sabah'), adDone('rain')]).toEqual([false, false])
  seed({ dzLevel: 'begin' })
  expect(adDone('sabah')).toBe(true)
  at('2026-01-06T00:00')
  expect(adDone('sabah')).toBe(false)
})

test.each(['masa', 'nawm'] as const)(
  'who has chosen no city says %s until his own midnight, though in Riyadh it dawns',
  group => {
    vi.stubEnv('TZ', 'America/New_York')
    seed({ city2: null })
    at('2026-01-05T21:00')
    adKeep(group, { 0: 1 })
    at('2026-01-05T23:59')
    expect(adCnt(group)).toEqual({ 0: 1 })
    at('2026-01-06T00:00')
    expect(adCnt(group)).toEqual({})
  },
)

/** Riyadh on 6 January 2026: Fajr 5:16, Dhuhr 11:59, Asr 15:00, Maghrib 17:19, Isha 18:49. */
const riyadh = (time: string) => at(`2026-01-${time}+03:00`)

test('a night belongs to the day on which it began, until Fajr', () => {
  riyadh('05T23:52')
  adKeep('nawm', { 0: 3 })
  riyadh('06T00:01')
  adKeep('nawm', { ...adCnt('nawm'), 1: 3 })
  dzRecord('nawm')
  expect([adCnt('nawm'), dzDone('2026-01-05'), dzDone('2026-01-06')]).toEqual([{ 0: 3, 1: 3 }, ['nawm'], []])
  riyadh('06T05:00')
  expect(adCnt('nawm')).toEqual({ 0: 3, 1: 3 })
  riyadh('06T22:45')
  expect(adCnt('nawm')).toEqual({})
})

test("the evening adhkar that are finished after midnight are not the next evening's", () => {
  riyadh('05T23:52')
  adKeep('masa', { 0: 1 })
  riyadh('06T00:10')
  expect(adCnt('masa')).toEqual({ 0: 1 })
  adKeep('masa', { ...TIMES.masa })
  dzRecord('masa')
  expect([adDone('masa'), dzDone('2026-01-05'), dzDone('2026-01-06')]).toEqual([true, ['masa'], []])
  riyadh('06T17:30')
  expect(adDone('masa')).toBe(false)
})

test('who went to sleep after Fajr says them again at night', () => {
  riyadh('06T05:40')
  adKeep('nawm', { ...TIMES.nawm })
  expect(adDone('nawm')).toBe(true)
  riyadh('06T22:45')
  expect(adDone('nawm')).toBe(false)
  adKeep('nawm', { ...TIMES.nawm })
  riyadh('07T00:30')
  expect(adDone('nawm')).toBe(true)
  riyadh('07T18:00')
  adKeep('nawm', { ...TIMES.nawm })
  riyadh('07T19:00')
  expect(adDone('nawm'), 'Isha comes in between').toBe(true)
})

test('the adhkar after prayer are said anew after each, but not torn while they are being said', () => {
  const said = { ...TIMES.salah }
  const after = (time: string) => {
    riyadh(time)
    const before = adCnt('salah')
    adKeep('salah', said)
    return [Object.keys(before).length, adDone('salah')]
  }
  const prayers = ['06T05:30', '06T12:10', '06T15:10', '06T17:30', '06T19:00']
  expect(prayers.map(after)).toEqual(prayers.map(() => [0, true]))
  riyadh('07T00:30')
  expect(adDone('salah'), 'still the night of that prayer').toBe(true)

  riyadh('07T14:59')
  adKeep('salah', { 0: 3 })
  riyadh('07T15:01')
  adKeep('salah', { ...adCnt('salah'), 1: 1 })
  expect(adCnt('salah')).toEqual({ 0: 3, 1: 1 })
  riyadh('07T15:10')
  expect(adCnt('salah')).toEqual({})
})

test("the day's record holds a group once", () => {
  for (const group of ['masa', 'sabah', 'masa'] as const) dzRecord(group)
  expect(dzDone()).toEqual(['masa', 'sabah'])
})
