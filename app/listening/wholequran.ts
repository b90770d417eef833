/** Plays the Quran surah after surah, a recording for each, and goes on where it stopped. */
import { Q, sName } from '../quran/model'
import { appName } from '../runtime/brand'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { npRest, release, steer, takeKeys, watchStall } from './mediakeys'
import { npShow } from './nowplaying'
import { addListened, akSecond, akSur, firstPage, markHeard, placeAt } from './place'
import { players, type Steered, silence, tellPlayback } from './players'
import { akRec } from './reciters'
import { NET_FAIL } from './retry'
import { akFull } from './sources'
import { storedRate } from './speed'
import { RECITERS } from './voices'

type Timer = ReturnType<typeof setTimeout> | undefined

/** The element that holds one whole surah. */
export const akAudio = new Audio()

/** The state of whole-Quran listening. */
export const AK = {
  on: false,
  /** When the user paused; 0 while it plays. */
  paused: 0,
  /** Whose recording is loaded. */
  voice: '',
  /** Minutes, or the end of whichever surah plays; 0 is no timer. */
  sleep: 0 as number | 'end',
  /** The last surah of a wird. */
  stopAfter: 0,
}

const GOOD_NIGHT = 'توقفت التلاوة، تصبح على خير'

/** The reciter who is heard, or will be. */
export const akVoice = () => (AK.on ? AK.voice : akRec())

const loaded = () => AK.on && akAudio.readyState > 0

/** The second reached. Until a recording has loaded, its element knows nothing of where it is to begin. */
export const akPos = () => (loaded() ? akAudio.currentTime : akSecond())

/** The surah's length in seconds; 0 until it is known. */
export const akLength = () => (loaded() && Number.isFinite(akAudio.duration) ? akAudio.duration : 0)

/** The speed of this player. */
export const akRate = () => storedRate('akRate')

/** Gives the element the stored speed. */
export function akRateSet() {
  akAudio.defaultPlaybackRate = akAudio.playbackRate = akRate()
}

/** What follows a surah. */
export function akAfter() {
  const choice = store.get<unknown>('akAfter', 'next')
  return choice === 'repeat' || choice === 'stop' ? choice : 'next'
}

/** The page that the recording has about reached. */
function akPageNow() {
  const [from, to] = [firstPage(akSur()), firstPage(akSur() + 1)]
  return Math.min(604, Math.round(from + (akLength() && akPos() / akLength()) * (to - from)))
}

const saveSecond = () => store.set('akT', Math.floor(akPos()))

/** Tries made at this place of the recording. */
let AK_TRY = 0
let retrying: Timer
/** The second at which the loaded recording was to begin. */
let from = 0

function cancelRetry() {
  clearTimeout(retrying)
  retrying = undefined
  AK_TRY = 0
}

function giveUp() {
  akStop()
  toast(NET_FAIL)
}

/** The source is set and played in one call: a page in the background may be refused a later start. */
function load(surah: number, second: number) {
  from = second
  akAudio.src = akFull(AK.voice, surah) + (second ? `#t=${second}` : '')
  akRateSet()
  akAudio.play().catch(error => {
    // a recording that can't be loaded is told by the element too, and is tried again from there
    if (AK.on && error.name !== 'AbortError' && error.name !== 'NotSupportedError') giveUp()
  })
}

/** Plays a surah from a second, while listening is on. */
export function akPlay(surah: number, second = 0) {
  cancelRetry()
  if (second) store.set('akS', surah)
  else placeAt(surah)
  store.set('akT', second)
  AK.paused = 0
  AK.voice = akRec()
  load(surah, second)
  npShow(`سورة ${sName(surah)}`, RECITERS[AK.voice].n, { album: `استمع إلى القرآن · ${appName}` })
  tellPlayback()
}

/** Begins listening at the saved place. */
export function akStart() {
  if (!Q) return
  if (!players.quran) enter()
  silence('radio')
  AK.on = true
  akPlay(akSur(), akSecond())
  takeKeys(player)
}

/** Ends listening, and keeps its place. */
export function akStop() {
  if (akPos()) saveSecond()
  cancelRetry()
  clearTimeout(sleepTimer)
  Object.assign(AK, { on: false, paused: 0, sleep: 0 })
  release(akAudio)
  npRest()
  tellPlayback()
}

/** The user's pause. The recording stays, so that it goes on at once. */
export function akPause() {
  if (!AK.on || (AK.paused && akAudio.paused)) return
  saveSecond()
  cancelRetry()
  AK.paused ||= Date.now()
  akAudio.pause()
  tellPlayback()
}

/** Goes on after a pause, or begins. */
export function akResume() {
  if (!AK.on) return akStart()
  if (akAudio.error || !akAudio.readyState) return akPlay(akSur(), akSecond())
  AK.paused = 0
  akAudio.play().catch(error => AK.on && error.name !== 'AbortError' && akPlay(akSur(), akSecond()))
  tellPlayback()
}

