/** A few ayat in a row, for the verse to reflect on and the feelings. Needs the Quran. */
import { esc } from '../runtime/text'
import { quoted } from './ayat'
import { ayahRange, numbered } from './item'
import { SAHIH } from './meaning'
import { sName } from './model'
import type { Run } from './reflections'

export function runReference([surah, first, last = first]: Run) {
  return last > first
    ? `سورة ${sName(surah)} · الآيات ${first}-${last}`
    : `سورة ${sName(surah)} · الآية ${first}`
}

/** An ayah's meaning; among several it begins with its number, since the translation has no full stops. */
function meaning(surah: number, ayah: number, alone: boolean) {
  const text = esc(SAHIH?.[`${surah}:${ayah}`] ?? '')
  return alone || !text ? text : `<b>${ayah}</b>\u00A0${text}`
}

/** Their text, and outside Arabic their meaning. */
export function runHTML([surah, first, last]: Run) {
  const range = ayahRange(first, last)
  const meanings = range.map(ayah => meaning(surah, ayah, range.length === 1)).join(' ')
  return `<p class="q">${range.map(ayah => numbered(quoted(surah, ayah), ayah)).join(' ')}</p>
    ${meanings.trim() && `<p class="enmean" dir="auto" data-ar>${meanings}</p>`}`
}
