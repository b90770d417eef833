import { beforeEach, expect, test, vi } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import {
  MK_U,
  mkAnew,
  mkCount,
  mkDayMark,
  mkDaysLeft,
  mkFirst,
  mkGet,
  mkJuzRange,
  mkMark,
  mkMarkJuz,
  mkPercent,
  mkToday,
  type Unit,
} from './khatma'
import {
  activePos,
  chooseFor,
  jumpedTo,
  lastRead,
  pagesSeen,
  posAdd,
  posDel,
  positions,
  posList,
  readDays,
  setActive,
  start,
  toFirstUnread,
} from './positions'

const reader = vi.hoisted(() => ({ page: 1, readerOpen: (): boolean => true }))
vi.mock('./reader/state', async real => {
  const { PAGES, isPage } = await real<typeof import('./reader/state')>()
  return Object.assign(reader, { PAGES, isPage })
})
vi.mock('../runtime/sheet', () => ({
  toast() {},
  keep: (key: string, value: unknown) => store.set(key, value),
}))

await withQuran()

const onDay = (day: number, hour = 8) => vi.setSystemTime(new Date(2026, 2, 1 + day, hour))

beforeEach(() => {
  vi.useFakeTimers()
  onDay(0)
  start()
})

const span = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i)
const marked = (from: number, to: number) => Object.fromEntries(span(from, to).map(p => [p, 1]))
const pages = () => Object.keys(mkGet().r).map(Number)
const pair = (p: number) => (p <= 2 ? [p] : p % 2 ? [p, p + 1] : [p - 1, p])

/** The pages that he sees who opens one, by a reading's name or otherwise, and reads on to another, a minute each. */
function read(from: number, to = from, { name = '', two = false, seconds = 60 } = {}) {
  const all: number[] = []
  reader.readerOpen = () => false
  jumpedTo((reader.page = from), name || undefined)
  reader.readerOpen = () => true
  for (;;) {
    const shown = two ? pair(reader.page) : [reader.page]
    pagesSeen(shown)
    vi.advanceTimersByTime(seconds * 1000)
    all.push(...shown)
    if (shown.at(-1)! >= to) return all
    reader.page = shown.at(-1)! + 1
  }
}
const lookUp = (p: number, two = false) => read(p, p, { two, seconds: 59 })
/** And from the page on show to another, by turning or by seeking it. */
function goOn(p: number, by: 'turning' | 'seeking', seconds = 60) {
  if (by === 'seeking') jumpedTo(p)
  pagesSeen([(reader.page = p)])
  vi.advanceTimersByTime(seconds * 1000)
}
const readOn = (key: string, count: number, two = false) =>
  read(positions()[key], positions()[key] + count - 1, { name: key, two })

/** What a reader of the khatma does on each day of a month: from one page to another, by the index or a page's number. */
const READERS: Record<string, (day: number) => [from: number, to: number] | undefined> = {
  'a juz a day from the list, each to its end': day => mkJuzRange(day + 1),
  'the same, juz 5 left a pair of pages early': day => {
    const [from, to] = mkJuzRange(day + 1)
    return [from, day === 4 ? to - 2 : to]
  },
  'the same, juz 6 on paper and not ticked': day => (day === 5 ? undefined : mkJuzRange(day + 1)),
  'new here, from page 208 by number': day => (day < 19 ? [208 + 20 * day, 227 + 20 * day] : undefined),
  'new here, two pages a day by number': day => [201 + 2 * day, 202 + 2 * day],
  'one day on paper, the next by number': day => (day % 2 ? [1 + 20 * day, 20 + 20 * day] : undefined),
  'juz Amma, once': day => (day ? undefined : [582, 604]),
}

test.each(
  Object.keys(READERS).flatMap(who =>
    [false, true].flatMap(more => [false, true].map(two => [who, more, two] as const)),
  ),
)('%s (beside other readings: %s, two pages: %s): the khatma has what he read', (who, more, two) => {
  seed({ positions: { hifz: 22, u1: 562 }, myPos: [{ k: 'u1', n: 'الملك', p: 562 }] })
  const shown = new Set<number>()
  for (let day = 0; day < 30; day++) {
    onDay(day)
    const portion = READERS[who](day)
    const today = portion ? read(...portion, { two }) : []
    if (more) {
      today.push(...readOn('hifz', 1, two), ...read(562, 564, { name: 'u1', two }))
      // al-Kahf on Fridays, from the index
      if (day % 7 === 5) today.push(...read(293, 304, { two }))
    }
    for (const p of today) shown.add(p)
  }
  expect(pages()).toEqual([...shown].sort((a, b) => a - b))
  expect(positions()).toMatchObject({ hifz: 22, u1: more ? (two ? 563 : 564) : 562 })
})

