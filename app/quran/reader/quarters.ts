/** Quarter marks in the gap beside a page, at the line where a quarter begins; seen while a page is dragged. */

import { store } from '../../runtime/store'
import { toAI } from '../../runtime/text'
import { RUB } from '../ayat'
import { Q } from '../model'
import { pagesShown } from './look'
import { drawnRect, spansOf } from './overlay'
import { el } from './state'

const NAMES = ['', 'ربع', 'نصف', 'ثلاثة أرباع']

export const rubWidth = () => Math.round(Math.min(50, Math.max(36, 0.11 * innerWidth)))

/** The quarters that begin on a page, each with its first ayah. */
const quartersOn = (p: number) =>
  RUB.flatMap((n, q) => {
    const [s, a, on] = Q?.search[n - 1] ?? []
    return q && on === p ? [{ q, s, a }] : []
  })

function label(q: number) {
  const hizb = `<span>الحزب</span><span>${toAI(Math.floor(q / 4) + 1)}</span>`
  if (q % 4) return `<b>${NAMES[q % 4]}</b>${hizb}`
  return q % 8 ? hizb.replace('<span>', '<span class="h">') : `<b>الجزء ${toAI(q / 8 + 1)}</b>${hizb}`
}

export function paintRub() {
  const box = el.pages()
  for (const mark of box.querySelectorAll('.rubk')) mark.remove()
  if (!store.get<boolean>('mRub', true) || pagesShown().length > 1 || el.pane().hidden) return
  const G = box.getBoundingClientRect()
  const width = rubWidth()
  for (const img of box.querySelectorAll('img')) {
    const p = Number(img.dataset.p)
    if (img.hidden || img.closest('[hidden]') || !img.naturalWidth || p <= 2) continue
    const D = drawnRect(img)
    const lines = spansOf(p)
    const gap = Number(box.dataset.gap) || width + 18
    for (const { q, s, a } of quartersOn(p)) {
      const line = lines.findIndex(spans => spans.some(({ w }) => w[0] === s && w[1] === a))
      if (line < 0) continue
      const first = lines[line].find(({ w }) => w[0] === s && w[1] === a)!
      const tall = q % 4 === 0
      const height = width * (tall ? 3.589 : 3.268)
      const top = ((line + 0.5) * D.height) / 15 - height * (tall ? 0.5 : 0.6)
      const mark = document.createElement('div')
      mark.className = `rubk ${tall ? 'tall' : ''}`
      Object.assign(mark.style, {
        width: `${width}px`,
        height: `${height}px`,
        top: `${D.top - G.top + Math.min(D.height - height, Math.max(0, top))}px`,
        left: `${D.left - G.left + (first.a > 0.5 ? -(gap + width) / 2 : D.width + (gap - width) / 2)}px`,
      })
      mark.innerHTML = `<span class="rubt">${label(q)}</span>`
      box.append(mark)
    }
  }
}
