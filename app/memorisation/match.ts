/** Whether a heard word is a word of the Mushaf: surely, loosely, by its sound, in pieces, or said again. */

import { gIdx } from '../quran/ayat'
import { normIdx } from '../quran/match'
import { hzBare, hzHc, hzHu, hzKey, hzKeyU, hzKeyU0, hzPh, hzSim, remembered } from './letters'
import type { Moment } from './passage'

/** `x` is the key of `raw`, `at` when it was said. */
export type Heard = { raw: string; x: string; at?: Moment | null }

export type Keyed = {
  /** the Mushaf's text */
  w: string
  /** its keys with and without the small alef, and the same two without hamza */
  k: string
  k0: string
  h: string
  h0: string
  /** a second spelling */
  al?: string
  /** opening letters, spelled out */
  mq?: string
}

type InAyah = Keyed & { s: number; a: number }

/** The opening letters as they are said (data-ar). */
const HZ_MQ: Record<string, string | undefined> = {
  الم: 'الفلامميم',
  المص: 'الفلامميمصاد',
  الر: 'الفلامرا',
  المر: 'الفلامميمرا',
  كهيعص: 'كافهاياعينصاد',
  طه: 'طاها',
  طسم: 'طاسينميم',
  طس: 'طاسين',
  يس: 'ياسين',
  ص: 'صاد',
  حم: 'حاميم',
  عسق: 'عينسينقاف',
  ق: 'قاف',
  ن: 'نون',
}

/** Second spellings, by the key of the Mushaf's word (data-ar). */
const HZ_AL: Record<string, string | undefined> = {
  ايه: 'ايها',
  يايه: 'ياايها',
  واد: 'وادي',
  نباي: 'نبا',
  اين: 'اان',
  اءنا: 'اينا',
  اءنك: 'اينك',
  افاين: 'افان',
  ساوريكم: 'ساريكم',
  اتيهم: 'اتاهم',
  اتيكم: 'اتاكم',
  اتان: 'اتاني',
  اخرتن: 'اخرتني',
  الافهم: 'ايلافهم',
}

/** The keys of what is said before a surah: the isti'adha and the basmala, and "amin" after the first (data-ar). */
export const HZ_OPEN = new Set('اعوذ بالله من الشيطان الرجيم بسم الله الرحمن الرحمان الرحيم امين'.split(' '))

/** What is said between ayat and belongs to no passage: at an end, after a slip, in the prayer, to a pupil (data-ar). */
const HZ_ASIDE = [
  'اعوذ بالله من الشيطان',
  'من الشيطان الرجيم',
  'الشيطان الرجيم',
  'صدق الله العظيم',
  'الله اكبر',
  'لا اله الا الله',
  'والله اكبر',
  'ولله الحمد',
  'الحمد لله',
  'سبحان الله',
  'استغفر الله العظيم',
  'واتوب اليه',
  'سبحان ربي العظيم',
  'سبحان ربي الاعلي',
  'سمع الله لمن حمده',
  'ربنا ولك الحمد',
  'التحيات لله',
  'والصلوات والطيبات',
  'السلام عليك ايها النبي',
  'ورحمة الله وبركاته',
  'السلام علينا',
  'وعلي عباد الله الصالحين',
  'اشهد ان',
  'واشهد ان محمدا',
  'عبده ورسوله',
  'السلام عليكم',
  'وعليكم السلام',
  'ما شاء الله',
  'ان شاء الله',
  'لا حول ولا قوة الا بالله',
  'ولا قوة الا بالله',
  'صلي الله عليه وسلم',
  'اللهم صل علي محمد',
  'فتح الله عليك',
  'الله يفتح عليك',
  'ورحمة الله',
  'احسنت بارك الله فيك',
  'بارك الله فيك',
  'جزاك الله خيرا',
]

/** Keys of so many words and more, up to four, that are run together: an ear may hear them as fewer. */
type Runs = string[][]

/** These phrases as they begin. */
const runsOf = (phrases: string[][]): Runs =>
  [1, 2, 3, 4].map(least => {
    const starts = (words: string[]) => words.slice(0, 4).map((_, i) => words.slice(0, i + 1).join(''))
    return [...new Set(phrases.flatMap(words => starts(words).slice(least - 1)))]
  })

/** A text from any word on. */
const runsIn = (texts: string[]) =>
  runsOf(texts.flatMap(text => text.split(' ').map((_, i, words) => words.slice(i, i + 4))))

/** Whether heard words are one of these runs. */
function isOneOf(runs: Runs, heard: Heard[]) {
  const keys = runs[heard.length - 1]
  if (!keys?.length) return false
  const x = heard.map(h => h.x).join('')
  // their lengths mostly tell already that they are less alike
  const isNear = (key: string) => Math.min(x.length, key.length) >= 0.8 * Math.max(x.length, key.length)
  return keys.some(key => isNear(key) && hzSim(x, key) >= 0.8)
}

