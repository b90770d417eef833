/** The one player of the user's own recordings. */
import { I, ic } from '../runtime/icons'
import { onShow } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { begins, type Player } from '../runtime/sounding'
import { $$ } from '../runtime/text'

let hzP: HTMLAudioElement | undefined

/** Whether a whole recitation is playing. */
let whole = false

const wholeFace = () => `${ic(whole ? I.pause : I.play)}<span>اسمع تسميعك كاملًا</span>`

/** The button that plays all recordings; it is lit while they play. */
export const playAllButton = () =>
  `<button type="button" class="btn wide" data-all aria-pressed="${whole}">${wholeFace()}</button>`

function setWhole(now: boolean) {
  if (whole === now) return
  whole = now
  for (const button of $$('#main [data-all][aria-pressed]')) {
    button.ariaPressed = String(whole)
    button.innerHTML = wholeFace()
  }
}

/** Silences the player, and takes back whatever it was to do next. */
export function hzHush() {
  if (!hzP) return
  hzP.pause()
  hzP.onended = hzP.ontimeupdate = hzP.onloadedmetadata = null
  setWhole(false)
}

/** The player, silent. */
function hzPlayer() {
  if (!hzP) {
    hzP = new Audio()
    hzP.onerror = () => {
      hzHush()
      toast('تعذّر تشغيل التسجيل')
    }
    onShow((next, cur) => next !== cur && hzHush())
  }
  hzHush()
  return hzP
}

const speaker: Player = {
  on: () => !!hzP && !hzP.paused,
  sounds: () => !!hzP && !hzP.paused,
  pause: hzHush,
  play: () => {},
  stop: hzHush,
}

function play(player: HTMLAudioElement) {
  begins(speaker)
  return player.play().catch(() => {})
}

/** Plays a recording between two times, in seconds. */
function hzPlayAt(link: string, from: number, to: number) {
  const player = hzPlayer()
  player.onloadedmetadata = () => {
    player.currentTime = Math.max(0, from)
    void play(player)
  }
  player.ontimeupdate = () => player.currentTime >= to && player.pause()
  player.src = link
}

/** Plays the word that starts at t and lasts d, with a little of what is around it. */
export const hzPlay = (link: string, t: number, d: number) =>
  hzPlayAt(link, t - 0.6, t + Math.max(d, 0.6) + 0.8)

/** Plays the recordings one after the other, or stops them. */
export function hzPlayAll(links: string[]) {
  if (whole) return hzHush()
  const player = hzPlayer()
  const waiting = [...links]
  const next = () => {
    const link = waiting.shift()
    if (link === undefined) return hzHush()
    player.src = link
    void play(player)
  }
  player.onended = next
  setWhole(true)
  next()
}
