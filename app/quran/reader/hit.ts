/** The word or the end of an ayah under a point of a page picture. */
import type { WordBox } from './boxes'
import { SPACE } from './opening'

/** The lines of the opening pages stand free, and are found from a little way off. */
const REACH = 120 / SPACE.h

const off = (v: number, from: number, to: number) => Math.max(from - v, v - to)
const nearest = <T>(list: T[], far: (one: T) => number) =>
  list.reduce((best, one) => (far(one) < far(best) ? one : best))

/**
 * Among the boxes of page p, for a point in parts of its picture. Between two words the nearer is meant;
 * on a title, a basmala or beside the lines nothing is.
 */
export function hitAt(p: number, lines: WordBox[][], x: number, y: number): WordBox | undefined {
  if (!lines.length || (p === 2 && y < lines[0][0].top)) return undefined
  const away = ([{ top, bottom }]: WordBox[]) => off(y, top, bottom)
  const line = nearest(lines, away)
  if (away(line) > (p > 2 ? 0 : REACH)) return undefined
  return nearest(line, ({ left, right }) => off(x, left, right))
}
