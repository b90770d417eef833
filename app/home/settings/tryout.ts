/** Sounds that are tried out in the settings, one at a time. Whoever recited goes on after them. */
import { playFirst } from '../../prayer/recordings'
import { onShow } from '../../runtime/router'
import { toast } from '../../runtime/sheet'
import { ends, interrupts, type Player } from '../../runtime/sounding'

let audio: HTMLAudioElement | undefined
let trial: { sound: string } | undefined

/** Which one is being tried. */
export const tried = () => trial?.sound

let paint = () => {}
/** The lists of sounds fill this, to show what plays. */
export const onTrial = (repaint: () => void) => (paint = repaint)

function stop() {
  if (!trial) return
  trial = undefined
  audio!.pause()
  paint()
  ends()
}

/** Ends a trial at a command from outside, which asks for silence, not for what was interrupted. */
function hush() {
  ends(true)
  stop()
}

const player: Player = { on: () => !!trial, sounds: () => !!trial, pause: hush, play: () => {}, stop: hush }

/** Plays the first of its files that can be played. A second press ends it. */
export async function tryOut(sound: string, files: string[]) {
  if (sound === tried()) return stop()
  if (!audio) {
    audio = new Audio()
    // the sound has ended, or a headset has paused it
    audio.addEventListener('pause', () => audio!.paused && stop())
    onShow((next, cur) => next !== cur && stop())
  }
  interrupts(player)
  const mine = { sound }
  trial = mine
  paint()
  if ((await playFirst(audio, files, () => trial === mine)) || trial !== mine) return
  stop()
  toast('تعذّر تشغيل الصوت')
}
