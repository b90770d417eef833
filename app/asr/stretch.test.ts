import { expect, test } from 'vitest'
import { SR } from './qasr'
import { type Hearing, newHearing, nextPass, qmPauses, qmThr, settle, transcript } from './stretch'
import { cut, newTape, writer } from './tape'

const level = (seconds: number, value: number) => new Float32Array(Math.round(seconds * SR)).fill(value)

/** A voice that dips between its syllables, too briefly for a pause. */
const voice = (seconds: number) => level(seconds, 0.3).map((loud, i) => (i % 3200 < 2400 ? loud : 0))
const quiet = (seconds: number) => level(seconds, 0)

function hearingOf(...sounds: Float32Array[]) {
  const hearing = newHearing(newTape(60))
  sounds.forEach(writer(hearing, SR))
  return hearing
}

/** One pass in which these words are heard, each at its time from the listening's start. */
function hear(hearing: Hearing, words: Record<string, number>) {
  const pass = nextPass(hearing)!
  settle(
    hearing,
    pass,
    Object.entries(words).map(([w, t]) => ({ w, t: t - pass.from / SR })),
  )
  return pass.kind
}

test('a faster microphone is averaged down, across its blocks', () => {
  const tape = newTape(2)
  const write = writer(tape, 48_000)
  write(Float32Array.of(1, 2, 3, 4))
  write(Float32Array.of(5, 6, 7))
  expect([...cut(tape, 0, tape.n)]).toEqual([2, 5])
  writer(tape, 44_100)(new Float32Array(44_101))
  expect(tape.n).toBe(2 + SR)
})

test('a full buffer keeps the open stretch and the last 20 s, and the times go on', () => {
  const hearing = hearingOf(quiet(35), voice(24))
  hearing.seg = 35 * SR
  const before = cut(hearing, hearing.seg, hearing.n)
  for (const sound of [voice(3), quiet(1)]) writer(hearing, SR)(sound)
  expect([hearing.first, hearing.n]).toEqual([35 * SR, 63 * SR])
  expect(Buffer.from(cut(hearing, 35 * SR, 59 * SR).buffer).equals(Buffer.from(before.buffer))).toBe(true)
  expect(hear(hearing, { late: 61 })).toBe('closed')
  expect([hearing.txt, hearing.segs[0][0]]).toEqual([['late'], 61])
})

test('quiet is above the room and below the voice, and 18 quiet frames are a pause', () => {
  const thr = (...sounds: Float32Array[]) => qmThr(hearingOf(...sounds), 2 * SR)
  expect(thr(level(2, 0.001))).toBe(0.004)
  expect(thr(level(1.5, 0.01), level(0.5, 0.3))).toBeCloseTo(0.025)
  expect(thr(quiet(0.5), level(1.5, 0.4))).toBeCloseTo(0.1)
  const pauses = (gap: number) =>
    qmPauses(hearingOf(level(1, 0.3), quiet(gap), level(1, 0.3)), 0, 2 * SR, 0.01)
  expect([pauses(0.34), pauses(0.36)]).toEqual([[], [1.18 * SR]])
})

test('a phrase is pending until its breath, and then accepted without the noise in it', () => {
  const hearing = hearingOf(voice(3))
  expect(hear(hearing, { one: 0.2, two: 1 })).toBe('short')
  expect([hearing.txt, transcript(hearing).text]).toEqual([[], 'one two'])
  writer(hearing, SR)(quiet(1))
  expect(hear(hearing, { one: 0.2, two: 1, three: 2.8, noise: 3.2 })).toBe('closed')
  expect(transcript(hearing)).toEqual({
    text: 'one two three',
    segs: [
      [0.2, 0.8],
      [1, expect.closeTo(1.8)],
      [2.8, expect.closeTo(1.2)],
    ],
  })
})

test('a breath too near the start only moves the start', () => {
  const hearing = hearingOf(level(0.2, 0.3), quiet(0.4), level(0.4, 0.3))
  expect([nextPass(hearing), hearing.seg]).toEqual([undefined, 0.4 * SR])
})

test('without a breath a word is accepted when two passes agree, and once only though the stretch is cut back', () => {
  const hearing = hearingOf(voice(6))
  expect(hear(hearing, { a: 1, b: 2, c: 3, d: 5.5 })).toBe('long')
  expect(hearing.txt).toEqual([])
  hear(hearing, { a: 1.3, b: 2, c: 3.4, d: 5.5 })
  expect(hearing.txt).toEqual(['a', 'b'])
  writer(hearing, SR)(voice(3))
  hear(hearing, { a: 1.3, b: 2, c: 3.4, d: 5.5 })
  expect(hearing.seg / SR).toBeCloseTo(1.55)
  hear(hearing, { b: 2.05, c: 3.4, d: 5.55, e: 8.5 })
  expect([hearing.txt, hearing.tail.map(({ w }) => w)]).toEqual([['a', 'b', 'c', 'd'], ['e']])
})

test('a word that is spelled as two gets two times', () => {
  const hearing = hearingOf(voice(3), quiet(1))
  hear(hearing, { 'ها أنتم': 0.5, هؤلاء: 1.5 })
  expect(transcript(hearing).segs.map(([t]) => t)).toEqual([0.5, 1, 1.5])
})
