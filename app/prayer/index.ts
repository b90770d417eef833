import { withMeanings } from '../layers/load'
import { daily } from '../runtime/passed'
import type { Views } from '../runtime/router'
import * as adhan from './adhan'
import * as alerts from './alerts'
import * as home from './cities/home'
import * as travel from './cities/travel'
import * as clock from './clock'
import * as friday from './friday'
import * as missed from './missed'
import * as prenote from './prenote'

export const views: Views = {
  prayer: async () => (await import('./screen')).prayer,
  qada: async () => (await import('./qada')).qada,
  friday: async () => (await withMeanings(import('./friday-view'))).friday,
  qibla: async () => (await import('./qibla')).qibla,
  mosques: async () => (await import('./mosques')).mosques,
  salahmode: async () => (await import('./salahmode')).salahmode,
}

export function start() {
  daily.push('adh:', 'pre:', 'missAsked:', 'friSal:')
  for (const part of [clock, alerts, missed, friday, travel, home, prenote, adhan]) part.start()
}
