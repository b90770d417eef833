import { beforeEach, expect, test, vi } from 'vitest'
import { store } from '../runtime/store'
import { countDhikr, dzByDay, dzDays, dzStreak } from './tally'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-01T12:00') })
})

test('counts in all and by day', () => {
  countDhikr(33)
  countDhikr()
  vi.setSystemTime(new Date('2026-03-02T00:01'))
  countDhikr(10)
  expect(store.get('dzTotal', 0)).toBe(44)
  expect(dzDays()).toEqual(['2026-03-01', '2026-03-02'])
  expect(dzByDay()).toEqual({ '2026-03-01': 34, '2026-03-02': 10 })
})

test.each([
  ['today counts', ['2026-02-27', '2026-02-28', '2026-03-01'], 3],
  ['today may still come', ['2026-02-26', '2026-02-27', '2026-02-28'], 3],
  ['a gap ends it', ['2026-02-26', '2026-02-28'], 1],
  ['yesterday is missing too', ['2026-02-27'], 0],
])('the streak: %s', (_, days, streak) => {
  store.set('dzDays', days)
  expect(dzStreak()).toBe(streak)
})

test('keeps the latest 400 days', () => {
  for (let day = 0; day < 421; day++) {
    countDhikr()
    vi.setSystemTime(new Date(2026, 2, 2 + day, 12))
  }
  expect(dzDays()).toHaveLength(400)
  expect(Object.keys(dzByDay())).toHaveLength(400)
  expect(dzDays()[0]).toBe(Object.keys(dzByDay()).sort()[0])
})
