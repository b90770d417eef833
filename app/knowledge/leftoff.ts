/** The place that is kept in each long text. */
import { store } from '../runtime/store'
import { storedNumber } from '../runtime/stored'
import { keepScene, keptScene } from './scenes'
import { prxPending, styX } from './stories'

/** A prophet's story (`pr`) by his place among the prophets, or the Seerah (`sr`). */
export type Text = { kind: 'pr' | 'sr'; i: number }

const placeKey = ({ kind, i }: Text) => `art:${kind === 'pr' ? i : 'sr'}`

/** Whether the short story stands in: for chapters that are still to come, or in which the kept place was counted. */
const standsIn = ({ kind, i }: Text) => kind === 'pr' && !styX(i) && (prxPending() || keptScene(i).of > 1)

/** The section to open a text at. */
export const keptSection = (text: Text) => (standsIn(text) ? 0 : storedNumber(placeKey(text)))

/** How many stations of its part the reader of the Seerah has come to. */
const STATION = 'art:sr:station'
export const keptStation = ({ kind }: Text) => (kind === 'sr' ? storedNumber(STATION) : 0)

/** Keeps the place in a text. One that was read to its end stays so. */
export function keepPlace(text: Text, section: number, atEnd: boolean, station = 0) {
  if (standsIn(text)) return
  const story = text.kind === 'pr'
  store.set(placeKey(text), section)
  if (story) keepScene(text.i, section)
  else store.set(STATION, station)
  if (atEnd) store.set(story ? `bkd:pr${text.i}` : 'bkd:sr', 1)
}
