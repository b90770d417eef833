/**
 * The app's own scheme. Chromium can't be taught a new one, so a loopback server stands behind it:
 * app://host/x is http://host.localhost/x in the browser, and the scheme's handler answers either way.
 */
import { randomUUID } from 'node:crypto'
import type { Net, Protocol } from 'electron'
import { listen } from '../serve'
import { receiveSync, type Sender } from './ipc'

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

const askers = new Map<string, Sender>()

/** Where this page asks, and waits for the answer. No other knows it: anybody on this machine can call. */
export function askAddress(page: Sender) {
  const path = `/${randomUUID()}`
  askers.set(path, page)
  return path
}

/** The host of the page that opens all windows. */
export const KEEPER = 'keeper'

/** The page of that host, which stands in the taskbar beside the app's own window. */
const KEEPER_PAGE = `<!doctype html><title>Zarqen: leave this open</title>
  <style>:root { color-scheme: light dark } body { font: 18px/1.7 system-ui; margin: 2em; text-align: center }</style>
  <p>This window holds the others. Closing it ends Zarqen, which is in the window beside it.</p>
  <p dir="rtl" lang="ar">هذه النافذة تحمل غيرها، وإغلاقها ينهي زرقين. وزرقين نفسه في النافذة المجاورة.</p>`

function respond({ url, method, headers }: Request) {
  const address = appAddress(url)
  if (new URL(url).host === `${KEEPER}.localhost`)
    return new Response(KEEPER_PAGE, { headers: { 'content-type': 'text/html; charset=utf-8' } })
  const { pathname, searchParams } = new URL(address)
  const asker = askers.get(pathname)
  if (asker)
    return Response.json(
      receiveSync(asker, searchParams.get('channel')!, JSON.parse(searchParams.get('value')!)),
    )
  if (address === url) return new Response(null, { status: 404 })
  return handler(new Request(address, { method, headers }))
}

/** The browser is told where these hosts lie; by any other way they have a port in their name. */
export const serve = async () => (await listen(respond, 0, /^\w+\.localhost$/)).port
