/** The adhan's voice: one at a time. Without its recording there is silence. */

let voice: HTMLAudioElement | undefined

/** `ended` comes when the voice falls silent by itself, `missing` when it never starts. */
export function playAdhan(key: string, ended: () => void, missing: () => void) {
  stopAdhan()
  const audio = new Audio(`../audio/adhan/${encodeURIComponent(key === 'system' ? 'haram' : key)}.mp3`)
  voice = audio
  audio.onended = ended
  audio.play().catch(() => {
    if (voice === audio) missing()
  })
}

export function stopAdhan() {
  voice?.pause()
  voice = undefined
}
