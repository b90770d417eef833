/** The index: to a surah, a juz, a hizb or a page. */

import './contents.css'
import { enterPresses, segment, sheetHead } from '../../runtime/controls'
import { openSheet, toast } from '../../runtime/sheet'
import { $, $$, ar, nOf } from '../../runtime/text'
import { EN } from '../../runtime/translation/lang'
import { JUZ_N } from '../../runtime/translation/suras'
import { ayPage, gAy, RUB } from '../ayat'
import { mkRub } from '../khatma'
import { Q, sName } from '../model'
import { goTo } from './reader'
import { PAGES, page } from './state'
import { rGoAyah } from './toayah'

type Tab = 's' | 'j' | 'h' | 'p'

const TABS: Record<Tab, string> = { s: 'السورة', j: 'الجزء', h: 'الحزب', p: 'الصفحة' }

const row = (to: string, n: number, title: string, line: string, more = '') =>
  `<div class="row idx"><button type="button" class="leads" ${to}><span class="ico">${n}</span>
   <span class="grow"><b>${title}</b><small>${line}</small></span></button>${more}</div>`

/** The way to where a quarter begins, which may be far down its page. */
function toQuarter(quarter: number) {
  const [s, a] = gAy(RUB[quarter])
  return `data-goto="${ayPage(s, a)}" data-surah="${s}" data-ayah="${a}"`
}

const PARTS = [
  ['¼', (h: number, p: number) => `ربع الحزب ${h}، صفحة ${p}`],
  ['½', (h: number, p: number) => `نصف الحزب ${h}، صفحة ${p}`],
  ['¾', (h: number, p: number) => `ثلاثة أرباع الحزب ${h}، صفحة ${p}`],
] as const

function hizbRow(h: number) {
  const first = (h - 1) * 4
  const pages = mkRub().slice(first, first + 4)
  const quarters = PARTS.map(
    ([sign, name], k) =>
      `<button type="button" class="chip" ${toQuarter(first + k + 1)} aria-label="${name(h, pages[k + 1])}">${sign}</button>`,
  )
  const juz = JUZ_N[Math.floor((h - 1) / 2)]
  return row(toQuarter(first), h, `الحزب ${h}`, `الجزء ${juz} · صفحة ${pages[0]}`, quarters.join(''))
}

function pane(tab: Tab) {
  if (tab === 'p')
    return `<div class="goto"><input class="field" type="number" id="idxP" min="1" max="${PAGES}" placeholder="اكتب رقم الصفحة (1 - 604)">
      <button type="button" class="btn" id="idxGo">افتح</button></div>
      <div class="pgrid">${Array.from({ length: PAGES }, (_, i) => `<button type="button" data-goto="${i + 1}" ${i + 1 === page ? 'class="on"' : ''}>${i + 1}</button>`).join('')}</div>`
  if (!Q) return ''
  const rows = {
    s: () =>
      Q!.surahs.map(([n, , ayat, p]) =>
        row(
          `data-goto="${p}" data-surah="${n}"`,
          n,
          `سورة ${sName(n)}`,
          `${EN ? `${ayat} آية` : nOf(ayat, 'آية')} · صفحة ${p}`,
        ),
      ),
    j: () =>
      Q!.juz.map(([n, p]) =>
        row(
          toQuarter((n - 1) * 8),
          n,
          `الجزء ${JUZ_N[n - 1]}`,
          `يبدأ بسورة ${sName(Q!.pages[p - 1][0][0])} · صفحة ${p}`,
        ),
      ),
    h: () => Array.from({ length: 60 }, (_, i) => hizbRow(i + 1)),
  }
  return `<div class="list idxlist">${rows[tab]().join('')}</div>`
}

export function mushafIndex(tab: Tab) {
  openSheet(
    `${sheetHead('الفهرس')}${segment('idx', tab, Object.entries(TABS))}<div id="idxPane"></div>`,
    'in-contents',
  )
  for (const button of $$('#sheet [data-idx]'))
    button.addEventListener('click', () => showPane(button.dataset.idx as Tab))
  showPane(tab)
  $('#idxP')?.focus()
}

function showPane(tab: Tab) {
  for (const button of $$('#sheet [data-idx]'))
    button.setAttribute('aria-pressed', String(button.dataset.idx === tab))
  $('#idxPane')!.innerHTML = pane(tab)
  wirePages()
  const go = () => {
    const p = Number(ar($<HTMLInputElement>('#idxP')!.value))
    if (Number.isInteger(p) && p >= 1 && p <= PAGES) void goTo(p)
    else toast('اكتب رقم من 1 لـ 604')
  }
  $('#idxGo')?.addEventListener('click', go)
}

/** Buttons of a sheet that carry a page go there; a grid or a list opens at the current one. */
export function wirePages() {
  for (const button of $$('#sheet [data-goto]'))
    button.addEventListener('click', () => {
      const [p, surah, ayah] = ['goto', 'surah', 'ayah'].map(name => Number(button.dataset[name]))
      void (ayah ? rGoAyah(p, surah, ayah) : goTo(p, 0, surah))
    })
  enterPresses('.goto input', '.goto .btn')
  const box = $('#sheet :is(.pgrid, .idxlist)')
  const here = $('#sheet .pgrid .on') ?? $$('#sheet .leads').findLast(row => Number(row.dataset.goto) <= page)
  if (box && here) box.scrollTop = here.offsetTop - (box.clientHeight - here.offsetHeight) / 2
}
