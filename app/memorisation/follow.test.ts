/** The Quran itself tests the follower: as everyday text, as the model spells it, and as sound. */
import { readFileSync } from 'node:fs'
import * as ort from 'onnxruntime-web'
import { beforeAll, expect, test } from 'vitest'
import { seed, withQuran } from '../../tests/stand-in'
import { toneModel, toneVoice } from '../../tests/tones'
import { skeleton } from '../../tools/quran/spelling'
import { QASR, SR } from '../asr/qasr'
import { newHearing, nextPass, settle, transcript } from '../asr/stretch'
import { cut, newTape, writer } from '../asr/tape'
import { Q, surahAyat } from '../quran/model'
import { hzDone, hzEar, hzNewText, hzText, hzUnhear } from './follow'
import { hzFlawless, hzReal } from './match'
import { HZ, hzBuild, hzData, isPassed, type Mode } from './passage'

/** `SURAHS=all npm test -- follow` recites the whole Quran. */
const SURAHS = process.env.SURAHS ? Array.from({ length: 114 }, (_, i) => i + 1) : [1, 2, 19, 55, 112]

const spelling = JSON.parse(readFileSync('app/public/asr/spelling.json', 'utf8'))
const spelled = (word: string): string => spelling[word] ?? word

beforeAll(async () => {
  await withQuran()
  await hzData()
  ort.env.wasm.numThreads = 1
  await QASR.load(ort, toneModel())
})

function begin(s: number, hzMode: Mode = 'plain') {
  seed({ hz: { s, a: 1 }, hzMode })
  hzBuild()
  Object.assign(HZ, { on: true })
}

const everyday = (surah: number, without = 0) =>
  Q!.search.flatMap(([s, a, , text]) => (s === surah && a !== without ? text.split(' ') : []))

/** Word by word, as a text that grows. */
function say(words: string[]) {
  let text = ''
  for (const word of words) hzText((text += ` ${word}`), 'now')
  return text
}

/** "skip 5 الله": what is against a word, its place, and the word itself. */
const named = (kind: string, i: number) => `${kind} ${i} ${HZ.W[i].k}`
const mistakes = () => HZ.E.map(({ kind, i }) => named(kind, i))

function recite(s: number, words: string[], mode?: Mode) {
  begin(s, mode)
  hzText(say(words), 'end')
  expect(hzDone(), `surah ${s} stands at ${HZ.i}`).toBe(true)
  return mistakes()
}

test.each(SURAHS)(
  'surah %i is followed to its end without a mistake',
  s => {
    expect(recite(s, everyday(s))).toEqual([])
    expect(
      recite(
        s,
        HZ.W.flatMap(({ w }) => spelled(skeleton(w)).split(' ')),
      ),
    ).toEqual([])
    expect(recite(s, everyday(s), 'tajweed').filter(mistake => !mistake.startsWith('letter'))).toEqual([])
    // a busy machine takes minutes for the longest
  },
  300_000,
)

type Change = (words: string[]) => string[]

test.each<[string, number, Change, string[], Mode?]>([
  ['a word left out', 112, words => words.toSpliced(5, 1), ['skip 5 الصمد']],
  ['a foreign word', 114, words => words.with(4, 'سيارة'), ['wrong 4 ملك']],
  ['a quite different short word', 112, words => words.with(13, 'ولدا'), ['wrong 13 كفوا']],
  ['a slip that is mended', 114, words => words.toSpliced(4, 0, 'سيارة'), ['fixed 4 ملك']],
  ['a foreign last word', 112, words => words.with(-1, 'سيارة'), ['wrong 14 احد']],
  ['a short word swallowed', 112, words => words.toSpliced(1, 1), ['faint 1 هو']],
  [
    "the isti'adha and the basmala",
    112,
    words => [...'أعوذ بالله من الشيطان الرجيم بسم الله الرحمن الرحيم'.split(' '), ...words],
    [],
  ],
  ['a phrase begun again', 1, words => words.toSpliced(8, 0, ...words.slice(4, 8)), []],
  ['two words run together', 1, words => words.toSpliced(6, 2, 'ربالعالمين'), []],
  ['opening letters spelled out', 32, words => words.toSpliced(0, 1, 'ألف', 'لام', 'ميم'), []],
  ['opening letters not heard', 19, words => words.slice(1), []],
  ['a letter heard wrong', 1, words => words.with(7, 'العالنين'), []],
  ['a letter heard wrong, with tajweed', 1, words => words.with(6, 'رن'), ['letter 6 رب'], 'tajweed'],
  [
    'heard wrong in the same way again',
    1,
    words => words.toSpliced(6, 1, 'رن', 'العالمين', 'الحمد', 'لله', 'رن'),
    ['near 6 رب'],
    'tajweed',
  ],
  ['another word of the Quran', 1, words => words.with(7, 'العاملون'), ['other 7 العالمين']],
  [
    'another word of the Quran, with tajweed',
    1,
    words => words.with(7, 'العاملون'),
    ['other 7 العالمين'],
    'tajweed',
  ],
  ['a fragment of a word', 1, words => words.with(7, 'ا'), ['faint 7 العالمين']],
  ['a like letter, with tajweed', 112, words => words.with(0, 'كل'), ['letter 0 قل'], 'tajweed'],
])('%s', (_, s, change, found, mode) => {
  expect(recite(s, change(everyday(s)), mode)).toEqual(found)
})

