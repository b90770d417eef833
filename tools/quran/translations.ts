/** The published translations, as plain text by ayah. */
import { readFileSync } from 'node:fs'
import { mendBengali } from './bengali'
import { place } from './places'

/** The app's key of each, and its language in the package. */
export const TRANSLATIONS = { sahih: 'en', pelrand: 'fr', id: 'id', tr: 'tr', ur: 'ur', bn: 'bn' }

type Key = keyof typeof TRANSLATIONS
type Source = { id: number; verses: { id: number; translation: string }[] }[]

const count = (text: string, sign: string) => text.split(sign).length - 1

/** Footnote numbers without their notes, and a bracket that the package puts before each ayah that has one. */
function mendIndonesian(text: string) {
  const bare = text
    .replace(/\s?\d+\)(?=\w)/g, ' ')
    .replace(/\s?\d+\)|[\u00AD³]/g, '')
    .replace(' .', '.')
  return bare.startsWith('(') && count(bare, '(') > count(bare, ')') ? bare.slice(1) : bare
}

const MEND: Partial<Record<Key, (text: string, key: string) => string>> = {
  id: mendIndonesian,
  // a letter that no copy has kept
  pelrand: text => text.replace('Sal?t', 'Salât').replace(/Ma'w$/, "Ma'wâ"),
  // a hamza typed as a decimal sign, and a slip of the key
  ur: text => text.replaceAll('٫', 'ء').replace(' =', ''),
  bn: mendBengali,
}

/**
 * The signs around each ayah that the package has cut off, by surah and translation. `~` stands for the ayah, before
 * them where there is none, and `_` for a blank.
 */
const [[, ...KEYS], ...SIGNS] = readFileSync('tools/quran/signs.tsv', 'utf8')
  .trimEnd()
  .split('\n')
  .map(line => line.split('\t'))

function signed(text: string, key: Key, surah: number, ayah: number) {
  const signs = SIGNS[surah - 1][KEYS.indexOf(key) + 1].split(' ')[ayah - 1].replaceAll('_', ' ')
  return signs.includes('~') ? signs.replace('~', () => text) : text + signs
}

export function readTranslation(key: Key): Record<string, string> {
  const file = `node_modules/quran-json/dist/quran_${TRANSLATIONS[key]}.json`
  const source: Source = JSON.parse(readFileSync(file, 'utf8'))
  const mend = MEND[key] ?? (text => text)
  const texts: Record<string, string> = {}
  for (const { id, verses } of source)
    for (const verse of verses) {
      const text = mend(verse.translation, `${id}:${verse.id}`)
      texts[`${id}:${verse.id}`] = KEYS.includes(key) ? signed(text, key, id, verse.id) : text
    }
  return place(texts, key)
}
