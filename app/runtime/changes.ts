/** What the page stores, the desktop program keeps, too (main/store.ts). Each change has a number, which both keep. */
import { type Changes, LAST } from '../../bridge/messages'

const changed = new Set<string>()
let last = 0

function tell() {
  const entries = [...changed].map((key): Changes['entries'][0] => [key, localStorage.getItem(key)])
  changed.clear()
  window.desk!.send('desk:store', { last, entries })
  localStorage.setItem(LAST, `${last}`)
}

/** Before an entry changes. What changes at once is one change: until it is whole, the store has no number. */
export function note(key: string) {
  if (!globalThis.window?.desk) return
  if (!changed.size) {
    last = Number(localStorage.getItem(LAST)) + 1
    localStorage.removeItem(LAST)
    queueMicrotask(tell)
  }
  changed.add(key)
}
