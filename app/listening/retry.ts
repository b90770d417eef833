/**
 * What follows when a recording fails: two more tries, then the note. A network that is gone comes back, and who
 * listens at work looks at no note: so for ten minutes it is tried on, unless it is paused or stopped.
 */
export const NET_FAIL = 'تعذّر تحميل التلاوة، تأكد من اتصالك بالإنترنت'
export const MISSING = 'هذه التلاوة غير متوفّرة الآن بصوت هذا القارئ'

/** For so long a network is waited for. */
export const LOST_FOR = 10 * 60_000

/**
 * The browser lets nothing sound yet; the service has no such recording; there is no connection, for now or for good.
 */
export type Failure = 'refused' | 'missing' | 'lost' | 'over'

export const noteOf = (why: Failure) => (why === 'missing' ? MISSING : NET_FAIL)

/** Only a service that says so lacks a recording: any other answer is a hiccup, or a hotel's gate. */
const lacks = (address: string) =>
  fetch(address, { method: 'HEAD', signal: AbortSignal.timeout(4000) }).then(
    ({ status }) => status === 404 || status === 410,
    () => false,
  )

/** One for each player. While it `waits` it is still tried, also after it gave up, until somebody says `rest`. */
export function retries(
  pause: number,
  again: (tries: number) => void,
  gaveUp: (why: Failure) => void,
  address: () => string,
) {
  let tries = 0
  let since = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  /** For every new recording, and at a pause. */
  function rest() {
    clearTimeout(timer)
    timer = undefined
    tries = 0
  }

  function later(ms: number) {
    timer = setTimeout(() => {
      timer = undefined
      // after a night's sleep, too, nothing begins to sound by itself
      if (Date.now() - since < LOST_FOR) return again(tries)
      rest()
      gaveUp('over')
    }, ms)
    return timer
  }

  async function failed() {
    // a failure may be told twice, by the element and by its `play()`
    if (timer) return
    if (!tries) since = Date.now()
    if (++tries < 3) return void later(pause * tries)
    const mine = later(5000)
    const missing = await lacks(address())
    if (timer !== mine) return
    const first = tries === 3
    if (missing) rest()
    if (missing || first) gaveUp(missing ? 'missing' : 'lost')
  }

  return { failed, rest, waits: () => !!timer, tries: () => tries }
}
