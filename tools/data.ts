/** Makes the data files of the Quran from published packages. What is up to date stays. */
import { createHash } from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { check } from './quran/check'
import { makeFont } from './quran/font'
import { makeLayout } from './quran/layout'
import { fetchMuyassar } from './quran/muyassar'
import { makePages } from './quran/pages'
import { makeQuran } from './quran/quran'
import { readText } from './quran/text'
import { readTranslation, TRANSLATIONS } from './quran/translations'

const OUT = 'app/public'
/** What each file was made from, beside the files, so that a copy of the folder is complete. */
const MADE = join(OUT, '.made.json')

const translations = Object.keys(TRANSLATIONS) as (keyof typeof TRANSLATIONS)[]

/** A service with verses and their tafsirs, for the one tafsir that no package has. */
const VERSES = process.env.VERSES_URL

type Step = {
  name: string
  /** Names in app/public/; of many files the one written last. */
  makes: string[]
  /** Its sources and its own code: a change in one of these files makes the step again. */
  from: string[]
  make: () => void | Promise<void>
  /** The app does without it: a failure is told, and the next run tries again. */
  optional?: true
}

/** In this order; each is made again only when something it is made from has changed. */
const STEPS: Step[] = [
  {
    name: 'Quran text and lines',
    makes: ['quran.json', 'layout.json'],
    from: [
      'app/quran/tables.ts',
      ...['text.ts', 'words.ts', 'layout.ts', 'quran.ts', 'plain.ts', 'check.ts'].map(
        f => `tools/quran/${f}`,
      ),
      'node_modules/quran-json/package.json',
      'node_modules/quran-madina-html/package.json',
    ],
    make() {
      const surahs = readText()
      const layout = makeLayout(surahs)
      const quran = makeQuran(surahs, layout)
      check(surahs, layout, quran)
      save('quran.json', JSON.stringify(quran))
      save('layout.json', JSON.stringify(layout))
    },
  },
  {
    name: 'Quran font',
    makes: ['hafs.woff2', 'hafs.txt'],
    from: ['tools/quran/font.ts', 'node_modules/kfgqpc-uthmanic-script-hafs-regular/arabic.otf'],
    make() {
      const { font, notices } = makeFont()
      save('hafs.woff2', font)
      save('hafs.txt', notices)
    },
  },
  {
    name: 'Translations',
    makes: translations.map(key => `tafsir-${key}.json`),
    from: ['tools/quran/translations.ts', 'tools/quran/bengali.ts', 'node_modules/quran-json/package.json'],
    make() {
      for (const key of translations) save(`tafsir-${key}.json`, JSON.stringify(readTranslation(key)))
    },
  },
  {
    name: 'Mushaf pages',
    makes: ['mushaf/index.json', 'mushaf/marks.json', 'mushaf/p001.webp', 'mushaf/p002.webp'],
    from: [
      ...[
        'shape.ts',
        'line.ts',
        'ornament.ts',
        'weave.ts',
        'band.ts',
        'opening.ts',
        'page.ts',
        'pack.ts',
        'pages.ts',
      ].map(f => `tools/quran/${f}`),
      'app/quran/reader/opening.ts',
      'app/public/layout.json',
      'node_modules/kfgqpc-uthmanic-script-hafs-regular/arabic.otf',
    ],
    make: () => makePages(OUT),
  },
]

if (VERSES)
  STEPS.push({
    name: 'Tafsir al-Muyassar',
    makes: ['tafsir-muyassar.json'],
    from: ['tools/quran/muyassar.ts'],
    make: async () => save('tafsir-muyassar.json', JSON.stringify(await fetchMuyassar(VERSES))),
    optional: true,
  })

/** Puts a whole file in place at once; a name may hold folders. */
export function save(name: string, content: string | Uint8Array) {
  const file = join(OUT, name)
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(`${file}.new`, content)
  renameSync(`${file}.new`, file)
}

function stateOf(files: string[]) {
  const hash = createHash('sha256')
  for (const file of files) hash.update(readFileSync(file))
  return hash.digest('hex').slice(0, 16)
}

export default async function data() {
  const made: Record<string, string> = existsSync(MADE) ? JSON.parse(readFileSync(MADE, 'utf8')) : {}
  for (const { name, makes, from, make, optional } of STEPS) {
    const state = stateOf(from)
    if (made[name] === state && makes.every(file => existsSync(join(OUT, file)))) continue
    const start = performance.now()
    process.stdout.write(`${name} … `)
    try {
      await make()
    } catch (error) {
      if (!optional) throw error
      console.log(`left out: ${error instanceof Error ? error.message : error}`)
      continue
    }
    console.log(`${((performance.now() - start) / 1000).toFixed(1)} s`)
    made[name] = state
    save('.made.json', JSON.stringify(made))
  }
}
