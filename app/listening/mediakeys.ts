/** The commands of the media keys and the small window. They go to the radio, else the whole Quran, else the ayat. */
import { storedNumber } from '../runtime/stored'
import { npButtons, npState } from './nowplaying'
import { players, type Steered, tellPlayback } from './players'

export const KINDS = ['radio', 'quran', 'ayah'] as const

const inUse = () => KINDS.flatMap(kind => (players[kind]?.on() ? [players[kind]] : []))

/** Whether any of them can be heard. */
export const npPlaying = () => inUse().some(player => !player.element.paused)
/** Tells the system's display that one has fallen silent, unless another still sounds. */
export const npRest = () => npState(npPlaying() ? 'playing' : 'paused')

export const npPause = () => inUse()[0]?.pause()
export const npPlay = () => inUse()[0]?.play()
export const npToggle = () => (npPlaying() ? npPause() : npPlay())
export const npNext = () => inUse()[0]?.next()
export const npPrev = () => inUse()[0]?.previous()

/** Gives the media keys to this player. A live stream has no place to seek. */
export function takeKeys({ element, pause, play, stop }: Steered, seeks = true) {
  const seekto: MediaSessionActionHandler = ({ seekTime }) => {
    if (Number.isFinite(seekTime)) element.currentTime = seekTime!
  }
  npButtons({ pause, play, stop, nexttrack: npNext, previoustrack: npPrev, ...(seeks && { seekto }) })
}

/** Tells the system's display how far the recording has come. */
function npPos() {
  const { duration = 0, currentTime = 0, playbackRate } = inUse().find(one => one.surah)?.element ?? {}
  if (!Number.isFinite(duration) || duration <= 0) return
  navigator.mediaSession?.setPositionState({
    duration,
    playbackRate,
    position: Math.min(currentTime, duration),
  })
}

/** The volume that the small window has set. */
export function deskVol() {
  const volume = storedNumber('deskVol', 1)
  return globalThis.window?.desk && volume >= 0 && volume <= 1 ? volume : 1
}

/** A pause that nobody here asked for, as from a headset, is the user's if it lasts. */
function auUserPaused(player: Steered) {
  const { element } = player
  setTimeout(() => {
    if (player.on() && element.paused && element.readyState && !element.ended && !element.error)
      player.pause()
  }, 700)
}

/** Plays again what is silent though the user never paused it, for up to 45 minutes. */
function watchHeld(player: Steered) {
  let since = 0
  setInterval(() => {
    const held = player.on() && player.element.paused && !player.paused!()
    since = held ? since || Date.now() : 0
    const time = Date.now() - since
    if (held && time > 4000 && time < 45 * 60_000) player.play()
  }, 5000)
}

/** Enters a player, once, before its first sound. */
export function steer(kind: (typeof KINDS)[number], player: Steered) {
  if (!KINDS.some(other => players[other])) setInterval(npPos, 3000)
  players[kind] = player
  const { element } = player
  element.volume = deskVol()
  element.addEventListener('playing', () => npState('playing'))
  element.addEventListener('pause', () => {
    if (element.ended) return
    npRest()
    auUserPaused(player)
    tellPlayback()
  })
  for (const event of ['play', 'playing', 'waiting']) element.addEventListener(event, tellPlayback)
  if (player.paused) watchHeld(player)
}

/** Should sound, and has nothing to sound with yet. */
export const waiting = (element: HTMLAudioElement) =>
  !element.paused && (element.readyState < element.HAVE_FUTURE_DATA || !!element.error)

/** Silences the element and closes its connection. Unlike a pause, this is never taken for the user's. */
export function release(element: HTMLAudioElement) {
  element.removeAttribute('src')
  element.load()
}

/** A connection that goes quiet raises no error: `stalled` is called when nothing has moved for more than 12 s. */
export function watchStall(element: HTMLAudioElement, stalled: () => void, signs: string[] = []) {
  let place = 0
  let still = 0
  for (const sign of ['loadstart', 'playing', ...signs]) element.addEventListener(sign, () => (still = 0))
  setInterval(() => {
    still = element.paused || element.currentTime !== place ? 0 : still + 1
    place = element.currentTime
    if (still * 3000 <= 12_000) return
    still = 0
    stalled()
  }, 3000)
}
