import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'

afterEach(() => {
  vi.unstubAllEnvs()
})

test('Riyadh, meant by a store that names no city, stays his city on a journey; passed over in the welcome, it is nobody’s', async () => {
  vi.resetModules()
  const { cityChosen, keepRiyadh } = await import('./city')
  const startIn = (zone: string) => {
    vi.stubEnv('TZ', zone)
    keepRiyadh()
    return cityChosen()
  }
  seed({ onbDone4: true })
  expect([startIn('Europe/Paris'), startIn('Asia/Riyadh'), startIn('Europe/Paris')]).toEqual([
    false,
    true,
    true,
  ])
  seed({ onbDone4: true, city2: null })
  expect(startIn('Asia/Riyadh')).toBe(false)
})
