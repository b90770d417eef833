/** A full disk: what is done now lasts only until the program ends. The user hears it at once, and again each day. */
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { app, type Event } from 'electron'
import { DAY } from '../app/desk/next'
import { copyStore, lead, leads } from './copy'
import { freeBytes, unwritten } from './file'
import { calling, live, saveNow } from './state'
import { showToast } from './toast'
import { win } from './window'

const STEP = 10_000

/** So long a page that answers nothing may hold up the program's end. */
const PATIENCE = 3000

/** With less than this free, each change is copied at once, to see whether it still can be. */
const LOW = 32 * 1024 * 1024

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
  if ((await freeBytes(join(app.getPath('userData'), 'desk.json'))) < LOW) lead()
  if (leads || unwritten.size) {
    saveNow()
    await copy()
  }
  if (unwritten.size) tell()
  else endTelling()
}

let ready = false

/** A page that was just loaded anew, as after a backup was restored, has to be there first. */
async function copyAll() {
  while ((await copy()) === false) await wait(100)
}

/** What the copy still lacks comes first; then the program quits by itself. */
function copyLast(event: Event) {
  if (!leads || ready) return
  event.preventDefault()
  void Promise.race([copyAll(), wait(PATIENCE)]).then(() => {
    ready = true
    app.quit()
  })
}

export function watchDisk() {
  win?.webContents.on('did-finish-load', () => {
    noted = false
  })
  app.on('before-quit', copyLast)
  const begin = () => look().catch(() => {})
  void begin()
  setInterval(begin, STEP)
}
