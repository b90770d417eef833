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

/** Tells the places of the user's country, which the device's zone names. */
function hisCountry(zone: string) {
  const land = landOf(zone)
  // Kosovo has Belgrade's
  return ({ c, tz }: City) => c === land || TZ_CC.get(tz!) === TZ_CC.get(zone)
}

/** Of the places whose name begins so, those of the user's country come first. */
const BEGINS_HERE = BEGINS - 0.5

/**
 * How well each place answers, and the one that is meant, which stands first: Enter takes the one place that is called
 * so in the user's country, and on his clock, but no further town where a city begins so: "Rostov" may be Rostov-on-Don.
 * The name of a country calls its cities. A further town counts if it is called so, or nearly so, or answers better than
 * any city, or begins so and lies in his country.
 */
function answering(typed: string) {
  const whole = tight(typed)
  const rank = ranks(cityKeys(), typed)
  const zone = deviceZone()
  const isHere = hisCountry(zone)
  const answers = (most: number) => (place: City, i: number) =>
    rank[i] <= most && isHere(place) && sameClock(place.tz, zone)
  const called = onlyOne(places, answers(BARE))
  const isTown = called !== undefined && called >= CITIES.length
  const meant = isTown && CITIES.some(answers(BEGINS)) ? undefined : called
  if (meant !== undefined) rank[meant] = EXACT - 1
  CITIES.forEach((city, i) => {
    if (landNames(city.c).includes(whole)) rank[i] = Math.min(rank[i], BARE)
    if (rank[i] === BEGINS && isHere(city)) rank[i] = BEGINS_HERE
  })
  const best = bestOf(rank.slice(0, CITIES.length))
  for (let i = CITIES.length; i < rank.length; i++) {
    if (rank[i] < BEGINS || rank[i] >= NEAR) continue
    if (rank[i] === BEGINS && isHere(places[i])) rank[i] = BEGINS_HERE
    else if (rank[i] >= best) rank[i] = NONE
  }
  return { rank, meant }
}

/** The places that answer. For want of any, those do whose name the words begin with; Enter takes none of these. */
export function citiesSought(typed: string): { rank: number[]; meant?: number } {
  const found = answering(typed)
  const best = bestOf(found.rank)
  if (KIND.test(typed) && best >= NEAR) return citiesSought(typed.replace(KIND, ''))
  if (tight(typed) && best >= (STATE.test(typed) ? NEAR : NONE)) {
    const { rank } = citiesSought(withoutLast(typed))
    if (bestOf(rank) <= BARE) return { rank }
  }
  return found
}
