/** The way to the city sheet, which comes with the world's list when it is asked for. */
import { bring } from '../../runtime/load'
import { redraw } from '../../runtime/router'

/** `then` follows a choice. */
export async function askCity(then: () => void = redraw) {
  const sheet = await bring(import('./citysheet'))
  sheet?.citySheet(then)
}
