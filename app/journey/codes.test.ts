/** The codes that users pass to each other. */
import { beforeEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { chMake, chMsg, chParse, chProg } from './challenge'
import { type Family, familyOf, khCode, khRead } from './family'
import { juzPages } from './juz'
import { lastDays } from './sums'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-11-21T00:10') })
})

const FAMILY: Family = {
  n: 'ختمة العائلة 🌙',
  j: Array.from({ length: 30 }, (_, i) => ({
    p: ['أحمد', 'Zoë "Z"', 'মরিয়ম'][i % 3],
    d: i === 4,
    ...(i === 1 && { pg: { 22: 1, 41: 1 } }),
    ...(i === 2 && { pg: {} as Record<number, 1> }),
  })),
}
const CODE = khCode(FAMILY)
const coded = (text: string | Buffer) => `ZN1.${Buffer.from(text).toString('base64')}`
const marked = (pages: number[]) => Object.fromEntries(pages.map(page => [page, 1 as const]))
const withJuz = (j: unknown) => coded(JSON.stringify({ n: 'x', j }))

test('a family code is the record’s JSON in base64', () => {
  expect(CODE).toBe(coded(JSON.stringify(FAMILY)))
})

test.each([
  ['alone', CODE],
  ['in its message', `ختمة: افتح «زرقين» ← الختمة الجماعية، والصق هذا الرمز\r\n${CODE}\nجزاكم الله خيرًا`],
  ['between words, after a bare prefix', `ZN1. see:${CODE} thanks`],
  ['without its fill', CODE.replace(/=+$/, '')],
])('it is read %s', (_, text) => {
  expect(khRead(text)).toStrictEqual(FAMILY)
})

test.each([
  ['every juz is done', (juz: number) => ({ d: true, pg: marked(juzPages(juz)) }), 0],
  ['one page is left of each', (juz: number) => ({ d: false, pg: marked(juzPages(juz).slice(1)) }), 0],
  ['one page is left of one', (juz: number) => ({ d: juz > 1, pg: marked(juzPages(juz).slice(1)) }), 20],
])('no messenger cuts a code in which %s', (_, done, pages) => {
  const j = FAMILY.j.map((juz, i) => ({ p: juz.p, ...done(i + 1) }))
  const code = khCode(familyOf({ n: FAMILY.n, j })!)
  const read = khRead(code)!
  expect([code.length < 4000, Object.keys(read.j[0].pg ?? {}).length]).toEqual([true, pages])
  expect(read.j.map(({ p, d }) => [p, d])).toEqual(j.map(({ p, d }) => [p, d]))
})

test.each([
  ['cut', CODE.slice(0, -8)],
  ['broken over two lines', `${CODE.slice(0, 70)}\n${CODE.slice(70)}`],
  ['short of a sign', CODE.slice(0, 50) + CODE.slice(51)],
  ['with a small prefix', CODE.replace('ZN1', 'zn1')],
  ['not UTF-8', coded(Buffer.from(JSON.stringify(FAMILY).replace(/[^ -~]/g, 'ÿ'), 'latin1'))],
  ['of 29 juz', withJuz(FAMILY.j.slice(1))],
  ['of 31 juz', withJuz([...FAMILY.j, FAMILY.j[0]])],
  ['of thirty nothings', withJuz(Array(30).fill(null))],
  ['of thirty letters', withJuz('x'.repeat(30))],
  ['of null', coded('null')],
  ['with an endless name', khCode({ ...FAMILY, n: 'x'.repeat(5000) })],
  ['of megabytes', coded(JSON.stringify({ ...FAMILY, more: 'x'.repeat(3e6) }))],
])('a family code %s is refused', (_, text) => {
  expect(khRead(text)).toBeNull()
})

test('what a code holds is brought into form, and nothing else of it is kept', () => {
  const odd = [
    { p: { toString: 1 }, d: 'no', pg: { 1: 1, 22: 1, x: 1, 2: 0 }, more: 1 },
    { p: 7, pg: [1] },
  ]
  const { n, j } = khRead(coded(JSON.stringify({ n: ['x'], j: [...odd, ...FAMILY.j.slice(2)] })))!
  expect([n, j[0], j[1]]).toStrictEqual(['', { p: '', d: false, pg: { 1: 1 } }, { p: '7', d: false }])
})

test('every challenge code that is made can be read', () => {
  for (const chance of [0, 0.001, 0.999999]) {
    vi.spyOn(Math, 'random').mockReturnValue(chance)
    const c = chMake('z', 40, '2026-01-09')
    expect(chParse(c)).toEqual({ c, t: 'z', n: 40, st: '2026-01-09' })
  }
})

test.each([
  [' zqk30 -2026\n1115-ab1\n', { c: 'ZQK30-20261115-AB1', t: 'k', n: 30, st: '2026-11-15' }],
  ['ZQP007-20261115-000', { c: 'ZQP007-20261115-000', t: 'p', n: 7, st: '2026-11-15' }],
  ...['', 'ZQK0-20261115-AB1', 'ZQK366-20261115-AB1', 'ZQX30-20261115-AB1', 'ZQK30-20261115-AB'].map(text => [
    text,
    null,
  ]),
  ['ZQK30-20261115-AB12', null],
  ['ZQK30-20261115-AB1<img src=x>', null],
  ['code: ZQK30-20261115-AB1', null],
] as [string, unknown][])('the challenge code %j', (text, challenge) => {
  expect(chParse(text)).toEqual(challenge)
})

test.each([
  ['ZQK30-20261023-AAA', 30, 604, 604], // 750 pages
  ['ZQK30-20261121-AAA', 1, 25, 604],
  ['ZQP7-20261110-AAA', 7, 6, 7],
  ['ZQZ30-20261115-AAA', 7, 2, 30],
  ['ZQZ7-20261122-AAA', 0, 0, 7],
  ['ZQK7-20261300-AAA', 0, 0, 604],
  ['ZQK7-20260231-AAA', 0, 0, 604],
])('%s stands on day %i at %i of %i', (code, day, v, of) => {
  const days = lastDays(40)
  const five = (day: string) => ({
    fajr: day !== '2026-11-12',
    dhuhr: true,
    asr: true,
    maghrib: true,
    isha: true,
  })
  seed({
    ...Object.fromEntries(days.map(day => [`prayed:${day}`, five(day)])),
    readDays: Object.fromEntries(days.map(day => [day, [...Array(25).keys()]])),
    dzDays: ['2026-11-14', '2026-11-15', '2026-11-21'],
  })
  expect(chProg(chParse(code)!)).toMatchObject({ day, v, of })
})

test('the message tells the progress and ends in the code', () => {
  expect(chMsg(chParse('ZQK30-20261115-AB1')!).split('\n')).toEqual([
    'تحدّي «ختمة القرآن · في 30 يومًا» في تطبيق زرقين: أنا في اليوم 7 من 30، وأنجزت 0 صفحة من 604.',
    expect.stringMatching(/^انضم إليّ: حمّل التطبيق.* وأدخل الرمز:$/),
    'ZQK30-20261115-AB1',
  ])
})
