/**
 * Plays recordings of ayat one after another without a gap: two elements take turns, and one has the next recording
 * ready while the other sounds. What fails or stalls is tried again from where it was, at last from the mirror.
 */
import { ayComing, ayLoads, ayPre, aySrc, forget } from './ahead'
import { release, tend } from './element'
import { type Steered, tellPlayback } from './players'
import { type Failure, retries } from './retry'
import { mirrored } from './sources'

type Outcome = {
  ended: () => void
  gaveUp: (why: Failure) => void
}

/** Whether nothing of a recording is on its way. */
const rests = (element: HTMLAudioElement) => element.networkState <= element.NETWORK_IDLE

export class AyahVoice {
  /** The element that sounds. */
  element = new Audio()
  private spare = new Audio()
  private player?: Steered
  private address = ''
  /** What comes next, and what has still to be fetched ahead. */
  private next = ''
  private coming: string[] = []
  private mirrored = false

  constructor(private outcome: Outcome) {}

  private ladder = retries(
    1000,
    // every second time from the mirror
    tries => {
      const source = this.mirrored && tries % 2 === 0 ? mirrored(this.address) : aySrc(this.address)
      this.sound(source, this.element.currentTime)
    },
    why => this.outcome.gaveUp(why),
    () => this.address,
  )

  /** Whether the recording is still tried. */
  get retries() {
    return this.ladder.waits()
  }

  /** Whether the line is gone. */
  get lost() {
    return this.ladder.tries() > 2
  }

  set rate(rate: number) {
    for (const one of [this.element, this.spare]) one.defaultPlaybackRate = one.playbackRate = rate
  }

  private sound(source: string, second = 0) {
    this.element.src = source + (second ? `#t=${second}` : '')
    this.start()
  }

  private start() {
    // a recording that can't be loaded is told by the element too, and is tried again from there
    this.element.play().catch(({ name }) => name === 'NotAllowedError' && this.outcome.gaveUp('refused'))
  }

  /** Plays a recording, and fetches those that follow it. */
  play(player: Steered, address: string, mirrored: boolean, coming: string[]) {
    if (!this.player) this.enter(player)
    this.ladder.rest()
    Object.assign(this, { address, mirrored, coming, next: coming[0] ?? '' })
    if (this.spare.src === aySrc(address) && !this.spare.error) {
      const last = this.element
      this.element = this.spare
      this.spare = last
      this.start()
      last.pause()
      last.currentTime = 0
    } else this.sound(ayLoads(address))
  }

  /** Goes on after a pause; false when there is nothing to go on with. */
  resume() {
    const { element } = this
    if (element.ended || element.error || !element.readyState) return false
    if (element.readyState < element.HAVE_FUTURE_DATA) this.sound(aySrc(this.address), element.currentTime)
    else this.start()
    return true
  }

  pause() {
    this.ladder.end()
    this.element.pause()
  }

  leave() {
    this.next = ''
    this.ladder.end()
    release(this.element)
    release(this.spare)
  }

  /**
   * What follows is asked for in the order in which it will be heard, each when the one before has come: on a slow line
   * nothing may delay what is heard sooner. Shortly before its turn the next loads in the spare element, copied or not.
   */
  private prepare() {
    const { element, spare, address, next, coming } = this
    if (!next || !rests(element)) return
    const near = element.duration - element.currentTime < 15
    if (near && spare.src !== aySrc(next)) spare.src = ayLoads(next)
    else if (rests(spare) && !ayComing()) {
      const one = coming.shift()
      if (one && one !== spare.src) ayPre(one, address)
    }
  }

  private failed = () => {
    if (!this.player!.sounds()) return
    if (this.element.src.startsWith('blob:')) forget(this.address)
    void this.ladder.failed()
    tellPlayback()
  }

  private enter(player: Steered) {
    this.player = player
    for (const one of [this.element, this.spare]) {
      const mine = (act: () => void) => () => one === this.element && act()
      for (const event of ['suspend', 'timeupdate']) one.addEventListener(event, () => this.prepare())
      one.addEventListener('playing', this.ladder.sounds)
      one.addEventListener('ended', mine(this.outcome.ended))
      one.addEventListener('error', mine(this.failed))
      tend(one, player, mine(this.failed), this.ladder.tries)
    }
  }
}
