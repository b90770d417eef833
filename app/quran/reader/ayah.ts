/** Everything one can do with an ayah of the page. */

import './sheets.css'
import { onPress, sheetHead } from '../../runtime/controls'
import { I, ic } from '../../runtime/icons'
import { sharing } from '../../runtime/sharing'
import { closeSheet, closeThen, openSheet, toast } from '../../runtime/sheet'
import { $, esc } from '../../runtime/text'
import { EN } from '../../runtime/translation/lang'
import { ayahText, ayPage, quoted, rangeList } from '../ayat'
import { isFav, toggleFav } from '../favs'
import { forOtherFaces, nameShown, Q, sName } from '../model'
import { recite } from '../recite'
import { ghrbSheet, offerMeanings, wbwSheet } from '../wordmeaning'
import { keepInSight } from './beside'
import { aycSet, colourRow, wireColours } from './colours'
import { pagesShown } from './look'
import { akmSheet } from './marks'
import { markAyah } from './overlay'
import { aycAll } from './records'
import { el } from './state'
import { openTafsir } from './tafsir-sheet'
import { rtTile } from './tile'

/** On the typed page, this word takes the selected look from the one that had it. */
export function selectTyped(word?: Element) {
  for (const one of el.text().querySelectorAll('.sel')) one.classList.remove('sel')
  word?.classList.add('sel')
}

/** The tafsir of one ayah, with the others that are on show to choose from. */
export function ayahTafsir(s: number, a: number) {
  const p = ayPage(s, a)
  keepInSight(p)
  const pages = pagesShown().includes(p) ? pagesShown() : [p]
  const place = pages.flatMap(p => Q!.pages[p - 1]).findIndex(ayah => ayah[0] === s && ayah[1] === a)
  openTafsir('ayah', place, pages)
}

async function copy(s: number, a: number) {
  closeSheet()
  try {
    await navigator.clipboard.writeText(`﴿${forOtherFaces(ayahText(s, a))}﴾ [${nameShown(s)}: ${a}]`)
    toast('نُسخت الآية')
  } catch {
    toast('النسخ غير متاح هنا')
  }
}

export function ayahSheet(s: number, a: number) {
  if (!Q) return
  const id = `ay:${s}:${a}`
  const loved = isFav(id)
  keepInSight(ayPage(s, a))
  selectTyped()
  markAyah(s, a)
  openSheet(
    `
    ${sheetHead(`سورة ${sName(s)}`, `<span class="badge">الآية ${a}</span>`)}
    <p class="q aytext" dir="rtl">${esc(quoted(s, a))}</p>
    <div class="racts">
      <button type="button" class="btn" id="ayTafsir">${ic(I.book)}<span>التفسير</span></button>
      <button type="button" class="btn soft" id="ayPlay">${ic(I.play)}<span>استمع من هنا</span></button>
    </div>
    ${colourRow('لوّن الآية', aycAll()[`${s}:${a}`])}
    <div class="rtiles">
      ${rtTile('ayWords', EN ? 'كلمة كلمة' : 'معاني الكلمات', 'words')}
      ${rtTile('ayShare', 'صمّم صورة', 'image')}
      ${rtTile('ayCopy', 'نسخ', 'copy')}${rtTile('ayMark', 'علامة', 'bookmark')}
      ${rtTile('ayFav', loved ? 'في مفضلتي' : 'مفضلة', 'star', loved)}
    </div>`,
    'in-rsheet',
  )
  void offerMeanings($('#ayWords')!)
  wireColours(colour => aycSet(s, a, colour))
  onPress('#sheet', {
    '#ayTafsir': () => ayahTafsir(s, a),
    '#ayPlay': () => {
      closeSheet()
      recite.play(rangeList(s, a, 'page'), 1)
    },
    '#ayWords': () => (EN ? wbwSheet(s, a) : ghrbSheet(s, a)),
    '#ayShare': () => closeThen(() => sharing.shareAyah(s, a)),
    '#ayCopy': () => copy(s, a),
    '#ayMark': () => closeThen(() => akmSheet(s, a)),
    '#ayFav': () => {
      toggleFav({ id, k: 'ayah', s, a, b: a, r: `سورة ${Q!.surahs[s - 1][1]} · الآية ${a}` })
      closeSheet()
    },
  })
}
