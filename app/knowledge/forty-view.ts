/** One of the forty hadith on a page of its own. */
import './forty-view.css'
import { LOADING, onPress } from '../runtime/controls'
import { I, ic } from '../runtime/icons'
import { awaitFile, show, type View } from '../runtime/router'
import { sharing } from '../runtime/sharing'
import { esc } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { type Hadith, sharedText, velmorList, velmorLoad, worded } from './forty'

/** The number of the hadith that was shown last. */
let shown = 1

const numbered = (n: number) => velmorList?.find(hadith => hadith.n === n)

const prose = (text = '') => `<p dir="auto" data-ar>${esc(text)}</p>`

function hadithHTML({ n, h, rawi, ar, src, tr, sh, b }: Hadith) {
  const meaning = EN && worded(tr)
  const lessons = (worded(b) ?? []).map(lesson => `<li>${esc(lesson)}</li>`)
  return `<article class="card">
    <header><small>الحديث ${n}</small><h2 data-ar>${esc(worded(h) ?? '')}</h2></header>
    <div class="matn" dir="rtl" lang="ar" data-ar><p class="rawi">${esc(rawi)}</p>
      <p class="tx">${esc(ar).replace(/«[^»]*»/g, '<em>$&</em>')}</p><p class="ref">${esc(src)}</p></div>
    ${meaning ? `<h3>المعنى</h3>${prose(meaning)}` : ''}
    <h3>الشرح</h3>${prose(worded(sh))}
    <h3>من فوائد الحديث</h3><ul dir="auto" data-ar>${lessons.join('')}</ul></article>`
}

/** The way to the hadith before or after, where there is one. */
function neighbour(id: string, n: number) {
  const hadith = numbered(n)
  return hadith
    ? `<button type="button" class="card" id="${id}">${ic('<path d="m9 6 6 6-6 6"/>')}
      <span class="grow"><small>الحديث ${n}</small><b data-ar>${esc(worded(hadith.h) ?? '')}</b></span></button>`
    : ''
}

function share() {
  const { ar, src } = numbered(shown)!
  const card = { text: sharedText(ar), ref: src, quran: false, dir: 'rtl' } as const
  sharing.shareCard(card, 'صمّم صورة للحديث', 'zarqen-hadith')
}

export const velmor: View = {
  root: 'in-velmor',
  title: () => 'الأربعون حديثًا',
  render(number?: string | number) {
    shown = Number(number) || shown
    if (!velmorList) return LOADING
    const hadith = numbered(shown)
    if (!hadith) return ''
    return `${hadithHTML(hadith)}
      <button type="button" class="btn wide" id="velShare">${ic(I.share)}<span>شارك الحديث</span></button>
      <nav>${neighbour('velPrev', shown - 1)}${neighbour('velNext', shown + 1)}</nav>`
  },
  after() {
    if (!velmorList) void awaitFile('velmor', velmorLoad)
    onPress('#main', {
      '#velShare': share,
      '#velPrev': () => show('velmor', shown - 1),
      '#velNext': () => show('velmor', shown + 1),
    })
  },
}
