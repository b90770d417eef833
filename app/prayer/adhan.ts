/** The call to prayer by the page itself, where no desktop program calls. */

import { noteBox } from '../runtime/sheet'
import { hushAll, type Player } from '../runtime/sounding'
import { mark, marked, store } from '../runtime/store'
import { $ } from '../runtime/text'
import { cityName } from './cities/geo'
import { type Call, city, prayerName, prevPrayer } from './clock'
import { callMark, dueCall, forgetEarly } from './due'
import { callers, playFirst } from './recordings'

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

function tell({ p, day }: Call) {
  const about = callMark({ p, day })
  const open = $('.notebox.call')
  if (open?.dataset.about === about) return
  open?.remove()
  const box = noteBox('', cityName(city), '<button type="button" class="go">إيقاف</button>', {
    after: 100,
    stay: Number.POSITIVE_INFINITY,
    kind: 'call',
  })!
  box.dataset.about = about
  box.querySelector('b')!.innerHTML = `حان الآن وقت صلاة ${prayerName(p, day)}`
  for (const button of box.querySelectorAll('button'))
    button.addEventListener('click', () => {
      adhanStop()
      tabs.postMessage('')
    })
}

function told({ data }: MessageEvent<string>) {
  const last = prevPrayer()
  if (data === callMark(last)) tell(last)
  if (data) return
  $('.notebox.call')?.remove()
  adhanStop()
}

async function call(due: Call) {
  const about = callMark(due)
  hushAll(player)
  calling = about
  tell(due)
  const sounds = await playFirst(adhAudio, callers(store.get('adhan', 'haram')), () => calling === about)
  if (calling !== about) return
  if (sounds) return tabs.postMessage(about)
  calling = ''
  // a browser lets no tab sound that was never touched: another may call
  if (!navigator.userActivation.hasBeenActive) store.drop(about)
}

function checkCall() {
  if ('desk' in window) return
  forgetEarly()
  // a note that was never closed names the wrong prayer by now
  const open = $('.notebox.call')
  if (open && open.dataset.about !== callMark(prevPrayer())) open.remove()
  const due = dueCall()
  if (!due) return
  const about = callMark(due)
  // tabs in the background wake at one moment: one calls, and holds the lock until its mark has reached the others
  void navigator.locks.request('adhan', () => {
    if (marked(about)) return
    mark(about)
    void call(due)
    return new Promise(done => setTimeout(done, 1000))
  })
}

export function start() {
  adhAudio = new Audio()
  if (!('desk' in window)) Object.assign(new Audio(), { muted: true, autoplay: true, src: SILENCE })
  tabs = new BroadcastChannel('adhan')
  tabs.onmessage = told
  // the call has ended, or a headset has paused it
  adhAudio.addEventListener('pause', () => adhAudio.paused && (calling = ''))
  setInterval(checkCall, 20_000)
}
