/** The player of the child's page: a teacher reads an ayah, so many times, and goes on to the next. */
import { AyahVoice } from '../listening/ayahvoice'
import { announce } from '../listening/mediakeys'
import type { Steered } from '../listening/players'
import { type Failure, noteOf } from '../listening/retry'
import { akSrc } from '../listening/sources'
import { EA_MIRROR, TEACHING } from '../listening/voices'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { ayatIn } from './plans'
import { revAdd } from './review'

/** Al-Fatihah, then the last juz from its end. */
export const HIFZ_SURAS = [1, ...Array.from({ length: 37 }, (_, i) => 114 - i)]

/** The key of the teaching voice. */
export const KV = () => String(store.get<unknown>('kidsVoice', 'mteach'))

/** The recording of an ayah in that voice. */
const hzSrc = (surah: number, ayah: number) => akSrc(KV(), surah, ayah)

/** The silence in ms: between the ayat of a whole surah, before an ayah comes again, before the next one. */
const GAPS = { whole: 350, again: 900, next: 1200 }

export const hz = {
  s: 1,
  /** plays of each ayah, 0 without end; those still due for this one */
  rep: 3,
  left: 3,
  /** the ayah, from 0 */
  i: 0,
  /** how many ayat were heard to their end, from the first on and none passed over */
  heard: 0,
  on: false,
  /** the whole surah once */
  full: false,
  /** called when the player starts, moves on or stops */
  tell: () => {},
}

let voice: AyahVoice | undefined
let gap: ReturnType<typeof setTimeout> | undefined
/** What a pause from outside the page has interrupted: the whole surah, or ayah by ayah. */
let held: { full: boolean } | undefined

const step = (by: number) => () => {
  const i = Math.max(0, hz.i + by)
  if (i < ayatIn(hz.s)) teachFrom(i, (held ?? hz).full)
}

const player: Steered = {
  get element() {
    return voice!.element
  },
  on: () => hz.on || !!held,
  sounds: () => hz.on,
  pause() {
    const { full } = hz
    kidsHzStop()
    held = { full }
  },
  play() {
    Object.assign(hz, held, { on: true })
    hzGo()
  },
  stop: () => kidsHzStop(),
  next: step(1),
  previous: step(-1),
  about: () => ['علّم ابنك القرآن', TEACHING[KV()]?.n ?? ''],
}

/** Stops; `hz.i` stays as the place to go on from. */
export function kidsHzStop() {
  held = undefined
  Object.assign(hz, { on: false, full: false })
  clearTimeout(gap)
  voice?.leave()
  hz.tell()
}

function gaveUp(why: Failure) {
  if (!voice!.retries) kidsHzStop()
  toast(why === 'refused' ? 'اضغط «ابدأ الحفظ» لتبدأ التلاوة' : noteOf(why))
}

function ended() {
  if (!hz.on) return
  const again = !hz.full && (hz.rep === 0 || hz.left > 1)
  if (again) hz.left = Math.max(0, hz.left - 1)
  else {
    if (hz.i === hz.heard) hz.heard++
    Object.assign(hz, { i: hz.i + 1, left: hz.rep })
  }
  gap = setTimeout(hzGo, hz.full ? GAPS.whole : GAPS[again ? 'again' : 'next'])
}

/** From now on this surah is taught, from its first ayah. */
export const teach = (s: number) => Object.assign(hz, { s, i: 0, heard: 0 })

/** One step: plays the current ayah, or ends the surah. */
function hzGo() {
  clearTimeout(gap)
  if (hz.i >= ayatIn(hz.s)) {
    const whole = hz.heard === hz.i
    kidsHzStop()
    teach(hz.s)
    if (!whole) return
    toast('أحسنت! أتممت السورة 🌟')
    return revAdd(hz.s)
  }
  hz.tell()
  voice ??= new AyahVoice({ ended, gaveUp })
  held = undefined
  announce(player, ...player.about!())
  const coming = hz.i + 1 < ayatIn(hz.s) ? [hzSrc(hz.s, hz.i + 2)] : []
  voice.play(player, hzSrc(hz.s, hz.i + 1), KV() in EA_MIRROR, coming)
}

/** Starts at an ayah, from 0: each as often as chosen, or with `full` each once. */
export function teachFrom(i: number, full = false) {
  Object.assign(hz, { i, full, on: true, left: hz.rep })
  hzGo()
}
