/** When each ayah of a whole surah's recording is read, and each word where that is published. */
import { Q } from '../quran/model'
import { AYAH_TIMINGS, WORD_TIMINGS } from '../runtime/hosts'
import { AK_MQ, AK_QDC } from './voices'

/** The ayah, its start and end in ms, and its words. */
export type Timing = { a: number; f: number; t: number; w: [place: number, start: number, end: number][] }

type OfWords = { verse_key: string; timestamp_from: number; timestamp_to: number; segments?: number[][] }
type OfAyat = { ayah: number; start_time: number; end_time: number }

async function ask(address: string) {
  const answer = await fetch(address, { signal: AbortSignal.timeout(30_000) })
  if (!answer.ok) throw new Error(`timings: ${answer.status}`)
  return answer.json()
}

async function ofAyat(id: number, surah: number): Promise<Timing[]> {
  const ayat: OfAyat[] = await ask(`${AYAH_TIMINGS}?surah=${surah}&read=${id}`)
  return ayat
    .filter(({ ayah }) => ayah >= 1)
    .map(one => ({ a: Number(one.ayah), f: one.start_time, t: one.end_time, w: [] }))
}

async function ofWords(id: number, surah: number): Promise<Timing[]> {
  const { audio_files } = await ask(`${WORD_TIMINGS}/${id}/audio_files?chapter=${surah}&segments=true`)
  return audio_files[0].verse_timings.map((one: OfWords) => ({
    a: Number(one.verse_key.split(':')[1]),
    f: one.timestamp_from,
    t: one.timestamp_to,
    w: (one.segments ?? []).filter(word => word.length >= 3),
  }))
}

/** Whether every ayah has its time: a list that lacks some would show one while another is read. */
const whole = (timings: Timing[], surah: number) =>
  timings.length === Q!.surahs[surah - 1][2] && timings.every(({ a, t }, i) => a === i + 1 && t > 0)

/** The answers by reciter and surah. A failure is forgotten. */
const AKT = new Map<string, Promise<Timing[] | null>>()

export const otherRiwayah = (reciter: string) => !!AK_MQ[reciter]?.[2]
export const isTimed = (reciter: string) => (reciter in AK_QDC || reciter in AK_MQ) && !otherRiwayah(reciter)

/** The timings of a surah in a reciter's voice; null when there are none. */
export async function akTim(reciter: string, surah: number) {
  if (!isTimed(reciter)) return null
  const key = `${reciter}:${surah}`
  if (!AKT.has(key)) {
    const asked = reciter in AK_MQ ? ofAyat(AK_MQ[reciter][0], surah) : ofWords(AK_QDC[reciter][0], surah)
    AKT.set(
      key,
      asked.then(timings => (whole(timings, surah) ? timings : null)).catch(() => null),
    )
  }
  const timings = await AKT.get(key)!
  if (!timings) AKT.delete(key)
  return timings
}

/** The ayah that is read at a moment: before the first it is the first, and after the last the last. */
export const ayahAt = (timings: Timing[], ms: number) => timings.find(({ t }) => t > ms) ?? timings.at(-1)!

/**
 * Which of the `shown` words is being read, or -1. Where the service counts the words otherwise, its count is spread
 * over ours. A reciter who goes back to repeat some words adds entries, but no words.
 */
export function wordAt({ w }: Timing, ms: number, shown: number) {
  const index = (w.find(([, start, end]) => start <= ms && ms < end)?.[0] ?? 0) - 1
  const counted = Math.max(...w.map(([place]) => place))
  if (index < 0 || counted === shown) return index
  return Math.min(shown - 1, Math.round((index * (shown - 1)) / Math.max(1, counted - 1)))
}
