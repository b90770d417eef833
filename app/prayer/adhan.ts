/** The call to prayer by the page itself, where no desktop program calls; and previews of the voices. */

import { dayKey, now } from '../runtime/days'
import { udhr } from '../runtime/profile'
import { cur } from '../runtime/router'
import { noteBox, toast } from '../runtime/sheet'
import { ends, hushAll, interrupts, type Player } from '../runtime/sounding'
import { mark, marked, store, unmark } from '../runtime/store'
import { $ } from '../runtime/text'
import { notifs } from './alerts'
import { cityName } from './cities/geo'
import { city, FARD, type Prayer, prayerName, prevPrayer, retimed, T } from './clock'
import { callers, filesOf, playFirst } from './recordings'

const LATEST = 90_000

/** The one element that plays the adhan and the sounds that are tried out. */
let adhAudio: HTMLAudioElement
/** The voice being previewed. */
export let ADH_PLAY: string | undefined
/** What the element is in use for. */
let use: 'call' | 'preview' | undefined

let redrawVoices = () => {}
/** The list of voices fills this, to show what plays. */
export const onVoices = (redraw: () => void) => (redrawVoices = redraw)

function playing(voice?: string) {
  ADH_PLAY = voice
  redrawVoices()
}

/** Counts the starts and stops, so that a sound that is still being sought knows when to give up. */
let turn = 0

async function play(files: string[]) {
  const mine = ++turn
  const sounds = await playFirst(adhAudio, files, () => turn === mine)
  return turn !== mine ? 'overtaken' : sounds ? 'sounds' : 'failed'
}

function over() {
  use = undefined
  playing()
  ends()
}

export function adhanStop() {
  turn++
  adhAudio.pause()
  over()
}

/** For a command from outside: it asks for silence, not for what was interrupted. */
function hush() {
  ends(true)
  adhanStop()
}

const player: Player = { on: () => !!use, sounds: () => !!use, pause: hush, play: () => {}, stop: hush }

export async function adhanPreview(voice: string) {
  if (voice === ADH_PLAY) return adhanStop()
  adhAudio.pause()
  playing()
  use = 'preview'
  interrupts(player)
  const outcome = await play(filesOf(voice))
  if (outcome === 'sounds') playing(voice)
  if (outcome !== 'failed') return
  over()
  toast('تعذّر تشغيل الصوت')
}

/**
 * In a tab that was never heard, a browser puts off any sound until the tab is looked at, if that is hours later. A moment
 * of silence at the start counts as heard.
 */
const SILENCE = 'data:audio/wav;base64,UklGRigAAABXQVZFZm10IBAAAAABAAEARKwAAIhYAQACABAAZGF0YQQAAAAAAAAA'

/** Every open tab tells of the call that one of them sounds, and can end it: an empty message does. */
let tabs: BroadcastChannel

function tell(p: Prayer, about: string) {
  const open = $('.notebox.call')
  if (open?.dataset.about === about) return
  open?.remove()
  const box = noteBox(
    `حان الآن وقت صلاة ${p.n}`,
    cityName(city),
    '<button type="button" class="go">إيقاف</button>',
    {
      after: 100,
      stay: Number.POSITIVE_INFINITY,
      kind: 'call',
    },
  )!
  box.dataset.about = about
  box.querySelector('b')!.innerHTML = `حان الآن وقت صلاة ${prayerName(p)}`
  for (const button of box.querySelectorAll('button'))
    button.addEventListener('click', () => {
      adhanStop()
      tabs.postMessage('')
    })
}

function told({ data }: MessageEvent<string>) {
  const { p, day } = prevPrayer()
  if (data === markOf(p, day)) tell(p, data)
  if (data) return
  $('.notebox.call')?.remove()
  if (use === 'call') adhanStop()
}

function call(p: Prayer, voice: string, about: string) {
  hushAll(player)
  playing()
  use = 'call'
  void play(callers(voice)).then(outcome => {
    if (outcome === 'sounds') tabs.postMessage(about)
    if (outcome !== 'failed') return
    over()
    // a browser lets no tab sound that was never touched: another may call
    if (!navigator.userActivation.hasBeenActive) store.drop(about)
  })
  tell(p, about)
}

const markOf = (p: Prayer, day: string) => `adh:${day}:${p.k}`

/** What moves by less is still the same call. */
const SAME = 10 * 60_000

/** Who corrects the city after a wrong call, or a clock that ran ahead, hears the right one too. */
function callAgain(later = SAME) {
  for (const p of FARD)
    if (+T[p.k] - +now() > later && marked(markOf(p, dayKey()))) unmark(markOf(p, dayKey()))
}

/** When it was looked last, by the clock of then. */
let checked = 0

/** Once for each prayer and day, and only while its time has just come. */
function checkCall() {
  if ('desk' in window) return
  if (checked - +now() > SAME) callAgain(0)
  checked = +now()
  const { p, at, day } = prevPrayer()
  const called = markOf(p, day)
  // one that was never closed names the wrong prayer by now
  const open = $('.notebox.call')
  if (open && open.dataset.about !== called) open.remove()
  const voice = store.get<string>('adhan', 'haram')
  if (voice === 'system' || !notifs().prayer || udhr()) return
  if (+now() - +at >= LATEST || marked(called)) return
  // tabs in the background wake at one moment: each looks again once the mark of the one before has come to it
  void navigator.locks.request('adhan', () => {
    if (marked(called)) return
    mark(called)
    call(p, voice, called)
    return new Promise(done => setTimeout(done, 1000))
  })
}

export function start() {
  adhAudio = new Audio()
  if (!('desk' in window)) Object.assign(new Audio(), { muted: true, autoplay: true, src: SILENCE })
  tabs = new BroadcastChannel('adhan')
  tabs.onmessage = told
  // at its end, or by a headset
  adhAudio.addEventListener('pause', () => use && adhAudio.paused && over())
  setInterval(() => {
    if (use === 'preview' && cur !== 'settings') adhanStop()
  }, 1500)
  setInterval(checkCall, 20_000)
  retimed.push(() => callAgain())
}
