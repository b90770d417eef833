/** The page as typed text: fifteen lines fitted to the window, or flowing paragraphs at the larger sizes. */
import { tl } from '../../runtime/translation/translate'
import { juzOfPage } from '../ayat'
import { Q } from '../model'
import type { WordBox } from './boxes'
import { LAY, layLoad, pageRows0, type Row, type Word } from './lines'
import { writingSize } from './look'
import { el, page, readerOpen } from './state'
import { BASM, fitLines, linesHTML, surahName, titleHTML } from './typeset'

/** For each larger size: its least height in pixels, and how many times the normal writing it is at least. */
const FLOW: Record<number, [least: number, times: number] | undefined> = { 1.35: [31, 1.15], 2.1: [46, 1.5] }

const wordHTML = ([s, a, text, end]: Word) =>
  `<span class="${end ? 'ae' : 'w'}" data-s="${s}" data-a="${a}">${text}</span>`

function headHTML(rows: Row[]) {
  const first = rows.find(row => row.t === 'x')
  const s = first?.t === 'x' ? first.w[0][0] : 1
  const ayat = Q ? ` (${Q.surahs[s - 1][2]})` : ''
  return `<div class="mh"><span>${s} ${surahName(s)}${ayat}</span><span>${page}</span><span>الجزء ${juzOfPage(page)}</span></div>`
}

function flowHTML(rows: Row[]) {
  let html = ''
  let open = false
  const close = () => {
    if (open) html += '</p>'
    open = false
  }
  for (const row of rows) {
    if (row.t === 'x') {
      html += `${open ? ' ' : '<p>'}${row.w.map(wordHTML).join(' ')}`
      open = true
    } else if (row.t === 'h') {
      close()
      html += titleHTML(row.s)
    } else if (row.t === 'b') {
      close()
      html += `<p class="basm">${BASM()}</p>`
    }
  }
  close()
  return html
}

export function renderMushaf() {
  const box = el.text()
  if (!LAY) {
    box.innerHTML = `<p class="waiting">${tl('جاري تحميل المصحف…')}</p>`
    void layLoad().then(() => LAY && readerOpen() && renderMushaf())
    return
  }
  const rows = pageRows0(page)
  const size = writingSize()
  const flow = size > 1.01
  box.classList.toggle('flow', flow)
  box.classList.toggle('open', page <= 2)
  const [least, times] = FLOW[size] ?? [34, 1.25]
  box.style.setProperty('--size', `max(${least}px, ${times} * var(--normal))`)
  box.innerHTML = `${headHTML(rows)}<div class="lines" aria-hidden="true">${flow ? flowHTML(rows) : linesHTML(rows, wordHTML)}</div>`
  box.scrollTop = 0
  fitMushaf()
}

/** The lines are as wide as the window lets them be, and never wider than their longest needs. */
export function fitMushaf() {
  const box = el.text()
  box.style.removeProperty('--text-width')
  const lines = box.querySelector<HTMLElement>('.lines')
  if (lines && !box.classList.contains('flow'))
    box.style.setProperty('--text-width', `${fitLines(lines, page <= 2)}px`)
}

/** The typed words as boxes of the page, line by line, as a picture has them. */
export function typedSheet() {
  const box = el.text()
  const ground = box.getBoundingClientRect()
  const D = { x: 0, y: 0, w: box.clientWidth, h: box.clientHeight }
  const lines: WordBox[][] = []
  let place = 0
  for (const word of box.querySelectorAll<HTMLElement>('.w, .ae')) {
    const { left, right, top, bottom } = word.getBoundingClientRect()
    const half = Number.parseFloat(getComputedStyle(word).lineHeight) / 2
    const middle = (top + bottom) / 2 - ground.top + box.scrollTop
    const { s, a } = word.dataset
    const end = word.matches('.ae')
    const one: WordBox = {
      s: Number(s),
      a: Number(a),
      word: end ? undefined : place,
      left: (left - ground.left) / D.w,
      right: (right - ground.left) / D.w,
      top: (middle - half) / D.h,
      bottom: (middle + half) / D.h,
    }
    place = end ? 0 : place + 1
    const line = lines.at(-1)
    if (line && one.top < (line[0].top + line[0].bottom) / 2) line.push(one)
    else lines.push([one])
  }
  return { p: page, D, lines }
}