test.each([false, true])(
  'whoever memorises on the first page of a juz stays there while he reads from the list of juz (two pages: %s)',
  two => {
    for (let juz = 1; juz <= 30; juz++) {
      const [place] = mkJuzRange(juz)
      seed({ positions: { hifz: place }, activePos: 'hifz', myKh: {} })
      start()
      for (let day = Math.max(1, juz - 2); day <= Math.min(30, juz + 1); day++)
        read(...mkJuzRange(day), { two })
      expect([juz, positions().hifz]).toEqual([juz, place])
    }
  },
)

test('what is only looked up for less than a minute counts for nothing, and leaves all where it was', () => {
  seed({ positions: { khatma: 50, hifz: 230 }, lastRead: { p: 230, k: 'hifz' }, myKh: { r: marked(1, 50) } })
  for (let day = 1; day < 30; day++) {
    onDay(day)
    lookUp((day * 97) % 604, !!(day % 2))
  }
  expect([mkCount(mkGet()), lastRead(), readDays()]).toEqual([50, { p: 230, k: 'hifz' }, {}])
  expect(positions()).toMatchObject({ khatma: 50, hifz: 230 })
  // until he goes on from it
  read(300, 301, { seconds: 30 })
  expect([mkCount(mkGet()), lastRead(), readDays()]).toEqual([
    52,
    { p: 301, k: 'khatma' },
    { [dayKey()]: [300, 301] },
  ])
})

test.each([
  ['open', (p: number) => goOn(p, 'seeking', 30)],
  ['closed in between', (p: number) => read(p, p, { seconds: 30 })],
])('short surahs are read from the index, half a minute each, with the reader %s', (_, choose) => {
  read(582, 582, { seconds: 30 })
  for (const p of span(583, 604)) choose(p)
  expect(pages()).toEqual(span(582, 604))
})

test.each(['khatma', undefined])('what is leafed past was not read: opened by the name %s', name => {
  jumpedTo((reader.page = 21), name)
  for (const p of [21, 22, 23, 24]) {
    pagesSeen([(reader.page = p)])
    vi.advanceTimersByTime(11_000)
  }
  expect(pages()).toEqual([])
  vi.advanceTimersByTime(1000)
  expect(pages()).toEqual([24])
})

test.each<[string, () => unknown, places: Record<string, number>, last: [page: number, key: string]]>([
  ['a reading opened by its name', () => readOn('hifz', 3), { hifz: 232 }, [232, 'hifz']],
  [
    'and its next page by number',
    () => [readOn('hifz', 1), goOn(231, 'seeking')],
    { hifz: 231 },
    [231, 'hifz'],
  ],
  ['its first page once more', () => read(220, 221, { name: 'hifz' }), { hifz: 221 }, [221, 'hifz']],
  ['a surah from the index', () => read(293, 304), {}, [304, 'khatma']],
  ['the page of the memorisation, by number', () => read(230, 231), {}, [231, 'khatma']],
  ['the khatma’s next juz, from the list', () => read(122, 125), { khatma: 125 }, [125, 'khatma']],
  ['from a look back to the khatma’s page and on', () => read(110, 130), { khatma: 130 }, [130, 'khatma']],
  ['the khatma by its name', () => readOn('khatma', 4), { khatma: 124 }, [124, 'khatma']],
  [
    'the khatma by its name, and past a juz that was read on paper',
    () => [readOn('khatma', 1), goOn(142, 'turning')],
    { khatma: 142 },
    [142, 'khatma'],
  ],
  [
    'al-Baqarah from the index, of which a page was left out',
    () => [mkMark(5, false), read(2, 9)],
    {},
    [9, 'khatma'],
  ],
  [
    'the khatma from the page that was left out',
    () => [mkMark(5, false), read(5, 9, { name: 'khatma' })],
    { khatma: 9 },
    [9, 'khatma'],
  ],
  [
    'a reading that has not begun, and from its first page where it is to begin',
    () => [readOn('review', 1), goOn(542, 'seeking')],
    { review: 542 },
    [542, 'review'],
  ],
])('%s: where each reading then stands', (_, reads, moved, [p, k]) => {
  seed({ positions: { khatma: 121, hifz: 230 }, activePos: 'hifz', myKh: { r: marked(1, 121) } })
  start()
  reads()
  expect([positions(), lastRead(), activePos()]).toEqual([
    { free: 1, khatma: 121, hifz: 230, review: 1, qiyam: 582, ...moved },
    { p, k },
    k,
  ])
})

test('a new reading begins with what is read next, and then keeps to its name', () => {
  const key = posAdd('الكهف', 1)
  setActive(key)
  readOn(key, 1)
  lookUp(100)
  expect([positions()[key], activePos()]).toEqual([1, key])
  read(293, 304)
  read(2, 9)
  expect([positions()[key], posList().at(-1)]).toEqual([304, { k: key, n: 'الكهف', p: 293 }])
  setActive(key)
  posDel(key)
  expect([activePos(), posList().length, key in positions()]).toEqual(['khatma', 4, false])
})

