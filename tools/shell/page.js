/**
 * The page's end, run in every document before the page's own scripts. It hands the preload what it asks of
 * Electron. `shellCall` comes from the browser and reaches the main process; `shellHear` is called from there.
 */
export default function openPage(platform, ask, preload) {
  const call = globalThis.shellCall
  if (globalThis !== top || !call || location.protocol === 'about:') return
  delete globalThis.shellCall
  const tell = message => call(JSON.stringify(message))

  const asked = new Map()
  const listeners = new Map()
  const hear = {
    answer(id, value) {
      asked.get(id)?.resolve(value)
      asked.delete(id)
    },
    refusal(id, text) {
      asked.get(id)?.reject(new Error(text))
      asked.delete(id)
    },
    message(channel, ...values) {
      for (const listener of listeners.get(channel) ?? []) listener({}, ...values)
    },
  }
  Object.defineProperty(globalThis, 'shellHear', { value: (kind, ...values) => hear[kind](...values) })

  const ipcRenderer = {
    send: (channel, ...values) => tell({ channel, values }),
    sendSync(channel, value) {
      const request = new XMLHttpRequest()
      request.open('GET', `${ask}?${new URLSearchParams({ channel, value: JSON.stringify(value) })}`, false)
      request.send()
      return JSON.parse(request.responseText)
    },
    invoke(channel, ...values) {
      const id = asked.size ? Math.max(...asked.keys()) + 1 : 1
      return new Promise((resolve, reject) => {
        asked.set(id, { resolve, reject })
        tell({ id, channel, values })
      })
    },
    on: (channel, listener) => void listeners.set(channel, [...(listeners.get(channel) ?? []), listener]),
  }
  const contextBridge = {
    exposeInMainWorld: (name, value) =>
      Object.defineProperty(globalThis, name, { value: Object.freeze(value), enumerable: true }),
  }

  for (const event of ['focus', 'blur'])
    addEventListener(event, ({ target }) => target === globalThis && tell({ event }))
  const module = { exports: {} }
  preload(() => ({ contextBridge, ipcRenderer }), { platform }, module, module.exports)
}
