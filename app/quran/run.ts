/** A few ayat in a row, for the verse to reflect on and the feelings. Needs the Quran. */
import { quoted } from './ayat'
import { ayahRange, meaningOf, numbered } from './item'
import { sName } from './model'
import type { Run } from './reflections'

export function runReference([surah, first, last = first]: Run) {
  return last > first
    ? `سورة ${sName(surah)} · الآيات ${first}-${last}`
    : `سورة ${sName(surah)} · الآية ${first}`
}

/** The text of some ayat, and outside Arabic their meaning. */
export function runHTML([surah, first, last]: Run) {
  const range = ayahRange(first, last)
  const meanings = meaningOf(surah, range)
  return `<p class="q">${range.map(ayah => numbered(quoted(surah, ayah), ayah)).join(' ')}</p>
    ${meanings && `<p class="enmean" dir="auto" data-ar>${meanings}</p>`}`
}
