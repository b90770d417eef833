/** The prayer strip near the clock, for systems that show no text beside the tray icon. */
import { type BrowserWindow, type Rectangle, screen } from 'electron'
import { deskWindow, UNFOCUSED } from './page'
import { live, S, save } from './state'

const SIZE = { width: 210, height: 44 }

let pill: BrowserWindow | undefined

/** Called when the strip has come, gone, or was left in another place. */
export const pillMoved: (() => void)[] = []

const tell = () => {
  for (const hear of pillMoved) hear()
}

const inside = (area: Rectangle, at: { x: number; y: number }) =>
  at.x >= area.x &&
  at.y >= area.y &&
  at.x + SIZE.width <= area.x + area.width &&
  at.y + SIZE.height <= area.y + area.height

/** Where the user left the strip, as long as a display holds that place. */
function home() {
  const saved = S.pillPos
  if (saved && screen.getAllDisplays().some(display => inside(display.workArea, saved)))
    return { x: Math.round(saved.x), y: Math.round(saved.y) }
  const { workArea: area } = screen.getPrimaryDisplay()
  return { x: area.x + area.width - SIZE.width - 16, y: area.y + area.height - SIZE.height - 10 }
}

function create() {
  const window = deskWindow('pill.html', {
    ...home(),
    ...SIZE,
    minWidth: SIZE.width,
    minHeight: SIZE.height,
    maxWidth: SIZE.width,
    maxHeight: SIZE.height,
    transparent: true,
    hasShadow: false,
    ...UNFOCUSED,
  })
  window.once('ready-to-show', showPill)
  window.on('show', tell)
  window.on('hide', tell)
  window.on('closed', () => {
    pill = undefined
  })
  return window
}

function showPill() {
  if (S.set.pill && !live.pause) pill?.showInactive()
}

export function applyPill() {
  if (!S.set.pill) pill?.hide()
  else if (pill) showPill()
  else pill = create()
}

export const placePill = () => pill?.setBounds({ ...home(), ...SIZE })

/** Where the strip stands, while it shows. */
export const pillBounds = () => (pill?.isVisible() ? pill.getBounds() : undefined)

export const hidePill = () => pill?.hide()

export function movePill(dx: number, dy: number) {
  if (!pill) return
  const [oldX, oldY] = pill.getPosition()
  const x = Math.round(oldX + dx)
  const y = Math.round(oldY + dy)
  const centre = { x: x + SIZE.width / 2, y: y + SIZE.height / 2 }
  const { workArea: area } = screen.getDisplayNearestPoint(centre)
  // With its size: on scaled Windows displays a frameless window that is only moved grows (electron/electron#10862).
  pill.setBounds({
    x: Math.max(area.x, Math.min(x, area.x + area.width - SIZE.width)),
    y: Math.max(area.y, Math.min(y, area.y + area.height - SIZE.height)),
    ...SIZE,
  })
}

export function keepPill() {
  if (!pill) return
  const [x, y] = pill.getPosition()
  S.pillPos = { x, y }
  save()
  tell()
}
