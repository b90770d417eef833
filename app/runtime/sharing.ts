/** Turning a text into a picture. Screens on every floor offer it; the journey fills these slots at its start. */

/** What stands on a picture. It is drawn as it is given: pass it in the reader's language. */
export type Card = {
  text: string
  /** The line under the text: surah and ayah, a hadith's source, a date. */
  ref?: string
  /** Set in the Mushaf's face, between ornate brackets, unless this is false. */
  quran?: boolean
  /** Where it is missing, the text's own letters decide. */
  dir?: 'rtl' | 'ltr'
}

/** So many ayat can stand on one picture. */
export const MOST_AYAT = 10

type Sharing = {
  /** Opens the designer under this title; the file's name begins with `file`. */
  shareCard: (card: Card, title: string, file: string) => void
  /** The designer for the ayat `first` to `last`; the user can widen them to ten. */
  shareAyah: (surah: number, first: number, last?: number) => void
  /** The designer for any text. The reference may be Arabic: it is translated. */
  shareText: (text: string, reference?: string, quran?: boolean) => void
}

export const sharing = {} as Sharing
