import { expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { DAY, dayKey } from './days'
import { daily, start } from './passed'
import { storedKeys } from './store'

test('marks of days long past go; what is read for good, or is no day, stays', async () => {
  vi.stubGlobal('requestIdleCallback', (idle: () => void) => setTimeout(idle))
  daily.push('dz:', 'adh:')
  const lately = dayKey(new Date(Date.now() - 20 * DAY))
  const kept = [
    `dz:${lately}:sabah`,
    `adh:${dayKey()}:fajr`,
    'dz:sabah:3',
    'dzDone:2021-03-01',
    'prayed:2021-03-01',
  ]
  const gone = Array.from({ length: 120 }, (_, i) => `dz:2021-03-01:${i}`)
  seed(Object.fromEntries([...kept, ...gone, 'adh:2026-01-01:isha'].map(key => [key, 1])))
  start()
  await expect.poll(() => storedKeys('').sort()).toEqual(kept.sort())
})
