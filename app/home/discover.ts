/** Sections that people rarely find by themselves: new ones every day. */
import { I, ic } from '../runtime/icons'
import { goBtn, type Section } from '../runtime/sections'
import { mySecs, newTag, sections } from './pins'

const DISCOVER = [
  ...['muhasaba', 'tajweed', 'salahmode', 'women', 'review', 'loved', 'audiokhatma', 'names99', 'ruqyah'],
  ...['seerah', 'prophets', 'games', 'qada', 'istikhara', 'zakat', 'umrah', 'fasting', 'newmuslim'],
  ...['reminders', 'widget', 'garden', 'badges', 'notes', 'special', 'wallpapers', 'life'],
]

/** Consecutive entries from `from` on, round and round. */
const turn = (list: Section[], from: number, count: number) =>
  Array.from({ length: Math.min(count, list.length) }, (_, i) => list[(from + i) % list.length])

const days = () => Math.floor(Date.now() / 86_400_000)

export const discoverToday = () => {
  const pins = mySecs()
  return turn(
    sections(DISCOVER).filter(s => !pins.includes(s.k)),
    days() * 4,
    4,
  )
}

export function discoverHTML() {
  const keys = discoverToday()
  if (!keys.length) return ''
  return `<h2 class="sec">اكتشف اليوم</h2><p class="sub">أربعة أقسام جديدة كل يوم</p>
    <div class="keygrid">${keys
      .map(s =>
        goBtn(
          s.k,
          `<span class="si">${ic(I[s.i])}</span><b>${s.n}${newTag(s.k)}</b><small>${s.d}</small>`,
          `key t-${s.c}`,
        ),
      )
      .join('')}</div>`
}

const TINTS = ['moon', 'accent', 'sun']

export function exploreCard() {
  const fan = turn(sections(DISCOVER), days() * 4 + 4, 3).map(
    (s, i) => `<span class="t-${TINTS[i]}">${ic(I[s.i] ?? I.book)}<i>${s.n}</i></span>`,
  )
  return goBtn(
    'library',
    `<span class="ext"><b>استكشف كل الأقسام <span class="exgo" aria-hidden="true">‹</span></b><small>القرآن والصلاة والذكر وأكثر</small></span>
     <span class="exfan" aria-hidden="true">${fan.join('')}</span>`,
    'explore',
  )
}
