/** Everything outside the app that it speaks to. */
import { OVERPASS } from '../app/runtime/hosts'

/** The manifest that tells of a newer version, and the page to get it from. Empty: the check rests. */
export const MANIFEST = ''
export const DOWNLOADS = ''

/** The hosts that pages load from, by what they give. */
const HOSTS: Record<'connect' | 'media' | 'img', string[]> = {
  connect: OVERPASS,
  media: [],
  img: [],
}

/** What a page may load: the app's own files, and from these hosts. */
export const policy = [
  "default-src 'self'",
  "script-src 'self' 'wasm-unsafe-eval'",
  "style-src 'self' 'unsafe-inline'",
  "worker-src 'self' blob:",
  ["connect-src 'self' blob: data:", ...HOSTS.connect].join(' '),
  ["media-src 'self' blob: data:", ...HOSTS.media].join(' '),
  ["img-src 'self' blob: data:", ...HOSTS.img].join(' '),
  "font-src 'self' data:",
  "object-src 'none'",
  "base-uri 'none'",
  "form-action 'none'",
  "frame-ancestors 'none'",
].join('; ')