test('whoever seeks an ayah of the page on show is still in his reading', () => {
  readOn('qiyam', 2)
  jumpedTo(583)
  goOn(584, 'turning')
  expect([positions().qiyam, activePos()]).toEqual([584, 'qiyam'])
})

test('what is marked by hand brings the khatma to its first page unread', () => {
  read(1, 21)
  for (const [juz, on, place] of [
    [2, true, 42],
    [30, true, 42],
    [2, false, 22],
  ] as const) {
    mkMarkJuz(juz, on)
    toFirstUnread()
    expect(positions().khatma).toBe(place)
  }
})

test('a finished khatma stays finished, whatever is read, until the next is begun', () => {
  seed({ positions: { khatma: 604 }, myKh: { r: marked(1, 604) } })
  read(1, 9)
  readOn('khatma', 1)
  expect([mkPercent(), mkGet().c, positions().khatma]).toEqual([100, 0, 604])
  mkAnew()
  toFirstUnread()
  lookUp(604)
  read(1, 9)
  expect([mkCount(mkGet()), mkGet().c, positions().khatma]).toEqual([9, 1, 9])
})

test.each(
  Object.entries(MK_U).flatMap(([unit, { amounts }]) =>
    amounts.flatMap(n => [false, true].map(two => [unit as Unit, n, two] as const)),
  ),
)('a khatma by portions, %s %i a day (two pages: %s): each page is in some day’s portion', (u, n, two) => {
  seed({ myKh: { p: { u, n, set: 1 } } })
  const due = new Set<number>()
  const days = mkDaysLeft(mkGet())
  for (let day = 0; day < days; day++) {
    onDay(day)
    const { from, to } = mkToday()!
    for (const p of span(from, to)) due.add(p)
    read(from, to, { name: 'khatma', two })
  }
  onDay(days)
  expect([due.size, mkPercent(), mkToday()]).toEqual([604, 100, null])
})

test('what faces the end of a portion is read by whoever goes on', () => {
  seed({ myKh: { p: { u: 'juz', n: 1, set: 1 } } })
  read(1, 21, { name: 'khatma', two: true })
  const counts = [21, 19, 21, 23].map(p => {
    pagesSeen(pair((reader.page = p)))
    vi.advanceTimersByTime(60_000)
    return mkCount(mkGet())
  })
  expect(counts).toEqual([21, 21, 21, 24])
})

test.each([
  ['juz', 30],
  ['hizb', 60],
])('a %s a night, read before midnight, past it or after it, takes %i nights', (u, nights) => {
  seed({ myKh: { p: { u, n: 1, set: 1 } } })
  for (let night = 0; night < nights; night++) {
    expect([night, mkPercent() < 100]).toEqual([night, true])
    onDay(night, [21, 23.9, 26][night % 3])
    const { from, to } = mkToday()!
    read(from, to, { name: 'khatma', two: true })
  }
  expect(mkPercent()).toBe(100)
})

test('a portion that was read on paper is marked, and among no day’s pages', () => {
  seed({ myKh: { r: marked(1, 20), p: { u: 'page', n: 4, set: 1 } } })
  read(21, 22)
  const unmark = mkDayMark()
  expect([mkCount(mkGet()), readDays()]).toEqual([24, { [dayKey()]: [21, 22] }])
  unmark!()
  expect(mkFirst(mkGet())).toBe(23)
})

test('a reading that was moved here by a slip is put back, and all that the slip had taken along', () => {
  seed({
    positions: { khatma: 120, review: 90 },
    lastRead: { p: 120, k: 'khatma' },
    myKh: { r: marked(1, 120) },
  })
  const places = () => [activePos(), positions(), lastRead()]
  read(300)
  const before = places()
  const takeBack = chooseFor('review')
  expect(places()).toMatchObject(['review', { review: 300, khatma: 120 }, { p: 300, k: 'review' }])
  takeBack()
  expect(places()).toEqual(before)
  pagesSeen([300])
  vi.advanceTimersByTime(60_000)
  expect(places()).toEqual(before)
})

test.each([
  ['by the big button alone', { positions: { free: 9, khatma: 1 }, lastRead: { p: 9, k: 'free' } }, 9, 9],
  ['by hand alone', { myKh: { r: marked(1, 280) } }, 281, 281],
])('where a store tells what was read %s, the khatma goes on there', (_, old, place, last) => {
  seed(old)
  start()
  expect([positions().khatma, lastRead()]).toEqual([place, { p: last, k: 'khatma' }])
})

test.each([null, 'text', 7, [null], { p: 3, k: 'constructor', khatma: 900 }])('a store full of %j', value => {
  for (const key of ['myPos', 'activePos', 'lastRead', 'readDays', 'positions']) store.set(key, value)
  start()
  read(1, 2)
  expect([activePos(), lastRead(), positions().khatma]).toEqual(['khatma', { p: 2, k: 'khatma' }, 2])
})
