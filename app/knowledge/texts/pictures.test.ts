import { existsSync, readdirSync, readFileSync } from 'node:fs'
import sharp from 'sharp'
import { expect, test } from 'vitest'
import type { Story } from './prophets'
import { SEERAH } from './seerah'

const numbered = (i: number) => String(i + 1).padStart(2, '0')
const storyFiles = readdirSync('app/public').filter(file => file.startsWith('prophets-'))

/** The reader cuts a sheet into as many bands as the text has chapters, and shows each at 16 : 9. */
async function panels(sheet: string) {
  const { width, height } = await sharp(`app/public/art/ch/${sheet}.webp`).metadata()
  return height / ((width * 9) / 16)
}

test.each(storyFiles)('every chapter of %s has its panel', async file => {
  const stories: Story[] = JSON.parse(readFileSync(`app/public/${file}`, 'utf8'))
  const drawn = await Promise.all(stories.map((_, i) => panels(`pr${numbered(i)}`)))
  expect(drawn).toEqual(stories.map(({ chapters }) => chapters.length))
})

test('every station of the Seerah has its panel', async () => {
  const drawn = await Promise.all(SEERAH.map((_, g) => panels(`sr${g}`)))
  expect(drawn).toEqual(SEERAH.map(({ l }) => l.length))
})

test('every story and every part has its cover', () => {
  const stories = Array.from({ length: 24 }, (_, i) => `prophet-${numbered(i)}`)
  const covers = [...stories, 'seerah-cover', ...SEERAH.map((_, g) => `seerah-${g}`)]
  expect(covers.filter(name => !existsSync(`app/public/art/v2/${name}.jpg`))).toEqual([])
})
