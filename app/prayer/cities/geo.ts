/** What a place is, and how far it lies from another. */
import { EN } from '../../runtime/translation/lang'

export type City = {
  /** name and country in Arabic */
  n: string
  c: string
  /** missing for a position with no listed city of its clock nearby: there the device's own zone counts */
  tz?: string
  lat: number
  lng: number
  /** calculation method */
  m: string
  /** its name outside Arabic; empty where the translation's tables have it */
  english?: string
  /** a city of the world list, with its English name and country, which serve the search */
  w?: 1
  en?: string
  /** where no listed city tells the country: that of the device's clock, or empty */
  land?: string
  /** a place made from the device's position, and its distance to the city that names it */
  gps?: 1
  km?: number
  /** how far off the position may be, in metres */
  rough?: number
}

/** The zone that the device keeps now. */
export const deviceZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone ?? ''

/** The name as the page shows it. No table could hold them all: Tyre would become "pictures". */
export const cityName = ({ n, english }: City) => (EN && english ? english : n)

/** The name of a position far from every listed city. */
export const NO_PLACE = 'موقعي الحالي'

export type Point = { lat: number; lng: number }

/** Whether a stored value is a position. */
export const isPoint = (kept: { lat?: unknown; lng?: unknown }): kept is Point =>
  typeof kept.lat === 'number' &&
  typeof kept.lng === 'number' &&
  Math.abs(kept.lat) < 90 &&
  Math.abs(kept.lng) <= 180

/** The distance along the great circle. */
export function kmBetween(a: Point, b: Point) {
  const rad = Math.PI / 180
  const h =
    Math.sin(((b.lat - a.lat) * rad) / 2) ** 2 +
    Math.cos(a.lat * rad) * Math.cos(b.lat * rad) * Math.sin(((b.lng - a.lng) * rad) / 2) ** 2
  return 12742 * Math.asin(Math.sqrt(h))
}

export const KAABA = { lat: 21.4225, lng: 39.8262 }
export const toKaaba = (from: Point) => kmBetween(from, KAABA)
