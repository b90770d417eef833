/** What must hold before a word of it reaches the app. */
import type { Layout } from './layout'
import type { Quran } from './quran'

export function check(_quran: Quran, _layout: Layout) {}
