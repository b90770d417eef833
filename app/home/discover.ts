/** Sections that people rarely find by themselves: new ones every day. */
import { ART2 } from '../runtime/art'
import { dayIdx } from '../runtime/days'
import { I, ic } from '../runtime/icons'
import type { ViewKey } from '../runtime/keys'
import { goBtn, type Section } from '../runtime/sections'
import { EN } from '../runtime/translation/lang'
import { mySecs, sections, tile } from './pins'

const DISCOVER: ViewKey[] = [
  'muhasaba',
  'tajweed',
  'salahmode',
  'women',
  'review',
  'loved',
  'audiokhatma',
  'names99',
  'ruqyah',
  'seerah',
  'prophets',
  'games',
  'qada',
  'istikhara',
  'zakat',
  'umrah',
  'fasting',
  'newmuslim',
  'reminders',
  'widget',
  'garden',
  'badges',
  'notes',
  'special',
  'wallpapers',
  'life',
]

/** Consecutive entries, round and round; the first moves on by four each day. */
function turn(list: Section[], skip: number, count: number) {
  const from = dayIdx(list.length) * 4 + skip
  return Array.from({ length: count }, (_, i) => list[(from + i) % list.length])
}

function discoverToday() {
  const pins = mySecs()
  return turn(sections(DISCOVER.filter(key => !pins.includes(key))), 0, 4)
}

export const discoverHTML = () => `<h2 class="sec">اكتشف اليوم</h2><p class="sub">أربعة أقسام جديدة كل يوم</p>
  <div class="keygrid">${discoverToday().map(tile).join('')}</div>`

const TINTS = ['moon', 'accent', 'sun']

export function exploreCard() {
  const fan = turn(sections(DISCOVER), 4, 3).map(
    (s, i) => `<span class="t-${TINTS[i]}">${ic(I[s.i])}<i>${s.n}</i></span>`,
  )
  return goBtn(
    'library',
    `<span class="ext"><b>استكشف كل الأقسام&nbsp;<span class="exgo" aria-hidden="true">‹</span></b><small>القرآن والصلاة والذكر وأكثر</small></span>
     <span class="exfan" aria-hidden="true">${fan.join('')}</span>`,
    'card explore',
  )
}

/** The card that leads to the widget's page. */
export const hwBanner = () =>
  goBtn(
    'widget',
    `<span class="hwart" style="background-image:url(${ART2('wg-box')})" aria-hidden="true"></span>
     <span class="grow"><span class="badge t-rose newtag">جديد</span><b>${EN ? 'ويدجت زرقين' : '<span class="swash" data-ar>ويدجت</span> <span>زرقين</span>'}</b>
     <small>مواقيت اليوم والعدّ التنازلي للصلاة القادمة على شاشتك، والذكر بضغطة على شاشة القفل</small>
     <span class="link">اعرف كيف تضيفها ‹</span></span>`,
    'card hwb',
  )
