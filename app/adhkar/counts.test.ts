import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { ADHKAR } from './adhkar'
import { adDone, adIdx, dzDone, dzOrder, dzRecord, TIMES } from './counts'

const at = (time: string) => vi.setSystemTime(new Date(time))

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-01-05T21:00') })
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

test('a group is done when what is shown of it was said today', () => {
  seed({ 'dz:2026-01-05:sabah': { 21: 100 }, 'dz:2026-01-05:rain': { 0: 1, 1: 1, 2: '1' } })
  expect([adDone('sabah'), adDone('rain')]).toEqual([false, false])
  seed({ dzLevel: 'begin' })
  expect(adDone('sabah')).toBe(true)
  at('2026-01-06T00:00')
  expect(adDone('sabah')).toBe(false)
})

test("the day's record holds a group once", () => {
  for (const group of ['masa', 'sabah', 'masa'] as const) dzRecord(group)
  expect(dzDone()).toEqual(['masa', 'sabah'])
})
