/** The days of excuse: when they began and ended, and how other screens show them. */
import { DAY, dayKey, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { isF, udhr } from '../runtime/profile'
import { goBtn } from '../runtime/sections'
import { keep } from '../runtime/sheet'
import { storedRecord } from '../runtime/stored'

/** The weeks' reports look back no further. */
const KEPT = 90 * DAY

/** The days of excuse that are over: when they began, and when they ended. */
const past = () => Object.entries(storedRecord('udhrPast'))

/** Her days begin with the one on which she tells of them: nothing is asked about what she hasn't prayed on it. */
const began = (since: string) => +new Date(`${since}T00:00`)

/** Whether the mode was on at this moment. While it is on, so it is for all that is to come. */
export function excusedAt(moment: Date) {
  const mode = udhr()
  const all = mode ? [...past(), [began(mode.since), Number.POSITIVE_INFINITY]] : past()
  return isF() && all.some(([from, to]) => Number(from) < +moment && +moment <= Number(to))
}

/** Begins her days of excuse, or ends them; tells whether that was kept. */
export function turnExcuse() {
  const mode = udhr()
  if (!mode) return keep('udhr', { since: dayKey() })
  // days that are taken back on their first never were
  if (mode.since === dayKey()) return keep('udhr', null)
  const recent = past().filter(([, to]) => Number(to) > +now() - KEPT)
  const all = { ...Object.fromEntries(recent), [began(mode.since)]: +now() }
  return keep('udhrPast', all) && keep('udhr', null)
}

/** The day of the mode, from 1; 0 while it is off. */
export function udhrDay() {
  const mode = udhr()
  if (!mode) return 0
  const noon = (key: string) => +new Date(`${key}T12:00`)
  return Math.max(1, Math.round((noon(dayKey()) - noon(mode.since)) / DAY) + 1) || 1
}

/** The card of a woman's days of excuse; nothing for a man. */
export function udhrCard() {
  if (!isF()) return ''
  const day = udhrDay()
  const [small, title, line, end] = day
    ? [`أيام العذر · اليوم ${day}`, 'عبادتكِ لا تتوقف', 'أذكار ودعاء واستماع للقرآن', 'افتحي ‹']
    : ['وضع خاص بكِ', 'أيام العذر', 'يتوقف فيه التذكير بالصلاة، ويقترح ما يناسبكِ', '‹']
  const inner = `<span class="ico t-rose">${ic(I.heart)}</span>
    <span class="grow"><small>${small}</small><b>${title}</b><small>${line}</small></span>
    <span class="end">${end}</span>`
  return goBtn('udhr', `<span class="row">${inner}</span>`, 'list udhrcard')
}
