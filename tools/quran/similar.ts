/** For each ayah, the others with which it shares a run of words. */
import type { Twin, Twins } from '../../app/memorisation/similar'
import type { Quran } from '../../app/quran/model'

const SHORTEST = 4
const MOST = 6

type Place = [ayah: number, word: number]

/** From the text in everyday spelling. Among runs of one length the ayah that stands nearer comes first. */
export function makeSimilar(search: Quran['search']): Twins {
  const ayat = search.map(([, , , text]) => text.split(/\s+/))
  const openings = ayat.map(words =>
    words.slice(SHORTEST - 1).map((_, at) => words.slice(at, at + SHORTEST).join(' ')),
  )
  const places = new Map<string, Place[]>()
  for (const [ayah, runs] of openings.entries())
    for (const [word, run] of runs.entries()) places.set(run, [...(places.get(run) ?? []), [ayah, word]])

  function runLength([ayah, here]: Place, [other, there]: Place) {
    let length = SHORTEST
    while (ayat[ayah][here + length] && ayat[ayah][here + length] === ayat[other][there + length]) length++
    return length
  }

  function twinsOf(ayah: number) {
    const best = new Map<number, Twin>()
    for (const [here, run] of openings[ayah].entries())
      for (const [other, there] of places.get(run)!) {
        if (other === ayah) continue
        const length = runLength([ayah, here], [other, there])
        if (length > (best.get(other)?.[2] ?? 0))
          best.set(other, [search[other][0], search[other][1], length, here, there])
      }
    return [...best]
      .sort(([x, one], [y, two]) => two[2] - one[2] || Math.abs(x - ayah) - Math.abs(y - ayah) || x - y)
      .slice(0, MOST)
      .map(([, twin]) => twin)
  }

  const all = search.map(([surah, ayah], i) => [`${surah}:${ayah}`, twinsOf(i)] as const)
  return Object.fromEntries(all.filter(([, twins]) => twins.length))
}
