/** Lines with slots: "الصفحة [n]" answers "الصفحة 7" with "Page 7". */

export type LineRow = [key: string, value: string | ((...slots: string[]) => string)]

export type Line = {
  key: string
  /** the fixed text before the first slot and behind the last: most texts fail here, cheaply */
  head: string
  tail: string
  pattern: RegExp
  value: LineRow[1]
}

const SLOT = /\[([^\]]+)\]/
const SLOTS: Record<string, string> = { n: '\\d+', d: '[\\d.]+', x: '.+' }

const literal = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')

function makeLine([key, value]: LineRow): Line & { fixed: number; numbers: number } {
  const parts = key.split(SLOT)
  const fixed = parts.filter((_, i) => i % 2 === 0)
  const slots = parts.filter((_, i) => i % 2)
  const source = parts.map((part, i) =>
    i % 2 ? `(${SLOTS[part] ?? part.split('|').map(literal).join('|')})` : literal(part),
  )
  return {
    key,
    value,
    head: fixed[0],
    tail: fixed.at(-1)!,
    pattern: new RegExp(`^${source.join('')}$`),
    fixed: fixed.join('').length,
    numbers: slots.filter(slot => slot === 'n' || slot === 'd').length,
  }
}

/** The most particular line first, so the order in which they are written means nothing. */
export const makeLines = (rows: LineRow[]): Line[] =>
  rows.map(makeLine).sort((a, b) => b.fixed - a.fixed || b.numbers - a.numbers)

/** What the first fitting line answers; `again` translates a slot marked ⟦1⟧. */
export function byLine(lines: Line[], text: string, again: (slot: string) => string) {
  for (const { head, tail, pattern, value } of lines) {
    if (!text.startsWith(head) || !text.endsWith(tail)) continue
    const found = pattern.exec(text)
    if (!found) continue
    const slots = found.slice(1)
    if (typeof value === 'function') return value(...slots)
    return value.replace(/\$(\d)|⟦(\d)⟧/g, (_, plain, translated) =>
      plain ? slots[plain - 1] : again(slots[translated - 1]),
    )
  }
}
