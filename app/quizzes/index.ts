import type { Views } from '../runtime/router'

export const views: Views = {}
