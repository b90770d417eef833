import { clock24, hourFormat } from '../prayer/clock'
import { addDay, dayKey, now } from '../runtime/days'
import { keep, noteBox } from '../runtime/sheet'
import { mark, marked, store } from '../runtime/store'
import { storedList, storedNumber } from '../runtime/stored'
import { $$, vib } from '../runtime/text'
import { LRI } from '../runtime/translation/lang'

/** A reminder: `t` is its text, and `h` its time of day as 21:30. */
export type Reminder = { id: string; t: string; h: string; on: boolean }

/** The one reminder that the app words itself: the daily portion of the Quran. */
export const WIRD = 'wird'

/** What stands beside every promise of a reminder. */
export const WHERE_SHOWN = 'يظهر التذكير في نافذة التطبيق وهي مفتوحة، وما حان وهي مغلقة تراه حين تفتحها.'

/** A reminder's time in the user's 12- or 24-hour form. */
export const clockTime = (h: string) =>
  LRI(hourFormat(clock24(), undefined).format(new Date(`2026-01-01T${h}`)))

/** The user's own reminders. */
export function myRem(): Reminder[] {
  return (storedList('myRem') as Reminder[])
    .filter(r => [r?.id, r?.t, r?.h].every(field => typeof field === 'string') && /^\d\d:\d\d$/.test(r.h))
    .map(r => ({ ...r, on: !!r.on }))
}

const MINUTE = 60_000
const minuteOf = (date: Date) => Math.floor(+date / MINUTE)

/** Up to this minute, counted from 1970, whatever fell due was shown; kept for the next start. */
let shownTo: number

/** When a reminder of this hour fell due last. */
function lastDue(h: string) {
  const due = new Date(`${dayKey()}T${h}`)
  return due > now() ? addDay(due, -1) : due
}

/** A reminder has one notice, which waits for somebody who is at his prayer: the next day's takes its place. */
function tell({ id, t, h }: Reminder, late: boolean) {
  $$('.notebox.reminder')
    .find(box => box.dataset.about === id)
    ?.remove()
  const title = late ? `تذكيرك · ${clockTime(h)}` : 'تذكيرك'
  const box = noteBox(t, title, '', { stay: Number.POSITIVE_INFINITY, kind: 'reminder' })!
  box.dataset.about = id
  box.querySelector('b')!.toggleAttribute('data-ar', id !== WIRD)
  vib([30, 40, 30])
}

/** Shows what fell due since somebody last saw the page, be it on the day before. */
function fire() {
  if (document.hidden) return
  const minute = minuteOf(now())
  const list = myRem().filter(r => r.on)
  for (const r of list) {
    const due = lastDue(r.h)
    const once = `rem:${dayKey(due)}:${r.id}`
    if (!(minuteOf(due) >= Math.min(shownTo, minute)) || marked(once)) continue
    tell(r, minuteOf(due) < minute - 1)
    mark(once)
  }
  if (shownTo === minute) return
  shownTo = minute
  if (list.length) store.set('remSeen', minute)
}

/** Stores the reminders, and tells whether they were kept. One set to an hour that is over begins tomorrow. */
export function saveRem(list: Reminder[]) {
  fire()
  return keep('myRem', list)
}

export function start() {
  shownTo = storedNumber('remSeen', minuteOf(now()))
  if (myRem().length) store.set('remSeen', shownTo)
  setInterval(fire, 20_000)
  document.addEventListener('visibilitychange', fire)
}
