import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { CITIES, gpsPlace } from './cities/cities'
import { chooseCity, city, loadCity } from './city'
import { tableFor } from './tables'

afterEach(() => {
  vi.unstubAllEnvs()
})

test.each([
  ['كوالالمبور', 'Asia/Jakarta', 'an hour'],
  ['لندن', 'Europe/Paris', 'an hour'],
  ['كراتشي', 'Asia/Muscat', 'the other Asr'],
])('%s, reached before the laptop had left %s, loses that country’s times: %s', async (name, before) => {
  const there = CITIES.find(({ n }) => n === name)!
  const { tz, c, lat, lng } = there
  vi.stubEnv('TZ', before)
  chooseCity(gpsPlace(lat, lng), -1)
  expect(city.c).not.toBe(c)
  vi.stubEnv('TZ', tz)
  await loadCity()
  expect(city).toMatchObject({ n: name, tz, lat, lng })
  expect(tableFor(city)).toBe(tableFor(there))
})

test('a position that was named before its own city came into the list gets that city’s country', async () => {
  vi.stubEnv('TZ', 'Europe/Moscow')
  const { among: _, ...krasnodar } = gpsPlace(45.04, 38.98)
  chooseCity({ ...krasnodar, n: 'قرب سوخومي', c: 'جورجيا', m: 'MuslimWorldLeague' }, -1)
  await loadCity()
  expect(city).toMatchObject({ n: 'كراسنودار', c: 'روسيا' })
})

test('Riyadh, left as an older welcome named it, stays his city on a journey; passed over in today’s, it is nobody’s', async () => {
  vi.resetModules()
  const { cityChosen, loadCity } = await import('./city')
  const startIn = async (zone: string) => {
    vi.stubEnv('TZ', zone)
    await loadCity()
    return cityChosen()
  }
  seed({ onbDone4: true })
  expect([
    await startIn('Europe/Paris'),
    await startIn('Asia/Riyadh'),
    await startIn('Europe/Paris'),
  ]).toEqual([false, true, true])
  seed({ onbDone4: true, city2: null })
  expect(await startIn('Asia/Riyadh')).toBe(false)
})
