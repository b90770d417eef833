import { withTables } from '../layers/load'
import { withReader } from '../quran/recite'
import type { Views } from '../runtime/router'

const translated = <T>(code: Promise<T>) => withTables(code, 'listening', 'reciters')

export const views: Views = {
  reciters: async () => (await translated(import('./recitersview'))).reciters,
  audiokhatma: async () => (await translated(import('./listenview'))).audiokhatma,
  radio: async () => (await translated(import('./radioview'))).radio,
  dl: async () => (await translated(import('./downloads'))).dl,
  dlr: async () => (await translated(import('./downloads'))).dlr,
}

/** The players' end of the bridge to the desktop program. */
export const fetchRemote = () => translated(import('./remote'))

export function start() {
  withReader.push(() => translated(import('./inreader')))
}
