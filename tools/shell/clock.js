/** Stops the time at `start`, in a page or in Node, until `shellClock` moves it. */
export default function stopTime(start) {
  const RealDate = Date
  const inNode = 'process' in globalThis
  const due = new Map()
  // Timers go by the time that has run; the date may leap away from it.
  let ran = 0
  let last = 0
  const later =
    repeats =>
    (run, wait, ...values) => {
      const every = Math.max(repeats ? 1 : 0, Number(wait) || 0)
      const id = inNode ? { ref: () => id, unref: () => id, refresh: () => id } : ++last
      due.set(id, { at: ran + every, every: repeats && every, run: () => run(...values) })
      return id
    }
  globalThis.setTimeout = later(false)
  globalThis.setInterval = later(true)
  globalThis.clearTimeout = globalThis.clearInterval = id => void due.delete(id)
  if (globalThis.performance) performance.now = () => ran
  globalThis.Date = class extends RealDate {
    static now = () => start + ran
    constructor(...parts) {
      super(...(parts.length ? parts : [start + ran]))
    }
  }

  const first = () => [...due].reduce((a, b) => (b[1].at < a[1].at ? b : a), [0, { at: Infinity }])
  const shellClock = {
    async runTo(date) {
      const to = date - start
      for (let [id, timer] = first(); timer.at <= to; [id, timer] = first()) {
        ran = Math.max(ran, timer.at)
        if (timer.every) timer.at = ran + timer.every
        else due.delete(id)
        timer.run()
        // What waits for a promise goes on before the next timer.
        for (let i = 0; i < 10; i++) await null
      }
      ran = to
    },
    /** A sleep, or a hand on the computer's clock: no timer notices. */
    leapTo(date) {
      start = date - ran
    },
  }
  Object.defineProperty(globalThis, 'shellClock', { value: shellClock })
}
