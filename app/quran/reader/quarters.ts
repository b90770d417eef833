/** Quarter marks in the gap beside a page, at the line where a quarter begins; seen while a page is dragged. */
import { store } from '../../runtime/store'
import { toAI, within } from '../../runtime/text'
import { RUB } from '../ayat'
import { Q } from '../model'
import { wordBox } from './boxes'
import { gap, pagesShown, rubWidth } from './look'
import { allPictures, place, sheets, wipe } from './overlay'

const NAMES = ['', 'ربع', 'نصف', 'ثلاثة أرباع']

/** The quarters that begin on a page, each with its first ayah. */
const quartersOn = (p: number) =>
  RUB.flatMap((n, q) => {
    const [s, a, on] = Q?.search[n - 1] ?? [0, 0, 0]
    return q && on === p ? [{ q, s, a }] : []
  })

function label(q: number) {
  const hizb = toAI(Math.floor(q / 4) + 1)
  if (q % 4) return `<b>${NAMES[q % 4]}</b><span>الحزب</span><span>${hizb}</span>`
  return q % 8
    ? `<span>الحزب</span><b>${hizb}</b>`
    : `<b>الجزء ${toAI(q / 8 + 1)}</b><span>الحزب ${hizb}</span>`
}

/** Paints the quarter marks beside a single page. */
export function paintRub() {
  wipe('.rubk')
  if (store.get<unknown>('mRub', true) === false || pagesShown().length > 1) return
  const width = rubWidth()
  for (const { p, D, lines } of sheets(allPictures()))
    for (const { q, s, a } of quartersOn(p)) {
      const first = wordBox(lines, s, a, 0)
      if (!first) continue
      const tall = q % 4 === 0
      const height = width * (tall ? 3.589 : 3.268)
      const top = ((first.top + first.bottom) / 2) * D.h - height * (tall ? 0.5 : 0.6)
      const mark = place(tall ? 'rubk tall' : 'rubk', {
        left: D.x + (first.right < 0.5 ? -(gap() + width) / 2 : D.w + (gap() - width) / 2),
        top: D.y + within(0, top, D.h - height),
        width,
        height,
      })
      mark.innerHTML = `<span class="rubt">${label(q)}</span>`
    }
}
