import { beforeAll, expect, test, vi } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'
import { store } from '../runtime/store'
import { choiceOf, HZ, hzBuild, hzData, hzWords } from './passage'
import { hzByDay, hzPrune, hzRecorded, hzSave, hzSess, hzSessDel, hzSessRef } from './saved'

const DAY = 86_400_000

beforeAll(() => withQuran())

/** A recitation of this choice that has come as far as word i. */
function recited(hz: object, i: number) {
  seed({ hz })
  hzBuild()
  HZ.i = i
  for (const word of HZ.W) word.at = null
  return HZ
}

test('the words are the same with and without the layout, so a saved mistake keeps its word', async () => {
  const texts = () => [2, 37].map(s => hzWords({ s, a: 1, r: 'surah' }).map(({ w }) => w))
  const without = texts()
  await hzData()
  expect(hzWords({ s: 2, a: 6, r: 'one' })[0]).toMatchObject({
    p: 3,
    li: 0,
    wi: 0,
    tj: expect.stringContaining('g'),
  })
  expect(texts()).toEqual(without)
})

test.each([
  [
    { s: 2, a: 999, r: 'page' },
    { s: 2, a: 1, r: 'page', l: null },
  ],
  [
    { s: 115, r: 'all' },
    { s: 1, a: 1, r: 'surah', l: null },
  ],
  [
    { s: 2, a: 3, r: 'weak', l: [[2, 3], [2, 1.5], null] },
    { s: 2, a: 3, r: 'weak', l: [[2, 3]] },
  ],
])('the stored choice %j reads as %j', (kept, read) => {
  expect(choiceOf(kept)).toEqual(read)
})

test('a recitation is one entry however often it is saved, and keeps the choice it was built from', () => {
  hzSave(recited({ s: 112, a: 1 }, 0))
  expect(hzSess()).toEqual([])
  recited(
    {
      s: 112,
      a: 4,
      r: 'plan',
      l: [
        [112, 4],
        [113, 1],
        [113, 2],
      ],
      plan: { id: 'p1', d: 0 },
    },
    3,
  )
  hzSave(HZ)
  const [first] = hzSess()
  expect([hzSessRef(first), store.get('hifzDone', false)]).toEqual(['سورة الإخلاص · الآية 4', false])
  seed({ hz: { s: 2, a: 1 } })
  HZ.i = 10
  hzSave(HZ)
  expect(hzSess()).toMatchObject([{ id: first.id, at: first.at, i: 10, n: 13, ls: 113, la: 2 }])
  expect(hzSess()[0].st).toEqual({
    s: 112,
    a: 4,
    r: 'plan',
    l: [
      [112, 4],
      [113, 1],
      [113, 2],
    ],
  })
  expect([hzSessRef(hzSess()[0]), store.get('hifzDone', false)]).toEqual([
    'من سورة الإخلاص إلى سورة الفلق',
    true,
  ])
})

test('who begins in the middle has recited the words from there on', () => {
  for (const word of recited({ s: 1, a: 1 }, 20).W.slice(0, 16)) word.at = undefined
  hzSave(HZ)
  expect([hzSess()[0].i, store.get('hifzDone', false)]).toEqual([4, false])
})

test('a word finds its recording though an earlier one was lost, and a late one does not undo a deletion', () => {
  recited({ s: 1, a: 1 }, 2).rec.push({ t0: 1, url: null }, { t0: 2, url: 'blob:second' })
  HZ.W[0].at = { r: 0, t: 1, d: 0 }
  HZ.W[1].at = { r: 1, t: 2.345678, d: 0.5 }
  hzSave(HZ)
  expect(hzSess()[0]).toMatchObject({
    recs: ['blob:second'],
    wt: [
      [1, 1, 0],
      [0, 2.35, 0.5],
    ],
  })
  hzSessDel([HZ.sid])
  hzRecorded(HZ)
  expect(hzSess()).toEqual([])
})

test('the newest twenty are kept, for as long as the user chose', () => {
  vi.useFakeTimers()
  for (let day = 0; day < 21; day++) {
    vi.advanceTimersByTime(2 * DAY)
    hzSave(recited({ s: 1, a: 1 }, day + 1))
  }
  const left = (hzKeep?: number) => {
    if (hzKeep !== undefined) seed({ hzKeep })
    hzPrune()
    return hzSess().length
  }
  expect(hzSess().at(-1)!.i).toBe(2)
  expect([left(0), left(-1), left(7)]).toEqual([20, 16, 4])
  // the year's sum has them all, and each grows with its recitation
  HZ.i += 5
  hzSave(HZ)
  const sums = Object.values(hzByDay())
  expect([sums.length, sums.at(-1)]).toEqual([21, [1, 26]])
  vi.useRealTimers()
})
