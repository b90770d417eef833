/** Whether a heard word is a word of the Mushaf: surely, loosely, by its sound, in pieces, or said again. */

import { normIdx } from '../quran/match'
import { hzBare, hzHc, hzHu, hzKey, hzKeyU, hzKeyU0, hzPh, hzSim, remembered } from './letters'

/** A moment of the user's voice: the recording's index, seconds into it, and a length that is 0 when unknown. */
export type Moment = { r: number; t: number; d: number }

/** `x` is the key of `raw`, `at` when it was said. `first` is true where the recogniser had just begun to listen. */
export type Heard = { raw: string; x: string; at?: Moment | null; first?: boolean }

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

export type InAyah = Keyed & { s: number; a: number }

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
function sameBare(x: string, y: string) {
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
const hzSame = (h: Heard, w: Keyed) =>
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

export const isSameAyah = (one: InAyah, other: InAyah) => one.a === other.a && one.s === other.s

/** Whether word j is the first of its ayah. */
export const isHead = (W: InAyah[], j: number) => !j || !isSameAyah(W[j], W[j - 1])

const heads = new WeakMap<InAyah[], number[]>()

/**
 * The first words of each ayah: whoever starts over from afar, or begins elsewhere, does so there, and one may be
 * misheard.
 */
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
