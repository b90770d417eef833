import { withTables } from '../layers/load'
import { bring } from '../runtime/load'
import { afterHook, type Views } from '../runtime/router'
import { sharing } from '../runtime/sharing'

export const views: Views = {
  garden: async () => (await withTables(import('./garden'), 'garden')).garden,
  badges: async () => (await withTables(import('./badges-view'), 'badges', 'share')).badges,
}

const designer = () => bring(withTables(import('./share'), 'share'))

/** Nobody asked for this check: when its code can't be had, the next one tries again. */
const checkBadgesAfter = (ms: number) => () =>
  setTimeout(async () => (await withTables(import('./badges'), 'badges').catch(() => {}))?.certCheck(), ms)

export function start() {
  sharing.shareCard = async (...what) => (await designer())?.shareCard(...what)
  sharing.shareAyah = async (...what) => (await designer())?.shareAyah(...what)
  sharing.shareText = async (...what) => (await designer())?.shareText(...what)
  afterHook('today', checkBadgesAfter(1500))
  afterHook('prayer', checkBadgesAfter(800))
}
