import { beforeAll, expect, test } from 'vitest'
import { type City, kmBetween, type Point } from '../../app/prayer/cities/geo'
import { bringTowns, cityKeys, places } from '../../app/prayer/cities/sought'
import { tight } from '../../app/runtime/fold'
import { withFiles } from '../../tests/stand-in'
import { fromSource } from './towns'

const called = new Map<string, City[]>()
/** The places that go by this name, and lie where a neighbour's times are the same. */
const near = (name: string, at: Point) =>
  (called.get(tight(name)) ?? []).filter(place => kmBetween(place, at) < 20)

beforeAll(async () => {
  withFiles()
  await bringTowns()
  for (const [i, { names }] of cityKeys().entries())
    for (const name of new Set(names.trim().split(' ')))
      called.set(name, [...(called.get(name) ?? []), places[i]])
})

test('every town of the source is found by its name', () => {
  const lost = fromSource().filter(town => !town.chief.every(name => near(name, town).length))
  expect(lost.map(({ name, country }) => `${name} ${country}`)).toEqual([])
})

test('no name leads to two places of a country so near each other that they are one', () => {
  const twice = places.flatMap(place =>
    [place.english!, place.n].filter(
      name => name && near(name, place).some(other => other !== place && other.c === place.c),
    ),
  )
  expect(twice).toEqual([])
})

test('a border town keeps the clock of its own country', () => {
  expect(near('Quvasoy', { lat: 40.3, lng: 71.98 }).map(({ tz }) => tz)).toEqual(['Asia/Tashkent'])
})
