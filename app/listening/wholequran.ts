/** Plays the Quran surah after surah, a recording for each, and goes on where it stopped. */
import { Q, sName } from '../quran/model'
import { appName } from '../runtime/brand'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { waiting, watchHeld } from './element'
import { announce } from './mediakeys'
import { heard, type Steered, tellPlayback } from './players'
import {
  addListened,
  akSecond,
  akSur,
  comeBack,
  firstPage,
  keepSecond,
  layDown,
  leavePlace,
  markHeard,
  placeAt,
  takeUp,
  wirdEnd,
} from './reached'
import { akRec } from './reciters'
import { Recording } from './recording'
import { type Failure, noteOf } from './retry'
import { findSecond, isOwn, secondOf, takePlace } from './sameplace'
import { GOOD_NIGHT, SLEEP, sleepSet } from './sleep'
import { akFull } from './sources'
import { storedRate } from './speed'
import { akTim } from './timings'
import { RECITERS } from './voices'

const recording = new Recording(gaveUp)
/** The element that holds one whole surah. */
export const akAudio = recording.element

/** The state of whole-Quran listening. */
export const AK = {
  on: false,
  /** When the user paused; 0 while it plays. */
  paused: 0,
  /** Whose recording is loaded. */
  voice: '',
  /** The last surah of a wird. */
  stopAfter: 0,
}

/** The reciter who is heard, or will be. */
export const akVoice = () => (AK.on ? AK.voice : akRec())

/** Whether what is loaded stands at the place. Paused, this tab has left that to others, who may have listened on. */
const inPlace = () =>
  AK.on &&
  !finding &&
  (!AK.paused ||
    (recording.address === akFull(AK.voice, akSur()) &&
      isOwn(AK.voice) &&
      Math.abs(recording.at - akSecond()) < 2))

/** The second reached. */
export const akPos = () => (inPlace() ? recording.at : (secondOf(akVoice()) ?? 0))

/** The surah's length in seconds; 0 until it is known. */
export const akLength = () => (inPlace() ? recording.length : 0)

/** Whether the recording has still to begin, or to go on. */
export const akWaits = () => AK.on && !AK.paused && (finding || waiting(akAudio))

/** Whether the recording waits for the line. */
export const akLost = () => akWaits() && recording.tries > 2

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

/** Keeps the place that is reached. A recording that never came moves nobody from his. */
function savePlace() {
  if (inPlace() && (recording.loaded || isOwn(AK.voice))) keepSecond(AK.voice, recording.at)
}

/** Whether the place in another reciter's recording is being looked up. */
let finding = false
/** Raised with everything that begins or ends: what was waited for before is no longer wanted. */
let turn = 0
/** The second at which the last ayah begins, once that is known: a recording that ends before is cut. */
let lastAyah = 0

function going() {
  const on = !AK.paused
  takeUp()
  AK.paused = 0
  const album = `استمع إلى القرآن · ${appName}`
  announce(player, `سورة ${sName(akSur())}`, RECITERS[AK.voice].n, { album, on })
}

function sound(second: number) {
  turn++
  finding = false
  AK.voice = akRec()
  recording.play(player, akFull(AK.voice, akSur()), second)
  akRateSet()
  going()
  lastAyah = 0
}

/** Plays a surah from its beginning, while listening is on. */
function akPlay(surah: number) {
  placeAt(surah)
  sound(0)
}

/** Goes on at the place that is kept, whoever recites now. */
async function goOn() {
  const voice = akRec()
  if (isOwn(voice)) return sound(akSecond())
  const mine = ++turn
  AK.voice = voice
  finding = true
  recording.leave()
  going()
  await findSecond(voice)
  if (mine !== turn) return
  sound(takePlace(voice))
}

/** What couldn't be had without a line is looked up again once the recording comes: its ayat, and the place in it. */
function arrived() {
  const { address } = recording
  void akTim(AK.voice, akSur()).then(timings => {
    if (timings && recording.address === address) lastAyah = timings.at(-1)!.f / 1000
  })
  if (isOwn(AK.voice)) return
  if (recording.tries) void goOn()
  else if (!recording.from) toast('يبدأ هذا القارئ السورة من أولها')
}

/** Begins listening at the saved place. */
export function akStart() {
  if (!Q) return
  enter()
  Object.assign(AK, { on: true, paused: Date.now() })
  AK.stopAfter ||= wirdEnd()
  void goOn()
}

/** Another reciter goes on at the same ayah, if it plays. */
export function akRecSet(reciter: string) {
  if (!keep('akRec', reciter) || !AK.on || reciter === AK.voice) return tellPlayback()
  savePlace()
  if (!AK.paused) return void goOn()
  finding = true
  AK.voice = reciter
  void findSecond(reciter).then(tellPlayback)
  tellPlayback()
}

