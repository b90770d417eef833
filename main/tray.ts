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
  icon.on('right-click', () => icon.popUpContextMenu(menu()))
  tray = icon
  updateTray()
}

export function updateTray() {
  const now = Date.now()
  const next = nextOf(live.sched?.list, now)
  const left = next && leftText(next.at - now)
  tip = `زرقين · ${next ? `${next.n} بعد ${left}` : 'زرقين'}`
  tray?.setToolTip(tip)
  if (IS_MAC) tray?.setTitle(next ? ` ${next.n} ${left}` : '', { fontType: 'monospacedDigit' })
}
