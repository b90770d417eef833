import type { Views } from '../runtime/router'
import * as meaning from './meaning'
import * as model from './model'
import * as reader from './reader'

export const views: Views = {}

export function start() {
  model.start()
  meaning.start()
  reader.start()
}
