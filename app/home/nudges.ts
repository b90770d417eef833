/** Gentle reminders that pass by at the top of the first screen, each at most once a day. */
import { notifs } from '../prayer/alerts'
import { T } from '../prayer/clock'
import { addDay, dayKey, hijriParts, now } from '../runtime/days'
import { VIEWS } from '../runtime/router'
import { noteBox } from '../runtime/sheet'
import { store } from '../runtime/store'

const MINUTE = 60_000

const button = (attributes: string, text: string) =>
  `<button type="button" class="go" ${attributes}>${text}</button>`

/** Shown once that day; a notice that another one kept away may still come later. */
function once(key: string, show: () => unknown) {
  if (!store.get(key, false) && show()) store.set(key, true)
}

export function nudgeNote() {
  if (!notifs().smart) return
  const date = now()
  const at = date.getTime()
  const duha = at >= T.sunrise.getTime() + 20 * MINUTE && at < T.dhuhr.getTime() - 15 * MINUTE
  const kahf = date.getDay() === 5 && at >= T.sunrise.getTime() + 60 * MINUTE && at < T.maghrib.getTime()
  const note = (kind: string, title: string, line: string, go: string) =>
    once(`nudge:${dayKey()}:${kind}`, () => noteBox(title, line, go, { after: 900, stay: 8000 }))
  if (duha && VIEWS.special)
    note(
      'duha',
      'وقت صلاة الضحى',
      'ركعتان تجزئان عن صدقة كل مفصل · رواه مسلم',
      button('data-go="special"', 'اعرف كيف'),
    )
  else if (kahf)
    note(
      'kahf',
      'اليوم الجمعة: سورة الكهف',
      '«من قرأ سورة الكهف في يوم الجمعة أضاء له النور ما بين الجمعتين» · رواه البيهقي',
      button('data-open="293"', 'اقرأها'),
    )
}

/** What tomorrow's fast is, if one is recommended. */
export function fastOf(date: Date): [title: string, line: string] | undefined {
  const { d, m } = hijriParts(date)
  const day = date.getDay()
  if (m === 12 && d === 9) return ['غدًا يوم عرفة', 'صيامه يكفّر السنة التي قبله والتي بعده · رواه مسلم']
  if (m === 1 && d === 9) return ['غدًا تاسوعاء', 'يُستحب صيامه مع عاشوراء']
  if (m === 1 && d === 10) return ['غدًا عاشوراء', 'صيامه يكفّر السنة التي قبله · رواه مسلم']
  if (d === 13 && m !== 12 && m !== 9) return ['غدًا تبدأ الأيام البيض', 'يُسنّ صيام 13 و14 و15 من الشهر الهجري']
  const closed = m === 9 || (m === 12 && d >= 10 && d <= 13) || (m === 10 && d === 1)
  if (closed || (day !== 1 && day !== 4)) return undefined
  return [day === 1 ? 'غدًا الاثنين' : 'غدًا الخميس', 'يُسنّ صيامه، فانوِ الصيام وتسحّر']
}

export function eveNote() {
  const date = now()
  const fast = date.getTime() >= T.asr.getTime() ? fastOf(addDay(date, 1)) : undefined
  if (!fast) return
  const go = VIEWS.fasting ? button('data-go="fasting"', 'الصيام') : ''
  once(`eve:${dayKey()}`, () => noteBox(...fast, go))
}
