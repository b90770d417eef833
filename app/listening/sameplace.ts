/** Where a reciter goes on from the place that another has reached: each has a second of his own for every ayah. */
import { akSeconds, akSur } from './place'
import { akTim, ayahAt } from './timings'

let found = { of: '', second: 0 }
const nameOf = (reciter: string) => JSON.stringify([akSur(), reciter, akSeconds()])

/** His second of the surah; undefined until `findSecond` has found it. */
export function secondOf(reciter: string) {
  const latest = akSeconds().at(-1)
  if (!latest || latest[0] === reciter) return latest?.[1] ?? 0
  return found.of === nameOf(reciter) ? found.second : undefined
}

/** The beginning of the ayah that was being read, where both recordings are timed. */
async function sameAyah(surah: number, [other, second]: [string, number], reciter: string) {
  const [theirs, his] = await Promise.all([akTim(other, surah), akTim(reciter, surah)])
  if (!theirs || !his) return
  // whole seconds are kept, and an ayah may have begun since
  const { a } = ayahAt(theirs, second * 1000 + 999)
  return a > 1 ? his[a - 1].f / 1000 : 0
}

/** Without timings he goes on where he himself was, or begins the surah; nobody's place is given up then. */
export async function findSecond(reciter: string) {
  const [of, surah, all] = [nameOf(reciter), akSur(), akSeconds()]
  const own = all.find(([other]) => other === reciter)?.[1] ?? 0
  let same: number | undefined
  for (const one of all.filter(([other]) => other !== reciter).toReversed())
    same ??= await sameAyah(surah, one, reciter)
  found = { of, second: Math.max(own, same ?? 0) }
  return { second: found.second, alone: same !== undefined }
}
