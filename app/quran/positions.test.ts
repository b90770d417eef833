import { beforeEach, expect, test, vi } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'
import { addDay, dayKey, now } from '../runtime/days'
import { store } from '../runtime/store'
import {
  MK_U,
  mkCount,
  mkDaysLeft,
  mkFirst,
  mkGet,
  mkJuzRange,
  mkMark,
  mkMarkJuz,
  mkPassed,
  mkPercent,
  mkToday,
  type Unit,
} from './khatma'
import {
  activePos,
  askFor,
  byHand,
  chooseFor,
  countedFor,
  jumpedTo,
  khatmaMax,
  lastRead,
  markPortion,
  moveReading,
  pagesSeen,
  posAdd,
  posDel,
  positions,
  readDays,
  setActive,
  start,
} from './positions'
import { standing } from './standing'

const reader = vi.hoisted(() => ({ PAGES: 604, page: 1, readerOpen: (): boolean => true }))
vi.mock('./reader/state', () => reader)
vi.mock('../runtime/sheet', () => ({
  toast() {},
  keep: (key: string, value: unknown) => store.set(key, value),
}))

await withQuran()

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 2, 1, 8) })
  start()
  jumpedTo(0)
})

const FIRST = { free: 1, khatma: 1, hifz: 1, review: 1, qiyam: 582 }

const pair = (p: number) => (p <= 2 ? [p] : p % 2 ? [p, p + 1] : [p - 1, p])

/** Only looked at: a number is a turn or a redrawing, a text a jump to that page. */
function leaf(moves: (string | number)[], two = false) {
  for (const move of moves) {
    reader.page = Number(move)
    if (typeof move === 'string') jumpedTo(reader.page)
    pagesSeen(two ? pair(reader.page) : [reader.page])
  }
}

/** The same, with each page stayed upon. */
function open(moves: (string | number)[], two = false) {
  for (const move of moves) {
    leaf([move], two)
    vi.advanceTimersByTime(12_000)
  }
}

