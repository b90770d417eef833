import { expect, test, vi } from 'vitest'
import { tl } from '../runtime/translation/translate'
import { loadLayers, withTexts } from './load'

vi.hoisted(() => localStorage.setItem('app4:lang', '"en"'))

test('the start does without the texts of the other views, and what it brings waits for them', async () => {
  const { default: texts } = await import('./en/texts.json')
  const [arabic, english] = Object.entries(texts).toSorted(([a], [b]) => b.length - a.length)[0]
  await loadLayers()
  expect(tl(arabic)).not.toBe(english)
  expect(await withTexts(Promise.resolve('sheet'))).toBe('sheet')
  expect(tl(arabic)).toBe(english)
})

const LANGS = ['fr', 'id', 'tr', 'ur', 'bn']

/** A page that has begun in this language. */
async function begun(lang: string) {
  vi.resetModules()
  localStorage.setItem('app4:lang', JSON.stringify(lang))
  const { loadLayers } = await import('./load')
  const { tl } = await import('../runtime/translation/translate')
  const { nameSuras } = await import('../runtime/translation/suras')
  nameSuras(['الفاتحة', 'البقرة'])
  await loadLayers()
  return tl
}

test.each(LANGS)('the questions about a prayer come with the start, in %s', async lang => {
  const tl = await begun(lang)
  for (const day of ['اليوم', 'أمس']) expect(tl(`هل صلّيتِ العشاء ${day}؟`)).not.toMatch(/صلّيتِ|Did you/)
})

test.each(LANGS)('an ayah’s surah, number and page are each translated, in %s', async lang => {
  const tl = await begun(lang)
  expect(tl('سورة البقرة · الآية 255 · صفحة 42')).not.toMatch(/الآية|Ayah/)
})
