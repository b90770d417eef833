/** Plans of memorisation and review: a stretch of the Mushaf cut into portions and laid on the calendar. */
import type { Ayah } from '../quran/ayat'
import { Q } from '../quran/model'
import { addDay, dayKey, isDayKey, noonOf } from '../runtime/days'
import { keep, toast } from '../runtime/sheet'
import { store } from '../runtime/store'
import { numberOr, storedList, storedRecord } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { type Amount, hpChunk, hpLog, hpLogSet, hpSeq, suraName } from './portions'
import { count, isSurah, oneOf } from './single'

/** What the user chooses. */
export type Terms = Amount & {
  /** memorisation or review */
  t: 'h' | 'r'
  /** the first surah and ayah, the last surah and ayah; `ta` 0 is the surah's end */
  fs: number
  fa: number
  ts: number
  ta: number
  /** days a week: with 6 Friday is off, with 5 Saturday too */
  wd: number
  /** a review begins again when it has ended */
  loop: boolean
}

type Progress = {
  start: number
  /** by the day's index, the key of the day on which it was done */
  done: Record<string, string>
  /** ayat that count as done from the start */
  pos0: number
  /** the places among its ayat where portions begin, however full the one before: its terms changed on the way */
  cuts?: number[]
  /** the round of a review, from 1, and the key of the day on which the one before it ended */
  cycle: number
  ended?: string
}

export type Plan = Terms & Progress & { id: string }

/** A day of a plan: its index, its portion, noon of its date, and for a done one that day's key. */
export type Day = { i: number; c: Ayah[]; date: Date; done: boolean; k?: string }

/** The daily amounts that can be chosen, by unit. */
export const PL_AMT = { a: [1, 2, 3, 5, 7, 10, 15, 20], p: [0.5, 1, 1.5, 2, 3, 5, 10, 20] }

function inForm(kept: unknown): Plan[] {
  const { id, t, fs, fa, ts, ta, u, v, wd, loop, start, done, pos0, cuts, cycle, ended } = Object(kept)
  if (typeof id !== 'string' || !isSurah(fs) || !isSurah(ts)) return []
  const unit = u === 'a' ? 'a' : 'p'
  const marks = Object.entries<unknown>(Object(done)).filter(([, day]) => isDayKey(day))
  const plan: Plan = {
    id,
    t: t === 'r' ? 'r' : 'h',
    fs,
    fa: count(fa) || 1,
    ts,
    ta: count(ta),
    u: unit,
    v: oneOf(PL_AMT[unit], v, 1),
    wd: oneOf([5, 6], wd, 7),
    loop: !!loop,
    start: +new Date(numberOr(start)) || Date.now(),
    done: Object.fromEntries(marks) as Plan['done'],
    pos0: count(pos0),
    cycle: count(cycle) || 1,
  }
  if (Array.isArray(cuts) && cuts.every((cut, i) => Number.isInteger(cut) && cut > (cuts[i - 1] ?? 0)))
    plan.cuts = cuts
  return [isDayKey(ended) ? { ...plan, ended } : plan]
}

/** All plans, in the order in which they were made. */
export const pls = () => storedList('plans').flatMap(inForm)

/** Stores all plans, and tells whether they were kept. */
export const plsSave = (plans: Plan[]) => keep('plans', plans)

/** The plan with this id, if there is one. */
export const plFind = (id: unknown) => pls().find(plan => plan.id === id)

/** Stores a plan in the place of its older self, or as the last. */
function plPut(plan: Plan) {
  const plans = pls()
  const place = plans.findIndex(({ id }) => id === plan.id)
  plans[place < 0 ? plans.length : place] = plan
  return plsSave(plans)
}

/** The progress of a plan of which nothing is done. */
const UNBEGUN = { done: {}, pos0: 0, cuts: undefined, cycle: 1, ended: undefined }

