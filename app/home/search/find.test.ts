import { expect, test } from 'vitest'
import { snip } from './find'

test('a long vowelled text is cut around the words that were sought', () => {
  const text = `${'كَلِمَةٌ  أُولَى\n'.repeat(8)}فِي السَّفَرِ ${'كَلِمَةٌ أُخْرَى '.repeat(8)}`
  const cut = snip(text, 'السفر')
  expect([cut.length, cut[0], cut.at(-1), cut.indexOf('السَّفَرِ')]).toEqual([92, '…', '…', 31])
  expect(snip(text, 'مطر')).toMatch(/^كَلِمَةٌ أُولَى .{74}…$/)
  expect(snip('نص  قصير', 'قصير')).toBe('نص قصير')
})
