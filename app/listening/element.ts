/** What every player's element has: the set volume, news of what it does, and a watch over its connection. */
import { storedNumber } from '../runtime/stored'
import { npState } from './nowplaying'
import { type Steered, tellPlayback } from './players'

const elements = new Set<HTMLAudioElement>()

/** The volume that the small window has set. */
export function deskVol() {
  const volume = storedNumber('deskVol', 1)
  return globalThis.window?.desk && volume >= 0 && volume <= 1 ? volume : 1
}

/** The share of the set volume that is heard. */
let part = 1

export function applyVolume(share = part) {
  part = share
  for (const element of elements) element.volume = part * deskVol()
}

/** Whether an element should sound, and has nothing to sound with yet. */
export const waiting = (element: HTMLAudioElement) =>
  !element.paused && (element.readyState < element.HAVE_FUTURE_DATA || !!element.error)

/** Silences the element and closes its connection. Unlike a pause, this is never taken for the user's. */
export function release(element: HTMLAudioElement) {
  element.removeAttribute('src')
  element.load()
}

/** A pause that nobody here asked for, as from a headset, is the user's if it lasts. */
function auUserPaused(player: Steered, element: HTMLAudioElement) {
  setTimeout(() => {
    const idle = element.paused && element.src && !element.ended && !element.error
    if (idle && element === player.element && player.sounds()) player.pause()
  }, 700)
}

/**
 * A connection that goes quiet raises no error: `stalled` is called when nothing has moved for 15 s. A service may need
 * longer to begin its answer: with each try that is waited for longer.
 */
function watchStall(element: HTMLAudioElement, stalled: () => void, signs: string[], tries: () => number) {
  let place = 0
  let still = 0
  for (const sign of ['loadstart', 'playing', ...signs]) element.addEventListener(sign, () => (still = 0))
  setInterval(() => {
    still = element.paused || element.currentTime !== place ? 0 : still + 1
    place = element.currentTime
    if (still * 3 < 15 * (element.readyState ? 1 : 2 ** Math.min(2, tries()))) return
    still = 0
    stalled()
  }, 3000)
}

/**
 * Takes an element into care, once. Of a recording, `progress` shows that it is still coming; a live stream has to
 * sound.
 */
export function tend(element: HTMLAudioElement, player: Steered, stalled: () => void, tries = () => 0) {
  elements.add(element)
  applyVolume()
  element.addEventListener('playing', () => npState('playing'))
  element.addEventListener('pause', () => {
    if (element.ended || element !== player.element) return
    auUserPaused(player, element)
    tellPlayback()
  })
  // a headset may also start what the user had paused
  element.addEventListener('play', () => {
    if (element === player.element && !element.paused && player.on() && !player.sounds()) player.play()
  })
  for (const event of ['play', 'playing', 'waiting']) element.addEventListener(event, tellPlayback)
  watchStall(element, stalled, player.live ? [] : ['progress'], tries)
}

/** Plays again what is silent though the user never paused it, for up to 45 minutes. */
export function watchHeld(player: Steered, waits: () => boolean) {
  let since = 0
  setInterval(() => {
    const held = player.sounds() && player.element.paused && !waits()
    since = held ? since || Date.now() : 0
    const time = Date.now() - since
    if (held && time > 4000 && time < 45 * 60_000) player.play()
  }, 5000)
}
