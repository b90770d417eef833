/** The reckoning of zakat, from amounts as people type them. */
import { LOC } from '../runtime/translation/lang'

export type Wealth = { cash: string; gold: string; price: string }

/** The nisab in grams of gold. */
const NISAB = 85

/** Arabic, Persian and Bengali digits each run from a zero. */
const western = (text: string) =>
  text.replace(/[٠-٩۰-۹০-৯]/g, digit => {
    const code = digit.charCodeAt(0)
    return String(code - [0x9e6, 0x6f0, 0x660].find(zero => code >= zero)!)
  })

/**
 * Where the fraction begins in "1,234.5", "1.234,5" or "12,5"; -1 without one. A sign that comes twice parts
 * thousands. So does a lone one before three digits, unless it is the language's own decimal sign.
 */
function fractionAt(text: string, decimal: string) {
  if (text.includes('٫')) return text.indexOf('٫')
  const at = Math.max(text.lastIndexOf('.'), text.lastIndexOf(','))
  const sign = text[at]
  if (at < 0 || text.indexOf(sign) < at) return -1
  return sign !== decimal && /^-?[1-9]\d{0,2}[.,]\d{3}$/.test(text) ? -1 : at
}

/**
 * What may stand beside a number, longer forms before what they begin with (data-ar). "50 thousand" may not: it would
 * be read as 50. Nor may a currency whose letters are a number's name: a lakh is 100,000.
 */
const UNITS = [
  ...Intl.supportedValuesOf('currency').filter(code => code !== 'LAK'),
  ...['\\p{Sc}', 'Rp', 'Rs', 'RM', 'TL', 'DHS?', 'Tk', 'L\\.?E', 'F?CFA', '[ء-ي]\\.[ء-ي]'],
  ...[
    'dollars?',
    'euros?',
    'pounds?',
    'r[iu]pees?',
    'rupiah',
    'roupies?',
    'ringgit',
    'ri[ya]als?',
    'dirhams?',
  ],
  ...['dinars?', 'liras?', 'livres?', 'taka', 'gramm?e?s?', 'gr?'],
  ...[
    '(?:ريال|دولار|جنيه|درهم|دينار|رينغيت|جرام|غرام)(?:ات|ا)?',
    'دراهم',
    'دنانير',
    'لير(?:ات|ة)',
    'روبي(?:ات|ة)',
  ],
  ...['يورو', 'جم', 'غم', 'روپے', 'روپیہ', 'ریال', 'درہم', 'دینار', 'گرام', 'টাকা', 'রুপি', 'গ্রাম'],
].join('|')
const BESIDE = new RegExp(`^(?:${UNITS})\\.?|[.,/][-=]$|(?:${UNITS})\\.?$`, 'giu')

/** The amount that was typed: 0 for an empty field, NaN for what can't be read. */
export function amountOf(typed: string, decimal = (0.5).toLocaleString(LOC)[1]) {
  const text = western(typed)
    .replace(/[\s٬'’\u064B-\u0652\u200E\u200F\u061C]/g, '')
    .replace(/،/g, ',')
    .replace(/[−–]/g, '-')
    .replace(BESIDE, '')
  const at = fractionAt(text, decimal)
  const [whole, fraction] = at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)]
  const plain = `${whole.replace(/[.,]/g, '')}.${fraction}`
  return /^[-+]?\d{0,30}\.\d*$/.test(plain) ? Number(plain) || 0 : Number.NaN
}

/** Whether something typed can't be read as an amount. */
export const unread = (wealth: Wealth) => Object.values(wealth).some(typed => Number.isNaN(amountOf(typed)))

/**
 * What is owed; nothing without a price, or while an amount can't be read. An overdraft lessens the total; a weight or
 * a price can't be below zero.
 */
export function zakatOf({ cash, gold, price }: Wealth) {
  const gram = amountOf(price)
  if (gram <= 0 || unread({ cash, gold, price })) return
  const total = amountOf(cash) + Math.max(0, amountOf(gold)) * gram
  const nisab = NISAB * gram
  // as they are shown: a total that reads the same as the nisab has reached it
  const reached = Math.round(total * 1000) >= Math.round(nisab * 1000)
  return { total, nisab, due: reached ? total / 40 : undefined }
}
