/** The way to the city sheet, which comes with the world's list when it is asked for. */
import { withTwin } from '../../layers/load'
import { bring } from '../../runtime/load'
import { redraw } from '../../runtime/router'

/** `then` follows a choice. */
export async function askCity(then: () => void = redraw) {
  const sheet = await bring(withTwin(import('./citysheet'), 'cities'))
  sheet?.citySheet(then)
}
