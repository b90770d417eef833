/** Making a plan, or changing one: four questions, and what they come to. */
import { Q, whenQuran } from '../quran/model'
import { cheer } from '../runtime/cheer'
import { type Choice, LOADING, onPress, segment } from '../runtime/controls'
import { dayKey } from '../runtime/days'
import { redraw, show, stack, type View } from '../runtime/router'
import { nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import {
  ayahSelect,
  endDay,
  labelled,
  onSelect,
  type Quick,
  quickChips,
  step,
  surahSelect,
  sureToLose,
} from './forms'
import {
  ayatIn,
  PL_AMT,
  plAmt,
  plDays,
  plFind,
  plName,
  plRevised,
  plSeq,
  plSettle,
  plWeek,
  type Terms,
} from './plans'
import { pagesOf } from './portions'
import { FINISHED, HADITH } from './praise'

const QUICK: Quick[] = [
  ['جزء عمّ من الناس', 114, 78],
  ['جزء عمّ من النبأ', 78, 114],
  ['جزء تبارك', 67, 77],
  ['سورة الكهف', 18, 18],
  ['سورة البقرة', 2, 2],
  ['المصحف كله', 1, 114],
]

const KINDS: Choice[] = [
  ['h', 'حفظ جديد'],
  ['r', 'مراجعة ما أحفظه'],
]
const UNITS: Choice[] = [
  ['a', 'بعدد الآيات'],
  ['p', 'بعدد الصفحات'],
]
const WEEKS: Choice[] = [
  [7, 'كل يوم'],
  [6, 'الجمعة راحة'],
  [5, 'الجمعة والسبت راحة'],
]
const ENDINGS: Choice[] = [
  [true, 'تبدأ من جديد'],
  [false, 'تنتهي الخطة'],
]

/** What the editor holds; with an id, a change of that plan. */
type Draft = Terms & { id?: string }

/** The draft that a new plan of this kind begins with. */
const plDefault = (t: Terms['t']): Draft => ({
  t,
  fs: 78,
  fa: 1,
  ta: 0,
  wd: 6,
  loop: true,
  ...(t === 'h' ? { ts: 78, u: 'a', v: 3 } : { ts: 114, u: 'p', v: 2 }),
})

let plDraft = plDefault('h')

function extent(draft: Draft) {
  const ayat = plSeq(draft)
  if (!ayat.length) return '<p class="link danger" role="alert">آية البداية بعد آية النهاية</p>'
  const pages = +pagesOf(ayat).toFixed(1)
  return draft.fs > draft.ts
    ? `<p class="ref">${nOf(ayat.length, 'آية')} · نحو ${pages} صفحة · من آخر المصحف نحو أوله، وكل سورة من أولها</p>`
    : `<p class="ref">${nOf(ayat.length, 'آية')} · نحو ${pages} صفحة</p>`
}

function range(draft: Draft) {
  const { fs, fa, ts, ta } = draft
  const place = (name: string, surahId: string, surah: number, ayahId: string, ayah: number) =>
    `<div class="two place">${labelled(name, surahSelect(surahId, name, surah))}${labelled(EN ? 'الآية' : 'آية', ayahSelect(ayahId, ayah, surah))}</div>`
  return (
    place('من', 'plFs', fs, 'plFa', fa) +
    place('إلى', 'plTs', ts, 'plTa', ta || ayatIn(ts)) +
    quickChips(QUICK, (from, to) => fs === from && ts === to && fa === 1 && !ta) +
    extent(draft)
  )
}

function amount(draft: Draft) {
  const amounts = PL_AMT[draft.u].map(
    (v): Choice => [v, { 0.5: '½', 1.5: '<bdi dir="ltr">1½</bdi>' }[v] ?? String(v)],
  )
  return `${segment('unit', draft.u, UNITS)}${segment('amount', draft.v, amounts)}
    <p class="ref">${plAmt(draft)} في كل يوم من أيام الخطة</p>`
}

const week = ({ t, wd, loop }: Draft) =>
  segment('week', wd, WEEKS) +
  (t === 'r' ? `<p class="ref">إذا أتممت المراجعة</p>${segment('loop', loop, ENDINGS)}` : '')

function summary(draft: Draft) {
  if (!plSeq(draft).length) return ''
  const left = plDays(plRevised(draft, draft.id).plan).filter(({ done }) => !done)
  const end = left.length
    ? `${nOf(left.length, 'يوم')} · تختم بإذن الله ${endDay(left.at(-1)!.date)}`
    : FINISHED
  const [name, pace, often] = [plName(draft), plAmt(draft), plWeek(draft)]
  return `<div class="card tint summary"><h3>خطتك</h3>
    <b>${end}</b>
    <p>${draft.t === 'h' ? `تحفظ ${name}، ${pace} ${often}.` : `تراجع ${name}، ${pace} ${often}.`}</p>
    <button type="button" class="btn" id="plSave">${draft.id ? 'احفظ التعديل' : 'أنشئ الخطة'}</button></div>`
}

const form = (draft: Draft) =>
  step(1, 'نوع الخطة', segment('kind', draft.t, KINDS)) +
  step(2, draft.t === 'h' ? 'ماذا ستحفظ؟' : 'ماذا ستراجع؟', range(draft)) +
  step(3, draft.t === 'h' ? 'ورد الحفظ اليومي' : 'ورد المراجعة اليومي', amount(draft)) +
  step(4, 'أيام الأسبوع', week(draft)) +
  summary(draft)

function change(fields: Partial<Terms>) {
  Object.assign(plDraft, fields)
  redraw('planNew')
}

async function save() {
  const { id: edited, t } = plDraft
  const { lost } = plRevised(plDraft, edited)
  if (lost && !(await sureToLose())) return
  const id = plSettle(plDraft, edited)
  if (!id) return
  plDraft = plDefault('h')
  await show('plan', id)
  // the way back leads neither through the editor nor to the same plan
  if (stack.at(-1) === 'planNew') stack.pop()
  if (stack.at(-1) === 'plan') stack.pop()
  if (edited) return
  const title = t === 'h' ? 'بسم الله، بدأت خطة الحفظ 🌱' : 'بسم الله، بدأت خطة المراجعة 🌿'
  cheer({ title, body: HADITH.begun, small: 'كل يوم وردٌ، ومع الأيام تختم بإذن الله' })
}

export const planNew: View = {
  root: 'in-planning',
  tab: 'mushaf',
  moment: dayKey,
  title() {
    if (plDraft.id) return 'تعديل الخطة'
    return plDraft.t === 'r' ? 'خطة مراجعة جديدة' : 'خطة حفظ جديدة'
  },
  /** The argument is the kind of a new plan, or the id of the plan to change. */
  render(which?: string) {
    if (which) plDraft = plFind(which) ?? plDefault(which === 'r' ? 'r' : 'h')
    return Q ? form(plDraft) : LOADING
  },
  after() {
    whenQuran('planNew')
    onSelect({
      // a plan for one surah stays one
      plFs: fs => change({ fs, fa: 1, ...(plDraft.fs === plDraft.ts && { ts: fs, ta: 0 }) }),
      plFa: fa => change({ fa }),
      plTs: ts => change({ ts, ta: 0 }),
      plTa: ta => change({ ta: ta === ayatIn(plDraft.ts) ? 0 : ta }),
    })
    onPress('#main', {
      '[data-kind]': ({ dataset }) => change({ t: dataset.kind === 'r' ? 'r' : 'h' }),
      '[data-quick]': ({ dataset }) => {
        const [, fs, ts] = QUICK[Number(dataset.quick)]
        change({ fs, fa: 1, ts, ta: 0 })
      },
      '[data-unit][aria-pressed=false]': ({ dataset }) =>
        change(dataset.unit === 'a' ? { u: 'a', v: 3 } : { u: 'p', v: 1 }),
      '[data-amount]': ({ dataset }) => change({ v: Number(dataset.amount) }),
      '[data-week]': ({ dataset }) => change({ wd: Number(dataset.week) }),
      '[data-loop]': ({ dataset }) => change({ loop: dataset.loop === 'true' }),
      '#plSave': save,
    })
  },
}
