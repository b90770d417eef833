/** The five questions of the single plan, and what they come to. */
import type { Ayah } from '../quran/ayat'
import { cheer } from '../runtime/cheer'
import { type Choice, onPress, segment } from '../runtime/controls'
import { addDay, now } from '../runtime/days'
import { redraw, show } from '../runtime/router'
import { nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { endDay, labelled, onSelect, type Quick, quickChips, step, surahSelect, sureToLose } from './forms'
import { reviewSize } from './known'
import { plAmt, plWeek } from './plans'
import { hpDaysNeeded, hpSeq, pagesOf } from './portions'
import { FINISHED, HADITH } from './praise'
import { HP_AMT, HP_T, HP_TM, hp, hpSave, type Single } from './single'

type Draft = Omit<Single, 'known' | 'start' | 'pos' | 'rpos'> & {
  kn: 'none' | 'part'
  k1: number
  k2: number
}

const FIRST: Draft = {
  kn: 'none',
  k1: 114,
  k2: 100,
  from: 114,
  to: 78,
  amt: 'h',
  days: 6,
  cycle: 14,
  tUnit: 'page',
  tMode: 'pr5',
}

const QUICK: Quick[] = [
  ['جزء عمّ من الناس', 114, 78],
  ['جزء تبارك', 67, 77],
  ['المصحف من أوله', 1, 114],
  ['المصحف من آخره', 114, 1],
]

/** Alone, the words for ayah and page are translated as units of a count: other languages get "1 page". */
const amountName = (amount: (typeof HP_AMT)[Single['amt']]) => (EN ? plAmt(amount) : amount.label)

const CHOICES = {
  kn: [
    ['none', 'سأبدأ من البداية'],
    ['part', 'أحفظ جزءًا منه'],
  ],
  amt: Object.entries(HP_AMT).map(([key, amount]) => [key, amountName(amount)]),
  days: [
    [5, '5 أيام'],
    [6, '6 أيام'],
    [7, 'كل يوم'],
  ],
  cycle: [
    [7, 'كل أسبوع'],
    [14, 'كل أسبوعين'],
    [30, 'كل شهر'],
  ],
  tUnit: Object.entries({ ...HP_T, ...(EN && { ayah: 'الآية', page: 'الصفحة', juz: 'الجزء' }) }),
  tMode: Object.entries(HP_TM).map(([key, { label }]) => [key, label]),
} satisfies Record<string, Choice[]>

type Field = keyof typeof CHOICES

/** The answers being edited; null while the stored plan is shown. */
export let hpDraft: Draft | null = null

/** Opens the questions again, with the plan's answers. */
export function hpEdit({ known, from, to, amt, days, cycle, tUnit, tMode }: Single) {
  hpDraft = { ...FIRST, from, to, amt, days, cycle, tUnit, tMode }
  if (known) Object.assign(hpDraft, { kn: 'part', k1: known[0], k2: known[1] })
}

/** The calendar days that these ayat take, the days off among them. */
export const calendarDays = (ayat: Ayah[], { amt, days }: Pick<Single, 'amt' | 'days'>) =>
  Math.ceil((hpDaysNeeded(ayat, HP_AMT[amt]) * 7) / days)

const surahs = (firstId: string, first: number, lastId: string, last: number) =>
  `<div class="two">${labelled('من', surahSelect(firstId, 'من', first))}${labelled('إلى', surahSelect(lastId, 'إلى', last))}</div>`

const line = (text: string) => `<p class="ref">${text}</p>`

/** How many ayat of the plan are memorised, and how many of them stay so: those with which the range still begins. */
function learntOf(range: Ayah[]) {
  const before = hp()
  const learnt = before ? hpSeq(before.from, before.to).slice(0, before.pos).map(String) : []
  const away = learnt.findIndex((ayah, i) => ayah !== String(range[i]))
  return { all: learnt.length, stay: away < 0 ? learnt.length : away }
}

export function hpSetupHTML() {
  const draft = (hpDraft ??= { ...FIRST })
  const { kn, k1, k2, from, to } = draft
  const choose = (field: Field) => segment('choice', draft[field], CHOICES[field], { 'data-field': field })
  const ayat = hpSeq(from, to)
  const left = ayat.slice(learntOf(ayat).stay)
  const [pages, pagesLeft] = [ayat, left].map(list => +pagesOf(list).toFixed(1))
  const days = calendarDays(left, draft)
  const review = +reviewSize([...(kn === 'part' ? hpSeq(k1, k2) : []), ...ayat], draft.cycle).toFixed(1)
  const known = surahs('hpK1', k1, 'hpK2', k2) + line('ما تحفظه الآن، ويدخل في مراجعتك')
  const order = from > to ? 'ستحفظ من آخر المصحف نحو أوله، وكل سورة من أولها.' : 'ستحفظ بترتيب المصحف.'
  const range =
    surahs('hpFrom', from, 'hpTo', to) +
    quickChips(QUICK, (first, last) => first === from && last === to) +
    line(`<span>${order}</span> <span>${nOf(ayat.length, 'آية')} · نحو ${pages} صفحة</span>`)
  const outlook = `<b>تحفظ ${pagesLeft} صفحة في نحو ${nOf(days, 'يوم', true)}</b>
    <p>تختم ما اخترته بإذن الله في ${endDay(addDay(now(), days))}، بورد ${amountName(HP_AMT[draft.amt])} ${plWeek({ wd: draft.days })}، مع مراجعة يومية وتثبيت ${HP_TM[draft.tMode].label}.</p>`
  return [
    '<p class="lead">أجب عن أسئلة قليلة، ونصنع لك خطة حفظ ومراجعة وتثبيت على مقاسك.</p>',
    step(1, 'كم تحفظ من القرآن؟', choose('kn') + (kn === 'part' ? known : '')),
    step(2, 'ماذا ستحفظ الآن؟', range),
    step(3, 'مقدار ورد الحفظ اليومي', choose('amt') + line('أيام الحفظ في الأسبوع') + choose('days')),
    step(
      4,
      'المراجعة',
      line('كم يومًا تمرّ فيها على كل محفوظك؟') + choose('cycle') + line(`مراجعتك اليومية نحو ${review} صفحة`),
    ),
    step(5, 'التثبيت', line('ماذا تثبّت؟') + choose('tUnit') + line('مقدار التكرار') + choose('tMode')),
    `<div class="card tint summary"><h3>خطتك</h3>${left.length ? outlook : `<b>${FINISHED}</b>`}
      <button type="button" class="btn" id="hpStart">ابدأ خطتي</button></div>`,
  ].join('')
}

function change(fields: Partial<Draft>) {
  Object.assign(hpDraft!, fields)
  redraw('hplan')
}

async function begin() {
  const { kn, k1, k2, ...answers } = hpDraft!
  const { all, stay: pos } = learntOf(hpSeq(answers.from, answers.to))
  if (pos < all && !(await sureToLose())) return
  const rpos = pos ? hp()!.rpos : 0
  if (!hpSave({ ...answers, known: kn === 'part' ? [k1, k2] : null, start: Date.now(), pos, rpos })) return
  hpDraft = null
  void show('hplan')
  cheer({
    title: 'بسم الله، بدأت خطتك 🌱',
    body: HADITH.begun,
    small: 'كل يوم ورد صغير، ومع الأيام تختم بإذن الله',
  })
}

export function wireSetup() {
  onSelect({
    hpK1: k1 => change({ k1 }),
    hpK2: k2 => change({ k2 }),
    hpFrom: from => change({ from }),
    hpTo: to => change({ to }),
  })
  onPress('#main', {
    '[data-choice]': ({ dataset, parentElement }) => {
      const field = parentElement!.dataset.field as Field
      change({ [field]: typeof FIRST[field] === 'number' ? Number(dataset.choice) : dataset.choice })
    },
    '[data-quick]': ({ dataset }) => {
      const [, from, to] = QUICK[Number(dataset.quick)]
      change({ from, to })
    },
    '#hpStart': begin,
  })
}