/** The day on which each of its ayat was done, by surah and ayah. */
function doneOn(plan: Plan) {
  const begun = plSeq(plan).slice(0, plan.pos0)
  const days = [{ c: begun, k: dayKey(new Date(plan.start)) }, ...plDays(plan).filter(({ done }) => done)]
  return new Map(days.flatMap(({ c, k }) => c.map(ayah => [String(ayah), k!] as const)))
}

/**
 * The plan under new terms, or a new one, and how many ayat that were done have no place in it any more. All others
 * stay done on their days: what was learnt and what was not are cut into portions each for itself.
 */
export function plRevised({ t, fs, fa, ts, ta, u, v, wd, loop }: Terms, id?: string) {
  const terms = { t, fs, fa, ts, ta, u, v, wd, loop }
  const before = plFind(id)
  if (!before) return { plan: { ...terms, ...UNBEGUN, id: '', start: Date.now() }, lost: 0 }
  let plan: Plan = { ...before, ...terms }
  let lost = 0
  if ((['fs', 'fa', 'ts', 'ta', 'u', 'v'] as const).some(field => terms[field] !== before[field])) {
    const days = doneOn(before)
    const dayOf = (ayah: Ayah) => days.get(String(ayah))
    const ayat = plSeq(terms)
    const cuts = ayat.flatMap((ayah, i) => (i && !dayOf(ayah) !== !dayOf(ayat[i - 1]) ? i : []))
    const done = plChunks({ ...terms, cuts }).flatMap((c, i) => (dayOf(c[0]) ? [[i, dayOf(c.at(-1)!)]] : []))
    plan = { ...plan, pos0: 0, cuts, done: Object.fromEntries(done) }
    lost = days.size - ayat.filter(dayOf).length
  }
  // a review that goes round has no end at which it could stay
  if (t === 'r' && loop && plDays(plan).every(({ done }) => done))
    plan = { ...plan, ...UNBEGUN, cycle: plan.cycle }
  return { plan, lost }
}

/** Stores a new plan, or new terms for the one with this id. Gives the id, or nothing when the store refused it. */
export function plSettle(terms: Terms, id = `p${Date.now().toString(36)}`) {
  return plPut({ ...plRevised(terms, id).plan, id }) ? id : undefined
}

export const ayatIn = (surah: number) => Q!.surahs[surah - 1][2]

/** The plan's ayat; none when its first stands behind its last. */
export function plSeq({ fs, fa, ts, ta }: Terms) {
  const all = hpSeq(fs, ts)
  const first = fa <= ayatIn(fs) ? fa - 1 : 0
  const cut = ta ? Math.max(0, ayatIn(ts) - ta) : 0
  return all.slice(first, all.length - cut)
}

/** The plan's portions, one for each of its days. */
export function plChunks({ cuts = [], ...terms }: Terms & Pick<Progress, 'cuts'>) {
  const ayat = plSeq(terms)
  const portions: Ayah[][] = []
  for (const [i, cut] of [0, ...cuts].entries()) {
    const run = ayat.slice(cut, cuts[i])
    for (let pos = 0; pos < run.length; pos += portions.at(-1)!.length)
      portions.push(hpChunk(run, pos, terms))
  }
  return portions
}

const isOff = (date: Date, wd: number) => (wd < 7 && date.getDay() === 5) || (wd < 6 && date.getDay() === 6)

/** The day table. What is not done follows on from today: a missed day moves the rest, and nothing piles up. */
export function plDays(plan: Terms & Progress): Day[] {
  const today = dayKey()
  const workedToday = plan.ended === today || Object.values(plan.done).includes(today)
  let free = addDay(noonOf(today), workedToday ? 1 : 0)
  let ayat = 0
  return plChunks(plan).map((c, i) => {
    ayat += c.length
    const k = plan.done[i] ?? (ayat <= plan.pos0 ? dayKey(new Date(plan.start)) : undefined)
    if (k) return { i, c, date: noonOf(k), done: true, k }
    while (isOff(free, plan.wd)) free = addDay(free, 1)
    const date = free
    free = addDay(free, 1)
    return { i, c, date, done: false }
  })
}

