/** The Hijri year so far, in numbers, and a picture of it to share. */
import './harvest.css'
import { hzByDay } from '../memorisation/saved'
import { dzByDay } from '../prayer/tally'
import { mkPercent } from '../quran/khatma'
import { ART2 } from '../runtime/art'
import { appName } from '../runtime/brand'
import { onPress } from '../runtime/controls'
import { addDay, dayKey, hijriOf, hijriParts, now } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import type { View } from '../runtime/router'
import { type Card, sharing } from '../runtime/sharing'
import { numberOr, storedNumber } from '../runtime/stored'
import { RTL, TT } from '../runtime/translation/lang'
import { tl } from '../runtime/translation/translate'
import { figure, footnote } from './figures'
import { counted, lastDays, sum, sums } from './sums'

/** No year is longer: where the platform lacks the calendar, the page covers so many days. */
const MOST_DAYS = 361

/** The days of the Hijri year so far, counted month by month back to Muharram. */
function daysGone() {
  for (let gone = 0; gone < MOST_DAYS; ) {
    const date = hijriOf(addDay(now(), -gone))
    if (!date) break
    gone += date.d
    if (date.m === 1) return gone
  }
  return MOST_DAYS
}

/** The Hijri year, and the keys of its days up to today. */
export const hvDays = () => ({ y: hijriParts().y, days: lastDays(daysGone()) })

function longestRun(marked: number[]) {
  let run = 0
  return Math.max(...marked.map(prayers => (run = prayers === 5 ? run + 1 : 0)))
}

/** The year's sums, with its dhikr (`dzn`), its recitations and their words, and the khatma's part in percent. */
export function hvCalc() {
  const { y, days } = hvDays()
  const { each, ...counted } = sums(days)
  const dhikr = dzByDay()
  const recited = hzByDay()
  const recitations = days.flatMap(day => (recited[day] ? [recited[day]] : []))
  return {
    y,
    n: days.length,
    ...counted,
    best: longestRun(each),
    dzn: sum(days.map(day => numberOr(dhikr[day]))),
    hz: sum(recitations.map(([n]) => n)),
    words: sum(recitations.map(([, words]) => words)),
    kh: mkPercent(),
  }
}

type Harvest = ReturnType<typeof hvCalc>

/** The year in a sentence. */
export function hvLine({ pr, pg, dd, full, n }: Pick<Harvest, 'pr' | 'pg' | 'dd' | 'full' | 'n'>) {
  if (!pr && !pg && !dd) return 'سنتك تبدأ الآن، والقادم أجمل بإذن الله'
  return full / n >= 0.6 ? 'سنة عامرة بالطاعة، تقبّل الله منك' : 'خطوات ثابتة إلى الله، زادك الله ثباتًا'
}

/** The picture's words (data-ar: each language has its own sentence). */
const harvestCard = ({ y, pr, pg, dd, best }: Harvest): Card => ({
  text: TT({
    ar: `حصادي في سنة ${y} هـ: ${pr} صلاة، و${pg} صفحة من القرآن، و${dd} يومًا مع الذكر، وأطول سلسلة بالصلوات الخمس ${best} يومًا`,
    en: `My ${y} AH so far: ${counted(pr, 'prayer', 'prayers')}, ${counted(pg, 'page', 'pages')} of Quran, ${counted(dd, 'day', 'days')} of dhikr, and a best run of ${counted(best, 'day', 'days')} with all five prayers`,
    fr: `Mon année ${y} H : ${counted(pr, 'prière', 'prières')}, ${counted(pg, 'page', 'pages')} de Coran, ${counted(dd, 'jour', 'jours')} de dhikr et, au mieux, ${counted(best, 'jour', 'jours')} de suite avec les cinq prières`,
    id: `Tahun ${y} H saya: ${pr} salat, ${pg} halaman Al-Qur’an, ${dd} hari berzikir, dan paling lama ${best} hari berturut-turut dengan salat lima waktu`,
    tr: `${y} H. yılım: ${pr} namaz, ${pg} sayfa Kur’an, ${dd} gün zikir ve en çok ${best} gün üst üste beş vakit namaz`,
    ur: `میرا سال ${y} ہجری: ${counted(pr, 'نماز', 'نمازیں')}، قرآن ${pg === 1 ? 'کا 1 صفحہ' : `کے ${pg} صفحات`}، ${dd} دن ذکر، اور زیادہ سے زیادہ ${best} دن مسلسل پانچوں نمازیں`,
    bn: `আমার ${y} হিজরি সাল: ${pr} ওয়াক্ত নামাজ, কুরআনের ${pg} পৃষ্ঠা, ${dd} দিন জিকির, আর সবচেয়ে বেশি টানা ${best} দিন পাঁচ ওয়াক্ত নামাজ`,
  }),
  ref: `${tl(appName)} · ${tl(`${y} هـ`)}`,
  quran: false,
  dir: RTL ? 'rtl' : 'ltr',
})

function cells({ pr, full, best, pg, kh, dd, dzn, gd, hz, words }: Harvest) {
  const dhikr = dzn
    ? figure(dzn, 'ذكر وتسبيحة هذه السنة', 'card t-rose')
    : figure(storedNumber('dzTotal'), 'ذكر وتسبيحة منذ بدأت', 'card t-rose')
  return [
    figure(pr, 'صلاة علّمت عليها', 'card'),
    figure(full, 'يومًا صلّيت فيه الخمس', 'card'),
    figure(best, 'أطول سلسلة أيام بالصلوات الخمس', 'card tint across'),
    figure(pg, 'صفحة قرأتها من القرآن', 'card t-moon'),
    figure(`${kh}%`, 'من ختمتك الحالية', 'card t-moon'),
    figure(dd, 'يومًا ذكرت الله فيه', 'card t-rose'),
    dhikr,
    figure(gd, 'يومًا طيبًا', 'card t-leaf'),
    figure(hz, 'جلسة تسميع', 'card t-bronze'),
    words ? figure(words, 'كلمة سمّعتها من حفظك', 'card tint t-bronze across') : '',
  ].join('')
}

export const harvest: View = {
  root: 'in-figures in-harvest',
  title: () => 'حصادك السنوي',
  moment: dayKey,
  render() {
    const year = hvCalc()
    return `<header class="year" style="background-image:url(${ART2('harvest-hero')})">
        <h2>حصادك في سنة ${year.y} هـ</h2><p>${hvLine(year)}</p><small>منذ أول محرم · ${year.n} يومًا</small></header>
      <div class="cells">${cells(year)}</div>
      <button type="button" class="btn wide" id="hvShare">${ic(I.share)}شارك حصادك</button>
      ${footnote('هذه الأرقام على جهازك فقط، ولا يراها أحد غيرك. والحصاد يبدأ من جديد مع كل سنة هجرية.')}`
  },
  after: () =>
    onPress('#main', {
      '#hvShare': () => sharing.shareCard(harvestCard(hvCalc()), 'حصادك السنوي', 'zarqen-harvest'),
    }),
}
