/** The Mushaf tab: the way into the reader and every Quran section, and the index. */
import { MADANI } from '../quran/ayat'
import { Q, sName, whenQuran } from '../quran/model'
import { khatmaMax, lastRead, posAdd, posDel, positions, posList, setActive } from '../quran/positions'
import { goLastRead } from '../quran/reader/reader'
import { ART2 } from '../runtime/art'
import { I, ic } from '../runtime/icons'
import { redraw, VIEWS, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { closeSheet, openSheet } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $, $$, esc, nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'

type Tile = [label: string, icon: string, view: string]

const PANELS: { key: string; name: string; icon: string; tiles: Tile[] }[] = [
  {
    key: 'h',
    name: 'الحفظ',
    icon: 'brain',
    tiles: [
      ['التسميع', 'brain', 'hifz'],
      ['تسميعاتي', 'wave', 'hzSessions'],
      ['مواضع ضعفي', 'bookmark', 'hzWeak'],
      ['المتشابهات', 'scroll', 'mutash'],
      ['مراجعة الحفظ', 'check', 'review'],
      ['اختبر حفظك', 'award', 'hquiz'],
      ['علّم ابنك القرآن', 'wave', 'teachq'],
    ],
  },
  {
    key: 'r',
    name: 'القراءة والفهم',
    icon: 'book',
    tiles: [
      ['التفسير', 'quote', 'tafsirv'],
      ['التجويد', 'sparkle', 'tajweed'],
      ['البحث في القرآن', 'search', 'search'],
      ['تدبّراتي', 'pen', 'notes'],
    ],
  },
  {
    key: 'l',
    name: 'الاستماع',
    icon: 'wave',
    tiles: [
      ['إذاعة القرآن الكريم', 'radio', 'radio'],
      ['استمع إلى القرآن', 'wave', 'audiokhatma'],
      ['القرّاء', 'wave', 'reciters'],
    ],
  },
]

function pageLine(page: number) {
  const surah = Q?.pages[page - 1]?.[0][0]
  return surah ? `صفحة ${page} · سورة ${sName(surah)}` : `صفحة ${page}`
}

function hero() {
  const { p } = lastRead()
  const [title, line] = p > 1 ? ['كمّل القراءة', pageLine(p)] : ['افتح المصحف', 'من الفاتحة']
  return `<div class="mhero" style="background-image:url(${ART2('home-quran')})">
    <button type="button" class="card line" id="mOpen"><span class="ico">${ic(I.book)}</span><span class="grow"><b>${title}</b><small>${line}</small></span><span class="end">‹</span></button></div>`
}

function khatmaRow() {
  const page = positions().khatma
  const part = (khatmaMax() / 604) * 100
  return `<button type="button" class="card khatma" data-pos="khatma"><span class="row"><span class="ico">${ic(I.bookmark)}</span>
    <span class="grow"><b>كمّل ختمتك</b><small>${pageLine(page)} · أتممت ${Math.round(part)}٪</small></span><span class="end">‹</span></span>
    <span class="progress"><i style="width:${part}%"></i></span></button>`
}

const here = (tiles: Tile[]) => tiles.filter(([, , view]) => VIEWS[view])

function panels() {
  const shown = PANELS.filter(panel => panel.key === 'r' || here(panel.tiles).length)
  const stored = store.get<unknown>('mTab', 'h')
  const current = shown.find(panel => panel.key === stored) ?? shown[0]
  const tabs = shown.map(
    ({ key, name, icon }) =>
      `<button type="button" data-mtab="${key}" aria-pressed="${key === current.key}">${ic(I[icon])} ${name}</button>`,
  )
  const bodies = shown.map(({ key, tiles }) => {
    const grid = here(tiles).map(([label, icon, view]) =>
      goBtn(view, `<span class="ico">${ic(I[icon])}</span><b>${label}</b>`, 'card'),
    )
    return `<div data-mpanel="${key}" ${key === current.key ? '' : 'hidden'}>${key === 'r' ? khatmaRow() : ''}<div class="grid">${grid.join('')}</div></div>`
  })
  return (shown.length > 1 ? `<div class="seg mtabs">${tabs.join('')}</div>` : '') + bodies.join('')
}

function readings() {
  const pages = positions()
  const rows = posList()
    .filter(({ k }) => k !== 'khatma')
    .map(
      ({
        k,
        n,
      }) => `<div class="row" role="button" tabindex="0" data-pos="${esc(k)}"><span class="ico">${ic(I.bookmark)}</span>
        <span class="grow"><b ${k.startsWith('u') ? 'data-ar dir="auto"' : ''}>${esc(n)}</b><small>${pageLine(pages[k])}</small></span>
        ${k.startsWith('u') ? `<button type="button" class="round" data-pdel="${esc(k)}" aria-label="حذف">×</button>` : ''}<span class="go">كمّل</span></div>`,
    )
  return `<h2 class="sec">قراءاتي</h2><p class="sub">قراءات غير الختمة، تحفظ كل واحدة صفحتها</p>
    <div class="list">${rows.join('')}</div><button type="button" class="link" id="posNew">+ أضف قراءة</button>`
}

/** Asks for the name of a new reading. */
export function posName(then: (name: string) => void) {
  openSheet(`<div class="sheethead"><b>قراءة جديدة</b><button type="button" class="link" data-close>إغلاق</button></div>
    <p class="ref">سمّها باسمٍ يذكّرك بها، مثل: سورة الكهف، أو ورد البقرة</p>
    <input class="field" id="posN" maxlength="30" placeholder="اسم القراءة"><button type="button" class="btn wide" id="posOk">احفظ</button>`)
  const field = $<HTMLInputElement>('#posN')!
  const save = () => {
    const name = field.value.trim()
    if (!name) return field.focus()
    closeSheet()
    then(name)
  }
  setTimeout(() => field.focus(), 60)
  field.addEventListener('keydown', e => e.key === 'Enter' && save())
  $('#posOk')!.addEventListener('click', save)
}

const fold = (text: string) =>
  text
    .replace(/[\u064B-\u0652\u0670]/g, '')
    .replace(/[أإآٱ]/g, 'ا')
    .replace(/ة/g, 'ه')
    .replace(/ى/g, 'ي')
    .trim()

const indexRow = (page: number, n: number, title: string, line: string) =>
  `<button type="button" class="row" data-open="${page}"><span class="num">${n}</span><span class="grow"><b>${title}</b><small>${line}</small></span><span class="end">‹</span></button>`

/** Rows of the index for a name or number, in surahs or juz. */
export function indexRows(mode: 's' | 'j', text: string) {
  if (!Q) return []
  const query = fold(text)
  const number = /^\d+$/.test(query) ? Number(query) : 0
  const fits = (n: number, name: string) => (number ? n === number : fold(name).includes(query))
  if (mode === 's')
    return Q.surahs
      .filter(([n, name]) => fits(n, name) || (EN && sName(n).toLowerCase().includes(query.toLowerCase())))
      .map(([n, name, ayat, page]) =>
        indexRow(
          page,
          n,
          `سورة ${name}`,
          [MADANI.includes(n) ? 'مدنية' : 'مكية', EN ? `${ayat} آية` : nOf(ayat, 'آية'), `صفحة ${page}`].join(
            ' · ',
          ),
        ),
      )
  return Q.juz
    .map(([n, page]) => ({ n, page, name: sName(Q!.pages[page - 1][0][0]) }))
    .filter(({ n, name }) => fits(n, name))
    .map(({ n, page, name }) => indexRow(page, n, `الجزء ${n}`, `يبدأ بسورة ${name} · صفحة ${page}`))
}

function wireIndex() {
  let mode: 's' | 'j' = 's'
  const field = $<HTMLInputElement>('#mIdxQ')!
  const list = $('#mIdx')!
  const fill = () => {
    if (!Q) return
    list.innerHTML = indexRows(mode, field.value).join('') || '<p class="ref center">لا نتائج</p>'
    list.scrollTop = 0
  }
  field.addEventListener('input', fill)
  for (const button of $$('[data-midx]'))
    button.addEventListener('click', () => {
      mode = button.dataset.midx as 's' | 'j'
      for (const each of $$('[data-midx]')) each.setAttribute('aria-pressed', String(each === button))
      fill()
    })
  fill()
}

export const mushaf: View = {
  title: () => 'المصحف الشريف',
  render: () => `${hero()}${panels()}${readings()}<h2 class="sec">الفهرس</h2><div class="card index">
    <input class="field" type="search" id="mIdxQ" placeholder="اسم السورة أو رقمها أو رقم الجزء" aria-label="ابحث في الفهرس">
    <div class="seg"><button type="button" data-midx="s" aria-pressed="true">السور</button><button type="button" data-midx="j" aria-pressed="false">الأجزاء</button></div>
    <div class="scroll" id="mIdx"><p class="ref center">جاري تحميل الفهرس…</p></div></div>`,
  after() {
    $('#mOpen')!.addEventListener('click', goLastRead)
    for (const tab of $$('[data-mtab]'))
      tab.addEventListener('click', () => {
        store.set('mTab', tab.dataset.mtab)
        for (const each of $$('[data-mtab]')) each.setAttribute('aria-pressed', String(each === tab))
        for (const panel of $$('[data-mpanel]')) panel.hidden = panel.dataset.mpanel !== tab.dataset.mtab
      })
    for (const mark of $$('[data-pdel]'))
      mark.addEventListener('click', e => {
        e.stopPropagation()
        if (!confirm(tl('حذف هذه القراءة؟'))) return
        posDel(mark.dataset.pdel!)
        redraw('mushaf')
      })
    $('#posNew')!.addEventListener('click', () =>
      posName(name => {
        setActive(posAdd(name, 1))
        redraw('mushaf')
      }),
    )
    wireIndex()
    whenQuran('mushaf')
  },
}
