/** The weak spots: those to recite today, those that come later, and the sheet of one. */
import { ayahText, ayLabel, ayPage } from '../quran/ayat'
import { Q, whenQuran } from '../quran/model'
import { ico, LOADING, onPress, sheetHead } from '../runtime/controls'
import { DAY, dayKey, now, utcDay } from '../runtime/days'
import { cur, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { closeSheet, openSheet } from '../runtime/sheet'
import { esc, nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { ayahRow, nothingCard, offerRecital, onAyahRow, picture } from './forms'
import { mutData, mutOf, mutSheet } from './similar'
import { hzDayEnd, hzWk, hzWkDue, hzWkGo, hzWkList, type Weak } from './weak'

/** How many of the later ones are shown. */
const LATER = 60

function dueLabel({ due }: Weak) {
  const days = (utcDay(new Date(due)) - utcDay(now())) / DAY
  if (days <= 0) return '<span class="badge">تراجعها اليوم</span>'
  const later = `تراجعها بعد ${EN ? `${days} أيام` : nOf(days, 'يوم', true)}`
  return `<span class="end ref">${days === 1 ? 'تراجعها غدًا' : later}</span>`
}

function group(title: string, spots: Weak[]) {
  const rows = spots.map(spot => ayahRow([spot.s, spot.a], 6, dueLabel(spot)))
  return rows.length ? `<h2 class="sec">${title}</h2><div class="list">${rows.join('')}</div>` : ''
}

function render() {
  const all = hzWkList()
  if (!all.length)
    return nothingCard(
      picture('stage-sprout'),
      'لا مواضع ضعف بعد',
      'كل آية تخطئ فيها في التسميع تظهر هنا، وتعود إليك لتراجعها في وقتها حتى تثبت بإذن الله.',
      goBtn('hifz', 'ابدأ التسميع', 'btn'),
    )
  const weak = all.filter(spot => !spot.strong).sort((x, y) => x.due - y.due)
  const due = weak.filter(spot => spot.due <= hzDayEnd())
  const strong = all.length - weak.length
  const head = due.length
    ? `<div class="card tint headline"><b class="tally">${due.length}</b><b class="grow">للمراجعة اليوم</b>
      <button type="button" class="btn" id="wkGo">سمّعها الآن</button></div>`
    : nothingCard(ico('check'), 'لا مراجعة عليك اليوم، ما شاء الله')
  return `<p class="lead">الآيات التي أخطأت فيها في التسميع. تعود إليك في وقتها، وكلما سمّعتها صحيحة ابتعد موعدها حتى تثبت.</p>
    ${head}${group('مستحقة اليوم', due)}${group('مواعيد قادمة', weak.slice(due.length, due.length + LATER))}
    ${strong ? `<p class="lead center">ثبتت ${EN ? `${strong} آية` : nOf(strong, 'آية')} بعد مراجعتها، ما شاء الله</p>` : ''}`
}

/** The sheet of a weak ayah. */
async function wkSheet(surah: number, ayah: number) {
  await mutData()
  if (cur !== 'hzWeak') return
  const { e = 0, c = 0 } = hzWk().a[`${surah}:${ayah}`] ?? {}
  const twins = mutOf(surah, ayah).length
  openSheet(
    `${sheetHead(ayLabel([surah, ayah]))}<p class="q portion" dir="rtl">${esc(ayahText(surah, ayah))}</p>
    <p class="lead"><span>أخطاء سابقة:</span> ${e} · <span>تسميعات صحيحة متتالية:</span> ${c}</p>
    <div class="actions"><button type="button" class="btn" id="wkOne">سمّعها الآن</button>
      <button type="button" class="btn soft" data-close data-open="${ayPage(surah, ayah) || Q!.surahs[surah - 1][3]}" data-surah="${surah}">افتحها في المصحف</button>
      ${twins ? `<button type="button" class="btn soft" id="wkTwins">آيات تشبهها (${twins})</button>` : ''}</div>`,
    'in-planning',
  )
  onPress('#sheet', {
    '#wkOne': () => {
      closeSheet()
      hzWkGo([[surah, ayah]])
    },
    '#wkTwins': () => mutSheet(surah, ayah),
  })
}

export const hzWeak: View = {
  root: 'in-planning',
  title: () => 'مواضع ضعفي',
  tab: 'mushaf',
  moment: dayKey,
  render: () => (Q ? render() : LOADING),
  after() {
    if (whenQuran('hzWeak')) void offerRecital()
    onPress('#main', { '#wkGo': () => hzWkGo(hzWkDue().map(({ s, a }) => [s, a])) })
    onAyahRow(wkSheet)
  },
}
