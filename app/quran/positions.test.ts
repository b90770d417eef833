import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import { mkCount, mkGet, mkJuzRange, mkMark, mkMarkJuz, mkPercent } from './khatma'
import {
  activePos,
  askFor,
  byHand,
  countedFor,
  jumpedTo,
  khatmaMax,
  lastRead,
  moveReading,
  pagesSeen,
  posAdd,
  posDel,
  positions,
  readDays,
  readingAt,
  setActive,
  start,
} from './positions'

const reader = vi.hoisted(() => ({ PAGES: 604, page: 1, readerOpen: () => true }))
vi.mock('./reader/state', () => reader)
vi.mock('../runtime/sheet', () => ({
  toast() {},
  keep: (key: string, value: unknown) => store.set(key, value),
}))

beforeEach(() => {
  vi.useFakeTimers()
  start()
  jumpedTo(0)
})

const FIRST = { free: 1, khatma: 1, hifz: 1, review: 1, qiyam: 582 }

function draw(page: number, shown = [page]) {
  readingAt(page, shown)
  pagesSeen(shown)
}

const pair = (p: number) => (p <= 2 ? [p] : p % 2 ? [p, p + 1] : [p - 1, p])
/** Read as the user leaves them: a number is a turn or a redrawing, a text a jump to that page. */
function open(moves: (string | number)[], two: boolean) {
  for (const move of moves) {
    const p = Number(move)
    if (typeof move === 'string') jumpedTo(p)
    draw(p, two ? pair(p) : [p])
  }
}

/** The pages from one to another, each stayed upon. */
function read(from: number, to: number) {
  for (let p = from; p <= to; p++) {
    reader.page = p
    draw(p)
    vi.advanceTimersByTime(12_000)
  }
}
const marked = (from: number, to: number) =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, i) => [from + i, 1]))

test('pages count for the active reading, and only the khatma has a highest one', () => {
  open(['1', 2, 3, 2], false)
  setActive('qiyam')
  open(['582', 583], false)
  expect(positions()).toEqual({ ...FIRST, khatma: 2, qiyam: 583 })
  expect([khatmaMax(), lastRead(), readDays()]).toEqual([
    3,
    { p: 583, k: 'qiyam' },
    { [dayKey()]: [1, 2, 3, 582, 583] },
  ])
})

// The reading stands on 41, with two facing pages on 41 and 42.
test.each<[string, (string | number)[], two: number, one?: number]>([
  ['a look-up', ['604'], 41],
  ['a surah read to its end from the index', ['293', 295, 297, 299, 301, 303], 41],
  ['a look-up that is drawn again', ['604', 604], 41],
  ['two look-ups of neighbouring pages', ['602', '604'], 41],
  ['a look-up of the page after next', ['43'], 41],
  ['a recitation that turns to its own page', [300, 301], 41],
  ['going on at its own place', ['604', '41', 43], 43, 43],
  ['leafing back to it and on from there', ['46', 45, 43, 41, 43, 45], 45],
])('%s: where each reading then stands', (_, moves, two, one = two) => {
  for (const key of ['khatma', 'hifz', 'review', 'qiyam', 'free', posAdd('البقرة', 1)]) {
    seed({ activePos: key, positions: { [key]: 41 }, lastRead: { p: 41, k: key } })
    open(['41', ...moves], true)
    expect([key, positions()[key], lastRead()]).toEqual([key, two, { p: two, k: key }])
    seed({ positions: { [key]: 41 } })
    open(['41', ...moves], false)
    expect([key, positions()[key]]).toEqual([key, one])
  }
})

test('a juz a day, each from the index, is one reading', () => {
  read(1, 21)
  jumpedTo(22)
  read(22, 41)
  expect([positions().khatma, mkCount(mkGet())]).toEqual([41, 41])
  // a page that is not the next one is looked up, however long it stays
  jumpedTo(50)
  read(50, 51)
  expect([positions().khatma, mkCount(mkGet()), countedFor()]).toEqual([41, 41, undefined])
})

test('a page that was left out is made up for, and the khatma keeps its place', () => {
  seed({ positions: { khatma: 60 }, myKh: { r: { ...marked(1, 29), ...marked(31, 60) } } })
  askFor('khatma', 30)
  jumpedTo(30)
  read(30, 31)
  expect([positions().khatma, mkCount(mkGet())]).toEqual([60, 60])
  // what is begun anew elsewhere is followed as soon as it goes on
  askFor('khatma', 582)
  jumpedTo(582)
  read(582, 583)
  expect(positions().khatma).toBe(583)
})

test('what is marked by hand takes the khatma’s place along, and back when it was a slip', () => {
  read(1, 21)
  const mark = (juz: number, on: boolean) => {
    byHand(() => mkMarkJuz(juz, on))
    return positions().khatma
  }
  expect([mark(2, true), mark(2, false), mark(2, true), mark(30, true), mark(30, false)]).toEqual([
    42, 22, 42, 42, 42,
  ])
  byHand(() => mkMark(42, true))
  expect(positions().khatma).toBe(43)
})

test('whoever begins by the index goes on from there, unless it was a look', () => {
  open(['300'], false)
  expect(lastRead()).toEqual({ p: 1, k: 'khatma' })
  open(['208', 209, 210], false)
  expect([lastRead(), positions().khatma]).toEqual([{ p: 210, k: 'khatma' }, 1])
  askFor('khatma', 210)
  open(['210'], false)
  expect([lastRead().p, positions().khatma]).toEqual([210, 1])
  open([211, '300', 301], false)
  expect([lastRead().p, positions().khatma]).toEqual([211, 211])
})

