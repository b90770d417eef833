/** The call to prayer by the page itself, where no desktop program calls; and previews of the voices. */

import { now } from '../runtime/days'
import { udhr } from '../runtime/profile'
import { cur } from '../runtime/router'
import { noteBox, toast } from '../runtime/sheet'
import { hushAll } from '../runtime/sounding'
import { mark, marked, store } from '../runtime/store'
import { $ } from '../runtime/text'
import { notifs } from './alerts'
import { cityName } from './cities/place'
import { city, type Prayer, prayerName, prevPrayer } from './clock'
import { callers, filesOf, playFirst } from './recordings'

const LATEST = 90_000

/** The one element that plays the adhan and the sounds that are tried out. */
let adhAudio: HTMLAudioElement
/** The voice being previewed. */
export let ADH_PLAY: string | undefined
/** The call that sounds is a prayer's, and no preview. */
let calling = false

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

export function adhanStop() {
  turn++
  adhAudio.pause()
  calling = false
  playing()
}

export async function adhanPreview(voice: string) {
  if (voice === ADH_PLAY) return adhanStop()
  adhanStop()
  const outcome = await play(filesOf(voice))
  if (outcome === 'sounds') playing(voice)
  if (outcome === 'failed') toast('تعذّر تشغيل الصوت')
}

function call(p: Prayer, voice: string) {
  hushAll()
  playing()
  calling = true
  void play(callers(voice))
  // an earlier call that was never closed names the wrong prayer by now
  $('.notebox.call')?.remove()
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
  box.querySelector('b')!.innerHTML = `حان الآن وقت صلاة ${prayerName(p)}`
  for (const button of box.querySelectorAll('button')) button.addEventListener('click', adhanStop)
}

/** Once for each prayer and day, and only while its time has just come. */
function checkCall() {
  const voice = store.get<string>('adhan', 'haram')
  if ('desk' in window || voice === 'system' || !notifs().prayer || udhr()) return
  const { p, at, day } = prevPrayer()
  const called = `adh:${day}:${p.k}`
  if (+now() - +at >= LATEST || marked(called)) return
  mark(called)
  call(p, voice)
}

export function start() {
  adhAudio = new Audio()
  adhAudio.addEventListener('ended', () => {
    calling = false
    playing()
  })
  setInterval(() => {
    if (ADH_PLAY && !calling && cur !== 'settings') adhanStop()
  }, 1500)
  setInterval(checkCall, 20_000)
}
