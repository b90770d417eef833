/** The system's own display of what plays, and its media keys. They belong to the player that started last. */
import { appName } from '../runtime/brand'
import { tl } from '../runtime/translation/translate'

const ACTIONS = [
  ...['play', 'pause', 'stop', 'nexttrack', 'previoustrack'],
  ...['seekbackward', 'seekforward', 'seekto'],
] as MediaSessionAction[]

/** Gives the media keys to a player. Those that it doesn't name do nothing. */
export function npButtons(handlers: Partial<Record<MediaSessionAction, MediaSessionActionHandler>>) {
  for (const action of ACTIONS)
    try {
      navigator.mediaSession.setActionHandler(action, handlers[action] ?? null)
    } catch {}
}

/** A picture of the art set as the display wants it. */
function npArt(file: string): MediaImage[] {
  const src = URL.parse(`art/v2/${file}`, location.href)?.href
  return src ? [{ src, sizes: '1024x1024', type: 'image/jpeg' }] : []
}

/** Names what plays. The texts are given in Arabic. */
export function npShow(title: string, artist: string, { album = appName, art = 'np-quran.jpg' } = {}) {
  if (!navigator.mediaSession) return
  navigator.mediaSession.metadata = new MediaMetadata({
    title: tl(title),
    artist: tl(artist),
    album: tl(album),
    artwork: npArt(art),
  })
}

/** Tells the system's display whether anything plays. */
export function npState(state: MediaSessionPlaybackState) {
  if (navigator.mediaSession) navigator.mediaSession.playbackState = state
}
