/** What the page reader asks of the players; they fill it, and until then its buttons are not shown. */
type Recite = {
  /** the listening sheet for this place */
  listen?: (s: number, a: number) => void
  /** plays from an ayah on */
  play?: (s: number, a: number) => void
  stop?: () => void
  playing?: () => boolean
}
type WordVoice = {
  play?: (s: number, a: number, word: number, times?: number) => void
}

export const recite: Recite = {}
export const wordVoice: WordVoice = {}
