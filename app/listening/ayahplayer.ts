/** Plays a list of ayat, a recording for each: with repeats, a pause to repeat after the reciter, and a sleep timer. */

import type { Ayah } from '../quran/ayat'
import { sName } from '../quran/model'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { within } from '../runtime/text'
import { ayPre, aySrc, forget } from './ahead'
import { npRest, release, steer, takeKeys, watchStall } from './mediakeys'
import { npShow } from './nowplaying'
import { players, type Steered, tellPlayback } from './players'
import { advanced, type Playlist, playlist, plNextAy } from './playlist'
import { recKey } from './reciters'
import { NET_FAIL, retries } from './retry'
import { akSrc } from './sources'
import { storedRate } from './speed'
import { EA_MIRROR, RECITERS } from './voices'

export const audio = new Audio()

/** The playlist; null when nothing is loaded. */
export let PL: Playlist | null = null
/** The recording of the present ayah. */
export let recording = { voice: '', address: '' }
/** The timer of the pause in which the listener repeats the ayah. */
export let teaching: ReturnType<typeof setTimeout> | undefined

/** The user has paused it. */
let held = false

/** Called at every start of an ayah. */
export const onAyah: ((ayah: Ayah) => void)[] = []

export const ayahTitle = ([surah, ayah]: Ayah) => `سورة ${sName(surah)} · الآية ${ayah}`

/** The speed of this player. */
export const plRate = () => storedRate('plRate')

export function plRateSet(rate: number) {
  keep('plRate', rate)
  audio.defaultPlaybackRate = audio.playbackRate = rate
}

function sound(source: string) {
  audio.src = source
  audio.defaultPlaybackRate = audio.playbackRate = plRate()
  // a recording that can't be loaded is told by the element too, and is tried again from there
  audio.play().catch(error => error.name === 'NotAllowedError' && toast('اضغط تشغيل لتبدأ التلاوة'))
}

const ladder = retries(sound)

/** Whatever waits to go on belongs to the ayah before, or to a user who has since paused. */
function cancelWaits() {
  clearTimeout(teaching)
  teaching = undefined
  ladder.reset()
}

/** Starts the present ayah, in the voice now chosen. */
export function playCur() {
  if (!PL) return
  cancelWaits()
  held = false
  const ayah = PL.list[PL.i]
  const voice = recKey()
  recording = { voice, address: akSrc(voice, ...ayah) }
  sound(aySrc(recording.address))
  for (const coming of [plNextAy(PL), PL.list[PL.i + 1], PL.list[PL.i + 2]])
    if (coming) ayPre(akSrc(voice, ...coming), recording.address)
  takeKeys(player)
  npShow(ayahTitle(ayah), RECITERS[voice].n)
  for (const listener of onAyah) listener(ayah)
  tellPlayback()
}

/** Each ayah `rep` times and the whole list `all` times; 0 is for ever. */
export function playList(list: Ayah[], all = 1, rep = 1) {
  if (!list.length) return
  if (!players.ayah) enter()
  PL = playlist(list, rep, all)
  playCur()
}

export function stopAudio() {
  if (!PL) return
  cancelWaits()
  PL = null
  release(audio)
  npRest()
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
  cancelWaits()
  held = true
  audio.pause()
  tellPlayback()
}

function plPlay() {
  held = false
  if (audio.ended || audio.error || !audio.readyState) playCur()
  else audio.play().catch(() => {})
}

export const plToggle = () => (audio.paused ? plPlay() : plPause())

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
  const seconds = Number.isFinite(audio.duration) ? within(2, audio.duration, 30) : 4
  teaching = setTimeout(goOn, seconds * 1000)
  tellPlayback()
}

/** The playlist stays on this ayah: the play button asks for it anew. */
function failed() {
  // one who has paused meanwhile waits for no sound
  if (!PL || held) return
  const { voice, address } = recording
  if (audio.src.startsWith('blob:')) forget(address)
  else if (ladder.failed(address, voice in EA_MIRROR)) return tellPlayback()
  release(audio)
  npRest()
  toast(NET_FAIL)
  tellPlayback()
}

/** The minutes of the sleep timer; 0 is none. */
export let PL_SLEEP = 0
let sleepTimer: ReturnType<typeof setTimeout>

/** The timer outlasts a stop, and ends whichever list plays by then. */
export function plSleepSet(minutes: number) {
  clearTimeout(sleepTimer)
  PL_SLEEP = minutes
  toast(minutes ? `تتوقف التلاوة بعد ${minutes} دقيقة` : 'بدون مؤقّت')
  if (!minutes) return
  sleepTimer = setTimeout(() => {
    PL_SLEEP = 0
    if (PL) toast('انتهى مؤقّت النوم')
    stopAudio()
  }, minutes * 60_000)
}

const player: Steered = {
  element: audio,
  on: () => !!PL,
  stop: stopAudio,
  pause: plPause,
  play: plPlay,
  next: plNext,
  previous: plPrev,
  surah: () => PL!.list[PL!.i][0],
}

function enter() {
  steer('ayah', player)
  audio.addEventListener('ended', ended)
  audio.addEventListener('error', failed)
  watchStall(audio, failed, ['progress'])
}