/** The pages from one to another, each stayed upon. */
const read = (from: number, to: number) => open(Array.from({ length: to - from + 1 }, (_, i) => from + i))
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
  ['a look-up a few pages on', ['45'], 41],
  ['a recitation that turns to its own page', [300, 301], 41],
  ['going on at its own place', ['604', '41', 43], 43, 43],
  ['leafing back to it and on from there', ['46', 45, 43, 41, 43, 45], 45],
])('%s: where each reading then stands', (_, moves, two, one = two) => {
  for (const key of ['khatma', 'hifz', 'review', 'qiyam', 'free', posAdd('البقرة', 1)]) {
    seed({ activePos: key, positions: { [key]: 41 }, lastRead: { p: 41, k: key }, 'at:khatma': null })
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

/** Opens a reading at its page, or the khatma at another that is to count for it. */
function openAt(key: string, page = positions()[key]) {
  askFor(key, page)
  open([String(page)])
  return page
}

test.each(
  Object.entries(MK_U).flatMap(([unit, { amounts }]) =>
    amounts.flatMap(n => [false, true].map(two => [unit as Unit, n, two] as const)),
  ),
)('a khatma by portions, %s %i a day (two pages: %s): each page is in some day’s portion', (u, n, two) => {
  seed({ myKh: { p: { u, n, set: 1 } } })
  const due = new Set<number>()
  const days = mkDaysLeft(mkGet())
  for (let day = 1; day <= days; day++) {
    const { from, to } = mkToday()!
    for (let p = from; p <= to; p++) due.add(p)
    askFor('khatma', from)
    leaf([String(from)], two)
    for (let p = from; p <= to; p = (two ? pair(p).at(-1)! : p) + 1) open([p], two)
    vi.setSystemTime(new Date(2026, 2, 1 + day, 8))
  }
  expect([due.size, mkPercent(), mkToday()]).toEqual([604, 100, null])
  // and each is among those read on one day
  expect(Object.values(readDays()).flat().length).toBe(604)
})

test.each([false, true])(
  'with the memorisation active (begun: %s), the khatma’s next page from the index is the khatma’s',
  begun => {
    seed({ positions: { khatma: 244, ...(begun && { hifz: 582 }) }, myKh: { r: marked(1, 244) } })
    const hifz = openAt('hifz')
    leaf(['245'])
    expect(activePos()).toBe('hifz')
    open(['245', 246])
    expect([positions(), activePos(), mkCount(mkGet())]).toEqual([
      { ...FIRST, khatma: 246, hifz },
      'khatma',
      246,
    ])
    // any other is looked up, or begins the memorisation
    openAt('hifz')
    open(['300'])
    expect([positions().khatma, mkCount(mkGet())]).toEqual([246, 246])
  },
)

test.each([
  ['begun anew', { 'at:khatma': { p: 1 } }, true],
  ['read to page 2', { 'at:khatma': { p: 2, from: 1 }, myKh: { r: marked(1, 2) } }, true],
  ['with a plan', { myKh: { p: { u: 'juz', n: 1, set: 1 } } }, true],
  ['that nobody has thought of', {}, false],
])('al-Fatihah from the index, with another reading active, and a khatma %s', (_, store, counts) => {
  seed(store)
  setActive(posAdd('وردي', 100))
  open(['100', '1', 2, 3])
  expect([mkCount(mkGet()), activePos() === 'khatma']).toEqual(counts ? [3, true] : [0, false])
})

test.each([
  [1, { p: 10, from: 2 }],
  [2, { p: 230, from: 220 }],
  [4, { p: 230, from: 220 }],
  [604, { p: 230, from: 220 }],
])(
  'whoever memorises, and reads the beginning of al-Baqarah, still memorises: the khatma on page %i, he on %j',
  (at, hifz) => {
    seed({ 'at:khatma': { p: at, from: 1 }, khatmaMax: at, myKh: { r: marked(1, at) } })
    seed({ 'at:hifz': hifz, activePos: 'hifz' })
    open(['2', 3, 4, 5])
    expect([standing('khatma')?.p, mkCount(mkGet()), activePos()]).toEqual([at, at, 'hifz'])
  },
)

test.each([
  ['juz', 30],
  ['hizb', 60],
])('a %s a night, read before midnight, past it or after it, takes %i nights', (u, nights) => {
  seed({ myKh: { p: { u, n: 1, set: 1 } } })
  for (let night = 1; night <= nights; night++) {
    expect([night, mkPercent() < 100]).toEqual([night, true])
    vi.setSystemTime(new Date(2026, 2, night, [21, 24, 26][night % 3], -3))
    const { from, to } = mkToday()!
    askFor('khatma', from)
    leaf([String(from)], true)
    for (let p = from; p <= to; p = pair(p).at(-1)! + 1) {
      leaf([p], true)
      vi.advanceTimersByTime(60_000)
    }
  }
  expect(mkPercent()).toBe(100)
})

test('what faced the end of a portion is read by whoever goes on after midnight', () => {
  seed({ 'at:khatma': { p: 20 }, myKh: { r: marked(1, 20), p: { u: 'juz', n: 1, set: 1 } } })
  vi.setSystemTime(new Date(2026, 2, 1, 23, 59))
  askFor('khatma', 21)
  open(['21'], true)
  vi.setSystemTime(new Date(2026, 2, 2, 0, 1))
  open([23], true)
  expect([mkCount(mkGet()), mkToday()]).toMatchObject([24, { from: 22, to: 41 }])
})

test('leafing leaves the khatma where it is; whoever stays on a page far on goes on from there, and is told what he passed over', () => {
  const tomorrow = () => {
    vi.setSystemTime(addDay(now(), 1))
    return mkToday()
  }
  const turns = Array.from({ length: 20 }, (_, i) => 245 + 2 * i)
  seed({ positions: { khatma: 240 }, myKh: { r: marked(1, 240), p: { u: 'page', n: 4, set: 1 } } })
  openAt('khatma')
  read(241, 244)
  openAt('khatma')
  leaf(turns, true)
  expect([positions().khatma, lastRead().p, tomorrow()]).toMatchObject([244, 244, { from: 245, to: 248 }])
  // from a look-up, too, leafing over the khatma's place takes nothing along
  open(['230'], true)
  leaf([...turns, 284], true)
  open([285], true)
  expect([positions().khatma, mkCount(mkGet())]).toEqual([244, 244])

  openAt('khatma')
  leaf(turns, true)
  open([285], true)
  expect([positions().khatma, tomorrow()]).toMatchObject([285, { from: 287, to: 290 }])
  expect(mkPassed(mkGet(), 287)).toBe('بقي قبلها 40 صفحة')
  openAt('khatma', 245)
  read(246, 247)
  expect([positions().khatma, tomorrow()]).toMatchObject([247, { from: 248, to: 251 }])
})

test.each([true, false])(
  'after a child has left the reader open far on, the page before is still the khatma’s',
  two => {
    seed({ positions: { khatma: 50 }, myKh: { r: marked(1, 50) } })
    askFor('khatma', 50)
    leaf(['50', ...Array.from({ length: 29 }, (_, i) => 51 + 2 * i)], two)
    open([109, 109], two)
    const left = positions().khatma
    open(['50', 51, 53], two)
    expect([left, positions().khatma, mkGet().r[51], mkGet().r[53]]).toEqual([109, 53, 1, 1])
    // what is looked up further back then is only looked up
    open(['30'], two)
    expect(positions().khatma).toBe(53)
  },
)

test.each([
  [1, 1],
  [50, 50],
  [50, 54],
])(
  'left open far on overnight, twice: the khatma at page %i, read to %i, goes back with its portion',
  (place, to) => {
    seed({ 'at:khatma': { p: place }, myKh: { r: marked(1, to), p: { u: 'page', n: 4, set: 1 } } })
    askFor('khatma', place)
    open([String(place)])
    for (const far of [place + 10, place + 20]) {
      leaf([far - 8, far - 6, far - 4, far - 2])
      open([far])
    }
    vi.setSystemTime(addDay(now(), 1))
    const left = mkToday()
    open([String(to + 1), to + 2])
    expect([left, positions().khatma, mkToday()]).toMatchObject([
      { from: place + 21 },
      to + 2,
      { from: to + 1, to: to + 4 },
    ])
  },
)

test.each<[string, read: [number, number], moves: (string | number)[], place: number]>([
  ['al-Kahf on the next Friday', [293, 305], ['293'], 293],
  ['al-Kahf, as far as page 299', [293, 304], ['293', 295, 297, 299], 299],
  ['al-Mulk each night', [562, 564], ['562', 563], 563],
  ['the study of Yusuf', [235, 248], ['235', 237], 237],
  ['a review of the last juz', [582, 604], ['582', 583], 583],
  ['a look at its first page from halfway', [235, 240], ['235', '300'], 240],
  ['halfway, and read on from its first page', [235, 240], ['235', 237], 237],
  ['a look at the first page of a reading that has gone on to other surahs', [2, 83], ['2', 3, 4], 83],
])('a reading that comes back begins again: %s', (_, [from, to], moves, place) => {
  for (const two of [false, true]) {
    seed({ positions: { khatma: 120 }, myKh: { r: marked(1, 120) } })
    setActive(posAdd('وردي', 1))
    open([String(from)])
    read(from + 1, to)
    open(moves, two)
    expect([positions()[activePos()], positions().khatma, mkCount(mkGet())]).toEqual([place, 120, 120])
  }
})

test.each<[string, at: number, moves: (string | number)[], place: number]>([
  ['on the next Friday, as far as page 299', 304, ['293', 295, 297, 299], 299],
  ['and a page back on the way', 304, ['293', 295, 293, 295], 295],
  ['where it was left off', 297, ['297', 299, 301], 301],
  ['after whose end he reads Maryam', 304, ['305', 307, 309], 304],
  ['while it is studied, and only looked up or recited', 297, ['293', 295, 297, 299], 297],
])('al-Kahf, sought by whoever reads his khatma on other days: %s', (_, at, moves, place) => {
  for (const two of [false, true])
    for (const active of ['khatma', 'hifz']) {
      const others = {
        'at:khatma': { p: 120 },
        'at:hifz': { p: 230, from: 220 },
        myKh: { r: marked(1, 120) },
      }
      seed({ ...others, myPos: [{ k: 'u1', n: 'الكهف', p: 1 }], 'at:u1': { p: at, from: 293 } })
      setActive(active)
      open(moves, two)
      expect(positions()).toMatchObject({ u1: place, khatma: 120, hifz: 230 })
      expect([activePos(), mkCount(mkGet())]).toEqual([active, 120])
    }
})

test.each([
  [['1', 2, 3], 1],
  [['1', '293', 294], 293],
])('a reading of one’s own that was opened on %j began on page %i', (moves, from) => {
  setActive(posAdd('ختمة الجدة', 1))
  open(moves)
  expect(standing(activePos())).toEqual({ p: moves.at(-1), from })
})

test('a finished khatma stays finished while its last pages are still on show', () => {
  seed({ positions: { khatma: 602 }, myKh: { r: marked(1, 602) } })
  openAt('khatma')
  open([603, 603, 603], true)
  expect([mkPercent(), mkGet().c]).toEqual([100, 0])
})

test('al-Mulk at night leaves the page that faces its first to the khatma', () => {
  seed({ 'at:khatma': { p: 560 }, myKh: { r: marked(1, 560) } })
  open(['562', 563], true)
  expect([positions().khatma, mkCount(mkGet())]).toEqual([560, 560])
  open(['561', 563], true)
  expect([positions().khatma, mkCount(mkGet())]).toEqual([563, 564])
})

test.each(
  [false, true].flatMap(two => (['u1', 'qiyam', 'hifz'] as const).map(night => [night, two] as const)),
)('a juz a day from the list of juz, and %s by its row each night (two pages: %s)', (night, two) => {
  const from = { u1: 562, qiyam: 582, hifz: 230 }[night]
  seed({ myPos: [{ k: 'u1', n: 'الملك', p: 1 }], 'at:hifz': { p: 230, from: 220 } })
  for (let day = 0; day < 40; day++) {
    const [first, last] = mkJuzRange((day % 30) + 1)
    open([String(first)], two)
    while (!(two ? pair(reader.page) : [reader.page]).includes(last))
      open([Math.min(last, reader.page + (two && reader.page > 2 ? 2 : 1))], two)
    expect([day, mkFirst(mkGet()), mkGet().c]).toEqual([
      day,
      day % 30 === 29 ? 0 : (two ? pair(last).at(-1)! : last) + 1,
      Math.floor(day / 30),
    ])
    openAt(night)
    open([String(from), from + 1], two)
  }
})

test('whoever had read beyond the juz, and memorised since, comes to his khatma from the next one’s first page', () => {
  seed({ 'at:khatma': { p: 23 }, myKh: { r: marked(1, 24) }, 'at:hifz': { p: 230, from: 220 } })
  setActive('hifz')
  open(['22', 23, 25], true)
  expect([positions().khatma, positions().hifz, mkCount(mkGet())]).toEqual([25, 230, 26])
})

test('al-Kahf on the Friday on which the khatma stands in it is read in both, and begins again on the next', () => {
  seed({ 'at:khatma': { p: 298 }, myKh: { r: marked(1, 298) }, myPos: [{ k: 'u1', n: 'الكهف', p: 1 }] })
  seed({ 'at:u1': { p: 304, from: 293 } })
  open(['293'])
  read(294, 306)
  expect(positions()).toMatchObject({ khatma: 306, u1: 303 })
  open(['293', 294])
  expect(positions()).toMatchObject({ khatma: 306, u1: 294 })
})

test('whoever seeks an ayah of the page on show is still in his reading', () => {
  const key = posAdd('وردي', 1)
  setActive(key)
  open(['100'])
  leaf([101, '101'])
  open([102])
  expect(positions()[key]).toBe(102)
})

test('al-Kahf, sought where a child had leafed the khatma to and closed it, is only looked up', () => {
  seed({ 'at:khatma': { p: 261 }, myKh: { r: marked(1, 262) } })
  openAt('khatma')
  leaf(
    Array.from({ length: 16 }, (_, i) => 263 + 2 * i),
    true,
  )
  reader.readerOpen = () => false
  jumpedTo(293)
  reader.readerOpen = () => true
  open([293, 295, 297], true)
  expect([positions().khatma, mkCount(mkGet())]).toEqual([261, 262])
})

test('al-Kahf, looked up by whoever went on after juz that he had ticked, leaves the khatma at its place', () => {
  seed({ 'at:khatma': { p: 254 }, myKh: { r: marked(1, 340) } })
  openAt('khatma', 341)
  open(['293', 294])
  expect(positions().khatma).toBe(341)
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
  // of a finished khatma, too
  byHand(() => {
    for (let juz = 1; juz <= 30; juz++) mkMarkJuz(juz, true)
  })
  expect([positions().khatma, mark(30, false)]).toEqual([1, 582])
})

test('who reads his portion on paper has read its pages today, and each once', () => {
  seed({ myKh: { r: marked(1, 20), p: { u: 'page', n: 4, set: 1 } } })
  openAt('khatma')
  read(21, 22)
  markPortion()
  vi.setSystemTime(new Date(2026, 2, 2, 8))
  markPortion()
  expect(readDays()).toEqual({ '2026-03-01': [21, 22, 23, 24], '2026-03-02': [25, 26, 27, 28] })
})

test('what is only leafed through is among no day’s pages', () => {
  openAt('khatma')
  leaf([2, 3, 4, 5, 6, '300', '604'])
  expect(readDays()).toEqual({ [dayKey()]: [1] })
})

test('whoever marked his pages in a version that kept no place for that goes on after them', () => {
  seed({ myKh: { r: marked(1, 280) } })
  expect([positions().khatma, lastRead().p]).toEqual([281, 281])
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

test('with the rest read, what was left out is where the khatma goes on, by the index too', () => {
  seed({ 'at:khatma': { p: 195 }, myKh: { r: { ...marked(1, 172), ...marked(182, 604) } } })
  expect(lastRead()).toEqual({ p: 173, k: 'khatma' })
  open(['173', 175, 177, 179, 181], true)
  expect(mkPercent()).toBe(100)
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
  // neither a look at the first page begins it, nor another that is read once more
  leaf(['1', '300'])
  openAt('khatma', 582)
  read(583, 585)
  expect([mkPercent(), mkGet().c, positions().khatma]).toEqual([100, 0, 1])
  jumpedTo(1)
  read(1, 9)
  expect([positions().khatma, khatmaMax(), mkCount(mkGet()), mkGet().c]).toEqual([9, 9, 9, 1])
})

test('two khatmas of a juz a day, beside al-Kahf on Fridays, al-Mulk at night, look-ups and a reading of one’s own', () => {
  const own = posAdd('ورد البقرة', 2)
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
  expect([positions(), activePos(), lastRead().k]).toEqual([{ ...FIRST, ...now }, key, key])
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

test('a reading that was moved here by a slip and put back stays there, and so does the khatma', () => {
  const places = () => [activePos(), standing('khatma'), standing('review'), lastRead()]
  for (const key of ['khatma', 'review']) {
    seed({ 'at:khatma': { p: 120, from: 1 }, 'at:review': { p: 90, from: 80 } })
    setActive('khatma')
    open(['120'])
    const before = places()
    leaf(['300'])
    const takeBack = chooseFor(key)
    leaf([300])
    takeBack()
    open([300, 301])
    expect(places()).toEqual(before)
    // put back only after a jump
    const later = chooseFor(key)
    leaf(['400'])
    later()
    open([400, 401])
    expect(places()).toEqual(before)
    // and whoever was reading on goes on
    leaf(['120', 121])
    chooseFor(key)()
    open([121, 122])
    expect(standing('khatma')?.p).toBe(122)
  }
})
