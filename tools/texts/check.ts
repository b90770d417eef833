/** What is missing, doubled, left over or out of form in the translations, as far as files can tell. */
import { doubled, type Report } from './findings'
import { entries, sought, twins } from './tables'

export async function check(): Promise<Report> {
  // The app's own translation does the work. It reads the language when it is imported.
  Object.assign(globalThis, { localStorage: { getItem: () => '"en"' } })
  const { FURTHER, LANGS } = await import('../../app/runtime/translation/lang')
  const { checkEnglish } = await import('./english')
  const { checkFurther } = await import('./further')

  const { report, english } = checkEnglish()
  english.texts.push(...(await twins()))
  for (const lang of FURTHER) {
    const own = checkFurther(lang, [...entries(`${lang}/start`), ...entries(lang)], english)
    for (const kind of Object.keys(own) as (keyof Report)[]) report[kind].push(...own[kind])
  }
  for (const lang of Object.keys(LANGS)) report.doubled.push(...doubled(sought(lang)))
  return report
}
