/** Where the user is at home: further than a journey's distance from there he is a traveller. */
import { DAY } from '../../runtime/days'
import { store } from '../../runtime/store'
import { numberOr, storedRecord } from '../../runtime/stored'
import { cityChosen, foundIn } from '../city'
import { city, otherClock } from '../clock'
import { deviceZone, isPoint, kmBetween, type Point } from './geo'

const JOURNEY_KM = 80
/** Who has only chosen a city may live as far from it, in a small town that the list doesn't have. */
const TOWN_KM = 200
/** Who stays longer in one place lives there, as far as prayer goes: most schools let no traveller shorten for so long. */
const STAY = 18 * DAY

/**
 * `seen` once he was found there; until then `zone` is the device's when the city was chosen. One with neither
 * was kept when any city that he had only looked at could become his home. Who lives elsewhere now may yet go back,
 * so his earlier homes stay, as `before`: nobody is to shorten his prayers at home.
 */
type Home = Point & { seen?: true; zone?: string; before?: Home }

function keptHome(): Home | undefined {
  const kept = storedRecord('homeLoc')
  return isPoint(kept) ? kept : undefined
}

const setHome = ({ lat, lng }: Point, more: Omit<Home, keyof Point>) =>
  store.set('homeLoc', { lat, lng, ...more })

/** Before a city is chosen: the first one whose clocks show the device's time is home, and no later one. */
export function keepHome(chosen: Point & { tz?: string }) {
  if (keptHome()) return
  // an older version kept neither the zone, nor a home as long as he was found in his city
  if (cityChosen() && !foundIn()) {
    const zone = otherClock() ? city.tz : deviceZone()
    setHome(city, store.get('geoOK', false) ? { seen: true } : { zone })
  } else if (!otherClock(chosen)) setHome(chosen, { zone: deviceZone() })
}

/** From now on he lives here. */
export function liveHere(here: Point) {
  setHome(here, { seen: true, before: keptHome() })
  store.set('travel', null)
}

const livedBy = (home: Home | undefined, here: Point): boolean =>
  !!home &&
  isPoint(home) &&
  (kmBetween(home, here) < (home.seen ? JOURNEY_KM : TOWN_KM) || livedBy(home.before, here))

/**
 * Whether he lives here, and not in the city that is kept as his home. He may only have looked at that one, or it is
 * the next to his town that the list has. `chosen`: he was found in the city that he chose.
 */
function movesIn({ seen, zone }: Home, chosen: boolean) {
  if (seen) return false
  return zone === undefined ? chosen : zone === deviceZone()
}

/** Where he is away from home, and since when. */
function stay({ lat, lng }: Point) {
  const kept = storedRecord('travel')
  const at = numberOr(kept.at)
  // an older version kept the time alone
  const from = isPoint(kept) ? kept : city
  const stays = at && kmBetween(from, { lat, lng }) < JOURNEY_KM
  return stays ? { at, lat: from.lat, lng: from.lng } : { at: Date.now(), lat, lng }
}

/** Whether he is on a journey, who was found here. */
export function travelsHere(here: Point, chosen: boolean) {
  keepHome(here)
  const home: Home = keptHome() ?? here
  if (kmBetween(home, here) < JOURNEY_KM || livedBy(home.before, here)) {
    if (!home.seen) setHome(home, { seen: true })
    store.set('travel', null)
    return false
  }
  const away = stay(here)
  if (movesIn(home, chosen) || Date.now() - away.at > STAY) {
    liveHere(here)
    return false
  }
  store.set('travel', away)
  return true
}
