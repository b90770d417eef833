/** Who recites the day's message, and the recitation: one ayah after another, then silence. */
import { recital } from '../listening/recital'
import { ayahReciters, fullName } from '../listening/reciters'
import { ADHKAR_RECITER, DEFAULT_RECITER } from '../listening/voices'
import type { Ayah } from '../quran/ayat'
import { ayahRange } from '../quran/item'
import type { Run } from '../quran/reflections'
import { store } from '../runtime/store'

/** The reciters on offer: two stand first, the others follow in the table's order. */
const DM_REC = [...new Set([ADHKAR_RECITER, DEFAULT_RECITER, ...ayahReciters().map(([key]) => key)])]

export function dmRec() {
  const key = store.get<unknown>('dmRec', null)
  return DM_REC.find(known => known === key) ?? DM_REC[0]
}

export const dmReciters = () => DM_REC.map(key => [key, fullName(key)] as const)

let changed = () => {}
/** Called whenever the recitation starts or stops. */
export const onRecital = (paint: () => void) => (changed = paint)

const voice = recital(() => changed())
export const dmPlaying = voice.sounds
export const dmWaits = voice.waits
export const dmStop = voice.stop

/** Goes on after a pause, or begins. */
export function dmPlay([surah, first, last]: Run) {
  if (voice.on()) return voice.resume()
  const ayat = ayahRange(first, last).map((ayah): Ayah => [surah, ayah])
  voice.play(ayat, dmRec(), 'رسالة اليوم من القرآن')
}
