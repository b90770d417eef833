/** Before the app runs, its page takes over the program's store, or hands it its own: whichever has more changes. */
import { ipcRenderer } from 'electron'
import { type Changes, LAST } from './messages'

/** How many characters the entries have together. */
function sizeOfAll() {
  let size = 0
  for (let i = 0; i < localStorage.length; i++) {
    const key = localStorage.key(i)!
    if (key !== LAST) size += key.length + localStorage.getItem(key)!.length
  }
  return size
}

export function beginStore() {
  const last = Number(localStorage.getItem(LAST))
  const other: Changes | null = ipcRenderer.sendSync('desk:begin', [last, sizeOfAll()])
  if (!other) return
  const texts = new Map(other.entries)
  const keys = new Set(texts.keys())
  for (let i = 0; i < localStorage.length; i++) keys.add(localStorage.key(i)!)
  keys.delete(LAST)
  if (last > other.last) {
    const entries = [...keys].map((key): Changes['entries'][0] => [key, localStorage.getItem(key)])
    ipcRenderer.send('desk:store', { last: last + 1, entries })
    return localStorage.setItem(LAST, `${last + 1}`)
  }
  for (const key of keys) {
    const text = texts.get(key) ?? null
    if (text === null) localStorage.removeItem(key)
    else if (localStorage.getItem(key) !== text) localStorage.setItem(key, text)
  }
  localStorage.setItem(LAST, `${other.last}`)
}
