/** The way to the city sheet, which comes with the world's list when it is asked for. */
import { withTexts, withTowns } from '../../layers/load'
import { bring } from '../../runtime/load'
import { redraw } from '../../runtime/router'

/** `then` follows a choice. */
export async function askCity(then: () => void = redraw) {
  const sheet = await bring(withTowns(withTexts(import('./citysheet'))))
  sheet?.citySheet(then)
}
