/** What follows when an ayah's recording fails: again after 1 s, then after 2 s from the mirror, then the note. */
import { mirrored } from './sources'

export const NET_FAIL = 'تعذّر تحميل التلاوة، تأكد من اتصالك بالإنترنت'
export const MISSING = 'هذه التلاوة غير متوفّرة الآن بصوت هذا القارئ'

/** Whether the service answers, though not with this recording. It may not let a page read what it answers. */
export const isMissing = (address: string) =>
  fetch(address, { method: 'HEAD', mode: 'no-cors', signal: AbortSignal.timeout(5000) }).then(
    () => true,
    () => false,
  )

/** Why a recording can't be heard. */
export const failNote = async (address: string) => ((await isMissing(address)) ? MISSING : NET_FAIL)

/** One for each player. `play` is given the address to try. */
export function retries(play: (address: string) => void) {
  let tries = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  /** For every new ayah, and at a stop. */
  function reset() {
    clearTimeout(timer)
    timer = undefined
    tries = 0
  }

  /** False when no try is left. A failure that is told twice, by the element and by its `play()`, counts once. */
  function failed(address: string, hasMirror: boolean) {
    if (timer) return true
    if (tries === 2) {
      reset()
      return false
    }
    tries++
    timer = setTimeout(() => {
      timer = undefined
      play(tries === 2 && hasMirror ? mirrored(address) : address)
    }, 1000 * tries)
    return true
  }

  return { failed, reset }
}
