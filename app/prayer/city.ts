/** The city whose times count. `setCity` of the clock changes it. */
import { withTowns } from '../layers/load'
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { storedNumber, storedRecord } from '../runtime/stored'
import { type City, deviceZone, isPoint } from './cities/geo'
import { isMethod } from './methods'

/** Riyadh's number in the list of cities. Who has chosen none has its times, and needs no list for them. */
const RIYADH = 5
const riyadh: City = {
  n: 'الرياض',
  c: 'السعودية',
  tz: 'Asia/Riyadh',
  lat: 24.7136,
  lng: 46.6753,
  m: 'UmmAlQura',
  english: '',
}

export let city = riyadh

/** The city's number in the list, or -1 for a position. */
export const cityIndex = () => storedNumber('city2', RIYADH)

/**
 * Whether the user has chosen a city. Until then he can look at Riyadh's times, and nothing calls him to them: even on
 * the same clock Makkah's Maghrib comes half an hour later.
 */
export const cityChosen = () => store.get<unknown>('city2', null) !== null

/**
 * A store that is past the welcome and names no city means Riyadh, if the device has its zone. It is named now: else a
 * journey would find a user without a city, and make him at home on the way.
 */
export function keepRiyadh() {
  const unnamed = store.get('onbDone4', false) && store.get<unknown>('city2', undefined) === undefined
  if (unnamed && deviceZone() === city.tz) store.set('city2', RIYADH)
}

/** The device's zone when the user chose his city or was found there; empty where the store doesn't tell. */
export const foundIn = () => store.get('cityZone', '')

/** Whether the device was given another zone since. */
export const zoneChanged = () => !!foundIn() && foundIn() !== deviceZone()

export const keepZone = () => store.set('cityZone', deviceZone())

/** Whether the user is on a journey, and the times are those of his way. */
export const onJourney = () => !!city.gps && !!store.get('travel', null)

/** Whatever is still being loaded when another city comes is outdated. */
let turns = 0

/** Makes this the user's city. `index` is its number in the list, or -1 for a position. */
export function chooseCity(chosen: City, index: number) {
  turns++
  city = chosen
  keep('city2', index)
  keepZone()
  if (index === -1) store.set('cityGPS', chosen)
}

/** The city that the user last had in the device's zone, and its number in the list. */
export function lastHere(): [City, number] | undefined {
  const { index, ...last } = Object(storedRecord('cityIn')[deviceZone()])
  return isPoint(last) && isNamed(last) ? [last, Number(index)] : undefined
}

const isNamed = (place: Partial<City>): place is City => typeof place.n === 'string' && isMethod(place.m)

/** A list is fetched only for a place that needs it, and the world's only for one of its own. */
const listed = async (index: number) =>
  (await import('./cities/own-cities')).OWN_CITIES[index] ??
  (await withTowns(import('./cities/cities'))).CITIES[index]

/** A position stays as it was named when he was found there: another look names it anew. */
export async function loadCity() {
  const turn = ++turns
  const index = cityIndex()
  const here: Partial<City> = index === -1 ? storedRecord('cityGPS') : {}
  const found = isPoint(here) && isNamed(here) ? here : index === RIYADH ? riyadh : await listed(index)
  if (turn === turns) city = found ?? city
}
