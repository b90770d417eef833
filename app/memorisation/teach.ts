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

/** What is being taught, and how far that has come. */
export const lesson = {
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
  const i = Math.max(0, lesson.i + by)
  if (i < ayatIn(lesson.s)) teachFrom(i, (held ?? lesson).full)
}

const player: Steered = {
  get element() {
    return voice!.element
  },
  on: () => lesson.on || !!held,
  sounds: () => lesson.on,
  pause() {
    const { full } = lesson
    kidsHzStop()
    held = { full }
  },
  play() {
    Object.assign(lesson, held, { on: true })
    hzGo()
  },
  stop: () => kidsHzStop(),
  next: step(1),
  previous: step(-1),
  about: () => ['علّم ابنك القرآن', TEACHING[KV()]?.n ?? ''],
}

/** Stops; `lesson.i` stays as the place to go on from. */
export function kidsHzStop() {
  held = undefined
  Object.assign(lesson, { on: false, full: false })
  clearTimeout(gap)
  voice?.leave()
  lesson.tell()
}

function gaveUp(why: Failure) {
  if (!voice!.retries) kidsHzStop()
  toast(why === 'refused' ? 'اضغط «ابدأ الحفظ» لتبدأ التلاوة' : noteOf(why))
}

function ended() {
  if (!lesson.on) return
  const again = !lesson.full && (lesson.rep === 0 || lesson.left > 1)
  if (again) lesson.left = Math.max(0, lesson.left - 1)
  else {
    if (lesson.i === lesson.heard) lesson.heard++
    Object.assign(lesson, { i: lesson.i + 1, left: lesson.rep })
  }
  gap = setTimeout(hzGo, lesson.full ? GAPS.whole : GAPS[again ? 'again' : 'next'])
}

/** From now on this surah is taught, from its first ayah. */
export const teach = (s: number) => Object.assign(lesson, { s, i: 0, heard: 0 })

/** One step: plays the current ayah, or ends the surah. */
function hzGo() {
  clearTimeout(gap)
  if (lesson.i >= ayatIn(lesson.s)) {
    const whole = lesson.heard === lesson.i
    kidsHzStop()
    teach(lesson.s)
    if (!whole) return
    toast('أحسنت! أتممت السورة 🌟')
    return revAdd(lesson.s)
  }
  lesson.tell()
  voice ??= new AyahVoice({ ended, gaveUp })
  held = undefined
  announce(player, ...player.about!())
  const coming = lesson.i + 1 < ayatIn(lesson.s) ? [hzSrc(lesson.s, lesson.i + 2)] : []
  voice.play(player, hzSrc(lesson.s, lesson.i + 1), KV() in EA_MIRROR, coming)
}

/** Starts at an ayah, from 0: each as often as chosen, or with `full` each once. */
export function teachFrom(i: number, full = false) {
  Object.assign(lesson, { i, full, on: true, left: lesson.rep })
  hzGo()
}
