import type { Views } from '../runtime/router'
import * as single from './single'

export const views: Views = {}

export function start() {
  single.start()
}
