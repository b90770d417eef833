import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { toast } from '../runtime/sheet'
import { revList } from './review'
import { hz, kidsHzStop, teachFrom } from './teach'

vi.mock('../runtime/sheet', async () => {
  const { store } = await import('../runtime/store')
  return { toast: vi.fn(), keep: store.set }
})

/** Each play as "ayah@time". A recording lasts a second. */
let heard: string[] = []
let refusal: Error | undefined

class Sound {
  src = ''
  onended = () => {}
  end?: ReturnType<typeof setTimeout>
  pause = () => clearTimeout(this.end)
  async play() {
    this.pause()
    if (refusal) throw refusal
    heard.push(`${this.src.at(-5)}@${Date.now()}`)
    this.end = setTimeout(this.onended, 1000)
  }
}

beforeAll(async () => {
  await withQuran()
  vi.stubGlobal('Audio', Sound)
})
beforeEach(() => {
  kidsHzStop()
  vi.useFakeTimers().setSystemTime(0)
  vi.mocked(toast).mockClear()
  Object.assign(hz, { s: 108, rep: 1 })
  heard = []
  refusal = undefined
})

test.each<[what: string, rep: number, from: number, full: boolean, plays: string, finished: boolean]>([
  ['once each', 1, 0, false, '1@0 2@2200 3@4400', true],
  ['three times each', 3, 1, false, '2@0 2@1900 2@3800 3@6000 3@7900 3@9800', true],
  ['without end', 0, 2, false, '3@0 3@1900 3@3800 3@5700 3@7600 3@9500 3@11400', false],
  ['the whole surah, whatever the repeats', 0, 0, true, '1@0 2@1350 3@2700', true],
])('%s', async (_, rep, from, full, plays, finished) => {
  hz.rep = rep
  teachFrom(from, full)
  await vi.advanceTimersByTimeAsync(13_000)
  expect([heard.join(' '), 108 in revList(), hz.on]).toEqual([plays, finished, !finished])
})

test('a stop or another ayah during a gap drops the step that waits', async () => {
  teachFrom(0)
  await vi.advanceTimersByTimeAsync(1500)
  teachFrom(0)
  await vi.advanceTimersByTimeAsync(1500)
  kidsHzStop()
  await vi.advanceTimersByTimeAsync(9000)
  expect([heard.join(' '), hz.i]).toEqual(['1@0 1@1500', 1])
})

test.each([
  ['NotSupportedError', false],
  ['AbortError', true],
])('after a play that ends in %s, running is %s', async (name, on) => {
  refusal = new DOMException('', name)
  teachFrom(0)
  await vi.advanceTimersByTimeAsync(0)
  expect([hz.on, vi.mocked(toast).mock.calls.length]).toEqual([on, on ? 0 : 1])
})
