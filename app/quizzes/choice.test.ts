/*
 * Walks through the stories in order and checks that the set drawn after each one belongs to it.
 * Every round first leaves another category behind through `play`, then calls `playStory` and
 * reads the result with `nextSet`. Both work on the one category that choice.ts keeps between
 * calls, so the order of the calls is what is being tested.
 */
import { expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'
import { QUIZ_BANK } from './banks'
import { nextSet, play, playStory } from './choice'
import { PROPHET_QUIZ } from './questions/stories'

// `play` ends by showing the game view, so the router is replaced by an empty `show`; only the
// kept category matters here.
vi.mock('../runtime/router', () => ({ show: vi.fn() }))

test('after each story its own questions come, and after the last one the Seerah’s, whatever was played before', () => {
  seed({})
  // The bound is `<=` on purpose: the number one past the last story's index is how `playStory` is
  // asked for the Seerah.
  for (let story = 0; story <= PROPHET_QUIZ.length; story++) {
    // A category from an earlier game is left in place, so a `playStory` that failed to set its
    // own would be caught.
    play('quiz', 'tajweed')
    playStory(story)
    // The number past the last story has no `pr` bank, so the fallback expects the Seerah's
    // questions there.
    const own = QUIZ_BANK[`pr${story}`] ?? QUIZ_BANK.seerah
    // `includes` compares by identity: the draw has to hand out the bank's own question arrays,
    // not copies of them.
    expect(nextSet().every(question => own.l.includes(question))).toBe(true)
  }
})
