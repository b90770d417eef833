import { expect, test } from 'vitest'
import { stem, stemHit, stems } from './stems'

test('stems', () => {
  const words = { والصلاة: 'صلا', للصلاة: 'صلا', صلاة: 'صلا', الله: 'الل', أذكار: 'ذكار', السفر: 'سفر' }
  for (const [word, is] of Object.entries(words)) expect(stem(word), word).toBe(is)
})

test('general words count only when they stand alone', () => {
  const travel = stems('أذكار السفر والعودة منه')
  expect(stemHit(travel, stems('دعاء السفر'))).toBe(true)
  expect(stemHit(travel, stems('دعاء المطر'))).toBe(false)
  expect(stemHit(travel, stems('أذكار'))).toBe(true)
})

test("a source's name is not found inside another word", () => {
  expect(stemHit(stems('رواه البخاري'), stems('دعاء الاستخارة'))).toBe(false)
  expect(stemHit(stems('رواه البخاري'), stems('بخاري'))).toBe(true)
})
