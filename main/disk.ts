/** A full disk: what is done now lasts only until the program ends. The user hears it at once, and again each day. */
import { DAY } from '../app/desk/next'
import { calling, live, saveNow } from './state'
import { writeStore } from './store'
import { showToast } from './toast'
import { win } from './window'

const STEP = 10_000

let toldAt = 0

/** Whether the page has its note. One that was loaded anew has lost it. */
let noted = false

/** The note in the app's window stays until the user has seen it, or there is room. A page on its way hears nothing. */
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

/** Tries again what the disk has refused, and tells the user while it is full. */
export function writeAgain() {
  const [state, store] = [saveNow(), writeStore()]
  if (state && store) endTelling()
  else tell()
}

export function watchDisk() {
  win?.webContents.on('did-finish-load', () => {
    noted = false
  })
  setInterval(writeAgain, STEP)
}
