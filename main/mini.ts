/** The small window under the tray icon. */
import { app, type BrowserWindow, screen } from 'electron'
import type { MiniState, PlayerState } from '../bridge/messages'
import { atLogin } from './login'
import { deskWindow, IS_MAC, onEveryWorkspace } from './page'
import { count, live, S } from './state'
import { tray } from './tray'

const WIDTH = 372
const HEIGHT = 704
/** The room between the window and the edges of the work area. */
const GAP = 6
const CORNER = 12

/** Who double-clicks the icon or the strip means one press. */
const TWICE = 500

let mini: BrowserWindow | undefined
let openedAt = 0
let leftAt = 0

export function createMini() {
  const window = deskWindow('mini.html', {
    width: WIDTH,
    height: HEIGHT,
    transparent: true,
    hasShadow: true,
    movable: false,
    // Left on, the page counts as visible and paints every second, until it is first shown.
    paintWhenInitiallyHidden: false,
  })
  onEveryWorkspace(window)
  window.on('blur', () => {
    if (window.isVisible()) leftAt = Date.now()
    window.hide()
  })
  window.on('close', () => window.hide())
  window.on('closed', () => {
    mini = undefined
  })
  mini = window
}

/** Centred at the tray icon when the system tells where that is, else in the corner; always whole. */
function place() {
  const icon = tray?.getBounds() ?? { x: 0, y: 0, width: 0, height: 0 }
  const { workArea: area } = screen.getDisplayNearestPoint(icon.width ? icon : screen.getCursorScreenPoint())
  const height = Math.min(HEIGHT, area.height - 2 * GAP)
  const gap = icon.width ? GAP : CORNER
  const x = icon.width ? Math.round(icon.x + icon.width / 2 - WIDTH / 2) : area.x + area.width - WIDTH - gap
  const atTop = IS_MAC || (icon.width > 0 && icon.y < area.y + area.height / 2)
  const y = atTop ? area.y + GAP : area.y + area.height - height - gap
  return {
    x: Math.max(area.x + GAP, Math.min(x, area.x + area.width - WIDTH - GAP)),
    y: Math.max(area.y + GAP, y),
    width: WIDTH,
    height,
  }
}

/** Opens or closes the window after a press that began `held` milliseconds ago. */
export function pressMini(held: number) {
  if (!mini || live.pause) return
  const again = Math.abs(Date.now() - openedAt) < TWICE
  if (mini.isVisible()) return again ? undefined : mini.hide()
  // A press on the tray icon or the strip that should close the window did so as it began, by taking its focus.
  if (!again && Math.abs(Date.now() - held - leftAt) < 250) return
  openedAt = Date.now()
  mini.setBounds(place())
  mini.show()
  mini.focus()
  refreshMini()
}

export const toggleMini = () => pressMini(0)

export const hideMini = () => mini?.hide()

export const miniState = (): MiniState => ({
  sched: live.sched,
  set: S.set,
  log: S.log,
  tasbih: count(),
  snooze: Date.now() < live.snoozeUntil,
  platform: process.platform,
  atLogin: atLogin(),
  update: live.upd && { v: live.upd.v, notes: live.upd.notes },
  version: app.getVersion(),
  thread: live.thread && { n: live.thread.p.n, k: live.thread.p.k, start: live.thread.start },
})

export const refreshMini = () => mini?.webContents.send('mini:refresh', miniState())

export function tellPlayer(state: PlayerState) {
  if (mini?.isVisible()) mini.webContents.send('mini:media', state)
}
