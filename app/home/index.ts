import type { Views } from '../runtime/router'
import { settings } from './settings'
import { today } from './today'

export const views: Views = { today, settings }

export function start() {}
