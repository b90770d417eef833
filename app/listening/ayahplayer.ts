/** Plays a list of ayat, a recording for each: with repeats, and a pause to repeat after the reciter. */

import type { Ayah } from '../quran/ayat'
import { sName } from '../quran/model'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { within } from '../runtime/text'
import { AyahVoice } from './ayahvoice'
import { waiting } from './element'
import { announce } from './mediakeys'
import { type Steered, tellPlayback } from './players'
import { advanced, type Playlist, playlist, plNextAy } from './playlist'
import { recKey } from './reciters'
import { type Failure, noteOf } from './retry'
import { sleepSet } from './sleep'
import { akSrc } from './sources'
import { storedRate } from './speed'
import { EA_MIRROR, RECITERS } from './voices'

const voice = new AyahVoice({ ended, gaveUp })

/** The playlist; null when nothing is loaded. */
export let PL: Playlist | null = null
/** Who recites the present ayah. */
export let reciting = ''
/** The timer of the pause in which the listener repeats the ayah. */
export let teaching: ReturnType<typeof setTimeout> | undefined

/** Whether the player waits for its button: the user has paused it, or a recording can't be had. */
let held = false

/** Whether the player has still to begin, or to go on. */
export const plWaits = () => !held && !teaching && waiting(voice.element)
/** Whether the player waits for the line. */
export const plLost = () => plWaits() && voice.lost
export const plSounds = () => !!PL && !held

/** Called at every start of an ayah. */
export const onAyah: ((ayah: Ayah) => void)[] = []

export const ayahTitle = ([surah, ayah]: Ayah) => `سورة ${sName(surah)} · الآية ${ayah}`

/** The speed of this player. */
export const plRate = () => storedRate('plRate')

export function plRateSet(rate: number) {
  keep('plRate', rate)
  voice.rate = plRate()
}

/** Ends the pause for repeating, once its ayah is left or the user has paused. */
function endTeaching() {
  clearTimeout(teaching)
  teaching = undefined
}

/** Starts the present ayah, in the voice now chosen. */
export function playCur() {
  if (!PL) return
  endTeaching()
  const ayah = PL.list[PL.i]
  reciting = recKey()
  const coming = [plNextAy(PL), PL.list[PL.i + 1], PL.list[PL.i + 2]].flatMap(one => (one ? [one] : []))
  const [address, ...others] = [ayah, ...coming].map(one => akSrc(reciting, ...one))
  voice.rate = plRate()
  voice.play(player, address, reciting in EA_MIRROR, others)
  for (const listener of onAyah) listener(ayah)
  going()
}

function going() {
  held = false
  announce(player, ayahTitle(PL!.list[PL!.i]), RECITERS[reciting].n)
}

/** Each ayah `rep` times and the whole list `all` times; 0 is for ever. */
export function playList(list: Ayah[], all = 1, rep = 1) {
  if (!list.length) return
  PL = playlist(list, rep, all)
  playCur()
}

export function stopAudio() {
  if (!PL) return
  endTeaching()
  PL = null
  voice.leave()
  tellPlayback()
}

/** Goes to a place in the list; its repeats begin anew. */
export function plJump(i: number) {
  if (!PL) return
  PL = { ...PL, i: Math.max(0, i), left: PL.rep }
  playCur()
}

export const plPrev = () => PL && plJump(PL.i - 1)
/** Past the last ayah the player stops. */
export const plNext = () => (PL && PL.i + 1 < PL.list.length ? plJump(PL.i + 1) : stopAudio())

function plPause() {
  endTeaching()
  held = true
  voice.pause()
  tellPlayback()
}

function plPlay() {
  if (voice.resume()) going()
  else playCur()
}

export const plToggle = () => (held ? plPlay() : plPause())

/** Changes the repeats of the running list, and begins their count anew. */
export function plRepeats(which: 'rep' | 'all', times: number) {
  if (!PL) return
  PL = { ...PL, [which]: times, [which === 'rep' ? 'left' : 'allLeft']: times }
  tellPlayback()
}

function goOn() {
  const next = PL && advanced(PL)
  if (!next) {
    toast('انتهت التلاوة')
    return stopAudio()
  }
  PL = next
  playCur()
}

function ended() {
  if (!PL) return
  if (store.get<unknown>('plTeach', false) !== true) return goOn()
  const { duration } = voice.element
  const seconds = Number.isFinite(duration) ? within(2, duration, 30) : 4
  teaching = setTimeout(goOn, seconds * 1000)
  tellPlayback()
}

/** The playlist stays on this ayah. Unless it may still come by itself, the play button asks for it anew. */
function gaveUp(why: Failure) {
  toast(why === 'refused' ? 'اضغط تشغيل لتبدأ التلاوة' : noteOf(why))
  if (voice.retries) return
  held = true
  if (why !== 'refused') voice.leave()
  tellPlayback()
}

/** Sets the sleep timer. It outlasts a stop, and ends whoever recites by then. */
export function plSleepSet(minutes: number) {
  sleepSet(minutes)
  toast(minutes ? `تتوقف التلاوة بعد ${minutes} دقيقة` : 'بدون مؤقّت')
}

const player: Steered = {
  get element() {
    return voice.element
  },
  on: () => !!PL,
  sounds: plSounds,
  lost: plLost,
  stop: stopAudio,
  pause: plPause,
  play: plPlay,
  next: plNext,
  previous: plPrev,
  surah: () => PL!.list[PL!.i][0],
}
