/** The line above a page: surah, page and juz, each a button. It stays Arabic in every language. */

import './header.css'
import { toAI } from '../../runtime/text'
import { JUZ_N } from '../../runtime/translation/suras'
import { pgInfo } from '../ayat'
import { Q } from '../model'

/** Odd pages lie on the right of the opened book. */
export const sideMark = (p: number) =>
  `<i class="side" aria-hidden="true"><i class="${p % 2 ? '' : 'in'}"></i><i class="${p % 2 ? 'in' : ''}"></i></i>`

/** The line over each of two facing pages. */
export function plainHeadHTML(p: number) {
  if (!Q) return ''
  const { s, j } = pgInfo(p)
  return `<span>سورة ${Q.surahs[s - 1][1]} · الجزء ${JUZ_N[j - 1]}</span>`
}

/** The header line over a single page. */
export function mHeadHTML(p: number) {
  if (!Q) return ''
  const { s, j, h, qj } = pgInfo(p)
  const [, name, ayat] = Q.surahs[s - 1]
  return `<button type="button" data-mh="s" aria-label="عن سورة ${name}">${toAI(s)} ${name} <small>(${toAI(ayat)})</small></button>
    <button type="button" data-mh="p" aria-label="عن صفحة ${p}">${sideMark(p)} ${toAI(p)}</button>
    <button type="button" data-mh="j" aria-label="عن الجزء والحزب">الجزء ${toAI(j)} <small>الحزب ${toAI(h)} (${toAI(qj)}/${toAI(8)})</small></button>`
}
