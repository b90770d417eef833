/** The adhkar and the Names, as the app's search knows them. */
import { NAMES99_EN } from '../layers/en/tables/names'
import { meaningOf } from '../quran/meaning'
import type { Findable } from '../runtime/sections'
import { EN } from '../runtime/translation/lang'
import { ADHKAR, type CategoryId } from './adhkar'
import { CALLED } from './called'
import { NAMES99 } from './texts/names99'

/** Each group, then its entries: a text is also found by its source and its meaning, a passage by its source alone. */
export const adhkarToFind = (): Findable[] =>
  Object.entries(ADHKAR).flatMap(([arg, { n: title, s, l }]) =>
    [
      { text: s, words: CALLED[arg as CategoryId] },
      ...l.map(entry =>
        'x' in entry
          ? { text: entry.x, words: `${entry.r} ${meaningOf(entry.x)}`, within: true as const }
          : { text: entry.r, within: true as const },
      ),
    ].map(found => ({ group: 'الأذكار', view: 'adhkarCat', arg, title, ...found })),
  )

export const namesToFind = (): Findable[] =>
  NAMES99.map((name, i) => ({
    group: 'أسماء الله الحسنى',
    view: 'names99',
    title: EN ? NAMES99_EN[i] : name,
    words: name,
  }))
