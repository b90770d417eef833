/** The language the page is shown in. It is read once and lasts for the page's life. */
import { store } from '../store'

/** Code: name in its own script (data-ar), locale, right to left. */
export const LANGS = {
  ar: ['العربية', 'ar-EG', true],
  en: ['English', 'en-US', false],
  fr: ['Français', 'fr-FR', false],
  id: ['Bahasa Indonesia', 'id-ID', false],
  tr: ['Türkçe', 'tr-TR', false],
  ur: ['اردو', 'ur-PK', true],
  bn: ['বাংলা', 'bn-BD', false],
} as const

export type Lang = keyof typeof LANGS

/** The languages that are laid over the English. */
export const FURTHER: Lang[] = ['fr', 'id', 'tr', 'ur', 'bn']

const stored = store.get<unknown>('lang', 'ar')

/** The code of the page's language. */
export const LANG: Lang = typeof stored === 'string' && Object.hasOwn(LANGS, stored) ? (stored as Lang) : 'ar'
/** Any language but Arabic: English is laid over the Arabic screens. */
export const EN = LANG !== 'ar'
/** A further language is laid over the English. */
export const L2 = EN && LANG !== 'en'
export const FR = LANG === 'fr'
/** French texts hold plain blanks; on the page no line begins with "?" or "»", and none ends with "«". */
export const glued = (text: string) =>
  FR ? text.replace(/« /g, '«\u00A0').replace(/ (?=[»%:;?!])/g, '\u00A0') : text
/** The page runs from right to left. */
export const RTL: boolean = LANGS[LANG][2]
/** The language's locale, with Western digits. */
export const LOC = `${LANGS[LANG][1]}-u-nu-latn`

/** The published translation of the Quran: its file key, and the label (data-ar) shown behind an ayah. */
const QTRS: Partial<Record<Lang, [string, string]>> = {
  fr: ['pelrand', 'Muhammad Hamidullah'],
  id: ['id', 'Kementerian Agama RI'],
  tr: ['tr', 'Diyanet İşleri Başkanlığı'],
  ur: ['ur', 'ابوالاعلیٰ مودودی'],
  bn: ['bn', 'মুহিউদ্দীন খান'],
}
/** The published translation of this language: its file key and its label. */
export const QTR = QTRS[LANG] ?? ['sahih', 'Sahih International']

/** Keeps a clock time readable inside Urdu's right-to-left text. */
export const LRI = (text: string) => (EN && RTL ? `\u2066${text}\u2069` : text)

/**
 * What the platform writes wrongly in a Hijri date (data-ar): in Bengali the word for "age" as the era, and four months
 * otherwise than the app; in Urdu a blank within the third and fourth month's name. In English and French the sign for
 * the letter ayn is one that the app's face draws as wide as a gap.
 */
const MISWRITTEN: Partial<Record<Lang, Record<string, string>>> = {
  en: { ʻ: '’' },
  fr: { '`': '’' },
  bn: { যুগ: 'হিজরি', মুহররম: 'মুহাররম', 'শা‘বান': 'শাবান', জ্বিলকদ: 'জিলকদ', জ্বিলহজ্জ: 'জিলহজ' },
  ur: { 'ر بیع': 'ربیع' },
}

/** A Hijri date from the platform, as the language writes it. */
export const hfix = (text: string) =>
  Object.entries(MISWRITTEN[LANG] ?? {}).reduce((all, [wrong, right]) => all.replaceAll(wrong, right), text)

/** French months, Gregorian and Hijri, as the tables and as the platform spell them (data-ar). */
const MONTHS =
  'janvier|janv|février|févr|mars|avril|avr|mai|juin|juillet|juil|août|septembre|sept|octobre|oct|novembre|nov|décembre|déc|mouharram|safar|rabia?|joumada|rajab|chaabane|ramadan|chawwal|dhul|dhou'
const FIRST = new RegExp(`(?<![\\d.,:])1 (?=(?:${MONTHS})(?!\\p{L}))`, 'giu')
/** French writes a month's first day as "1er mars". */
export const dated = (text: string) => (FR ? text.replace(FIRST, '1er ') : text)

/** The sentence of this language, else the English one. */
export const TT = (sentences: Partial<Record<Lang, string>>) => sentences[LANG] ?? sentences.en ?? ''

/** Direction and language of the page, before anything is painted. */
export function markPage() {
  const root = document.documentElement
  root.classList.toggle('en', EN && !RTL)
  for (const element of [root, document.querySelector<HTMLElement>('.app')]) {
    if (!element) continue
    element.lang = LANG
    element.dir = RTL ? 'rtl' : 'ltr'
  }
}

/** The page loads again in that language, unless the store had no room for it. */
export function setLang(code: string) {
  if (code !== LANG && Object.hasOwn(LANGS, code) && store.set('lang', code)) location.reload()
}
