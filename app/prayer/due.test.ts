import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { mark } from '../runtime/store'
import { CITIES } from './cities/cities'
import { retime, setCity } from './clock'
import { callMark, dueCall, forgetEarly } from './due'

const index = (name: string) => CITIES.findIndex(({ n }) => n === name)

function choose(name: string) {
  setCity(CITIES[index(name)], index(name))
}

/** What is to be called on 1 March 2026 at this time; in Riyadh Asr is at 15:27. */
function dueAt(time: string) {
  vi.setSystemTime(new Date(`2026-03-01T${time}+03:00`))
  retime()
  forgetEarly()
  return dueCall()
}

beforeEach(() => {
  vi.stubEnv('TZ', 'Asia/Riyadh')
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-01T12:30+03:00') })
  choose('الرياض')
})

const ASR = '15:27:20'

test.each<[string, string | undefined, string, (() => void)?]>([
  ['when its time has come', 'asr', ASR],
  ['no minute before', undefined, '15:26:50'],
  ['nor by whoever opens the app two minutes later', undefined, '15:29'],
  ['not with the device’s own tone', undefined, ASR, () => seed({ adhan: 'system' })],
  ['not with the notes of prayer turned off', undefined, ASR, () => seed({ notifs: { prayer: false } })],
  [
    'in her days of excuse, which she may have forgotten to end',
    'asr',
    ASR,
    () => seed({ profile: { g: 'f' }, udhr: { since: '2026-02-20' } }),
  ],
  ['not before a city is chosen', undefined, ASR, () => seed({ city2: null })],
  [
    'not by Riyadh after he has landed in Istanbul',
    undefined,
    ASR,
    () => vi.stubEnv('TZ', 'Europe/Istanbul'),
  ],
  [
    'by Riyadh in Istanbul, once he has said so',
    'asr',
    ASR,
    () => {
      vi.stubEnv('TZ', 'Europe/Istanbul')
      choose('الرياض')
    },
  ],
])('a prayer is called %s', (_, prayer, time, given) => {
  given?.()
  expect(dueAt(time)?.p.k).toBe(prayer)
})

test('once, and again only when it had come too early', () => {
  const called = (time: string) => {
    const due = dueAt(time)
    if (due) mark(callMark(due))
    return due?.p.k
  }
  expect([called(ASR), called('15:28')]).toEqual(['asr', undefined])
  // his minutes, mended by a few
  seed({ prAdj: { asr: 5 } })
  expect(called('15:32:20')).toBeUndefined()
  // a clock that ran ahead
  expect([called('14:27'), called('15:32:20')]).toEqual([undefined, 'asr'])
  // another city, whose Asr is later
  seed({ prAdj: {} })
  choose('جدة')
  expect([called('15:33'), called('15:58:20'), called('15:59')]).toEqual([undefined, 'asr', undefined])
})
