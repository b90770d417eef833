/** The single plan's day: the new portion, the review, and the repetitions that make it firm. */
import './hplan.css'
import { FARD } from '../prayer/clock'
import type { Ayah } from '../quran/ayat'
import { Q, whenQuran } from '../quran/model'
import { cheer } from '../runtime/cheer'
import { LOADING, type Markup, onPress, progressBar } from '../runtime/controls'
import { addDay, dayKey, now } from '../runtime/days'
import { GN } from '../runtime/profile'
import { redraw, show, type View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { keep } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'
import { nOf, vib } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { banner, endDay, hpQ, picture } from './forms'
import { calendarDays, hpDraft, hpEdit, hpSetupHTML, wireSetup } from './hplan-setup'
import { hpKnown, hpReviewChunk, hpTarget } from './known'
import { hpChunk, hpLog, hpLogSet, hpRef, hpSeq } from './portions'
import { cheerMemorised, cheerReviewed, HADITH, LOGGED } from './praise'
import { count, HP_AMT, HP_T, HP_TM, hp, hpSave, type Single } from './single'

const AFTER_A_PRAYER = 5
const RING = 2 * Math.PI * 30

const STAGES: [fromPercent: number, picture: string][] = [
  [100, 'stage-palm'],
  [50, 'stage-young'],
  [10, 'stage-sprout'],
  [0, 'stage-seed'],
]

const portionOf = (plan: Single) => hpChunk(hpSeq(plan.from, plan.to), plan.pos, HP_AMT[plan.amt])

function progress(plan: Single, ayat: Ayah[]) {
  const done = Math.min(plan.pos, ayat.length)
  const percent = Math.round((done / ayat.length) * 100)
  const end = () => endDay(addDay(now(), calendarDays(ayat.slice(done), plan)))
  return `<div class="card growth">${picture(STAGES.find(([from]) => percent >= from)![1])}<div class="grow">
    <div class="headline"><b class="grow">خطتي للحفظ</b><b class="percent">${percent}٪</b></div>${progressBar(percent)}
    <p class="ref"><span>${EN ? `${done} آية` : nOf(done, 'آية')} من ${ayat.length}</span> ·
      <span>${done < ayat.length ? `تختم بإذن الله في ${end()}` : 'ما شاء الله، أتممت خطتك!'}</span></p></div></div>`
}

const task = (title: string, done: unknown, inside: Markup) =>
  `<h2 class="sec">${title}</h2><div class="card ${done ? 'tint t-leaf' : ''}">${inside}</div>`

const tick = (id: string, done: unknown, before: string, after: string) =>
  `<button type="button" class="btn wide" id="${id}" ${done ? 'disabled' : ''}>${done ? after : before}</button>`

function memorising(plan: Single, ayat: Ayah[]) {
  const { n, f, l } = hpLog()
  const next = portionOf(plan)
  if (!n && !next.length) return ''
  const placeOf = (one?: Ayah) => ayat.findIndex(ayah => String(ayah) === String(one))
  const learnt = n && placeOf(f) >= 0 ? ayat.slice(placeOf(f), placeOf(l) + 1) : []
  const text = learnt.length
    ? `<b><span>${GN('حفظت اليوم:', 'حفظتِ اليوم:')}</span> <span>${hpRef(learnt)}</span></b>${hpQ(learnt)}
      ${next.length ? `<p class="ref tomorrow"><span>ورد الغد:</span> <span>${hpRef(next)}</span></p>` : ''}`
    : `<b>${hpRef(next)}</b>${hpQ(next)}`
  return task('ورد الحفظ اليوم', n, text + tick('hpNew', n, 'حفظت ورد اليوم ✓', '✓ حفظت ورد اليوم'))
}

function reviewing(plan: Single) {
  const portion = hpReviewChunk(plan)
  if (!portion.length) return ''
  const { r } = hpLog()
  const text = `<b>${hpRef(portion)}</b>${hpQ(portion, 3)}`
  return task('المراجعة اليوم', r, text + tick('hpReview', r, 'راجعت ✓', '✓ راجعت اليوم'))
}

/** Today's repetitions on one counter: `n`, or a prayer's key. */
const taps = (counter: string) => count(storedRecord(`hpT:${dayKey()}`)[counter])

const isFirm = ({ tMode }: Single) =>
  tMode === 'pr5' ? FARD.every(({ k }) => taps(k) >= AFTER_A_PRAYER) : taps('n') >= HP_TM[tMode].times

function prayerCounters() {
  const buttons = FARD.map(
    ({ k, n }) => `<button type="button" data-tap="${k}" aria-pressed="${taps(k) >= AFTER_A_PRAYER}">
      <b dir="ltr">${taps(k)}/${AFTER_A_PRAYER}</b><small>${n}</small></button>`,
  )
  return `<div class="afterprayers">${buttons.join('')}</div>`
}

const ring = (times: number) => `<div class="repeats"><button type="button" data-tap="n">
  <svg viewBox="0 0 70 70" aria-hidden="true"><circle cx="35" cy="35" r="30"/>
    <circle cx="35" cy="35" r="30" stroke-dasharray="${(RING * Math.min(1, taps('n') / times)).toFixed(1)} ${RING.toFixed(1)}"/></svg>
  <span><b>${taps('n')}</b><small>من ${times}</small></span></button><p class="ref">اضغط بعد كل مرة تكرّرها</p></div>`

function consolidating(plan: Single) {
  const target = hpTarget(plan)
  if (!target.length) return ''
  const text = `<b><span>ثبّت آخر ${HP_T[plan.tUnit]} حفظته:</span> <span>${hpRef(target)}</span></b>`
  const counters = plan.tMode === 'pr5' ? prayerCounters() : ring(HP_TM[plan.tMode].times)
  return task('التثبيت', isFirm(plan), text + counters)
}

function dashboard(plan: Single) {
  const ayat = hpSeq(plan.from, plan.to)
  return `${progress(plan, ayat)}${memorising(plan, ayat)}${reviewing(plan)}${consolidating(plan)}
    <h2 class="sec">اختبر حفظك</h2><div class="card actions">
      <p class="ref">أكمل الآية، والآية التالية، وسؤال تدبّر من محفوظك.</p>${goBtn('hquiz', 'ابدأ الاختبار', 'btn soft')}</div>
    <div class="links"><button type="button" class="link" id="hpEdit">تعديل الخطة</button>
      ${goBtn('muhasaba', 'جدول المحاسبة ‹', 'link')}</div>`
}

function memorised(plan: Single) {
  const portion = portionOf(plan)
  const pos = plan.pos + portion.length
  if (!hpSave({ ...plan, pos })) return
  hpLogSet({ n: portion.length, f: portion[0], l: portion.at(-1) })
  redraw('hplan')
  const ayat = hpSeq(plan.from, plan.to)
  if (pos < ayat.length) return cheerMemorised('والآن ثبّت ما حفظت، ثم اختبر نفسك')
  const body = `<span>حفظت ${hpRef(ayat)}.</span> ${HADITH.finished}`
  cheer({ title: 'ما شاء الله! أتممت خطتك 🎉', body, small: LOGGED })
}

function reviewed(plan: Single) {
  if (!hpSave({ ...plan, rpos: (plan.rpos + hpReviewChunk(plan).length) % hpKnown(plan).length })) return
  hpLogSet({ r: 1 })
  redraw('hplan')
  cheerReviewed('جرّب «اختبر حفظك» لتتأكد من ثباته')
}

function repeated(plan: Single, counter: string) {
  const key = `hpT:${dayKey()}`
  const most = counter === 'n' ? HP_TM[plan.tMode].times : AFTER_A_PRAYER
  if (taps(counter) >= most || !keep(key, { ...storedRecord(key), [counter]: taps(counter) + 1 })) return
  vib(10)
  redraw('hplan')
  if (!isFirm(plan)) return
  hpLogSet({ t: 1 })
  const body = `<span>التكرار سرّ الحفظ المتين، وكل مرة تكتب لك حسنات:</span> ${HADITH.repeated}`
  cheer({ title: 'ثبّتّ ما حفظت، ما شاء الله 💪', body })
}

export const hplan: View = {
  root: 'in-planning in-hplan',
  title: () => 'خطتي للحفظ',
  tab: 'mushaf',
  moment: dayKey,
  render() {
    if (!Q) return LOADING
    const plan = hp()
    return banner('hifz-hero') + (plan && !hpDraft ? dashboard(plan) : hpSetupHTML())
  },
  after() {
    if (!whenQuran('hplan')) return
    if (hpDraft) return wireSetup()
    const plan = hp()!
    onPress('#main', {
      '#hpNew': () => memorised(plan),
      '#hpReview': () => reviewed(plan),
      '[data-tap]': ({ dataset }) => repeated(plan, dataset.tap!),
      '#hpEdit': () => {
        hpEdit(plan)
        void show('hplan')
      },
    })
  },
}
