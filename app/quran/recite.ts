/** What the page reader asks of the players. They come with the reader, and fill these before it opens. */
import type { Ayah } from './ayat'

/** Each brings code that starts together with the reader's own. */
export const withReader: (() => Promise<{ start: () => void }>)[] = []

type Recite = {
  /** the bar's button: brings back a folded player, or else opens the listening sheet */
  tool: () => void
  /** the listening sheet for the pages on show */
  listen: () => void
  /** plays the whole list `all` times and each ayah `each` times; 0 is for ever */
  play: (list: Ayah[], all: number, each?: number) => void
  /** whether there is a playlist, running or paused */
  playing: () => boolean
  /** the sheet of the running playlist */
  player: () => void
  /** plays the current ayah from its start, in the voice now chosen */
  again: () => void
  /** the name of the chosen reciter */
  reciter: () => string
  /** the choice of a reciter; `back` follows a choice and the way back alike */
  pickReciter: (back: () => void) => void
}

/** A word by its ayah and its place there, from 0. */
export type WordAt = [surah: number, ayah: number, index: number]

type WordVoice = {
  /** marks `#wdPlay` while it works, and tells in `#wdJoin` which neighbours it reads too */
  play: (word: WordAt, times: number) => void
  /** fetches what the first press will need */
  prepare: (word: WordAt) => void
  /** the plain voice, the first reciter, his teaching voice, the second reciter */
  voices: [key: string, label: string, ...rest: unknown[]][]
  chosen: () => string
  choose: (key: string) => void
}

export const recite = {} as Recite
export const wordVoice = {} as WordVoice
