/** What the app quotes of the Quran, in its code or in its content files, stands in the Quran. */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type { Quran } from '../app/quran/model'
import { norm } from '../app/runtime/text'

const Q: Quran = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))

/** Made from the Quran itself, or the work of its commentators. */
const NOT_OURS = /\.test\.ts$|^public.(quran|layout|tafsir-|gharib|mushaf)/

/**
 * The paths are relative to app, so the content files begin with `public` and a separator, which
 * the dot in NOT_OURS matches whatever it is.
 */
const files = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter(file => /\.(ts|json)$/.test(file) && !NOT_OURS.test(file))
  .map(file => ({ file, text: readFileSync(`app/${file}`, 'utf8') }))

const found = (pattern: RegExp) =>
  files.flatMap(({ file, text }) => [...text.matchAll(pattern)].map(match => ({ file, match })))

/**
 * Marks, digits and punctuation fall away, and a space is put at either end. Searching for " word
 * " then finds whole words and not a piece of a longer one.
 */
const words = (text: string) =>
  ` ${norm(text)
    .match(/[\u0621-\u064A]+/g)
    ?.join(' ')} `

test('every quotation in ornate brackets is the Quran’s, in the Mushaf’s spelling or the everyday one', () => {
  const spellings = [Q.pages.flat().map(ayah => ayah[4]), Q.search.map(ayah => ayah[3])]
  // The bar keeps the two spellings apart, so that no quotation matches across the end of one and
  // the start of the other.
  const quran = spellings.map(ayat => words(ayat.join(' '))).join('|')
  const quoted = found(/﴿([^﴿﴾$\n]*[\u0621-\u064A][^﴿﴾$\n]*)﴾/g)
  const pieces = quoted.flatMap(({ file, match }) => match[1].split('…').map(text => ({ file, text })))
  expect(pieces.filter(({ text }) => text.trim() && !quran.includes(words(text)))).toEqual([])
})

test('every passage that a story calls for is among the ayat', () => {
  const wrong = found(/\{\{q:(\d+):(\d+)(?:-(\d+))?\}\}/g).filter(({ match }) => {
    // Without a second number the passage is one ayah, so last equals first. For an unknown surah
    // the length is undefined, the comparison is false, and the passage is reported.
    const [surah, first, last] = [+match[1], +match[2], +(match[3] ?? match[2])]
    return !(first >= 1 && first <= last && last <= Q.surahs[surah - 1]?.[2])
  })
  expect(wrong.map(({ file, match }) => `${file} ${match[0]}`)).toEqual([])
})
