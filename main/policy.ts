/** What a page may load: the app's own files, and data, sound and pictures from the services it asks. */
import * as hosts from '../app/runtime/hosts'

// These are opened in the user's browser, or asked by the main process: no page has business with them.
const { MAPS, MANIFEST, DOWNLOADS, SITE, APP_STORE, PLAY_STORE, ...asked } = hosts

const origins = Object.values(asked)
  .flat()
  .map(address => new URL(address).origin)

const OUTSIDE = `'self' blob: data: ${[...new Set(origins)].join(' ')}`

export const policy = [
  "default-src 'self'",
  "script-src 'self' 'wasm-unsafe-eval'",
  "style-src 'self' 'unsafe-inline'",
  "worker-src 'self' blob:",
  `connect-src ${OUTSIDE}`,
  `media-src ${OUTSIDE}`,
  `img-src ${OUTSIDE}`,
  "font-src 'self' data:",
  "frame-src 'none'",
  "object-src 'none'",
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ')
