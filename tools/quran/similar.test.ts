import { expect, test } from 'vitest'
import type { Quran } from '../../app/quran/model'
import { makeSimilar } from './similar'

const similar = (...texts: string[]) =>
  makeSimilar(texts.map((text, i): Quran['search'][number] => [1, i + 1, 1, text]))

test('two ayat are twins by their longest common run, from four words on, and none is its own', () => {
  expect(similar('a b c d x e f g h i', 'y e f g h i a b c d', 'a b c', 'k l m n k l m n')).toEqual({
    '1:1': [[1, 2, 5, 5, 1]],
    '1:2': [[1, 1, 5, 1, 5]],
  })
})

test('of many twins six are kept: the longest, then the nearest', () => {
  const table = similar('a b c d e', ...Array(8).fill('a b c d'), 'a b c d e')
  expect(table['1:10'].map(([, ayah]) => ayah)).toEqual([1, 9, 8, 7, 6, 5])
})
