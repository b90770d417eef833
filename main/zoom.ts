/** The usual keys make the app larger and smaller. On Windows there is no menu that would hear them. */
import type { BrowserWindow } from 'electron'
import { within } from '../app/runtime/text'
import { IS_MAC } from './page'
import { S, save } from './state'

/** The zoom goes in steps of a fifth: from two thirds of the size to three times. */
const [LEAST, MOST] = [-2, 6]

const STEPS: Record<string, number> = { '+': 1, '=': 1, '-': -1, _: -1 }

export function hearZoom({ webContents }: BrowserWindow) {
  const apply = () => webContents.setZoomLevel(within(LEAST, S.zoom ?? 0, MOST))
  // the small windows share the app's address, and their pages would be cut
  webContents.setZoomMode('isolated')
  webContents.on('dom-ready', apply)
  webContents.on('before-input-event', (event, { type, key, code, control, meta, alt }) => {
    // on a French keyboard that key alone writes à
    const usual = key === '0' || code === 'Digit0'
    const known = usual || key in STEPS
    if (type !== 'keyDown' || !known || alt || !(IS_MAC ? meta : control)) return
    event.preventDefault()
    S.zoom = usual ? 0 : within(LEAST, (S.zoom ?? 0) + STEPS[key], MOST)
    save()
    apply()
  })
}
