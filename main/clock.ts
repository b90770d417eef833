/** The heart of the prayer care: a step every ten seconds that looks at the schedule and acts. */
import { powerMonitor } from 'electron'
import { DAY, DHIKR, MINUTE, nextOf, prevOf } from '../app/desk/next'
import { isFriday } from '../app/runtime/days'
import { nOf } from '../app/runtime/text'
import type { Note, Prayer, PrayerKey, Schedule } from '../bridge/messages'
import { hushAll } from './hush'
import { endPause, openPause, watchPause } from './pause'
import { calling, live, logSet, S } from './state'
import { asLater, closeThread, endOf, openThread } from './thread'
import { closeToast, showToast } from './toast'
import { updateTray } from './tray'
import { win } from './window'

/**
 * For each call and note that was made, when it was due. A calendar day wouldn't tell them apart: in summer Isha may
 * fall after midnight and, the evening after, before it.
 */
const fired = new Map<string, number>()
let lastNudge = Date.now()
let lastStep = 0
/** When the program began, the computer woke, or its clock was set. */
let wokeAt = 0

/** A call that hasn't begun so long after its time doesn't begin: from then on a note tells whose time it is. */
const LATE = 3 * MINUTE

const snoozed = () => Date.now() < live.snoozeUntil

/** True for the first time within these bounds. What moves by less than ten minutes is still the same call. */
function once(key: string, now: number, from: number, to: number) {
  if (now < from || now >= to || Math.abs(from - (fired.get(key) ?? 0)) < 10 * MINUTE) return false
  fired.set(key, from)
  return true
}

/** When the clock is set back, the calls of that time come again. */
function followClock(now: number) {
  if (lastStep - now > 10 * MINUTE) for (const [key, due] of fired) if (due > now) fired.delete(key)
  if (Math.abs(now - lastStep) > MINUTE) wokeAt = now
  lastStep = now
}

/** Node keeps the time zone that it started in; this makes it look again. */
function followZone() {
  if (!process.env.TZ) delete process.env.TZ
}

export function tick() {
  const now = Date.now()
  followZone()
  followClock(now)
  updateTray()
  watchPause(now)
  if (!live.sched) return
  // a snooze lasts an hour at most, whatever the clock was set to
  if (live.snoozeUntil - now > 60 * MINUTE) live.snoozeUntil = 0
  watchThread(now)
  const note = live.note
  if (note?.kind === 'adhan' && note.p && now >= endOf(note.p)) closeToast()
  const quiet = () => snoozed() || live.pause || calling()
  const { excused } = live.sched
  for (const p of live.sched.list.filter(p => p.fard)) {
    const { pre, mode } = S.set
    if (pre && !excused && mode !== 'off' && once(`pre ${p.k}`, now, p.at - pre * MINUTE, p.at - 20_000))
      if (!quiet()) showToast(beforeNote(p, p.at - now))
    if (once(p.k, now, p.at, p.at + 2 * MINUTE) && mode !== 'off') void call(p)
  }
  // What only reminds waits until somebody is there to read it, and until the corner is free.
  const free = () => !quiet() && (!live.note || live.note.kind === 'adhan')
  if (powerMonitor.getSystemIdleState(120) !== 'active') return
  if (!live.sched.list.length && S.set.mode !== 'off' && !win?.isFocused() && free()) askCity(now)
  if (S.set.mode !== 'off' && free()) tellLate(now, live.sched)
  if (S.set.daily && free()) remind(now, live.sched.list)
  if (S.set.nudge && free()) nudge(now)
}

/** The line of light ends with its prayer's time, and brings the pause back once before that, where that is chosen. */
function watchThread(now: number) {
  const line = live.thread
  if (!line) return
  const { k, at } = line.p
  // in another city the same prayer is still to come
  const early = live.sched?.list.some(p => p.k === k && p.at > now && p.at - at < DAY / 2)
  if (now >= line.end || live.sched?.excused || early) {
    // or the pause would stand in the way of the next prayer's
    if (live.pause?.last) endPause('pause')
    return closeThread()
  }
  if (S.set.mode !== 'pause' || line.reminded || now < line.remindAt || live.pause) return
  line.reminded = true
  openPause(line.p, true)
}

