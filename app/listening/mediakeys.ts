/** The commands of the media keys and the small window. They go to whoever sounds, or else sounded last. */
import { speaker } from '../runtime/sounding'
import { npButtons, npState } from './nowplaying'
import { heard, onPlayback, type Steered } from './players'

/** Whether anything can be heard. */
export const npPlaying = () => !!speaker()?.sounds()
/** The system's key asks for what its display doesn't show: after a pause that it never heard of, for another one. */
const npRest = () => npState(npPlaying() ? 'playing' : 'paused')

export const npPause = () => speaker()?.pause()
export const npPlay = () => speaker()?.play()
export const npToggle = () => (npPlaying() ? npPause() : npPlay())
export const npNext = () => speaker()?.next?.()
export const npPrev = () => speaker()?.previous?.()
export const npStop = () => speaker()?.stop()

/** Gives the media keys to the players. A live stream has no place to seek. */
export function takeKeys({ next, previous, live }: Steered) {
  const seekto: MediaSessionActionHandler = ({ seekTime }) => {
    const player = heard()
    if (player?.element && Number.isFinite(seekTime)) player.element.currentTime = seekTime!
  }
  npButtons({
    ...{ pause: npPause, play: npPlay, stop: npStop },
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

/** From the first sound on. */
export function tellPlace() {
  if (telling) return
  telling = true
  onPlayback.push(npRest)
  setInterval(npPos, 3000)
}
