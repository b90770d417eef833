/** The city whose times count. `setCity` of the clock changes it. */
import { store } from '../runtime/store'
import { storedNumber, storedRecord } from '../runtime/stored'
import { CITIES, type City, gpsPlace, isPoint, NO_PLACE } from './cities/cities'
import { PR_LIST } from './methods'

export let city: City = CITIES[5]

/** The number in the list, or -1 with the record of a position. */
export function chooseCity(chosen: City, index: number) {
  city = chosen
  store.set('city2', index)
  if (index === -1) store.set('cityGPS', chosen)
}

/** A place without a name is looked up again: a city that came into the list since may lie near it. */
const named = (place: Partial<City>): place is City =>
  typeof place.n === 'string' && place.n !== NO_PLACE && PR_LIST.includes(place.m ?? '')

export function loadCity() {
  const index = storedNumber('city2', 5)
  const here: Partial<City> = index === -1 ? storedRecord('cityGPS') : {}
  if (!isPoint(here)) city = CITIES[index] ?? CITIES[5]
  else if (named(here)) city = here
  else chooseCity(gpsPlace(here.lat, here.lng), -1)
}
