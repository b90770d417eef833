/** Serves the built app on the loopback address. */
import { createReadStream, statSync } from 'node:fs'
import { createServer, type Server } from 'node:http'
import { extname, join, normalize, sep } from 'node:path'

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.wasm': 'application/wasm',
}

const sizeOf = (file: string) => {
  const found = statSync(file, { throwIfNoEntry: false })
  return found?.isFile() ? found.size : undefined
}

export async function serve(root: string, port = 0): Promise<{ url: string; server: Server }> {
  const base = normalize(root + sep)
  const server = createServer((request, response) => {
    let path = ''
    try {
      path = decodeURIComponent(new URL(request.url ?? '/', 'http://x').pathname)
    } catch {}
    const file = join(base, path.endsWith('/') ? `${path}index.html` : path)
    const size = path && file.startsWith(base) && !file.includes('\0') ? sizeOf(file) : undefined
    if (size === undefined) return void response.writeHead(404).end('Not found')
    const type = TYPES[extname(file)] ?? 'application/octet-stream'
    const range = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '')
    const start = range ? +range[1] : 0
    const end = range?.[2] ? Math.min(+range[2], size - 1) : size - 1
    if (range && start > end)
      return void response.writeHead(416, { 'content-range': `bytes */${size}` }).end()
    response.writeHead(range ? 206 : 200, {
      'content-type': type,
      'content-length': end - start + 1,
      'accept-ranges': 'bytes',
      'cache-control': 'no-cache',
      ...(range && { 'content-range': `bytes ${start}-${end}/${size}` }),
    })
    if (size === 0 || request.method === 'HEAD') response.end()
    else createReadStream(file, { start, end }).pipe(response)
  })
  await new Promise<void>((listening, refused) => {
    server.once('error', refused)
    server.listen(port, '127.0.0.1', listening)
  })
  const address = server.address()
  return { url: `http://127.0.0.1:${typeof address === 'object' ? address?.port : port}/`, server }
}
