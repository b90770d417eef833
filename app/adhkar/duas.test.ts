import { expect, test } from 'vitest'
import { duaOfTheDay } from './duas'

const on = (day: number, hour: number) => duaOfTheDay(new Date(2026, 3, day, hour, 30))

test('the dua of the day is a short one, and changes at local midnight', () => {
  expect(on(7, 0)).toBe(on(7, 23))
  expect(on(8, 0)).not.toBe(on(7, 23))
  for (let day = 1; day < 40; day++) expect(on(day, 12).x.length).toBeLessThanOrEqual(120)
})
