/** Gentle reminders that pass by at the top of the first screen, each at most once a day. */

import { adDone } from '../adhkar/counts'
import { notifs } from '../prayer/alerts'
import { cityDay, doubtful, T } from '../prayer/clock'
import { friDone, TO_KAHF } from '../prayer/friday'
import { addDay, BY_CORRECTION, dayKey, hijriAdj, hijriParts, isFriday, noonOf, now } from '../runtime/days'
import type { ViewKey } from '../runtime/keys'
import { udhr } from '../runtime/profile'
import { goAttr } from '../runtime/sections'
import { noteBox } from '../runtime/sheet'
import { mark, marked, store } from '../runtime/store'
import { $ } from '../runtime/text'

const MINUTE = 60_000

const button = (attributes: string, text: string) =>
  `<button type="button" class="go" ${attributes}>${text}</button>`

const toView = (view: ViewKey, text: string) => button(goAttr(view), text)

/** Shows a note once for its key. One that another notice or the welcome kept away may still come later. */
function once(key: string, show: () => unknown) {
  if (store.get('onbDone4', false) && !marked(key) && !$('.notebox.call') && show()) mark(key)
}

/** Whether a Hijri date is a feast's. Many countries keep the feasts a day after this calendar: that day counts, too. */
const isFeast = (m: number, d: number) => (m === 12 && d >= 10 && d <= 14) || (m === 10 && d <= 2)

/** The passing note of the hour: adhkar that are still unsaid, the Duha prayer, or al-Kahf on Friday. */
export function nudgeNote() {
  if (!notifs().smart || doubtful()) return
  const date = now()
  const since = (time: Date) => (+date - +time) / MINUTE
  const note = (kind: string, title: string, line: string, go: string) =>
    once(`nudge:${dayKey()}:${kind}`, () => noteBox(title, line, go, { after: 900, stay: 7100 }))
  const read = (group: string) => button(goAttr('adhkarCat', group), 'اقرأها')
  const { d, m } = hijriParts(noonOf(cityDay()))
  if (since(T.sunrise) >= 150 && date < T.asr && !adDone('sabah'))
    note('sabah', 'لم تقرأ أذكار الصباح بعد', 'ما زال في الوقت متّسع', read('sabah'))
  else if (since(T.maghrib) >= 60 && !adDone('masa'))
    note('masa', 'لم تقرأ أذكار المساء بعد', 'اختم يومك بذكر الله', read('masa'))
  // before the Eid prayer nothing is prayed
  else if (since(T.sunrise) >= 20 && since(T.dhuhr) < -15 && !isFeast(m, d) && !udhr())
    note('duha', 'وقت صلاة الضحى', 'ركعتان تجزئان عن صدقة كل مفصل · رواه مسلم', toView('special', 'اعرف كيف'))
  else if (isFriday(cityDay()) && since(T.sunrise) >= 60 && date < T.maghrib && !friDone().kahf)
    note(
      'kahf',
      'اليوم الجمعة: سورة الكهف',
      '«من قرأ سورة الكهف في يوم الجمعة أضاء له النور ما بين الجمعتين» · رواه البيهقي · اختُلف في رفعه',
      button(TO_KAHF, 'اقرأها'),
    )
}

type Note = [title: string, line: string]

/** What is fasted on a date, if the Hijri calendar is moved by so many days more. */
function fastBy(date: Date, moved = 0): Note | undefined {
  const { d, m } = hijriParts(addDay(date, moved))
  const day = date.getDay()
  if (m === 12 && d === 9)
    return ['غدًا يوم عرفة', 'صيامه لغير الحاج يكفّر السنة التي قبله والتي بعده · رواه مسلم']
  if (m === 1 && d === 9) return ['غدًا تاسوعاء', 'يُستحب صيامه مع عاشوراء']
  if (m === 1 && d === 10) return ['غدًا عاشوراء', 'صيامه يكفّر السنة التي قبله · رواه مسلم']
  if (d === 13 && m !== 12 && m !== 9) return ['غدًا تبدأ الأيام البيض', 'يُسنّ صيام 13 و14 و15 من الشهر الهجري']
  // the second half of Shaban is fasted only by habit, and habit needs no note
  const habit = m === 8 && d > 15
  const closed = habit || m === 9 || isFeast(m, d)
  if (closed || (day !== 1 && day !== 4)) return undefined
  return [day === 1 ? 'غدًا الاثنين' : 'غدًا الخميس', 'يُسنّ صيامه، فانوِ الصيام وتسحّر']
}

/** What tomorrow's fast is, if one is recommended, and whether only the user's own correction has it on that day. */
export function fastOf(date: Date): Note | undefined {
  const fast = fastBy(date)
  if (!fast || fast[0] === fastBy(date, -hijriAdj())?.[0]) return fast
  return [fast[0], `${fast[1]} · ${BY_CORRECTION}`]
}

/** From Asr on, the note of tomorrow's recommended fast. */
export function eveNote() {
  const fast = now() >= T.asr && !udhr() && fastOf(addDay(noonOf(cityDay()), 1))
  if (fast) once(`eve:${dayKey()}`, () => noteBox(...fast, toView('fasting', 'الصيام')))
}
