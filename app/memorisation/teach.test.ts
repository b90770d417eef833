import { beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { Element } from '../../tests/element'
import { withQuran } from '../../tests/stand-in'
import { toast } from '../runtime/sheet'
import { revList } from './review'
import { kidsHzStop, lesson, teach, teachFrom } from './teach'

vi.mock('../runtime/sheet', async () => {
  const { store } = await import('../runtime/store')
  return { toast: vi.fn(), keep: store.set }
})

/** Each play as "ayah@time". A recording lasts a second. */
let heard: string[] = []
let refusal: string | undefined

class Sound extends Element {
  over?: ReturnType<typeof setTimeout>
  play() {
    const playing = super.play()
    if (refusal) void this.fail(refusal)
    else heard.push(`${this.src.at(-5)}@${Date.now()}`)
    clearTimeout(this.over)
    if (!refusal) this.over = setTimeout(() => this.paused || this.end(1), 1000)
    return playing
  }
}

beforeAll(async () => {
  await withQuran()
  vi.stubGlobal('navigator', {})
  vi.stubGlobal('fetch', () => Promise.reject(new Error('offline')))
  vi.stubGlobal('Audio', Sound)
})
beforeEach(() => {
  kidsHzStop()
  vi.useFakeTimers().setSystemTime(0)
  vi.mocked(toast).mockClear()
  teach(108)
  lesson.rep = 1
  heard = []
  refusal = undefined
})

test.each<
  [what: string, rep: number, from: number, full: boolean, plays: string, finished: boolean, learnt: boolean]
>([
  ['once each', 1, 0, false, '1@0 2@2200 3@4400', true, true],
  ['three times each, but for the first', 3, 1, false, '2@0 2@1900 2@3800 3@6000 3@7900 3@9800', true, false],
  ['without end', 0, 2, false, '3@0 3@1900 3@3800 3@5700 3@7600 3@9500 3@11400', false, false],
  ['the whole surah, whatever the repeats', 0, 0, true, '1@0 2@1350 3@2700', true, true],
])('%s', async (_, rep, from, full, plays, finished, learnt) => {
  lesson.rep = rep
  teachFrom(from, full)
  await vi.advanceTimersByTimeAsync(13_000)
  expect([heard.join(' '), 108 in revList(), lesson.on]).toEqual([plays, learnt, !finished])
  expect(toast).toHaveBeenCalledTimes(Number(learnt))
})

test('a surah heard with a stop on the way is finished, one with a leap is not', async () => {
  for (const [next, learnt] of [
    [2, false],
    [1, true],
  ] as const) {
    teachFrom(0)
    await vi.advanceTimersByTimeAsync(1500)
    kidsHzStop()
    teachFrom(next)
    await vi.advanceTimersByTimeAsync(9000)
    expect(108 in revList()).toBe(learnt)
  }
})

test('a stop or another ayah during a gap drops the step that waits', async () => {
  teachFrom(0)
  await vi.advanceTimersByTimeAsync(1500)
  teachFrom(0)
  await vi.advanceTimersByTimeAsync(1500)
  kidsHzStop()
  await vi.advanceTimersByTimeAsync(9000)
  expect([heard.join(' '), lesson.i]).toEqual(['1@0 1@1500', 1])
})

test.each([
  ['NotSupportedError', 1, true, 0],
  ['NotSupportedError', 9, false, 1],
  ['NotAllowedError', 1, false, 1],
])('after a play that ends in %s, %i s later running is %s', async (name, seconds, on, notes) => {
  refusal = name
  teachFrom(0)
  await vi.advanceTimersByTimeAsync(seconds * 1000)
  expect([lesson.on, vi.mocked(toast).mock.calls.length]).toEqual([on, notes])
})

test('paused and played from outside the page, the teacher goes on at the same ayah and repeat', async () => {
  const { npNext, npPause, npPlay } = await import('../listening/mediakeys')
  lesson.rep = 2
  teachFrom(1)
  await vi.advanceTimersByTimeAsync(2000)
  npPause()
  await vi.advanceTimersByTimeAsync(3000)
  npPlay()
  await vi.advanceTimersByTimeAsync(2500)
  expect(heard.join(' ')).toBe('2@0 2@1900 2@5000 3@7200')
  npPause()
  npNext()
  expect([lesson.on, lesson.i]).toEqual([false, 2])
})
