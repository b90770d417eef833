/** Reads the translation tables as they are written, doubled keys included. */
import { existsSync, readdirSync, readFileSync } from 'node:fs'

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

/** The English of the tables that stand row for row beside an Arabic one, cut at tags as the page will hold it. */
export async function twins() {
  const folder = 'app/layers/en/tables'
  const files = readdirSync(folder).filter(name => name.endsWith('.ts'))
  const read = files.map(async name =>
    textsIn({ ...(await import(`../../${folder}/${name}`)) })
      .flatMap(markup => markup.split(/<[^<>]*>/))
      .map(text => ({ file: `${folder}/${name}`, text: text.trim() })),
  )
  return (await Promise.all(read)).flat()
}

export const asTexts = (table: Entry[]) => Object.fromEntries(table.map(one => [one.key, one.value]))
