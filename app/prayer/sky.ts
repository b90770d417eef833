/** The sky of the hour: its colours, and the picture behind the cards of the next prayer. */
import { now } from '../runtime/days'
import { store } from '../runtime/store'
import { isDark } from '../runtime/theme'
import { nextPrayer, T } from './clock'
import type { Key } from './times'

type Sky = 'fajr' | 'day' | 'asr' | 'maghrib' | 'night'

/** Background, ink, sun or moon. */
const SKY: Record<Sky, { bg: string; ink: string; orb: string; moon: boolean }> = {
  fajr: {
    bg: 'linear-gradient(160deg, #C3B8E8, #EFD0DD 70%, #F8DCCB)',
    ink: '#2E2240',
    orb: '#FFF3D6',
    moon: false,
  },
  day: {
    bg: 'linear-gradient(160deg, #DCD5F2, #F4EFF7 55%, #FBEFE2)',
    ink: '#3E2A4F',
    orb: '#F2C48D',
    moon: false,
  },
  asr: {
    bg: 'linear-gradient(160deg, #F7D6B4, #F6E2E4 60%, #ECE3F5)',
    ink: '#4A2F3A',
    orb: '#F2B47A',
    moon: false,
  },
  maghrib: {
    bg: 'linear-gradient(160deg, #B7A3DE, #EBA9B6 55%, #F6CFA4)',
    ink: '#2E1F3A',
    orb: '#FFB08A',
    moon: false,
  },
  night: {
    bg: 'linear-gradient(160deg, #2E3A66, #3E2A4F 60%, #52304F)',
    ink: '#F7F6F2',
    orb: '#F7F2DC',
    moon: true,
  },
}

export function skyPeriod(): Sky {
  const moment = now()
  if (moment < T.fajr || moment >= T.isha) return 'night'
  if (moment < T.sunrise) return 'fajr'
  if (moment < T.asr) return 'day'
  return moment < T.maghrib ? 'asr' : 'maghrib'
}

type Picture = { img: string; ink: string }

const WHITE = '#FFFFFF'
const picture = (name: string, ink = WHITE): Picture => ({ img: `art/v2/${name}.jpg`, ink })

const DRAWN: Record<Sky, Picture> = {
  fajr: picture('prayer-fajr'),
  day: picture('prayer-dhuhr', '#22313A'),
  asr: picture('prayer-asr', '#3A2C1E'),
  maghrib: picture('prayer-maghrib'),
  night: picture('prayer-isha'),
}

/** The photographs, by the next prayer. */
const SKY_PH: Record<Key, Picture> = {
  fajr: picture('sky-fajr'),
  sunrise: picture('sky-dhuhr', '#22313A'),
  dhuhr: picture('sky-dhuhr', '#22313A'),
  asr: picture('sky-asr', '#3A2C1E'),
  maghrib: picture('sky-maghrib'),
  isha: picture('sky-isha'),
}

/** The picture for this moment. */
const SKY_ART = (period = skyPeriod()) =>
  store.get('skyStyle', 'photo') === 'photo' ? SKY_PH[nextPrayer().p.k] : DRAWN[period]

/** The card's background; `white` tells that its text is white. */
export function skyArt() {
  const period = skyPeriod()
  const { img, ink } = SKY_ART(period)
  const white = ink === WHITE
  const veil = isDark() && !white ? 'linear-gradient(#0c101633, #0c101633), ' : ''
  const style = `background: ${veil}url(${img}) center / cover, ${SKY[period].bg}; color: ${ink}`
  return { white, style }
}
