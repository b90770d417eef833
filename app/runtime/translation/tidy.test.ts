import { expect, test } from 'vitest'
import { tidy } from './tidy'

test.each([
  ['First. The full app will have more! Last.', 'First. Last.'],
  ['A prototype.', ''],
  ['He said «a prototype of it» today. Last.', 'He said «Last.'],
  ['الأولى. هذا في النموذج فقط؟ الأخيرة،', 'الأولى. الأخيرة.'],
  [' Nothing to take out, ', ' Nothing to take out, '],
])('%s', (text, kept) => expect(tidy(text)).toBe(kept))
