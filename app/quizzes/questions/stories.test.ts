import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { PROPHET_QUIZ } from './stories'

const stories: { name: string }[] = JSON.parse(readFileSync('app/public/prophets-ar.json', 'utf8'))
const questions = PROPHET_QUIZ.flatMap(({ l }) => l)
const letters = (text: string) => text.replace(/[\u064B-\u0652]/g, '')

test('each story but the last has its bank, at its own place', () => {
  expect(PROPHET_QUIZ.map(({ l }) => l.length)).toEqual([
    10, 7, 11, 10, 10, 11, 9, 9, 9, 10, 12, 8, 8, 13, 8, 5, 10, 10, 6, 5, 10, 8, 8, 10,
  ])
  for (const [i, { n, l }] of PROPHET_QUIZ.entries()) {
    // The first word of «ذو الكفل» changes with its case.
    const name = stories[i].name.split(' ').at(-1)!
    expect([n, ...l.map(([question]) => question)].filter(text => !text.includes(name))).toEqual([])
  }
})

test('no bank asks a question twice, and no two options read the same', () => {
  for (const { n, l } of PROPHET_QUIZ) expect(new Set(l.map(([question]) => question)).size, n).toBe(l.length)
  expect(questions.filter(([, options]) => new Set(options.map(letters)).size < 4)).toEqual([])
})

test('the texts can go into markup as they are', () => {
  expect(questions.flat(2).filter(text => /[<>&]/.test(text))).toEqual([])
})

test('length does not give the right option away', () => {
  const apart = questions.filter(([, options]) => {
    const [right, ...wrong] = options.map(option => letters(option).length)
    return right > Math.max(...wrong) + 3 || right < Math.min(...wrong) - 3
  })
  expect(apart).toEqual([])
})
