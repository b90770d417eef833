/**
 * The app's own scheme. Chromium can't be taught a new one, so a loopback server stands behind it:
 * app://host/x is http://host.localhost/x in the browser, and the scheme's handler answers either way.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import { Readable } from 'node:stream'
import { pipeline } from 'node:stream/promises'
import type { Net, Protocol } from 'electron'

type Handler = Parameters<Protocol['handle']>[1]

let scheme = ''
let handler: Handler = () => new Response(null, { status: 404 })

export const protocol: Pick<Protocol, 'registerSchemesAsPrivileged' | 'handle'> = {
  registerSchemesAsPrivileged() {},
  handle(name, answer) {
    scheme = name
    handler = answer
  },
}

export const net: Pick<Net, 'fetch'> = { fetch }

export const webAddress = (url: string) =>
  url.startsWith(`${scheme}://`) ? url.replace(/^\w+:\/\/([^/]*)/, 'http://$1.localhost') : url

export const appAddress = (url: string) =>
  url.replace(/^http:\/\/([^/:]*)\.localhost(?=\/|$)/, (_, host) => `${scheme}://${host}`)

async function respond(request: IncomingMessage, response: ServerResponse) {
  const host = /^([\w-]+)\.localhost$/.exec(request.headers.host ?? '')?.[1]
  if (!host) return void response.writeHead(404).end()
  if (host === KEEPER)
    return void response.setHeader('content-type', 'text/html').end('<title>Zarqen</title>')
  const headers = Object.entries(request.headers).map(([name, value]): [string, string] => [name, `${value}`])
  const answer = await handler(
    new Request(`${scheme}://${host}${request.url}`, { method: request.method, headers }),
  )
  response.writeHead(answer.status, Object.fromEntries(answer.headers))
  const body = request.method !== 'HEAD' && answer.body
  if (body) await pipeline(Readable.fromWeb(body as Parameters<typeof Readable.fromWeb>[0]), response)
  else response.end()
}

/** The host of the page that opens all windows. */
export const KEEPER = 'keeper'

export async function serve(): Promise<number> {
  const server = createServer((request, response) => {
    respond(request, response).catch(() => response.destroy())
  })
  await new Promise<void>(listening => server.listen(0, '127.0.0.1', listening))
  const address = server.address()
  return typeof address === 'object' && address ? address.port : 0
}
