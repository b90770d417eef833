import { beforeEach, expect, test } from 'vitest'
import { seed } from '../../tests/stand-in'
import { store } from '../runtime/store'
import { keepPlace, keptSection } from './leftoff'
import { storyProgress, storyStatus, styMin, stySplit } from './scenes'
import { PRX } from './stories'
import type { Story } from './texts/prophets'

const words = (n: number) => Array(n).fill('word').join(' ')
const sentences = (...lengths: number[]) => lengths.map(n => `${words(n)}.`).join(' ')

/** The first story has these chapters. */
function tell(...chapters: string[][]) {
  PRX.ar = [{ chapters: chapters.map(p => ({ t: 'title', p })) } as Story]
}

beforeEach(() => {
  delete PRX.ar
})

test.each([
  [sentences(40, 30), [70]],
  [sentences(40, 31), [40, 31]],
  [sentences(20, 30, 25, 18), [50, 43]],
  [sentences(60, 15), [60, 15]],
  [sentences(71), [71]],
  [`${sentences(55)}  {{q:2:30}} ${sentences(5, 20)}`, [61, 20]],
])('a paragraph is cut into scenes: %#', (text, lengths) =>
  expect(stySplit(text).map(scene => scene.split(/ +/).length)).toEqual(lengths),
)

test.each([
  [words(59), 1],
  [words(179), 1],
  [`${words(168)} {{q:2:30}} {{q:2:31-36}}`, 2],
])('the reading time counts a quotation as six words: %#', (text, minutes) => {
  expect(styMin(0)).toBe(0)
  tell([text])
  expect(styMin(0)).toBe(minutes)
})

const FIRST = { kind: 'pr', i: 0 } as const
const record = () => ['art:0', 'sty:0', 'styn:0', 'bkd:pr0'].map(key => store.get(key, 0))

test('a story goes from new to started to finished, and stays finished', () => {
  tell(['a', 'b'], ['c', 'd', 'e'], ['f'])
  const read = (section: number, atEnd = false) => {
    keepPlace(FIRST, section, atEnd)
    return [keptSection(FIRST), store.get('sty:0', 0), storyProgress(0), storyStatus(0)]
  }
  expect(storyProgress(0)).toBeUndefined()
  expect(read(0)).toEqual([0, 0, 13, 'new'])
  expect(read(1)).toEqual([1, 1, 25, 'part'])
  expect(read(2)).toEqual([2, 3, 50, 'part'])
  expect(read(3, true)).toEqual([3, 6, 88, 'done'])
  expect(read(0)).toEqual([0, 0, 13, 'done'])
})

test('nothing is kept while the story file is on its way', () => {
  keepPlace(FIRST, 1, true)
  expect(record()).toEqual([0, 0, 0, 0])
})

test('when the file has failed, a place among its chapters stays; without one the short story can be finished', () => {
  PRX.ar = null
  seed({ 'art:0': 1, 'sty:0': 1, 'styn:0': 33 })
  expect(keptSection(FIRST)).toBe(0)
  keepPlace(FIRST, 0, true)
  expect(record()).toEqual([1, 1, 33, 0])
  localStorage.clear()
  keepPlace(FIRST, 1, true)
  expect(record()).toEqual([1, 0, 1, 1])
})
