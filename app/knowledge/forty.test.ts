import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { type Hadith, sharedText } from './forty'

test('every hadith goes on its picture whole, or ends on a whole clause and shows that it goes on', () => {
  const forty: Hadith[] = JSON.parse(readFileSync('app/public/velmor.json', 'utf8'))
  for (const { ar } of forty) {
    const text = sharedText(ar)
    expect(text.replace(/«[^«»]+»/g, '')).not.toMatch(/[«»]/)
    if (ar.length <= 420) expect(text).toBe(ar)
    else {
      const [kept, end] = text.split('…')
      expect([kept.length <= 420, ar.startsWith(kept), ['', '»'].includes(end)]).toEqual([true, true, true])
      expect(ar[kept.length]).toMatch(/[،.؛]/)
    }
  }
})

test('a plain opening of the narrator is left out, and a text without guillemets gets them', () => {
  expect(sharedText('سمعته يقول: الدين النصيحة')).toBe('«الدين النصيحة»')
  expect(sharedText('«من قال: سبحان الله»')).toBe('«من قال: سبحان الله»')
})
