import { expect, test } from 'vitest'
import { heard, hzBackTo, hzLetter, hzM, hzOk, hzPhEq, keyed, surely } from './match'

test.each([
  ['الصلاة', 'ٱلصَّلَوٰةَ', 'sure'],
  ['الرحماااان', 'ٱلرَّحۡمَٰنِ', 'sure'],
  ['شيئا', 'شَيۡـٔٗا', 'sure'],
  ['\uFDF2', 'ٱللَّهِ', 'sure'],
  ['يبسط', 'يَبۡصُۜطُ', 'sure'],
  ['أيها', 'أَيُّهَ', 'sure'],
  ['لهو', 'لَهُۥ', 'loose'],
  ['الزين', 'ٱلَّذِينَ', 'loose'],
  ['كل', 'قُلۡ', 'sound'],
  ['الرحيم', 'ٱلرَّحۡمَٰنِ', 'no'],
])('%s is %s: %s', (said, written, how) => {
  const [h, w] = [heard(said), keyed(written)]
  expect(surely(h, w) ? 'sure' : hzM(h, w) ? 'loose' : hzPhEq(h, w) ? 'sound' : 'no').toBe(how)
})

test('a short word is not another with an alef more', () => {
  expect([hzOk('قل', 'قال'), hzOk('له', 'الله')]).toEqual([false, false])
})

test('a letter said as another is named, where the words are equally long', () => {
  expect(hzLetter(heard('كل'), keyed('قُلۡ'))).toBe('راجع نطق القاف، سمعناها الكاف')
  expect(hzLetter(heard('كول'), keyed('قُلۡ'))).toBe('')
})

test.each([
  [10, 90, 10],
  [100, 199, 100],
  [100, 201, 121],
  [10, 30, 0],
])('with ayat of %i words, at word %i a reciter may start over from word %i', (length, j, from) => {
  const W = Array.from({ length: 300 }, (_, i) => ({ ...keyed('من'), s: 2, a: Math.floor(i / length) }))
  expect(hzBackTo(W, j)).toBe(from)
})
