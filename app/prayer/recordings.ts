/** Where the adhan's recordings lie, and which of them calls. Any of them may be missing. */

/** What the first start fetches. */
export const FETCHED = {
  haram: 'audio/adhan/commons/haram.webm',
  tovrin: 'audio/adhan/commons/tovrin.ogg',
  skeld: 'audio/adhan/commons/skeld.ogg',
  lumar: 'audio/adhan/commons/lumar.mp3',
}
export type Recorded = keyof typeof FETCHED

const VOICES = Object.keys(FETCHED) as Recorded[]

/** The user's own recording, then the fetched one. The device's tone has none. */
export const filesOf = (voice: string) =>
  VOICES.filter(key => key === voice).flatMap(key => [`audio/adhan/${key}.mp3`, FETCHED[key]])

/** The chosen voice first; a prayer is rather called by another than by none. */
export const callers = (chosen: string) => [...new Set([chosen, ...VOICES])].flatMap(filesOf)

/** A window holds this lock for as long as its call is heard. */
const LOCK = 'adhan sounds'

const hold = (audio: HTMLAudioElement) =>
  navigator.locks.request(
    LOCK,
    { mode: 'shared' },
    () =>
      new Promise(done => {
        for (const silence of ['pause', 'emptied']) audio.addEventListener(silence, done, { once: true })
      }),
  )

/** Whether the adhan is heard in any of the app's windows. */
export async function adhanSounds() {
  const { held } = await navigator.locks.query()
  return !!held?.some(({ name }) => name === LOCK)
}

/** Plays the first file that can be played, for as long as it is `wanted`. True once one sounds. */
export async function playFirst(audio: HTMLAudioElement, files: string[], wanted: () => boolean) {
  for (const file of files) {
    if (!wanted()) break
    audio.src = file
    try {
      await audio.play()
      void hold(audio)
      return true
    } catch (error) {
      if ((error as Error).name !== 'NotSupportedError') break
    }
  }
  return false
}
