import type { Views } from '../runtime/router'
import * as clock from './clock'

export const views: Views = {}

export function start() {
  clock.start()
}
