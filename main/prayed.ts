/** A prayer that the user marks as prayed, in the app or beside the clock, is prayed in both. */
import { addDay, dayKey, isDayKey } from '../app/runtime/days'
import type { Changes, PrayerKey } from '../bridge/messages'
import { only } from './forms'
import { live, logBack, logSet, S, type Which } from './state'
import { closeThread } from './thread'
import { win } from './window'

/** It waits no longer, and the app knows. */
export function prayedNow({ k, day }: Which) {
  logSet({ k, day }, 'done')
  win?.webContents.send('desk:prayed', { k, day })
  const waiting = live.thread?.p
  if (waiting?.k === k && waiting.day === day) closeThread()
}

function marksIn(text: string | null) {
  try {
    return only(JSON.parse(text ?? ''), value => typeof value === 'boolean')
  } catch {
    return {}
  }
}

/** The app keeps the marks of a day in an entry of its store. Beside the clock only the last week's are shown. */
export function hearMarks({ entries }: Changes) {
  const since = dayKey(addDay(new Date(), -7))
  for (const [key, text] of entries) {
    const [, day] = key.split('app4:prayed:')
    if (!isDayKey(day) || day < since) continue
    for (const [k, marked] of Object.entries(marksIn(text)) as [PrayerKey, boolean][]) {
      const done = S.log[day]?.[k] === 'done'
      if (marked && !done) prayedNow({ k, day })
      if (!marked && done) logBack({ k, day })
    }
  }
}
