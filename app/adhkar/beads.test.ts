import { expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { setTz, tz } from './beads'

test('what another window has counted stays, and a full store counts on', () => {
  setTz({ count: 1 })
  seed({ tz: { i: 0, target: 33, count: 4, rounds: 10 } })
  setTz({ count: tz().count + 1 })
  expect(tz()).toEqual({ i: 0, target: 33, count: 5, rounds: 10 })

  const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('full')
  })
  for (const count of [6, 7]) {
    setTz({ count: tz().count + 1 })
    expect(tz().count).toBe(count)
  }
  full.mockRestore()
  setTz({ count: 8 })
  seed({ tz: { rounds: 11 } })
  expect(tz().rounds).toBe(11)
})
