import { expect, test, vi } from 'vitest'
import { addDay } from '../runtime/days'
import { friCard, friWindow } from './friday'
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
