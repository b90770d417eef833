/** The world's further towns. */
import { CITIES } from './cities'
import type { City } from './geo'

/** `own` is its name in Arabic letters where the country writes so; it is also found by any of `sought`, as folded. */
export type Town = [name: string, own: string, sought: string, lat: number, lng: number]
export type Land = [country: string, zone: string, towns: Town[]]
/** `ofCities` has, at each city's number in the list, what else that city is found by. */
export type Towns = [ofCities: string[], lands: Land[]]

/** A name in small letters, without blanks. With accents that isn't yet what people type: the file has that, too. */
export const plain = (name: string) => name.toLowerCase().replace(/[^\p{L}\d]/gu, '')

/** A country's towns as positions: each has its own sun, and the country's clock and method. */
export const townsOf = ([c, tz, towns]: Land) => {
  const { m } = CITIES.find(city => city.c === c)!
  return towns.map(([name, own, sought, lat, lng]) => {
    const place: City = { n: own || name, english: name, c, tz, lat, lng, m, gps: 1, km: 0 }
    return { place, names: ` ${plain(name)} ${sought} ` }
  })
}
