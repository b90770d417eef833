import { expect, test } from 'vitest'
import { withQuran } from '../../tests/stand-in'
import { surahCard } from './hits'
import { normIdx, plainHits, printIdx, rankedHits, snippet } from './match'

const rows = (await withQuran()).search

const hitAt = (typed: string, address: string) =>
  rankedHits(typed).find(({ row }) => `${rows[row][0]}:${rows[row][1]}` === address)

test.each([
  ['the word behind a listed prefix', 'صبر', '2:45', 1],
  ['a word that begins with it', 'صبر', '2:250', 2],
  ['its letters inside a word', 'صبر', '3:200', 3],
  ['a prefix that is not on the list', 'اخرة', '2:4', 3],
  ['vowel marks and hamza are folded', 'أُنْزِلَ', '2:4', 1],
  ['a phrase between blanks', 'رب العالمين', '1:2', 1],
  ['a phrase takes no prefix', 'صبر والصلاة', '2:45', 3],
  ['a phrase is never a beginning', 'رب العالم', '1:2', 3],
  ['a phrase that the Mushaf writes as one word', 'يا أيها الناس', '2:21', 4],
  ['an alef too many', 'الرحمان', '1:3', 4],
  ['the old spelling with waw', 'الصلوة', '2:3', 4],
  ['a hamza before the alef', 'ءامنوا', '2:9', 4],
  ['one word is not sought across two', 'ربالعالمين', '1:2', undefined],
  ['signs of a pattern are only signs', 'رب.*(', '1:2', 1],
])('%s', (_, typed, address, rank) => {
  expect(hitAt(typed, address)?.rank).toBe(rank)
})

test('closest first, a word without particles before others, and else in the order of the Mushaf', () => {
  const hits = rankedHits('صبر')
  expect(hits).toEqual(
    hits.toSorted(
      (a, b) =>
        a.rank - b.rank || (a.joined ?? 0) - (b.joined ?? 0) || +(a.at < 0) - +(b.at < 0) || a.row - b.row,
    ),
  )
  expect(new Set(hits.map(hit => hit.rank))).toEqual(new Set([1, 2, 3, 4]))
  const holding = hits.filter(hit => hit.rank < 4).map(hit => hit.row)
  const plain = plainHits('صبر').map(hit => hit.row)
  expect(plain.toSorted((a, b) => a - b)).toEqual(holding.sort((a, b) => a - b))
  const word = (row: number) => ` ${normIdx()[row]} `.includes(' صبر ')
  expect(plain).toEqual(plain.toSorted((a, b) => +word(b) - +word(a) || a - b))
})

test.each([
  ['يس', '36:1', 'يس'],
  ['اللہ', '1:1', 'الله'],
  ['یوم', '1:4', 'يوم'],
  ['کتاب', '2:89', 'كتاب'],
  ['موسیٰ', '2:51', 'موسى'],
  ['ءَامَنُواْ', '2:9', 'آمنوا'],
])('%s, as keyboards write it, is found first in %s', (typed, address, marked) => {
  for (const search of [plainHits, rankedHits]) {
    const [hit] = search(typed)
    expect([rows[hit?.row]?.slice(0, 2).join(':'), hit && snippet(hit)[1]]).toEqual([address, marked])
  }
})

test.each([
  ['يا أيها الناس', '2:21'],
  ['ويا سماء', '11:44'],
  ['الدنيا والآخرة', '2:217'],
])('the plain search finds %s as people type it', (typed, address) => {
  const [{ row }] = plainHits(typed)
  expect(rows[row].slice(0, 2).join(':')).toBe(address)
})

test.each([
  ['السموات', '2:255', 'السماوات'],
  ['رءوف', '9:128', 'رؤوف'],
  ['مسئولا', '17:34', 'مسؤولا'],
  ['جاؤوا', '24:11', 'جاءوا'],
  ['أو لم يروا', '13:41', 'أولم يروا'],
  ['داوود', '2:251', 'داود'],
  ['ٱلصَّلَوٰةَ', '2:3', 'الصلاة'],
  ['الصلوة', '2:3', 'الصلاة'],
  ['زکوٰۃ', '2:43', 'الزكاة'],
  ['رحمت', '19:2', 'رحمة'],
  ['كل شئ قدير', '2:20', 'كل شيء قدير'],
  ['﴿إِنَّ مَعَ ٱلۡعُسۡرِ يُسۡرٗا﴾ [الشرح: 6]', '94:6', 'إن مع العسر يسرا'],
  ['﴿هُد\u08F0ى لِّلۡمُتَّقِينَ ٢﴾', '2:2', 'هدى للمتقين'],
  ['هَٰٓأَنتُمۡ هَٰٓؤُلَآءِ', '3:66', 'ها أنتم هؤلاء'],
])('both searches find %s, and mark it', (typed, address, marked) => {
  for (const search of [plainHits, rankedHits]) {
    const hit = search(typed).find(({ row }) => rows[row].slice(0, 2).join(':') === address)
    expect(hit && snippet(hit)[1]).toBe(marked)
  }
})

