import { clock24, hourFormat } from '../prayer/clock'
import { dayKey, now } from '../runtime/days'
import { keep, noteBox } from '../runtime/sheet'
import { mark, marked } from '../runtime/store'
import { storedList } from '../runtime/stored'
import { pad, vib } from '../runtime/text'
import { LRI } from '../runtime/translation/lang'

/** Its text, and its time of day as 21:30. */
export type Reminder = { id: string; t: string; h: string; on: boolean }

/** The one reminder that the app words itself: the daily portion of the Quran. */
export const WIRD = 'wird'

/** Its time in the user's 12- or 24-hour form. */
export const clockTime = (h: string) =>
  LRI(hourFormat(clock24(), undefined).format(new Date(`2026-01-01T${h}`)))

/** The user's own reminders. */
export function myRem(): Reminder[] {
  return (storedList('myRem') as Reminder[])
    .filter(r => [r?.id, r?.t, r?.h].every(field => typeof field === 'string') && /^\d\d:\d\d$/.test(r.h))
    .map(r => ({ ...r, on: !!r.on }))
}

/** Stores the reminders, and tells whether they were kept. */
export const saveRem = (list: Reminder[]) => keep('myRem', list)

/** Reminders whose minute has come, each with the mark of its day, until that day's user can see them. */
const waiting = new Map<string, string>()

function fire() {
  const date = now()
  const time = `${pad(date.getHours())}:${pad(date.getMinutes())}`
  for (const { id, t, h, on } of myRem()) {
    if (h === time) waiting.set(id, `rem:${dayKey(date)}:${id}`)
    const once = waiting.get(id)
    if (!once?.startsWith(`rem:${dayKey(date)}`) || !on || marked(once)) {
      waiting.delete(id)
      continue
    }
    const box = document.hidden ? undefined : noteBox(t, 'تذكيرك')
    if (!box) continue
    box.querySelector('b')!.toggleAttribute('data-ar', id !== WIRD)
    mark(once)
    vib([30, 40, 30])
  }
}

export function start() {
  setInterval(fire, 20_000)
}
