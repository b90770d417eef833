import { expect, test } from 'vitest'
import { amountOf, zakatOf } from './nisab'

test.each<readonly [string, number]>([
  ['١٢٬٥٠٠٫٧٥', 12500.75],
  ['۴۰۰', 400],
  ['৪০০', 400],
  ['١٢،٥٠٠', 12500],
  ['1,250,000.5', 1250000.5],
  ['1.250.000', 1250000],
  ['1.250,5', 1250.5],
  ['1,25,000', 125000],
  ['12,5', 12.5],
  ['0,125', 0.125],
  ['400.125', 400.125],
  [' 1 250\u00A0000 ', 1250000],
  ['.5', 0.5],
  ['400.', 400],
  ['−1,500', -1500],
  ...['', ' ', '-', '-0', '.', ',', 'abc', '1e999', 'Infinity', '0x10', '1-2', '9'.repeat(400)].map(
    text => [text, 0] as const,
  ),
])('"%s" is read as %d', (typed, amount) => expect(amountOf(typed)).toBe(amount))

test('where the comma is the decimal sign, a point parts thousands', () => {
  expect(['25.000', '25,000', '12.5'].map(typed => amountOf(typed, ','))).toEqual([25000, 25, 12.5])
})

test.each([
  ['gold over the nisab', '0', '100', '400', { total: 40000, nisab: 34000, due: 1000 }],
  ['cash under it', '1000', '', '400', { total: 1000, nisab: 34000, due: undefined }],
  ['an overdraft that takes it under', '-7000', '100', '400', { total: 33000, due: undefined }],
  ['a weight below zero', '34000', '-5', '400', { total: 34000, due: 850 }],
  ['just the nisab, which binary fractions would miss', '34012.75', '', '400.15', { due: 850.31875 }],
])('zakat on %s', (_, cash, gold, price, reckoned) =>
  expect(zakatOf({ cash, gold, price })).toMatchObject(reckoned),
)

test.each(['', '0', '-400', 'x'])('a price of "%s" gives no verdict', price =>
  expect(zakatOf({ cash: '90000', gold: '1', price })).toBeUndefined(),
)
