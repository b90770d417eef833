import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  vi.unstubAllEnvs()
})

/** With this store, the app on a laptop that comes to one zone after the other. Its window is closed. */
async function travelling(store: Record<string, unknown>, from: string, position?: object) {
  vi.resetModules()
  vi.useFakeTimers()
  vi.stubGlobal('document', { addEventListener() {}, hidden: true, querySelector: () => ({}) })
  vi.stubGlobal('addEventListener', () => {})
  vi.stubGlobal('navigator', position ? { geolocation: {} } : {})
  vi.stubGlobal('window', { desk: { send() {}, invoke: async () => position } })
  seed(store)
  const { CITIES } = await import('./cities/cities')
  const { start } = await import('./cities/travel')
  const { keepHome } = await import('./cities/home')
  const clock = await import('./clock')
  vi.stubEnv('TZ', from)
  start()
  return async (zone: string, chosen?: string) => {
    vi.stubEnv('TZ', zone)
    await vi.advanceTimersByTimeAsync(5000)
    const index = CITIES.findIndex(({ n }) => n === chosen)
    if (chosen) keepHome(CITIES[index])
    if (chosen) clock.setCity(CITIES[index], index)
    return clock.doubtful() || clock.city.n
  }
}

test('who is home from a journey has his city again, not one that he looked at there, and abroad he is asked', async () => {
  const land = await travelling({}, 'Asia/Kolkata')
  expect(await land('Asia/Kolkata', 'مومباي')).toBe('مومباي')
  // on the eve of his journey he looks at the times there
  expect(await land('Asia/Kolkata', 'مكة المكرمة')).toBe('مكة المكرمة')
  expect(await land('Asia/Riyadh')).toBe('مكة المكرمة')
  expect(await land('Asia/Riyadh', 'المدينة المنورة')).toBe('المدينة المنورة')
  // he was found there
  seed({ travel: { at: 1 } })
  expect(await land('Asia/Kolkata')).toBe('مومباي')
  expect(localStorage.getItem('app4:travel')).toBe('null')
  expect(await land('Asia/Riyadh')).toBe(true)
})

test('his city follows no position of the network’s address: behind a VPN that is abroad', async () => {
  const position = { latitude: 51.5, longitude: -0.12, accuracy: 3000 }
  const land = await travelling({ geoOK: true, city2: 5 }, 'Asia/Riyadh', position)
  await vi.advanceTimersByTimeAsync(1_800_000)
  expect(await land('Asia/Riyadh')).toBe('الرياض')
  Object.assign(position, { latitude: 21.42, longitude: 39.83, accuracy: 50 })
  await vi.advanceTimersByTimeAsync(1_800_000)
  expect(await land('Asia/Riyadh')).toBe('مكة المكرمة')
})

test('so has he whose city was never asked for, since he passed over the welcome in Riyadh', async () => {
  const land = await travelling({ city2: 5 }, 'Asia/Riyadh')
  expect(await land('Asia/Kuala_Lumpur')).toBe(true)
  expect(await land('Asia/Kuala_Lumpur', 'كوالالمبور')).toBe('كوالالمبور')
  expect(await land('Asia/Riyadh')).toBe('الرياض')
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
