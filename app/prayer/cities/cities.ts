/** The places of the world, and the nearest of them to a position. */
import { BUILT_IN } from './places'

export type City = {
  /** name and country in Arabic */
  n: string
  c: string
  /** missing for a position far from every listed city: there the device's own zone counts */
  tz?: string
  lat: number
  lng: number
  /** calculation method */
  m: string
  /** a place made from the device's position, and its distance to the nearest listed city */
  gps?: 1
  km?: number
}

/** A city is stored as its number in this list. */
export const CITIES: City[] = BUILT_IN.map(([n, c, tz, lat, lng, m]) => ({ n, c, tz, lat, lng, m }))

type Point = { lat: number; lng: number }

/** Along the great circle. */
export function kmBetween(a: Point, b: Point) {
  const rad = Math.PI / 180
  const h =
    Math.sin(((b.lat - a.lat) * rad) / 2) ** 2 +
    Math.cos(a.lat * rad) * Math.cos(b.lat * rad) * Math.sin(((b.lng - a.lng) * rad) / 2) ** 2
  return 12742 * Math.asin(Math.sqrt(h))
}
