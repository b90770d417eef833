import './home.css'
import './today.css'
import './tiles.css'
import { layer } from '../runtime/guard'
import { daily } from '../runtime/passed'
import { onShow, type Views } from '../runtime/router'
import { store } from '../runtime/store'
import * as message from './message'
import { markSeen } from './pins'
import * as reminders from './reminders'
import * as today from './today'

export const views: Views = {
  today: today.today,
  library: async () => (await import('./hub')).library,
  mushaf: async () => (await import('./mushaf')).mushaf,
  find: async () => (await import('./search/find')).find,
  mysecs: async () => (await import('./mysecs')).mysecs,
  reminders: async () => (await import('./reminders-view')).reminders,
  settings: async () => (await import('./settings/settings')).settings,
  wallpapers: async () => (await import('./wallpapers')).wallpapersView(),
  widget: async () => (await import('./widget')).widget,
}

export function start() {
  daily.push('nudge:', 'eve:', 'rem:', 'dmSeen:')
  // the time of the first start
  if (!store.get('hwFirst', 0)) store.set('hwFirst', Date.now())
  // the welcome and the tour hold the page still, and no step back leaves them
  layer('onboarding', { shown: () => document.body.matches('.still'), close: () => {} })
  onShow(markSeen)
  for (const part of [today, reminders, message]) part.start()
}
