/** An installed Firefox, as its users have it. */
import { createRequire } from 'node:module'
import { firefox } from 'playwright-core'
import { findFirefox } from '../tools/browser'

type Message = { id?: number; method?: string; params: { url?: string; download?: string } }
type Hear = (message: object) => void

/** Makes up for what Playwright and Firefox don't understand of each other. */
function interpret() {
  const { server } = createRequire(import.meta.url)('playwright-core/lib/coreBundle')
  const line = server.WebSocketTransport.prototype
  const { send } = line
  line.send = function (message: Message) {
    // it comes with each new window, and Firefox doesn't know it
    if (message.method !== 'emulation.setMediaFeaturesOverride') return send.call(this, message)
    setImmediate(() => this.onmessage({ type: 'success', id: message.id, result: {} }))
  }
  Object.defineProperty(line, 'onmessage', {
    get() {
      return this.hear
    },
    set(hear: Hear) {
      this.hear = (message: Message) => {
        // Firefox gives a download no name, and Playwright then passes it over
        if (message.method?.includes('.download')) message.params.download = message.params.url
        hear(message)
      }
    },
  })
}

export function launchFirefox() {
  interpret()
  return firefox.launchServer({
    channel: 'moz-firefox',
    executablePath: findFirefox(),
    firefoxUserPrefs: { 'media.autoplay.default': 0, 'network.dns.disabled': true },
  })
}
