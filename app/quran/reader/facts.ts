/** Short sheets about the surah, the page and the juz under the reader's eyes. */

import './contents.css'
import { sheetHead } from '../../runtime/controls'
import { openSheet } from '../../runtime/sheet'
import { $, ar, toAI } from '../../runtime/text'
import { JUZ_N } from '../../runtime/translation/suras'
import { ayPage, gAy, MADANI, NUMW, pgInfo, QN, RUB } from '../ayat'
import { Q, sName } from '../model'
import { mushafIndex, wirePages } from './contents'
import { sideMark } from './header'
import { goTo } from './reader'
import { clampPage, PAGES, page } from './state'
import { rGoAyah } from './toayah'

type Facts = [label: string, value: string][]

const table = (facts: Facts) =>
  `<dl class="pagefacts">${facts.map(([label, value]) => `<div><dt>${label}</dt><dd>${value}</dd></div>`).join('')}</dl>`

const pageCount = (from: number, to: number) =>
  from === to ? `صفحة ${from}` : `من ${from} إلى ${to} · ${NUMW(to - from + 1, 'صفحة', 'صفحات', 'صفحتان')}`

function surahSheet() {
  const [s, , ayat, first, juz] = Q!.surahs[pgInfo(page).s - 1]
  openSheet(
    `${sheetHead(`سورة ${sName(s)}`)}${table([
      ['ترتيبها في المصحف', `${s} من 114`],
      ['عدد آياتها', NUMW(ayat, 'آية', 'آيات', 'آيتان')],
      ['نزولها', MADANI.includes(s) ? 'مدنية' : 'مكية'],
      ['صفحاتها', pageCount(first, ayPage(s, ayat))],
      ['تبدأ في', `الجزء ${juz}`],
    ])}<p class="ref">المكية ما نزل قبل الهجرة، والمدنية ما نزل بعدها، كما في مصحف المدينة.</p>
    <div class="leadson"><button type="button" class="btn wide" id="mhGo">اذهب إلى أول السورة</button>
    <button type="button" class="btn soft" id="mhIdx">فهرس السور</button></div>`,
    'in-contents',
  )
  $('#mhGo')!.addEventListener('click', () => rGoAyah(first, s, 1))
  $('#mhIdx')!.addEventListener('click', () => mushafIndex('s'))
}

/** All pages, juz by juz. */
function pgGrid(current: number) {
  const cell = (p: number) =>
    `<button type="button" data-goto="${p}" class="${p === current ? 'on' : ''}" aria-label="صفحة ${p}، ${p % 2 ? 'الوجه الأيمن' : 'الوجه الأيسر'}">${sideMark(p)}<span data-ar>${toAI(p)}</span></button>`
  return Q!.juz
    .map(([n, first], i) => {
      const end = (Q!.juz[i + 1]?.[1] ?? PAGES + 1) - 1
      const cells = Array.from({ length: end - first + 1 }, (_, k) => cell(first + k))
      return `<h3>الجزء ${JUZ_N[n - 1]}</h3><div class="pcells">${cells.join('')}</div>`
    })
    .join('')
}

function pageSheet() {
  const { f, l, j, h } = pgInfo(page)
  const ayat = Q!.pages[page - 1].length
  openSheet(
    `${sheetHead(`صفحة ${page}`)}${table([
      ['رقمها', `${page} من ${PAGES}`],
      ['وجهها في المصحف', page % 2 ? 'الوجه الأيمن' : 'الوجه الأيسر'],
      ['آياتها', `من ${sName(f[0])} ${f[1]} إلى ${l[0] === f[0] ? '' : `${sName(l[0])} `}${l[1]}`],
      ['عدد آياتها', NUMW(ayat, 'آية', 'آيات', 'آيتان')],
      ['موضعها', `الجزء ${j} · الحزب ${h}`],
      ['من المصحف', `${Math.round((page / PAGES) * 100)}٪`],
    ])}<p class="ref">يُفتح المصحف من اليمين، فالصفحة الفردية على اليمين والزوجية على اليسار، مثل المصحف المطبوع. الخط الصغير بجوار كل رقم يدلّك على وجهها.</p>
    <div class="goto"><input class="field" type="number" id="mhP" min="1" max="${PAGES}" placeholder="اكتب رقم الصفحة">
    <button type="button" class="btn" id="mhPGo">اذهب</button></div><div class="pgrid juzes">${pgGrid(page)}</div>`,
    'in-contents',
  )
  wirePages()
  const go = () => {
    const p = Number(ar($<HTMLInputElement>('#mhP')!.value))
    if (p) void goTo(clampPage(p))
  }
  $('#mhPGo')!.addEventListener('click', go)
}

function juzSheet() {
  const { j, h, q, qh, qj } = pgInfo(page)
  const first = Q!.juz[j - 1][1]
  const last = (Q!.juz[j]?.[1] ?? PAGES + 1) - 1
  const opening = Q!.search[RUB[q] - 1][3].split(/\s+/).slice(0, 4).join(' ')
  openSheet(
    `${sheetHead(`الجزء ${JUZ_N[j - 1]}`)}${table([
      ['الجزء', `${j} من 30`],
      ['صفحاته', `من ${first} إلى ${last}`],
      ['أنت في', `الصفحة ${page - first + 1} من ${last - first + 1} في الجزء`],
      ['الحزب', `${h} من 60`],
      ['الربع', [`${QN[qh]} من الحزب`, `${qj} من 8 في الجزء`].join(' · ')],
      ['يبدأ الربع بـ', `<span class="tx">«${opening}…»</span>`],
    ])}<p class="ref">القرآن ثلاثون جزءًا، في كل جزء حزبان، وكل حزب أربعة أرباع.</p>
    <div class="leadson"><button type="button" class="btn wide" id="mhJ">اذهب إلى أول الجزء</button>
    <button type="button" class="btn soft" id="mhH">أول الحزب</button>
    ${q < 239 ? '<button type="button" class="btn soft" id="mhQ">الربع التالي</button>' : ''}</div>`,
    'in-contents',
  )
  const to = (n: number) => {
    const [s, a] = gAy(n)
    void rGoAyah(ayPage(s, a), s, a)
  }
  $('#mhJ')!.addEventListener('click', () => to(RUB[(j - 1) * 8]))
  $('#mhH')!.addEventListener('click', () => to(RUB[(h - 1) * 4]))
  $('#mhQ')?.addEventListener('click', () => to(RUB[q + 1]))
}

/** The sheet behind a part of the header line: the surah, the page or the juz. */
export function mhSheet(kind?: string) {
  if (!Q) return
  if (kind === 's') surahSheet()
  else if (kind === 'p') pageSheet()
  else juzSheet()
}
