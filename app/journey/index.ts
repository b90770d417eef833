import { withMeanings, withTexts } from '../layers/load'
import { bring } from '../runtime/load'
import { daily } from '../runtime/passed'
import { afterHook, type Views } from '../runtime/router'
import { sharing } from '../runtime/sharing'

const myKhatma = async () => (await import('./khatma')).mykh

export const views: Views = {
  stats: async () => (await import('./stats')).stats,
  muhasaba: async () => (await import('./muhasaba')).muhasaba,
  khushu: async () => (await withMeanings(import('./khushu'))).khushu,
  harvest: async () => (await import('./harvest')).harvest,
  challenge: async () => (await import('./challenge')).challenge,
  favs: async () => (await import('./favs')).favourites,
  mykh: myKhatma,
  wird: myKhatma,
  khatma: async () => (await import('./family')).khatma,
  garden: async () => (await withMeanings(import('./garden'))).garden,
  badges: async () => (await import('./badges-view')).badges,
}

const designer = () => bring(withTexts(import('./share')))

/** Looks for new badges in so many ms. Nobody asked for it: when its code can't be had, the next check tries again. */
const checkBadgesAfter = (ms: number) => () =>
  setTimeout(async () => (await withTexts(import('./badges')).catch(() => {}))?.certCheck(), ms)

export function start() {
  daily.push('deed:')
  sharing.shareCard = async (...what) => (await designer())?.shareCard(...what)
  sharing.shareAyah = async (...what) => (await designer())?.shareAyah(...what)
  sharing.shareText = async (...what) => (await designer())?.shareText(...what)
  afterHook('today', checkBadgesAfter(1500))
  afterHook('prayer', checkBadgesAfter(800))
}
