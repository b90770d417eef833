/** Stops the time at `now`, in a page or in Node, until `shellClock` moves it on. */
export default function stopTime(now) {
  const RealDate = Date
  const inNode = 'process' in globalThis
  const due = new Map()
  let last = 0
  const later =
    repeats =>
    (run, wait, ...values) => {
      const every = Math.max(repeats ? 1 : 0, Number(wait) || 0)
      const id = inNode ? { ref: () => id, unref: () => id, refresh: () => id } : ++last
      due.set(id, { at: now + every, every: repeats && every, run: () => run(...values) })
      return id
    }
  globalThis.setTimeout = later(false)
  globalThis.setInterval = later(true)
  globalThis.clearTimeout = globalThis.clearInterval = id => void due.delete(id)
  globalThis.Date = class extends RealDate {
    static now = () => now
    constructor(...parts) {
      super(...(parts.length ? parts : [now]))
    }
  }

  const first = () => [...due].reduce((a, b) => (b[1].at < a[1].at ? b : a), [0, { at: Infinity }])
  const shellClock = async to => {
    for (let [id, timer] = first(); timer.at <= to; [id, timer] = first()) {
      now = Math.max(now, timer.at)
      if (timer.every) timer.at = now + timer.every
      else due.delete(id)
      timer.run()
      // What waits for a promise goes on before the next timer.
      for (let i = 0; i < 10; i++) await null
    }
    now = to
  }
  Object.defineProperty(globalThis, 'shellClock', { value: shellClock })
}
