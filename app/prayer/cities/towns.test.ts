import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { tableFor } from '../tables'
import { CITIES } from './cities'
import { type Towns, townsOf } from './towns'

const [, lands]: Towns = JSON.parse(readFileSync('app/public/towns.json', 'utf8'))
const towns = lands.flatMap(townsOf).map(({ place }) => place)

test('every town has a country of the list, its method, and a clock that fits its longitude', () => {
  const january = new Date('2026-01-15T12:00Z')
  const ahead = new Map(
    lands.map(([, tz]) => [tz, +new Date(`${january.toLocaleString('sv', { timeZone: tz })}Z`) - +january]),
  )
  const odd = towns.filter(({ c, tz, lng, m }) => {
    const off = ahead.get(tz!)! / 3_600_000 - lng / 15
    return Math.abs(((off + 36) % 24) - 12) > 3 || !CITIES.some(city => city.c === c && city.m === m)
  })
  expect(towns.length).toBeGreaterThan(9000)
  expect(odd.map(({ n, tz }) => `${n} ${tz}`)).toEqual([])
})

test('a town goes by the table that holds where it lies', () => {
  const table = (name: string) => tableFor(towns.find(({ english }) => english === name)!)
  expect(table('Plymouth')).toBeUndefined()
  expect(table('Talkha')?.sun?.[0]).toBe(19.5)
  expect(table('Vehari')?.hanafi).toBe(true)
})
