import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { friCard, friDone, setDone } from './friday'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllEnvs()
})

test('what is read on the night of Friday counts for Friday, and for no other day', () => {
  vi.stubEnv('TZ', 'Asia/Riyadh')
  const at = (time: string) => vi.setSystemTime(new Date(`2026-04-${time}+03:00`))
  vi.useFakeTimers({ toFake: ['Date'] })
  at('09T17:00')
  expect(friDone()).toEqual({})
  at('09T20:00')
  setDone('kahf', true)
  const kept = ['09T17:00', '09T23:59', '10T00:10', '10T13:00', '10T23:00', '11T10:00'].map(time => {
    at(time)
    return !!friDone().kahf
  })
  expect(kept).toEqual([false, true, true, true, true, false])
})

test.each<[string, Record<string, unknown>, string]>([
  ['without a city', {}, 'ساعة الإجابة'],
  ['in Riyadh', { city2: 5 }, 'ادعُ الآن'],
])('%s the card’s button for the hour of dua says half an hour before Maghrib: %s', (_place, store, says) => {
  seed(store)
  vi.stubEnv('TZ', 'UTC')
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-04-10T17:45+03:00') })
  expect(friCard()).toContain(`<span>${says}</span>`)
})
