import { withTables } from '../layers/load'
import { bring } from '../runtime/load'
import { quizBanks } from '../runtime/quizbanks'
import type { Views } from '../runtime/router'

export const views: Views = {
  games: async () => (await withTables(import('./games'), 'quizzes')).games,
  game: async () => (await withTables(import('./game'), 'quizzes')).game,
  sqpick: async () => (await withTables(import('./surah-test'), 'quizzes')).sqpick,
}

export function start() {
  quizBanks.questions = async category => (await import('./banks')).QUIZ_BANK[category].l
  quizBanks.playStory = async prophet => (await bring(import('./choice')))?.playStory(prophet)
}
