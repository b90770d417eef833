import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { store } from '../runtime/store'
import { turnExcuse } from './excuse'
import { forgetLifted, lifted, owed, toAsk } from './missed'

const FIVE = ['fajr', 'dhuhr', 'asr', 'maghrib', 'isha']

/** The time "3 15:27" is that of 3 March 2026 in Riyadh. */
function at(time: string) {
  const [day, clock] = time.split(' ')
  vi.setSystemTime(new Date(`2026-03-0${day}T${clock}+03:00`))
}

/** What is asked now, if each question is left without an answer. */
function questions() {
  const asked: string[] = []
  for (let one = toAsk(); one; one = toAsk()) {
    asked.push(`${Number(one.day.slice(-2))} ${one.p.k}`)
    const record = `missAsked:${one.day}`
    store.set(record, { ...store.get(record, {}), [one.p.k]: 1 })
  }
  return asked.join(', ')
}

const marked = (...keys: string[]) => Object.fromEntries(keys.map(key => [key, true]))
const LOG = { 'prayed:2026-02-20': marked('fajr'), 'prayed:2026-03-01': marked(...FIVE) }

beforeEach(() => {
  vi.stubEnv('TZ', 'Asia/Riyadh')
  vi.useFakeTimers({ toFake: ['Date'] })
  seed({ city2: 5, cityZone: 'Asia/Riyadh', profile: { g: 'f' }, ...LOG })
})

test.each<[string, string, string, Record<string, unknown>?]>([
  ['before sunrise', '2 06:00', ''],
  ['a minute before Asr', '2 15:26', '2 fajr'],
  ['in Asr’s time', '2 15:30', '2 fajr, 2 dhuhr'],
  ['before midnight', '2 23:59', '2 fajr, 2 dhuhr, 2 asr, 2 maghrib'],
  ['while last night’s Isha may be prayed', '2 04:50', '', { 'prayed:2026-03-01': {} }],
  ['after Fajr', '2 05:00', '1 isha', { 'prayed:2026-03-01': {} }],
  ['of the others one was prayed', '2 15:30', '2 fajr', { 'prayed:2026-03-02': marked('dhuhr') }],
  ['one was missed', '2 15:30', '2 fajr', { 'missed:2026-03-02': marked('dhuhr') }],
  ['one was asked about', '2 15:30', '2 fajr', { 'missAsked:2026-03-02': marked('dhuhr') }],
  ['who wants no question', '2 23:59', '', { missAsk: false }],
  ['who chose no city', '2 23:59', '', { city2: null }],
])('asked: %s', (_, time, asked, kept = {}) => {
  seed(kept)
  at(time)
  expect(questions()).toBe(asked)
})

test('nobody is asked who keeps no log, nor about a day before it began', () => {
  for (const key of Object.keys(LOG)) store.drop(key)
  at('2 23:59')
  expect(questions()).toBe('')
  seed({ 'prayed:2026-03-02': marked('isha') })
  at('2 05:00')
  expect(questions()).toBe('')
})

test.each([
  ['ended in Dhuhr’s time', ['1 09:00', '2 12:40'], '2 23:59', '2 dhuhr, 2 asr, 2 maghrib'],
  ['ended in the night', ['1 09:00', '3 01:00'], '3 05:00', '2 isha'],
  ['begun by a slip', ['2 15:20', '2 15:21'], '2 15:30', '2 fajr, 2 dhuhr'],
  ['begun by a slip in the morning', ['2 07:30', '2 07:31'], '2 07:32', '2 fajr'],
  ['begun by a slip after midnight', ['2 00:05', '2 00:06'], '2 07:32', '2 fajr'],
  ['ended and begun again by a slip', ['1 09:00', '2 07:30', '2 07:31'], '2 23:59', ''],
])('her days of excuse, %s', (_, turns, time, asked) => {
  for (const turn of turns) {
    at(turn)
    turnExcuse()
  }
  at(time)
  expect(questions()).toBe(asked)
})

test('what she has answered stands when her days begin; what was only asked is asked again if they are taken back', () => {
  vi.stubGlobal('document', { querySelector: () => null })
  const [day, fajr] = ['2026-03-02', marked('fajr')]
  const turn = () => {
    turnExcuse()
    forgetLifted()
    return [owed(0), questions()]
  }
  seed({ [`missAsked:${day}`]: fajr, [`missed:${day}`]: fajr, qada: { 0: 3 } })
  at('2 07:30')
  expect([turn(), turn()]).toEqual([
    [3, ''],
    [3, ''],
  ])
  seed({ [`missAsked:${day}`]: fajr, [`missed:${day}`]: {}, qada: {} })
  expect([turn(), turn()]).toEqual([
    [0, ''],
    [0, '2 fajr'],
  ])
})

test('days that began before their moment was kept go on, and end', () => {
  seed({ udhr: { since: '2026-03-01' } })
  at('2 21:00')
  expect(questions()).toBe('')
  turnExcuse()
  at('3 05:00')
  expect(questions()).toBe('2 isha')
})

test('at whatever hour she tells of her days, she is asked nothing about that one', () => {
  for (let hour = 0; hour < 24; hour++) {
    for (const key of ['udhr', 'missAsked:2026-03-01', 'missAsked:2026-03-02']) store.drop(key)
    seed({ 'prayed:2026-03-01': marked('fajr', 'dhuhr', 'asr', 'maghrib') })
    at(`2 ${String(hour).padStart(2, '0')}:30`)
    turnExcuse()
    at('2 23:59')
    expect([hour, questions()]).toEqual([hour, ''])
  }
})

test('whatever the minute in which they begin and end, she owes no prayer whose time ended in them', () => {
  const ends = [
    ['1 06:16', '1 15:27', '1 17:56', '1 19:56', '2 04:58'],
    ['2 06:15', '2 15:27', '2 17:57', '2 19:57', '3 04:57'],
    ['3 06:14', '3 15:27', '3 17:57', '3 19:57', '4 04:56'],
  ]
  store.drop('prayed:2026-03-01')
  for (let minute = 0; minute < 1440; minute++) {
    const clock = new Date(minute * 60_000).toISOString().slice(11, 16)
    const [begun, ended] = [`1 ${clock}`, `3 ${clock}`]
    store.drop('udhrPast')
    for (const turn of [begun, ended]) {
      at(turn)
      turnExcuse()
    }
    const days = ends.map((_, i) => lifted(`2026-03-0${i + 1}`).map(({ k }) => k))
    const hers = ends.map(day => FIVE.filter((_, i) => day[i] <= ended))
    expect([clock, days]).toEqual([clock, hers])
  }
})
