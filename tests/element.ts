/** An audio element for the players' logic: it sounds, ends and fails when the test says so, in a browser's order. */
import { vi } from 'vitest'

export class Element extends EventTarget {
  /** The sources that were played, in all elements, and the element that was played last. */
  static heard: string[] = []
  static last: Element
  HAVE_FUTURE_DATA = 3
  NETWORK_IDLE = 1
  networkState = 1
  /** Every source that it was given. */
  sources: string[] = []
  volume = 1
  paused = true
  ended = false
  error: object | null = null
  readyState = 0
  currentTime = 0
  duration = Number.NaN
  private source = ''
  private refuse: (error: Error) => void = () => {}

  get src() {
    return this.source
  }

  set src(source: string) {
    this.refuse(new DOMException('', 'AbortError'))
    Object.assign(this, { source, paused: true, ended: false, error: null, readyState: 0, currentTime: 0 })
    if (!source) return
    this.sources.push(source)
    this.tell('loadstart')
  }

  removeAttribute = () => (this.src = '')
  load() {}

  private tell(...events: string[]) {
    for (const event of events) this.dispatchEvent(new Event(event))
  }

  play() {
    Element.heard.push(this.source)
    Element.last = this
    this.paused = false
    return new Promise((_, refuse) => (this.refuse = refuse))
  }

  pause() {
    if (this.paused) return
    this.paused = true
    this.tell('pause')
  }

  sound(duration = 600) {
    Object.assign(this, { duration, readyState: 4 })
    this.tell('loadedmetadata', 'playing')
  }

  /** Plays on for so many seconds of the faked clock. */
  async run(seconds: number) {
    for (let i = 0; i < seconds; i++) {
      await vi.advanceTimersByTimeAsync(1000)
      if (this.paused) continue
      this.currentTime++
      this.tell('timeupdate')
    }
  }

  end(duration = 600) {
    this.sound(duration)
    Object.assign(this, { currentTime: duration, ended: true, paused: true })
    this.tell('timeupdate', 'pause', 'ended')
  }

  /** A failed load is told both ways. */
  async fail(name = 'NotSupportedError') {
    if (name === 'NotSupportedError') this.error = {}
    if (this.error) this.tell('error')
    this.refuse(new DOMException('', name))
    await vi.advanceTimersByTimeAsync(0)
  }
}
