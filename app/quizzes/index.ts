/*
 * Connects the quizzes to the rest of the app without loading them at startup. Views, banks and
 * the story quiz are each imported when first asked for, and `start` has to run before other code
 * can reach the last two through `quizBanks`.
 */
import { bring } from '../runtime/load'
import { quizBanks } from '../runtime/quizbanks'
import type { Views } from '../runtime/router'

export const views: Views = {
  games: async () => (await import('./games')).games,
  game: async () => (await import('./game')).game,
  sqpick: async () => (await import('./surah-test')).sqpick,
}

export function start() {
  // The category has to be a key of `QUIZ_BANK`; an unknown one makes the promise reject when `.l`
  // is read.
  quizBanks.questions = async category => (await import('./banks')).QUIZ_BANK[category].l
  // `bring` may come back with nothing, and then no quiz starts and nothing is thrown.
  quizBanks.playStory = async prophet => (await bring(import('./choice')))?.playStory(prophet)
}
