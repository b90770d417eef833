/** Under the player: how much of the Quran has been heard, the favourite surahs, and wirds at one press. */
import { cityDay } from '../prayer/clock'
import { LAST } from '../quran/ayat'
import { nameShown, Q, sName } from '../quran/model'
import { ico, onPress, progressBar } from '../runtime/controls'
import { addDay, dayKey, isFriday, now } from '../runtime/days'
import { redraw } from '../runtime/router'
import { keep, toast } from '../runtime/sheet'
import { nOf } from '../runtime/text'
import { akFav, akHeard, akMin, akSur } from './reached'
import { akGo } from './wholequran'

const ayatOf = (surah: number) => Q!.surahs[surah - 1][2]

/** How long was listened. It grows while the screen is open. */
export function akMinutes() {
  const days = akMin()
  const seconds = Array.from({ length: 7 }, (_, i) => days[dayKey(addDay(now(), -i))] ?? 0)
  const [today, week] = [seconds[0], seconds.reduce((sum, one) => sum + one)].map(all => Math.round(all / 60))
  return `استمعت اليوم ${today} دقيقة · وفي آخر ٧ أيام ${week} دقيقة`
}

/** The card of the listening khatma. */
export function akProgHTML() {
  const heard = Object.keys(akHeard()).map(Number)
  const share = Math.round((heard.reduce((sum, surah) => sum + ayatOf(surah), 0) / LAST) * 100)
  const whole = heard.length === 114
  const restart = `<button type="button" class="link" id="akReset">${whole ? 'ختمة جديدة' : 'ابدأ من جديد'}</button>`
  return `<div class="card row akprog">${ico('headphones', whole ? 'leaf' : '')}<span class="grow">
    <span class="head"><b>${whole ? 'أتممت ختمة استماع، تقبّل الله منك' : 'ختمة الاستماع'}</b>${heard.length ? restart : ''}</span>
    <small>سمعت ${heard.length} سورة من 114 · ${share}٪ من آيات القرآن</small>
    ${progressBar(share)}
    <small id="akMinutes">${akMinutes()}</small></span></div>`
}

const tile = (surah: number, last: number, name: string, line: string, lit: boolean) =>
  `<button type="button" class="card${lit ? ' on' : ''}" data-surah="${surah}" data-last="${last}"><b>${name}</b><small>${line}</small></button>`

const tiles = (title: string, all: string[]) =>
  all.length ? `<h2 class="sec">${title}</h2><div class="grid wirds">${all.join('')}</div>` : ''

const named = (surah: number) => `<span data-ar>${nameShown(surah)}</span>`

/** The favourite surahs; listening goes on after them. */
export const akFavHTML = () =>
  tiles(
    'سوري المفضلة',
    akFav().map(surah => tile(surah, 0, named(surah), nOf(ayatOf(surah), 'آية'), surah === akSur())),
  )

/** The ready wirds: the first surah and the last, and when or what it is. */
const AK_WIRD: [surah: number, last: number, line?: string][] = [
  [18, 18, 'يوم الجمعة'],
  [67, 67, 'قبل النوم'],
  [2, 2, 'تُقرأ في البيت'],
  [36, 36],
  [56, 56],
  [55, 55],
  [112, 114, 'الإخلاص والفلق والناس'],
]

/** The wirds. Al-Kahf leads on its day, and else stands last. */
export function akWirdHTML() {
  const friday = isFriday(cityDay())
  const all = AK_WIRD.map(([surah, last, line = `سورة ${sName(surah)}`]) => {
    const due = friday && surah === 18
    return tile(surah, last, last > surah ? 'المعوذات' : named(surah), due ? 'اليوم الجمعة' : line, due)
  })
  return tiles('أوراد بضغطة', friday ? all : [...all.slice(1), all[0]])
}

export function wireCards() {
  onPress('#main', {
    '[data-last]': ({ dataset }) => {
      akGo(Number(dataset.surah), Number(dataset.last))
      scrollTo({ top: 0, behavior: 'smooth' })
    },
    '#akReset': () => {
      if (!keep('akHeard', {})) return
      toast('بدأت ختمة استماع جديدة')
      redraw()
    },
  })
}
