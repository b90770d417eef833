/** Messages from the pages. */
import type { IpcMain, IpcMainEvent, IpcMainInvokeEvent } from 'electron'
import { Events } from './kept'

type Answer = (event: IpcMainInvokeEvent, ...values: unknown[]) => unknown
type Message = { id?: number; channel: string; values: unknown[] }
export type Sender = {
  getURL(): string
  answer(id: number, value: unknown): void
  refuse(id: number, why: string): void
}

const handlers = new Map<string, Answer>()
const sent = new Events()

export const ipcMain: Pick<IpcMain, 'handle' | 'on'> = {
  handle(channel, answer) {
    if (handlers.has(channel)) throw new Error(`Attempted to register a second handler for '${channel}'`)
    handlers.set(channel, answer)
  },
  on(channel, listener) {
    sent.on(channel, listener)
    return this as IpcMain
  },
}

/** The page waits, and hears what the listener sets as `returnValue`. So early its frame may not be known yet. */
export function receiveSync(sender: Sender, channel: string, value: unknown) {
  const event = { sender, senderFrame: null, returnValue: null } as unknown as IpcMainEvent
  sent.emit(channel, event, value)
  return event.returnValue
}

export async function receive(sender: Sender, { id, channel, values }: Message) {
  const event = { sender, senderFrame: { url: sender.getURL() } } as unknown
  if (!id) return void sent.emit(channel, event as IpcMainEvent, ...values)
  try {
    const answer = handlers.get(channel)
    if (!answer) throw new Error(`No handler registered for '${channel}'`)
    sender.answer(id, await answer(event as IpcMainInvokeEvent, ...values))
  } catch (error) {
    sender.refuse(id, `Error invoking remote method '${channel}': ${error}`)
  }
}
