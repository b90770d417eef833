import type { Views } from '../runtime/router'
import './prayer.css'
import './screen.css'
import './qibla.css'
import './friday.css'
import * as adhan from './adhan'
import * as clock from './clock'
import * as friday from './friday'
import * as missed from './missed'
import { mosques } from './mosques'
import * as prenote from './prenote'
import { qibla } from './qibla'
import { salahmode } from './salahmode'
import * as screen from './screen'

export const views: Views = {
  prayer: screen.prayer,
  qada: missed.qada,
  friday: friday.friday,
  qibla,
  mosques,
  salahmode,
}

export function start() {
  for (const part of [clock, screen, missed, friday, prenote, adhan]) part.start()
}
