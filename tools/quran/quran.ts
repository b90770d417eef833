/** The Quran as the app's screens read it: surahs, juz, the ayat of each page, plain text for the search. */
import type { Layout, Quran } from '../../app/quran/model'
import { plain } from './plain'
import type { Surah } from './text'

/** The page on which each juz begins. Two of them do so with the last ayah of a page. */
const JUZ = Array.from({ length: 30 }, (_, i): [number, number] => [i + 1, i * 20 + 2])
JUZ[0][1] = 1
JUZ[6][1] = 121
JUZ[10][1] = 201

export function makeQuran(surahs: Surah[], layout: Layout): Quran {
  const pages: Quran['pages'] = layout.map(lines => {
    const ayat: Quran['pages'][number] = []
    for (const [line, words] of lines) {
      if (typeof words === 'string') continue
      for (const [surah, ayah, text, end] of words) {
        const last = ayat.at(-1)
        if (last?.[0] === surah && last[1] === ayah) {
          last[4] += (end ? '\u00A0' : ' ') + text
          if (!end) last[3] = line
        } else ayat.push([surah, ayah, line, line, text])
      }
    }
    return ayat
  })
  const search = pages.flatMap((ayat, i) =>
    ayat.map(([surah, ayah]): Quran['search'][number] => [
      surah,
      ayah,
      i + 1,
      plain(surahs[surah - 1].ayat[ayah - 1]),
    ]),
  )
  const pageOf = (surah: number) => pages.findIndex(ayat => ayat.some(([s]) => s === surah)) + 1
  return {
    surahs: surahs.map(({ name, ayat }, i) => {
      const page = pageOf(i + 1)
      return [i + 1, name, ayat.length, page, JUZ.findLast(([, first]) => first <= page)![0]]
    }),
    juz: JUZ,
    pages,
    search,
  }
}
