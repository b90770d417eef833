import { painted } from '../runtime/load'
import type { Views } from '../runtime/router'
import { spare } from '../runtime/store'
import * as khatma from './khatma'
import * as meaning from './meaning'
import * as model from './model'
import * as open from './open'
import * as positions from './positions'

export const views: Views = {
  search: async () => (await import('./search')).search,
  tafsirv: async () => (await import('./tafsir-view')).tafsirv,
  notes: async () => (await import('./notes')).notes,
  bigq: async () => (await import('./large')).bigq,
  tadabbur: async () => (await import('./reflect')).reflectView(),
}

export function start() {
  // meanings that were fetched word by word
  spare.push('wbw:')
  for (const part of [model, meaning, khatma, positions, open]) part.start()
  // nothing is selected before it can be read
  void model.qReady
    .then(painted)
    .then(() => import('./copied'))
    .then(copied => copied.start())
    .catch(() => {})
}
