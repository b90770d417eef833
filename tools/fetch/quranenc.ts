/**
 * Two Arabic tafsirs and the meanings of rare words, from QuranEnc. Its terms: the text unchanged, with the
 * service's name and the version credited.
 */
import type { Edition } from '../../app/quran/edition'
import type { Ask } from './ask'
import type { Source, Wanted } from './once'

/** The text of each ayah of each surah; empty where the book has none. */
type Book = string[][]
type Row = { sura: string | number; aya: string | number; translation?: string | null }

const AT_ONCE = 4

async function json(ask: Ask, path: string) {
  const { body } = await ask(path)
  try {
    return JSON.parse(body.toString())
  } catch {
    throw new Error('QuranEnc gave something other than its texts')
  }
}

async function readSurah(ask: Ask, key: string, surah: number, ayat: number) {
  const result = (await json(ask, `translation/sura/${key}/${surah}`))?.result
  const rows: (Row | null)[] = Array.isArray(result) ? result : []
  return Array.from({ length: ayat }, (_, i) => {
    const row = rows.find(row => Number(row?.sura) === surah && Number(row?.aya) === i + 1)
    const text = row && (row.translation ?? '')
    if (typeof text !== 'string') throw new Error(`QuranEnc left out ${surah}:${i + 1}`)
    return text.trim()
  })
}

async function readBook(ask: Ask, key: string, counts: number[]) {
  const book: Book = []
  let next = 0
  async function reader() {
    while (next < counts.length) {
      const i = next++
      book[i] = await readSurah(ask, key, i + 1, counts[i])
    }
  }
  // a failure also ends the other readers
  await Promise.all(Array.from({ length: AT_ONCE }, reader)).finally(() => (next = counts.length))
  return book
}

/** Where the service's list names no version, the day tells which text this is. */
async function editionOf(ask: Ask, key: string): Promise<Edition> {
  const version = await json(ask, 'translations/list/ar')
    .then(list => list.translations.find((book: { key: string }) => book.key === key).version)
    .catch(() => undefined)
  return { version: version ? String(version) : undefined, day: new Date().toISOString().slice(0, 10) }
}

/** An ayah's entry in the file, from its text and that of the ayah before; empty for none. */
type Form = (text: string, before?: string) => string

/** Ayat that are explained together repeat one text: it stands under the first. */
const tafsir: Form = (text, before) => (text === before ? '' : text)

/** "word: meaning" becomes "﴿word﴾: meaning". Any other line stays as it is. */
const rareWords: Form = text =>
  text
    .split(/[\r\n]+/)
    .map(line => line.trim().replace(/^\uFD3F?([^:\uFD3E\uFD3F]+?)\uFD3E?\s*:/, '\uFD3F$1\uFD3E:'))
    .filter(Boolean)
    .join('\n')

/** `share` is how much of the Quran a whole copy speaks of, at the least. */
const BOOKS = [
  { name: 'Arabic tafsirs', file: 'tafsir-muyassar.json', key: 'arabic_moyassar', form: tafsir, share: 0.95 },
  { name: 'Arabic tafsirs', file: 'tafsir-dorvat.json', key: 'arabic_mokhtasar', form: tafsir, share: 0.95 },
  { name: 'meanings of rare words', file: 'gharib.json', key: 'arabic_seraj', form: rareWords, share: 0.45 },
]

/** `counts` holds the number of ayat in each surah. */
export function quranEnc(counts: number[], address = 'https://quranenc.com/api/v1/'): Source {
  const wanted = BOOKS.map(
    ({ name, file, key, form, share }): Wanted => ({
      name,
      file,
      async get(ask) {
        const book = await readBook(ask, key, counts)
        const all = book.flat()
        const arabic = all.filter(text => /\p{Script=Arabic}/u.test(text)).length
        if (arabic < all.length * share) throw new Error(`QuranEnc has only ${arabic} ayat of ${key}`)
        const entries = book
          .flatMap((texts, s) => texts.map((text, a) => [`${s + 1}:${a + 1}`, form(text, texts[a - 1])]))
          .filter(([, entry]) => entry)
        return {
          [file]: JSON.stringify(Object.fromEntries(entries)),
          [`editions/${file}`]: JSON.stringify(await editionOf(ask, key)),
        }
      },
    }),
  )
  return { address, wanted }
}
