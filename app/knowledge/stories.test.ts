import { expect, test, vi } from 'vitest'
import { withFiles, withQuran } from '../../tests/stand-in'
import { ayahText } from '../quran/ayat'
import * as meaning from '../quran/meaning'
import { styBuild } from './scenes'
import { PR_NAME, PRX, prxLoad, styChBg, styS, withQ } from './stories'
import { applyEnglishContent, applyEnglishGuides, selectedHadith } from './swap'
import { STEPS } from './texts/guides'
import { HADITH_MORE, HD_SH } from './texts/hadith'
import { LIFE } from './texts/life'
import { PR_LES, PROPHETS } from './texts/prophets'
import { SEERAH } from './texts/seerah'

vi.hoisted(() => localStorage.setItem('app4:lang', '"tr"'))

const text = (markup: string) => markup.replace(/<[^>]*>/g, '|').replace(/\|+/g, '|')

test('outside Arabic every long table reads English, however often it is asked for', async () => {
  for (const _ of [1, 2]) await Promise.all([applyEnglishContent(), applyEnglishGuides(), selectedHadith()])
  const hadith = await selectedHadith()
  const read = [
    SEERAH,
    PROPHETS,
    PR_LES,
    LIFE,
    HD_SH,
    STEPS.map(([title]) => title),
    hadith.map(([words]) => words),
  ]
  expect(JSON.stringify(read)).not.toMatch(/[\u0621-\u064A]/)
  expect([PROPHETS[0][1], PROPHETS[24][1]]).toEqual([7, 47])
  expect([hadith.length, hadith[16]]).toEqual([28, [HADITH_MORE[0][2], HADITH_MORE[0][1]]])
})

test('a file that is no list has failed for good; a language without its own file reads the English', async () => {
  const fetch = withFiles({ 'prophets-tr.json': {}, 'prophets-en.json': null })
  expect([await prxLoad(), await prxLoad(), fetch.mock.calls.length]).toEqual([null, null, 2])
  expect(styBuild(0)).toEqual([{ t: 'cover' }])

  delete PRX.tr
  withFiles({ 'prophets-tr.json': null })
  await prxLoad()
  expect([PR_NAME(2), styS(2), styS(24), styBuild(0).length]).toEqual([
    'Nuh (Noah)',
    'peace be upon him',
    '',
    33,
  ])
})

test('a mark gives way to its ayat, their meaning as plain text and their place, and takes its stop along', async () => {
  const told = 'a < b: {{q:38:71-72}}. Then {{q:115:1}}{{q:1:8}}; on'
  expect(withQ(told)).toBe('a &lt; b:  Then ; on')

  await withQuran({ 'tafsir-tr.json': { '38:71': 'One <img src=x', '38:72': 'two' } })
  await meaning.start()
  const ayat = `${ayahText(38, 71)}\u00A0|﴿71﴾| ${ayahText(38, 72)}\u00A0|﴿72﴾`
  expect(text(withQ(told))).toBe(
    `a &lt; b: |${ayat}|71|\u00A0One &lt;img src=x |72|\u00A0two|سورة Sad · الآيات 71-72| Then ; on`,
  )
  expect(withQ('{{q:2:158-158}}')).toContain('الآية 158')
  expect(withQ('{{q:2:158}}')).not.toContain('۞')
})

test("a chapter's picture is its band of the sheet", () => {
  expect(styChBg(10, 2, 8)).toMatch(/pr11\.webp.*auto 800%.*50% 28\.5714%/)
  expect(styChBg(0, 0, 1)).toMatch(/50% 0%/)
})
