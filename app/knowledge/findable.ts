/** The prophets, the Seerah, the hadith and the tips, as the app's search knows them. */
import type { Findable } from '../runtime/sections'
import { EN } from '../runtime/translation/lang'
import { velmorLoad, worded } from './forty'
import { applyEnglishContent, applyEnglishGuides, selectedHadith } from './swap'
import { LIFE } from './texts/life'
import { PROPHETS } from './texts/prophets'
import { SEERAH } from './texts/seerah'
import { WOMEN } from './texts/women'

export async function storiesToFind(): Promise<Findable[]> {
  await applyEnglishContent()
  const stations = SEERAH.flatMap(part => part.l)
  return [
    ...PROPHETS.map(
      ([title, , text]): Findable => ({ group: 'قصص الأنبياء', view: 'prophets', title, text }),
    ),
    ...stations.map(
      ([, title, text]): Findable => ({ group: 'السيرة النبوية', view: 'seerah', title, text }),
    ),
  ]
}

const HADITH = 'الأحاديث'

/** The selected ones open the tab that holds them. Of the forty each has its page. */
export async function hadithToFind(): Promise<Findable[]> {
  const [selected, forty] = await Promise.all([selectedHadith(), velmorLoad()])
  return [
    ...selected.map(
      ([title, text]): Findable => ({ group: HADITH, view: 'hadith', arg: 'm', title, text, within: true }),
    ),
    ...(forty ?? []).map(
      ({ n, h, ar, tr }): Findable => ({
        group: HADITH,
        view: 'velmor',
        arg: String(n),
        title: worded(h) ?? '',
        also: h.ar ? [h.ar] : [],
        thing: `velmor ${n}`,
        text: EN ? `${worded(tr)} ${ar}` : ar,
      }),
    ),
  ]
}

export const womenToFind = (): Findable[] =>
  WOMEN.map(([title, text]) => ({ group: 'للمرأة المسلمة', view: 'women', title, text }))

export async function tipsToFind(): Promise<Findable[]> {
  await applyEnglishGuides()
  const tips = LIFE.flatMap(([, group]) => group)
  return tips.map(([title, text]) => ({ group: 'نصائح يومية', view: 'life', title, text }))
}
