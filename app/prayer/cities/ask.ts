/** The ways to the city sheet and to the traveller's prayer, which come when they are asked for. */
import { withTexts, withTowns } from '../../layers/load'
import { bring } from '../../runtime/load'
import { redraw } from '../../runtime/router'

/** `then` follows a choice. The sheet opens with what was `typed` elsewhere. */
export async function askCity(then: () => void = redraw, typed = '') {
  const sheet = await bring(withTowns(withTexts(import('./citysheet'))))
  sheet?.citySheet(then, typed)
}

export const tellTraveller = async () => (await bring(withTexts(import('./travel-sheets'))))?.travelSheet()