let asides: { phrases: Runs; fatihah: Runs } | undefined
const asidesKnown = () =>
  (asides ??= {
    phrases: runsOf(HZ_ASIDE.map(phrase => phrase.split(' '))),
    fatihah: runsIn(normIdx().slice(0, 7)),
  })

/** The names of the letters that are taken for one another (data-ar: the whole note is translated). */
const HZ_LN: Record<string, string | undefined> = {
  ذ: 'الذال',
  ز: 'الزاي',
  ظ: 'الظاء',
  ض: 'الضاد',
  ث: 'الثاء',
  س: 'السين',
  ص: 'الصاد',
  ط: 'الطاء',
  ت: 'التاء',
  ح: 'الحاء',
  ه: 'الهاء',
  ق: 'القاف',
  ك: 'الكاف',
  ع: 'العين',
  ء: 'الهمزة',
  ا: 'الألف',
}

/** The kinds of mistake, with their labels. */
export const HZ_KIND = {
  skip: 'تخطّيت كلمة',
  near: 'نطق قريب، راجع حروفها',
  wrong: 'الكلمة الصحيحة',
  fixed: 'قلتها خطأ ثم صحّحتها',
  faint: 'لم نسمعها جيدًا، تأكد أنك قلتها',
  letter: 'راجع نطق حرف فيها',
  other: 'راجع هذه الكلمة',
}
export type Kind = keyof typeof HZ_KIND

/** Whether a mistake counts; the others are only remarks. */
export const hzReal = ({ kind }: { kind: Kind }) => kind === 'skip' || kind === 'near' || kind === 'wrong'

/** Whether nothing speaks against praising a recitation as faultless. */
export const hzFlawless = (mistakes: { kind: Kind }[]) =>
  !mistakes.some(mistake => hzReal(mistake) || mistake.kind === 'other')

export const heard = (raw: string): Heard => ({ raw, x: hzKey(raw) })

/** A Mushaf word with its keys. Opening letters stand only at the head of an ayah. */
export function keyed(w: string, opensAyah = false): Keyed {
  const k = hzKeyU(w)
  const mq = opensAyah ? HZ_MQ[k] : undefined
  return { w, k, k0: hzKeyU0(w), h: hzHu(w, true), h0: hzHu(w, false), al: HZ_AL[k], mq }
}

/** The same letters but for alef and hamza, and enough of them to tell. */
export function sameBare(x: string, y: string) {
  const bare = hzBare(x)
  return bare.length >= 3 && bare === hzBare(y)
}

/** Two keys are loosely equal. */
export function hzOk(x: string, y: string) {
  if (x === y || sameBare(x, y) || hzSim(x, y) >= 0.8) return true
  const bare = hzBare(y)
  return bare.length > 2 && hzSim(hzBare(x), bare) >= 0.8
}

/** A key is loosely this word, also where the long vowel of a pronoun was heard as a letter (data-ar). */
const hzOkW = (x: string, w: Keyed) =>
  hzOk(x, w.k) ||
  (w.k0 !== w.k && hzOk(x, w.k0)) ||
  (/ه[وي]$/.test(x) && w.k.endsWith('ه') && hzOk(x.slice(0, -1), w.k))

/** A heard text is this word when neither has its hamzas. */
function hzOkH(raw: string, w: Keyed) {
  const key = hzHc(raw)
  return key.length >= 2 && (key === w.h || key === w.h0)
}

/** The loose match. */
export const hzM = (h: Heard, w: Keyed) => hzOkW(h.x, w) || hzOkH(h.raw, w) || (!!w.al && hzOk(h.x, w.al))

/** The sure match. */
export const hzSame = (h: Heard, w: Keyed) =>
  h.x === w.k || h.x === w.k0 || h.x === w.al || hzOkH(h.raw, w) || sameBare(h.x, w.k)

/** The sure match that also knows opening letters, spelled out or as written. */
export const surely = (h: Heard, w: Keyed) => (w.mq ? hzOk(h.x, w.mq) || hzOk(h.x, w.k) : hzSame(h, w))

/** The heard word sounds like this one. */
export function hzPhEq(h: Heard, w: Keyed) {
  const sound = hzPh(h.x)
  return sound.length >= 2 && [w.k, w.k0, w.al].some(key => key && hzPh(key) === sound)
}

/** The note on a letter that was said as another; empty where none can be named. */
export function hzLetter(h: Heard, w: Keyed) {
  if (h.x.length !== w.k.length) return ''
  const at = [...w.k].findIndex((letter, i) => letter !== h.x[i] && HZ_LN[letter] && HZ_LN[h.x[i]])
  return at < 0 ? '' : `راجع نطق ${HZ_LN[w.k[at]]}، سمعناها ${HZ_LN[h.x[at]]}`
}

