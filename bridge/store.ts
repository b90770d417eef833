/** Before the app runs, its page takes over the program's store, or hands it its own: whichever has more changes. */
import { ipcRenderer } from 'electron'
import { type Changes, LAST } from './messages'

export function beginStore() {
  const last = Number(localStorage.getItem(LAST))
  const keys = new Set<string>()
  let size = 0
  for (let i = 0; i < localStorage.length; i++) {
    const key = localStorage.key(i)!
    if (key === LAST) continue
    keys.add(key)
    size += key.length + localStorage.getItem(key)!.length
  }
  const other: Changes | null = ipcRenderer.sendSync('desk:begin', [last, size])
  if (!other) return
  const texts = new Map(other.entries)
  for (const key of texts.keys()) keys.add(key)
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
