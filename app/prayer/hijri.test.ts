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

test.each([
  ['en', '2026-05-01', 'Friday, May 1', 'Friday, Dhu’l-Qi’dah 14, 1447 AH'],
  ['fr', '2026-03-01', 'dimanche 1er mars', 'dimanche, 12 ramadan 1447 AH'],
  ['fr', '2026-02-18', 'mercredi 18 février', 'mercredi, 1er ramadan 1447 AH'],
  ['fr', '2026-08-14', 'vendredi 14 août', 'vendredi, 1er rabia al awal 1448 AH'],
  ['ur', '2026-08-14', 'جمعہ، 14 اگست', 'جمعہ، 1 ربیع الاول، 1448 ہجری'],
  ['bn', '2026-08-14', 'শুক্রবার 14 আগস্ট', 'শুক্রবার, 1 রবিউল আউয়াল, 1448 হিজরি'],
])('a date as the language writes it: %s, %s', async (lang, day, gregorian, islamic) => {
  vi.resetModules()
  seed({ lang })
  const [{ gfmt }, { hijri }] = await Promise.all([import('./hijri'), import('./clock')])
  const date = new Date(`${day}T12:00`)
  expect([gfmt(date), hijri(date)]).toEqual([gregorian, islamic])
})
