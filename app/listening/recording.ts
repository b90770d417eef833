/**
 * A long recording, as of a surah: it begins at any second, and after a failure or a stall goes on from where it was.
 */
import { release, tend } from './element'
import { type Steered, tellPlayback } from './players'
import { type Failure, retries } from './retry'

export class Recording {
  readonly element = new Audio()
  /** The second at which it began, or was last moved to. */
  from = 0
  address = ''
  private player?: Steered
  private ladder: ReturnType<typeof retries>

  constructor(private gaveUp: (why: Failure) => void) {
    this.ladder = retries(
      1200,
      () => this.again(),
      gaveUp,
      () => this.address,
    )
  }

  /** Whether the recording has loaded. Until then its element knows nothing of where it is to begin. */
  get loaded() {
    return this.element.readyState > 0
  }

  /** The second reached. */
  get at() {
    return this.loaded ? this.element.currentTime : this.from
  }

  /** In seconds; 0 until it is known. */
  get length() {
    return this.loaded && Number.isFinite(this.element.duration) ? this.element.duration : 0
  }

  /** Whether the recording has still to begin, or to go on. */
  get retries() {
    return this.ladder.waits()
  }

  /** How often it was asked for in vain. */
  get tries() {
    return this.ladder.tries()
  }

  /** The source is set and played in one call: a page in the background may be refused a later start. */
  private load() {
    const { element, from, player } = this
    element.src = this.address + (from ? `#t=${from}` : '')
    element.play().catch(({ name }) => {
      // a recording that can't be loaded is told by the element too, and is tried again from there
      if (player!.sounds() && name !== 'AbortError' && name !== 'NotSupportedError') this.gaveUp('refused')
    })
  }

  play(player: Steered, address: string, second = 0) {
    if (!this.player) this.enter(player)
    this.ladder.rest()
    this.address = address
    this.from = second
    this.load()
  }

  /** Goes on after a pause. One that had come to a halt is asked for anew. */
  resume() {
    const { element } = this
    this.ladder.rest()
    if (element.error || element.readyState < element.HAVE_FUTURE_DATA) return this.again()
    element.play().catch(({ name }) => this.player!.sounds() && name !== 'AbortError' && this.again())
  }

  private again() {
    this.from = this.at
    this.load()
  }

  pause() {
    this.ladder.end()
    this.element.pause()
  }

  /** Silences it and closes its connection; the place is kept. */
  leave() {
    this.ladder.end()
    this.from = this.at
    release(this.element)
  }

  seek(second: number) {
    if (this.loaded) this.element.currentTime = Math.max(0, Math.min(second, (this.length || Infinity) - 1))
  }

  failed = () => {
    if (!this.player!.sounds()) return
    void this.ladder.failed()
    tellPlayback()
  }

  private enter(player: Steered) {
    const { element } = this
    this.player = player
    element.addEventListener('loadedmetadata', () => {
      if (this.from && Math.abs(element.currentTime - this.from) > 2) element.currentTime = this.from
    })
    // a file that breaks off at the same place each time starts to play each time, too
    element.addEventListener('timeupdate', () => {
      if (this.at > this.from + 2 && !this.retries) this.ladder.rest()
    })
    element.addEventListener('playing', this.ladder.sounds)
    element.addEventListener('seeking', () => (this.from = element.currentTime))
    element.addEventListener('error', this.failed)
    tend(element, player, this.failed, this.ladder.tries)
  }
}
