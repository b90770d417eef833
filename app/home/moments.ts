/** What suits this moment of the day: the adhkar of the hour, else what the night, day or month calls for. */

import { adDone } from '../adhkar/counts'
import { revDue } from '../memorisation/review'
import { cityDay, night, prevPrayer, T } from '../prayer/clock'
import { thumb } from '../runtime/art'
import { addDay, hijriParts, isFriday, noonOf, now } from '../runtime/days'
import { I, type Icon, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { udhr } from '../runtime/profile'
import { goBtn } from '../runtime/sections'
import { storedRecord } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { EN } from '../runtime/translation/lang'

type Moment = {
  /** title, line, icon, tint */
  t: string
  s: string
  i: Icon
  c: string
  /** the view it opens */
  go: ViewKey
}

const MINUTE = 60_000

const HOURS = {
  salah: { t: 'أذكار بعد الصلاة', s: 'تُقال بعد كل صلاة مكتوبة' },
  sabah: { t: 'أذكار الصباح', s: 'من بعد الفجر إلى طلوع الشمس وبعدها' },
  masa: { t: 'أذكار المساء', s: 'من بعد العصر إلى المغرب وبعده' },
  nawm: { t: 'أذكار النوم', s: 'تُقال قبل النوم' },
}

/** The adhkar category of each prayer's time, past its first hour. */
const LATER: Record<string, keyof typeof HOURS> = {
  fajr: 'sabah',
  dhuhr: 'salah',
  asr: 'masa',
  maghrib: 'masa',
  isha: 'nawm',
}

/** The adhkar of this hour. In days of excuse there is no prayer for those after prayer to follow. */
function hourOf() {
  const { p, at } = prevPrayer()
  const later = LATER[p.k]
  if (udhr()) return later === 'salah' ? undefined : later
  return +now() - +at < 60 * MINUTE ? 'salah' : later
}

/** Each rule with the card it calls for, the first ones before the later. */
function calls(): [boolean, Moment][] {
  const date = now()
  const at = date.getTime()
  // the device may keep another country's clock, where it is Eid already
  const day = noonOf(cityDay())
  const { d, m } = hijriParts(day)
  // a night is the next day's: with their last Maghrib Ramadan is over, and the days of tashreeq
  const tonight = date < T.maghrib ? { d, m } : hijriParts(addDay(day, 1))
  const friday = isFriday(cityDay())
  const habits = storedRecord(`habits:${cityDay()}`)
  const answered = friday && at >= T.maghrib.getTime() - 60 * MINUTE && at < T.maghrib.getTime()
  const due = revDue().length
  const toReview = EN ? `لديك ${due} سور للمراجعة اليوم` : `لديك ${nOf(due, 'سورة')} للمراجعة اليوم`
  const tashreeq = '«أيام التشريق أيام أكل وشرب وذكر لله» · رواه مسلم · أكثِر من التكبير'
  return [
    [
      m === 10 && d === 1,
      {
        t: 'عيد الفطر مبارك 🌙',
        s: 'تقبّل الله منا ومنكم · «الله أكبر الله أكبر، لا إله إلا الله، والله أكبر الله أكبر، ولله الحمد» · تكبير ابن مسعود، رواه ابن أبي شيبة',
        i: 'star',
        c: 'sun',
        go: 'special',
      },
    ],
    [
      m === 12 && d >= 10 && d <= 13 && tonight.d <= 13,
      {
        t: d === 10 ? 'عيد الأضحى مبارك 🐑' : 'من أيام التشريق',
        s: tashreeq,
        i: 'kaaba',
        c: 'sun',
        go: 'hajj',
      },
    ],
    [
      m === 1 && d === 1,
      { t: 'عام هجري جديد', s: 'اجعل أول يوم فيه طاعة وتوبة', i: 'calendar', c: 'moon', go: 'calendar' },
    ],
    [
      at >= T.isha.getTime() + 30 * MINUTE && !Object.values(habits).some(Boolean),
      { t: 'حاسب نفسك قبل النوم', s: 'دقيقة صادقة لمراجعة يومك', i: 'check', c: 'accent', go: 'muhasaba' },
    ],
    [due > 0, { t: 'مراجعة الحفظ', s: toReview, i: 'check', c: 'accent', go: 'review' }],
    [
      date >= night().third && !udhr(),
      {
        t: 'الثلث الأخير من الليل',
        s: 'وقت النزول الإلهي، فقم وصلِّ وادعُ',
        i: 'moonstar',
        c: 'moon',
        go: 'prayer',
      },
    ],
    [
      answered,
      {
        t: 'ساعة الإجابة الآن',
        s: 'آخر ساعة قبل المغرب يوم الجمعة، فأكثر من الدعاء',
        i: 'hands',
        c: 'sun',
        go: 'friday',
      },
    ],
    [
      friday && at < T.maghrib.getTime() && !answered,
      {
        t: 'اليوم الجمعة 🤍',
        s: 'سورة الكهف، والإكثار من الصلاة على النبي ﷺ',
        i: 'star',
        c: 'sun',
        go: 'friday',
      },
    ],
    [
      m === 9 && tonight.m === 9,
      { t: 'رمضان كريم 🌙', s: 'الإمساكية وأدعية الشهر وختمة رمضان', i: 'moon', c: 'moon', go: 'ramadan' },
    ],
    [
      m === 12 && d <= 10,
      {
        t: 'العشر الأوائل من ذي الحجة',
        s: 'أفضل أيام الدنيا، فأكثر من التكبير والعمل الصالح',
        i: 'kaaba',
        c: 'sun',
        go: 'hajj',
      },
    ],
  ]
}

/** The cards that suit this moment, at most two. */
const moments = () =>
  calls()
    .filter(([holds]) => holds)
    .map(([, moment]) => moment)
    .slice(0, 2)

const words = (kicker: string, { t, s }: Pick<Moment, 't' | 's'>) =>
  `<span class="grow"><small>${kicker}</small><b>${t}</b><span class="ref">${s}</span></span><span class="btn soft small t-accent">ابدأ ‹</span>`

/** The adhkar of the hour, until they are said. */
function nowCard() {
  const key = hourOf()
  if (!key || adDone(key)) return []
  return [goBtn('adhkarCat', thumb(`dz-${key}`) + words('حان وقتها', HOURS[key]), 'card nowcard', key)]
}

const momentCard = (m: Moment) =>
  goBtn(m.go, `<span class="ico">${ic(I[m.i])}</span>${words('في هذا الوقت', m)}`, `card nowcard t-${m.c}`)

export const momentsHTML = (most: number) =>
  [...nowCard(), ...moments().map(momentCard)].slice(0, most).join('')
