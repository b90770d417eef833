/** What is missing, doubled, left over or out of form in the translations, as far as files can tell. */
import type { Lang } from '../../app/runtime/translation/lang'
import type { Finding, Report } from './findings'
import { entries, twins } from './tables'

/** Name a further language here once it has every text: from then on a missing one fails the check. */
const COMPLETE: Lang[] = []

/** `report` holds the faults, `toCome` what the languages that are not complete still lack. */
export async function check(): Promise<{ report: Report; toCome: Partial<Record<Lang, Finding[]>> }> {
  // The app's own translation does the work. It reads the language when it is imported.
  Object.assign(globalThis, { localStorage: { getItem: () => '"en"' } })
  const { FURTHER } = await import('../../app/runtime/translation/lang')
  const { checkEnglish } = await import('./english')
  const { checkFurther } = await import('./further')

  const { report, english } = checkEnglish()
  english.texts.push(...(await twins()))
  const toCome: Partial<Record<Lang, Finding[]>> = {}
  for (const lang of FURTHER) {
    const { missing, doubled, leftOver, form } = checkFurther(
      lang,
      [...entries(lang), ...entries(`${lang}/tables`)],
      english,
    )
    if (COMPLETE.includes(lang)) report.missing.push(...missing)
    else toCome[lang] = missing
    report.doubled.push(...doubled)
    report.leftOver.push(...leftOver)
    report.form.push(...form)
  }
  return { report, toCome }
}
