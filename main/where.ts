/** A hidden page is given no position: another of the program's windows, which is seen, asks in its place. */
import { BrowserWindow } from 'electron'
import type { Position } from '../bridge/messages'
import { win } from './window'

const ASK = `new Promise(done => navigator.geolocation.getCurrentPosition(
  ({ coords: { latitude, longitude, accuracy } }) => done({ latitude, longitude, accuracy }),
  () => done(null),
  { timeout: 15_000, maximumAge: 600_000 },
))`

export async function where(): Promise<Position | null> {
  const seen = BrowserWindow.getAllWindows().find(window => window !== win && window.isVisible())
  return seen ? seen.webContents.executeJavaScript(ASK) : null
}
