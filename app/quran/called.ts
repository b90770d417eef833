/** Which surah or ayah somebody means by what was typed. */
import { fold, heard, words } from '../runtime/fold'
import { BARE, bareName, type Key, keyOf, ranks, readAhead, sought } from '../runtime/names'
import { soughtBy } from '../runtime/sought'
import { SURA_EN } from '../runtime/translation/suras'
import { tl } from '../runtime/translation/translate'
import { type Ayah, gIdx, RUB } from './ayat'
import { Q, sName } from './model'

/** Names that readers know a surah by besides those that are shown (data-ar). */
export const ALSO: Record<number, string[] | undefined> = {
  1: ['الحمد', 'أم الكتاب', 'alhamdulillah', 'fateha'],
  9: ['براءة', 'baraah'],
  17: ['بني إسرائيل', 'bani israil', 'বনী ইসরাঈল'],
  20: ['طاها', 'ত্বোয়া-হা'],
  22: ['হাজ্জ'],
  23: ['mukminun'],
  26: ['শোআরা'],
  32: ['ألم السجدة', 'alif lam mim sajdah', 'সেজদা', 'সেজদাহ'],
  36: ['ياسين', 'yacine', 'yasin-i şerif'],
  38: ['صاد', 'ছোয়াদ'],
  40: ['المؤمن', 'mumin', 'মুমিন'],
  41: ['حم السجدة', 'ha mim sajdah', 'হা-মীম সাজদা', 'হা-মীম সেজদা', 'حم سجدہ'],
  42: ['shoora'],
  47: ['القتال'],
  50: ['قاف'],
  52: ['thur'],
  55: ['الرحمان'],
  56: ['ওয়াকেয়া'],
  58: ['قد سمع'],
  67: ['تبارك', 'tabarak', 'tebareke'],
  68: ['ن', 'نون', 'nun'],
  76: ['الدهر', 'dahr', 'দাহর'],
  78: ['عم', 'amma'],
  93: ['والضحى'],
  94: ['الانشراح', 'ألم نشرح', 'inshirah', 'inşirah', 'ইনশিরাহ', 'আলাম নাশরাহ', 'alam nashrah'],
  96: ['iqra'],
  99: ['الزلزال', 'যিলযাল', 'zilzal'],
  103: ['ashr', 'আছর'],
  108: ['إنا أعطيناك', 'kausar', 'kautsar'],
  109: ['قل يا أيها الكافرون', 'چار قل'],
  110: ['إذا جاء نصر الله', 'nashr'],
  111: ['تبت', 'اللهب', 'lahab', 'tebbet', 'লাহাব'],
  112: ['التوحيد', 'قل هو الله أحد', 'qul huwa allahu ahad', 'qulhu', 'kul hüvallahü ehad', 'কুল হুয়াল্লাহু আহাদ'],
  113: ['المعوذتان', 'المعوذات'],
  114: ['المعوذتان', 'المعوذات'],
}

let keys: Key[] | undefined
const surahKeys = () =>
  (keys ??= Q!.surahs.map(([n, name]) => {
    const english = SURA_EN[n - 1]
    return keyOf(
      [name, english, tl(english), tl(`سورة ${name}`), ...(ALSO[n] ?? [])],
      soughtBy(`mushaf ${n}`).words,
    )
  }))

/** Reads the surahs' names ahead: for whoever shows a search in which they may be named. */
export const readNames = () => Q && readAhead(surahKeys)

const NUMBER = /^\s*(\d{1,3})\s*$/
/** "2:255", "Al-Kahf, 1-10": of a stretch its first ayah. */
const PLACE = /^\s*(.*?)[\s:/،,.·-]+(\d{1,3})(?:\s*-\s*\d{1,3})?\s*$/
/** What a copied ayah has behind it: "[البقرة: 255]" (data-ar). */
const IN_BRACKETS = /[[(]([^[\]()]*\d)[\])]/

const known = new Map<string, string[]>()

/** What readers call a thing, in their languages. */
function wordsFor(thing: string) {
  const all = known.get(thing) ?? words(soughtBy(thing).words)
  known.set(thing, all)
  return all
}

const VALUES = [...Array.from({ length: 20 }, (_, i) => i + 1), 30, 40, 50, 60]
let values: Map<string, number> | undefined

/**
 * The number that is said: "5th", or in words whose values add up, "twenty-fifth", "الخامس والعشرون" (data-ar). Words
 * that only join, and those for the Quran, may stand beside it.
 */
function numberSaid(said: string[], last: number): number | undefined {
  values ??= new Map(VALUES.flatMap(n => wordsFor(`number ${n}`).map(word => [word, n])))
  const lasts = wordsFor('number last')
  const beside = ['little', 'mushaf'].flatMap(wordsFor)
  let sum = 0
  for (const word of said) {
    const ways = [word, word.replace(/^و/, ''), word.replace(/^و?ال/, '')]
    const value = ways.map(way => values!.get(way) ?? (lasts.includes(way) ? last : undefined)).find(Boolean)
    if (value) sum += value
    else if (/^\d+\p{L}{0,4}$/u.test(word)) sum += Number.parseInt(word, 10)
    else if (!ways.some(way => beside.includes(way))) return
  }
  return sum || undefined
}

