/**
 * Starting and stopping a recitation. It is idle, starting or listening; a stop may come during any wait of the
 * start, so each start has a number and goes on only while that is the current one.
 */

import { asrHave, qmWanted } from '../asr/engine'
import { letGo, qmStart, qmStop } from '../asr/mic'
import { asrAsk, asrOffered } from '../asr/offer'
import { qmKeep } from '../asr/recorder'
import { speechStart, speechStop } from '../asr/speech'
import type { Seg } from '../asr/stretch'
import { opened } from '../quran/reader/reader'
import { cheer } from '../runtime/cheer'
import type { Markup } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { attempt } from '../runtime/router'
import { NO_ROOM, toast } from '../runtime/sheet'
import { onSound, quiet } from '../runtime/sounding'
import { $, vib } from '../runtime/text'
import { hzCount, hzMark, hzPaint, hzSay, showHeard } from './covered'
import { hzDone, hzEar, hzFlush, hzNewText, hzText, hzUnhear, type Until, type Watcher } from './follow'
import { HZ_KIND, heard, hzFlawless, isQuranic } from './match'
import { hzErrs } from './mistakes'
import { HZ, hzBuild, isPassed, type Mistake, type Recording } from './passage'
import { plHzDone } from './plans'
import { hzHush } from './playback'
import { hzRecorded, hzSave, saidToday } from './saved'
import { hzWkNote } from './weak'

const LISTENING = 'نسمعك… اقرأ من حفظك'
const NO_SOUND = 'لا يصل صوت من الميكروفون'
const MODEL_FAILED = 'تعذّر تشغيل نموذج التسميع، حاول مرة أخرى'

/** The web view's errors that end a recitation; any other is passed over. */
const SPEECH_ERRORS: Record<string, string | undefined> = {
  'not-allowed': 'اسمح للتطبيق بالميكروفون والتعرّف على الكلام من الإعدادات',
  'service-not-allowed': 'التعرّف على الكلام غير مفعّل في هذا المتصفح',
  'audio-capture': NO_SOUND,
  'language-not-supported': 'هذا المتصفح لا يتعرّف على الكلام العربي',
  network: 'التسميع يحتاج إلى اتصال بالإنترنت',
  restarts: 'تعذّر الاستماع الآن، تحقّق من اتصالك بالإنترنت ثم حاول مرة أخرى',
}

let starts = 0
/** The number of the start that is under way or listening; 0 when idle. */
let current = 0
/** Ends the running recording. */
let hzMR: (() => void) | undefined

/** Whether it is starting or listening. */
export const hzBusy = () => current > 0

function lightMic(state: 'idle' | 'starting' | 'live') {
  const button = $('#hzMic')
  if (!button) return
  button.className = `hzmic ${state}`
  button.ariaLabel = state === 'idle' ? 'ابدأ التسميع' : 'إيقاف'
  button.innerHTML = ic(state === 'live' ? '@stop' : I.mic)
}

/** Whoever recites nothing for so many ms was called away, and has left the microphone open. */
const LEFT_AFTER = 10 * 60_000
let leaving: ReturnType<typeof setTimeout>

function stayOn() {
  clearTimeout(leaving)
  leaving = setTimeout(() => {
    hzUnhear()
    stop()
  }, LEFT_AFTER)
}

/** A remark stays long enough to be read, though the next words come at once. */
let remarkEnds = 0
/** The mistake that the remark tells of. */
let remarked: Mistake | undefined

function remark(markup: Markup, mistake?: Mistake) {
  remarkEnds = Date.now() + 3000
  remarked = mistake
  hzSay(markup)
}

/** A remark goes when its mistake is taken back. */
function revised() {
  hzPaint()
  if (!remarked || HZ.E.some(({ i, kind }) => i === remarked!.i && kind === remarked!.kind)) return
  remarked = undefined
  remarkEnds = 0
  hzSay(LISTENING)
}

/** Shows on the screen what the follower finds. */
export const onScreen: Watcher = {
  passed: hzMark,
  said() {
    if (Date.now() >= remarkEnds) hzSay(LISTENING)
  },
  recites() {
    stayOn()
    saveOnTheWay()
  },
  amiss(mistake) {
    const { i, kind } = mistake
    hzMark(i)
    const goOn = HZ.i === i ? ' · <span>أكمل منها</span>' : ''
    remark(`<span>${HZ_KIND[kind]}:</span> <bdi class="q">${HZ.W[i].w}</bdi>${goOn}`, mistake)
  },
  gaveUp: () => remark('لم نلتقط كلمة، فتجاوزناها. أكمل'),
  revised,
}

function follow(text: string, until: Until, segs?: Seg[]) {
  const [before, mistakes] = [HZ.i, HZ.E.length]
  showHeard(hzText(text, until, segs))
  if (HZ.E.length > mistakes) vib(60)
  if (HZ.i === before && HZ.E.length === mistakes) return
  hzCount()
  hzErrs()
}

/** How often a recitation is saved while it goes on. */
const SAVED_EVERY = 10_000
let savedAt = 0

/** Keeps what is certain by now. */
function saveOnTheWay() {
  if (Date.now() - savedAt < SAVED_EVERY) return
  savedAt = Date.now()
  attempt('Not saved:', () => {
    hzSave(HZ)
    const { i, mistakes } = hzEar().firm
    hzWkNote({ ...HZ, i, E: mistakes })
  })
}

function hear(text: string, breath: boolean, segs?: Seg[]) {
  follow(text, breath ? 'breath' : 'now', segs)
  if (hzDone()) hzStop()
}

