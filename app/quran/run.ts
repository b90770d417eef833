/** A few ayat in a row, for the verse to reflect on and the feelings. Needs the Quran. */
import { esc } from '../runtime/text'
import { quoted } from './ayat'
import { ayahRange, meant, numbered } from './item'
import { sName } from './model'
import type { Run } from './reflections'

export function runReference([surah, first, last = first]: Run) {
  return last > first
    ? `سورة ${sName(surah)} · الآيات ${first}-${last}`
    : `سورة ${sName(surah)} · الآية ${first}`
}

/** Their text, and outside Arabic their meaning. */
export function runHTML([surah, first, last]: Run) {
  const range = ayahRange(first, last)
  // among several each begins with its number, since the translation has no full stops
  const meanings = meant(surah, range)
    .map(({ numbers, text }, _, { length }) => (length > 1 ? `<b>${numbers}</b>\u00A0` : '') + esc(text))
    .join(' ')
  return `<p class="q">${range.map(ayah => numbered(quoted(surah, ayah), ayah)).join(' ')}</p>
    ${meanings && `<p class="enmean" dir="auto" data-ar>${meanings}</p>`}`
}
