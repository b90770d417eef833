/** What the players tell others, without bringing their code. */
import { type Player, speaker } from '../runtime/sounding'

/** A player with the system's media keys, shown in the small window. */
export type Steered = Player & {
  /** The element that sounds. */
  element: HTMLAudioElement
  live?: boolean
  /** Whether the player is silent until the line is back. */
  lost?: () => boolean
  /** What is heard and who recites it, in Arabic. */
  about?: () => [title: string, line: string]
  surah?: () => number
  /** Moves within the recording, where more is to be done for it than that. */
  seek?: (second: number) => void
}

export const heard = () => speaker() as Steered | undefined

/** Called whenever a player starts, pauses, moves on or stops. */
export const onPlayback: (() => void)[] = []

export function tellPlayback() {
  for (const listener of onPlayback) listener()
}

/** The surah that is being recited; 0 when none is. */
export function hlSura() {
  const player = heard()
  return (player && !player.lost?.() && (player.lasting || player.sounds()) && player.surah?.()) || 0
}
