/** Where the user is at home: further than a journey's distance from there he is a traveller. */
import { store } from '../../runtime/store'
import { storedRecord } from '../../runtime/stored'
import { cityChosen, foundIn } from '../city'
import { city, otherClock, retimed } from '../clock'
import { hanafi } from '../times'
import { isPoint, kmBetween, type Point } from './geo'

const JOURNEY_KM = 80
/** Who chose his city from the list may live as far from it, in a town that the list doesn't have. */
const TOWN_KM = 200

/** `seen` once he was found there, or said so. His earlier homes stay: nobody is to shorten his prayers at home. */
type Home = Point & { seen?: true; before?: Home }

/** The latest first. */
function homes(home: Partial<Home> = storedRecord('homeLoc')): Home[] {
  const before = home.before ?? {}
  return isPoint(home) ? [home, ...homes(before)] : []
}

/** Nobody is, as long as no home is known. */
export const isAway = (here: Point) =>
  homes().length > 0 && homes().every(home => kmBetween(home, here) >= JOURNEY_KM)

const setHome = ({ lat, lng }: Point, more: Omit<Home, keyof Point> = {}) =>
  store.set('homeLoc', { lat, lng, ...more })

/** Home is the first city that he chooses whose clocks show the device's time: others he only looks at. */
export function keepHome(chosen: Point & { tz?: string }) {
  if (homes().length) return
  // an older version kept neither a home nor the zone in which the city was chosen
  if (cityChosen() && !foundIn()) setHome(city)
  else if (!otherClock(chosen)) setHome(chosen)
}

/** From now on he lives here. */
export function liveHere(here: Point) {
  setHome(here, { seen: true, before: homes()[0] })
  store.set('travel', null)
}

/**
 * Who was found here, or took a town that the list lacks, lives here, unless his home is known or far from here. Once he
 * is at home his journey has ended.
 */
export function keepTown(here: Point & { tz?: string }) {
  keepHome(here)
  // a full store keeps none
  const home = homes().at(0)
  if (home && !home.seen && kmBetween(home, here) < TOWN_KM) liveHere(here)
  if (!isAway(here)) store.set('travel', null)
}

/** Whether he is on a journey, who was found here. */
export function travelsHere(here: Point) {
  keepTown(here)
  const travels = isAway(here)
  if (travels !== !!store.get('travel', null)) store.set('travel', travels ? { at: Date.now() } : null)
  return travels
}

/**
 * Who lives where the later Asr is prayed takes it along, until he chooses the other. Of whoever lives elsewhere nobody
 * knows the school: he has the city's Asr.
 */
function keepSchool() {
  const atHome = homes().length > 0 && !isAway(city)
  if (atHome && hanafi() && !store.get('prAsr', '')) store.set('prAsr', 'hanafi')
}

export function start() {
  retimed.push(keepSchool)
  keepSchool()
}
