import { expect, test } from 'vitest'
import { CITIES } from './cities'
import { whatChanges } from './moved'

const [makkah, riyadh] = [CITIES[3], CITIES[5]]
const position = { ...riyadh, gps: 1 } as const
const byTheKaaba = { ...makkah, lat: makkah.lat + 0.03, gps: 1, rough: 500 } as const

test.each<[string, typeof riyadh | undefined, number, boolean, string?, number?]>([
  ['no city was chosen', undefined, 0, true, 'moved'],
  ['a city from the list, and he is in it', riyadh, 29.9, true],
  ['he is in it, on a laptop that was given another zone', riyadh, 29.9, false],
  ['he has left it', riyadh, 30.1, true, 'moved'],
  ['he was found, and is still there', position, 14.9, true],
  ['he was found, and the laptop has another country’s zone than his place', position, 0, false, 'named'],
  ['he was found, and is elsewhere now', position, 15.1, true, 'moved'],
  ['he walks round the Kaaba', byTheKaaba, 1, true, 'named', 50],
  ['he stands by the Kaaba, and is known no better than before', byTheKaaba, 0.4, true, undefined, 500],
  ['he stands by the Kaaba, and is known better', byTheKaaba, 0, true, 'named', 50],
])('%s', (_, place, km, ownZone, change, rough = 100) => {
  const { lat, lng } = place ?? riyadh
  expect(whatChanges(place, { lat: lat - km / 111.19, lng, rough }, ownZone)).toBe(change)
})
