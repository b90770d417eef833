/** Tries lines with samples in their slots. */
import { byLine, fixedPieces, type LineRow, makeLines, slotsOf } from '../../app/runtime/translation/rules'
import type { Finding } from './findings'

const SLOT = /\[([^\]]+)\]/g
const SAMPLES: Record<string, string> = {
  n: '7',
  d: '1.5',
  x: 'الكهف',
  part: 'الكهف',
  word: 'السين',
  latin: 'Hafs',
  juz: 'الأول',
  amount: '5 آيات',
  days: '5 أيام',
  week: '5 أيام في الأسبوع',
}

/** A text that the line answers; a slot's own sample stands in place of the usual one. */
export const sample = (key: string, own: Record<string, string> = {}) =>
  key.replace(SLOT, (_, slot: string) => own[slot] ?? SAMPLES[slot] ?? slot.split('|')[0])

export type Row = { file: string; key: string; value: LineRow[1] }

/** Lines that another answers in their place, or that name a slot they don't have. */
export function unanswered(rows: Row[]): Finding[] {
  const all = makeLines(rows.map(({ key, value }) => [key, value]))
  const asItIs = (slot: string) => slot
  return rows.flatMap(({ file, key, value }) => {
    const named = typeof value === 'string' ? (value.match(/(?<=[$⟦⟪])\d/g) ?? []) : []
    const stray = named.find(slot => +slot < 1 || +slot >= fixedPieces(key).length)
    if (stray) return [{ file, text: key, note: `it has no slot ${stray}` }]
    const text = sample(key)
    const first = all.find(line => slotsOf(line, text))
    const [own] = makeLines([[key, value]])
    const answers = [first ?? own, own].map(line => byLine([line], text, asItIs, asItIs))
    return first && answers[0] === answers[1]
      ? []
      : [{ file, text: key, note: `"${text}" is answered by ${first?.key ?? 'no line'}` }]
  })
}
