/** What the page stores, the desktop program keeps, too (main/store.ts). Each change has a number, which both keep. */
import { type Changes, LAST } from '../../bridge/messages'

const changed = new Set<string>()

function tell() {
  const last = Number(localStorage.getItem(LAST)) + 1
  const entries = [...changed].map((key): Changes['entries'][0] => [key, localStorage.getItem(key)])
  changed.clear()
  window.desk!.send('desk:store', { last, entries })
  localStorage.setItem(LAST, `${last}`)
}

/** Notes that an entry is about to change. What changes at once is one change. */
export function note(key: string) {
  if (!globalThis.window?.desk) return
  if (!changed.size) queueMicrotask(tell)
  changed.add(key)
}
