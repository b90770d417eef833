/**
 * Fetches the texts that a language needs, and no others. English is the bridge to all but Arabic. What the first view
 * shows lies in `<lang>/start/`; the rest lies beside it, and is there before any other view is drawn.
 */
import { SOUGHT } from '../runtime/sought'
import { EN, FURTHER, L2, LANG, type Lang, RTL } from '../runtime/translation/lang'
import {
  AMOUNTS,
  addEnglishLines,
  addLines,
  addTable,
  type Rules,
  setMeanings,
  type Texts,
} from '../runtime/translation/tables'

type Files = Record<string, () => Promise<Texts>>

const startFiles = (): Files => import.meta.glob<Texts>('./*/start/*.json', { import: 'default' })
const laterFiles = async (): Promise<Files> => (await import('./later')).FILES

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

/** These come apart from a language's texts. */
const APART = /\/(cities|search)\.json$/

/** Adds what lies in this folder itself, but for what comes apart. */
async function add(lang: Lang, folder: string, files: Files) {
  const rules = RULES[folder]?.().catch(lacking)
  const own = Object.keys(files).filter(path => path.startsWith(folder) && !APART.test(path))
  const loaded = await Promise.all(own.map(path => files[path]().catch(lacking)))
  const tables = Object.fromEntries(own.map((path, i) => [path.slice(folder.length, -5), loaded[i]]))
  const { lines = {}, amounts, ...texts }: Record<string, Texts> = tables
  addTable(lang, ...Object.values(texts))
  if (rules) addEnglishLines(await rules)
  else addLines(lang, Object.entries(lines))
  if (amounts) AMOUNTS[lang] = amounts
}

/** The languages that this page is translated with. */
const OWN: Lang[] = EN ? [...new Set<Lang>(['en', LANG])] : []

const later: Partial<Record<Lang, Promise<void>>> = {}
const addLater = async (lang: Lang) => add(lang, `./${lang}/`, await laterFiles().catch(lacking))

/** What people search by: who reads another language may know a thing by its Arabic or English name. */
async function addWords() {
  const files: Files = await laterFiles().catch(lacking)
  const add = async (lang: Lang) =>
    (SOUGHT[lang] = (await files[`./${lang}/search.json`]?.().catch(lacking)) ?? {})
  await Promise.all([...new Set<Lang>(['ar', 'en', LANG])].map(add))
}

let sought: Promise<void> | undefined

/** The texts of all views beyond the first, and what is searched by in them. They come once. */
export const loadTexts = (langs = OWN) =>
  Promise.all([(sought ??= addWords()), ...langs.map(lang => (later[lang] ??= addLater(lang)))])

/** What the first view shows. With `all`, every language is loaded, and whole, to be looked into. */
export async function loadLayers(all = false) {
  const langs: Lang[] = all ? ['en', ...FURTHER] : OWN
  await Promise.all(langs.map(lang => add(lang, `./${lang}/start/`, startFiles())))
  if (all) await loadTexts(langs)
}

/** For code that the first view itself brings. The other views' loaders need no such care. */
export const withTexts = async <T>(code: Promise<T>) => (await Promise.all([code, loadTexts()]))[0]

/** For code that names the towns of the world: they have names of their own in some languages. */
export async function withTowns<T>(code: Promise<T>) {
  if (!L2) return code
  const names = laterFiles().then(files => files[`./${LANG}/cities.json`]())
  const [loaded, texts] = await Promise.all([code, names.catch(lacking)])
  addTable(LANG, texts)
  return loaded
}

/** For the loader of a view that shows words to say: outside Arabic, what `saidHTML` sets under them. */
export async function withMeanings<T>(code: Promise<T>) {
  const [loaded, english, letters] = await Promise.all([
    code,
    EN ? import('./en/tables/meanings') : undefined,
    EN && !RTL ? import('./aloud') : undefined,
  ])
  if (english) setMeanings(english.MEANINGS, english.PASSAGE_MEANINGS, letters?.ALOUD)
  return loaded
}
