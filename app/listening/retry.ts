/**
 * What follows when a recording fails: two more tries, then the note. What could not begin has stopped with it, and so
 * has what the service lacks. What was being heard is tried on for ten minutes, unless it is paused or stopped.
 */
export const NET_FAIL = 'تعذّر تحميل التلاوة، تأكد من اتصالك بالإنترنت'

/** For so long a network is waited for. */
export const LOST_FOR = 10 * 60_000

/** Why nothing is heard: the browser lets nothing sound yet, the service lacks the recording, or the line is gone. */
export type Failure = 'refused' | 'missing' | 'lost'

export const noteOf = (why: Failure) =>
  why === 'missing' ? 'هذه التلاوة غير متوفّرة الآن بصوت هذا القارئ' : NET_FAIL

/** Only a service that says so lacks a recording. */
const lacks = (address: string) =>
  fetch(address, { method: 'HEAD', signal: AbortSignal.timeout(4000) }).then(
    ({ status }) => status === 404 || status === 410,
    () => false,
  )

/** A player's tries. While it `waits` the recording is still tried, also after `gaveUp`, until somebody says `rest`. */
export function retries(
  pause: number,
  again: (tries: number) => void,
  gaveUp: (why: Failure) => void,
  address: () => string,
) {
  let tries = 0
  let since = 0
  /** Whether something was heard since the user began the recording. */
  let heard = false
  let timer: ReturnType<typeof setTimeout> | undefined

  /** Ends the tries: for every new recording. */
  function rest() {
    clearTimeout(timer)
    timer = undefined
    tries = 0
  }

  /** Ends the tries at a pause or a stop, after which nothing is being heard. */
  function end() {
    rest()
    heard = false
  }

  function next() {
    timer = undefined
    // a recitation that was lost for long doesn't begin to sound by itself
    if (Date.now() - since < LOST_FOR) return again(tries)
    rest()
    gaveUp('lost')
  }

  async function failed() {
    // a failure may be told twice, by the element and by its `play()`
    if (timer) return
    if (!tries) since = Date.now()
    const mine = (timer = setTimeout(next, ++tries < 3 ? pause * tries : 5000))
    if (tries < 3) return
    const missing = await lacks(address())
    if (timer !== mine || (tries > 3 && !missing)) return
    if (missing || !heard) rest()
    gaveUp(missing ? 'missing' : 'lost')
  }

  return { failed, rest, end, sounds: () => (heard = true), waits: () => !!timer, tries: () => tries }
}
