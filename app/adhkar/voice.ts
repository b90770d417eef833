/** Recorded readings of the adhkar: one entry, or a whole group in a row. Listening counts nothing. */
import { tend } from '../listening/element'
import { announce } from '../listening/mediakeys'
import { onPlayback, type Steered, tellPlayback } from '../listening/players'
import { NET_FAIL } from '../listening/retry'
import { qReady } from '../quran/model'
import { I, ic } from '../runtime/icons'
import { toast } from '../runtime/sheet'
import { $, $$ } from '../runtime/text'
import { ADHKAR, type CategoryId } from './adhkar'
import { adIdx, adLeft, TIMES } from './counts'
import { adCat, adOne, cardOf, dzMode, inDeck, turnToEntry } from './deck'
import { canListen, dzGoOn, dzHeld, dzHush, dzPlay } from './recite'

/**
 * Where an entry lies in its group's recording, in seconds. A voice is one file for each group in
 * app/public/audio/dzv/, `sabah.mp3`, with 0.6 s of silence between its adhkar, and in index.json there their ranges by
 * the entry's index: `{ "sabah": { "4": [0, 31.2], "5": [31.8, 40.5] } }`.
 */
type Range = [start: number, end: number]
type Index = Partial<Record<CategoryId, Record<number, Range | undefined>>>

/** The ranges of all recordings; empty until their file has come. */
let DZV_M: Index = {}
let asked: Promise<Index> | undefined

/** Fetches the ranges, once. Without them there is no voice. */
const dzvIdx = () =>
  (asked ??= fetch('audio/dzv/index.json')
    .then(answer => answer.json())
    .catch(() => null)
    .then(index => (DZV_M = index ?? {})))

const rangeOf = (i: number) => DZV_M[adCat]?.[i]

let dzvA: HTMLAudioElement | undefined
let held = false
/** The entry that sounds. */
let heard: { i: number; range: Range } | undefined
/** The row: its entries, the place in them, and how often that one is still to be said. */
let dzvRun: { list: number[]; p: number; left: number } | undefined

function paintSpots() {
  for (const button of $$('[data-voice]')) {
    const on = Number(button.dataset.voice) === heard?.i && !held
    button.ariaPressed = String(on)
    button.innerHTML = ic(on ? I.pause : I.play)
  }
}

/** Whether the row sounds. One that was paused, or gave way to another voice, goes on at the next press. */
const runs = () => !!dzvRun && !(heard ? held : dzHeld())

/** Paints the button of the row. */
function dzAutoBtn() {
  const button = $('#dzAuto')
  if (!button) return
  button.classList.toggle('soft', !runs())
  button.innerHTML = runs() ? `${ic(I.pause)} إيقاف الاستماع` : `${ic(I.play)} استمع إليها متتالية`
}

/** Silences the voice, and unless the row is to go on, ends that and the recitation too. */
export function dzvStop(keepRun = false) {
  heard = undefined
  held = false
  dzvA?.pause()
  paintSpots()
  if (keepRun) return
  dzvRun = undefined
  dzHush()
  dzAutoBtn()
}

function watchTime() {
  if (!heard || held || dzvA!.seeking) return
  const [start, end] = heard.range
  // a player may ignore a seek that was asked for before it was ready
  if (dzvA!.currentTime < start - 0.5) dzvA!.currentTime = start
  else if (dzvA!.currentTime >= end || dzvA!.ended) dzvRun ? dzvStep() : dzvStop()
}

function failed() {
  if (!heard) return
  dzvStop()
  toast(NET_FAIL)
}

const player: Steered = {
  get element() {
    return dzvA!
  },
  on: () => !!heard,
  sounds: () => !!heard && !held,
  pause() {
    held = true
    dzvA!.pause()
    paintSpots()
    tellPlayback()
  },
  play: sound,
  stop: () => dzvStop(),
  about: () => [ADHKAR[adCat].n, ''],
}

