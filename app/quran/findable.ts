/** The surahs, as the app's search knows them. */
import type { Findable } from '../runtime/sections'
import { lettersOf } from '../runtime/translation/said'
import { SURA_EN } from '../runtime/translation/suras'
import { gAy } from './ayat'
import { ALSO, ayahCalled, partCalled, surahCounted } from './called'
import { nameShown, Q, qTried } from './model'

const GROUP = 'السور'

/** Each leads to its place in the index. */
export async function surahsToFind(): Promise<Findable[]> {
  const quran = Q ?? (await qTried)
  if (!quran) throw new Error('no Quran to search')
  return quran.surahs.map(([n, name]) => ({
    group: GROUP,
    view: 'mushaf',
    arg: nameShown(n),
    title: `سورة ${name}`,
    also: [name, SURA_EN[n - 1], String(n), ...(ALSO[n] ?? [])],
    recited: [lettersOf(n === 1 ? '1:2' : `${n}:1`)].filter(Boolean),
    thing: `mushaf ${n}`,
  }))
}

/** What was called by its place: an ayah, a juz, a hizb or a page. It opens in the reader. */
export function placeToFind(typed: string): Findable[] {
  if (!Q) return []
  const surah = surahCounted(typed)
  if (surah)
    return [
      {
        group: GROUP,
        view: 'mushaf',
        sheet: 'ayah',
        arg: `${surah}:1`,
        title: `سورة ${Q.surahs[surah - 1][1]}`,
      },
    ]
  const part = partCalled(typed)
  const ayah = part ? gAy(part.first) : ayahCalled(typed)
  if (!ayah) return []
  const title = part?.title ?? `سورة ${Q.surahs[ayah[0] - 1][1]} · الآية ${ayah[1]}`
  return [{ group: GROUP, view: 'mushaf', sheet: 'ayah', arg: ayah.join(':'), title }]
}
