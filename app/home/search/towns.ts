/** What the app's search finds where a town is named, alone or with what is asked about it. */
import type { ViewKey } from '../../runtime/keys'
import { type Entry, type Part, partOf, seek } from './seek'
import type { Towns } from './sources'
import { telling } from './stems'

/** What differs from town to town. */
const LOCAL: ViewKey[] = ['prayer', 'qibla', 'mosques', 'ramadan']

export function seekWithTowns(parts: Part[], towns: Towns | undefined, typed: string): Map<string, Entry[]> {
  const called = towns?.cityToFind(typed) ?? []
  // "surat Fajr" asks for no times in Surat
  const asksSurah = telling(typed).pages.includes('mushaf')
  const { city, rest = '' } = (!called.length && !asksSurah && towns?.cityAndRest(typed)) || {}
  if (city) {
    const about = seek(parts, rest)
    const [first, ...others] = about
    if (first && LOCAL.includes(first[1][0].view))
      return new Map([first, [city.group, partOf([city]).entries], ...others])
  }
  const found = seek([...parts, partOf(called)], typed)
  const near = found.size ? [] : (towns?.citiesNear(typed) ?? [])
  return near.length ? new Map([[near[0].group, partOf(near).entries]]) : found
}
