import { expect, test } from 'vitest'
import { stem } from './stems'

test('stems', () => {
  const words = { والصلاه: 'صلا', للصلاه: 'صلا', صلاه: 'صلا', الله: 'الل', اذكار: 'ذكار', السفر: 'سفر' }
  for (const [word, is] of Object.entries(words)) expect(stem(word), word).toBe(is)
})
