/** Which cities somebody means by what was typed. */
import ENGLISH from '../../layers/en/start/places.json'
import { tight } from '../../runtime/fold'
import { loadList } from '../../runtime/load'
import { BARE, BEGINS, bestOf, EXACT, type Key, keyOf, NEAR, NONE, onlyOne, ranks } from '../../runtime/names'
import { EN } from '../../runtime/translation/lang'
import { tl } from '../../runtime/translation/translate'
import { ALSO, LAND_ALSO } from './also'
import { CITIES, CITY_EN, landOf, sameClock } from './cities'
import { type City, cityName, deviceZone } from './geo'
import { type Towns, townsOf } from './towns'
import { COUNTRY_EN } from './world'
import { TZ_CC } from './zones'

export const shownCity = (place: City) => tl(cityName(place))
/** A country's name on the page. In Arabic Tunisia is called like Tunis: the list's own English tells them apart. */
export const shownCountry = (country: string) => tl((EN && COUNTRY_EN[country]) || country)

/** Whoever reads Arabic may still type London: the page has no English then. */
const english: Record<string, string | undefined> = ENGLISH

export const namesOf = (place: City) =>
  [place.n, place.english || english[place.n] || '', shownCity(place), ...(ALSO[place.n] ?? [])].filter(
    Boolean,
  )

export const calledLand = (c: string) => [c, shownCountry(c), COUNTRY_EN[c] ?? '', ...(LAND_ALSO[c] ?? [])]

const lands = new Map<string, string[]>()
/** What a country is called, as folded. */
function landNames(c: string) {
  const names = lands.get(c) ?? calledLand(c).map(tight).filter(Boolean)
  lands.set(c, names)
  return names
}

/** The list, and behind it the further towns, once something was typed. */
export const places = [...CITIES]

let keys: Key[] | undefined
export const cityKeys = () =>
  (keys ??= CITIES.map(place => keyOf(namesOf(place), CITY_EN.get(place.n) ?? '', ...landNames(place.c))))

/** Whether the further towns have come just now. */
export async function bringTowns() {
  const came = (await loadList('towns.json')) as Towns | null
  if (!came || places.length > CITIES.length) return false
  const [ofCities, further] = came
  ofCities.forEach((also, i) => {
    const key = cityKeys()[i]
    if (also)
      cityKeys()[i] = {
        ...key,
        names: `${key.names}${also} `,
        text: `${key.text} ${also}`,
        sounds: undefined,
      }
  })
  for (const { place, names } of further.flatMap(townsOf)) {
    places.push(place)
    cityKeys().push({ names, text: names })
  }
  return true
}

/** What people add behind a town's name, such as its state, is in no list. */
const withoutLast = (typed: string) => typed.trim().replace(/(^|[\s,،]+)[^\s,،]+$/, '')

/** "Dearborn, MI": two letters behind a name are a state, and no slip of the hand. */
const STATE = /\S[\s,]+[a-z]{2}\s*$/i

/** What stands before its name on Indonesian papers: "Kota Bandung", "Kab. Garut". */
const KIND = /^\s*(?:kota|kab(?:upaten|\.)?|dki)\s+(?=\S)/i

/** Enter takes the one place that is called so in the user's country, and on his clock: the device's zone tells both. */
function meantHere(rank: number[]) {
  const zone = deviceZone()
  const land = landOf(zone)
  // Kosovo has Belgrade's
  const isHere = ({ c, tz }: City) => c === land || TZ_CC.get(tz!) === TZ_CC.get(zone)
  return onlyOne(places, (place, i) => rank[i] <= BARE && isHere(place) && sameClock(place.tz, zone))
}

/**
 * How well each place answers, and the one that is meant, which stands first. The name of a country calls its cities. A
 * further town counts if it is called so, or nearly so, or answers better than any city.
 */
function answering(typed: string) {
  const whole = tight(typed)
  const rank = ranks(cityKeys(), typed)
  const meant = meantHere(rank)
  if (meant !== undefined) rank[meant] = EXACT - 1
  CITIES.forEach(({ c }, i) => {
    if (landNames(c).includes(whole)) rank[i] = Math.min(rank[i], BARE)
  })
  const best = bestOf(rank.slice(0, CITIES.length))
  for (let i = CITIES.length; i < rank.length; i++)
    if (rank[i] > BARE && rank[i] < NEAR && rank[i] >= best) rank[i] = NONE
  return { rank, meant }
}

/** The places that answer. For want of any, those do whose name the words begin with; Enter takes none of these. */
export function citiesSought(typed: string): { rank: number[]; meant?: number } {
  const found = answering(typed)
  const best = bestOf(found.rank)
  if (KIND.test(typed) && best >= NEAR) return citiesSought(typed.replace(KIND, ''))
  if (tight(typed) && best >= (STATE.test(typed) ? NEAR : NONE)) {
    const { rank } = citiesSought(withoutLast(typed))
    if (bestOf(rank) < BEGINS) return { rank }
  }
  return found
}
