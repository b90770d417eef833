/** What must hold before a word of it reaches the app. */
import type { Layout, Quran } from '../../app/quran/model'

export function check(_quran: Quran, _layout: Layout) {}
