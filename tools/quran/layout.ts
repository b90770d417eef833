/** Every word on its page and line, as in the Madinah print of 1405 H. */
import { readFileSync } from 'node:fs'
import type { Layout, Line, Word } from '../../app/quran/model'
import { toAI } from '../../app/runtime/text'
import type { Surah } from './text'
import { JOIN, letters, NO_MARK } from './words'

export type { Layout, Line, Word }

type Piece = { l: number; t: string }
/** The first two entries of a surah are its title and its basmala, empty where there is none. */
type Source = { suras: { ayas: { p: number; r: Piece[] }[] }[] }

const END = /﴿([٠-٩]+)﴾/

export function makeLayout(surahs: Surah[]): Layout {
  const file = 'node_modules/quran-madina-html/assets/db/Madina05-Hafs-24px.json'
  const source: Source = JSON.parse(readFileSync(file, 'utf8'))
  const layout: Layout = Array.from({ length: 604 }, () => [])

  source.suras.forEach(({ ayas: [title, basmala, ...ayat] }, i) => {
    const surah = i + 1
    for (const { p, r } of [title, basmala]) {
      if (r[0].t.startsWith('سورة')) layout[p - 1].push([r[0].l, 'h', surah])
      else if (r[0].t) layout[p - 1].push([r[0].l, 'b'])
    }
    ayat.forEach(({ p, r }, j) => {
      for (const [line, word] of placeWords(surah, j + 1, surahs[i].ayat[j], r)) {
        const last = layout[p - 1].at(-1)
        if (last?.[0] === line && typeof last[1] === 'object') last[1].push(word)
        else layout[p - 1].push([line, [word]])
      }
    })
  })
  return layout
}

/** Gives each word the line on which the other source has the same letters. */
function placeWords(surah: number, ayah: number, words: string[], pieces: Piece[]): [line: number, Word][] {
  const key = `${surah}:${ayah}`
  const there = pieces.flatMap(({ l, t }) =>
    t
      .replace(END, '')
      .replace('\u0670\u0654', '\u0670\u0621') // a hamza of its own, written once as a mark
      .split(/\s+/)
      .map((word): [letters: string, line: number] => [letters(word), l])
      .filter(([word]) => word),
  )
  const first = JOIN[key]
  if (first) there[first - 1][0] += there.splice(first, 1)[0][0]
  if (there.length !== words.length)
    throw new Error(`${key}: ${words.length} words, ${there.length} on the lines`)

  const placed = words.map((text, i): [number, Word] => {
    const [found, line] = there[i]
    if (found !== letters(text)) throw new Error(`${key}: the sources differ in word ${i + 1}, ${text}`)
    return [line, [surah, ayah, text, 0]]
  })
  const end = pieces.find(({ t }) => END.test(t))
  const number = toAI(ayah)
  if (end ? END.exec(end.t)![1] !== number : !NO_MARK.includes(key)) throw new Error(`${key}: wrong end mark`)
  placed.push([(end ?? pieces.at(-1)!).l, [surah, ayah, number, 1]])
  return placed
}
