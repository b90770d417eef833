/** What `import … from 'electron'` gives where Electron's own program is missing. */
export { app } from './app'
export { ipcMain } from './ipc'
export { net, protocol } from './origin'
export { session } from './session'
export {
  globalShortcut,
  Menu,
  nativeImage,
  powerMonitor,
  screen,
  shell,
  systemPreferences,
  Tray,
} from './system'
export { BrowserWindow } from './window'