test('an ayah left out is skipped word for word, and the reciter is found again', () => {
  const found = recite(67, everyday(67, 3))
  const third = HZ.W.flatMap(({ a }, i) => (a === 3 ? named('skip', i) : []))
  expect([found, found.length]).toEqual([third, 18])
})

/** The text of some ayat, as people write it. */
const ayat = (s: number, from: number, to = from) =>
  Q!.search.flatMap(([surah, a, , text]) => (surah === s && a >= from && a <= to ? text.split(' ') : []))

function reciteFrom(choice: object, words: string[]) {
  begin(1)
  seed({ hz: choice })
  hzBuild()
  Object.assign(HZ, { on: true })
  hzText(say(words), 'end')
  return mistakes()
}

test("the isti'adha before any ayah is no part of it, and blames nobody", () => {
  const opening = 'أعوذ بالله من الشيطان الرجيم'.split(' ')
  const heads = Q!.search.filter(([, a, , text]) => a > 1 && /^وإذا? /.test(text))
  const blamed = heads.filter(([s, a]) => reciteFrom({ s, a, r: 'one' }, [...opening, ...ayat(s, a)]).length)
  expect([heads.length > 100, blamed]).toEqual([true, []])
})

test('nor does who takes refuge in the middle of an ayah, at any moment', () => {
  const words = ayat(2, 255)
  const opening = 'أعوذ بالله من الشيطان الرجيم'.split(' ')
  begin(1)
  seed({ hz: { s: 2, a: 255, r: 'one' } })
  hzBuild()
  Object.assign(HZ, { on: true })
  const seen = new Set<string>()
  let text = ''
  for (const word of [...words.slice(0, 20), ...opening, ...words.slice(14)]) {
    hzText((text += ` ${word}`), 'now')
    for (const mistake of mistakes()) seen.add(mistake)
  }
  expect([[...seen], hzDone()]).toEqual([[], true])
})

test.each([12, 20, 50, 100])('whoever begins the longest ayah again after %i words is not blamed', said => {
  const words = ayat(2, 282)
  expect(reciteFrom({ s: 2, a: 282, r: 'one' }, [...words.slice(0, said), ...words])).toEqual([])
  expect(HZ.i).toBe(HZ.W.length)
})

test.each([
  [2, 32, 'الحكيم العليم'],
  [2, 173, 'غفور حليم'],
  [2, 44, 'أفلا يعقلون'],
])('the end of %i:%i said as "%s" is a remark, and takes the praise away', (s, a, end) => {
  const found = reciteFrom({ s, a, r: 'one' }, [...ayat(s, a).slice(0, -2), ...end.split(' ')])
  expect([found.length > 0, HZ.E.some(hzReal), hzFlawless(HZ.E)]).toEqual([true, false, false])
})

test('two words heard as one only after the first was taken are both said', () => {
  begin(1)
  for (const text of ['الحمد', 'الحمد لله', 'الحمد للهرب', 'الحمد للهرب العالمين الرحمن الرحيم'])
    hzText(`بسم الله الرحمن الرحيم ${text}`, 'now')
  expect([mistakes(), HZ.i]).toEqual([[], 10])
})

