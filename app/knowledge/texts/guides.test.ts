import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { LIFE_EN, STEPS_EN } from '../../layers/en/tables/guides'
import type { Quran } from '../../quran/model'
import { HAJJ_STEPS, SALAH_STEPS, SPECIAL_STEPS, STEPS } from './guides'
import { LIFE, NM_STEPS } from './life'
import { FASTS } from './seasons'
import { TAJ } from './tajweed'
import { UDHR_TEXTS, WOMEN } from './women'

const read = (file: string) => JSON.parse(readFileSync(`app/${file}.json`, 'utf8'))
const Q: Quran = read('public/quran')

const bodies = [...HAJJ_STEPS, ...SALAH_STEPS, ...SPECIAL_STEPS, ...NM_STEPS].map(([, body]) => body)
const recited = (body: string) => [...body.matchAll(/<p class="tx">([^<]*)<\/p>/g)].map(match => match[1])

test('an English umrah step has the markup, the Quran slots and the recited words of the Arabic', () => {
  const outline = ([, body]: [string, string]) => [body.match(/<[^>]+>/g), recited(body)]
  expect(STEPS_EN.map(outline)).toEqual(STEPS.map(outline))
  const slots = STEPS.flatMap(([, body], i) =>
    [...body.matchAll(/data-ay="(.*?)"/g)].map(match => [i, match[1]]),
  )
  expect(slots).toEqual([
    [2, '2:201:3'],
    [4, '2:158:0:6'],
  ])
})

test('the English tips stand beside the Arabic ones', () => {
  for (const table of [LIFE, LIFE_EN])
    expect(table.map(([, tips]) => tips.length)).toEqual([5, 5, 5, 5, 4, 3])
})

// The check of the translations lets vowelled texts pass, but here they are evidence that must be understood.
test('every hadith line has its English', () => {
  const english = read('layers/en/texts')
  const lines = [
    ...bodies.flatMap(body => body.split(/<[^>]+>/)),
    ...FASTS.flatMap(([, , evidence]) => evidence.split(' · ')),
    ...WOMEN.flatMap(([, , hadith]) => hadith.split(' · ')),
    ...Object.values(UDHR_TEXTS).flat(),
  ]
  expect(lines.filter(line => line.includes('» رواه') && !english[line])).toEqual([])
})

test('the example of a tajweed rule stands in its ayah, mark for mark', () => {
  for (const [name, , example, [surah, ayah]] of TAJ.flatMap(({ l }) => l)) {
    const text = Q.pages.flat().find(([s, a]) => s === surah && a === ayah)?.[4]
    expect(text, name).toContain(example.split(/[«»]/)[1])
  }
})
