/** Where a reciter goes on from the place that another has reached: each has a second of his own for every ayah. */
import { akSecond, akSeconds, akSur, keepSecond } from './reached'
import { akTim, ayahAt, isTimed } from './timings'

/** The second that was found. `told` are the reciters whose places it stands for, too, if an ayah was found. */
let found: { of: string; second: number; told?: string[] } = { of: '', second: 0 }
const nameOf = (reciter: string) => JSON.stringify([akSur(), reciter, akSeconds()])

/** Whether the place is one in this reciter's own recording. */
export const isOwn = (reciter: string) => (akSeconds().at(-1)?.[0] ?? reciter) === reciter

/** A reciter's second of the surah; undefined until `findSecond` has found it. */
export function secondOf(reciter: string) {
  if (isOwn(reciter)) return akSecond()
  return found.of === nameOf(reciter) ? found.second : undefined
}

/** The beginning of the ayah that was being read, where both recordings are timed. */
async function sameAyah(surah: number, [other, second]: [string, number], reciter: string) {
  const [theirs, his] = await Promise.all([akTim(other, surah), akTim(reciter, surah)])
  if (!theirs || !his) return
  const { a } = ayahAt(theirs, Math.round(second * 1000))
  return a > 1 ? his[a - 1].f / 1000 : 0
}

/** Finds the second by the latest of the other reciters whose ayah is known. */
async function search(reciter: string, others: [string, number][]) {
  const surah = akSur()
  for (const [i, one] of others.entries()) {
    const second = await sameAyah(surah, one, reciter)
    if (second === undefined) continue
    const told = others.slice(i).map(([other]) => other)
    return { second, told: told.filter(isTimed) }
  }
}

/** The timings are a help: he is not kept waiting for a service that is silent. */
const PATIENCE = 3000

/** Finds a reciter's second. Without timings he goes on where he was, or begins the surah; all keep their places. */
export async function findSecond(reciter: string) {
  if (isOwn(reciter) || (found.told && found.of === nameOf(reciter))) return
  const [of, all] = [nameOf(reciter), akSeconds()]
  const own = all.find(([other]) => other === reciter)?.[1] ?? 0
  const others = all.filter(([other]) => other !== reciter).toReversed()
  const late = new Promise<undefined>(done => setTimeout(done, PATIENCE))
  const same = await Promise.race([search(reciter, others), late])
  found = { of, second: Math.max(own, same?.second ?? 0), told: same?.told }
}

/** Makes the place that was found the reciter's. One at another ayah becomes his only when he is heard there. */
export function takePlace(reciter: string) {
  const { second, told } = found
  if (told) keepSecond(reciter, second, told)
  return second
}
