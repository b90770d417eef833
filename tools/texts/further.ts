/** Compares the tables of a further language with the English that they translate. */
import type { Lang } from '../../app/runtime/translation/lang'
import { AMOUNT_WORDS, fixedPieces, type LineRow, slotsOf } from '../../app/runtime/translation/rules'
import { L2R, setTables } from '../../app/runtime/translation/tables'
import { enTx, into } from '../../app/runtime/translation/translate'
import { doubled, type Finding, nearest, outOfForm, type Report } from './findings'
import { sample, unanswered } from './lines'
import { asTexts, type Entry } from './tables'

export type English = {
  /** every English text, and every line filled with samples */
  texts: Finding[]
  /** code in which further English may stand */
  written: string
}

export function checkFurther(lang: Lang, all: Entry[], english: English): Report {
  const [linesFile, amountsFile] = ['lines', 'amounts'].map(name => `app/layers/${lang}/${name}.json`)
  const lines = all.filter(one => one.file === linesFile)
  const amounts = all.filter(one => one.file === amountsFile)
  const table = all.filter(one => one.file !== linesFile && one.file !== amountsFile)
  const rows = lines.map((one): LineRow => [one.key, one.value])
  setTables(lang, [asTexts(table)], rows, asTexts(amounts))
  const turn = into(lang)

  const held = new Set(table.map(({ file, key }) => (atStart(file) ? key : `${file} ${key}`)))
  const has = (text: string, file: string): boolean =>
    !/[A-Za-z]/.test(text) ||
    held.has(text) ||
    held.has(`${file} ${text}`) ||
    L2R[lang]!.some(line => slotsOf(line, text)) ||
    (text.includes(' · ') && text.split(' · ').every(part => has(part, file)))
  const homes = homesOf(lang, english.texts)
  const missing = [
    ...[...homes].flatMap(([text, files]) =>
      files.filter(file => !has(text, file)).map(file => ({ file, text })),
    ),
    ...AMOUNT_WORDS.filter(word => !amounts.some(one => one.key === word)).map(text => ({
      file: amountsFile,
      text,
    })),
  ]

  const texts = [...homes.keys()]
  const whole = new Set(texts.flatMap(text => [text, ...text.split(' · ')]))
  const anywhere = [english.written, ...texts].join('\n')
  const leftOver = [
    ...table.filter(({ key }) => !whole.has(key) && !english.written.includes(key)),
    ...lines.filter(({ key }) => !fixedPieces(key).every(piece => anywhere.includes(piece))),
    ...amounts.filter(({ key }) => !AMOUNT_WORDS.includes(key)),
  ].map(({ file, key }) => ({ file, text: key, note: nearest(key, texts) }))

  const sampled = lines.map(({ file, key }) => {
    const text = sample(key, { x: 'Hafs' })
    return { file, key: text, value: turn(text) }
  })
  const misplaced = unanswered(linesFile, rows)
  const form = [
    ...outOfForm(lang, misplaced.length ? table : [...table, ...sampled], text => turn(enTx(text))),
    ...misplaced,
  ]
  return { missing, doubled: [...repeated(table), ...doubled(lines), ...doubled(amounts)], leftOver, form }
}

const atStart = (file: string) => !file.includes('/tables/')

/**
 * The files that have to hold the translation of a text: a single one of those that come with the start, where the
 * start shows it, else one beside each table that has it, since a screen brings its own tables and no others.
 */
function homesOf(lang: Lang, texts: Finding[]) {
  const homes = new Map<string, string[]>()
  for (const { text, file } of texts) {
    const own = file.replace('/en/', `/${lang}/`).replace(/\.ts$/, '.json')
    const others = homes.get(text) ?? []
    if (others.some(atStart) || others.includes(own)) continue
    homes.set(text, atStart(own) ? [own] : [...others, own])
  }
  return homes
}

/** Two tables of two screens may hold the same text, in the same words. */
function repeated(table: Entry[]): Finding[] {
  const seen = new Map<string, Entry[]>()
  return table.flatMap(({ file, key, value }) => {
    const before = seen.get(key) ?? []
    seen.set(key, [...before, { file, key, value }])
    const needless = before.find(one => one.file === file || atStart(one.file))
    const other = before.find(one => one.value !== value)
    if (needless) return [{ file, text: key, note: `also in ${needless.file}` }]
    return other ? [{ file, text: key, note: `"${other.value}" in ${other.file}` }] : []
  })
}
