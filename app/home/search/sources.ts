/** What the app's search finds beside the sections. Nothing of it is fetched before the search is on the screen. */
import { withMeanings, withTowns } from '../../layers/load'
import { surahsToFind } from '../../quran/findable'
import type { Findable } from '../../runtime/sections'

/** The sources, in the order in which their results are shown where none was named. */
export const SOURCES: (() => Promise<Findable[]>)[] = [
  // "sad" is a feeling first, and then a surah
  async () => (await import('../../adhkar/findable')).feelingsToFind(),
  () => withMeanings(Promise.resolve()).then(surahsToFind),
  async () => (await withMeanings(import('../../adhkar/findable'))).adhkarToFind(),
  async () => (await import('../../knowledge/findable')).storiesToFind(),
  async () => (await import('../../knowledge/findable')).hadithToFind(),
  async () => (await import('../../knowledge/findable')).lessonsToFind(),
  async () => (await import('../../adhkar/findable')).namesToFind(),
]

export type Towns = Pick<
  typeof import('../../prayer/cities/findable'),
  'cityToFind' | 'cityAndRest' | 'citiesNear'
>

/** The cities of the world are more than all the rest, so their names are read apart. */
export async function towns(): Promise<Towns> {
  const cities = await withTowns(import('../../prayer/cities/findable'))
  await cities.readCities()
  return cities
}
