/**
 * Fetches the tables that a language needs, and no others. English is the bridge to all but Arabic. What the first view
 * shows lies in `<lang>/start/`, what the others share beside it, and what belongs to a few of them in `<lang>/tables/`.
 */
import { EN, FURTHER, L2, LANG, type Lang } from '../runtime/translation/lang'
import {
  AMOUNTS,
  addEnglishLines,
  addLines,
  addMeanings,
  addTable,
  type Rules,
  type Texts,
} from '../runtime/translation/tables'

type Files = Record<string, () => Promise<Texts>>

const startFiles = (): Files => import.meta.glob<Texts>('./*/start/*.json', { import: 'default' })

/** All other files. Their lists are long, and come after the first view. */
const filesOf = async (lang: Lang): Promise<Files> =>
  (await (lang === 'en' ? import('./english') : import('./further'))).FILES

/** A file that can't be had is an empty table: the others still serve. */
function lacking(error: unknown) {
  console.error('A table of translations is missing:', error)
  return {}
}

/** The English lines are code, since some need a function. A further language has its lines in a table. */
const RULES: Record<string, (() => Promise<Rules>) | undefined> = {
  './en/start/': () => import('./en/start/lines'),
  './en/': () => import('./en/lines'),
}

/** Adds what lies in this folder itself. */
async function add(lang: Lang, folder: string, files: Files) {
  const rules = RULES[folder]?.().catch(lacking)
  const own = Object.keys(files).filter(path => path.startsWith(folder) && !path.includes('/', folder.length))
  const texts = await Promise.all(own.map(path => files[path]().catch(lacking)))
  const tables = Object.fromEntries(own.map((path, i) => [path.slice(folder.length, -5), texts[i]]))
  const { lines = {}, amounts, ...areas }: Record<string, Texts> = tables
  addTable(lang, ...Object.values(areas))
  if (rules) addEnglishLines(await rules)
  else addLines(lang, Object.entries(lines))
  if (amounts) AMOUNTS[lang] = amounts
}

const shared: Partial<Record<Lang, Promise<void>>> = {}
const addShared = async (lang: Lang) => add(lang, `./${lang}/`, await filesOf(lang).catch(lacking))

/** The languages that this page is translated with. */
const OWN: Lang[] = EN ? [...new Set<Lang>(['en', LANG])] : []

/** What the views beyond the first share. It comes once, before any of them is drawn. */
export const loadShared = (langs = OWN) => Promise.all(langs.map(lang => (shared[lang] ??= addShared(lang))))

/** What the first view shows. With `all`, every language is loaded, and whole, to be looked into. */
export async function loadLayers(all = false) {
  const langs: Lang[] = all ? ['en', ...FURTHER] : OWN
  await Promise.all(langs.map(lang => add(lang, `./${lang}/start/`, startFiles())))
  if (all) await loadShared(langs)
}

async function table(lang: Lang, name: string) {
  const load = (await filesOf(lang))[`./${lang}/tables/${name}.json`]
  addTable(lang, (await load?.().catch(lacking)) ?? {})
}

/**
 * For the loader of a view with many texts: its code, and beside it their translations from `<lang>/tables/`.
 * `seerah: async () => (await withTables(import('./seerah'), 'seerah')).seerah`
 */
export async function withTables<T>(code: Promise<T>, ...names: string[]) {
  const tables = OWN.flatMap(lang => names.map(name => table(lang, name)))
  return (await Promise.all([code, loadShared(), ...tables]))[0]
}

/**
 * For English rows that stand beside an Arabic table, `en/tables/<name>.ts`, or in the code itself: a further language
 * reads them through its own `<name>.json`.
 */
export async function withTwin<T>(rows: Promise<T>, name: string) {
  return (await Promise.all([rows, loadShared(), L2 && table(LANG, name)]))[0]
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
