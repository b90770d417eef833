/** The lines of a page in type, fitted to their box. Their look is in typed.css. */
import { Q } from '../model'
import { LAY, type Row, type Word } from './lines'

/** The basmala as the first ayah of the Mushaf gives it. */
export const BASM = () =>
  (LAY?.[0] ?? [])
    .flatMap(line => (Array.isArray(line[1]) ? line[1] : []))
    .filter(([, a, , end]) => a === 1 && !end)
    .map(([, , text]) => text)
    .join(' ')

export const surahName = (s: number) => Q?.surahs[s - 1][1] ?? ''

export const titleHTML = (s: number) => `<div class="mpt"><span>سُورَةُ ${surahName(s)}</span></div>`

/** Each word is written by `wordHTML`, which is told its line among those that hold words, and its place there. */
export function linesHTML(rows: Row[], wordHTML: (word: Word, line: number, place: number) => string) {
  const texts = rows.filter(row => row.t === 'x')
  const lines = rows.map(row => {
    if (row.t === 'h') return `<div class="ln">${titleHTML(row.s)}</div>`
    if (row.t === 'b') return `<div class="ln basm">${BASM()}</div>`
    if (row.t !== 'x') return '<div class="ln"></div>'
    return `<div class="ln words">${row.w.map((word, i) => wordHTML(word, texts.indexOf(row), i)).join(' ')}</div>`
  })
  return lines.join('')
}

/** Sizes the lines so that the longest fills the width, or the height is full. Tells the width they then take. */
export function fitLines(box: HTMLElement, opening: boolean) {
  const { clientWidth: W, clientHeight: H } = box
  const height = H / (opening ? Math.max(box.children.length + 2, 11) : 15)
  const size = Math.min(W / 16, height * 0.56)
  box.style.setProperty('--line-height', `${height}px`)
  box.style.fontSize = `${size}px`
  const lines = [...box.querySelectorAll<HTMLElement>('.words')]
  for (const line of lines) line.classList.add('measure')
  const ems = lines.map(line => line.offsetWidth / size)
  const widest = Math.max(...ems)
  const fitted = Math.min((0.97 * W) / widest, height * 0.62)
  box.style.fontSize = `${fitted}px`
  lines.forEach((line, i) => {
    line.classList.remove('measure')
    line.classList.toggle('short', opening || 0.97 * ems[i] < 0.7 * widest)
  })
  return (widest * fitted) / 0.97
}
