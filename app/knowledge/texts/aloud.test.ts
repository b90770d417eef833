import { expect, test } from 'vitest'
import { STEPS_EN } from '../../layers/en/tables/guides'
import { ALOUD } from './aloud'

const SHORT: Record<string, string> = {
  '\u064E': 'a',
  '\u064F': 'u',
  '\u0650': 'i',
  '\u064B': 'a',
  '\u064C': 'u',
  '\u064D': 'i',
}
const LONG: Record<string, string> = { a: 'â', i: 'î', u: 'û' }
const LENGTHENS: Record<string, string> = { ا: 'a', ى: 'a', ي: 'i', و: 'u' }

/** The vowels of one phrase as they are spoken, from its letters and marks. */
function spoken(phrase: string) {
  const written = phrase.trim().replace(/(?<=ل[\u0651\u064E]{2}|إِلَ)ه/g, 'اه')
  const vowels: string[] = []
  const letters = [...written.matchAll(/([ء-ي])([\u064B-\u0652]*)/g)]
  for (const [i, { 1: letter, 2: marks, index }] of letters.entries()) {
    const opens = index === 0 || written[index - 1] === ' '
    const article = letter === 'ا' && /^ال\u0652?(?![\u064B-\u0651])/.test(written.slice(index))
    const short = [...marks].map(mark => SHORT[mark]).find(Boolean)
    if (letter === 'آ') vowels.push('â')
    else if (short) vowels.push(short)
    else if (letter === 'ا' && (opens || article)) {
      // a joining alif sounds only at the start; before it a long vowel is cut short
      if (index === 0) vowels.push('a')
      else vowels.push(vowels.pop()!.normalize('NFD')[0])
    } else if (!marks && LENGTHENS[letter] === vowels.at(-1) && !/[\u064B-\u064D]/.test(letters[i - 1][2]))
      vowels.push(LONG[vowels.pop()!])
  }
  const pause = /[\u064B-\u0650][\u0651]?$/.test(written)
  return vowels.slice(0, pause ? -1 : undefined).join('')
}

const vowelsIn = {
  en: (text: string) => text,
  id: (text: string) => text.replace(/ai/g, 'ay'),
  tr: (text: string) => text.replace(/hû/g, 'hu').replace(/e/g, 'a').replace(/ü/g, 'u'),
  bn: (text: string) =>
    text
      .replace(/(?<=[আা])ই/g, '')
      .replace(/[আা]/g, 'a')
      .replace(/[ইি]/g, 'i')
      .replace(/[উু]/g, 'u'),
}

test.each(ALOUD)('every vowel of «%s» is in its place', (words, letters) => {
  const phrases = words.split('،').map(spoken)
  for (const [lang, text] of Object.entries(letters)) {
    const read = vowelsIn[lang as keyof typeof vowelsIn](text.toLowerCase().normalize('NFC'))
    const own = read.split(',').map(phrase => phrase.match(/[aiuâîû]/g)!.join(''))
    const plain = (vowels: string) => vowels.normalize('NFD').replace(/[^a-z]/g, '')
    expect([lang, ...own]).toEqual([lang, ...(lang === 'bn' ? phrases.map(plain) : phrases)])
  }
})

test('the English guide has one say the same words', () => {
  const said = STEPS_EN.flatMap(([, body]) =>
    [...body.matchAll(/<p class="tx">([^<]*)</g)].map(match => match[1]),
  )
  expect(said.filter(words => !ALOUD.some(([known]) => known === words))).toEqual([])
})
