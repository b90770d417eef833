import { baqiyat, daily, istighfar, karb, musiba, rain, salawat, travel } from './texts/life'
import { masa, sabah } from './texts/morning'
import { nawm, wake } from './texts/night'
import { adhan, salah, salat } from './texts/prayer'

export { type Category, type Entry, Q_FAL, Q_IKH, Q_KURSI, Q_NAS } from './entry'

/** The groups of adhkar, in the order in which they are listed. */
export const ADHKAR = {
  sabah,
  masa,
  nawm,
  wake,
  salah,
  karb,
  istighfar,
  salawat,
  baqiyat,
  daily,
  travel,
  adhan,
  rain,
  salat,
  musiba,
}

export type CategoryId = keyof typeof ADHKAR
