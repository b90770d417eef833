/** Reads the translation tables as they are written, doubled keys included. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

export type Entry = { file: string; key: string; value: string }

const PAIR = /("(?:[^"\\]|\\.)*")\s*:\s*("(?:[^"\\]|\\.)*")\s*(?=[,}])/g

/** The entries of all tables that stand in this folder of app/layers. */
export function entries(name: string): Entry[] {
  const folder = `app/layers/${name}`
  if (!existsSync(folder)) return []
  return readdirSync(folder)
    .filter(name => name.endsWith('.json'))
    .flatMap(name => {
      const file = `${folder}/${name}`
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
    })
}

const textsIn = (value: unknown): string[] =>
  typeof value === 'string' ? [value] : Object.values(value ?? {}).flatMap(textsIn)

/** English that the code holds itself, by the table in which a further language has its translation. */
async function inCode(): Promise<Record<string, unknown>> {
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
    import('../../app/prayer/cities/places'),
    import('../../app/prayer/cities/world'),
  ])
  const units = ['page', 'rub', 'hizb', 'juz'] as const
  return {
    questions: [QUIZ_BANK, TF_BANK],
    hadith: HADITH_MORE.map(([, , english]) => english),
    badges: BADGES.map(recognition),
    khatma: ['Ahmad\nMaryam\nYusuf', ...[1, 2, 7].flatMap(n => units.map(unit => mkAmt(unit, n)))],
    garden:
      'Whoever says «Glory be to Allah, the Magnificent, and praise be to Him» has a palm planted for him in Paradise.',
    '../start/places': OWN_CITIES.map(city => city.english),
    cities: COUNTRY_EN,
    progress: 'correct answers',
    share: 'The light',
    stories: 'peace be upon him',
  }
}

/** The English that no Arabic leads to: tables that stand row for row beside an Arabic one, and what the code holds. */
export async function twins() {
  const folder = 'app/layers/en/tables'
  const files = readdirSync(folder).filter(name => name.endsWith('.ts'))
  const rows = files.map(async name => [name.slice(0, -3), { ...(await import(`../../${folder}/${name}`)) }])
  const all = [...(await Promise.all(rows)), ...Object.entries(await inCode())]
  // cut at tags, as the page will hold it
  return all.flatMap(([name, texts]) =>
    textsIn(texts)
      .flatMap(markup => markup.split(/<[^<>]*>/))
      .map(text => ({ file: join(folder, `${name}.ts`), text: text.trim() })),
  )
}

export const asTexts = (table: Entry[]) => Object.fromEntries(table.map(one => [one.key, one.value]))
