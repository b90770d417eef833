/** The city whose times count. `setCity` of the clock changes it. */
import { store } from '../runtime/store'
import { CITIES, type City, gpsPlace, NO_PLACE } from './cities/cities'

export let city: City = CITIES[5]

/** The number in the list, or -1 with the record of a position. */
export function chooseCity(chosen: City, index: number) {
  city = chosen
  store.set('city2', index)
  if (index === -1) store.set('cityGPS', chosen)
}

export function loadCity() {
  const index = store.get<number>('city2', 5)
  const here = index === -1 ? store.get<City | null>('cityGPS', null) : null
  city = here ?? CITIES[index] ?? CITIES[5]
  // a city that came into the list since may name the place now
  if (here?.n === NO_PLACE) chooseCity({ ...here, ...gpsPlace(here.lat, here.lng) }, -1)
}
