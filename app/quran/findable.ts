/** The surahs, as the app's search knows them. */
import type { Findable } from '../runtime/sections'
import { SURA_EN } from '../runtime/translation/suras'
import { ALSO, ayahCalled } from './called'
import { nameShown, Q, qReady } from './model'

const GROUP = 'السور'

/** Each leads to its place in the index. */
export async function surahsToFind(): Promise<Findable[]> {
  const quran = await qReady
  if (!quran) throw new Error('no Quran to search')
  return quran.surahs.map(([n, name]) => ({
    group: GROUP,
    view: 'mushaf',
    arg: nameShown(n),
    title: `سورة ${name}`,
    also: [name, SURA_EN[n - 1], String(n), ...(ALSO[n] ?? [])],
    thing: `mushaf ${n}`,
  }))
}

/** The ayah whose place was typed, which the Quran's search finds by it. */
export function ayahToFind(typed: string): Findable[] {
  const [surah, ayah] = ayahCalled(typed) ?? []
  if (!surah) return []
  const title = `سورة ${Q!.surahs[surah - 1][1]} · الآية ${ayah}`
  return [{ group: GROUP, view: 'search', arg: `${surah}:${ayah}`, title }]
}
