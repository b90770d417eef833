import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { Q_RUN } from './quotes'

/** U is a word in the Mushaf's spelling, V a fully vowelled one, P a plain one. */
const WORDS: Record<string, string> = { U: 'ٱسم', V: 'كَتَبَ', P: 'كتاب' }
const spelt = (kinds: string) => kinds.replace(/[UVP]/g, kind => WORDS[kind])

test.each([
  ['P V V', []],
  ['P V U V U V P', ['V U V U']],
  ['U P V  U', ['U', 'V  U']],
  ['V: U (U) V', ['U', 'U']],
])('the Quran text in %s', (kinds, runs) => {
  const text = spelt(kinds)
  expect(Q_RUN(text).map(run => text.slice(...run))).toEqual(runs.map(spelt))
})

test('a long vowelled text is looked through at once', () => {
  const { pages } = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))
  const longestAyah: string = pages[47][0][4]
  const text = `${spelt('V'.repeat(8)).concat(' ').repeat(2000)}. ${longestAyah}`
  const began = performance.now()
  expect(Q_RUN(text).length).toBeGreaterThan(0)
  expect(performance.now() - began).toBeLessThan(1000)
})