test('who goes on as a similar ayah does is told so, also when he comes back', () => {
  const head = ayat(25, 4).slice(0, 6)
  const found = reciteFrom({ s: 25, a: 4, r: 'one' }, [...head, 'أساطير', 'الأولين', ...ayat(25, 4)])
  expect(found).toEqual(['wrong 6 افك'])
})

const words = (text: string) => text.split(' ')

/** Ayat that don't follow one another. */
const WEAK = {
  s: 2,
  a: 45,
  r: 'weak',
  l: [
    [2, 45],
    [67, 3],
    [78, 10],
  ],
}

test.each<[string, object, () => string[], string[]]>([
  [
    'closes with "Allah has spoken the truth", and stops',
    { s: 2, a: 30, r: 'page' },
    () => [...ayat(2, 30, 31), ...words('صدق الله العظيم أستغفر الله العظيم')],
    [],
  ],
  [
    'prostrates, and goes on',
    { s: 32, a: 15, r: 'page' },
    () => [
      ...ayat(32, 15),
      ...words('الله أكبر سبحان ربي الأعلى سبحان ربي الأعلى الله أكبر'),
      ...ayat(32, 16, 17),
    ],
    [],
  ],
  [
    "prays two rak'at",
    { s: 67, a: 1, r: 'page' },
    () => [
      ...ayat(1, 1, 7),
      ...ayat(67, 1, 5),
      ...words(
        'الله أكبر سبحان ربي العظيم سمع الله لمن حمده ربنا ولك الحمد الله أكبر سبحان ربي الأعلى الله أكبر',
      ),
      ...ayat(1, 1, 7),
      ...words('آمين'),
      ...ayat(67, 6, 12),
    ],
    [],
  ],
  [
    'leaves out an ayah of al-Fatihah',
    { s: 1, a: 1, r: 'surah' },
    () => [...ayat(1, 1, 4), ...ayat(1, 6, 7)],
    ['skip 13 اياك', 'skip 14 نعبد', 'skip 15 واياك', 'skip 16 نستعين'],
  ],
  [
    'says the takbir between surahs',
    { s: 110, a: 1, r: 'juz' },
    () => [
      ...ayat(110, 1, 3),
      ...words('لا إله إلا الله والله أكبر بسم الله الرحمن الرحيم'),
      ...ayat(111, 1, 5),
    ],
    [],
  ],
  [
    'starts the surah over after 200 words',
    { s: 18, a: 1, r: 'surah' },
    () => [...ayat(18, 1, 16), ...ayat(18, 1, 5)],
    [],
  ],
  ['begins at the middle', { s: 18, a: 1, r: 'surah' }, () => ayat(18, 50, 53), []],
  ['begins before the first word', { s: 18, a: 50, r: 'page' }, () => ayat(18, 47, 52), []],
  [
    'goes on from two pages further',
    { s: 18, a: 1, r: 'surah' },
    () => [...ayat(18, 1, 2), ...ayat(18, 32, 34)],
    ['skip 26 ماكثين'],
  ],
  [
    'leaves out an ayah, and goes back for it',
    { s: 67, a: 1, r: 'surah' },
    () => [...ayat(67, 1, 2), ...ayat(67, 4), ...ayat(67, 3, 6)],
    ['skip 20 الذي'],
  ],
  [
    'returns a greeting',
    { s: 8, a: 50, r: 'page' },
    () => [...ayat(8, 50), ...words('وعليكم السلام ورحمة الله'), ...ayat(8, 51, 52)],
    [],
  ],
  [
    'says the numbers of the ayat',
    { s: 100, a: 10, r: 'page' },
    () => [...ayat(100, 10, 11), ...ayat(101, 1), ...words('الآية اثنان'), ...ayat(101, 2, 4)],
    [],
  ],
  [
    'is heard to close with words run together',
    { s: 10, a: 27, r: 'page' },
    () => [...ayat(10, 27), ...words('صدق اللهالعظيم')],
    [],
  ],
  ['leads into weak ayat', WEAK, () => [...ayat(2, 43, 45), ...ayat(67, 1, 3), ...ayat(78, 9, 10)], []],
  [
    'leads into a weak ayah, and leaves out its second word',
    WEAK,
    () => [...ayat(2, 45), ...ayat(67, 2), ...ayat(67, 3).toSpliced(1, 1), ...ayat(78, 10)],
    ['skip 9 خلق'],
  ],
  [
    'leads into a weak ayah, and leaves out its first word',
    WEAK,
    () => [...ayat(2, 45), ...ayat(67, 2), ...ayat(67, 3).slice(1), ...ayat(78, 10)],
    ['skip 8 الذي'],
  ],
  [
    'leads into a weak ayah, and says another word in it',
    WEAK,
    () => [...ayat(2, 45), ...ayat(67, 2), ...ayat(67, 3).with(2, 'سيارة'), ...ayat(78, 10)],
    ['wrong 10 سبع'],
  ],
  [
    'runs on behind a weak ayah',
    WEAK,
    () => [...ayat(2, 45), ...ayat(2, 46).slice(0, 4), ...ayat(67, 3), ...ayat(67, 4, 5), ...ayat(78, 10)],
    [],
  ],
  [
    'stumbles in a weak ayah, and leads into it again',
    WEAK,
    () => [...ayat(2, 45), ...ayat(67, 3).slice(0, 6), ...ayat(67, 2, 3), ...ayat(78, 10)],
    [],
  ],
  [
    'takes refuge before the last word of an ayah, and begins it again',
    { s: 85, a: 19, r: 'surah' },
    () => [...ayat(85, 19).slice(0, -1), ...words('أعوذ بالله من الشيطان الرجيم'), ...ayat(85, 19, 22)],
    [],
  ],
  [
    'learns a surah by saying each ayah three times',
    { s: 101, a: 1, r: 'surah' },
    () => [1, 2, 3, 4].flatMap(a => [a, a, a].flatMap(one => ayat(101, one))),
    [],
  ],
  [
    'answers somebody, and goes on',
    { s: 67, a: 1, r: 'surah' },
    () => [
      ...ayat(67, 1, 5),
      ...words('لحظة يا أحمد المفتاح في الدرج اللي تحت قل له بعد الصلاة نروح السوق مع بعض'),
      ...ayat(67, 6, 8),
    ],
    [],
  ],
  [
    'hears the news say two words of an ayah, and goes on with a word too soft to hear',
    { s: 67, a: 3, r: 'one' },
    () => ayat(67, 3).toSpliced(7, 1, ...words('الدكتور قال إن')),
    ['faint 7 في'],
  ],
  [
    'is praised between two ayat',
    { s: 111, a: 1, r: 'surah' },
    () => [...ayat(111, 1), ...words('ما شاء الله'), ...ayat(111, 2, 5)],
    [],
  ],
  [
    'says two words again that another ayah has there, too',
    { s: 60, a: 6, r: 'one' },
    () => ayat(60, 6).toSpliced(10, 0, ...words('يرجو الله')),
    [],
  ],
  [
    'breathes in the middle of a word, and goes back by two',
    { s: 5, a: 90, r: 'one' },
    () => ayat(5, 90).toSpliced(4, 0, ...words('إن الذين آمنوا')),
    [],
  ],
  [
    'breathes in the middle of the very last word',
    { s: 75, a: 1, r: 'one' },
    () => ayat(75, 1).toSpliced(3, 0, 'القيم'),
    [],
  ],
  [
    'says another divine name, and goes back for the right one',
    { s: 2, a: 143, r: 'page' },
    () => [...ayat(2, 143).with(-1, 'حليم'), ...words('لرءوف رحيم'), ...ayat(2, 144)],
    ['fixed 44 رحيم'],
  ],
  [
    'takes refuge twice among ayat that return',
    { s: 26, a: 141, r: 'surah' },
    () => [
      ...ayat(26, 141, 161),
      ...words('إني لكم رسول أعوذ بالله من الشيطان الرجيم'),
      ...ayat(26, 162, 163),
      ...ayat(26, 164).slice(0, -2),
      ...words('أعوذ بالله من الشيطان الرجيم'),
      ...ayat(26, 164, 168),
    ],
    [],
  ],
])('whoever %s is blamed for no more than that', (_, choice, said, found) => {
  expect(reciteFrom(choice, said())).toEqual(found)
})

