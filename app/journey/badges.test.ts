import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { cheer } from '../runtime/cheer'
import { addDay, dayKey, now } from '../runtime/days'
import { addScore } from '../runtime/quiz'
import { toast } from '../runtime/sheet'
import { BADGES, certCheck, certFor, earned, earnedOn, isEarned } from './badges'
import { drawnOut } from './certificate'

vi.mock('../runtime/sheet')
vi.mock('../runtime/cheer', () => ({
  cheer: vi.fn(() => ({
    firstElementChild: { insertAdjacentHTML() {}, lastElementChild: new EventTarget() },
  })),
}))

beforeEach(() => {
  vi.clearAllMocks()
  vi.useFakeTimers({ now: new Date(2026, 2, 10, 21) })
})
afterEach(() => void vi.useRealTimers())

const FIVE = { fajr: 1, dhuhr: 1, asr: 1, maghrib: 1, isha: 1 }
/** The last n days before today. */
const days = (n: number) => Array.from({ length: n }, (_, i) => dayKey(addDay(now(), -1 - i)))
const prayedFor = (n: number) => Object.fromEntries(days(n).map(day => [`prayed:${day}`, FIVE]))
const pages = (n: number) => ({ r: Object.fromEntries(Array.from({ length: n }, (_, i) => [i + 1, 1])) })

/** What one check tells: the certificates celebrated, and the notes. */
function told() {
  vi.clearAllMocks()
  certCheck()
  vi.runAllTimers()
  return [...vi.mocked(cheer).mock.calls.map(([card]) => card.body), ...vi.mocked(toast).mock.calls.flat()]
}

test.each<[string, () => Record<string, unknown>]>([
  ['five', () => ({ score: 9, khatmaMax: 603, myKh: pages(20), dzDays: days(6), ...prayedFor(2) })],
  ['palm hifz quiz', () => ({ palms: 1, hifzDone: true, score: 10 })],
  ['five week3', () => ({ 'prayed:2026-03-10': FIVE, ...prayedFor(2) })],
  ['five pray7 pray30 week3', () => prayedFor(39)],
  ['five pray7 pray30 pray40 week3', () => prayedFor(40)],
  ['dz7', () => ({ dzDays: days(29) })],
  ['dz7 dz30', () => ({ dzDays: days(30) })],
  ['juz1', () => ({ myKh: pages(21) })],
  ['khatma juz1', () => ({ myKh: pages(604) })],
  ['khatma', () => ({ myKh: { c: 1 } })],
  ['', () => ({ khatmaMax: 604, myKh: pages(20) })],
])('the first check records "%s" in silence', (keys, life) => {
  seed(life())
  expect(told()).toEqual([])
  expect(Object.keys(earned()).join(' ')).toBe(keys)
})

test('of what is new only one is told, a certificate before a badge, and only once', () => {
  told()
  seed({ palms: 3, score: 10 })
  expect(told()).toEqual(['وسام جديد: أول غرسة'])
  seed({ ...prayedFor(7), dzDays: days(30) })
  expect(told()).toEqual(['أسبوع المحافظة'])
  expect(Object.keys(earned())).toEqual(['palm', 'quiz', 'five', 'dz7', 'pray7', 'dz30', 'week3'])
  expect(told()).toEqual([])
})

test('the quiz’s badge is told at the tenth right answer, which is its day, and not again', () => {
  told()
  seed({ score: 8 })
  for (const _ of [9, 10, 11]) addScore()
  expect(vi.mocked(toast).mock.calls).toEqual([['وسام جديد: المتسابق ✨']])
  vi.setSystemTime(new Date(2026, 2, 11, 9))
  expect([told(), earned()]).toEqual([[], { quiz: '2026-03-10' }])
})

test('whoever read the Quran by two pages at a time, of which one was marked, keeps his certificate', () => {
  const khatma = '2026-01-01'
  const r = Object.fromEntries(Object.entries(pages(604).r).filter(([page]) => Number(page) % 2))
  seed({ earnedInit: true, earned: { khatma }, khatmaMax: 604, myKh: { r } })
  expect([told(), earned()]).toEqual([[], { khatma }])
})

test('a badge keeps its day when its test no longer holds', () => {
  seed({ 'prayed:2026-03-10': FIVE })
  told()
  vi.setSystemTime(new Date(2026, 2, 12))
  told()
  expect([isEarned(BADGES[1]), earnedOn(BADGES[1])]).toEqual([true, new Date(2026, 2, 10, 12)])
})

test('what the store refuses is not announced', () => {
  seed({ earnedInit: true, palms: 1 })
  vi.stubGlobal('localStorage', {
    getItem: localStorage.getItem,
    setItem() {
      throw new Error('full')
    },
  })
  expect(told()).toEqual([])
})

test('the lam of recognition joins the article', () => {
  expect(certFor('المحافظة على الصلوات')).toBe('تقديرًا للمحافظة على الصلوات')
  expect(certFor('ختم القرآن')).toBe('تقديرًا لـختم القرآن')
})

test.each([
  ['عبد  الرحمن', 'عبـــد الرحمن'],
  ['خالد بن الوليد', 'خالد بن الوليـــد'],
  ['محمد أحمد', 'محمـــد أحمد'],
  ['علي', 'علي'],
])('the name %s is written %s', (name, written) => expect(drawnOut(name)).toBe(written))
