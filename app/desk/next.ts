/** Times and texts that the main process and the desktop pages share. Pure: no page, no Node. */
import type { Note, Prayer } from '../../bridge/messages'
import { pad } from '../runtime/text'

export const MINUTE = 60_000
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR

/** The obligatory prayers of a schedule, in the order of their times. */
export const fardOf = (list: Prayer[] = []) => list.filter(p => p.fard).sort((a, b) => a.at - b.at)

/** The next obligatory prayer of a schedule. */
export const nextOf = (list: Prayer[] | undefined, now: number) => fardOf(list).find(p => p.at > now)

/** The obligatory prayer whose time began last. */
export const prevOf = (list: Prayer[] | undefined, now: number) => fardOf(list).findLast(p => p.at <= now)

/** "2:05" for hours and minutes, "12 د" below an hour. */
export function leftText(ms: number) {
  const minutes = Math.max(0, Math.round(ms / MINUTE))
  return minutes >= 60 ? `${Math.floor(minutes / 60)}:${pad(minutes % 60)}` : `${minutes} د`
}

/** Minutes and seconds, the minutes past 59 too. */
export function minSec(ms: number) {
  const seconds = Math.max(0, Math.floor(ms / 1000))
  return `${Math.floor(seconds / 60)}:${pad(seconds % 60)}`
}

/** The countdown of the small window: hours and minutes, in the last hour minutes and seconds. */
export function countdown(ms: number) {
  const minutes = Math.floor(Math.max(0, ms) / MINUTE)
  return minutes >= 60 ? `${Math.floor(minutes / 60)}:${pad(minutes % 60)}` : minSec(ms)
}

const clock = new Intl.DateTimeFormat('ar-EG-u-nu-latn', {
  hour: 'numeric',
  minute: '2-digit',
  timeZone: 'UTC',
})

/** "3:05 م", in the computer's own time zone. A kept formatter would miss a change of it. */
export const clockText = (at: number) => clock.format(at - new Date(at).getTimezoneOffset() * MINUTE)

export const DHIKR = [
  'سبحان الله وبحمده، سبحان الله العظيم',
  'لا إله إلا الله وحده لا شريك له، له الملك وله الحمد وهو على كل شيء قدير',
  'أستغفر الله العظيم وأتوب إليه',
  'اللهم صلِّ وسلِّم على نبينا محمد',
  'لا حول ولا قوة إلا بالله',
  'سبحان الله، والحمد لله، ولا إله إلا الله، والله أكبر',
  'حسبي الله لا إله إلا هو عليه توكلت',
  'رب اغفر لي وتب عليّ إنك أنت التواب الرحيم',
  'يا حي يا قيوم برحمتك أستغيث',
]

/** A phrase as markup whose clauses break only where a line is too short for one. */
export const clauses = (phrase: string) => phrase.replace(/[^\s،][^،]*،?/g, '<span>$&</span>')

/** How long a note stays, in seconds. A call stays until it is answered, or its voice or its prayer's time ends. */
export const STAY: Record<Note['kind'], number> = {
  pre: 30,
  update: 45,
  daily: 14,
  dhikr: 14,
  info: 14,
  adhan: 0,
}
