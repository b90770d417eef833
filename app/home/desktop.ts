/** The app's end of the bridge to the desktop program: it reports the schedule and opens views. */
import type { Desk, Schedule } from '../../bridge/messages'
import { fetchRemote } from '../listening'
import {
  city,
  cityDay,
  doubtful,
  nameOn,
  nextPrayer,
  otherClock,
  PRAYERS,
  prevPrayer,
  retimed,
} from '../prayer/clock'
import { KAHF_PAGE } from '../prayer/friday'
import { markPrayed } from '../prayer/missed'
import { timesFor } from '../prayer/times'
import { openReader } from '../quran/open'
import { addDay, dayKey, hijriAdj, noonOf, now } from '../runtime/days'
import { closeLayer, layerShown } from '../runtime/guard'
import { udhr } from '../runtime/profile'
import { isView, show } from '../runtime/router'
import { closeSheet, NO_ROOM, noteBox } from '../runtime/sheet'
import { store } from '../runtime/store'
import { $ } from '../runtime/text'

/** For so many ms after its time a prayer stays in the schedule, to be called to. */
const CALLED = 10 * 60_000

/** The city's day, or the one before it as long as its Isha, late in a northern summer, is still called. */
function firstDay() {
  const { at, day } = prevPrayer()
  const days = [cityDay(), nextPrayer().day]
  if (+now() - +at < CALLED) days.push(day)
  return days.sort()[0]
}

/** The desktop's windows, which speak Arabic (data-ar), tell the time by the computer's clock. */
const placeName = () => (otherClock() ? `${city.n}، بتوقيت جهازك` : city.n)

function times() {
  const first = noonOf(firstDay())
  return [first, addDay(first, 1)].flatMap(date => {
    const times = timesFor(date)
    const day = dayKey(date)
    return PRAYERS.map(p => ({ k: p.k, n: nameOn(p, day), at: +times[p.k], day, fard: !p.nf }))
  })
}

/** What the desktop's windows show: no times while the user is asked for his city. They then ask to open the app. */
function schedule(): Schedule {
  const place = doubtful() ? { city: 'اختر مدينتك', list: [] } : { city: placeName(), list: times() }
  return { ...place, adhan: store.get('adhan', 'haram'), hijriAdj: hijriAdj(), excused: !!udhr() }
}

function openView(view: string) {
  if (!view) return
  closeSheet()
  closeLayer('article')
  if (layerShown('reader')) closeLayer('reader')
  if (view === 'kahf') openReader(KAHF_PAGE, 18)
  else if (isView(view)) show(view)
}

/** The browser keeps what it can't write, and says nothing: only the program knows (main/disk.ts). */
function tellDisk(event: Event) {
  event.preventDefault()
  $('.notebox.disk')?.remove()
  if (!(event as CustomEvent<boolean>).detail) return
  const line = 'يضيع كل جديد عند إغلاق زرقين، ما لم تتوفر مساحة على القرص قبل ذلك'
  noteBox(NO_ROOM, line, '', { stay: Number.POSITIVE_INFINITY, kind: 'disk' })
}

export function deskBridge(desk: Desk) {
  const report = () => {
    try {
      desk.send('desk:schedule', schedule())
    } catch {}
  }
  report()
  setInterval(report, 60_000)
  retimed.push(report)
  document.addEventListener('visibilitychange', report)
  desk.on('desk:go', openView)
  desk.on('desk:prayed', markPrayed)
  desk.on('desk:dhikr', async n => (await import('../prayer/tally')).countDhikr(n))
  document.addEventListener('diskfull', tellDisk)
  void fetchRemote().then(remote => remote.startRemote(desk))
}
