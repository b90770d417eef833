/** The world's further towns. */
import { CITIES } from './cities'
import type { City } from './geo'

/** `own` is its name in Arabic letters where the country writes so; it is found by any of `sought`, as folded. */
export type Town = [name: string, own: string, sought: string, lat: number, lng: number]
export type Land = [country: string, zone: string, towns: Town[]]

/** Whoever takes one is found there: it has its own sun, and its country's clock and method. */
export const townsOf = ([c, tz, towns]: Land) =>
  towns.map(([name, own, sought, lat, lng]) => {
    const { m } = CITIES.find(city => city.c === c)!
    const place: City = { n: own || name, english: name, c, tz, lat, lng, m, gps: 1, km: 0 }
    return { place, names: sought.split(' ') }
  })
