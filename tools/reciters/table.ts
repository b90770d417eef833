/** The outcomes of many recitations, in figures. */
import type { Reading } from './follower'
import type { Outcome, Setting } from './recite'

const percent = (part: number, whole: number) => (whole ? (100 * part) / whole : 0)

/** All shares are in percent. */
export function scoreOf(outcomes: Outcome[]) {
  const onPages = (is: (outcome: Outcome) => unknown) => percent(outcomes.filter(is).length, outcomes.length)
  const words = outcomes.reduce((sum, outcome) => sum + outcome.words, 0)
  const blamed = outcomes.flatMap(outcome => outcome.blamed).length
  const mistakes = outcomes.flatMap(outcome => outcome.slips).length
  const unnoticed = outcomes.flatMap(outcome => outcome.unnoticed).length
  const found = outcomes.flatMap(outcome => outcome.found).sort((a, b) => a - b)
  return {
    pages: outcomes.length,
    blamedPages: onPages(outcome => outcome.blamed.length),
    blamedIn1000Words: 10 * percent(blamed, words),
    mistakes,
    unnoticed: percent(unnoticed, mistakes),
    praisedPages: onPages(outcome => outcome.slips.length && outcome.praised),
    /** in half of the cases, and in nine of ten */
    wordsUntilFound: [0.5, 0.9].map(part => found[Math.floor(part * found.length)]),
    neverFound: percent(found.filter(count => !Number.isFinite(count)).length, found.length),
    lostPages: onPages(outcome => outcome.lost),
    errors: outcomes.flatMap(({ page, error }) => (error ? [`page ${page}: ${error}`] : [])),
  }
}

export type Score = Setting & { reading: Reading } & ReturnType<typeof scoreOf>

const whole = (value = 0) => (Number.isFinite(value) ? value.toFixed(0) : '–')
const fine = (value: number) => value.toFixed(value > 0 && value < 9.95 ? 1 : 0)

/** Each part has the reciters of whom it has something to tell. */
const PARTS: { title: string; tells: (score: Score) => boolean; cell: (score: Score) => string }[] = [
  {
    title: 'Blamed for a word said rightly: % of pages (marks in 1,000 words)',
    tells: () => true,
    cell: score => `${whole(score.blamedPages)} (${fine(score.blamedIn1000Words)})`,
  },
  {
    title: 'Mistakes that are not counted, % (praised as faultless all the same: % of pages)',
    tells: score => score.mistakes > 0,
    cell: score => `${whole(score.unnoticed)} (${whole(score.praisedPages)})`,
  },
  {
    title: 'Words until the page has found the reciter again: in half of the cases/in nine of ten (never: %)',
    tells: score => score.mistakes > 0,
    cell: score => `${score.wordsUntilFound.map(whole).join('/')} (${whole(score.neverFound)})`,
  },
  {
    title: 'The page stands elsewhere at the end: % of pages',
    tells: score => score.lostPages > 0,
    cell: score => whole(score.lostPages),
  },
]

const HEARD = { text: 'Heard as a text that grows', sound: "Heard in the model's passes over the sound" }

const distinct = <T>(list: T[]) => [...new Set(list)]
const line = (name: string, pages: string | number, cells: string[]) =>
  name.padEnd(37) + String(pages).padStart(5) + cells.map(cell => cell.padStart(12)).join('')

/** The parts for one way of hearing and one reading. */
function block(scores: Score[]) {
  const shares = distinct(scores.map(({ wrong }) => `${100 * wrong} %`))
  const lines = [`## ${HEARD[scores[0].hearing]}, ${scores[0].reading} reading`]
  for (const { title, tells, cell } of PARTS) {
    const reciters = distinct(scores.filter(tells).map(({ reciter }) => reciter))
    if (reciters.length) lines.push('', title, line('letters heard wrong', 'pages', shares))
    for (const reciter of reciters) {
      const row = scores.filter(score => score.reciter === reciter)
      lines.push(line(reciter, row[0].pages, row.map(cell)))
    }
  }
  return lines.join('\n')
}

export function tables(scores: Score[]) {
  const kind = ({ hearing, reading }: Score) => `${hearing} ${reading}`
  const blocks = distinct(scores.map(kind)).map(one => block(scores.filter(score => kind(score) === one)))
  const errors = scores.flatMap(({ reciter, errors }) => errors.map(error => `${reciter}, ${error}`))
  const thrown = errors.length ? `${errors.length}, the first: ${errors[0]}` : 'none'
  return [...blocks, `Thrown errors: ${thrown}`].join('\n\n')
}
