/** The app as a page. Its store belongs to its address, so that stays the same from start to start. */
import { readFileSync } from 'node:fs'
import { leaveWord } from './save'
import { serve } from './serve'

/** Below those that systems lend to outgoing connections. */
const PORTS = [27_860, 27_861, 27_862, 27_863]

/** The port that the first start found free, and with that where the user's store is. */
const KEPT = '.cache/port'

function keptPort(file: string) {
  try {
    return Number(readFileSync(file, 'utf8')) || undefined
  } catch {}
}

/** Whether it is Zarqen that answers there. */
const isOurs = (url: string) =>
  fetch(url, { signal: AbortSignal.timeout(3000) }).then(
    async answer => (await answer.text()).includes('<title>زرقين</title>'),
    () => false,
  )

type Served = { url: string; running?: true; instead?: string }

/**
 * Serves the app, unless it is served already. `instead` is the address whose store the user knows, and which another
 * program holds.
 */
export async function servePage(root: string, ports = PORTS, file = KEPT): Promise<Served> {
  const known = keptPort(file)
  const wanted = known ?? ports[0]
  const address = (port: number) => `http://127.0.0.1:${port}/`
  for (const port of new Set([wanted, ...ports])) {
    const served = await serve(root, port).catch(() => undefined)
    if (!served && !(await isOurs(address(port)))) continue
    if (!known) leaveWord(file, String(port))
    const instead = known && port !== known ? address(known) : undefined
    return { url: address(port), ...(!served && { running: true }), ...(instead && { instead }) }
  }
  throw new Error(`The ports ${ports.join(', ')} are all taken by other programs. End one of them.`)
}
