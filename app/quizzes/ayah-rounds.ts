/** One round of each game that is made from the whole Quran. The right option stands first. */
import { Q, splitNum } from '../quran/model'
import { norm, shuffle } from '../runtime/text'
import { anyOf, fitting, threeOthers, wordsOf } from './drawing'

export type Worded = { surah: number; ayah: number; words: string[] }

let all: Worded[] | undefined

function ayatOf(least: number, most: number) {
  all ??= Q!.pages
    .flat()
    .map(([surah, ayah, , , text]) => ({ surah, ayah, words: wordsOf(splitNum(text)[0]) }))
  return all.filter(({ words }) => words.length >= least && words.length <= most)
}

function* chanceWords(pool: Worded[], right: Set<string>) {
  for (;;) {
    const word = anyOf(anyOf(pool).words)
    if (word.length > 2 && !right.has(norm(word))) yield word
  }
}

/** An ayah with a word to hide, never its first. */
export function completeRound(baqarahOnly: boolean) {
  const pool = ayatOf(5, 12).filter(({ surah }) => !baqarahOnly || surah === 2)
  const ayah = anyOf(pool)
  const hidden = 1 + Math.floor(Math.random() * (ayah.words.length - 1))
  const answer = ayah.words[hidden]
  const right = fitting(
    pool.map(({ words }) => words),
    ayah.words,
    hidden,
  )
  return { ...ayah, hidden, options: [answer, ...threeOthers(answer, chanceWords(pool, right))!] }
}

/** An ayah and four surahs. Some ayat stand word for word in several: no other that holds it is offered. */
export function whichRound([surah, ayah, , text] = anyOf(Q!.search.filter(row => isTelling(row[3])))) {
  const folded = norm(text)
  const holders = new Set(plainAyat().flatMap(([s, other]) => (other.includes(folded) ? s : [])))
  const others = shuffle(Q!.surahs.map(([n]) => n).filter(n => !holders.has(n)))
  return { surah, ayah, options: [surah, ...others.slice(0, 3)] }
}

const isTelling = (text: string) => text.length > 30 && text.length < 120

let plain: [surah: number, folded: string][] | undefined
const plainAyat = () => (plain ??= Q!.search.map(([surah, , , text]) => [surah, norm(text)]))

/** An ayah, and its words in another order. */
export function orderRound() {
  const ayah = anyOf(ayatOf(4, 7))
  let bank = ayah.words
  while (bank.join() === ayah.words.join()) bank = shuffle(ayah.words)
  return { ...ayah, bank }
}
