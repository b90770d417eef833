/** Compares the tables of a further language with the English that they translate. */
import type { Lang } from '../../app/runtime/translation/lang'
import { AMOUNT_WORDS, fixedPieces, type LineRow, slotsOf } from '../../app/runtime/translation/rules'
import { AMOUNTS, addLines, addTable, L2D, L2R, L2R0 } from '../../app/runtime/translation/tables'
import { enTx, into } from '../../app/runtime/translation/translate'
import { doubled, type Finding, nearest, outOfForm, type Report } from './findings'
import { sample, staysEnglish, unanswered } from './lines'
import { asTexts, type Entry } from './tables'

export type English = {
  /** every English text, and every line filled with samples */
  texts: Finding[]
  /** code in which further English may stand */
  written: string
}

export function checkFurther(lang: Lang, all: Entry[], english: English): Report {
  const amountsFile = `app/layers/${lang}/start/amounts.json`
  const lines = all.filter(one => LINES.test(one.file))
  const amounts = all.filter(one => one.file === amountsFile)
  const table = all.filter(one => !LINES.test(one.file) && one.file !== amountsFile)
  for (const known of [L2D, L2R0, L2R]) delete known[lang]
  addTable(lang, asTexts(table))
  const rows = lines.map((one): LineRow => [one.key, one.value])
  addLines(lang, rows)
  AMOUNTS[lang] = asTexts(amounts)
  const turn = into(lang)
  const allLines = [...L2R0[lang]!, ...L2R[lang]!]

  const held = new Set(table.map(({ file, key }) => `${scope(file)} ${key}`))
  const early = new Set(lines.filter(one => scope(one.file) === START).map(one => one.key))
  const linesFor = (file: string) =>
    scope(file) === START ? allLines.filter(({ key }) => early.has(key)) : allLines
  const has = (text: string, file: string): boolean =>
    !/[A-Za-z]/.test(text) ||
    staysEnglish(text) ||
    atHand(file).some(where => held.has(`${where} ${text}`)) ||
    // a line that takes any text would hide that a text of its own is missing
    linesFor(file).some(line => (filled(text, file) || !line.key.includes('[x]')) && slotsOf(line, text)) ||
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
    // one apart from the many may have a line of its own: "Heard 1 of [n]" beside "Heard [n] of [n]"
    ...lines.filter(
      ({ key }) =>
        !fixedPieces(key).every(piece => anywhere.includes(piece)) &&
        !allLines.some(line => line.key !== key && slotsOf(line, sample(key))),
    ),
    ...amounts.filter(({ key }) => !AMOUNT_WORDS.includes(key)),
  ].map(({ file, key }) => ({ file, text: key, note: nearest(key, texts) }))

  const sampled = lines.map(({ file, key }) => {
    const text = sample(key, { x: 'Hafs' })
    return { file, key: text, value: turn(text) }
  })
  const misplaced = unanswered(lines)
  const form = [
    ...outOfForm(lang, misplaced.length ? table : [...table, ...sampled], text => turn(enTx(text))),
    ...misplaced,
  ]
  return { missing, doubled: [...repeated(table), ...doubled(lines), ...doubled(amounts)], leftOver, form }
}

const LINES = /\/lines\.json$/

/** Whether the text comes of a line whose slots hold samples. */
const filled = (text: string, file: string) =>
  LINES.test(file) && /\d|Al-Kahf|Hafs|[\u0600-\u06FF]/.test(text)

const [START, SHARED] = ['start', 'shared']

/** When a table is there: from the start, with every later view, or with the screens that bring it. */
const scope = (file: string) => (file.includes('/start/') ? START : file.includes('/tables/') ? file : SHARED)

/** What is there when a text of this table is shown. */
const atHand = (file: string) => [...new Set([START, scope(file) === START ? START : SHARED, scope(file)])]

const forAll = (file: string) => scope(file) !== file

/**
 * The files that have to hold the translation of a text: a single one of those that come for all screens, and the
 * earliest, else one beside each table that has it, since a screen brings its own tables and no others.
 */
function homesOf(lang: Lang, texts: Finding[]) {
  const homes = new Map<string, string[]>()
  for (const { text, file } of texts.toSorted((a, b) => atHand(a.file).length - atHand(b.file).length)) {
    const own = file.replace('/en/', `/${lang}/`).replace(/\.ts$/, '.json')
    const others = homes.get(text) ?? []
    if (others.some(forAll) || others.includes(own)) continue
    homes.set(text, forAll(own) ? [own] : [...others, own])
  }
  return homes
}

/** Two tables of two screens may hold the same text, in the same words. */
function repeated(table: Entry[]): Finding[] {
  const seen = new Map<string, Entry[]>()
  return table.flatMap(({ file, key, value }) => {
    const before = seen.get(key) ?? []
    seen.set(key, [...before, { file, key, value }])
    const needless = before.find(one => one.file === file || forAll(one.file))
    const other = before.find(one => one.value !== value)
    if (needless) return [{ file, text: key, note: `also in ${needless.file}` }]
    return other ? [{ file, text: key, note: `"${other.value}" in ${other.file}` }] : []
  })
}
