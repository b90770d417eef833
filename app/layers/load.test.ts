import { expect, test, vi } from 'vitest'
import { tl } from '../runtime/translation/translate'
import { loadLayers, withTables } from './load'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))

test('a screen’s table is no part of the start, and is there when its loader ends', async () => {
  const { default: table } = await import('./en/tables/adhkar.json')
  const [arabic, english] = Object.entries(table).toSorted(([a], [b]) => b.length - a.length)[0]
  await loadLayers()
  expect(tl(arabic)).not.toBe(english)
  expect(await withTables(Promise.resolve('screen'), 'adhkar')).toBe('screen')
  expect(tl(arabic)).toBe(english)
})
