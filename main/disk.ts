/** A full disk: what is done now lasts only until the program ends. The user hears it at once, and again each day. */
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { app, type Event } from 'electron'
import { DAY } from '../app/desk/next'
import { copyStore } from './copy'
import { freeBytes, unwritten } from './file'
import { calling, live, saveNow } from './state'
import { showToast } from './toast'
import { win } from './window'

const STEP = 10_000

/** So long a page that answers nothing may hold up the program's end. */
const PATIENCE = 3000

/** With less than this free, each change is copied at once, to see whether it still can be. */
const LOW = 32 * 1024 * 1024

/**
 * Refused some times, Chromium throws the whole store away, and what the page stores from then on is never written,
 * however much room there is. So until the program ends, the copy is all that is sure to be kept.
 */
let wasLow = false

let toldAt = 0

/** Whether the page has its note. One that was loaded anew has lost it. */
let noted = false

/** In the app's window it stays until the user has seen it, or there is room. A page still on its way hears nothing. */
async function tellPage(full: boolean) {
  const event = `new CustomEvent('diskfull', { detail: ${full}, cancelable: true })`
  noted = (await win?.webContents.executeJavaScript(`document.dispatchEvent(${event})`)) === false
}

function tell() {
  if (live.pause || calling()) return
  if (Math.abs(Date.now() - toldAt) >= DAY) {
    toldAt = Date.now()
    noted = false
    showToast({
      kind: 'info',
      title: 'القرص ممتلئ، فتعذّر الحفظ',
      text: 'يضيع كل جديد عند إغلاق زرقين، ما لم تتوفر مساحة قبل ذلك',
    })
  }
  if (!noted) void tellPage(true).catch(() => {})
}

function endTelling() {
  if (toldAt) void tellPage(false).catch(() => {})
  toldAt = 0
}

const copy = async () => win && copyStore(win.webContents)

async function look() {
  wasLow ||= unwritten.size > 0 || (await freeBytes(join(app.getPath('userData'), 'desk.json'))) < LOW
  if (wasLow) {
    saveNow()
    await copy()
  }
  if (unwritten.size) tell()
  else endTelling()
}

/** The first time it only copies, and then quits by itself. */
function copyLast(event: Event) {
  if (!wasLow) return
  wasLow = false
  event.preventDefault()
  void Promise.race([copy(), wait(PATIENCE)]).then(() => app.quit())
}

export function watchDisk() {
  win?.webContents.on('did-finish-load', () => {
    noted = false
  })
  app.on('before-quit', copyLast)
  setInterval(() => look().catch(() => {}), STEP)
}
