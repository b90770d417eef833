/** Compares the tables of a further language with the English that they translate. */
import type { Lang } from '../../app/runtime/translation/lang'
import { AMOUNT_WORDS, fixedPieces, type LineRow, slotsOf } from '../../app/runtime/translation/rules'
import { AMOUNTS, addLines, addTable, L2D, L2R, L2R0 } from '../../app/runtime/translation/tables'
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

  const held = new Set(table.map(({ file, key }) => `${groupOf(file)} ${key}`))
  const early = new Set(lines.filter(one => groupOf(one.file) === 'start').map(one => one.key))
  const linesFor = (file: string) =>
    groupOf(file) === 'start' ? allLines.filter(({ key }) => early.has(key)) : allLines
  const has = (text: string, file: string): boolean =>
    !/[A-Za-z]/.test(text) ||
    ['start', groupOf(file)].some(group => held.has(`${group} ${text}`)) ||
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
  // a country may also be the name of something else
  const others = table.filter(({ file }) => groupOf(file) !== 'towns')
  return { missing, doubled: [...doubled(others), ...doubled(lines), ...doubled(amounts)], leftOver, form }
}

const LINES = /\/lines\.json$/

/** Whether the text comes of a line whose slots hold samples. */
const filled = (text: string, file: string) =>
  LINES.test(file) && /\d|Al-Kahf|Hafs|[\u0600-\u06FF]/.test(text)

/** What comes together: with the start, with every later view, or with the towns of the world. */
const groupOf = (file: string) =>
  file.includes('/start/') ? 'start' : file.endsWith('/cities.json') ? 'towns' : 'later'

/** The files that have to hold the translation of a text: one for each group, and none beside the start's. */
function homesOf(lang: Lang, texts: Finding[]) {
  const homes = new Map<string, string[]>()
  const isEarly = ({ file }: Finding) => groupOf(file) === 'start'
  for (const { text, file } of [...texts.filter(isEarly), ...texts.filter(one => !isEarly(one))]) {
    const own = file.replace('/en/', `/${lang}/`).replace(/\.ts$/, '.json')
    const others = homes.get(text) ?? []
    if (!others.some(other => ['start', groupOf(own)].includes(groupOf(other))))
      homes.set(text, [...others, own])
  }
  return homes
}
