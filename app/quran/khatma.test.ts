import { beforeEach, expect, test, vi } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import * as mk from './khatma'

vi.mock('../runtime/sheet', () => ({
  toast: vi.fn(),
  keep: (key: string, value: unknown) => store.set(key, value),
}))

await withQuran()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 1, 12) })
  vi.mocked(toast).mockClear()
})

/** The first pages read, and a plan. */
const begun = (pages: number, u?: mk.Unit, n?: number) =>
  store.set('myKh', {
    r: Object.fromEntries(Array.from({ length: pages }, (_, i) => [i + 1, 1])),
    p: u && { u, n, set: 1 },
  })
const told = () => vi.mocked(toast).mock.calls.flat()

test.each<[number, mk.Unit, number, number, number, number]>([
  [0, 'page', 4, 1, 4, 151],
  [602, 'page', 4, 603, 604, 1],
  [0, 'juz', 1, 1, 21, 30],
  [89, 'juz', 1, 90, 101, 26],
  [89, 'juz', 2, 90, 120, 13],
  [0, 'hizb', 1, 1, 10, 60],
  [0, 'rub', 2, 1, 6, 120],
])('%i pages read, by %s, %i a day: pages %i to %i, %i days', (read, unit, n, from, to, days) => {
  begun(read, unit, n)
  expect(mk.mkToday()).toEqual({ k: '2026-03-01', from, to })
  expect(mk.mkDaysLeft(mk.mkGet())).toBe(days)
})

test('the portion stays for the day; the next begins at the first unread page', () => {
  begun(0, 'page', 4)
  const portion = mk.mkToday()!
  mk.mkMark(6, true)
  expect(mk.mkDayDone(portion)).toBe(false)
  mk.mkDayMark()
  expect([mk.mkToday(), mk.mkDayDone(portion)]).toEqual([portion, true])
  vi.advanceTimersByTime(86_400_000)
  expect(mk.mkToday()).toMatchObject({ from: 5, to: 8 })
  begun(604, 'page', 4)
  expect([mk.mkToday(), mk.mkDaysLeft(mk.mkGet()), mk.mkJuzDoneN()]).toEqual([null, 0, 30])
})

test('the portion begins with the first page unread, wherever it lies', () => {
  begun(604, 'page', 4)
  for (const page of [37, 300]) mk.mkMark(page, false)
  expect([mk.mkToday(), mk.mkDaysLeft(mk.mkGet())]).toMatchObject([{ from: 37, to: 40 }, 1])
  mk.mkDayMark()
  vi.advanceTimersByTime(86_400_000)
  expect(mk.mkToday()).toMatchObject({ from: 300, to: 303 })
})

test('pages that were read are marked, and tell of a completed juz or khatma', () => {
  begun(20)
  mk.mkSeen([21, 22])
  expect([mk.mkFirst(mk.mkGet()), mk.mkJuzDoneN()]).toEqual([23, 1])
  mk.mkSeen([21])
  begun(603)
  mk.mkSeen([604])
  expect(told()).toEqual(['أتممت الجزء الأول، تقبّل الله منك 🤍', 'ما شاء الله، ختمت القرآن الكريم 🤍'])
})

test('an old daily count becomes a plan, once, and takes no deleted one’s place', () => {
  for (const n of [3, 10, 21]) {
    begun(0)
    store.set('wirdPages', n)
    mk.start()
    expect(mk.mkGet().p).toEqual({ u: 'page', n, t: '20:30', on: true })
  }
  mk.mkPut({ ...mk.mkGet(), p: null })
  mk.start()
  expect(mk.mkGet().p).toBeNull()
  begun(0, 'juz', 1)
  mk.mkPlan(null)
  mk.start()
  expect(mk.mkGet().p).toBeNull()
})

test('the portion of yesterday is known for one more day', () => {
  begun(0, 'page', 4)
  const days = ['2026-03-01', '2026-03-02', '2026-03-03'].map(day => {
    vi.setSystemTime(new Date(`${day}T12:00`))
    mk.mkMark(mk.mkToday()!.from, true)
    return day
  })
  expect(days.map(day => mk.mkPortionOf(day)?.from)).toEqual([undefined, 2, 3])
})

test('the night’s portion is its evening’s until four', () => {
  begun(0, 'page', 4)
  const at = (day: number, hour: number) => {
    vi.setSystemTime(new Date(2026, 2, day, hour, 30))
    return mk.mkToday()
  }
  expect([at(1, 23), at(2, 0)]).toMatchObject([{ from: 1 }, { from: 1 }])
  mk.mkDayMark()
  expect([at(2, 3), at(2, 4)]).toMatchObject([{ from: 1 }, { from: 5 }])
})

test('another time for the reminder leaves the day its portion; another amount begins at the next page', () => {
  begun(0, 'page', 4)
  mk.mkDayMark()
  const again = (n: number) => mk.mkPlan({ u: 'page', n, t: '06:00', on: true, set: 1 }) && mk.mkToday()
  expect([again(4), again(2)]).toMatchObject([
    { from: 1, to: 4 },
    { from: 5, to: 6 },
  ])
})

test('what a month needs a day becomes the plan, also in place of another', () => {
  begun(62, 'juz', 1)
  mk.mkToday()
  expect([mk.mkDaily(23), mk.mkToday(), mk.mkDaysLeft(mk.mkGet())]).toEqual([
    '23 صفحة',
    { k: '2026-03-01', from: 63, to: 85 },
    24,
  ])
})

test.each([7, 'text', [], { r: { 0: 1, 605: 1, x: 1 }, p: { u: 'constructor', n: 1 }, c: '<b>' }])(
  'a damaged record is an empty khatma: %j',
  record => {
    store.set('myKh', record)
    expect(mk.mkGet()).toEqual({ r: {}, p: null, c: 0 })
  },
)

test('amounts as Arabic counts them', () => {
  expect([mk.mkAmt('page', 1), mk.mkAmt('hizb', 2), mk.mkAmt('rub', 8), mk.mkAmt('page', 20)]).toEqual([
    'صفحة واحدة',
    'حزبان',
    '8 أرباع',
    '20 صفحة',
  ])
})
