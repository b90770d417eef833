/*
 * Runs the question of the day over 452 days in a row, once in Arabic and once in English.
 * `questionsOf` seeds the language, loads the module afresh and moves the clock on day by day,
 * collecting the text of each question. The tests then look at the whole list: how many different
 * questions came up, whether they are in English, and how soon one returns.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { seed } from '../../tests/stand-in'

// `setSystemTime` replaces the date even where no fake timers were switched on, and this gives the
// real clock back to the next test.
afterEach(() => vi.useRealTimers())

/**
 * Gives the question texts in the order of the days, so an index in the result is a number of days
 * after 1 January 2026.
 */
async function questionsOf(lang: string, days: number) {
  seed({ lang })
  // The language is a constant that modules import, so they are dropped and loaded again after the
  // seed. Without this the second test could go on with the language of the first.
  vi.resetModules()
  const { todaysQuestion } = await import('./daily-question')
  return Array.from({ length: days }, (_, day) => {
    // Days past the end of a month roll over in `Date.UTC`: day 31 asks for 32 January, which is 1
    // February. Noon stays well away from midnight UTC, where the question turns.
    vi.setSystemTime(Date.UTC(2026, 0, 1 + day, 12))
    return todaysQuestion()[0]
  })
}

// The place in the pool moves on by 7 a day, and this reaches every place only while 7 does not
// divide the pool's length. 452 leaves a remainder of 4, so no place is left out. Both numbers
// follow the size of the banks and need changing along with it.
test('in Arabic every question has its day, the stories among them', async () => {
  // two stories share one
  expect(new Set(await questionsOf('ar', 452)).size).toBe(451)
})

test('in English every day has an English question, and none of the last three weeks', async () => {
  const asked = await questionsOf('en', 452)
  // A text without two small Latin letters side by side counts as not English. Comparing the list
  // with an empty one makes a failure print the questions themselves.
  expect(asked.filter(text => !/[a-z]{2}/.test(text))).toEqual([])
  // Each day is held against the 21 before it: day 30 against days 9 to 29, day 5 against days 0
  // to 4. `Math.max` is needed because a negative start would count from the end of the list, and
  // the slice for the early days would come out empty.
  expect(asked.filter((text, day) => asked.slice(Math.max(0, day - 21), day).includes(text))).toEqual([])
})
