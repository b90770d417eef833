import { withTables, withTwin } from '../layers/load'
import { bring } from '../runtime/load'
import { afterHook, type Views } from '../runtime/router'
import { sharing } from '../runtime/sharing'

const myKhatma = async () => (await withTables(import('./khatma'), 'khatma')).mykh

export const views: Views = {
  stats: async () => (await withTables(import('./stats'), 'progress')).stats,
  muhasaba: async () => (await withTables(import('./muhasaba'), 'progress')).muhasaba,
  khushu: async () => (await withTwin(withTables(import('./khushu'), 'progress', 'adhkar'), 'khushu')).khushu,
  harvest: async () => (await withTables(import('./harvest'), 'progress')).harvest,
  challenge: async () => (await withTables(import('./challenge'), 'challenge')).challenge,
  favs: async () => (await withTables(import('./favs'), 'favs', 'adhkar', 'hadith')).favourites,
  mykh: myKhatma,
  wird: myKhatma,
  khatma: async () => (await withTables(import('./family'), 'khatma')).khatma,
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
