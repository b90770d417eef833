/** What a page may load, and from whom: the app's own files, and these hosts by name. */

const HOSTS: Record<'connect' | 'media' | 'img', string[]> = {
  connect: [],
  media: [],
  img: [],
}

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
