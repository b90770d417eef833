/** Who recites the day's message, and the recitation: one ayah after another, then silence. */
import { ayPre, aySrc, forget } from '../listening/ahead'
import { release, watchStall } from '../listening/mediakeys'
import { players, silence } from '../listening/players'
import { ayahReciters, fullName } from '../listening/reciters'
import { NET_FAIL, retries } from '../listening/retry'
import { akSrc } from '../listening/sources'
import { ADHKAR_RECITER, DEFAULT_RECITER, EA_MIRROR } from '../listening/voices'
import { ayahRange } from '../quran/item'
import type { Run } from '../quran/reflections'
import { toast } from '../runtime/sheet'
import { store } from '../runtime/store'

/** Two stand first, the others follow in the table's order. */
const DM_REC = [...new Set([ADHKAR_RECITER, DEFAULT_RECITER, ...ayahReciters().map(([key]) => key)])]

export function dmRec() {
  const key = store.get<unknown>('dmRec', null)
  return DM_REC.find(known => known === key) ?? DM_REC[0]
}

export const dmReciters = () => DM_REC.map(key => [key, fullName(key)] as const)

let dmAudio: HTMLAudioElement | undefined
/** The recordings not yet heard to their end; none when nothing is recited. */
let left: string[] = []
let voice = ''
let changed = () => {}

/** Called whenever the recitation starts or stops. */
export const onRecital = (paint: () => void) => (changed = paint)
export const dmPlaying = () => left.length > 0

function sound(source: string) {
  dmAudio!.src = source
  // a recording that can't be loaded is told by the element, and is tried again from there
  dmAudio!.play().catch(error => error.name === 'NotAllowedError' && dmStop())
}

const ladder = retries(sound)

export function dmStop() {
  if (!dmPlaying()) return
  ladder.reset()
  left = []
  release(dmAudio!)
  changed()
}

function playFirst() {
  ladder.reset()
  sound(aySrc(left[0]))
  if (left[1]) ayPre(left[1], left[0])
}

function ended() {
  if (left.length < 2) return dmStop()
  left.shift()
  playFirst()
}

function failed() {
  if (!dmPlaying()) return
  if (dmAudio!.src.startsWith('blob:')) forget(left[0])
  if (ladder.failed(left[0], voice in EA_MIRROR)) return
  dmStop()
  toast(NET_FAIL)
}

/** Another player that sounds gives way. */
export function dmPlay([surah, first, last]: Run) {
  if (!dmAudio) {
    dmAudio = Object.assign(new Audio(), { onended: ended, onerror: failed })
    watchStall(dmAudio, failed, ['progress'])
    players.message = { on: dmPlaying, stop: dmStop }
  }
  silence('radio', 'quran', 'ayah', 'ruqyah')
  voice = dmRec()
  left = ayahRange(first, last).map(ayah => akSrc(voice, surah, ayah))
  playFirst()
  changed()
}
