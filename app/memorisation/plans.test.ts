import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'
import { dayKey } from '../runtime/days'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { hpReviewChunk, hpTarget } from './known'
import {
  type Plan,
  plChunks,
  plDays,
  plDue,
  plFind,
  plHzDone,
  plKnown,
  plMark,
  plName,
  plRevised,
  plSeq,
  plSettle,
  pls,
  plUnmark,
} from './plans'
import { hpDaysNeeded, hpLog, hpRef, hpSeq } from './portions'
import { revAdd, revDue, revList, revRaise, revSet } from './review'
import { HP_AMT, type Single, start } from './single'

vi.mock('../runtime/sheet', async () => {
  const { store } = await import('../runtime/store')
  return { toast: vi.fn(), keep: store.set }
})

/** Sets the clock to a local time. Cairo's skips from midnight to one on 24 April 2026, and goes back on 29 October. */
function at(time: string, zone = 'Africa/Cairo') {
  vi.stubEnv('TZ', zone)
  vi.setSystemTime(new Date(time))
}

beforeAll(() => withQuran())
beforeEach(() => {
  vi.useFakeTimers()
  vi.mocked(toast).mockClear()
  at('2026-03-05T10:00')
})
afterAll(() => vi.unstubAllEnvs())

/** Surat al-Qadr has five ayat. */
const planOf = (fields: Partial<Plan> = {}): Plan => ({
  ...{ id: 'p', t: 'h', fs: 97, fa: 1, ts: 97, ta: 0, u: 'a', v: 1, wd: 7, loop: true },
  ...{ start: Date.now(), done: {}, pos0: 0, cycle: 1, ...fields },
})
const given = (fields: Partial<Plan> = {}) => seed({ plans: [planOf(fields)] })
/** The day table as "03-05 03-06✓". */
const table = (plan = plFind('p')!) =>
  plDays(plan)
    .map(({ date, done }) => dayKey(date).slice(5) + (done ? '✓' : ''))
    .join(' ')

describe('the day table', () => {
  test.each<[what: string, now: string, zone: string, wd: number, dates: string]>([
    ['Friday off', '2026-03-05T10:00', 'Asia/Riyadh', 6, '03-05 03-07 03-08 03-09 03-10'],
    ['Saturday too', '2026-03-05T10:00', 'Asia/Riyadh', 5, '03-05 03-08 03-09 03-10 03-11'],
    ['made on a day off', '2026-03-06T10:00', 'Asia/Riyadh', 5, '03-08 03-09 03-10 03-11 03-12'],
    ['a leap day', '2028-02-27T23:59', 'Pacific/Kiritimati', 7, '02-27 02-28 02-29 03-01 03-02'],
    [
      'the year’s end on days off',
      '2026-12-30T00:00',
      'Pacific/Pago_Pago',
      5,
      '12-30 12-31 01-03 01-04 01-05',
    ],
    ['a day without its midnight', '2026-04-22T23:30', 'Africa/Cairo', 7, '04-22 04-23 04-24 04-25 04-26'],
    ['a day of 25 hours', '2026-10-28T00:30', 'Africa/Cairo', 6, '10-28 10-29 10-31 11-01 11-02'],
    ['summer time at a month’s end', '2026-03-28T23:30', 'Europe/Berlin', 7, '03-28 03-29 03-30 03-31 04-01'],
  ])('%s', (_, now, zone, wd, dates) => {
    at(now, zone)
    expect(table(planOf({ wd }))).toBe(dates)
  })

  test('missed days move the rest; a second day done today brings the end nearer', () => {
    given({ done: { 0: '2026-02-20' } })
    expect([table(), plDue().length]).toEqual(['02-20✓ 03-05 03-06 03-07 03-08', 1])
    plMark('p', 1)
    expect([table(), plDue().length]).toEqual(['02-20✓ 03-05✓ 03-06 03-07 03-08', 0])
    plMark('p', 2)
    expect(table()).toBe('02-20✓ 03-05✓ 03-05✓ 03-06 03-07')
  })

  test('a review’s next round begins on the next plan day, not on the day it ended', () => {
    given({ t: 'r', v: 3, wd: 6, done: { 0: '2026-03-04' } })
    expect(plMark('p', 1)).toEqual({ finished: true })
    expect([plFind('p')!.cycle, table(), plDue(), hpLog()]).toMatchObject([
      2,
      '03-07 03-08',
      [],
      { n: 0, r: 1 },
    ])
    at('2026-03-07T00:01')
    expect(plDue()).toMatchObject([{ i: 0 }])
  })

  test('a review without a loop ends', () => {
    given({ t: 'r', v: 5, loop: false })
    plMark('p', 0)
    expect([plFind('p')!.cycle, table()]).toEqual([1, '03-05✓'])
  })
})

