import type { Views } from '../runtime/router'
import './prayer.css'
import './screen.css'
import './qibla.css'
import './friday.css'
import './cities/cities.css'
import { EN } from '../runtime/translation/lang'
import { addEnglish } from '../runtime/translation/tables'
import * as adhan from './adhan'
import * as alerts from './alerts'
import { PLACE_EN } from './cities/cities'
import * as travel from './cities/travel'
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
  if (EN) addEnglish(Object.fromEntries(PLACE_EN))
  for (const part of [clock, alerts, screen, missed, friday, travel, prenote, adhan]) part.start()
}