test.each<[string, [number, number][], (s: number, a: number) => string[]]>([
  [
    'stumbles in a weak ayah, and leads into it again',
    [
      [2, 48],
      [18, 28],
      [36, 12],
    ],
    (s, a) => [...ayat(s, a).slice(0, 10), ...ayat(s, a - 1, a)],
  ],
  [
    "says the isti'adha after an ayah that returns",
    [
      [55, 16],
      [55, 35],
    ],
    (s, a) => [...words('أعوذ بالله من الشيطان الرجيم'), ...ayat(s, a)],
  ],
  [
    'names each surah and ayah',
    [
      [3, 34],
      [9, 68],
      [32, 17],
    ],
    (s, a) => [...words('سورة آل عمران سورة التوبة الآية ثمان وستون'), ...ayat(s, a)],
  ],
])('whoever %s sees no mark come and go, nor the page', (_, l, said) => {
  begin(1)
  seed({ hz: { s: l[0][0], a: l[0][1], r: 'weak', l } })
  hzBuild()
  Object.assign(HZ, { on: true })
  const seen = new Set<string>()
  let [text, at] = ['', 0]
  for (const word of l.flatMap(ayah => said(...ayah))) {
    hzText((text += ` ${word}`), 'now')
    for (const mistake of mistakes()) seen.add(mistake)
    if (HZ.i < at) seen.add(`back from ${at}`)
    at = HZ.i
  }
  expect([[...seen], hzDone()]).toEqual([[], true])
})

