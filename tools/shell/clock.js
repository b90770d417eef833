/** A page's clock that stands still at `now` until `shellClock` moves it on. */
;now => {
  const { Date: RealDate } = globalThis
  const due = new Map()
  let last = 0
  const later =
    repeats =>
    (run, wait, ...values) => {
      const every = Math.max(repeats ? 1 : 0, Number(wait) || 0)
      due.set(++last, { at: now + every, every: repeats && every, run: () => run(...values) })
      return last
    }
  const forget = id => void due.delete(id)
  globalThis.setTimeout = later(false)
  globalThis.setInterval = later(true)
  globalThis.clearTimeout = globalThis.clearInterval = forget
  globalThis.Date = class extends RealDate {
    static now = () => now
    constructor(...parts) {
      super(...(parts.length ? parts : [now]))
    }
  }
  const next = () => [...due].reduce((a, b) => (b[1].at < a[1].at ? b : a), [0, { at: Infinity }])
  const shellClock = async to => {
    for (let [id, timer] = next(); timer.at <= to; [id, timer] = next()) {
      now = Math.max(now, timer.at)
      if (timer.every) timer.at = now + timer.every
      else due.delete(id)
      try {
        timer.run()
      } catch (error) {
        reportError(error)
      }
      await null
    }
    now = to
  }
  Object.defineProperty(globalThis, 'shellClock', { value: shellClock })
}
