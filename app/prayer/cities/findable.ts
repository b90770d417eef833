/** The cities and countries, as the app's search knows them. */
import { heard, tight } from '../../runtime/fold'
import { whenIdle } from '../../runtime/load'
import { bareName, type Key, NONE, readAhead } from '../../runtime/names'
import type { Findable } from '../../runtime/sections'
import { CITIES } from './cities'
import { calledLand, citiesSought, cityKeys, namesOf, places, shownCity, shownCountry } from './sought'

/** Each city and country by its whole name: what it is called here, and where it lies. */
const called = new Map<string, [title: string, text?: string]>()
const AT_ONCE = 60

function learn(names: string[], ...told: [title: string, text?: string]) {
  for (const name of names.flatMap(name => [tight(name), bareName(name)]))
    if (!called.has(name)) called.set(name, told)
}

/** Reads the names a few at a time: from then on the app's search knows them. */
export async function readCities() {
  await whenIdle(
    Array.from({ length: Math.ceil(CITIES.length / AT_ONCE) }, (_, i) => async () => {
      for (const place of CITIES.slice(i * AT_ONCE, (i + 1) * AT_ONCE)) {
        const country = shownCountry(place.c)
        learn(namesOf(place), shownCity(place), country)
        learn(calledLand(place.c), country)
      }
    }),
  )
  readAhead(cityKeys)
}

const toFind = (title: string, text?: string): Findable => ({
  group: 'اختر مدينتك',
  view: 'prayer',
  sheet: 'city',
  arg: title,
  title,
  text,
})

const named = (typed: string) => called.get(tight(typed)) ?? called.get(bareName(typed))

/**
 * The city or country of this name, which opens in the sheet where a city is chosen. One that is called so only without
 * an article, or without "surah", is no more meant than the surah is.
 */
export function cityToFind(typed: string): Findable[] {
  const known = named(typed)
  return known ? [{ ...toFind(...known), also: [called.has(tight(typed)) ? typed : bareName(typed)] }] : []
}

/**
 * The longest name of a city at either end of what was typed, and what is asked about it: "prayer times in | Dubai".
 * Countries are left out: Morocco is called as the prayer at sunset.
 */
export function cityAndRest(typed: string): { city: Findable; rest: string } | undefined {
  const all = typed.trim().split(/\s+/)
  for (let length = all.length - 1; length; length--)
    for (const from of [0, all.length - length]) {
      const known = named(all.slice(from, from + length).join(' '))
      if (known?.[1]) return { city: toFind(...known), rest: all.toSpliced(from, length).join(' ') }
    }
}

/** Cities that are spelt nearly so, and begin alike: hands slip later. */
export function citiesNear(typed: string): Findable[] {
  const { rank } = citiesSought(typed)
  const [first] = heard(bareName(typed))
  const begins = ({ names }: Key) => names.split(' ').some(name => heard(name)[0] === first)
  return places
    .filter((_, i) => rank[i] < NONE && begins(cityKeys()[i]))
    .slice(0, 3)
    .map(place => toFind(shownCity(place), shownCountry(place.c)))
}
