/** The places of the world, and the nearest of them to a position. Large: the start does without it. */
import { LANG } from '../../runtime/translation/lang'
import { type City, deviceZone, kmBetween, NO_PLACE, type Point } from './geo'
import { OWN_CITIES } from './own-cities'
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
    english: en,
    w: 1,
    en: `${en} ${COUNTRY_EN[c]}`,
  }),
)

/** A city is stored as its number in this list. */
export const CITIES: City[] = [...OWN_CITIES, ...WORLD_CITIES]

/** What the search finds a city by besides its Arabic name. */
export const CITY_EN = new Map(CITIES.map(({ n, en, english }) => [n, en ?? english]))

/** The usual method of the country whose time zone the device keeps. */
export function methodHere() {
  const zone = deviceZone()
  if (TZ_CC.has(zone)) return zoneMethod(zone)
  if (zone.startsWith('America/')) return 'NorthAmerica'
  return zone === 'Europe/Kazan' ? 'Russia' : 'MuslimWorldLeague'
}

/** The country that has this time zone, as the list names it. */
export function landOf(zone: string) {
  const country = TZ_CC.get(zone)
  return (country && CITIES.find(({ tz }) => TZ_CC.get(tz!) === country)?.c) ?? ''
}

/** Outside every listed city the device's clock tells whose times count. */
const here = () => ({ c: '', m: methodHere(), land: landOf(deviceZone()) })

/** Whether two zones show the same time, in winter and in summer. */
export const sameClock = (a: string | undefined, b: string) =>
  [0, 6].every(month => {
    const day = new Date(new Date().getFullYear(), month, 15)
    return day.toLocaleString('sv', { timeZone: a }) === day.toLocaleString('sv', { timeZone: b })
  })

/** A city names the positions within the first distance, and is near those within the second. */
const NAMED_KM = 40
const NEAR_KM = 300
/**
 * A Windows that was set up in another country may name a neighbour's zone, with the same clock: in Brussels that of
 * Paris. A city counts that is so many times nearer than any of that neighbour's, unless both are one town's halves.
 */
const TIMES_NEARER = 4
const TWIN_KM = 20
/** Further from every city of its zone's country, a device may have been carried abroad with its clock. */
const ABROAD_KM = 1000

function nearestOf(cities: City[], at: Point) {
  let nearest = { city: CITIES[0], km: Number.POSITIVE_INFINITY }
  for (const city of cities) {
    const km = kmBetween(city, at)
    if (km < nearest.km) nearest = { city, km }
  }
  return nearest
}

/**
 * The city that a position goes by, and whether its clock is the user's. The nearest one may lie across a
 * border, so the device's zone tells on which side the user is.
 */
function cityFor(at: Point) {
  const nearest = nearestOf(CITIES, at)
  const zone = deviceZone()
  const country = TZ_CC.get(zone)
  if (!country) return { ...nearest, fits: true }
  const own = nearestOf(
    CITIES.filter(({ tz }) => TZ_CC.get(tz!) === country),
    at,
  )
  const inTown = nearest.km < NAMED_KM
  const counts = sameClock(nearest.city.tz, zone)
    ? (inTown && own.city.c === nearest.city.c) || own.km > Math.max(TWIN_KM, TIMES_NEARER * nearest.km)
    : own.km > ABROAD_KM && own.km < Number.POSITIVE_INFINITY
  if (counts) return { ...nearest, fits: true }
  const found = own.km < NEAR_KM ? own : nearest
  return { ...found, fits: (found === own && own.km < NAMED_KM) || sameClock(found.city.tz, zone) }
}

const nearName = ({ n, english }: City) => ({ n: `قرب ${n}`, english: english && `Near ${english}` })

/** The nearest city to a place, as it names the positions near it. */
export function nearTo(at: Point): City | undefined {
  const { city, km } = nearestOf(CITIES, at)
  return km < NEAR_KM ? { ...city, ...nearName(city) } : undefined
}

/** A position, named after a city near it. It keeps that city's clock and method, or else the device's. */
export function gpsPlace(lat: number, lng: number, rough?: number): City {
  const { city, km, fits } = cityFor({ lat, lng })
  const at = { lat, lng, gps: 1, km: Math.round(km), rough } as const
  if (km >= NEAR_KM) return { n: NO_PLACE, ...here(), ...at }
  const { n, english, c, tz, m } = city
  if (!fits) return { ...nearName(city), ...here(), ...at }
  return { ...(km < NAMED_KM ? { n, english } : nearName(city)), c, tz, m, ...at }
}

/** These countries head the list. */
const CITY_FIRST = [
  ...['مصر', 'السعودية', 'الإمارات', 'الكويت', 'قطر', 'البحرين', 'عُمان', 'اليمن', 'الأردن', 'فلسطين'],
  ...['لبنان', 'سوريا', 'العراق', 'السودان', 'ليبيا', 'تونس', 'الجزائر', 'المملكة المغربية', 'موريتانيا'],
  ...['الصومال', 'جيبوتي', 'جزر القمر'],
]

/**
 * Countries with the numbers of their cities, as the sheet lists them: in the order of the alphabet,
 * by the names that the reader sees.
 */
export function cityGroups(seen = (country: string) => country, seenCity = (city: City) => city.n) {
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
  for (const cities of groups.values())
    cities.sort((a, b) => compare(seenCity(CITIES[a]), seenCity(CITIES[b])))
  return [...groups].sort(([a], [b]) => rank(a) - rank(b) || compare(seen(a), seen(b)))
}
