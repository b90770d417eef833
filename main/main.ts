/** The desktop program: takes the lock, and when the shell is ready brings up every piece. */
import { app, powerMonitor, screen, systemPreferences } from 'electron'
import { HOUR } from '../app/desk/next'
import { tick } from './clock'
import { watchDisk } from './disk'
import { addHeaders } from './headers'
import { forgetKeys, hearSummon } from './keys'
import { applyLogin, MODEL_ID, startedHidden } from './login'
import { setAppMenu, trayMenu } from './menu'
import { createMini, refreshMini, toggleMini } from './mini'
import { ICON, IS_MAC, IS_WINDOWS } from './page'
import { placePause } from './pause'
import { limitPermissions } from './permissions'
import { applyPill, pillMoved, placePill } from './pill'
import { startProbe } from './probe'
import { followBuild, renew } from './renew'
import { listen } from './requests'
import { registerScheme, serveScheme } from './scheme'
import { changed, live, load, S, saveNow } from './state'
import { loadStore, writeStore } from './store'
import { placeThread } from './thread'
import { closeToast, placeToast, showToast } from './toast'
import { createTray } from './tray'
import { checkUpdate } from './update'
import { createWindow, showMain } from './window'

const STEP = 10_000

function followDisplays() {
  const place = () => {
    placePause()
    placeThread()
    placePill()
    placeToast()
  }
  pillMoved.push(placeToast)
  screen.on('display-added', place)
  screen.on('display-removed', place)
  screen.on('display-metrics-changed', place)
}

function runClock() {
  setInterval(tick, STEP)
  setTimeout(tick, 4000)
  // with the lid closed the call ends: else it would go on hours later
  powerMonitor.on('suspend', () => live.note?.adhan && showToast({ ...live.note, adhan: null }))
  powerMonitor.on('resume', () => setTimeout(tick, 3000))
  setTimeout(checkUpdate, Number(process.env.ZARQEN_UPDATE_DELAY) || 25_000)
  setInterval(checkUpdate, 6 * HOUR)
}

/** Whatever a system refuses takes nothing else with it, least of all the calls to prayer. */
function attempt(steps: (() => unknown)[]) {
  for (const step of steps)
    try {
      step()
    } catch (error) {
      console.error(error)
    }
}

function ready() {
  serveScheme()
  limitPermissions()
  addHeaders()
  attempt([
    setAppMenu,
    () => IS_WINDOWS && app.setAppUserModelId(MODEL_ID),
    // Run from its sources, it would stand in the dock as Electron.
    () => app.isPackaged || app.dock?.setIcon(ICON),
    () => createWindow(startedHidden()),
    loadStore,
    () => createTray(toggleMini, trayMenu),
    createMini,
    applyLogin,
    applyPill,
    () => hearSummon(toggleMini),
    followDisplays,
    runClock,
    () => app.on('activate', () => showMain()),
    followBuild,
    watchDisk,
    startProbe,
  ])
}

function begin() {
  load()
  changed.push(keys => {
    if (keys.includes('login')) applyLogin({ pressed: true })
    if (keys.includes('pill')) applyPill()
    // what is switched off falls silent
    if (live.note?.adhan && (S.set.mode === 'off' || !S.set.sound)) closeToast()
    refreshMini()
  })
  listen()
  app.on('second-instance', (_event, args) => {
    if (args.includes('--quit')) app.quit()
    else if (!renew()) showMain()
  })
  app.on('before-quit', () => {
    live.quitting = true
  })
  app.on('will-quit', () => {
    forgetKeys()
    saveNow()
    writeStore()
  })
  // The quiet layer goes on without a window.
  app.on('window-all-closed', () => {})
  void app.whenReady().then(ready)
}

registerScheme()
// macOS slows the timers of a program that shows no window (electron/electron#973): a call would come late, or never.
if (IS_MAC) systemPreferences.setUserDefault('NSAppSleepDisabled', 'boolean', true)
app.commandLine.appendSwitch('autoplay-policy', 'no-user-gesture-required')
// Chromium would keep what the page stores for itself, for seconds and at times minutes: now it writes within one
// (electron/electron#3895).
app.commandLine.appendSwitch('enable-aggressive-domstorage-flushing')
// The page reports the schedule and the player also while its window is hidden. The window's own option for
// that, backgroundThrottling, would also keep it painting and tell it that it is visible.
app.commandLine.appendSwitch('disable-background-timer-throttling')
const alone = app.requestSingleInstanceLock()
// Asked to end the program that runs, this one only tells whether there still was one.
if (process.argv.includes('--quit')) app.exit(alone ? 0 : 2)
else if (alone) begin()
else app.quit()
