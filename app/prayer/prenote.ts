/** A note on the home screen some minutes before the next prayer. */
import { dayKey, now } from '../runtime/days'
import { udhr } from '../runtime/profile'
import { cur } from '../runtime/router'
import { noteBox } from '../runtime/sheet'
import { mark, marked } from '../runtime/store'
import { storedNumber } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'
import { doubtful, nextPrayer, prayerName } from './clock'

/** The note shortly before a prayer, for those who asked for one. */
export function preNote() {
  const lead = storedNumber('preMin')
  if (!lead || udhr() || doubtful() || document.hidden) return
  const { p, day, at } = nextPrayer()
  const left = (+at - +now()) / 60_000
  const shown = `pre:${dayKey()}:${p.k}`
  if (left > lead || left < 1 || marked(shown)) return

  const n = Math.round(left)
  const minutes = EN ? `${n} دقائق` : nOf(n, 'دقيقة', true)
  const box = noteBox('', `بعد ${minutes} · استعد بالوضوء`, '', { after: 600, stay: 8400 })
  if (!box) return
  mark(shown)
  box.querySelector('b')!.innerHTML = `اقتربت صلاة ${prayerName(p, day)}`
}

export function start() {
  setInterval(() => cur === 'today' && preNote(), 60_000)
}
