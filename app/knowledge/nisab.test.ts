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
  ['50000 ريال', 50000],
  ['٥٠٬٠٠٠ ر.س.', 50000],
  ['$50,000', 50000],
  ['50000 EGP', 50000],
  ['Rp 50.000.000,-', 50000000],
  ['Rs. 1,25,000', 125000],
  ['85.5 g', 85.5],
  ['RM 10,000', 10000],
  ['rm10000', 10000],
  ['12,500 ringgit', 12500],
  ['LE 50,000', 50000],
  ['Rs 1,25,000/-', 125000],
  ['20 grams', 20],
  ['7500 جنيهًا', 7500],
  ['٣ دنانير', 3],
  ['5000 টাকা', 5000],
  ...['', ' ', '-', '-0', '.', ','].map(text => [text, 0] as const),
  ...[
    'abc',
    '50 ألف',
    '50k',
    '50 BIN',
    '50 lak',
    '2 lakh',
    '50 hazar',
    '5 million',
    '20000+30000',
    '50000-20000',
    '1e999',
    '0x10',
    '9'.repeat(400),
  ].map(text => [text, Number.NaN] as const),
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

test.each([
  ['50000-20000', ''],
  ['', '10+20'],
])('an amount that is not read gives none either: "%s", "%s"', (cash, gold) =>
  expect(zakatOf({ cash, gold, price: '400' })).toBeUndefined(),
)
