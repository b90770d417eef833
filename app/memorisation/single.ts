/** The record of the single plan, the older form of planning, and its move into the list of plans. */
import { keep } from '../runtime/sheet'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'

/** The daily amounts: `v` ayat or pages. */
export const HP_AMT = {
  a1: { label: 'آية', u: 'a', v: 1 },
  a3: { label: '3 آيات', u: 'a', v: 3 },
  h: { label: 'نصف صفحة', u: 'p', v: 0.5 },
  p: { label: 'صفحة', u: 'p', v: 1 },
  p2: { label: 'صفحتان', u: 'p', v: 2 },
} as const

/** What can be consolidated. */
export const HP_T = { ayah: 'آية', page: 'صفحة', rub: 'ربع حزب', surah: 'سورة', juz: 'جزء' }

/** How often it is repeated in a day. */
export const HP_TM = {
  d20: { label: '20 مرة في اليوم', times: 20 },
  d25: { label: '25 مرة في اليوم', times: 25 },
  pr5: { label: '5 مرات بعد كل صلاة', times: 25 },
}

export type Single = {
  /** the first and last surah of what was known before */
  known: [number, number] | null
  from: number
  to: number
  amt: keyof typeof HP_AMT
  /** days of work in a week; days for one round of review */
  days: number
  cycle: number
  tUnit: keyof typeof HP_T
  tMode: keyof typeof HP_TM
  start: number
  /** how many ayat of the range are memorised; where in the known ayat the next review begins */
  pos: number
  rpos: number
}

export const isSurah = (value: unknown): value is number =>
  Number.isInteger(value) && (value as number) >= 1 && (value as number) <= 114

/** A stored count: whole, and not below 0. */
export const count = (value: unknown) => Math.max(0, Math.floor(numberOr(value)))

/** The stored value where it is one of the choices, else the fallback. */
export const oneOf = <T>(choices: readonly T[], value: unknown, fallback: T) =>
  choices.find(choice => choice === value) ?? fallback

const keyOf = <K extends string>(table: Record<K, unknown>, value: unknown, fallback: NoInfer<K>) =>
  oneOf(Object.keys(table) as K[], value, fallback)

/** The single plan, or null. */
export function hp(): Single | null {
  const { known, from, to, amt, days, cycle, tUnit, tMode, start, pos, rpos } = storedRecord('hplan')
  if (!isSurah(from) || !isSurah(to)) return null
  return {
    known: Array.isArray(known) && isSurah(known[0]) && isSurah(known[1]) ? [known[0], known[1]] : null,
    from,
    to,
    amt: keyOf(HP_AMT, amt, String(amt).startsWith('a') ? 'a1' : 'p'),
    days: oneOf([5, 6], days, 7),
    cycle: oneOf([7, 30], cycle, 14),
    tUnit: keyOf(HP_T, tUnit, 'page'),
    tMode: keyOf(HP_TM, tMode, 'pr5'),
    start: numberOr(start) || Date.now(),
    pos: count(pos),
    rpos: count(rpos),
  }
}

/** Stores the plan, and tells whether it was kept. */
export const hpSave = (plan: Single) => keep('hplan', plan)

/** In a store that has no list of plans yet, the single plan becomes the first of it. */
export function start() {
  const plan = hp()
  if (!plan || store.get('plans', null) !== null) return
  const { u, v } = HP_AMT[plan.amt]
  const range = { fs: plan.from, fa: 1, ts: plan.to, ta: 0 }
  const progress = { start: plan.start, done: {}, pos0: plan.pos, cycle: 1 }
  store.set('plans', [{ id: 'p1', t: 'h', ...range, u, v, wd: plan.days, ...progress }])
}