/** Whether the isti'adha and the basmala may be said before word j. */
export function hzOpenAt(W: InAyah[], j: number): boolean {
  if (j === 0) return true
  const [before, word] = [W[j - 1], W[j]]
  return word?.a === 1 && (before.s !== word.s || (!!before.mq && hzOpenAt(W, j - 1)))
}

/**
 * Whether these heard words are of what is said between ayat, be it a surah's name or an ayah's number (data-ar).
 * Whoever prays says al-Fatihah before his passage, unless it is of the passage.
 */
export function isPious(W: InAyah[], heard: Heard[]) {
  const [{ x }, next] = heard
  if (x === 'سوره' && heard.length < (next?.x === 'ال' ? 4 : 3)) return true
  if (heard.length < 2) return false
  if (x === 'الايه' && heard.length < 4) return true
  const { phrases, fatihah } = asidesKnown()
  return isOneOf(phrases, heard) || (isOneOf(fatihah, heard) && !W.some(({ s }) => s === 1))
}

export const isSameAyah = (one: InAyah, other: InAyah) => one.a === other.a && one.s === other.s

/** Whether word j is the first of its ayah. */
const isHead = (W: InAyah[], j: number) => !j || !isSameAyah(W[j], W[j - 1])

/** How many ayat behind and before a gap are known. */
const AROUND = 3

const gaps = new WeakMap<InAyah, Runs>()

const ownText = ({ s, a }: InAyah) => normIdx()[gIdx(s, a) - 1].replaceAll(' ', '')

/** The runs of words in the ayat that the passage passes over before word j. */
function passedOver(W: InAyah[], j: number) {
  const word = W[j]
  if (!word || !isHead(W, j)) return []
  if (!gaps.has(word)) {
    const to = gIdx(word.s, word.a) - 1
    const from = j ? gIdx(W[j - 1].s, W[j - 1].a) : Math.max(0, to - AROUND)
    const behind = normIdx().slice(from, Math.min(to, from + AROUND))
    const before = normIdx().slice(Math.max(from, to - AROUND), to)
    // where it begins with the words of one of them, it is the ayah itself that is said
    const own = ownText(word)
    const isOwn = (key: string) => own.startsWith(key) || key.startsWith(own)
    const around = runsIn([behind.join(' '), before.join(' ')])
    gaps.set(
      word,
      around.map(keys => keys.filter(key => !isOwn(key))),
    )
  }
  return gaps.get(word)!
}

/**
 * Whether these heard words, said before word j, are of the ayat around a gap of the passage: whoever recites scattered
 * ayat leads into each from the one before it, and runs on into the one after it.
 */
export const isAround = (W: InAyah[], j: number, heard: Heard[]) =>
  isOneOf(passedOver(W, j), heard) && !ownText(W[j]).startsWith(heard.map(({ x }) => x).join(''))

/** Whether these heard words, said before word j, are no part of the passage, and nobody's mistake. */
export const isBeside = (W: InAyah[], j: number, heard: Heard[]) => isPious(W, heard) || isAround(W, j, heard)

const heads = new WeakMap<InAyah[], number[]>()

/** The first words of each ayah: whoever starts over from afar, or begins elsewhere, does so there, and one may be misheard. */
export function hzHeads(W: InAyah[]) {
  if (!heads.has(W))
    heads.set(
      W,
      [...W.keys()].filter(j => [j, j - 1, j - 2].some(k => W[k] && isHead(W, k))),
    )
  return heads.get(W)!
}

/** The first word of the ayah in which a reciter stands who is to say word j next. */
export function hzHead(W: InAyah[], j: number) {
  let head = Math.min(j, W.length) - 1
  while (head > 0 && !isHead(W, head)) head--
  return Math.max(0, head)
}

/** How far back a reciter may start over before word j: 80 words, and in any case to the head of his ayah. */
export const hzBackTo = (W: InAyah[], j: number) => Math.max(0, Math.min(hzHead(W, j), j - 80))

/** Whether the heard word repeats one that was said shortly before word j. */
export const hzBefore = (W: InAyah[], h: Heard, j: number) => W.slice(hzBackTo(W, j), j).some(w => hzM(h, w))

/** All words of the Quran in everyday spelling, one by one, and ayah after ayah. */
let everyWord: Set<string> | undefined
let everyAyah: string | undefined

/**
 * Whether a heard word is exactly some word of the Quran, be it there without the article: then the reciter, not the
 * ear, may have erred (data-ar).
 */
export function isQuranic({ x }: Heard) {
  everyWord ??= new Set(normIdx().flatMap(text => text.split(' ')))
  return everyWord.has(x) || (/^ال.{4}/.test(x) && everyWord.has(x.slice(2)))
}

/** Whether these words stand one after the other in some ayah. */
export const isPhrase = remembered((words: string) => {
  everyAyah ??= ` ${normIdx().join(' · ')} `
  return everyAyah.includes(` ${words} `)
})
