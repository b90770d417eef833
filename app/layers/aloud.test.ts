import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { ADHKAR } from '../adhkar/adhkar'
import { TZ } from '../adhkar/beads'
import { N99 } from '../adhkar/texts/names99'
import { SUNNAH } from '../adhkar/texts/sunnah'
import { KH } from '../journey/texts/khushu'
import { HAJJ_STEPS, SALAH_STEPS, SPECIAL_STEPS, STEPS } from '../knowledge/texts/guides'
import { NM_STEPS } from '../knowledge/texts/life'
import { RAMADAN_DUAS } from '../knowledge/texts/seasons'
import { SALAWAT } from '../prayer/sayings'
import type { Quran } from '../quran/model'
import { nk } from '../runtime/text'
import { ALOUD } from './aloud'
import { STEPS_EN } from './en/tables/guides'

/** Letters that one of the languages writes alike sound alike here. */
const SOUND = {
  ...{ ب: 'b', ت: 't', ط: 't', ة: 't', ث: 's', س: 's', ص: 's', ج: 'z', ذ: 'z', ز: 'z', ظ: 'z', ش: 'x' },
  ...{ ح: 'h', خ: 'h', ه: 'h', د: 'd', ض: 'd', ر: 'r', غ: 'g', ف: 'f', ق: 'k', ك: 'k', ل: 'l', م: 'm' },
  ...{ ن: 'n', و: 'u', ي: 'i', ع: "'", ء: "'", أ: "'", إ: "'", ؤ: "'", ئ: "'" },
} as Record<string, string | undefined>
const VOWELS: Record<string, string> = {
  '\u064B': 'an',
  '\u064C': 'un',
  '\u064D': 'in',
  '\u064E': 'a',
  '\u064F': 'u',
  '\u0650': 'i',
}
const LONG: Record<string, string> = { a: 'â', i: 'î', u: 'û' }
const LENGTHENS: Record<string, string> = { ا: 'a', ى: 'a', ي: 'i', و: 'u' }

/** A joining alif behind "and", "by" and the like. */
const PREFIXED = /(^| )(?:[وفبكل][\u064E\u0650]){1,2}$/
const JOINING = /^ا(?:(?:[ء-ي]\u0652|ن)[ء-ي]|ل(?![\u064B-\u0652])|ل\u0651\u064E[ذي])/

