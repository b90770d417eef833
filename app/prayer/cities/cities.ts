/** The places of the world, and the nearest of them to a position. */
import { LANG } from '../../runtime/translation/lang'
import { PLACES } from './places'
import { COUNTRY_EN, WORLD } from './world'
import { CC_M, TZ_CC } from './zones'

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
  /** a city of the world list, with its English name and country, which serve the search */
  w?: 1
  en?: string
  /** a place made from the device's position, and its distance to the nearest listed city */
  gps?: 1
  km?: number
}

const zoneMethod = (zone: string) => CC_M.get(TZ_CC.get(zone) ?? '') ?? 'MuslimWorldLeague'

const WORLD_CITIES = WORLD.map(
  ([n, c, tz, lat, lng, en]): City => ({
    n,
    c,
    tz,
    lat,
    lng,
    m: zoneMethod(tz),
    w: 1,
    en: `${en} ${COUNTRY_EN[c]}`,
  }),
)

/** A city is stored as its number in this list. */
export const CITIES: City[] = [
  ...PLACES.map(([n, c, tz, lat, lng, m]) => ({ n, c, tz, lat, lng, m })),
  ...WORLD_CITIES,
]

/** The English names that the page is translated with. */
export const PLACE_EN = PLACES.flatMap(([n, , , , , , en]) => (en ? [[n, en] as const] : []))

/** The places and countries that have a name in other languages. Tyre must not become "pictures". */
export const TRANSLATED = new Set(PLACES.flatMap(place => place.slice(0, 2)))

/** What the search finds a city by besides its Arabic name. */
export const CITY_EN = new Map([...PLACE_EN, ...WORLD_CITIES.map(({ n, en = '' }) => [n, en] as const)])

export type Point = { lat: number; lng: number }

/** For what comes from the store. */
export const isPoint = (kept: { lat?: unknown; lng?: unknown }): kept is Point =>
  typeof kept.lat === 'number' &&
  typeof kept.lng === 'number' &&
  Math.abs(kept.lat) < 90 &&
  Math.abs(kept.lng) <= 180

/** A position of the device, to about ten metres. */
export const pointOf = ({ coords }: GeolocationPosition): Point => ({
  lat: +coords.latitude.toFixed(4),
  lng: +coords.longitude.toFixed(4),
})

/** Along the great circle. */
export function kmBetween(a: Point, b: Point) {
  const rad = Math.PI / 180
  const h =
    Math.sin(((b.lat - a.lat) * rad) / 2) ** 2 +
    Math.cos(a.lat * rad) * Math.cos(b.lat * rad) * Math.sin(((b.lng - a.lng) * rad) / 2) ** 2
  return 12742 * Math.asin(Math.sqrt(h))
}

/** The usual method of the country whose time zone the device keeps. */
export function methodHere() {
  const zone = Intl.DateTimeFormat().resolvedOptions().timeZone ?? ''
  if (TZ_CC.has(zone)) return zoneMethod(zone)
  if (zone.startsWith('America/')) return 'NorthAmerica'
  return zone === 'Europe/Kazan' ? 'Russia' : 'MuslimWorldLeague'
}

/** The name of a position far from every listed city. */
export const NO_PLACE = 'موقعي الحالي'

/** A position, named after the nearest city and keeping that city's clock and method. */
export function gpsPlace(lat: number, lng: number): City {
  let nearest = CITIES[0]
  let km = Number.POSITIVE_INFINITY
  for (const city of CITIES) {
    const distance = kmBetween(city, { lat, lng })
    if (distance < km) [nearest, km] = [city, distance]
  }
  const at = { lat, lng }
  const mark = { gps: 1, km: Math.round(km) } as const
  if (km >= 300) return { n: NO_PLACE, c: '', ...at, m: methodHere(), ...mark }
  const { n, c, tz, m } = nearest
  return { n: km < 40 ? n : `قرب ${n}`, c, tz, ...at, m, ...mark }
}

/** These countries head the list. */
export const CITY_FIRST = [
  ...['مصر', 'السعودية', 'الإمارات', 'الكويت', 'قطر', 'البحرين', 'عُمان', 'اليمن', 'الأردن', 'فلسطين'],
  ...['لبنان', 'سوريا', 'العراق', 'السودان', 'ليبيا', 'تونس', 'الجزائر', 'المملكة المغربية', 'موريتانيا'],
  ...['الصومال', 'جيبوتي', 'جزر القمر'],
]

/**
 * Countries with the numbers of their cities, as the sheet lists them: in the order of the alphabet,
 * by the names that the reader sees.
 */
export function cityGroups(seen = (name: string) => name) {
  const groups = new Map<string, number[]>()
  CITIES.forEach(({ c }, i) => {
    const group = groups.get(c)
    if (group) group.push(i)
    else groups.set(c, [i])
  })
  const { compare } = new Intl.Collator(LANG)
  const rank = (country: string) => {
    const place = CITY_FIRST.indexOf(country)
    return place < 0 ? 99 : place
  }
  for (const cities of groups.values()) cities.sort((a, b) => compare(seen(CITIES[a].n), seen(CITIES[b].n)))
  return [...groups].sort(([a], [b]) => rank(a) - rank(b) || compare(seen(a), seen(b)))
}
