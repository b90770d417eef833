/** What the single plan counts as memorised, and of that what is to be reviewed and consolidated today. */
import { type Ayah, ayPage, gIdx, quarterOf } from '../quran/ayat'
import { hpChunk, hpSeq, pagesOf } from './portions'
import type { Single } from './single'

/** The ayat that are memorised: those from before the plan, then those that it has added. */
export const hpKnown = ({ known, from, to, pos }: Single) => [
  ...(known ? hpSeq(...known) : []),
  ...hpSeq(from, to).slice(0, pos),
]

/** Pages to review in a day, so that these ayat are gone through in a cycle. */
export const reviewSize = (ayat: Ayah[], cycle: number) => Math.max(0.5, pagesOf(ayat) / cycle)

/** Today's review: from where the last one ended, and round to the beginning. */
export function hpReviewChunk(plan: Single) {
  const known = hpKnown(plan)
  const from = plan.rpos % Math.max(1, known.length)
  return hpChunk([...known.slice(from), ...known.slice(0, from)], 0, {
    u: 'p',
    v: reviewSize(known, plan.cycle),
  })
}

/** Which page, quarter or the like an ayah lies in. */
const UNIT_OF: Record<Single['tUnit'], (surah: number, ayah: number) => number> = {
  ayah: gIdx,
  page: ayPage,
  rub: (surah, ayah) => quarterOf(gIdx(surah, ayah)),
  surah: surah => surah,
  // a juz can begin in the middle of a page
  juz: (surah, ayah) => Math.floor(quarterOf(gIdx(surah, ayah)) / 8),
}

/** What to consolidate: the last known ayat, as far back as they lie in one unit. */
export function hpTarget(plan: Single) {
  const known = hpKnown(plan)
  const units = known.map(ayah => UNIT_OF[plan.tUnit](...ayah))
  return known.slice(units.findLastIndex(unit => unit !== units.at(-1)) + 1)
}
