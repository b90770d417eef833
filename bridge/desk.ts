/** Loaded into every page before its own scripts: gives it `desk`, and nothing else of the shell. */
import { contextBridge, ipcRenderer } from 'electron'
import { LISTEN, REQUEST, SEND } from './messages'
import { beginStore } from './store'

const has = (list: string[], channel: string) => list.includes(channel)

contextBridge.exposeInMainWorld('desk', {
  platform: process.platform,
  send(channel: string, value: unknown) {
    if (has(SEND, channel)) ipcRenderer.send(channel, value)
  },
  invoke(channel: string, value: unknown) {
    return has(REQUEST, channel) ? ipcRenderer.invoke(channel, value) : Promise.reject(new Error('channel'))
  },
  on(channel: string, handler: (value: unknown) => void) {
    if (has(LISTEN, channel)) ipcRenderer.on(channel, (_event, value) => handler(value))
  },
})

// the small windows' pages store nothing, and one that says why a page isn't there has no store
if (location.pathname === '/' && location.origin !== 'null') beginStore()
