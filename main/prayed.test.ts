/** What the app has marked, heard by the main process alone. */
import { expect, test, vi } from 'vitest'
import { addDay, dayKey } from '../app/runtime/days'

vi.mock('electron', () => ({ app: { getPath: () => '/nowhere' } }))
vi.mock('./thread', () => ({ closeThread() {} }))
vi.mock('./window', () => ({ win: undefined }))

const { hearMarks } = await import('./prayed')
const { changed, S } = await import('./state')

test('a restored backup of three years holds nobody up: beside the clock only its last week is told', () => {
  vi.useFakeTimers({ now: Date.parse('2027-03-14T12:00Z') })
  let told = 0
  changed.push(() => told++)
  const days = Array.from({ length: 1000 }, (_, n) => dayKey(addDay(new Date(), -n)))
  hearMarks({ last: 1, entries: days.map(day => [`app4:prayed:${day}`, '{"fajr":true,"asr":false}']) })
  expect(S.log[days[6]]).toEqual({ fajr: 'done' })
  expect(told).toBeLessThan(10)
  vi.useRealTimers()
})
