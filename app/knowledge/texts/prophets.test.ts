import { readdirSync, readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import { PR_LES_EN, PROPHETS_EN } from '../../layers/en/tables/prophets'
import type { Quran } from '../../quran/model'
import { PR_LES, PROPHETS, type Story } from './prophets'

const read = (file: string) => JSON.parse(readFileSync(`app/public/${file}`, 'utf8'))
const Q: Quran = read('quran.json')
const arabic: Story[] = read('prophets-ar.json')
const files = readdirSync('app/public').filter(file => file.startsWith('prophets-'))

const MARK = /\{\{q:\d+:\d+(?:-\d+)?\}\}/g

/** What every language shares: the passages, the number of facts and lessons, and the ayat of each chapter. */
const outline = ({ i, ayat, facts, lessons, chapters }: Story) => ({
  i,
  ayat,
  counts: [facts.length, lessons.length],
  chapters: chapters.map(({ p }) => p.join(' ').match(MARK)),
})

test('the tables and the story files name the same prophet at the same place', () => {
  const english: Story[] = read('prophets-en.json')
  expect(arabic.map(({ i, name }) => [i, name])).toEqual(PROPHETS.map(([name], i) => [i, name]))
  expect(english.map(({ name }) => name)).toEqual(PROPHETS_EN.map(([name]) => name))
  for (const table of [PROPHETS, PROPHETS_EN, PR_LES, PR_LES_EN]) expect(table).toHaveLength(25)
})

test('a lesson can go into markup as it is', () => {
  expect([...PR_LES, ...PR_LES_EN].filter(lesson => /[<>&]/.test(lesson))).toEqual([])
})

test('a story rests on ayat that exist, some of them in the surah that its button opens', () => {
  for (const { i, name, ayat } of arabic) {
    const wrong = ayat.filter(([s, first, last]) => !(first <= last && last <= Q.surahs[s - 1][2]))
    expect(wrong, name).toEqual([])
    // The last story has no such button: it leads on to the Seerah.
    const opened = ayat.some(([surah]) => surah === PROPHETS[i][1])
    expect(opened || i === 24, name).toBe(true)
  }
})

describe.each(files)('%s', file => {
  const stories: Story[] = read(file)

  test('has the chapters of the Arabic, each with the same ayat', () => {
    expect(stories.map(outline)).toEqual(arabic.map(outline))
  })

  test('has no broken mark, which the reader would see as it stands', () => {
    const texts = stories.flatMap(({ intro, chapters }) => [intro, ...chapters.flatMap(({ p }) => p)])
    expect(texts.filter(text => /[{}[\]]/.test(text.replace(MARK, '')))).toEqual([])
  })
})
