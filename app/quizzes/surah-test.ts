/** The test on one surah: choosing the surah, playing it, and the best result of each. */
import './surah-test.css'
import { Q, sName, whenQuran } from '../quran/model'
import { caption, ONWARD, row } from '../runtime/controls'
import { fold } from '../runtime/fold'
import { I, ic } from '../runtime/icons'
import { runQuiz } from '../runtime/quiz'
import type { View } from '../runtime/router'
import { goAttr, goBtn } from '../runtime/sections'
import { store } from '../runtime/store'
import { numberOr, storedList, storedRecord } from '../runtime/stored'
import { $, $$, ar, nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { SURA_EN } from '../runtime/translation/suras'
import { tl } from '../runtime/translation/translate'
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
  const chips = sqLast().map(n => goBtn('game', `<span data-ar>${tl(sName(n))}</span>`, 'chip', `sq${n}`))
  return chips.length ? `<h3>اختبرت فيها مؤخرًا</h3><div class="chips">${chips.join('')}</div>` : ''
}

function surahRows() {
  if (!Q) return '<p class="ref center">جاري تحميل الفهرس…</p>'
  const sqBest = storedRecord('sqBest')
  const rows = Q.surahs.map(([n, name, count]) => {
    const best = bestOf(n, sqBest)
    const line = best === NONE ? ayatCount(count) : withBest(count, best)
    const key = fold(`${name} ${n} ${SURA_EN[n - 1]} ${tl(SURA_EN[n - 1])}`)
    return `<button type="button" class="row" ${goAttr('game', `sq${n}`)} data-key="${key}">
      <span class="ico">${n}</span>${caption(`سورة ${name}`, line)}${ONWARD}</button>`
  })
  return `${rows.join('')}<p class="ref center" id="sqNone" hidden>لا نتائج</p>`
}

function filter(typed: string) {
  const query = fold(ar(typed).trim())
  for (const surah of $$('#sqList .row')) surah.hidden = !surah.dataset.key!.includes(query)
  $('#sqNone')!.hidden = !!$('#sqList .row:not([hidden])')
}

export const sqpick: View = {
  root: 'in-sqpick',
  title: () => 'اختبر حفظك في السور',
  render:
    () => `<p class="lead">اختر السورة التي تحفظها، وتأتيك أسئلة منها وحدها: أكمل الكلمة الناقصة، وما الآية التي تليها، وما قبلها، ورقم الآية، وأول السورة وآخرها. وفي كل مرة أسئلة جديدة.</p>
    <div class="findbox">${ic(I.search)}<input type="search" id="sqFind" placeholder="ابحث باسم السورة أو رقمها" aria-label="ابحث باسم السورة أو رقمها" autocomplete="off"></div>
    ${recent()}<h3>كل السور</h3><div class="list" id="sqList">${surahRows()}</div>`,
  after() {
    const field = $<HTMLInputElement>('#sqFind')!
    if (whenQuran('sqpick')) field.addEventListener('input', () => filter(field.value))
  },
}
