import { expect, test } from 'vitest'
import { heard, hzBefore, hzLetter, hzM, hzOk, hzOpenAt, hzPhEq, hzSame, hzSplit, keyed } from './match'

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
  expect(hzSame(h, w) ? 'sure' : hzM(h, w) ? 'loose' : hzPhEq(h, w) ? 'sound' : 'no').toBe(how)
})

test('a short word is not another with an alef more', () => {
  expect([hzOk('قل', 'قال'), hzOk('له', 'الله')]).toEqual([false, false])
})

test('opening letters are spelled out only at the head of an ayah', () => {
  const names = ['ألف', 'لام', 'ميم'].map(name => heard(name))
  expect([hzSplit(names, 0, keyed('الٓمٓ', true)), hzSplit(names, 0, keyed('الٓمٓ'))]).toEqual([3, 0])
})

test('a letter said as another is named, where the words are equally long', () => {
  expect(hzLetter(heard('كل'), keyed('قُلۡ'))).toBe('راجع نطق القاف، سمعناها الكاف')
  expect(hzLetter(heard('كول'), keyed('قُلۡ'))).toBe('')
})

test('a surah opens at its first word and after its opening letter', () => {
  const W = [
    [49, 18, 'تعملون'],
    [49, 18, 'بصير'],
    [50, 1, 'ق'],
    [50, 1, 'والقرآن'],
    [50, 1, 'المجيد'],
  ] as const
  const words = W.map(([s, a, w]) => ({ ...keyed(w, true), s, a }))
  expect(words.map((_, j) => hzOpenAt(words, j))).toEqual([true, false, true, true, false])
})

test.each([
  [10, 19, 20, true],
  [10, 19, 35, false],
  [10, 20, 35, true],
  [10, 10, 31, true],
  [100, 9, 50, false],
  [100, 10, 50, true],
])('with ayat of %i words, word %i is looked back at from %i: %s', (length, said, j, found) => {
  const W = Array.from({ length: 60 }, (_, i) => ({
    ...keyed(i === said ? 'الكتاب' : 'من'),
    s: 2,
    a: Math.floor(i / length),
  }))
  expect(hzBefore(W, heard('الكتاب'), j)).toBe(found)
})
