import { beforeAll, expect, test } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'
import { ayahText, quoted } from '../quran/ayat'
import { norm } from '../runtime/text'
import { hqBuild } from './quiz'

beforeAll(() => withQuran())

const known = (surah: number, fa: number, ta: number) => ({ id: 'p', t: 'r', fs: surah, ts: surah, fa, ta })
const asked = (times: number) =>
  Array.from({ length: times }, hqBuild).flatMap(quiz => quiz!.filter(question => question.t !== 'r'))

test.each([
  [
    'plans that overlap and leave gaps',
    [known(2, 1, 10), known(2, 1, 5), known(2, 14, 16), known(2, 11, 12)],
  ],
  ['an ayah that returns again and again', [known(55, 13, 45)]],
  ['endings that differ in their marks alone', [known(26, 100, 160)]],
])('of %s, every question has one right answer, and it is the true one', (_, plans) => {
  seed({ plans })
  const questions = asked(60)
  expect(new Set(questions.map(({ t }) => t))).toEqual(new Set(['c', 'n']))
  for (const { t, y, stem, ans, opts } of questions) {
    if (t === 'n') expect(ayahText(y[0], y[1] + 1)).toContain(ans)
    else expect(ayahText(...y).endsWith(`${stem} ${ans}`)).toBe(true)
    expect([opts.includes(ans), new Set(opts.map(norm)).size]).toEqual([true, 3])
  }
})

test.each([
  ['the shortest surah of four ayat', known(112, 1, 4)],
  ['an ayah that returns again and again', known(55, 1, 78)],
  ['ten ayat', known(67, 1, 10)],
])('of %s, no question comes twice, and none has a second right answer', (_, plan) => {
  seed({ plans: [plan] })
  const [s] = [plan.fs]
  const texts = Array.from({ length: plan.ta }, (_, i) => norm(quoted(s, i + 1)))
  for (const quiz of Array.from({ length: 60 }, hqBuild)) {
    const questions = quiz!.filter(question => question.t !== 'r')
    expect(new Set(questions.map(({ t, stem }) => t + norm(stem))).size).toBe(questions.length)
    for (const { t, stem, opts } of questions) {
      const isRight = (option: string) =>
        t === 'c'
          ? texts.includes(norm(`${stem} ${option}`))
          : texts.some((text, i) => text === norm(stem) && texts[i + 1] === norm(option))
      expect(opts.filter(isRight)).toHaveLength(1)
    }
  }
})

test('an ayah of 4 words loses one, of 7 two, of 9 three, and a shorter one none', () => {
  seed({ hifzRev: { 1: { lvl: 0, next: '2026-01-01' }, 110: { lvl: 0, next: '2026-01-01' } } })
  const cuts = asked(80).flatMap(({ t, stem, ans }) =>
    t === 'c' ? `${stem.split(' ').length}+${ans.split(' ').length}` : [],
  )
  expect(new Set(cuts)).toEqual(new Set(['3+1', '4+1', '5+2', '6+3']))
})

test('it asks of the newest sixty ayat, and of a memorisation only what is done', () => {
  seed({ plans: [{ ...known(2, 1, 0), t: 'h', u: 'a', v: 20, pos0: 100 }] })
  expect(asked(30).filter(({ y: [, ayah] }) => ayah <= 40 || ayah > 100)).toEqual([])
})

test('it asks of what was done last, though a review was planned later', () => {
  const done = { 0: '2026-03-02', 1: '2026-03-03', 2: '2026-03-04' }
  seed({ plans: [{ ...known(2, 1, 0), t: 'h', u: 'a', v: 20, done }, known(67, 1, 0), known(76, 1, 0)] })
  expect(new Set(asked(30).map(({ y: [surah] }) => surah))).toEqual(new Set([2]))
})

test('three ayat are too few, also when two plans hold them', () => {
  seed({ plans: [known(108, 1, 0), known(108, 1, 0)] })
  expect(hqBuild()).toBeNull()
})
