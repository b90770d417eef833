/** Where the pages lie, and the windows that show them. */
import { join } from 'node:path'
import { BrowserWindow, type BrowserWindowConstructorOptions, shell, type WebPreferences } from 'electron'
import { isText } from './forms'
import { live } from './state'

export const ROOT = join(import.meta.dirname, 'app')
export const ASSETS = join(import.meta.dirname, 'assets')
export const ICON = join(ASSETS, 'icon.png')
export const IS_MAC = process.platform === 'darwin'
export const IS_WINDOWS = process.platform === 'win32'

export const ORIGIN = 'app://kelvar/'
const REVIVE = 3000
/** Chromium's number for a load that another has replaced. */
const ABORTED = -3

export const webPreferences: WebPreferences = {
  preload: join(import.meta.dirname, 'desk.cjs'),
  contextIsolation: true,
  sandbox: true,
}

const isWeb = (url: unknown) => isText(url) && /^https?:\/\//i.test(url)

/** Opens web addresses, outside the app, and nothing else. */
export function openWeb(url: string) {
  if (isWeb(url)) void shell.openExternal(url).catch(() => {})
}

/**
 * Shows a page for good: it stays when a link leads away, and comes back when its process dies, or when it wasn't
 * there, as while the app is built anew.
 */
export function load(window: BrowserWindow, path = '') {
  const show = () => {
    if (!window.isDestroyed()) window.loadURL(ORIGIN + path).catch(() => {})
  }
  const revive = () => {
    if (!live.quitting) setTimeout(show, REVIVE)
  }
  window.webContents.on('render-process-gone', revive)
  window.webContents.on('did-fail-load', (_event, code, _text, _url, isMainFrame) => {
    if (isMainFrame && code !== ABORTED) revive()
  })
  window.webContents.setWindowOpenHandler(({ url }) => {
    openWeb(url)
    return { action: 'deny' }
  })
  window.webContents.on('will-navigate', (event, url) => {
    if (url.startsWith(ORIGIN)) return
    event.preventDefault()
    openWeb(url)
  })
  show()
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
    acceptFirstMouse: true,
    // A panel floats over full-screen programs, and takes keys without bringing the main window forward.
    type: IS_MAC ? 'panel' : undefined,
    ...options,
    webPreferences,
  })
  // At the usual level Windows keeps a window behind the taskbar, and with that it can lose its place on top
  // (electron/electron#20933).
  if (IS_WINDOWS) window.setAlwaysOnTop(true, 'pop-up-menu')
  // Only the program itself ends these windows.
  window.on('close', event => {
    if (!live.quitting) event.preventDefault()
  })
  load(window, `desk/${page}`)
  return window
}

/**
 * For a window that takes presses and leaves the keys where they are. On Windows one that can't be focused may
 * take no more presses once it was hidden: there it is only shown without focus, and kept out of Alt+Tab.
 */
export const UNFOCUSED: BrowserWindowConstructorOptions = IS_WINDOWS
  ? { type: 'toolbar' }
  : { focusable: false }

/** Shows a window on every workspace, also over full-screen programs. The process keeps its type and its dock icon. */
export function onEveryWorkspace(window: BrowserWindow) {
  if (IS_MAC)
    window.setVisibleOnAllWorkspaces(true, { visibleOnFullScreen: true, skipTransformProcessType: true })
}
