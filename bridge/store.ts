/** Before the app runs, its page takes over the program's store, or hands it its own: whichever has more changes. */
import { ipcRenderer } from 'electron'
import { type Changes, LAST, sumOf } from './messages'

type Other = { last: number; entries?: Changes['entries'] }

export function beginStore() {
  const own = new Map<string, string>()
  for (let i = 0; i < localStorage.length; i++) {
    const key = localStorage.key(i)!
    own.set(key, localStorage.getItem(key)!)
  }
  const last = Number(own.get(LAST) ?? 0)
  own.delete(LAST)
  const other: Other | null = ipcRenderer.sendSync('desk:begin', sumOf(own))
  if (!other) return
  const texts = new Map(other.entries ?? own)
  const keys = new Set([...texts.keys(), ...own.keys()])
  if (last > other.last) {
    const entries = [...keys].map((key): Changes['entries'][0] => [key, own.get(key) ?? null])
    ipcRenderer.send('desk:store', { last: last + 1, entries })
    return localStorage.setItem(LAST, `${last + 1}`)
  }
  for (const key of keys) {
    const text = texts.get(key) ?? null
    if (text === null) localStorage.removeItem(key)
    else if (own.get(key) !== text) localStorage.setItem(key, text)
  }
  localStorage.setItem(LAST, `${other.last}`)
}
