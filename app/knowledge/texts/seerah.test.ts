import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { SEERAH_EN } from '../../layers/en/tables/seerah'
import type { Quran } from '../../quran/model'
import { SEERAH } from './seerah'

const json = (name: string) => JSON.parse(readFileSync(`app/public/${name}.json`, 'utf8'))
const arabic = SEERAH.flatMap(part => part.l)
const english = SEERAH_EN.flatMap(part => part.l)

test('both languages have the stations that the picture sheets count on', () => {
  for (const table of [SEERAH, SEERAH_EN]) expect(table.map(part => part.l.length)).toEqual([12, 11, 14, 9])
})

test('a station and its twin bear the same dates, the same ayat and as many sayings from the same collection', () => {
  const facts = ([when, , text]: string[]) => ({
    dates: when.replace('الأربعين', '40').match(/\d+/g),
    sayings: text.split('«').length - 1,
    ayat: text.match(/[﴾”] \(\D+ ([\d–]+)\)/)?.[1],
    bukhari: /\((رواه البخاري|Bukhari)\)/.test(text),
    muslim: /\((رواه مسلم|Muslim)\)/.test(text),
  })
  expect(english.map(facts)).toEqual(arabic.map(facts))
  expect(arabic.map(facts).filter(({ sayings, bukhari, muslim }) => sayings && !bukhari && !muslim)).toEqual(
    [],
  )
})

test('the Quran’s words stand in the ayat named after them, in the Mushaf and in the translation', () => {
  const Q: Quran = json('quran')
  const translation: Record<string, string> = json('tafsir-sahih')
  const ayat = Q.pages.flat()
  const within = (ayah: number, first: string, last = first) => ayah >= +first && ayah <= +last

  const quoted = arabic.flatMap(([, , text]) => [...text.matchAll(/﴿([^(]+)﴾ \((\D+) (\d+)(?:–(\d+))?\)/g)])
  expect(quoted).toHaveLength(arabic.filter(([, , text]) => text.includes('﴿')).length)
  for (const [, words, name, first, last] of quoted) {
    const named = ayat.filter(([s, a]) => Q.surahs[s - 1][1] === name && within(a, first, last))
    for (const piece of words.split('﴾ ﴿')) expect(named.map(ayah => ayah[4]).join(' ')).toContain(piece)
  }

  english.forEach(([, , text], row) => {
    if (!text.includes('“')) return
    const [, words, first, last] = text.match(/“(.+?)\??” \(\D+ (\d+)(?:–(\d+))?\)/)!
    const surah = Q.surahs.find(([, name]) => arabic[row][2].includes(`﴾ (${name} `))![0]
    const named = ayat.filter(([s, a]) => s === surah && within(a, first, last))
    expect(named.map(([s, a]) => translation[`${s}:${a}`]).join(' ')).toContain(words)
  })
})
