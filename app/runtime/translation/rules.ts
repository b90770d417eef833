/** Lines with slots: "الصفحة [n]" answers "الصفحة 7" with "Page 7". */
import { JUZ_N } from './suras'

export type LineRow = [key: string, value: string | ((...slots: string[]) => string)]

export type Line = {
  key: string
  value: LineRow[1]
  /** its longest fixed text: most texts lack it, so most lines never need their pattern */
  sure: string
  pattern?: RegExp
  /** how many characters are fixed, and how many slots take less than any text */
  fixed: number
  narrow: number
}

const AMOUNT = String.raw`آية واحدة|آيتان|\d+ آيات|\d+ آية|نصف صفحة|صفحة ونصف|صفحة واحدة|صفحتان|[\d.]+ صفحات|[\d.]+ صفحة`

const SLOTS: Record<string, string> = {
  n: String.raw`\d+`,
  d: String.raw`[\d.]+`,
  /** never with a " · " that hangs over: the source behind one belongs to the line, not to the text before it */
  x: '(?!· ).+(?<! ·)',
  word: String.raw`\S+`,
  /** up to the next " · " */
  part: '(?:(?! · ).)+',
  latin: '[A-Za-z][^·]*',
  juz: JUZ_N.join('|'),
  amount: AMOUNT,
  days: String.raw`يوم واحد|يومان|\d+ أيام|\d+ يومًا|\d+ يوم`,
  week: String.raw`كل يوم|\d أيام في الأسبوع`,
}

const literal = (text: string) => text.replace(/[\\^$.*+?()[\]{}|/]/g, '\\$&')

const source = (piece: string, i: number) =>
  i % 2 ? `(${SLOTS[piece] ?? piece.split('|').map(literal).join('|')})` : literal(piece)

/** The texts between the slots stand at the even places, the slots at the odd ones. */
const pieces = (key: string) => key.split(/\[([^\]]+)\]/)

/** The words of a line without its slots. */
export const fixedPieces = (key: string) => pieces(key).filter((_, i) => i % 2 === 0)

function makeLine([key, value]: LineRow): Line {
  const fixed = fixedPieces(key)
  return {
    key,
    value,
    sure: fixed.reduce((longest, piece) => (piece.length > longest.length ? piece : longest)),
    fixed: fixed.join('').length,
    narrow: fixed.length - key.split('[x]').length,
  }
}

/** The line's slots in this text; nothing when the line doesn't fit it. */
export function slotsOf(line: Line, text: string) {
  if (!text.includes(line.sure)) return
  line.pattern ??= new RegExp(`^${pieces(line.key).map(source).join('')}$`)
  return line.pattern.exec(text)?.slice(1)
}

/** The most particular line first, so the order in which they are written means nothing. */
export const makeLines = (rows: LineRow[], known: Line[] = []): Line[] =>
  [...known, ...rows.map(makeLine)].sort(
    (a, b) => b.fixed - a.fixed || b.narrow - a.narrow || (a.key < b.key ? -1 : 1),
  )

const byOpening = new WeakMap<Line[], Map<string, Line[]>>()

/** The lines, in their order, that can fit a text which begins with this character. */
function opening(lines: Line[], first: string) {
  const known = byOpening.get(lines) ?? byOpening.set(lines, new Map()).get(lines)!
  if (!known.has(first)) {
    const slot = /[\d.]/.test(first) ? /^\[/ : /^\[(?![nd]\])/
    known.set(
      first,
      lines.filter(({ key }) => key[0] === first || slot.test(key)),
    )
  }
  return known.get(first)!
}

type Turn = (slot: string) => string

const asIs: Turn = slot => slot

/** What the first fitting line answers: $1 is a slot as it stands, ⟦1⟧ translated, ⟪1⟫ as an amount. */
export function byLine(lines: Line[], text: string, again: Turn, amount: Turn, number = asIs) {
  for (const line of opening(lines, text[0])) {
    const slots = slotsOf(line, text)
    if (!slots) continue
    const { value } = line
    if (typeof value === 'function') return value(...slots)
    const kinds = pieces(line.key)
    // a time of day stays as it stands: in Indonesian it is 16.28, though half a page is 0,5
    const plainly = (n: number) => (kinds[2 * n - 1] === 'd' ? number : asIs)(`${slots[n - 1]}`)
    return value.replace(/\$(\d)|⟦(\d)⟧|⟪(\d)⟫/g, (_, plain, turned, counted) =>
      plain ? plainly(plain) : turned ? again(slots[turned - 1]) : amount(slots[counted - 1]),
    )
  }
}

const AMOUNTS: Record<string, string> = {
  'آية واحدة': '1 ayah',
  آيتان: '2 ayat',
  'صفحة واحدة': '1 page',
  صفحتان: '2 pages',
  'نصف صفحة': 'half a page',
  'صفحة ونصف': '1½ pages',
  'يوم واحد': '1 day',
  يومان: '2 days',
  'كل يوم': 'every day',
}

const UNITS: [RegExp, string][] = [
  [/^(\d) أيام في الأسبوع$/, 'days a week'],
  [/^([\d.]+) (?:آيات|آية)$/, 'ayat'],
  [/^([\d.]+) (?:صفحات|صفحة)$/, 'pages'],
  [/^(\d+) (?:أيام|يومًا|يوم)$/, 'days'],
]

/** "3 آيات", "نصف صفحة" or "كل يوم" in English. */
export function amount(phrase: string): string {
  for (const [pattern, unit] of UNITS) {
    const found = pattern.exec(phrase)
    if (found) return `${found[1]} ${unit}`
  }
  return AMOUNTS[phrase] ?? phrase
}

const PHRASES = new Map([
  ['half a page', 'half'],
  ['1½ pages', 'oneHalf'],
  ['every day', 'every'],
])

/** The words that a further language gives in its amounts.json; `wk` holds "{n}". */
export const AMOUNT_WORDS = ['ayah', 'ayahs', 'page', 'pages', 'day', 'days', ...PHRASES.values(), 'wk']

/** An English amount in a further language, with that language's words; `again` for any other text. */
export function l2n(phrase: string, words: Record<string, string | undefined>, again: Turn): string {
  const [, days] = /^(\d+) days a week$/.exec(phrase) ?? []
  if (days) return words.wk?.replace('{n}', days) ?? phrase
  const [, count, unit] = /^([\d.]+) (ayah|ayat|page|day)s?$/.exec(phrase) ?? []
  if (!count) return words[PHRASES.get(phrase) ?? ''] ?? again(phrase)
  const word = words[(unit === 'ayat' ? 'ayah' : unit) + (+count === 1 ? '' : 's')]
  return word ? `${count} ${word}` : phrase
}

export const LETTERS: Record<string, string> = {
  الذال: 'dhal (ذ)',
  الزاي: 'zay (ز)',
  الظاء: 'dha (ظ)',
  الضاد: 'dad (ض)',
  الثاء: 'tha (ث)',
  السين: 'sin (س)',
  الصاد: 'sad (ص)',
  الطاء: 'ta (ط)',
  التاء: 'ta (ت)',
  الحاء: 'ha (ح)',
  الهاء: 'ha (ه)',
  القاف: 'qaf (ق)',
  الكاف: 'kaf (ك)',
  العين: 'ayn (ع)',
  الهمزة: 'hamzah (ء)',
  الألف: 'alif (ا)',
}

/** The name of an Arabic letter, as the recitation check says it. */
export const letter = (name: string) => LETTERS[name] ?? name
