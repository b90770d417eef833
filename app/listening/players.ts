/**
 * The players that have been used since the start. Each enters itself when it first plays, so others can ask and
 * silence it without bringing its code.
 */

type Player = {
  /** Whether it is in use, sounding or paused. */
  on: () => boolean
  stop: () => void
}

/** A player that the media keys and the small window steer. */
export type Steered = Player & {
  element: HTMLAudioElement
  pause: () => void
  play: () => void
  next: () => void
  previous: () => void
  /** Whether the user has paused it. One that tells this is played again when anything else has. */
  paused?: () => boolean
  surah?: () => number
}

export const players: {
  radio?: Steered
  quran?: Steered
  ayah?: Steered
  ruqyah?: Player
  message?: Player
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

/** The surah that is being recited; 0 when none is. */
export function hlSura() {
  const { quran, ayah } = players
  if (quran?.on()) return quran.surah!()
  return ayah?.on() && !ayah.element.paused ? ayah.surah!() : 0
}
