import { withMeanings } from '../layers/load'
import { daily } from '../runtime/passed'
import type { Views } from '../runtime/router'
import { store } from '../runtime/store'
import { storedList } from '../runtime/stored'

export const views: Views = {
  hifz: async () => (await import('./screen')).HIFZ_VIEW,
  hzSessions: async () => (await import('./recitations')).hzSessions,
  hzSession: async () => (await import('./recitations')).hzSession,
  plans: async () => (await import('./planner')).plans,
  plan: async () => (await withMeanings(import('./planner'))).plan,
  planNew: async () => (await import('./plan-editor')).planNew,
  hplan: async () => (await withMeanings(import('./hplan'))).hplan,
  review: async () => (await import('./review-view')).review,
  hquiz: async () => (await import('./quiz-view')).quizView(),
  hzWeak: async () => (await import('./weak-view')).hzWeak,
  mutash: async () => (await import('./similar-view')).mutash,
  teachq: async () => (await withMeanings(import('./teach-view'))).teachView(),
}

/** Old recitations go even when their list is never opened. */
async function pruneRecitations() {
  if (storedList('hzSess').length) (await import('./saved')).hzPrune()
}

/** A store that has a single plan, and no list of plans yet, gets one. */
async function movePlan() {
  if (store.get('hplan', null) && store.get('plans', null) === null) (await import('./single')).start()
}

export function start() {
  daily.push('hpT:')
  movePlan().catch(() => {})
  setTimeout(() => pruneRecitations().catch(() => {}), 5000)
}
