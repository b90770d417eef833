import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import type { Quran } from './model'
import type { Reflection, Run } from './reflections'

type Texts = { ar?: string; en?: string }
type Saying = { ar: string; src: Texts; m: Texts }
type Feeling = { k: string; label: Texts; word: Texts; ayat: Run[]; duas: Saying[]; hadith?: Saying }

const read = (name: string) => JSON.parse(readFileSync(`app/public/${name}.json`, 'utf8'))
const Q: Quran = read('quran')
const reflections: Reflection[] = read('tadabbur')
const feelings: Feeling[] = read('mood')
const sayings = feelings.flatMap(({ duas, hadith }) => (hadith ? [...duas, hadith] : duas))

test('every passage is among the ayat', () => {
  const runs = [...reflections.map(({ a }) => a), ...feelings.flatMap(({ ayat }) => ayat)]
  const exists = ([surah, first, last = first]: Run) =>
    first >= 1 && first <= last && last <= Q.surahs[surah - 1]?.[2]
  expect(runs.filter(run => !exists(run))).toEqual([])
})

test('no verse of the day and no feeling stands twice', () => {
  const keys = [...reflections.map(({ a }) => `${a[0]}:${a[1]}`), ...feelings.map(({ k }) => k)]
  expect(keys.filter((key, i) => keys.indexOf(key) !== i)).toEqual([])
})

test('every text is there in Arabic and in English', () => {
  const texts = [
    ...reflections.flatMap(({ r, q, s }) => [r, q, s]),
    ...feelings.flatMap(({ label, word }) => [label, word]),
    ...sayings.flatMap(({ ar, m, src }) => [{ ar, ...m }, src]),
  ]
  const both = (text?: Texts) => /^[^a-z]+$/i.test(text?.ar ?? '') && /^[^ء-ي]+$/.test(text?.en ?? '')
  expect(texts.filter(text => !both(text))).toEqual([])
})

test('every word of a dua or hadith has its vowels', () => {
  // Long vowels and the lam of the article go without a mark, and the Mushaf has its own spelling.
  const bare = /(?![اآويىل])[ء-ي](?![\u064B-\u0652])/
  expect(
    sayings.flatMap(({ ar }) => ar.replace(/﴿[^﴾]+﴾/g, '').split(' ')).filter(word => bare.test(word)),
  ).toEqual([])
})