describe('marks', () => {
  test('a day counts once in the log, however often it is marked and taken back', () => {
    given({ v: 2, done: { 0: '2026-03-04' } })
    const logged = [plMark, plMark, plUnmark, plMark].map(act => {
      act('p', 1)
      return hpLog().n
    })
    expect(logged).toEqual([2, 2, 0, 2])
    plUnmark('p', 0)
    expect([hpLog().n, table()]).toEqual([2, '03-06 03-05✓ 03-07'])
  })

  test('a mark that the store refuses is neither logged nor celebrated', () => {
    given()
    const set = vi.spyOn(localStorage, 'setItem').mockImplementationOnce(() => {
      throw new Error('full')
    })
    set.mockImplementationOnce(() => {
      throw new Error('still full')
    })
    expect([plMark('p', 0), hpLog().n]).toEqual([undefined, 0])
    set.mockRestore()
  })

  test.each<[what: string, terms: Partial<Plan>, table: string, lost: number]>([
    ['other days of the week', { wd: 5 }, '03-02✓ 03-04✓ 03-05 03-08 03-09', 0],
    ['a bigger amount', { v: 3 }, '03-04✓ 03-05', 0],
    [
      'a later end',
      { ts: 98 },
      '03-02✓ 03-04✓ 03-05 03-06 03-07 03-08 03-09 03-10 03-11 03-12 03-13 03-14 03-15',
      0,
    ],
    ['an earlier beginning', { fs: 96, v: 10 }, '03-05 03-06 03-04✓ 03-07', 0],
    ['a beginning further on', { fa: 2 }, '03-04✓ 03-05 03-06 03-07', 1],
    ['another surah', { fs: 98, ts: 98, v: 10 }, '03-05', 2],
  ])('%s takes nothing that was learnt unless it leaves the plan', (_, terms, after, lost) => {
    given({ done: { 0: '2026-03-02', 1: '2026-03-04' }, cycle: 3 })
    expect(plRevised(planOf(terms), 'p').lost).toBe(lost)
    plSettle(planOf(terms), 'p')
    expect([table(), plFind('p')!.cycle]).toEqual([after, 3])
    plSettle(planOf(), 'p')
    expect(table().split('✓')).toHaveLength(3 - lost)
  })

  test('forty days of Juz Amma stay learnt through every amount, and back', () => {
    const juz = { fs: 114, ts: 78, u: 'p' as const }
    const done = Object.fromEntries(Array.from({ length: 40 }, (_, i) => [i, '2026-03-04']))
    given({ ...juz, v: 0.5, done })
    const learnt = plKnown()
    for (const v of [1, 20, 1.5, 0.5]) {
      plSettle(planOf({ ...juz, v }), 'p')
      expect(plKnown()).toEqual(learnt)
    }
    expect(table().match(/✓/g)).toHaveLength(40)
  })

  test('a review that goes round begins again, when new terms leave nothing to do', () => {
    given({ done: { 0: '2026-03-02', 1: '2026-03-04' } })
    plSettle(planOf({ t: 'r', ta: 2 }), 'p')
    expect(table()).toBe('03-05 03-06')
  })

  test.each([
    ['marks its day once', 2, 2],
    ['marks nothing once the plan is cut anew', 3, 0],
  ])('a recitation to the end %s', (_, v, logged) => {
    given({ v })
    const choice = { s: 97, a: 3, r: 'plan', l: hpSeq(97, 97).slice(2, 4) }
    seed({ hz: { ...choice, plan: { id: 'p', d: 1 } } })
    plHzDone()
    plHzDone()
    expect([hpLog().n, store.get('hz', null), vi.mocked(toast).mock.calls]).toEqual([logged, choice, []])
    vi.advanceTimersByTime(1200)
    expect(toast).toHaveBeenCalledTimes(logged ? 1 : 0)
  })
})

