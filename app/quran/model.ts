/** The one copy of the Quran that every screen reads, and the font that draws it. */
import type { ViewKey } from '../runtime/keys'
import { refresh } from '../runtime/router'
import { toast } from '../runtime/sheet'
import { EN, RTL } from '../runtime/translation/lang'
import { nameSuras, SURA_EN } from '../runtime/translation/suras'
import { tl } from '../runtime/translation/translate'

export type Quran = {
  surahs: [surah: number, name: string, ayat: number, page: number, juz: number][]
  juz: [juz: number, page: number][]
  /** Entry p - 1 holds page p, each ayah whole. The text ends in a fixed blank and the ayah's number. */
  pages: PageAyah[][]
  /** Every ayah in everyday spelling. */
  search: [surah: number, ayah: number, page: number, text: string][]
}
export type PageAyah = [surah: number, ayah: number, firstLine: number, lastLine: number, text: string]

/** An ayah's end mark has the ayah's number as text, and 1. */
export type Word = [surah: number, ayah: number, text: string, end: 0 | 1]
/** Lines count from 1. "h" is a surah's title band, "b" the basmala before its first ayah. */
export type Line =
  [line: number, kind: 'h', surah: number] | [line: number, kind: 'b'] | [line: number, words: Word[]]
/** What `layout.json` holds. Entry p - 1 holds page p. */
export type Layout = Line[][]

/** Null until it is there. Nobody writes into it. */
export let Q: Quran | null = null

let settle: (quran: Quran) => void
/** Settles with the Quran. While it can't be had, it is asked for again and again. */
export const qReady = new Promise<Quran>(resolve => {
  settle = resolve
})

let tried: (quran: Quran | null) => void
/** Settles as soon as it was asked for once, with nothing where it couldn't be had. */
export const qTried = new Promise<Quran | null>(resolve => {
  tried = resolve
})

/** The text is encoded for the press's own font. Every other one draws these as other signs. */
const OTHER_FACES: Record<string, string> = {
  '\u0652': '\u06DF',
  '\u0656': '\u08F2',
  '\u0657': '\u08F0',
  '\u065C': '\u06EA',
  '\u065E': '\u08F1',
  // a line over the words that call for a sajdah, elsewhere the sign of a long vowel
  '\u06E4': '',
  '\u0650\u06E2': '\u0650\u06ED',
  // the small seen under the letter, "better read as sad"; above it, it would say the contrary
  '\u06DC\u064E': '\u06E3\u064E',
  // the dot of a vowel that the lips only hint at; the other one says that a hamza is softened
  '\u064E\u06EC': '\u064E\u06EB',
  '\u08F3': '\u06E5',
}
const OWN_SIGNS = new RegExp(Object.keys(OTHER_FACES).join('|'), 'g')

/** Quran text as any other font draws it rightly: for when ours is missing, and for text that leaves the app. */
export const forOtherFaces = (text: string) => text.replace(OWN_SIGNS, sign => OTHER_FACES[sign])

/** The small waw of 17:7 stands over a join. The press's font has it only on the line, so the next one sets it. */
const overJoin = (text: string) => text.replace('\u0640\u06E5', '\u0640\u08F3')

/** What the font really draws. It claims every other Arabic sign too, the comma among them, as a black disc. */
const unicodeRange =
  'U+20, U+A0, U+621-63A, U+640-657, U+65C, U+65E, U+660-669, U+670-671, U+6D6-6DE, U+6E0-6E2, U+6E4-6E9, U+6EC, U+FD3E-FD3F'

/** WebKit on Linux lays this face's vowels down on the letters, where nobody sees them. */
function raisesVowels() {
  const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
  pen.font = '40px "KFGQPC Hafs"'
  pen.fillText('هُو', 50, 40)
  return pen.getImageData(0, 0, 100, 20).data.some(Boolean)
}

async function bringFace() {
  const hafs = await new FontFace('KFGQPC Hafs', 'url(hafs.woff2)', { unicodeRange }).load()
  document.fonts.add(hafs)
  if (raisesVowels()) return true
  document.fonts.delete(hafs)
  return false
}

let face: Promise<boolean> | undefined
const loadFace = () => (face ??= bringFace().catch(() => false))

async function textOf(file: string) {
  const answer = await fetch(file)
  if (!answer.ok) throw new Error(`${file}: ${answer.status}`)
  return answer.text()
}

/** A data file with Quran text. It is held back until the font is there, so that no other signs are ever seen. */
export async function quranFile<T>(file: string): Promise<T> {
  const [text, hafs] = await Promise.all([textOf(file), loadFace()])
  return JSON.parse(overJoin(hafs ? text : forOtherFaces(text)))
}

const SECOND = 1000
const MISSING = 'تعذّر تحميل نص القرآن، ونعيد المحاولة'
let missing = false

export async function start(wait = 2 * SECOND) {
  try {
    const quran = await quranFile<Quran>('quran.json')
    nameSuras(quran.surahs.map(([, name]) => name))
    Q = quran
    settle(quran)
    tried(quran)
  } catch (error) {
    console.error('The Quran is missing:', error)
    if (!missing) toast(MISSING)
    missing = true
    tried(null)
    setTimeout(start, wait, Math.min(2 * wait, 60 * SECOND))
  }
}

const waiting = new Set<ViewKey>()

/** For a view's after-step: while the Quran is on its way, false, and the view is drawn again when it has come. */
export function whenQuran(view: ViewKey) {
  if (!Q && !waiting.has(view)) {
    if (missing) toast(MISSING)
    waiting.add(view)
    void qReady.then(() => refresh(view))
  }
  return !!Q
}

/** A surah's name as the reader sees it. */
export const sName = (surah: number) => (EN && !RTL ? SURA_EN[surah - 1] : (Q?.surahs[surah - 1]?.[1] ?? ''))
/**
 * The same where it stands alone, marked `data-ar`. Urdu keeps the Arabic, which may also be a word of the tables:
 * ash-Sharh is "explanation".
 */
export const nameShown = (surah: number) => (RTL ? sName(surah) : tl(sName(surah)))

/** The text, and the Arabic-Indic number at its end. */
export function splitNum(text: string): [text: string, number: string] {
  const found = /^(.*?)\s*([٠-٩]+)$/s.exec(text)
  return found ? [found[1].trim(), found[2]] : [text.trim(), '']
}

const kept = new Map<number, [ayah: number, text: string][]>()

/** The ayat of a surah without their numbers. */
export function surahAyat(surah: number) {
  let ayat = kept.get(surah)
  if (!ayat) {
    const [, , count, first] = Q!.surahs[surah - 1]
    ayat = []
    for (let page = first; ayat.length < count; page++)
      for (const [s, ayah, , , text] of Q!.pages[page - 1])
        if (s === surah) ayat.push([ayah, splitNum(text)[0]])
    kept.set(surah, ayat)
  }
  return ayat
}