/** The surah that is called by its place in words: "the last surah". By its digits each is known as by a name. */
export function surahCounted(typed: string): number | undefined {
  const [said, called] = [words(typed), wordsFor('part surah')]
  const place = said.filter(word => !called.includes(word))
  if (place.length === said.length || /(?<!\S)\d+(?!\S)/.test(fold(typed))) return
  const n = numberSaid(place, Q!.surahs.length)
  // At-Tin is written as the Urdu "three"
  return n && n <= Q!.surahs.length && Math.min(...ranks(surahKeys(), typed)) > BARE ? n : undefined
}

/** The surahs that a number or a name stands for, the nearest first; all of them when nothing is typed. */
export function surahsCalled(typed: string): { found: number[]; meant?: number } {
  const all = Q!.surahs.map(([n]) => n)
  if (!typed.trim()) return { found: all }
  const number = Number(NUMBER.exec(fold(typed))?.[1]) || surahCounted(typed)
  if (!number) {
    const { found, meant = found.length === 1 ? found[0] : undefined } = sought(all, surahKeys(), typed)
    return { found, meant }
  }
  return all.includes(number) ? { found: [number], meant: number } : { found: [] }
}

/** Whether this is the surah's very name, and not only like it. */
export const isName = (typed: string, surah: number) => ranks([surahKeys()[surah - 1]], typed)[0] <= BARE

/** The ayat that people call by a name (data-ar). */
const NAMED: [Ayah, string[]][] = [
  [
    [2, 255],
    [
      ...['آية الكرسي', 'الكرسي', 'آیت الکرسی', 'আয়াতুল কুরসি', 'ayetel kürsi', 'verset du trône'],
      ...['kursi', 'ayat al kursi', 'ayatul kursi', 'ayat kursi', 'verse of the throne', 'throne verse'],
    ],
  ],
  [
    [2, 285],
    [
      ...['آمن الرسول', 'خواتيم البقرة', 'خواتيم سورة البقرة', 'amana rasul', 'amenerrasulü'],
      ...['آخر آيتين من البقرة', 'آخر آيتين من سورة البقرة', 'last two verses of baqarah'],
      ...['last two verses of surah baqarah', 'last 2 verses of baqarah', 'last 2 verses of surah baqarah'],
    ],
  ],
  [[59, 22], ['hüvallahüllezi']],
  [
    [21, 87],
    ['آیت کریمہ', 'دعائے یونس', 'دعاء يونس', 'ayat karima', 'dua yunus', 'doa nabi yunus', 'দোয়া ইউনুস'],
  ],
]
const named = new Map(NAMED.flatMap(([ayah, names]) => names.map(name => [heard(bareName(name)), ayah])))

/** The ayah that is called by its place or its name: "2:255", "البقرة 255", "Ayat al-Kursi". */
export function ayahCalled(typed: string): Ayah | undefined {
  // "what surah is ayatul kursi in"
  const beside = ['little', 'kind surah'].flatMap(wordsFor)
  const core = words(typed).filter(word => !beside.includes(word))
  const meant = [typed, core.join(' ')].map(name => named.get(heard(bareName(name)))).find(Boolean)
  if (meant) return meant
  const place = fold(typed)
  const called = wordsFor('part ayah')
  const bare = (IN_BRACKETS.exec(place)?.[1] ?? place).replace(/[\p{L}\p{M}]+(?=\s*\d)/u, word =>
    called.includes(word) ? '' : word,
  )
  const [, name, number] = PLACE.exec(bare) ?? []
  // "hadith 5" is no slip for Al-Hadid, nor "surah 18" for Ash-Shura, which begins with its own letter
  const isShura = /^\P{L}*[şশ]/iu.test(typed)
  const kinds = ['kind hadith', ...(isShura ? [] : ['part surah'])].flatMap(wordsFor)
  if (!Q || !name || !(NUMBER.test(name) || bareName(name)) || kinds.includes(name)) return
  const { meant: surah } = surahsCalled(name)
  const ayah = Number(number)
  return surah && ayah >= 1 && ayah <= Q.surahs[surah - 1][2] ? [surah, ayah] : undefined
}

/**
 * The parts of the Mushaf that have a number: the last one, and the running number of the ayah with which one begins.
 */
const PARTS: Record<string, { title: string; last: number; first: (n: number) => number }> = {
  juz: { title: 'الجزء', last: 30, first: n => RUB[(n - 1) * 8] },
  hizb: { title: 'الحزب', last: 60, first: n => RUB[(n - 1) * 4] },
  page: { title: 'صفحة', last: 604, first: n => gIdx(...(Q!.pages[n - 1][0].slice(0, 2) as Ayah)) },
}

/**
 * The juz, hizb or page that is called by its number, or a juz by the surah with which it begins: "جزء عم" (data-ar).
 */
export function partCalled(
  typed: string,
): { title: string; line: string; n: number; first: number } | undefined {
  const said = words(typed)
  if (!Q || said.length < 2) return
  for (const [part, { title, last, first }] of Object.entries(PARTS)) {
    const called = wordsFor(`part ${part}`)
    const names = said.filter(word => !called.includes(word))
    if (!names.length || names.length === said.length) continue
    const number = numberSaid(names, last)
    const { meant } = number ? {} : surahsCalled(names.join(' '))
    const begun = meant && part === 'juz' ? gIdx(meant, 1) : 0
    const n = number || Array.from({ length: last }, (_, i) => i + 1).find(n => first(n) === begun)
    if (!n || n > last) continue
    const [surah, , page] = Q.search[first(n) - 1]
    const line = part === 'page' ? `سورة ${sName(surah)}` : `سورة ${sName(surah)} · صفحة ${page}`
    return { title: `${title} ${n}`, line, n, first: first(n) }
  }
}
