import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { TJ, TJ_CLS } from '../../app/memorisation/tajweed'
import { makeTajweed } from './tajweed'

const made = (name: string) => JSON.parse(readFileSync(`app/public/${name}`, 'utf8'))
const codes = makeTajweed(made('layout.json'))

test('every word of the pages has its codes, all of them known to the app', () => {
  expect(codes['1:1']).toEqual(['', 'w', 'nsw', 'psw'])
  const words = Object.values(codes).flat()
  expect(words).toHaveLength(77_429)
  expect([...new Set(words.join(''))].sort()).toEqual(Object.keys(TJ).sort())
})

test.each<[what: string, ayah: string, word: number, codes: string]>([
  ['a nun before the throat stays clear', '1:7', 2, ''],
  ['a nun is hidden', '113:2', 0, 'k'],
  ['a nun merges with its hum', '99:7', 0, 'd'],
  ['a tanwin merges without one, past its silent letter', '2:2', 5, 'D'],
  ['a nun turns into a mim', '104:4', 1, 'bg'],
  ['the small nun is hidden', '21:88', 6, 'k'],
  ['a pause keeps the nun', '75:27', 1, ''],
  ['a mim is hidden', '105:4', 0, 'K'],
  ['a mim merges', '106:4', 1, 'Sq'],
  ['the word that takes it has no hum of its own', '106:4', 2, 'k'],
  ['nor has a shadda that opens an ayah', '81:21', 0, 'k'],
  ['letters of one place merge', '109:4', 4, 'j'],
  ['near letters merge', '77:20', 1, 'Sr'],
  ['the last letter bounces at the stop', '112:1', 3, 'q'],
  ['a hamza in the word', '110:1', 1, 'o'],
  ['a hamza on its alif', '5:29', 3, 'o'],
  ['a hamza behind a small waw', '17:7', 11, 'ox'],
  ['the particle before a hamza is a word of its own', '2:21', 0, 'p'],
  ['a hamza before its alif lengthens nothing', '93:4', 0, ''],
  ['a shadda behind the vowel', '1:7', 8, 'lpsw'],
  ['the question before the article', '6:143', 9, 'ls'],
  ['a soft letter before the stop', '106:1', 1, 'p'],
  ['no lengthening before a last alif', '78:6', 3, 'n'],
  ['opening letters are read by their names', '19:1', 0, 'klq'],
  ['the nun of al-Qalam stays clear', '68:1', 0, 'l'],
])('%s (%s)', (_, ayah, word, expected) => expect(codes[ayah][word]).toBe(expected))

test('every rule has its lesson', () => {
  expect(Object.keys(made('hzlessons.json').lessons)).toEqual(expect.arrayContaining(Object.values(TJ_CLS)))
})
