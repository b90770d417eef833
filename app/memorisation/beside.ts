/** What may be said beside a passage, and is nobody's mistake: between its ayat, before a surah, and around a gap. */
import { gIdx } from '../quran/ayat'
import { normIdx } from '../quran/match'
import { hzSim } from './letters'
import { type Heard, type InAyah, isHead } from './match'

/** The keys of what is said before a surah: the isti'adha and the basmala, and "amin" after the first (data-ar). */
export const HZ_OPEN = new Set('اعوذ بالله من الشيطان الرجيم بسم الله الرحمن الرحمان الرحيم امين'.split(' '))

/**
 * What is said between ayat and belongs to no passage: at an end, after a slip, in the prayer, to a pupil (data-ar).
 */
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

let asides: { phrases: Runs; basmala: Runs } | undefined
const asidesKnown = () =>
  (asides ??= {
    phrases: runsOf(HZ_ASIDE.map(phrase => phrase.split(' '))),
    basmala: runsOf([normIdx()[0].split(' ')]),
  })

/**
 * Whether these heard words are of what is said between ayat (data-ar), be it a surah's name, or the basmala where
 * al-Fatihah is not of the passage.
 */
export function isPious(W: InAyah[], heard: Heard[]) {
  const [{ x }, next] = heard
  // Al 'Imran is the one name of two words
  const name = next?.x === 'ال' ? 2 : 1
  if (x === 'سوره' && heard.length <= 1 + name) return true
  if (heard.length < 2) return false
  const { phrases, basmala } = asidesKnown()
  return isOneOf(phrases, heard) || (isOneOf(basmala, heard) && !W.some(({ s }) => s === 1))
}

/** How many ayat behind and before a gap are known. */
const AROUND = 3

const gaps = new WeakMap<InAyah, Runs>()

/** The runs of words in the ayat that the passage passes over before word j. */
function passedOver(W: InAyah[], j: number) {
  const word = W[j]
  if (!word || !isHead(W, j)) return []
  if (!gaps.has(word)) {
    const to = gIdx(word.s, word.a) - 1
    const from = j ? gIdx(W[j - 1].s, W[j - 1].a) : Math.max(0, to - AROUND)
    const behind = normIdx().slice(from, Math.min(to, from + AROUND))
    const before = normIdx().slice(Math.max(from, to - AROUND), to)
    gaps.set(word, runsIn([behind.join(' '), before.join(' ')]))
  }
  return gaps.get(word)!
}

const ownText = ({ s, a }: InAyah) => normIdx()[gIdx(s, a) - 1].replaceAll(' ', '')

/**
 * Whether these heard words, said before word j, are of the ayat around a gap of the passage: whoever recites scattered
 * ayat leads into each from the one before it, and runs on into the one after it.
 */
export const isAround = (W: InAyah[], j: number, heard: Heard[]) =>
  isOneOf(passedOver(W, j), heard) && !ownText(W[j]).startsWith(heard.map(({ x }) => x).join(''))

/** Whether these heard words, said before word j, are no part of the passage, and nobody's mistake. */
export const isBeside = (W: InAyah[], j: number, heard: Heard[]) => isPious(W, heard) || isAround(W, j, heard)
