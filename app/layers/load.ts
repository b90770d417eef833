/** Fetches the tables that a language needs, and no others. English is the bridge to all but Arabic. */
import { EN, FURTHER, L2, LANG, type Lang } from '../runtime/translation/lang'
import type { LineRow } from '../runtime/translation/rules'
import { addMeanings, addTable, setEnglish, type Texts } from '../runtime/translation/tables'

const START = import.meta.glob<Texts>('./en/*.json', { import: 'default' })

const TABLES = import.meta.glob<Texts>('./en/tables/*.json', { import: 'default' })

/** A file that can't be had is an empty table: the others still serve. */
function lacking(error: unknown) {
  console.error('A table of translations is missing:', error)
  return {}
}

async function english() {
  const rows: Promise<{ whole?: LineRow[]; lines?: LineRow[] }> = import('./en/lines').catch(lacking)
  const texts = Object.values(START).map(load => load().catch(lacking))
  const { whole = [], lines = [] } = await rows
  setEnglish(await Promise.all(texts), whole, lines)
}

const further = async (lang: Lang) => (await import('./further')).loadFurther(lang, lacking)

/** With `all`, every language is loaded, to be looked into. */
export async function loadLayers(lang: Lang, all = false) {
  if (lang === 'ar' && !all) return
  const second = FURTHER.filter(one => all || one === lang)
  await Promise.all([english(), ...second.map(further)])
}

async function table(lang: Lang, name: string) {
  const load = (lang === 'en' ? TABLES : (await import('./further')).FILES)[`./${lang}/tables/${name}.json`]
  addTable(lang, (await load?.().catch(lacking)) ?? {})
}

/**
 * For the loader of a view with many texts: its code, and beside it their translations from `<lang>/tables/`.
 * `seerah: async () => (await withTables(import('./seerah'), 'seerah')).seerah`
 */
export async function withTables<T>(code: Promise<T>, ...names: string[]) {
  const langs = EN ? [...new Set<Lang>(['en', LANG])] : []
  return (await Promise.all([code, ...langs.flatMap(lang => names.map(name => table(lang, name)))]))[0]
}

/**
 * For English rows that stand beside an Arabic table, `en/tables/<name>.ts`, or in the code itself: a further language
 * reads them through its own `<name>.json`.
 */
export async function withTwin<T>(rows: Promise<T>, name: string) {
  return (await Promise.all([rows, L2 && table(LANG, name)]))[0]
}

/** For the loader of a view that shows adhkar or duas: outside Arabic, the meanings that `enMean` sets under them. */
export async function withMeanings<T>(code: Promise<T>) {
  if (!EN) return code
  const [loaded, adhkar, duas] = await Promise.all([
    code,
    withTwin(import('./en/tables/meanings'), 'meanings'),
    withTwin(import('./en/tables/duas'), 'duas'),
  ])
  addMeanings(adhkar.ADHKAR_MEANINGS, adhkar.PASSAGE_MEANINGS)
  addMeanings(duas.DUA_MEANINGS)
  return loaded
}
