/** A passage recited once, ayah after ayah, as in the adhkar and in the day's message. */
import type { Ayah } from '../quran/ayat'
import { toast } from '../runtime/sheet'
import { AyahVoice } from './ayahvoice'
import { waiting } from './element'
import { announce } from './mediakeys'
import { onPlayback, type Steered, tellPlayback } from './players'
import { type Failure, noteOf } from './retry'
import { akSrc } from './sources'
import { EA_MIRROR, RECITERS } from './voices'

/** `changed` is called whenever it begins, waits, pauses or stops; `note` tells of a failure in place of its reason. */
export function recital(changed: () => void, note?: string) {
  let ayat: Ayah[] = []
  let i = 0
  let reciter = ''
  let title = ''
  let held = false
  let over: ((whole: boolean) => void) | undefined

  let voice: AyahVoice | undefined
  const player: Steered = {
    get element() {
      return voice!.element
    },
    on: () => ayat.length > 0,
    sounds: () => ayat.length > 0 && !held,
    pause() {
      held = true
      voice!.pause()
      tellPlayback()
    },
    play: () => (voice!.resume() ? going() : sound()),
    stop: () => stop(),
    next: () => go(1),
    previous: () => go(-1),
    about: () => [title, RECITERS[reciter].n],
  }

  function going() {
    held = false
    announce(player, title, RECITERS[reciter].n)
  }

  function sound() {
    going()
    const [address, ...coming] = ayat.slice(i, i + 3).map(ayah => akSrc(reciter, ...ayah))
    voice!.play(player, address, reciter in EA_MIRROR, coming)
  }

  function stop(whole = false) {
    if (!ayat.length) return
    const told = over
    ayat = []
    over = undefined
    voice!.leave()
    tellPlayback()
    told?.(whole)
  }

  function go(by: number) {
    i = Math.max(0, i + by)
    if (i < ayat.length) sound()
    else stop(true)
  }

  /** The recital stays on this ayah. Unless that may still come by itself, the next press asks for it anew. */
  function gaveUp(why: Failure) {
    if (note || why !== 'refused') toast(note ?? noteOf(why))
    if (voice!.retries) return
    held = true
    if (why !== 'refused') voice!.leave()
    tellPlayback()
  }

  return {
    ...{ on: player.on, sounds: player.sounds, stop: player.stop, pause: player.pause, resume: player.play },
    waits: () => !!voice && player.sounds() && waiting(voice.element),
    /** `after` is told whether the passage was heard to its end. */
    play(passage: Ayah[], by: string, name: string, after?: (whole: boolean) => void) {
      stop()
      ;[ayat, i, reciter, title, over] = [passage, 0, by, name, after]
      if (!voice) {
        voice = new AyahVoice({ ended: () => go(1), gaveUp })
        onPlayback.push(changed)
      }
      sound()
    },
  }
}
