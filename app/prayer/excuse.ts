/** The days of excuse, as other screens show them. */
import { DAY, dayKey } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import { isF, udhr } from '../runtime/profile'
import { goBtn } from '../runtime/sections'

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