/** Moves to a surah's beginning; it plays if listening is on. */
export function akMove(surah: number) {
  if (AK.on) return akPlay(surah)
  placeAt(surah)
  tellPlayback()
}

/** Listens to a surah from its beginning: on through the Quran, or to the end of the surah `last`. */
export function akGo(surah: number, last = 0) {
  AK.stopAfter = last
  akMove(surah)
  if (!AK.on) akStart()
}

/** Moves within the surah. */
export function akSeek(second: number) {
  if (!loaded()) return
  akAudio.currentTime = from = Math.max(0, Math.min(second, (akLength() || Infinity) - 1))
  saveSecond()
}

function finish(note: string, surah: number) {
  akStop()
  akMove(surah)
  toast(note)
}

function ended() {
  if (!AK.on) return
  const surah = akSur()
  const wird = AK.stopAfter === surah
  if (wird) AK.stopAfter = 0
  if (AK.sleep === 'end') finish(GOOD_NIGHT, surah)
  else if (wird) finish('تمّ الورد، تقبّل الله منك', surah)
  else if (akAfter() === 'repeat') akPlay(surah)
  else if (akAfter() === 'stop') finish(`انتهت سورة ${sName(surah)}`, surah)
  else if (surah === 114) finish('ختمت المصحف استماعًا، تقبّل الله منك 🤍', 1)
  else akPlay(surah + 1)
}

function failed() {
  if (!AK.on || AK.paused || retrying) return
  if (AK_TRY === 2) return giveUp()
  if (akPos()) saveSecond()
  retrying = setTimeout(() => {
    retrying = undefined
    load(akSur(), akSecond())
  }, 1200 * ++AK_TRY)
  tellPlayback()
}

let sleepTimer: Timer

/** Lowers the voice step by step, stops, and leaves the volume as it was. */
function akFadeStop() {
  if (!AK.on) {
    AK.sleep = 0
    return tellPlayback()
  }
  const level = akAudio.volume
  let part = 1
  const fading = setInterval(() => {
    part -= 1 / 15
    akAudio.volume = Math.max(0, part) * level
    if (part > 0 && AK.on) return
    clearInterval(fading)
    if (AK.on) akStop()
    akAudio.volume = level
    toast(GOOD_NIGHT)
  }, 1000)
}

/** Sets the sleep timer: "end", or minutes as text. */
export function akSleepSet(choice: string) {
  clearTimeout(sleepTimer)
  AK.sleep = choice === 'end' ? choice : Number(choice)
  if (AK.sleep === 'end') toast(`تتوقف التلاوة بعد نهاية سورة ${sName(akSur())}`)
  else if (AK.sleep) {
    sleepTimer = setTimeout(akFadeStop, AK.sleep * 60_000 - 15_000)
    toast(AK.sleep === 60 ? 'تتوقف التلاوة بعد ساعة' : `تتوقف التلاوة بعد ${AK.sleep} دقيقة`)
  }
  tellPlayback()
}

let savedAt = 0
let countedAt = 0
/** Milliseconds listened and not yet added to the day. */
let uncounted = 0

function count() {
  const now = Date.now()
  if (countedAt) uncounted += Math.max(0, Math.min(2000, now - countedAt))
  countedAt = now
  if (akLength() && akLength() - akPos() <= 4) markHeard(akSur())
  if (uncounted < 15_000) return
  addListened(Math.round(uncounted / 1000))
  uncounted = 0
}

function moved() {
  if (!loaded() || (akAudio.paused && !akAudio.ended)) countedAt = 0
  else count()
  if (!loaded()) return
  // a file that breaks off at the same place each time starts to play each time, too
  if (akPos() > from + 2 && !retrying) AK_TRY = 0
  if (Math.abs(Date.now() - savedAt) < 4000) return
  savedAt = Date.now()
  saveSecond()
  store.set('akPage', akPageNow())
}

const player: Steered = {
  element: akAudio,
  on: () => AK.on,
  stop: akStop,
  pause: akPause,
  play: akResume,
  next: () => akSur() < 114 && akPlay(akSur() + 1),
  previous: () => akSur() > 1 && akPlay(akSur() - 1),
  paused: () => !!AK.paused,
  surah: akSur,
}

function enter() {
  akAudio.addEventListener('loadedmetadata', () => {
    if (from && Math.abs(akAudio.currentTime - from) > 2) akAudio.currentTime = from
  })
  akAudio.addEventListener('play', () => {
    if (!akAudio.paused) AK.paused = 0
  })
  akAudio.addEventListener('timeupdate', moved)
  akAudio.addEventListener('ended', ended)
  akAudio.addEventListener('error', failed)
  steer('quran', player)
  watchStall(akAudio, failed, ['progress'])
  setInterval(() => AK.paused && Date.now() - AK.paused > 60 * 60_000 && akStop(), 60_000)
}
