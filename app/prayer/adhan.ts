/** The call to prayer by the page itself, where no desktop program calls. */

import { now } from '../runtime/days'
import { noteBox } from '../runtime/sheet'
import { hushAll, type Player } from '../runtime/sounding'
import { mark, marked, store, unmark } from '../runtime/store'
import { $ } from '../runtime/text'
import { notifs } from './alerts'
import { cityName } from './cities/geo'
import { cityChosen } from './city'
import { city, cityDay, FARD, type Prayer, prayerName, prevPrayer, retimed, T } from './clock'
import { callers, playFirst } from './recordings'

const LATEST = 90_000

let adhAudio: HTMLAudioElement
/** The mark of the prayer that is being called to; empty when none is. */
let calling = ''

function adhanStop() {
  calling = ''
  adhAudio.pause()
}

const player: Player = {
  on: () => !!calling,
  sounds: () => !!calling,
  pause: adhanStop,
  play: () => {},
  stop: adhanStop,
}

/**
 * In a tab that was never heard, a browser puts off any sound until the tab is looked at, if that is hours later. A
 * moment of silence at the start counts as heard.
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
  adhanStop()
}

async function call(p: Prayer, voice: string, about: string) {
  hushAll(player)
  calling = about
  tell(p, about)
  const sounds = await playFirst(adhAudio, callers(voice), () => calling === about)
  if (calling !== about) return
  if (sounds) return tabs.postMessage(about)
  calling = ''
  // a browser lets no tab sound that was never touched: another may call
  if (!navigator.userActivation.hasBeenActive) store.drop(about)
}

const markOf = (p: Prayer, day: string) => `adh:${day}:${p.k}`

/** What moves by less is still the same call. */
const SAME = 10 * 60_000

/**
 * Who corrects the city after a wrong call, or a clock that ran ahead, hears the right one too, and so does who flew
 * back into a day that he had lived.
 */
function callAgain(later = SAME) {
  for (const p of FARD)
    if (+T[p.k] - +now() > later && marked(markOf(p, cityDay()))) unmark(markOf(p, cityDay()))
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
  if (voice === 'system' || !notifs().prayer || !cityChosen()) return
  if (+now() - +at >= LATEST || marked(called)) return
  // tabs in the background wake at one moment: each looks again once the mark of the one before has come to it
  void navigator.locks.request('adhan', () => {
    if (marked(called)) return
    mark(called)
    void call(p, voice, called)
    return new Promise(done => setTimeout(done, 1000))
  })
}

export function start() {
  adhAudio = new Audio()
  if (!('desk' in window)) Object.assign(new Audio(), { muted: true, autoplay: true, src: SILENCE })
  tabs = new BroadcastChannel('adhan')
  tabs.onmessage = told
  // at its end, or by a headset
  adhAudio.addEventListener('pause', () => adhAudio.paused && (calling = ''))
  setInterval(checkCall, 20_000)
  callAgain()
  retimed.push(() => callAgain())
}
