/** Compares the English tables with the Arabic texts of the code. */
import { existsSync, readFileSync } from 'node:fs'
import { lines, whole } from '../../app/layers/en/lines'
import { nOf } from '../../app/runtime/text'
import { fixedPieces, LETTERS } from '../../app/runtime/translation/rules'
import { nameSuras } from '../../app/runtime/translation/suras'
import { EN_D, setEnglish } from '../../app/runtime/translation/tables'
import { enTx } from '../../app/runtime/translation/translate'
import { AR, codeTexts, HOLE } from './code'
import { doubled, nearest, outOfForm, type Report } from './findings'
import type { English } from './further'
import { sample, unanswered } from './lines'
import { asTexts, entries } from './tables'

const LINES = 'app/layers/en/lines.ts'
const QURAN = 'app/public/quran.json'

/** Beside the Mushaf page, where everything stays Arabic. */
const ON_PAGE = /^الحزب \[x\] \(/

/** What a line says of many, and of one where that is worded apart: "7 days", "1 day". */
function answers(key: string) {
  const [many, one] = [sample(key), sample(key, { n: '1', d: '1' })].map(enTx)
  return one.replaceAll('1', '7') === many ? [many] : [many, one]
}

/** The findings, and the English that the further languages have to follow. */
export function checkEnglish(): { report: Report; english: English } {
  if (existsSync(QURAN))
    nameSuras(JSON.parse(readFileSync(QURAN, 'utf8')).surahs.map(([, name]: [number, string]) => name))
  const table = [...entries('en'), ...entries('en/tables')]
  const rows = [...whole, ...lines]
  setEnglish([asTexts(table)], whole, lines)
  const { found, spoken } = codeTexts(nOf)
  const plain = (text: string) => text.replaceAll(HOLE, '[x]')

  // an entry may keep some Arabic on purpose
  const known = (text: string) => text in EN_D || !AR.test(enTx(text))
  const shapes = new Set(rows.map(([key]) => fixedPieces(key).join('[x]')))
  const told = new Set<string>()
  const missing = found.flatMap(({ file, line, text, readings }) => {
    if (told.has(text) || readings.some(known)) return []
    told.add(text)
    return shapes.has(plain(text)) || ON_PAGE.test(plain(text))
      ? []
      : [{ file: `${file}:${line}`, text: plain(text) }]
  })

  const inCode = found.map(one => plain(one.text))
  const report = {
    missing,
    doubled: doubled([...table, ...rows.map(([key]) => ({ file: LINES, key }))]),
    leftOver: table.flatMap(({ file, key }) =>
      spoken.includes(key) ? [] : [{ file, text: key, note: nearest(key, inCode) }],
    ),
    form: [...outOfForm('en', table, enTx), ...unanswered(LINES, whole), ...unanswered(LINES, lines)],
  }
  const texts = [
    ...table.map(({ file, value }) => ({ file, text: value })),
    ...rows.flatMap(([key]) => answers(key).map(text => ({ file: LINES, text }))),
  ]
  const written = [spoken, readFileSync(LINES, 'utf8'), ...Object.values(LETTERS)].join('\n')
  return { report, english: { texts, written } }
}
