/** What is missing, doubled, left over or out of form in the translations, as far as files can tell. */
import { existsSync, readFileSync } from 'node:fs'
import { AR, codeTexts, type Found, HOLE } from './code'
import { type Entry, entries } from './tables'

export type Finding = { file: string; text: string; note?: string }
export type Report = Record<'missing' | 'doubled' | 'leftOver' | 'form', Finding[]>

/** English that may differ in form from its Arabic. */
const FREE = new Set(['اختر لغة التطبيق · Language · Langue'])

/** Beside the Mushaf page, where everything stays Arabic. */
const ON_PAGE = /^الحزب \[x\] \(/

/** The app's own translation, told that the reader reads English. */
async function english() {
  const memory = { getItem: (key: string) => (key === 'app4:lang' ? '"en"' : null) }
  Object.assign(globalThis, { localStorage: memory })
  const tables = await import('../../app/runtime/translation/tables')
  const { lines, whole } = await import('../../app/layers/en/lines')
  const { enTx } = await import('../../app/runtime/translation/translate')
  const { amount, byLine, makeLines } = await import('../../app/runtime/translation/rules')
  const { nameSuras } = await import('../../app/runtime/translation/suras')
  const { nOf } = await import('../../app/runtime/text')
  const quran = 'app/public/quran.json'
  if (existsSync(quran)) {
    const { surahs } = JSON.parse(readFileSync(quran, 'utf8'))
    nameSuras(surahs.map(([, name]: [number, string]) => name))
  }
  const table = entries('en')
  tables.setEnglish([Object.fromEntries(table.map(one => [one.key, one.value]))], whole, lines)
  return { table, rows: [...whole, ...lines], enTx, amount, byLine, makeLines, nOf }
}

const shape = (text: string) => ({
  digits: [...text.matchAll(/\d+/g)].map(String),
  signs: [...text.matchAll(/\p{Extended_Pictographic}|ﷺ/gu)].map(String),
  dots: text.split(' · ').length,
})

function formOf({ key, value }: Entry) {
  if (!value || value !== value.trim() || key !== key.trim()) return 'a blank at an end'
  if (FREE.has(key)) return
  const [from, to] = [shape(key), shape(value)]
  if (from.digits.some(one => !to.digits.includes(one))) return 'a number is missing'
  if (from.signs.some(one => !to.signs.includes(one))) return 'a sign is missing'
  if (from.dots !== to.dots) return 'another number of " · "'
  if (/‹$/.test(value)) return 'the chevron points back'
}

const bare = (text: string) => text.replace(/[^\u0621-\u064A\w]/g, '')

/** The text that the author of a left-over key may have meant. */
function nearest(key: string, texts: Found[]) {
  const pairs = (text: string) => new Set([...bare(text)].map((_, i, all) => all.slice(i, i + 2).join('')))
  const mine = pairs(key)
  let best = { score: 0.6, text: '' }
  for (const { text } of texts) {
    const theirs = pairs(text)
    const shared = [...mine].filter(one => theirs.has(one)).length
    const score = (2 * shared) / (mine.size + theirs.size)
    if (score > best.score) best = { score, text }
  }
  return best.text && `perhaps ${best.text.replaceAll(HOLE, '[x]')}`
}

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

export async function check(): Promise<Report> {
  const { table, rows, enTx, amount, byLine, makeLines, nOf } = await english()
  const { found, spoken } = codeTexts(nOf)

  const seen = new Map<string, string>()
  const doubled = table.flatMap(({ file, key }) => {
    const before = seen.get(key)
    seen.set(key, file)
    return before ? [{ file, text: key, note: `also in ${before}` }] : []
  })

  const told = new Set<string>()
  const missing = found.flatMap(({ file, line, text, readings }) => {
    if (told.has(text) || !readings.every(one => AR.test(enTx(one).replaceAll('العربية', '')))) return []
    told.add(text)
    const plain = text.replaceAll(HOLE, '[x]')
    return ON_PAGE.test(plain) ? [] : [{ file: `${file}:${line}`, text: plain }]
  })

  const leftOver = table.flatMap(({ file, key }) =>
    spoken.includes(key) ? [] : [{ file, text: key, note: nearest(key, found) }],
  )

  const form = table.flatMap(entry => {
    const fault = formOf(entry)
    return fault ? [{ file: entry.file, text: entry.key, note: fault }] : []
  })
  const compiled = makeLines(rows)
  for (const [key, value] of rows) {
    const sample = key.replace(SLOT, (_, slot: string) => SAMPLES[slot] ?? slot.split('|')[0])
    const answer = byLine(compiled, sample, enTx, amount)
    const own = byLine(makeLines([[key, value]]), sample, enTx, amount)
    if (own === undefined || answer !== own)
      form.push({ file: 'app/layers/en/lines.ts', text: key, note: `"${sample}" gives "${answer}"` })
  }
  return { missing, doubled, leftOver, form }
}
