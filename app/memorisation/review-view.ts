/** The review schedule: what is due today, a surah to add, and when each comes again. */
import './review.css'
import { Q, whenQuran } from '../quran/model'
import { onPress, row } from '../runtime/controls'
import { dayKey, noonOf } from '../runtime/days'
import { toastUndo } from '../runtime/question'
import { redraw, type View } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { dayWith } from '../runtime/stored'
import { endDay, onSelect, picture, surahSelect } from './forms'
import { suraName } from './portions'
import { revAdd, revDue, revList, revPut, revRaise, revSet } from './review'

/** The surah to add. It stays chosen, so that its neighbour is near when several are added. */
let chosen = 1

const dueRow = (surah: number) =>
  row({
    title: `سورة ${suraName(surah)}`,
    end: `<span class="answers"><button type="button" class="link" data-forgot="${surah}">نسيت بعضها</button>
      <button type="button" class="btn small" data-reviewed="${surah}">راجعتها ✓</button></span>`,
  })

function due() {
  const surahs = revDue()
  const none = `<div class="row nodue">${picture('empty-review')}<p>لا مراجعة اليوم، ما شاء الله.</p></div>`
  const count = `<span class="badge">${surahs.length} ${surahs.length === 1 ? 'سورة' : 'سور'}</span>`
  return `<div class="list due">${row({ icon: 'check', title: 'للمراجعة اليوم', end: count })}
    ${surahs.map(dueRow).join('') || none}</div>`
}

function schedule() {
  const rows = Object.entries(revList()).map(([surah, { next }]) =>
    row({
      title: `سورة ${suraName(+surah)}`,
      line: `المراجعة القادمة: ${next === dayKey() ? 'اليوم' : endDay(noonOf(next))}`,
      end: `<button type="button" class="link danger" data-drop="${surah}">حذف</button>`,
    }),
  )
  return rows.length ? `<div class="list">${rows.join('')}</div>` : ''
}

/** A press that changes the schedule. */
const changing =
  (act: (data: DOMStringMap) => unknown) =>
  ({ dataset }: HTMLElement) => {
    act(dataset)
    redraw('review')
  }

function drop(surah: number) {
  const entry = revList()[surah]
  if (revPut(surah)) toastUndo('حُذفت السورة من المراجعة', () => revPut(surah, entry))
}

export const review: View = {
  root: 'in-planning in-review',
  title: () => 'مراجعة الحفظ',
  tab: 'mushaf',
  moment: dayWith('hifzRev'),
  render:
    () => `<p class="lead">أضف السور التي تحفظها، ويذكّرك التطبيق بمراجعة كل سورة في الوقت المناسب قبل أن تُنسى: بعد يوم، ثم 3 أيام، ثم أسبوع، ثم أسبوعين، ثم شهر، ثم شهرين.</p>
    ${due()}
    <div class="card actions"><b>أضف سورة تحفظها</b><div class="headline">${surahSelect('revSurah', 'السورة', chosen)}
      <button type="button" class="btn soft" id="revAdd" ${Q ? '' : 'disabled'}>إضافة</button></div></div>
    ${schedule()}<p class="ref">ويُضاف تلقائيًا ما يتمّه الطفل في «احفظ وردّد».</p>`,
  after() {
    whenQuran('review')
    onSelect({ revSurah: surah => (chosen = surah) })
    onPress('#main', {
      '#revAdd': changing(() => revAdd(chosen)),
      '[data-reviewed]': changing(({ reviewed }) => {
        const days = revRaise(Number(reviewed))
        if (days) toast(`أحسنت، المراجعة القادمة بعد ${days} أيام`)
      }),
      '[data-forgot]': changing(({ forgot }) => revSet(Number(forgot), 0) && toast('لا بأس، نراجعها غدًا')),
      '[data-drop]': changing(data => drop(Number(data.drop))),
    })
  },
}
