/** Fetches the tables that a language needs, and no others. English is the bridge to all but Arabic. */
import type { Lang } from '../runtime/translation/lang'
import type { LineRow } from '../runtime/translation/rules'
import { setEnglish, setTables, type Texts } from '../runtime/translation/tables'

const FILES = import.meta.glob<Texts>('./*/*.json', { import: 'default' })

async function folder(lang: string) {
  const paths = Object.keys(FILES).filter(path => path.startsWith(`./${lang}/`))
  const files = await Promise.all(
    paths.map(async path => [path.slice(lang.length + 3, -5), await FILES[path]()] as const),
  )
  const { lines = {}, amounts = {}, ...areas } = Object.fromEntries(files)
  return { texts: Object.values(areas), lines: Object.entries(lines) as LineRow[], amounts }
}

async function english() {
  const [{ texts }, { whole, lines }] = await Promise.all([folder('en'), import('./en/lines')])
  setEnglish(texts, whole, lines)
}

async function further(lang: Lang) {
  const { texts, lines, amounts } = await folder(lang)
  setTables(lang, texts, lines, amounts)
}

export async function loadLayers(lang: Lang, all = false) {
  const second: Lang[] = all ? ['fr', 'id', 'tr', 'ur', 'bn'] : lang === 'ar' || lang === 'en' ? [] : [lang]
  if (lang === 'ar' && !all) return
  await Promise.all([english(), ...second.map(further)])
}
