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

/** All homes that are known, the latest first. */
function homes(home: Partial<Home> = storedRecord('homeLoc')): Home[] {
  const before = home.before ?? {}
  return isPoint(home) ? [home, ...homes(before)] : []
}

/** Whether a place lies a journey away from every home of the user's. While none is known, no place does. */
export const isAway = (here: Point) =>
  homes().length > 0 && homes().every(home => kmBetween(home, here) >= JOURNEY_KM)

const setHome = ({ lat, lng }: Point, more: Omit<Home, keyof Point> = {}) =>
  store.set('homeLoc', { lat, lng, ...more })

/** Home is the first city that he chooses whose clocks show the device's time: others he only looks at. */
export function keepHome(chosen: Point & { tz?: string }) {
  if (homes().length) return
  // a store that doesn't tell in which zone the city was chosen: that city is home
  if (cityChosen() && !foundIn()) setHome(city)
  else if (!otherClock(chosen)) setHome(chosen)
}

/** Makes this place his home. */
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
  // a full store may have kept no home
  const home = homes().at(0)
  if (home && !home.seen && kmBetween(home, here) < TOWN_KM) liveHere(here)
  if (!isAway(here)) store.set('travel', null)
}

/** Whether a user who was found here is on a journey. The store keeps the answer. */
export function travelsHere(here: Point) {
  keepTown(here)
  const travels = isAway(here)
  if (travels !== !!store.get('travel', null)) store.set('travel', travels ? { at: Date.now() } : null)
  return travels
}

/**
 * Whoever lives where the later Asr is prayed keeps it on a journey, until he chooses the other. Anyone else has the
 * Asr of the city where he is.
 */
function keepSchool() {
  const atHome = homes().length > 0 && !isAway(city)
  if (atHome && hanafi() && !store.get('prAsr', '')) store.set('prAsr', 'hanafi')
}

export function start() {
  retimed.push(keepSchool)
  keepSchool()
}
