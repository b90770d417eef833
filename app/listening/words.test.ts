import { expect, test, vi } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { ayahText } from '../quran/ayat'
import { akTim, ayahAt, type Timing, wordAt } from './timings'
import { plainAddress, wdSeg, wdSpan, wLink } from './wordtimes'

const wordsOf = (surah: number, ayah: number) => ayahText(surah, ayah).split(' ')
const answer = (body: unknown) => vi.stubGlobal('fetch', async () => Response.json(body))

test.each([
  ['before an alef that is passed over', 1, 1, 0, true],
  ['an open tanween', 2, 2, 5, true],
  ['a noon without its sukun', 2, 4, 7, true],
  ['a sukun', 2, 3, 5, false],
  ['a vowel', 1, 5, 0, false],
  ['a long vowel', 2, 2, 2, false],
  ['the last word', 1, 1, 3, false],
])('%s (%i:%i, word %i) joins: %s', async (_, surah, ayah, i, joins) => {
  await withQuran()
  const words = wordsOf(surah, ayah)
  expect(wLink(words[i], words[i + 1])).toBe(joins)
})

test.each([
  [149, 150, [0, 1]],
  [150, 149, [1, 2]],
  [0, 0, [0, 2]],
  [Number.NaN, 150, [1, 1]],
])('with gaps of %d and %d ms the second word of the basmala is read as %j', async (before, after, span) => {
  await withQuran()
  const first = Number.isNaN(before) ? undefined : ([0, 1000 - before] as [number, number])
  expect(wdSpan(wordsOf(1, 1), [undefined, first, [1000, 2000], [2000 + after, 3000]], 1)).toEqual(span)
})

test('a word has no time where two share one, and an ayah none where its words are counted otherwise', async () => {
  answer({
    verse: {
      audio: {
        url: 'Minshawi/001001.mp3',
        segments: [
          ['0', '1', '60', '610'],
          [1, 3, 620, 900],
        ],
      },
    },
  })
  expect(await wdSeg(9, 1, 1, 3)).toEqual({
    u: 'https://verses.quran.com/Minshawi/001001.mp3',
    tm: [undefined, [60, 610]],
  })
  await expect(wdSeg(9, 1, 1, 4)).rejects.toThrow()
})

test("a word's file is the one that the service names, also where it writes two words as one", async () => {
  await withQuran()
  const ours = wordsOf(2, 4)
  const theirs = [ours[0], `${ours[1]} ${ours[2]}`, ...ours.slice(3)]
  const words = theirs.map((text, i) => ({
    char_type_name: 'word',
    text_uthmani: text,
    audio_url: `wbw/${i}.mp3`,
  }))
  answer({ verse: { words } })
  const found = await Promise.all([0, 1, 2, 3, 11].map(i => plainAddress(2, 4, i, ours)))
  expect(found.map(address => address.replace('https://audio.qurancdn.com/wbw/', ''))).toEqual(
    [0, 1, 1, 2, 10].map(file => `${file}.mp3`),
  )
  answer({ status: 500 })
  expect(await plainAddress(2, 255, 0, [])).toBe('https://audio.qurancdn.com/wbw/002_255_001.mp3')
})

test('timings that fail are asked for again, and sound ones once', async () => {
  await withQuran()
  const ayat = [1, 2, 3].map(ayah => ({ ayah, start_time: ayah * 1000, end_time: ayah * 1000 + 900 }))
  answer(ayat.slice(1))
  expect(await akTim('qatami', 103)).toBeNull()
  answer(ayat)
  await akTim('qatami', 103)
  answer('nothing')
  const timings = (await akTim('qatami', 103))!
  expect([0, 1899, 1900, 99_000].map(ms => ayahAt(timings, ms).a)).toEqual([1, 1, 2, 3])
})

test.each([
  ['ten words counted of twelve shown', [1, 2, 3, 4, 5, 6, 7, 8, 9, 10], 12, { 0: 0, 9: 11, 10: -1 }],
  ['a reciter who goes back', [1, 2, 3, 2, 3, 4], 4, { 2: 2, 3: 1, 5: 3 }],
])('the lit word with %s', (_, places, shown, lit) => {
  const timing: Timing = { a: 1, f: 0, t: 99, w: places.map((place, i) => [place, i, i + 1]) }
  for (const [ms, index] of Object.entries(lit)) expect(wordAt(timing, Number(ms), shown)).toBe(index)
})
