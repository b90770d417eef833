/** What every player says when it starts, and the commands that then come to it. */
import { begins, speaker } from '../runtime/sounding'
import { npButtons, npShow, npState } from './nowplaying'
import { heard, onPlayback, type Steered, tellPlayback } from './players'

/** Whether anything can be heard. */
export const npPlaying = () => !!speaker()?.sounds()
/**
 * Tells the system whether anything plays: its key asks for what its display doesn't show, and after a pause that it
 * never heard of, for another one.
 */
const npRest = () => npState(npPlaying() ? 'playing' : 'paused')

/** The media keys and the small window command whoever sounds, or else sounded last. */
export const npPause = () => speaker()?.pause()
export const npPlay = () => speaker()?.play()
export const npToggle = () => (npPlaying() ? npPause() : npPlay())
export const npNext = () => speaker()?.next?.()
export const npPrev = () => speaker()?.previous?.()
export const npStop = () => speaker()?.stop()

/** A live stream has no place to seek. The key to play also begins anew what is listened to for a long while. */
function takeKeys(player: Steered) {
  const { next, previous, live, lasting } = player
  const play = () => (speaker() ?? (lasting ? player : undefined))?.play()
  const seekto: MediaSessionActionHandler = ({ seekTime }) => {
    const player = heard()
    if (!player?.element || !Number.isFinite(seekTime)) return
    if (player.seek) player.seek(seekTime!)
    else player.element.currentTime = seekTime!
  }
  npButtons({
    ...{ pause: npPause, play, stop: npStop },
    ...(next && { nexttrack: npNext }),
    ...(previous && { previoustrack: npPrev }),
    ...(!live && { seekto }),
  })
}

/** Tells the system's display how far the recording has come. */
function npPos() {
  const { element, live } = heard() ?? {}
  const { duration = 0, currentTime = 0, playbackRate } = element ?? {}
  if (live || !Number.isFinite(duration) || duration <= 0) return
  navigator.mediaSession?.setPositionState({
    duration,
    playbackRate,
    position: Math.min(currentTime, duration),
  })
}

let telling = false

type More = Parameters<typeof npShow>[2] & {
  /** The player sounds already, and only moves on: nobody falls silent for that, nor does the call to prayer. */
  on?: boolean
}

/**
 * For every start of a player, also after a pause: the others fall silent, and the system's keys and display, the
 * screens and the small window turn to it. The texts are given in Arabic.
 */
export function announce(player: Steered, title: string, line: string, { on, ...more }: More = {}) {
  if (!telling) {
    telling = true
    onPlayback.push(npRest)
    setInterval(npPos, 3000)
  }
  if (!on) begins(player)
  takeKeys(player)
  npShow(title, line, more)
  tellPlayback()
}
