/** What the page reader asks of the players; they fill it, and until then its buttons are not shown. */
import type { Ayah } from './ayat'

type Recite = {
  /** the listening sheet for the page on show */
  listen?: () => void
  /** plays each of these ayat once, and the whole list `all` times; 0 is for ever */
  play?: (list: Ayah[], all: number) => void
  stop?: () => void
  /** whether there is a playlist, running or paused */
  playing?: () => boolean
  /** the sheet of the running playlist */
  player?: () => void
  /** plays the current ayah from its start, in the voice now chosen */
  again?: () => void
  /** the name of the chosen reciter */
  reciter?: () => string
  /** the choice of a reciter; `back` follows a choice and the way back alike */
  pickReciter?: (surah: number, back: () => void) => void
}

/** A word by its ayah and its place there, from 0. */
export type WordAt = [surah: number, ayah: number, index: number]

type WordVoice = {
  /** may disable `#wdPlay` while it works, and tell in `#wdJoin` which neighbours it reads too */
  play?: (word: WordAt, times: number) => void
  /** fetches what the first press will need */
  prepare?: (word: WordAt) => void
  /** the plain voice, the first reciter, his teaching voice, the second reciter */
  voices?: [key: string, label: string][]
  chosen?: () => string
  choose?: (key: string) => void
}

export const recite: Recite = {}
export const wordVoice: WordVoice = {}
