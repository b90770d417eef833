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

export async function listen(handler: Handler, port = 0): Promise<{ port: number; server: Server }> {
  const server = createServer((request, response) => {
    relay(handler, request, response).catch(() => response.destroy())
  })
  await new Promise<void>((listening, refused) => {
    server.once('error', refused)
    server.listen(port, '127.0.0.1', listening)
  })
  return { port: (server.address() as AddressInfo).port, server }
}

export async function serve(root: string, wanted = 0) {
  const { port, server } = await listen(request => answer(root, request), wanted)
  return { url: `http://127.0.0.1:${port}/`, server }
}
