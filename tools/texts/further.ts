/** Compares the tables of a further language with the English that they translate. */
import type { Lang } from '../../app/runtime/translation/lang'
import { AMOUNT_WORDS, fixedPieces, type LineRow, slotsOf } from '../../app/runtime/translation/rules'
import { L2D, L2R, setTables } from '../../app/runtime/translation/tables'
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

  const has = (text: string): boolean =>
    !/[A-Za-z]/.test(text) ||
    text in L2D[lang]! ||
    L2R[lang]!.some(line => slotsOf(line, text)) ||
    (text.includes(' · ') && text.split(' · ').every(has))
  const once = [...new Map(english.texts.map(one => [one.text, one])).values()]
  const missing = [
    ...once.filter(one => !has(one.text)).map(one => ({ ...one, file: inFolder(lang, one.file) })),
    ...AMOUNT_WORDS.filter(word => !amounts.some(one => one.key === word)).map(text => ({
      file: amountsFile,
      text,
    })),
  ]

  const texts = once.map(one => one.text)
  const whole = new Set(texts.flatMap(text => [text, ...text.split(' · ')]))
  const anywhere = [english.written, ...texts].join('\n')
  const leftOver = [
    ...table.filter(({ key }) => !whole.has(key) && !english.written.includes(key)),
    ...lines.filter(({ key }) => !fixedPieces(key).every(piece => anywhere.includes(piece))),
    ...amounts.filter(({ key }) => !AMOUNT_WORDS.includes(key)),
  ].map(({ file, key }) => ({ file, text: key, note: nearest(key, texts) }))

  const sampled = lines.map(({ file, key }) => ({ file, key: sample(key), value: turn(sample(key)) }))
  const misplaced = unanswered(linesFile, rows)
  const form = [
    ...outOfForm(lang, misplaced.length ? table : [...table, ...sampled], text => turn(enTx(text))),
    ...misplaced,
  ]
  return { missing, doubled: [table, lines, amounts].flatMap(doubled), leftOver, form }
}

/** Where the translation of a text of this English file belongs. */
const inFolder = (lang: Lang, file: string) => file.replace('/en/', `/${lang}/`).replace(/\.ts$/, '.json')
