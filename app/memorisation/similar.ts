/** Ayat that share a run of words with others, and the sheet that sets them side by side. */
import './similar.css'
import { type Ayah, ayahText, ayLabel, ayPage, gIdx, pageAttr } from '../quran/ayat'
import { Q } from '../quran/model'
import { onPress, sheetHead } from '../runtime/controls'
import { cur } from '../runtime/router'
import { closeSheet, openSheet } from '../runtime/sheet'
import { esc } from '../runtime/text'
import { hzWkGo } from './weak'

/** The other ayah, the words they share, and the word at which those begin here and there, from 0. */
export type Twin = [surah: number, ayah: number, length: number, here: number, there: number]

/** What `hzmutash.json` holds: by "2:255", one to six twins, the longest run first. */
export type Twins = Record<string, Twin[]>

/** The table, once it has come. */
export let MUT: Twins | undefined
let coming: Promise<Twins> | undefined

/** The table. When it can't be had it is empty, and the next call asks again. */
export const mutData = () =>
  (coming ??= fetch('hzmutash.json')
    .then(answer => (answer.ok ? answer.json() : Promise.reject()))
    .then(table => (MUT = table))
    .catch(() => {
      coming = undefined
      return {}
    }))

/** The twins of an ayah; none until the table is there. */
export const mutOf = (surah: number, ayah: number) => MUT?.[`${surah}:${ayah}`] ?? []

/** So many words of an ayah in everyday spelling, from a word on. */
export function mutRun(surah: number, ayah: number, from: number, length: number) {
  const words = ayPage(surah, ayah) ? Q!.search[gIdx(surah, ayah) - 1][3].split(/\s+/) : []
  return words.slice(from, from + length).join(' ')
}

const quoted = (ayah: Ayah) => `<b>${ayLabel(ayah)}</b><p class="q" dir="rtl">${esc(ayahText(...ayah))}</p>`

const twinCard = (own: Ayah, [s, a, length, here]: Twin) => `<div class="card twin">${quoted([s, a])}
  <p class="ref"><span>المشترك:</span> <bdi data-ar lang="ar">«${esc(mutRun(...own, here, length))}»</bdi></p>
  <button type="button" class="link" data-close ${pageAttr(s, a)}>افتحها في المصحف ‹</button></div>`

/** Opens the sheet of an ayah's twins, unless the user has gone elsewhere before the table came. */
export async function mutSheet(surah: number, ayah: number) {
  const askedIn = cur
  await mutData()
  if (cur !== askedIn) return
  const own: Ayah = [surah, ayah]
  const twins = mutOf(...own)
  openSheet(
    `${sheetHead('آيات تشبهها')}
    <p class="lead">انتبه لما يختلف بعد الكلمات المشتركة، فهو موضع الخطأ عند كثير من الحفّاظ.</p>
    <div class="card tint twin">${quoted(own)}</div>
    ${twins.map(twin => twinCard(own, twin)).join('') || '<p class="lead center">لا توجد آيات تشبهها كثيرًا.</p>'}
    <button type="button" class="btn wide" id="mtGo">سمّع هذه الآيات معًا</button>`,
    'in-similar',
  )
  onPress('#sheet', {
    '#mtGo': () => {
      closeSheet()
      hzWkGo([own, ...twins.map(([s, a]): Ayah => [s, a])].sort((x, y) => gIdx(...x) - gIdx(...y)))
    },
  })
}
