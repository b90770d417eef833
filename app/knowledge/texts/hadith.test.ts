import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { HADITH40_EN, HD_SH_EN } from '../../layers/en/tables/hadith'
import { HADITH_MORE, HADITH40, HD_SH } from './hadith'

type Both<T> = { ar: T; en: T }
type Hadith = {
  n: number
  h: Both<string>
  rawi: string
  ar: string
  src: string
  tr: { en: string }
  sh: Both<string>
  b: Both<string[]>
}

const forty: Hadith[] = JSON.parse(readFileSync('app/public/velmor.json', 'utf8'))
const selected = [...HADITH40, ...HADITH_MORE]
const english = [...HADITH40_EN, ...HADITH_MORE.map(row => row[2])]

const ARABIC = /[\u0621-\u064A]/

test('every selected hadith has its English and both explanations', () => {
  expect([HADITH40, HADITH40_EN].map(table => table.length)).toEqual([16, 16])
  expect([selected, HD_SH, HD_SH_EN].map(table => table.length)).toEqual([28, 28, 28])
  for (const text of [...selected.map(row => row[0]), ...english]) expect(text).toMatch(/^«[^«»]+»$/)
  for (const text of [...english, ...HD_SH_EN]) expect(text).not.toMatch(ARABIC)
})

test('their sources are formulas that the English layer can render', () => {
  for (const [, source] of selected)
    expect(source).toMatch(/^(متفق عليه|رواه (البخاري|مسلم|الترمذي|أبو داود))$/)
})

test.each([1, 10, 11, 12, 14])('no. %i is short enough for a wallpaper', n => {
  expect(selected[n - 1][0].split(' ').length).toBeLessThanOrEqual(8)
  expect(english[n - 1].length).toBeLessThanOrEqual(90)
})

test('the forty-two are numbered without gaps, and whole in both languages', () => {
  expect(forty.map(one => one.n)).toEqual(Array.from({ length: 42 }, (_, i) => i + 1))
  for (const { h, rawi, ar, src, tr, sh, b } of forty) {
    for (const text of [h.ar, rawi, src, sh.ar, ...b.ar]) expect(text).toMatch(ARABIC)
    for (const text of [h.en, tr.en, sh.en, ...b.en]) expect(text).toMatch(/^[^\u0621-\u064A]+$/)
    expect(ar).toMatch(/^[^«»]+(«[^«»]+»[^«»]*)+$/)
    expect([3, 4]).toContain(b.ar.length)
    expect(b.en).toHaveLength(b.ar.length)
  }
})

test('no word of a hadith is without its vowels', () => {
  const texts = [...selected.map(row => row[0]), ...forty.map(one => one.ar.replace(/﴿.*?﴾/g, ''))]
  const words = texts.join(' ').match(/[\u0621-\u0652]+/g)!
  expect(words.filter(word => !/[\u064B-\u0652]/.test(word))).toEqual([])
})

// The source line is Arabic in every language, so other readers learn of the doubt from the explanation.
test.each([30, 31, 41])('no. %i of the forty says that its grade is disputed', n => {
  expect(forty[n - 1].src).toContain('مختلف في ثبوته')
  expect(forty[n - 1].sh.en).toContain('weak')
})
