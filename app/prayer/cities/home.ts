/** Where the user is at home: further than a journey's distance from there he is a traveller. */
import { DAY, now } from '../../runtime/days'
import { store } from '../../runtime/store'
import { numberOr, storedRecord } from '../../runtime/stored'
import { cityChosen } from '../city'
import { city, hourFormat } from '../clock'
import { deviceZone, isPoint, kmBetween, type Point } from './geo'

const JOURNEY_KM = 80
/** Who stays longer is no traveller any more, for most scholars. */
const STAY = 4 * DAY

/**
 * `seen` once he was found there; until then `zone` is the device's when the city was chosen. One with neither
 * was kept when any city that he had only looked at could become his home. Who seems to live elsewhere may yet be on
 * a long journey from there, so it stays beside his new home as `before`: nobody is to shorten his prayers at home.
 */
type Home = Point & { seen?: true; zone?: string; before?: Point }
/** In place of the zone, where the city kept another hour than the device: nobody is at home there. */
const ELSEWHERE = ''

function keptHome(): Home | undefined {
  const kept = storedRecord('homeLoc')
  return isPoint(kept) ? kept : undefined
}

function setHome({ lat, lng }: Point, more: Omit<Home, keyof Point>) {
  const home: Home = { lat, lng, ...more }
  store.set('homeLoc', home)
  return home
}

const clockIn = (zone?: string) => hourFormat(true, zone).format(now())

const sameClock = (tz?: string) => clockIn(tz) === clockIn()

/** Before a city is chosen: the first one is home, and no later one. */
export function keepHome(chosen: Point & { tz?: string }): Home {
  const kept = keptHome()
  if (kept) return kept
  if (!cityChosen()) return setHome(chosen, { zone: sameClock(chosen.tz) ? deviceZone() : ELSEWHERE })
  if (!sameClock(city.tz)) return setHome(city, { zone: city.tz })
  // an older version, which kept no home as long as he was found in his city
  return setHome(city, store.get('geoOK', false) ? { seen: true } : { zone: deviceZone() })
}

export const liveHere = (here: Point) => setHome(here, { seen: true })

/**
 * Whether he lives here, and not in the city that is kept as his home. He may only have looked at that one, or it is
 * the next to his town that the list has. `chosen`: he was found in the city that he chose.
 */
function movesIn({ seen, zone }: Home, chosen: boolean) {
  if (seen) return false
  if (zone !== undefined) return zone === ELSEWHERE || zone === deviceZone()
  return chosen || Date.now() - numberOr(storedRecord('travel').at, Date.now()) > STAY
}

/** Whether he is on a journey, who was found here. */
export function travelsHere(here: Point, chosen: boolean) {
  const home = keepHome(here)
  const { lat, lng, seen, zone, before } = home
  const away = [home, before].every(at => !at || !isPoint(at) || kmBetween(at, here) >= JOURNEY_KM)
  if (away && !movesIn(home, chosen)) return true
  if (!seen)
    setHome(away ? here : home, { seen: true, ...(away && zone !== ELSEWHERE && { before: { lat, lng } }) })
  return false
}
