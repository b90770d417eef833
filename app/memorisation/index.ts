import { withTables } from '../layers/load'
import type { Views } from '../runtime/router'
import * as single from './single'

export const views: Views = {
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

export function start() {
  single.start()
}
