/*
 * Checks that the quiz banks on the prophets line up with the Arabic story list, which it reads
 * from disk and matches by index. Bank sizes are compared first, then the texts of each bank are
 * searched for the name of the story at the same index.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { PROPHET_QUIZ } from './stories'

/**
 * The path is relative to the working directory, so the tests must be started from the folder that
 * holds app/. The type names just the one field used here; JSON.parse does not check it.
 */
const stories: { name: string }[] = JSON.parse(readFileSync('app/public/prophets-ar.json', 'utf8'))

test('each story but the last has its bank, at its own place', () => {
  // The sizes are pinned in story order, 24 banks and 217 questions in all. Adding or removing a
  // question means changing the number at that bank's place, and moving a bank means moving its
  // number too.
  expect(PROPHET_QUIZ.map(({ l }) => l.length)).toEqual([
    10, 7, 11, 10, 10, 11, 9, 9, 9, 10, 12, 8, 8, 13, 8, 5, 10, 10, 6, 5, 10, 8, 8, 10,
  ])
  // The index ties the two lists together: bank i is held against story i, so a bank inserted or
  // swapped out of order meets another prophet's name and fails. The story list needs an entry for
  // each bank, or reading its name throws.
  for (const [i, { n, l }] of PROPHET_QUIZ.entries()) {
    // The first word of «ذو الكفل» changes with its case.
    const name = stories[i].name.split(' ').at(-1)!
    // Both the bank's own n and the text of each question must contain the name's last word; for
    // «ذو الكفل» that is «الكفل», while a one-word name is used whole. Keeping the texts that lack
    // it and expecting an empty list makes a failure print the very questions at fault, where a
    // plain true or false would not. A question that says only "he" for the prophet therefore
    // fails.
    expect([n, ...l.map(([question]) => question)].filter(text => !text.includes(name))).toEqual([])
  }
})
