import { beforeAll, describe, expect, test } from 'vitest'
import { withFiles } from '../../tests/stand-in'
import { norm } from '../runtime/text'
import {
  ayahText,
  ayPage,
  gAy,
  gIdx,
  juzOfPage,
  NUMW,
  pgInfo,
  quoted,
  RUB,
  rangeEnd,
  rangeList,
} from './ayat'
import * as model from './model'
import { loadTafsir } from './tafsir'

// no font: the text must come in signs that every other face draws
const fetched = withFiles({ 'tafsir-muyassar.json': null }, { font: false })

beforeAll(async () => {
  expect(model.sName(2)).toBe('')
  expect([juzOfPage(300), ayPage(2, 255), ayahText(1, 1)]).toEqual([1, 0, ''])
  await model.start()
})

test('running numbers and back', () => {
  expect([gIdx(1, 1), gIdx(2, 1), gIdx(114, 6)]).toEqual([1, 8, 6236])
  expect([gAy(1), gAy(7), gAy(8), gAy(6236)]).toEqual([
    [1, 1],
    [1, 7],
    [2, 1],
    [114, 6],
  ])
  expect([ayPage(2, 1), ayPage(2, 287), ayPage(115, 1), ayPage(114, 6)]).toEqual([2, 0, 0, 604])
})

describe('ranges', () => {
  const ends: [...Parameters<typeof rangeEnd>, end: number][] = [
    [2, 26, 'one', 0, 33],
    [2, 26, 'rub', 0, 50],
    [2, 26, 'hizb', 0, 81],
    [2, 26, 'juz', 0, 148],
    [2, 26, 'surah', 0, 293],
    [2, 26, 'all', 0, 6236],
    [2, 26, 'page', 0, 36],
    [114, 1, 'rub', 0, 6236],
    [114, 1, 'juz', 0, 6236],
    [111, 1, 'pages', 3, 6236],
  ]
  test.each(ends)('%i:%i %s %i', (surah, ayah, kind, pages, end) => {
    expect(rangeEnd(surah, ayah, kind, pages)).toBe(end)
  })

  test('a list crosses surahs', () => {
    expect(rangeList(113, 4, 'all').slice(0, 3)).toEqual([
      [113, 4],
      [113, 5],
      [114, 1],
    ])
  })
})

test('what the line over a page tells', () => {
  expect(pgInfo(1)).toMatchObject({ s: 1, j: 1, q: 0, h: 1, qh: 0, qj: 1 })
  expect(pgInfo(604)).toMatchObject({ s: 112, j: 30, q: 239, h: 60, qh: 3, qj: 8 })
  // 3:92 ends a juz, and the next begins below it
  expect(pgInfo(62)).toMatchObject({ j: 4, q: 24, h: 7, qh: 0, qj: 1 })
  const pages = Array.from({ length: 604 }, (_, i) => i + 1)
  expect(pages.filter(p => pgInfo(p).j !== Math.ceil(pgInfo(p).h / 2))).toEqual([])
  expect([2, 3, 10, 11].map(n => NUMW(n, 'آية', 'آيات', 'آيتان'))).toEqual([
    'آيتان',
    '3 آيات',
    '10 آيات',
    '11 آية',
  ])
})

test('the text of an ayah, without its number', () => {
  expect(model.splitNum('نص\u00A0١٢')).toEqual(['نص', '١٢'])
  expect(model.splitNum(' نص 12')).toEqual(['نص 12', ''])
  expect(model.surahAyat(1)).toHaveLength(7)
  expect(model.surahAyat(114).map(([ayah]) => ayah)).toEqual([1, 2, 3, 4, 5, 6])
  expect(model.surahAyat(2)).toBe(model.surahAyat(2))
  expect(ayahText(2, 26)).toMatch(/^۞\u00A0.*[^٠-٩]$/)
})

test('without the font, no sign that other faces draw otherwise', () => {
  const all = JSON.stringify(model.Q!.pages)
  expect(all).not.toMatch(/[\u0652\u0656\u0657\u065C\u065E\u06E4]/)
  expect(all).toMatch(/\u06DF/)
  expect(all).toMatch(/\u08F0/)
})

test('the small waw over a join is set as a mark, searched like any other and copied as others write it', () => {
  const text = ayahText(17, 7)
  expect(text).toContain('\u0640\u08F3\u0653\u0640')
  expect(norm(text)).toMatch(/^[ء-ي ]+$/)
  expect(model.forOtherFaces(text)).toContain('\u0640\u06E5\u0653\u0640')
})

test('a missing tafsir is asked for once', async () => {
  expect(await loadTafsir('muyassar')).toBeNull()
  expect(await loadTafsir('muyassar')).toBeNull()
  expect(fetched.mock.calls.filter(([file]) => file === 'tafsir-muyassar.json')).toHaveLength(1)
})

test.each([
  ['better as sad', 52, 37, '\u0635\u06E3\u064E'],
  ['as seen', 2, 245, '\u0635\u06DC\u064F'],
  ['with a hint of the lips', 12, 11, '\u0645\u064E\u06EB'],
  ['with a softened hamza', 41, 44, '\u0627\u06EC'],
])('text for other fonts says what is read %s (%i:%i)', (_, surah, ayah, signs) => {
  expect(quoted(surah, ayah)).toContain(signs)
})

test('each juz begins on the page of its first ayah', () => {
  expect(model.Q!.juz.map(([, page]) => page)).toEqual(
    model.Q!.juz.map(([juz]) => ayPage(...gAy(RUB[(juz - 1) * 8]))),
  )
})