function sound() {
  held = false
  announce(player, ADHKAR[adCat].n, '')
  paintSpots()
  dzvA!.play().catch(error => error.name === 'AbortError' || failed())
}

/** Plays one entry of the open group. Outside a row, a second press on it stops. */
export function dzvPlay(i: number, keepRun = false) {
  const range = rangeOf(i)
  if (!range) return
  if (heard?.i === i && held) return sound()
  const again = heard?.i === i && !keepRun
  dzvStop(keepRun)
  if (again) return
  if (!dzvA) {
    dzvA = Object.assign(new Audio(), { ontimeupdate: watchTime, onerror: failed })
    tend(dzvA, player, failed)
  }
  const file = `audio/dzv/${adCat}.mp3`
  if (!dzvA.src.endsWith(file) || dzvA.error) dzvA.src = file
  heard = { i, range }
  dzvA.currentTime = range[0]
  sound()
}

/** Plays the present step of the row. The voice never reads the Quran: a passage goes to the reciter. */
async function dzvSay() {
  const run = dzvRun!
  const i = run.list[run.p]
  if (dzMode() === 'one') turnToEntry(i)
  dzHush()
  if (rangeOf(i)) return dzvPlay(i, true)
  dzvStop(true)
  await qReady
  if (run === dzvRun) dzPlay(i, whole => (whole ? dzvStep() : run === dzvRun && dzvStop()))
}

/** Plays the same entry again or the next one, or ends the row. */
function dzvStep() {
  if (!dzvRun) return
  if (--dzvRun.left <= 0) dzvRun.left = TIMES[adCat][dzvRun.list[++dzvRun.p]]
  if (dzvRun.p < dzvRun.list.length) return void dzvSay()
  dzvStop()
  toast(`انتهت ${ADHKAR[adCat].n}، تقبّل الله`)
}

/** Begins a row at the card in front or the first unsaid one, or else at the next that can be heard. */
function dzvRunStart() {
  const shown = adIdx(adCat)
  const list = shown.filter(i => rangeOf(i) || canListen(ADHKAR[adCat].l[i]))
  if (!list.length) return
  const from = dzMode() === 'one' ? adOne : shown.indexOf(adLeft(adCat)[0])
  const p = Math.max(
    0,
    list.findIndex(i => shown.indexOf(i) >= from),
  )
  dzvRun = { list, p, left: TIMES[adCat][list[p]] }
  dzAutoBtn()
  void dzvSay().then(() => toast('يستمر الصوت حتى لو خرجت من التطبيق'))
}

function pressRow() {
  if (!dzvRun) dzvRunStart()
  else if (runs()) dzvStop()
  else heard ? sound() : dzGoOn()
}

/** Gives the screen of a recorded group its buttons. */
export async function dzAddPlay() {
  const ranges = (await dzvIdx())[adCat]
  const foot = $('.dzfoot')
  if (!ranges || !foot || $('#dzAuto')) return
  foot.insertAdjacentHTML('afterbegin', '<button type="button" class="btn wide" id="dzAuto"></button>')
  $('#dzAuto')!.addEventListener('click', pressRow)
  if (!onPlayback.includes(dzAutoBtn)) onPlayback.push(dzAutoBtn)
  dzAutoBtn()
  for (const i of inDeck().filter(rangeOf))
    cardOf(i)
      ?.querySelector('footer')
      ?.insertAdjacentHTML(
        'afterbegin',
        `<button type="button" class="round" data-voice="${i}" aria-label="استمع إلى الذكر"></button>`,
      )
  paintSpots()
}

/** Whether a press landed on an element, or within this many pixels of it. */
export function dzIn(element: Element | null, { clientX: x, clientY: y }: MouseEvent, margin: number) {
  const box = element?.getBoundingClientRect()
  return !!box && Math.max(box.left - x, x - box.right, box.top - y, y - box.bottom) <= margin
}