test('nor does who recites the last surahs backwards, as children learn them', () => {
  begin(1)
  seed({ hz: { s: 109, a: 1, r: 'juz' } })
  hzBuild()
  Object.assign(HZ, { on: true })
  const seen = new Set<string>()
  let text = ''
  for (const word of [112, 111, 110, 109].flatMap(s => everyday(s))) {
    hzText((text += ` ${word}`), 'now')
    for (const mistake of mistakes()) seen.add(mistake)
  }
  expect([[...seen], HZ.W[HZ.i].s, HZ.W.filter(isPassed).length]).toEqual([
    [],
    110,
    HZ.W.filter(({ s }) => s < 113).length,
  ])
})

test('what lies before the beginning stays covered, until it is said after all', () => {
  const passed = () => HZ.W.filter(isPassed).length
  const count = ayat(18, 50, 53).length
  reciteFrom({ s: 18, a: 1, r: 'surah' }, ayat(18, 50, 53))
  expect([HZ.W[HZ.i].a, passed()]).toEqual([54, count])
  reciteFrom({ s: 18, a: 1, r: 'surah' }, [...ayat(18, 50, 53), ...ayat(18, 1, 3)])
  expect([HZ.W[HZ.i].a, passed()]).toEqual([4, count + ayat(18, 1, 3).length])
})

test.each([1, 67, 109, 112, 114])(
  'surah %i said without its first ayah is finished, and that ayah shown as left out',
  s => {
    begin(s)
    const said = everyday(s, 1)
    const text = say(said.slice(0, -1))
    expect(mistakes()).toEqual([])
    hzText(`${text} ${said.at(-1)}`, 'now')
    const first = HZ.W.flatMap(({ a }, i) => (a === 1 ? named('skip', i) : []))
    expect([hzDone(), HZ.W.every(isPassed), mistakes()]).toEqual([true, true, first])
  },
)

test('a slip is still known when many words have followed', () => {
  const found = reciteFrom({ s: 30, a: 27, r: 'page' }, [
    ...ayat(30, 27).slice(0, 6),
    ...words('ومن يرزقكم من السماء والأرض'),
    ...ayat(30, 27, 29),
  ])
  expect(found).toEqual(['wrong 6 وهو'])
})

test('after a mistake the page catches up, though the text never becomes final', () => {
  begin(1)
  say(everyday(1).toSpliced(11, 1))
  expect([hzDone(), mistakes()]).toEqual([true, ['skip 11 يوم']])
})

test.each([
  [37, 181, 'والحزد لله رب العالمين'],
  [39, 74, 'وترى الملائكة حافين من حول العرش يسبحون بحمد ربهم وقضي بينهم بالحق وقيل الحمد رله رب العالمون'],
])('surah %i ends with its last words, though some are heard wrong', (s, a, last) => {
  reciteFrom({ s, a, r: 'surah' }, [...ayat(s, a), ...words(last)])
  expect([hzDone(), HZ.E.filter(hzReal)]).toEqual([true, []])
})

test('a wrong last word ends the recitation at the next breath', () => {
  begin(112)
  const text = everyday(112).with(-1, 'سيارة').join(' ')
  hzText(text, 'now')
  expect([hzDone(), mistakes()]).toEqual([false, []])
  hzText(text, 'breath')
  expect([hzDone(), mistakes()]).toEqual([true, ['wrong 14 احد']])
})

