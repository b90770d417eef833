import { expect, test } from 'vitest'
import { fold, heard } from './fold'
import { ar, esc, nOf, norm, pad } from './text'

test('counts nouns as Arabic does', () => {
  const said = [
    [1, 'سورة'],
    [2, 'يوم'],
    [10, 'آية'],
    [11, 'آية'],
    [100, 'جزء'],
    [0, 'نجمة'],
    [103, 'دقيقة'],
    [101, 'يوم'],
  ].map(([n, noun]) => nOf(n as number, noun as string))
  expect(said).toEqual([
    'سورة واحدة',
    'يومان',
    '10 آيات',
    '11 آية',
    '100 جزء',
    '0 نجمة',
    '103 دقائق',
    '101 يومًا',
  ])
  expect(nOf(2, 'يوم', true)).toBe('يومين')
})

test('digits, padding and markup', () => {
  expect([ar('١٤٤٧ ۱'), ar(12), pad(7), pad(123)]).toEqual(['1447 ۱', '12', '07', '123'])
  expect(esc(`<a b="1">l'x&</a>`)).toBe("&lt;a b=&quot;1&quot;&gt;l'x&amp;&lt;/a&gt;")
})

test('the search folding drops marks and hamza seats', () => {
  expect(norm('ٱلْمُؤْمِنُونَ')).toBe('المومنون')
  expect(norm('سُئِلَتْ رَحْمَةٌ هُدًى')).toBe('سيلت رحمه هدي')
})

test.each([
  ['İZMİR', 'izmir'],
  ['ISPARTA', 'ısparta'],
  ['São Paulo', 'sao paulo'],
  ['Jumu’ah', 'jumuah'],
  ['سورۃ الکہف', 'سورة الكهف'],
  ['ھود', 'هود'],
  ['হজ্জ', 'হজ'],
  ['যাকাত', 'জাকাত'],
  ['۲:২৫٥', '2:255'],
  ['Al\u2011Kahf', 'al-kahf'],
])('a search finds %s by %s', (shown, typed) => expect(fold(shown)).toBe(fold(typed)))

test('a Bengali vowel sign is no accent', () => expect(fold('কবর')).not.toBe(fold('কাবার')))

test.each([
  ['yaseen', 'yasin'],
  ['kibla', 'qiblah'],
  ['ramadhan', 'ramazan'],
  ['رمظان', 'رمضان'],
])('%s and %s sound alike, and mean the same', (one, other) =>
  expect(heard(fold(one))).toBe(heard(fold(other))),
)
