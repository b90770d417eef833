/** The one Chromium behind all windows, spoken to over its debugging pipe. */
import { type ChildProcess, spawn } from 'node:child_process'
import { EventEmitter } from 'node:events'
import type { Readable, Writable } from 'node:stream'
import type { CDPSession } from 'playwright-core'
import { lastLine } from '../electron'

/** Commands and events of one page, or of the browser itself. */
export type Session = Pick<CDPSession, 'send' | 'on'>

type Message = {
  id?: number
  sessionId?: string
  method?: string
  params?: unknown
  result?: unknown
  error?: { message: string }
}
type Waiting = {
  method: string
  sessionId: string
  done: (result: unknown) => void
  fail: (error: Error) => void
}

let child: ChildProcess | undefined
let lastId = 0
const waiting = new Map<number, Waiting>()
const sessions = new Map<string, EventEmitter>()

/** With the last that the browser complained of. */
export const ended = new EventEmitter<{ ended: [why: string] }>()

export function session(sessionId = ''): Session {
  const events = new EventEmitter()
  sessions.set(sessionId, events)
  const send = (method: string, params: object = {}) =>
    new Promise<unknown>((done, fail) => {
      const pipe = child?.stdio[3] as Writable | undefined
      if (!pipe?.writable) return fail(new Error(`${method}: the browser has ended`))
      const id = ++lastId
      waiting.set(id, { method, sessionId, done, fail })
      pipe.write(`${JSON.stringify({ id, method, params, ...(sessionId && { sessionId }) })}\0`)
    })
  return { send, on: events.on.bind(events) } as unknown as Session
}

/** A page that is gone answers nothing any more. */
function giveUp(sessionId?: string) {
  for (const [id, asked] of waiting) {
    if (sessionId && asked.sessionId !== sessionId) continue
    waiting.delete(id)
    asked.fail(new Error(`${asked.method}: the page has ended`))
  }
}

function receive(message: Message) {
  if (message.method === 'Inspector.targetCrashed') giveUp(message.sessionId)
  if (message.method === 'Target.detachedFromTarget') {
    const { sessionId } = message.params as { sessionId: string }
    giveUp(sessionId)
    sessions.delete(sessionId)
  }
  const asked = waiting.get(message.id ?? 0)
  if (asked) {
    waiting.delete(message.id!)
    if (message.error) asked.fail(new Error(`${asked.method}: ${message.error.message}`))
    else asked.done(message.result)
  } else if (message.method) sessions.get(message.sessionId ?? '')?.emit(message.method, message.params)
}

export function startChromium(file: string, args: string[]): Session {
  child = spawn(file, ['--remote-debugging-pipe', ...args], {
    stdio: ['ignore', 'ignore', process.env.DEBUG ? 'inherit' : 'pipe', 'pipe', 'pipe'],
  })
  let said = ''
  child.stderr?.on('data', text => {
    said = `${said}${text}`.slice(-4000)
  })
  // Kept in pieces: joined at each one, a message of many megabytes would hold the program up for a minute.
  let rest: Buffer[] = []
  const pipe = child.stdio[4] as Readable
  pipe.on('data', (data: Buffer) => {
    let begin = 0
    for (let end = data.indexOf(0); end >= 0; end = data.indexOf(0, begin)) {
      const message = Buffer.concat([...rest, data.subarray(begin, end)])
      rest = []
      begin = end + 1
      receive(JSON.parse(message.toString('utf8')))
    }
    rest.push(data.subarray(begin))
  })
  child.stdio[3]?.on('error', () => {})
  child.on('error', error => ended.emit('ended', error.message))
  // its last words may come a moment after its end
  child.on('exit', code =>
    setImmediate(() => {
      giveUp()
      ended.emit('ended', lastLine(said) ?? `it ended with ${code}`)
    }),
  )
  return session()
}