test('half a word waits for its rest; a word at which two stretches end is passed over', () => {
  begin(2)
  hzText('ألف لام', 'end')
  expect([HZ.i, hzEar().buf.length]).toEqual([0, 2])
  hzText('ميم ذلك', 'end')
  expect([HZ.i, mistakes()]).toEqual([2, []])
  hzText('الك', 'end')
  expect(HZ.i).toBe(2)
  hzText('', 'end')
  expect([HZ.i, mistakes()]).toEqual([3, ['faint 2 الكتاب']])
  hzText('ذلك الكتاب لا ريب', 'end')
  expect([HZ.i, mistakes()]).toEqual([5, []])
})

test.each([1, 2, 3])(
  "%i words said while the recogniser began anew, or before it listened, aren't left out",
  count => {
    const said = ayat(67, 1, 3)
    for (let lost = 0; lost < said.length - 5; lost++) {
      begin(67)
      hzText(said.slice(0, lost).join(' '), 'now')
      hzNewText()
      hzText(said.slice(lost + count).join(' '), 'breath')
      expect([HZ.i, HZ.E.filter(hzReal)], `without word ${lost}`).toEqual([said.length, []])
    }
  },
)

test('while somebody talks, no word is passed over', () => {
  begin(78)
  let text = say(ayat(78, 1, 3))
  const { i } = HZ
  for (const sentence of ['تعال يا أحمد الأكل جاهز', 'هل تريد شاي أو قهوة', 'المفتاح فوق الطاولة'])
    hzText((text += ` ${sentence}`), 'breath')
  expect([HZ.i, mistakes()]).toEqual([i, []])
})

test('who left is awaited where he was, though each long word was heard wrong, and others have talked since', () => {
  begin(78)
  const said = ayat(78, 1, 9)
  const misheard = said.map(word => (word.length > 4 ? word.slice(0, -1) : word))
  const text = say([...misheard, ...words('تعال يا أحمد الأكل جاهز على الطاولة هل تريد شاي أو قهوة')])
  const found = () => [HZ.i, HZ.W.filter(isPassed).length, HZ.E.filter(hzReal).length]
  expect(found()).toEqual([said.length, said.length, 0])
  hzUnhear()
  expect(found()).toEqual([said.length, said.length, 0])
  // what the recogniser had held back
  hzText(`${text} من فتح الباب`, 'end')
  expect(found()).toEqual([said.length, said.length, 0])
  say(ayat(78, 10, 11))
  expect([HZ.W[HZ.i].a, HZ.E.filter(hzReal)]).toEqual([12, []])
})

/** The passes over a growing sound, `every` seconds apart. Gives the longest that was recognised. */
async function listen(sound: Float32Array, every: number) {
  const hearing = newHearing(newTape(44))
  const write = writer(hearing, SR)
  let longest = 0
  for (let at = 0; at < sound.length; at += every * SR) {
    write(sound.subarray(at, at + every * SR))
    const pass = nextPass(hearing)
    if (!pass) continue
    longest = Math.max(longest, (pass.to - pass.from) / SR)
    const { words } = await QASR.recognize(cut(hearing, pass.from, pass.to))
    settle(
      hearing,
      pass,
      words.map(({ w, t }) => ({ w: spelled(w), t })),
    )
    const { text, segs } = transcript(hearing, 3)
    hzText(text, 'now', segs)
  }
  return longest
}

test.each([
  [1, 0.6, 0.25],
  [112, 0, 0.25],
  [97, 0, 0.25],
  [113, 0.6, 3],
  [109, 0.6, 3],
])(
  'surah %i in tones, with breaths of %f s and a pass every %f s, is heard to its end',
  async (s, pause, every) => {
    begin(s)
    HZ.rec.push({ t0: 0, url: null })
    const longest = await listen(
      toneVoice(
        surahAyat(s).map(([, text]) => text.split(' ')),
        { pause },
      ),
      every,
    )
    expect([hzDone(), mistakes()]).toEqual([true, []])
    expect(longest).toBeLessThan(8.3 + every)
    const times = HZ.W.map(({ at }) => at!.t)
    expect(times).toEqual(times.toSorted((a, b) => a - b))
  },
)
