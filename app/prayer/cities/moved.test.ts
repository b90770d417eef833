import { expect, test } from 'vitest'
import { CITIES } from './cities'
import { whatChanges } from './moved'

const [makkah, riyadh] = [CITIES[3], CITIES[5]]
const position = { ...riyadh, gps: 1 } as const
const byTheKaaba = { ...makkah, lat: makkah.lat + 0.03, gps: 1, rough: 500 } as const

test.each<[string, typeof riyadh | undefined, number, boolean, string?, number?]>([
  ['no city was chosen', undefined, 0, false, 'moved'],
  ['a city from the list, and he is in it', riyadh, 29.9, false],
  ['he is in it, on a laptop that was given another zone', riyadh, 29.9, true],
  ['he has left it', riyadh, 30.1, false, 'moved'],
  ['he was found, and is still there', position, 14.9, false],
  ['he was found before the laptop had the new country’s zone', position, 0, true, 'named'],
  ['he was found, and is elsewhere now', position, 15.1, false, 'moved'],
  ['he walks round the Kaaba', byTheKaaba, 1, false, 'named', 50],
  ['he stands by the Kaaba, and is known no better than before', byTheKaaba, 0.4, false, undefined, 500],
  ['he stands by the Kaaba, and is known better', byTheKaaba, 0, false, 'named', 50],
])('%s', (_, place, km, newZone, change, rough = 100) => {
  const { lat, lng } = place ?? riyadh
  expect(whatChanges(place, { lat: lat - km / 111.19, lng, rough }, newZone)).toBe(change)
})
