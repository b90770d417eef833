import { expect, test } from 'vitest'
import { seed } from '../../tests/stand-in'
import { BY_CORRECTION } from '../runtime/days'
import { fastOf } from './nudges'

test.each([
  ['2026-05-26', '9 Dhul-Hijjah', 'غدًا يوم عرفة'],
  ['2025-06-05', '9 Dhul-Hijjah on a Thursday', 'غدًا يوم عرفة'],
  ['2026-05-28', '11 Dhul-Hijjah on a Thursday', undefined],
  ['2025-06-09', '13 Dhul-Hijjah on a Monday', undefined],
  ['2026-06-24', '9 Muharram', 'غدًا تاسوعاء'],
  ['2026-06-25', '10 Muharram on a Thursday', 'غدًا عاشوراء'],
  ['2026-04-01', '13 Shawwal', 'غدًا تبدأ الأيام البيض'],
  ['2026-03-02', '13 Ramadan on a Monday', undefined],
  ['2022-05-02', '1 Shawwal on a Monday', undefined],
  ['2025-03-31', '2 Shawwal on a Monday, the Eid of Bangladesh', undefined],
  ['2024-06-20', '14 Dhul-Hijjah on a Thursday, the 13th of Bangladesh', undefined],
  ['2026-02-02', '14 Shaban on a Monday', 'غدًا الاثنين'],
  ['2028-01-13', '16 Shaban on a Thursday', undefined],
  ['2026-02-16', 'two days before Ramadan, a Monday', undefined],
  ['2026-04-06', 'a Monday', 'غدًا الاثنين'],
  ['2026-04-09', 'a Thursday', 'غدًا الخميس'],
  ['2026-04-07', 'a Tuesday', undefined],
])('the fast of %s, %s', (day, _, title) => {
  expect(fastOf(new Date(`${day}T17:00`))?.[0]).toBe(title)
})

test.each([
  ['2027-05-15', 0, 'Arafah', 'غدًا يوم عرفة', false],
  ['2027-05-16', -1, 'his Arafah, Eid by the calendar', 'غدًا يوم عرفة', true],
  ['2027-05-20', 1, 'a Thursday after his Eid, in that of the calendar', 'غدًا الخميس', true],
  ['2026-04-06', 1, 'a Monday in either', 'غدًا الاثنين', false],
])('the fast of %s, corrected by %i: %s', (day, hijriAdj, _, title, said) => {
  seed({ hijriAdj })
  const [shown, line] = fastOf(new Date(`${day}T17:00`))!
  expect([shown, line.includes(BY_CORRECTION)]).toEqual([title, said])
})
