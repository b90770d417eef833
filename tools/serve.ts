/** Serves the built app on the loopback address: the same answers, and the same policy, as the desktop program's. */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { pipeline } from 'node:stream/promises'
import { answer } from '../main/serve'

type Handler = (request: Request) => Response | Promise<Response>

async function relay(handler: Handler, { url, method, headers }: IncomingMessage, response: ServerResponse) {
  const range = headers.range ? { range: headers.range } : undefined
  const given = await handler(new Request(`http://${headers.host}${url}`, { method, headers: range }))
  response.writeHead(given.status, Object.fromEntries(given.headers))
  if (given.body) await pipeline(given.body, response)
  else response.end()
}

/** Whether a request comes from a page of the app's own, the address bar, or a link that the user has followed. */
function isWelcome({ headers }: IncomingMessage, hosts: RegExp) {
  const { host = '', 'sec-fetch-site': from = 'none', 'sec-fetch-dest': use } = headers
  const followed = headers['sec-fetch-user'] === '?1' && use === 'document'
  return hosts.test(host) && (from === 'same-origin' || from === 'none' || followed)
}

/**
 * With `hosts`, the names under which it is called, any other page gets no answer at all: none may learn that Zarqen
 * runs, and with that what the user believes.
 */
export async function listen(
  handler: Handler,
  port = 0,
  hosts?: RegExp,
): Promise<{ port: number; server: Server }> {
  const server = createServer((request, response) => {
    if (hosts) response.setHeader('cross-origin-resource-policy', 'same-origin')
    if (hosts && !isWelcome(request, hosts)) response.destroy()
    else relay(handler, request, response).catch(() => response.destroy())
  })
  await new Promise<void>((listening, refused) => {
    server.once('error', refused)
    server.listen(port, '127.0.0.1', listening)
  })
  return { port: (server.address() as AddressInfo).port, server }
}

export async function serve(root: string, wanted = 0) {
  const own = /^(127\.0\.0\.1|localhost)(:\d+)?$/
  const { port, server } = await listen(request => answer(root, request), wanted, own)
  return { url: `http://127.0.0.1:${port}/`, server }
}
