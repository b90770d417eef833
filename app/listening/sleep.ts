/** The sleep timer, one for whoever recites when its time comes: it lets the voice sink, and ends it. */
import { toast } from '../runtime/sheet'
import { sounding } from '../runtime/sounding'
import { applyVolume } from './element'
import { onPlayback, type Steered, tellPlayback } from './players'

export const GOOD_NIGHT = 'توقفت التلاوة، تصبح على خير'

/** Minutes, or the end of whichever surah plays; 0 is no timer. */
export let SLEEP: number | 'end' = 0

let timer: ReturnType<typeof setTimeout> | undefined
/** When the voice is to be silent. */
let until = 0
/** Whose voice sinks. */
let sinking: Steered | undefined

/** Who recites. The call to prayer has no such element, and isn't for this timer to end. */
const reciting = () => sounding().find(player => 'element' in player) as Steered | undefined

/** Who pauses the voice while it sinks, or starts another, is awake. */
const wake = () => sinking && !sinking.sounds() && sleepSet(0)

function sink(part: number) {
  applyVolume(Math.max(0, part))
  if (part > 0) timer = setTimeout(sink, 1000, part - 1 / 15)
  else {
    const player = sinking!
    sleepSet(0)
    player.stop()
    toast(player.lasting ? GOOD_NIGHT : 'انتهى مؤقّت النوم')
  }
}

/** Looks at the clock each second: while the computer sleeps no timer runs, and on waking the time may be over. */
function due() {
  const left = until - Date.now()
  if (left > 15_000) {
    timer = setTimeout(due, Math.min(left - 15_000, 1000))
    return
  }
  sinking = reciting()
  if (sinking) sink(left > 0 ? 1 : 0)
  // a recitation goes on after a word that interrupts it
  else if (sounding().length) timer = setTimeout(due, 1000)
  else sleepSet(0)
}

/** Sets the timer anew, or ends it. */
export function sleepSet(choice: typeof SLEEP) {
  clearTimeout(timer)
  if (sinking) applyVolume(1)
  sinking = undefined
  SLEEP = choice
  if (choice && choice !== 'end') {
    until = Date.now() + choice * 60_000
    due()
  }
  if (!onPlayback.includes(wake)) onPlayback.push(wake)
  tellPlayback()
}
