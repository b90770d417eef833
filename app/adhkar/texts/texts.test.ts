import { readFileSync } from 'node:fs'
import { describe, expect, test, vi } from 'vitest'
import { MEANINGS, PASSAGE_MEANINGS } from '../../layers/en/tables/meanings'
import { NAMES99_EN } from '../../layers/en/tables/names'
import { loadLayers, loadTexts } from '../../layers/load'
import { enMean } from '../../quran/meaning'
import { esc, nk } from '../../runtime/text'
import { setMeanings } from '../../runtime/translation/tables'
import { AR_RE, enTx } from '../../runtime/translation/translate'
import { ADHKAR } from '../adhkar'
import { N99, NAMES99 } from './names99'
import { RUQYAH_DUAS } from './ruqyah'
import { DZ_VIRT } from './virtues'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))
setMeanings(MEANINGS, PASSAGE_MEANINGS)

const json = (path: string) => JSON.parse(readFileSync(`app/${path}`, 'utf8'))
const groups = Object.values(ADHKAR)
const entries = groups.flatMap(group => group.l)
const texts = [...new Set([...entries, ...RUQYAH_DUAS].flatMap(entry => ('x' in entry ? entry.x : [])))]
const virtues = [...new Set(Object.values(DZ_VIRT).flatMap(group => Object.values(group)))] as string[]

test('entries keep the places and counts that stored records rely on', () => {
  const counts = Object.entries(ADHKAR).map(([id, { l }]) => `${id} ${l.map(entry => entry.c).join(' ')}`)
  expect(counts).toEqual([
    'sabah 1 3 3 3 1 1 1 4 1 3 7 1 1 3 3 1 1 1 3 1 100 100 100 10',
    'masa 1 3 3 3 1 1 1 4 1 3 7 1 1 3 3 1 1 1 3 100 100 100 10',
    'nawm 3 3 3 1 1 1 3 1 1 1 1 1 33 33 34 1 1 1',
    'wake 1 1 1',
    'salah 3 1 1 33 33 33 1 1 1 1 1 1',
    'karb 1 1 1 1 1 1 1 1',
    'istighfar 100 1 100',
    'salawat 10',
    'baqiyat 100 100 100 100 10',
    'daily 1 1 1 1 1 1 1 1 1 1 1 1 1 1 1',
    'travel 1 1 1',
    'adhan 1 1',
    'rain 1 1 1',
    'salat 1 3 1 3 1 1 1 1 1 3',
    'musiba 1 7 1 7 1 1',
  ])
  expect(entries.filter(entry => entry.palm)).toEqual([ADHKAR.baqiyat.l[3]])
})

test('a virtue that the morning and the evening share stands under the same dhikr in both', () => {
  const under = (id: 'sabah' | 'masa') =>
    Object.entries(DZ_VIRT[id]!).flatMap(([at, virtue]) => (at === '18' ? [] : [[virtue, ADHKAR[id].l[+at]]]))
  expect(under('masa')).toEqual(under('sabah'))
  expect(virtues).toHaveLength(20)
})

test('no letter of a dhikr or of a quoted virtue lacks its vowel', () => {
  // Alif, the long vowels and the article's lam before a doubled letter are bare by rule.
  const byRule = /[اآى]|(?<=\u064F)و|(?<=\u0650)ي|ل(?=.\u0651)/g
  const unmarked = /[\u0621-\u064A](?![\u064B-\u0652])/
  const quoted = virtues.flatMap(virtue => virtue.match(/«.*?»/g)!)
  const words = [...texts, ...quoted].flatMap(text => text.replace(/﴿.*﴾/, '').split(' '))
  expect(words.filter(word => unmarked.test(word.replace(byRule, '-')))).toEqual([])
})

describe('in English', () => {
  test.each([
    ['sabah', 'أصبح', 'morning'],
    ['masa', 'أمس', 'evening'],
  ] as const)('%s names its own time of day first', (id, arabic, english) => {
    for (const at of [4, 5, 7, 17]) {
      const { x } = ADHKAR[id].l[at] as { x: string }
      expect(nk(x).match(/أصبح|أمس/)?.[0]).toBe(arabic)
      expect(enMean({ x }).match(/morning|evening/)?.[0]).toBe(english)
    }
  })

  test('a passage opens with the published translation of its first ayah', () => {
    const published = json('public/tafsir-sahih.json')
    for (const entry of entries) {
      if ('x' in entry) continue
      const first = 'sura' in entry ? `${entry.sura}:1` : `${entry.qs}:${entry.qa}`
      expect(enMean(entry)).toContain(`>${esc(published[first])}`)
    }
  })

  // `npm run texts` passes over vowelled texts, and virtues are mostly that.
  test('no name, source line or virtue stays Arabic', async () => {
    await loadLayers()
    await loadTexts()
    const sources = [...entries, ...RUQYAH_DUAS].map(entry => entry.r)
    const all = [...groups.flatMap(({ n, s }) => [n, s]), ...sources, ...virtues]
    expect(all.filter(text => AR_RE.test(enTx(text)))).toEqual([])
  })

  test('the 99 Names match row for row, and quote the same ayat', () => {
    expect([new Set(NAMES99).size, N99.length, new Set(NAMES99_EN).size]).toEqual([99, 99, 99])
    const table: Record<string, string> = json('layers/en/texts.json')
    const english = N99.flat().map(text => table[text])
    expect(new Set(english).size).toBe(297)
    const arabicIn = (text: string) => text.match(/[\u0600-\u06FF﴿].*[\u0600-\u06FF﴾]/)?.[0]
    expect(english.map(arabicIn)).toEqual(N99.flat().map(text => text.match(/﴿.*﴾/)?.[0]))
  })
})
