/** The main window: one page holds the whole app, and closing it only hides it. */
import { BrowserWindow, session } from 'electron'
import { writeWhole } from './file'
import { ICON, IS_MAC, load, webPreferences } from './page'
import { calling, live, S, save, saveNow } from './state'
import { shortenStore } from './store'
import { showToast } from './toast'
import { hearZoom } from './zoom'

export let win: BrowserWindow | undefined

/** Writes what the page has stored: whatever comes next may end the program without a word. */
const flush = () => session.defaultSession.flushStorageData()

/** Hidden in full screen, a window of macOS would leave its own space behind, black (electron/electron#39572). */
function putAway(window: BrowserWindow) {
  if (!IS_MAC || !window.isFullScreen()) return window.hide()
  window.once('leave-full-screen', () => window.hide())
  window.setFullScreen(false)
}

export function createWindow(hidden: boolean) {
  const window = new BrowserWindow({
    width: 1280,
    height: 860,
    minWidth: 400,
    minHeight: 600,
    title: 'زرقين',
    icon: ICON,
    backgroundColor: '#F5F1E8',
    autoHideMenuBar: true,
    show: false,
    paintWhenInitiallyHidden: !hidden,
    webPreferences: { ...webPreferences, spellcheck: false },
  })
  win = window
  window.once('ready-to-show', () => {
    if (!hidden) window.show()
    // who started it from a terminal waits for this
    if (process.env.ZARQEN_SHOWN) writeWhole(process.env.ZARQEN_SHOWN, '')
  })
  const leave = () => {
    flush()
    shortenStore()
  }
  window.on('hide', leave)
  window.on('blur', leave)
  window.on('minimize', leave)
  // Windows shuts down without the events of quitting. It asks first, and then leaves no time.
  window.on('query-session-end', () => {
    flush()
    saveNow()
  })
  window.on('session-end', saveNow)
  window.on('close', event => {
    if (live.quitting) return
    event.preventDefault()
    putAway(window)
    if (S.toldHide || calling()) return
    S.toldHide = true
    save()
    showToast({
      kind: 'info',
      title: 'زرقين ما زال معك',
      text: IS_MAC ? 'من الأيقونة في شريط القوائم أعلى الشاشة' : 'من الأيقونة بجوار الساعة أسفل الشاشة',
    })
  })
  window.on('closed', () => {
    win = undefined
  })
  hearZoom(window)
  load(window)
}

/** Brings the window forward, on a view of the app when one is named. */
export function showMain(view = '') {
  if (!win) return
  if (win.isMinimized()) win.restore()
  win.show()
  win.focus()
  if (view) win.webContents.send('desk:go', view)
}
