/**
 * Which texts the reader of another language would miss: npm run texts, or npm run texts -- prayer home
 * for some folders. First the files are compared, then every view is opened in English.
 */
import { check } from './texts/check'

const TITLES = {
  missing: 'Without English',
  doubled: 'Twice in the tables',
  leftOver: 'In the tables, but nowhere in the app',
  form: 'Out of form',
}

export default async function texts(all: string[]) {
  const args = all.filter(arg => !arg.startsWith('--'))
  const report = await check()
  let faults = 0
  for (const [kind, title] of Object.entries(TITLES)) {
    const found = report[kind as keyof typeof TITLES].filter(
      ({ file }) => !args.length || args.some(arg => file.includes(arg)),
    )
    faults += found.length
    if (found.length) console.log(`\n${title}: ${found.length}`)
    for (const { file, text, note } of found)
      console.log(`  ${file}  ${JSON.stringify(text)}${note ? `  (${note})` : ''}`)
  }
  console.log(faults ? `\n${faults} to mend` : 'Every text has its English.')
  return faults ? 1 : 0
}
