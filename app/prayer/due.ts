/** When the page calls to prayer. */
import { now } from '../runtime/days'
import { marked, store, unmark } from '../runtime/store'
import { notifs } from './alerts'
import { type Call, cityDay, doubtful, FARD, prevPrayer, T } from './clock'

const MINUTE = 60_000

/** The mark of a prayer that was called to. */
export const callMark = ({ p, day }: Pick<Call, 'p' | 'day'>) => `adh:${day}:${p.k}`

/** The prayer to call to now: once for each prayer and day, and only while its time has just come. */
export function dueCall(): Call | undefined {
  const last = prevPrayer()
  const wanted = notifs().prayer && store.get<string>('adhan', 'haram') !== 'system' && !doubtful()
  return wanted && +now() - +last.at < 1.5 * MINUTE && !marked(callMark(last)) ? last : undefined
}

/**
 * A prayer that is still to come was called too early: by another city, by a clock that ran ahead, or on a day that he
 * lives twice. It is called again, unless it has only moved by some minutes.
 */
export function forgetEarly() {
  for (const p of FARD) {
    const mark = callMark({ p, day: cityDay() })
    if (+T[p.k] - +now() > 10 * MINUTE && marked(mark)) unmark(mark)
  }
}
