/** Asks a host for a whole answer, and never waits long for one that says nothing. */
import { readFileSync } from 'node:fs'

/** `measured`: the host announced where the answer ends, so one that was cut short would have failed. */
export type Ask = (path: string) => Promise<{ body: Buffer; measured: boolean }>

/** No use asking this host for more today. */
export class Unreachable extends Error {}

/** Milliseconds of silence: from a host that was never heard, and from one that was. A slow line is waited for. */
export const PATIENCE = { first: 4000, later: 20_000 }

const { version } = JSON.parse(readFileSync('package.json', 'utf8'))
const HEADERS = { 'user-agent': `Zarqen/${version} (desktop app for the Quran and prayer times)` }

export function asker(address: string, patience = PATIENCE): Ask {
  const { host } = new URL(address)
  let heard = false

  async function read(path: string) {
    const silence = new AbortController()
    let timer: NodeJS.Timeout | undefined
    const wait = () => {
      clearTimeout(timer)
      timer = setTimeout(() => silence.abort(), heard ? patience.later : patience.first)
    }
    try {
      wait()
      const answer = await fetch(address + path, { headers: HEADERS, signal: silence.signal })
      heard = true
      wait()
      const pieces: Uint8Array[] = []
      for await (const piece of answer.body ?? []) {
        pieces.push(piece)
        wait()
      }
      return { answer, body: Buffer.concat(pieces) }
    } catch {
      if (!heard) throw new Unreachable(`${host} can't be reached`)
      throw silence.signal.aborted ? new Unreachable(`${host} fell silent`) : new Error(`${host} broke off`)
    } finally {
      clearTimeout(timer)
    }
  }

  return async path => {
    const { answer, body } = await read(path)
    if (answer.status !== 200) throw new Error(`${host} answered ${answer.status}`)
    return { body, measured: ['content-length', 'transfer-encoding'].some(name => answer.headers.has(name)) }
  }
}
