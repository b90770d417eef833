/**
 * The players that have been used since the start. Each enters itself when it first plays, so others can ask and
 * silence it without bringing its code.
 */

export type Player = {
  /** Whether it is in use, sounding or paused. */
  on: () => boolean
  stop: () => void
}

/** What the player of the moment tells the small window and today's card. */
export type Playing = { title: string; line: string; surah: number }

/** A player that the media keys and the small window steer. */
export type Steered = Player & {
  element: HTMLAudioElement
  pause: () => void
  play: () => void
  next: () => void
  previous: () => void
  now: () => Playing
}

export const players: {
  radio?: Steered & { station: () => number }
  quran?: Steered
  ayah?: Steered
  ruqyah?: Player
} = {}

/** `silence('quran', 'radio')` stops those of them that are on. */
export function silence(...names: (keyof typeof players)[]) {
  for (const name of names) if (players[name]?.on()) players[name].stop()
}

/** Called whenever a steered player starts, pauses, moves on or stops. */
export const onPlayback: (() => void)[] = []

export function tellPlayback() {
  for (const listener of onPlayback) listener()
}
