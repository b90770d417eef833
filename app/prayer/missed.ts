/** Prayers whose time went by unmarked: the question about them, and what is still owed. */
import { addDay, dayKey, noonOf, now } from '../runtime/days'
import { GN } from '../runtime/profile'
import { cur, refresh } from '../runtime/router'
import { keep, noteBox, toast } from '../runtime/sheet'
import { store, storedKeys } from '../runtime/store'
import { numberOr, storedRecord } from '../runtime/stored'
import { $ } from '../runtime/text'
import { onJourney } from './city'
import { cityDay, doubtful, FARD, nameOn, type Prayer, prayed } from './clock'
import { excusedAt } from './excuse'
import { FORGOT } from './sayings'
import { timesFor } from './times'

/** The prayers of that day that the user said were missed. */
export const missed = (day = dayKey()) => storedRecord(`missed:${day}`)

/** Number and name of each make-up counter. */
const QIDX: Record<string, number> = Object.fromEntries(FARD.map((p, i) => [p.k, i]))
/** The names of the five counters of owed prayers. */
export const QADA = FARD.map(p => p.n)

/** How many are owed of the prayer with this number. */
export const owed = (index: number) => numberOr(storedRecord('qada')[index])

export const changeOwed = (index: number, n: number) =>
  keep('qada', { ...storedRecord('qada'), [index]: Math.max(0, owed(index) + n) })

/** Adds to what is owed of one prayer, or takes from it. */
export const qadaAdd = (key: string, n: number) => changeOwed(QIDX[key], n)

const mark = (record: string, key: string, on = true) => keep(record, { ...storedRecord(record), [key]: on })

type Candidate = { p: Prayer; day: string }

const yesterday = () => dayKey(addDay(noonOf(cityDay()), -1))

/**
 * When the times of a day's prayers end. A traveller may join Dhuhr with Asr, and Maghrib with Isha, in the time of the
 * second.
 */
function endsOf(day: string) {
  const date = noonOf(day)
  const { sunrise, asr, maghrib, isha } = timesFor(date)
  const { fajr } = timesFor(addDay(date, 1))
  const joins = onJourney()
  const ends = [sunrise, joins ? maghrib : asr, maghrib, joins ? fajr : isha, fajr]
  return FARD.map((p, i) => ({ p, day, end: ends[i] }))
}

/**
 * Of a day's prayers those that a woman doesn't owe: their time ended in her days of excuse. What she has answered
 * herself stands.
 */
export const lifted = (day: string) =>
  endsOf(day)
    .filter(({ p, end }) => excusedAt(end) && !prayed(day)[p.k] && !missed(day)[p.k])
    .map(({ p }) => p)

/** The first day on which a prayer was marked: nobody knows what was before, nor should it be owed. */
const firstMarked = () =>
  storedKeys('prayed:')
    .map(key => key.slice('prayed:'.length))
    .sort()[0]

const settled = ({ p, day }: Candidate) =>
  ['prayed', 'missed', 'missAsked'].some(record => storedRecord(`${record}:${day}`)[p.k])

/**
 * The prayer to ask about: its time has ended, it is owed, and nothing is known of it yet. Today's come first, then
 * those of yesterday that lasted past midnight. Only who keeps a log of his prayers is asked.
 */
export function toAsk(): Candidate | undefined {
  const since = !doubtful() && store.get('missAsk', true) && firstMarked()
  if (!since) return
  const today = cityDay()
  const night = endsOf(yesterday()).filter(({ end }) => cityDay(end) === today)
  return [...endsOf(today), ...night].find(
    one => now() > one.end && one.day >= since && !excusedAt(one.end) && !settled(one),
  )
}

/** The question's words; none for a day before yesterday. */
function question({ p, day }: Candidate) {
  const word = day === cityDay() ? 'اليوم' : day === yesterday() && 'أمس'
  // who prayed Dhuhr at home on a Friday, as most women do, prayed as well
  const name = nameOn(p, day) === p.n ? p.n : 'الجمعة أو الظهر'
  return word && GN(`هل صلّيت ${name} ${word}؟`, `هل صلّيتِ ${name} ${word}؟`)
}

/** What the open question is about, and the day on which it got its words. */
let put: { asked: Candidate; on: string } | undefined

/** A question that was left open past midnight names its day anew, or goes. */
function renew(box: HTMLElement) {
  if (!put || put.on === cityDay()) return
  put.on = cityDay()
  const title = question(put.asked)
  if (title) box.querySelector('b')!.textContent = title
  else box.remove()
}

/** Asks about one prayer, once. */
function missCheck() {
  const open = $('.notebox.missed')
  if (open) return renew(open)
  const asked = toAsk()
  const title = asked && question(asked)
  if (!title) return
  const { p, day } = asked
  // with a full store it would be asked every minute, and no answer kept
  if (!store.set(`missAsked:${day}`, { ...storedRecord(`missAsked:${day}`), [p.k]: 1 })) return

  const box = noteBox(
    title,
    GN('لم تعلّم عليها بعد', 'لم تعلّمي عليها بعد'),
    '<button type="button" class="go" data-yes>نعم</button><button type="button" class="go soft">لا</button>',
    { after: 100, stay: Number.POSITIVE_INFINITY, close: false, kind: 'missed' },
  )!
  // above the reminders: who closes them one by one would else press an answer that has moved up
  $('.notebox.reminder')?.before(box)
  put = { asked, on: cityDay() }
  box.dataset.about = `${day}:${p.k}`
  for (const button of box.querySelectorAll<HTMLElement>('.go'))
    button.addEventListener('click', () => {
      box.inert = true
      answer(asked, 'yes' in button.dataset)
    })
}

/** A prayer was just marked on the screen: a question about it has its answer. */
export const dropQuestion = (key: string, day: string) =>
  $(`.notebox.missed[data-about="${day}:${key}"]`)?.remove()

/** No question is left open about what her days of excuse have just lifted. */
export function forgetLifted() {
  for (const day of [yesterday(), cityDay()])
    for (const { k } of lifted(day)) {
      dropQuestion(k, day)
      mark(`missAsked:${day}`, k, false)
    }
}

function answer({ p, day }: Candidate, yes: boolean) {
  if (!mark(`${yes ? 'prayed' : 'missed'}:${day}`, p.k)) return
  if (!yes) qadaAdd(p.k, 1)
  toast(yes ? GN('تقبّل الله منك', 'تقبّل الله منكِ') : FORGOT)
  if (cur === 'prayer' || cur === 'muhasaba') refresh()
}

/** He has said beside the clock that he prayed it. */
export function markPrayed({ k, day }: { k: string; day: string }) {
  if (prayed(day)[k] || !mark(`prayed:${day}`, k)) return
  if (missed(day)[k]) qadaAdd(k, -1)
  dropQuestion(k, day)
  if (cur === 'prayer' || cur === 'muhasaba') refresh()
}

export function start() {
  setTimeout(missCheck, 4000)
  setInterval(missCheck, 60_000)
}
