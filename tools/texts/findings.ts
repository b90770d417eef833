/** What the check reports, and the faults that a table can have in any language. */

import { readFileSync } from 'node:fs'
import { ar } from '../../app/runtime/text'
import type { Lang } from '../../app/runtime/translation/lang'
import { tidy } from '../../app/runtime/translation/tidy'
import type { Entry } from './tables'

export type Finding = { file: string; text: string; note?: string }
export type Report = Record<'missing' | 'doubled' | 'leftOver' | 'form', Finding[]>

export function doubled(table: Pick<Entry, 'file' | 'key'>[]): Finding[] {
  const seen = new Map<string, string>()
  return table.flatMap(({ file, key }) => {
    const before = seen.get(key)
    seen.set(key, file)
    return before ? [{ file, text: key, note: `also in ${before}` }] : []
  })
}

function pairs(text: string) {
  const bare = text.replace(/[^\u0621-\u064A\w]/g, '')
  return new Set([...bare].map((_, i) => bare.slice(i, i + 2)))
}

/** The text that the author of a left-over key may have meant. */
export function nearest(key: string, texts: string[]) {
  const mine = pairs(key)
  let best = { score: 0.6, text: '' }
  for (const text of texts) {
    const theirs = pairs(text)
    const shared = [...mine].filter(one => theirs.has(one)).length
    const score = (2 * shared) / (mine.size + theirs.size)
    if (score > best.score) best = { score, text }
  }
  return best.text && `perhaps ${best.text}`
}

/** Keys whose translation may differ from them in form. */
const FREE = new Set(['اختر لغة التطبيق · Language · Langue', '1½ pages'])

const PUNCTUATION: Partial<Record<Lang, [wrong: RegExp, note: string][]>> = {
  en: [[/‹$/, 'the chevron points back']],
  fr: [
    [/'/, 'French writes ’'],
    [/(?<![\s?!])[:;?!%](?![\d/])/, 'French sets a blank before : ; ? ! %'],
  ],
  ur: [[/[\u0600-\u06FF][.?](?!\.)/, 'Urdu ends a sentence with ۔ or ؟']],
  // but for the short forms of page and Hijri year
  bn: [[/(?<!পৃ|হি)(?<=[\u0980-\u09E5])\.$/, 'Bengali ends a sentence with ।']],
}

const numbers = (text: string): string[] =>
  ar(text)
    .replace(/[০-৯]/g, digit => String(digit.charCodeAt(0) - 0x9e6))
    .match(/\d+/g) ?? []

function fault(lang: Lang, { key, value }: Entry, again: (text: string) => string) {
  // after a bold word a French text begins with the blank before its colon
  if (!value || value.replace(/^ (?=:)/, '') !== value.trim() || key !== key.trim())
    return 'a blank at an end'
  if (tidy(value) !== value) return 'the note cleaner would cut it'
  if (FREE.has(key)) return
  const lacks = (pattern: RegExp) => key.match(pattern)?.some(one => !value.includes(one))
  if (numbers(key).some(one => !numbers(value).includes(one))) return 'a number is missing'
  if (lacks(/\p{Extended_Pictographic}|ﷺ/gu)) return 'a sign is missing'
  if (lang !== 'en' && lacks(/[\u0600-\u06FF]+/g)) return 'its Arabic is missing'
  if (key.split(' · ').length !== value.split(' · ').length) return 'another number of " · "'
  // what is written in Urdu is never translated again: it shares words with Arabic
  if (lang !== 'ur' && again(value) !== value) return `translated again it becomes "${again(value)}"`
  return PUNCTUATION[lang]?.find(([wrong]) => {
    const found = wrong.exec(value)
    return found && !(lang === 'fr' && quoted(value.slice(0, found.index + 1)))
  })?.[1]
}

/** The published French translation of the Quran sets no blanks, and is quoted as it stands. */
let ayat: string | undefined
function quoted(text: string) {
  ayat ??= JSON.stringify(JSON.parse(readFileSync('app/public/tafsir-pelrand.json', 'utf8'))).replaceAll(
    "'",
    '’',
  )
  return ayat.includes(
    text
      .split(/[«“(] ?/)
      .at(-1)!
      .slice(-9),
  )
}

/** `again` is the language's whole translation: a text may pass it twice, and must then stay as it is. */
export const outOfForm = (lang: Lang, table: Entry[], again: (text: string) => string): Finding[] =>
  table.flatMap(entry => {
    const note = fault(lang, entry, again)
    return note ? [{ file: entry.file, text: entry.key, note }] : []
  })