/** Before l nobody writes an n, before m, b and r not everybody, and nobody ayn and hamza twice. */
const merged = (sounds: string) =>
  sounds
    .replace(/n(?=([lr]))/g, '$1')
    .replace(/n(?=[mb])/g, 'm')
    .replace(/'+/g, "'")

/** The Mushaf's signs as everyday spelling has them. */
const everyday = (text: string) =>
  text
    .replace(/^\u06DE\s*/, '')
    .replace('إِۦ', 'إِي')
    .replace('أ\u0653', 'آ')
    // the small meem takes the place of an ending's n
    .replace(/([\u064E-\u0650])\u06E2/g, (_, vowel) => String.fromCharCode(vowel.charCodeAt(0) - 3))
    .replace(/و\u0670/g, 'ا')
    .replace(/[\u06E0\u06E2\u06E5\u06E6\u0653]|\u06DF|(?<=ى)\u0670/g, '')
    // a letter without a sign is said as the next
    .replace('دت', 'ت')
    // the waw of "those" is silent
    .replace('أُوْلَ', 'أُلَ')
    // a word's first letter is doubled only by the ending before it, which is written
    .replace(/(?<= \p{L})\u0651/gu, '')
    // "O" is a word of its own
    .replace(/(?<!\p{L}\p{M}*)يَ\u0670(?=أ)/u, 'يَا ')
    .replace(/ـ([\u064B-\u0650]?)\u0654/g, 'ء$1')
    .replace(/\u064E?[آ\u0670]/g, '\u064Eا')
    .replace(/[\u06D6-\u06DB]/g, '،')
    .replace(
      /[ٱٖۡٞٗ]/g,
      sign => ({ ٱ: 'ا', '\u06E1': '\u0652', '\u065E': '\u064C', '\u0657': '\u064B' })[sign] ?? '\u064D',
    )

/** One phrase as it is spoken, from its letters and marks, with a pause at its end. */
function spoken(phrase: string, lang: string) {
  const written = phrase
    .replace(/\s*\(\d+\)/, '')
    .trim()
    .replace('ﷺ', 'صَلَّى اللَّهُ عَلَيْهِ وَسَلَّمَ')
    // the name keeps its opening when it is called
    .replace('يَا اللَّهُ', 'يَا أَللَّهُ')
    // "I" is short, unless one pauses on it
    .replace(/أَنَا(?= )/g, 'أَنَ')
    .replace(/([\u064B-\u0650])\u0651/g, '\u0651$1')
    .replace(/(?<=ل\u0650?ل\u0651\u064E|إِلَ|ال\u0633\u0651\u064Eم\u064E)(?=ه|وَات)/g, 'ا')
    .replace(/(?<=ر\u0651\u064Eحْمَ)(?=ن)|(?<=(?<!\p{L}\p{M}*)هَ)(?=ذ)|(?<=ذَ)(?=لِكَ)/gu, 'ا')
    .replace(/ة\u064B$/, 'ة\u0652')
    .replace(/\u064Bا?$/, '\u064Eا')
    // in Bengali "I" and "you" keep the vowel of their ending
    .replace(lang === 'bn' ? /(?<!\u0652ت)[\u064C-\u0650]$|\u0650$/ : /[\u064C-\u0650]$/, '\u0652')
    .replace(/ة\u0652$/, 'ه')
    .replace(/(?<=\u064F)و\u0652$/, 'و')
    // ayn and hamza have no letter at a word's beginning, nor behind "and" and "the"; "promise" begins with its waw
    .replace(/(?<=(?:^| )(?:و\u064E(?!ع[\u064E\u0652]د(?!\u0651)))?|ال\u0652)[عءأإؤئ]/g, 'ـ')
  let said = ''
  for (const { 1: letter, 2: marks, index } of written.matchAll(/([ء-ي])([\u064B-\u0652]*)/g)) {
    const [before, rest] = [written.slice(0, index), written.slice(index)]
    // a joining alif sounds only at the start; before it a long vowel is cut short
    if (
      letter === 'ا' &&
      !marks &&
      (/(^| )$/.test(before) || (PREFIXED.test(before) && JOINING.test(rest)))
    ) {
      if (index === 0) said = rest[1] === 'ل' ? 'a' : 'i'
      else said = said.replace(/[âîû]$/, long => long.normalize('NFD')[0]).replace(/(?<![aiu])$/, 'i')
    } else if (!marks && LENGTHENS[letter] && (LENGTHENS[letter] === said.at(-1) || 'اى'.includes(letter)))
      said = said.replace(/[aiu]$/, short => LONG[short])
    else if (letter === 'آ') said += 'â'
    else if (letter !== 'ل' || marks)
      said +=
        (SOUND[letter] ?? '').repeat(marks.includes('\u0651') && said ? 2 : 1) +
        ([...marks].map(mark => VOWELS[mark]).find(Boolean) ?? '')
  }
  return merged(said)
}

const pairs = (text: string) => Object.fromEntries(text.split(' ').map(pair => pair.split(':')))
/** How each language's letters sound. The longer ones are looked for first. */
const LETTERS: Record<string, Record<string, string>> = {
  en: pairs('sh:x th:s dh:z kh:h gh:g j:z q:k w:u y:i'),
  fr: pairs('ou:u oû:û ch:x th:s dh:z kh:h gh:g j:z q:k w:u y:i'),
  id: pairs('sy:x sh:s th:t ts:s dh:d dz:z zh:z kh:h gh:g j:z q:k w:u y:i'),
  tr: pairs('ş:x ğ:g c:z v:u y:i e:a ü:u ı:i'),
  bn: pairs(
    'ইয়্যা:iiia ইয়:i ওয়:u ব:b ত:t স:s জ:z শ:x হ:h খ:h দ:d র:r গ:g ফ:f ক:k ল:l ম:m ন:n ও:u য়:i য:i আ:a া:a ই:i ি:i উ:u ু:u',
  ),
}

/**
 * French doubles each s between vowels, and Turkish writes no ayn or hamza there. Bengali has no long vowels, and no word
 * that ends in a doubled ya.
 */
function shown(lang: string, sounds: string) {
  if (lang === 'fr') return sounds.replace(/ss/g, 's')
  if (lang === 'tr') return sounds.replace(/(?<=[aiuâîû])'(?=[aiuâîû])/g, '')
  if (lang === 'bn')
    return sounds
      .normalize('NFD')
      .replace(/\u0302/g, '')
      .replace(/(?<=a)ii$/, 'i')
  return sounds
}

function read(lang: string, phrase: string) {
  const letters = new RegExp(Object.keys(LETTERS[lang]).join('|'), 'g')
  const plain = phrase.toLowerCase().normalize('NFC').trim()
  // Turkish writes "his" long, and parts the article by an apostrophe
  const text =
    lang === 'tr'
      ? plain
          .replace(/(?<=h)(?<!muhh|vech| h)[ûî](?!\p{L})/gu, long => long.normalize('NFD')[0])
          .replace(/'(?=\p{L}{1,2}-)/gu, '')
      : plain
  const sounds = text
    .replace(/[ওই]ঁ /g, 'ন ')
    .replace(/’/g, "'")
    .replace(/(?<!\p{L}\p{M}*)'/gu, '')
    .replace(letters, found => LETTERS[lang][found])
  return shown(lang, merged(sounds.replace(/[^a-zâîûx']/g, '')))
}

const Q: Quran = JSON.parse(readFileSync('app/public/quran.json', 'utf8'))
const ayat = Q.pages
  .flat()
  .map(([surah, ayah, , , text]) => [`${surah}:${ayah}`, everyday(text.replace(/\s*[\u0660-\u0669]+$/, ''))])

const steps = [...STEPS, ...STEPS_EN, ...HAJJ_STEPS, ...SALAH_STEPS, ...SPECIAL_STEPS, ...NM_STEPS]
const recited = steps.flatMap(([, body]) =>
  [...body.matchAll(/<p class="tx">([^<]*)</g)].map(match => match[1]),
)
const texts = (list: object[]) => list.flatMap(entry => ('x' in entry ? [entry.x as string] : []))
/** What nobody should be left to guess: the prayer's words, what follows it, morning and evening, the tasbih, the fast. */
const needed = [
  ...texts(KH),
  ...recited,
  ...TZ,
  SALAWAT,
  ...texts([ADHKAR.salat, ADHKAR.salah, ADHKAR.sabah, ADHKAR.masa].flatMap(({ l }) => l)),
  ...texts(RAMADAN_DUAS),
]
const others = [
  ...texts([...Object.values(ADHKAR).flatMap(({ l }) => l), ...Object.values(SUNNAH)]),
  ...N99.flatMap(([, call]) => [...call.matchAll(/«([^»]*)»/g)].map(match => match[1])),
]
const sources = Object.fromEntries([...[...others, ...needed].map(text => [nk(text), text]), ...ayat])

test.each(Object.entries(ALOUD))('«%s» has every letter and vowel in its place', (words, letters) => {
  const phrases: string[] = sources[words].split(/[،.]/)
  for (const [lang, text] of Object.entries(letters)) {
    const own = text.split(',').map(phrase => read(lang, phrase))
    expect([lang, ...own]).toEqual([lang, ...phrases.map(phrase => shown(lang, spoken(phrase, lang)))])
  }
})

test('in Bengali an n sounds as the next letter makes it', () => {
  const parted = Object.values(ALOUD).flatMap(
    ({ bn }) => bn.normalize('NFC').match(/\S+ন (?:[মবল]|[ওই]য়)\S*|\S*নব\S*/g) ?? [],
  )
  expect(parted).toEqual([])
})

test('whoever reads no Arabic can say the prayer, the adhkar of each day, the tasbih and the duas of the fast', () => {
  expect(needed.filter(text => !ALOUD[nk(text)])).toEqual([])
})

test('whoever reads no Arabic can learn al-Fatiha, and the surahs from ad-Duha on', () => {
  const learned = Q.pages.flat().filter(([surah]) => surah === 1 || surah >= 93)
  expect(learned.filter(([surah, ayah]) => !ALOUD[`${surah}:${ayah}`])).toEqual([])
})
