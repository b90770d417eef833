/** The test on one surah: choosing the surah, playing it, and the best result of each. */
import './surah-test.css'
import { readNames, surahsCalled } from '../quran/called'
import { nameShown, Q, whenQuran } from '../quran/model'
import { caption, enterTakes, ONWARD, row } from '../runtime/controls'
import { fold } from '../runtime/fold'
import { I, ic } from '../runtime/icons'
import { runQuiz } from '../runtime/quiz'
import type { View } from '../runtime/router'
import { goAttr, goBtn } from '../runtime/sections'
import { store } from '../runtime/store'
import { numberOr, storedList, storedRecord } from '../runtime/stored'
import { $, $$, nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { surahQs } from './surah-questions'

const NONE = -1

const bestOf = (surah: number, sqBest = storedRecord('sqBest')) => numberOr(sqBest[surah], NONE)

/** The surahs tested last, the newest first. */
const sqLast = () =>
  storedList('sqLast').filter((n): n is number => Number.isInteger(n) && !!Q?.surahs[Number(n) - 1])

const ayatCount = (count: number) => (EN ? `${count} آية` : nOf(count, 'آية'))
const withBest = (count: number, best: number) =>
  EN ? `${count} آية · أفضل نتيجة: ${best} من 10` : `${nOf(count, 'آية')} · أفضل نتيجة: ${best} من 10`

export function surahHead(surah: number) {
  const [, name, count] = Q!.surahs[surah - 1]
  const best = bestOf(surah)
  const line = best === NONE ? 'أسئلة من هذه السورة وحدها، وتتجدد في كل مرة' : `أفضل نتيجة لك: ${best} من 10`
  const end = `<span class="badge">${ayatCount(count)}</span>`
  return row({ icon: 'book', title: `سورة ${name}`, line, end }, { class: 'card tint' })
}

export function playSurah(box: HTMLElement, surah: number) {
  store.set('sqLast', [surah, ...sqLast().filter(n => n !== surah)].slice(0, 6))
  runQuiz(
    box,
    () => surahQs(surah, 10),
    right => right > bestOf(surah) && store.set('sqBest', { ...storedRecord('sqBest'), [surah]: right }),
  )
}

function recent() {
  const chips = sqLast().map(n => goBtn('game', `<span data-ar>${nameShown(n)}</span>`, 'chip', `sq${n}`))
  return chips.length ? `<h3>اختبرت فيها مؤخرًا</h3><div class="chips">${chips.join('')}</div>` : ''
}

function surahRows() {
  if (!Q) return '<p class="ref center">جاري تحميل الفهرس…</p>'
  const sqBest = storedRecord('sqBest')
  const rows = Q.surahs.map(([n, name, count]) => {
    const best = bestOf(n, sqBest)
    const line = best === NONE ? ayatCount(count) : withBest(count, best)
    return `<button type="button" class="row" ${goAttr('game', `sq${n}`)}>
      <span class="ico">${n}</span>${caption(`سورة ${name}`, line)}${ONWARD}</button>`
  })
  return `${rows.join('')}<p class="ref center" id="sqNone" hidden>لا نتائج</p>`
}

/** A number finds every surah that has it in its own; the one that is named comes first. */
function filter(rows: HTMLElement[], typed: string) {
  const number = /^\d+$/.exec(fold(typed).trim())?.[0]
  const { found, meant } = number
    ? { found: rows.map((_, i) => i + 1).filter(n => String(n).includes(number)), meant: Number(number) }
    : surahsCalled(typed)
  for (const [i, row] of rows.entries()) {
    row.hidden = !found.includes(i + 1)
    row.toggleAttribute('data-meant', i + 1 === meant)
  }
  $('#sqList')!.prepend(...found.map(n => rows[n - 1]))
  $('#sqNone')!.hidden = found.length > 0
}

export const sqpick: View = {
  root: 'in-sqpick',
  title: () => 'اختبر حفظك في السور',
  render:
    () => `<p class="lead">اختر السورة التي تحفظها، وتأتيك أسئلة منها وحدها: أكمل الكلمة الناقصة، وما الآية التي تليها، وما قبلها، ورقم الآية، وأول السورة وآخرها. وفي كل مرة أسئلة جديدة.</p>
    <div class="findbox">${ic(I.search)}<input type="search" id="sqFind" aria-controls="sqList" placeholder="ابحث باسم السورة أو رقمها" aria-label="ابحث باسم السورة أو رقمها" autocomplete="off"></div>
    ${recent()}<h3>كل السور</h3><div class="list" id="sqList">${surahRows()}</div>`,
  after() {
    const field = $<HTMLInputElement>('#sqFind')!
    if (!whenQuran('sqpick')) return
    readNames()
    const rows = $$('#sqList .row')
    field.addEventListener('input', () => filter(rows, field.value))
    enterTakes(field, '#sqList')
  },
}