describe('portions', () => {
  test('every amount cuts the whole Mushaf without gap or overlap', () => {
    for (const v of [0.5, 1, 1.5, 20])
      expect(plChunks(planOf({ fs: 114, ts: 1, u: 'p', v })).flat()).toEqual(hpSeq(114, 1))
    expect(plChunks(planOf({ fs: 1, ts: 114, u: 'p', v: 20 }))).toHaveLength(31)
    expect(hpDaysNeeded(hpSeq(1, 114), HP_AMT.p)).toBe(604)
  })

  test.each<[Partial<Plan>, name: string, ayat: string]>([
    [{ fs: 114, ts: 78 }, 'جزء عمّ', 'من سورة الناس 1 إلى سورة النبإ 40'],
    [{ fs: 114, fa: 3, ts: 112, ta: 2 }, 'من الناس إلى الإخلاص', 'من سورة الناس 3 إلى سورة الإخلاص 2'],
    [{ fa: 2, ta: 4 }, 'سورة القدر 2–4', 'سورة القدر · الآيات 2–4'],
    [{ fa: 4, ta: 3 }, 'سورة القدر 4–3', ''],
  ])('%o', (fields, name, ayat) => {
    expect([plName(planOf(fields)), hpRef(plSeq(planOf(fields)))]).toEqual([name, ayat])
  })
})

describe('the single plan', () => {
  const single: Single = {
    ...{ known: null, from: 91, to: 91, amt: 'a3', days: 7, cycle: 30, tUnit: 'page', tMode: 'd20' },
    ...{ start: +new Date('2026-02-01T12:00Z'), pos: 10, rpos: 0 },
  }

  test('moves into the list once, and a day that it brought can be taken back', () => {
    seed({ hplan: single })
    start()
    expect(table(pls()[0])).toBe('02-01✓ 02-01✓ 02-01✓ 03-05 03-06')
    plUnmark('p1', 1)
    expect(table(pls()[0])).toBe('02-01✓ 03-05 02-01✓ 03-06 03-07')
    seed({ plans: [] })
    start()
    expect(pls()).toEqual([])
  })

  test('reviews half a page at least, and goes round', () => {
    // the last page has 15 ayat
    const portion = hpReviewChunk({ ...single, known: [112, 114], pos: 0, rpos: 13 })
    expect(portion.join(' ')).toBe('114,5 114,6 112,1 112,2 112,3 112,4 113,1 113,2')
  })

  test.each<[Single['tUnit'], from: number, to: number, pos: number, target: string]>([
    ['ayah', 2, 2, 30, 'سورة البقرة · الآية 30'],
    ['page', 2, 2, 20, 'سورة البقرة · الآيات 17–20'],
    ['surah', 114, 112, 8, 'سورة الفلق · الآيات 1–2'],
    // the print sets no sign where a quarter begins with a surah
    ['rub', 79, 80, 50, 'سورة عبس · الآيات 1–4'],
    ['juz', 2, 2, 150, 'سورة البقرة · الآيات 142–150'],
    // page 121 opens with the end of the sixth juz
    ['juz', 5, 5, 84, 'سورة المائدة · الآيات 82–84'],
    ['page', 2, 2, 0, ''],
  ])('consolidates the last %s', (tUnit, from, to, pos, target) => {
    expect(hpRef(hpTarget({ ...single, tUnit, from, to, pos }))).toBe(target)
  })
})

describe('spaced review', () => {
  test.each(['00:00:01', '23:59'])(
    'reviewed at %s whenever it is due, over both changes of the clocks',
    time => {
      at(`2026-03-29T${time}`)
      revAdd(67)
      const days = Array.from({ length: 8 }, () => {
        expect(revDue()).toEqual([])
        const { next } = revList()[67]
        at(`${next}T${time}`)
        expect(revDue()).toEqual([67])
        revRaise(67)
        return next.slice(5)
      })
      expect(days.join(' ')).toBe('03-30 04-02 04-09 04-23 05-23 07-22 09-20 11-19')
    },
  )

  test('a late review counts from today, a forgotten surah is due tomorrow, and adding again changes nothing', () => {
    at('2026-01-31T09:00')
    const late = { lvl: 2, next: '2026-01-02' }
    seed({ hifzRev: { 112: late, 18: late, 9: late, 200: late, 3: { lvl: 9, next: 'soon' } } })
    expect(revDue()).toEqual([9, 18, 112])
    revRaise(9)
    revSet(18, 0)
    revAdd(112)
    expect(revList()).toEqual({
      9: { lvl: 3, next: '2026-02-14' },
      18: { lvl: 0, next: '2026-02-01' },
      112: late,
    })
  })
})