test('at the end comes what was left out, and then the next khatma; that may also begin before', () => {
  const leftOut = () => {
    seed({
      positions: { khatma: 602 },
      khatmaMax: 602,
      myKh: { r: { ...marked(1, 86), ...marked(89, 601) } },
    })
    jumpedTo(602)
    read(602, 604)
    expect([lastRead(), positions().khatma]).toEqual([{ p: 87, k: 'khatma' }, 87])
  }
  leftOut()
  askFor('khatma', 87)
  jumpedTo(87)
  read(87, 90)
  expect([mkPercent(), positions().khatma]).toEqual([100, 1])
  leftOut()
  jumpedTo(1)
  read(1, 3)
  expect(positions().khatma).toBe(3)
})

test('the page on show is chosen for a reading; one without a place takes the first that it is given', () => {
  open(['1', 2, '300'], false)
  moveReading('khatma', 300)
  open([300, 301], false)
  expect(positions().khatma).toBe(301)
  setActive(posAdd('الكهف', 1))
  open(['293', 294, '562'], false)
  expect(lastRead().p).toBe(294)
})

test('after a khatma the next one begins, with nothing read', () => {
  seed({ positions: { khatma: 602 }, khatmaMax: 602, myKh: { r: marked(1, 601), c: 0 } })
  jumpedTo(602)
  read(602, 604)
  expect([positions().khatma, mkPercent(), mkGet().c]).toEqual([1, 100, 0])
  // a look at the first page begins nothing
  open(['1', '300'], false)
  expect([mkPercent(), mkGet().c]).toEqual([100, 0])
  jumpedTo(1)
  read(1, 9)
  expect([positions().khatma, khatmaMax(), mkCount(mkGet()), mkGet().c]).toEqual([9, 9, 9, 1])
})

test('two khatmas of a juz a day, beside al-Kahf on Fridays, al-Mulk at night, look-ups and a reading of one’s own', () => {
  const own = posAdd('ورد البقرة', 2)
  const openAt = (key: string) => {
    const page = positions()[key]
    askFor(key, page)
    jumpedTo(page)
    return page
  }
  let place = 1
  for (let day = 0; day < 60; day++) {
    const [, end] = mkJuzRange((day % 30) + 1)
    const { p, k } = lastRead()
    expect([day, p, k]).toEqual([day, place, 'khatma'])
    read(openAt(k), end)
    jumpedTo(day * 10 + 1)
    read(day * 10 + 1, day * 10 + 1)
    if (day % 7 === 6) {
      jumpedTo(293)
      read(293, 304)
    }
    if (day % 7 === 2) {
      const from = openAt(own)
      read(from, from + 5)
      openAt('khatma')
      read(positions().khatma, positions().khatma)
    }
    jumpedTo(562)
    read(562, 564)
    // al-Mulk follows on the twenty-eighth juz: that night it is read in the khatma
    const furthest = end === 561 ? 564 : end
    expect([day, mkCount(mkGet()), mkGet().c]).toEqual([day, furthest, Math.floor(day / 30)])
    place = furthest === 604 ? 1 : furthest
  }
  expect(positions()[own]).toBe(2 + 9 * 5)
})

test('an old store that is in its second khatma stays at its place, and begins to count', () => {
  seed({ positions: { khatma: 9 }, khatmaMax: 604, myKh: { r: marked(1, 604) } })
  jumpedTo(9)
  read(9, 9)
  read(10, 11)
  expect([positions().khatma, mkCount(mkGet()), mkGet().c]).toEqual([11, 3, 1])
})

test.each([
  [{ free: 9 }, 'free', { khatma: 9 }, 'khatma'],
  [{ free: 9, khatma: 1, hifz: 50 }, 'hifz', { khatma: 9, hifz: 50 }, 'hifz'],
  [{ free: 9, khatma: 40 }, 'free', { free: 9, khatma: 40 }, 'free'],
])('whoever began by the big button is in the khatma: %j in %s', (old, active, now, key) => {
  seed({ positions: old, activePos: active, lastRead: { p: 9, k: active } })
  start()
  expect([store.get('positions', {}), activePos(), lastRead().k]).toEqual([now, key, key])
})

test('another window, in another reading, takes no pages from this one', () => {
  setActive('khatma')
  open(['1', 2], false)
  store.set('activePos', 'review')
  open([3], false)
  expect([positions().khatma, lastRead()]).toEqual([3, { p: 3, k: 'khatma' }])
})

test('a reading that is deleted while active gives way to the khatma', () => {
  open(['1', 2, 3], false)
  const key = posAdd('الجمعة', 40)
  expect(positions()[key]).toBe(40)
  setActive(key)
  open(['40', 41], false)
  posDel(key)
  expect([activePos(), lastRead(), positions()]).toEqual([
    'khatma',
    { p: 3, k: 'khatma' },
    { ...FIRST, khatma: 3 },
  ])
})

test.each([null, 'text', 7, [null], { p: 3, k: 'constructor', khatma: 900 }])('a store full of %j', value => {
  for (const key of ['myPos', 'activePos', 'lastRead', 'khatmaMax', 'readDays', 'positions'])
    store.set(key, value)
  start()
  expect([activePos(), lastRead(), positions().khatma]).toEqual(['khatma', { p: 1, k: 'khatma' }, 1])
  open(['1', 2], false)
  expect([positions().khatma, readDays()]).toEqual([2, { [dayKey()]: [1, 2] }])
})
