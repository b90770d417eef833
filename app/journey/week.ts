/** The week from Saturday to Friday: each day's score, and the reports of the weeks that are over. */
import { dzDone } from '../adhkar/counts'
import { hpLog } from '../memorisation/portions'
import { cityDay, FARD, prayed } from '../prayer/clock'
import { lifted, missed } from '../prayer/missed'
import { addDay, dayKey, isDayKey, noonOf } from '../runtime/days'
import { store } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'
import { fardCount } from './streaks'
import { daysFrom, sum } from './sums'

/** The habits of a day; the record knows each by its place here. */
export const HABITS = [
  'صلّيت الفروض في وقتها',
  'قرأت وردي من القرآن',
  'أذكار الصباح',
  'أذكار المساء',
  'تصدّقت ولو بشيء يسير',
  'بررت والديّ',
  'وصلت رحمي',
  'لم أغتب أحدًا',
]

export const habits = (day: string) => storedRecord(`habits:${day}`)

export function habitsTicked(day: string) {
  const ticks = habits(day)
  return HABITS.filter((_, i) => ticks[i]).length
}

/** Day key: 1, for the days on which the week's dhikr was said in the prayer. */
export const khSaid = () => storedRecord('khSaid')

/** Noon of the Saturday on or before this date. */
export const weekStart = (date = noonOf(cityDay())) =>
  addDay(noonOf(dayKey(date)), -((date.getDay() + 1) % 7))

/** How many of the day's prayers were to be prayed: all five, but for a woman's days of excuse. */
export const dueOn = (day: string) => FARD.length - lifted(day).length
/** So many are due in a week from which none was lifted. */
export const WEEK_DUE = 7 * FARD.length
/** The highest score of a week, in which a prayer counts two, and each of six other things one a day. */
const most = (due: number) => 2 * due + 7 * 6

/** What was done on the day with this key. A prayer that was made up counts as marked, and no longer as missed. */
function dayStats(day: string, said = khSaid()) {
  const [marked, lost, { n, r, t }] = [prayed(day), missed(day), hpLog(day)]
  const done = {
    dz: dzDone(day).length,
    kh: said[day] ? 1 : 0,
    ayat: n,
    rv: r ? 1 : 0,
    th: t ? 1 : 0,
    hb: habitsTicked(day),
  }
  const pr = fardCount(day)
  const miss = FARD.filter(({ k }) => lost[k] && !marked[k]).length
  return {
    day,
    due: dueOn(day),
    pr,
    miss,
    ...done,
    score: 2 * pr + Object.values(done).filter(count => count > 0).length,
  }
}

export type DayStats = ReturnType<typeof dayStats>

export function weekDays(saturday: Date) {
  const said = khSaid()
  return daysFrom(saturday, 7).map(day => dayStats(day, said))
}

/** `pr`, `miss`, `due`, `ayat` and `score` are sums; the others count days. Of equal days the earlier is the best. */
export function weekReport(saturday: Date, days = weekDays(saturday)) {
  type Count = Exclude<keyof DayStats, 'day'>
  const total = (count: Count) => sum(days.map(day => day[count]))
  const daysWith = (count: Count) => days.filter(day => day[count] > 0).length
  const top = Math.max(...days.map(day => day.score))
  return {
    start: dayKey(saturday),
    pr: total('pr'),
    miss: total('miss'),
    due: total('due'),
    dz: daysWith('dz'),
    kh: daysWith('kh'),
    ayat: total('ayat'),
    rv: daysWith('rv'),
    th: daysWith('th'),
    hb: daysWith('hb'),
    score: total('score'),
    pct: Math.round((total('score') / most(total('due'))) * 100),
    best: top ? days.find(day => day.score === top)!.day : null,
  }
}

export type Report = ReturnType<typeof weekReport>

/** Said of a week from which prayers were lifted, in place of calling it a good or a poor one. */
export const EXCUSED = 'عبادتكِ لا تتوقف'

export function weekPhrase({ pct, due }: Pick<Report, 'pct' | 'due'>) {
  if (due < WEEK_DUE) return EXCUSED
  if (pct >= 85) return 'ما شاء الله تبارك الله! أسبوع مبارك، فاثبت عليه 🌟'
  if (pct >= 60) return 'أحسنت، أنت على الطريق الصحيح، وزدك الله توفيقًا 💪'
  if (pct >= 30) return 'بداية طيبة، وكل خطوة تقرّبك من الله 🌱'
  return 'لا بأس، ابدأ من جديد: «أحب الأعمال إلى الله أدومها وإن قلّ» متفق عليه 🤍'
}

const COUNTS = ['pr', 'miss', 'dz', 'kh', 'ayat', 'rv', 'th', 'hb', 'score', 'pct'] as const
const LOOK_BACK = 8
const KEEP = 26

const newestFirst = (reports: Report[]) => reports.toSorted((a, b) => b.start.localeCompare(a.start))

function storedReports() {
  const reports = Object.entries(storedRecord('weekReports')).flatMap(([start, value]) => {
    if (!isDayKey(start) || !value || typeof value !== 'object') return []
    const kept = value as Record<string, unknown>
    const counts = Object.fromEntries(COUNTS.map(count => [count, numberOr(kept[count])]))
    const due = numberOr(kept.due, WEEK_DUE)
    return { start, ...counts, due, best: isDayKey(kept.best) ? kept.best : null } as Report
  })
  return newestFirst(reports)
}

/**
 * Stores the finished weeks that lack a report, and returns all, newest first. None is ever worked out again: so the
 * last week waits until its Saturday is over, since Friday's night, and the question about its Isha, reach into that.
 */
export function saveReports() {
  const stored = storedReports()
  const added = Array.from({ length: LOOK_BACK }, (_, i) => addDay(weekStart(), -7 * (i + 1)))
    .filter(saturday => !stored.some(({ start }) => start === dayKey(saturday)))
    .map(saturday => weekReport(saturday))
    .filter(({ score }) => score > 0)
  const final = added.filter(({ start }) => dayKey(addDay(noonOf(start), 7)) < dayKey())
  const reports = (more: Report[]) => newestFirst([...stored, ...more]).slice(0, KEEP)
  if (final.length)
    store.set('weekReports', Object.fromEntries(reports(final).map(report => [report.start, report])))
  return reports(added)
}
