/** Hands the pages their files, and nothing from outside the folder. */
import { type FileHandle, open } from 'node:fs/promises'
import { extname, join, normalize, sep } from 'node:path'
import { policy } from './policy'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.webm': 'video/webm',
  '.wasm': 'application/wasm',
}

const CHUNK = 256 * 1024

/** What the build puts into `assets` bears its content's mark in its name. */
const FOR_GOOD = 'max-age=31536000, immutable'

const notFound = () => new Response('Not found', { status: 404 })

/** The file that an address names, or nothing when it lies outside the folder. */
function fileOf(root: string, url: string): string | undefined {
  try {
    const path = decodeURIComponent(new URL(url).pathname)
    const file = normalize(join(root, path === '' || path === '/' ? 'index.html' : path))
    return file.startsWith(normalize(root) + sep) ? file : undefined
  } catch {
    return undefined
  }
}

/** The wanted bytes, [first, last]: all of them without a range; nothing when there are none such. */
function span(range: string | null, size: number): [number, number] | undefined {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(range ?? '') ?? []
  if (!from && !to) return [0, size - 1]
  const first = from ? +from : Math.max(0, size - +to)
  const last = from && to ? Math.min(+to, size - 1) : size - 1
  return first <= last ? [first, last] : undefined
}

function stream(file: FileHandle, first: number, last: number) {
  let at = first
  return new ReadableStream<Uint8Array>({
    async pull(controller) {
      const want = Math.min(CHUNK, last + 1 - at)
      const { bytesRead, buffer } = await file.read(new Uint8Array(want), 0, want, at)
      at += bytesRead
      if (bytesRead) controller.enqueue(buffer.subarray(0, bytesRead))
      if (!bytesRead || at > last) {
        controller.close()
        await file.close()
      }
    },
    cancel: () => file.close(),
  })
}

export async function answer(root: string, request: Request): Promise<Response> {
  const path = fileOf(root, request.url)
  const file = path && (await open(path).catch(() => undefined))
  if (!file) return notFound()
  const stat = await file.stat()
  const { size } = stat
  const range = request.headers.get('range')
  const part = span(range, size)
  const headers = new Headers({
    'content-type': TYPES[extname(path).toLowerCase()] ?? 'application/octet-stream',
    'accept-ranges': 'bytes',
  })
  if (path.startsWith(join(root, 'assets') + sep)) headers.set('cache-control', FOR_GOOD)
  if (extname(path).toLowerCase() === '.html') headers.set('content-security-policy', policy)
  const empty = !size || request.method === 'HEAD'
  if (!stat.isFile() || !part || empty) {
    await file.close()
    if (!stat.isFile()) return notFound()
    headers.set('content-length', String(size))
    if (empty) return new Response(null, { headers })
    return new Response(null, { status: 416, headers: { 'content-range': `bytes */${size}` } })
  }
  const [first, last] = part
  headers.set('content-length', String(last + 1 - first))
  if (range) headers.set('content-range', `bytes ${first}-${last}/${size}`)
  return new Response(stream(file, first, last), { status: range ? 206 : 200, headers })
}
