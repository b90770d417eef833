/** The desktop program: takes the lock, and when the shell is ready brings up every piece. */
import { app } from 'electron'
import { registerScheme, serveScheme } from './scheme'
import { live, load, saveNow } from './state'
import { createWindow, showMain } from './window'

function begin() {
  load()
  const startHidden = process.argv.includes('--hidden')
  app.on('second-instance', () => showMain())
  app.on('before-quit', () => {
    live.quitting = true
  })
  app.on('will-quit', saveNow)
  app.on('window-all-closed', () => {})
  void app.whenReady().then(() => {
    serveScheme()
    createWindow(startHidden)
  })
}

registerScheme()
app.commandLine.appendSwitch('autoplay-policy', 'no-user-gesture-required')
if (app.requestSingleInstanceLock()) begin()
else app.quit()
