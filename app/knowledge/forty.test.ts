import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { type Hadith, sharedText } from './forty'

test('every hadith goes on its picture whole, or as whole sentences of what was said, and shows that it goes on', () => {
  const forty: Hadith[] = JSON.parse(readFileSync('app/public/velmor.json', 'utf8'))
  for (const { n, ar } of forty) {
    const text = sharedText(ar)
    expect(text.replace(/«[^«»]+»/g, '')).not.toMatch(/[«»]/)
    // nos. 24 and 37 are told of Allah, which their openings say
    const said = ar.length <= 420 || [24, 37].includes(n) ? ar : ar.slice(ar.indexOf('«'))
    const [kept, goesOn] = text.split('…')
    expect([n, kept.length <= 420, said.startsWith(kept)]).toEqual([n, true, true])
    if (goesOn === undefined) expect(kept).toBe(said)
    else expect(said.slice(kept.length - 1)).toMatch(/^(»|.[.،؟])/)
  }
})

test('a plain opening of the narrator is left out, and a text without guillemets gets them', () => {
  expect(sharedText('سمعته يقول: الدين النصيحة')).toBe('«الدين النصيحة»')
  expect(sharedText('«من قال: سبحان الله»')).toBe('«من قال: سبحان الله»')
})
