/** The word or the ayah under a point of a page picture. */
import { lineSpans, pageRows, type Word, wordsOn, wWeight } from './lines'
import { P12, SPACE } from './opening'

/** An ayah, and the place of a word in it unless its end was meant. */
type Hit = { s: number; a: number; word?: number }

/** The stretch that holds the value, else the one whose middle is nearest. */
function around<T>(list: T[], v: number, ends: (one: T) => [from: number, to: number]) {
  const off = (one: T) => {
    const [from, to] = ends(one)
    return v >= from && v <= to ? 0 : Math.abs(v - (from + to) / 2)
  }
  return list.reduce((best, one) => (off(one) < off(best) ? one : best))
}

function hitOf(p: number, word: Word): Hit {
  const [s, a, , end] = word
  return end ? { s, a } : { s, a, word: wordsOn(p, s, a).indexOf(word) }
}

function hit12(p: number, x: number, y: number): Hit | undefined {
  const { line, top, bottom } = around(P12[p], y, part => [part.top, part.bottom])
  if (y < top - 120 || y > bottom + 120) return undefined
  const parts = P12[p].filter(part => part.line === line)
  const { ayah, left, right } = around(parts, x, part => [part.left, part.right])
  const rows = pageRows(p).flatMap(row => (row.t === 'x' ? [row.w] : []))
  const words = (rows[line] ?? []).filter(w => w[1] === ayah)
  if (!words.length) return { s: p, a: ayah }
  let rest = ((right - x) / (right - left)) * words.reduce((sum, w) => sum + wWeight(w), 0)
  return hitOf(p, words.find(w => (rest -= wWeight(w)) <= 0) ?? words.at(-1)!)
}

/** The point is given in parts of the picture, from its top left corner. Nothing is found beside the lines. */
export function hitAt(p: number, x: number, y: number): Hit | undefined {
  if (p <= 2) return hit12(p, x * SPACE.w, y * SPACE.h)
  const row = y >= 0 && y <= 1 ? pageRows(p)[Math.min(14, Math.floor(y * 15))] : undefined
  return row?.t === 'x' ? hitOf(p, around(lineSpans(row), 1 - x, ({ a, b }) => [a, b]).w) : undefined
}
