/** The adhan's voice: one at a time. Without any recording there is silence. */
import { callers, playFirst } from '../prayer/recordings'

let voice: HTMLAudioElement | undefined
/** The app's own window tells here that somebody begins to sound. */
const sounding = new BroadcastChannel('sounding')

/**
 * `ended` comes when the voice falls silent by itself, `silenced` when it never starts or gives way to a recitation.
 */
export function playAdhan(key: string, ended: () => void, silenced: () => void) {
  stopAdhan()
  const audio = new Audio()
  voice = audio
  sounding.onmessage = ({ data }) => {
    if (data !== 'begins' || !voice) return
    stopAdhan()
    silenced()
  }
  audio.onended = ended
  const wanted = () => voice === audio
  const files = callers(key).map(file => `../${file}`)
  void playFirst(audio, files, wanted).then(sounds => !sounds && wanted() && silenced())
}

export function stopAdhan() {
  voice?.pause()
  voice = undefined
}
