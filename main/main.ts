/** The desktop program: takes the lock, and when the shell is ready brings up every piece. */
import { app, globalShortcut, powerMonitor, screen } from 'electron'
import { HOUR } from '../app/desk/next'
import { tick } from './clock'
import { setAppMenu, trayMenu } from './menu'
import { createMini, refreshMini, toggleMini } from './mini'
import { IS_MAC } from './page'
import { placePause } from './pause'
import { applyPill, placePill } from './pill'
import { startProbe } from './probe'
import { listen } from './requests'
import { registerScheme, serveScheme } from './scheme'
import { changed, live, load, S, saveNow } from './state'
import { placeThread } from './thread'
import { createTray } from './tray'
import { checkUpdate } from './update'
import { createWindow, showMain } from './window'

const STEP = 10_000

/** Started by the system at login: everything runs, and the main window stays hidden. */
const startedHidden = () =>
  process.argv.includes('--hidden') || (IS_MAC && app.getLoginItemSettings().wasOpenedAtLogin)

function applyLogin() {
  // Run from its sources the program is Electron's own, which must be told the app's folder. macOS can't.
  if (IS_MAC && !app.isPackaged) return
  const folder = app.isPackaged ? [] : [`"${app.getAppPath()}"`]
  try {
    app.setLoginItemSettings({ openAtLogin: S.set.login, args: [...folder, '--hidden'] })
  } catch {}
}

function followDisplays() {
  const place = () => {
    placePause()
    placeThread()
    placePill()
  }
  screen.on('display-added', place)
  screen.on('display-removed', place)
  screen.on('display-metrics-changed', place)
}

function runClock() {
  setInterval(tick, STEP)
  setTimeout(tick, 4000)
  powerMonitor.on('resume', () => setTimeout(tick, 3000))
  setTimeout(checkUpdate, Number(process.env.ZARQEN_UPDATE_DELAY) || 25_000)
  setInterval(checkUpdate, 6 * HOUR)
}

function ready() {
  serveScheme()
  setAppMenu()
  if (process.platform === 'win32') app.setAppUserModelId('com.zarqen.desktop')
  createWindow(startedHidden())
  createTray(toggleMini, trayMenu)
  createMini()
  applyLogin()
  applyPill()
  globalShortcut.register(IS_MAC ? 'Command+Alt+G' : 'Control+Alt+G', toggleMini)
  followDisplays()
  runClock()
  app.on('activate', () => showMain())
  startProbe()
}

function begin() {
  load()
  changed.push(keys => {
    if (keys.includes('login')) applyLogin()
    if (keys.includes('pill')) applyPill()
    refreshMini()
  })
  listen()
  app.on('second-instance', () => showMain())
  app.on('before-quit', () => {
    live.quitting = true
  })
  app.on('will-quit', () => {
    globalShortcut.unregisterAll()
    saveNow()
  })
  // The quiet layer goes on without a window.
  app.on('window-all-closed', () => {})
  void app.whenReady().then(ready)
}

registerScheme()
app.commandLine.appendSwitch('autoplay-policy', 'no-user-gesture-required')
// The page reports the schedule and the player also while its window is hidden. The window's own option for
// that, backgroundThrottling, would also keep it painting and tell it that it is visible.
app.commandLine.appendSwitch('disable-background-timer-throttling')
if (app.requestSingleInstanceLock()) begin()
else app.quit()
