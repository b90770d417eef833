/**
 * A year is lived day by day in Berlin, through both changes of the clocks. What it must add up to was worked out
 * by a separate program from the rules of `live` alone.
 */
import { expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { TIMES } from '../adhkar/counts'
import { countDhikr, dzStreak } from '../prayer/tally'
import { mkFirst, mkGet, mkMark } from '../quran/khatma'
import { readDays } from '../quran/positions'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import { certCheck, earned } from './badges'
import { goodDays, goodStreak } from './goals'
import { hvCalc } from './harvest'
import { prayStreak } from './streaks'
import { lastDays, sums } from './sums'
import { khSaid, saveReports } from './week'

vi.mock(import('../runtime/sheet'), async real => ({ ...(await real()), toast: () => {} }))

const FOUR = { dhuhr: true, asr: true, maghrib: true, isha: true }

function live(i: number) {
  const day = dayKey()
  const excused = i % 29 >= 10 && i % 29 <= 15
  store.set('udhr', excused ? { since: day } : undefined)
  if (!excused) {
    // now and then Fajr is missed for good, and Asr is missed and made up
    store.set(`prayed:${day}`, { ...FOUR, fajr: i % 23 !== 7 })
    store.set(`missed:${day}`, { fajr: i % 23 === 7, asr: i % 31 === 3 })
  }
  const groups = (['sabah', 'masa'] as const).filter(group => (group === 'sabah' ? i % 9 !== 4 : i % 2 === 0))
  for (const group of groups) store.set(`dz:${day}:${group}`, { ...TIMES[group] })
  store.set(`dzDone:${day}`, groups)
  if (i % 50 !== 49) countDhikr(33)

  const pages = Array.from({ length: i % 7 }, (_, n) => n + 1)
  store.set('readDays', { ...readDays(), [day]: pages })
  for (const _ of pages) mkMark(mkFirst(mkGet()) || 604, true, true)

  store.set(`habits:${day}`, { 0: false, 5: i % 3 === 0 })
  store.set(`hpLog:${day}`, { n: i % 5 ? 0 : 3, r: i % 4 ? 0 : 1, t: i % 20 ? 0 : 1 })
  if (i % 6 === 0) store.set('khSaid', { ...khSaid(), [day]: 1 })
}

test('a year of a known life', () => {
  vi.stubEnv('TZ', 'Europe/Berlin')
  vi.useFakeTimers()
  const recited = (at: string, words: number) => ({ id: at, at: +new Date(at), i: words })
  seed({
    city2: 5,
    cityZone: 'Europe/Berlin',
    profile: { g: 'f' },
    khatmaMax: 151,
    // the Hijri year 1447 begins on 26 June
    hzSess: [
      recited('2026-01-05T09:00', 120),
      recited('2025-06-26T00:00', 29),
      recited('2025-06-25T23:59', 500),
    ],
  })
  const streaks: Record<string, number[]> = {}
  for (let i = 0; i < 365; i++) {
    // close to midnight on either side, where a day of 23 or 25 hours would be miscounted
    vi.setSystemTime(new Date(2025, 3, 7 + i, i % 2 ? 0 : 23, 30))
    live(i)
    streaks[dayKey()] = [prayStreak(), goodStreak(), dzStreak()]
    certCheck()
    if (i % 13 === 0) saveReports()
  }

  expect(streaks).toMatchObject({
    '2025-10-27': [11, 5, 4],
    '2026-03-30': [4, 1, 8],
    '2026-04-06': [1, 6, 15],
  })
  expect(goodDays()).toHaveLength(286)
  expect(sums(lastDays(7))).toMatchObject({ pr: 5, full: 1, pg: 21, gd: 6, dd: 7 })

  const reports = saveReports()
  expect(reports.map(({ pct }) => pct).join(' ')).toBe(
    '39 74 73 66 30 76 72 74 21 74 75 72 21 76 72 75 29 64 73 76 40 55 74 76 45 51',
  )
  expect(reports.reduce((all, { miss }) => all + miss, 0)).toBe(6)
  // biome-ignore format: the two weeks in which the clocks change
  expect([reports[0], reports[22]]).toEqual([
    { start: '2026-03-28', pr: 15, miss: 0, due: 35, dz: 6, kh: 1, ayat: 6, rv: 2, th: 1, hb: 2, score: 44, pct: 39, best: '2026-03-29' },
    { start: '2025-10-25', pr: 35, miss: 0, due: 35, dz: 7, kh: 1, ayat: 3, rv: 1, th: 0, hb: 3, score: 83, pct: 74, best: '2025-10-28' },
  ])

  // biome-ignore format: one line of figures
  expect(hvCalc()).toEqual({ y: 1447, n: 285, pr: 1116, full: 216, best: 22, pg: 858, gd: 224, dd: 279, dzn: 9207, hz: 2, words: 149, kh: 100 })

  expect(earned()).toEqual({
    five: '2025-04-07',
    week3: '2025-04-09',
    pray7: '2025-04-13',
    dz7: '2025-04-13',
    juz1: '2025-04-13',
    dz30: '2025-05-06',
    khatma: '2025-10-26',
  })
})
