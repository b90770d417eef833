/** Compares the English tables with the Arabic texts of the code. */
import { existsSync, readFileSync } from 'node:fs'
import * as lines from '../../app/layers/en/lines'
import * as startLines from '../../app/layers/en/start/lines'
import { nOf } from '../../app/runtime/text'
import { amount, byLine, fixedPieces, LETTERS } from '../../app/runtime/translation/rules'
import { nameSuras, SURA_EN } from '../../app/runtime/translation/suras'
import { addEnglishLines, addTable, EN_D, EN_R, EN_R0 } from '../../app/runtime/translation/tables'
import { enTx } from '../../app/runtime/translation/translate'
import { AR, codeTexts, HOLE } from './code'
import { doubled, nearest, outOfForm, type Report } from './findings'
import { firstCode } from './first'
import type { English } from './further'
import { type Row, sample, unanswered } from './lines'
import { asTexts, entries } from './tables'

const RULES = { 'app/layers/en/start/lines.ts': startLines, 'app/layers/en/lines.ts': lines }
const rowsOf = (kind: 'whole' | 'lines') =>
  Object.entries(RULES).flatMap(([file, rules]) =>
    rules[kind].map(([key, value]): Row => ({ file, key, value })),
  )
const QURAN = 'app/public/quran.json'

/** A line that stands beside the Mushaf's page, where everything stays Arabic. */
const ON_PAGE = /^الحزب \[x\] \(/

/** The line with each of the words that a slot may hold: "[ربع|نصف] الحزب" says two things. */
function spread(key: string): string[] {
  const [slot, words] = /\[([^\]]+\|[^\]]+)\]/.exec(key) ?? []
  return slot ? words.split('|').flatMap(word => spread(key.replace(slot, word))) : [key]
}

/** What a line says of many, and of one where that is worded apart: "7 days", "1 day". */
function answers(key: string) {
  // by the lines alone: of "1 مرة", one table makes something else than they do
  const [many, one] = [sample(key), sample(key, { n: '1', d: '1' })].map(
    text => byLine([...EN_R0, ...EN_R], text, enTx, amount) ?? enTx(text),
  )
  // a sample that no amount fits leaves the line in Arabic
  return (one.replaceAll('1', '7') === many ? [many] : [many, one]).filter(text => !AR.test(text[0]))
}

/** The findings, and the English that the further languages have to follow. */
export function checkEnglish(): { report: Report; english: English } {
  if (existsSync(QURAN))
    nameSuras(JSON.parse(readFileSync(QURAN, 'utf8')).surahs.map(([, name]: [number, string]) => name))
  const early = entries('en/start')
  const later = entries('en')
  const table = [...early, ...later]
  const rows = [...rowsOf('whole'), ...rowsOf('lines')]
  const { found, spoken } = codeTexts(nOf)
  const plain = (text: string) => text.replaceAll(HOLE, '[x]')

  // an entry may keep some Arabic on purpose
  const known = (text: string) => text in EN_D || !AR.test(enTx(text))
  const told = new Set<string>()
  const lacking = (texts: typeof found, rows: Row[], note?: string) => {
    const shapes = new Set(rows.map(({ key }) => fixedPieces(key).join('[x]')))
    return texts.flatMap(({ file, line, text, readings }) => {
      if (told.has(text) || readings.some(known)) return []
      told.add(text)
      return shapes.has(plain(text)) || ON_PAGE.test(plain(text))
        ? []
        : [{ file: `${file}:${line}`, text: plain(text), note }]
    })
  }
  addTable('en', asTexts(early))
  addEnglishLines(startLines)
  const code = firstCode()
  const first = found.filter(({ file }) => code.has(file))
  const firstRows = rows.filter(({ file }) => file.includes('/start/'))
  const missing = lacking(first, firstRows, 'the start’s own code: it belongs into start/texts.json')
  addTable('en', asTexts(later))
  addEnglishLines(lines)
  missing.push(...lacking(found, rows))

  const inCode = found.map(one => plain(one.text))
  const report = {
    missing,
    doubled: doubled([...table, ...rows]),
    leftOver: table.flatMap(({ file, key }) =>
      spoken.includes(key) ? [] : [{ file, text: key, note: nearest(key, inCode) }],
    ),
    form: [...outOfForm('en', table, enTx), ...unanswered(rowsOf('whole')), ...unanswered(rowsOf('lines'))],
  }
  const texts = [
    ...table.map(({ file, value }) => ({ file, text: value })),
    ...rows.flatMap(({ file, key }) =>
      spread(key)
        .flatMap(answers)
        .map(text => ({ file, text })),
    ),
  ]
  const written = [
    spoken,
    ...Object.keys(RULES).map(file => readFileSync(file, 'utf8')),
    ...Object.values(LETTERS),
    ...SURA_EN,
  ].join('\n')
  return { report, english: { texts, written } }
}