/** The note before a prayer. It tells the minutes that are left, however late it comes. */
const beforeNote = (p: Prayer, left: number): Note => ({
  kind: 'pre',
  title: `${p.n} بعد ${nOf(Math.max(1, Math.round(left / MINUTE)), 'دقيقة', true)}`,
  text: 'استعد للصلاة، وأنهِ ما في يدك على مهل',
  p,
})

/** Whoever wants an hour's quiet has put off the prayer that comes in meanwhile. */
function postpone(p: Prayer) {
  if (live.sched?.excused) return
  logSet(p, 'later')
  openThread(p)
}

/** The call to prayer: first silence, then the pause or the note. */
async function call(p: Prayer) {
  if (S.set.sound && !snoozed()) await hushAll()
  // That takes some seconds. Meanwhile he may have switched the calls off, or closed the lid for hours.
  const { mode, sound } = S.set
  if (mode === 'off' || Date.now() >= p.at + LATE) return
  if (snoozed()) return postpone(p)
  const excused = live.sched?.excused
  // in her days of excuse only the adhan's voice reaches her
  if (excused && !sound) return
  if (!excused) logSet(p, 'due')
  if (mode === 'pause' && !excused) {
    // in the far north the pause of one prayer may still stand when the next comes in
    endPause('pause')
    openPause(p)
  } else
    showToast({
      kind: 'adhan',
      title: `حان الآن وقت ${p.n}`,
      text: 'حيّ على الصلاة، حيّ على الفلاح',
      p,
      adhan: sound ? live.sched?.adhan || 'haram' : null,
      excused,
    })
}

/** Whoever keeps the window closed would take it for granted that he is called: once a day he is told that he isn't. */
function askCity(now: number) {
  if (once('city', now, new Date(now).setHours(0, 0, 0, 0), Infinity))
    showToast({ kind: 'daily', title: 'اختر مدينتك', text: 'لا أذان حتى تختار مدينتك', go: 'prayer' })
}

/**
 * Whoever opens the computer in the middle of a prayer's time is told, silently, that it has come in. In the first minute
 * nobody knows whether it is still in the city whose times these are.
 */
function tellLate(now: number, { list, excused }: Schedule) {
  if (now - wokeAt < MINUTE) return
  const p = prevOf(list, now)
  if (!p || excused || S.log[p.day]?.[p.k] || !once(`late ${p.k}`, now, p.at + LATE, endOf(p))) return
  const title = `دخل وقت ${asLater(p).n}`
  showToast({ kind: 'daily', title, text: 'حيّ على الصلاة، حيّ على الفلاح', go: 'prayer' })
}

/** The first reminder that is due. Each is until the next prayer comes in. */
function remind(now: number, list: Prayer[]) {
  const after = (k: PrayerKey, minutes: number) => {
    const p = list.findLast(p => p.k === k && p.at <= now)
    return p && p.at + minutes * MINUTE
  }
  // the city's: the computer may keep another country's clock
  const friday = list.some(p => p.k === 'maghrib' && isFriday(p.day) && p.at > now && p.at - now < DAY)
  const notes: [string, number | undefined, string, string, string][] = [
    ['am', after('sunrise', 20), 'أذكار الصباح', 'دقائق تحفظ يومك كله', 'adhkar'],
    ['pm', after('asr', 30), 'أذكار المساء', 'قبل أن يدخل الليل', 'adhkar'],
    [
      'kahf',
      friday ? new Date(now).setHours(10, 0, 0, 0) : undefined,
      'يوم الجمعة',
      'نورٌ ما بين الجمعتين: سورة الكهف',
      'kahf',
    ],
  ]
  for (const [id, at, title, text, go] of notes)
    if (at && once(id, now, at, nextOf(list, at)?.at ?? 0))
      return showToast({ kind: 'daily', title, text, go })
}

/** A passing dhikr, each time the next. */
function nudge(now: number) {
  if (now < lastNudge) lastNudge = now
  if (now - lastNudge < S.set.nudge * MINUTE) return
  lastNudge = now
  const turn = Math.floor(now / (S.set.nudge * MINUTE))
  showToast({ kind: 'dhikr', title: 'ذكر', text: DHIKR[turn % DHIKR.length] })
}
