/** Where the pages lie, and the windows that show them. */
import { join } from 'node:path'
import { BrowserWindow, type BrowserWindowConstructorOptions, shell, type WebPreferences } from 'electron'

export const ROOT = join(import.meta.dirname, 'app')
export const ASSETS = join(import.meta.dirname, 'assets')
export const IS_MAC = process.platform === 'darwin'

const ORIGIN = 'app://kelvar/'

export const pageUrl = (path = '') => ORIGIN + path

export const webPreferences: WebPreferences = {
  preload: join(import.meta.dirname, 'desk.cjs'),
  contextIsolation: true,
  sandbox: true,
}

/** Opens web addresses, outside the app, and nothing else. */
export function openWeb(url: string) {
  if (/^https?:\/\//i.test(url)) void shell.openExternal(url).catch(() => {})
}

/** Keeps a page where it is; its web links open in the system's browser. */
export function guardLinks(window: BrowserWindow) {
  window.webContents.setWindowOpenHandler(({ url }) => {
    openWeb(url)
    return { action: 'deny' }
  })
  window.webContents.on('will-navigate', (event, url) => {
    if (url.startsWith(ORIGIN)) return
    event.preventDefault()
    openWeb(url)
  })
}

/** A window of the quiet layer: no frame, no place in the taskbar, above the others, hidden at first. */
export function deskWindow(page: string, options: BrowserWindowConstructorOptions) {
  const window = new BrowserWindow({
    show: false,
    frame: false,
    resizable: false,
    minimizable: false,
    maximizable: false,
    fullscreenable: false,
    skipTaskbar: true,
    alwaysOnTop: true,
    ...options,
    webPreferences,
  })
  guardLinks(window)
  window.loadURL(pageUrl(`desk/${page}`)).catch(() => {})
  return window
}

/** Also over other programs' full-screen windows; macOS alone has such workspaces. */
export function onEveryWorkspace(window: BrowserWindow) {
  if (IS_MAC) window.setVisibleOnAllWorkspaces(true, { visibleOnFullScreen: true })
}
