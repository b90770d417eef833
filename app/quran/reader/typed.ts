/** The page as typed text: fifteen lines fitted to the window, or flowing paragraphs at the larger sizes. */
import { juzOfPage } from '../ayat'
import { Q, sName } from '../model'
import { LAY, layLoad, pageRows0, type Row, type Word } from './lines'
import { writingSize } from './look'
import { el, page, readerOpen } from './state'

/** The basmala as the first ayah of the Mushaf gives it. */
export const BASM = () =>
  (LAY?.[0] ?? [])
    .flatMap(line => (Array.isArray(line[1]) ? line[1] : []))
    .filter(([, a, , end]) => a === 1 && !end)
    .map(([, , text]) => text)
    .join(' ')

const FLOW: Record<number, number | undefined> = { 1.35: 31, 2.1: 46 }

const wordHTML = ([s, a, text, end]: Word) =>
  `<span class="${end ? 'ae' : 'w'}" data-s="${s}" data-a="${a}">${text}</span>`

const titleHTML = (s: number) => `<div class="mpt"><span>سُورَةُ ${Q?.surahs[s - 1][1] ?? ''}</span></div>`

function headHTML(rows: Row[]) {
  const first = rows.find(row => row.t === 'x')
  const s = first?.t === 'x' ? first.w[0][0] : 1
  const ayat = Q ? ` (${Q.surahs[s - 1][2]})` : ''
  return `<div class="mh"><span>${s} ${sName(s)}${ayat}</span><span>${page}</span><span>الجزء ${juzOfPage(page)}</span></div>`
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

function lineHTML(row: Row) {
  if (row.t === 'h') return `<div class="ln">${titleHTML(row.s)}</div>`
  if (row.t === 'b') return `<div class="ln basm">${BASM()}</div>`
  return row.t === 'x'
    ? `<div class="ln words">${row.w.map(wordHTML).join('')}</div>`
    : '<div class="ln"></div>'
}

export function renderMushaf() {
  const box = el.text()
  if (!LAY) {
    box.innerHTML = '<p class="ref center">جاري تحميل المصحف…</p>'
    void layLoad().then(() => LAY && readerOpen() && renderMushaf())
    return
  }
  const rows = pageRows0(page)
  const size = writingSize()
  const flow = size > 1.01
  box.className = `mp ${flow ? 'flow' : ''} ${page <= 2 ? 'open' : ''}`
  box.style.fontSize = flow ? `${FLOW[size] ?? 34}px` : ''
  box.innerHTML = `${headHTML(rows)}<div class="lines">${flow ? flowHTML(rows) : rows.map(lineHTML).join('')}</div>`
  box.scrollTop = 0
  if (flow) return
  fitLines(box.querySelector<HTMLElement>('.lines')!, page <= 2)
  void document.fonts.ready.then(fitMushaf)
}

export function fitMushaf() {
  const lines = el.text().querySelector<HTMLElement>('.lines')
  if (lines && !el.text().classList.contains('flow')) fitLines(lines, page <= 2)
}

/** Sizes fifteen lines so that the longest fills the width, or the height is full; short ones are centred. */
export function fitLines(box: HTMLElement, opening: boolean) {
  box.style.width = ''
  const { clientWidth: W, clientHeight: H } = box
  if (!W || !H) return
  const count = opening ? Math.max(box.children.length + 2, 11) : 15
  const height = H / count
  const size = Math.min(W / 16, height * 0.56)
  box.style.setProperty('--line', `${height}px`)
  box.style.fontSize = `${size}px`
  const lines = [...box.querySelectorAll<HTMLElement>('.words')]
  for (const line of lines) line.classList.add('measure')
  const widths = lines.map(line => line.scrollWidth)
  const widest = Math.max(1, ...widths)
  const fitted = lines.length ? Math.min((size * 0.97 * W) / widest, height * 0.62) : size
  box.style.fontSize = `${fitted}px`
  const wide = Math.min(W, (widest * fitted) / size / 0.97)
  if (!opening) box.style.width = `${wide}px`
  lines.forEach((line, i) => {
    line.classList.remove('measure')
    line.classList.toggle('short', opening || (widths[i] * fitted) / size < 0.7 * wide)
  })
}
