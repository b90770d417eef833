import { expect, test, vi } from 'vitest'
import { dayKey } from '../runtime/days'
import { store } from '../runtime/store'
import {
  activePos,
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

test('of two pages on show the left one is the highest, and only the right one is read', () => {
  savePos(603, 604)
  expect([khatmaMax(), readDays()[dayKey()]]).toEqual([604, [603]])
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
