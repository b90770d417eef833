/** Whether he has moved: what a position that was found changes. */
import { type City, kmBetween, toKaaba } from './geo'
import type { Here } from './here'

/** Within this distance of the Kaaba a walk, or a rough position, can turn the qibla. */
const AROUND_KAABA = 150
export const nearKaaba = (place: City) => !!place.gps && toKaaba(place) < AROUND_KAABA

/** Whether this position tells the qibla better than the one that is kept. */
const turnsQibla = (place: City, far: number, { rough }: Here) =>
  nearKaaba(place) && (far * 1000 > rough || rough < (place.rough ?? Infinity))

/**
 * He has `moved` when he is clearly outside of his city, or further than a walk from where he was found. There he is
 * `named` anew as long as the device's zone, which tells the side of a border, isn't that of the name.
 */
export function whatChanges(place: City | undefined, here: Here, ownZone: boolean) {
  const far = place ? kmBetween(place, here) : Infinity
  if (!place || (place.gps ? far > 15 : far >= 30)) return 'moved'
  return place.gps && (!ownZone || turnsQibla(place, far, here)) ? 'named' : undefined
}
