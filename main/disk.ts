/** A full disk: what is done now lasts only until the program ends. The user hears it at once, and again each day. */
import { join } from 'node:path'
import { app } from 'electron'
import { DAY } from '../app/desk/next'
import { copyStore } from './copy'
import { freeBytes, unwritten } from './file'
import { calling, live, saveNow } from './state'
import { showToast } from './toast'
import { win } from './window'

const STEP = 10_000

/**
 * With less than this free, each change is copied at once: to see whether it still can be, and because Chromium throws
 * the whole store away once it was refused some times.
 */
const LOW = 32 * 1024 * 1024

let toldAt = 0

/** In the app's window it stays until the user has seen it, or there is room. */
const tellPage = (full: boolean) =>
  win?.webContents
    .executeJavaScript(`document.dispatchEvent(new CustomEvent('diskfull', { detail: ${full} }))`)
    .catch(() => {})

function tell() {
  if (live.pause || calling() || Math.abs(Date.now() - toldAt) < DAY) return
  toldAt = Date.now()
  showToast({
    kind: 'info',
    title: 'القرص ممتلئ، فتعذّر الحفظ',
    text: 'يضيع كل جديد عند إغلاق زرقين، ما لم تتوفر مساحة قبل ذلك',
  })
  void tellPage(true)
}

function endTelling() {
  if (toldAt) void tellPage(false)
  toldAt = 0
}

async function look() {
  if (unwritten.size || (await freeBytes(join(app.getPath('userData'), 'desk.json'))) < LOW) {
    saveNow()
    if (win) await copyStore(win.webContents)
  }
  if (unwritten.size) tell()
  else endTelling()
}

export const watchDisk = () => setInterval(() => look().catch(() => {}), STEP)
