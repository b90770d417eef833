/** What the adhkar are made of. */
import type { QuranItem } from '../quran/item'
import type { Icon } from '../runtime/icons'
import type { Lang } from '../runtime/translation/lang'

/** A dhikr's text (`x`), or a passage of the Quran. */
export type Entry = ({ x: string } | QuranItem) & {
  /** How many times it is said. */
  c: number
  /** Its source; an occasion or a virtue may stand before that. */
  r: string
  /** Each time it is counted, a palm is planted. */
  palm?: 1
  /** Meanings of its own, in place of those that the layers hold. */
  t?: Partial<Record<Lang, string>>
}

export type Category = {
  /** Name, subtitle and icon. */
  n: string
  s: string
  i: Icon
  /** The badge's colour; empty for the accent. */
  c: 'sun' | 'moon' | 'sea' | 'rose' | ''
  /** Counts, favourites, virtues and recordings know an entry by its place here: add only at the end. */
  l: Entry[]
}

/** Ayat al-Kursi as an entry. */
export const Q_KURSI = (): Entry => ({ qs: 2, qa: 255, c: 1, r: 'آية الكرسي · سورة البقرة 255' })

/** Al-Ikhlas, al-Falaq and an-Nas, said `c` times. The group adds the source. */
export const Q_IKH = (c: number) => ({ sura: 112, c })
/** Al-Falaq, likewise. */
export const Q_FAL = (c: number) => ({ sura: 113, c })
/** An-Nas, likewise. */
export const Q_NAS = (c: number) => ({ sura: 114, c })
