/** The city whose times count. `setCity` of the clock changes it. */
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber, storedRecord } from '../runtime/stored'
import { type City, isPoint, NO_PLACE, OWN_CITIES } from './cities/place'
import { PR_LIST } from './methods'

const RIYADH = 5

export let city: City = OWN_CITIES[RIYADH]

/** The number in the list, or -1 with the record of a position. */
export function chooseCity(chosen: City, index: number) {
  city = chosen
  keep('city2', index)
  if (index === -1) store.set('cityGPS', chosen)
}

/**
 * A place without a name is looked up again: a city that came into the list since may lie near it. So is one
 * that was named before places had `english`: it may have the clock and method of another country.
 */
const named = (place: Partial<City>): place is City =>
  typeof place.n === 'string' &&
  place.n !== NO_PLACE &&
  PR_LIST.includes(place.m ?? '') &&
  ('english' in place ? typeof place.english === 'string' : !('km' in place))

const world = () => import('./cities/cities')

/** The world's list is fetched only for a place that needs it. */
export async function loadCity() {
  const index = storedNumber('city2', RIYADH)
  const here: Partial<City> = index === -1 ? storedRecord('cityGPS') : {}
  if (!isPoint(here)) city = OWN_CITIES[index] ?? (await world()).CITIES[index] ?? OWN_CITIES[RIYADH]
  else if (named(here)) city = here
  else chooseCity((await world()).gpsPlace(here.lat, here.lng), -1)
}
