import { expect, test } from 'vitest'
import { pickQs, praise } from './quiz'

test('every question is handed out once before any comes again', () => {
  const list = Array.from({ length: 25 }, (_, i) => [`question ${i}`] as const)
  const handed = [1, 2, 3].flatMap(() => pickQs(list, 10))
  expect(new Set(handed.slice(0, 25)).size).toBe(25)
  expect(pickQs(list.slice(0, 7), 10)).toHaveLength(7)
})

test.each([
  [10, 'علامة كاملة'],
  [7, 'أحسنت'],
  [6, 'راجع'],
])('%i of ten: %s', (right, word) => expect(praise(right, 10)).toContain(word))
