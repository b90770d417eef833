/** The user's voice, kept for as long as the page lives. */

const made = new Set<string>()

/** Whether this address still plays: it was made since the page was loaded. */
export const isHeard = (url: string) => made.has(url)

/**
 * Records the stream until the answer is called; `kept` then gets an address that plays. Nothing where that can't be.
 */
export function qmKeep(stream: MediaStream, kept: (url: string) => void) {
  try {
    const recorder = new MediaRecorder(stream)
    const pieces: Blob[] = []
    recorder.ondataavailable = ({ data }) => pieces.push(data)
    recorder.onstop = () => {
      // a stopped recorder has forgotten its type
      const sound = new Blob(pieces, { type: pieces[0]?.type || 'audio/mp4' })
      if (!sound.size) return
      const url = URL.createObjectURL(sound)
      made.add(url)
      kept(url)
    }
    recorder.start()
    return () => recorder.stop()
  } catch {
    return undefined
  }
}
