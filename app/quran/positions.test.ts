import { beforeEach, expect, test, vi } from 'vitest'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import {
  activePos,
  jumpedTo,
  khatmaMax,
  lastRead,
  posAdd,
  posDel,
  positions,
  readDays,
  savePos,
  setActive,
} from './positions'

vi.mock('./khatma', () => ({ mkSeen() {} }))

beforeEach(() => jumpedTo(0))

const FIRST = { free: 1, khatma: 1, hifz: 1, review: 1, qiyam: 582 }

test('pages count for the active reading, and only the khatma has a highest one', () => {
  for (const p of [5, 6, 5]) savePos(p)
  setActive('qiyam')
  savePos(300)
  expect(positions()).toEqual({ ...FIRST, khatma: 5, qiyam: 300 })
  expect([khatmaMax(), lastRead(), readDays()]).toEqual([
    6,
    { p: 300, k: 'qiyam' },
    { [dayKey()]: [5, 6, 300] },
  ])
})

test('two facing pages are both read', () => {
  savePos(41, [41, 42])
  expect([positions().khatma, khatmaMax(), readDays()[dayKey()]]).toEqual([41, 42, [41, 42]])
})

// The khatma stands on 41 and 42. A text is a jump to that page, a number a turn or a redrawing.
test.each<[string, (string | number)[], place: number, highest: number]>([
  ['a look-up', ['604'], 41, 42],
  ['a look-up that is drawn again', ['604', 604], 41, 42],
  ['a look-up of an earlier page', ['5'], 41, 42],
  ['two look-ups of neighbouring pages', ['602', '604'], 41, 42],
  ['leafing back from a look-up and to it again', ['604', 601, 603], 41, 42],
  ['reading on from a jump', ['300', 301], 301, 302],
  ['reading on from a jump, and a turn back', ['300', 301, 299], 299, 302],
  ['going on at its own place, backwards too', ['604', '41', 39], 39, 42],
  ['leafing back to its own place and on from there', ['46', 43, 41, 43], 43, 44],
])('the khatma after %s', (_, moves, place, highest) => {
  for (const move of [41, ...moves]) {
    const p = Number(move)
    if (typeof move === 'string') jumpedTo(p)
    savePos(p, p % 2 ? [p, p + 1] : [p - 1, p])
  }
  expect([positions().khatma, khatmaMax(), lastRead().p]).toEqual([place, highest, Number(moves.at(-1))])
})

test('any other reading follows a jump at once', () => {
  setActive('hifz')
  jumpedTo(300)
  savePos(300)
  expect(positions().hifz).toBe(300)
})

test('a reading that is deleted while active gives way to the khatma', () => {
  const key = posAdd('الجمعة', 40)
  expect(positions()[key]).toBe(40)
  setActive(key)
  savePos(41)
  posDel(key)
  expect([activePos(), lastRead(), positions()]).toEqual(['khatma', { p: 1, k: 'free' }, FIRST])
})

test.each([null, 'text', 7, [null], { p: 3, k: 'constructor', khatma: 900 }])('a store full of %j', value => {
  for (const key of ['myPos', 'activePos', 'lastRead', 'khatmaMax', 'readDays']) store.set(key, value)
  store.set('positions', value)
  expect([activePos(), lastRead(), positions().khatma]).toEqual(['khatma', { p: 1, k: 'free' }, 1])
  savePos(9)
  expect([positions().khatma, khatmaMax(), readDays()]).toEqual([9, 9, { [dayKey()]: [9] }])
})
