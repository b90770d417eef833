/** The week and the month in numbers, and a picture of the week to share. */
import './stats.css'
import { dzStreak } from '../prayer/tally'
import { appName } from '../runtime/brand'
import { cardHead, onPress } from '../runtime/controls'
import { dayKey, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { goBtn } from '../runtime/sections'
import { type Card, sharing } from '../runtime/sharing'
import { storedNumber } from '../runtime/stored'
import { nOf } from '../runtime/text'
import { dated, EN, LOC, RTL, TT } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import { dayDots, figure, footnote, weekday } from './figures'
import { goodDays, goodStreak } from './goals'
import { counted, lastDays, sum, sums } from './sums'
import { dueOn, EXCUSED, habitsTicked, WEEK_DUE } from './week'

type Sums = ReturnType<typeof sums>

/**
 * The picture's words for the week's prayers, pages and good days (data-ar: each language has its own sentence). Where
 * fewer were `due` it is silent about prayers, and so tells nobody of a woman's days of excuse.
 */
export function weekCard(p: number, pg: number, g: number, due = WEEK_DUE): Card {
  const ofPrayers = (words: string) => (due < WEEK_DUE ? '' : `${words} · `)
  const parts = [
    pg ? `${nOf(pg, 'صفحة')} من القرآن` : 'بداية جديدة مع القرآن',
    g ? `${nOf(g, 'يوم')} طيبة` : 'والقادم أجمل بإذن الله',
  ]
  return {
    text: TT({
      ar: `رحلتي هذا الأسبوع: ${ofPrayers(p ? `${nOf(p, 'صلاة')} من 35` : 'أبدأ أسبوعي مع الصلاة')}${parts.join(' · ')}`,
      en: `My week: ${ofPrayers(`${p} of 35 prayers`)}${counted(pg, 'page', 'pages')} of Quran · ${counted(g, 'good day', 'good days')}`,
      fr: `Ma semaine : ${ofPrayers(`${counted(p, 'prière', 'prières')} sur 35`)}${counted(pg, 'page', 'pages')} de Coran · ${counted(g, 'bonne journée', 'bonnes journées')}`,
      id: `Mingguku: ${ofPrayers(`${p} dari 35 salat`)}${pg} halaman Al-Qur’an · ${g} hari baik`,
      tr: `Haftam: ${ofPrayers(`35 namazdan ${p}`)}${pg} sayfa Kur’an · ${g} güzel gün`,
      ur: `میرا ہفتہ: ${ofPrayers(`35 میں سے ${counted(p, 'نماز', 'نمازیں')}`)}قرآن ${pg === 1 ? 'کا 1 صفحہ' : `کے ${pg} صفحات`} · ${counted(g, 'اچھا دن', 'اچھے دن')}`,
      bn: `আমার সপ্তাহ: ${ofPrayers(`35টির মধ্যে ${p} নামাজ`)}কুরআনের ${pg} পৃষ্ঠা · ${g} ভালো দিন`,
    }),
    ref: `${tl(appName)} · ${dated(now().toLocaleDateString(LOC, { day: 'numeric', month: 'long' }))}`,
    quran: false,
    dir: RTL ? 'rtl' : 'ltr',
  }
}

const dueIn = (days: string[]) => sum(days.map(dueOn))

function shareWeek() {
  const days = lastDays(7)
  const { pr, pg, gd } = sums(days)
  sharing.shareCard(weekCard(pr, pg, gd, dueIn(days)), 'رحلتك هذا الأسبوع', 'zarqen-week')
}

function weekNote(pr: number, due: number) {
  if (due < WEEK_DUE) return EXCUSED
  return pr >= 30 ? 'ما شاء الله، أسبوع طيب. ثبّتك الله' : 'كل خطوة صغيرة خير. ابدأ من اليوم'
}

const weekHTML = ({ pr, full, pg, dd }: Sums, due: number) => `<div class="card tint" id="stWeek">
  ${cardHead('هذا الأسبوع', 'آخر 7 أيام')}
  <div class="four">${due ? figure(pr, `صلاة سجّلتها من ${due}`) : ''}${figure(full, 'أيام صلّيت فيها الخمس')}
    ${figure(pg, 'صفحة قرأتها')}${figure(dd, 'أيام ذكرت فيها الله')}</div>
  ${footnote(weekNote(pr, due))}</div>`

function monthReportHTML() {
  const days = lastDays(now().getDate())
  const { full, pg, gd } = sums(days)
  return `<div class="card t-bronze" id="stMonth">
    ${cardHead('تقرير هذا الشهر', `<span data-ar>${now().toLocaleDateString(LOC, { month: 'long' })}</span>`)}
    <div class="four">${figure(full, 'أيام صلّيت فيها الخمس')}${figure(pg, 'صفحة قرأتها')}
      ${figure(gd, 'يومًا طيبًا')}${figure(days.filter(habitsTicked).length, 'يومًا حاسبت فيه نفسك')}</div></div>`
}

/** In the dictionary these words are a quiz's verdict. */
const RIGHT = EN ? 'correct answers' : 'إجابة صحيحة'

const tile = (sign: string, tint: string, value: number, label: string) =>
  `<div class="card t-${tint}"><span class="ico" aria-hidden="true">${sign}</span>${figure(value, label)}</div>`

function chart(days: string[], { each }: Sums) {
  const column = (day: string, i: number) => `<li>
    <span class="column ${each[i] === 5 ? 'full' : ''}"><i style="height:${each[i] * 20}%"></i></span>
    <small data-ar>${weekday(day)}</small><small>${dueOn(day) ? `${each[i]}/${dueOn(day)}` : '·'}</small></li>`
  return `<div class="card">${cardHead('صلواتك آخر 7 أيام')}<ol class="daydots">${days.map(column).join('')}</ol></div>`
}

export const stats: View = {
  root: 'in-figures in-stats',
  title: () => 'إحصائياتي',
  moment: dayKey,
  render() {
    const streak = goodStreak()
    const days = lastDays(7)
    const week = sums(days)
    const good = goodDays()
    return `${weekHTML(week, dueIn(days))}${monthReportHTML()}
      <div class="four tiles">${tile('🔥', 'rose', streak, 'أيام طيبة متتالية')}
        ${tile('📿', 'accent', storedNumber('dzTotal'), 'ذكر وتسبيحة')}
        ${tile('📖', 'moon', week.pg, 'صفحة هذا الأسبوع')}
        ${tile('🌴', 'leaf', storedNumber('palms'), 'نخلة في بستانك')}</div>
      ${chart(days, week)}
      <div class="card" id="stGood">${cardHead('أيامك الطيبة')}${dayDots(days, day => good.includes(day))}
        ${footnote('يُحسب اليوم «طيبًا» حين تنجز 3 أمور أو أكثر من «يومك مع الله».')}
        ${footnote('وهي: الصلوات الخمس، وأذكار الصباح، وأذكار المساء، ووردك من القرآن.')}</div>
      <div class="two tiles">${tile('🏆', 'bronze', storedNumber('score'), RIGHT)}
        ${tile('⭐', 'sun', dzStreak(), 'أيام ذكر متتالية')}</div>
      <div class="actions"><button type="button" class="btn" id="stShare">${ic(I.share)}شارك رحلتك هذا الأسبوع</button>
        ${goBtn('harvest', 'حصادك في السنة الهجرية ‹', 'btn soft')}</div>
      ${footnote('هذه الأرقام على جهازك فقط، ولا يراها أحد غيرك.')}`
  },
  after: () => onPress('#main', { '#stShare': shareWeek }),
}
