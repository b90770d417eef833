/** The icon beside the clock, which tells the next prayer. */
import { join } from 'node:path'
import { nativeImage, Tray } from 'electron'
import { leftText, nextOf } from '../app/desk/next'
import { ASSETS, IS_MAC, IS_WINDOWS } from './page'
import { live } from './state'

export let tray: Tray | undefined
/** The icon's tooltip, which the shell does not give back. */
export let tip = ''

const PICTURE = IS_MAC ? 'trayTemplate.png' : IS_WINDOWS ? 'tray-32.png' : 'tray-16.png'

export function createTray(click: () => void, menu: () => Electron.Menu) {
  const picture = nativeImage.createFromPath(join(ASSETS, PICTURE))
  if (IS_MAC) picture.setTemplateImage(true)
  const icon = new Tray(picture)
  icon.on('click', click)
  // the second press has taken the focus from the window that the first has opened, and so closed it
  icon.on('double-click', click)
  icon.on('right-click', () => icon.popUpContextMenu(menu()))
  if (!IS_MAC && !IS_WINDOWS) giveMenu = beforehand(icon, menu)
  tray = icon
  updateTray()
}

let giveMenu = () => {}

/** Linux tells of no right click: there the icon holds its menu, and another one once that would read otherwise. */
function beforehand(icon: Tray, menu: () => Electron.Menu) {
  const read = ({ items }: Electron.Menu): unknown =>
    items.map(({ label, checked, submenu }) => [label, checked, submenu && read(submenu)])
  let given = ''
  return () => {
    const now = menu()
    const text = JSON.stringify(read(now))
    if (text !== given) icon.setContextMenu(now)
    given = text
  }
}

export function updateTray() {
  giveMenu()
  const now = Date.now()
  const next = nextOf(live.sched?.list, now)
  const left = next && leftText(next.at - now)
  tip = `زرقين · ${next ? `${next.n} بعد ${left}` : live.sched?.city || 'زرقين'}`
  tray?.setToolTip(tip)
  if (IS_MAC) tray?.setTitle(next ? ` ${next.n} ${left}` : '', { fontType: 'monospacedDigit' })
}