test.each([
  ['وإن الله مع الصابرين', '2:153', 'إن الله مع الصابرين'],
  ['والشمس وضحاها والقمر إذا تلاها', '91:1', 'والشمس وضحاها'],
  ['قل أعوذ برب الناس ملك الناس', '114:1', 'قل أعوذ برب الناس'],
  ['كيف تحيي الموتى', '2:260', 'كيف تحيي الموتى'],
  ['وأن لو استقاموا', '72:16', 'وألو استقاموا'],
  ['يا ابن أم لا تأخذ', '20:94', 'يبنؤم لا تأخذ'],
])('%s leads to %s', (typed, address, marked) => {
  for (const search of [plainHits, rankedHits]) {
    const [hit] = search(typed)
    expect([rows[hit.row].slice(0, 2).join(':'), snippet(hit)[1]]).toEqual([address, marked])
  }
})

const words = rows.flatMap(([surah, , , text], row) => text.split(' ').map(word => ({ surah, row, word })))
const AROUND = ['«…»', '"…"', '{…}', '(…)', '….', '…؟', '… !']

/** As people remember them: how many words, whether over an ayah's end, and what has become of them. */
test.each<[string, number, boolean, (said: string[], i: number) => string[]]>([
  ['that run over an ayah’s end', 4, true, said => said],
  ['with a word left out', 6, false, (said, i) => said.toSpliced(1 + (i % 4), 1)],
  ['with a و too many', 4, false, said => [`و${said[0]}`, ...said.slice(1)]],
  ['with a letter lost', 5, false, (said, i) => said.with(i % 5, said[i % 5].replace(/^(..)./, '$1'))],
  ['with signs around them', 4, false, (said, i) => [AROUND[i % 7].replace('…', said.join(' '))]],
  ['with a comma among them', 4, false, ([first, ...said]) => [`${first}،`, ...said]],
])('phrases %s are found', (_, length, over, change) => {
  const runs = words
    .map((_, from) => words.slice(from, from + length))
    .filter(run => run[0].surah === run.at(-1)!.surah && run[0].row < run.at(-1)!.row === over)
  const asked = Array.from({ length: 200 }, (_, i) => runs[(i * 7919 + 13) % runs.length])
  const found = asked.filter((run, i) => {
    const typed = change(
      run.map(({ word }) => word),
      i,
    ).join(' ')
    const first = plainHits(typed).slice(0, 3)
    return first.some(hit => run.some(({ row }) => row === hit.row))
  })
  expect(found.length).toBeGreaterThanOrEqual(190)
})

test.each([
  ['a letter too many', 'المتقيين', 'المتقين'],
  ['another letter', 'ابراهبم', 'إبراهيم'],
  ['two letters in each other’s place', 'الصابيرن', 'الصابرين'],
])('a single word with %s is found, as a near one', (_, typed, meant) => {
  for (const search of [plainHits, rankedHits]) {
    const hits = search(typed)
    expect([hits[0].rank, new Set(hits.map(hit => snippet(hit)[1]))]).toEqual([4, new Set([meant])])
  }
})

test('a surah is offered to who names it, not to who seeks a word that is like its name', () => {
  const offered = (typed: string) => surahCard(typed, () => '', String).length
  expect(['الكهف', 'سورة الكه', 'مريم', 'yasin', '18'].map(offered)).toEqual([1, 1, 1, 1, 1])
  expect(['كتاب', 'شديد', 'كريم', 'قد'].map(offered)).toEqual([0, 0, 0, 0])
})

test('a copied word is not taken for another of the same letters, nor the other way round', () => {
  const marked = (typed: string) => plainHits(typed).map(hit => snippet(hit)[1])
  expect(marked('كِتَٰبٌ').filter(word => !word.includes('كتاب'))).toEqual([])
  expect(new Set(marked('كتب'))).toEqual(new Set(['كتب']))
})

test('the Mushaf and the everyday text have the same words, one for one', () => {
  const counts = (texts: string[]) => texts.map(text => text.split(' ').length)
  expect(counts(printIdx())).toEqual(counts(normIdx()))
})

test('the mark stands on the word that gave the rank, not on the first letters that fit', () => {
  const [before, found] = snippet(hitAt('صبر', '46:35')!)
  expect([before.split(' ').length, before.at(-1), found]).toEqual([3, ' ', 'صبر'])
})

test('a snippet keeps the spelling of the ayah, and whole words', () => {
  expect(normIdx().map(text => text.length)).toEqual(rows.map(row => row[3].length))
  for (const hit of rankedHits('الصلاة')) {
    const [before, found, after] = snippet(hit)
    const [text, words] = [rows[hit.row][3], (before + found + after).replace(/^… | …$/g, '')]
    expect(found).toBe(hit.rank < 4 ? 'الصلاة' : '')
    expect(` ${text} `).toContain(` ${words} `)
    expect(words.length).toBeLessThanOrEqual(110)
    expect(after.endsWith('…') || (!found && before.endsWith('…'))).toBe(!text.endsWith(words))
  }
})