/** Ends listening, and keeps its place. */
export function akStop() {
  if (akPos()) savePlace()
  // whoever takes over takes the timer along, but for the surah's end
  if (SLEEP === 'end' || heard() === player) sleepSet(0)
  turn++
  finding = false
  Object.assign(AK, { on: false, paused: 0 })
  layDown()
  // without its source the system would take the media keys away
  recording.pause()
  tellPlayback()
}

/** The user's pause. The recording stays, so that it goes on at once. */
export function akPause() {
  if (!AK.on || (AK.paused && akAudio.paused)) return
  savePlace()
  turn++
  AK.paused ||= Date.now()
  layDown()
  recording.pause()
  tellPlayback()
}

/** Goes on after a pause, or begins. */
export function akResume() {
  if (!AK.on) return akStart()
  if (!inPlace()) {
    if (!finding) AK.stopAfter = wirdEnd()
    return void goOn()
  }
  recording.resume()
  going()
}

/** Moves to a surah's beginning; it plays if listening is on. */
export function akMove(surah: number) {
  if (AK.on) return akPlay(surah)
  placeAt(surah)
  tellPlayback()
}

/** Listens to a surah from its beginning: on through the Quran, or as a wird to the end of the surah `last`. */
export function akGo(surah: number, last = 0) {
  AK.stopAfter = last
  savePlace()
  leavePlace(surah, last)
  akMove(surah)
  if (!AK.on) akStart()
}

/** Moves within the surah. */
export function akSeek(second: number) {
  if (!akLength()) return
  recording.seek(second)
  keepSecond(AK.voice, recording.at)
}

function finish(note: string, surah: number, wird = false) {
  akStop()
  if (!wird || !comeBack()) placeAt(surah)
  tellPlayback()
  toast(note)
}

function ended() {
  if (!AK.on) return
  const surah = akSur()
  const wird = AK.stopAfter === surah
  if (wird) AK.stopAfter = 0
  if (SLEEP === 'end') finish(GOOD_NIGHT, surah, wird)
  else if (wird) finish('تمّ الورد، تقبّل الله منك', surah, wird)
  else if (akAfter() === 'repeat') akPlay(surah)
  else if (akAfter() === 'stop') finish(`انتهت سورة ${sName(surah)}`, surah)
  else if (surah === 114) finish('ختمت المصحف استماعًا، تقبّل الله منك 🤍', 1)
  else akPlay(surah + 1)
}

/** Tells why a recording can't be had. The place stays. */
function gaveUp(why: Failure) {
  // cut at the same second each time: the service has no more of it
  if (why === 'lost' && akAudio.ended) return ended()
  if (!recording.retries) akStop()
  toast(noteOf(why))
}

/** Sets the sleep timer: "end", or minutes as text. */
export function akSleepSet(choice: string) {
  sleepSet(choice === 'end' ? choice : Number(choice))
  if (SLEEP === 'end') toast(`تتوقف التلاوة بعد نهاية سورة ${sName(akSur())}`)
  else if (SLEEP) toast(SLEEP === 60 ? 'تتوقف التلاوة بعد ساعة' : `تتوقف التلاوة بعد ${SLEEP} دقيقة`)
}

let savedAt = 0
let countedAt = 0
/** Milliseconds listened and not yet added to the day. */
let uncounted = 0

function count() {
  const now = Date.now()
  if (countedAt) uncounted += Math.max(0, Math.min(2000, now - countedAt))
  countedAt = now
  // who moves to a surah's last seconds has not heard it
  const nearEnd = akLength() - 4
  if (nearEnd > recording.from && akPos() >= Math.max(nearEnd, lastAyah)) markHeard(akSur())
  if (uncounted < 15_000) return
  addListened(Math.round(uncounted / 1000))
  uncounted = 0
}

function moved() {
  const loaded = AK.on && recording.loaded
  if (!loaded || (akAudio.paused && !akAudio.ended)) countedAt = 0
  else count()
  if (!loaded || AK.paused) return
  if (Math.abs(Date.now() - savedAt) < 4000) return
  savedAt = Date.now()
  savePlace()
  store.set('akPage', akPageNow())
}

const player: Steered = {
  element: akAudio,
  lasting: true,
  throughAdhan: true,
  on: () => AK.on,
  sounds: () => AK.on && !AK.paused,
  lost: akLost,
  stop: akStop,
  pause: akPause,
  play: akResume,
  next: () => akSur() < 114 && akPlay(akSur() + 1),
  previous: () => akSur() > 1 && akPlay(akSur() - 1),
  surah: akSur,
  seek: akSeek,
}

let entered = false

/** Wires the player, once, before its first sound. */
function enter() {
  if (entered) return
  entered = true
  akAudio.addEventListener('loadedmetadata', arrived)
  akAudio.addEventListener('timeupdate', moved)
  akAudio.addEventListener('ended', () => (recording.at < lastAyah ? recording.failed() : ended()))
  watchHeld(player, () => finding || recording.retries)
  setInterval(() => AK.paused && Date.now() - AK.paused > 60 * 60_000 && akStop(), 60_000)
}
