import { afterAll, beforeEach, expect, test, vi } from 'vitest'
import { seed, withFiles, withQuran } from '../../tests/stand-in'
import type { Kind } from './match'
import { hzWords } from './passage'
import { mutData, mutOf, mutRun } from './similar'
import { hzWk, hzWkDue, hzWkList, hzWkNote } from './weak'

await withQuran()
/** Four ayat, which end with the words 3, 5, 9 and 14. */
const W = hzWords({ s: 112, a: 1, r: 'surah' }).map(word => ({ ...word, at: null }))

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Berlin')
  // the day on which the clocks go back
  vi.setSystemTime(new Date('2026-10-25T00:30'))
})
afterAll(() => vi.unstubAllEnvs())

function recite(sid: string, mistakes: Record<number, Kind> = {}, i = W.length) {
  const E = Object.entries(mistakes).map(([word, kind]) => ({
    i: +word,
    kind,
    heard: '',
    note: '',
    at: null,
  }))
  hzWkNote({ sid, W, i, E })
}
const spots = () =>
  hzWkList().map(({ a, e, c, iv, strong }) => `${a}: e${e} c${c} iv${iv}${strong ? ' strong' : ''}`)

test('only a real mistake makes a spot, and it is due tomorrow', () => {
  recite('s1', { 0: 'fixed', 4: 'faint', 6: 'letter', 10: 'skip', 11: 'near' })
  expect([spots(), hzWkDue()]).toEqual([['4: e2 c0 iv1'], []])
  vi.setSystemTime(new Date('2026-10-26T00:00'))
  expect(hzWkDue()).toMatchObject([{ s: 112, a: 4 }])
})

test('three clean recitations make it strong, the interval stops at 60 days, and a mistake starts it again', () => {
  recite('s0', { 1: 'wrong' })
  const steps = [1, 2, 3, 4, 5, 6, 7].flatMap(n => {
    recite(`s${n}`)
    return spots()
  })
  expect(steps.slice(1, 3)).toEqual(['1: e1 c2 iv4', '1: e1 c3 iv8 strong'])
  expect(steps.slice(5)).toEqual(['1: e1 c6 iv60 strong', '1: e1 c7 iv60 strong'])
  recite('s8', { 1: 'wrong' })
  expect(spots()).toEqual(['1: e2 c0 iv1'])
})

test('an ayah said with another word of the Quran is neither weak nor clean', () => {
  recite('s0', { 6: 'wrong' })
  recite('s1', { 6: 'other' })
  expect(spots()).toEqual(['3: e1 c0 iv1'])
  recite('s2', { 6: 'other', 7: 'skip', 8: 'other' })
  expect(spots()).toEqual(['3: e2 c0 iv1'])
})

test('a recitation that is saved as it grows counts everything once', () => {
  seed({ hzWk: { a: { '112:1': { e: 1, c: 0, iv: 1 }, '112:4': { e: 1, c: 0, iv: 1 } } } })
  recite('s1', {}, 5)
  recite('s1', { 6: 'skip' }, 8)
  recite('s1', { 6: 'skip', 8: 'wrong' }, 12)
  expect(spots()).toEqual(['1: e1 c1 iv2', '3: e2 c0 iv1', '4: e1 c0 iv1'])
})

test('the forty-first recitation drops the oldest tally, and no spot', () => {
  for (let n = 0; n <= 40; n++) recite(`s${n}`, n ? {} : { 1: 'wrong' })
  expect([Object.keys(hzWk().d).length, 's0' in hzWk().d, spots().length]).toEqual([40, false, 1])
})

test('the similar ayat are asked for again after a failure, and then kept', async () => {
  withFiles({ 'hzmutash.json': null })
  expect([await mutData(), mutOf(1, 1)]).toEqual([{}, []])
  const fetch = withFiles()
  await Promise.all([mutData(), mutData()])
  const [[surah, ayah, length, here]] = mutOf(1, 1)
  expect([surah, ayah, mutRun(1, 1, here, length)]).toEqual([27, 30, 'بسم الله الرحمن الرحيم'])
  expect(fetch).toHaveBeenCalledOnce()
})
