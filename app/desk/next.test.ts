import { expect, test, vi } from 'vitest'
import { gregorian, hijri, ramadan, weekday } from './calendar'
import { clockText } from './next'

test.each([
  ['Asia/Riyadh', '10:30 م', 'الجمعة، 6 مارس', 'جمعة', '17 رمضان 1447 هـ'],
  ['Asia/Jakarta', '2:30 ص', 'السبت، 7 مارس', 'سبت', '18 رمضان 1447 هـ'],
  ['America/New_York', '2:30 م', 'الجمعة، 6 مارس', 'جمعة', '17 رمضان 1447 هـ'],
])('a page left open follows the computer to %s', (zone, ...texts) => {
  vi.stubEnv('TZ', zone)
  const moment = new Date('2026-03-06T19:30Z')
  expect([clockText(+moment), gregorian(moment), weekday(moment), hijri(moment)]).toEqual(texts)
})

test.each([
  ['2027-02-07', 'رمضان بعد <b>يوم واحد</b> بإذن الله'],
  ['2027-02-05', 'رمضان بعد <b>3 أيام</b> بإذن الله'],
  ['2027-01-20', 'رمضان بعد <b>19 يومًا</b> بإذن الله'],
  ['2027-03-08', 'رمضان مبارك · <b>اليوم 29</b>'],
])('how far Ramadan is on %s', (day, line) => expect(ramadan(new Date(`${day}T12:00`))).toBe(line))
