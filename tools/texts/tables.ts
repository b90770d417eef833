/** Reads the translation tables as they are written, doubled keys included. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'

export type Entry = { file: string; key: string; value: string }

const PAIR = /("(?:[^"\\]|\\.)*")\s*:\s*("(?:[^"\\]|\\.)*")\s*(?=[,}])/g

function entriesOf(file: string): Entry[] {
  const source = readFileSync(file, 'utf8')
  try {
    JSON.parse(source)
  } catch (error) {
    throw new Error(`${file}: ${error instanceof Error ? error.message : error}`)
  }
  return [...source.matchAll(PAIR)].map(([, key, value]) => ({
    file,
    key: JSON.parse(key),
    value: JSON.parse(value),
  }))
}

/** The entries of all tables of texts that stand in this folder of app/layers. */
export function entries(name: string): Entry[] {
  const folder = `app/layers/${name}`
  if (!existsSync(folder)) return []
  return readdirSync(folder)
    .filter(name => name.endsWith('.json') && name !== 'search.json')
    .flatMap(name => entriesOf(`${folder}/${name}`))
}

/** What the language's readers search by. */
export const sought = (lang: string) => entriesOf(`app/layers/${lang}/search.json`)

const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn)

/** English that no Arabic leads to, by the file in which a further language has its translation. */
async function untranslated(): Promise<Record<string, unknown>> {
  const [
    { QUIZ_BANK, TF_BANK },
    { HADITH_MORE },
    { BADGES, recognition },
    { mkAmt },
    { OWN_CITIES },
    { COUNTRY_EN },
  ] = await Promise.all([
    import('../../app/quizzes/banks'),
    import('../../app/knowledge/texts/hadith'),
    import('../../app/journey/badges'),
    import('../../app/quran/khatma'),
    import('../../app/prayer/cities/own-cities'),
    import('../../app/prayer/cities/world'),
  ])
  const folder = 'app/layers/en/tables'
  const twins = readdirSync(folder).map(async name => ({ ...(await import(`../../${folder}/${name}`)) }))
  const units = ['page', 'rub', 'hizb', 'juz'] as const
  return {
    texts: [
      // the tables that stand row for row beside an Arabic one
      ...(await Promise.all(twins)),
      ...[QUIZ_BANK, TF_BANK],
      ...HADITH_MORE.map(([, , english]) => english),
      ...BADGES.map(recognition),
      ...['Ahmad\nMaryam\nYusuf', ...[1, 2, 7].flatMap(n => units.map(unit => mkAmt(unit, n)))],
      'Whoever says «Glory be to Allah, the Magnificent, and praise be to Him» has a palm planted for him in Paradise.',
      ...['correct answers', 'The light', 'peace be upon him'],
    ],
    'start/places': OWN_CITIES.map(city => city.english),
    cities: COUNTRY_EN,
  }
}

export const twins = async () =>
  Object.entries(await untranslated()).flatMap(([name, texts]) =>
    textsIn(texts)
      // cut at tags, as the page will hold it
      .flatMap(markup => markup.split(/<[^<>]*>/))
      .map(text => ({ file: `app/layers/en/${name}.json`, text: text.trim() })),
  )

export const asTexts = (table: Entry[]) => Object.fromEntries(table.map(one => [one.key, one.value]))
