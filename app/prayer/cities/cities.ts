/** The places of the world, and the nearest of them to a position. Large: the start does without it. */
import { LANG } from '../../runtime/translation/lang'
import { type City, kmBetween, NO_PLACE, OWN_CITIES, PLACE_EN } from './place'
import { PLACES } from './places'
import { COUNTRY_EN, WORLD } from './world'
import { CC_M, TZ_CC } from './zones'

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
export const CITIES: City[] = [...OWN_CITIES, ...WORLD_CITIES]

/** The places and countries that have a name in other languages. Tyre must not become "pictures". */
export const TRANSLATED = new Set(PLACES.flatMap(place => place.slice(0, 2)))

/** What the search finds a city by besides its Arabic name. */
export const CITY_EN = new Map([...PLACE_EN, ...WORLD_CITIES.map(({ n, en = '' }) => [n, en] as const)])

/** The usual method of the country whose time zone the device keeps. */
export function methodHere() {
  const zone = Intl.DateTimeFormat().resolvedOptions().timeZone ?? ''
  if (TZ_CC.has(zone)) return zoneMethod(zone)
  if (zone.startsWith('America/')) return 'NorthAmerica'
  return zone === 'Europe/Kazan' ? 'Russia' : 'MuslimWorldLeague'
}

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
