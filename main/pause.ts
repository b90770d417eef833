/** The prayer pause: at the adhan every display is covered for some minutes, then given back. */
import { type BrowserWindow, screen } from 'electron'
import { MINUTE } from '../app/desk/next'
import type { PauseInfo, Prayer, Status } from '../bridge/messages'
import { giveKeysBack, takeKeys } from './keys'
import { hideMini } from './mini'
import { deskWindow, onEveryWorkspace } from './page'
import { applyPill, hidePill } from './pill'
import { live, logSet, S } from './state'
import { closeToast } from './toast'

const LAST_MINUTES = 5
/** How long the page may take to end its own pause. */
const GRACE = 5000

/** A window for each display. The first stands on the primary one and has the buttons. */
const windows: BrowserWindow[] = []
let openedAt = 0

function create(main: boolean, bounds: Electron.Rectangle) {
  const window = deskWindow(main ? 'pause.html?main=1' : 'pause.html', {
    ...bounds,
    backgroundColor: '#1d1442',
    hasShadow: false,
    movable: false,
    enableLargerThanScreen: true,
    roundedCorners: false,
  })
  window.setAlwaysOnTop(true, 'screen-saver')
  onEveryWorkspace(window)
  window.once('ready-to-show', () => {
    placePause()
    // The keys belong to the display that has the buttons, whichever page is ready last.
    if (main) window.show()
    else window.showInactive()
  })
  // A page that is not there can't give the screen back.
  const lost = () => setImmediate(() => windows.includes(window) && closePause())
  window.webContents.on('render-process-gone', lost)
  window.webContents.on('did-fail-load', (_event, _code, _text, _url, isMainFrame) => {
    if (isMainFrame) lost()
  })
  return window
}

/** One window for each display, also when displays come and go meanwhile. */
export function placePause() {
  if (!live.pause) return
  const primary = screen.getPrimaryDisplay()
  const others = screen.getAllDisplays().filter(display => display.id !== primary.id)
  const displays = [primary, ...others]
  displays.forEach(({ bounds }, i) => {
    if (windows[i]) windows[i].setBounds(bounds)
    else windows[i] = create(i === 0, bounds)
  })
  for (const window of windows.splice(displays.length)) window.destroy()
}

export function openPause(p: Prayer, last = false) {
  if (live.pause) return
  const start = Date.now()
  const minutes = last ? LAST_MINUTES : S.set.pauseMin
  // what is to be prayed in its time ends with it
  const over = (last && live.thread?.end) || Infinity
  live.pause = { p, start, until: Math.min(start + minutes * MINUTE, over), last, adhanPlayed: last }
  openedAt = performance.now()
  placePause()
  takeKeys(() => windows[0]?.focus())
  closeToast()
  hideMini()
  hidePill()
}

export function closePause() {
  live.pause = null
  giveKeysBack()
  for (const window of windows.splice(0)) window.destroy()
  applyPill()
}

/** The pause ends with this in the log. */
export function endPause(status: Status) {
  const ended = live.pause
  live.pause = null
  if (ended) logSet(ended.p, status)
  closePause()
}

/** Ends a pause whose page failed to, whatever happened to the clock. */
export function watchPause(now: number) {
  if (!live.pause) return
  const { start, until } = live.pause
  const past = Math.max(now - start, performance.now() - openedAt)
  if (past > until - start + GRACE) endPause('pause')
}

export const pauseInfo = (): PauseInfo | null =>
  live.pause && {
    ...live.pause,
    now: Date.now(),
    sound: S.set.sound,
    adhan: live.sched?.adhan || 'haram',
    prayedAfter: S.set.prayedAfter,
    city: live.sched?.city ?? null,
  }

export const pauseWindows = () => windows
