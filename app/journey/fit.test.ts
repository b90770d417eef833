import { expect, test } from 'vitest'
import { dirOf, fitText, type Room } from './fit'

/** A post's space for the Quran, in a face whose letters are all half a size wide. */
const ROOM: Room = { size: 46, leading: 1.95, width: 640, widest: 960, height: 639 }
const measure = (text: string, size: number) => (text.length * size) / 2
const words = (count: number) => Array.from({ length: count }, (_, i) => 'abcdef'.slice(0, 3 + (i % 4)))

test.each([0, 1, 12, 50, 128, 400, 900])('%i words stay whole, in order and inside their space', count => {
  const { size, lines } = fitText(words(count), ROOM, measure)
  expect(lines.join(' ')).toBe(words(count).join(' '))
  expect(lines.length * size * ROOM.leading).toBeLessThanOrEqual(ROOM.height)
  for (const line of lines) expect(measure(line, size)).toBeLessThanOrEqual(ROOM.widest)
})

test('a text shrinks no more than it must, and takes the margins before it gets tiny', () => {
  expect(fitText(words(12), ROOM, measure).size).toBe(46)
  expect(fitText(words(50), ROOM, measure).size).toBe(34)
  const long = fitText(words(150), ROOM, measure)
  expect(long.size).toBe(25)
  expect(measure(long.lines[0], 25)).toBeGreaterThan(ROOM.width)
})

test('the lines are evened out, so that the last is no lone word', () => {
  const { lines } = fitText(Array(6).fill('abcd'), ROOM, measure)
  expect(lines).toEqual(['abcd abcd abcd', 'abcd abcd abcd'])
})

test.each([
  ['«Modesty brings nothing but good.»', 'ltr'],
  ['«كُلُّ مَعْرُوفٍ صَدَقَةٌ»', 'rtl'],
  ['7 days · سورة', 'ltr'],
  ['﴿7﴾ سورة Surah', 'rtl'],
  ['৭ দিন', 'ltr'],
])('%s runs %s', (text, dir) => expect(dirOf(text)).toBe(dir))
