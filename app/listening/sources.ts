/** The address of a recording: one ayah, one surah, one word. */
import { AYAH_AUDIO, AYAH_MIRROR, SURAH_AUDIO, SURAH_SECOND, WORD_AUDIO } from '../runtime/hosts'
import { AK_FULL, AK_MQ, AK_QDC, DEFAULT_RECITER, EA_DIR } from './voices'

const three = (n: number) => String(n).padStart(3, '0')

/** The name of an ayah's file: 002255. */
const ayF = (surah: number, ayah: number) => three(surah) + three(ayah)

/** One ayah on the host that has every ayah. A voice without a folder there is the first reciter's. */
export const eaUrl = (reciter: string, surah: number, ayah: number) =>
  `${AYAH_AUDIO}/${EA_DIR[reciter] ?? EA_DIR[DEFAULT_RECITER]}/${ayF(surah, ayah)}.mp3`

/** The address that players take for one ayah. Only a phone keeps recordings, so here it is always the host's. */
export const akSrc = eaUrl

/** The same ayah on the mirror. */
export const mirrored = (address: string) => address.replace(AYAH_AUDIO, AYAH_MIRROR)

/** One whole surah. */
export function akFull(reciter: string, surah: number) {
  const second = AK_MQ[reciter]
  if (second) return `${SURAH_SECOND}/${second[1]}${three(surah)}.mp3`
  const timed = AK_QDC[reciter]
  if (timed) return `${SURAH_AUDIO}/${timed[1]}${timed[2] ? three(surah) : surah}.mp3`
  return `${SURAH_AUDIO}/quran/${AK_FULL[reciter] ?? AK_FULL[DEFAULT_RECITER]}/${three(surah)}.mp3`
}

/** A word spoken alone, by its place in the ayah from 1. */
export const wordUrl = (surah: number, ayah: number, place: number) =>
  `${WORD_AUDIO}/wbw/${three(surah)}_${three(ayah)}_${three(place)}.mp3`
