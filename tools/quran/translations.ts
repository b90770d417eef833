/** The published translations, as plain text by ayah. */
import { readFileSync } from 'node:fs'

/** The app's key of each, and its language in the package. */
export const TRANSLATIONS = { sahih: 'en', pelrand: 'fr', id: 'id', tr: 'tr', ur: 'ur', bn: 'bn' }

type Source = { id: number; verses: { id: number; translation: string }[] }[]

export function readTranslation(key: keyof typeof TRANSLATIONS): Record<string, string> {
  const file = `node_modules/quran-json/dist/quran_${TRANSLATIONS[key]}.json`
  const source: Source = JSON.parse(readFileSync(file, 'utf8'))
  return Object.fromEntries(
    source.flatMap(({ id, verses }) => verses.map(verse => [`${id}:${verse.id}`, verse.translation])),
  )
}
