import { withTables } from '../layers/load'
import type { Views } from '../runtime/router'
import { storedList } from '../runtime/stored'
import * as single from './single'

const recitations = () => withTables(import('./recitations'), 'hifz')

export const views: Views = {
  hifz: async () => (await withTables(import('./screen'), 'hifz')).HIFZ_VIEW,
  hzSessions: async () => (await recitations()).hzSessions,
  hzSession: async () => (await recitations()).hzSession,
  plans: async () => (await withTables(import('./planner'), 'plans')).plans,
  plan: async () => (await withTables(import('./planner'), 'plans')).plan,
  planNew: async () => (await withTables(import('./plan-editor'), 'plans')).planNew,
  hplan: async () => (await withTables(import('./hplan'), 'plans')).hplan,
  review: async () => (await withTables(import('./review-view'), 'plans')).review,
  hquiz: async () => (await withTables(import('./quiz-view'), 'plans')).quizView(),
  hzWeak: async () => (await withTables(import('./weak-view'), 'similar')).hzWeak,
  mutash: async () => (await withTables(import('./similar-view'), 'similar')).mutash,
  teachq: async () => (await withTables(import('./teach-view'), 'teach')).teachView(),
}

/** Old recitations go even when their list is never opened. */
async function pruneRecitations() {
  if (storedList('hzSess').length) (await import('./saved')).hzPrune()
}

export function start() {
  single.start()
  setTimeout(() => pruneRecitations().catch(() => {}), 5000)
}
