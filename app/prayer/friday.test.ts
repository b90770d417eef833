import { expect, test, vi } from 'vitest'
import { addDay } from '../runtime/days'
import { CITIES } from './cities/cities'
import { setCity } from './clock'
import { friCard, friDone, friWindow, setDone } from './friday'
import { timesFor } from './times'

const thursday = new Date(2026, 2, 5, 12)
const friday = addDay(thursday, 1)
const MINUTE = 60_000
const eve = +timesFor(thursday).maghrib
const { dhuhr, maghrib } = timesFor(friday)

test.each<[string, number, boolean | undefined, string]>([
  ['Thursday before Maghrib', eve - MINUTE, undefined, ''],
  ['Thursday at Maghrib', eve, false, 'خير يوم'],
  ['Friday morning', +dhuhr - 60 * MINUTE, true, 'بكّر إليها'],
  ['Friday after the prayer', +dhuhr + MINUTE, true, 'خير يوم'],
  ['in the hour of dua', +maghrib - 59 * MINUTE, true, 'الآن ساعة الإجابة'],
  ['Friday at Maghrib', +maghrib, undefined, ''],
])('%s', (_, moment, fri, hint) => {
  vi.useFakeTimers({ now: moment })
  expect(friWindow()?.fri).toBe(fri)
  expect(friCard()).toContain(hint)
  expect(friCard() === '').toBe(hint === '')
})

test('what is read on the night of Friday is read for Friday', () => {
  vi.useFakeTimers({ now: eve + MINUTE })
  setDone('kahf', true)
  vi.setSystemTime(dhuhr)
  expect(friDone()).toEqual({ kahf: true })
})

test('Friday is the city’s, whatever the device says', () => {
  vi.stubEnv('TZ', 'Asia/Jakarta')
  const city = CITIES.findIndex(({ n }) => n === 'لوس أنجلوس')
  vi.useFakeTimers({ now: Date.parse('2026-03-05T11:00-08:00') })
  setCity(CITIES[city], city)
  expect(friWindow()).toBeNull()
  vi.setSystemTime('2026-03-06T11:00-08:00')
  expect(friCard()).toContain('بكّر إليها')
  setCity(CITIES[5], 5)
})
