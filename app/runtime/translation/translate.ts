/** From Arabic to the reader's language: first into English, then from English onwards. */
import { EN, L2, LANG, type Lang } from './lang'
import { amount, byLine, l2n } from './rules'
import { withoutSuras } from './suras'
import { AMOUNTS, DOT, EN_D, EN_R, EN_R0, L2D, L2R, L2R0 } from './tables'

/** Finds an Arabic letter. */
export const AR_RE = /[\u0600-\u06FF]/

/** Words of dates, swapped one by one when nothing else knows the text. */
const EN_T: [string, string][] = [
  ['محرم', 'Muharram'],
  ['صفر', 'Safar'],
  ['ربيع الأول', 'Rabi al-Awwal'],
  ['ربيع الآخر', 'Rabi al-Akhir'],
  ['جمادى الأولى', 'Jumada al-Ula'],
  ['جمادى الآخرة', 'Jumada al-Akhirah'],
  ['رجب', 'Rajab'],
  ['شعبان', 'Shaban'],
  ['شوال', 'Shawwal'],
  ['ذو القعدة', 'Dhul-Qadah'],
  ['ذو الحجة', 'Dhul-Hijjah'],
  ['ذي الحجة', 'Dhul-Hijjah'],
  ['بعد', 'in'],
  ['يوم', 'days'],
  ['أيام', 'days'],
  ['هـ', 'AH'],
]

/** Letters drawn out for the eye: "الفجـــر" is the same text as "الفجر". */
const STRETCH = /ـ+(?=[\u0621-\u064A])/g

/** The English of an Arabic text; the text itself when nothing knows it. */
export function enTx(text: string): string {
  if (!AR_RE.test(text)) return text
  if (text.search(STRETCH) >= 0) {
    const plain = text.replace(STRETCH, '')
    const english = enTx(plain)
    return english === plain ? text : english
  }
  const known = EN_D[text] ?? byLine(EN_R0, text, enTx, amount)
  if (known !== undefined) return known
  if (text.includes(DOT)) {
    const parts = text.split(DOT).map(enTx)
    if (!parts.some(part => AR_RE.test(withoutSuras(part)))) return parts.join(DOT)
  }
  const line = byLine(EN_R, text, enTx, amount)
  if (line !== undefined) return line
  const swapped = EN_T.reduce((whole, [word, english]) => whole.replaceAll(word, english), text)
  return AR_RE.test(swapped) ? text : swapped
}

/** The languages in which half a page is "0,5". */
const WITH_COMMA: Lang[] = ['fr', 'id', 'tr']

/** A lone "0" before a word, in a text of one part without a lone "1". */
const NONE = /^(?!.* · )(?!.*(?<![\d.,:])1(?![\d.,:]))(.*?)(?<![\d.,:])0 (?:(of) |(\p{L}+))/u
const singular = (word: string) =>
  word
    .replace(/^ayat$/, 'ayah')
    .replace(/ies$/, 'y')
    .replace(/s$/, '')

/** "1 day" for "0 days": French counts none as it counts one. */
const asOne = (text: string) =>
  text.replace(NONE, (_, before, of, word) => `${before}1 ${of ? 'of ' : singular(word)}`)

/** The way from English into a further language. What that language lacks stays English. */
export function into(lang: Lang) {
  const number = (text: string) =>
    WITH_COMMA.includes(lang) ? text.replace(/^(\d+)\.(\d+)(?=$| )/, '$1,$2') : text
  const counted = (phrase: string) => number(l2n(phrase, AMOUNTS[lang] ?? {}, turn))
  function known(text: string): string | undefined {
    const whole = L2D[lang]?.[text] ?? byLine(L2R0[lang] ?? [], text, turn, counted, number)
    if (whole !== undefined) return whole
    const parts = text.includes(DOT) ? text.split(DOT) : undefined
    const turned = parts?.map(turn)
    if (turned?.every((part, i) => part !== parts![i] || !/[A-Za-z]{3}/.test(part))) return turned.join(DOT)
    return byLine(L2R[lang] ?? [], text, turn, counted, number) ?? turned?.join(DOT)
  }
  function turn(text: string): string {
    const one = lang === 'fr' && text.includes('0 ') ? asOne(text) : text
    const none = one === text ? undefined : known(one)?.replace(/(?<!\d)1(?= )/, '0')
    return none ?? known(text) ?? text
  }
  return turn
}

/** The reader's further language for an English text. */
const further = into(LANG)

/** The text in the reader's language. */
export const tl = (text: string) => (!EN ? text : L2 ? further(enTx(text)) : enTx(text))
