/** The first recitation that the follower gets wrong, step by step. */
import type { Mark, Reading } from './follower'
import { follow, type HeardPage, heardPages, type Outcome, type Run, type Setting } from './recite'

const fails = ({ blamed, unnoticed, lost, error }: Outcome) =>
  blamed.length > 0 || unnoticed.length > 0 || lost || !!error

export function showFailure(run: Run, settings: Setting[], readings: Reading[]) {
  for (const setting of settings)
    for (const heard of heardPages(run, setting))
      for (const reading of readings) {
        const outcome = follow(run.app, heard, reading)
        if (fails(outcome)) return show(run, setting, heard, outcome)
      }
  console.log('No recitation failed.')
}

function show({ app }: Run, { reciter, hearing, wrong }: Setting, heard: HeardPage, outcome: Outcome) {
  const { page, reading, blamed, unnoticed, lost, error } = outcome
  const words = app.begin(page, reading)
  const place = (i: number) => (words[i] ? `${i} ${words[i].w} (${words[i].s}:${words[i].a})` : 'the end')
  const isSame = (one: Mark) => (other: Mark) => one.i === other.i && one.kind === other.kind
  const told = (mark: Mark) => `${mark.kind} at ${place(mark.i)}${mark.heard && `, heard ${mark.heard}`}`

  console.log(
    `Page ${page}: ${reciter} (${hearing}, ${reading} reading, ${100 * wrong} % of letters heard wrong)`,
  )
  let before: Mark[] = []
  follow(app, heard, reading, ({ said, heard }) => {
    const marks = app.marks()
    const latest = heard?.text.trim().split(' ').slice(-6).join(' ')
    console.log(`said ${said || '-'} | heard ${latest || '-'} | expects ${place(app.expected())}`)
    const gone = before.filter(mark => !marks.some(isSame(mark)))
    const added = marks.filter(mark => !before.some(isSame(mark)))
    for (const mark of gone) console.log(`    taken back: ${told(mark)}`)
    for (const mark of added) {
      const what = blamed.some(isSame(mark)) ? 'BLAMED THOUGH RIGHT' : mark.counts ? 'mistake' : 'remark'
      console.log(`    ${what}: ${told(mark)}`)
    }
    before = marks
  })

  console.log()
  for (const mark of blamed) console.log(`Blamed though right: ${told(mark)}`)
  for (const { from, to } of unnoticed)
    console.log(`Not counted: what was said amiss from ${place(from)} to ${place(to)}`)
  if (lost) console.log('At the end the page stands elsewhere.')
  if (error) console.log(error)
}
