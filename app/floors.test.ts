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
]

test.each(FLOORS.flat())('%s stands on the floors below it', folder => {
  const below = FLOORS.slice(
    0,
    FLOORS.findIndex(floor => floor.includes(folder)),
  )
  const others = [...FLOORS.flat(), 'main', 'desk'].filter(
    one => one !== folder && !below.flat().includes(one),
  )
  const upward = new RegExp(`'(?:\\.\\./)+(?:${others.join('|')})(?:/[^']*)?'`, 'g')
  const files = readdirSync(`app/${folder}`, { recursive: true, encoding: 'utf8' })
  const found = files
    .filter(file => file.endsWith('.ts'))
    .flatMap(file =>
      readFileSync(`app/${folder}/${file}`, 'utf8')
        .match(upward)
        ?.map(path => [file, path]),
    )
  expect(found.filter(Boolean)).toEqual([])
})