export const isToday = (day: Day) => dayKey(day.date) === dayKey()

/** The plans that ask for work today, each with its day. */
export const plDue = () =>
  (Q ? pls() : []).flatMap(plan => plDays(plan).find(day => !day.done) ?? []).filter(isToday)

/** "سورة الكهف", "جزء عمّ", "من البقرة إلى النساء" */
export function plName({ fs, fa, ts, ta }: Terms) {
  const last = ta || ayatIn(ts)
  const whole = fa === 1 && last === ayatIn(ts)
  if (fs === ts) return whole ? `سورة ${suraName(fs)}` : `سورة ${suraName(fs)} ${fa}–${last}`
  const known = { '78-114': 'جزء عمّ', '114-78': 'جزء عمّ', '67-77': 'جزء تبارك', '1-114': 'المصحف كله' }
  return (whole && known[`${fs}-${ts}` as keyof typeof known]) || `من ${suraName(fs)} إلى ${suraName(ts)}`
}

/** The daily amount in words. */
export function plAmt({ u, v }: Amount) {
  if (u === 'a') return nOf(v, 'آية')
  if (v === 0.5) return 'نصف صفحة'
  return v === 1.5 ? 'صفحة ونصف' : nOf(v, 'صفحة')
}

/** The days of a week in words. */
export const plWeek = ({ wd }: Pick<Terms, 'wd'>) => (wd === 7 ? 'كل يوم' : `${wd} أيام في الأسبوع`)

/** Marks a day as done today and logs it. Tells whether it was the last one; nothing when nothing was marked. */
export function plMark(id: unknown, index: unknown) {
  const plan = plFind(id)
  const days = plan ? plDays(plan) : []
  const day = days.find(({ i }) => i === index)
  if (!plan || !day || day.done) return undefined
  const finished = days.every(other => other.done || other === day)
  const marked =
    finished && plan.t === 'r' && plan.loop
      ? { ...plan, ...UNBEGUN, cycle: plan.cycle + 1, ended: dayKey() }
      : { ...plan, done: { ...plan.done, [day.i]: dayKey() } }
  if (!plPut(marked)) return undefined
  hpLogSet(plan.t === 'h' ? { n: hpLog().n + day.c.length } : { r: 1 })
  return { finished }
}

/** Takes a day's mark back; one of today also leaves today's log. */
export function plUnmark(id: string, index: number) {
  const plan = plFind(id)
  const days = plan ? plDays(plan) : []
  if (!plan || !days[index]?.done) return
  // the days that `pos0` stood for get marks of their own, or none of them could be taken back
  const marks = days.flatMap(({ i, k }) => (k && i !== index ? [[i, k]] : []))
  const kept = plPut({ ...plan, done: Object.fromEntries(marks), pos0: 0 })
  if (kept && plan.t === 'h' && plan.done[index] === dayKey())
    hpLogSet({ n: Math.max(0, hpLog().n - days[index].c.length) })
}

/** All of what is to be recited was said today: if it is a plan's day, that day is done. */
export function plHzDone() {
  const { plan: link, ...choice } = storedRecord('hz')
  if (choice.r !== 'plan' || !link) return
  store.set('hz', choice)
  const { id, d } = Object(link)
  const plan = plFind(id)
  // the plan may have been cut anew since the day was opened
  if (!plan || String(plChunks(plan)[d]) !== String(choice.l)) return
  if (plMark(id, d)) setTimeout(() => toast('سُجّل الورد في خطتك ✓'), 1200)
}

/**
 * What the plans hold as memorised: all of a review, and the done days of a memorisation. What was done last is last.
 */
export const plKnown = () =>
  pls()
    .flatMap(plan => plDays(plan).filter(({ done }) => done || plan.t === 'r'))
    .sort(({ k: one = '' }, { k: other = '' }) => Number(one > other) - Number(one < other))
    .flatMap(({ c }) => c)
