/** The reader guesses where words stand; the maker of the pictures knows. */
import { readFileSync } from 'node:fs'
import { beforeAll, expect, test, vi } from 'vitest'
import { inkOf } from '../../../tools/quran/line'
import { SIZES, setOpening } from '../../../tools/quran/opening'
import { setPage, WIDTH } from '../../../tools/quran/page'
import { EM } from '../../../tools/quran/shape'
import type { Word } from '../model'
import { hitAt } from './hit'
import { LAY, layLoad, lineSpans, wordsOn } from './lines'
import { SPACE } from './opening'

beforeAll(async () => {
  vi.stubGlobal('fetch', async (file: string) => new Response(readFileSync(`app/public/${file}`)))
  vi.stubGlobal('document', { fonts: { add: () => true } })
  vi.stubGlobal(
    'FontFace',
    class {
      load = async () => this
    },
  )
  await layLoad()
})

const basmala = () => wordsOn(1, 1, 1)
const truth = (p: number, word: Word) => ({
  s: word[0],
  a: word[1],
  word: word[3] ? undefined : wordsOn(p, word[0], word[1]).indexOf(word),
})

test('a finger on the middle of a word finds its ayah always, and nearly always the word', () => {
  const found = { words: 0, right: 0 }
  const wrong: string[] = []
  for (let p = 3; p <= 604; p++)
    for (const { line, words } of setPage(p, LAY![p - 1], basmala()))
      for (const { word, left, right } of words) {
        const hit = hitAt(p, (left + right) / 2 / WIDTH, (line - 0.5) / 15)!
        const real = truth(p, word)
        found.words++
        if (hit.word === real.word) found.right++
        const off = word[3] ? hit.word !== undefined : Math.abs(hit.word! - real.word!) > 1
        if (hit.s !== real.s || hit.a !== real.a || off)
          wrong.push(`page ${p}, ${real.s}:${real.a} ${word[2]}`)
      }
  expect(wrong).toEqual([])
  expect(found.right / found.words).toBeGreaterThan(0.97)
}, 120_000)

test.each([1, 2])('opening page %i: the middle of every word', p => {
  const words = LAY![p - 1].flatMap(([, words]) => (Array.isArray(words) ? words : []))
  const hits = setOpening(p, LAY![p - 1], basmala()).flatMap(({ ayah, placed, left, baseline }) =>
    ayah
      ? placed.map(one => {
          const [from, to] = inkOf(one)
          return hitAt(p, (left + ((from + to) / 2) * (SIZES[p] / EM)) / SPACE.w, (baseline - 20) / SPACE.h)
        })
      : [],
  )
  expect(hits).toEqual(words.map(word => truth(p, word)))
})

test.each([
  ['a title band', 293, 9.5 / 15],
  ['the basmala line', 293, 10.5 / 15],
  ['under the last line', 3, 1.01],
  ['the ornament over the first line', 1, 550 / SPACE.h],
])('nothing is found on %s', (_, p, y) => expect(hitAt(p, 0.5, y)).toBeUndefined())

test('spans follow the letters, between the ends of the ink where those are known', () => {
  const w = [3, 5, 1, 4].map((n): Word => [1, 1, 'بَ'.repeat(n), 0])
  expect(lineSpans({ t: 'x', w })[0]).toMatchObject({ a: 0, b: 3 / 14.5 })
  // a mark that no word of the line answers is left out
  const [first] = lineSpans({ t: 'x', w, ex: [0.03, 0.97], mk: [[1, 1, 0.9, 0, 0.02]] })
  expect([first.a, first.b]).toEqual([expect.closeTo(0.03), expect.closeTo(0.03 + (0.94 * 3) / 14.5)])
})