/** The sound is ready a moment after the stop, when the screen may hold another passage already. */
function recordVoice(stream: MediaStream) {
  const recording: Recording = { t0: Date.now(), url: null }
  let recitation = HZ
  const stop = qmKeep(stream, url => {
    recording.url = url
    hzRecorded(HZ.rec.includes(recording) ? HZ : recitation)
    hzErrs()
  })
  if (stop) HZ.rec.push(recording)
  hzMR = () => {
    recitation = { ...HZ }
    stop?.()
    letGo(stream)
  }
}

/** The screen stays on while it listens: a recitation ends when it goes dark. */
let awake: Promise<WakeLockSentinel | undefined> | undefined

async function stayAwake() {
  try {
    return await navigator.wakeLock.request('screen')
  } catch {}
}

function listening() {
  // its first call takes a moment
  requestIdleCallback(() => isQuranic(heard('')))
  remarkEnds = 0
  awake = stayAwake()
  stayOn()
  lightMic('live')
  hzSay(LISTENING)
}

export const NO_EAR =
  'الاستماع يحتاج إلى نموذج التسميع، وهو غير موجود على هذا الجهاز. سمّع لنفسك، واضغط على الكلمة لتراها'

/** Many browsers have no service behind their recogniser, and report that as the network's fault. */
const whyNoService = async () =>
  (await asrHave()) || (await asrOffered())
    ? 'التسميع السريع لا يعمل على هذا الجهاز، اختر «تسميع دقيق» من إعدادات التسميع'
    : NO_EAR

/** `trouble` is why the model could not listen, where it was tried. */
async function throughWebView(start: number, trouble?: string) {
  if (window.desk) return hzFail(trouble ?? NO_EAR)
  async function failed(code: string) {
    const message = SPEECH_ERRORS[code]
    if (!message) return
    const offline = !window.desk && !navigator.onLine
    if (code !== 'network' || (offline && !trouble)) return hzFail(message)
    hzStop()
    const why = trouble ?? (await whyNoService())
    if (starts === start) hzSay(why)
  }
  HZ.on = true
  listening()
  if (!speechStart({ begun: hzNewText, heard: hear, failed }))
    return hzFail(trouble ?? 'الميكروفون غير متاح على هذا الجهاز')
  const stream = await navigator.mediaDevices?.getUserMedia({ audio: true }).catch(() => undefined)
  if (stream && current === start) recordVoice(stream)
  else letGo(stream)
}

async function throughModel(start: number) {
  HZ.on = true
  hzSay('جاري تجهيز التسميع…')
  try {
    const stream = await qmStart({
      heard: ({ text, segs }, breath) => hear(text, breath, segs),
      interrupted: () => remark('توقّف نموذج التسميع لحظة، ونعيد تشغيله…'),
      lost: what => hzFail(what === 'model' ? MODEL_FAILED : NO_SOUND),
    })
    if (!stream || current !== start) return
    recordVoice(stream)
    listening()
  } catch (error) {
    if (!(error instanceof DOMException)) return throughWebView(start, MODEL_FAILED)
    if (error.name === 'NotAllowedError') return hzFail('اسمح للتطبيق بالميكروفون من الإعدادات')
    return throughWebView(start, NO_SOUND)
  }
}

/** Starts to listen: through the model where it is wanted and can be had, else through the web view. */
export async function hzStart() {
  if (hzBusy()) return
  const start = (current = ++starts)
  if (hzDone()) {
    hzBuild()
    hzPaint()
  }
  hzNewText()
  hzHush()
  quiet()
  showHeard([])
  lightMic('starting')
  const model = qmWanted() && ((await asrHave()) || (current === start && (await asrAsk())))
  if (current === start) await (model ? throughModel(start) : throughWebView(start))
}

function save() {
  if (!HZ.i) return
  if (!hzSave(HZ)) toast(NO_ROOM)
  hzWkNote(HZ)
  if (HZ.r === 'plan' && saidToday(HZ)) plHzDone()
}

function finish() {
  vib(30)
  // who began further on has not said it all
  if (!HZ.W.every(isPassed)) return hzSay('توقّف التسميع')
  hzSay('<b>ما شاء الله! أتممت التسميع</b>')
  if (hzFlawless(HZ.E)) cheer({ title: 'ما شاء الله، تسميع بلا أخطاء!', body: 'ثبّت الله حفظك ونفعك به.' })
}

/** Judges the last words, saves, and lets the microphone go. Tells whether the passage came to its end. */
export function hzStop() {
  if (!hzBusy()) return false
  current = 0
  const last = qmStop()
  speechStop()
  if (last?.text) follow(last.text, 'end', last.segs)
  else hzFlush()
  const wasOn = HZ.on
  HZ.on = false
  if (wasOn) attempt('Not saved:', save)
  hzMR?.()
  hzMR = undefined
  void awake?.then(lock => lock?.release())
  clearTimeout(leaving)
  lightMic('idle')
  hzCount()
  hzErrs()
  if (hzDone()) finish()
  return hzDone()
}

const stop = () => hzBusy() && hzFail('توقّف التسميع')

/** A recitation ends when its page is out of sight, and when a reciter begins: only the user is listened to. */
export function stopWhenDisturbed() {
  opened.push(stop)
  document.addEventListener('visibilitychange', () => document.hidden && stop())
  onSound.push(stop)
  addEventListener('pagehide', hzStop)
}

/** Stops, and says why. */
export function hzFail(text: string) {
  if (!hzStop()) hzSay(text)
}
