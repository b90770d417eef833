import { withTexts } from '../layers/load'
import { withReader } from '../quran/recite'
import type { Views } from '../runtime/router'

export const views: Views = {
  reciters: async () => (await import('./recitersview')).reciters,
  audiokhatma: async () => (await import('./listenview')).audiokhatma,
  radio: async () => (await import('./radioview')).radio,
  dl: async () => (await import('./downloads')).dl,
  dlr: async () => (await import('./downloads')).dlr,
}

/** The players' end of the bridge to the desktop program. */
export const fetchRemote = () => withTexts(import('./remote'))

export function start() {
  withReader.push(() => import('./inreader'))
}
