/** Where a reciter goes on from the place that another has reached: each has a second of his own for every ayah. */
import { akSecond, akSeconds, akSur, keepSecond } from './place'
import { akTim, ayahAt } from './timings'

/** `alone`: the ayah was found, so the places of the others are left behind. */
let found = { of: '', second: 0, alone: false }
const nameOf = (reciter: string) => JSON.stringify([akSur(), reciter, akSeconds()])

/** Whether the place is one in his own recording. */
export const isOwn = (reciter: string) => (akSeconds().at(-1)?.[0] ?? reciter) === reciter

/** His second of the surah; undefined until `findSecond` has found it. */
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

/** Without timings he goes on where he himself was, or begins the surah; nobody's place is given up then. */
export async function findSecond(reciter: string) {
  if (isOwn(reciter) || (found.alone && found.of === nameOf(reciter))) return
  const [of, surah, all] = [nameOf(reciter), akSur(), akSeconds()]
  const own = all.find(([other]) => other === reciter)?.[1] ?? 0
  let same: number | undefined
  for (const one of all.filter(([other]) => other !== reciter).toReversed())
    same ??= await sameAyah(surah, one, reciter)
  found = { of, second: Math.max(own, same ?? 0), alone: same !== undefined }
}

/** Makes the place that was found his. One at another ayah becomes his only when he is heard there. */
export function takePlace(reciter: string) {
  if (found.alone) keepSecond(reciter, found.second, true)
  return found
}
