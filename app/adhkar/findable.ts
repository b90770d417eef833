/** The adhkar and the Names, as the app's search knows them. */
import { NAMES99_EN } from '../layers/en/tables/names'
import { inLanguage } from '../quran/reflections'
import { loadList } from '../runtime/load'
import type { Findable } from '../runtime/sections'
import { EN } from '../runtime/translation/lang'
import { lettersOf, meaningOf } from '../runtime/translation/said'
import { DOT } from '../runtime/translation/tables'
import { tl } from '../runtime/translation/translate'
import { ADHKAR } from './adhkar'
import type { TextDua } from './dua'
import type { Entry } from './entry'
import type { Feeling } from './feelings'
import { DUAS } from './texts/duas'
import { NAMES99 } from './texts/names99'

/** "When it rains · Bukhari" begins with the occasion. */
const occasion = (source: string) => (source.includes(DOT) ? source.split(DOT)[0] : undefined)

/**
 * A text is also found by its source and its meaning, which is what other readers than Arabic ones see; a passage by
 * its source alone.
 */
function textToFind(entry: Entry | TextDua) {
  if (!('x' in entry)) return { text: entry.r, within: true as const }
  const meaning = EN ? meaningOf(entry.x) : ''
  return {
    text: meaning || entry.x,
    when: occasion(entry.r),
    words: `${entry.r} ${tl(entry.r)}`,
    recited: [entry.x, lettersOf(entry.x)],
    within: true as const,
  }
}

/** Each group, then its entries. */
export const adhkarToFind = (): Findable[] => [
  ...Object.entries(ADHKAR).flatMap(([arg, { n: title, s, l }]) => {
    const cards = l.map((entry, i) => ({
      ...textToFind(entry),
      part: String(i),
      at: `.dz[data-i="${i}"]`,
      thing: `adhkarCat ${arg} ${i}`,
    }))
    return [{ text: s, thing: `adhkarCat ${arg}` }, ...cards].map(
      (found): Findable => ({ group: 'الأذكار', view: 'adhkarCat', arg, title, ...found }),
    )
  }),
  ...Object.entries(DUAS).flatMap(([arg, { n: title, l }]) => {
    const cards = l.flatMap((dua, i) =>
      'x' in dua ? { ...textToFind(dua), at: `:nth-child(${i + 1} of .dua)`, thing: `duas ${arg} ${i}` } : [],
    )
    return [{ thing: `duas ${arg}` }, ...cards].map(
      (found): Findable => ({ group: 'الأدعية', view: 'duas', arg, title, ...found }),
    )
  }),
]

export const feelingsToFind = async (): Promise<Findable[]> =>
  ((await loadList<Feeling>('mood.json')) ?? []).map(({ k, label }) => ({
    group: 'لحالتك الآن',
    view: 'moodv',
    arg: k,
    title: inLanguage(label),
    thing: `moodv ${k}`,
    words: label.ar,
  }))

export const namesToFind = (): Findable[] =>
  NAMES99.map((name, i) => ({
    group: 'أسماء الله الحسنى',
    view: 'names99',
    title: EN ? NAMES99_EN[i] : name,
    words: name,
    at: `.n99i[data-name="${i}"]`,
    whole: true,
  }))
