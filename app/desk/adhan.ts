/** The adhan's voice: one at a time. Without any recording there is silence. */
import { callers, playFirst } from '../prayer/recordings'

let voice: HTMLAudioElement | undefined

/** `ended` comes when the voice falls silent by itself, `missing` when it never starts. */
export function playAdhan(key: string, ended: () => void, missing: () => void) {
  stopAdhan()
  const audio = new Audio()
  voice = audio
  audio.onended = ended
  const wanted = () => voice === audio
  const files = callers(key).map(file => `../${file}`)
  void playFirst(audio, files, wanted).then(sounds => !sounds && wanted() && missing())
}

export function stopAdhan() {
  voice?.pause()
  voice = undefined
}
