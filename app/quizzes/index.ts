import { withTables, withTwin } from '../layers/load'
import { bring } from '../runtime/load'
import { quizBanks } from '../runtime/quizbanks'
import type { Views } from '../runtime/router'

/** What brings the questions, which hold their English themselves. */
const asked = <T>(code: Promise<T>) => withTwin(code, 'questions')

export const views: Views = {
  games: async () => (await asked(withTables(import('./games'), 'quizzes'))).games,
  game: async () => (await asked(withTables(import('./game'), 'quizzes'))).game,
  sqpick: async () => (await withTables(import('./surah-test'), 'quizzes')).sqpick,
}

export function start() {
  quizBanks.questions = async category => (await asked(import('./banks'))).QUIZ_BANK[category].l
  quizBanks.playStory = async prophet => (await bring(import('./choice')))?.playStory(prophet)
}
