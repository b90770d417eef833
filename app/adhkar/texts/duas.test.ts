import { readFileSync } from 'node:fs'
import { describe, expect, test, vi } from 'vitest'
import { unvowelled } from '../../../tests/vowelled'
import { DEAD_EN } from '../../layers/en/tables/duas'
import { loadLayers, loadTexts } from '../../layers/load'
import { AR_RE, enTx } from '../../runtime/translation/translate'
import { DEAD_DUAS, DEAD_GENERAL, SADAQA_IDEAS } from './departed'
import { DUAS } from './duas'
import { MYD_SUGG, OTH_DUAS, OTH_INTRO, OTH_OCC, SELF_DUAS } from './forothers'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))

const json = (path: string) => JSON.parse(readFileSync(`app/${path}`, 'utf8'))
const groups = Object.values(DUAS)
const duas = [
  ...groups.flatMap(({ l }) => l),
  ...DEAD_GENERAL,
  ...SELF_DUAS,
  ...OTH_OCC.flatMap(([, , l]) => l),
]
const written = duas.filter(dua => 'x' in dua)
const ayat = duas.filter(dua => 'qs' in dua)
const named = [...DEAD_DUAS, ...OTH_DUAS]
const texts = [...written.map(({ x }) => x), ...MYD_SUGG.map(({ t }) => t)]

test('every ayah exists, and every dua of the prophets says whose it is', () => {
  const { surahs } = json('public/quran.json')
  expect(ayat.filter(({ qs, qa }) => !(qa >= 1 && qa <= surahs[qs - 1][2]))).toEqual([])
  expect(DUAS.anbiya.l.filter(dua => !('who' in dua))).toEqual([])
})

test('the dua of the day has more than a week of short texts to choose from', () => {
  const pool = [...DUAS.jawami.l, ...DUAS.sunnah.l].filter(dua => 'x' in dua && dua.x.length <= 120)
  expect(new Set(pool).size).toBeGreaterThan(7)
})

test('no letter lacks its vowel', () => {
  expect(unvowelled([...texts, ...named.flatMap(({ m, f }) => [m, f]), OTH_INTRO.split('»')[0]])).toEqual([])
})

describe('a dua with a name', () => {
  test('has one slot, which is a word of its own after a vowel', () => {
    for (const text of named.flatMap(({ m, f }) => [m, f])) {
      expect(text.split('{n}')).toHaveLength(2)
      expect(text).toMatch(/[\u064E-\u0650]\u0651? \{n\}[ ،]/)
    }
  })

  test("is never given as a narration's own words", () => {
    expect(named.filter(({ r }) => !/^مقتبس بتصرّف|ليس بحديث$/.test(r))).toEqual([])
  })

  test('has an English twin with the same slot, which tells man from woman where the Arabic does', () => {
    expect(DEAD_EN.map(({ m, f }) => m === f)).toEqual(DEAD_DUAS.map(({ m, f }) => m === f))
    for (const { m, f } of DEAD_EN) {
      expect([m.split('{n}').length, f.split('{n}').length]).toEqual([2, 2])
      expect(m).not.toMatch(/\b(she|her|daughter)\b/i)
      expect(f).not.toMatch(/\b(he|him|his|son)\b/)
    }
  })
})

test('no name or source line stays Arabic in English', async () => {
  await loadLayers()
  await loadTexts()
  const all = [
    ...groups.map(({ n }) => n),
    ...OTH_OCC.map(([, name]) => name),
    ...ayat.flatMap(({ who }) => who ?? []),
    ...[...written, ...named].map(({ r }) => r),
    ...SADAQA_IDEAS,
    OTH_INTRO,
  ]
  expect(all.filter(text => AR_RE.test(enTx(text)))).toEqual([])
})
