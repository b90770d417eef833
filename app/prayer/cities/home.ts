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

/** Before a city is chosen: the first one is home, and no later one. */
export function keepHome(chosen: Point & { tz?: string }): Home {
  const kept = keptHome()
  if (kept) return kept
  if (cityChosen()) return setHome(city, { zone: deviceZone() })
  return setHome(chosen, { zone: clockIn(chosen.tz) === clockIn() ? deviceZone() : ELSEWHERE })
}

export const liveHere = (here: Point) => setHome(here, { seen: true })

/** Whether he only looked at the city that is kept as his home, and lives here. `chosen`: it is the city that he chose. */
function movesIn({ seen, zone }: Home, chosen: boolean) {
  if (seen) return false
  if (zone === ELSEWHERE) return true
  if (chosen) return !zone || zone === deviceZone()
  return !zone && Date.now() - numberOr(storedRecord('travel').at, Date.now()) > STAY
}

/** Whether he is on a journey, who was found here. */
export function travelsHere(here: Point, chosen: boolean) {
  const home = keepHome(here)
  const { lat, lng, seen, zone, before } = home
  const away = [home, before].every(at => !at || !isPoint(at) || kmBetween(at, here) >= JOURNEY_KM)
  if (away && !movesIn(home, chosen)) return true
  if (!seen)
    setHome(away ? here : home, { seen: true, ...(away && zone === undefined && { before: { lat, lng } }) })
  return false
}
