/** What a page may load: the app's own files, data and pictures from the services it asks, and sound. */
import * as hosts from '../app/runtime/hosts'

// These are opened in the user's browser, asked by the main process or only listened to: no page fetches them.
const { MAPS, MANIFEST, DOWNLOADS, SITE, APP_STORE, PLAY_STORE, SR_YT, RADIO_RELAYS, ...asked } = hosts

/** Scheme and host of each address, once. A setting that is left empty has none. */
export const originsOf = (addresses: string[]) => [
  ...new Set(addresses.flatMap(address => /^https?:\/\/[^/?#]+/.exec(address) ?? [])),
]

export const SERVICES = originsOf(Object.values(asked).flat())

const OWN = "'self' blob: data:"
const OUTSIDE = `${OWN} ${SERVICES.join(' ')}`

export const policy = [
  "default-src 'self'",
  "script-src 'self' 'wasm-unsafe-eval'",
  "style-src 'self' 'unsafe-inline'",
  "worker-src 'self' blob:",
  `connect-src ${OUTSIDE}`,
  // Where a stream or a file is handed on to can't be known beforehand.
  `media-src ${OWN} https: ${RADIO_RELAYS}`,
  `img-src ${OUTSIDE}`,
  "font-src 'self' data:",
  "frame-src 'none'",
  "object-src 'none'",
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ')
