import { expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { dayKey } from '../runtime/days'
import { findHijri } from './hijri'

test.each([
  ['the day itself', 9, 1, '2026-02-18', 0, '2026-02-18'],
  ['the day after it, a year on', 9, 1, '2026-02-19', 0, '2027-02-08'],
  ['past the end of the Hijri year', 1, 10, '2026-06-01', 0, '2026-06-25'],
  ['a calendar set a day ahead', 9, 1, '2026-01-01', 1, '2026-02-17'],
  ['a calendar set a day behind', 9, 1, '2026-01-01', -1, '2026-02-19'],
])('a Hijri date is found: %s', (_, month, day, from, hijriAdj, found) => {
  seed({ hijriAdj })
  const date = findHijri(month, day, new Date(`${from}T23:30`))!
  expect([dayKey(date), date.getHours()]).toEqual([found, 23])
})

test('a date that no month has is not found', () => expect(findHijri(9, 31)).toBeUndefined())

test.each(['fr', 'id', 'tr', 'ur', 'bn'])(
  'a month with its year has the name that it has alone, in %s',
  async lang => {
    vi.resetModules()
    seed({ lang })
    const { loadLayers, loadTexts } = await import('../layers/load')
    await Promise.all([loadLayers(), loadTexts()])
    const [{ tl }, { HMONTHS }] = await Promise.all([
      import('../runtime/translation/translate'),
      import('./hijri'),
    ])
    expect(HMONTHS.filter(month => !tl(`${month} 1447 هـ`).startsWith(tl(month)))).toEqual([])
  },
)
