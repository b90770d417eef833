/** A folder imports from itself and from the floors below it. */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'

/** From the ground up. */
const FLOORS = [
  ['runtime'],
  ['quran', 'prayer', 'asr'],
  ['listening'],
  ['adhkar', 'memorisation'],
  ['knowledge', 'journey', 'quizzes'],
  ['home'],
  ['main', 'desk'],
]

test.each(FLOORS.slice(0, -1).flat())('%s stands on the floors below it', folder => {
  const own = FLOORS.findIndex(floor => floor.includes(folder))
  const others = FLOORS.slice(own)
    .flat()
    .filter(one => one !== folder)
  const upward = new RegExp(`'(?:\\.\\./)+(?:${others.join('|')})(?:/[^']*)?'`, 'g')
  const found = readdirSync(`app/${folder}`, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.ts'))
    .flatMap(file => {
      const paths = readFileSync(`app/${folder}/${file}`, 'utf8').match(upward) ?? []
      return paths.map(path => `${folder}/${file} imports ${path}`)
    })
  expect(found).toEqual([])
})
