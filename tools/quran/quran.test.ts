import { readFileSync } from 'node:fs'
import { describe, expect, test } from 'vitest'
import type { Layout, Quran } from '../../app/quran/model'
import { mendBengali } from './bengali'
import { check } from './check'
import { makeLayout } from './layout'
import { plain } from './plain'
import { makeQuran } from './quran'
import { readText } from './text'
import { readTranslation } from './translations'

const surahs = readText()
const layout = makeLayout(surahs)
const quran = makeQuran(surahs, layout)

describe('a fault stops the build and names its place', () => {
  const textFaults: [what: string, fault: (text: typeof surahs) => void, place: RegExp][] = [
    ['another letter', text => (text[1].ayat[254][3] = text[1].ayat[254][4]), /2:255.* word 4/],
    ['a word too few', text => text[17].ayat[9].pop(), /18:10/],
    [
      'two words run together',
      text => text[2].ayat[6].splice(0, 2, text[2].ayat[6].slice(0, 2).join('')),
      /3:7/,
    ],
  ]
  test.each(textFaults)('%s in the text', (_, fault, place) => {
    const text = structuredClone(surahs)
    fault(text)
    expect(() => makeLayout(text)).toThrow(place)
  })

  const words = (all: Layout, page: number, line: number) => all[page - 1][line - 1][1] as unknown[][]
  const lineFaults: [what: string, fault: (all: Layout) => void, place: RegExp][] = [
    ['an empty line', all => all[76].splice(4, 1), /page 77/],
    ['a word on another page', all => words(all, 51, 1).unshift(words(all, 50, 15).pop()!), /^3:9:/],
    ['a word gone', all => words(all, 604, 3).splice(1, 1), /^112:/],
  ]
  test.each(lineFaults)('%s', (_, fault, place) => {
    const pages = structuredClone(layout)
    fault(pages)
    expect(() => check(surahs, pages, makeQuran(surahs, pages))).toThrow(place)
  })

  const rowFaults: [what: string, fault: (all: Quran) => void, place: RegExp][] = [
    ['an ayah out of its turn', all => all.pages[9].reverse(), /^2:62 /],
    ['marks in the plain text', all => (all.search[6235][3] += '\u064E'), /^114:6/],
  ]
  test.each(rowFaults)('%s', (_, fault, place) => {
    const rows = structuredClone(quran)
    fault(rows)
    expect(() => check(surahs, layout, rows)).toThrow(place)
  })

  test('a sign that the tables do not know', () => {
    const text = structuredClone(surahs)
    text[0].ayat[2][0] = `۞\u00A0${text[0].ayat[2][0]}`
    const pages = makeLayout(text)
    expect(() => check(text, pages, makeQuran(text, pages))).toThrow(/^1:3: a quarter/)
  })
})

test('words are counted as the recordings count them', () => {
  const count = (surah: number, ayah: number) => surahs[surah - 1].ayat[ayah - 1].length
  // joined, joined, run together in the source, run together in the source
  expect([count(37, 130), count(2, 181), count(15, 7), count(41, 47)]).toEqual([3, 13, 8, 28])
  expect(surahs.flatMap(({ ayat }) => ayat.flat())).toHaveLength(77_429)
})

test('the waw that is lengthened in 17:7 is written, though the press’s file lacks it', () => {
  expect(surahs[16].ayat[6][11]).toBe('لِيَس\u064Fـ\u06E5\u0653ـ\u0654\u064Fواْ')
})

describe('everyday spelling', () => {
  const words: [surah: number, ayah: number, place: number, plain: string][] = [
    [2, 3, 5, 'الصلاة'],
    [2, 21, 1, 'ياأيها'],
    [2, 33, 2, 'ياآدم'],
    [2, 72, 4, 'فادارأتم'],
    [2, 143, -2, 'لرؤوف'],
    [2, 255, 16, 'السماوات'],
    [2, 260, 7, 'تحيي'],
    [3, 66, 3, 'هؤلاء'],
    [4, 4, 13, 'هنيئا'],
    [4, 23, 13, 'اللاتي'],
    [10, 91, 1, 'آلآن'],
    [12, 85, 3, 'تفتأ'],
    [12, 85, 12, 'الهالكين'],
    [17, 34, -1, 'مسؤولا'],
    [21, 87, 2, 'النون'],
    [36, 22, 2, 'لي'],
  ]
  test.each(words)('%i:%i word %i is %s', (surah, ayah, place, text) => {
    expect(
      plain(surahs[surah - 1].ayat[ayah - 1])
        .split(' ')
        .at(place > 0 ? place - 1 : place),
    ).toBe(text)
  })
})

describe('translations', () => {
  test('carry no footnote numbers and no torn letters', () => {
    const indonesian = readTranslation('id')
    expect(indonesian['2:6']).toMatch(/^Sesungguhnya orang-orang kafir, sama saja/)
    expect(Object.values(indonesian).filter(text => /\d/.test(text))).toEqual([])
    const turkish = readTranslation('tr')
    expect(turkish['12:82']).toBe(turkish['12:80'])
    expect(turkish['12:83']).toMatch(/^Yakup: .+dedi$/)
    expect(readTranslation('bn')['5:9']).toContain('আল্লাহ তাদেরকে ক্ষমা')
  })

  test('end as their translators ended them', () => {
    const english = readTranslation('sahih')
    expect(english['55:13']).toBe('So which of the favors of your Lord would you deny?')
    expect(english['8:14']).toMatch(/^"That \[is yours\], so taste it\."/)
    const french = readTranslation('pelrand')
    expect(french['112:1']).toBe('Dis: «Il est Allah, Unique.')
    expect(french['53:15']).toBe("près d'elle se trouve le jardin de Ma'wâ:")
    expect(Object.values(french).filter(text => /\p{L}\?\p{L}/u.test(text))).toEqual([])
    expect(readTranslation('ur')['2:30']).toMatch(/نہیں جانتے"$/)
    expect(readTranslation('bn')['55:13']).toMatch(/করবে\?$/)
  })

  const own: [key: 'tr' | 'ur' | 'bn', ayah: string, text: RegExp][] = [
    ['bn', '2:133', /আমরা সবাই তাঁর আজ্ঞাবহ।$/],
    ['bn', '7:84', /^আমি তাদের উপর প্রস্তর/],
    ['bn', '9:109', /^… যে/],
    ['ur', '23:15', /^پھر اس کے بعد تم کو ضرور مرنا ہے،$/],
    ['tr', '18:69', /^Musa: /],
  ]
  test.each(own)('have each sentence with its own ayah: %s %s', (key, ayah, text) => {
    expect(readTranslation(key)[ayah]).toMatch(text)
  })

  test('new damage in the Bengali text stops the build', () => {
    expect(() => mendBengali('কতৃ#2453;', '1:1')).toThrow('1:1')
  })
})

test('the built files are the ones that these rules make', () => {
  const built = (name: string) => JSON.parse(readFileSync(`app/public/${name}`, 'utf8'))
  expect(built('quran.json')).toEqual(quran)
  expect(built('layout.json')).toEqual(layout)
})
